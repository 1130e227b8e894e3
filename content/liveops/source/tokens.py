"""The things that quests and events send the player to find, and the pictures of the meter. They are delivered files, so that a new season needs no new game.

python3 tokens.py    writes them to ../files
"""
import shutil
import sys
from pathlib import Path

CONTENT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(CONTENT / 'art/collection/source'))
from paper import *
from things import cloud, moon

STRAW, TEAL, VIOLET, CHESTNUT = '#F2CF7E', '#2F9C95', '#8A5FB8', '#B8622F'


def button():
    holes = [(x, y) for x in (-6, 6) for y in (-6, 6)]
    return ball(26, BLUE) + line(circle(19), light(BLUE, .45), 2.4) + dots(holes, 3.2, INK) + line('M-6-6L6 6M6-6L-6 6', CREAM, 2.2)


def postcard():
    return put(path(box(-29, -20, 58, 40, 3), CORAL) + path(box(-26, -17, 52, 34, 1.5), WHITE) + path(box(12, -14, 11, 13), BLUE) + dot(17.5, -7.5, 3, GOLD)
               + line('M0-12V12', dark(CREAM), 1.4) + line('M5 5H22M5 11H18', INK, 1.6) + line('M-21-8q3-4 5 0t5 0t5 0M-21 0q3-4 5 0t5 0t5 0M-21 8q3-4 5 0t5 0', BLUE, 1.5), turn=-10)


def sock():
    return put(path('M-5-28H17V8Q17 15 11 19L-8 29A10 10 0 0 1-18 12L-5 4Z', TEAL) + path('M17 3V8Q17 15 11 19L7 21Q2 6 17 3Z', CORAL)
               + path('M-4 27L-8 29A10 10 0 0 1-18 12L-14 9.5Q-4 15-4 27Z', CORAL) + path(box(-6, -30, 24, 9, 2), CORAL)
               + path(box(-5, -16, 22, 4) + box(-5, -8, 22, 4), CREAM), 2, 0, turn=8)


def key():
    return put(folded(box(0, -8, 3.5, 39), GOLD) + path(box(3, 15, 11, 5) + box(3, 25, 14, 6), AMBER) + path(circle(15, 0, -18) + circle(6.5, 0, -18), GOLD)
               + path('M0-33a15 15 0 0 1 0 30v-8.5a6.5 6.5 0 0 0 0-13Z', AMBER) + path(box(-7, -3, 14, 4, 2), CORAL), turn=-38)


def sun_hat():
    return put(folded('M0-4C18-4 32 2 32 9S18 21 0 21Z', STRAW) + folded('M0-21C11-21 16-12 16 5Q9 10 0 10Z', light(STRAW, .25)) + folded('M0 3Q9 3 15.5-2L16 5Q9 11 0 11Z', CORAL)
               + put(around(dot(0, -4, 3, WHITE), 5) + dot(0, 0, 2.4, GOLD), -11, 3), turn=-8)


def triangle():
    return line('M0-23V-31', CORAL, 3) + line('M-15 22H25L0-22L-23 17', '#8FA6BC', 6) + line('M0-22L-23 17', '#C5D3E0', 6) + line('M-3 8L28-14', GOLD, 3.6) + dot(-3, 8, 3.6, AMBER)


def trumpet():
    return put(line('M10 1H-12a6.5 6.5 0 0 0 0 13H8a6.5 6.5 0 0 0 2-13', AMBER, 4) + line('M-9-11V13M-2-11V13M5-11V13', GOLD, 3.6) + dots([(-9, -13), (-2, -13), (5, -13)], 2.8, CORAL)
               + path('M-31-7L-26-5H8Q24-5 30-18V12Q24-1 8-1H-26L-31 1Z', GOLD) + path('M30-18a3.5 15 0 0 1 0 30a3.5 15 0 0 1 0-30Z', AMBER), turn=-22)


def violin():
    return put(folded('M0-12C13-12 15-2 10 2Q6 7 12 11C20 20 13 32 0 32Z', CHESTNUT) + path(box(-2.8, -29, 5.6, 36), INK) + dot(0, -30, 4.4, WOOD) + line('M-6-25H6', WOOD, 2.4)
               + both(line('M7 11q-3 3 0 8', INK, 1.5)) + path('M-3.5 20H3.5L1.5 31H-1.5Z', INK) + line('M-1-26V20M1-26V20', CREAM, .7) + line('M-4 14H4', CREAM, 1.8), turn=32)


def drumsticks():
    def stick(colour):
        return folded('M0-24H1.8L3.6 30Q3.6 33 0 33Z', '#D9A061') + folded(box(0, 16, 3.7, 10), colour) + put(ball(6.5, colour), 0, -26)
    return put(stick(CORAL), turn=-34) + put(stick(BLUE), turn=34)


def baton():
    return (put(folded('M0-35H1.4L3 14H0Z', WHITE) + folded('M0 11C6 12 8 32 0 34Z', WOOD) + path(box(-4.5, 10, 9, 4, 1), GOLD), turn=42)
            + dot(-19, -9, 4.5, CORAL) + line('M-15.5-9V-26q2 5 8 6', CORAL, 2.2) + dot(15, 22, 4, BLUE) + line('M18 22V7q2 5 7 5', BLUE, 2))


def cherries():
    return (line('M-13 6Q-8-14 5-26Q8-8 14 8', dark(GREEN), 2.6) + put(leaf(24), 5, -25, turn=95) + put(ball(14, '#D2333F'), -14, 13) + put(ball(14, CORAL), 13, 16)
            + line('M-22 10q1-4 5-5M5 13q1-4 5-5', WHITE, 2))


def napkin():
    bands = ''.join(path(box(n, -22, 7, 44), CORAL).replace('<path', '<path fill-opacity=".55"') for n in (-17.5, -3.5, 10.5))
    return put(path(box(-22, -22, 44, 44, 2), WHITE) + bands + put(bands, turn=90) + path('M22 6V22H6Z', dark(CREAM)) + path('M22 6L6 22V6Z', CREAM), turn=24)


def cheese():
    return (path('M-29 0L10-22Q26-18 29-6Z', light(GOLD, .45)) + path('M-29 0L29-6V18L-29 24Z', GOLD)
            + dots([(-16, 11), (19, 3)], 4.2, AMBER) + dot(3, 10, 5.6, AMBER) + dot(19, 13, 2.2, AMBER) + path('M2-11a6 2.6 0 0 0 12-1a6 2.6 0 0 0-12 1Z', GOLD))


def teacup():
    return (line('M-7-16q-4-4 0-7t0-7M5-16q-4-4 0-7t0-7', dark(CREAM), 2.2) + line('M19-4c14-3 13 16-4 16', dark(BLUE), 4) + folded('M0 20H28Q24 28 0 28Z', CREAM)
            + folded('M0-9H22C22 10 15 21 0 21Z', BLUE) + path('M-22-9a22 4 0 0 0 44 0a22 4 0 0 0-44 0Z', WHITE) + path('M-18-9a18 2.4 0 0 0 36 0a18 2.4 0 0 0-36 0Z', CHESTNUT)
            + dots([(-12, 4), (0, 8), (12, 4)], 2.6, WHITE))


def cake():
    return (folded('M0 22H30Q28 28 0 28Z', BLUE) + folded(box(0, -6, 24, 28), '#E3B06E') + folded(box(0, 10, 24, 4.5), CORAL)
            + folded('M0-13H19Q25-13 25-7V1a4.2 4.2 0 0 1-8.4 0a4.1 4.1 0 0 1-8.2 0A4.2 4.2 0 0 1 0 1Z', PINK) + folded('M0-22Q9-20 10-13H0Z', WHITE) + put(ball(5.5, '#D2333F'), 0, -24))


def marbles():
    def marble(r, colour, swirl):
        return ball(r, colour) + put(path('M-9 4C-4-9 3 4 9-5C5 10-3-2-9 4Z', swirl) + dot(-4, -5.5, 1.5, WHITE), scale=r / 10)
    return put(marble(18, TEAL, CREAM), -4, -10) + put(marble(12, CORAL, GOLD), 17, 15) + put(marble(10, VIOLET, PINK), -17, 18)


def vase():
    return (both(line('M7-21C24-24 23-10 16-5', dark(CHESTNUT), 3.2)) + folded('M0-30H12L7-23Q6-14 13-10C25-1 19 16 7 24L12 30H0Z', '#D9773F')
            + folded('M0-4H18Q20 2 19 8H0Z', INK) + line('M-15 5l5-6 5 6 5-6 5 6 5-6 5 6', CREAM, 1.6))


def feather():
    return put(folded('M0-34C13-25 16-12 14-4L7 0L13 1Q11 15 0 21Z', TEAL) + folded('M0-25C8-20 9-8 0-5Z', GOLD) + folded('M0-20C5-17 5-10 0-9Z', INK) + line('M0-4V33', CREAM, 2.2), turn=34)


def mask():
    eye = 'M6 5Q12-3 21 1Q16 10 6 5Z'
    return (put(leaf(24, CORAL), 0, -4, turn=-30) + put(leaf(24, CORAL), 0, -4, turn=30) + put(leaf(27, GOLD), 0, -4)
            + put(folded('M0-5C10-13 22-6 32-11C32 8 24 17 14 16Q6 15 0 9Z' + eye, VIOLET) + both(line(eye, GOLD, 1.6)) + dot(0, -1, 2.6, GOLD), 0, 6))


def crown():
    return (folded('M0-19L12 1L27-13L22 16H0Z', GOLD) + folded(box(0, 15, 23, 9), CORAL) + dots([(-27, -15), (0, -22), (27, -15)], 4.2, CREAM)
            + folded('M0-2L5 5L0 12Z', BLUE) + dots([(-14, 19.5), (0, 19.5), (14, 19.5)], 2.2, CREAM))


def paper_plane(colour=BLUE):
    return (path('M30-20L-6 9L-4 26Z', dark(colour, .4)) + path('M30-20L-31 0L-13 7Z', light(colour, .55)) + path('M30-20L-13 7L-4 26L-6 10Z', dark(colour))
            + path('M30-20L-6 10L16 21Z', light(colour, .3)) + path('M9 17.5L13 9L18.5 13L16 21Z', CORAL))


TOKENS = {
    'shirt_buttons': button, 'postcards': postcard, 'travel_socks': sock, 'spare_keys': key, 'sun_hats': sun_hat,
    'triangles': triangle, 'trumpets': trumpet, 'violins': violin, 'drumsticks': drumsticks, 'batons': baton,
    'cherries': cherries, 'napkins': napkin, 'cheeses': cheese, 'teacups': teacup, 'cakes': cake,
    'marbles': marbles, 'vases': vase, 'feathers': feather, 'masks': mask, 'crowns': crown, 'paper_planes': paper_plane}
FROM_ART = {'seashells': 'shell', 'butterflies': 'butterfly', 'bells': 'bell', 'lost_stamps': 'stamp', 'compasses': 'compass'}


def sky(colour, hills, light_of_sky, extra=''):
    """300 x 160: paper planes over the hills."""
    clouds = ''.join(line(f'M{x} 0V{y}', light(colour, .5), .8) + lifted(put(cloud(), x, y, size)) for x, y, size in ((48, 42, 2.2), (168, 24, 1.5)))
    trail = line('M8 118C50 128 84 112 76 92S44 92 62 106S120 100 138 84', WHITE, 1.6, '1 6')
    return svg(300, 160, path(box(0, 0, 300, 160), colour) + lifted(put(light_of_sky, 252, 42)) + clouds + extra
               + path('M0 160V132Q60 108 130 134T300 118V160Z', light(hills, .25)) + path('M0 160V146Q90 128 170 146T300 138V160Z', hills)
               + trail + lifted(put(paper_plane(), 176, 76, 1.35), 4) + lifted(put(paper_plane(GOLD), 252, 102, .62, 8), 3) + lifted(put(paper_plane(CORAL), 112, 46, .5, -6), 3))


def main():
    files = CONTENT / 'liveops/files'
    sun = around(folded('M0-31L5-21H0Z', GOLD), 12) + ball(19, GOLD)
    for name, draw in TOKENS.items():
        (files / f'tokens/{name}.svg').write_text(svg(72, 72, put(lifted(draw(), 2), 36, 35)))
    for name, art in FROM_ART.items():
        shutil.copyfile(CONTENT / f'art/economy/token_{art}.svg', files / f'tokens/{name}.svg')
    for name, picture in {
            'air_mail': sky('#BFE0DE', GREEN, sun),
            'night_flight': sky('#3C4C7C', '#1F4A4F', moon(), sparkles([(20, 80, 4), (96, 18, 4), (210, 20, 5), (284, 84, 4), (214, 112, 3)])),
            'tail_wind': sky('#F9D9AE', '#C98A4B', sun, line('M14 70H60q12 0 10-9M96 116H140q12 0 10 8M110 66H134', WHITE, 2.4))}.items():
        (files / f'meter/{name}.svg').write_text(picture)


main()
