"""What hangs behind a map: the sky, and far land without any sight, as those stand on the map itself."""
import math

from paper import *

WIDTH, HEIGHT, HORIZON = 1024, 208, 188


def roofs(dice, rise):
    d, x = '', 0
    while x < WIDTH:
        w, h = dice.uniform(26, 54), rise * dice.uniform(.5, .9)
        d += polygon([(x, HEIGHT), (x, HORIZON - h + 8), (x + 6, HORIZON - h), (x + w - 6, HORIZON - h), (x + w, HORIZON - h + 8), (x + w, HEIGHT)])
        d += box(x + dice.uniform(8, w - 12), HORIZON - h - 5, 4, 6)
        x += w - 1
    return d


def towers(dice, rise):
    d, x = '', 0
    while x < WIDTH:
        w, h = dice.uniform(16, 34), rise * dice.uniform(.5, 1.6)
        d += box(x, HORIZON - h, w, h + HEIGHT - HORIZON) + box(x + w / 4, HORIZON - h - 6, w / 2, 7) * (dice.random() < .4)
        x += w + dice.uniform(-2, 5)
    return d


def domes(dice, rise):
    d = roofs(dice, rise * .7)
    for x in range(dice.randrange(30, 90), WIDTH, 150):
        y = HORIZON - rise * dice.uniform(.6, .9)
        d += oval(x, y, 12) + box(x - 12, y, 24, 40) + box(x - 1, y - 19, 2, 9) + polygon([(x + 36, HEIGHT), (x + 37, y - 14), (x + 40, y - 26), (x + 43, y - 14), (x + 44, HEIGHT)])
    return d


def hills(dice, rise):
    return swinging(WIDTH, HORIZON - rise * .6, HEIGHT, rise * .35, dice.uniform(55, 95), dice.uniform(0, 6))


def peaks(dice, rise):
    edge, x = [(0, HEIGHT), (0, HORIZON - rise * .4)], 0
    while x < WIDTH:
        w = dice.uniform(110, 210)
        top = HORIZON - rise * dice.uniform(.8, 1.5)
        edge += [(x + w * .42, top), (x + w * .54, top + 3), (x + w, HORIZON - rise * dice.uniform(.15, .45))]
        x += w
    return polygon(edge + [(x, HEIGHT)])


def isles(dice, rise):
    return ''.join(oval(x + dice.uniform(0, 120), HORIZON, dice.uniform(50, 110), rise * dice.uniform(.4, .7)) for x in range(0, WIDTH, 290))


def cloud(x, y, size, colour):
    d = oval(-20, 0, 13) + oval(0, -9, 19) + oval(21, 0, 13) + box(-20, 0, 41, 13)
    return line(f'M{n(x)} 0V{n(y)}', '#FFFFFF', 1, .6) + moved(sheet(d, colour, (2, 4)), x, y, size)


def sky(dice, top, low, far, near, is_night):
    """`far` and `near` are two of the functions above."""
    side = dice.choice((-1, 1))
    x, y = 512 + side * dice.uniform(200, 236), dice.uniform(100, 116)
    low = light(mix(top, low, .7), .3)
    if is_night:
        top, low = mix(top, '#1B2452', .9), mix(low, '#4A4F96', .86)
    content = gradient('sky', top, low, HORIZON) + path(box(0, 0, WIDTH, HEIGHT), 'url(#sky)')
    if is_night:
        content += path(''.join(oval(i * 97 % WIDTH, 30 + i * 53 % 117, .9 + i % 3 * .4) for i in range(64)), '#FFF3D6', .8)
    else:
        corner = lambda degrees: (x + 1100 * math.cos(math.radians(degrees)), y + 1100 * math.sin(math.radians(degrees)))
        content += path(''.join(polygon([(x, y), corner(a), corner(a + 7)]) for a in range(0, 360, 15)), '#FFFFFF', .1)
    content += line(f'M{n(x)} 0V{n(y)}', '#FFFFFF', 1, .6) + path(oval(x, y, 46), '#FFF3D6', .14) + path(oval(x, y, 37), '#FFF3D6', .2)
    content += sheet(f'M{n(x + 6)} {n(y - 24)}a24 24 0 1 0 17 37a21 21 0 0 1-17-37z', '#FFF0C2') if is_night else sheet(oval(x, y, 27), '#FFC95A')
    clouds = ''
    for place in (512 - side * 215, 512 - side * 350, 512 + side * 390):
        clouds += cloud(place + dice.uniform(-24, 24), dice.uniform(88, 116), dice.uniform(.75, 1.1), '#7C83B8' if is_night else '#FFFCF5')
    # By night the land is darker than the sky, or it would seem to bite into the moon. Clouds hang in front of it.
    shades = (mix(top, '#2F3870', .7), mix(top, '#232C5A', .7)) if is_night else (mix(low, dark(top, .2), .35), mix(low, dark(top, .2), .62))
    return content + path(far(dice, 50), shades[0]) + path(near(dice, 32), shades[1]) + clouds
