"""The Endless Spires: a church that has been growing for more than a hundred years, as a forest does."""
from figures import *
from marks import *


def spire(x, n):
    """It narrows to one card, which is its last."""
    return row(2, 0.4, x=x, y=-0.85) + column(n, 0.52, x=x, y=-0.3 + (n - 1) * 0.26, way='down')


def first_spires():
    return spire(-2.7, 3).mark(0, **FLOWER).mark(-1, **FLIPPING).both() + spire(-0.9, 4).mark(0, **FLOWER).mark(-1, **FLIPPING) + spire(0.9, 4) + one(-4.2, -0.85).mark(**VINE) + one(4.2, -0.85)


def portals():
    lintel = row(11, 0.62, y=1.24, way='middle')
    portal = arc(5, 1.7, -0.9, y=0.55, way='middle', follow=0.3)
    return lintel + portal.move(-2.5, -0.2).mark(-1, **FLIPPING).both() + portal.move(0, 0.0) + one(-4.2, -0.8).both() + one(0, -0.85).mark(**CLOUD)


def stone_forest():
    tree = column(2, 0.55, y=-0.55, way='down') + one(-0.35, 0.4, 30).both() + one(-0.7, 1.05, 35).both()
    return tree.move(-3.0).mark(-1, **FLIPPING).both() + tree.mark(-1, **FLIPPING) + column(2, 0.4, x=-1.5, y=-0.65).both()


def fruit_tops():
    basket = one(0, -0.8) + one(-0.35, -0.25, 25).both() + row(2, 0.6, y=0.4) + one(0, 0.95)
    return basket.move(-3.4, 0.0).mark(-1, **FLIPPING).both() + basket.move(-1.3, 0.25).both() + one(0, -0.85).mark(**BOX) + one(0, 1.24)


def turtle():
    def shell(t):
        a, r = 2 * math.pi * 1.4 * t, 1 - 0.68 * t
        return 3.4 * r * math.sin(a - 2.2), 0.2 + 1.15 * r * math.cos(a - 2.2)
    return along(shell, 26, way=4, follow=0.1).mark(-1, -3, -5, **FLIPPING) + one(4.3, -0.85).mark(**BAGGAGE)


def cranes():
    crane = column(4, 0.62, x=-3.3, y=0.1, way='down').mark(1, **FLIPPING) + row(4, 0.8, x=-2.6, y=1.35, turn=90, way='down').without(0) + one(-1.3, 0.7)
    return crane.both() + spire(0, 3).mark(-1, **CLOCK) + row(2, 0.55, x=-1.75, y=-0.85).both()


def statues():
    statue = one(0, -0.8) + one(0, -0.1) + one(-0.2, 0.55, -20).both() + one(0, 1.1)
    return statue.move(-3.6, -0.05).mark(-1, **FLIPPING).both() + statue.move(-1.8, 0.05).both() + statue.move(0, 0.14).mark(1, **CLOCK).mark(-1, **FLIPPING) + one(-0.9, -0.85).both()


def ivy_doors():
    door = pyramid(3, 3, step=0.6, drop=0.7, y=-0.45, way='middle').mark(0, **FLOWER) + one(-0.5, 0.65, -40).both() + one(0, 1.05).mark(**FLIPPING)
    return door.move(-2.3).both() + column(3, 0.6, y=-0.2).mark(0, **FLOWER) + one(0, 1.24, 90) + one(-4.3, 0.2).mark(**VINE) + one(4.3, 0.2)


def bridge():
    foot = row(2, 1.0, y=-0.85) + arc(3, 1.1, 0.2, y=-0.5, way='middle').mark(0, **FLOWER) + one(-1.2, -0.45, 45)
    tower = column(3, 0.5, y=0.7, way='down').mark(-1, **FLIPPING)
    return (foot + tower).move(-2.3).both() + arc(5, 2.4, 0.2, y=1.0, way='middle').mark(0, **FLOWER) + one(0, -0.8).mark(**FLIPPING) + one(4.3, 1.24).mark(**VINE)


def cypress_doves():
    tree = pyramid(5, 4, 3, 2, step=0.55, drop=-0.58, y=0.05, way='edges').mark(0, 1, 2, **FLOWER) + one(0, 1.24)
    dove = one(-0.35, 0, 55) + one(0.35, 0, -55) + one(0, -0.1)
    return tree + dove.move(-2.5, 0.9).mark(-1, **FLIPPING).both() + dove.move(-3.3, -0.6).mark(-1, **FLIPPING) + dove.move(3.3, -0.6) + one(4.3, 1.24).mark(**VINE)


def crane():
    """It has stood there so long that ivy grows on it."""
    mast = column(2, 0.6, x=1.5, y=0.4, way='down') + row(5, 0.62, x=1.5, y=-0.85, way='odd').mark(-1, **FLIPPING)
    jib = row(7, 0.9, x=-0.3, y=1.36, turn=90) + column(2, 0.5, x=3.4, y=0.75).mark(-1, **FLIPPING)
    load = column(2, 0.5, x=-2.6, y=0.7).mark(0, **FLOWER) + row(3, 0.62, x=-2.6, y=-0.2).mark(0, 1, 2, **FLOWER)
    return mast + jib + load + one(-2.6, -0.85, 90).mark(**FLIPPING) + one(0.4, 0.2).mark(**VINE) + one(2.5, 0.2).mark(**VINE)


def bone_portico():
    roof = along([(-2.7, 0.6), (0, 1.24), (2.7, 0.6)], 11, way='middle', follow=0.8).mark(-1, **SUIT)
    bones = stairs(3, 0.3, 0.5, x=-3.5, y=-0.3, turn=-30, way='down').mark(-1, **FLIPPING) + stairs(3, 0.2, 0.5, x=-1.9, y=-0.25, turn=-20, way='down')
    return roof + bones.both() + column(2, 0.55, y=-0.55).mark(1, **FLIPPING)


def star():
    points = rosette(8, 0.85, y=0.25, way='odd').mark(0, **stamp('Blue')) + one(0, 0.25).mark(**COLOR)
    return points + spire(-2.4, 3).both() + spire(-3.8, 1).mark(-1, **FLIPPING).both() + one(-4.2, 1.24).mark(**passport('Blue')) + one(4.2, 1.24)


def nearly_done():
    scaffold = row(4, 0.8, x=2.7, y=-0.99, turn=90) + row(2, 1.9, x=2.7, y=-0.35) + row(3, 0.8, x=2.7, y=0.3, turn=90) + row(2, 1.3, x=2.7, y=0.95).mark(**FLIPPING)
    return spire(-3.7, 4) + spire(-2.3, 4).mark(2, **CLOCK) + spire(-0.9, 2).mark(-1, **COLOR) + scaffold + one(0.3, -0.85) + one(0.0, 1.2, 20)


def basilica():
    nave = row(12, 0.62, y=-0.85, way='edges')
    def tower(x, n):
        return column(n, 0.48, x=x, y=-0.25 + (n - 1) * 0.24, way='down')
    return nave + (tower(-3.4, 2).mark(-1, **FLIPPING) + tower(-2.3, 3) + tower(-1.2, 3)).both().mark(-1, **OIL).mark(-2, **FLIPPING) + tower(0, 4).mark(-1, **SUIT)


LEVELS = {
    1: ('The First Four', first_spires),
    2: ('Three Portals', portals),
    3: ('A Forest of Stone', stone_forest),
    4: ('Fruit on the Gables', fruit_tops),
    5: ('The Turtle under the Pillar', turtle),
    6: ('The Cranes Belong to It', cranes),
    7: ('Statues in a Row', statues),
    8: ('Doors of Bronze Ivy', ivy_doors),
    9: ('A Bridge between Towers', bridge),
    10: ('Doves in the Cypress', cypress_doves),
    11: ('The Crane Has Ivy', crane),
    12: ('The Leaning Porch', bone_portico),
    13: ('A Star on Top', star),
    14: ('Nearly Done', nearly_done),
    15: ('Finished, Some Day', basilica),
}
