"""The pilot who hosts; and the same person behind the tray of the theatre shop."""
from kit import *

LEATHER, LEATHER2 = '#7E4632', '#663527'
JACK, JACK2 = '#D98B3A', '#C27429'
SILV = '#F1EEE8'
HAIR, HAIR2 = '#E4E2E2', '#B4B5C0'
MOUTHS = ['smile', 'closed', 'small', 'wide', 'round', 'teeth', 'laugh', 'sorry']


# ---- head, held at the neck
def hair_bob():
    hb = 'M-36 -66C-46 -52 -45 -38 -47 -27C-49 -19 -54 -18 -58 -21C-59 -11 -51 -5 -43 -7C-39 -1 -28 0 -22 -6L22 -6C28 0 39 -1 43 -7C51 -5 59 -11 58 -21C54 -18 49 -19 47 -27C45 -38 46 -52 36 -66Z'
    return flat(hb, HAIR, 0.5) + L(
        'M-41 -32C-41 -20 -44 -14 -50 -14M-36 -22C-36 -14 -38 -9 -42 -8M41 -32C41 -20 44 -14 50 -14M36 -22C36 -14 38 -9 42 -8',
        HAIR2,
        1.7,
    )


def face_sheet():
    face = 'M-32 -50C-32 -74 -18 -82 0 -82C18 -82 32 -74 32 -50C32 -24 17 -6 0 -6C-17 -6 -32 -24 -32 -50Z'
    return paper(face, SKIN, 2.4, 0.22, rim=0) + P(
        'M0 -6C17 -6 32 -24 32 -50C32 -56 31 -62 28.500 -66C27 -40 18 -16 0 -6Z', SKIN2, 0.45
    )


def nose():
    return P('M-3.500 -32.500C-2 -37 2 -37 3.800 -32.500C2 -29.500 -2 -29.500 -3.500 -32.500Z', SKIN2)


def goggles(y=-83):
    gl = ci(-15, y, 13) + ci(15, y, 13) + rc(-5, y - 3, 10, 6)
    o = paper(gl, GOLD, 2.4, 0.3, rim=0.4) + P(ci(-15, y + 0.5, 9.2) + ci(15, y + 0.5, 9.2), '#7FB9CC')
    for x in (-15, 15):
        o += P(f'M{x-8.5} {y-1}A9.200 9.200 0 0 1 {x+3} {y-8.2}L{x-4.5} {y+8}Z', '#E6F5F6', 0.9)
    return o


def head():
    o = hair_bob() + face_sheet()
    o += paper(
        'M-27 -60C-26 -70 -12 -74 6 -72C20 -71 28 -66 29 -56C20 -56 8 -60 2 -66C-4 -58 -18 -54 -27 -60Z',
        SILV,
        1.6,
        0.22,
        rim=0,
    )
    cap = 'M-37 -25C-45 -38 -50 -102 0 -103C50 -102 45 -38 37 -25C33 -20 26 -22 26.500 -30C28 -48 26 -60 15 -67C6 -70.500 -6 -70.500 -15 -67C-26 -60 -28 -48 -26.500 -30C-26 -22 -33 -20 -37 -25Z'
    o += paper(cap, lin((0, '#935440'), (100, LEATHER)), 2.6, 0.28, rim=0.25, edge=LEATHER)
    o += P(
        'M0 -102.100C50 -102 45 -38 37 -25C33 -20 26 -22 26.500 -30C28 -48 26 -60 15 -67C10 -69 5 -69.700 0 -69.700Z',
        LEATHER2,
        0.4,
    )
    o += P(
        'M-4 -102C-2 -102.300 2 -102.300 4 -102C6 -92 6 -80 5 -69.800C2 -70 -2 -70 -5 -69.800C-6 -80 -6 -92 -4 -102Z',
        LEATHER2,
    )
    o += L('M-33 -27C-35 -38 -36 -52 -33 -62M33 -27C35 -38 36 -52 33 -62', '#A9674D', 1.2, da='3 2.500', cap='butt')
    o += P('M-43.500 -78C-30 -86 30 -86 43.500 -78L43.500 -70C30 -78 -30 -78 -43.500 -70Z', '#3E3140')
    return o + goggles() + nose()


def head_shop():
    """cap off: silver waves under the goggles, a pencil behind the ear"""
    o = hair_bob() + face_sheet()
    top = 'M-41 -30C-49 -46 -48 -78 -36 -92C-26 -104 -10 -108 4 -106C28 -106 42 -92 44 -72C46 -56 46 -42 41 -30C37 -28 33 -32 32 -38C32 -52 28 -62 14 -70C4 -62 -12 -56 -27 -56C-31 -50 -32 -44 -32 -38C-33 -32 -37 -28 -41 -30Z'
    o += paper(top, lin((0, '#F4F1EC'), (100, HAIR)), 2.4, 0.26, rim=0.6, edge=HAIR)
    o += P(
        'M4 -105C28 -105 42 -92 44 -72C46 -56 46 -42 41 -30C37 -28 33 -32 32 -38C32 -52 28 -62 14 -70C12 -82 10 -95 4 -105Z',
        HAIR2,
        0.35,
    )
    o += L('M-34 -64C-32 -74 -22 -68 -8 -70M-37 -52C-38 -58 -37 -62 -35 -66M36 -50C36 -58 33 -64 26 -71', HAIR2, 1.6)
    o += P('M-45 -84C-30 -93 30 -93 45.500 -83L46 -75C30 -85 -30 -85 -46.500 -76Z', '#3E3140')
    o += goggles(-89)
    # pencil
    o += G(
        paper('M-3 -24L0 -30L3 -24V14H-3Z', CORAL, 1.4, 0.28, rim=0)
        + P('M-3 -24L0 -30L3 -24Z', '#F3D6A6')
        + P('M-1.100 -27.800L0 -30L1.100 -27.800Z', INK)
        + P(rc(-3, 10, 6, 2), GOLD),
        'translate(41 -52) rotate(24)',
    )
    return o + nose()


# ---- faces: eyes, brows, cheeks; middle between the eyes at 0,0
def face(k):
    br = '#A7A3AE'
    o = P(ci(-20, 10, 6.2) + ci(20, 10, 6.2), '#EA775C', 0.5)
    dot = lambda x, y=0, r=3.7, ry=4.3: P(ci(x, y, r, ry), EYE) + P(ci(x - 1.2, y - 1.7, 1.25), '#FFFFFF')
    arc = lambda d: L(d, EYE, 3)
    if k == 'calm':
        o += (
            dot(-12)
            + dot(12)
            + L(
                'M-18.500 -9.500C-15 -12.500 -10 -12.500 -7 -10.500M7 -11C10 -13.500 15.500 -13.500 18.500 -10', br, 2.6
            )
        )
    if k == 'blink':
        o += arc('M-16.500 .5C-14 3 -10 3 -7.500 .5M7.500 .5C10 3 14 3 16.500 .5') + L(
            'M-18.500 -8.500C-15 -11.500 -10 -11.500 -7 -9.500M7 -10C10 -12.500 15.500 -12.500 18.500 -9', br, 2.6
        )
    if k == 'joy':
        o += arc('M-17 2C-15 -4 -9.500 -4 -7.500 2M7.500 2C9.500 -4 15 -4 17 2') + L(
            'M-18.500 -11.500C-15 -15 -10 -15 -7 -13M7 -13C10 -15 15 -15 18.500 -11.500', br, 2.6
        )
    if k == 'wow':
        o += (
            dot(-12, -1, 4.6, 5.6)
            + dot(12, -1, 4.6, 5.6)
            + L('M-19 -15C-16 -18.500 -10 -18.500 -7 -16.500M7 -16.500C10 -18.500 16 -18.500 19 -15', br, 2.6)
        )
    if k == 'sorry':
        o += (
            dot(-12, 1.5)
            + dot(12, 1.5)
            + L('M-19.500 -7C-16 -9.500 -11 -12.500 -6.500 -13M6.500 -13C11 -12.500 16 -9.500 19.500 -7', br, 2.6)
        )
    if k == 'wink':
        o += (
            dot(-12)
            + arc('M7 1.500C9.500 -4 15 -4 17 1.500')
            + L(
                'M-19 -13C-15.500 -16.500 -10 -16.500 -6.500 -14M7 -10C10 -12.500 15.500 -12.500 18.500 -9.500', br, 2.6
            )
        )
    return o


NOT = ('sorry', 'grip')  # nothing is sorry at the store
FACES = ['calm', 'blink', 'joy', 'wow', 'sorry', 'wink']


# ---- jacket, held at the stick; the neck is 92 above
def jacket():
    T = 'translate(0 -92)'
    o = ''
    d = 'M-50 96C-53 76 -58 62 -58 42C-58 22 -42 11 -22 9L22 9C42 11 58 22 58 42C58 62 53 76 50 96C30 102 -30 102 -50 96Z'
    o += flat(d, lin((0, '#E49A47'), (100, JACK)), 0.3, edge=JACK)
    o += P('M0 9L22 9C42 11 58 22 58 42C58 62 53 76 50 96C40 99 20 100.500 0 100.500Z', JACK2, 0.55)
    o += L('M0 20V99', LEATHER, 2.4, da='3 3', cap='butt')
    o += paper('M-53.500 76C-30 82 30 82 53.500 76L52 87C30 93 -30 93 -52 87Z', LEATHER, 1.6, 0.22, rim=0.15)
    o += P(rr(-8, 78.5, 16, 13, 3), GOLD) + P(rr(-4.5, 82, 9, 6, 1.5), LEATHER2)
    w = 'M24 50C16 49 9 46 7 41C13 43 19 43 24 43C29 43 35 43 41 41C39 46 32 49 24 50Z'
    o += paper(w, '#FFF1CF', 1.2, 0.25, rim=0) + P(ci(24, 46.5, 4.2), CORAL) + P(ci(24, 46.5, 1.6), '#FFF1CF')
    return G(o, T)


def collar():
    """shearling, neck and the turn of the scarf; held at the neck"""
    blob = ''.join(
        ci(x, y, r)
        for x, y, r in (
            (-34, 17, 11),
            (-27, 27, 10),
            (-16, 33, 9),
            (34, 17, 11),
            (27, 27, 10),
            (16, 33, 9),
            (-22, 12, 13),
            (22, 12, 13),
            (0, 20, 17),
        )
    )
    o = P(blob, '#FBEED6') + P(rr(-15, -16, 30, 30, 8), SKIN2)
    o += paper(
        'M-27 -4C-14 5 14 5 27 -4C31 2 31 12 27 17C12 25 -12 25 -27 17C-31 12 -31 2 -27 -4Z', CORAL, 2.6, 0.28, rim=0.25
    ) + L('M-24 7C-10 15 12 15 26 6', '#C63F2C', 2)
    return o


def knot():
    return sheet('M-8 -7C0 -11 8 -7 8 0C8 8 -2 12 -8 7C-12 3 -12 -4 -8 -7Z', '#D1462F', 0.2)


def tail(l=46, w=8):
    return sheet(f'M{-w} -2H{w}L{w+1} {l}H{-w-1}Z', CORAL, 0.22) + L(
        f'M{-w} {l-9}H{w+.5}M{-w-.5} {l-4}H{w+.8}', '#FFD98C', 2, cap='butt'
    )


def arm_upper(c=JACK2):
    return sheet(rr(-12.5, -13, 25, 66, 12.5), c, 0.22) + brass()


def arm_lower(c=JACK):
    return (
        sheet(rr(-11, -11, 22, 48, 10), c, 0.22)
        + sheet(rr(-14, 28, 28, 11, 5.5), '#FBEED6', 0.5, 0.8)
        + brass(0, 0, 3.3)
    )


# ---- shop: shirt, apron and the tray that hangs from her neck
SHIRT, SHIRT2 = '#FFF6E6', '#E3D5BE'


def shirt():
    o = ''
    d = 'M-48 4C-51 -16 -56 -30 -56 -50C-56 -70 -41 -81 -22 -83L22 -83C41 -81 56 -70 56 -50C56 -30 51 -16 48 4C30 9 -30 9 -48 4Z'
    o += flat(d, SHIRT, 0.4) + P(
        'M0 -82L22 -82C41 -81 56 -70 56 -50C56 -30 51 -16 48 4C34 7.500 15 8.500 0 8.500Z', SHIRT2, 0.6
    )
    v = 'M-44 4C-46 -14 -48 -26 -48 -44C-47 -60 -40 -74 -32 -79L0 -40L32 -79C40 -74 47 -60 48 -44C48 -26 46 -14 44 4C28 8 -28 8 -44 4Z'
    o += paper(v, '#2F8A86', 2, 0.25, rim=0.25) + P(
        'M0 -39L32 -78C40 -74 47 -60 48 -44C48 -26 46 -14 44 4C30 7 14 8 0 8Z', '#257370', 0.6
    )
    o += P(ci(0, -28, 2.4) + ci(0, -16, 2.4), GOLD)
    return o


def collar_shop():
    o = P(rr(-15, -16, 30, 30, 8), SKIN2)
    o += paper('M-20 0L-2 12L-16 24L-30 8ZM20 0L2 12L16 24L30 8Z', '#FFFDF6', 2, 0.26, rim=0)
    o += paper(
        'M-23 -3C-12 4 12 4 23 -3C26 1 26 8 23 12C10 19 -10 19 -23 12C-26 8 -26 1 -23 -3Z', CORAL, 2, 0.28, rim=0.25
    )
    return o


def bow():
    """the same scarf, tied to a bow"""
    return (
        sheet(
            'M0 0C-8 -13 -22 -13 -25 -7C-28 0 -26 9 -20 11C-13 12 -5 7 0 0ZM0 0C8 -13 22 -13 25 -7C28 0 26 9 20 11C13 12 5 7 0 0Z',
            CORAL,
            0.22,
        )
        + P('M-5 -2C-11 -5 -18 -4 -21 0C-15 1 -10 1 -5 2ZM5 -2C11 -5 18 -4 21 0C15 1 10 1 5 2Z', '#B93A2C', 0.6)
        + sheet(rr(-6, -6.5, 12, 13, 5), '#D1462F', 0.2)
    )


def sleeve_upper():
    return sheet(rr(-12.5, -13, 25, 66, 12.5), '#F6E9D3', 0.6) + P(rc(-12.5, 25, 25, 5), CORAL) + brass()


def sleeve_lower():
    """rolled to the elbow: skin below"""
    return (
        sheet(rr(-8.5, 4, 17, 36, 7), SKIN, 0.2)
        + sheet(rr(-12.5, -11, 25, 25, 10), SHIRT, 0.5)
        + L('M-12 9.500H12', SHIRT2, 1.6, cap='butt')
        + brass(0, 0, 3.3)
    )


def shop_tray():
    """held at the middle of its back edge; tickets, coins and paper aeroplanes for sale"""
    o = ''

    # goods, back to front
    def tk(x, y, a, c, c2):
        return G(
            paper(ticket(-15, -24, 30, 40, 4, 3), c, 1.8, 0.26, rim=0.3)
            + P(rc(-9, -17, 18, 3) + rc(-9, -11, 12, 3), c2),
            f'translate({x} {y}) rotate({a})',
        )

    o += tk(-44, -4, -12, '#8FC7CF', '#5C9CA8') + tk(-24, -6, -3, GOLD, AMBER) + tk(-4, -4, 7, '#FFF3DC', '#D3B27E')
    for i, (x, y) in enumerate(
        ((22, 2), (22, -3), (22, -8), (40, 3), (40, -2), (58, 4), (58, -1), (58, -6), (58, -11))
    ):
        o += P(ci(x, y + 1.4, 9, 4.4), '#B4721A') + P(ci(x, y, 9, 4.4), GOLD) + P(ci(x, y, 5.6, 2.6), AMBER)
    # tray front, striped like an awning
    front = 'M-74 4H74L70 34C69 38 67 40 63 40H-63C-67 40 -69 38 -70 34Z'
    o += paper(front, CORAL, 2.6, 0.3, rim=0.3)
    for i in range(5):
        x0, x1 = -58 + i * 27, -44.500 + i * 27
        o += P(f'M{x0} 5H{x1}L{x1*.955} 40H{x0*.955}Z', '#FFF6E6')
    o += P('M0 4H74L70 34C69 38 67 40 63 40H0Z', '#26335A', 0.09)
    o += paper(rr(-78, 0, 156, 8, 4), '#C9935A', 1.8, 0.28, rim=0.35)
    return o


# ---- aeroplane for the flights across the board: hangs on two threads; she sits behind the wings, at 0,0
def plane():
    """side view, flies to the right"""
    o = L('M52 34L60 55M76 32L64 56', '#5B3428', 3.2)
    fin = 'M-128 -34C-116 -38 -106 -30 -94 -4L-128 4C-135 -8 -135 -25 -128 -34Z'
    o += paper(fin, '#FFF3DE', 3, 0.26, rim=0) + P(
        'M-128 -34C-123 -35.500 -119 -34.500 -115.500 -31.500L-115 1L-128 4C-135 -8 -135 -25 -128 -34Z', GOLD
    )
    b = 'M-132 0C-90 -8 -62 -10 -44 -11C-38 -2 36 -2 42 -13C60 -16 76 -16 88 -13C108 -9 117 1 118 12C117 28 102 39 78 39C14 39 -70 23 -132 10Z'
    o += paper(b, CORAL, 3, 0.3, rim=0.3) + P(
        'M-132 6C-70 14 20 20 118 14C116 29 102 39 78 39C14 39 -70 23 -132 10Z', '#C73F2D'
    )
    o += L('M-43 -10C-37 -1 35 -1 41 -12', '#8F2C20', 3)
    o += P('M-92 -5.300L-76 -7.200L-70 22.500L-86 19.200Z', '#FFF3DE') + P(
        'M-88.400 11.500L-73 13.500L-70 22.500L-86 19.200Z', '#E9D5B4'
    )
    o += P('M98 -10.500C111 -6 117.500 3 118 12C117 23.500 110 31.500 99.500 35.500Z', GOLD) + P(
        'M99.300 15L118 14C116.500 24.500 110 31.500 99.500 35.500Z', AMBER
    )
    o += L('M70 -68L60 22M112 -68L102 22M70 -68L102 22', '#5B3428', 3)
    for y, x0, x1 in ((14, 36, 118), (-80, 50, 134)):
        d = rr(x0, y, x1 - x0, 14, 7)
        o += paper(d, '#FFF3DE', 3, 0.28, rim=0) + P(
            f'M{x0} {y+7}H{x1}A7 7 0 0 1 {x1-7} {y+14}H{x0+7}A7 7 0 0 1 {x0} {y+7}Z', '#E2C79B'
        )
        for x in (x0 + 11, x1 - 22):
            o += P(rc(x, y, 11, 14), '#2F8A86')
    o += paper(ci(62, 58, 11), INK2, 2, 0.28, rim=0) + P(ci(62, 58, 4.8), '#FFF3DE')
    return G(o, 'scale(1.4)')


def thread():
    return P(rc(-0.8, -900, 1.6, 900), '#F4EAD8', 0.75)


def propeller(k):
    """seen from the side; three views of a turning blade"""
    l = [46, 29, 10][k]
    d = f'M-4 -4C-6 {-l*.6} -5 {-l} 0 {-l}C5 {-l} 5.500 {-l*.6} 4 -4ZM-4 4C-5.500 {l*.6} -5 {l} 0 {l}C5 {l} 6 {l*.6} 4 4Z'
    return (
        P(rr(-5, -47, 10, 94, 5), '#F4EAD8', 0.3)
        + P(d, '#C9935A')
        + P(f'M0 {-l}C5 {-l} 5.500 {-l*.6} 4 -4H0ZM0 4H4C6 {l*.6} 5 {l} 0 {l}Z', '#A9713F')
        + P(ci(0, 0, 6), AMBER)
        + P(ci(-0.9, -0.9, 4), '#FFDB74')
    )


def broom():
    """held at the middle of its handle, bristles down"""
    o = sheet(rr(-3.5, -58, 7, 112, 3.5), '#C9935A', 0.3)
    br = 'M-9 50H9C16 62 20 78 22 96C14 100 8 95 3 99C-3 95 -9 100 -14 97C-17 99 -20 98 -22 96C-20 78 -16 62 -9 50Z'
    o += (
        sheet(br, '#EDB04A', 0.35)
        + L('M-6 62L-12 92M0 62V94M6 62L12 92', '#C98A22', 1.8)
        + P('M-9 50H9L13.500 59H-13.500Z', CORAL)
    )
    return o


def pennant():
    """a flag with a film arrow, held at its rod"""
    return (
        sheet(rr(-2.5, -70, 5, 92, 2.5), '#C9935A', 0.3)
        + sheet('M2 -68H62L50 -48L62 -28H2Z', INK, 0.25)
        + sheet(ci(25, -48, 14), '#FFF6E6', 0.2)
        + P('M20.500 -56L34 -48L20.500 -40Z', CORAL)
    )


def build():
    for who in ('ace', 'ace_shop'):
        shop = who == 'ace_shop'
        put(who, 'stick', stick())
        put(who, 'head', head_shop() if shop else head())
        for k in FACES:
            k in NOT and shop or put(who, 'face_' + k, face(k))
        for k in MOUTHS:
            k in NOT and shop or put(who, 'mouth_' + k, mouth(k, 10.5))
        c = (SKIN, SKIN2) if shop else (LEATHER, '#5A2E22')
        for k in ('rest', 'open', 'point', 'grip'):
            k in NOT and shop or put(who, 'hand_' + k, hand(k, *c, 0.92 if shop else 1))
    put('ace', 'body', jacket())
    put('ace', 'collar', collar())
    put('ace', 'scarf_knot', knot())
    put('ace', 'scarf_long', tail(54))
    put('ace', 'scarf_short', tail(42))
    put('ace', 'arm_upper', arm_upper())
    put('ace', 'arm_lower', arm_lower())
    put('ace', 'plane', plane())
    put('ace', 'thread', thread())
    put('ace', 'broom', broom())
    put('ace', 'flag', pennant())
    for k, n in enumerate(('long', 'middle', 'short')):
        put('ace', 'propeller_' + n, propeller(k))
    put('ace_shop', 'body', shirt())
    put('ace_shop', 'collar', collar_shop())
    put('ace_shop', 'scarf_bow', bow())
    put('ace_shop', 'arm_upper', sleeve_upper())
    put('ace_shop', 'arm_lower', sleeve_lower())
    put('ace_shop', 'tray', shop_tray())


def rig():
    from rig import Rig

    for who in ('ace', 'ace_shop'):
        shop = who == 'ace_shop'
        r = Rig(who)
        r.joint('root', '')
        r.joint('stick', 'root', (0, -86), 'stick', 0, 2.5)
        r.joint('body', 'root', (0, -86), 'body', 10, 6)
        r.arm(
            'left',
            (47, -56),
            41,
            34,
            (20, 60),
            (16, -30, 0),
            held=() if shop else ('broom', 'flag'),
            hands=('rest', 'open', 'point') if shop else ('rest', 'open', 'point', 'grip'),
        )
        r.arm(
            'right',
            (47, -56),
            41,
            34,
            (20, 60),
            (16, -30, 0),
            held=() if shop else ('broom', 'flag'),
            hands=('rest', 'open', 'point') if shop else ('rest', 'open', 'point', 'grip'),
        )
        if shop:
            r.joint('tray', 'body', (0, -16), 'tray', 36, 6)
        else:
            r.joint('scarf_long', 'body', (18, -76), 'scarf_long', 31, 3, -12)
            r.joint('scarf_short', 'body', (18, -76), 'scarf_short', 32, 3, 10)
        r.joint('collar', 'body', (0, -92), 'collar', 30, 3)
        r.joint(
            'scarf_knot',
            'body',
            (18, -78) if not shop else (0, -72),
            'scarf_knot' if not shop else 'scarf_bow',
            33,
            1.6,
        )
        r.joint('head', 'body', (0, -92), 'head', 40, 4)
        r.joint(
            'face', 'head', (0, -43), 'face_calm', 41, 0, 0, ['face_' + k for k in FACES if not (shop and k in NOT)]
        )
        r.joint(
            'mouth',
            'head',
            (0, -19.5),
            'mouth_smile',
            42,
            0,
            0,
            ['mouth_' + k for k in MOUTHS if not (shop and k in NOT)],
        )
        if not shop:
            r.joint('plane', 'root', (0, -130), '', 15, 5, 0, ['', 'plane'])
            r.joint(
                'propeller',
                'plane',
                (171, 17),
                '',
                16,
                2,
                0,
                ['', 'propeller_long', 'propeller_middle', 'propeller_short'],
            )
            for n, p in (('front', (130, -108)), ('back', (-168, -40))):
                r.joint('thread_' + n, 'plane', p, '', 1, 0, 0, ['', 'thread'], level=True)
            r.swings = [('scarf_long', 'hang', 54, 0.16), ('scarf_short', 'hang', 40, 0.2)]
        else:
            r.swings = []
