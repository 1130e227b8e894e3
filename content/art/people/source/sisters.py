"""Three sisters: a triangle, a circle and a square."""
from kit import *

MOUTHS = ['smirk', 'closed', 'small', 'wide', 'round', 'teeth', 'laugh', 'pout', 'tongue']
FACES = ['calm', 'blink', 'joy', 'sly', 'cross', 'wow']
LOOK = dict(
    shelly=dict(
        skin='#F3C6A2', skin2='#DFA27C', hair='#D9532F', hair2='#B8401F', brow='#A83A1D', cheek='#EA775C', side=1
    ),
    selma=dict(
        skin='#B87A54', skin2='#9C6242', hair='#3A2E48', hair2='#2A2036', brow='#2A2036', cheek='#DA6A4C', side=1
    ),
    sandra=dict(
        skin='#F0BC96', skin2='#D9986E', hair='#EDBE52', hair2='#CF9630', brow='#B07A22', cheek='#E8694F', side=-1
    ),
)


# ---- faces, middle between the eyes at 0,0
def eye(x, dx=0, dy=0, lid=0, tilt=0, c='#F3C6A2', r=8, ry=9, pr=4.8):
    """lid: how far it is closed, 0 to 1; tilt: how much the lid slants to the nose"""
    o = (
        P(ci(x, 0, r, ry), '#FFFFFF')
        + P(ci(x + dx, dy, pr, pr * 1.08), EYE)
        + P(ci(x + dx - 1.5, dy - 1.9, 1.6), '#FFFFFF')
    )
    if lid:
        m = 1 if x < 0 else -1
        R, RY = r + 0.7, ry + 0.7
        y = -ry + 2 * ry * lid
        a, b = y - tilt * m * -1 if False else y - tilt * m, y + tilt * m
        # upper segment between the left point (height a) and the right point (height b)
        ax = R * math.sqrt(max(0, 1 - (a / RY) ** 2))
        bx = R * math.sqrt(max(0, 1 - (b / RY) ** 2))
        big = 1 if (a + b) / 2 > 0 else 0
        o += P(f'M{f(x-ax)} {f(a)}A{f(R)} {f(RY)} 0 {big} 1 {f(x+bx)} {f(b)}Z', c) + L(
            f'M{f(x-ax)} {f(a)}L{f(x+bx)} {f(b)}', EYE, 1.9
        )
    return o


def face(w, k):
    q = LOOK[w]
    X = 12
    s = q['side']
    o = P(ci(-21, 12, 6) + ci(21, 12, 6), q['cheek'], 0.5)
    lc = mix(q['skin'], q['skin2'], 0.28)
    br = lambda d: L(d, q['brow'], 3)
    up = 'M-19 -13.500C-16 -17 -9 -17 -6 -14M6 -14C9 -17 16 -17 19 -13.500'
    if k == 'calm':
        o += (
            eye(-X, 1.2 * s, 1, 0.16, 0, lc)
            + eye(X, 1.2 * s, 1, 0.16, 0, lc)
            + br('M-19 -12.500C-16 -15.500 -9 -15.500 -6 -13M6 -13C9 -15.500 16 -15.500 19 -12.500')
        )
    if k == 'blink':
        o += L('M-18.500 1C-15.500 5 -9 5 -6 1M6 1C9 5 15.500 5 18.500 1', EYE, 2.9) + br(
            'M-19 -10.500C-16 -13.500 -9 -13.500 -6 -11M6 -11C9 -13.500 16 -13.500 19 -10.500'
        )
    if k == 'joy':
        o += L('M-19 3.500C-17 -5 -8 -5 -5.500 3.500M5.500 3.500C8 -5 17 -5 19 3.500', EYE, 3.1) + br(up)
    if k == 'sly':
        o += (
            eye(-X, 3 * s, 1.4, 0.4, 1.6, lc)
            + eye(X, 3 * s, 1.4, 0.4, 1.6, lc)
            + br(
                (
                    'M-20 -13C-15 -15 -9 -13 -5.500 -9M5 -15C9 -19 16 -18.500 20 -14'
                    if s > 0
                    else 'M-20 -14C-16 -18.500 -9 -19 -5 -15M5.500 -9C9 -13 15 -15 20 -13'
                )
            )
        )
    if k == 'cross':
        o += (
            eye(-X, 1 * s, 1.8, 0.34, 3.2, lc)
            + eye(X, 1 * s, 1.8, 0.34, 3.2, lc)
            + L('M-20.500 -13.500L-5 -6.500M5 -6.500L20.500 -13.500', q['brow'], 3.6)
        )
    if k == 'wow':
        o += (
            eye(-X, 0, 0, 0, 0, lc, 9, 10.5, 3.7)
            + eye(X, 0, 0, 0, 0, lc, 9, 10.5, 3.7)
            + br('M-19 -17.500C-16 -21 -9 -21 -6 -18M6 -18C9 -21 16 -21 19 -17.500')
        )
    return o


def head(w):
    """held at the neck; eyes 32 above"""
    q = LOOK[w]
    S, S2, H, H2 = q['skin'], q['skin2'], q['hair'], q['hair2']
    o = ''
    if w == 'shelly':
        for x in (-25, 25):
            o += flat(ci(x, -73, 14.500), H if x < 0 else mix(H, H2, 0.55), 0.25) + L(
                f'M{x-7} -73A7.500 7.500 0 1 1 {x} -65.500A4.500 4.500 0 0 1 {x} -74.500', H2, 2
            )
        o += flat(
            'M-33 -34C-36 -58 -20 -72 0 -72C20 -72 36 -58 33 -34C32 -22 30 -14 24 -8L-24 -8C-30 -14 -32 -22 -33 -34Z',
            H2,
            0,
        )
        o += P(ci(-28, -31, 5) + ci(28, -31, 5), S)
        o += P('M-28 -38C-28 -58 -16 -66 0 -66C16 -66 28 -58 28 -38C28 -20 9 -1 0 -1C-9 -1 -28 -20 -28 -38Z', S) + P(
            'M0 -1C9 -1 28 -20 28 -38C28 -46 26 -53 22 -58C21 -32 13 -12 0 -1Z', S2, 0.4
        )
        # parted hair with two pointed strands
        o += paper(
            'M-34 -20C-38 -50 -24 -73 0 -73C24 -73 38 -50 34 -20C31 -26 30 -36 27 -45C18 -48 7 -56 2 -66C-3 -56 -16 -48 -27 -45C-30 -36 -31 -26 -34 -20Z',
            H,
            1.6,
            0.22,
            rim=0.22,
        ) + P('M0 -72C24 -72 38 -50 34 -20C31 -26 30 -36 27 -45C18 -48 7 -56 2 -66Z', H2, 0.4)
        o += P(
            ci(-15, -17, 1.1)
            + ci(-19, -20, 1.1)
            + ci(-10.500, -19, 1.1)
            + ci(15, -17, 1.1)
            + ci(19, -20, 1.1)
            + ci(10.500, -19, 1.1),
            '#C9714A',
            0.8,
        )
        for x, a in ((-17, -24), (17, 24)):
            o += G(
                paper('M0 0L-9 -6V6ZM0 0L9 6V-6Z', '#8FD0CC', 1.2, 0.26, rim=0) + P(ci(0, 0, 2.6), '#5FAEAB'),
                f'translate({x} -64) rotate({a})',
            )
    if w == 'selma':
        o += flat(
            'M-35 -22C-41 -52 -22 -71 0 -71C22 -71 41 -52 35 -22C34 -16 30 -14 26 -14H-26C-30 -14 -34 -16 -35 -22Z',
            H,
            0.2,
        ) + P(ci(-31, -27, 5.500) + ci(31, -27, 5.500), S)
        o += P(ci(0, -32, 30.500, 30), S) + P(
            'M14 -5.300C24 -10 30.500 -20 30.500 -32C30.500 -42 26 -51 18 -56C22 -36 20 -18 14 -5.300Z', S2, 0.45
        )
        o += paper(
            'M-35 -26C-40 -52 -22 -71 0 -71C22 -71 40 -52 35 -26C31 -32 30 -40 28 -47C16 -49 4 -55 -3 -62C-8 -54 -18 -50 -28 -47C-30 -40 -31 -32 -35 -26Z',
            H,
            1.6,
            0.22,
            rim=0.18,
        ) + P('M4 -71C24 -70 40 -52 35 -26C31 -32 29 -38 28 -44C18 -44 8 -48 1 -53Z', H2, 0.6)
        for x, y in ((-33, -18), (33, -18)):
            o += P(ci(x, y, 4), GOLD) + P(ci(x, y, 1.8), AMBER)
    if w == 'sandra':
        o += flat('M-35 -36C-36 -60 -20 -72 0 -72C20 -72 36 -60 35 -36L33 -14H-33Z', H2, 0)
        o += P(
            'M-30 -40C-30 -58 -18 -66 0 -66C18 -66 30 -58 30 -40L29.500 -20C28 -6 14 -2 0 -2C-14 -2 -28 -6 -29.500 -20Z',
            S,
        ) + P('M12 -2.800C20 -4 28.500 -8 29.500 -20L30 -40C30 -47 28 -53 25 -57C25 -34 22 -14 12 -2.800Z', S2, 0.42)
        o += paper(
            'M-35 -22C-39 -54 -24 -74 0 -74C24 -74 39 -54 35 -22L29 -24C30 -32 30 -38 29 -44C10 -41 -10 -41 -29 -44C-30 -38 -30 -32 -29 -24Z',
            H,
            1.6,
            0.22,
            rim=0.3,
        ) + P('M0 -74C24 -74 39 -54 35 -22L29 -24C30 -32 30 -38 29 -44C20 -42.500 10 -42 0 -42Z', H2, 0.45)
        o += L(
            'M-17 -70C-20 -62 -21 -52 -20 -44M-5 -73C-7 -62 -7 -52 -6 -43M8 -73C9 -62 9 -52 8 -43M20 -69C22 -61 22 -52 21 -44',
            H2,
            1.5,
            0.7,
        )
        # ear muffs and a plaster
        o += L('M-37 -34C-44 -94 44 -94 37 -34', '#FFF1DC', 5.6) + L('M0 -79C24 -79 41 -64 37 -34', '#DCC7A6', 5.6, 0.6)
        o += G(
            P(rr(-7, -2.6, 14, 5.2, 2.6), '#E9B98B') + P(rr(-2.4, -2.6, 4.8, 5.2, 0.6), '#D99C68'),
            'translate(17 -13) rotate(-24)',
        )
    o += P('M-2.500 -24C-1 -27.500 2 -27.500 3 -24C1.500 -21.500 -1.500 -21.500 -2.500 -24Z', S2)
    return o


def bun():
    """top knot, held at its foot"""
    H, H2 = LOOK['selma']['hair'], LOOK['selma']['hair2']
    o = (
        flat(ci(0, -16, 18), H, 0.2)
        + P('M0 -34A18 18 0 0 1 0 2Z', H2, 0.6)
        + L('M-10 -20C-8 -27 2 -29 8 -24M-12 -12C-6 -18 6 -18 12 -12', '#57476C', 1.8)
    )
    return (
        o
        + paper('M0 0L-17 -10C-20 -4 -20 5 -17 10ZM0 0L17 -10C20 -4 20 5 17 10Z', GOLD, 1.4, 0.28, rim=0.4)
        + sheet(ci(0, 0, 4.8), AMBER, 0.3)
    )


def bunch():
    """side bunch with its ear muff, held behind the muff; hangs down, bends outwards to the left"""
    H, H2 = LOOK['sandra']['hair'], LOOK['sandra']['hair2']
    o = sheet('M-6 -2C-20 2 -27 16 -24 30C-22 40 -14 46 -8 44C-11 40 -10 36 -7 35C2 32 8 20 8 4Z', H, 0.35) + L(
        'M-5 6C-14 12 -18 22 -17 33M1 8C-5 14 -9 22 -10 31', H2, 1.7
    )
    return o


def muff():
    return sheet(ci(0, 0, 12.5), '#E2533C', 0.25) + P(ci(0, 0, 8), '#C63F2C', 0.55)


# ---- bodies, held at the stick
def body(w):
    if w == 'shelly':  # cape, neck 80 above
        C, C2 = '#9AD4CF', '#74B7B5'
        d = 'M-14 3L14 3C20 30 34 60 47 84C41 90 35 90 31 86C26 93 20 93 15.500 88C10 94 4 94 0 89C-4 94 -10 94 -15.500 88C-20 93 -26 93 -31 86C-35 90 -41 90 -47 84C-34 60 -20 30 -14 3Z'
        o = flat(d, C, 0.45) + P(
            'M0 3H14C20 30 34 60 47 84C41 90 35 90 31 86C26 93 20 93 15.500 88C10 94 4 94 0 89Z', C2, 0.75
        )
        o += P('M-3 10L3 10L11 90.500C7 93.500 3 92.500 0 89C-3 92.500 -7 93.500 -11 90.500Z', INK)
        o += L(
            'M-39 78C-33 83 -28 82 -26 80C-22 86 -17 86 -14 82M39 78C33 83 28 82 26 80C22 86 17 86 14 82',
            '#FFFDF6',
            1.6,
            0.85,
        )
        return G(o, 'translate(0 -80)')
    if w == 'selma':  # ball, neck 76 above
        C, C2 = '#F7B63A', '#E39A26'
        o = flat(ci(0, 40, 46, 42), C, 0.45) + P('M0 -2A46 42 0 0 1 0 82Z', C2, 0.75)
        for x, y, r in (
            (-28, 30, 5.5),
            (-12, 44, 6),
            (-32, 54, 5),
            (-14, 66, 5),
            (8, 56, 6),
            (26, 40, 5.5),
            (28, 62, 4.5),
            (10, 74, 3.6),
            (8, 32, 4),
        ):
            o += P(ci(x, y, r), '#FFF6E0', 0.92 if x < 0 else 0.8)
        o += paper('M-38 62C-20 74 20 74 38 62L41 68C22 81 -22 81 -41 68Z', CORAL, 1.4, 0.24, rim=0.25)
        return G(o, 'translate(0 -76)')
    if w == 'sandra':  # box, neck 72 above
        C, C2 = '#CF5587', '#B43F70'
        d = 'M-30 3H30C43 4 48 10 49 20L52 68C52 75 48 78 42 78H-42C-48 78 -52 75 -52 68L-49 20C-48 10 -43 4 -30 3Z'
        o = flat(d, C, 0.35) + P('M0 3H30C43 4 48 10 49 20L52 68C52 75 48 78 42 78H0Z', C2, 0.7)
        o += flat(rr(-54, 66, 108, 15, 7), '#FFF1DC', 0.5) + P(
            'M0 66.900H46.500A7 7 0 0 1 46.500 81.900H0Z', '#DCC7A6', 0.6
        )
        o += L('M0 20V66', '#8F2D55', 2)
        for y in (30, 46):
            o += (
                L(f'M-10 {y}H10', '#7E4632', 1.8)
                + P(rr(-11, y - 2.8, 9, 5.6, 2.8), '#FBE3B8')
                + P(rr(2, y - 2.8, 9, 5.6, 2.8), '#E9C88F')
            )
        o += paper(
            'M-38 42H-17V54C-17 58 -20 60 -23 60H-32C-35 60 -38 58 -38 54ZM17 42H38V54C38 58 35 60 32 60H23C20 60 17 58 17 54Z',
            mix(C, C2, 0.4),
            1.2,
            0.22,
            rim=0.3,
        )
        return G(o, 'translate(0 -72)')


def collar(w):
    S2 = LOOK[w]['skin2']
    o = P(rr(-9, -10, 18, 20, 6), S2)
    if w == 'shelly':
        o += (
            paper('M0 12L-13 16L-25 -9C-17 -5 -8 0 0 6C8 0 17 -5 25 -9L13 16Z', '#5FAEAB', 2, 0.28, rim=0.3)
            + P('M0 6C8 0 17 -5 25 -9L13 16L0 12Z', '#3F8F8E', 0.6)
            + P(ci(0, 10, 4), GOLD)
            + P(ci(-0.6, 9.400, 2.2), '#FFDB74')
        )
    if w == 'selma':
        o += paper(
            ''.join(ci(x, y, 9.5) for x, y in ((-25, 5), (-13.500, 10), (0, 12), (13.500, 10), (25, 5)))
            + rc(-22, -1, 44, 10),
            '#FFFDF6',
            2,
            0.26,
            rim=0,
        )
    if w == 'sandra':
        o += paper(
            'M-33 0C-18 9 18 9 33 0C39 5 39 14 33 18C16 27 -16 27 -33 18C-39 14 -39 5 -33 0Z',
            '#FFF1DC',
            2.4,
            0.28,
            rim=0,
        ) + L('M-32 9C-16 18 16 18 32 9', '#DCC7A6', 2)
    return o


# ---- arms: w: width, a: upper length, b: lower length
ARMS = dict(shelly=(13, 30, 29), selma=(15, 22, 20), sandra=(22, 25, 23))


def arm_upper(w):
    k, a, b = ARMS[w]
    r = k / 2
    if w == 'shelly':
        o = sheet(rr(-r, -r, k, a + k, r), '#FFF6E6', 0.4)
        for y in range(2, a + 2, 8):
            o += P(rc(-r + 0.4, y, k - 0.8, 4), INK2)
        return o + brass(0, 0, 3)
    if w == 'selma':
        return (
            sheet(ci(0, 2, 13, 12), '#F9C251', 0.4)
            + sheet(rr(-r + 1, 6, k - 2, a, r - 1), LOOK[w]['skin'], 0.15)
            + sheet(ci(0, 2, 13, 12), '#F9C251', 0.4)
            + L('M-11 9C-5 14 5 14 11 9', AMBER, 1.8)
            + brass(0, 0, 3)
        )
    return sheet(rr(-r, -r, k, a + k, r), '#B43F70', 0.28) + brass(0, 0, 3.3)


def arm_lower(w):
    k, a, b = ARMS[w]
    r = k / 2
    if w == 'shelly':
        o = sheet(rr(-r + 0.5, -r, k - 1, b + r, r - 1), '#FFF6E6', 0.4)
        for y in range(3, b - 5, 8):
            o += P(rc(-r + 0.9, y, k - 1.8, 4), INK2)
        return o + sheet(rr(-r - 0.5, b - 6, k + 1, 6, 2), INK2, 0.2, 0.8) + brass(0, 0, 2.8)
    if w == 'selma':
        return (
            sheet(rr(-r + 1.5, -r, k - 3, b + r + 3, r - 1.5), LOOK[w]['skin'], 0.18)
            + sheet(rr(-r, b - 5, k, 5.5, 2.7), CORAL, 0.3, 0.8)
            + brass(0, 0, 2.8)
        )
    return (
        sheet(rr(-r + 1, -r, k - 2, b + r, r - 2), '#CF5587', 0.3)
        + sheet(rr(-r - 1, b - 9, k + 2, 10, 5), '#FFF1DC', 0.5, 0.8)
        + brass(0, 0, 3)
    )


def mitten(kind):
    c, c2 = '#E2533C', '#B93A2C'
    fl = {'open': -1}.get(kind, 1)
    b = {
        'rest': 'M-9 -4C-13 4 -13 15 -9 20C-4 25 5 25 9 20C13 15 12 4 9 -4Z',
        'open': 'M-9 -4C-14 4 -14 18 -9 24C-4 28 5 28 9 24C14 18 13 4 9 -4Z',
        'grip': 'M-9.500 -4C-14 2 -14 13 -10 17C-5 20 6 20 10 17C14 13 13 2 9.500 -4Z',
    }[kind]
    t = {
        'rest': 'M7 4C13 1 19 5 18 10C17 15 11 16 7 14Z',
        'open': 'M8 6C15 -1 23 1 22.500 7C22 13 14 16 8 17Z',
        'grip': 'M9 3C3 4 -3 5 -5 8C-6 11 -3 13 0 12.500C6 12 11 11 12 8Z',
    }[kind]
    o = sheet(t, c2, 0.25) + sheet(b, c, 0.25) if kind != 'grip' else sheet(b, c, 0.25) + sheet(t, c2, 0.25, 0.8)
    o += P(f'M0 {12 if kind!="grip" else 17}L0 {12 if kind!="grip" else 17}Z', 'none') if False else ''
    return G(o, 'scale(-1 1)') if fl < 0 else o


# ---- what they throw
def rope(l):
    """lasso: a rope of length l with its loop at the end, held at the near end, points up"""
    o = ''
    if l:
        o += L(f'M0 6C{-l*.05} {-l*.3} {l*.05} {-l*.7} 0 {-l}', '#E9C88F', 4.4) + L(
            f'M0 6C{-l*.05} {-l*.3} {l*.05} {-l*.7} 0 {-l}', '#B98A4A', 1.2, da='2.500 3.500', cap='butt'
        )
    rx, ry = (20, 13) if l < 90 else (24, 16)
    c = -l - ry
    return (
        o
        + L(ci(0, c, rx, ry), '#E9C88F', 4.4)
        + L(ci(0, c, rx, ry), '#B98A4A', 1.2, da='2.500 3.500', cap='butt')
        + sheet(rr(-3.6, -l - 3.500, 7.2, 7, 2.5), '#B98A4A', 0.3)
    )


def coil():
    return ''.join(
        L(ci(dx, 10 + dy, 11, 13), '#E9C88F' if i < 2 else '#F3D9A8', 4)
        + L(ci(dx, 10 + dy, 11, 13), '#B98A4A', 1, da='2.500 3.500', cap='butt')
        for i, (dx, dy) in enumerate(((-3, 1), (3, 0), (0, 2)))
    )


def paper_plane():
    """folded from a card; held at its keel"""
    o = P('M-30 -15L34 -3L-20 -1Z', '#E8DECB') + P('M-30 -15L34 -3L-22 -6Z', PAPER)
    o += P('M-20 -1L34 -3L-14 13Z', '#D3C4A8') + P('M-20 -1L34 -3L-26 6Z', PAPER)
    return o + G(
        P(
            'M0 5C-6.500 .5 -7 -5 -3.500 -5.500C-1.500 -5.700 -.5 -4.500 0 -3C.5 -4.500 1.500 -5.700 3.500 -5.500C7 -5 6.500 .5 0 5Z',
            CORAL,
        ),
        'translate(-10 1) rotate(-10) scale(.72 .5)',
    )


def snowball(r=14):
    return (
        sheet(ci(0, 0, r), '#F4FAFC', 0.6)
        + P(
            f'M{f(r*.2)} {f(-r*.98)}A{r} {r} 0 0 1 {f(-r*.5)} {f(r*.86)}C{f(r*.4)} {f(r*.6)} {f(r*.7)} {f(-r*.3)} {f(r*.2)} {f(-r*.98)}Z',
            '#BFDCE6',
            0.75,
        )
        + P(
            ci(-r * 0.4, -r * 0.35, r * 0.16) + ci(-r * 0.1, r * 0.25, r * 0.12) + ci(-r * 0.55, r * 0.15, r * 0.1),
            '#D5E8EE',
        )
    )


def splash():
    import random as R_

    q = R_.Random(4)
    o = ''
    o += P(solid(*starpts(0, 0, 30, 14, 9, -80)), '#F4FAFC') + P(solid(*starpts(0, 0, 18, 9, 9, -60)), '#D5E8EE')
    for i in range(9):
        a = i * 40 + q.uniform(-12, 12)
        d = q.uniform(33, 44)
        o += P(ci(d * math.cos(math.radians(a)), d * math.sin(math.radians(a)), q.uniform(2.4, 4.6)), '#F4FAFC')
    return o


def build():
    import rezu

    for w in LOOK:
        q = LOOK[w]
        put(w, 'stick', stick())
        put(w, 'head', head(w))
        put(w, 'body', body(w))
        put(w, 'collar', collar(w))
        put(w, 'arm_upper', arm_upper(w))
        put(w, 'arm_lower', arm_lower(w))
        for k in FACES:
            put(w, 'face_' + k, face(w, k))
        for k in MOUTHS:
            put(w, 'mouth_' + k, mouth(k, 8.6, '#9C3B2C' if w != 'selma' else '#7A2B22', 0.92))
        for k in ('rest', 'open', 'grip') if w == 'sandra' else ('rest', 'open', 'point', 'grip'):
            put(
                w,
                'hand_' + k,
                mitten(k) if w == 'sandra' else hand(k, q['skin'], q['skin2'], 0.62 if w == 'shelly' else 0.68),
            )
    put('shelly', 'card_heart', rezu.card(0, -22, 0, 'heart', 0))
    put('shelly', 'lasso_short', rope(38))
    put('shelly', 'lasso_middle', rope(78))
    put('shelly', 'lasso_long', rope(124))
    put('shelly', 'lasso_coil', coil())
    put('selma', 'bun', bun())
    put('selma', 'paper_plane', mirror(paper_plane()))
    put('sandra', 'bunch', bunch())
    put('sandra', 'ear_muff', muff())
    put('sandra', 'snowball', snowball(15))
    put('sandra', 'snow_splash', splash())


def rig():
    from rig import Rig

    N = dict(shelly=(80, -74, (19, -64)), selma=(76, -72, (37, -50)), sandra=(72, -72, (43, -52)))
    for w in LOOK:
        h, hip, sh = N[w]
        k, a, b = ARMS[w]
        r = Rig(w)
        hands = ('rest', 'open', 'grip') if w == 'sandra' else ('rest', 'open', 'point', 'grip')
        r.joint('root', '')
        r.joint('stick', 'root', (0, hip), 'stick', 0, 2.5)
        r.joint('body', 'root', (0, hip), 'body', 10, 5)
        held = dict(
            shelly=('card_heart', 'lasso_coil', 'lasso_short', 'lasso_middle', 'lasso_long'),
            selma=('paper_plane',),
            sandra=('snowball',),
        )[w]
        for s in ('left', 'right'):
            r.arm(
                s,
                sh,
                a,
                b,
                (20, 60),
                dict(shelly=(16, -22, 0), selma=(48, -30, 0), sandra=(14, -14, 0))[w],
                3.4,
                hands,
                held,
                grip=dict(shelly=7, selma=8, sandra=27)[w],
            )
        r.joint('collar', 'body', (0, -h), 'collar', 30, 2.4)
        r.joint('head', 'body', (0, -h + dict(shelly=-1, selma=1, sandra=6)[w]), 'head', 40, 4)
        r.joint('face', 'head', (0, -31), 'face_calm', 41, 0, 0, ['face_' + k for k in FACES])
        r.joint('mouth', 'head', (0, -13.5), 'mouth_smirk', 42, 0, 0, ['mouth_' + k for k in MOUTHS])
        if w == 'selma':
            r.joint('bun', 'head', (0, -68), 'bun', 43, 2.4)
        if w == 'sandra':
            for s, m in (('left', 1), ('right', -1)):
                r.joint('bunch_' + s, 'head', (-36 * m, -30), 'bunch', 38, 2.4, 0, flip=m < 0)
                r.joint('ear_muff_' + s, 'head', (-37 * m, -33), 'ear_muff', 43, 2, 0, flip=m < 0)
        fly = dict(shelly=None, selma=('paper_plane',), sandra=('snowball', 'snow_splash'))[w]
        if fly:
            r.joint('thrown', '', (0, 0), '', 70, 4, 0, [''] + list(fly))
        r.swings = dict(
            shelly=[],
            selma=[('bun', 'stand', 26, 0.16)],
            sandra=[('bunch_left', 'hang', 36, 0.2), ('bunch_right', 'hang', 36, 0.2)],
        )[w]
