"""Draws the card backs and frames that belong to no city, and their index:  python3 draw.py"""
import json
import os

from things import *

FOLDER = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
WINDOW = circle(50)     # for the portrait; the same in all frames


def deck(colour, emblem, is_special=True):
    """On the card of the cities' backs. Special ones have a golden edge, and stars where those have arches."""
    shadow = ''.join(open(f'{FOLDER}/../cards/card_back.svg').readlines()[1:5])
    card = (path(box(0, 0, 72, 100, 8), AMBER if is_special else '#CDC6BD') + path(box(0, 0, 72, 98.7, 8), '#FBD277' if is_special else '#FFF4E0')
            + path(box(5, 5, 62, 88.7, 5), dark(colour, .35)) + path(box(5, 6, 62, 87.7, 5), colour))
    if is_special:
        corner = put(star(4, GOLD, 4, .35), -24, -36.5) + line('M-17-39H0M-26.5-29V0', mix(colour, GOLD, .55), .8)
    else:
        shades = ((20, dark(colour, .25)), (14.5, colour), (9.5, dark(colour, .25)), (5, '#FFE3B0'))
        corner = ''.join(path(f'M-28-40.4h{r}a{r} {r} 0 0 1 {-r} {r}Z', shade) for r, shade in shades)
    return svg(82, 112, shadow + put(card + put(around(both(corner), 2) + emblem, 36, 49.4), 4, 2))


def frame(outline, colour, *trimmings):
    sheet = lifted(path(outline + WINDOW, light(colour)), 3.5) + put(path(outline + WINDOW, colour), 0, 1)
    return svg(160, 160, put(sheet + lifted(path(circle(54) + circle(49), WHITE), 1.2) + ''.join(trimmings), 80, 80))


def stitches(r, colour=CREAM):
    return line(circle(r), colour, 1.4, '3.4 4.2')


def at(radius, degrees, piece, turns=False):
    return put(piece, *polar(radius, degrees), turn=degrees if turns else 0)


def scallops(radius, count):
    places = [polar(radius, 360 * i / count) for i in range(count + 1)]
    bow = round(radius * 3.5 / count, 2)
    return 'M{} {}'.format(*places[0]) + ''.join(f'A{bow} {bow} 0 0 1 {x} {y}' for x, y in places[1:]) + 'Z'


def sectors(inner, outer, count, colour):
    (a, b), (c, d) = polar(outer, 180 / count), polar(inner, 180 / count)
    return around(path(f'M0 {-outer}A{outer} {outer} 0 0 1 {a} {b}L{c} {d}A{inner} {inner} 0 0 0 0 {-inner}Z', colour), count, -90 / count)


def decks():
    night = [(-19, 21, 3), (17, -17, 4.5), (21, 20, 2.5), (-3, 31, 3), (0, -33, 2.5)]
    flowers = put(tulip(GOLD), -13, 4, .72, -24) + put(tulip(PINK), 13, 4, .72, 24) + put(tulip(CREAM), 0, -9, 1.2)
    beams = both(path('M4-19L27-28V-10Z', '#6FA3B4'))
    return {
        'house': deck(CORAL, lifted(rose(26)) + dot(0, 0, 5, CORAL) + dot(0, 0, 2.4, CREAM), False),
        'midnight': deck('#2E3C6E', sparkles(night) + lifted(put(moon(), -1, 1) + put(star(7, CREAM), 11, -3, turn=12)), False),
        'garden': deck('#2F7D5B', lifted(flowers + folded('M0 19H11L8 32H0Z', CORAL) + folded(box(0, 17, 13, 4.5), '#F07A5A')), False),
        'balloon': deck('#58A9D2', put(cloud(), -16, 22, .8) + put(cloud(), 17, 13, .65) + lifted(balloon())),
        'lighthouse': deck('#22607A', beams + lifted(lighthouse()) + lifted(waves(40, 26, '#8ED0DC', 36, 8))),
        'carousel': deck('#2A8C8A', lifted(put(carousel(), 0, 2))),
        'comet': deck('#3A2F6B', sparkles([(-16, -20, 4), (-5, -30, 2), (17, 14, 4), (9, 29, 2.5), (-20, -6, 2)]) + lifted(comet())),
        'musicbox': deck('#9A3F78', lifted(put(musicbox(), 0, 2, .96)) + put(note(CREAM), -19, -24, .6, -15) + put(note(CREAM), 19, -25, .6, 15)),
        'snowglobe': deck('#35609E', lifted(snowglobe())),
        'compass': deck('#7A4632', lifted(put(compass(), 0, 2, .98))),
        'lantern': deck('#1F4A4F', sparkles([(-17, 24, 3), (17, 23, 3.5), (-16, -26, 2.5), (16, -27, 2)], GOLD) + lifted(lantern())),
    }


def ticket():
    outline = 'M-58-68H58a10 10 0 0 0 10 10V-9a9 9 0 0 0 0 18V58a10 10 0 0 0-10 10H-58a10 10 0 0 0-10-10V9a9 9 0 0 0 0-18V-58a10 10 0 0 0 10-10Z'
    return frame(outline, BLUE, line('M-48-61H48M-48 62H48', CREAM, 1.6, '3.4 4.6'),
                 lifted(''.join(put(star(7.5), x, y) for x in (-51, 51) for y in (-47, 49))))


def laurel():
    pair = put(leaf(22, '#2F8A5B'), turn=-58) + put(leaf(21, '#63BC7C'), turn=-108)
    branch = ''.join(at(61, degrees, lifted(pair) + dot(-2, -4, 2.2, GOLD), True) for degrees in range(32, 180, 17))
    return frame(circle(63), GOLD, both(branch), lifted(put(star(11), 0, -63) + put(ball(7, CORAL), 0, 62)))


def ribbon():
    half = path('M2 2L20 22L21 14L30 13L8-2Z', dark(CORAL)) + path('M0 0C10-16 32-20 31-4C31 10 12 8 0 0Z', CORAL) + path('M3-1C11-8 22-10 23-5C20-1 10-1 3-1Z', dark(CORAL, .35))
    return frame(scallops(66, 24), '#F6C3C4', stitches(61, CORAL), put(lifted(both(half) + ball(6, '#F07A5A'), 2), 0, 55))


def frames():
    notes = ((-62, -14), (-35, 10), (-8, -8), (22, 12), (50, -10), (76, 8))
    return {
        'plain': frame(circle(65), '#FBEBD0', stitches(59.5, '#D3A258')),
        'ticket': ticket(),
        'laurel': laurel(),
        'ribbon': ribbon(),
        'balloon': frame(circle(70), '#6FB8DC', stitches(62), lifted(put(balloon(), 53, -43, 1.05, 8) + put(balloon(GREEN), -61, -22, .55, -8), 2),
                         lifted(put(cloud(), -44, 54, 2.1) + put(cloud(), 46, 58, 1.7) + put(cloud(), -2, 68, 1.5) + put(cloud(), -30, -59, 1.2), 2)),
        'lighthouse': frame(box(-69, -69, 138, 138, 16), '#22607A', path('M-52-38L-4-68H44Z', '#6FA3B4'), stitches(60), sparkles([(54, -52, 6), (61, -34, 3)], GOLD),
                            lifted(put(lighthouse(), -56, -2, 1.85), 2), lifted(waves(144, 48, BLUE, 70, 16)),
                            lifted(put(folded('M0-22L12 0H0Z', WHITE) + folded('M0 2H15L10 9H0Z', CORAL), 50, 46, turn=6)), lifted(waves(144, 58, '#8ED0DC', 73, 12))),
        'carousel': frame(box(-66, -50, 132, 118, 8), '#2A8C8A', lifted(both(line('M60-46V62', CREAM, 4) + line('M60-40V60', CORAL, 4, '.1 10'))),
                          lifted(put(canopy(73, 23), 0, -48), 2), lifted(folded('M0 60H69L72 71H0Z', GOLD) + dots([(x, 65.5) for x in range(-60, 61, 12)], 2, WHITE)),
                          lifted(put(horse(), -56, 32, 1.6) + put(horse(BLUE), 56, 20, 1.6), 2)),
        'comet': frame(circle(71), '#3A2F6B', sparkles([(*polar(62.5, degrees), 3 + degrees % 3 * 1.5) for degrees in (5, 31, 101, 124, 146, 171, 196, 220, 245)]),
                       lifted(at(62, 64, ball(10, CORAL) + put(line('M-16 1Q0 8 16 1', GOLD, 2.4), turn=-20))),
                       lifted(path('M-71-12C-68-52-36-76 14-73Q-6-68-14-64L2-60C-28-58-50-38-52-10Z', CORAL)
                              + path('M-67-12C-62-46-40-64-12-68C-38-56-52-36-55-10Z', GOLD) + put(star(18, CREAM, waist=.52), -60, -6, turn=-14), 2)),
        'musicbox': frame(scallops(68, 14), '#9A3F78', *[line(circle(r), '#D592BC', .9) for r in (58, 62, 66)],
                          lifted(''.join(at(62, degrees - 20, put(note(GOLD if turn > 0 else CREAM), scale=1.35, turn=turn)) for degrees, turn in notes)),
                          lifted(put(musicbox(), 50, 44, 1, 6), 2), sparkles([(*polar(62, degrees), 5) for degrees in (188, 215, 242)], GOLD)),
        'snowglobe': frame(circle(69), '#7DB9DE', *[at(61.5, degrees, snowflake(6)) for degrees in range(-90, 91, 30)],
                           lifted(folded('M0 54H46L55 72H0Z', CORAL) + folded(box(0, 69, 57, 5), GOLD), 2),
                           lifted(path('M-64 50Q-58 34-40 44T0 52T40 44T64 50Q62 60 48 58Q38 64 26 59Q12 65 0 60Q-14 65-26 59Q-38 64-48 58Q-62 60-64 50Z', WHITE)),
                           lifted(put(fir('#2F8A5B'), -55, 29, 1.75) + put(snowman(), 55, 31, 1.5), 2)),
        'compass': frame(circle(70), '#7A4632', lifted(around(folded('M0-75L8-55H0Z', GOLD), 4, 45)), line(circle(68), GOLD, 3), around(line('M0-63V-58', CREAM, 1.2), 48),
                         lifted(around(folded('M0-77L11-52H0Z', CREAM), 4) + folded('M0-79L12-52H0Z', CORAL))),
        'lantern': frame(points(*[polar(76, 22.5 + 45 * i) for i in range(8)]), '#1F4A4F', line(points(*[polar(70, 22.5 + 45 * i) for i in range(8)]), GOLD, 1.2),
                         sparkles([(*polar(60, degrees), 4) for degrees in (130, 155, 180, 205, 230)], GOLD),
                         *[lifted(at(62, degrees, put(lantern(colour), scale=.42))) for degrees, colour in ((-29, PINK), (0, CORAL), (29, PINK))],
                         lifted(both(put(lantern(), 59, -12, .85)), 2)),
    }


def main():
    index = {}
    for kind, pictures, facts in (('deck', decks(), {'w': 82, 'h': 112, 'anchor': [40, 52], 'pad': [4, 2, 6, 10]}),
                                  ('frame', frames(), {'w': 160, 'h': 160, 'anchor': [80, 80], 'hole': [80, 80, 50]})):
        for name, picture in pictures.items():
            open(f'{FOLDER}/{kind}_{name}.svg', 'w').write(picture)
            index[f'{kind}_{name}'] = facts
    open(f'{FOLDER}/index.json', 'w').write('{\n' + ',\n'.join(f' "{name}": {json.dumps(index[name])}' for name in sorted(index)) + '\n}\n')


main()
