"""Water, bridges, hills and plants of a map, in the colours of a city."""
import math

from paper import *


def ripples(dice, left, right, height, count, colour):
    step = height / count
    return line(''.join(f'M{n(dice.uniform(left, right - 32))} {n(step * (i + .6))}q16-13 32 0' for i in range(count)), colour, 3, .8)


def river(dice, water, bank):
    """256 x 512, joins itself downwards."""
    return (path(box(8, 0, 240, 512), '#FFFFFF', .45) + path(box(11, 0, 234, 512), bank) + path(box(20, 0, 216, 512), light(water, .1))
            + path('M62 0c0 90 16 166 16 256S62 422 62 512h132c0-90-14-166-14-256S194 90 194 0z', water)
            + path(box(20, 0, 8, 512), SHADOW, .14) + ripples(dice, 40, 220, 512, 9, light(water, .75)))


def sea(dice, water, bank):
    """1280 x 320, joins itself downwards. The shore is at the left."""
    def beyond(x, swing, waves):
        return polygon([(x + swing * math.sin(y / 320 * 2 * math.pi * waves), y) for y in range(0, 321, 8)] + [(1280, 320), (1280, 0)])
    return (path(beyond(4, 0, 1), '#FFFFFF', .45) + path(beyond(8, 0, 1), bank) + path(beyond(56, 7, 3), '#FFFCF5')
            + path(beyond(66, 7, 3), light(water, .38)) + path(beyond(130, 12, 2), light(water, .17)) + path(beyond(250, 18, 1), water)
            + ripples(dice, 100, 420, 320, 6, light(water, .75)) + ripples(dice, 420, 1200, 320, 8, light(water, .55)))


def bridge(stone):
    """320 x 80."""
    arches = 'M2 0h314v62h-17V49a33 32 0 0 0-66 0v25h-22V55a52 42 0 0 0-104 0v19H85V49a33 32 0 0 0-66 0v13H2z'
    return (moved(path(arches, SHADOW, .2), 2, 4) + path(arches, stone)
            + line('M19 49a33 32 0 0 1 66 0M107 55a52 42 0 0 1 104 0M233 49a33 32 0 0 1 66 0', dark(stone, .18), 3.5)
            + path('M90 74V46l6-8 6 8v28zM216 74V46l6-8 6 8v28z', light(stone, .35))
            + path(box(2, 0, 314, 7) + oval(96, 23, 4) + oval(222, 23, 4), dark(stone, .18)))


def hill(colour, leaf):
    """480 x 130."""
    tufts = ''.join(oval(x, y, 9, 6) + oval(x + 11, y + 2, 7, 4) for x, y in ((150, 58), (208, 34), (250, 78), (372, 92)))
    return (sheet('M4 126C80 118 110 8 200 8S330 118 400 126z', dark(colour, .1)) + path('M200 8C290 8 330 118 400 126H230C250 80 240 30 200 8z', SHADOW, .07)
            + sheet('M200 126C260 120 290 60 356 60S430 120 474 126z', colour) + path(tufts, mix(colour, leaf, .6)))


def square(colour):
    """200 x 48; what stands on it is as wide."""
    return sheet(oval(100, 24, 97, 20), colour) + line(oval(100, 24, 88, 16), dark(colour, .12), 1, .6)


def shrub(x, y, size, leaf):
    d = oval(-15, -8, 10) + oval(0, -14, 14) + oval(15, -8, 10) + box(-15, -8, 30, 10)
    return moved(sheet(d, leaf) + path('M0-28a14 14 0 0 1 14 10a10 10 0 0 1 1 20H0z', SHADOW, .1), x, y, size)


def bush(leaf, flower):
    """58 x 36."""
    return shrub(28, 30, 1, leaf) + path(''.join(oval(x, y, 2.2) for x, y in ((13, 21), (23, 11), (33, 17), (43, 23), (24, 24))), flower)


def flowers(leaf, flower):
    """50 x 30."""
    heads = ((9, 13), (24, 7), (40, 12))
    return (line(''.join(f'M{x + 1} 27Q{x + 2} 20 {x} {y}M{x + 1} 27l5-7M{x + 1} 27l-5-6' for x, y in heads), leaf, 2)
            + path(''.join(oval(x, y, 4.6) for x, y in heads), flower) + path(''.join(oval(x, y, 1.7) for x, y in heads), '#F7B63A'))


def foreground(leaf, flower, has_fronds):
    """190 x 170, for the lower left corner."""
    def frond(degrees, length, colour):
        blade = f'M0 0Q{n(length * .5)} -26 {length} 0Q{n(length * .5)} 20 0 0z'
        return f'<g transform="translate(-6 178) rotate({-degrees})">{sheet(blade, colour)}{line(f"M0 0H{length - 16}", light(colour, .25), 1.5)}</g>'

    def crown(x, y, r, colour):
        lobes = ''.join(oval(x + r * math.cos(i * math.pi / 6), y + r * math.sin(i * math.pi / 6), r * .3) for i in range(12))
        return sheet(lobes + oval(x, y, r), colour, (3, 3)) + line(f'M{x} {y + r}V{y - r // 2}M{x} {y}l-16-16M{x} {y + 14}l18-18', light(colour, .25), 2)

    deep = dark(leaf, .28)
    if has_fronds:
        return ''.join(frond(a, l, c) for a, l, c in ((80, 168, deep), (50, 176, deep), (18, 186, deep), (66, 140, dark(leaf, .1)), (33, 150, dark(leaf, .1))))
    return crown(8, 86, 56, deep) + crown(112, 172, 48, dark(leaf, .12)) + path(oval(96, 134, 4) + oval(140, 146, 4) + oval(40, 50, 4), flower)
