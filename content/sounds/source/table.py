"""What sits on the cards, and the cards with a power."""
from book import *


@sound('card', cut=0.27)
def bag(r, size=1.0):
    """a leather case slides off the cart"""
    return mix(
        (0, -9, rub(r, 0.05, 1500, 1100, env(0.05, (0, 0.7), (0.05, 0)))),
        (0.0, 0, thud(118 / size, 0.11, 0.003, 0.35)),
        (0.001, -4, eq(white(0.07, r) * decay(0.07, 0.06, 0.001), ('bp', 420 / size, 0.6)) * 2),
        (0.012, -9, clack(r, 1450 / size**0.5, 0.035)),
        (0.055, -14, clack(r, 1900 / size**0.5, 0.03)),
        (0.02, -12, creak(r, 0.09, 520 / size, 1, 70)),
    )


@sound('card', cut=0.27)
def bag_back(r):
    return mix(
        (0, -8, creak(r, 0.1, 560, 1, 80)),
        (0, -10, rub(r, 0.1, 1100, 1700)),
        (0.1, -1, thud(140, 0.09)),
        (0.1, -6, eq(white(0.06, r) * decay(0.06, 0.05, 0.001), ('bp', 480, 0.6)) * 2),
        (0.108, -11, clack(r, 1700, 0.03)),
    )


def carton(r, size=1.0, s=0.16):
    return ring(
        s,
        [
            (f / size * np.exp(0.03 * r.standard_normal()), a, d)
            for f, a, d in (
                (162, 1, 0.13),
                (243, 0.8, 0.1),
                (371, 0.7, 0.08),
                (548, 0.5, 0.055),
                (830, 0.35, 0.035),
                (1380, 0.25, 0.02),
            )
        ],
        0.0012,
    )


@sound('card')
def box_down(r):
    return mix(
        (0, 0, carton(r)),
        (0, -8, puff(r, 0.035, 500, 4200)),
        (0.022, -7, carton(r, 0.93)),
        (0.05, -13, rub(r, 0.09, 1200, 900, None, 0.7)),
    )


@sound('card', tap=True)
def box_open(r):
    """the ribbon slips, two flaps spring up, something is inside"""
    return mix(
        (0, 0, flick(r, 0.9)),
        (0, -6, rub(r, 0.13, 3000, 6400, env(0.13, (0, 0.5), (0.1, 1), (0.13, 0)), 0.15)),
        (0.115, 0, carton(r, 0.8)),
        (0.115, -4, flap(r, 1.1)),
        (0.175, -3, flap(r, 0.9)),
        (0.19, -5, comb('E5', r, 0.6)),
        (0.26, -5, comb('A5', r, 0.6)),
        (0.33, -6, comb('C6', r, 0.6)),
    )


@sound('card', cut=0.29)
def leaf(r):
    return page(r, r.uniform(0.2, 0.23), 0.95)


@sound('card')
def steal(r):
    """snatched from under one's nose, with a small 'hee-hee' from behind the set"""
    return mix(
        (0, -5, stage(r, 92, 0.3)),
        (0, 0, flick(r, 1.1)),
        (0, -2, rub(r, 0.1, 2400, 6400, env(0.1, (0, 1), (0.07, 0.9), (0.1, 0)), 0.4)),
        (0.03, -7, whoosh(r, 0.26, 700, 3000, 0.35, 0.6)),
        (0.31, -7, say('triangle', r, [(0, 0.07, 'E5', 'G5', 0.8, 0.9), (0.1, 0.11, 'E5', 'A5', 1, 1)])),
    )


@sound('card', cut=0.11)
def tick(r, f=1760):
    return mix(
        (0, 0, knock(r, f, 0.03, 0.0001, 0.9)),
        (0, -9, knock(r, f * 0.5, 0.035)),
        (0.006, -13, clack(r, f * 1.9, 0.025)),
    )


@sound('card')
def rundown(r):
    """the little alarm clock rings itself off while the fuse burns"""
    t = np.arange(0.03, 0.6, 1 / 21)
    return mix(
        (0, -2, clack(r, 1500)),
        *[
            (
                a,
                -3 - 7 * a / 0.6,
                mix((0, 0, bell('A5' if i % 2 else 'E6', r, 0.28)), (0, -6, knock(r, 1500, 0.02))),
            )
            for i, a in enumerate(t)
        ],
        (0.1, -12, sand(r, 0.95, 5200, env(0.95, (0, 0), (0.5, 0.6), (0.85, 1), (0.95, 0)), 2500))
    )


@sound('card', wet=-17)
def bang(r):
    """a paper bag bursts behind the set, and confetti comes down"""
    pop = eq(white(0.16, r) * decay(0.16, 0.085, 0.0003), ('lp', 4200), ('hp', 110))
    c = env(1.0, (0, 0), (0.1, 0.5), (0.35, 1), (1.0, 0)) ** 1.3
    return mix(
        (0, 4, unit(warm(pop * 2.5, 1.6))),
        (0, 0, thud(104, 0.17, 0.002, 0.8, 0.2)),
        (0.003, -6, crackle(r, 0.1, 900)),
        (0.02, -9, tear(r, 0.09)),
        (0.14, -13, crackle(r, 1.0, 130, 1500, c)),
        (0.14, -27, rub(r, 1.0, 4200, 2600, c, 1.0)),
        (0.6, -14, knock(r, 659, 0.05)),
    )


@sound('card', tap=True)
def cloud_up(r):
    """cotton wool drawn up on its thread"""
    return mix(
        (0, 2, flick(r, 0.8)),
        (0, -2, whoosh(r, 0.3, 380, 1300, 0.35, 0.8, 0.8)),
        (0, -4, puff(r, 0.05, 300, 1900, 0.001)),
        (0.02, -4, pizz('G4', r, 0.5)),
        (0.1, -4, pizz('C5', r, 0.5)),
        (0.18, -5, pizz('G5', r, 0.6)),
        (0.06, -17, creak(r, 0.2, 1500, 1, 60)),
    )


@sound('card', tap=True)
def half_open(r):
    return mix((0, 0, padlock(r, 1400)), (0.03, -4, tongue('G4', r, 0.8)), (0.11, -4, tongue('A4', r, 0.9)))


@sound('card', cut=0.2)
def wheel(r):
    """one step of a number wheel"""
    return mix(
        (0, -3, ratchet(r, [0, 0.032, 0.064], 1500, [-5, -3, 0])),
        (0.066, -2, board(r, 0.8, 1.2)),
        (0.066, -8, thud(190, 0.05)),
    )


@sound('card', tap=True, cut=0.3)
def stamp(r, weight=1.0):
    """rubber on paper: down, and off again with a small smack"""
    return mix(
        (0, 0, thud(112 / weight, 0.12, 0.0015, 0.5)),
        (0, -3, board(r, 0.75, 1.2)),
        (0, -6, knock(r, 390, 0.05)),
        (0, -7, puff(r, 0.03, 350, 3600)),
        (0.105, -13, clack(r, 1250, 0.03)),
        (0.125, -13, puff(r, 0.02, 1500, 6500, 0.004)),
        (0.13, -19, rub(r, 0.07, 2300, 3600)),
    )


@sound('card')
def snowman(r):
    return mix(
        (0, 0, snow(r, 0.13, 850)),
        (0.17, -1, snow(r, 0.15, 760)),
        (0.3, -7, thud(150, 0.08)),
        (0.36, -4, say('kazoo', r, [(0, 0.1, 'C4', 'C4', 0.4, 0.6), (0.13, 0.2, 'G4', 'E4', 0.9, 1)])),
    )


@sound('card')
def throw(r):
    return mix((0, 0, snow(r, 0.08, 1000)), (0.05, 1, whoosh(r, 0.42, 500, 1900, 0.22, 0.7, 0.8, 0, 420)))


@sound('card')
def splat(r):
    return mix(
        (0, 0, snow(r, 0.1, 620, 2600)),
        (0, -1, thud(130, 0.1, 0.002, 0.5)),
        (0, -4, puff(r, 0.05, 350, 3200, 0.001)),
        (0.05, -9, snow(r, 0.14, 900, 420)),
        (0.17, -15, snow(r, 0.08, 1300, 300)),
    )


@sound('voice')
def ho_ho(r):
    return say(
        'kazoo',
        r,
        [
            (0, 0.13, 'A3', 'G3', 0.75, 0.8),
            (0.18, 0.13, 'G3', 'E3', 0.8, 0.9),
            (0.36, 0.13, 'G3', 'E3', 0.75, 0.85),
            (0.55, 0.24, 'E3', 'C3', 0.95, 1),
        ],
        vib=6,
    )


@sound('card')
def thaw(r):
    return mix(
        (0, 0, ice(r, 1900, 0.07, 4, 0.012)),
        (0, -3, board(r, 1.5, 0.7)),
        (0.05, -4, ice(r, 2300, 0.08, 4, 0.03)),
        (0.12, -8, ice(r, 2700, 0.09, 5, 0.08)),
        (0.0, -8, thud(190, 0.05)),
        (0.16, -14, ice(r, 3300, 0.07, 4, 0.12)),
    )


@sound('card', cut=0.3)
def chip(r):
    return mix(
        (0, 0, ice(r, r.uniform(1700, 2500), 0.07, 3, 0.02)),
        (0, -5, board(r, 1.5, 0.6)),
        (0.05, -9, ice(r, 2900, 0.06, 4, 0.09)),
    )


@sound('card')
def figure_up(r):
    return mix((0, 0, pop_up(r)), (0.06, -7, pizz('E4', r, 0.5)))


@sound('card', wet=-16)
def storm_near(r):
    return mix(
        (
            0,
            4,
            thunder(
                0.75,
                r,
                env(0.75, (0, 0.0), (0.12, 0.7), (0.2, 1), (0.35, 0.5), (0.45, 0.7), (0.75, 0)),
                70,
                1.4,
            ),
        ),
        (0, -13, whoosh(r, 0.6, 300, 900, 0.4)),
    )


def crack(r):
    """two boards slapped together"""
    return mix(
        (0, 0, board(r, 0.85, 1.5)),
        (0, 0, board(r, 1.3, 1.1)),
        (0, 2, puff(r, 0.045, 450, 7500, 0.0001)),
        (0, -2, flick(r)),
    )


@sound('card', tap=True, wet=-17)
def storm_hit(r):
    return mix(
        (0, 4, unit(crack(r))),
        (0, -5, thunder(0.42, r, env(0.42, (0, 1), (0.03, 0.8), (0.42, 0)), 80, 2.2)),
        (0.03, -13, crackle(r, 0.25, 200, 1500, env(0.25, (0, 1), (0.25, 0)))),
    )


@sound('card', tap=True, cut=0.45)
def lock_open(r, tone='C5'):
    return mix((0, 0, padlock(r)), (0.03, -2, tongue(tone, r, 0.9)))


@sound('card')
def all_open(r):
    return mix(
        *[(0.045 * i, -3, clack(r, 1300 + 150 * i, 0.05)) for i in range(4)],
        (0.12, -1, strum('C4 G4 E5 C6', r, 0.045, tongue)),
        (0.3, -7, bell('G6', r, 0.5))
    )


@sound('card', cut=0.42)
def spin_in(r):
    """a card spins in like a boomerang"""
    t = T(0.26)
    w = whoosh(r, 0.26, 700, 1700, 0.7) * (
        0.45 + 0.55 * np.sin(2 * np.pi * np.cumsum(bend(0.26, (0, 30), (0.26, 19))) / SR) ** 2
    )
    return mix((0, -1, flick(r)), (0, 0, w), (0.26, 0, land(r, 1.1)))


@sound('card', cut=0.283)
def gust(r, f=760):
    return mix((0, 0, wind(r, 0.283, f, 0.35)), (0.02, -15, crackle(r, 0.2, 45, 1800)))


@sound('card', tap=True)
def calm(r):
    return mix(
        (0, -2, flick(r, 0.8)),
        (0, 0, wind(r, 0.55, 820, 0.2, 17, 0.42, 1.7)),
        (0.1, -13, crackle(r, 0.35, 40, 1800)),
        (0.3, -8, pizz('E5', r, 0.5)),
        (0.38, -8, pizz('A4', r, 0.7)),
    )


# ---- cards with a power
def jingles(r, n=6, s=0.16, q='A6 C7 D7 E7 G7'):
    return shimmer(r, q, s, n, lambda f, r: coin(r, hz(f), 0.12, 0.0001), 5)


@sound('card', tap=True)
def joker(r):
    """a fool's cap shakes, the card lies down, the clarinet winks"""
    return mix(
        (0, 0, flick(r)),
        (0, -5, jingles(r)),
        (0.1, -1, land(r, 1.1)),
        (0.13, -7, jingles(r, 4, 0.1)),
        (
            0.13,
            -3,
            say(
                'clarinet',
                r,
                [
                    (0, 0.07, 'G4', 'G4', 0.5, 0.7),
                    (0.085, 0.07, 'C5', 'C5', 0.6, 0.8),
                    (0.17, 0.2, 'E5', 'G5', 1, 1),
                ],
            ),
        ),
    )


@sound('card', tap=True, wet=-18)
def bolt_card(r):
    return mix(
        (0, 0, unit(flick(r))),
        (0, -6, thunder(0.3, r, env(0.3, (0, 0.1), (0.2, 1), (0.3, 0)), 180, 2.4)),
        (0.2, 1, unit(land(r, 1.2))),
        (0.2, -6, pizz('A3', r, 0.6)),
    )


@sound('card', tap=True, wet=-18, cut=0.395)
def bolt(r):
    return mix(
        (0, 4, unit(crack(r))),
        (0.001, -7, thunder(0.3, r, env(0.3, (0, 1), (0.05, 0.5), (0.3, 0)), 150, 2.4)),
        (0.02, -9, crackle(r, 0.2, 260, 1500, env(0.2, (0, 1), (0.2, 0)))),
    )


def propeller(r, s, rate, shape):
    """a card clothes-pegged to a wheel"""
    n = N(s)
    hit = np.diff(np.floor(np.cumsum(rate[:n]) / SR), prepend=0) > 0
    k = mix((0, 0, board(r, 0.8, 0.7, 0.05)), (0, -6, puff(r, 0.012, 700, 5000, 0.0003)))
    return conv(hit * np.exp(0.15 * r.standard_normal(n)), k)[:n] * shape


@sound('card', tap=True)
def plane_ready(r):
    """fold, fold, crease; the little propeller catches"""
    e = env(0.5, (0, 0.0), (0.1, 0.5), (0.4, 1), (0.5, 0))
    return mix(
        (0, 0, flick(r, 0.9)),
        (0, -4, rub(r, 0.08, 1800, 3600)),
        (0.1, -3, flap(r, 0.7)),
        (0.1, -6, rub(r, 0.07, 2200, 4400)),
        (0.2, -1, propeller(r, 0.5, bend(0.5, (0, 9), (0.5, 34)), e)),
        (0.25, -9, whoosh(r, 0.45, 400, 1300, 0.75)),
    )


@sound('card')
def plane_over(r):
    """it crosses the table and is gone"""
    s = 1.15
    e = hump(s, 0.42, 1.1)
    p = propeller(r, s, bend(s, (0, 37), (0.4, 36), (0.6, 29), (s, 27)), e)
    return mix(
        (0, 0, p),
        (0, 0, whoosh(r, s, 450, 1900, 0.42, 0.7, 1.2)),
        (0.1, -12, rub(r, s - 0.2, 2600, 2000, hump(s - 0.2, 0.38, 1.3), 0.3)),
    )


@sound('card')
def wind_up(r):
    return mix(
        (0, -2, ratchet(r, [0, 0.04, 0.08, 0.17, 0.21, 0.25], 1350, [-4, -2, 0, -3, -1, 0])),
        (0.33, 0, bell('E5', r, 0.5)),
        (0.33, -5, tongue('A4', r)),
        (0.335, -9, tick(r)),
    )
