"""Cut paper as SVG text. Every function answers a piece; pieces are joined with +. y goes down, 0 degrees is up."""
import math
import re

SHADOW, CREAM, WHITE, GOLD, AMBER = '#1A2038', '#FFF1D6', '#FFFCF5', '#F7B63A', '#DB8A1E'
CORAL, INK, GREEN, BLUE, WOOD, PINK = '#E2533C', '#26335A', '#3FA468', '#3F8FC4', '#8A4E38', '#F29BB0'


def mix(colour, other, share):
    return '#' + ''.join(f'{round(int(colour[i:i + 2], 16) * (1 - share) + int(other[i:i + 2], 16) * share):02X}' for i in (1, 3, 5))


def dark(colour, share=0.16):
    return {CREAM: '#F2D3A0', WHITE: '#E9DFD0', GOLD: AMBER}.get(colour) or mix(colour, SHADOW, share)


def light(colour, share=0.3):
    return mix(colour, '#FFFFFF', share)


def polar(radius, degrees):
    return round(radius * math.sin(math.radians(degrees)), 2), round(-radius * math.cos(math.radians(degrees)), 2)


def path(d, colour):
    return f'<path d="{d}" fill="{colour}" fill-rule="evenodd"/>\n'


def line(d, colour, width=1.4, dashes=None):
    dashed = f' stroke-dasharray="{dashes}"' if dashes else ''
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"{dashed}/>\n'


def circle(r, x=0, y=0):
    """An outline, as are box and points."""
    return f'M{x - r:g} {y:g}a{r:g} {r:g} 0 0 1 {2 * r:g} 0a{r:g} {r:g} 0 0 1 {-2 * r:g} 0Z'


def box(x, y, w, h, r=0):
    def corner(dx, dy):
        return f'a{r} {r} 0 0 1 {dx * r} {dy * r}' if r else ''
    return f'M{x + r:g} {y:g}h{w - 2 * r:g}{corner(1, 1)}v{h - 2 * r:g}{corner(-1, 1)}h{2 * r - w:g}{corner(-1, -1)}v{2 * r - h:g}{corner(1, -1)}Z'


def points(*places):
    return 'M' + 'L'.join(f'{x:g} {y:g}' for x, y in places) + 'Z'


def dot(x, y, r, colour):
    return path(circle(r, x, y), colour)


def dots(places, r, colour):
    return path(''.join(circle(r, x, y) for x, y in places), colour)


def put(piece, x=0, y=0, scale=1, turn=0):
    return f'<g transform="translate({x:g} {y:g}) rotate({turn:g}) scale({scale:g})">\n{piece}</g>\n'


def mirrored(piece):
    return f'<g transform="scale(-1 1)">\n{piece}</g>\n'


def both(piece):
    return mirrored(piece) + piece


def folded(right_half, colour):
    """A thing that is the same on both sides of x = 0; its right half lies in the shade."""
    return mirrored(path(right_half, colour)) + path(right_half, dark(colour))


def around(piece, count, first=0):
    return ''.join(put(piece, turn=first + 360 * i / count) for i in range(count))


def lifted(piece, height=1.6):
    """With the shadow that it casts."""
    shade = re.sub('#[0-9A-F]{6}', SHADOW, piece).replace('<path ', '<path opacity=".2" ')
    return put(shade, round(0.35 * height, 2), height) + piece


def ball(r, colour):
    return dot(0, 0, r, colour) + path(f'M0 {-r}a{r} {r} 0 0 1 0 {2 * r}Z', dark(colour))


def star(r, colour=GOLD, count=5, waist=0.45):
    return around(folded(points((0, 0), (0, -r), polar(r * waist, 180 / count)), colour), count)


def sparkles(places, colour=CREAM):
    return ''.join(path(points(*[(x + dx * r, y + dy * r) for dx, dy in
                                 ((0, -1), (.25, -.25), (1, 0), (.25, .25), (0, 1), (-.25, .25), (-1, 0), (-.25, -.25))]), colour) for x, y, r in places)


def leaf(length, colour=GREEN):
    return folded(f'M0 0Q{length * .5:g} {-length * .45:g} 0 {-length}Z', colour)


def svg(width, height, pieces):
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">\n{pieces}</svg>\n'
