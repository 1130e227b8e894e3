"""From short notes to keys: poses of arms, speech, looks aside, and things that swing by themselves."""
from rig import *
import play

POSES = {}  # (who,pose) -> angles of upper arm, lower arm, hand; for the left arm, outwards is positive


def move(r, name, length, loop=False, then=None, events=(), still=(), **tr):
    """tracks: joint__channel, or the short ones: root_y .. face, mouth, gaze, arms, arm_left, hand_left, held_left"""
    K = {}

    def put_(j, c, k):
        K.setdefault(j, {})[c] = k

    for t, v in tr.items():
        if t in ('arms', 'hands', 'held'):
            for s in ('left', 'right'):
                tr_one(r, t[:-1] if t != 'held' else t, s, v, put_)
        elif re.match(r'(arm|hand|held)_(left|right)$', t):
            tr_one(r, *t.split('_'), v, put_)
        elif t == 'face' or t == 'mouth':
            put_(t, 'look', keys(re.sub(r':(\w+)', rf':{t}_\1', v)))
        elif t == 'gaze':
            for j, f_ in (('face', 1), ('mouth', 1.15)):
                for c, i in (('x', 0), ('y', 1)):
                    put_(j, c, [[k[0], round(float(k[1].split(',')[i]) * f_, 2)] + k[2:] for k in keys(v)])
        elif '__' in t:
            j, c = t.split('__')
            put_(j, c, keys(v))
        else:
            j, c = t.rsplit('_', 1)
            put_(j, c, keys(v))
    for j in K:
        if j not in [q['name'] for q in r.joints]:
            raise SystemExit(f'{r.who}.{name}: no joint {j}')
    a = dict(length=length)
    if loop:
        a['loop'] = True
    if then:
        a['then'] = then
    if events:
        a['events'] = [[e, t] for e, t in events]
    a['keys'] = K
    r.anims[name] = a
    for j, kind, l, damp in getattr(r, 'swings', []):
        if j not in K and j not in still:
            swing(r, a, j, kind, l, damp)
    return a


def tr_one(r, what, s, v, put_):
    m = 1 if s == 'left' else -1
    if what == 'arm':
        k = keys(v)
        Q = [POSES.get((r.who, x[1])) or POSES['all', x[1]] for x in k]
        for i, j in enumerate(('upper_arm_', 'lower_arm_', 'hand_')):
            put_(j + s, 'angle', [[x[0], q[i] * m] + x[2:] for x, q in zip(k, Q)])
    elif what == 'hand':
        put_('hand_' + s, 'look', keys(re.sub(r':(\w+)', r':hand_\1', v)))
    else:
        put_('held_' + s, 'look', keys(v))


def ik(who, pose, x, y, hand=8, c=0):
    """a pose whose hand reaches x,y, counted from the stick's pin, for the left arm; elbow outwards"""
    r = RIGS[who]
    J = {j['name']: j for j in r.joints}
    S = J['upper_arm_left']['pin']
    a_ = J['lower_arm_left']['pin'][1]
    b_ = J['hand_left']['pin'][1] + hand
    dx, dy = x - S[0], y - S[1]
    D = math.hypot(dx, dy)
    if D > a_ + b_ - 0.5:
        print(f'{who} {pose}: {D:.0f} is out of reach ({a_+b_})')
        dx, dy, D = dx * (a_ + b_ - 0.5) / D, dy * (a_ + b_ - 0.5) / D, a_ + b_ - 0.5
    ph = math.atan2(-dx, dy)
    al = math.acos(max(-1, min(1, (a_ * a_ + D * D - b_ * b_) / (2 * a_ * D))))
    a = max((ph + al, ph - al), key=math.sin)  # the elbow that lies further out
    ex, ey = -a_ * math.sin(a), a_ * math.cos(a)
    b = math.atan2(-(dx - ex), dy - ey) - a
    a, b = math.degrees(a) % 360, (math.degrees(b) + 180) % 360 - 180
    if a > 250:
        a -= 360
    POSES[who, pose] = (round(a, 1), round(b, 1), c)


def throw(r, name, t, hand, dx, dy, dur, look, spin=0, top=40, then=None, hold=0.25):
    """something leaves a hand at t and flies dx,dy units away in an arc"""
    a = r.anims[name]
    p = play.Puppet(r.who, dict(joints=r.joints, animations={'x': a}), {})
    m = p.places(p.pose('x', t))[hand]
    x, y = m[4], m[5]
    R_ = lambda v: round(v, 1)
    K = a['keys'].setdefault('thrown', {})
    K['look'] = [[0, ''], [t, look], [round(t + dur, 2), then or '']] + (
        [[round(t + dur + hold, 2), '']] if then else []
    )
    K['x'] = [[t, R_(x)], [round(t + dur, 2), R_(x + dx), 'linear']]
    up = min(0, dy) - top
    K['y'] = [[t, R_(y)], [round(t + dur * 0.45, 2), R_(y + up), 'out'], [round(t + dur, 2), R_(y + dy), 'in']]
    if spin:
        K['angle'] = [[t, spin[0]], [round(t + dur, 2), spin[1], 'linear']] + (
            [[round(t + dur + 0.01, 2), 0]] if then else []
        )


def speak(
    t0,
    t1,
    rest='smile',
    words='small wide closed teeth small round closed wide small teeth wide closed small round wide small closed',
    before=None,
    pause=(),
):
    """mouth frames from t0 to t1, uneven like speech"""
    o = [f'0:{before or rest}'] if t0 > 0 else []
    W = words.split()
    step = (0.1, 0.13, 0.09, 0.14, 0.11)
    t = t0
    i = 0
    while t < t1 - 0.05:
        o.append(f'{t:.2f}:{W[i%len(W)]}')
        t += step[i % 5]
        i += 1
    return ' '.join(o + [f'{t1:.2f}:{rest}'])


def swing(r, a, name, kind, l, damp):
    """a paper tail (hang) or a top knot (stand) follows its pin like a small pendulum; leaves plain keys"""
    p = play.Puppet(r.who, dict(joints=r.joints, animations={'x': a}), {})
    L = a['length']
    dt = 1 / 240
    n = round(L / dt)
    loop = a.get('loop')
    j = [q for q in r.joints if q['name'] == name][0]
    pos = []
    for i in range(n + 1):
        m = p.places(p.pose('x', i * dt))[name]
        w = p.places(p.pose('x', i * dt))[j['parent']]
        pos.append((m[4], m[5], math.degrees(math.atan2(w[1], w[0]))))
    om = math.sqrt(5600 / l) if kind == 'hang' else 17
    g = 0.3 if kind == 'hang' else 0.16
    x = v = 0
    out = []
    m_ = 1 if not j.get('flip') else 1
    for turn in range(4 if loop else 1):
        out = []
        for i in range(n + 1):
            h = 6
            A = pos[max(0, i - h)] if not loop else pos[(i - h) % n]
            B = pos[i]
            C = pos[min(n, i + h)] if not loop else pos[(i + h) % n]
            q = (h * dt) ** 2
            ax, ay = (A[0] - 2 * B[0] + C[0]) / q, (A[1] - 2 * B[1] + C[1]) / q
            ax = max(-6000, min(6000, ax))
            ay = max(-6000, min(6000, ay))
            # x: angle in the room for what hangs, angle on the head for what stands
            if kind == 'hang':
                f_ = -(om * om - g * ay / l) * math.sin(x) + g * ax * math.cos(x) / l - 2 * damp * om * v
            else:
                f_ = -om * om * x - 2 * damp * om * v - g * ax / l
            v += f_ * dt
            x += v * dt
            x = max(-1.2, min(1.2, x)) if kind == 'hang' else max(-0.45, min(0.45, x))
            out.append(j['angle'] + math.degrees(x) - (B[2] if kind == 'hang' else 0))
    step = round(0.06 / dt)
    K = [[round(i * dt, 2), round(out[i], 1), 'linear'] for i in range(0, n + 1, step)]
    if K[-1][0] < L - 0.02:
        K.append([L, round(out[-1], 1), 'linear'])
    if loop:
        K[-1][1] = K[0][1]
    K[0] = K[0][:2]
    a['keys'].setdefault(name, {})['angle'] = K


def vary(r, new, old, **tr):
    """the same movement with something else in the hands"""
    import copy

    a = copy.deepcopy(r.anims[old])
    r.anims[new] = a
    b = move(r, '_', a['length'], still=[s[0] for s in getattr(r, 'swings', [])], **tr)
    del r.anims['_']
    for j, k in b['keys'].items():
        a['keys'].setdefault(j, {}).update(k)
    return a


def mirrored(r, new, old):
    """the same movement to the other side"""
    import copy

    a = copy.deepcopy(r.anims[old])
    J = {j['name']: j for j in r.joints}
    K = {}
    for j, ch in a['keys'].items():
        o = j.replace('left', '#').replace('right', 'left').replace('#', 'right')
        for c, k in ch.items():
            if c == 'x':
                k = [[x[0], -x[1]] + x[2:] for x in k]
            if c == 'angle':
                k = [[x[0], round((J[j]['angle'] if o == j else 0) * 2 - x[1], 2)] + x[2:] for x in k]
            K.setdefault(o, {})[c] = k
    a['keys'] = K
    r.anims[new] = a
    return a
