"""Birds, boats, bells and sand, all made by hand behind the set."""
from book import *


@sound('scene', cut=2.7)
def tower(r):
    return mix((0, 0, church('A3', r, 2.6)), (0, -14, stage(r, 110, 0.1)))


@sound('scene')
def pigeons(r):
    """a flock of paper birds takes off and leaves"""
    out = []
    for b in range(6):
        t0 = r.uniform(0, 0.22)
        hz0 = r.uniform(9.5, 13)
        size = r.uniform(0.6, 0.9)
        n = int(hz0 * r.uniform(0.7, 1.05))
        for i in range(n):
            a = t0 + i / hz0 * (1 - 0.012 * i) + r.uniform(0, 0.008)
            out.append((a, -1.0 * b - 13 * (a / 1.2) ** 1.3 + (-5 if i % 2 else 0), flap(r, size)))
    return mix(*out, (0, -14, whoosh(r, 0.9, 500, 1400, 0.25)))


@sound('scene')
def buoy(r):
    """swell and a bell that nods with it"""
    s = 3.0
    w = breeze(s, r, bend(s, (0, 500), (0.9, 900), (1.7, 520), (2.4, 800), (s, 480)), 0.8) * env(
        s, (0, 0), (0.8, 1), (1.6, 0.35), (2.3, 0.8), (s, 0)
    )
    return mix(
        (0, -13, w),
        (0.12, 0, church('A4', r, 1.9, 0.62)),
        (1.05, -6, church('A4', r, 1.6, 0.5)),
        (1.42, -11, church('A4', r, 1.5, 0.45)),
    )


@sound('scene')
def ferry(r):
    """two pipes of the pit say goodbye, then paddles"""

    def pipe(a, b):
        n = say('bassoon', r, [(0, 0.3, a, a, 0.35, 0.8), (0.38, 0.75, a, a, 0.45, 1)], vib=3)
        return n

    s = 3.3
    t = np.arange(1.0, 4.2, 0.27)
    p = [
        (
            a,
            -9 - 4 * abs(a - 2.2) / 2 + r.uniform(-1.5, 1.5),
            mix(
                (0, 0, breeze(0.2, r, bend(0.2, (0, 1100), (0.2, 500)), 0.8) * hump(0.2, 0.2)),
                (0, -5, thud(120, 0.08, 0.006)),
            ),
        )
        for a in t
    ]
    return mix((0, -2, pipe('C3', 0)), (0, -4, pipe('G3', 0)), *p)


@sound('scene')
def sail(r):
    """canvas fills, a rope creaks, water runs along the planks"""
    s = 3.4
    w = (
        breeze(s, r, bend(s, (0, 900), (1.2, 1500), (2.3, 1000), (s, 1300)), 0.7)
        * env(s, (0, 0), (0.6, 0.8), (1.4, 1), (2.4, 0.6), (s, 0))
        * wobble(s, r, 5, 0.5)
    )
    return mix(
        (0, -15, w),
        (0.1, 0, flap(r, 1.7)),
        (0.3, -4, flap(r, 1.5)),
        (0.44, -7, flap(r, 1.6)),
        (0.8, -6, creak(r, 0.5, 300, 1, 26)),
        (1.6, -3, flap(r, 1.9)),
        (2.1, -9, creak(r, 0.45, 270, 1, 22)),
    )


@sound('scene')
def gull(r, n=3):
    """a wet cork on a bottle, somewhere high up"""
    out = []
    t = 0
    top = r.uniform(0.95, 1.08)
    for i in range(n):
        s = r.uniform(0.2, 0.3) * (1.25 if i == 0 else 1)
        f = bend(s, (0, 700 * top), (s * 0.25, 1150 * top), (s * 0.55, 1010 * top), (s, 720 * top))
        l = hump(s, 0.3, 0.8)
        out.append((t, -2.2 * i, reed('gull', r, f, l, env(s, (0, 0.5), (s * 0.4, 1), (s, 0.4)), 0, 0.75)))
        t += s + r.uniform(0.05, 0.12)
        top *= 0.965
    return mix(*out)


@sound('scene')
def macaw(r, n=2):
    """a resined string through a paper cup"""
    out = []
    t = 0
    for i in range(n):
        s = r.uniform(0.17, 0.32)
        f = bend(s, (0, 430), (s * 0.3, r.uniform(610, 700)), (s, 470))
        a = hump(s, 0.25, 0.7) * (
            0.55 + 0.45 * np.sign(np.sin(2 * np.pi * np.cumsum(bend(s, (0, 74), (s, 58))) / SR))
        )
        a = eq(a, ('lp', 500))
        out.append(
            (
                t,
                -1.5 * i,
                mix(
                    (0, 0, reed('kazoo', r, f, a, env(s, (0, 0.6), (s * 0.4, 1), (s, 0.6)), 0, 0.7)),
                    (0, -9, breeze(s, r, 1900, 0.7) * np.abs(a)),
                ),
            )
        )
        t += s + r.uniform(0.07, 0.16)
    return mix(*out)


@sound('scene')
def sandblow(r, s=4.6):
    return sand(
        r,
        s,
        bend(s, (0, 2600), (s * 0.4, 4300), (s * 0.7, 3100), (s, 2400)),
        env(s, (0, 0), (s * 0.35, 1), (s * 0.55, 0.6), (s * 0.7, 0.85), (s, 0)) ** 1.3,
    )
