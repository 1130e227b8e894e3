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


def flower_basket():
    handle = arc(9, 4.2, 1.5, y=-0.3, way='odd', follow=0.7)
    flowers = row(4, 0.62, y=-0.3, way='odd').mark(**FLOWER)
    return handle + flowers + row(5, 0.64, y=-0.85, way='even') + one(-2.1, -0.85).both().mark(**VINE)


def palms():
    palm = column(2, 0.55, y=-0.55, way='down') + one(-0.7, 0.25, -60).both() + one(0, 0.45)
    return palm.move(-2.8).both() + palm + one(-1.4, 1.24).both().mark(**STORM)


def swimming_pigs():
    """One of them comes to see what is for lunch."""
    ears = one(-1.05, 1.05, 35).both()
    face = row(4, 0.62, y=0.6, way='odd') + row(4, 0.62, y=0.05, way='edges') + one(0, 0.1, 90)
    return ears + face + row(11, 0.64, y=-0.85, way=4) + (one(-3.0, 1.0).both() + one(3.9, 0.7)).mark(**STORM)


def regatta():
    sloop = arc(3, 1.2, -0.12, y=-0.7, way='middle') + one(-0.3, 0.05, -15) + one(0.35, 0.1) + one(0.2, 0.8, -10).mark(**WINDY)
    return sloop.move(-3.0, 0.0) + sloop.move(0, 0.35) + sloop.move(3.0, 0.0) + one(-1.5, 1.2, 60).both()


def hammock():
    cloth = arc(9, 4.8, -0.75, y=0.05, way='odd', follow=0.7)
    trunk = column(3, 0.62, x=-3.2, y=-0.2, way='down').turn(8, -3.2, -0.8)
    return cloth + trunk.both() + one(-3.7, 1.1, -50).both().mark(**STORM) + row(2, 1.6, y=1.24).mark(**STORM)


def small_boats():
    boat = one(0, 0.1) + one(0, 0.75, -12) + one(-0.8, -0.6, 35).both() + row(2, 0.6, y=-0.75)
    return boat.move(-3.0) + boat.move(0, 0.25) + boat.move(3.0)


def pastel_houses():
    """One storey, two storeys, three."""
    def house(x, storeys):
        walls = sum((row(2, 0.62, x=x, y=-0.85 + 0.55 * n) for n in range(storeys)), Figure())
        return walls + one(x, -0.85 + 0.55 * storeys + 0.05, 90)
    return house(-3.1, 1) + house(0, 2) + house(3.1, 3) + (one(-3.1, 0.4) + one(-1.5, 0.9) + one(0.1, 1.15)).mark(**STORM) + one(-1.55, -0.85).both()


def iguana():
    body = arc(7, 3.6, 0.5, x=-0.3, y=-0.3, way='odd', follow=0.8)
    crest = fan(4, 50, 1.5, x=-0.3, y=-0.45, way='odd', lean=8)
    tail = stairs(4, 0.7, 0.0, x=3.1, y=-0.45, turn=90)
    return crest + tail + body + one(-2.9, 0.1, 40) + one(-2.95, -0.75, -50)


# ---------------------------------------------------------------- the night

def steel_drums():
    pan = one(-0.55, -0.8, -20).both() + ring(6, 1.4, 0.7, y=0.25, way='up', follow=0.0).without(0) + one(0, 0.55)
    return pan.move(-2.9) + pan.move(0, 0.45) + pan.move(2.9) + one(-4.2, 1.2, 15).both()


def waterspouts():
    spout = one(0.2, -0.85, 10) + one(0, -0.25, -15) + row(2, 0.4, y=0.4) + row(3, 0.55, y=1.15, way='middle').mark(-1, **STORM)
    return spout.move(-3.0) + spout.mirror() + spout.move(3.0) + row(2, 0.5, x=-1.5, y=-0.85).both()


def big_fish():
    back = along(curve((0.9, 0.35), (0.2, 1.05), (-1.6, 1.15), (-3.2, 0.6), (-4.1, -0.5)), 11, way='edges', follow=0.4)
    fin = along(curve((-1.0, 0.15), (-2.0, -0.1), (-2.6, -0.8)), 4, way='up', follow=0.3)
    belly = along(curve((-1.2, -0.45), (0.1, -0.84), (2.1, -0.84)), 6, follow=0.4) + along(curve((2.5, -0.65), (3.4, -0.1), (4.1, 0.9)), 5, follow=0.4)
    fin = fin.mark(-1, **STORM)
    return (fin + back + fin.turn(180, 0, 0.2) + belly.laid('edges').mark(-1, **STORM) + one(0, 0.17).mark(**FLIPPING)).riddle()


def beach_umbrella():
    """Nobody lies under it today."""
    shade = column(3, 0.6, x=-1.2, y=-0.25, way='down') + arc(7, 3.8, 0.9, x=-1.2, y=0.15, way='odd')
    chair = stairs(3, 0.5, 0.5, x=3.5, y=0.2, turn=-45) + row(2, 0.8, x=2.2, y=-0.75, turn=90)
    return shade + chair + (one(-4.2, 1.24) + one(2.0, 1.24)).mark(**STORM)


def spyglass():
    tube = row(4, 0.6, x=-2.6, y=0.5, way='odd') + row(4, 0.6, x=-2.6, y=-0.1, way='even') + row(4, 0.6, x=-0.3, y=0.2, way='odd') + row(3, 0.85, x=2.0, y=0.2, turn=90)
    return tube.turn(10, 0, 0) + (one(-4.2, 1.24) + one(-0.9, 1.24) + one(3.6, -0.6)).mark(**STORM)


def eye_of_the_storm():
    lids = ring(20, 5.6, 2.0, y=0.2, way=5, follow=0.0).mark(-1, -2, -3, -4, **CALENDAR)
    return lids + one(-0.85, 0.25, 50).both() + one(0, 0.2, 90)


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
    """The letter shows through the glass."""
    glass = row(6, 0.62, x=-1.4, y=-0.15, way='odd') + row(6, 0.62, x=-1.4, y=-0.7, way='even') + one(-1.4, -0.42, 90).mark(**stamp('Green'))
    neck = one(0.85, -0.42) + row(3, 0.6, x=1.9, y=-0.42, way='down') + one(3.2, -0.42, 90).mark(**passport('Green'))
    return neck + glass + row(3, 2.0, x=-0.5, y=1.2).mark(**STORM)


def ceiling_fans():
    """Four of them, and the air does not move."""
    blades = one(-0.45, 0.3, 45).both() + one(-0.35, -0.35, -35).both() + one(0, 0).mark(**FLIPPING)
    ceiling = row(10, 0.88, y=1.38, turn=90)
    return ceiling + blades.turn(8).move(-3.3, -0.25) + blades.turn(-8).move(-1.1, -0.35) + blades.turn(8).move(1.1, -0.25) + blades.turn(-8).move(3.3, -0.35) + one(0, 0.65)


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


def sevens():
    """The machine in the casino pays out, for once."""
    stroke = one(0.35, 0.55, -35) + one(0.0, 0.1, 70) + one(0.0, -0.3, -35) + one(-0.35, -0.8, -25)
    bar = row(3, 0.55, y=1.24, way='middle').mark(-1, **STORM)
    return (stroke.back() + bar).move(-3.0) + (stroke + bar) + (stroke.back() + bar).move(3.0)


def mangroves():
    """A tree on tiptoe."""
    roots = one(-2.3, -0.55, -50).both() + one(-1.6, -0.7, -35).both() + one(-0.78, -0.75, -15).both()
    crown = row(5, 0.62, y=0.2, way='edges') + arc(9, 5.2, 0.3, y=0.65, way='odd') + arc(5, 2.9, 0.1, y=1.2, way='middle').mark(-1, **STORM)
    return roots.mark(0, 2, 4, **FLOWER) + crown + one(0, -0.85).mark(**VINE) + one(-3.9, 1.1).both().mark(**STORM)


def hermit_crabs():
    crab = one(-0.6, -0.35, 25) + ring(4, 0.7, 0.6, x=-0.2, y=0.2, way='up', follow=0.3) + one(0.55, -0.3, -50) + one(0.75, 0.3, -15)
    return crab.move(-3.1, 0.6) + crab.move(-0.2, -0.4) + crab.move(2.9, 0.6) + one(-3.6, -0.85) + one(3.3, -0.85)


def vases():
    def vase(x):
        return one(x, -0.85).mark(**FLOWER) + one(x - 0.35, -0.25, 25).both(x).mark(0, **FLOWER) + one(x - 0.6, 0.45, 10).both(x) + one(x, 0.85, 90)
    return vase(-2.4) + vase(0).move(0, 0.2) + vase(2.4) + row(3, 2.4, y=1.15) + column(2, 2.0, x=-4.3, y=0.2).mark(**VINE).both()


def skull():
    """The captain's flag: a patch over one eye, and gold teeth."""
    teeth = row(3, 0.74, y=-0.84).mark(**GOLD)
    jaw = row(4, 0.62, y=-0.5, way='edges')
    head = arc(9, 3.8, 1.25, y=0.0, way='middle', follow=0.8)
    bones = along([(-4.1, 1.2), (-2.9, 0.6)], 3, turn=90) + along([(-4.1, -0.9), (-2.9, -0.3)], 3, turn=90)
    return teeth + jaw + head + one(0.65, 0.4).mark(**FLIPPING) + bones.both() + one(-4.3, 0.15).both().mark(**STORM) + one(2.0, -0.85).mark(**BAGGAGE)


def propeller_plane():
    """Seen from above, on its way to the next island."""
    hull = row(11, 0.62, x=0.2, y=0.2, way='middle')
    wing = one(-0.2, 1.05, 50) + one(0.3, 0.95, 25) + one(0.85, 0.9).mark(**CYCLING)
    tail = one(-2.9, 0.85, 30)
    return wing + wing.flip(0.2) + tail + tail.flip(0.2) + hull + (one(-4.1, 1.2) + one(3.3, 1.2) + one(3.3, -0.8)).mark(**CLOUD)


def anchor():
    flukes = arc(9, 4.2, -0.95, y=0.1, way='odd', follow=0.7)
    stock = row(5, 0.6, y=1.15, way='middle') + one(0, 0.35)
    chain = wave(3, 1.2, 0.3, 1, x=-3.6, y=1.0, way='edges').mark(-1, **STORM)
    return flukes + stock + chain.both()


def rum_punch():
    glass = one(0, -1.0, 90) + one(0, -0.5) + row(3, 0.62, y=0.0, way='odd')
    small = glass.move(-3.0).both()
    tall = row(3, 0.8, y=-1.0, turn=90) + one(0, -0.65) + row(2, 0.62, y=-0.2) + row(4, 0.62, y=0.3, way='odd') + one(1.0, 1.2, -40) + row(5, 0.7, y=0.75, way='even')
    return small.mark(-1, -2, **STORM) + tall.mark(-1, **CYCLING).mark(-2, **STORM)


def plank():
    """The ship, the plank and who is on it; below, they wait."""
    ship = pyramid(4, 4, 3, step=0.6, drop=0.62, x=-3.3, y=-0.15, way='edges').mark(0, 1, 2, **FLOWER)
    board = row(5, 0.85, x=0.2, y=0.35, turn=90) + one(1.8, 1.05).mark(**CLOCK)
    fins = one(0.9, -0.4, 45) + one(3.0, -0.4, 45)
    sea = row(8, 0.64, x=2.1, y=-0.85, way=4)
    return ship + board + fins + sea + one(-2.9, 1.15).mark(**STORM) + one(3.4, 1.24).mark(**STORM) + one(4.3, 1.24).mark(**VINE)


def whale():
    """It has swallowed a chest."""
    gold = row(3, 0.74, x=-1.0, y=-0.45).mark(**GOLD)
    body = arc(9, 5.0, 0.5, x=-1.0, y=0.0, way='odd').mark(-3, **stamp('Blue')) + row(7, 0.62, x=-1.2, y=-0.83, way=4).mark(-1, **FLIPPING)
    tail = along(curve((1.9, -0.5), (2.7, -0.1), (2.9, 0.6)), 4, turn=90) + one(2.5, 1.15, 40) + one(3.4, 1.15, -40).mark(**passport('Blue'))
    return gold + tail + body + one(-3.9, 1.1).mark(**STORM) + one(-4.2, -0.6).mark(**STORM)


def shoal():
    fish = one(-0.3, 0, 60) + one(0.25, 0.05, -80) + one(0.75, 0.1)
    return fish.move(-3.8, -0.7) + fish.move(-2.4, 0.5) + fish.move(-0.9, -0.6) + fish.move(0.5, 0.7) + fish.move(2.0, -0.4) + fish.move(3.4, 0.95)


def flagship():
    hull = arc(11, 6.0, -0.35, y=-0.45, way='middle').mark(1, 2, 3, **FLOWER) + one(-3.4, 0.1) + one(-3.5, 0.7) + one(3.5, 0.0, -55) + one(4.1, 0.4, -55)
    mast = row(2, 0.7, y=0.2) + row(2, 0.45, y=0.75) + one(0, 1.24)
    return hull + mast.move(-1.9).mark(-1, **STORM).both() + mast.mark(-1, **FLIPPING) + one(-4.3, -0.85).mark(**VINE)


LEVELS = {
    1: ('Starfish', starfish),
    2: ('Flamingos', flamingos),
    3: ('A Basket of Flowers', flower_basket),
    4: ('Palms before the Rain', palms),
    5: ('Pigs Can Swim', swimming_pigs),
    6: ('The Sloop Race', regatta),
    7: ('Five More Minutes', hammock),
    8: ('The Small Boats First', small_boats),
    9: ('Pink, Yellow, Blue', pastel_houses),
    10: ('The Iguana Was Here First', iguana),
    11: ('Steel Drums', steel_drums),
    12: ('Waterspouts', waterspouts),
    14: ('A Very Big Fish', big_fish),
    15: ('Nobody at the Beach', beach_umbrella),
    16: ('The Spyglass', spyglass),
    17: ('The Eye of the Storm', eye_of_the_storm),
    18: ('Pieces of Eight', treasure_chest),
    19: ('Seahorses', seahorses),
    20: ('The Mailboat Is Late', mailboat),
    21: ('Message in a Bottle', bottle),
    22: ('The Fans Turn Slowly', ceiling_fans),
    23: ('How Low?', limbo),
    24: ('X Marks the Spot', x_marks),
    25: ('The Old Fort', cannons),
    26: ('A Bar on Stilts', stilt_bar),
    27: ('Only Dolphins, Surely', sharks),
    28: ('Three Sevens', sevens),
    30: ('The Mangrove Stands on Tiptoe', mangroves),
    31: ('Hermit Crabs', hermit_crabs),
    32: ('Vases for the Wedding', vases),
    33: ("The Captain's Gold Teeth", skull),
    34: ('Island Hopper', propeller_plane),
    35: ('Riding It Out', anchor),
    36: ('One Rum Punch Too Many', rum_punch),
    37: ('The Plank', plank),
    38: ('What the Whale Swallowed', whale),
    39: ('A Shoal at Midnight', shoal),
    40: ("The Pirates' Flagship", flagship),
}
