"""Signals: noise, filters, resonators, envelopes, a small room. Everything mono, 44.1 kHz, seeded by name."""
import zlib
import numpy as np

SR = 44100


def rng(*name):
    return np.random.default_rng(zlib.crc32('/'.join(map(str, name)).encode()))


def N(s):
    return max(1, int(round(s * SR)))


def T(s):
    return np.arange(N(s)) / SR


def db(x):
    return 10.0 ** (x / 20.0)


def env(s, *points):
    """Straight lines between (second, value)."""
    p = np.array(points, float)
    return np.interp(T(s), p[:, 0], p[:, 1])


def bend(s, *points):
    """The same on a logarithmic scale, for frequencies."""
    p = np.array(points, float)
    return np.exp(np.interp(T(s), p[:, 0], np.log(p[:, 1])))


def decay(s, t60, attack=0.0005):
    t = T(s)
    y = np.exp(-6.908 * t / t60)
    a = N(attack)
    y[:a] *= np.sin(np.linspace(0, np.pi / 2, a, endpoint=False)) ** 2 if a > 1 else 1
    return y


def hump(s, peak=0.5, sharp=1.0):
    """A swell: 0 at both ends, 1 at the given part of the way."""
    x = np.linspace(0, 1, N(s))
    p = np.where(x < peak, x / peak, (1 - x) / (1 - peak))
    return np.sin(np.clip(p, 0, 1) * np.pi / 2) ** (2 * sharp)


def mix(*parts):
    """(second, decibel, signal) laid over one another."""
    n = max(N(t) + len(x) for t, _, x in parts)
    y = np.zeros(n)
    for t, g, x in parts:
        a = N(t) if t > 0 else 0
        y[a : a + len(x)] += db(g) * x
    return y


def fit(x, s):
    n = N(s)
    return x[:n] if len(x) >= n else np.concatenate([x, np.zeros(n - len(x))])


def unit(x):
    return x / (np.max(np.abs(x)) + 1e-12)


# ---- filters -------------------------------------------------------------------------------------
def _section(kind, f, q=0.707, gain=0.0):
    w = 2 * np.pi * f / SR
    c, s = np.cos(w), np.sin(w)
    al = s / (2 * q)
    A = 10 ** (gain / 40)
    if kind == 'lp':
        b = ((1 - c) / 2, 1 - c, (1 - c) / 2)
        a = (1 + al, -2 * c, 1 - al)
    elif kind == 'hp':
        b = ((1 + c) / 2, -(1 + c), (1 + c) / 2)
        a = (1 + al, -2 * c, 1 - al)
    elif kind == 'bp':
        b = (al, 0, -al)
        a = (1 + al, -2 * c, 1 - al)
    elif kind == 'pk':
        b = (1 + al * A, -2 * c, 1 - al * A)
        a = (1 + al / A, -2 * c, 1 - al / A)
    elif kind in ('ls', 'hs'):
        k = 2 * np.sqrt(A) * al
        m = 1 if kind == 'ls' else -1
        b = (
            A * ((A + 1) - m * (A - 1) * c + k),
            2 * m * A * ((A - 1) - m * (A + 1) * c),
            A * ((A + 1) - m * (A - 1) * c - k),
        )
        a = (
            (A + 1) + m * (A - 1) * c + k,
            -2 * m * ((A - 1) + m * (A + 1) * c),
            (A + 1) + m * (A - 1) * c - k,
        )
    else:
        raise ValueError(kind)
    return b, a


def _curve(m, stages):
    z = np.exp(-2j * np.pi * np.arange(m // 2 + 1) / m)
    H = np.ones(m // 2 + 1, complex)
    for st in stages:
        b, a = _section(*st)
        H *= (b[0] + b[1] * z + b[2] * z * z) / (a[0] + a[1] * z + a[2] * z * z)
    return H


def _size(n):
    return 1 << int(np.ceil(np.log2(max(2, n))))


def eq(x, *stages):
    """Causal filters: ('lp',Hz[,q]) hp bp, ('pk',Hz,q,dB), ('ls',Hz,q,dB), ('hs',Hz,q,dB)."""
    m = _size(len(x) + SR // 8)
    return np.fft.irfft(np.fft.rfft(x, m) * _curve(m, stages), m)[: len(x)]


def conv(x, h):
    n = len(x) + len(h) - 1
    m = _size(n)
    return np.fft.irfft(np.fft.rfft(x, m) * np.fft.rfft(h, m), m)[:n]


def pitch(x, ratio):
    """Faster and higher, like a tape; by spectrum, so without aliasing."""
    n = len(x)
    pad = 512
    x = np.concatenate([np.zeros(pad), x, np.zeros(pad)])
    n0 = len(x)
    n1 = int(round(n0 / ratio))
    X = np.fft.rfft(x)
    Y = np.zeros(n1 // 2 + 1, complex)
    k = min(len(X), len(Y))
    Y[:k] = X[:k]
    y = np.fft.irfft(Y, n1) * n1 / n0
    p = int(pad / ratio)
    return y[p : p + int(n / ratio)]


# ---- noise ---------------------------------------------------------------------------------------
def white(s, r):
    return r.standard_normal(N(s))


def wobble(s, r, hz, depth=1.0):
    """Slow irregular loudness around 1."""
    n = N(s)
    k = max(4, int(s * hz * 2) + 4)
    x = np.interp(np.linspace(0, k - 1, n), np.arange(k), r.standard_normal(k))
    return np.exp(depth * 0.6 * x - 0.18 * depth * depth)


def grit(s, r, rate, kernel, spread=1.0):
    """Separate tiny contacts, `rate` a second (number or curve), each sounding like `kernel`."""
    n = N(s)
    hit = (
        r.random(n) < np.broadcast_to(np.asarray(rate, float) / SR, (n,))
        if np.ndim(rate) == 0
        else r.random(n) < rate[:n] / SR
    )
    a = np.where(hit, r.exponential(1.0, n) ** spread * r.choice([-1, 1], n), 0.0)
    return conv(a, kernel)[:n]


def breeze(s, r, centre, width=1.0, low=None, frame=512):
    """Noise whose colour moves: centre in Hz (curve over the length), width in octaves (below: `low`)."""
    n = N(s)
    hop = frame // 4
    k = n // hop + 5
    x = r.standard_normal((k + 4) * hop + frame)
    w = np.sqrt(np.hanning(frame + 1)[:-1])
    f = np.fft.rfftfreq(frame, 1 / SR)
    f[0] = f[1] / 2
    y = np.zeros((k + 4) * hop + frame)
    c = np.broadcast_to(np.asarray(centre, float), (n,))
    wd = np.broadcast_to(np.asarray(width, float), (n,))
    lo = wd if low is None else np.broadcast_to(np.asarray(low, float), (n,))
    for i in range(k):
        j = min(n - 1, max(0, i * hop - frame // 2))
        o = np.log2(f / c[j])
        g = np.exp(-0.5 * (o / np.where(o < 0, lo[j], wd[j])) ** 2)
        y[i * hop : i * hop + frame] += w * np.fft.irfft(
            np.fft.rfft(x[i * hop : i * hop + frame] * w) * g, frame
        )
    return y[frame // 2 : frame // 2 + n] / 2 / np.sqrt(np.maximum(c / 4000.0, 0.02)) ** 0.5


# ---- bodies that ring ------------------------------------------------------------------------------
def ring(s, modes, soft=0.0):
    """Decaying partials (Hz, loudness, seconds to -60 dB); `soft` = length of the contact in seconds."""
    t = T(s)
    y = np.zeros(len(t))
    for f, a, d in modes:
        if f < SR * 0.45:
            y += a / (1 + (f * soft) ** 2) * np.sin(2 * np.pi * f * t) * np.exp(-6.908 * t / d)
    k = N(soft) if soft > 0 else 0
    if k > 1:
        y[:k] *= np.sin(np.linspace(0, np.pi / 2, k, endpoint=False))
    return y


# ---- room: a small wooden stage box, the same for every sound ---------------------------------------
def _box():
    r = rng('stage box')
    s = 0.32
    y = white(s, r) * np.exp(-6.908 * T(s) / 0.26)
    y = eq(y, ('lp', 3800), ('hp', 220)) * np.clip(T(s) / 0.012, 0, 1)
    y /= np.sqrt(np.sum(y * y))
    e = np.zeros(N(s))
    for ms, g in ((3.1, 0.5), (5.3, -0.42), (8.2, 0.36), (12.1, 0.3), (16.9, -0.25), (23.5, 0.2)):
        e[N(ms / 1000)] += g
    return y + eq(e, ('lp', 6000))


_BOX = _box()


def room(x, wet=-16.0):
    return mix((0, 0, x), (0, wet, conv(x, _BOX)))


def warm(x, drive):
    return np.tanh(x * drive) / np.tanh(drive)
