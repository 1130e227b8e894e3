"""The stuff on and behind the little stage: cards, paper, felt, wood, metal, cloth, sand."""
import numpy as np
from dsp import *

_SCALE = np.array(
    [440 * 2 ** (2 / 12) * 2 ** ((12 * o + t - 69) / 12) for o in range(1, 11) for t in (0, 2, 4, 7, 9)]
)


def near(f):
    """The tone of the scale next to f: even a knock on wood is tuned."""
    return float(_SCALE[np.argmin(np.abs(np.log(_SCALE / f)))])


# ---- card and paper ----------------------------------------------------------------------------------
_CARD = [
    (430, 1.0, 0.044),
    (710, 0.95, 0.036),
    (1120, 0.85, 0.028),
    (1730, 0.7, 0.021),
    (2500, 0.52, 0.016),
    (3500, 0.34, 0.011),
    (4900, 0.2, 0.008),
    (6700, 0.1, 0.006),
]


def board(r, stiff=1.0, damp=1.0, s=0.09, soft=0.00025):
    """One touch of a stiff card: a dry 'tock' without a note."""
    return ring(
        s,
        [
            (
                f * stiff * np.exp(0.09 * r.standard_normal()),
                a * np.exp(0.35 * r.standard_normal()) * r.choice([-1, 1]),
                d * damp,
            )
            for f, a, d in _CARD
        ],
        soft,
    )


def thud(f=140, t60=0.085, soft=0.004, drop=0.3, s=None):
    """Felt over wood, pressed by something flat."""
    s = s or t60 * 1.1
    t = T(s)
    ph = 2 * np.pi * f * (t + drop * 0.012 * (1 - np.exp(-t / 0.012)))
    y = np.sin(ph) * np.exp(-6.908 * t / t60)
    k = N(soft)
    y[:k] *= np.sin(np.linspace(0, np.pi / 2, k)) ** 1.5
    return y


def puff(r, s=0.03, lo=900, hi=6000, attack=0.0006, t60=None):
    """A short breath of noise, the air under a card."""
    return eq(white(s * 1.6, r) * decay(s * 1.6, t60 or s, attack), ('hp', lo), ('lp', hi)) * 1.6


_FIBRE = ring(0.006, [(1900, 0.6, 0.005), (3100, 1, 0.004), (4700, 0.8, 0.003), (7000, 0.4, 0.002)])


def rub(r, s, lo=2200, hi=4200, shape=None, rough=0.5, width=0.85):
    """Card or paper drawn over felt or paper; colour runs from lo to hi."""
    e = hump(s, 0.4) if shape is None else fit(shape, s)
    n = len(e)
    a = breeze(s, r, bend(s, (0, lo), (s, hi)), width, width * 1.25)[:n] * wobble(s, r, 38, 0.7)[:n]
    g = eq(grit(s, r, 1500, _FIBRE), ('hp', 900))
    return (a + rough * 1.5 * g[:n]) * e


def land(r, weight=1.0, stiff=1.0):
    """A card comes down flat on the felt, one edge a moment after the other."""
    gap = r.uniform(0.006, 0.012)
    return mix(
        (0, 0, board(r, stiff)),
        (0, -9 + 2 * np.log2(weight), thud(r.uniform(150, 175) / weight**0.3, 0.07, 0.002)),
        (0, -4, puff(r, 0.03, 1100, 6500)),
        (gap, -7, board(r, stiff * 1.2, 0.8)),
        (gap, -11, puff(r, 0.022, 1600, 7000)),
    )


def flick(r, stiff=1.0):
    """The edge of a card leaves a fingertip."""
    a = board(r, 1.55 * stiff, 0.55, 0.05, 0.0001)
    return mix(
        (0, 0, a),
        (r.uniform(0.002, 0.004), -5, board(r, 1.8 * stiff, 0.5, 0.04, 0.0001)),
        (0, -6, puff(r, 0.014, 1500, 8000, 0.0002)),
    )


def crackle(r, s, rate, lo=900, shape=None):
    """Paper that is bent or crumpled."""
    k = ring(
        0.012,
        [
            (f * np.exp(0.1 * r.standard_normal()), a, d)
            for f, a, d in (
                (640, 0.5, 0.011),
                (1250, 0.9, 0.009),
                (2300, 1, 0.007),
                (3900, 0.7, 0.005),
                (6200, 0.35, 0.003),
            )
        ],
    )
    e = 1 if shape is None else shape
    return eq(np.tanh(grit(s, r, rate * np.ones(N(s)) * e, k, 0.8) * 0.6) * 1.6, ('hp', lo))


def flap(r, size=1.0):
    """A sheet strikes the air and lies still: softer and lower than a card."""
    return mix(
        (0, 0, eq(white(0.06, r) * decay(0.06, 0.045 / size**0.3, 0.0012), ('bp', 620 / size, 0.45)) * 2.2),
        (0, -9, board(r, 0.7 / size, 0.9)),
        (0.004, -10, puff(r, 0.03, 1800, 6500)),
    )


def page(r, s=0.24, size=1.0):
    """A page is lifted, turns and falls."""
    e = env(s, (0, 0), (0.003, 0.5), (s * 0.2, 0.18), (s * 0.64, 1), (s * 0.76, 0.35), (s, 0))
    a = rub(r, s, 1400 / size, 3200 / size, e, 0.4, 0.75)
    return mix(
        (0, -6, flick(r, 0.8 / size)),
        (0, -5, a),
        (0, -9, crackle(r, s * 0.75, 120)),
        (s * 0.74, 2, flap(r, size)),
    )


def tear(r, s=0.2):
    return eq(grit(s, r, bend(s, (0, 500), (s, 1500)), _FIBRE, 1.2), ('hp', 1100), ('lp', 7500)) * env(
        s, (0, 0.7), (s * 0.8, 1), (s, 0)
    )


def pop_up(r, lift=1.0):
    """A paper figure jumps up out of a folded card."""
    return mix(
        (0, -8, rub(r, 0.09, 1300 * lift, 3600 * lift, env(0.09, (0, 0.5), (0.05, 1), (0.09, 0.1)), 0.4)),
        (0.055, 0, board(r, 0.95 * lift, 1.2)),
        (0.055, -6, thud(190 * lift, 0.06)),
        (0.062, -8, crackle(r, 0.05, 260)),
    )


# ---- wood, string and stage ----------------------------------------------------------------------------
def knock(r, f=520, t60=0.06, soft=0.0006, hollow=0.5):
    """A small piece of wood; f is its body tone."""
    f = near(f)
    m = [
        (f, 1, t60),
        (f * 1.58, 0.5 * hollow, t60 * 0.8),
        (f * 2.71, 0.5, t60 * 0.55),
        (f * 4.2, 0.3, t60 * 0.35),
        (f * 6.6, 0.17, t60 * 0.22),
        (f * 9.7, 0.08, t60 * 0.15),
    ]
    return mix(
        (0, 0, ring(t60 * 1.3, [(q * np.exp(0.003 * r.standard_normal()), a, d) for q, a, d in m], soft)),
        (0, -16, puff(r, 0.008, 1200, 7000, 0.0002)),
    )


def stage(r, f=98, hard=0.4):
    """Something set down on the boards of the stage."""
    return mix(
        (0, 0, thud(f, 0.16, 0.003, 0.25, 0.2)),
        (0, -5, thud(f * 1.83, 0.1, 0.002, 0.15)),
        (0, -14 + 12 * hard, knock(r, f * 4.1, 0.05)),
        (0, -18, puff(r, 0.03, 300, 3000)),
    )


def creak(r, s=0.2, f=420, up=1.3, rate=55):
    """Dry wood or a pin under load: stick and slip."""
    t = T(s)
    ph = (
        np.cumsum(
            rate * np.exp(0.25 * np.interp(np.linspace(0, 9, N(s)), np.arange(10), r.standard_normal(10)))
        )
        / SR
    )
    hit = np.diff(np.floor(ph), prepend=0) > 0
    return conv(
        hit * 1.0,
        ring(
            0.03,
            [
                (f * a * np.exp(0.05 * r.standard_normal()), g, 0.022 / a**0.4)
                for a, g in ((1, 1), (1.9, 0.8), (3.3, 0.5), (5.1, 0.3))
            ],
        ),
    )[: N(s)] * hump(s, 0.5)


def ratchet(r, times, f=1900, gain=None):
    return mix(
        *[
            (
                t,
                0 if gain is None else gain[i],
                knock(r, f * np.exp(0.03 * r.standard_normal()), 0.018, 0.0001, 0.9),
            )
            for i, t in enumerate(times)
        ]
    )


# ---- metal ------------------------------------------------------------------------------------------------
def clack(r, f=1700, t60=0.05):
    """Latch, buckle, padlock."""
    f = near(f)
    m = [
        (f * a * (1 if a == 1 else np.exp(0.02 * r.standard_normal())), g, t60 * d)
        for a, g, d in ((1, 0.8, 1), (1.37, 0.7, 0.9), (2.11, 0.8, 0.7), (2.93, 0.6, 0.55), (4.07, 0.35, 0.4))
    ]
    return mix(
        (0, 0, ring(t60 * 1.2, m, 0.0002)),
        (0, -6, board(r, 1.1, 0.6)),
        (0.0015, -14, puff(r, 0.006, 2500, 9000, 0.0002)),
    )


def padlock(r, f=1500):
    return mix((0, 0, clack(r, f)), (0.028, -4, clack(r, f * 0.82, 0.07)), (0.028, -10, thud(210, 0.05)))


def coin(r, f, t60=0.22, soft=0.0002):
    """Two small brass discs touch, a few times in a row; f is the lowest tone."""

    def disc(q):
        return ring(
            t60 * 1.1,
            [
                (q, 0.6, t60),
                (q * 1.003, 0.3, t60 * 0.9),
                (q * 1.735, 0.6, t60 * 0.6),
                (q * 2.33, 0.55, t60 * 0.45),
                (q * 3.01, 0.35, t60 * 0.34),
                (q * 3.91, 0.4, t60 * 0.25),
                (q * 5.2, 0.2, t60 * 0.15),
            ],
            soft,
        )

    return mix(
        (0, 0, disc(f)),
        (r.uniform(0.004, 0.007), -5, disc(f * 1.012)),
        (r.uniform(0.012, 0.018), -10, disc(f * 0.995)),
    )


def thunder(s, r, shape, low=55, bright=1.0):
    """The thunder sheet: a thin plate of tin shaken in the wings."""
    k = 110
    f = np.exp(r.uniform(np.log(low), np.log(1700 * bright), k))
    h = ring(0.5, [(q, r.choice([-1, 1]) * (90 / q) ** 0.25, 0.55 * (120 / q) ** 0.35 + 0.05) for q in f])
    t = T(s)
    shake = 0.55 + 0.45 * np.sin(
        2
        * np.pi
        * np.cumsum(6.2 + 1.2 * np.interp(np.linspace(0, 8, N(s)), np.arange(9), r.standard_normal(9)))
        / SR
    )
    x = eq(white(s, r), ('lp', 3000 * bright), ('hp', 90), ('pk', 1400, 0.5, 5)) * shape * shake
    return unit(fit(conv(x, h), s + 0.3))


# ---- air, cloth, sand, snow ----------------------------------------------------------------------------------
def whoosh(r, s, lo, hi, peak=0.5, width=0.75, sharp=1.0, flutter=0.0, back=None):
    """A flat piece of card moved through the air."""
    c = bend(s, (0, lo), (s * peak, hi), (s, back or lo))
    y = breeze(s, r, c, width) * hump(s, peak, sharp)
    if flutter:
        t = T(s)
        y *= 1 - 0.55 * flutter * (
            0.5
            + 0.5
            * np.sin(2 * np.pi * np.cumsum(bend(s, (0, 24), (s * peak, 34), (s, 20))) / SR + r.uniform(0, 6))
        )
    return y


def wind(r, s, f, peak=0.5, slat=17.0, width=0.42, bendto=1.35):
    """The wind machine: cloth over a drum of wooden slats; it sings a little, and higher when cranked faster."""
    c = bend(s, (0, f / bendto), (s * peak, f), (s, f / bendto**1.3))
    y = breeze(s, r, c, width, width * 1.5) + 0.55 * breeze(s, r, c * 2.45, 0.6)
    ph = np.cumsum(slat * c / f) / SR
    return y * (0.78 + 0.22 * np.sin(2 * np.pi * ph)) * wobble(s, r, 9, 0.35) * hump(s, peak, 0.9)


def snow(r, s=0.12, f=900, rate=900):
    """Packed snow, made with a bag of starch."""
    k = ring(
        0.02,
        [
            (f * a * np.exp(0.06 * r.standard_normal()), g, 0.014 / a**0.5)
            for a, g in ((1, 1), (1.6, 0.8), (2.7, 0.5), (4.4, 0.25))
        ],
    )
    return grit(s, r, rate, k, 0.8) * hump(s, 0.3) * 0.6


def sand(r, s, centre, shape, rate=5200):
    g = eq(grit(s, r, rate, ring(0.003, [(4200, 1, 0.0025), (6900, 0.7, 0.002)]), 1.2), ('hp', 1800))
    return (breeze(s, r, centre, 0.6) * 0.8 + 0.8 * g[: N(s)]) * shape * wobble(s, r, 6, 0.5)


def ice(r, f=2100, t60=0.07, n=4, span=0.03):
    """Thin ice or glass chips."""
    return mix(
        *[
            (
                r.uniform(0, span) if i else 0,
                -2.2 * i,
                ring(
                    t60 * 1.3,
                    [
                        (near(f * q) * a, g, t60 * d)
                        for a, g, d in ((1, 1, 1), (1.47, 0.6, 0.8), (2.32, 0.5, 0.6), (3.7, 0.25, 0.4))
                    ],
                    0.0001,
                ),
            )
            for i, q in enumerate(np.exp(r.uniform(-0.35, 0.45, n)))
        ],
        (0, -6, puff(r, 0.012, 2500, 9000, 0.0002))
    )
