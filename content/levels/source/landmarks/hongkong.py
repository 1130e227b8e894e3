"""The Top of the Peak: by the steep tram up to the view, with a ticket to be stamped at every stop."""
from figures import *
from marks import *


def tickets(*places):
    """Passports for the blue and the orange stamp, by turns."""
    return sum((one(*place).mark(**passport('Orange' if i % 2 else 'Blue')) for i, place in enumerate(places)), Figure())


def stamped(figure, blue=0, orange=1):
    return figure.mark(blue, **stamp('Blue')).mark(orange, **stamp('Orange'))


def terminus():
    wheels = row(2, 2.4, x=-1.9, y=-0.85)
    car = row(6, 0.62, x=-1.9, y=-0.2, way='odd') + row(6, 0.62, x=-1.9, y=0.45, way=3).mark(1, **COLOR) + one(-1.9, 1.15, 20)
    stop = row(5, 0.62, x=2.8, y=1.1, way='middle') + row(5, 0.66, x=2.8, y=-0.85, way='middle')
    return stamped(wheels) + car + stop + tickets((1.9, 0.1), (2.8, 0.1), (3.7, 0.1))


def tram():
    car = (row(7, 0.6, y=-0.25, way='odd') + row(7, 0.6, y=0.45, way='odd')).turn(14, 0, 0.1)
    rail = stairs(3, 0.7, 0.18, x=-3.1, y=-0.75, turn=-76) + stairs(3, 0.7, 0.18, x=3.2, y=0.0, turn=-76)
    return stamped(rail, 0, 3) + car + one(-2.6, 1.2).mark(**CLOUD) + row(2, 0.5, x=1.8, y=-0.85) + tickets((3.0, -0.85), (3.8, -0.85))


def leaning_towers():
    def tower(x, n):
        return column(n, 0.55, x=x, y=-0.75 + (n - 1) * 0.27, way='down').turn(-16, x, -0.75)
    return stamped(tower(-3.2, 3) + tower(-2.0, 4) + tower(-0.8, 4) + tower(0.4, 3).mark(-1, **COLOR) + tower(1.6, 4) + tower(2.8, 3), 1, 12) + tickets((4.2, -0.85), (-4.3, -0.85), (4.2, 0.2))


def passing_loop():
    loop = ring(16, 4.4, 1.9, y=0.2, way=4, follow=0.0)
    line = row(2, 0.7, x=-3.2, y=0.2, turn=90) + one(-4.1, 0.1)
    return line.both() + stamped(loop).mark(-1, **BOX) + tickets((-4.3, 1.24), (4.3, -0.85))


def sedan_chair():
    chair = row(3, 0.6, y=0.0, way='even') + row(2, 0.6, y=0.9) + one(0, 1.24).mark(**BOX)
    pole = row(3, 0.75, x=-1.9, y=0.0, turn=90)
    bearer = one(-2.9, -0.75, -20) + one(-2.2, -0.75, 20) + one(-2.6, 0.6)
    return stamped(pole.both()) + bearer.both() + chair + tickets((-4.3, 1.24), (4.3, 1.24), (1.1, -0.85))


def hairpins():
    road = wave(21, 7.0, 1.9, 1.5, y=0.2, way=3, follow=0.0)
    return stamped(road, 1, 4).mark(-4, **BOX) + tickets((-2.6, -0.8), (2.0, -0.8))


def banyan_roots():
    crown = row(11, 0.62, y=1.15, way='middle')
    root = one(0, 0.45) + one(0.1, -0.2, 8) + one(0, -0.8, -8)
    return stamped(crown, 8, 9) + root.move(-2.5) + root.move(-0.85).mark(-1, **BOX) + root.move(0.85) + root.move(2.5) + tickets((-1.67, -0.8), (1.74, -0.8), (3.5, -0.8))


def black_kites():
    kite = one(-1.05, 0.1, -65).both() + one(-0.45, 0.1, 60).both() + one(0, -0.05)
    return stamped(kite.move(-2.2, 0.9).both()) + kite.move(-2.6, -0.6).both() + column(2, 0.5, y=-0.2).mark(1, **BOX) + tickets((-4.3, 0.2), (4.3, 0.2))


def wok_tower():
    wok = arc(9, 4.8, -0.6, y=1.2, way='odd', follow=0.7)
    legs = one(-0.9, -0.05).both()
    base = row(9, 0.62, y=-0.85, way='middle').mark(-1, **BOX)
    return legs + stamped(wok) + base + tickets((-4.3, 0.2), (4.3, 0.2), (-3.5, 0.2))


def lion_pavilion():
    gate = ring(10, 2.0, 1.9, y=0.2, way=3, follow=0.0)
    lion = row(2, 0.5, x=-2.6, y=-0.85) + one(-2.7, -0.25) + one(-2.4, 0.4)
    return stamped(gate).mark(-1, **CLOUD) + lion.both() + row(2, 0.5, x=-3.9, y=-0.85) + tickets((-4.3, 1.24), (4.3, 1.24), (4.3, -0.85))


def circle_walk():
    path = ring(24, 6.2, 2.05, y=0.2, way=4, follow=0.0)
    return stamped(path, 1, 4).mark(-1, -4, **CLOUD) + tickets((-4.3, 1.24), (4.3, 1.24), (-4.3, -0.85))


def masts():
    def mast(x, n):
        return one(x - 0.3, -0.8, -15).both(x) + column(n, 0.55, x=x, y=-0.2 + (n - 1) * 0.27, way='down')
    return stamped(mast(-2.8, 2).both()) + mast(-1.0, 3).both().mark(-1, **CLOUD) + tickets((-4.2, 0.2), (4.2, 0.2), (0, 1.2))


def rooftops_in_mist():
    mist = wave(13, 7.0, 0.2, 3, y=-0.75, way=6, follow=0.4).mark(-1, **CLOUD)
    tips = column(2, 0.55, x=-2.6, y=0.6, way='down') + column(2, 0.55, x=-1.3, y=0.9, way='down')
    return stamped(mist, 1, 3) + tips.both() + column(2, 0.5, y=0.7, way='down').mark(1, **COLOR) + tickets((-4.0, 0.45), (4.0, 0.45))


def light_beams():
    beam = stairs(4, 0.4, 0.45, x=0.6, y=0.5, turn=-38)
    city = row(11, 0.62, y=-0.85, way=3).mark(-1, **BOX)
    return stamped(city, 0, 3) + beam.move(0.3).both().mark(-1, **COLOR) + beam.move(2.1).without(3).both() + tickets((-4.2, 0.2), (4.2, 0.2))


def harbour_view():
    skyline = Figure()
    for x, n in ((-3.1, 3), (-1.9, 4), (-0.65, 3), (0.65, 4), (1.9, 2), (3.1, 3)):
        skyline += column(n, 0.6, x=x, y=-0.85 + (n - 1) * 0.3, way='down')
    return stamped(skyline, 1, 12).mark(6, **COLOR).mark(15, **BOX) + tickets((-4.3, 1.24), (4.3, 1.24), (4.3, -0.85))


LEVELS = {
    1: ('The Lower Terminus', terminus),
    2: ('Sit Facing Uphill', tram),
    3: ('The Houses Seem to Lean', leaning_towers),
    4: ('The Passing Loop', passing_loop),
    5: ('Before There Was a Tram', sedan_chair),
    6: ('The Bus Takes the Bends', hairpins),
    7: ('Roots across the Path', banyan_roots),
    8: ('Black Kites', black_kites),
    9: ('The Tower like a Wok', wok_tower),
    10: ('The Moon Gate', lion_pavilion),
    11: ('Once Round the Top', circle_walk),
    12: ('The Real Summit', masts),
    13: ('No View Today', rooftops_in_mist),
    14: ("Eight O'Clock Lights", light_beams),
    15: ('There It Is', harbour_view),
}
