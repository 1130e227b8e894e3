"""Loudness, peak, answer time, edges, colour and pitch of a signal."""
import numpy as np
from dsp import SR, eq, N


def kweight(x):
    # the two filters of broadcast loudness: a shelf for the head, a high-pass for the ear
    return eq(
        np.concatenate([x, np.zeros(N(0.05))]), ('hs', 1681.97, 0.7071752, 3.99984), ('hp', 38.135, 0.5003270)
    )


def loudness(x):
    """Loudest 0.4 s in LUFS; a shorter sound over its own length, but at least 1/8 s."""
    y = kweight(x) ** 2
    w = int(min(0.4, max(0.125, len(x) / SR)) * SR)
    c = np.concatenate([[0], np.cumsum(y)])
    k = len(c) - 1
    e = c[k] / w if k <= w else np.max(c[w:] - c[:-w]) / w
    return -0.691 + 10 * np.log10(e + 1e-12)


def peak(x):
    m = 1 << int(np.ceil(np.log2(len(x) + 64)))
    X = np.fft.rfft(x, m)
    Y = np.zeros(2 * m + 1, complex)
    Y[: len(X)] = X  # four times finer: peaks between samples
    return 20 * np.log10(np.max(np.abs(np.fft.irfft(Y, 4 * m) * 4)) + 1e-9)


def level(x, ms=1.0):
    w = max(1, int(ms * SR / 1000))
    return np.sqrt(np.convolve(x * x, np.ones(w) / w, 'same'))


def answer(x):
    """Milliseconds until the sound is there: 10 dB under its loudest first 60 ms."""
    e = np.abs(x)
    top = np.max(e[: N(0.06)])
    return 1000 * np.argmax(e >= top * 0.316) / SR


def centroid(x):
    p = np.abs(np.fft.rfft(x)) ** 2
    f = np.fft.rfftfreq(len(x), 1 / SR)
    return float(np.sum(p * f) / np.sum(p))


def note(x):
    """Strongest steady pitch as (Hz, cents off the nearest tone of D E F# A B, share of the energy near it)."""
    m = 1 << 17
    w = np.cos(np.linspace(0, np.pi / 2, len(x))) ** 2
    p = np.abs(np.fft.rfft(x * w, m)) ** 2
    f = np.fft.rfftfreq(m, 1 / SR)
    k = int(np.argmax(p))
    hz = f[k]
    if hz < 60:
        return hz, 0, 0
    n = 12 * np.log2(hz / 440) + 67
    best = min(
        (n - t for o in range(11) for t in (12 * o, 12 * o + 2, 12 * o + 4, 12 * o + 7, 12 * o + 9)), key=abs
    )
    near = np.sum(p[(f > hz * 0.97) & (f < hz * 1.03)]) / np.sum(p)
    return hz, 100 * best, near
