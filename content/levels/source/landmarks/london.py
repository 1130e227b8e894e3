"""Under the Big Clock: up its stairs, through its works and out to the bell, in the usual weather."""
from figures import *
from marks import *


def railings():
    spike = column(2, 0.6, y=-0.55, way='down') + one(0, 0.4, 45)
    fence = Figure()
    for x in (-3.6, -2.16, -0.72, 0.72, 2.16, 3.6):
        fence += spike.move(x)
    return row(5, 1.44, y=-0.6, turn=90) + fence.mark(2, 8, 14, **CLOUD) + one(0, 1.24).mark(**BOX)


def bridge_lamps():
    arches = arc(5, 2.2, 0.4, y=-0.8, way='odd', follow=0.8)
    lamp = one(0, 0.35) + row(3, 0.45, y=1.0, way='middle').mark(-1, **CLOUD)
    return arches.move(-2.9).both() + arches.mark(-1, **BOX) + lamp.move(-1.45).both()


def stairwell():
    flight = stairs(6, 0.55, 0.38, y=0.15, way='odd')
    return flight.move(-2.9).mark(-1, **CLOUD) + flight.mirror().move(0.3).mark(-1, **CLOUD).mark(3, **BOX) + flight.move(2.9, 0.05).without(0).mark(-1, **CLOUD) + row(2, 0.5, x=3.9, y=-0.85)


def weights():
    weight = column(2, 0.55, y=0.95) + row(2, 0.5, y=0.05) + one(0, -0.45)
    return weight.move(-3.3).mark(-1, **CLOUD).both() + weight.move(-1.1, -0.35).without(0).both() + row(3, 0.6, y=1.3, turn=90, way='middle') + one(0, -0.85).mark(**BOX) + one(-2.2, 1.24).both()


def cogs():
    large = rosette(10, 1.0, x=-2.3, y=0.2, way='odd')
    small = rosette(6, 0.6, x=0.9, y=-0.15, way='odd')
    return large.mark(5, 7, **CLOUD) + small + rosette(6, 0.55, x=3.3, y=0.6, way='odd') + one(0.9, -0.15).mark(**BOX) + one(3.3, 0.6).mark(**CLOUD)


def pennies():
    bob = row(5, 0.6, y=-0.75, way='even')
    rod = column(3, 0.6, y=0.6, way='down').mark(-1, **BOX)
    pile = column(2, 0.3, y=-0.7, way='down', turn=90) + one(0, 0.1)
    return rod + bob + pile.move(-3.8).mark(-1, **CLOUD).both() + pile.move(-2.5, 0.5).both()


def hands():
    minute = stairs(7, 0.6, 0.16, x=2.2, y=0.55, way='odd', turn=15).mark(4, 6, **CLOUD)
    hour = stairs(5, 0.55, -0.25, x=-1.7, y=0.6, way='odd', turn=-25).mark(3, **CLOUD)
    numerals = row(9, 0.62, y=-0.85, way=3).mark(-2, **BOX)
    return numerals + minute + hour + one(-4.2, -0.3, 20)


def behind_the_dial():
    dial = ring(12, 2.1, 2.05, y=0.2, way=3, follow=0.0)
    bulbs = column(3, 0.8, x=-2.5, y=0.2, way='even') + column(2, 0.8, x=-3.9, y=0.2)
    return dial.mark(-1, **BOX) + bulbs.mark(-1, **CLOUD).both().without(2, 3)


def cleaners():
    rim = arc(13, 7.2, 1.2, y=-0.1, way='odd', follow=0.7).mark(7, 9, 12, **CLOUD)
    cradle = row(7, 0.62, y=-0.85, way=3).mark(-1, **BOX)
    return rim + cradle


def quarter_bells():
    bell = one(0, 0.5) + one(-0.3, -0.1, -20).both() + one(0, -0.5)
    beam = row(7, 0.92, y=1.35, turn=90, way='middle')
    return beam + (bell.turn(18, 0, 0.9).move(-3.0, 0.25) + bell.turn(-18, 0, 0.9).move(1.0, 0.25) + bell.turn(18, 0, 0.9).move(3.0, 0.25)).mark(3, 7, 11, **CLOUD) + bell.turn(-18, 0, 0.9).move(-1.0, 0.25) + one(-4.25, -0.85).mark(**BOX) + one(4.25, -0.85)


def great_bell():
    shoulder = along(curve((-2.3, -0.75), (-1.5, -0.1), (-1.2, 0.75), (-0.35, 1.2)), 7, way='odd', follow=0.3).mark(4, **CLOUD)
    hammer = row(2, 0.5, x=-3.8, y=0.9) + one(-3.8, 0.3).mark(**BOX)
    return row(5, 0.6, y=-0.85, way='even').mark(-2, **CLOUD) + shoulder.both() + hammer.both()


def starlings():
    hand = row(13, 0.62, y=-0.6, way=3).turn(4, 0, -0.6).mark(-2, **BOX)
    bird = one(-0.3, 0.0, 55) + one(0.1, 0.2).mark(**CLOUD)
    return hand + bird.move(-2.9, 0.5) + bird.move(-0.2, 0.65) + bird.move(2.5, 0.8) + row(2, 0.5, x=4.05, y=1.24)


def lantern():
    spire = pyramid(5, 3, step=0.62, drop=-0.65, y=-0.5, way='even') + row(2, 0.5, y=0.55) + one(0, 1.24).mark(**CLOUD)
    pinnacle = row(2, 0.5, y=-0.85) + one(0, -0.25) + one(0, 0.4)
    return spire + pinnacle.move(-2.6).mark(-1, **BOX).both() + column(2, 0.55, x=-4.0, y=-0.55, way='down').mark(-1, **CLOUD).both()


def palace():
    front = row(11, 0.62, x=-0.9, y=-0.85, way='odd').mark(8, **BOX)
    keep = row(2, 0.55, x=-3.6, y=-0.15) + row(3, 0.62, x=0.0, y=-0.2) + row(2, 0.75, x=-3.6, y=0.55).mark(**CLOUD)
    tower = column(4, 0.66, x=3.6, y=0.2, way='edges').mark(-1, **CLOUD)
    return keep + front + tower


def midnight():
    """The clock tower, and the sound that goes out from it."""
    tower = (column(4, 0.62, x=-0.34, y=0.08, way='down') + column(4, 0.62, x=0.34, y=0.08, way='down'))
    near = along(curve((-1.5, 1.1), (-1.85, 0.2), (-1.5, -0.7)), 4, way='edges', follow=0)
    far = along(curve((-2.9, 1.15), (-3.3, 0.2), (-2.9, -0.75)), 5, way='odd', follow=0)
    return tower + one(0, 1.2) + near.mark(-1, **BOX).both() + far.mark(-1, -2, **CLOUD).both()


LEVELS = {
    1: ('Outside the Railings', railings),
    2: ('Seen from the Bridge', bridge_lamps),
    3: ('Three Hundred and Thirty-Four Steps', stairwell),
    4: ('The Weights', weights),
    5: ('Wheels within Wheels', cogs),
    6: ('Pennies on the Pendulum', pennies),
    7: ('Ten past Ten', hands),
    8: ('Behind the Dial', behind_the_dial),
    9: ('Washing Its Face', cleaners),
    10: ('The Quarter Bells', quarter_bells),
    11: ('The Great Bell', great_bell),
    12: ('Starlings Make It Late', starlings),
    13: ('The Light on Top', lantern),
    14: ('The Whole Palace', palace),
    15: ('Bong!', midnight),
}
