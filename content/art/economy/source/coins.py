"""Draws the two smallest heaps of the store:  python3 coins.py"""
from pathlib import Path

FOLDER = Path(__file__).resolve().parent.parent
WIDTH, HEIGHT, THICK = 110, 72, 6
SHADOW, LIGHT, FACE, RIM, EDGE, RING, INNER = '#1A2038', '#FFDE84', 'url(#face)', 'url(#rim)', '#B66C14', '#DB8A1E', 'url(#inner)'
DEFS = ('<defs><linearGradient id="rim" gradientUnits="userSpaceOnUse" x1="-6" y1="0" x2="14" y2="0">'
        '<stop offset="48.5%" stop-color="#DE9428"/><stop offset="51.5%" stop-color="#BD7218"/></linearGradient>'
        '<linearGradient id="face" x1="0%" y1="0%" x2="0%" y2="100%"><stop offset="0%" stop-color="#FFD873"/><stop offset="100%" stop-color="#F3A72E"/></linearGradient>'
        '<linearGradient id="inner" x1="0%" y1="0%" x2="0%" y2="100%"><stop offset="0%" stop-color="#F7B640"/><stop offset="100%" stop-color="#FBC95B"/></linearGradient></defs>\n')
PLANE = (('M-12.8 2.5 12-7.4 2.1 9.3-1.7 4.4z', '#C97C17'), ('M-12.8 1.2 12-8.7 2.1 8.1-1.7 3.1z', '#FFF3CF'),
         ('M12-8.7-1.7 3.1-2.9 9.3.8 5.6z', '#E7A53A'), ('M-12.8 1.2 12-8.7-1.7 3.1z', '#FFFFFF'))


def path(d, colour, opacity=1):
    return f'<path d="{d}" fill="{colour}"' + (f' opacity="{opacity}"' if opacity < 1 else '') + '/>\n'


def oval(colour, across, down, x=0, y=0, opacity=1):
    return path(f'M{x - across:g} {y:g}a{across:g} {down:g} 0 0 1 {2 * across:g} 0 {across:g} {down:g} 0 0 1 {-2 * across:g} 0z', colour, opacity)


def put(piece, x, y):
    return f'<g transform="translate({x:g} {y:g})">\n{piece}</g>\n'


def lying(x, *shifts):
    """A stack on the ground, from below; each coin lies a little to the side."""
    coin = path(f'M-20 0v{THICK}a20 8.4 0 0 0 40 0v-{THICK}z', RIM) + oval(LIGHT, 20, 8.4) + oval('#F2AC38', 14.8, 6, y=.5)
    return oval(SHADOW, 21.6, 9.2, x + 2, 58, .22) + ''.join(put(coin, x + shift, 50 - THICK * place) for place, shift in enumerate(shifts))


def standing(x, y):
    shadow = ''.join(oval(SHADOW, 21, 21, .3 * step, .9 * step, .09) for step in (4, 3, 2, 1))
    face = oval(EDGE, 21, 21, y=1.9) + oval(FACE, 21, 21) + oval(RING, 16.4, 16.4, y=.6) + oval(INNER, 16.1, 16.1, y=1.6)
    return put(shadow + face + ''.join(path(*part) for part in PLANE), x, y)


for name, heap in {'coins_pair': lying(40, 0) + standing(64, 38), 'coins_stack': lying(33, 0) + lying(76, 0, 2, -1) + standing(52, 37)}.items():
    (FOLDER / f'{name}.svg').write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" viewBox="0 0 {WIDTH} {HEIGHT}">\n'
                                        f'{DEFS}{heap}</svg>\n')
