"""The Harbour Lady: she came in crates, and many came past her with all their luggage."""
from figures import *
from marks import *


def luggage(count):
    """On the quay, at the edges of the table."""
    return Figure((one(-4.34, -0.85) + one(4.34, -0.85) + one(-4.34, 1.24)).mark(**BAGGAGE).cards[:count])


def papers():
    return one(4.34, 1.24).mark(**passport('Green'))


def island_ferry():
    hull = arc(11, 6.0, -0.25, y=-0.55, way='edges').mark(0, **stamp('Green'))
    decks = row(7, 0.62, y=0.15, way='edges') + row(3, 0.6, y=0.9, way='middle')
    return hull + decks + luggage(3) + papers()


def star_base():
    point = one(-0.3, 0, 45) + one(-0.75, 0, 45)
    wall = ring(12, 3.2, 1.7, y=0.2, way=3, follow=0.0).mark(1, **stamp('Green'))
    return point.move(-1.9, 0.2).both() + point.move(-1.4, 1.05).both().without(2, 3) + point.move(-1.4, -0.65).both().without(2, 3) + wall + luggage(2) + papers()


def crates():
    crate = row(2, 0.6, y=-0.3) + row(2, 0.6, y=0.3) + one(0, 0)
    return crate.move(-2.8, -0.5).both() + crate.move(-1.0, 0.8).both() + row(3, 0.6, y=-0.85, way='middle').mark(-1, **BOX) + luggage(3)


def sandals():
    foot = row(6, 0.6, x=-1.9, y=-0.75, way=3) + stairs(3, 0.3, -0.55, x=-0.9, y=0.55, turn=15, way='down')
    return foot.both() + one(0, 1.24).mark(**BOX) + luggage(2)


def broken_chain():
    link = ring(6, 1.2, 1.0, way='up', follow=0.0)
    return link.move(-2.8, 0.6) + link.move(-1.1, -0.3) + link.move(1.1, -0.3).mark(-1, **COLOR) + link.move(2.8, 0.6) + one(0, 1.2, 30) + luggage(3)


def iron_skeleton():
    mast = column(4, 0.66, y=0.2, way='edges').mark(-1, **BOX)
    brace = stairs(4, 0.6, 0.2, x=-1.7, y=0.85, turn=-65) + stairs(4, 0.6, -0.2, x=-1.7, y=-0.45, turn=65, way='down')
    return brace.both() + mast + one(-3.4, 0.2).both() + luggage(2)


def robe():
    def fold(x):
        return column(4, 0.62, x=x * 0.75, y=0.2, way='down').turn(x * 6, x * 0.75, 1.2).back()
    return fold(-3.0) + fold(-1.5) + fold(0).mark(-1, **BOX) + fold(1.5) + fold(3.0) + luggage(3) + one(4.34, 1.24)


def tablet():
    slab = (row(7, 0.62, y=0.75, way='odd') + row(7, 0.62, y=-0.4, way='odd')).turn(8, 0, 0.2)
    fingers = column(3, 0.6, x=3.0, y=0.4).mark(-1, **CLOUD)
    return slab + fingers + luggage(2)


def double_stair():
    def flight(x):
        return stairs(4, 0.3, 0.55, x=x, y=0.2, way='down').back()
    return flight(-2.8).mark(2, **stamp('Green')) + flight(-1.4).mirror(-1.4) + flight(0) + flight(1.4).mirror(1.4) + flight(2.8) + luggage(3) + papers()


def crown_windows():
    def ray(x, lean):
        return column(4, 0.55, x=x, y=0.1, way='down').turn(lean, x, -0.75)
    return (ray(-2.3, 22) + ray(-1.15, 11)).both() + ray(0, 0).mark(2, **stamp('Green')) + luggage(3) + papers()


def torch():
    flame = row(2, 0.6, y=0.65) + one(0.1, 1.2, -15).mark(**COLOR)
    balcony = row(9, 0.62, y=-0.15, way=3).mark(-1, **COLOR)
    return row(3, 0.5, y=-0.85, way='middle') + flame + balcony + row(2, 0.5, x=-2.6, y=1.15, turn=30).both() + luggage(3)


def steerage():
    hull = arc(11, 6.2, -0.25, y=-0.6, way='middle').mark(0, **stamp('Green'))
    crowd = row(9, 0.62, y=0.1, way='odd')
    return hull + crowd + luggage(3) + papers()


def registry_hall():
    vault = arc(11, 6.2, 0.6, y=0.6, way=3, follow=0.6).mark(1, **stamp('Green'))
    benches = row(9, 0.62, y=-0.85, way=4).mark(-2, **COLOR)
    return vault + benches + luggage(2) + papers()


def fireboats():
    jet = arc(6, 2.6, 0.9, x=-1.9, y=0.25, way=3, follow=0.4)
    boat = arc(7, 3.4, -0.2, y=-0.6, way=3).mark(0, **stamp('Green'))
    return jet.both().mark(-1, **CLOUD) + boat + luggage(2) + papers()


def lady():
    plinth = row(9, 0.62, y=-0.85, way=4).mark(1, **stamp('Green'))
    figure = one(0.85, 0.1, -20) + row(2, 0.6, y=-0.1) + one(-0.45, 1.1, 35).both() + one(0, 0.6)
    arm = one(-1.0, 0.25, 35) + one(-1.65, 1.0, 15)
    return arm + figure + plinth + row(2, 0.5, x=2.9, y=1.0).mark(1, **CLOUD) + luggage(3) + papers()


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
    11: ('The Torch', torch),
    12: ('Everybody on Deck', steerage),
    13: ('The Next Island', registry_hall),
    14: ('Fireboats Salute', fireboats),
    15: ('Welcome', lady),
}
