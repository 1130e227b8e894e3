"""Rio, from the first wave to the great parade, which leaves presents everywhere: ten levels by day, ten in the evening,
twenty at night."""
from figures import *
from marks import *


def box(x, y, turn=0.0, big=False):
    """A present. The big ones lie on top of everything."""
    return one(x, y, turn).mark(**BIG_BOX, layer=60) if big else one(x, y, turn).mark(**BOX)


# ---------------------------------------------------------------- the day

def promenade():
    return wave(8, 7.1, 0.8, 1.5, y=-0.4, start=0.25, follow=0.7) + wave(9, 7.95, 0.8, 1.5, y=0.4, start=0.25, follow=0.7)


def footprints():
    trail = along(curve((-4.0, -0.25), (-2, 0.3), (0.2, 0.3), (2.2, -0.05), (4.1, 0.3)), 8, follow=0.6)
    steps = Figure(c.at(c.x, c.y + (0.4 if i % 2 else -0.4)) for i, c in enumerate(trail.cards))
    return steps.move(-0.14, -0.15) + steps.move(0.1, 0.35)


def kites():
    kite = one(-0.36, 0.36, -45) + one(0.36, -0.36, -45) + one(0.36, 0.36, 45) + one(-0.36, -0.36, 45)
    tail = one(0.1, -0.95, 12) + one(-0.15, -1.25, -12)
    return (tail + kite).move(-3.1, 0.45) + (tail + kite).move(0, 0.75) + (tail + kite).move(3.1, 0.45)


def cable_car():
    small = pyramid(1, 2, step=0.74, drop=0.5)
    big = pyramid(1, 2, 3, step=0.74, drop=0.55)
    cable = along([(-2.6, 0.0), (1.9, 1.25)], 5, way='odd', turn=90)
    return small.move(-3.55, -0.5) + big.move(3.3, 0.2) + cable + box(-1.5, -0.05) + box(0.75, 0.6)


def fruit_stall():
    crate = one(-0.3, 0.0, 14) + one(0.3, 0.0, -14) + box(0, -0.62)
    return crate.move(-2.3) + crate + crate.move(2.3) + row(11, 0.66, y=1.1, way='odd')


def bikini():
    cup = row(2, 0.62, y=-0.65) + row(3, 0.62, y=-0.1)
    return cup.move(-1.75).both() + arc(10, 6.2, 0.25, y=0.45)


def swans():
    body = along(curve((-1.75, -0.35), (-1.1, -0.75), (0.0, -0.8), (0.7, -0.7)), 4, way='odd')
    neck = along(curve((0.95, -0.55), (1.45, 0.1), (1.2, 0.8)), 3, turn=90)
    swan = body + neck + one(1.6, 1.25, 70) + box(-0.95, 0.0) + box(-0.05, 0.0)
    return swan.move(-2.5).both()


def surf():
    outer = along(curve((-4.1, -0.75), (-2.6, -0.3), (-1.2, 0.7), (0.5, 1.2), (2.1, 0.9), (2.6, 0.0)), 13, way='odd')
    inner = along(curve((-2.3, -0.85), (-1.2, -0.5), (-0.2, 0.2)), 5, way='up')
    return inner + outer + one(1.0, -0.85, 80) + one(1.0, -0.2)


def tram():
    wheels = row(2, 0.5, y=-0.75)
    riders = one(-2.5, -0.1, 16) + one(2.5, -0.1, -16)
    car = wheels.move(-1.2).both() + row(6, 0.66, y=0.5, way='odd') + row(7, 0.64, y=-0.05, way='odd')
    return car + riders + box(-1.3, 1.1) + box(0, 1.1) + box(1.3, 1.1)


def open_arms():
    hill = row(6, 0.62, y=-0.85, way='odd') + row(4, 0.62, y=-0.5, way='odd') + row(2, 0.62, y=-0.15)
    cloud = one(-0.32, -0.12, 14) + one(0.32, -0.12, -14) + one(0, 0.1)
    return hill + cloud.move(-3.3, 0.3).both() + one(0, 0.3) + one(-0.8, 0.95, 90).both() + one(0, 1.05)


# ---------------------------------------------------------------- the evening

def volleyball():
    """The net, the ball, and two who wait for it."""
    ball = one(-0.42, -0.92, 65) + one(0.42, -0.92, -65) + fan(5, 90, 0.7, y=-0.8, way='middle')
    player = one(-0.42, 0, 14) + one(0.42, 0, -14) + one(0, 0.12)
    return arc(13, 7.6, -0.28, y=1.24, way='odd') + player.move(-2.7, -0.75).both() + ball


def arches():
    figure = Figure()
    for i in range(5):
        figure += column(2, 0.5, x=(i - 2) * 1.95, y=-0.6, way='down')
    for i in range(4):
        figure += arc(3, 1.5, 0.55, x=(i - 1.5) * 1.95, y=0.25, way='middle')
    return figure + row(4, 0.62, x=0.97, y=1.2, way='odd')


def tiled_stairs():
    house = column(3, 0.7, x=-4.1, y=0.2) + column(3, 0.7, x=-3.5, y=0.2)
    steps = pyramid(4, 5, 6, step=0.76, drop=0.55, y=0.48) + row(8, 0.66, y=-0.62, way='odd')
    return steps.mark(**FACE_UP) + house.both()


def capybaras():
    big = row(2, 1.3, x=0.1, y=-0.85) + row(4, 0.56, x=0.1, y=-0.25, way='up') + one(-1.2, 0.3, 12) + box(0.35, 0.55)
    small = row(2, 0.5, y=-0.8) + one(-0.7, -0.5, 12)
    return big.move(-3.0) + small.move(-0.55) + small.move(1.15) + big.move(3.4)


def odd_coconuts():
    palm = column(2, 0.55, y=-0.6, way='down') + fan(7, 200, 0.75, y=0.55, way='middle') + box(0.0, 0.1)
    return palm.move(-3.1) + palm + palm.move(3.1)


def mask():
    feathers = fan(8, 136, 1.35, y=-0.8, way='odd').stretch(1.5) + fan(7, 144, 2.05, y=-0.8).stretch(1.5)
    eyes = one(-0.72, -0.5, 14) + one(0.72, -0.5, -14)
    return feathers + row(6, 0.62, y=-0.8, way='middle') + eyes


def parade_float():
    """It rolls on gold."""
    wheels = row(3, 1.75, y=-0.82).mark(**GOLD)
    deck = row(9, 0.66, y=-0.25, way='odd') + row(8, 0.66, y=0.4, way='odd')
    post = column(2, 0.8, x=-3.55, y=-0.3)
    return wheels + deck + post.both() + row(7, 1.05, y=1.1)


def rope_bridge():
    """One at a time, please."""
    rope = row(13, 0.66, y=1.24, way=6)
    return row(4, 1.3, y=0.5) + rope + arc(9, 5.0, -0.45, y=-0.15, way=3)


def guitar():
    large = ring(10, 2.3, 1.96, x=-3.0, y=0.2)
    small = ring(7, 1.35, 1.35, x=-1.05, y=0.2)
    neck = row(6, 0.6, x=1.65, y=0.2, way=3)
    head = pyramid(2, 2, step=0.62, x=3.9, y=0.2)
    return neck + large + small + head + one(-3.0, 0.2)


# ---------------------------------------------------------------- the night

def hammock():
    palm = column(3, 0.6, x=-3.5, y=-0.4) + fan(5, 150, 0.64, x=-3.5, y=0.55, way='odd')
    return palm.both() + arc(11, 5.1, -0.8, y=0.0, way=4) + one(-0.6, -0.05, 70) + one(0.5, 0.05)


def watermelon():
    flesh = arc(6, 3.0, -0.3, y=0.95, way='odd') + arc(9, 5.6, -0.95, y=0.95, way='odd')
    return flesh + arc(15, 7.8, -1.65, y=0.9, way=3) + one(-1.1, 0.55, 10) + one(1.1, 0.55, -10)


def flowers():
    flower = ring(6, 1.35, 0.96) + one(0, 0.1)
    return flower.move(-3.4, 0.4) + flower.move(-1.1, -0.2) + flower.move(1.2, 0.5) + flower.move(3.5, -0.1)


def butterflies():
    butterfly = one(0, 0.1).mark(**GOLD) + fan(5, 110, 0.8, y=0.1, way='odd') + fan(4, 90, 0.8, way='odd').flip().move(0, 0.1)
    return butterfly.move(-3.0) + butterfly + butterfly.move(3.0)


def lorry():
    feathers = fan(8, 56, 3.0, x=-1.3, y=-2.15, way=4)
    bed = row(8, 0.62, x=-0.95, y=-0.45, way=5)
    cab = row(3, 0.62, x=2.75, y=-0.4) + row(2, 0.62, x=2.5, y=0.25)
    load = box(-2.65, 0.2) + box(-1.3, 0.2, big=True) + box(0.05, 0.2) + box(0.85, 0.2)
    return feathers + bed + cab + one(-2.2, -0.85) + one(0.2, -0.85) + one(3.0, -0.85) + load


def stadium():
    """Two stands, and the ball."""
    stand = along(curve((-4.3, 0.9), (-3.9, -0.1), (-3.0, -0.7), (-1.9, -0.85)), 8, follow=0.3)
    return ring(11, 2.0, 1.98, y=0.2, way=3) + one(0, 0.2) + stand.both()


def crab():
    claw = along(curve((-1.9, 0.0), (-2.7, 0.5), (-2.4, 1.2)), 3, way='up') + one(-3.2, 1.0, 30)
    legs = one(-1.9, -0.7, -50) + one(-2.3, -0.3, -70)
    return legs.both() + ring(9, 2.7, 1.2, y=-0.1) + claw.both() + row(2, 0.8, y=0.9)


def skyscrapers():
    low = row(2, 0.62, y=0.35) + row(2, 0.62, y=-0.3)
    high = row(2, 0.62, y=0.75) + row(2, 0.62, y=0.25) + row(2, 0.62, y=-0.25)
    skyline = low.move(-3.6, -0.6).both() + high.move(-1.8, -0.55).both() + high.move(0, -0.15)
    return skyline + box(-3.6, 0.35) + box(0, 1.2, big=True) + box(3.6, 0.35)


def boa():
    meals = box(-3.25, 0.75) + box(-1.4, -0.45, big=True) + box(0.45, 0.75) + box(2.3, -0.45)
    path = curve((-4.15, 0.0), (-3.25, 0.7), (-1.4, -0.45), (0.45, 0.7), (2.3, -0.45), (3.45, 0.35))
    skin = [c for c in along(path, 24).cards if all(math.dist((c.x, c.y), (m.x, m.y)) > 0.33 for m in meals.cards)]
    jaws = one(3.5, 1.0, -8) + one(4.15, 0.1, -80)
    return Figure(skin[i] for i in order(len(skin), 7)) + jaws + meals


def dancers():
    figure = Figure()
    for x, y, lean in ((-3.5, -0.1, 0.1), (-1.1, 0.62, -0.08), (1.2, -0.2, 0.05), (3.55, 0.5, -0.12)):
        figure += rosette(5, 0.58, x, y, way='up', start=1 + lean)
    return figure


def train():
    rails = row(8, 1.04, x=0.2, y=-0.68, turn=90)
    wagon = row(3, 0.5, y=-0.03, way='middle') + box(0, 0.45)
    engine = row(2, 0.62, x=-3.45, y=-0.03) + one(-3.05, 0.6)
    cars = wagon.move(-1.6) + wagon.move(0.12) + wagon.move(1.84) + wagon.move(3.55)
    return (rails + engine + cars).turn(7).move(0, 0.18)


def hill_houses():
    """They climb as high as there is room; the gold is in the cellars."""
    cellars = row(5, 1.0, y=-0.85).mark(1, 2, 3, **GOLD)
    houses = row(6, 0.66, y=-0.35, way='odd') + box(0, 0.05) + row(4, 0.78, y=0.2) + row(2, 0.78, y=0.65)
    highest = one(-1.2, 0.75) + one(-0.39, 1.2) + one(0.39, 1.2) + one(1.2, 0.75)
    deliveries = box(-3.35, -0.84, big=True) + box(-3.35, 0.2)
    return cellars + houses + highest + deliveries.both()


def turtle():
    shell = ring(13, 3.2, 1.35, y=0.2, way=5) + ring(6, 1.5, 0.5, y=0.2, start=0.5) + one(0, 0.2)
    flippers = one(-1.9, 1.15, 50) + one(1.9, 1.15, -50) + one(-1.9, -0.75, -50) + one(1.9, -0.75, 50)
    head = one(2.3, 0.2, 90) + one(2.9, 0.2)
    tracks = row(4, 0.5, x=-3.2, y=0.75).lean(15) + row(4, 0.5, x=-3.2, y=-0.35).lean(-15)
    return tracks + (shell + flippers + head).move(0.9)


def seesaw():
    plank = row(12, 0.62, y=0.05, way=4).turn(11)
    child = one(0, -0.85) + one(0.1, -0.5, -10)
    foot = row(4, 0.62, x=-0.1, y=-0.8, way='middle')
    return foot + plank + box(-3.2, 0.1, 11, big=True) + box(3.2, 1.2, 11) + child.move(2.4) + child.move(3.7)


def beans():
    pot = row(4, 0.78, y=-0.85) + row(6, 0.78, y=-0.45) + row(7, 0.66, y=0.0, way='odd')
    handle = one(-2.72, -0.1, 80)
    steam = one(-0.1, 0.75, 20) + one(0.1, 1.2, -15)
    return pot + handle.both() + steam.move(-1.4) + steam + steam.move(1.4)


def parachutes():
    chute = one(-0.55, 0.35, 35).both() + arc(6, 2.3, 0.45, y=0.82, way='middle', follow=0.8)
    return (chute + box(0, -0.3)).move(-3.0).both() + chute + box(0, -0.3, big=True) + box(-1.5, -0.85, 18) + box(1.5, -0.85, -12)


def saucer():
    """It came down behind the beach, and it has brought presents."""
    gold = row(3, 0.66, y=0.15).mark(**GOLD)
    dome = row(4, 0.62, y=0.6, way='middle') + row(5, 0.62, y=1.1, way='middle')
    rim = along(curve((-1.6, 1.25), (-2.7, 1.2), (-2.9, 0.5), (-1.6, 0.3)), 5, turn=90)
    presents = box(-3.6, -0.8) + box(-2.05, -0.84, big=True) + box(0, -0.7) + box(2.05, -0.84, big=True) + box(3.6, -0.8)
    return gold + dome + rim.both() + presents


def pineapples():
    fruit = row(2, 0.76, y=-0.84) + one(-0.8, -0.42, -8) + one(0.8, -0.42, 8) + one(0, -0.42)
    pineapple = fruit + row(2, 0.76, y=0.0) + one(0.55, 0.75, -20) + one(-0.5, 0.65, 35)
    return pineapple.move(-3.1) + pineapple + pineapple.move(3.1)


def parade():
    outer = fan(9, 140, 2.0, y=-0.7, way='middle').stretch(1.45)
    inner = fan(8, 130, 1.25, y=-0.75, way='middle').stretch(1.45)
    queen = one(-0.45, 0.0, 35) + one(0.45, 0.0, -35) + one(0, 0.45)
    flag = column(2, 0.6, x=-4.3, y=0.6)
    presents = box(-3, -0.1, big=True) + box(-1.6, -0.1) + box(0, -0.4) + box(1.6, -0.1) + box(3, -0.1, big=True)
    return outer + inner + row(11, 0.78, y=-0.85) + queen + flag.both() + presents


LEVELS = {
    1: ('A Walk on the Waves', promenade),
    2: ('First Footprints', footprints),
    3: ('Three Kites', kites),
    4: ('Up by Cable Car', cable_car),
    5: ('The Fruit Stall', fruit_stall),
    6: ('Whose Bikini Is This?', bikini),
    7: ('Swans with Luggage', swans),
    8: ('One Good Wave', surf),
    9: ('The Tram Is Full', tram),
    10: ('Open Arms', open_arms),

    11: ('Match Point on the Beach', volleyball),
    12: ('The Late Tram', arches),
    14: ('The Tiled Stairs', tiled_stairs),
    15: ('Capybaras Move House', capybaras),
    16: ('Odd Coconuts', odd_coconuts),
    17: ('The Feathered Mask', mask),
    18: ('The Golden Float', parade_float),
    19: ('The Rope Bridge', rope_bridge),
    20: ('A Soft Guitar', guitar),

    21: ('The Hammock', hammock),
    22: ('Midnight Melon', watermelon),
    23: ('Flowers for the Sea', flowers),
    24: ('Gold Butterflies', butterflies),
    25: ('The Costume Lorry', lorry),
    26: ('The Ball Is in the Stadium', stadium),
    27: ('The Crab Goes Sideways', crab),
    28: ('The Lights Downtown', skyscrapers),
    30: ('The Boa Has Eaten', boa),

    31: ('They Dance until Morning', dancers),
    32: ('The Last Train Up', train),
    33: ('Houses up the Hill', hill_houses),
    34: ('The Turtle Comes Ashore', turtle),
    35: ('The Heavier Present', seesaw),
    36: ('Beans on the Stove', beans),
    37: ('One Forgot Its Parachute', parachutes),
    38: ('Something Has Landed', saucer),
    39: ('Three Pineapples', pineapples),
    40: ('The Great Parade', parade),
}
