"""Everything that a finger or a window does: paper, pins and threads."""
from book import *


@sound('ui', tap=True, cut=0.07)
def press(r):
    return mix(
        (0, 0, board(r, 1.0, 0.9, 0.06, 0.0002)),
        (0, -4, thud(235, 0.04, 0.001, 0.3)),
        (0, -9, puff(r, 0.012, 1500, 6000, 0.0002)),
        (0.021, -13, board(r, 1.5, 0.6, 0.04)),
    )


@sound('ui', tap=True, cut=0.28)
def no_fit(r):
    """the card shakes its head on the felt"""
    a = []
    t = 0
    for i in range(3):
        a += [
            (
                t,
                -2.5 * i,
                mix(
                    (0, 0, thud(178 - 14 * i, 0.055, 0.002, 0.2)),
                    (0, -3, board(r, 0.62, 1.0)),
                    (0.002, -8, rub(r, 0.05, 1500, 2300, hump(0.05, 0.3), 0.4)),
                ),
            )
        ]
        t += r.uniform(0.07, 0.078)
    return mix(*a)


@sound('ui', tap=True, cut=0.33)
def take_back(r):
    return mix(
        (0, -2, flick(r, 0.85)),
        (0, -1, rub(r, 0.15, 4300, 1900, env(0.15, (0, 0.7), (0.1, 1), (0.15, 0)), 0.5)),
        (0.15, 0, land(r, 1, 0.92)),
    )


@sound('ui', tap=True)
def again(r):
    return mix(
        (0, 0, press(r)),
        (0.04, -2, page(r, 0.24)),
        (0.06, -9, pizz('G4', r, 0.5)),
        (0.14, -9, pizz('G4', r, 0.5)),
    )


def slide(r, s, lo, hi, e):
    """a large sheet of card in its wooden groove"""
    g = 0.6 + 0.4 * np.sin(2 * np.pi * np.cumsum(bend(s, (0, 19), (s, 27))) / SR)
    return eq(rub(r, s, lo, hi, e, 0.2, 0.9), ('lp', 4200), ('pk', 480, 0.8, 6)) * fit(g, s) * 1.6


@sound('ui', wet=-18)
def curtain_in(r):
    """clouds of card slide in from both wings and meet"""
    e = env(0.66, (0, 0), (0.12, 0.5), (0.55, 1), (0.66, 0))
    return mix(
        (0, 0, slide(r, 0.66, 700, 1500, e)),
        (0, -5, whoosh(r, 0.7, 260, 800, 0.75)),
        (0.0, -13, creak(r, 0.6, 700, 1, 34)),
        (0.64, -1, flap(r, 1.5)),
        (0.64, -4, thud(125, 0.12)),
        (0.67, -6, flap(r, 1.3)),
        (0.65, -12, pizz('C3', r, 0.6)),
    )


@sound('ui', wet=-18)
def curtain_out(r):
    e = env(0.62, (0, 0.5), (0.06, 1), (0.3, 0.65), (0.62, 0))
    return mix(
        (0, -5, flap(r, 1.2)),
        (0.01, 0, slide(r, 0.62, 1500, 700, e)),
        (0.0, -5, whoosh(r, 0.62, 800, 500, 0.2, 0.75, 1, 0, 240)),
        (0.04, -14, creak(r, 0.5, 760, 1, 38)),
        (0, -13, pizz('G3', r, 0.6)),
    )


@sound('ui', cut=0.395)
def panel_in(r):
    """a sheet drops on two threads, stops and swings"""
    return mix(
        (0, -4, rub(r, 0.1, 3300, 1700, env(0.1, (0, 0.6), (0.07, 1), (0.1, 0)), 0.3)),
        (0.085, 0, board(r, 0.75, 1.2)),
        (0.085, -3, thud(170, 0.07)),
        (0.087, -8, pizz('G3', r, 0.6)),
        (0.093, -10, pizz('D4', r, 0.6)),
        (0.2, -19, creak(r, 0.12, 900, 1, 40)),
    )


@sound('ui', cut=0.28)
def panel_out(r):
    return mix(
        (0, -4, flick(r, 0.7)),
        (0, -8, pizz('D4', r, 0.25)),
        (0, 0, rub(r, 0.15, 1500, 3300, env(0.15, (0, 0.8), (0.03, 1), (0.08, 0.45), (0.15, 0)), 0.3)),
        (0.02, -9, whoosh(r, 0.18, 500, 1500, 0.35)),
    )


@sound('ui', cut=0.24)
def bubble_in(r):
    return pop_up(r, 1.2)


@sound('ui', cut=0.2)
def bubble_out(r):
    return mix((0, 0, flap(r, 0.75)), (0, -3, rub(r, 0.11, 3600, 1500, env(0.11, (0, 1), (0.11, 0)), 0.3)))


@sound('ui', tap=True, cut=0.395)
def climb(r, tone='C5', top=0):
    """a plucked string with a wooden tongue; the fifth of each five also has its octave"""
    return mix(
        (0, 0, pizz(tone, r, 0.8, 0.9)),
        (0, -4, tongue(tone, r, 0.75)),
        *(
            [(0.0, -8, bell(tone[0] + str(int(tone[1]) + 1), r, 0.3)), (0.055, -7, pizz('C6', r, 0.7))]
            if top
            else []
        )
    )


@sound('under', cut=0.06)
def bead(r):
    return mix(
        (0, 0, knock(r, 1480 * np.exp(0.03 * r.standard_normal()), 0.022, 0.0001, 0.8)),
        (0.011, -7, knock(r, 1900, 0.015, 0.0001, 0.8)),
    )


@sound('under', cut=0.09)
def beads(r):
    return mix((0, 0, bead(r)), (0.03, -1, bead(r)))


@sound('ui')
def count(r):
    return mix(*[(0.052 * i, -6 + i, pitch(bead(r), 1 + 0.045 * i)) for i in range(8)])


@sound('ui')
def high_bead(r):
    return mix((0, 0, beads(r)), (0.03, -3, comb('G5', r, 0.5)))


@sound('ui', cut=0.5)
def watch(r):
    """the lid of a pocket watch, and it runs"""
    t = [0.09, 0.19, 0.29]
    return mix(
        (0, 0, clack(r, 2100, 0.035)),
        (0, -6, tongue('A5', r, 0.6)),
        *[(a, -7 - 2 * i, knock(r, 2500 if i % 2 else 3000, 0.014, 0.0001, 0.9)) for i, a in enumerate(t)]
    )


@sound('ui', cut=0.22)
def purse(r):
    return mix(
        (0, 0, coin(r, hz('A6'), 0.13)),
        (0.0, -7, thud(230, 0.04)),
        (0.026, -3, coin(r, hz('D7'), 0.12)),
        (0.026, -8, puff(r, 0.02, 500, 3000)),
    )


@sound('ui', tap=True, cut=0.33)
def shut(r):
    return mix(
        (0, 0, clack(r, 1150, 0.045)),
        (0, -4, thud(165, 0.06)),
        (0.075, -3, clack(r, 1300, 0.04)),
        (0.15, -6, clack(r, 1180, 0.035)),
        (0.15, -9, thud(150, 0.06)),
    )


@sound('ui', wet=-18)
def alarm(r):
    return mix(
        *[
            (
                0.16 * i + 0.055 * j,
                -1.5 * (4 - i) / 2 - (3 if j else 0),
                knock(r, 900 if j else 1150, 0.05, 0.0003, 0.8),
            )
            for i in range(6)
            for j in (0, 1)
        ],
        (0.0, -9, pizz('A3', r)),
        (0.48, -9, pizz('E4', r))
    )


@sound('ui')
def leaflet_open(r):
    return mix((0, 0, page(r, 0.16, 0.8)), (0.15, -2, page(r, 0.2, 0.95)), (0.36, -10, crackle(r, 0.05, 200)))


@sound('ui')
def leaflet_shut(r):
    return mix((0, -2, rub(r, 0.1, 3400, 1700)), (0.09, 0, flap(r, 0.85)), (0.16, -4, flap(r, 0.7)))


@sound('ui')
def booklet_open(r):
    return mix(
        (0, -4, creak(r, 0.13, 480, 1, 48)),
        (0, -3, flick(r, 0.7)),
        (0.07, 0, page(r, 0.25, 1.05)),
        (0.38, -5, flap(r, 1.1)),
        (0.38, -9, thud(140, 0.07)),
    )


@sound('ui')
def booklet_shut(r):
    return mix(
        (0, -5, rub(r, 0.09, 2600, 1500)),
        (0.08, 0, flap(r, 1.1)),
        (0.08, -3, thud(135, 0.09)),
        (0.083, -6, board(r, 0.7, 1.2)),
    )


@sound('ui')
def ticket(r):
    return mix(
        (0, -3, rub(r, 0.16, 2100, 3900, env(0.16, (0, 0.5), (0.14, 1), (0.16, 0)), 0.4)),
        (0, -10, ratchet(r, list(np.arange(0, 0.15, 0.021)), 2300)),
        (0.17, 0, clack(r, 1350, 0.04)),
        (0.17, -4, thud(150, 0.06)),
        (0.25, -8, clack(r, 1800, 0.03)),
    )


@sound('ui', cut=0.25)
def turn_over(r):
    return mix(
        (0, -3, flick(r, 0.85)),
        (0.02, -9, whoosh(r, 0.1, 700, 1700)),
        (0.105, 0, flap(r, 0.95)),
        (0.105, -4, board(r, 0.8)),
    )


@sound('ui', tap=True, cut=0.2)
def big_press(r):
    return mix((0, 0, press(r)), (0, -2, thud(160, 0.07)), (0.04, -5, tear(r, 0.1)))


@sound('ui', wet=-20, cut=0.395)
def puppet_in(r):
    """a figure rises on its stick and is there"""
    return mix(
        (0, 0, whoosh(r, 0.34, 330, 1250, 0.6, 0.8)),
        (0, -9, rub(r, 0.3, 900, 1900, hump(0.3, 0.6), 0.3)),
        (0.06, -15, creak(r, 0.2, 620, 1, 44)),
        (0.31, -5, knock(r, 430, 0.06)),
        (0.31, -8, thud(140, 0.08)),
    )


@sound('ui', wet=-20, cut=0.395)
def puppet_out(r):
    return mix(
        (0, -9, knock(r, 500, 0.045)),
        (0, 0, whoosh(r, 0.33, 900, 1250, 0.25, 0.8, 0.9, 0, 330)),
        (0.0, -10, rub(r, 0.28, 1900, 900, hump(0.28, 0.25), 0.3)),
    )


@sound('ui', cut=0.065)
def peg(r):
    """the leather pointer slips off a peg of the wheel"""
    return mix(
        (0, 0, knock(r, 980 * np.exp(0.03 * r.standard_normal()), 0.028, 0.0002, 0.9)),
        (0, -6, flick(r, 0.8)),
        (0, -9, thud(240, 0.03, 0.001)),
    )


@sound('ui', loop=1.0)
def wheel_loop(r):
    a = [(0.03 + i / 12, -1.5 * r.random(), peg(r)) for i in range(12)]
    return mix(*a, (0, -30, eq(rub(r, 1.0, 1300, 1300, np.ones(N(1.0)), 0.3), ('lp', 2500))))
