"""The Old City Gate: its columns, its four horses, and those who must be through it before it shuts."""
from figures import *
from marks import *


def avenue():
    lime = one(0, -0.8) + one(-0.35, -0.1, 30).both() + one(0, 0.45)
    return lime.move(-3.6).mark(-1, **CLOCK).both() + lime.move(-1.8, 0.4).both() + lime.move(0, 0.75).mark(1, **CLOCK).mark(-1, **SUIT) + one(-1.0, -0.85).both()


def guardhouses():
    house = row(3, 0.8, y=-0.8) + row(4, 0.6, y=-0.05, way='middle') + one(-0.55, 0.65, -65).both() + one(0, 0.9).mark(**CLOCK)
    return house.move(-2.6).both() + column(4, 0.68, y=0.2, way='edges').mark(-1, **SUIT) + one(-4.3, 1.24).both()


def toll_bar():
    bar = stairs(9, 0.6, 0.2, x=0.4, y=0.4, way=3, turn=18).mark(0, **stamp('Blue')).mark(-1, -3, **CLOCK)
    box = row(2, 0.6, x=-3.7, y=-0.85) + row(2, 0.6, x=-3.7, y=-0.15) + one(-3.7, 0.6, 45)
    cart = row(4, 0.6, x=2.9, y=-0.6, way='edges').mark(0, **CLOCK)
    return box + one(-2.2, -0.85) + bar + cart + row(2, 0.55, x=0.3, y=-0.85) + one(-1.9, 1.24).mark(**passport('Blue'))


def keys():
    key = ring(6, 1.1, 1.0, x=-3.4, way='up', follow=0.0).without(0) + row(4, 0.62, x=-1.3, way='up') + one(-0.35, -0.5)
    return key.move(0, 0.7).mark(-1, **CLOCK) + key.turn(180).move(0, -0.3).mark(-1, **CLOCK) + row(2, 0.55, x=-3.2, y=-0.99, turn=90) + one(2.6, 1.24).mark(**SUIT) + one(4.2, 1.24) + one(-1.7, -0.85)


def six_columns():
    pillars = Figure()
    for x in (-3.5, -2.1, -0.7, 0.7, 2.1, 3.5):
        pillars += one(x, -0.95, 90) + column(3, 0.7, x=x, y=0.4, way='down')
    return pillars.mark(3, 10, 21, **CLOCK).mark(15, **SUIT)


def wheels():
    wheel = ring(9, 1.8, 1.8, x=-2.7, y=0.15, way=3, follow=0.0).mark(-1, **CLOCK)
    return row(5, 0.66, y=0.1, way='edges') + wheel.both() + one(0, 1.2).mark(**BOX)


def torches():
    torch = row(2, 0.4, y=-0.8) + one(0, -0.1) + one(-0.22, 1.1, 12).both() + one(0, 0.6)
    return torch.move(-3.3).turn(8, -3.3).mark(-1, **CLOCK).both() + torch.move(-1.1).mark(2, **CLOCK) + torch.move(1.1) + one(0, 1.24).mark(**WINDY) + one(-2.2, -0.85).both()


def frieze():
    band = row(11, 0.62, y=1.2, way='odd')
    figure = one(-0.25, -0.5, 15).both() + one(0, -0.7)
    return band + figure.move(-3.0).mark(-1, **CLOCK).both() + figure.move(-1.0).mark(-1, **BOX) + figure.move(1.0)


def standard():
    garland = ring(10, 2.0, 1.9, y=0.2, way=5, follow=0.2).mark(0, **stamp('Green')).mark(-1, **CLOCK)
    wing = stairs(5, 0.55, 0.2, x=2.9, y=0.75, turn=-15, way='odd').mark(-1, **CLOCK)
    return garland + wing.both() + row(2, 0.55, x=-3.0, y=-0.85).both() + one(4.3, -0.85).mark(**passport('Green'))


def mail_coach():
    coach = row(4, 0.6, x=-2.4, y=0.15, way='edges').mark(0, **CLOCK) + row(3, 0.6, x=-2.4, y=0.85, way='middle') + disc(-3.3, -0.7, 2) + disc(-1.5, -0.7, 2)
    horse = one(0.8, -0.7, -30) + one(2.5, -0.7, 35) + row(4, 0.55, x=1.6, y=0.0, way='edges').mark(0, **CLOCK) + one(2.85, 0.55, -25) + one(3.35, 1.0, 55).mark(**CLOCK)
    return row(2, 0.7, x=-0.4, y=0.1, turn=90) + coach + horse + one(-0.6, 1.2).mark(**CALENDAR) + one(4.3, -0.85)


def flags():
    flag = column(3, 0.66, y=-0.15, way='down') + wave(3, 1.2, 0.15, 1, x=0.6, y=1.1, follow=0.5)
    return flag.move(-4.0).mark(0, **CLOCK).mark(-1, **WINDY) + flag.move(-1.8, 0.0).mark(1, **CLOCK) + flag.move(0.4).mark(-1, **WINDY) + flag.move(2.6).mark(2, **CLOCK) + one(-2.9, -0.85) + one(1.5, -0.85)


def wall_opens():
    wall = row(4, 0.76, x=-3.1, y=-0.85) + row(3, 0.76, x=-3.1, y=-0.25).mark(0, **CLOCK)
    slab = one(-1.5, 0.85, 35) + one(-1.9, 1.05, -20)
    return wall.both() + slab.both() + column(2, 0.6, y=-0.5, way='down').mark(0, **CLOCK).mark(1, **COLOR)


def runners():
    arch = row(9, 0.62, y=1.24, way='middle') + column(3, 0.6, x=-2.9, y=0.0).both()
    runner = one(-0.3, -0.75, -30) + one(0.3, -0.75, 25) + one(0.05, -0.1, -10)
    return arch.mark(8, **SUIT) + runner.move(-1.55).mark(-1, **CLOCK) + runner + runner.move(1.55).mark(-1, **CLOCK) + one(-4.2, -0.85).mark(**BOX) + one(4.2, -0.85)


def fireworks():
    burst = rosette(5, 0.55, y=0.55, way='up') + one(0, 0.55)
    roofline = row(8, 0.62, y=-0.85, way='edges').mark(0, **stamp('Violet'))
    return roofline + burst.move(-3.3).mark(-1, **CLOCK).both() + burst.mark(-1, **COLOR) + one(-4.2, -0.85).mark(**passport('Violet')) + one(4.2, -0.85)


def gate():
    attic = row(7, 0.9, y=0.55, turn=90, way='odd').mark(0, 1, 2, **FLOWER)
    pillars = Figure()
    for x in (-3.0, -1.8, -0.6, 0.6, 1.8, 3.0):
        pillars += column(2, 0.6, x=x, y=-0.4)
    return attic + pillars.mark(1, 5, 11, **CLOCK) + one(0, 1.15).mark(**COLOR) + one(-4.25, -0.85).mark(**VINE) + one(4.25, -0.85)


LEVELS = {
    1: ('Under the Lime Trees', avenue),
    2: ('The Guardhouses', guardhouses),
    3: ('The Toll Bar', toll_bar),
    4: ('The Keys of the City', keys),
    5: ('Six Columns, Five Ways', six_columns),
    6: ('The Chariot from Behind', wheels),
    7: ('Four Torches', torches),
    8: ('Four in the Frieze', frieze),
    9: ('Wreath and Wings', standard),
    10: ('Just before It Shuts', mail_coach),
    11: ('Flags on the Square', flags),
    12: ('The Wall Opens', wall_opens),
    13: ('The Finishing Line', runners),
    14: ('Ten Seconds to Midnight', fireworks),
    15: ('Open to All', gate),
}
