"""Shapes and colours of cut paper, as pieces of SVG."""
import math

SHADOW = '#1A2038'


def mix(a, b, part):
    return '#' + ''.join(f'{round(int(a[i:i + 2], 16) * (1 - part) + int(b[i:i + 2], 16) * part):02X}' for i in (1, 3, 5))


def light(colour, part):
    return mix(colour, '#FFFFFF', part)


def dark(colour, part):
    return mix(colour, SHADOW, part)


def n(value):
    return f'{round(value, 1):g}'


def path(d, fill, opacity=1):
    return f'<path d="{d}" fill="{fill}"' + (f' opacity="{opacity:g}"' if opacity < 1 else '') + '/>'


def line(d, colour, width, opacity=1):
    return f'<path d="{d}" fill="none" stroke="{colour}" stroke-width="{width:g}" stroke-linecap="round" opacity="{opacity:g}"/>'


def polygon(points):
    return 'M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in points) + 'z'


def box(x, y, w, h):
    return f'M{n(x)} {n(y)}h{n(w)}v{n(h)}h{n(-w)}z'


def oval(x, y, rx, ry=None):
    half = f'a{n(rx)} {n(ry or rx)} 0 1 1'
    return f'M{n(x - rx)} {n(y)}{half} {n(2 * rx)} 0{half} {n(-2 * rx)} 0z'


def moved(content, x, y, scale=1):
    return f'<g transform="translate({n(x)} {n(y)}) scale({scale:.3g})">{content}</g>'


def sheet(d, colour, shadow=(1, 2)):
    """With its shadow and its lit cut edge."""
    return moved(path(d, SHADOW, .14), *shadow) + moved(path(d, light(colour, .4)), 0, -1) + path(d, colour)


def swinging(width, y, bottom, height, length, phase):
    """A sheet whose upper edge swings."""
    edge = [(x, y + height * math.sin(x / length + phase)) for x in range(0, width + 1, 16)]
    return polygon(edge + [(width, bottom), (0, bottom)])


def gradient(name, top, low, height):
    return (f'<defs><linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="{height}">'
            f'<stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{low}"/></linearGradient></defs>')
