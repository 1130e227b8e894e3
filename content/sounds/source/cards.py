"""Cards of good board on felt."""
from book import *


@sound('card', cut=0.125)
def deal(r):
    """lands, and slides on a little"""
    s = r.uniform(0.05, 0.07)
    return mix(
        (0, 0, land(r, 1, np.exp(0.07 * r.standard_normal()))),
        (0.001, -11, rub(r, s, 4300, 2300, env(s, (0, 0.4), (0.01, 1), (s * 0.5, 0.4), (s, 0)), 0.4)),
    )


@sound('card', tap=True, cut=0.3)
def draw(r):
    """off the pile, over, and down when the flight of a quarter of a second ends"""
    t = r.uniform(0.213, 0.222)
    n = env(0.09, (0, 0.8), (0.02, 1), (0.09, 0))
    return mix(
        (0, -2, flick(r)),
        (0, -5, rub(r, 0.09, 2200, 4600, n, 0.5)),
        (0.07, -17, whoosh(r, 0.14, 700, 1500, 0.45)),
        (r.uniform(0.1, 0.115), -13, flick(r, 0.7)),
        (t, 0, land(r, 1.1)),
    )


@sound('card', tap=True, cut=0.3)
def place(r):
    """a fingertip picks the card, it flies for a quarter of a second and lies on the pile"""
    t = r.uniform(0.215, 0.224)
    n = env(0.06, (0, 1), (0.012, 0.8), (0.06, 0))
    return mix(
        (0, -1, flick(r)),
        (0, -8, rub(r, 0.06, 3000, 5200, n, 0.4)),
        (0.05, -21, whoosh(r, 0.17, 700, 1700, 0.5)),
        (t, 0, land(r, 1.15)),
        (t + 0.004, -13, rub(r, 0.05, 3800, 2400, env(0.05, (0, 1), (0.05, 0)), 0.4)),
    )


def slips(r, s, every, quiet=6):
    t = np.arange(0, s - 1e-6, every)
    return [
        (
            max(0, a + r.uniform(-0.004, 0.004)),
            -quiet * r.random(),
            mix((0, -3, rub(r, 0.055, 3600, 2500, hump(0.055, 0.25), 0.5)), (0.02, -8, land(r, 0.8))),
        )
        for a in t
    ]


@sound('card')
def shuffle_in(r):
    return mix(*slips(r, 0.2, 0.065), (0.215, -2, land(r, 1.5)), (0.222, -8, rub(r, 0.08, 2600, 1900)))


@sound('card', cut=0.533)
def shuffle_loop(r):
    """ten slips in half a second; the next turn comes in 0.033 s before the end"""
    return mix(*slips(r, 0.5, 0.05))


@sound('card')
def shuffle_out(r):
    """the pack is squared on the table"""
    return mix(
        (0, -5, rub(r, 0.09, 2400, 3400)),
        (0.085, 0, land(r, 1.8, 0.85)),
        (0.085, -7, stage(r, 120, 0.2)),
        (0.225, -4, land(r, 1.6, 0.9)),
    )


@sound('card')
def shuffle_all(r):
    return mix(
        (0, 0, shuffle_in(r)),
        *[(0.3 + 0.5 * i, -2, shuffle_loop(r)) for i in range(3)],
        (1.84, 0, shuffle_out(r))
    )


@sound('card')
def riffle(r):
    """two halves of the pack run into each other, bend, and fall together"""
    t = 0
    a = []
    while t < 0.56:
        a.append(
            (t, -4 * r.random() - 5 * (1 - t / 0.56), mix((0, 0, flick(r, 0.75)), (0, -12, thud(190, 0.03))))
        )
        t += 1 / np.interp(t, [0, 0.56], [38, 88]) * r.uniform(0.8, 1.2)
    t = 0.66
    while t < 0.98:
        a.append((t, -13 - 4 * r.random() + 11 * np.sin(np.pi * (t - 0.66) / 0.32) ** 0.7, flick(r, 1.05)))
        t += 1 / 125 * r.uniform(0.7, 1.3)
    return mix(*a, (0.66, -14, rub(r, 0.34, 2200, 4200, hump(0.34, 0.6), 0.3)), (1.03, 0, shuffle_out(r)))


@sound('card')
def wallet(r):
    """a press stud opens and the pocket is free"""
    return mix(
        (0, 0, clack(r, 1250, 0.03)),
        (0, -6, thud(170, 0.05)),
        (0.05, -9, rub(r, 0.12, 1300, 2400)),
        (0.17, -6, flap(r, 1.1)),
        (0.2, -5, pizz('G4', r)),
        (0.27, -5, pizz('C5', r)),
    )


@sound('card')
def buy(r):
    return mix(
        (0, -4, tear(r, 0.13)),
        (0.13, 0, land(r)),
        (0.2, -9, coin(r, hz('E7'), 0.14)),
        (0.215, -4, tongue('G5', r, 0.8)),
    )


@sound('card')
def last_one(r):
    """a knuckle beside the last card"""
    return mix(
        (0, 0, knock(r, 480, 0.06)),
        (0, -6, thud(150, 0.06)),
        (0.13, -2, knock(r, 560, 0.05)),
        (0.13, -7, pizz('A4', r, 0.6)),
    )
