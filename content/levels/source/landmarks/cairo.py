"""The Great Pyramids: how they were built, what is inside, and all three."""
from figures import *
from marks import *


def hammer():
    handle = row(9, 0.62, x=1.4, y=0.2, way='odd').mark(-1, -2, -3, **CALENDAR)
    head = column(4, 0.68, x=-3.2, y=0.2, way='middle') + column(4, 0.68, x=-1.9, y=0.2, way='middle') + column(5, 0.5, x=-2.55, y=0.2).mark(-1, **COLOR)
    return handle + head


def sledge():
    stone = pyramid(4, 4, step=0.6, drop=0.6, x=-2.7, y=0.35, way='odd').mark(0, **stamp('Blue'))
    runner = row(4, 0.85, x=-2.6, y=-0.7, turn=90)
    hauler = one(0, -0.75, -20) + one(0.2, -0.1, -20) + one(0.42, 0.6, -15)
    return runner + stone + hauler.move(0.0) + hauler.move(1.25).mark(-1, **CALENDAR) + hauler.move(2.5) + hauler.move(3.7).mark(-1, **CALENDAR) + one(-0.8, 1.24).mark(**passport('Blue'))


def ramp():
    slope = stairs(12, 0.62, 0.16, x=-0.3, y=0.1, way=3)
    bricks = row(7, 0.62, x=2.0, y=-0.85, way='middle') + row(3, 0.62, x=3.2, y=-0.2, way='middle')
    return bricks + slope.mark(-1, -2, -3, **CALENDAR) + one(-1.6, 0.9, 14).mark(**BOX) + one(4.25, 1.0)


def stepped():
    """The first one stands; beside it they have begun again."""
    steps = pyramid(8, 6, 4, 2, step=0.62, drop=-0.62, x=-1.7, y=0.1, way='edges')
    again = pyramid(4, 2, step=0.62, drop=-0.6, x=3.1, y=-0.55, way='edges')
    return steps.mark(-1, -2, **CALENDAR) + again + one(2.9, 1.1).mark(**WINDY) + one(-4.3, 1.2)


def orion():
    def star(x, reach):
        return (one(x - reach, 0.2, 45) + one(x + reach, 0.2, 45) + one(x, 0.2 + reach, 45) + one(x, 0.2 - reach, 45)) + one(x, 0.2).mark(**CALENDAR)
    queens = column(3, 0.9, x=-4.25, y=0.2, way='even') + column(3, 0.9, x=4.25, y=0.2, way='even')
    return star(-2.3, 0.75).move(0, 0.2).mark(0, **stamp('Green')) + star(0.2, 0.7) + star(2.5, 0.6).move(0, -0.3) + queens + one(3.0, 1.24).mark(**passport('Green'))


def burial_chamber():
    vault = along([(-2.7, -0.85), (-2.1, 0.45), (-0.45, 1.15)], 7, way='odd', follow=0.3)
    sarcophagus = pyramid(3, 5, step=0.62, drop=0.65, y=-0.45, way='middle').mark(0, **stamp('Orange'))
    return sarcophagus + vault.mark(-1, **CALENDAR).both() + one(-4.2, -0.85).mark(**passport('Orange'))


def gallery():
    wall = stairs(6, 0.42, 0.4, x=-2.2, y=0.2, way='odd') + stairs(4, 0.42, 0.4, x=-3.7, y=-0.2, way='up')
    return wall.both().mark(0, **stamp('Violet')).mark(-1, -2, **CALENDAR) + column(3, 0.55, y=-0.3).mark(-1, **CALENDAR) + one(0, 1.24).mark(**passport('Violet'))


def chamber():
    roof = along([(-2.6, 0.55), (0, 1.2), (2.6, 0.55)], 9, way='odd', follow=0.7)
    walls = column(2, 0.55, x=-2.9, y=-0.55, way='down').both()
    coffin = row(5, 0.6, y=-0.8, way='odd').mark(0, **stamp('Blue')).mark(3, 4, **CALENDAR)
    return walls + roof + coffin + column(3, 0.6, x=-3.5, y=0.0).both() + one(1.95, -0.85).mark(**passport('Blue'))


def shafts():
    shaft = stairs(6, 0.55, 0.3, x=2.2, y=0.2, turn=-55)
    room = row(3, 0.6, y=-0.8, way='middle').mark(0, **stamp('Green')) + row(2, 0.6, y=-0.2)
    stars = one(-1.0, 1.1, 10) + one(0, 1.24) + one(1.0, 1.1, -10)
    return room + shaft.both() + one(-4.2, 1.2).both() + stars.mark(**CALENDAR) + row(2, 0.5, x=-3.6, y=-0.85) + one(3.8, -0.85).mark(**passport('Green'))


def queens():
    small = row(3, 0.6, y=-0.85, way='middle') + row(2, 0.76, y=-0.25)
    return (small.move(-2.8) + small.move(0, 0.9) + small.move(2.8)).mark(3, 8, 14, **CALENDAR) + row(3, 0.55, y=-0.99, turn=90, way='middle') + one(-4.25, 1.2).mark(**BAGGAGE) + one(4.25, 1.2)


def causeway():
    road = along([(-4.1, -0.85), (1.2, -0.5)], 11, way=3, follow=0.5).mark(2, **stamp('Blue'))
    goal = pyramid(4, 3, step=0.76, drop=-0.55, x=3.1, y=0.1).mark(1, **stamp('Orange'))
    return road.mark(-1, -3, **CALENDAR) + goal.mark(-2, **CALENDAR) + one(-3.7, 1.0).mark(**passport('Blue')) + one(-1.6, 1.2).mark(**passport('Orange'))


def capstone():
    tip = pyramid(5, 4, 3, 2, 1, step=0.62, drop=-0.42, y=0.0, way='edges').mark(-1, **CALENDAR)
    rays = one(-1.7, 1.05, 50) + one(-2.6, 1.2, 60)
    scaffold = column(3, 0.55, x=-3.9, y=-0.3, way='down').mark(-1, **CALENDAR)
    return tip + rays.both() + scaffold.both() + one(-2.7, -0.85).mark(**WINDY) + one(2.7, -0.85)


def mirage():
    peak = pyramid(5, 3, 1, step=0.62, drop=-0.45, y=0.78, way='edges')
    image = row(2, 0.62, y=-0.45) + one(0, -0.85)
    return (image.back() + peak.mark(-1, **CALENDAR)).move(-2.3).both().mark(2, **stamp('Violet')) + one(-4.3, -0.85).both() + one(0, 1.2).mark(**passport('Violet')) + one(0, -0.8).mark(**COLOR)


def light_show():
    beam = stairs(4, 0.5, 0.52, x=-3.3, y=0.1, turn=-42, way='odd')
    hill = pyramid(5, 4, 3, step=0.76, drop=-0.55, y=-0.25).mark(6, **stamp('Orange'))
    return hill.mark(-2, **CLOUD) + beam.mark(-1, **CALENDAR).both() + one(4.3, -0.85).mark(**passport('Orange'))


def giza():
    great = pyramid(4, 3, 2, step=0.76, drop=-0.6, y=0.0).mark(-1, **CALENDAR)
    second = pyramid(3, 2, step=0.76, drop=-0.6, y=-0.55).mark(-1, **CALENDAR)
    return second.move(-2.9).both() + great + one(-3.9, 1.2) + one(3.9, 1.2).mark(**WINDY) + one(-2.0, 1.24).mark(**BAGGAGE)


LEVELS = {
    1: ("The Mason's Hammer", hammer),
    2: ('Heave!', sledge),
    3: ('The Long Ramp', ramp),
    4: ('A First Try, in Steps', stepped),
    5: ('Three Stars in a Belt', orion),
    6: ('The Burial Chamber', burial_chamber),
    7: ('The Grand Gallery', gallery),
    8: ("The King's Chamber", chamber),
    9: ('Shafts to the Stars', shafts),
    10: ('Three for the Queens', queens),
    11: ('The Causeway', causeway),
    12: ('The Last Stone', capstone),
    13: ('A Mirage', mirage),
    14: ('Sound and Light', light_show),
    15: ('All Three', giza),
}
