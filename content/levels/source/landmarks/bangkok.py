"""The Temple of Dawn: over the river, up its steep stairs, among flowers made of broken plates."""
from figures import *
from marks import *


def prang(x, rows):
    """A tower of rows that narrow, from the ground up."""
    tower = Figure()
    for i, n in enumerate(rows):
        tower += row(n, 0.55, x=x, y=-0.85 + i * 0.52, way='edges')
    return tower


def ferry():
    boat = arc(7, 3.6, -0.25, y=-0.5, way='odd') + row(5, 0.62, y=0.85, way='middle').mark(-1, **CYCLING) + one(-1.3, 0.2).both()
    pier = row(3, 0.55, x=-3.7, y=-0.85, way='edges') + column(2, 0.5, x=-3.7, y=0.0, way='down').mark(-1, **CYCLING)
    return boat + pier.both() + one(2.9, 1.24).mark(**OIL)


def sunrise():
    sun = arc(5, 1.9, 0.7, y=-0.3, way='middle', follow=0.5).mark(-1, **CLOCK)
    rays = fan(6, 150, 1.0, way='up').stretch(3.1, 1.45).move(0, -0.25).mark(0, 5, **CYCLING)
    return row(13, 0.64, y=-0.85, way='middle') + sun + rays


def plate_flowers():
    flower = rosette(6, 0.55, way='odd').mark(0, **FLOWER) + one(0, 0).mark(**CYCLING)
    return flower.move(-2.5, -0.2).both() + flower.move(0, 0.6) + row(2, 0.55, y=-0.99, turn=90) + one(-4.3, 1.24).mark(**VINE) + one(-4.3, -0.85).both()


def giants():
    giant = one(-0.6, -0.8).both() + row(3, 0.6, y=-0.1, way='edges').mark(0, **FLOWER) + one(-1.15, 0.3, 35).both() + one(-0.3, 0.6, -35).both() + one(0, 1.15).mark(**CYCLING)
    return giant.move(-2.6).both() + column(2, 0.5, y=-0.6).mark(0, **FLOWER) + one(0, 1.24).mark(**VINE)


def steep_stairs():
    flight = stairs(6, 0.3, 0.41, x=-1.55, y=0.2, way='odd').mark(4, **CYCLING)
    rail = stairs(4, 0.3, 0.6, x=-3.4, y=0.1)
    return rail.both() + flight.both() + column(2, 0.5, y=-0.6).mark(1, **OIL) + one(0, 1.24).mark(**CYCLING)


def bearers():
    ledge = row(12, 0.62, y=1.24, way='middle')
    bearer = one(-0.55, 0.55, 25).both() + one(-0.5, -0.7, -45).both() + one(0, -0.1)
    return ledge + bearer.move(-2.8).mark(-1, **CYCLING).both() + bearer.mark(-1, **CLOCK) + one(-4.3, -0.85).both()


def junk():
    hull = arc(9, 5.0, -0.3, y=-0.4, way=3) + one(-3.0, 0.05, 20).both()
    sail = column(2, 0.6, y=0.8, turn=80) + one(0, 0.85).mark(**CYCLING)
    return sail.move(-1.6) + sail + sail.move(1.6) + hull + one(4.25, -0.85).mark(**BOX)


def five_from_above():
    corner = one(-0.25, 0, 45).both() + one(0, 0)
    middle = ring(8, 1.9, 1.7, y=0.2, way=4, follow=0.0).mark(0, **stamp('Orange'))
    return middle + corner.move(-2.6, 1.05).mark(-1, **CYCLING).both() + corner.move(-2.6, -0.65).both() + one(-4.25, 0.2).mark(**passport('Orange')) + one(4.25, 0.2)


def three_headed():
    head = one(-0.55, 0.75, 20).both() + one(0, -0.75, 15) + one(0, -0.1) + one(0, 0.6).mark(**CYCLING)
    return row(9, 0.62, y=1.24, way='middle') + head.move(-2.3).both() + head + one(-4.1, -0.85).mark(**BOX) + one(4.1, -0.85)


def little_bells():
    bell = one(0, 0.3) + one(0, -0.35, 45) + one(0, -0.6)
    return arc(12, 7.0, -0.35, y=1.2, way='middle') + bell.move(-3.2, 0.2).mark(-1, **CYCLING).both() + bell.move(-1.6).both() + bell.move(0, -0.1).mark(-1, **CYCLING) + one(4.3, -0.85).mark(**COLOR)


def terraces():
    levels = row(11, 0.62, y=-0.85, way='odd').mark(0, **CLOCK) + row(7, 0.62, y=-0.15, way='odd') + row(3, 0.62, y=0.55, way='edges').mark(0, **CLOCK)
    return levels + row(2, 0.9, y=1.24).mark(0, **CYCLING) + one(-2.6, -0.35).both() + column(2, 0.55, x=-4.2, y=0.9).mark(1, **CYCLING).both()


def trident_top():
    prong = along(curve((-0.5, -0.2), (-1.9, 0.0), (-2.6, 0.6), (-2.6, 1.2)), 6, follow=0.3).mark(-1, **CYCLING)
    inner = one(-0.9, 0.55, 35) + one(-1.25, 1.15, 12)
    return row(5, 0.6, y=-0.85, way='even') + prong.both() + inner.both() + column(3, 0.6, y=0.6, way='down').mark(-1, **CYCLING) + one(-4.1, -0.6).mark(**COLOR)


def bats():
    bat = one(-0.8, -0.1, -30).both() + one(-0.4, 0.15, 50).both() + one(0, 0)
    return prang(0, (4, 3, 2, 1)).mark(0, **CLOCK) + bat.move(-2.9, 0.95).mark(-1, **CYCLING).both() + bat.move(-3.2, -0.6).mark(-1, **WINDY) + bat.move(3.2, -0.6) + one(-1.3, 1.2).both()


def mirrored():
    river = wave(13, 7.6, 0.15, 3, y=-0.78, way=4, follow=0.5)
    tower = row(2, 0.45, y=0.15) + one(0, 0.7)
    return river + tower.move(-2.0, 0.15).mark(-1, **CYCLING).both() + row(3, 0.5, y=0.0, way='edges') + row(2, 0.4, y=0.6) + one(0, 1.24).mark(**SUIT) + one(-4.0, 1.1).mark(**BOX) + one(4.0, 1.1)


def temple():
    return prang(0, (5, 3, 2, 1, 1)).mark(0, **stamp('Violet')).mark(-1, **COLOR) + prang(-2.3, (2, 2, 1, 1)).mark(-1, **CYCLING).both() + prang(-3.9, (2, 1, 1)).both().mark(-1, **CYCLING) + one(-4.3, 1.24).mark(**passport('Violet')) + one(4.3, 1.24)


LEVELS = {
    1: ('The Little Ferry', ferry),
    2: ('First Light', sunrise),
    3: ('Flowers from Broken Plates', plate_flowers),
    4: ('Two Giants by the Water', giants),
    5: ('Very Steep Stairs', steep_stairs),
    6: ('They Hold It Up', bearers),
    7: ('China Came as Ballast', junk),
    8: ('Five Towers from Above', five_from_above),
    9: ('The Three-Headed Elephant', three_headed),
    10: ('Little Bells', little_bells),
    11: ('Three Terraces', terraces),
    12: ('The Very Top', trident_top),
    13: ('Bats at Dusk', bats),
    14: ('From the Other Bank', mirrored),
    15: ('Dawn', temple),
}
