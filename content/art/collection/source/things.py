"""What stands on the backs and sits on the frames. The large ones are about 50 wide and 60 high, round their middle."""
from paper import *


def cloud(colour=WHITE):
    return path('M-11 4a4 4 0 0 1 0-8a6 6 0 0 1 11-3a5 5 0 0 1 8 3.4a3.8 3.8 0 0 1 2 7.6Z', colour)


def waves(width, y, colour, bottom, step=10):
    crests = f'q{step / 2:g} {step * .55:g} {step} 0' * (width // step)
    return path(f'M{-width / 2:g} {y}{crests}V{bottom - 4}q0 4 -4 4H{4 - width / 2:g}q-4 0 -4-4Z', colour)


def tulip(colour):
    return (line('M0 0V26', dark(GREEN), 1.8) + put(leaf(17, light(GREEN, .25)), 0, 25, turn=-38) + put(leaf(17, light(GREEN, .25)), 0, 25, turn=38)
            + path('M0-19Q7-10 0 0Q-7-10 0-19Z', dark(colour, .3)) + folded('M0 3C9 3 11-7 9.5-16C4-14 1-9 0-5Z', colour))


def moon():
    return path('M7-21A22 22 0 1 0 21 8A17.5 17.5 0 0 1 7-21Z', GOLD) + path('M7-21A22 22 0 0 0-15 16Q-18-8 7-21Z', CREAM)


def balloon(colour=CORAL):
    def gore(w):
        return f'M0-31C{w * .62:g}-31 {w:g}-23 {w:g}-12C{w:g}-1 {w * .45:g} 6 {w * .27:g} 14H0Z'
    return (both(line('M5 14L4 23', CREAM, 1)) + folded(gore(21), colour) + folded(gore(14), CREAM) + folded(gore(6), colour)
            + folded(box(0, 12, 6.5, 3.5), GOLD) + folded('M0 22H6L5 31H0Z', '#C98A4B') + path(box(-7, 21, 14, 2.6, 1), GOLD))


def lighthouse():
    def band(top, bottom, colour):
        return folded(points((0, top), (6 + (top + 12) / 8, top), (6 + (bottom + 12) / 8, bottom), (0, bottom)), colour)
    return (band(-12, 28, WHITE) + band(-5, 3, CORAL) + band(11, 19, CORAL) + folded(box(0, -23, 5, 9), GOLD) + dot(0, -19, 2.4, WHITE)
            + folded('M0-32L8-23H0Z', CORAL) + folded(box(0, -15, 9, 3), CREAM) + path('M-2.5 28V23a2.5 2.5 0 0 1 5 0V28Z', INK))


def horse(saddle=CORAL):
    return (line('M0-17V17', GOLD, 1.5) + path('M-8-2Q-14-3-13 6Q-11 1-8 1Z', GOLD)
            + path('M-9-1Q-8-4-3-3H2L5-10L6-13L8-10L13-6L12-4L8-5L7 1L12 3L11 8L9.5 7.5L10 4.5L5 4H-4L-7 7L-10 11L-11.5 10L-9 5Z', WHITE)
            + path('M5-10L2-3H0Q1-9 5-11Z', GOLD) + path('M-4-3.3H1.5V0a2.7 2.7 0 0 1-5.5 0Z', saddle) + dot(8, -8, .7, INK))


def canopy(w, h, colour=CORAL):
    """Its eaves are at y = 0."""
    stripes, step = '', 2 * w / 7
    for i in range(7):
        x, own = -w + i * step, CREAM if i % 2 else colour
        stripes += path(f'M0 {-h}L{x:.2f} 0a{step / 2:.2f} {step / 2.4:.2f} 0 0 0 {step:.2f} 0Z', dark(own) if i > 3 else own)
    return line(f'M0 {-h}v-8', GOLD, 1.2) + path(f'M0 {-h - 8}l8 2.5-8 2.5Z', GOLD) + stripes


def carousel():
    return (both(line('M19-9V23', CREAM, 2)) + put(horse(), 0, 7, 1.15) + put(canopy(25, 16), 0, -11)
            + folded('M0 23H22L24 29H0Z', GOLD) + dots([(x, 26) for x in (-16, -8, 0, 8, 16)], 1.1, WHITE))


def comet():
    tail = path('M-10-4Q-10-30-6-46Q-2-34 0-54Q3-34 7-44Q11-26 10-4Z', CORAL) + folded('M0 0H7Q7-22 0-42Z', GOLD) + folded('M0 0H3.5Q3-16 0-28Z', CREAM)
    return put(tail + put(star(16, CREAM, waist=.52), turn=-20), -10, 16, turn=34)


def note(colour=GOLD):
    return dot(-2.6, 5, 3, colour) + path('M-.8 5V-8Q1-4 5-3.5Q6.5 0 4 2Q4-1 .6-2V5Z', colour)


def musicbox():
    dancer = (line('M0 0V10M0 1L5 4L0 6', CREAM, 1.5) + line('M0-9C-7-11-6-18-2-20M0-9C7-11 6-18 2-20', CREAM, 1.2) + dot(0, -13.5, 2.7, CREAM)
              + folded('M0-10H2.4L1.6-4Q8-3 10 1Q5 3 0 2.5Z', PINK))
    return (folded('M0-27C12-27 18-20 18-12V10H0Z', GOLD) + path('M-15 10V-12C-15-19-10-24 0-24S15-19 15-12V10Z', '#5B2A55') + put(dancer, 0, -1)
            + line('M20 18H25V13H27', GOLD, 1.6) + folded(box(0, 10, 20, 16), CREAM) + folded(box(0, 9, 22, 3.5), GOLD)
            + folded(box(0, 24, 22, 3), GOLD) + dots([(-16, 28), (16, 28)], 2.2, AMBER) + path('M0 22L-4 17.5a2.2 2.2 0 0 1 4-1.5a2.2 2.2 0 0 1 4 1.5Z', CORAL))


def fir(colour=GREEN):
    return path(box(-1.3, 8, 2.6, 5), WOOD) + folded('M0-14L5.5-6H3L8 1.5H5L10.5 9H0Z', colour)


def snowman():
    return (put(ball(8, WHITE), 0, 6) + put(ball(5.5, WHITE), 0, -5) + path(box(-5, -1.5, 10, 2.6, 1) + box(1.5, 1.1, 2.6, 5), CORAL)
            + path(box(-6, -10.5, 12, 1.8) + box(-3.6, -16, 7.2, 5.5), INK) + dots([(-2, -6.5), (2, -6.5), (-1, 5), (-1, 9)], .8, INK)
            + path('M0-5.4l5.5 1.2-5.5.9Z', AMBER))


def snowflake(r, colour=WHITE):
    return around(line(f'M0 0V{-r}M{-r * .26:g} {-r * .82:g}L0 {-r * .55:g}L{r * .26:g} {-r * .82:g}', colour, round(r / 6, 2)), 6)


def snowglobe():
    inside = (dot(0, 0, 23, CREAM) + ball(21, '#9CCFE6') + path('M-19 9Q-8 4 0 8T19.5 8A21 21 0 0 1-19 9Z', WHITE) + put(fir('#2F8A5B'), -7, -2)
              + put(snowman(), 9, 4, .62) + dots([(-15, -6), (2, -15), (10, -12), (15, -4), (2, -7), (-12, -13)], 1.1, WHITE))
    return put(inside, 0, -6) + folded('M0 15H15L20 28H0Z', CORAL) + folded(box(0, 13.5, 16, 3.5), GOLD) + folded(box(0, 26, 21, 3.5), GOLD)


def rose(r, colour=CREAM):
    return put(star(r * .68, GOLD, 4, .36), turn=45) + star(r, colour, 4, .28)


def compass():
    needle = folded('M0-18L4 0H0Z', CORAL) + folded('M0 18L4 0H0Z', INK)
    return (line(circle(4.5, 0, -28), GOLD, 2) + path(box(-3, -25, 6, 5), AMBER)
            + put(ball(24, GOLD) + dot(0, 0, 20, CREAM) + around(line('M0-18V-16', WOOD, 1), 16) + star(15, '#D9B983', 4, .3) + put(needle, turn=32)
                  + dot(0, 0, 2.4, GOLD), 0, 2))


def lantern(colour=CORAL):
    def rib(w):
        return f'M0-18H{w * .4:g}C{w * 1.2:g}-14 {w * 1.2:g} 10 {w * .4:g} 14H0Z'
    return (line('M0-32V24', GOLD, 1.3) + folded(rib(21), colour) + folded(rib(14.5), mix(colour, GOLD, .5)) + folded(rib(7), light(GOLD, .45))
            + folded(box(0, -22, 9, 4.5), GOLD) + folded(box(0, 13.5, 9, 4), GOLD) + folded('M0 22H1.8L4 34H0Z', colour) + dot(0, 22, 2.3, GOLD))
