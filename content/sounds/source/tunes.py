"""What sounds with a pitch: tongues of wood, plucked strings, little bells, reeds. All in the five tones C D E G A."""
import numpy as np
from dsp import *
from props import knock, puff, board

_TONE = {'C': 0, 'D': 2, 'E': 4, 'G': 7, 'A': 9}
CONCERT = 440 * 2 ** (
    2 / 12
)  # all instruments sound a tone higher than written, so that C D E G A is heard in the key of the music, D


def hz(n):
    """'E5' -> Hz; no other tones exist here."""
    return CONCERT * 2 ** ((_TONE[n[0]] + 12 * (int(n[1:]) + 1) - 69) / 12) if isinstance(n, str) else n


def tongue(n, r, long=1.0, soft=0.00025, s=None):
    """A bar of hard wood over a box, tuned like a xylophone: the twelfth sounds with it. More knock than tone at first."""
    f = hz(n)
    d = 0.62 * long * (523 / f) ** 0.5
    s = s or d * 1.05
    y = ring(
        s,
        [
            (f, 0.5, d * 0.3),
            (f, 0.42, d),
            (f * 1.0016, 0.16, d * 0.8),
            (f * 2.0, 0.16, d * 0.4),
            (f * 3.0, 0.42, d * 0.45),
            (f * 3.007, 0.14, d * 0.4),
            (f * 4.98, 0.4, d * 0.24),
            (f * 6.1, 0.6, d * 0.14),
            (f * 9.8, 0.5, d * 0.07),
        ],
        soft,
    )
    return mix(
        (0, 0, y),
        (0, -5, knock(r, 1175, 0.026, 0.0002)),
        (0, -8, ring(0.1, [(262, 1, 0.075), (392, 0.7, 0.055), (659, 0.4, 0.04)], 0.001)),
    )


def comb(n, r, long=1.0, s=None):
    """A steel tooth of a musical box, plucked by its pin; the wire of a little harp answers."""
    f = hz(n)
    d = 1.4 * long * (1046 / f) ** 0.45
    s = s or d * 0.9
    y = ring(
        s,
        [
            (f, 0.35, d * 0.22),
            (f, 0.3, d),
            (f * 1.0009, 0.15, d * 0.8),
            (f * 6.27, 0.6, d * 0.1),
            (f * 17.5, 0.1, d * 0.03),
        ],
        0.0001,
    )
    w = ring(
        s,
        [
            (
                k * f * 1.0006 * np.sqrt(1 + 2e-4 * k * k),
                0.75 * abs(np.sin(np.pi * k * 0.23)) / k**0.55,
                d * 0.75 / (1 + (k / 3.2) ** 1.3),
            )
            for k in range(1, 13)
        ],
        0.0001,
    )
    return mix(
        (0, 0, y),
        (0, 0, w),
        (0, -10, board(r, 1.7, 0.5, 0.03, 0.0001)),
        (0, -12, ring(0.1, [(392, 1, 0.06), (784, 0.6, 0.04)], 0.0008)),
    )


def bell(n, r, long=1.0, soft=0.0002, s=None):
    """A small hand bell with a leather clapper: tone and twelfth."""
    f = hz(n)
    d = 1.6 * long * (1046 / f) ** 0.4
    s = s or d * 0.85
    y = ring(
        s,
        [
            (f, 0.45, d * 0.2),
            (f, 0.42, d),
            (f * 1.0011, 0.26, d * 0.9),
            (f * 2.0, 0.14, d * 0.4),
            (f * 3.0, 0.4, d * 0.45),
            (f * 3.004, 0.15, d * 0.4),
            (f * 4.07, 0.2, d * 0.3),
            (f * 5.43, 0.36, d * 0.2),
            (f * 8.1, 0.22, d * 0.1),
            (f * 11.2, 0.1, d * 0.05),
        ],
        soft,
    )
    return mix((0, 0, y), (0, -10, knock(r, 1568, 0.02, 0.0002)))


def church(n, r, s=2.6, long=1.0):
    """A tower bell whose tones are the scale's own: hum, prime, minor third, fifth, octave (so only on A, or E without its third)."""
    f = hz(n)
    m = [
        (0.5, 0.3, 3.2),
        (1, 0.55, 2.2),
        (1.001, 0.2, 2.0),
        (1.1892, 0.5, 1.7),
        (1.4983, 0.22, 1.1),
        (2, 1, 1.7),
        (2.0023, 0.45, 1.5),
        (2.52, 0.2, 0.7),
        (2.9966, 0.7, 1.0),
        (4.01, 0.55, 0.65),
        (5.35, 0.3, 0.4),
        (6.7, 0.16, 0.25),
    ]
    return mix(
        (0, 0, ring(s, [(f * a, g, d * long) for a, g, d in m], 0.0012)),
        (0, -10, knock(r, f * 3, 0.04, 0.0005)),
    )


def glass(n, r, long=1.0, s=None):
    f = hz(n)
    d = 0.8 * long * (1046 / f) ** 0.4
    return mix(
        (
            0,
            0,
            ring(
                s or d,
                [
                    (f, 1, d),
                    (f * 1.0017, 0.5, d * 0.8),
                    (f * 2.32, 0.8, d * 0.5),
                    (f * 4.25, 0.6, d * 0.3),
                    (f * 6.63, 0.3, d * 0.14),
                ],
                0.0001,
            ),
        ),
        (0, -14, board(r, 2.0, 0.5, 0.03, 0.0001)),
    )


_BODY = ring(
    0.12,
    [
        (220, 0.9, 0.09),
        (294, 0.8, 0.08),
        (440, 0.7, 0.07),
        (620, 0.6, 0.05),
        (990, 0.5, 0.035),
        (1560, 0.35, 0.025),
        (2600, 0.2, 0.015),
    ],
    0.0002,
)


def pizz(n, r, long=1.0, soft=1.0, at=0.19, s=None):
    """A plucked gut string over a small box."""
    f = hz(n)
    d0 = 0.95 * long * (220 / f) ** 0.55
    s = s or d0
    m = []
    for k in range(1, 28):
        m.append(
            (
                k * f * np.sqrt(1 + 4e-5 * k * k),
                np.sin(np.pi * k * at) / k**0.85 * np.exp(-0.05 * soft * k * (f / 220) ** 0.4),
                d0 / (1 + (k / 4.5) ** 1.25),
            )
        )
    y = ring(s, m, 0.0002)
    t = T(s)
    b = conv(y, _BODY)[: len(y)]
    return mix(
        (0, 0, unit(y)),
        (0, -11, unit(b)),
        (0, -15, puff(r, 0.012, 700, 4500, 0.0004)),
        (0, -15, knock(r, 330, 0.04)),
    )


def strum(notes, r, gap=0.018, inst=pizz, **k):
    n = notes.split()
    return (
        mix(
            *[
                (
                    i * gap * (1 + 0.15 * r.standard_normal()) if i else 0,
                    -1.2 * i if i > 2 else 0,
                    inst(q, r, **k),
                )
                for i, q in enumerate(n)
            ]
        )
        * 1.25
        / len(n) ** 0.5
    )


def play(inst, r, score, **k):
    """'C5:0 E5:.12:-3' = note : second : decibel, one after the other."""
    out = []
    for w in score.split():
        p = w.split(':')
        out.append((float(p[1]), float(p[2]) if len(p) > 2 else 0, inst(p[0], r, **k)))
    return mix(*out)


def shimmer(r, notes='C7 E7 G7 A7 D7 C8', s=0.5, n=9, inst=bell, fade=9.0, **k):
    """Pins falling past a row of small bells."""
    w = notes.split()
    t = np.sort(r.uniform(0, s, n))
    t[0] = 0
    last = ''
    out = []
    for i, a in enumerate(t):
        q = r.choice([v for v in w if v != last])
        last = q
        out.append((a, -fade * a / s - r.uniform(0, 5), inst(q, r, **k)))
    return mix(*out)


# ---- reeds: calls without words ------------------------------------------------------------------------
#         loudness of the partials 1, 2, 3...                          breath  edge
REED = dict(
    clarinet=([1, 0.07, 0.7, 0.09, 0.42, 0.13, 0.2, 0.14, 0.12, 0.07, 0.06, 0.04, 0.03, 0.02], 0.05, 0),
    bassoon=(
        [0.55, 0.8, 1, 0.72, 0.5, 0.42, 0.3, 0.2, 0.17, 0.13, 0.1, 0.08, 0.06, 0.05, 0.04, 0.03],
        0.05,
        0,
    ),
    triangle=([1, 0.03, 0.11, 0.015, 0.04, 0.01, 0.02, 0.006, 0.012], 0.05, 0.25),
    round=([1, 0.1, 0.035, 0.012], 0.16, 0),
    square=([1, 0.05, 0.333, 0.04, 0.2, 0.03, 0.14, 0.02, 0.09, 0.015, 0.06, 0.01, 0.04], 0.04, 0.1),
    kazoo=(
        [
            0.7,
            0.85,
            1,
            0.95,
            0.85,
            0.75,
            0.62,
            0.55,
            0.5,
            0.42,
            0.36,
            0.3,
            0.26,
            0.2,
            0.17,
            0.14,
            0.11,
            0.09,
            0.07,
            0.05,
        ],
        0.09,
        0.55,
    ),
    gull=([0.45, 1, 0.85, 0.5, 0.36, 0.22, 0.14, 0.08], 0.1, 0.2),
)


def reed(kind, r, f0, loud, wah=None, vib=0.0, mute=1.0):
    """f0 in Hz, loudness and opening (0 shut, 1 open) as curves of the same length."""
    part, breath, edge = REED[kind]
    n = len(f0)
    t = np.arange(n) / SR
    s = n / SR
    drift = np.interp(
        np.linspace(0, max(3, s * 9), n), np.arange(int(s * 9) + 5), r.standard_normal(int(s * 9) + 5)
    )
    f = f0 * 2 ** ((6 * drift + vib * np.sin(2 * np.pi * 5.1 * t + r.uniform(0, 6))) / 1200)
    ph = 2 * np.pi * np.cumsum(f) / SR
    w = np.full(n, 0.7) if wah is None else wah
    F = 420 * 2 ** (1.55 * w)
    y = np.zeros(n)

    def mouth(q):
        return (1 - mute * 0.86) + mute * (
            1 / (1 + ((q - F) / (190 + 0.3 * F)) ** 2) + 0.34 / (1 + ((q - 2.65 * F - 300) / 520) ** 2)
        ) * (0.45 + 0.75 * w)

    for k, a in enumerate(part, 1):
        q = k * f
        y += a * mouth(q) * np.sin(k * ph + 0.4 * k * k) * np.clip((9500 - q) / 2500, 0, 1)
    if edge:
        y = y + edge * 0.5 * np.tanh(3 * y) * (1 + 0.5 * np.sin(ph * 0.5))  # the skin of a kazoo rattles
    y += (
        breath
        * eq(breeze(s, r, np.maximum(F * 1.9, 900), 0.8)[:n], ('hp', 500))
        * 1.6
        * (0.5 + 0.5 * np.sin(ph))
    )
    return y * loud


def say(kind, r, words, tail=0.06, vib=14, mute=1.0, gain=None):
    """words: (second, length, from, to, open 0-1, loud 0-1), one a syllable; the melody of speech, not of song."""
    s = max(a + l for a, l, *_ in words) + tail
    n = N(s)
    pt = []
    am = [(0, 0)]
    wa = [(0, 0.15)]
    for a, l, p, q, o, v in words:
        pt += [
            (a, hz(p) * 0.955),
            (a + min(0.035, l * 0.3), hz(p)),
            (a + l * 0.55, (hz(p) * hz(q)) ** 0.5 if l < 0.2 else hz(p) * (hz(q) / hz(p)) ** 0.25),
            (a + l, hz(q)),
        ]
        am += [
            (a, 0 if a - am[-1][0] > 0.012 else 0.12 * v),
            (a + 0.022, v),
            (a + l * 0.6, v * 0.86),
            (a + l - 0.012, v * 0.25),
            (a + l + 0.012, 0),
        ]
        wa += [(a, 0.12), (a + l * 0.4, o), (a + l, 0.3 * o)]

    def c(p):
        p = sorted(p)
        return np.interp(np.arange(n) / SR, [a for a, _ in p], [b for _, b in p])

    loud = eq(c(am), ('lp', 60))
    loud[: N(0.004)] *= np.linspace(0, 1, N(0.004))
    v = vib * np.clip(c(am), 0, 1)
    return reed(
        kind,
        r,
        np.exp(c([(a, np.log(b)) for a, b in pt])),
        np.maximum(loud, 0),
        np.clip(eq(c(wa), ('lp', 45)), 0, 1),
        v,
        mute,
    )
