"""The Painted Domes: each pattern by itself, the way in, and at last all of them over the snow."""
from figures import *
from marks import *


def onion(x, y):
    """A small dome whose middle is at x, y."""
    return one(x - 0.42, y - 0.1, 25).both(x) + one(x - 0.3, y + 0.4, -35).both(x) + one(x, y + 0.8)


def three_domes():
    def tower(x, y):
        return column(2, 0.45, x=x, y=y - 0.85, way='down').mark(0, **FLOWER) + onion(x, y).mark(-1, **OIL)
    return tower(-2.7, 0.2).both() + tower(0, 0.42) + one(-1.35, -0.85).both() + one(-4.3, -0.85).mark(**VINE)


def cobbles():
    def stones(x):
        return along(curve((x - 0.5, -0.72), (x + 0.3, 0.1), (x * 0.45 + 0.3, 1.02)), 5, follow=0.2)
    return stones(-2.9).mark(0, **FLOWER) + stones(-1.4).mark(0, **FLOWER).mark(-1, **OIL) + stones(0.1).mark(0, **FLOWER) + stones(1.6).mark(-1, **OIL) + stones(3.1) + one(-4.2, 1.2).mark(**VINE)


def battlements():
    wall = Figure(Card((i - 5.5) * 0.58, 0.2 if i % 2 else -0.2) for i in order(12, 4))
    return wall.move(0, 1.0).mark(0, 1, 2, **FLOWER).mark(-1, -3, **OIL) + wall.move(0, -0.62).mark(-2, **OIL) + one(-4.3, 0.2).mark(**VINE)


def studs():
    diamonds = row(5, 0.9, y=0.85, turn=45, way='middle') + row(8, 0.9, y=0.2, turn=45, way='edges') + row(5, 0.9, y=-0.45, turn=45, way='odd')
    return diamonds.mark(0, **stamp('Green')) + row(2, 3.6, y=-0.8).mark(**OIL) + one(-4.3, 1.2).mark(**passport('Green')) + one(4.3, 1.2)


def gables():
    gable = arc(3, 0.9, 0.35, way='middle', follow=0.7)
    return gable.move(0, 0.85) + gable.move(-1.5, 0.1).both() + gable.move(-3.0, -0.75).mark(-1, **OIL).both() + gable.move(0, -0.75) + one(-4.0, 1.1).mark(**OIL) + one(4.0, 1.1).mark(**BOX)


def tent_roof():
    side = stairs(5, 0.35, 0.42, x=-1.1, y=0.1, turn=-25, way='odd')
    base = row(5, 0.6, x=-2.9, y=-0.85, way='odd')
    return base.both().mark(0, **stamp('Blue')).mark(6, 7, **OIL) + side.both() + column(2, 0.5, y=-0.6) + one(0, 1.24) + one(-3.6, 1.1).mark(**passport('Blue'))


def nine_chapels():
    chapel = one(-0.2, 0, 45).both() + one(0, 0)
    wings = chapel.move(-3.4, 0.2).mark(-1, **OIL) + chapel.move(-1.7, 1.05) + chapel.move(-1.7, -0.65)
    return wings.both() + row(3, 0.8, y=0.2, turn=90, way='middle') + one(0, 1.24).mark(**OIL) + one(0, -0.85).mark(**CALENDAR)


def porch():
    flight = stairs(6, 0.5, 0.2, x=-2.8, y=-0.35, way=3)
    roof = along([(-1.2, 0.6), (0, 1.24), (1.2, 0.6)], 5, way='middle', follow=0.9)
    return flight.mark(-2, **OIL).both() + column(2, 0.55, x=-0.75, y=-0.5, way='down').both().mark(0, **stamp('Orange')) + roof + one(-3.8, 1.24).mark(**passport('Orange')) + one(3.8, 1.24)


def belfry():
    bell = one(0, 0.5) + one(-0.4, -0.2, -20).both()
    beam = row(7, 0.9, y=1.3, turn=90, way='odd')
    return beam + (bell.move(-2.7) + bell.move(0, -0.1) + bell.move(2.7)).mark(1, 4, 8, **OIL) + row(2, 0.5, x=-4.0, y=1.24).without(0) + one(4.2, -0.7).mark(**WINDY) + row(2, 0.5, x=-1.35, y=-0.85).without(0)


def painters():
    ladder = stairs(4, 0.3, 0.6, x=-2.6, y=0.1, turn=-22)
    dome = ring(8, 1.9, 1.3, y=-0.2, way=4, follow=0.2).without(0) + one(0, 0.75, 45) + one(0, 1.24).mark(**SUIT)
    pot = one(-4.1, -0.85, 90) + one(-4.1, -0.35).mark(**OIL)
    return dome + ladder.both() + pot.both() + one(0, -0.2).mark(**OIL)


def passages():
    rise = stairs(4, 0.36, 0.62, y=0.2, way='middle')
    way = rise.move(-3.7) + rise.mirror().move(-1.85) + rise.move(0) + rise.mirror().move(1.85) + rise.move(3.7)
    return way.mark(3, 11, 19, **OIL) + one(-2.8, -0.85).mark(**SUIT) + one(2.8, 1.24).mark(**SUIT)


def snow_globe():
    glass = arc(11, 6.2, 1.3, y=-0.1, way='odd', follow=0.6).mark(1, 2, 4, **FLOWER).mark(8, **OIL)
    snow = wave(7, 3.5, 0.2, 1.5, y=-0.72, way='odd', follow=0.5)
    return glass + snow.mark(4, 6, **OIL) + one(-4.3, 1.24).mark(**VINE)


def snow_caps():
    left, right = onion(-2.9, -0.4).mark(0, **FLOWER), onion(2.9, -0.4).mark(0, **FLOWER)
    caps = arc(3, 1.1, 0.2, x=-2.9, y=0.9, way='middle').mark(-1, **OIL)
    return left + right + caps.both() + column(2, 0.5, y=-0.6, way='down').mark(0, **FLOWER) + onion(0, 0.4).mark(-1, **WINDY) + one(-1.45, -0.85).mark(**VINE) + one(-1.45, 1.2, 15).both()


def across_the_square():
    cobbles = row(13, 0.64, y=-0.85, way=4).mark(0, 1, 2, **FLOWER)
    skyline = onion(-0.9, 0.3) + column(3, 0.45, x=0.6, y=0.75, way='down').mark(-1, **SUIT) + onion(2.1, 0.4)
    return cobbles + skyline + column(2, 0.5, x=-2.9, y=0.4).mark(1, **OIL) + one(3.7, 0.4).mark(**OIL) + one(-4.2, 1.2).mark(**VINE)


def cathedral():
    dome = one(-0.42, -0.1, 25).both() + one(0, 0.45)
    base = row(5, 1.7, y=-0.85)
    towers = base + dome.move(-3.4).mark(-1, **OIL).both() + dome.move(-1.7, 0.0).both() + dome.move(0, 0.0).mark(-1, **OIL)
    return towers + one(0, 1.24).mark(**WINDY) + one(-2.5, 1.24).mark(**BOX) + one(2.5, 1.24)


LEVELS = {
    1: ('Three Onions', three_domes),
    2: ('Wet Cobbles', cobbles),
    3: ('Battlements', battlements),
    4: ('The One with Studs', studs),
    5: ('Gable upon Gable', gables),
    6: ('The Tent Roof', tent_roof),
    7: ('Chapels from Above', nine_chapels),
    8: ('The Porch', porch),
    9: ('In the Belfry', belfry),
    10: ('Wet Paint', painters),
    11: ('Narrow Passages', passages),
    12: ('The Snow Globe', snow_globe),
    13: ('Caps of Snow', snow_caps),
    14: ('Across the Square', across_the_square),
    15: ('No Two Alike', cathedral),
}
