"""New York, from the first bagel to the great bridge at midnight: ten levels by day, ten in the evening, twenty at night."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def bagel():
    cup = one(-0.24, -0.5, 7) + one(0.24, -0.5, -7) + one(0, 0.2)
    return ring(12, 3.0, 2.08, y=0.2) + cup.move(-3.0).both()


def laundry():
    rope = arc(6, 6.6, -0.35, y=1.2, turn=90)
    clothes = arc(8, 8.0, -0.4, y=0.55)
    legs = one(-2.85, -0.1) + one(-0.6, -0.3) + one(2.85, -0.1)
    return rope + legs + clothes.jitter(3, 0.02, 4)


def hydrants():
    base = row(2, 0.7, y=-0.98, turn=90) + one(0, -0.6, 90) + one(0, -0.2, 90)
    spray = column(2, 0.5, y=0.55, way='down')
    hydrant = base + one(0, 0.6).mark(**COLOR) + spray.move(-1.1) + spray.move(1.1)
    return hydrant.move(-2.4) + hydrant.move(2.4) + column(3, 0.6, y=0.1, way='down')


def taxi():
    body = row(8, 0.72, y=-0.25, way='odd')
    cabin = row(4, 0.76, y=0.45, way='edges')
    wheel = disc(0, -0.8, 2)
    return body + wheel.move(-1.9).both() + cabin + row(2, 0.8, y=1.22).mark(**BAGGAGE)


def awning():
    carpet = row(3, 1.5, y=-0.95, turn=90)
    pole = column(3, 0.6, x=-3.0, y=0.0)
    return pole.both() + arc(9, 5.2, 0.3, y=0.9, way='odd') + carpet + row(3, 1.5, y=-0.6).mark(**BAGGAGE)


def clouds():
    tower = column(3, 0.85, y=0.35, way='down').mark(2, **CLOUD)
    houses = column(2, 0.5, x=-0.4, y=-0.6, way='down') + column(2, 0.5, x=0.4, y=-0.4, way='down')
    return column(4, 0.68, y=0.2, way='down').mark(3, **CLOUD) + tower.move(-3.3).both() + houses.move(-1.65).both()


def pretzel_at_the_station():
    pretzel = ring(12, 3.1, 2.07, y=0.2, way=4, start=1)
    knot = one(-0.48, 0.28, 32).both()
    bench = row(2, 1.03, x=-3.4, y=-0.95, turn=90) + row(2, 0.85, x=-3.4, y=-0.5).mark(**BAGGAGE)
    return pretzel + knot + bench.both()


def hot_dog():
    bun = row(9, 0.65, y=0.78, way='middle') + row(9, 0.65, y=-0.4, way='middle')
    mustard = Figure(Card((i - 3) * 1.08, 0.2, 25 if i % 2 else -25) for i in range(7))
    return bun + mustard


def fence():
    wire = row(5, 0.95, y=0.85, turn=45, way='middle') + row(5, 0.95, y=-0.45, turn=45, way='middle') + row(6, 0.95, y=0.2, turn=45, way='middle')
    return wire + row(5, 1.0, y=0.2).mark(2, **BAGGAGE) + one(-4.1, 0.2).both().mark(**BAGGAGE)


def crown():
    band = arc(8, 4.4, 0.3, y=-0.85, way='odd') + arc(10, 5.9, 0.5, y=-0.4, way='odd')
    return band + arc(7, 7.2, 0.75, y=0.2)


# ---------------------------------------------------------------- the evening

def avenue():
    houses = Figure()
    for i, n in enumerate((5, 4, 3, 2)):
        houses += column(n, 0.42, x=-4.0 + i * 0.9, y=-0.85 + (n - 1) * 0.21, way='down')
    return houses.both() + one(-0.16, -0.1, 45).both() + one(0, -0.1)


def subway():
    """The engine pulls two carriages."""
    engine = disc(2.3, -0.85, 2) + disc(3.7, -0.85, 2) + row(4, 0.62, x=3.0, y=-0.3, way='odd') + row(2, 0.62, x=2.4, y=0.4) + one(3.75, 0.45)
    carriage = row(2, 1.3, y=-0.85) + row(4, 0.62, y=-0.3, way='even') + row(3, 0.74, y=0.35)
    return engine + carriage.move(-0.25) + carriage.without(-1, -2, -3).move(-3.0) + (one(-0.25, 1.05) + row(2, 1.0, x=-3.0, y=0.4)).mark(**BAGGAGE)


def moving_van():
    van = Figure()
    for y in (0.85, 0.25, -0.35):
        van += row(6, 0.6, x=0.2, y=y, way='odd')
    cab = one(2.4, -0.1) + one(3.1, -0.35)
    wheels = disc(-1.55, -0.85, 2) + disc(2.75, -0.85, 2)
    return van + cab + wheels + row(3, 0.78, x=-3.2, y=-0.4).mark(**BAGGAGE) + one(-2.9, 0.65).mark(**BOX)


def notes():
    pair = column(3, 0.42, x=-0.9, y=0.02) + column(3, 0.42, x=0.9, y=0.02) + row(3, 0.8, y=1.25, turn=85) + one(-1.2, -0.75, 60) + one(0.6, -0.75, 60)
    return pair.move(-2.4) + pair.move(2.6) + one(0, -0.2).mark(**BAGGAGE) + one(0.1, 0.8).mark(**BAGGAGE)


def bases():
    line = along([(-0.75, -0.72), (-2.95, 0.02)], 6, way='middle') + along([(-2.95, 0.4), (-0.85, 1.1)], 6, way='middle')
    bags = one(-3.7, 0.2).both() + one(0, 1.24)
    return line.both() + disc(0, -0.84, 2) + disc(0, 0.15, 2) + bags.mark(**BAGGAGE)


def eagle():
    wing = along(curve((1.2, 0.2), (2.5, 0.3), (4.1, 0.85)), 8, way='middle', follow=0.5)
    tail = one(0, 1.24).mark(**passport('Blue'))
    breast = one(0, 0.15).mark(**stamp('Blue')) + ring(8, 1.65, 1.45, y=0.25).without(2)
    load = one(-1.9, -0.85).mark(**BAGGAGE)
    return tail + wing.both() + breast + load.both() + one(0, -0.85).mark(**BAGGAGE)


def dome():
    top = one(0, 1.24).mark(**GOLD) + arc(4, 1.9, 0.15, y=0.82).mark(1, 2, **GOLD)
    roof = top + arc(7, 3.5, 0.35, y=0.22, way='middle') + arc(9, 4.8, 0.9, y=-0.7, way='middle')
    houses = column(4, 0.45, x=-3.35, y=-0.15, way='down') + column(3, 0.45, x=-4.1, y=-0.4, way='down')
    return roof + houses.both() + row(3, 0.8, y=-0.85).mark(**BAGGAGE) + one(1.75, 1.1).mark(**CLOUD)


def pizza():
    crust = arc(8, 5.2, 0.22, y=1.03, way='middle')
    cheese = row(6, 0.74, y=0.5) + row(4, 0.74, y=0.02) + row(2, 0.74, y=-0.42) + one(0, -0.84)
    return crust + cheese + one(0, 0.52, -10) + one(-1.62, 0.5, 15).both() + one(-0.6, -0.32, 18).both()


def bridge_and_boat():
    deck = arc(8, 7.4, -0.4, y=1.2, turn=90)
    tower = column(4, 0.6, x=-4.2, y=0.2)
    boat = row(6, 0.62, y=-0.6) + row(5, 0.74, y=0.1).mark(1, 2, 3, **BAGGAGE)
    return deck + tower.both() + one(0, 0.7) + boat


# ---------------------------------------------------------------- the night

def arrivals():
    """One great window over the desk, and a queue on either side."""
    window = arc(12, 5.2, 1.5, y=-0.3, way='middle')
    desk = row(2, 0.85, y=-0.3).mark(0, **stamp('Blue')).mark(1, **stamp('Orange')) + row(4, 0.62, y=-0.85, way='odd')
    queue = column(2, 0.5, x=-4.2, y=0.7) + row(2, 0.8, x=-3.8, y=-0.8).mark(**passport('Blue'))
    return window + desk + queue + queue.mirror().mark(2, 3, **passport('Orange')) + column(2, 0.4, y=0.45)


def book():
    page = row(4, 0.66, y=0.75, way='odd') + row(4, 0.66, y=0.23, way='odd') + row(4, 0.66, y=-0.3, way='even')
    shelf = column(2, 0.35, x=-4.1, y=0.8) + column(2, 0.35, x=-4.1, y=-0.6)
    left, right = shelf.mark(1, 3, **passport('Blue')), shelf.mirror().mark(1, 3, **passport('Orange'))
    spine = row(2, 0.8, y=-0.6).mark(0, **stamp('Blue')).mark(1, **stamp('Orange'))
    return spine + page.mark(**FACE_UP).turn(-9).move(-1.75, 0.1).both() + left + right


def tap_shoes():
    skirt = arc(8, 6.3, -0.15, y=1.36, turn=90, way='even')
    leg = one(0.75, 0.5, -8) + one(0.95, -0.1) + row(4, 0.66, x=2.0, y=-0.75, way='up')
    return skirt + leg.both()


def trumpet():
    bell = column(2, 0.6, x=2.1, y=0.2).mark(**GOLD) + column(3, 0.62, x=2.74, y=0.2, way='down') + column(4, 0.62, x=3.38, y=0.2, way='down')
    pipe = row(9, 0.62, x=-0.95, y=0.3, way='middle')
    return (row(4, 0.66, x=-0.6, y=-0.35, way='odd') + bell + column(4, 0.7, x=4.02, y=0.2, way='edges') + pipe
            + row(3, 0.78, x=-0.6, y=0.9) + row(3, 0.8, x=-3.3, y=-0.85).mark(**BAGGAGE))


def private_eye():
    lids = ring(16, 4.4, 2.1, y=0.2, way=4)
    iris = one(-0.62, 0.5, 50) + one(0.62, 0.5, -50) + one(-0.62, -0.1, -50) + one(0.62, -0.1, 50)
    boxes = column(5, 0.45, x=-4.0, y=0.3) + column(5, 0.45, x=-3.25, y=0.3)
    return lids + iris + one(0, 0.2).mark(**COLOR) + boxes + row(2, 0.8, x=3.6, y=-0.8).mark(**BAGGAGE) + one(3.6, 0.25).mark(**BAGGAGE)


def skeleton():
    ribs_and_legs = row(5, 0.82, x=-0.5, y=0.1) + column(2, 0.5, x=-2.75, y=-0.55) + column(2, 0.5, x=1.7, y=-0.55)
    spine = along(curve((-4.2, -0.6), (-3.4, 0.1), (-2.2, 0.75), (-0.5, 0.95), (1.0, 0.8), (2.0, 0.6), (2.9, 1.0)), 15, way=5)
    return ribs_and_legs + spine + one(3.6, 1.15, 62) + row(3, 0.78, x=3.3, y=-0.8).mark(**BAGGAGE) + one(-0.5, -0.8).mark(**COLOR)


def top_hat():
    crown = row(4, 0.74, y=1.2) + row(4, 0.74, y=0.7)
    brim = row(8, 0.64, y=-0.72, way='edges') + one(-2.85, -0.5, 30).both()
    return crown + brim + row(4, 0.76, y=0.0) + one(-3.4, 0.85, 25).both() + one(-2.8, 0.95, -5).both()


def crane():
    jib = row(12, 0.66, x=0.4, y=1.2, way='middle')
    mast = column(3, 0.55, x=-2.0, y=0.0) + column(3, 0.55, x=-1.27, y=0.0)
    load = one(2.9, -0.2) + row(2, 0.85, x=0.9, y=-0.8)
    return mast + one(2.9, 0.55) + jib + load.mark(**BAGGAGE) + row(2, 0.74, x=-3.4, y=0.6)


def stepped_tower():
    storeys = row(9, 0.64, y=-0.42, way='odd') + row(7, 0.74, y=0.0) + row(5, 0.74, y=0.41) + row(3, 0.74, y=0.82) + one(0, 1.24)
    deliveries = one(-2.7, -0.8).mark(**BOX) + one(2.7, -0.8).mark(**BAGGAGE) + one(-2.3, 0.2).both().mark(**BAGGAGE)
    return row(3, 0.8, y=-0.85) + storeys + deliveries


def apples():
    cheek = one(-0.8, 0.55, 62) + one(-0.75, 0.1, 95)
    core = one(-0.42, -0.6, -16) + one(0.42, -0.6, 16) + one(0, -0.7)
    apple = cheek.both() + core + one(0, 0.1) + one(0, 0.98)
    return apple.turn(-14).move(-3.2).both() + apple.move(0, -0.1) + one(-1.6, -0.85).both()


def barge():
    tug = row(4, 0.66, x=-3.2, y=-0.7, way='even') + one(-3.0, 0.1) + one(-3.7, 0.1) + one(-2.95, 0.9).mark(**CLOUD)
    goods = row(4, 0.74, x=1.5, y=0.32) + row(8, 0.66, x=1.5, y=-0.35, way='odd')
    return tug + goods + row(9, 0.66, x=1.5, y=-0.84, way='odd') + row(3, 0.76, x=1.5, y=1.0).mark(**BAGGAGE)


def corner_shop():
    """The gold lies in the window."""
    gold = row(3, 2.0, y=-0.1).mark(**GOLD)
    awning = row(10, 0.62, y=0.55, way='odd') + row(8, 0.62, y=1.2, way=4) + one(3.3, 1.0, -30)
    return gold + awning + row(3, 2.0, y=-0.84).mark(**BOX).mark(1, **BIG_BOX) + one(-4.0, 0.9).mark(**CLOUD) + one(4.2, 0.0).mark(**CLOUD)


def open_book():
    page = along([(-0.8, 1.05), (-3.7, 1.22)], 5).both() + along([(-0.85, 0.65), (-3.8, 0.35)], 6, way='odd').both().mark(8, **CLOUD)
    stand = one(0, -0.6).mark(**COLOR) + column(3, 0.5, y=0.5, way='down')
    return row(9, 0.62, y=-0.85, way='middle') + page + stand + one(-3.5, -0.8).both().mark(**BAGGAGE)


def key():
    side = ((-4.2, 0.2), (-3.6, 1.05), (-2.6, 1.15), (-1.7, 0.7), (-0.9, 0.95), (0.0, 0.85), (0.5, 0.2))
    bow = along(curve(*side, *[(x, 0.4 - y) for x, y in side[-2:0:-1]], closed=True), 18, closed=True, way=3)
    return bow + row(6, 0.64, x=2.6, y=0.2) + row(2, 0.8, x=3.0, y=-0.85).mark(**BAGGAGE) + one(-2.0, 0.2, 8)


def airship():
    hull = arc(9, 5.8, 0.35, y=0.85) + arc(9, 5.8, -0.35, y=0.05) + row(11, 0.64, y=0.45, way='odd')
    fins = one(-3.55, 1.05, -14).mark(**stamp('Blue')) + one(-3.55, -0.15, 14).mark(**stamp('Orange'))
    return fins + hull + row(4, 0.8, y=-0.75).mark(0, 1, **passport('Blue')).mark(2, 3, **passport('Orange'))


def water_towers():
    """They stand on every roof, and somebody waits below with his luggage."""
    roof = row(11, 0.66, y=-0.85, way='odd').mark(0, **stamp('Blue'))
    tower = one(-0.45, -0.1, 10).both() + one(0, 1.1, 45) + row(3, 0.6, y=0.6, way='odd') + row(3, 0.6, y=0.25, way='middle')
    return roof + tower.move(-2.3).both() + row(2, 0.8, y=0.2).mark(**BAGGAGE) + one(0, 1.24).mark(**CLOUD) + one(4.1, 0.2).mark(**passport('Blue'))


def skyline():
    heights = (2, 5, 3, 6, 2, 6, 3, 5, 2)
    marks = {1: BAGGAGE, 3: CLOUD, 4: BOX, 7: BAGGAGE}
    houses = Figure()
    for i, n in enumerate(heights):
        house = column(n, 0.42, x=-3.4 + i * 0.85, y=-0.85 + (n - 1) * 0.21, way='down')
        if n > 3:
            house = house.mark(0, **GOLD)
        houses += house.mark(-1, **marks[i]) if i in marks else house
    return houses


def figure_of_eight():
    half = ((-1.4, -0.8), (0.1, 0.1), (1.9, 0.9), (3.0, 0.4), (2.6, -0.6))
    return along(curve(*half, (0, -0.85), *[(-x, y) for x, y in half[::-1]]), 22)


def bridge():
    """The great cable hangs from one tower to the other, over the last ferry."""
    tower = row(2, 0.74, x=-3.0, y=-0.1) + row(2, 0.74, x=-3.0, y=0.5) + one(-3.0, 1.2)
    cable = along(curve((-2.3, 1.1), (-1.2, 0.45), (0, 0.2), (1.2, 0.45), (2.3, 1.1)), 9, follow=0.8, way='odd')
    deck = row(13, 0.64, y=-0.8, way=4).mark(-1, -3, **BAGGAGE).mark(-2, **passport('Blue')).mark(0, **stamp('Blue'))
    return cable + tower.both().mark(-2, **CLOUD) + deck


LEVELS = {
    1: ('Bagel and Two Coffees', bagel),
    2: ('Laundry Day', laundry),
    3: ('Somebody Opened the Hydrants', hydrants),
    4: ('Taxi!', taxi),
    5: ('Bellhop, Please', awning),
    6: ('Heads in the Clouds', clouds),
    7: ('A Pretzel before the Train', pretzel_at_the_station),
    8: ('Extra Mustard', hot_dog),
    9: ('The Fence round the Court', fence),
    10: ('A Crown with a View', crown),

    11: ('Sun down the Avenue', avenue),
    12: ('The Last Express', subway),
    14: ('Moving Day', moving_van),
    15: ('Open Mic', notes),
    16: ('Bases Loaded', bases),
    17: ('The Eagle Has Luggage', eagle),
    18: ('The Gilded Dome', dome),
    19: ('A Slice at Midnight', pizza),
    20: ('Under the Bridge', bridge_and_boat),

    21: ('The Hall of Arrivals', arrivals),
    22: ('The Library Stamp', book),
    23: ('Tap Shoes', tap_shoes),
    24: ('Trumpet Solo', trumpet),
    25: ('The Private Eye', private_eye),
    26: ('The Long Skeleton', skeleton),
    27: ('Top Hat and Gloves', top_hat),
    28: ('The Crane on the Pier', crane),
    30: ('Built in Steps', stepped_tower),

    31: ('Three Big Apples', apples),
    32: ('The Luggage Barge', barge),
    33: ('The Corner Shop', corner_shop),
    34: ('Quiet, Please', open_book),
    35: ('The Key to the City', key),
    36: ('The Airship Calls', airship),
    37: ('Water for the Top Floor', water_towers),
    38: ('All the Lights', skyline),
    39: ('A Figure of Eight', figure_of_eight),
    40: ('The Great Bridge', bridge),
}
