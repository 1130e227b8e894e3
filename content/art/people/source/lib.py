"""Paper-theatre drawing helpers. Everything returns strings of allowed SVG."""
import math, re, os, random, subprocess

ROOT = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
GR = {}  # gradients by id


def f(v):
    s = f'{v:.2f}'.rstrip('0').rstrip('.')
    return '0' if s in ('-0', '') else s


def hx(c):
    c = c.lstrip('#')
    return [int(c[i : i + 2], 16) for i in (0, 2, 4)]


def mix(a, b, t):
    A, B = hx(a), hx(b)
    return '#%02X%02X%02X' % tuple(max(0, min(255, round(x + (y - x) * t))) for x, y in zip(A, B))


def li(c, t):
    return mix(c, '#FFFFFF', t)


def lin(*stops, x1=0, y1=0, x2=0, y2=100, user=False):
    key = (
        'l'
        + re.sub(
            r'[^0-9A-Za-z]',
            '',
            f'{x1}_{y1}_{x2}_{y2}_'.replace('.', 'p').replace('-', 'm').replace('_', 'x')
            + ''.join(str(s) for s in stops),
        )
        + ('u' if user else '')
    )
    u = '' if user else '%'
    st = ''.join(
        f'<stop offset="{f(s[0])}%" stop-color="{s[1]}"' + (f' stop-opacity="{s[2]}"' if len(s) > 2 else '') + '/>'
        for s in stops
    )
    GR[key] = (
        f'<linearGradient id="{key}" '
        + ('gradientUnits="userSpaceOnUse" ' if user else '')
        + f'x1="{f(x1)}{u}" y1="{f(y1)}{u}" x2="{f(x2)}{u}" y2="{f(y2)}{u}">{st}</linearGradient>'
    )
    return f'url(#{key})'


def defs(body):
    ids = []
    for i in re.findall(r'url\(#([^)]+)\)', body):
        if i not in ids:
            ids.append(i)
    return '<defs>' + ''.join(GR[i] for i in ids) + '</defs>\n' if ids else ''


def doc(body, w, h, vb=None):
    vb = vb or (0, 0, w, h)
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{f(w)}" height="{f(h)}" viewBox="{" ".join(f(v) for v in vb)}">\n{defs(body)}{body}\n</svg>\n'


# ---------- shapes -> path data
def rr(x, y, w, h, r):
    r = min(r, w / 2, h / 2)
    return f'M{f(x+r)} {f(y)}H{f(x+w-r)}A{f(r)} {f(r)} 0 0 1 {f(x+w)} {f(y+r)}V{f(y+h-r)}A{f(r)} {f(r)} 0 0 1 {f(x+w-r)} {f(y+h)}H{f(x+r)}A{f(r)} {f(r)} 0 0 1 {f(x)} {f(y+h-r)}V{f(y+r)}A{f(r)} {f(r)} 0 0 1 {f(x+r)} {f(y)}Z'


def rc(x, y, w, h):
    return f'M{f(x)} {f(y)}H{f(x+w)}V{f(y+h)}H{f(x)}Z'


def ci(cx, cy, r, ry=None):
    ry = ry or r
    return f'M{f(cx-r)} {f(cy)}A{f(r)} {f(ry)} 0 0 1 {f(cx+r)} {f(cy)}A{f(r)} {f(ry)} 0 0 1 {f(cx-r)} {f(cy)}Z'


def cih(cx, cy, r, ry=None):
    ry = ry or r
    return f'M{f(cx-r)} {f(cy)}A{f(r)} {f(ry)} 0 0 0 {f(cx+r)} {f(cy)}A{f(r)} {f(ry)} 0 0 0 {f(cx-r)} {f(cy)}Z'


def pl(*p, close=True):
    return 'M' + 'L'.join(f'{f(x)} {f(y)}' for x, y in p) + ('Z' if close else '')


def area(p):
    return sum(p[i][0] * p[(i + 1) % len(p)][1] - p[(i + 1) % len(p)][0] * p[i][1] for i in range(len(p))) / 2


def solid(*p):
    return pl(*(p if area(p) > 0 else tuple(reversed(p))))


def starpts(cx, cy, R, r, n=5, rot=-90):
    return [
        (
            cx + (R if i % 2 == 0 else r) * math.cos(math.radians(rot + i * 180 / n)),
            cy + (R if i % 2 == 0 else r) * math.sin(math.radians(rot + i * 180 / n)),
        )
        for i in range(2 * n)
    ]


def ticket(x, y, w, h, r=8, n=5):
    """rounded rect with a half-round bite in the middle of both short sides"""
    m = y + h / 2
    return (
        f'M{f(x+r)} {f(y)}H{f(x+w-r)}A{f(r)} {f(r)} 0 0 1 {f(x+w)} {f(y+r)}V{f(m-n)}A{f(n)} {f(n)} 0 0 0 {f(x+w)} {f(m+n)}V{f(y+h-r)}'
        f'A{f(r)} {f(r)} 0 0 1 {f(x+w-r)} {f(y+h)}H{f(x+r)}A{f(r)} {f(r)} 0 0 1 {f(x)} {f(y+h-r)}V{f(m+n)}A{f(n)} {f(n)} 0 0 0 {f(x)} {f(m-n)}V{f(y+r)}A{f(r)} {f(r)} 0 0 1 {f(x+r)} {f(y)}Z'
    )


# ---------- elements
SH = '#1A2038'


def P(d, fill, op=None, tr='', st=None, sw=None, cap=None, da=None, rule=None):
    a = f'<path d="{d}" fill="{fill}"'
    if rule:
        a += f' fill-rule="{rule}"'
    if st:
        a += f' stroke="{st}" stroke-width="{f(sw)}"' + (
            ' stroke-linecap="round" stroke-linejoin="round"'
            if cap is None
            else f' stroke-linecap="{cap}" stroke-linejoin="round"'
        )
    if da:
        a += f' stroke-dasharray="{da}"'
    if op is not None:
        a += f' opacity="{f(op)}"'
    if tr:
        a += f' transform="{tr}"'
    return a + '/>\n'


def L(d, st, sw, op=None, tr='', cap=None, da=None):
    return P(d, 'none', op, tr, st, sw, cap, da)


def G(body, tr):
    return f'<g transform="{tr}">\n{body}</g>\n'


def at(body, x, y, s=1, rot=0):
    t = f'translate({f(x)} {f(y)})' + (f' rotate({f(rot)})' if rot else '') + (f' scale({f(s)})' if s != 1 else '')
    return G(body, t)


def shadow(d, h=4, op=0.3, tr='', col=SH, dx=0.35, n=None, sw=0):
    """soft offset shadow: a few thin copies slipping away from the light (top left)"""
    if h <= 0:
        return ''
    n = n or (3 if h < 2.5 else 4 if h < 4 else 6 if h < 8 else 9)
    a = 1 - (1 - op) ** (1 / n)
    o = ''
    for k in range(n, 0, -1):
        t = f'translate({f(dx*h*k/n)} {f(h*k/n)})' + (' ' + tr if tr else '')
        o += P(d, col, round(a, 3), t)
    return o


def paper(d, fill, h=4, op=0.3, rim=0.35, tr='', rimw=0.9, col=SH, rule=None, edge=None):
    """one sheet: shadow, lit cut edge on top, sheet"""
    o = shadow(d, h, op, tr, col) if rule is None else ''
    if rim:
        base = edge or (fill if fill[0] == '#' else '#FFFFFF')
        o += P(d, li(base, rim), tr=tr, rule=rule)
        o += P(d, fill, tr=(f'translate(0 {f(rimw)})' + (' ' + tr if tr else '')), rule=rule)
    else:
        o += P(d, fill, tr=tr, rule=rule)
    return o


def pin(x, y, r=3.2):
    """brass split pin that joins puppet limbs"""
    return (
        P(ci(x + 0.5, y + 1.1, r), SH, 0.3)
        + P(ci(x, y, r), '#C98A22')
        + P(ci(x - 0.1 * r, y - 0.15 * r, r * 0.8), '#F3BE4B')
        + P(ci(x - 0.3 * r, y - 0.35 * r, r * 0.3), '#FFE9A8')
    )
