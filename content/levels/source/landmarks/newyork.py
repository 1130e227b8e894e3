"""The Harbour Lady: she came in crates, and many came past her with all their luggage."""
from figures import *
from marks import *


def luggage(*places):
    """Set down where there is room, mostly on the quay."""
    return Figure(Card(*place) for place in places).mark(**BAGGAGE)


def papers(x, y):
    return one(x, y).mark(**passport('Green'))


def island_ferry():
    hull = row(9, 0.66, y=-0.8, way='odd').mark(0, **stamp('Green')) + one(-3.3, -0.5, 35) + one(3.3, -0.5, -35)
    cabin = row(5, 0.62, x=0.3, y=0.1, way='odd') + row(3, 0.62, x=0.3, y=0.65, way='even')
    funnel = one(0.65, 1.2, -8) + one(-0.05, 1.2, -8)
    return hull + cabin + funnel + papers(-2.6, 0.6)


def star_base():
    star = ring(14, 6.2, 1.4, y=0.2, way='odd', turn=45).mark(1, **stamp('Green'))
    return star + row(5, 0.62, y=0.2, way='odd') + papers(0, 1.24)


def crates():
    crate = row(2, 0.6, y=-0.3) + row(2, 0.6, y=0.3) + one(0, 0)
    stack = crate.move(-3.0, -0.5).both() + crate.move(-1.2, 0.75).both()
    return stack + row(3, 0.6, y=-0.85, way='middle').mark(-1, **BOX) + luggage((-3.0, 1.1), (3.0, 1.1), (0, 1.15))


def sandals():
    foot = row(7, 0.6, x=-2.2, y=-0.75, way=3) + stairs(3, 0.3, -0.55, x=-0.9, y=0.55, turn=15, way='down')
    return foot.both() + one(0, 1.24).mark(**BOX) + luggage((-2.9, 0.4), (2.9, 0.4))


def broken_chain():
    link = ring(6, 1.2, 1.0, way='up', follow=0.0)
    chain = link.move(-2.75, 0.7) + link.move(-1.0, -0.3) + link.move(1.3, -0.3).mark(-1, **COLOR) + link.move(3.05, 0.7)
    return chain + luggage((-2.85, -0.85), (3.15, -0.85), (0.15, 1.1))


def iron_skeleton():
    mast = column(4, 0.66, y=0.2, way='edges').mark(-1, **BOX)
    brace = stairs(4, 0.6, 0.2, x=-1.7, y=0.85, turn=-65) + stairs(4, 0.6, -0.2, x=-1.7, y=-0.45, turn=65, way='down')
    return brace.both() + mast + one(-3.4, 0.2).both() + luggage((-4.3, -0.85), (4.3, -0.85))


def robe():
    def fold(x):
        return column(4, 0.62, x=x * 0.75, y=0.2, way='down').turn(x * 6, x * 0.75, 1.2).back()
    return fold(-3.0) + fold(-1.5) + fold(0).mark(-1, **BOX) + fold(1.5) + fold(3.0) + luggage((-4.3, 1.24), (4.3, 1.24), (4.3, 0.2))


def tablet():
    slab = (row(7, 0.62, y=0.75, way='odd') + row(7, 0.62, y=-0.4, way='odd')).turn(8, 0, 0.2)
    fingers = column(3, 0.6, x=3.0, y=0.4).mark(-1, **CLOUD)
    return slab + fingers + luggage((-3.2, 0.9), (-4.0, 0.9))


def double_stair():
    def flight(x):
        return stairs(4, 0.3, 0.55, x=x, y=0.2, way='down').back()
    return (flight(-2.8).mark(2, **stamp('Green')) + flight(-1.4).mirror(-1.4) + flight(0) + flight(1.4).mirror(1.4) + flight(2.8)
            + papers(4.3, 1.24))


def crown_windows():
    def ray(x, lean):
        return column(3, 0.5, x=x, y=0.5, way='down').turn(lean, x, -0.75)
    band = row(9, 0.62, y=-0.84, way='middle').mark(0, **stamp('Green'))
    return band + (ray(-2.4, 24) + ray(-1.2, 12)).both() + ray(0, 0) + luggage((-4.0, -0.5), (4.0, -0.5), (4.3, 0.55)) + papers(-4.3, 0.55)


def tug():
    funnel = row(2, 0.6, y=0.65) + one(0.1, 1.2, -15).mark(**COLOR)
    deck = row(9, 0.62, y=-0.15, way=3).mark(-1, **COLOR)
    return row(3, 0.5, y=-0.85, way='middle') + funnel + deck + row(2, 0.5, x=-2.6, y=1.15, turn=30).both() + luggage((1.6, -0.85), (-3.7, -0.3))


def steerage():
    def person(x, size=1.0):
        return one(x, 0.05 * size) + one(x, 0.85 * size, 45)
    rail = row(13, 0.66, y=-0.84, way=5).mark(0, **stamp('Green'))
    tall = row(2, 0.6, x=0.33, y=0.05) + one(0.33, 0.6) + one(0.33, 1.08, 45)
    return rail + person(-3.2) + person(-1.2, 0.8) + tall + person(2.6, 0.9) + luggage((-2.2, 0.3), (1.6, 0.3)) + papers(-4.2, 0.4)


def registry_hall():
    tower = column(3, 0.5, x=-1.9, y=0.25, way='down')
    hall = row(4, 0.6, y=0.05, way='odd') + row(3, 0.6, y=0.6, way='even').mark(1, **COLOR)
    shore = arc(11, 7.2, -0.12, y=-0.85, way='odd').mark(0, **stamp('Green'))
    return shore + hall + tower.both() + tower.move(-1.1, -0.1).both() + luggage((-4.0, 0.4), (4.0, 0.4)) + papers(0, 1.24)


def fireboats():
    jet = arc(6, 2.6, 0.9, x=-1.9, y=0.25, way=3, follow=0.4)
    boat = arc(7, 3.4, -0.2, y=-0.6, way=3).mark(0, **stamp('Green'))
    return jet.both().mark(-1, **CLOUD) + boat + papers(0, 1.0)


def lady():
    plinth = row(5, 0.66, y=-0.85, way='middle').mark(0, **stamp('Green'))
    robe = row(3, 0.5, y=-0.15, way='middle') + row(2, 0.5, y=0.25)
    crown = fan(5, 120, 0.8, y=0.42, way='edges') + one(0, 0.4)
    arm = along([(-0.8, 0.3), (-2.0, 0.95)], 3, turn=90) + one(-2.45, 1.1)
    waves = wave(4, 1.8, 0.15, 1, x=-3.3, y=-0.85)
    return waves.both() + plinth + robe + arm + crown + one(1.15, 0.05, -25).mark(**CLOUD) + luggage((2.3, 0.3), (3.1, 0.3), (3.9, 0.3)) + papers(-3.5, 0.4)


LEVELS = {
    1: ('The Boat to the Island', island_ferry),
    2: ('She Stands on a Star', star_base),
    3: ('In Two Hundred Crates', crates),
    4: ('Very Large Sandals', sandals),
    5: ('The Broken Chain', broken_chain),
    6: ('Bones of Iron', iron_skeleton),
    7: ('Folds of Copper', robe),
    8: ('The Tablet', tablet),
    9: ('One Stair Up, One Down', double_stair),
    10: ('Inside the Crown', crown_windows),
    11: ('The Tug Brings Her In', tug),
    12: ('Everybody on Deck', steerage),
    13: ('The Next Island', registry_hall),
    14: ('Fireboats Salute', fireboats),
    15: ('Welcome', lady),
}
