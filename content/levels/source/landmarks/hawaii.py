"""The Sleeping Crater: from the gate at its foot, up its stairs, to the night when it wakes."""
from figures import *
from marks import *


def cones():
    cone = pyramid(3, 2, step=0.6, drop=-0.55, y=-0.55) + one(0, 0.3) + one(0.15, 1.15, -12).mark(**WINDY)
    return cone.move(-3.0) + cone + cone.move(3.0) + row(2, 3.0, y=-0.85) + one(-4.3, 0.6).mark(**BOX)


def zigzag():
    path = along([(-4.1, -0.85), (-1.6, -0.7), (-3.0, 0.9), (0.2, 1.1), (-0.2, -0.5), (2.4, -0.4), (3.9, 1.1)], 24, way=4, follow=0)
    return path.mark(5, **stamp('Green')).mark(-1, -3, **WINDY) + one(4.2, -0.85).mark(**passport('Green'))


def tunnel():
    vault = arc(11, 4.2, 1.75, y=-0.65, way='odd')
    rock = pyramid(3, 2, 1, step=0.55, drop=-0.55, x=-3.6, y=-0.3)
    return rock.mark(-1, **WINDY).both() + vault.mark(8, **WINDY) + one(0, -0.8).mark(**BOX)


def stairway():
    flight = stairs(11, 0.66, 0.19, x=0.2, y=0.28, way='odd')
    ground = row(7, 0.62, x=2.3, y=-0.85, way='middle')
    return ground + row(3, 0.62, x=3.3, y=-0.2) + flight.mark(-1, -3, **WINDY) + disc(-3.3, 1.1, 2) + one(-4.2, -0.85).mark(**BAGGAGE)


def from_above():
    rim = ring(24, 6.2, 2.05, y=0.2, way=4, follow=0.0).mark(0, **stamp('Orange')).mark(-1, -3, -4, **WINDY)
    return rim + one(0, 0.2).mark(**passport('Orange')) + one(-4.25, 0.2).both()


def ferns():
    frond = along(curve((0, -0.85), (-0.25, 0.1), (0.05, 1.0), (0.8, 1.15), (1.0, 0.5)), 7, follow=0.2)
    shoot = one(0, -0.85) + one(0.1, -0.3, -15)
    return frond.move(-3.9).mark(-1, **WINDY).both() + frond.move(-1.7) + shoot.move(-2.6).both() + column(4, 0.55, x=0.6, y=0.0).mark(-1, **COLOR) + one(1.6, -0.8)


def grass():
    blade = one(0, -0.3) + one(0.2, 0.35, -15) + one(-0.05, 1.05, 12)
    ground = row(12, 0.66, y=-0.85, way='edges')
    return ground + blade.move(-3.0).mark(2, **WINDY) + blade.move(-1.0, -0.1) + blade.move(1.0, 0.1).mark(2, **WINDY) + blade.move(3.0).mark(2, **WINDY) + one(4.3, 0.2).mark(**BOX)


def silverswords():
    plant = fan(6, 150, 0.95, y=-0.75, way='odd').move(-2.6)
    stalk = column(2, 0.35, x=-2.6, y=1.07, way='down').mark(-1, **WINDY)
    return plant.both().mark(0, **stamp('Violet')) + stalk.both() + column(4, 0.5, y=-0.1).mark(-1, **passport('Violet')) + one(-4.25, 1.2).both()


def lookout():
    roof = row(5, 0.9, y=1.3, turn=90, way='middle')
    wall = row(11, 0.62, y=-0.7, way='odd')
    return roof + wall + row(3, 1.3, y=0.65).mark(**WINDY) + one(-3.9, 0.7).mark(**COLOR)


def lava_tube():
    """One ring in the other, down to the light at the far end."""
    near = ring(16, 6.6, 2.05, y=0.2, way=5, follow=0.0).mark(-1, -3, **WINDY)
    far = ring(8, 2.9, 0.9, y=0.2, way='odd', follow=0.0).mark(-1, **WINDY)
    return near + far + one(0, 0.2).mark(**BAGGAGE)


def cairns():
    """Flat stones, the broadest below."""
    cairn = row(3, 0.8, y=-0.95, turn=90) + row(3, 0.5, y=-0.45, way='middle') + row(2, 0.5, y=0.15) + one(0, 0.75)
    heaps = cairn.move(-2.6).mark(3, **stamp('Blue')).mark(-1, **WINDY) + cairn.mark(-1, **WINDY) + cairn.move(2.6).mark(4, **stamp('Green')).mark(-1, **WINDY)
    return heaps + one(-4.3, -0.85).mark(**passport('Blue')) + one(4.3, -0.85).mark(**passport('Green'))


def lava_meets_sea():
    flow = along(curve((-4.1, 1.2), (-2.6, 0.9), (-1.4, 0.0), (0.2, -0.5), (1.4, -0.8)), 12, way=4, follow=0.5)
    cliff = pyramid(2, 4, step=0.6, drop=0.55, x=-3.3, y=-0.55, way='down').mark(0, **stamp('Orange'))
    cloud = arc(5, 2.4, 0.5, x=2.2, y=0.55, way='even', follow=0.3).mark(2, 3, 4, **WINDY)
    return cliff + flow + row(3, 0.62, x=3.0, y=-0.85) + cloud + one(-0.2, 1.2).mark(**passport('Orange'))


def ship():
    hull = arc(13, 7.6, -1.5, y=0.7, way='odd', follow=0.6).mark(0, **stamp('Blue'))
    deck = row(7, 0.6, y=0.35, way='middle')
    return hull + deck.mark(-1, **COLOR) + row(2, 2.6, y=1.0).mark(**WINDY) + one(-4.2, -0.85).mark(**passport('Blue')) + one(4.2, -0.85)


def profile():
    ridge = along([(-4.2, -0.8), (-2.4, 0.0), (-0.6, 0.15), (1.4, 0.3), (2.5, 1.15), (4.1, -0.7)], 16, way=4, follow=0.4)
    foot = row(9, 0.64, x=0.4, y=-0.85, way='middle').mark(0, **stamp('Green'))
    return foot + one(2.4, -0.1) + ridge + row(2, 1.1, x=-1.2, y=1.24).mark(**WINDY) + one(-3.9, 1.1).mark(**passport('Green')) + one(4.25, 1.2).mark(**BAGGAGE)


def eruption():
    """The mountain, the lava on its slopes, and the fire above."""
    slope = along([(-3.4, -0.85), (-2.1, -0.45), (-0.9, 0.15)], 5, way='odd', follow=0.6)
    fire = one(-0.75, 0.9, 35).both() + one(0, 1.1)
    core = row(5, 0.7, y=-0.85, way='edges').mark(0, **stamp('Orange')) + row(3, 0.66, y=-0.3, way='even') + one(0, 0.25)
    return core + slope.both() + fire.mark(**WINDY) + one(-3.6, 0.9).mark(**passport('Orange')) + one(3.6, 0.9).mark(**BOX)


LEVELS = {
    1: ('Little Cones', cones),
    2: ('The Zigzag Path', zigzag),
    3: ('The Tunnel', tunnel),
    4: ('Ninety-Nine Steps', stairway),
    5: ('The Rim from Above', from_above),
    6: ('Ferns Come First', ferns),
    7: ('Grass in the Wind', grass),
    8: ('Silverswords', silverswords),
    9: ('The Lookout', lookout),
    10: ('Through the Lava Tube', lava_tube),
    11: ('Three Cairns', cairns),
    12: ('Where the Island Grows', lava_meets_sea),
    13: ('A Ship off the Coast', ship),
    14: ('Seen from the Beach', profile),
    15: ('It Was Only Sleeping', eruption),
}
