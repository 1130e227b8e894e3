"""Parts of jointed paper puppets: one sheet or a few glued sheets, each held at its pin (0,0)."""
from lib import *
from pal import *
import json, shutil

ITEMS = {}  # (who,name) -> body; the pin is at 0,0


def put(who, name, body):
    assert (who, name) not in ITEMS, (who, name)
    ITEMS[who, name] = body


def sheet(d, fill, edge=0.3, w=1, tr=''):
    """a sheet that turns all ways: its cut edge is light all round"""
    return P(d, fill, tr=tr, st=li(fill, edge), sw=w)


def flat(d, fill, rim=0.3, rimw=0.9, tr='', edge=None):
    return paper(d, fill, 0, rim=rim, rimw=rimw, tr=tr, edge=edge)


def brass(x=0, y=0, r=3.6):
    return P(ci(x, y, r), '#C98A22') + P(ci(x, y, r * 0.78), '#F3BE4B') + P(ci(x, y, r * 0.3), '#FFE9A8')


def half(d, fill, op=0.5):
    return P(d, fill, op)


SKIN, SKIN2 = '#EDB48C', '#DB9A70'
EYE = '#2B2740'


def mirror(body):
    return G(body, 'scale(-1 1)')


def slim(s):
    """one decimal in all path data"""

    def num(m):
        v = f'{float(m[0]):.1f}'
        if v.endswith('.0'):
            v = v[:-2]
        return '0' if v in ('-0', '0') else v

    return re.sub(r' d="([^"]*)"', lambda m: ' d="' + re.sub(r'-?\d+\.\d+', num, m[1]) + '"', s)


# ---------- hands: they hang down from the wrist at 0,0; about 26 long
def finger(x, y, l, a, w):
    """path of a finger that starts at x,y and points down, turned by a"""
    q = math.radians(a)
    ux, uy = -math.sin(q), math.cos(q)
    nx, ny = uy * w / 2, -ux * w / 2
    p = [(x - nx, y - ny), (x + ux * l - nx, y + uy * l - ny), (x + ux * l + nx, y + uy * l + ny), (x + nx, y + ny)]
    return f'M{f(p[0][0])} {f(p[0][1])}L{f(p[1][0])} {f(p[1][1])}A{f(w/2)} {f(w/2)} 0 0 0 {f(p[2][0])} {f(p[2][1])}L{f(p[3][0])} {f(p[3][1])}Z'


def hand(kind, c, c2, s=1):
    """rest: hangs, thumb inside. open: palm, fingers spread. point. grip: closed round something. All drawn for the arm on the left of the screen"""
    e = 0.25
    g = lambda b: G(b, f'scale({f(s)})') if s != 1 else b
    if kind == 'rest':
        return g(
            sheet('M7 3C13 1 19 5 18.500 10C18 15 12 16 8 14Z', c2, e)
            + sheet('M-9.500 -4C-14 4 -14 14 -10 20C-5 26 6 26 10 20C13.500 14 13 4 9.500 -4Z', c, e)
            + L('M-4 24V17M2.500 24.500V17', c2, 1.6)
        )
    if kind == 'open':
        d = ''.join(
            finger(x, y, l, a, 6.4)
            for x, y, l, a in ((7.2, 12, 11.5, -17), (2.6, 14, 14, -6), (-2.6, 14, 14, 5), (-7, 12, 12, 16))
        )
        palm = 'M-9.500 -4C-12 2 -12 11 -9 16C-5 20 5 20 9 16C12 11 12 2 9.500 -4Z'
        th = finger(-7, 5, 12, 52, 6.6)
        return g(P(th + d + palm, c, st=li(c, e), sw=1) + P(d + palm + th, c) + L('M-5 9C-1 12 3 12 6 9', c2, 1.5))
    if kind == 'point':
        d = finger(5.6, 10, 17, -3, 6.8)
        fist = 'M-9.500 -4C-13 3 -13 12 -9.500 16C-5 20 6 20 9.500 15C12.500 10 12 2 9.500 -4Z'
        return g(
            P(d + fist, c, st=li(c, e), sw=1)
            + P(d + fist, c)
            + sheet('M-9 2C-5 5 2 5.500 5 8C7 10.500 5 13.500 1.500 13C-4 12 -10 11 -11 7Z', c2, e, 0.8)
            + L('M-3.500 18.500V14.500', c2, 1.5)
        )
    if kind == 'grip':
        fist = 'M-9.500 -4C-14 2 -14 12 -11 16C-6 20 7 20 11 16C14 12 13.500 2 9.500 -4Z'
        return g(
            sheet(fist, c, e)
            + L('M-5.500 18V10M0 18.500V10M5.500 18V10', c2, 1.6)
            + sheet('M9.500 2C4 3 -2 4 -4.500 6.500C-6 9 -4 11 -1 10.800C5 10.500 10 10 12 7Z', c2, e, 0.8)
        )


# ---------- mouths: middle of the mouth at 0,0. w: half width
IN, TNG, TEE = '#8C2F28', '#E2705C', '#FFFDF6'


def mouth(kind, w=10, lip='#9C3B2C', k=1):
    ln = lambda d, sw=2.6: L(d, lip, sw * k)
    h = w * 0.62
    if kind == 'smile':
        return ln(f'M{-w} {-h*.45}C{-w*.5} {h*.65} {w*.5} {h*.65} {w} {-h*.5}')
    if kind == 'closed':
        return ln(f'M{-w*.62} 0C{-w*.2} {h*.18} {w*.2} {h*.18} {w*.62} 0')
    if kind == 'small':
        return P(
            f'M{-w*.62} {-h*.3}C{-w*.2} {-h*.12} {w*.2} {-h*.12} {w*.62} {-h*.3}C{w*.6} {h*.7} {-w*.6} {h*.7} {-w*.62} {-h*.3}Z',
            IN,
        ) + P(
            f'M{-w*.3} {h*.28}C{-w*.1} {h*.05} {w*.1} {h*.05} {w*.3} {h*.28}C{w*.1} {h*.5} {-w*.1} {h*.5} {-w*.3} {h*.28}Z',
            TNG,
        )
    if kind == 'wide':
        return (
            P(
                f'M{-w*.85} {-h*.55}C{-w*.3} {-h*.35} {w*.3} {-h*.35} {w*.85} {-h*.55}C{w*.9} {h*.7} {w*.45} {h*1.15} 0 {h*1.15}C{-w*.45} {h*1.15} {-w*.9} {h*.7} {-w*.85} {-h*.55}Z',
                IN,
            )
            + P(
                f'M{-w*.72} {-h*.5}C{-w*.3} {-h*.35} {w*.3} {-h*.35} {w*.72} {-h*.5}L{w*.66} {-h*.12}C{w*.3} 0 {-w*.3} 0 {-w*.66} {-h*.12}Z',
                TEE,
            )
            + P(
                f'M{-w*.46} {h*.85}C{-w*.25} {h*.35} {w*.25} {h*.35} {w*.46} {h*.85}C{w*.25} {h*1.15} {-w*.25} {h*1.15} {-w*.46} {h*.85}Z',
                TNG,
            )
        )
    if kind == 'round':
        return P(ci(0, h * 0.15, w * 0.42, h * 0.78), IN) + P(ci(0, h * 0.55, w * 0.24, h * 0.28), TNG)
    if kind == 'teeth':
        return P(
            f'M{-w*.9} {-h*.4}C{-w*.4} {-h*.15} {w*.4} {-h*.15} {w*.9} {-h*.4}C{w*.85} {h*.35} {w*.4} {h*.62} 0 {h*.62}C{-w*.4} {h*.62} {-w*.85} {h*.35} {-w*.9} {-h*.4}Z',
            IN,
        ) + P(
            f'M{-w*.76} {-h*.32}C{-w*.4} {-h*.12} {w*.4} {-h*.12} {w*.76} {-h*.32}C{w*.7} {h*.2} {w*.35} {h*.4} 0 {h*.4}C{-w*.35} {h*.4} {-w*.7} {h*.2} {-w*.76} {-h*.32}Z',
            TEE,
        )
    if kind == 'laugh':
        return (
            P(
                f'M{-w*1.15} {-h*.65}C{-w*.4} {-h*.35} {w*.4} {-h*.35} {w*1.15} {-h*.65}C{w*1.1} {h*.75} {w*.55} {h*1.45} 0 {h*1.45}C{-w*.55} {h*1.45} {-w*1.1} {h*.75} {-w*1.15} {-h*.65}Z',
                IN,
            )
            + P(
                f'M{-w*.98} {-h*.58}C{-w*.4} {-h*.35} {w*.4} {-h*.35} {w*.98} {-h*.58}L{w*.88} {-h*.02}C{w*.4} {h*.18} {-w*.4} {h*.18} {-w*.88} {-h*.02}Z',
                TEE,
            )
            + P(
                f'M{-w*.56} {h*1.05}C{-w*.3} {h*.45} {w*.3} {h*.45} {w*.56} {h*1.05}C{w*.3} {h*1.45} {-w*.3} {h*1.45} {-w*.56} {h*1.05}Z',
                TNG,
            )
        )
    if kind == 'sorry':
        return ln(f'M{-w*.75} {h*.3}C{-w*.35} {-h*.42} {w*.35} {-h*.42} {w*.75} {h*.3}')
    if kind == 'smirk':
        return ln(f'M{-w*.6} {h*.12}C{-w*.1} {h*.5} {w*.5} {h*.4} {w*.95} {-h*.55}')
    if kind == 'pout':
        return ln(f'M{-w*.5} {h*.22}C{-w*.2} {-h*.35} {w*.2} {-h*.35} {w*.5} {h*.22}') + L(
            f'M{-w*.22} {h*.72}H{w*.22}', lip, 1.5 * k, 0.55
        )
    if kind == 'tongue':
        return (
            P(f'M{-w*.36} {-h*.05}H{w*.6}V{h*.95}C{w*.6} {h*1.75} {-w*.36} {h*1.75} {-w*.36} {h*.95}Z', TNG)
            + L(f'M{w*.12} {h*.35}V{h*1.05}', '#C6523F', 1.4 * k)
            + ln(f'M{-w} {-h*.4}C{-w*.4} {h*.25} {w*.5} {h*.25} {w*1.05} {-h*.5}')
        )


# ---------- the stick, held at its upper end
def stick(l=300, w=6):
    d = rr(-w / 2, -8, w, l, w / 2)
    return P(d, '#C9935A') + P(rr(-w / 2, -8, w * 0.4, l, w * 0.2), '#E4B67D')
