"""Tokyo, from a quiet street to the great wave: ten levels by day, thirty at night. One thing after the other stands in the light."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def houses():
    house = row(2, 0.55, y=-0.2) + one(0, 0.3, 60)
    return house.move(-3.4, -0.55).both() + house.move(-1.15, -0.55).both() + house.move(-2.25, 0.9).both() + one(0, 1.2)


def paper_crane():
    """The first one; nine hundred and ninety-nine to go."""
    neck = along([(-0.9, -0.55), (-2.9, 0.95)], 5, turn=90) + one(-3.55, 0.85, -60)
    tail = along([(0.9, -0.55), (3.4, 0.55)], 5, way='even', turn=90)
    return neck + tail + pyramid(1, 2, 3, step=0.62, drop=0.62, y=0.4, way='edges') + one(0, -0.75, 45)


def shrine_gate():
    beam = arc(9, 5.0, -0.2, y=1.24, way='odd')
    post = column(3, 0.6, x=-1.7, y=-0.15).mark(-1, **SUIT)
    fox = one(-3.7, -0.85) + one(-3.6, -0.3, -12)
    return beam + row(3, 0.85, y=0.2, turn=90, way='middle') + post.both() + fox.both()


def karaoke():
    """Two singers, two pairs of notes."""
    def note(x):
        return column(2, 0.7, x=x, y=0.25, way='down') + one(x - 0.22, -0.7, -58) + one(x - 0.62, -0.78, -58)
    pair = note(-0.95) + note(0.95) + row(4, 0.62, y=1.22, way='odd').mark(-1, **SPOTLIGHT)
    return pair.move(-2.1) + pair.move(2.5)


def lucky_cats():
    cat = row(2, 0.5, y=-0.8) + one(-0.28, 0.65, 20).both() + one(0.85, 0.2, -10) + one(0, 0.05)
    return cat.move(-3.1).mark(-1, **SPOTLIGHT) + cat.move(-0.2, 0.4).mark(0, **SPOTLIGHT) + cat.move(2.7).mark(2, **SPOTLIGHT) + one(-4.2, 1.24)


def fuji():
    slope = along(curve((-4.1, -0.85), (-2.4, -0.4), (-1.2, 0.45)), 7, way='odd', follow=0.5)
    return slope.both() + row(2, 0.6, y=0.5) + row(3, 0.76, y=1.15).mark(**OIL)


def bullet_train():
    coaches = row(10, 0.62, x=-1.3, y=0.15, way='odd')
    nose = stairs(3, 0.7, -0.15, x=2.9, y=-0.05, turn=65)
    return row(4, 1.6, x=-1.2, y=-0.55, turn=90) + coaches.mark(0, 2, 7, **SPOTLIGHT) + nose + disc(3.3, 1.22, 2).mark(0, **SPOTLIGHT) + one(-2.6, 1.24)


def koi_streamers():
    carp = one(1.75, 0, 45) + row(4, 0.6, x=0.2, way='down')
    pole = column(4, 0.66, x=-4.2, y=0.2, way='edges')
    return pole + carp.move(-2.4, 1.1) + carp.move(-1.9, -0.5) + carp.move(1.9, 0.4) + one(2.0, -0.85)


def bonsai():
    pot = row(5, 0.62, y=-0.85, way='even')
    trunk = one(0, -0.2, -20) + one(0.15, 0.4, 30)
    pad = row(3, 0.55, way='middle')
    return trunk + pot + pad.move(-1.5, 0.6).mark(-1, **SPOTLIGHT) + pad.move(0.5, 1.2).mark(0, **SPOTLIGHT) + pad.move(2.2, 0.4).mark(1, **SPOTLIGHT) + one(-3.8, -0.7, 20) + one(3.9, -0.85)


def breakfast():
    """Rice, and two sticks to eat it with."""
    bowl = ring(12, 2.6, 1.9, x=-2.5, y=0.2, way=3, follow=0.0)
    sticks = row(5, 0.62, x=2.2, y=1.1, way='odd') + row(5, 0.62, x=2.2, y=-0.7, way='middle')
    return bowl + sticks + one(-2.5, 0.2)


# ---------------------------------------------------------------- the night

def paper_lanterns():
    lantern = one(0, 1.1, 90) + row(2, 0.5, y=0.55) + one(0, -0.05)
    return lantern.move(-3.6, 0.2).both() + lantern.move(-1.8, -0.6).both() + lantern.move(0, 0.2) + row(2, 0.55, y=-0.99, turn=90) + one(-3.7, -0.85).both()


def crossing():
    stripes = stairs(7, 0.5, 0.3, y=0.2, turn=-35, way='odd')
    corner = row(3, 0.55, x=-3.6, y=1.2, way='middle') + row(3, 0.55, x=-3.6, y=-0.85, way='middle')
    return stripes.mirror().without(-2).mark(0, **SPOTLIGHT) + stripes.mark(-1, **SPOTLIGHT) + corner.both().mark(2, **SPOTLIGHT)


def kabuki():
    actor = fan(5, 100, 0.8, y=0).flip().stretch(1.6, 0.7).move(0, -0.2) + one(-1.0, 0.45, 65).both() + one(0, 0.35) + one(0, 1.15).mark(**SPOTLIGHT)
    curtain = column(4, 0.66, x=-4.2, y=0.2).mark(1, **SPOTLIGHT) + column(3, 0.6, x=-3.3, y=0.6, way='down')
    return actor + curtain.both() + one(-2.35, -0.85).mark(**FLIPPING)


def ramen():
    bowl = arc(9, 4.2, -0.85, y=0.05, way='odd', follow=0.7) + row(5, 0.6, y=0.4, way='edges')
    sticks = stairs(4, 0.72, 0.1, x=1.9, y=1.15, turn=-82)
    return bowl.mark(0, **SPOTLIGHT) + sticks + one(-1.3, 1.2, 15).mark(**SPOTLIGHT) + column(2, 0.5, x=-3.8, y=-0.6).both() + disc(-3.6, 1.1, 2)


def ice_lollies():
    lolly = row(2, 0.62, y=1.1) + row(2, 0.62, y=0.4) + row(2, 0.62, y=-0.3) + one(0, -0.85)
    return lolly.move(-3.3).mark(-1, **SPOTLIGHT) + lolly.move(-1.1).back().mark(1, **SPOTLIGHT) + lolly.move(1.1) + lolly.move(3.3).back().mark(3, **SPOTLIGHT)


def sumo():
    wrestler = one(-2.6, -0.75, -25) + one(-1.3, -0.75, 20) + row(3, 0.55, x=-1.9, y=-0.1, way='middle') + row(2, 0.6, x=-1.7, y=0.55) + one(-0.65, 0.1, 60) + one(-1.05, 1.1, -20)
    judge = column(3, 0.55, x=-4.1, y=-0.3, way='down')
    return wrestler.mark(-1, **SPOTLIGHT).both() + judge.mark(-1, **SUIT) + judge.mirror().mark(1, **SPOTLIGHT)


def fried_eggs():
    """Two in the pan, with yolks of gold."""
    yolks = one(-0.95, 0.2).both().mark(**GOLD)
    edge = row(5, 0.9, y=0.2, way='middle', turn=90).mark(-1, **SPOTLIGHT)
    rim = edge.move(0, 0.75) + edge.move(0, -0.75) + one(-2.5, 0.55, -15).both() + one(-2.5, -0.15, 15).both()
    whites = (one(-1.5, 0.2, 8) + one(-0.4, 0.2, -8)).both()
    return (yolks + rim + whites).move(-1.6) + row(6, 0.6, x=2.9, y=0.2).mark(0, **FLIPPING).mark(2, **SPOTLIGHT)


def hot_spring():
    """Three ribbons of steam over the water."""
    bath = arc(11, 5.4, -0.7, y=-0.05, way='odd')
    steam = one(0.1, 1.2, 15) + one(-0.1, 0.6, -15) + one(0.1, 0.0, 15)
    return bath + steam.move(-1.5) + steam + steam.move(1.5)


def tower():
    leg = stairs(4, 0.3, 0.42, x=-1.0, y=-0.2, turn=-25, way='up')
    blocks = column(3, 0.5, x=-3.9, y=-0.35, way='down') + column(4, 0.5, x=-2.8, y=-0.1, way='down')
    return leg.both() + row(3, 0.5, y=0.7, turn=90, way='middle') + one(0, 1.24).mark(**SPOTLIGHT) + blocks.both().mark(2, 11, **SPOTLIGHT)


def crab():
    """It waves its claws over the door, all night."""
    shell = row(3, 0.62, y=1.2, way='edges') + row(3, 0.62, y=-0.75, way='middle') + one(-1.3, 0.2).both() + row(2, 0.9, y=0.4).mark(**SPOTLIGHT)
    claw = row(2, 0.7, x=-2.4, y=-0.3, turn=90) + column(2, 0.6, x=-3.4, y=0.1, way='down') + one(-3.75, 1.05, 25).both(-3.4)
    return claw.both().mark(-1, **COLOR).mark(5, **SPOTLIGHT) + shell


def conveyor():
    """The belt goes round the cook; the empty plates pile up beside it."""
    belt = ring(18, 4.8, 2.0, x=-1.8, y=0.2, way=4, follow=0.0).mark(-1, -2, -3, -4, **CYCLING)
    return belt + row(2, 0.85, x=-1.8, y=0.2, turn=90) + column(5, 0.35, x=1.7, y=-0.15) + column(4, 0.35, x=2.9, y=-0.3) + column(3, 0.35, x=4.1, y=-0.45)


def rice_pounders():
    """The rabbits of the full moon, with mortar and mallet."""
    rabbit = row(3, 0.55, x=-2.9, y=-0.8, way='edges') + one(-3.0, -0.1, -10) + one(-2.3, -0.05, 55) + one(-2.8, 0.65, -15)
    mortar = arc(3, 0.9, -0.15, y=-0.7, way='middle')
    return rabbit.both() + mortar + column(3, 0.4, y=0.8, way='down').turn(12, 0, 0.8)


def treasure_ship():
    gold = row(3, 0.76, y=-0.1).mark(**GOLD)
    sail = row(5, 0.66, y=1.2, way='middle').mark(-1, **SPOTLIGHT) + row(4, 0.66, y=0.6, way='odd')
    hull = along(curve((-3.9, 0.5), (-3.0, -0.3), (-1.6, -0.75), (0, -0.85), (1.6, -0.75), (3.0, -0.3), (3.9, 0.5)), 14, way=4, follow=0.8)
    return gold + sail + hull.mark(4, 9, **SPOTLIGHT)


def capsules():
    capsule = row(2, 0.6) + one(0, 0.12, 20)
    hotel = Figure()
    for y in (1.1, -0.7):
        for x in (-3.3, -1.1, 1.1, 3.3):
            hotel += capsule.move(x, y)
    return hotel.mark(2, 9, 22, **SPOTLIGHT).mark(17, **BOX) + one(0, 0.2, 90)


def robot():
    """It is nearly all head: two eyes, two ears, a mouth and an aerial."""
    head = row(7, 0.62, y=0.6, way='middle') + column(2, 0.6, x=-1.86, y=-0.1).both() + row(7, 0.62, y=-0.82, way='odd').mark(-2, **SPOTLIGHT)
    return one(-2.51, 0.0).both() + head + one(-0.8, 0.15).both().mark(**SPOTLIGHT) + one(0, 1.24).mark(**CYCLING)


def bamboo():
    def cane(x, lean):
        return column(4, 0.67, x=x, y=0.2, way='down').turn(lean, x, 0.2) + one(x + 0.6, 0.75, -50)
    return (cane(-3.8, 4) + cane(-1.9, -3)).both() + column(3, 0.67, y=-0.15, way='down')


def owls():
    """They sit on their branch and look at whoever comes for a coffee."""
    feathers = one(-0.55, 1.15, 25).both() + row(2, 1.2, y=0.45) + one(0, -0.25) + one(-0.75, -0.3, -12).both()
    owl = feathers + row(2, 0.74, y=0.55)
    return row(11, 0.62, y=-0.85, way='middle') + owl.move(-2.0).mark(-1, -2, **SPOTLIGHT) + owl.move(2.0).mark(-1, **SPOTLIGHT)


def monster():
    """It swims by in the searchlights: a neck, two humps and a tail."""
    hump = arc(7, 2.3, 1.3, y=-0.7, way='odd', follow=0.9)
    neck = along(curve((-2.3, -0.85), (-2.75, 0.0), (-2.9, 0.95)), 6, follow=0.4) + one(-3.6, 1.2, 70).mark(**SPOTLIGHT)
    return neck + hump.move(-0.5).mark(-1, **SPOTLIGHT) + hump.move(2.05).mark(-2, **SPOTLIGHT) + one(3.95, -0.6, 40) + one(4.2, 1.24).mark(**STORM)


def rice_balls():
    """Each with a strip of seaweed to hold it by."""
    ball = one(0, 0.85) + one(-0.42, 0.35, -30).both() + one(-0.85, -0.35, -30).both() + one(0, -0.1) + row(2, 0.74, y=-0.65)
    return ball.move(-3.0) + ball + ball.move(3.0)


def hot_pot():
    """Everybody eats from it. Its lid has a passport for a knob."""
    handle = one(-3.74, -0.1) + one(-3.22, 0.3, 90) + one(-3.22, -0.5, 90)
    lid = row(5, 0.62, y=0.5, way='middle').mark(0, **SPOTLIGHT)
    pot = row(9, 0.62, y=-0.2, way='edges').mark(0, **stamp('Orange')).mark(-1, -2, **SPOTLIGHT) + row(9, 0.62, y=-0.85, way='odd')
    return handle.both() + lid + pot + one(0, 1.25).mark(**passport('Orange'))


def moon_rabbit():
    gold = row(2, 0.74, x=-2.4, y=0.2).mark(**GOLD)
    moon = ring(12, 2.4, 1.7, x=-2.4, y=0.2, way=3, follow=0.0).mark(0, 1, 2, **FLOWER).mark(-1, **CALENDAR)
    rabbit = row(3, 0.55, x=1.9, y=-0.75, way='edges') + row(2, 0.55, x=1.7, y=-0.1) + one(1.2, 1.1, 12) + one(1.9, 1.05, -18) + one(1.35, 0.35).mark(**SPOTLIGHT)
    return gold + moon + rabbit + one(3.1, -0.6, 45) + column(2, 0.5, x=4.2, y=-0.6).mark(0, **SPOTLIGHT) + one(4.2, 1.24).mark(**VINE)


def wisteria():
    trellis = row(11, 0.62, y=1.24, way='middle').mark(0, 1, 4, 5, **FLOWER)
    def cluster(x):
        return row(2, 0.45, x=x, y=0.55) + one(x, -0.05) + one(x, -0.6).mark(**CYCLING)
    return (trellis + cluster(-2.3) + cluster(0).move(0, -0.2) + cluster(2.3) + one(-4.2, 0.2).both().mark(**VINE) + one(-3.4, -0.85).both()).riddle()


def fans():
    open_fan = fan(3, 70, 0.75, y=-0.85, way='middle') + fan(7, 130, 1.7, y=-0.85, way='odd')
    return open_fan.move(-2.25).mark(-1, **SPOTLIGHT) + open_fan.move(2.25).mark(-3, **SPOTLIGHT)


def tram():
    wire = row(9, 0.8, y=1.39, turn=90)
    wheels = disc(-1.5, -0.8, 2, 45).both()
    car = row(8, 0.62, y=-0.35, way='middle') + row(8, 0.62, y=0.15, way='odd').mark(-1, -2, -3, **SPOTLIGHT).mark(-4, **BOX)
    return wire + one(0.3, 0.85, -30) + wheels + car


def umbrellas():
    def walker(x, y):
        return one(x, y - 0.8) + arc(4, 1.5, 0.25, x=x, y=y - 0.2, way='middle', follow=0.8) + one(x, y + 0.35)
    return walker(-3.3, 0.0).mark(-1, **SPOTLIGHT) + walker(-1.1, 0.85) + walker(1.1, 0.0).mark(1, **SPOTLIGHT) + walker(3.3, 0.85).mark(-1, **SUIT) + one(4.3, -0.85).mark(**STORM)


def helmet():
    gold = one(-0.95, 1.1, 30).both().mark(**GOLD)
    crest = one(-0.5, 0.6, 30).both() + one(-1.55, 1.2, 60).both()
    bowl = arc(11, 5.6, 0.75, y=-0.6, way='odd', follow=0.8).mark(1, 4, **SPOTLIGHT) + row(3, 0.55, y=-0.75, way='middle')
    banner = column(3, 0.6, x=-4.2, y=0.6)
    return gold + crest + bowl + one(0, 0.35).mark(**CYCLING) + banner.both().mark(-1, **STORM)


def bench():
    lamp = column(4, 0.62, x=-3.4, y=0.1, way='down') + one(-2.8, 1.35, 90) + one(-2.3, 0.85)
    return lamp.both() + row(4, 0.62, y=-0.2, way='middle') + row(5, 0.62, y=-0.8, way='odd')


def great_wave():
    crest = along(curve((-4.2, -0.8), (-3.7, 0.4), (-2.4, 1.15), (-0.8, 1.1), (0.0, 0.55)), 11, way='odd', follow=0.4).mark(2, 8, **SPOTLIGHT)
    hollow = along(curve((-3.1, -0.75), (-2.4, -0.05), (-1.5, -0.5), (0.2, -0.85), (2.6, -0.75), (4.2, 0.3)), 14, way=7, follow=0.4)
    mountain = one(1.2, 0.4, -35).both(1.6) + one(1.6, 0.85).mark(**FLIPPING)
    return hollow + crest + mountain + one(3.4, 1.24).mark(**STORM)


LEVELS = {
    1: ('A Very Quiet Street', houses),
    2: ('A Paper Crane', paper_crane),
    3: ('The Foxes Keep the Gate', shrine_gate),
    4: ('A Duet', karaoke),
    5: ('Lucky Cats', lucky_cats),
    6: ('The Mountain Shows Itself', fuji),
    7: ('Gone Already', bullet_train),
    8: ('Carp in the Wind', koi_streamers),
    9: ('A Very Small Old Tree', bonsai),
    10: ('Breakfast for One', breakfast),
    11: ('Red Lanterns in the Lane', paper_lanterns),
    12: ('Everybody Crosses at Once', crossing),
    14: ('Hold the Pose', kabuki),
    15: ('Slurping Allowed', ramen),
    16: ('Ice Lollies at Midnight', ice_lollies),
    17: ('The Last Bout', sumo),
    18: ('Sunny Side Up', fried_eggs),
    19: ('The Hot Spring', hot_spring),
    20: ('The Orange Tower', tower),
    21: ('The Crab over the Door', crab),
    22: ('Round Comes the Tuna', conveyor),
    23: ('The Rabbits Pound the Rice', rice_pounders),
    24: ('The Treasure Ship', treasure_ship),
    25: ('The Capsule Hotel', capsules),
    26: ('The Robot Says Good Evening', robot),
    27: ('The Bamboo Grove', bamboo),
    28: ('The Owl Café', owls),
    30: ('Something Big in the Bay', monster),
    31: ('Rice Balls for Later', rice_balls),
    32: ('One Pot for Everybody', hot_pot),
    33: ('The Rabbit in the Moon', moon_rabbit),
    34: ('Wisteria', wisteria),
    35: ('Two Fans', fans),
    36: ('The Tram under Its Wire', tram),
    37: ('Clear Umbrellas', umbrellas),
    38: ("The Samurai's Helmet", helmet),
    39: ('A Bench between Two Lamps', bench),
    40: ('The Great Wave', great_wave),
}
