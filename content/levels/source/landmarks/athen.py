"""Above the Olives: up through the grove and the gate to the temple on the rock."""
from figures import *
from marks import *


def grove():
    tree = one(0, -0.75, 10) + one(-0.5, -0.05, 45).both() + one(0, 0.3)
    return tree.move(-3.6).both().mark(-1, -2, **SUIT) + tree.move(-1.8, 0.85).both() + tree.mark(-1, **SUIT) + one(-1.8, -0.85).mark(**WINDY) + one(1.8, -0.85)


def steps():
    flight = pyramid(10, 8, 6, step=0.62, drop=-0.55, y=-0.3, way='edges')
    return flight + row(4, 0.9, y=0.95).mark(0, 3, **SUIT) + one(-4.1, 0.9).mark(**WINDY) + one(4.1, 0.9)


def gateway():
    wing = row(3, 0.6, x=-3.4, y=0.4, way='middle') + row(2, 1.2, x=-3.4, y=-0.45)
    lintel = row(7, 0.6, y=1.2, way='middle').mark(-1, **SUIT)
    post = column(3, 0.6, x=-1.4, y=-0.1).mark(-1, **SUIT)
    return wing.both() + lintel + post.both() + one(0, -0.8).mark(**BOX)


def drums():
    fallen = row(5, 0.55, x=-2.7, y=-0.8, turn=8) + stairs(4, 0.55, -0.2, x=2.6, y=-0.4, turn=-20, way='down')
    stumps = column(4, 0.55, x=-0.4, y=0.0, way='down') + column(3, 0.55, x=0.6, y=-0.3, way='down')
    return fallen.mark(4, 8, **SUIT) + stumps + disc(-3.5, 0.7, 2) + disc(-2.0, 0.9, 2).mark(1, **WINDY) + disc(3.3, 1.1, 2)


def capital():
    scroll = ring(8, 1.5, 1.4, x=-2.6, y=0.3, way=4, follow=0) + one(-2.6, 0.3).mark(**SUIT)
    return row(6, 0.6, y=1.2, way='edges') + row(3, 0.7, y=0.4) + row(3, 0.75, y=-0.4).mark(1, **SUIT) + scroll.both() + one(4.3, -0.85).mark(**BOX)


def maidens():
    maiden = row(2, 0.3, y=-0.8) + one(0, -0.15) + one(0, 0.55)
    porch = row(8, 0.92, y=1.3, turn=90, way='edges')
    return porch + maiden.move(-3.0).mark(-1, **SUIT).both() + maiden.move(-1.5).both() + maiden + one(4.25, -0.85).mark(**BAGGAGE)


def frieze():
    band = row(9, 0.92, y=1.3, turn=90, way='middle')
    rider = one(-0.55, -0.7, -30) + one(0.5, -0.7, 30) + row(2, 0.55, y=-0.15) + one(0.85, 0.3, -35) + one(-0.1, 0.45).mark(**SUIT)
    return band + rider.move(-3.2) + rider.move(-0.5) + rider.move(2.2) + one(4.25, -0.6).mark(**BAGGAGE)


def pediment():
    roof = along([(-4.1, -0.2), (0, 1.2), (4.1, -0.2)], 15, way=4, follow=1)
    base = row(9, 0.62, y=-0.85, way='odd').mark(0, **stamp('Blue')).mark(5, 8, **SUIT)
    return base + roof + one(4.2, 1.24).mark(**passport('Blue'))


def floor_plan():
    """A temple, and a round one beside it."""
    walls = row(8, 0.62, x=-1.6, y=1.24, way='middle') + row(8, 0.62, x=-1.6, y=-0.85, way='middle') + one(-4.1, 0.2) + one(0.9, 0.2)
    return walls + row(3, 0.85, x=-1.6, y=0.2).mark(**SUIT) + rosette(8, 0.95, x=3.1, y=0.2) + one(3.1, 0.2).mark(**CLOUD)


def victory():
    wing = fan(6, 70, 1.9, x=-0.7, y=-0.6, lean=48, way=3)
    robe = row(3, 0.45, y=-0.8, way='middle') + row(2, 0.35, y=-0.1) + one(0, 0.6) + one(0, 1.24).mark(**WINDY)
    return wing.mark(-1, **SUIT).both() + robe + column(2, 0.5, x=-4.1, y=-0.6).both().mark(-1, **SUIT)


def crane():
    jib = stairs(8, 0.55, 0.26, x=-1.7, y=0.25, way=4, turn=-20)
    hook = column(2, 0.55, x=0.85, y=0.9) + one(0.85, -0.05).mark(**BOX)
    pillars = column(4, 0.6, x=2.3, y=0.1, way='down') + column(3, 0.6, x=3.3, y=-0.2, way='down') + column(2, 0.6, x=4.25, y=-0.5, way='down')
    return row(3, 0.6, x=-3.5, y=-0.85) + jib + hook + pillars.mark(3, 6, 8, **SUIT) + one(-1.2, -0.85).mark(**BIG_BOX)


def theatre():
    seats = arc(9, 4.6, 0.4, y=0.8, way='middle', follow=0.5) + arc(6, 3.2, 0.1, y=0.25, way='edges', follow=0.3)
    actor = one(-0.5, -0.75, -30).both() + one(0, -0.4)
    wall = row(3, 0.58, x=-3.5, y=-0.85, way='middle')
    return seats + actor + wall.both().mark(-1, -2, **SUIT) + one(-3.9, 0.9).mark(**SUIT) + one(3.9, 0.9).mark(**BOX)


def shield():
    """The spear leans behind the shield."""
    spear = along([(-3.4, -0.7), (2.8, 0.95)], 8, turn=90).mark(-1, **SUIT)
    rim = ring(12, 2.6, 2.05, y=0.2, way=4, follow=0.0).mark(-1, **SUIT) + one(0, 0.2).mark(**CALENDAR)
    return spear + rim + one(3.4, -0.85).mark(**BAGGAGE)


def rock():
    cliff = row(13, 0.64, y=-0.85, way='middle') + row(9, 0.64, y=-0.3, way='edges')
    temple = row(3, 0.8, x=0.9, y=0.45) + one(0.45, 1.15, -70) + one(1.35, 1.15, 70) + one(0.9, 1.24).mark(**SUIT)
    return cliff + temple + column(2, 0.5, x=-1.7, y=0.65, way='down').mark(1, **SUIT) + one(-4.0, 1.1).mark(**WINDY) + one(4.1, 0.9).mark(**BAGGAGE) + one(-4.1, 0.0)


def temple():
    roof = along([(-3.3, 0.75), (0, 1.24), (3.3, 0.75)], 11, way='middle', follow=1).mark(0, **stamp('Orange')).mark(-1, **WINDY)
    pillars = Figure()
    for x in (-2.75, -1.65, -0.55, 0.55, 1.65, 2.75):
        pillars += column(2, 0.6, x=x, y=-0.1)
    return row(7, 0.98, y=-0.99, turn=90, way='middle') + roof + pillars.mark(1, 5, 11, **SUIT) + one(4.3, -0.3).mark(**passport('Orange'))


LEVELS = {
    1: ('The Grove', grove),
    2: ('Worn Steps', steps),
    3: ('The Gateway', gateway),
    4: ('Fallen Drums', drums),
    5: ('Two Scrolls', capital),
    6: ('The Maidens Carry the Roof', maidens),
    7: ('Riders in Marble', frieze),
    8: ('The Pediment', pediment),
    9: ('The Floor Plan', floor_plan),
    10: ('Winged Victory', victory),
    11: ('Still Being Mended', crane),
    12: ('The Theatre below the Rock', theatre),
    13: ('Shield and Spear', shield),
    14: ('The Rock from the Harbour', rock),
    15: ('Not One Straight Line', temple),
}
