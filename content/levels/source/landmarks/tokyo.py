"""Pagoda in Blossom: one week in spring, from the first bud to the petals on the water."""
from figures import *
from marks import *


def roof(n, x, y, way='edges'):
    """Eaves that turn up at their ends."""
    return arc(n, (n - 1) * 0.6, -0.02 * n, x=x, y=y, way=way, follow=1.5)


def buds():
    twig = wave(13, 7.6, 0.5, 1, y=0.1, way='odd', follow=0.5).mark(1, 4, **SPOTLIGHT)
    bud = one(0, 0, 20) + one(0.2, 0.15, -25)
    return bud.move(-3.3, 1.0) + bud.move(-1.0, -0.75) + bud.move(1.2, 0.75) + bud.move(3.6, -0.75) + twig.mark(-1, **SPOTLIGHT).mark(-4, **FLIPPING) + one(-4.2, -0.85)


def stone_lanterns():
    lantern = one(0, -0.85, 90) + one(0, -0.3) + one(-0.4, 0.45, -60).both() + one(0, 0.85)
    path = row(4, 1.0, y=-0.99, turn=90, way='edges')
    return path + lantern.move(-3.5).mark(-1, **SPOTLIGHT) + lantern.move(3.5).mark(1, **SPOTLIGHT) + lantern.move(-1.7, 0.38).mark(-1, **SUIT) + lantern.move(1.7, 0.38)


def picnic():
    """A cloth, a box, and one tree over all of it."""
    tree = column(3, 0.5, x=-3.3, y=-0.35, way='down') + along(curve((-4.2, 0.6), (-3.0, 1.15), (-1.0, 1.2), (1.0, 1.0)), 10, way=3, follow=0.5).mark(0, -1, **SPOTLIGHT)
    cloth = row(6, 0.62, x=1.5, y=-0.85, way='odd').mark(1, **SPOTLIGHT) + row(6, 0.62, x=1.5, y=-0.35, way='odd')
    return tree + cloth + one(1.5, 0.15).mark(**BOX)


def incense():
    burner = arc(7, 3.2, -0.45, y=-0.3, way='odd').mark(0, **SPOTLIGHT)
    smoke = stairs(3, 0.45, 0.3, x=0.9, y=0.9, turn=-25)
    visitor = column(3, 0.6, x=-3.6, y=-0.25, way='down') + one(-2.95, 0.0, -50)
    return burner + smoke.both().mark(-1, **CLOUD) + visitor.both().mark(2, **SPOTLIGHT)


def red_bridge():
    deck = arc(13, 7.2, 1.0, y=-0.7, way='odd', follow=0.9).mark(0, 3, 6, **SPOTLIGHT)
    rail = arc(5, 4.4, 0.35, y=0.88, follow=1.0)
    return rail + deck + row(3, 0.6, y=-0.85, way='middle') + one(-4.2, 1.2).mark(**STORM) + one(4.2, 1.2)


def wish_boards():
    board = one(-0.25, 0, -15).both() + one(0, -0.2)
    rack = row(12, 0.62, y=1.24, way='middle').mark(0, **SPOTLIGHT)
    return rack + board.move(-3.0, 0.5).both() + board.move(-1.5, -0.6).both().mark(-1, **FLIPPING) + board.move(0, 0.5).mark(-1, **SPOTLIGHT)


def great_lantern():
    lantern = row(3, 0.62, y=1.1, way='middle') + row(5, 0.6, y=0.35, way='even') + row(3, 0.62, y=-0.45, way='even').mark(0, **SPOTLIGHT)
    post = column(4, 0.66, x=-2.6, y=0.2, way='edges').mark(0, **SPOTLIGHT)
    god = column(2, 0.55, x=-3.9, y=-0.55, way='down')
    return lantern + post.both() + god.both().mark(-1, **FLIPPING)


def blossom():
    flower = rosette(5, 0.7, way='odd').mark(0, **FLOWER) + one(0, 0)
    return flower.move(-2.5, 0.35).mark(-1, **SPOTLIGHT) + flower.move(0, -0.05) + flower.move(2.5, 0.35).mark(1, **SPOTLIGHT) + row(2, 0.4, x=-4.1, y=-0.85).both() + one(-4.3, 1.24).mark(**VINE) + one(4.3, 1.24)


def lowest_roof():
    eaves = roof(13, 0, 0.95, 'odd').mark(0, 5, **SPOTLIGHT)
    pillar = column(2, 0.6, y=-0.4)
    return pillar.back().move(-2.6).both() + pillar.back().move(-0.9).both() + eaves + one(0, -0.85).mark(**FLIPPING) + one(-4.1, -0.85).mark(**SPOTLIGHT) + one(4.1, -0.85)


def bell_tower():
    bell = row(2, 0.5, x=1.2, y=0.45) + row(3, 0.5, x=1.2, y=-0.3, way='even').mark(0, **SPOTLIGHT)
    beam = row(4, 0.62, x=-2.0, y=-0.2, way='odd').mark(-1, **CALENDAR)
    return roof(11, 0, 1.24, 'middle').mark(0, **SPOTLIGHT) + bell + beam + column(3, 0.6, x=3.3, y=-0.2).mark(-1, **SPOTLIGHT) + column(2, 0.5, x=-4.1, y=-0.6)


def pilgrims_book():
    folds = Figure(Card((i - 5.5) * 0.6, 0.35 + (0.15 if i % 2 else -0.15), 8 if i % 2 else -8) for i in order(12, 'odd'))
    brush = row(6, 0.62, y=-0.85, way='up')
    return folds.mark(1, **stamp('Orange')).mark(4, **stamp('Violet')).mark(0, 2, -1, **SPOTLIGHT) + brush + one(-4.3, 1.24).mark(**passport('Orange')) + one(4.3, 1.24).mark(**passport('Violet'))


def koi():
    """A single one, old and large."""
    tail = one(2.65, 0.65, -50) + one(2.65, -0.25, 50) + one(3.3, 1.1, -50) + one(3.3, -0.7, 50)
    body = one(1.95, 0.2)
    for x, count, step in ((1.3, 2, 0.4), (0.6, 2, 0.7), (-0.1, 3, 0.65), (-0.8, 3, 0.75), (-1.5, 3, 0.75), (-2.2, 2, 0.75), (-2.9, 2, 0.4)):
        body += column(count, step, x=x, y=0.2, way='down')
    return tail + body.mark(0, 5, 11, **SPOTLIGHT).mark(15, **CYCLING)


def petals_fall():
    gust = wave(12, 6.8, 0.7, 1, y=0.8, way=3, follow=0.5).mark(-1, **WINDY).mark(0, **SPOTLIGHT)
    drift = wave(11, 6.2, 0.2, 2, y=-0.75, way=3, follow=0.5).mark(1, **SPOTLIGHT).mark(-1, **FLIPPING)
    return gust + drift


def finial():
    rings = column(4, 0.55, y=0.35, way='down', turn=90) + one(0, 1.24).mark(**CYCLING)
    eave = stairs(6, 0.6, 0.1, x=-2.3, y=-0.6, way=3, turn=8).mark(0, **SPOTLIGHT)
    sprig = row(3, 0.55, x=-2.8, y=1.1, way='middle')
    return rings + eave.both() + sprig.both().mark(0, **stamp('Blue')) + one(4.3, 1.24).mark(**passport('Blue'))


def full_bloom():
    """One crown that fills the sky."""
    trunk = column(2, 0.45, x=-0.35, y=-0.6, way='down').both()
    crown = row(12, 0.66, y=0.1, way='odd').mark(0, 5, **SPOTLIGHT) + row(10, 0.66, y=0.62, way='odd').mark(2, **SPOTLIGHT) + row(7, 0.66, y=1.14, way=3).mark(-1, **FLIPPING)
    return trunk + crown + one(-2.4, -0.85, 20) + one(2.6, -0.85).mark(**CLOUD)


LEVELS = {
    1: ('The First Buds', buds),
    2: ('Stone Lanterns', stone_lanterns),
    3: ('Picnic under the Blossom', picnic),
    4: ('Incense for Luck', incense),
    5: ('The Red Bridge', red_bridge),
    6: ('Wishes on Wood', wish_boards),
    7: ('The Great Lantern', great_lantern),
    8: ('Five Petals', blossom),
    9: ('The Lowest Roof', lowest_roof),
    10: ('A Hundred and Eight Strokes', bell_tower),
    11: ("The Pilgrim's Folding Book", pilgrims_book),
    12: ('Koi', koi),
    13: ('Petals on the River', petals_fall),
    14: ('Nine Rings', finial),
    15: ('In Full Bloom', full_bloom),
}
