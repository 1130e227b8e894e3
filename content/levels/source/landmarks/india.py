"""The Marble Garden: through the gate, along the water, to the white dome. Vines climb wherever the gardener forgot to look."""
from figures import *
from marks import *


def vines(*places):
    return Figure(Card(*place) for place in places).mark(**VINE)


def red_gate():
    arch = along([(-1.5, -0.85), (-1.5, 0.4), (0, 1.2), (1.5, 0.4), (1.5, -0.85)], 11, way='middle', follow=0).mark(1, 2, 3, **FLOWER)
    tower = column(4, 0.55, x=-2.9, y=0.0, way='down').mark(1, **FLOWER)
    return arch.mark(-1, **WINDY) + tower.both() + row(2, 0.4, y=-0.85) + vines((-4.2, 0.2), (4.2, 0.2), (-4.2, -0.85))


def cypresses():
    def tree(x, n):
        return column(n, 0.5, x=x, y=-0.85 + (n - 1) * 0.25, way='down').mark(0, **FLOWER)
    return (tree(-3.1, 5) + tree(-2.0, 4)).both().mark(2, **stamp('Green')) + column(2, 0.5, x=-0.95, y=-0.6, way='down').both() + one(0, -0.3).mark(**passport('Green')) + vines((-4.2, 1.24), (4.2, 1.24))


def four_gardens():
    bed = row(4, 0.6, x=-2.0, y=1.1, way='middle').mark(0, **FLOWER) + row(4, 0.6, x=-2.0, y=-0.7, way='middle').mark(0, **FLOWER)
    return bed.both() + row(5, 0.9, y=0.2, turn=90, way='middle').mark(0, **FLOWER) + one(0, 0.2).mark(**SUIT) + vines((-4.0, 0.9), (4.0, 0.9), (-4.0, -0.5))


def fountains():
    jet = one(0, -0.3).mark(**FLOWER) + one(-0.35, 0.35, 30).both() + one(0, 0.8)
    return row(8, 0.92, y=-0.99, turn=90, way='edges') + (jet.move(-2.7) + jet.move(-0.9, 0.2)).both().mark(-1, **CLOUD) + vines((-4.2, 0.2), (4.2, 0.2))


def minarets():
    tower = column(4, 0.55, y=0.0, way='down').mark(1, **FLOWER)
    return row(11, 0.62, y=-0.85, way='middle').mark(0, **FLOWER).without(3, 4) + tower.move(-3.0, 0.4).both() + tower.move(-1.1, 0.2).both() + one(0, -0.3).mark(**SUIT) + vines((-2.05, 0.2), (2.05, 0.2), (0, 0.8))


def inlay():
    stem = wave(11, 6.2, 0.5, 1.5, y=0.2, start=0.25, way='edges', follow=0.4).mark(1, 2, 5, 6, **FLOWER)
    leaf = one(-0.3, 0, 40) + one(0.3, 0, -40)
    return stem + leaf.move(-2.1, 1.0).both() + leaf.move(0, -0.7) + leaf.move(-3.0, -0.7).both() + one(0, 1.24).mark(**SUIT) + vines((-4.2, 0.45), (4.2, 0.45))


def gems():
    gem = one(-0.45, 0, 45).both().mark(0, **FLOWER) + one(0, 0)
    return gem.move(-2.2, 0.9).both() + gem.move(-2.2, -0.5).both() + gem.move(0, 0.2).mark(1, **stamp('Violet')) + vines((-4.2, 1.24), (4.2, 1.24), (-4.2, -0.85)) + one(4.2, -0.85).mark(**passport('Violet'))


def kiosks():
    kiosk = one(-0.55, -0.8).mark(**FLOWER).both() + row(3, 0.55, y=-0.05, turn=90) + one(-0.3, 0.5, -30).both() + one(0, 1.1)
    return kiosk.move(-2.2).both() + column(3, 0.6, y=0.0).mark(-1, **WINDY) + vines((-4.0, 0.2), (4.0, 0.2))


def niches():
    def niche(x, top):
        return one(x - 0.6, -0.85).both(x).mark(0, **FLOWER) + one(x - 0.6, top - 1.1).both(x) + one(x - 0.38, top - 0.45, -35).both(x) + one(x, top)
    return niche(-2.5, 0.8).mark(2, **FLOWER).both() + niche(0, 1.2).mark(-1, **COLOR) + vines((-4.2, 0.2), (4.2, 0.2), (4.2, -0.85))


def boatman():
    boat = arc(7, 3.6, -0.3, x=-0.9, y=-0.5, way='odd').mark(0, 1, 2, **FLOWER)
    rower = one(-0.9, 0.2) + one(-0.9, 0.9) + stairs(2, 0.35, -0.55, x=0.0, y=0.4, turn=30)
    far = row(3, 0.55, x=2.7, y=0.3).mark(0, 2, **FLOWER) + one(2.7, 0.9)
    return rower + boat + far + row(3, 0.7, x=2.9, y=-0.95, turn=90) + one(-2.6, 0.9).mark(**BOX) + vines((-4.2, 1.24), (-4.2, 0.2), (1.2, 0.9))


def benches():
    seat = row(5, 0.6, y=-0.2, way='odd').mark(0, 1, **FLOWER)
    feet = row(2, 1.3, y=-0.85)
    return (feet + seat).move(-1.9).both() + one(0, 1.0).mark(**FLOWER) + one(0.5, 1.24) + vines((-3.9, 0.5), (3.9, 0.5), (-4.2, -0.85)) + one(-2.4, 0.55).mark(**BAGGAGE) + one(4.34, -0.85).mark(**BAGGAGE)


def dome():
    onion = along(curve((-1.3, -0.3), (-2.0, 0.3), (-1.4, 0.85), (-0.5, 1.0)), 6, way='up', follow=0.2).mark(1, 3, **FLOWER)
    drum = row(7, 0.6, y=-0.85, way='odd').mark(1, **FLOWER).mark(2, **stamp('Blue'))
    return drum + onion.both() + one(0, 1.24) + row(2, 0.55, y=0.1) + column(2, 0.5, x=-3.2, y=-0.6).both() + vines((-3.2, 0.45), (3.2, 0.45), (-4.2, -0.6)) + one(4.2, -0.6).mark(**passport('Blue'))


def two_tombs():
    tomb = row(5, 0.6, y=0.75, way='odd').mark(0, 2, **FLOWER)
    wall = column(4, 0.66, x=-2.9, y=0.2, way='middle')
    return tomb.flip(0.2).mark(-1, **WINDY) + tomb.mark(-1, **CALENDAR) + wall.both() + vines((-4.0, 0.2), (4.0, 0.2))


def moonlight():
    moon = arc(6, 1.9, 0.8, follow=0.3).turn(90).lean(90).move(-2.4, 0.2).mark(1, 2, **FLOWER)
    palace = row(6, 0.6, x=1.6, y=-0.75, way='odd').mark(0, 1, **FLOWER) + arc(5, 1.8, 0.6, x=1.6, y=0.0, way='middle', follow=0.4) + one(1.6, 1.24).mark(**COLOR)
    return moon + palace + column(3, 0.6, x=-0.9, y=-0.2, way='down') + column(3, 0.6, x=4.0, y=-0.3).stretch(1, 0.8, y=-0.85) + one(-0.1, 1.24).mark(**CLOUD) + vines((-4.2, 1.24), (4.0, 1.24))


def palace():
    """The great dome between four towers."""
    dome = along([(-1.2, 0.5), (-0.55, 0.95)], 2, follow=0).mark(0, **FLOWER).both() + column(2, 0.5, y=0.9) + row(2, 0.7, y=0.35)
    hall = row(6, 0.6, y=-0.5, way='middle').mark(0, **FLOWER)
    tower = column(4, 0.55, y=0.1, way='down').move(-3.3).mark(1, **FLOWER).both().without(0, 1)
    garden = vines((-2.5, -0.85), (2.5, -0.85), (-2.5, 0.2)) + one(2.5, 0.2).mark(**BAGGAGE)
    return dome + hall + one(0, -0.75).mark(**BOX) + tower + column(3, 0.55, x=-4.2, y=-0.2, way='down').both() + garden


LEVELS = {
    1: ('The Red Gate', red_gate),
    2: ('Cypress Walk', cypresses),
    3: ('Four Gardens', four_gardens),
    4: ('The Fountains Play', fountains),
    5: ('Four Minarets', minarets),
    6: ('Flowers of Stone', inlay),
    7: ('Gems in the Marble', gems),
    8: ('Two Kiosks', kiosks),
    9: ('Pointed Niches', niches),
    10: ('From the River', boatman),
    11: ('Two Benches in the Garden', benches),
    12: ('The Dome', dome),
    13: ('Side by Side', two_tombs),
    14: ('By Full Moon', moonlight),
    15: ('Built for Love', palace),
}
