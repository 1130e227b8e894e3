"""The porter: brings cards, stars and rewards."""
from kit import *

COAT, COAT2 = '#E2533C', '#C63F2C'
BR, BR2 = '#D39B70', '#BB8058'
DARK = '#43302F'
WHITE, WHITE2 = '#FFFDF6', '#D9D2C6'
MOUTHS = ['smile', 'closed', 'small', 'wide', 'round', 'teeth', 'laugh', 'sorry']
FACES = ['calm', 'blink', 'joy', 'wow', 'sorry', 'proud']


def body():
    """held at the stick; the neck is 84 above"""
    o = ''
    d = 'M-20 6C-46 7 -55 28 -61 50C-66 70 -60 88 -46 92C-24 98 24 98 46 92C60 88 66 70 61 50C55 28 46 7 20 6Z'
    o += flat(d, lin((0, '#E8604A'), (100, COAT)), 0.3, edge=COAT) + P(
        'M0 6L20 6C46 7 55 28 61 50C66 70 60 88 46 92C34 95.500 16 96.500 0 96.500Z', COAT2, 0.6
    )
    # double-breasted front, piped with gold
    o += (
        paper('M-27 10C-26 34 -20 56 -14 74H14C20 56 26 34 27 10C14 16 -14 16 -27 10Z', '#EA6550', 1.4, 0.2, rim=0)
        + P('M0 14.500C10 14.500 20 13 27 10C26 34 20 56 14 74H0Z', COAT2, 0.42)
        + L('M-27 10C-26 34 -20 56 -14 74M27 10C26 34 20 56 14 74', GOLD, 1.6, cap='butt')
    )
    for y, w in ((27, 17.5), (42, 14.5), (57, 11.5)):
        o += (
            P(ci(-w + 0.4, y + 1, 3.8) + ci(w + 0.4, y + 1, 3.8), '#1A2038', 0.2)
            + P(ci(-w, y, 3.8) + ci(w, y, 3.8), '#C98A22')
            + P(ci(-w - 0.2, y - 0.3, 2.9) + ci(w - 0.2, y - 0.3, 2.9), '#F9C658')
        )
    # sash with a ring of keys
    o += paper('M-60 71C-30 80 30 80 60.500 71L57 83C30 91 -30 91 -56.500 83Z', INK2, 1.8, 0.24, rim=0.2) + L(
        'M-58 75C-30 83.500 30 83.500 58.500 75', GOLD, 1.3
    )
    o += L('M20 87V91', GOLD, 2) + P(ci(20, 96, 5) + cih(20, 96, 2.8), GOLD)
    for a in (-16, 14):
        o += G(
            P(rc(-1.3, 3, 2.6, 13) + rc(1.3, 10, 3, 2.2) + rc(1.3, 13.8, 2.4, 2.2), '#DB8A1E' if a > 0 else GOLD),
            f'translate(20 96) rotate({a})',
        )
    return G(o, 'translate(0 -84)')


def collar():
    """standing collar, held at the neck"""
    o = P(rr(-13, -14, 26, 24, 7), BR2)
    o += (
        paper('M-22 -5C-10 1 10 1 22 -5L25 9C12 17 -12 17 -25 9Z', COAT, 2, 0.28, rim=0.25)
        + L('M-24 6.500C-12 14 12 14 24 6.500', GOLD, 2.2)
        + P(ci(0, 5, 2.6), GOLD)
    )
    return o


def head():
    """held at the neck; bald as an egg but for one curl, which only shows when he lifts his hat"""
    o = P(ci(-29, -36, 6.5) + ci(29, -36, 6.5), BR) + P(ci(29, -36, 3.6) + ci(-28.500, -36, 3.6), BR2)
    f_ = 'M-29 -38C-29 -62 -17 -71 0 -71C17 -71 29 -62 29 -38C29 -14 16 -2 0 -2C-16 -2 -29 -14 -29 -38Z'
    o += flat(f_, BR, 0.15) + P('M0 -2C16 -2 29 -14 29 -38C29 -50 26 -58 21 -63C22 -36 14 -14 0 -2Z', BR2, 0.55)
    o += P(
        'M-29.500 -38C-30 -48 -28 -56 -24 -61L-21 -54C-23 -50 -24 -44 -24.500 -37ZM29.500 -38C30 -48 28 -56 24 -61L21 -54C23 -50 24 -44 24.500 -37Z',
        DARK,
    )
    o += L('M0 -70C-1 -80 7 -84 10 -79C12 -75 6 -73 5 -77', DARK, 2.4)
    return o


def nose():
    return P(ci(0, 0, 6.4, 5.4), BR2) + P(ci(-1.2, -1.2, 4.6, 3.8), '#C98E64')


def moustache():
    d = 'M0 -1C-6 -8 -15 -7 -21 -1C-25 3 -30 2 -31 -3C-34 4 -28 10 -20 9C-12 9 -5 7 0 3C5 7 12 9 20 9C28 10 34 4 31 -3C30 2 25 3 21 -1C15 -7 6 -8 0 -1Z'
    return flat(d, DARK, 0.22, 0.8) + P(
        'M0 -1C6 -8 15 -7 21 -1C25 3 30 2 31 -3C34 4 28 10 20 9C12 9 5 7 0 3Z', '#241820', 0.5
    )


def hat():
    """pillbox, held at its lower edge"""
    o = paper(
        'M-19 0L-20.500 -20C-10 -23.500 10 -23.500 20.500 -20L19 0C9 3.500 -9 3.500 -19 0Z', INK2, 2.2, 0.3, rim=0.3
    ) + P('M0 -22.500C8 -22.500 15 -21.800 20.500 -20L19 0C13 2 6 2.600 0 2.600Z', INK, 0.75)
    o += P('M-19.500 -7C-9 -3.500 9 -3.500 19.500 -7L19 0C9 3.500 -9 3.500 -19 0Z', GOLD) + P(
        'M0 -4.400C7 -4.400 14 -5.200 19.500 -7L19 0C13 2 6 2.600 0 2.600Z', AMBER, 0.7
    )
    o += P(ci(0, -21, 19.8, 3.2), '#5A6CA0') + P(ci(0, -22.500, 3.6, 2.8), CORAL)
    return o


def face(k):
    o = P(ci(-19, 13, 5.4) + ci(19, 13, 5.4), '#D9623F', 0.5)
    dot = lambda x, y=0, r=3.5, ry=4: P(ci(x, y, r, ry), EYE) + P(ci(x - 1.1, y - 1.6, 1.2), '#FFFFFF')
    br = lambda d: L(d, DARK, 3.4)
    if k == 'calm':
        o += (
            dot(-11)
            + dot(11)
            + br('M-17 -8.500C-14 -11.500 -9 -11.500 -6.500 -9.500M6.500 -9.500C9 -11.500 14 -11.500 17 -8.500')
        )
    if k == 'blink':
        o += L('M-15.500 .5C-13 3 -9 3 -6.500 .5M6.500 .5C9 3 13 3 15.500 .5', EYE, 2.8) + br(
            'M-17 -7.500C-14 -10.500 -9 -10.500 -6.500 -8.500M6.500 -8.500C9 -10.500 14 -10.500 17 -7.500'
        )
    if k == 'joy':
        o += L('M-16 2C-14 -4 -8.500 -4 -6.500 2M6.500 2C8.500 -4 14 -4 16 2', EYE, 2.9) + br(
            'M-17.500 -11C-14 -14.500 -9 -14.500 -6 -12M6 -12C9 -14.500 14 -14.500 17.500 -11'
        )
    if k == 'wow':
        o += (
            dot(-11, -0.5, 4.2, 5.2)
            + dot(11, -0.5, 4.2, 5.2)
            + br('M-17.500 -14C-14 -17.500 -9 -17.500 -6 -15M6 -15C9 -17.500 14 -17.500 17.500 -14')
        )
    if k == 'sorry':
        o += dot(-11, 1.5) + dot(11, 1.5) + br('M-18 -6C-14 -9 -10 -11.500 -6 -12M6 -12C10 -11.500 14 -9 18 -6')
    if k == 'proud':
        o += L('M-15.500 0C-13 2.500 -9 2.500 -6.500 0M6.500 0C9 2.500 13 2.500 15.500 0', EYE, 2.8) + br(
            'M-17.500 -12C-14 -16 -9 -15.500 -6 -12.500M6 -12.500C9 -15.500 14 -16 17.500 -12'
        )
    return o


def arm_upper():
    return sheet(rr(-13, -13, 26, 62, 13), COAT2, 0.22) + brass()


def arm_lower():
    return (
        sheet(rr(-11.5, -11.5, 23, 47, 10), '#DF4F39', 0.22)
        + sheet(rr(-14, 27, 28, 10, 4), GOLD, 0.4, 0.8)
        + brass(0, 0, 3.3)
    )


# ---- what he carries
def card(x=0, y=0, a=0, suit='heart', h=2.4, fan=False):
    """small face of a card, middle at 0,0"""
    d = rr(-18, -25, 36, 50, 4.5)
    s = {
        'heart': ('M0 12C-14 2 -15 -11 -7 -12C-3 -12.500 -1 -10 0 -7C1 -10 3 -12.500 7 -12C15 -11 14 2 0 12Z', CORAL),
        'spade': (
            'M0 -13C14 -2 14 8 7 9C4 9.300 2.500 8 1.500 6L4 13H-4L-1.500 6C-2.500 8 -4 9.300 -7 9C-14 8 -14 -2 0 -13Z',
            INK,
        ),
        'diamond': ('M0 -14L10 0L0 14L-10 0Z', CORAL),
        'club': (
            ci(0, -7, 5.6) + ci(-6.500, 2, 5.6) + ci(6.500, 2, 5.6) + pl((-1.5, 0), (1.5, 0), (4, 13), (-4, 13)),
            INK,
        ),
    }[suit]
    m = (
        G(P(s[0], s[1]), 'translate(-9.500 -14.500) scale(.52)') + (P(ci(-12.5, -3, 1.4), s[1]))
        if fan
        else P(s[0], s[1]) + P(ci(-12.500, -19, 2) + ci(12.500, 19, 2), s[1])
    )
    return G(paper(d, PAPER, h, 0.26, rim=0) + m, f'translate({x} {y}) rotate({a})')


def tray_top():
    return (
        paper('M-58 0C-58 -5 58 -5 58 0C56 8 44 12 0 12C-44 12 -56 8 -58 0Z', '#D9DDE2', 3, 0.28, rim=0.6)
        + P('M0 12C44 12 56 8 58 0C58 -2.500 30 -3.700 0 -3.700Z', '#B4BBC6', 0.7)
        + P(ci(0, 0, 50, 2.6), '#F3F5F5', 0.8)
    )


def load_cards():
    """a fan of cards; held at its foot"""
    o = ''
    for x, a, k in ((-27, -26, 'club'), (-14, -13, 'heart'), (0, 0, 'spade'), (14, 13, 'diamond'), (27, 26, 'club')):
        o += card(x, -26 + abs(x) * 0.16, a, k, 2, x < 27)
    return o


def star(R=25):
    p = starpts(0, 0, R, R * 0.5)
    d = solid(*p)
    fold = ''
    for i in range(5):
        fold += pl((0, 0), p[2 * i], p[2 * i + 1])
    return sheet(d, GOLD, 0.45, 1.2) + P(fold, AMBER, 0.75)


def gifts():
    """a parcel with a bow and two travel tickets; held at its foot"""
    o = G(
        paper(ticket(-16, -34, 32, 46, 4, 3.5), '#8FC7CF', 2, 0.26, rim=0.3)
        + P(rc(-9, -27, 18, 3.4) + rc(-9, -20, 12, 3.4), '#5C9CA8'),
        'translate(30 -22) rotate(17)',
    )
    o += G(
        paper(ticket(-16, -34, 32, 46, 4, 3.5), '#FFF3DC', 2, 0.26, rim=0.3)
        + P(rc(-9, -27, 18, 3.4) + rc(-9, -20, 12, 3.4), CORAL),
        'translate(17 -26) rotate(5)',
    )
    o += (
        paper(rr(-40, -46, 60, 48, 4), '#3FA468', 2.6, 0.3, rim=0.3)
        + P('M-10 -45H16A4 4 0 0 1 20 -41V-2A4 4 0 0 1 16 2.900H-10Z', '#2E8453', 0.6)
        + P(rc(-16, -45.500, 12, 48.400), GOLD)
        + P(rc(-10, -45.500, 6, 48.400), AMBER, 0.6)
    )
    o += paper(
        'M-10 -46C-16 -60 -32 -62 -33 -54C-33 -47 -20 -45 -10 -46ZM-10 -46C-4 -60 12 -62 13 -54C13 -47 0 -45 -10 -46Z',
        GOLD,
        1.8,
        0.28,
        rim=0.4,
    ) + P(ci(-10, -47, 4.6), AMBER)
    return o


def build():
    w = 'rezu'
    put(w, 'stick', stick())
    put(w, 'body', body())
    put(w, 'collar', collar())
    put(w, 'head', head())
    put(w, 'nose', nose())
    put(w, 'moustache', moustache())
    put(w, 'hat', hat())
    for k in FACES:
        put(w, 'face_' + k, face(k))
    for k in MOUTHS:
        put(w, 'mouth_' + k, mouth(k, 8.5, '#6E2B22', 0.9))
    put(w, 'arm_upper', arm_upper())
    put(w, 'arm_lower', arm_lower())
    for k in ('rest', 'open', 'point', 'grip'):
        put(w, 'hand_' + k, hand(k, WHITE, WHITE2, 0.96))
    put(w, 'tray', G(tray_top(), 'translate(0 -10)'))
    put(w, 'load_cards', load_cards())
    put(w, 'load_parcel', gifts())
    put(w, 'load_star', G(star(), 'translate(0 -21)'))
    put(w, 'card_heart', card(0, -22, 0, 'heart', 0))
    put(w, 'card_spade', card(0, -22, 0, 'spade', 0))


def rig():
    from rig import Rig

    r = Rig('rezu')
    r.joint('root', '')
    r.joint('stick', 'root', (0, -84), 'stick', 0, 2.5)
    r.joint('body', 'root', (0, -84), 'body', 10, 6)
    for s in ('left', 'right'):
        r.arm(s, (49, -50), 38, 33, (20, 60), (20, -34, 0), held=('card_heart', 'card_spade', 'hat'))
    r.joint('collar', 'body', (0, -84), 'collar', 30, 3)
    r.joint('head', 'body', (0, -88), 'head', 40, 4)
    r.joint('face', 'head', (0, -42), 'face_calm', 41, 0, 0, ['face_' + k for k in FACES])
    r.joint('mouth', 'head', (0, -14.5), 'mouth_smile', 42, 0, 0, ['mouth_' + k for k in MOUTHS])
    r.joint('moustache', 'head', (0, -25), 'moustache', 43, 1.2)
    r.joint('nose', 'head', (0, -33), 'nose', 44, 0)
    r.joint('hat', 'head', (7, -64), 'hat', 45, 2.5, 11)
    r.joint('tray', 'hand_right', (0, 16), '', 61, 4, 0, ['', 'tray'], level=True)
    r.joint('load', 'tray', (0, -9), '', 62, 3, 0, ['', 'load_cards', 'load_star', 'load_parcel'])
    r.swings = [('hat', 'stand', 60, 0.3)]
