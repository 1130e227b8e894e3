#!/usr/bin/env python3
"""Makes every sound, checks it, and writes sounds.md.

Needs python3-numpy and vorbis-tools. The same recipes give the same files."""
import argparse, os, sys, subprocess, tempfile, wave, zlib
from multiprocessing import Pool

import numpy as np

HERE = os.path.dirname(os.path.abspath(__file__))
OUT = os.path.dirname(HERE)
from dsp import *
from book import BOOK, GROUP
import cards, table, scenery, desk, rewards, voices, catalogue, measure as me

CEILING = -4.0


def limit(x, ceiling):
    """Takes the tips off: gain falls 1.5 ms ahead and comes back softly."""
    c = db(ceiling)
    need = np.minimum(1, c / np.maximum(np.abs(x), 1e-9))
    w = N(0.0015)
    p = np.concatenate([np.ones(w), need, np.ones(w)])
    low = np.min(np.lib.stride_tricks.sliding_window_view(p, 2 * w + 1), axis=1)
    h = np.hanning(2 * w + 3)[1:-1]
    return x * np.convolve(
        np.concatenate([np.full(w, low[0]), low, np.full(w, low[-1])]), h / h.sum(), 'valid'
    )


def master(x, b):
    if b['loop']:
        n = N(b['loop'])
        y = np.zeros(n)
        for i in range(0, len(x), n):
            k = x[i : i + n]
            y[: len(k)] += k
        x = eq(room(np.tile(y, 4), b['wet']), ('hp', 70), ('lp', 13000))[2 * n : 3 * n]
        x -= x.mean()
        q = me.level(np.tile(x, 2), 8)[:n]
        x = np.roll(x, -int(np.argmin(q + 0.0005 * np.abs(np.arange(n) - n / 2) / n)))
        z = np.nonzero((x[:-1] <= 0) & (x[1:] > 0))[0]
        x = np.roll(x, -int(z[0]))
    else:
        x = eq(np.concatenate([np.zeros(64), room(x, b['wet'])]), ('hp', 70), ('lp', 13000))
        top = np.max(np.abs(x))
        a = max(0, int(np.argmax(np.abs(x) > top * (0.02 if b['tap'] else 0.006))) - 12)
        x = x[a:]
        if b['cut']:
            x = x[: N(b['cut'] - 0.0015)]
        e = me.level(x, 2)
        k = np.nonzero(e > top * 0.0022)[0]
        x = x[: min(len(x), k[-1] + N(0.004))]
        f = min(len(x) // 3, N(0.03 if len(x) < SR * 0.6 else 0.09))
        x[-f:] *= np.cos(np.linspace(0, np.pi / 2, f)) ** 2
        x[:12] *= np.linspace(0, 1, 12) ** 2
        x = np.concatenate([np.zeros(N(0.0015)), x])  # the codec needs a moment before a hard edge
    want = GROUP[b['group']][0]
    cut = 0
    for _ in range(12):
        x = x * db(want - me.loudness(x))
        p = me.peak(x)
        if p <= CEILING + 0.05:
            break
        y = limit(x, CEILING - 0.2)
        cut += p - CEILING
        x = y
    return x * db(min(0, CEILING - me.peak(x))), cut


def key(e, i):
    return (e['recipe'], tuple(sorted(e['args'].items())), e['ratio'], e['first'] + i)


def wav(path, x):
    with wave.open(path, 'wb') as f:
        f.setnchannels(1)
        f.setsampwidth(2)
        f.setframerate(SR)
        f.writeframes(np.round(np.clip(x, -1, 1) * 32767).astype('<i2').tobytes())


def unwav(path):
    with wave.open(path) as f:
        return np.frombuffer(f.readframes(f.getnframes()), '<i2').astype(float) / 32768


def make(job):
    k, files = job
    name, args, ratio, v = k
    b = BOOK[name]
    r = rng(name, *[f'{a}={c}' for a, c in args if a not in ('size', 'f')], v)
    x = b['make'](r, **dict(args))
    x = pitch(x, ratio) if ratio != 1 else x
    x, cut = master(x, b)
    ser = str(zlib.crc32(repr(k).encode()) & 0x7FFFFFFF)
    with tempfile.TemporaryDirectory() as d:
        w = os.path.join(d, 'a.wav')
        o = os.path.join(d, 'a.ogg')
        wav(w, x)
        subprocess.run(['oggenc', '-Q', '-q', '7', '--serial', ser, '-o', o, w], check=True)
        subprocess.run(['oggdec', '-Q', '-o', w, o], check=True)
        y = unwav(w)
        data = open(o, 'rb').read()
    for f in files:
        open(os.path.join(OUT, f), 'wb').write(data)
    m = dict(
        s=len(y) / SR,
        lufs=me.loudness(y),
        peak=me.peak(y),
        answer=me.answer(y),
        first=abs(y[0]),
        last=abs(y[-1]),
        tail=float(np.max(np.abs(y[-N(0.004) :]))),
        cut=cut,
        colour=me.centroid(y),
        bytes=len(data),
        dc=abs(y.mean()),
        note=me.note(y),
    )
    return k, m


def names(e):
    f = e['id'].lower()
    return [f + ('' if i == 0 else f'_{i+1}') + '.ogg' for i in range(e['n'])]


def check(E, R):
    bad = []

    def no(c, *t):
        if c:
            bad.append(' '.join(map(str, t)))

    for e in E:
        for i, f in enumerate(names(e)):
            m = R[key(e, i)]
            b = BOOK[e['recipe']]
            want = GROUP[b['group']][0]
            no(m['peak'] > -2, f, 'peak', round(m['peak'], 1))
            no(abs(m['lufs'] - want) > 1, f, 'loudness', round(m['lufs'], 1), 'not', want)
            no(b['tap'] and m['answer'] > 5, f, 'answers after', round(m['answer'], 1), 'ms')
            no(max(m['first'], m['last']) > 0.004, f, 'edge', round(m['first'], 4), round(m['last'], 4))
            no(m['dc'] > 0.002, f, 'dc')
            no(b['cut'] and m['s'] > b['cut'] + 0.001, f, 'too long')
    return bad


def span(l):
    """a1, a2, a3 -> 'a1 to a3'"""
    return ', '.join(l) if len(l) < 3 else l[0] + ' to ' + l[-1]


def write_table(E, R, total):
    same = {}
    kin = {}
    for e in E:
        same.setdefault(key(e, 0), []).append(e['id'])
        kin.setdefault(e['recipe'], []).append(e['id'])
    heads = dict(
        anim='Characters',
        ca='Cards',
        ob='Obstacles',
        pu='Cards with a power',
        sfx='Scenery and rewards',
        ui='Interface',
        vo='Voice',
    )
    fam = ''
    o = open(os.path.join(HERE, 'sounds_head.md')).read()
    for a, v in dict(files=sum(e['n'] for e in E), ids=len(E), size='%.1f' % (total / 1e6)).items():
        o = o.replace('{' + a + '}', str(v))
    for e in E:
        f = e['id'].split('_')[0]
        if f != fam:
            fam = f
            o += f'\n## {heads[f]}: {f}_\n\n| id | what it is | seconds | where it plays | shared with |\n|---|---|---|---|---|\n'
        twin = [x for x in same[key(e, 0)] if x != e['id']]
        rel = [x for x in kin[e['recipe']] if x != e['id'] and x not in twin]
        first = kin[e['recipe']][0]
        if e['id'] != first:
            rel = [first] if first in rel else []  # the family's first id names the others
        share = ' '.join(['= ' + span(twin)] * bool(twin) + ['~ ' + span(rel)] * bool(rel))
        what = e['what'] + (f"; {e['n']} variations" if e['n'] > 1 else '')
        what += '; may overlap' if e['id'] in catalogue.OVERLAP else ''
        o += f"| {e['id']} | {what} | {R[key(e,0)]['s']:.2f} | {'free' if e['where']=='-' else e['where']} | {share} |\n"
    open(os.path.join(OUT, 'sounds.md'), 'w').write(o)


def main():
    parser = argparse.ArgumentParser(
        description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter
    )
    parser.add_argument('names', nargs='*', help='ids or recipes; everything without')
    options = parser.parse_args()
    E = catalogue.entries()
    jobs = {}
    for e in E:
        if not options.names or e['id'] in options.names or e['recipe'] in options.names:
            for i, f in enumerate(names(e)):
                jobs.setdefault(key(e, i), []).append(f)
    with Pool() as p:
        R = dict(p.imap(make, jobs.items(), 4))
    if options.names:
        return 0
    files = sum(map(len, jobs.values()))
    write_table(E, R, sum(m['bytes'] * len(jobs[k]) for k, m in R.items()))
    bad = check(E, R) + ['recipe not used: ' + n for n in sorted(set(BOOK) - {k[0] for k in jobs})]
    taps = [m['answer'] for k, m in R.items() if BOOK[k[0]]['tap']]
    print(f'{len(E)} ids, {files} files, slowest answer to a tap {max(taps):.1f} ms')
    print(*(['to do:'] + bad if bad else ['all checks passed']), sep='\n  ')
    return bool(bad)


if __name__ == '__main__':
    sys.exit(main())
