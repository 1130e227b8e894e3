"""Up the Sugar Loaf: two rides by cable car, and everything that the café on top needs goes up in parcels."""
from figures import *
from marks import *


def cable_wheel():
    """It goes out, round the wheel and home."""
    cable = along([(-3.9, 1.15), (2.5, 1.15), (3.3, 0.2), (2.5, -0.75), (-1.9, -0.75)], 24, way=6, follow=0)
    return cable.mark(-1, -3, -4, **BOX) + row(2, 2.6, x=0.6, y=0.2, turn=90) + one(-4.0, -0.85).mark(**BOX)


def crowded_boat():
    hull = arc(15, 7.6, -1.3, y=0.6, way=3, follow=0.6)
    passenger = row(2, 0.6, y=0.35, turn=70) + one(0, 0.75)
    return hull.mark(-1, -3, **BOX) + passenger.move(-1.3, 0.2).both() + one(0, 0.5).mark(**BOX)


def first_hill():
    hill = arc(9, 4.2, 1.3, x=1.9, y=-0.8, way='odd', follow=0.5) + row(3, 0.6, x=1.9, y=-0.85, way='even').mark(1, 2, **BOX)
    cable = stairs(6, 0.75, 0.17, x=-1.9, y=0.75, turn=-77)
    cabin = row(3, 0.55, x=-2.6, y=-0.35, way='even').mark(1, 2, **BOX)
    return cable + cabin + hill


def two_cabins():
    cabin = one(0, 0.6) + row(4, 0.58, y=-0.1, way='edges') + row(2, 0.8, y=-0.55)
    cable = row(9, 0.9, y=1.35, turn=90, way='middle')
    return cable + cabin.move(-2.3, 0.1).mark(-1, **BOX) + cabin.move(2.3, -0.1).mark(-1, -2, **BOX) + one(0, -0.85)


def pulleys():
    pulley = ring(10, 2.0, 1.9, x=-2.7, y=0.2, way='odd', follow=0.0)
    return row(3, 0.8, y=1.3, turn=90, way='middle') + row(3, 0.8, y=-0.9, turn=90, way='middle') + Figure(sorted(pulley.cards, key=lambda card: -card.x)).mark(-1, -2, **BOX).both()


def cabin_full():
    passenger = one(-0.6, -0.55, -20) + one(0, -0.1) + one(-0.3, 0.55, 50).both() + one(0, 0.55)
    return row(8, 0.92, y=-0.99, turn=90, way='edges') + passenger.move(-2.9).mark(-1, **BOX).both() + passenger.move(0, 0.1) + one(-1.5, 1.24).mark(**BOX) + one(1.5, 1.24)


def cabins_uphill():
    slope = stairs(9, 0.62, 0.24, x=-0.6, y=0.2, way='odd', turn=20).mark(5, 7, **BOX)
    station = row(7, 0.62, x=2.3, y=-0.85, way='odd').mark(4, 6, **BOX)
    return row(3, 0.6, x=3.3, y=-0.2, way='middle') + station + slope + one(-3.4, 0.7, -25) + one(-3.1, 1.2) + one(3.6, 1.2)


def helicopter():
    rotor = row(5, 0.9, x=1.2, y=1.38, turn=90, way='middle') + one(1.2, 0.9)
    cabin = row(4, 0.6, x=1.2, y=0.2, way='odd') + row(2, 0.62, x=1.5, y=-0.3) + one(2.75, 0.0, -20)
    tail = row(4, 0.62, x=-1.5, y=0.35, way='edges') + disc(-3.2, 0.75, 2)
    return rotor + tail + cabin + row(2, 1.6, x=1.2, y=-0.95, turn=90) + row(3, 0.78, x=-2.6, y=-0.85).mark(**BOX)


def long_span():
    cable = arc(13, 7.6, -0.5, y=1.2, way=3, follow=0.8).mark(9, 12, **BOX)
    cabin = row(3, 0.6, y=-0.45, way='even').mark(1, 2, **BOX)
    return cable + cabin + pyramid(3, 1, step=0.55, drop=-0.55, x=-3.6, y=-0.55).both()


def shells():
    shell = fan(5, 130, 0.85, y=-0.6, way='odd') + one(0, -0.75).mark(**BOX)
    return shell.move(-3.0).both() + shell.move(0, 0.95) + row(3, 0.6, y=-0.99, turn=90, way='middle') + one(-3.9, 1.24).mark(**BOX) + one(3.9, 1.24)


def cafe():
    table = one(0, -0.85) + row(3, 0.6, y=-0.25, way='even')
    awning = row(13, 0.64, y=1.24, way=4)
    return awning + table.move(-2.9).mark(-1, -2, **BOX).both() + table.mark(-1, **BOX)


def roof_opens():
    half = one(-2.6, -0.75, -20).both(-2.3) + stairs(5, 0.55, 0.25, x=-2.3, y=0.45, way='up', turn=25)
    return half.both() + row(5, 0.6, y=-0.85, way='even').mark(2, 3, 4, **BOX) + one(-4.2, 1.24).mark(**BOX) + one(4.2, 1.24)


def bay_view():
    shore = wave(15, 8.2, 0.5, 2, y=-0.55, start=0.25, way='odd', follow=0.5)
    island = one(-0.3, 0, -25).both() + one(0, 0.2).mark(**BOX)
    return shore.mark(8, 11, 14, **BOX) + island.move(-2.2, 1.0).both()


def paper_bag():
    loaf = along(curve((-1.7, -0.8), (-1.3, 0.4), (-0.4, 1.15)), 5, way='odd', follow=0.2)
    sacks = pyramid(3, 2, step=0.62, drop=-0.6, x=-3.5, y=-0.55).mark(3, 4, **BOX)
    return row(3, 0.6, y=-0.85, way='even') + loaf.both() + sacks.move(-0.2).both()


def summit():
    """The sugarloaf stands over the bay; the last car comes up from the lower hill."""
    rock = row(5, 0.62, x=2.0, y=-0.85, way='odd') + row(4, 0.62, x=1.95, y=-0.35, way='odd') + row(3, 0.62, x=1.95, y=0.15, way='even') + row(2, 0.6, x=1.9, y=0.7)
    hill = row(4, 0.62, x=-3.0, y=-0.85, way='even').mark(0, **BOX) + row(2, 0.62, x=-3.0, y=-0.35).mark(-1, **BOX)
    cable = along([(-2.5, 0.35), (-0.5, 0.75), (1.2, 1.3)], 5, way='edges', turn=90)
    return cable + rock.mark(3, 7, **BOX) + hill + one(1.9, 1.2) + one(-0.6, 0.1).mark(**BOX) + one(4.1, -0.85).mark(**BOX)


LEVELS = {
    1: ('Round the Wheel Goes the Cable', cable_wheel),
    2: ('A Boat Full of People', crowded_boat),
    3: ('The First Hill', first_hill),
    4: ('One Up, One Down', two_cabins),
    5: ('The Winding Wheels', pulleys),
    6: ('Sixty-Five in a Cabin', cabin_full),
    7: ('Cabins on the Slope', cabins_uphill),
    8: ('Others Prefer to Fly', helicopter),
    9: ('Do Not Look Down', long_span),
    10: ('Shells from the Red Beach', shells),
    11: ('The Café on Top', cafe),
    12: ('The Roof Opens', roof_opens),
    13: ('The Whole Bay', bay_view),
    14: ('Why It Is Called So', paper_bag),
    15: ('The Summit at Sunset', summit),
}
