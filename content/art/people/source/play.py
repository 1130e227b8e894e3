"""Where the joints of a puppet are at a moment. How a puppet is put together: see people.md."""
import json, math, os

ROOT = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))


def ease(k, u):
    if k == 'linear':
        return u
    if k == 'in':
        return u * u
    if k == 'out':
        return 1 - (1 - u) ** 2
    return u * u * (3 - 2 * u)


def value(keys, t):
    """a key is [time, value] or [time, value, easing towards it]; words change at once"""
    if t <= keys[0][0]:
        return keys[0][1]
    for a, b in zip(keys, keys[1:]):
        if t < b[0]:
            if isinstance(a[1], str):
                return a[1]
            return a[1] + (b[1] - a[1]) * ease(b[2] if len(b) > 2 else 'soft', (t - a[0]) / (b[0] - a[0]))
    return keys[-1][1]


class Puppet:
    def __init__(s, who, data=None, index=None):
        s.who = who
        s.data = data or json.load(open(f'{ROOT}/{who}/puppet.json'))
        s.index = index or json.load(open(f'{ROOT}/{who}/index.json'))
        s.joints = s.data['joints']
        s.order = sorted(s.joints, key=lambda j: j['layer'])

    def pose(s, name=None, t=0):
        tr = s.data['animations'][name]['keys'] if name else {}
        p = {}
        for j in s.joints:
            k = tr.get(j['name'], {})
            g = lambda c, d: value(k[c], t) if c in k else d
            p[j['name']] = dict(
                angle=g('angle', j['angle']), x=g('x', 0), y=g('y', 0), scale=g('scale', 1), look=g('look', j['look'])
            )
        return p

    def places(s, p, base=(1, 0, 0, 1, 0, 0)):
        """matrix of every joint"""
        m = {}
        for j in s.joints:
            q = p[j['name']]
            a, b, c, d, e, f = m[j['parent']] if j['parent'] else base
            x, y = j['pin']
            k = math.hypot(a, b)
            if j.get('level'):
                x, y = a * x + c * y + e + k * q['x'], b * x + d * y + f + k * q['y']
                a = d = k
                b = c = 0  # turns with nobody: a tray stays level
            else:
                x += q['x']
                y += q['y']
                x, y = a * x + c * y + e, b * x + d * y + f
            r = math.radians(q['angle'])
            C, S = math.cos(r) * q['scale'], math.sin(r) * q['scale']
            m[j['name']] = (a * C + c * S, b * C + d * S, -a * S + c * C, -b * S + d * C, x, y)
        return m
