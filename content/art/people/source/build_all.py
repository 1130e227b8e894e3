"""Draws all parts, writes the puppets and people.md, and checks them:  python3 build_all.py

Needs svg2png on the path: see svg2png.cpp."""
import sys
from rig import *
import ace, rezu, sisters

TMP = ROOT + '/source/.cache'
os.makedirs(TMP, exist_ok=True)
for m in (ace, rezu, sisters):
    m.build()
    m.rig()
import moves_ace, moves_rezu, moves_sisters

for m in (moves_ace, moves_rezu, moves_sisters):
    m.build()


def measure(body):
    import hashlib

    k = hashlib.md5(body.encode()).hexdigest()
    c = f'{TMP}/{k}.box'
    if os.path.exists(c):
        return json.load(open(c))
    ox, oy, W, H = -300, -920, 620, 1260
    a = f'{TMP}/{k}.svg'
    open(a, 'w').write(doc(at(body, -ox, -oy), W, H))
    subprocess.run(['svg2png', a, a[:-4] + '.png', str(W), str(H)], check=True)
    x0, y0, x1, y1 = pngbox.box(a[:-4] + '.png')
    b = [x0 + ox, y0 + oy, x1 + ox, y1 + oy]
    os.remove(a)
    os.remove(a[:-4] + '.png')
    if x0 == 0 or y0 == 0 or x1 == W or y1 == H:
        print('too large to measure:', b)
    json.dump(b, open(c, 'w'))
    return b


def write_parts():
    L_ = list(ITEMS.items())
    U = sorted({b for _, b in L_})
    with ThreadPoolExecutor(8) as ex:
        B = dict(zip(U, ex.map(measure, U)))
    idx = {}
    for (who, n), b in L_:
        x0, y0, x1, y1 = B[b]
        x0, y0, x1, y1 = x0 - 2, y0 - 2, x1 + 2, y1 + 2
        d = f'{ROOT}/{who}'
        os.makedirs(d, exist_ok=True)
        open(f'{d}/{n}.svg', 'w').write(slim(doc(at(b, -x0, -y0), x1 - x0, y1 - y0)))
        idx.setdefault(who, {})[n] = dict(w=x1 - x0, h=y1 - y0, anchor=[-x0, -y0])
    for who, v in idx.items():
        for old in os.listdir(f'{ROOT}/{who}'):
            if old.endswith('.svg') and old[:-4] not in v:
                os.remove(f'{ROOT}/{who}/{old}')
        open(f'{ROOT}/{who}/index.json', 'w').write(
            '{\n' + ',\n'.join(f' "{k}": {json.dumps(q)}' for k, q in sorted(v.items())) + '\n}\n'
        )
    return idx


def fewer(k, tol=0.4):
    """leaves out keys that lie on the line between their neighbours"""
    if len(k) < 3:
        return k
    a, b = k[0], k[-1]
    far, d = 0, 0
    for i in range(1, len(k) - 1):
        e = abs(k[i][1] - (a[1] + (b[1] - a[1]) * (k[i][0] - a[0]) / (b[0] - a[0])))
        if e > d:
            far, d = i, e
    return [a, b] if d <= tol else fewer(k[: far + 1], tol)[:-1] + fewer(k[far:], tol)


def tidy(r, a):
    K = {}
    num = lambda v: int(v) if isinstance(v, float) and v == int(v) else v
    for j, tr in a['keys'].items():
        J = [q for q in r.joints if q['name'] == j][0]
        rest = dict(angle=J['angle'], x=0, y=0, scale=1, look=J['look'])
        for c, k in tr.items():
            k = [[num(x) for x in q] for q in k]
            if all(q[1] == k[0][1] for q in k):
                k = [[0, k[0][1]]]
            elif len(k) > 8 and all(q[2:] == ['linear'] for q in k[1:]):
                k = fewer(k)
            if len(k) > 1 or k[0][1] != rest[c]:
                K.setdefault(j, {})[c] = k
    return K


def write_rigs():
    for r in RIGS.values():
        o = (
            f'{{"name": "{r.who}",\n"joints": [\n'
            + ',\n'.join(' ' + json.dumps(j) for j in r.joints)
            + '\n],\n"animations": {\n'
        )
        A = []
        for n, a in r.anims.items():
            h = ', '.join(
                f'"{k}": {json.dumps(v)}'
                for k, v in a.items()
                if k != 'keys' and not (k == 'then' and 'arrived' in str(a.get('events')))
            )
            A.append(
                f'"{n}": {{{h}, "keys": {{\n'
                + ',\n'.join(f'  "{j}": {json.dumps(k)}' for j, k in tidy(r, a).items())
                + '}}'
            )
        open(f'{ROOT}/{r.who}/puppet.json', 'w').write(o + ',\n'.join(A) + '\n}}\n')


# ---------- checks
bad = 0


def no(*a):
    global bad
    bad += 1
    print('!', *a)


TAGS = {'svg', 'defs', 'linearGradient', 'radialGradient', 'stop', 'path', 'g'}
ATTR = set(
    'xmlns width height viewBox id x1 y1 x2 y2 cx cy r gradientUnits offset stop-color stop-opacity d fill fill-rule stroke stroke-width stroke-linecap stroke-linejoin stroke-dasharray opacity transform'.split()
)


def check_part(who, n, q):
    p = f'{ROOT}/{who}/{n}.svg'
    t = open(p).read()
    r = []
    if set(re.findall(r'<(\w+)', t)) - TAGS:
        r.append('element')
    if set(re.findall(r' ([\w-]+)=', t)) - ATTR:
        r.append('attribute')
    for c in re.findall(r'(?:fill|stroke|stop-color)="([^"]+)"', t):
        if not re.match(r'(#[0-9A-F]{6}|none|url\(#\w+\))$', c):
            r.append('colour ' + c)
    for i in re.findall(r'url\(#(\w+)\)', t):
        if not 0 <= t.find(f'id="{i}"') < t.find(f'url(#{i})'):
            r.append('gradient')
    if re.search(r'<g[^>]*opacity', t):
        r.append('opacity on a group')
    if 'nan' in t or 'inf' in t:
        r.append('number')
    if len(t) > 15360:
        r.append(f'{len(t)} bytes')
    if not re.match(r'[a-z][a-z0-9_]*$', n):
        r.append('name')
    o = f'{TMP}/{who}_{n}.png'
    s = subprocess.run(['svg2png', p, o, str(q['w']), str(q['h'])], capture_output=True, text=True)
    if s.returncode or s.stderr.strip():
        r.append('reader: ' + s.stderr[:80])
    else:
        b = pngbox.box(o, 40)
        if b[0] == 0 or b[1] == 0 or b[2] == q['w'] or b[3] == q['h']:
            r.append(f'touches its edge {b}')
    return [(who, n, x) for x in r]


def seen(p, name, t, half=640):
    """is anything of it on the screen?"""
    q = p.pose(name, t)
    m = p.places(q)
    for j in p.joints:
        n = q[j['name']]['look']
        if not n:
            continue
        ix = p.index[n]
        ax, ay = ix['anchor']
        a, b, c, d, e, f_ = m[j['name']]
        P_ = [
            (a * u + c * v + e, b * u + d * v + f_)
            for u in (-ax + 2, ix['w'] - ax - 2)
            for v in (-ay + 2, ix['h'] - ay - 2)
        ]
        if min(y for _, y in P_) < 0 and min(x for x, _ in P_) < half / 0.8 and max(x for x, _ in P_) > -half / 0.8:
            return n


def follows(w, p, n, m):
    A, B = p.pose(n, p.data['animations'][n]['length']), p.pose(m, 0)
    for j in A:
        if A[j]['look'] != B[j]['look'] and j not in ('face', 'mouth', 'propeller'):
            no(w, n, '->', m, j, A[j]['look'], B[j]['look'])
        if A[j]['look'] or j == 'root':
            d = max(
                abs((A[j]['angle'] - B[j]['angle'] + 180) % 360 - 180),
                abs(A[j]['x'] - B[j]['x']),
                abs(A[j]['y'] - B[j]['y']),
            )
            if d > 9:
                no(w, n, '->', m, j, 'jumps by', round(d))


def check_puppets(idx):
    for w, r in RIGS.items():
        p = play.Puppet(w)
        used = {l for j in p.joints for l in j['looks'] if l}
        shown = {j['look'] for j in p.joints}
        for n in used - set(idx[w]):
            no(w, 'missing part', n)
        for n in set(idx[w]) - used:
            no(w, 'part without a joint', n)
        for n, a in p.data['animations'].items():
            L = a['length']
            ev = dict((e, t) for e, t in a.get('events', []))
            if not 0.5 <= L <= (8 if a.get('loop') else 2):  # whoever waits stands still in between
                no(w, n, 'length', L)
            for j, tr in a['keys'].items():
                J = [q for q in p.joints if q['name'] == j][0]
                for c, k in tr.items():
                    ts = [x[0] for x in k]
                    if ts != sorted(ts) or len(set(ts)) < len(ts) or ts[-1] > L + 0.001 or ts[0] < 0:
                        no(w, n, j, c, 'times', ts)
                    if c == 'look':
                        shown |= {x[1] for x in k}
                        for x in k:
                            if x[1] and x[1] not in J['looks']:
                                no(w, n, j, 'cannot show', x[1])
                    elif (
                        a.get('loop')
                        and abs(play.value(k, L) - play.value(k, 0)) > 0.6
                        and (c != 'angle' or abs((play.value(k, L) - play.value(k, 0) + 180) % 360 - 180) > 0.6)
                    ):
                        no(w, n, j, c, 'loop does not close', play.value(k, 0), play.value(k, L))
            for e, t in ev.items():
                if not 0 <= t <= L:
                    no(w, n, e, t)
            if 'effect' in ev and ev['effect'] / L > 0.95:
                no(w, n, 'effect too late')
            if 'arrived' in ev and seen(p, n, 0):
                no(w, n, 'already seen at the start:', seen(p, n, 0))
            if 'gone' in ev:
                if seen(p, n, ev['gone']):
                    no(w, n, 'not gone:', seen(p, n, ev['gone']))
                if ev['gone'] / L > 0.98:
                    no(w, n, 'gone too late', round(ev['gone'] / L, 3))
            if a.get('then'):
                follows(w, p, n, a['then'])
        for n in used - shown:
            no(w, 'never shown', n)
    import actions

    for v, n, who, pl, i, idle, out, how, *_ in actions.ROWS:
        A = RIGS[who].anims
        for a in (i, idle, out):
            if a and a not in A:
                no(n, 'no animation', a)
        if idle or out:
            follows(who, play.Puppet(who), i, idle or out)
        if (how == 'NoOut') != (not out):
            no(n, 'way out')
        if how == 'NoOut' and 'gone' not in dict(A[i]['events']):
            no(n, 'never gone')
        if out and 'gone' not in dict(A[out]['events']):
            no(n, 'never gone')
    if len(actions.ROWS) != 34:
        no('actions', len(actions.ROWS))


if __name__ == '__main__':
    import play, actions

    idx = write_parts()
    write_rigs()
    P_ = [(w, n, q) for w, v in idx.items() for n, q in v.items()]
    with ThreadPoolExecutor(8) as ex:
        for r in ex.map(lambda a: check_part(*a), P_):
            for x in r:
                no(*x)
    check_puppets(idx)
    open(ROOT + '/people.md', 'w').write(actions.text(RIGS, len(P_)))
    print(
        ', '.join(f'{w} {len(v)}' for w, v in idx.items()),
        'parts;',
        sum(len(r.anims) for r in RIGS.values()),
        'animations;',
        bad,
        'problems',
    )
    for d in ('__pycache__', '.cache'):
        shutil.rmtree(f'{ROOT}/source/{d}', ignore_errors=True)
