"""Bridge in the Fog: from the toll booth over the long span, until the fog lifts."""
from figures import *
from marks import *

LOCK = CHANGING_SUIT


def pier():
    planks = row(12, 0.62, y=1.24, way='edges')
    pile = column(2, 0.55, y=0.25) + one(0, -0.65).mark(**LOCK)
    return planks + pile.move(-2.4) + pile + pile.move(2.4) + one(-1.2, -0.85).both() + one(4.1, -0.85).mark(**OIL)


def old_fort():
    arch = arc(13, 6.7, 1.45, y=-0.3, way=3, follow=0.7).mark(9, 12, **LOCK)
    fort = row(5, 0.62, y=-0.85, way='edges') + one(0, -0.3)
    return arch + fort + one(-4.2, 1.24).mark(**STORM) + one(4.2, 1.24)


def spinning_cable():
    bundle = ring(8, 1.6, 1.6, x=-3.2, y=0.2, way=4, follow=0.0) + one(-3.2, 0.2).mark(**LOCK)
    strand = arc(7, 3.8, -0.35, x=0.8, y=1.15, way='odd') + arc(7, 3.8, -0.35, x=0.8, y=-0.35, way='odd')
    return bundle + strand.mark(5, 12, **LOCK) + one(4.1, 0.3).mark(**STORM)


def painters():
    girder = row(11, 0.62, y=1.15, way='odd').mark(6, 10, **LOCK)
    cradle = one(-0.6, 0.3).both() + row(3, 0.6, y=-0.55, way='middle')
    return cradle.move(-2.2).both() + girder + one(0, -0.7).mark(**CALENDAR)


def foghorns():
    horn = row(2, 0.6, x=-0.9, y=0.2, way='down') + column(2, 0.6, x=-1.8, y=0.2) + column(3, 0.65, x=-2.45, y=0.2, way='even')
    boom = column(3, 0.9, x=-3.9, y=0.2, way='middle').mark(-1, **LOCK)
    return horn.both() + boom.both() + one(0, 1.24).mark(**LOCK) + one(0, -0.85).mark(**BOX)


def ship_below():
    deck = row(13, 0.64, y=1.24, way=4).mark(-1, -3, **LOCK)
    hull = arc(9, 5.0, -0.2, y=-0.6, way='odd')
    return deck + hull + one(4.2, -0.85).mark(**BAGGAGE)


def tower():
    leg = column(4, 0.67, x=-1.2, y=0.2, way='edges')
    cable = stairs(5, 0.55, 0.38, x=-3.1, y=0.1, way='odd', turn=-30).mark(-1, **LOCK)
    return one(-0.5, 1.0, 90).both() + one(-0.5, -0.3, 90).both() + leg.both().mark(0, **stamp('Blue')).mark(-1, **LOCK) + cable.both() + one(4.3, 1.24).mark(**passport('Blue'))


def hangers():
    cable = arc(13, 7.4, -0.7, y=1.2, way='middle', follow=0.6)
    ropes = column(2, 0.6, x=-3.3, y=-0.1).mark(-1, **LOCK) + column(2, 0.5, x=-2.0, y=-0.35) + one(-0.7, -0.4)
    return cable.mark(0, **CLOCK) + ropes.both()


def headlights():
    car = row(2, 0.7, y=0.45, turn=90) + row(3, 0.6, y=-0.1, way='even')
    return car.move(-3.0, 0.75).mark(-1, **LOCK) + car.move(0, 0.1).mark(-1, **LOCK).mark(2, **SPOTLIGHT) + car.move(3.0, -0.65).mark(-1, **LOCK) + row(4, 0.6, x=-3.2, y=-0.85, way='middle') + row(4, 0.6, x=3.2, y=1.24, way='middle')


def truss():
    web = Figure(Card((i - 6) * 0.6, 0.2, 30 if i % 2 else -30) for i in order(13, 'odd'))
    chord = row(3, 2.4, y=1.0, turn=90) + row(3, 2.4, y=-0.6, turn=90)
    return chord + web.mark(7, 9, 12, **LOCK).mark(3, **SPOTLIGHT) + one(-4.3, -0.85).both()


def sails_below():
    boat = row(2, 0.6, y=-0.8, turn=70) + one(-0.25, -0.05, -12) + one(0.3, 0.15) + one(0.1, 0.75, -8)
    return boat.move(-3.5).mark(-1, **WINDY) + boat.move(-1.75, 0.4).mark(-1, **LOCK) + boat.mark(-1, **LOCK) + boat.move(1.75, 0.4).mark(-1, **LOCK) + boat.move(3.5).mark(-1, **WINDY)


def only_the_tops():
    fog = wave(15, 8.2, 0.25, 3.5, y=-0.7, way='odd', follow=0.4).mark(-4, **WINDY)
    top = column(2, 0.55, x=-0.4, y=0.45, way='down').both() + one(0, 1.24).mark(**LOCK)
    return top.move(-2.3).both() + fog.mark(-1, **LOCK)


def headlands():
    """The road leaves one hill and arrives at the other."""
    hill = pyramid(1, 2, 3, step=0.62, drop=0.5, x=-3.4, y=-0.35, way='odd').mark(-1, **LOCK)
    return hill.both() + row(9, 0.62, y=0.2, way='odd').mark(0, **stamp('Green')).mark(-2, **passport('Green')) + one(0, -0.85).mark(**BOX)


def moon_in_cables():
    moon = ring(8, 1.4, 1.3, y=0.55, way=4, follow=0.0).mark(0, **SPOTLIGHT)
    cable = along(curve((-4.1, 1.15), (-2.8, 0.0), (-1.2, -0.7), (-0.3, -0.85)), 8, way='odd', follow=0.5).mark(-1, **LOCK)
    return moon + cable.both().mark(-4, **FLIPPING)


def bridge():
    deck = row(11, 0.62, y=-0.85, way=4).mark(-2, **CALENDAR)
    pylon = column(3, 0.6, x=-2.3, y=0.6, way='down').mark(-1, **LOCK)
    side = stairs(2, 0.5, 0.4, x=-3.1, y=0.6, turn=-40, way='down')
    span = arc(7, 3.4, -0.55, y=0.95, way='middle', follow=0.6).mark(-1, **LOCK)
    return side.both() + span + pylon.both() + deck + one(4.3, 1.24).mark(**STORM)


LEVELS = {
    1: ('The Pier under the Bridge', pier),
    2: ('An Arch for the Old Fort', old_fort),
    3: ('The Foghorn', spinning_cable),
    4: ('Always Being Painted', painters),
    5: ('The Two Halves Meet', foghorns),
    6: ('The Net under the Deck', ship_below),
    7: ('The South Tower', tower),
    8: ('Ropes like a Harp', hangers),
    9: ('Headlights', headlights),
    10: ('Under the Road', truss),
    11: ('Walking into the Wind', sails_below),
    12: ('Only the Tops', only_the_tops),
    13: ('From Headland to Headland', headlands),
    14: ('The Moon in the Cables', moon_in_cables),
    15: ('The Fog Lifts', bridge),
}
