"""Quebec, from maple leaves to the palace of ice: ten levels in autumn by day, thirty winter nights. Old obstacles come back."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def maple_leaves():
    leaf = one(0, -0.7) + one(-0.65, -0.1, 70).both() + one(-0.45, 0.45, 35).both() + one(0, 0.75) + one(0, 0.05)
    return leaf.turn(14).move(-2.9, 0.0).both() + leaf.move(0, 0.4) + one(-1.45, -0.85).both()


def geese():
    wing = stairs(7, 0.62, -0.09, x=-1.0, y=0.98, way='odd')
    return wing.move(0.6) + wing.flip(0.2).move(0.6) + one(2.0, 0.2, 45) + one(2.7, 0.2) + one(-4.0, 0.2)


def border_post():
    booth = row(3, 0.6, x=-2.9, y=-0.85, way='edges').mark(0, **stamp('Blue')) + row(2, 0.7, x=-2.9, y=-0.15) + one(-3.3, 0.55, -55).both(-2.9)
    return booth + booth.mirror().mark(0, **stamp('Green')) + row(5, 0.6, y=-0.3, way='odd') + one(-0.9, 1.2).mark(**passport('Blue')) + one(0.9, 1.2).mark(**passport('Green'))


def canoe():
    hull = arc(11, 6.2, -0.55, y=-0.15, way='odd', follow=0.8)
    paddler = one(-1.5, 0.25) + one(-1.5, 0.95)
    return paddler.both() + hull + one(-3.7, 1.2).both().mark(**STORM)


def sugar_bush():
    tree = column(4, 0.66, y=0.2, way='down') + one(0.6, -0.2, 10)
    return tree.move(-3.8).mark(-1, **CALENDAR) + tree.move(-1.5) + tree.move(0.8).mark(-1, **CALENDAR) + tree.move(3.1)


def window_boxes():
    box = row(3, 0.55, y=-0.3, way='edges').mark(0, **FLOWER) + row(2, 0.6, y=0.45) + one(0, 1.0)
    return box.move(-2.4, -0.45).mark(3, **FLOWER).both() + box.move(0, 0.2) + one(-4.3, 1.24).both().mark(**VINE) + one(4.3, -0.85).mark(**VINE)


def falls():
    bridge = arc(7, 5.0, 0.15, y=1.2, turn=90, way='middle')
    water = column(3, 0.55, y=0.05).mark(-1, **CLOUD)
    cliff = column(3, 0.7, x=-3.4, y=0.1, way='even')
    return bridge + water.move(-1.2) + water.move(0, -0.2) + water.move(1.2) + cliff.both()


def moose():
    antler = fan(3, 70, 0.9, x=-1.9, y=0.2, lean=25, way='even') + one(-1.1, 0.5, 70)
    head = one(-0.3, 0.4).both() + one(0, -0.15) + one(-0.25, -0.8, -10).both()
    return antler.back().both() + head + column(2, 0.5, x=-4.1, y=-0.6).both()


def funicular():
    rail = stairs(11, 0.62, 0.15, y=-0.08, way='odd')
    cabin = row(2, 0.55) + one(0, 0.4).mark(**CLOCK)
    return rail + cabin.move(-2.6, 0.5) + cabin.move(3.6, -0.85) + column(2, 0.4, x=-4.1, y=1.0).mark(0, **CLOCK)


def beaver():
    dam = pyramid(7, 5, step=0.62, drop=-0.55, x=-1.9, y=-0.55, way='odd')
    builder = row(2, 0.7, x=1.4, y=-0.85, turn=90) + arc(4, 1.4, 0.4, x=2.9, y=-0.5, way='edges') + one(3.9, 0.2, -25) + one(4.1, -0.6)
    return dam + builder + row(2, 0.8, x=-1.9, y=0.75, turn=60) + one(1.3, 1.1, 20)


# ---------------------------------------------------------------- the night

def lilies():
    lily = one(0, -0.8) + one(-0.75, 0.2, 25).both() + one(0, 0.75) + one(0, -0.05, 90) + one(0, 0.0)
    return lily.move(-3.0).both() + lily.move(0, 0.4) + one(-1.5, -0.85).both()


def town_gate():
    wall = row(3, 0.62, x=-3.6, y=-0.85, way='up') + row(2, 0.9, x=-3.6, y=-0.2)
    turret = column(3, 0.6, x=-1.9, y=-0.2, way='down') + one(-1.9, 1.1, 45).mark(**COLOR)
    return wall.both() + arc(7, 2.9, 1.0, y=-0.1, way='middle', follow=0.4).mark(-1, **COLOR) + turret.both()


def snowshoes():
    shoe = ring(8, 1.9, 1.0, way='up', follow=0.0).without(6) + one(-1.45, 0, 90) + one(-2.1, 0, 45).mark(**FLIPPING) + one(0.1, 0).mark(**FLIPPING)
    return shoe.move(-1.6, 0.7) + shoe.move(2.9, -0.3) + row(3, 0.6, x=-3.3, y=-0.85, way='middle') + row(2, 0.6, x=1.2, y=1.24)


def poutine():
    carton = row(5, 0.6, y=-0.8, way='edges')
    chips = fan(5, 70, 1.9, y=-1.2, way='even')
    fork = column(3, 0.55, x=-3.5, y=-0.25, way='down') + row(2, 0.5, x=-3.5, y=1.0)
    return row(2, 0.7, y=-0.1) + chips + carton + fork.both()


def curling():
    house = ring(10, 2.0, 1.9, x=3.0, y=0.2, way=5, follow=0.0) + one(3.0, 0.2)
    stone = row(2, 0.5, y=-0.2) + one(0, 0.3).mark(**FLIPPING)
    broom = stairs(3, 0.3, 0.55, x=0.7, y=0.55, turn=-28, way='down') + one(0.2, -0.7, 90)
    return house + broom + stone.move(-3.8, -0.6) + stone.move(-2.4, 0.7) + stone.move(-1.2, -0.6)


def dog_sled():
    dog = row(2, 0.6, y=-0.8) + one(-0.6, 0.1, 30) + one(0, -0.3, 90) + one(0.55, 0.1, -25)
    sled = row(3, 0.8, x=-3.2, y=-0.95, turn=90) + column(2, 0.6, x=-4.3, y=0.0)
    load = (row(2, 0.8, x=-3.0, y=-0.3) + row(2, 0.8, x=-3.0, y=0.8)).mark(**BAGGAGE)
    return sled + dog.move(-0.9) + dog.move(1.2) + dog.move(3.3) + load + disc(1.2, 1.2, 2)


def fur_traders():
    gold = row(3, 0.76, y=-0.1).mark(**GOLD)
    canoe_hull = arc(13, 7.0, -0.55, y=-0.2, way='middle', follow=0.7).mark(2, **stamp('Orange')).mark(5, **stamp('Violet'))
    bales = row(4, 0.62, y=0.55, way='edges') + one(-2.3, 0.25).both()
    papers = one(-4.2, 1.24).mark(**passport('Orange')) + one(-3.3, 1.24).mark(**passport('Violet'))
    return gold + canoe_hull + bales + papers.both()


def tuques():
    hat = row(3, 0.55, y=-0.5, way='middle') + one(-0.3, 0.1, -20).both() + one(0, 0.75, 45)
    return hat.move(-3.3, -0.3).both() + hat.move(-1.1, 0.35).both()


def toboggan():
    run = along(curve((-4.2, 0.55), (-2.6, 0.2), (-0.6, -0.65), (2.0, -0.85), (4.1, -0.7)), 15, way=5, follow=0.6)
    sled = one(-0.35, 0, 70) + one(0.35, -0.15, 60) + one(0, 0.4, -10).mark(**FLIPPING)
    return run + sled.move(-2.2, 0.8) + sled.move(0.4, 0.1) + sled.move(3.0, 0.0) + one(4.1, 1.2)


def advent():
    door = one(-0.3, 0, 12).both() + one(0, 0.1).mark(**CALENDAR)
    roof = along([(-4.0, 0.45), (0, 1.24), (4.0, 0.45)], 14, way='middle', follow=0.8)
    return roof + door.move(-3.0, -0.8).both() + door.move(-1.0, -0.5).both()


def ice_floes():
    floe = one(-0.5, -0.1, 60) + one(0.5, -0.1, -70) + one(-0.2, 0.35, -20) + one(0.3, 0.3, 25) + one(0, -0.2).mark(**CYCLING)
    return floe.move(-3.4, 0.7) + floe.move(-1.2, -0.55) + floe.move(1.2, 0.7) + floe.move(3.4, -0.55) + row(2, 0.6, x=-3.6, y=-0.85) + row(2, 0.6, x=3.6, y=1.24)


def snowy_owl():
    wing = along(curve((-0.8, 0.3), (-2.0, 0.9), (-3.2, 1.05), (-4.1, 0.7)), 6, way='odd', follow=0.5) + stairs(3, 0.62, -0.2, x=-1.8, y=0.0, turn=15, way='up')
    return wing.both() + row(2, 0.4, y=-0.7) + one(0, 0.0) + row(2, 0.76, y=0.75)


def taffy():
    gold = row(3, 2.4, y=0.05).mark(**GOLD)
    trough = row(12, 0.62, y=-0.75, way='middle')
    stick = one(-0.55, 0.2, 20).both() + one(0, 0.9).mark(**CLOUD)
    return gold + trough + stick.move(-2.4) + stick + stick.move(2.4) + column(2, 0.5, x=-4.2, y=0.95).both()


def overtime():
    goal = row(2, 0.75, x=-3.5, y=0.8, turn=90, way='down') + column(3, 0.6, x=-4.2, y=-0.2) + one(-3.7, -0.4).mark(**CLOCK)
    board = row(4, 0.6, y=1.2, way='edges').mark(0, 1, **CLOCK)
    skater = one(-1.8, -0.8, -25) + one(-0.75, -0.75, 55) + one(-1.35, -0.25, -35)
    return goal.both() + board + skater.both()


def blizzard():
    def gust(x, y):
        return wave(6, 2.9, 0.3, 1, x=x, y=y, way='up', follow=0.5).mark(-1, **WINDY)
    return (gust(-2.7, 1.05) + gust(1.7, 1.0) + gust(-1.7, -0.6) + gust(2.7, -0.65) + one(-4.2, -0.5, 15) + one(4.25, 0.9, 15)).riddle()


def log_cabin():
    logs = row(5, 0.62, y=-0.85, way='even') + row(5, 0.62, y=-0.25, way='edges')
    roof = along([(-2.0, 0.3), (0, 1.2), (2.0, 0.3)], 7, way='middle', follow=0.9)
    woodpile = pyramid(3, 2, step=0.55, drop=-0.5, x=3.5, y=-0.6)
    return logs + roof + woodpile + one(1.5, 1.15) + column(3, 0.6, x=-3.7, y=-0.25, way='down')


def fiddle_and_spoons():
    fiddle = ring(6, 1.3, 1.3, x=-3.4, y=0.0, way='up', follow=0.0) + row(2, 0.5, x=-2.0, y=0.1, turn=90) + one(-1.7, 0.55, -15) + one(-1.7, -0.4, 15) + row(3, 0.6, x=-0.4, y=0.1).mark(-1, **FLIPPING)
    spoon = stairs(3, 0.62, 0.2, x=2.4, y=0.6, turn=-65, way='up') + one(3.75, 1.1, -25).mark(**FLIPPING)
    return fiddle + spoon + spoon.flip(0.2) + one(-1.0, 1.24, 15)


def dormers():
    dormer = one(-0.35, 0.1).both() + one(-0.4, 0.8, -40).both() + one(0, -0.1).mark(**SUIT)
    eaves = row(13, 0.64, y=-0.85, way='middle')
    return eaves + dormer.move(-3.3, -0.1).both() + dormer.move(-1.1, 0.3).both()


def belugas():
    whale = one(-1.35, 0.3, 35) + one(-1.3, -0.25, -40) + arc(4, 1.7, 0.2, x=0.1, y=-0.05, way='odd', follow=0.8) + one(1.35, 0.0)
    return whale.move(-2.6, 0.95) + whale.move(0.0, -0.6) + whale.move(2.7, 0.95) + one(-3.6, -0.85) + one(3.6, -0.85)


def northern_lights():
    curtain = wave(15, 8.0, 0.6, 2, y=0.9, way='middle', follow=0.2)
    rays = Figure()
    for x in (-3.2, -1.1, 1.1, 3.2):
        rays += column(2, 0.55, x=x, y=-0.15).mark(1, **CYCLING)
    return curtain + rays + row(2, 4.3, y=-0.85)


def ice_breaker():
    gold = row(2, 0.74, x=-1.8, y=-0.75).mark(**GOLD)
    hull = row(7, 0.62, x=-1.5, y=-0.3, way='middle').mark(0, **stamp('Blue')).mark(1, **stamp('Green')) + one(0.95, -0.1, -35)
    bridge = row(3, 0.6, x=-2.0, y=0.4, way='edges') + one(-2.0, 1.1).mark(**CYCLING)
    ice = one(1.9, -0.7, 35) + one(2.3, -0.1, -25) + row(3, 0.62, x=3.5, y=-0.8, turn=12, way='down') + one(3.2, 0.0, 20).mark(**CYCLING)
    return gold + hull + bridge + ice + one(-4.3, 1.24).mark(**passport('Blue')) + one(2.2, 1.24).mark(**passport('Green')) + one(4.3, 1.24).mark(**passport('Blue'))


def carnival():
    marcher = row(3, 0.45, y=-0.8, way='middle') + row(2, 0.5, y=-0.15) + one(0.65, 0.35, -50) + one(0, 0.55).mark(**OIL)
    return marcher.move(-3.3) + marcher.move(-0.3, 0.5) + marcher.move(2.7) + row(2, 0.55, x=-0.3, y=-0.99, turn=90) + one(-1.8, 1.24).mark(**STORM) + one(4.2, 1.24).mark(**STORM) + one(-4.3, 1.24)


def porcupine():
    quills = fan(7, 120, 1.3, x=-0.4, y=-0.45, way='even').stretch(1.5, 1.2, x=-0.4, y=-0.45)
    body = arc(5, 2.2, 0.35, x=-0.4, y=-0.6, way='middle', follow=0.5)
    return body + quills + one(1.7, -0.75, 70) + one(2.35, -0.7, 45) + column(3, 0.6, x=4.0, y=-0.2, way='down') + row(2, 0.6, x=-3.7, y=-0.85)


def snowplough():
    """Cab, blade, and one great wave of snow."""
    truck = disc(-3.7, -0.85, 2) + disc(-1.7, -0.85, 2) + row(5, 0.62, x=-2.7, y=-0.25, way='odd') + row(2, 0.62, x=-1.8, y=0.45)
    blade = one(-0.5, -0.75, 25) + one(-0.35, -0.1) + one(-0.5, 0.5, -25)
    snow = along(curve((0.5, -0.75), (1.5, -0.65), (2.3, 0.0), (2.7, 0.9), (3.6, 1.15), (4.2, 0.5), (3.8, -0.2)), 15, way=4, follow=0.5)
    return truck + blade + snow.mark(-1, -2, -3, 0, **STORM)


def midnight_mass():
    steeple = row(2, 0.5, y=-0.85) + one(0, -0.2).mark(**CLOCK) + one(0, 0.45, 45) + one(0, 1.1)
    nave = row(5, 0.6, y=-0.85, way='even') + one(-0.8, -0.1, -55).both() + one(0, 0.3).mark(**CLOCK)
    return steeple.move(-2.1).both() + nave + column(3, 0.55, x=-3.9, y=-0.3, way='down').mark(-1, **CALENDAR).both()


def star_fort():
    gold = row(2, 0.74, y=0.2).mark(**GOLD)
    rampart = ring(12, 3.2, 1.5, y=0.2, way=4, follow=0.0).mark(0, 3, **CLOCK)
    bastion = one(-2.3, 0.95, 45) + one(-2.9, 1.1, 60) + one(-2.3, -0.55, -45) + one(-2.9, -0.7, -60) + one(-2.5, 0.2, 45) + one(-3.2, 0.2).mark(**WINDY)
    return gold + rampart + bastion.both() + one(4.3, 0.2).mark(**CLOCK)


def skates():
    skate = row(3, 0.8, y=-0.85, turn=90, way='middle') + row(3, 0.55, x=0.05, y=-0.25, way='even') + column(2, 0.55, x=-0.5, y=0.7, way='down')
    return skate.move(-2.2) + skate.move(1.9) + one(-0.5, 1.1, 25) + one(3.7, 1.1, 25)


def ice_palace():
    wall = row(11, 0.62, y=-0.85, way='middle').mark(0, 1, 4, 5, **FLOWER)
    tower = row(2, 0.5, y=-0.2) + one(0, 0.4) + one(0, 1.0, 45)
    keep = row(3, 0.55, y=-0.2, way='edges') + row(2, 0.6, y=0.5) + one(0, 1.24)
    return wall + tower.move(-2.4).both() + keep + one(-4.3, 1.24).both().mark(**VINE) + (one(-4.3, -0.85).both() + one(4.3, 0.2)).mark(**BAGGAGE)


LEVELS = {
    1: ('Maple Leaves', maple_leaves),
    2: ('The Geese Are Leaving', geese),
    3: ('Bonjour, Hello', border_post),
    4: ('Paddle Faster', canoe),
    5: ('A Bucket on Every Tree', sugar_bush),
    6: ('Window Boxes', window_boxes),
    7: ('Higher than You Think', falls),
    8: ('A Moose on the Road', moose),
    9: ('The Funicular', funicular),
    10: ('The Beaver Is Busy', beaver),
    11: ('Three White Lilies', lilies),
    12: ('Inside the Walls', town_gate),
    14: ('Snowshoes', snowshoes),
    15: ('Poutine at Midnight', poutine),
    16: ('Sweep! Sweep!', curling),
    17: ('The Dogs Know the Way', dog_sled),
    18: ('The Fur Traders', fur_traders),
    19: ('Everybody Has a Tuque', tuques),
    20: ('The Toboggan Run', toboggan),
    21: ('Four Little Doors', advent),
    22: ('Ice on the River', ice_floes),
    23: ('The Snowy Owl', snowy_owl),
    24: ('Syrup on Snow', taffy),
    25: ('Overtime', overtime),
    26: ('Blowing Snow', blizzard),
    27: ('Enough Wood till Spring', log_cabin),
    28: ('Fiddle and Spoons', fiddle_and_spoons),
    30: ('Lights in the Dormers', dormers),
    31: ('Belugas', belugas),
    32: ('Northern Lights', northern_lights),
    33: ('The Icebreaker', ice_breaker),
    34: ('The Night Parade', carnival),
    35: ('Do Not Pet', porcupine),
    36: ('The Plough Comes at Four', snowplough),
    37: ('Bells in the Frost', midnight_mass),
    38: ('The Star Fort', star_fort),
    39: ('Hang Up the Skates', skates),
    40: ('The Palace of Ice', ice_palace),
}
