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
    road = row(13, 0.64, y=-0.85, way='odd')
    lamp = column(2, 0.55, y=0.05, way='down') + one(0, 0.95, 45) + one(0, 1.2)
    return road.mark(-3, **BOX) + lamp.move(-3.6).mark(-1, **CLOUD).both() + lamp.move(-1.2).both()


def stairwell():
    flight = stairs(6, 0.55, 0.38, y=0.15, way='odd')
    return flight.move(-2.9).mark(-1, **CLOUD) + flight.mirror().move(0.3).mark(-1, **CLOUD).mark(3, **BOX) + flight.move(2.9, 0.05).without(0).mark(-1, **CLOUD) + row(2, 0.5, x=3.9, y=-0.85)


def umbrellas():
    """People wait below."""
    umbrella = column(2, 0.7, y=-0.5, way='down') + arc(5, 2.0, 0.55, y=0.1, way='odd')
    return umbrella.move(-2.9) + umbrella.move(0, 0.2) + umbrella.move(2.9) + one(-1.45, -0.85).mark(**BOX) + one(-1.45, 1.24).both().mark(**CLOUD)


def cogs():
    large = rosette(10, 1.0, x=-2.3, y=0.2, way='odd')
    small = rosette(6, 0.6, x=0.9, y=-0.15, way='odd')
    return large.mark(5, 7, **CLOUD) + small + rosette(6, 0.55, x=3.3, y=0.6, way='odd') + one(0.9, -0.15).mark(**BOX) + one(3.3, 0.6).mark(**CLOUD)


def pennies():
    """One more on the bob, and it gains a second."""
    rod = row(3, 0.9, y=1.38, turn=90, way='odd') + along([(0.1, 0.9), (1.1, 0.0)], 3, turn=90)
    penny = disc(0, -0.74, 2, 45)
    return rod + rosette(6, 0.35, x=1.6, y=-0.45).mark(-1, **BOX) + penny.move(-3.9) + penny.move(-2.5) + penny.move(-1.1) + one(3.7, 1.2).both().mark(**CLOUD)


def hands():
    dial = ring(17, 4.4, 2.04, y=0.2, way=4, follow=0.0)
    minute, hour = along([(0.3, 0.0), (1.2, 0.55)], 3, turn=90), along([(-0.45, 0.05), (-0.9, 0.4)], 2, turn=90)
    return dial.mark(-1, **BOX) + hour + minute + (one(-4.1, 1.24) + one(-3.6, -0.6) + one(3.9, 0.3)).mark(**CLOUD)


def behind_the_dial():
    dial = ring(12, 2.1, 2.05, y=0.2, way=3, follow=0.0)
    bulbs = column(3, 0.8, x=-2.5, y=0.2, way='even') + column(2, 0.8, x=-3.9, y=0.2)
    return dial.mark(-1, **BOX) + bulbs.mark(-1, **CLOUD).both().without(2, 3)


def bridge():
    """Seen from the tower, with a barge under it."""
    span = arc(13, 7.2, 1.2, y=-0.1, way='odd', follow=0.7).mark(7, 9, 12, **CLOUD)
    barge = row(7, 0.62, y=-0.85, way=3).mark(-1, **BOX)
    return span + barge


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
    """The square tower, the spire and the clock over one long front."""
    front = row(12, 0.62, y=-0.85, way='even')
    square = row(2, 0.62, x=-3.1, y=0.0) + row(2, 0.62, x=-3.1, y=0.6) + row(2, 1.1, x=-3.1, y=1.24).mark(**CLOUD)
    spire = one(0, 0.45, 45) + one(0, -0.1)
    clock = one(3.1, 1.1, 45) + one(3.1, -0.1) + one(3.1, 0.5).mark(**CLOUD)
    return square + spire + clock + front.mark(-3, **BOX)


def midnight():
    """The clock tower, and the sound that goes out from it."""
    tower = (column(4, 0.62, x=-0.34, y=0.08, way='down') + column(4, 0.62, x=0.34, y=0.08, way='down'))
    near = along(curve((-1.5, 1.1), (-1.85, 0.2), (-1.5, -0.7)), 4, way='edges', follow=0)
    far = along(curve((-2.9, 1.15), (-3.3, 0.2), (-2.9, -0.75)), 5, way='odd', follow=0)
    return tower + one(0, 1.2) + near.mark(-1, **BOX).both() + far.mark(-1, -2, **CLOUD).both()


LEVELS = {
    1: ('Outside the Railings', railings),
    2: ('Lamps on the Bridge', bridge_lamps),
    3: ('Three Hundred and Thirty-Four Steps', stairwell),
    4: ('Waiting for the Hour', umbrellas),
    5: ('Wheels within Wheels', cogs),
    6: ('Pennies on the Pendulum', pennies),
    7: ('Ten past Ten', hands),
    8: ('Behind the Dial', behind_the_dial),
    9: ('The Bridge Next Door', bridge),
    10: ('The Quarter Bells', quarter_bells),
    11: ('The Great Bell', great_bell),
    12: ('Starlings Make It Late', starlings),
    13: ('The Light on Top', lantern),
    14: ('The Whole Palace', palace),
    15: ('Bong!', midnight),
}
