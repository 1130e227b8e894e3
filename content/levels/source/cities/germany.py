"""Germany, from garden gnomes to the castle on its rock: ten levels by day, thirty at night. Everything runs by the clock."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def gnomes():
    gnome = row(2, 0.45, y=-0.8) + one(0, -0.1, 45) + one(0.1, 0.65, -14)
    return gnome.move(-3.3).both() + gnome.move(-1.1, 0.45).both() + one(0, -0.85)


def sausages():
    link = arc(3, 1.3, 0.2, way='middle', turn=55)
    return link.move(-3.2, 0.8).both() + link.move(0, 0.9) + link.move(-1.9, -0.6).both() + one(-4.0, -0.8).both()


def turbines():
    def turbine(x, y):
        return column(2, 0.55, x=x, y=y - 1.05, way='down') + rosette(3, 0.58, x=x, y=y, way='up') + one(x, y)
    return turbine(-2.9, 0.55).mark(-1, **WINDY).both() + turbine(0, 0.65) + one(-1.45, -0.85).both()


def leather_trousers():
    trousers = row(2, 0.75, y=-0.68) + row(2, 0.62, y=0.15) + one(-0.6, 0.9, -55).both() + one(0, 1.2) + one(0, 0.2).mark(**CLOCK)
    return trousers.move(-2.3).both()


def steam_train():
    """The engine runs on clocks, and believes them."""
    engine = row(4, 0.6, x=-2.8, y=-0.3, way='middle') + one(-3.6, 0.5) + row(2, 0.62, x=-1.1, y=0.1)
    wheels = row(3, 1.2, x=-2.6, y=-0.85).mark(**CLOCK) + row(4, 1.1, x=2.1, y=-0.75, turn=45)
    coach = row(3, 0.62, y=-0.3, way='even')
    return (wheels + engine + coach.move(1.0) + coach.move(3.2)).move(0, 0.2)


def ski_jump():
    slope = along(curve((-4.1, 1.2), (-3.0, 0.1), (-1.6, -0.4), (-0.6, -0.2)), 8, way='odd', follow=0.5)
    flier = row(2, 0.8, x=1.3, y=0.55, turn=-70) + one(1.4, 1.0, -45)
    return slope + row(2, 0.55, x=-3.9, y=-0.85) + flier + row(6, 0.6, x=2.6, y=-0.85, way='even').mark(3, 4, 5, **OIL)


def edelweiss():
    flower = one(0, 0).mark(**CLOCK) + rosette(8, 0.9).mark(0, **CLOCK)
    return flower.move(-2.0, 0.2) + flower.move(2.0, 0.2)


def small_car():
    wheel = one(-1.75, -0.82, 45) + one(-1.75, -0.82, -45) + one(-1.75, -0.82)
    cabin = one(-1.75, 0.55, -40).both() + row(5, 0.62, y=0.8, way='odd')
    return cabin + row(11, 0.62, y=-0.15, way='odd') + wheel.both()


def timbered():
    """Two broad gables on the market square, with crossed beams."""
    posts = column(2, 0.62, x=-1.35, y=-0.5, way='down').both()
    roof = along([(-1.75, 0.3), (0, 1.35), (1.75, 0.3)], 6, way='middle', turn=90)
    house = posts + one(-0.38, -0.45, 35).both().mark(-1, **CLOCK) + roof
    return house.mark(0, **CLOCK).move(-2.3) + house.mirror().move(2.3)


def steins():
    stein = row(2, 0.6, y=-0.75) + row(2, 0.6, y=-0.05) + one(-0.92, -0.25, 10) + arc(3, 1.0, 0.2, y=0.65, way='even')
    return stein.turn(-10).move(-1.5, 0.1).both() + one(-3.9, -0.7).both()


# ---------------------------------------------------------------- the night

def street_lamps():
    lamp = one(0, -0.8) + one(0, -0.15) + one(0.5, 0.45, -50) + one(0.95, 0.95)
    return lamp.move(-4.0) + lamp.move(-2.2, 0.25) + lamp.move(-0.4) + lamp.move(1.4, 0.25) + lamp.move(3.2)


def christmas_market():
    stall = row(3, 0.6, y=-0.85, way='edges') + one(-0.55, 0.6, -60).both() + one(0, 0.9) + one(0, -0.3).mark(**OIL)
    return stall.move(-3.0).both() + stall.move(0, 0.3) + one(-1.5, 1.24).both()


def hedgehog():
    body = one(-2.3, -0.1, 25) + row(2, 2.0, x=-0.3, y=-0.85) + row(6, 0.6, x=-0.3, y=-0.45, way='middle') + one(1.75, -0.2, -35) + one(2.3, 0.15, 55)
    spines = row(4, 0.55, x=-0.4, y=0.2, way='middle') + one(0.95, 0.45, -40)
    top = row(2, 0.5, x=-0.4, y=0.8) + one(-0.4, 1.24)
    bags = (row(2, 0.8, x=-3.7, y=-0.85) + row(2, 0.8, x=3.7, y=-0.85)).mark(**BAGGAGE)
    return body + spines + top + bags


def night_watch():
    tower = row(2, 0.6, y=-0.85) + row(2, 0.5, y=-0.2) + one(0, 0.45).mark(**CLOCK) + one(0, 1.1, 45)
    return row(7, 0.6, y=-0.85, way='odd') + tower.move(-3.2).both() + row(3, 1.2, y=-0.2) + disc(0, 1.15, 2)


def fir_trees():
    fir = row(3, 0.55, y=-0.85, way='edges') + row(2, 0.5, y=-0.2) + one(0, 0.4) + one(0, 1.1)
    ticking = fir.mark(-1, **CLOCK)
    return ticking.move(-3.3) + fir.move(-1.1) + ticking.move(1.1) + ticking.move(3.3)


def zeppelin():
    hull = arc(10, 5.8, 0.5, x=0.5, y=0.7, way='middle', follow=0.6) + arc(10, 5.8, -0.5, x=0.5, y=0.55, way='edges', follow=0.6).mark(0, **CLOCK)
    fins = one(-3.1, 1.15, 50) + one(-3.1, 0.1, -50)
    return hull + fins + row(3, 0.6, x=0.8, y=-0.8, way='even').mark(1, 2, **CLOCK) + one(-4.0, -0.85).mark(**CLOUD)


def treasure_barge():
    gold = row(3, 0.76, y=-0.2).mark(**GOLD)
    cargo = row(4, 0.62, y=0.55, way='odd') + row(3, 0.62, y=0.95, way='even') + one(0, 1.24)
    hull = along(curve((-4.2, 1.0), (-3.2, 0.2), (-1.8, -0.65), (0, -0.82), (1.8, -0.65), (3.2, 0.2), (4.2, 1.0)), 18, way=4, follow=0.5)
    return gold + hull + cargo + (one(-2.2, 0.6).both() + one(-2.7, 1.24).both()).mark(**BAGGAGE)


def gingerbread():
    roof = along([(-2.3, 0.05), (0, 1.24), (2.3, 0.05)], 9, way='even', follow=0.8)
    wall = row(5, 0.62, y=-0.75, way='middle')
    child = one(-3.9, -0.85) + one(-3.9, -0.25)
    return wall + row(2, 0.6, y=-0.05) + roof + child.both() + disc(3.6, 1.1, 2)


def pendulums():
    def pendulum(x, swing):
        return column(3, 0.58, x=x, y=0.0).mark(2, **CLOCK).turn(swing, x, 1.2)
    return row(12, 0.62, y=1.24, way='edges') + pendulum(-2.2, -28) + pendulum(0, 0) + pendulum(2.2, 28) + one(-4.25, -0.85).both()


def nutcrackers():
    soldier = row(2, 0.4, y=-0.85) + one(-0.55, -0.1, -12).both() + one(0, -0.1) + one(0, 1.24) + one(0, 0.6).mark(**SUIT)
    return soldier.move(-3.4).both() + soldier.move(-1.15).both()


def motorway():
    road = along(curve((-4.2, -0.75), (-1.6, -0.6), (0, 0.2), (1.6, 1.0), (4.2, 1.15)), 15, way=5, follow=0.4)
    other = along(curve((-4.2, 1.15), (-1.6, 1.0), (0, 0.2), (1.6, -0.6), (4.2, -0.75)), 16, way='edges', follow=0.4)
    return other.mark(-1, **CLOCK) + road.mark(-1, -3, **CLOCK).mark(-2, **SUIT)


def dachshunds():
    dog = row(2, 1.4, y=-0.4) + row(4, 0.55, way='up') + one(-1.3, 0.3, 35) + one(1.3, 0.35, -20) + one(1.75, 0.3, 60)
    return dog.move(-2.4, 0.75) + dog.mirror().move(2.4, -0.4) + one(3.0, 1.2, 60) + one(-3.0, -0.8, -60)


def golden_slipper():
    toe = arc(4, 2.0, 0.25, x=-3.0, y=-0.2).mark(**GOLD)
    sole = along(curve((-4.1, -0.85), (-2.0, -0.85), (-0.2, -0.2), (1.5, 0.6), (2.8, 0.85)), 14, way='odd', follow=0.4).mark(-1, -3, **WINDY)
    return column(4, 0.45, x=3.1, y=-0.17, way='down') + toe + sole + one(3.0, 1.2).mark(**WINDY)


def tv_tower():
    tower = row(2, 0.45, y=-0.85) + one(0, -0.2) + one(0, 1.24) + row(3, 0.45, y=0.6, way='middle').mark(-1, **CLOCK)
    blocks = column(3, 0.5, x=-3.9, y=-0.35, way='down').mark(-1, **CLOCK) + column(2, 0.5, x=-3.0, y=-0.6, way='down') + column(4, 0.45, x=-2.1, y=-0.18, way='down')
    return tower + blocks.both() + one(-3.2, 1.24).mark(**CLOUD) + one(3.2, 1.24)


def alps():
    def peak(x, y):
        return one(x - 0.9, y - 1.0, -40).both(x) + one(x - 0.42, y - 0.5, -40).both(x) + one(x, y).mark(**OIL)
    return row(9, 0.92, y=-0.99, turn=90, way='middle') + peak(-3.1, 0.6).both() + peak(-1.0, 1.2).without(1).both()


def beer_crate():
    crate = row(7, 0.62, y=-0.75, way='middle') + row(7, 0.62, y=-0.05, way='edges')
    return crate + row(4, 1.15, y=0.75, turn=15) + stairs(3, 0.1, 0.65, x=-3.7, y=-0.1, turn=-8).both()


def advent():
    table = row(11, 0.62, y=-0.85, way='middle')
    candle = one(0, -0.25) + one(0, 0.4)
    star = ring(6, 1.3, 0.7, y=0.85, way='up', follow=0.0).without(0) + one(0, 0.9).mark(**CLOCK)
    return table + candle.move(-3.1).mark(0, **CLOCK).both() + candle.move(-1.9).both() + star


def shoes():
    """Two boots on the bench; the small cobblers have gone."""
    boot = (row(2, 0.62, x=-0.8, y=1.15) + row(2, 0.62, x=-0.8, y=0.65) + row(2, 0.62, x=-0.8, y=0.15)
            + row(5, 0.62, x=0.1, y=-0.4, way='odd') + row(5, 0.62, x=0.2, y=-0.85, way=3))
    return (boot.move(-2.4).mark(-1, **CLOCK).mark(-2, **SUIT) + boot.move(2.2).mark(-1, 5, **CLOCK)).riddle()


def jumping_jacks():
    still = one(-2.3, -0.8) + row(3, 0.75, x=-2.3, y=0.1, turn=90, way='middle') + one(-2.3, -0.1) + one(-2.3, 1.25, 90) + one(-2.3, 0.75)
    jumping = one(1.7, -0.7, -35) + one(2.9, -0.7, 35) + one(1.6, 0.2, -55) + one(3.0, 0.35, -60) + one(2.3, 0.0) + one(2.3, 1.25, 80) + one(2.35, 0.75)
    return still + jumping + column(4, 0.66, x=-0.1, y=0.2, way='edges')


def snow_castle():
    roofs = row(5, 1.0, y=1.1, turn=55, way='even')
    walls = row(11, 0.62, y=-0.85, way='odd') + row(7, 0.62, y=-0.15, way='odd') + row(3, 0.62, y=0.5, way='edges')
    return walls + roofs + row(2, 2.0, y=-0.5).mark(**OIL) + column(2, 0.55, x=-3.6, y=0.1, way='down').mark(1, **OIL).both()


def frog_prince():
    gold = row(2, 0.74, x=-2.4, y=-0.5).mark(**GOLD)
    well = row(5, 0.6, x=-2.4, y=-0.85, way='edges').without(0).mark(0, 1, **FLOWER) + column(2, 0.55, x=-3.6, y=0.15).both(-2.4) + one(-2.9, 1.1, -60).both(-2.4) + one(-2.4, 1.24).mark(**CLOCK)
    frog = one(1.1, -0.7, 50).both(2.3) + row(3, 0.55, x=2.3, y=-0.5, way='edges').mark(0, **FLOWER) + row(2, 0.9, x=2.3, y=0.25) + one(2.3, 0.95).mark(**CLOCK)
    return gold + well + frog + one(-0.2, 1.2).mark(**VINE) + one(4.3, 1.2).mark(**BOX) + one(-0.2, -0.85)


def rapunzel():
    tower = row(2, 0.6, x=-3.3, y=-0.85) + row(2, 0.6, x=-3.3, y=-0.15).mark(0, **CLOCK) + row(3, 0.5, x=-3.3, y=0.55, way='middle') + one(-3.3, 1.15, 45).mark(**SUIT)
    hair = along(curve((-2.2, 0.7), (-1.0, 0.9), (0.0, -0.1), (1.3, -0.7), (2.8, -0.4), (3.4, 0.4)), 13, way=4, follow=0.3).mark(0, 1, 2, **FLOWER)
    return tower + hair + column(2, 0.5, x=4.3, y=-0.6).mark(0, **CLOCK) + one(1.6, 1.2).mark(**VINE)


def bed_with_alarms():
    mattress = row(10, 0.62, y=-0.35, way='odd')
    posts = column(4, 0.68, x=-3.2, y=0.2) + column(3, 0.62, x=3.2, y=-0.2)
    pillow = one(-2.3, 0.45, 80) + one(-1.6, 0.4, 70)
    return mattress + posts + pillow + arc(7, 4.0, 0.15, x=0.9, y=0.15, way='middle') + one(-4.2, -0.85).mark(**CLOCK).both()


def piper():
    player = one(3.3, -0.75, -25) + one(3.95, -0.8, 10) + one(3.6, -0.1) + one(3.6, 0.65).mark(**CLOCK) + one(4.2, 0.45, 55)
    rat = one(-0.65, 0.15, 30) + one(0, 0, 90).mark(**FLOWER) + one(0.55, 0, -45)
    late = one(-0.65, 0.15, 30) + one(0, 0).mark(**CLOCK) + one(0.55, 0, -45)
    return player + rat.move(1.6, -0.75) + late.move(0.6, 0.6) + rat.move(-0.8, -0.75) + late.move(-1.8, 0.6) + rat.move(-3.2, -0.75) + one(-4.1, 1.2).mark(**VINE)


def thorn_hedge():
    hedge = wave(13, 7.2, 0.35, 3, y=-0.65, start=0.25, way='middle', follow=0.4).mark(1, 2, 5, 6, **FLOWER)
    turret = one(0, 0.0) + row(2, 0.45, y=0.55) + one(0, 1.15).mark(**SUIT)
    return turret.move(-2.2, -0.1).both() + turret + hedge + one(-4.1, 1.1).both().mark(**VINE)


def mine():
    gold = one(-3.9, -0.85).both().mark(**GOLD)
    gallery = row(12, 0.62, y=-0.7, way='middle').mark(4, **stamp('Orange')).mark(6, **CLOCK)
    frame = stairs(3, 0.3, 0.5, x=-1.0, y=0.45, turn=-25).both() + rosette(4, 0.4, y=0.95, start=0.5, way='up') + one(0, 0.95).mark(**COLOR)
    return gold + gallery + frame + column(2, 0.5, x=-3.0, y=0.25, way='down').mark(1, **CLOCK) + column(2, 0.5, x=3.0, y=0.25, way='down') + one(4.3, 1.24).mark(**passport('Orange'))


def sandman():
    moon = arc(7, 2.0, 0.9, follow=0.0, way='odd').turn(90).lean(90).move(-2.6, 0.2)
    sand = wave(9, 5.0, 0.9, 1, x=1.3, y=0.2, way='even', follow=0.3)
    return moon + sand + one(3.6, 1.2, 12)


def castle():
    rock = row(10, 0.62, y=-0.85, way='edges').mark(0, 1, 2, **FLOWER)
    hall = row(5, 0.6, y=-0.2, way='middle') + row(2, 0.9, y=0.45) + one(0, 1.0, 45).mark(**SUIT)
    tower = column(3, 0.58, x=-2.1, y=0.35, way='down').mark(1, **CLOCK)
    return rock + hall + tower.both() + column(2, 0.55, x=-3.1, y=0.05, way='down').both() + one(-4.3, -0.85).mark(**VINE) + one(-4.2, 1.2).both()


LEVELS = {
    1: ('Garden Gnomes', gnomes),
    2: ('A String of Sausages', sausages),
    3: ('Wind from the North Sea', turbines),
    4: ('Two Men in Leather Trousers', leather_trousers),
    5: ('The 9.04 Leaves at 9.04', steam_train),
    6: ('The Ski Jump', ski_jump),
    7: ('Edelweiss', edelweiss),
    8: ('A Small Round Car', small_car),
    9: ('Half-Timbered', timbered),
    10: ('Your Health!', steins),
    11: ('Five Street Lamps', street_lamps),
    12: ('Christmas Market', christmas_market),
    14: ('The Hedgehog Goes on Holiday', hedgehog),
    15: ('The Night Watch', night_watch),
    16: ('Firs in the Black Forest', fir_trees),
    17: ('Zeppelin in the Clouds', zeppelin),
    18: ('The Treasure Goes Down the River', treasure_barge),
    19: ('Who Nibbles at My House?', gingerbread),
    20: ('Three Pendulums', pendulums),
    21: ('Nutcrackers on Parade', nutcrackers),
    22: ('Junction at Night', motorway),
    23: ('Two Dachshunds', dachshunds),
    24: ('The Golden Slipper', golden_slipper),
    25: ('The Television Tower', tv_tower),
    26: ('Snow on the Alps', alps),
    27: ('A Crate for the Garden', beer_crate),
    28: ('Four Candles and a Star', advent),
    30: ('Ready by Morning', shoes),
    31: ('The Jumping Jack', jumping_jacks),
    32: ('A Castle in the Snow', snow_castle),
    33: ('The Ball in the Well', frog_prince),
    34: ('Let Down Your Hair', rapunzel),
    35: ('Two Alarms, to Be Safe', bed_with_alarms),
    36: ('After the Piper', piper),
    37: ('A Hundred Years Asleep', thorn_hedge),
    38: ('The Late Shift Underground', mine),
    39: ('The Sandman', sandman),
    40: ("The Dreamer's Castle", castle),
}
