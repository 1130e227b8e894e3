"""The White Sails: an evening at the opera house, from the ferry to the last curtain."""
from figures import *
from marks import *


def sail(x, n, y=-0.4):
    """It rises to the right, and its tip is its last card."""
    return stairs(n, 0.3, 0.42, x=x, y=y + (n - 1) * 0.21, turn=-28)


def boats():
    boat = arc(5, 1.9, -0.5, way='odd', follow=0.8)
    return boat.move(-3.0, 1.0).mark(-1, **COLOR).both() + boat.move(0, 0.1).mark(-1, **COLOR) + row(3, 0.6, x=-3.0, y=-0.85, way='middle').both() + one(0, 1.24).mark(**CLOUD)


def broad_steps():
    """They curve round the podium."""
    steps = arc(14, 7.9, -0.3, y=-0.5, way=5, follow=0.6) + arc(9, 4.9, -0.2, y=0.5, way=3, follow=0.6)
    return steps.mark(-1, -3, **COLOR) + one(0, 1.24) + one(3.6, 1.1).mark(**CLOUD)


def ribs():
    fan_of_ribs = fan(9, 130, 1.0, way='odd').stretch(2.4, 1.5).move(0, -0.45).mark(5, 6, 8, **COLOR)
    return fan(5, 120, 0.6, way='even').stretch(1.7, 1.0).move(0, -0.85).mark(-2, **BOX) + fan_of_ribs + row(3, 0.55, x=-3.7, y=-0.85, way='middle').both()


def chevrons():
    chevron = one(-0.4, 0, -40).both() + one(0, 0.3)
    return chevron.move(-3.4, -0.7).both() + chevron.move(-1.15, -0.7).mark(-1, **COLOR).both() + chevron.move(-2.3, 0.8).both() + chevron.move(0, 0.8).mark(-1, **CLOUD)


def foyer_lamps():
    ceiling = row(9, 0.9, y=1.35, turn=90, way='middle')
    lamp = one(0, 0.75) + row(2, 0.4, y=0.15) + one(0, -0.4)
    return ceiling + lamp.move(-3.0).mark(-1, **COLOR).both() + lamp.move(-1.0, -0.1).both().mark(-1, **COLOR) + one(-4.25, -0.85).mark(**BOX)


def orchestra_pit():
    players = fan(11, 100, 1.0, way='odd').flip().stretch(4.1, 2.4).move(0, 1.65)
    return players.mark(6, 10, **COLOR) + row(9, 0.62, y=1.1, way=4).mark(-2, **BOX)


def organ():
    pipes = Figure()
    for x, n in ((-3.6, 2), (-2.4, 3), (-1.2, 4), (0, 4), (1.2, 4), (2.4, 3), (3.6, 2)):
        pipes += column(n, 0.6, x=x, y=-0.85 + (n - 1) * 0.3, way='down')
    return pipes.mark(4, 12, 19, **COLOR) + one(-4.2, 1.24).mark(**CLOUD) + one(4.2, 1.24)


def stalls():
    seats = arc(13, 7.2, -0.5, y=-0.25, way='odd', follow=1.0).mark(7, 12, **COLOR)
    return seats + arc(9, 4.8, -0.3, y=1.15, way=3, follow=1.0).mark(-2, **CLOUD)


def grand_piano():
    lid = wave(7, 3.6, 0.3, 1, x=-1.6, y=1.05, way='odd', follow=0.5).mark(4, 6, **COLOR)
    keys = stairs(6, 0.55, 0.22, x=-1.5, y=-0.35, way='odd', turn=22).mark(4, **COLOR)
    player = row(3, 0.55, x=2.6, y=-0.8, way='even') + one(2.6, -0.05) + one(1.8, 0.3, 65) + one(2.6, 0.7).mark(**BOX)
    return column(3, 0.65, x=-4.2, y=-0.1, way='down') + keys + lid + player


def conductor():
    arm = stairs(5, 0.55, 0.22, x=-1.9, y=0.6, way='odd', turn=20).mirror(-1.9).mark(-1, **COLOR)
    stand = row(3, 0.55, x=-3.2, y=-0.85, way='middle')
    return arm.both() + stand.both() + row(2, 0.5, y=-0.8) + one(0, -0.1).mark(**COLOR) + one(0, 1.1).mark(**CLOUD)


def choir():
    singer = one(0, -0.85, 90) + one(0, -0.35) + one(-0.22, 0.35, 15).both() + one(0, 0.7)
    return singer.move(-3.6).mark(-1, **COLOR).both() + singer.move(-1.8, 0.5).mark(-1, **CLOUD).both() + singer.mark(-1, **COLOR)


def ferry_gulls():
    hull = arc(9, 4.6, 0.25, y=-0.85, way='odd', follow=0.5).mark(5, 8, **COLOR)
    cabin = row(2, 0.5, y=0.2) + one(0, 0.95).mark(**COLOR)
    gulls = row(3, 0.5, x=-3.5, y=0.9, way='middle', turn=20)
    return one(-0.9, 0.6, 50).both() + cabin + hull + gulls.both() + one(4.2, -0.85).mark(**BOX)


def bow_tie():
    wing = Figure()
    for x, count, step in ((-2.56, 3, 0.75), (-1.32, 2, 0.5), (-3.18, 3, 0.85), (-1.94, 3, 0.5), (-0.7, 1, 0)):
        wing += column(count, step, x=x, y=0.2, way='middle')
    wing = wing.mark(-2, **COLOR)
    return wing.mark(0, **CLOUD) + wing.mirror().mark(0, **BOX) + column(3, 0.4, y=0.2)


def curtain_call():
    drape = arc(7, 3.4, -0.45, x=-2.3, y=1.2, way=3, follow=0.6).mark(-1, **COLOR)
    cast = row(7, 0.62, y=-0.8, way='odd').mark(-2, **BOX)
    return drape.both() + cast + one(4.1, -0.7).mark(**CLOUD) + one(-4.1, -0.7)


def house():
    podium = row(13, 0.64, y=-0.85, way=6).mark(-1, **BOX)
    sails = sail(-2.9, 2, -0.1) + sail(-1.4, 3, -0.1).mark(-1, **COLOR) + sail(0.4, 3, 0.2).mark(-1, **COLOR) + sail(-3.0, 3, -0.1).mirror().mark(-1, **COLOR)
    return sails + podium + one(-4.1, 1.24).mark(**CLOUD)


LEVELS = {
    1: ('Boats round the Point', boats),
    2: ('The Broad Steps', broad_steps),
    3: ('Ribs like a Fan', ribs),
    4: ('A Million Tiles', chevrons),
    5: ('Lamps in the Foyer', foyer_lamps),
    6: ('The Orchestra Pit', orchestra_pit),
    7: ('The Grand Organ', organ),
    8: ('Row B, Seat Seven', stalls),
    9: ('The Grand Piano', grand_piano),
    10: ('The Conductor', conductor),
    11: ('The Choir', choir),
    12: ('Gulls round the Ferry', ferry_gulls),
    13: ('Black Tie', bow_tie),
    14: ('Curtain Call', curtain_call),
    15: ('Under Full Sail', house),
}
