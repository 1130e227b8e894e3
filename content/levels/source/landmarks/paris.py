"""The Iron Tower, from its four feet to its beacon."""
from figures import *
from marks import *


def four_feet():
    foot = row(2, 0.76, y=-0.85) + one(0.05, -0.3, -8) + one(0.2, 0.3, -12) + one(0.38, 0.9, -16)
    return foot.move(-3.7).both() + foot.move(-1.5).both() + one(0, 1.2).move(-2.25).both()


def great_bow():
    leg = stairs(4, 0.3, 0.55, x=-3.7, y=0.0, way='down', turn=-20)
    return row(6, 1.0, y=1.38, turn=90, way='edges') + arc(11, 5.2, 1.5, y=-0.7, way='odd') + leg.both() + row(2, 4.6, y=1.2)


def rivets():
    plate = row(2, 0.74, y=0.52) + row(2, 0.74, y=-0.52) + one(0, 0)
    girder = row(2, 1.04, x=-2.2, y=0.2, turn=90)
    return girder.both() + plate.move(-3.6, 0.2).both() + plate.move(0, 0.2) + row(2, 4.4, y=0.65) + row(2, 4.4, y=-0.3)


def braces():
    cross = one(-0.5, 0.85, 38) + one(0.5, 0.85, -38) + one(-0.5, -0.45, -38) + one(0.5, -0.45, 38) + one(0, 0.2)
    post = column(3, 0.95, y=0.2, way='edges')
    return cross.move(-2.9) + cross + cross.move(2.9) + post.move(-1.45).both()


def stairs_or_lift():
    flight = wave(17, 6.3, 1.7, 1.5, x=-1.1, y=0.2, start=0.25, way=3, follow=0)
    lift = row(2, 0.74, x=3.65, y=-0.8) + row(2, 0.74, x=3.65, y=0.05) + one(3.3, 0.85, -55) + one(4.0, 0.85, 55) + one(3.65, -0.4)
    return flight + lift


def lifts():
    rail = stairs(6, 0.62, 0.33, x=-2.3, y=0.0, turn=-62)
    cabin = row(2, 0.6)
    cabins = cabin.move(-3.7, 0.1) + cabin.move(-1.9, 1.1)
    return (rail + cabins).both() + column(3, 0.5, y=-0.35)


def breakfast():
    croissant = fan(7, 170, 0.85, y=0.0, way=3)
    return croissant.move(-2.9, 0.3) + croissant.flip(0.2).move(0, -0.3) + croissant.move(2.9, 0.3) + row(2, 5.8, y=-0.8)


def from_above():
    leg = stairs(4, 0.5, 0.2, x=-1.55, y=-0.45, way='down')
    legs = leg.both() + leg.flip(0.2).both()
    lawn = column(3, 0.9, x=-3.9, y=0.2, way='edges')
    return legs + disc(0, 0.2, 2) + lawn.both()


def diamonds():
    diamond = one(0, -0.65) + one(-0.5, -0.2, 25) + one(0.5, -0.2, -25)
    return row(8, 1.05, y=0.5, turn=90) + diamond.back().move(-3.15).both() + diamond.back().move(-1.05).both() + row(4, 2.1, y=1.15)


def gallery():
    pillars = row(7, 1.3, y=-0.85) + row(7, 1.3, y=-0.25)
    return pillars + row(6, 1.3, y=0.45, turn=90) + row(6, 1.3, y=1.1)


def telescopes():
    stand = one(-0.3, -0.75, -18) + one(0.3, -0.75, 18) + one(0, -0.1)
    tube = stairs(3, 0.7, 0.33, y=0.75, turn=-62, way='edges')
    glass = stand + tube
    return glass.move(-3.2) + glass.move(-0.6) + glass.move(2.0) + column(4, 0.68, x=4.2, y=0.2, way='odd')


def icicles():
    beam = row(8, 1.05, y=1.38, turn=90)
    icicle = lambda x, n: column(n, 0.5, x=x, y=1.0 - 0.25 * (n - 1))
    return beam + (icicle(-3.7, 1) + icicle(-2.63, 3) + icicle(-1.58, 2) + icicle(-0.53, 4)).both()


def beacon():
    lamp = row(3, 0.74, y=-0.85) + row(2, 0.74, y=-0.3) + one(0, 0.3) + one(0, 1.0)
    beam = stairs(5, -0.62, 0.05, x=-2.6, y=1.1, way='odd') + stairs(4, -0.62, -0.22, x=-2.9, y=-0.45, way='edges')
    return beam.both() + lamp


def sparkles():
    star = one(-0.42, 0.3, 45) + one(0.42, 0.3, -45) + one(-0.42, -0.3, -45) + one(0.42, -0.3, 45) + one(0, 0)
    stars = star.move(-3.5, 0.7) + star.move(-1.17, -0.3) + star.move(1.17, 0.7) + star.move(3.5, -0.3)
    return stars + one(-1.17, 1.25) + one(1.17, -0.85)


def iron_lady():
    leg = stairs(3, 0.24, 0.36, x=-0.85, y=-0.45, way='down', turn=-24)
    tower = row(2, 0.5, y=0.3) + one(0, 0.75) + one(0, 1.25) + leg.both()
    garden = row(4, 0.7, x=-3.25, y=-0.85) + row(2, 1.4, x=-3.25, y=-0.45)
    cloud = row(3, 0.6, x=-2.7, y=1.15, way='middle')
    return garden.both() + cloud.both() + tower


LEVELS = {
    1: ('Four Feet', four_feet),
    2: ('The Great Bow', great_bow),
    3: ('Rivets', rivets),
    4: ('Cross Braces', braces),
    5: ('Stairs or Lift?', stairs_or_lift),
    6: ('Two Lifts', lifts),
    7: ('Croissants on the First Floor', breakfast),
    8: ('As the Pigeons See It', from_above),
    9: ('Diamonds in the Iron', diamonds),
    10: ('The Gallery', gallery),
    11: ('Telescopes', telescopes),
    12: ('Icicles on the Iron', icicles),
    13: ('The Beacon', beacon),
    14: ('Sparkles on the Hour', sparkles),
    15: ('The Iron Lady', iron_lady),
}
