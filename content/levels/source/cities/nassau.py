"""Nassau, from starfish in the sand to the pirates' flagship: ten levels by day, thirty at night. It is the season of storms."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def starfish():
    star = rosette(5, 0.6, way='odd')
    return star.move(-3.0, 0.55) + star.turn(36).move(0, -0.15) + star.move(3.0, 0.55) + one(-1.6, -0.85).both()


def flamingos():
    bird = one(0, -0.85) + one(-0.45, -0.15, -65) + one(0.15, -0.05, 80) + one(0.55, 0.5, -15) + one(0.35, 1.1, 15) + one(0.9, 1.1, 50)
    return bird.move(-3.4) + bird.move(-0.9) + bird.mirror().move(3.0) + one(1.2, -0.85) + one(4.25, 1.2)


def bougainvillea():
    wall = row(9, 0.62, y=-0.85, way='odd')
    spray = arc(7, 3.8, 0.5, y=0.55, way='odd', follow=0.5).mark(0, 1, 2, 3, **FLOWER)
    return wall + spray + one(-3.8, 0.4).both().mark(**VINE)


def first_drops():
    shade = column(2, 0.55, y=-0.55, way='down') + one(-0.7, 0.25, -60).both() + one(0, 0.45)
    return shade.move(-2.8).both() + shade + one(-1.4, 1.24).both().mark(**STORM)


def swimming_pigs():
    pig = row(2, 0.55, x=-0.4) + one(0.25, 0.55, 25) + one(0.45, 0.05) + one(0.95, -0.1, 55)
    return pig.move(-3.1, -0.7) + pig.move(-0.1, -0.1) + pig.move(2.9, -0.7) + (one(-3.7, 1.24).both() + one(1.8, 1.24)).mark(**STORM)


def regatta():
    sloop = arc(3, 1.2, -0.12, y=-0.7, way='middle') + one(-0.3, 0.05, -15) + one(0.35, 0.1) + one(0.2, 0.8, -10).mark(**WINDY)
    return sloop.move(-3.0, 0.0) + sloop.move(0, 0.35) + sloop.move(3.0, 0.0) + one(-1.5, 1.2, 60).both()


def hammock():
    cloth = arc(9, 4.8, -0.75, y=0.05, way='odd', follow=0.7)
    trunk = column(3, 0.62, x=-3.2, y=-0.2, way='down').turn(8, -3.2, -0.8)
    return cloth + trunk.both() + one(-3.7, 1.1, -50).both().mark(**STORM) + row(2, 1.6, y=1.24).mark(**STORM)


def straw_hats():
    hat = one(-0.5, -0.2, -60).both() + one(0, -0.25, 90) + one(0, 0.25)
    return hat.move(-3.2, -0.6).both() + hat.move(0, -0.6) + hat.move(-1.6, 0.9).both()


def pastel_houses():
    """One storey, two storeys, three."""
    def house(x, storeys):
        walls = sum((row(2, 0.62, x=x, y=-0.85 + 0.55 * n) for n in range(storeys)), Figure())
        return walls + one(x, -0.85 + 0.55 * storeys + 0.05, 90)
    return house(-3.1, 1) + house(0, 2) + house(3.1, 3) + (one(-3.1, 0.4) + one(-1.5, 0.9) + one(0.1, 1.15)).mark(**STORM) + one(-1.55, -0.85).both()


def marlin():
    body = arc(7, 3.6, 0.5, x=-0.3, y=-0.3, way='odd', follow=0.8)
    sail = fan(4, 50, 1.5, x=-0.3, y=-0.45, way='odd', lean=8)
    bill = stairs(3, 0.75, 0.0, x=3.0, y=-0.45, turn=90)
    return sail + bill + body + one(-2.9, 0.1, 40) + one(-2.95, -0.75, -50) + one(-4.1, -0.8) + one(3.4, 1.1, 20)


# ---------------------------------------------------------------- the night

def steel_drums():
    pan = one(-0.55, -0.8, -20).both() + ring(6, 1.4, 0.7, y=0.25, way='up', follow=0.0).without(0) + one(0, 0.55)
    return pan.move(-2.9) + pan.move(0, 0.45) + pan.move(2.9) + one(-4.2, 1.2, 15).both()


def waterspouts():
    spout = one(0.2, -0.85, 10) + one(0, -0.25, -15) + row(2, 0.4, y=0.4) + row(3, 0.55, y=1.15, way='middle').mark(-1, **STORM)
    return spout.move(-3.0) + spout.mirror() + spout.move(3.0) + row(2, 0.5, x=-1.5, y=-0.85).both()


def hurricane():
    arm = along(curve((0.9, 0.35), (0.2, 1.05), (-1.6, 1.15), (-3.2, 0.6), (-4.1, -0.5)), 11, way='edges', follow=0.4)
    inner = along(curve((-1.0, 0.15), (-2.0, -0.1), (-2.6, -0.8)), 4, way='up', follow=0.3)
    return ((inner.mark(-1, **STORM) + arm) + (inner.mark(-1, **STORM) + arm).turn(180, 0, 0.2).mark(-1, **STORM) + one(0, 0.1).mark(**FLIPPING)).riddle()


def conch_shack():
    roof = stairs(7, 0.62, -0.06, y=1.0, way='odd', turn=-6)
    counter = row(5, 0.62, y=-0.85, way='middle') + one(-1.6, 0.05).both()
    shells = pyramid(2, 1, step=0.6, drop=-0.5, x=-3.6, y=-0.6)
    return counter + roof + shells.both() + one(-3.6, 1.2).both().mark(**STORM)


def shutters():
    window = row(2, 0.5, y=-0.5) + row(2, 0.5, y=0.15) + one(-0.9, -0.15, 12).both() + one(0, 0.95).mark(**STORM)
    return window.move(-3.05) + window.move(0, 0.25) + window.move(3.05)


def tide_pool():
    rim = ring(20, 5.6, 2.0, y=0.2, way=5, follow=0.0).mark(-1, -2, -3, -4, **CALENDAR)
    crab = one(-0.85, 0.25, 50).both() + one(0, 0.2, 90)
    return rim + crab + column(2, 0.6, x=-4.1, y=0.2).both()


def treasure_chest():
    gold = row(4, 0.76, y=0.15).mark(**GOLD)
    chest = row(6, 0.62, y=-0.6, way='edges').mark(-1, -2, **CALENDAR) + arc(7, 3.4, 0.3, y=0.85, way='middle')
    spade = stairs(3, 0.15, 0.6, x=-3.5, y=0.45, turn=-14, way='down') + one(-3.8, -0.7, 30).mark(**CALENDAR)
    return gold + chest + spade.both()


def seahorses():
    horse = along(curve((0.55, -0.6), (0.0, -0.8), (-0.3, -0.2), (0.2, 0.35), (-0.1, 1.1)), 6, follow=0.0) + one(0.55, 1.05, 60)
    return horse.move(-3.7) + horse.move(-1.5) + horse.mirror().move(1.5) + horse.mirror().move(3.7)


def mailboat():
    hull = row(9, 0.62, y=-0.55, way='edges').turn(6) + one(3.2, 0.05, -25)
    cabin = row(4, 0.6, x=-1.1, y=0.15, way='edges').turn(6) + one(-1.2, 0.8, 6)
    waves = one(-3.9, -0.75, -30) + one(-3.4, -0.3, -60) + one(4.1, -0.75, 30)
    return hull + cabin + waves + (one(-3.4, 1.24) + one(0.5, 1.24) + one(3.9, 1.24)).mark(**STORM)


def bottle():
    glass = row(7, 0.62, x=-1.2, y=0.85, way='middle').mark(0, **stamp('Green')) + row(7, 0.62, x=-1.2, y=-0.45, way='middle') + one(-3.6, 0.2)
    neck = one(1.25, 0.6, 55) + one(1.25, -0.2, -55) + row(3, 0.6, x=2.5, y=0.2)
    clouds = one(2.5, 1.24).mark(**STORM) + one(4.0, 0.2).mark(**STORM) + one(2.5, -0.85).mark(**STORM)
    return glass + neck + clouds + one(4.3, 1.24).mark(**passport('Green'))


def hatchlings():
    """Four of them, and the sea is not far."""
    turtle = one(-0.45, 0.3, 45).both() + one(-0.35, -0.35, -35).both() + one(0, 0).mark(**FLIPPING)
    sea = row(10, 0.88, y=1.38, turn=90)
    return sea + turtle.turn(8).move(-3.3, -0.25) + turtle.turn(-8).move(-1.1, -0.35) + turtle.turn(8).move(1.1, -0.25) + turtle.turn(-8).move(3.3, -0.35) + one(0, 0.65)


def limbo():
    bar = row(7, 0.9, y=0.95, turn=90, way='middle')
    post = column(3, 0.62, x=-3.3, y=-0.2, way='down') + one(-3.3, 1.1)
    dancer = one(1.5, -0.8, 10) + one(1.1, -0.45, 60) + row(3, 0.6, x=-0.1, y=-0.35, turn=60, way='down') + one(-1.45, -0.2, 45)
    return bar + post.both() + dancer + one(-4.3, -0.85).both()


def x_marks():
    gold = one(-0.4, 0.2).both().mark(**GOLD)
    arm = stairs(4, 0.6, -0.22, x=-1.65, y=0.88, turn=55, way='down')
    trail = column(3, 0.6, x=-4.1, y=0.0, way='down').mark(-1, **STORM)
    return gold + (arm + arm.flip(0.2)).both() + trail.both() + one(0, 1.24).mark(**STORM) + one(0, -0.85)


def cannons():
    cannon = row(2, 0.9, x=-2.9, y=-0.85) + stairs(4, 0.58, 0.2, x=-2.7, y=0.05, turn=18)
    balls = pyramid(3, 2, 1, step=0.6, drop=-0.45, y=-0.4).mark(-1, **CLOCK)
    return cannon.both() + balls + one(-1.1, 1.2).both().mark(**STORM) + disc(-3.9, 1.2, 2).mark(1, **STORM) + disc(3.9, 1.2, 2)


def stilt_bar():
    deck = row(11, 0.62, y=-0.2, way='middle')
    roof = along([(-1.9, 0.65), (0, 1.24), (1.9, 0.65)], 7, way='middle', follow=0.9).mark(-1, **STORM)
    return row(4, 1.9, y=-0.85) + deck + roof + one(-2.9, 0.5).mark(**BOX) + one(2.9, 0.5) + column(2, 0.5, x=-4.2, y=0.95).mark(1, **STORM).both()


def sharks():
    fin = one(-0.35, 0, -35) + one(0.25, -0.05) + one(0.15, 0.5, -25)
    sea = wave(12, 7.4, 0.15, 3, y=-0.78, way=4, follow=0.5)
    return sea + fin.move(-2.9, 0.05) + fin.move(-0.2, 0.5) + fin.mirror().move(2.7, 0.1) + disc(4.1, 1.1, 2)


def lightning():
    bolt = one(0.35, 0.55, -35) + one(0.0, 0.1, 70) + one(0.0, -0.3, -35) + one(-0.35, -0.8, -25)
    cloud = row(3, 0.55, y=1.24, way='middle').mark(-1, **STORM)
    return (bolt.back() + cloud).move(-3.0) + (bolt + cloud) + (bolt.back() + cloud).move(3.0) + column(2, 0.5, x=-1.5, y=-0.6).both()


def mangroves():
    tree = fan(3, 70, 0.8, y=0).flip().mark(0, **FLOWER) + one(0, 0.1) + row(3, 0.6, y=0.85, way='middle').mark(-1, **STORM)
    return tree.move(-2.5) + tree.move(0, 0.15) + tree.move(2.5) + one(-4.3, -0.85).mark(**VINE) + one(-4.3, 1.2).both()


def hermit_crabs():
    crab = one(-0.6, -0.35, 25) + ring(4, 0.7, 0.6, x=-0.2, y=0.2, way='up', follow=0.3) + one(0.55, -0.3, -50) + one(0.75, 0.3, -15)
    return crab.move(-3.1, 0.6) + crab.move(-0.2, -0.4) + crab.move(2.9, 0.6) + one(-3.6, -0.85) + one(3.3, -0.85)


def coral_garden():
    def coral(x):
        return one(x, -0.85).mark(**FLOWER) + one(x - 0.35, -0.25, 25).both(x).mark(0, **FLOWER) + one(x - 0.6, 0.45, 10).both(x) + one(x, 0.85, 90)
    return coral(-2.4) + coral(0).move(0, 0.2) + coral(2.4) + row(3, 2.4, y=1.15) + column(2, 2.0, x=-4.3, y=0.2).mark(**VINE).both()


def parrot():
    gold = row(3, 0.76, x=-2.9, y=-0.85).mark(**GOLD)
    sack = row(4, 0.6, x=-2.9, y=-0.45, way='edges') + row(2, 0.6, x=-2.9, y=0.15) + one(-2.9, 0.75).mark(**FLIPPING)
    bird = stairs(4, 0.55, 0.25, x=0.1, y=-0.3, turn=-60) + row(2, 0.5, x=1.5, y=0.3, turn=-20) + one(1.85, 0.95) + one(2.5, 0.9, 45) + one(1.1, 0.75, -50).mark(**STORM)
    return gold + sack + row(4, 0.8, x=2.2, y=-0.9, turn=90) + bird + one(4.1, 1.1).mark(**STORM) + one(-0.9, 1.24).mark(**BAGGAGE)


def propeller_plane():
    wing = row(11, 0.62, y=0.15, way='middle')
    engine = one(-0.3, 0, 45).both() + one(0, 0).mark(**CYCLING)
    hull = one(0, 1.0) + one(0, -0.65)
    return wing + engine.move(-2.0, -0.4).both() + hull + (one(-4.1, 1.2).both() + one(4.1, -0.8)).mark(**CLOUD) + one(-4.1, -0.8)


def anchor():
    flukes = arc(9, 4.2, -0.95, y=0.1, way='odd', follow=0.7)
    stock = row(5, 0.6, y=1.15, way='middle') + one(0, 0.35)
    chain = wave(3, 1.2, 0.3, 1, x=-3.6, y=1.0, way='edges').mark(-1, **STORM)
    return flukes + stock + chain.both()


def junkanoo():
    def dancer(x, y):
        return one(x, y - 0.85) + fan(5, 150, 0.85, x=x, y=y + 0.1, way='edges') + one(x, y)
    return dancer(-3.05, 0.05).mark(4, **STORM).both() + dancer(0, 0.25).mark(4, **STORM).mark(-1, **CYCLING) + one(-1.5, -0.85).both()


def plank():
    ship = pyramid(4, 4, 3, step=0.6, drop=0.62, x=-3.3, y=-0.15, way='edges').mark(0, 1, 2, **FLOWER)
    board = row(5, 0.85, x=0.2, y=0.2, turn=90) + one(1.8, 0.9).mark(**CLOCK)
    sea = wave(7, 3.6, 0.15, 2, x=2.2, y=-0.8, way='odd', follow=0.5)
    return ship + board + sea + one(-2.9, 1.15).mark(**STORM) + one(3.2, 1.24).mark(**STORM) + one(4.3, 1.24).mark(**VINE)


def blue_hole():
    gold = row(2, 0.74, y=0.2).mark(**GOLD)
    inner = ring(10, 2.1, 1.5, y=0.2, way=5, follow=0.0).mark(0, **stamp('Blue'))
    outer = arc(6, 2.0, 0.9, follow=0.0, way='middle').turn(90).lean(90).move(-2.2, 0.2).mark(-1, **STORM)
    return gold + inner.mark(-1, **FLIPPING) + outer.both() + one(-4.3, 1.24).mark(**passport('Blue')) + one(-4.3, -0.85).both()


def footprints():
    foot = one(-0.3, 0, 60) + one(0.25, 0.05, -80) + one(0.75, 0.1)
    return foot.move(-3.8, -0.7) + foot.move(-2.4, 0.5) + foot.move(-0.9, -0.6) + foot.move(0.5, 0.7) + foot.move(2.0, -0.4) + foot.move(3.4, 0.95)


def flagship():
    hull = arc(11, 6.0, -0.35, y=-0.45, way='middle').mark(1, 2, 3, **FLOWER) + one(-3.4, 0.1) + one(-3.5, 0.7) + one(3.5, 0.0, -55) + one(4.1, 0.4, -55)
    mast = row(2, 0.7, y=0.2) + row(2, 0.45, y=0.75) + one(0, 1.24)
    return hull + mast.move(-1.9).mark(-1, **STORM).both() + mast.mark(-1, **FLIPPING) + one(-4.3, -0.85).mark(**VINE)


LEVELS = {
    1: ('Starfish', starfish),
    2: ('Flamingos', flamingos),
    3: ('Over the Garden Wall', bougainvillea),
    4: ('The First Drops', first_drops),
    5: ('Pigs Can Swim', swimming_pigs),
    6: ('The Sloop Race', regatta),
    7: ('Five More Minutes', hammock),
    8: ('The Straw Market', straw_hats),
    9: ('Pink, Yellow, Blue', pastel_houses),
    10: ('The One That Got Away', marlin),
    11: ('Steel Drums', steel_drums),
    12: ('Waterspouts', waterspouts),
    14: ('The Eye of It', hurricane),
    15: ('The Conch Shack', conch_shack),
    16: ('Close the Shutters', shutters),
    17: ('Between the Tides', tide_pool),
    18: ('Pieces of Eight', treasure_chest),
    19: ('Seahorses', seahorses),
    20: ('The Mailboat Is Late', mailboat),
    21: ('Message in a Bottle', bottle),
    22: ('Hatchlings Run for the Sea', hatchlings),
    23: ('How Low?', limbo),
    24: ('X Marks the Spot', x_marks),
    25: ('The Old Fort', cannons),
    26: ('A Bar on Stilts', stilt_bar),
    27: ('Only Dolphins, Surely', sharks),
    28: ('Lightning at Sea', lightning),
    30: ('Among the Mangroves', mangroves),
    31: ('Hermit Crabs', hermit_crabs),
    32: ('The Coral Blooms Tonight', coral_garden),
    33: ('The Parrot Keeps Watch', parrot),
    34: ('Island Hopper', propeller_plane),
    35: ('Riding It Out', anchor),
    36: ('Feathers at Two in the Morning', junkanoo),
    37: ('The Plank', plank),
    38: ('The Blue Hole', blue_hole),
    39: ('The Tide Will Take Them', footprints),
    40: ("The Pirates' Flagship", flagship),
}
