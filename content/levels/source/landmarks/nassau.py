"""The Old Lighthouse: a keeper's night, from the landing to the lamp, while the weather comes in."""
from figures import *
from marks import *


def landing():
    jetty = row(3, 2.2, x=1.4, y=-0.8) + row(9, 0.62, x=1.4, y=0.0, way=3)
    boat = arc(4, 1.7, -0.2, x=-3.2, y=-0.55, way='edges') + one(-3.2, 0.1).mark(**OIL)
    return jetty + boat + one(3.8, 0.7) + row(2, 0.5, x=-0.8, y=1.24).mark(1, **STORM) + row(2, 0.5, x=1.8, y=1.24).mark(1, **STORM) + one(-4.2, 1.24).mark(**STORM)


def cottage():
    house = row(6, 0.6, y=-0.8, way='odd') + along([(-2.0, -0.05), (0, 0.7), (2.0, -0.05)], 7, way='middle', follow=0.9) + one(1.3, 1.0).mark(**CALENDAR)
    palm = column(2, 0.55, x=-3.6, y=-0.55, way='down') + one(-4.0, 0.4, -50).both(-3.6) + one(-3.6, 0.75).mark(**STORM)
    return house + palm.both()


def stripes():
    def band(x):
        return stairs(4, 0.3, 0.62, x=x, y=0.15, turn=-25, way='down')
    return band(-3.6).mark(-1, **STORM) + band(-2.15).back() + band(-0.7).mark(-1, **SUIT) + band(0.7).back().mark(-1, **STORM) + band(2.15) + band(3.6).back().mark(-1, **STORM)


def winding_stair():
    """Every step a little higher than the last."""
    steps = sum((column(n, 0.52, x=-2.6 + 1.0 * n, y=-0.85 + 0.26 * (n - 1), way='down') for n in range(1, 6)), Figure())
    return steps.mark(-1, **CLOCK) + column(3, 0.6, x=3.5, y=0.6) + row(2, 1.1, x=-3.0, y=1.24).mark(**STORM)


def oil_can():
    body = row(4, 0.62, x=-0.4, y=-0.85, way='odd') + row(4, 0.62, x=-0.4, y=-0.3, way='even') + row(2, 0.62, x=-0.4, y=0.3)
    spout = along([(1.1, -0.5), (3.2, 0.9)], 5, turn=90)
    handle = along(curve((-1.5, 0.5), (-2.6, 0.4), (-2.6, -0.5), (-1.7, -0.8)), 5, turn=90)
    return spout + handle + body + one(-0.4, 0.9, 90).mark(**SUIT) + (one(-4.1, 1.24) + one(-3.1, 1.24) + one(4.1, -0.6)).mark(**STORM)


def lens():
    rings = arc(5, 1.9, 0.55, follow=0.0, way='odd').turn(90).lean(90)
    return rings.move(-2.9, 0.2).mark(-1, **STORM).both() + column(3, 0.7, x=-1.3, y=0.2, way='odd').both() + column(3, 0.7, y=0.2, way='even').mark(-1, **FLIPPING) + one(4.3, 1.24)


def beams():
    beam = row(4, 0.62, x=-1.9, y=0.7, way='down') + column(2, 0.6, x=-3.45, y=0.7) + column(3, 0.5, x=-4.1, y=0.7, way='middle').mark(-1, **STORM)
    tower = row(3, 0.5, y=-0.85, way='edges') + row(2, 0.4, y=-0.2) + one(0, 0.6).mark(**COLOR)
    return beam.both() + tower + one(-2.0, -0.85).mark(**STORM) + one(2.0, -0.85)


def gallery():
    """The round gallery from below, on its brackets."""
    tower = column(2, 0.5, x=-0.32, y=-0.55).both()
    brackets = one(-1.1, 0.15, 40).both() + one(-2.2, 0.45, 40).both()
    rail = arc(13, 7.0, -0.35, y=1.15, way=4, follow=0.6)
    return tower + brackets + rail.mark(-1, -3, **STORM) + one(0, 0.1).mark(**SUIT) + one(-3.0, -0.85).both()


def weather_vane():
    arrow = row(7, 0.62, x=-0.4, y=0.4, way='odd') + one(1.9, 0.85, 55) + one(1.9, -0.05, -55) + one(2.5, 0.4)
    feathers = one(-2.7, 0.85, -50) + one(-2.7, -0.05, 50)
    pole = column(2, 0.55, y=-0.55, way='down').mark(-1, **CYCLING)
    return feathers + pole + arrow + (one(-3.4, 1.24).both() + one(0, 1.24)).mark(**STORM)


def gulls():
    gull = one(-0.85, 0.1, -60).both() + one(-0.35, 0.15, 50).both() + one(0, 0)
    return gull.move(-3.0, 0.9).mark(-1, **STORM).both() + gull.move(0, 1.0).mark(-1, **STORM) + gull.move(-1.6, -0.55).both().mark(-1, **OIL) + one(-4.2, -0.85).both()


def breakers():
    surf = along(curve((-4.1, -0.75), (-3.0, -0.3), (-2.4, 0.7), (-1.5, 1.1), (-1.1, 0.5)), 9, way=3, follow=0.3).mark(-1, **STORM).mark(-3, **CYCLING)
    return pyramid(5, 2, step=0.6, drop=-0.55, y=-0.55, way='middle') + surf.both() + one(0, 1.24).mark(**STORM)


def logbook():
    page = pyramid(4, 4, step=0.6, drop=0.75, x=-1.55, y=0.05, way='odd').turn(-5, 0, -0.5)
    quill = stairs(3, 0.25, 0.6, x=3.8, y=0.3, turn=-22, way='down').mark(-1, **STORM)
    candle = column(3, 0.55, x=-3.9, y=-0.3, way='down') + one(-3.9, 1.0).mark(**STORM)
    return page.both().mark(-1, **SUIT) + quill + candle + one(0, 1.24).mark(**STORM)


def rescue():
    belt = ring(8, 1.7, 1.6, x=-2.9, y=0.2, way='odd', follow=0.0).mark(-1, **CYCLING)
    line = wave(3, 1.2, 0.3, 0.5, x=-0.2, y=0.6, way='odd', follow=0.4)
    boat = arc(5, 2.3, -0.25, x=2.9, y=-0.55, way='middle') + one(2.4, 0.2, 15).both(2.9).mark(**STORM)
    return line + belt + boat + one(0, -0.85).mark(**BAGGAGE)


def harbour_mouth():
    mole = row(5, 0.6, x=-2.9, y=-0.85, way='up').mark(0, **FLOWER) + column(3, 0.5, x=-1.9, y=0.25, way='down').mark(-1, **STORM)
    ship = row(3, 0.5, y=-0.7, way='middle').mark(0, **FLOWER) + one(0, 0.0) + one(0, 0.7)
    return mole.both() + ship + one(-3.3, 0.0).both() + one(-4.3, 1.24).mark(**VINE) + one(4.3, 1.24).mark(**BAGGAGE)


def lighthouse():
    tower = row(2, 0.5, y=-0.85) + column(3, 0.6, y=0.55, way='down').mark(1, **stamp('Blue')).mark(-1, **STORM)
    beam = stairs(4, 0.62, -0.08, x=-2.0, y=1.05, turn=-8, way='down')
    rock = row(4, 0.6, x=-2.0, y=-0.85, way='down')
    surf = column(3, 0.4, x=-4.3, y=0.85).mark(-1, **STORM)
    return tower + beam.both() + rock.both() + surf.both() + one(-4.3, -0.85).mark(**passport('Blue')) + one(4.3, -0.85).mark(**BAGGAGE)


LEVELS = {
    1: ('The Landing', landing),
    2: ("The Keeper's Cottage", cottage),
    3: ('Rain on the Panes', stripes),
    4: ('A Hundred and One Stairs', winding_stair),
    5: ('Oil for the Lamp', oil_can),
    6: ('The Great Lens', lens),
    7: ('Two Flashes', beams),
    8: ('Out on the Gallery', gallery),
    9: ('The Wind Has Turned', weather_vane),
    10: ('Gulls Fly Inland', gulls),
    11: ('Breakers', breakers),
    12: ('The Logbook', logbook),
    13: ('Catch!', rescue),
    14: ('Safe in Harbour', harbour_mouth),
    15: ('It Never Goes Out', lighthouse),
}
