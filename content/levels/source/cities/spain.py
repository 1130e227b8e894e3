"""Spain, from the first swallows to the great flamenco: ten levels by day, thirty at night, for nobody eats before ten."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def swallows():
    swallow = one(-0.35, -0.2, 55).both() + one(0, 0.25)
    return swallow.move(-3.5, 0.85).both() + swallow.move(-1.75, -0.5).both() + swallow.move(0, 0.85) + one(-3.7, -0.85).both()


def orange_trees():
    tree = column(2, 0.45, y=-0.62, way='down') + one(-0.5, 0.45, 30).both() + one(0, 1.05, 90) + row(2, 0.8, y=0.7)
    return tree.move(-2.8).both() + tree


def patio():
    pot = one(0, 0.35).mark(**FLOWER) + one(-0.22, -0.25, 12).both() + one(0, -0.6)
    return pot.move(-2.8, 0.6).both() + pot.move(-0.95, -0.1).both() + one(-4.25, -0.85).both().mark(**VINE)


def fans():
    fan_open = fan(7, 140, 1.35, y=-0.35, way='odd') + one(0, -0.35)
    return fan_open.move(-2.3).mark(5, **FLIPPING).both()


def tortilla():
    pan = arc(7, 3.6, -0.35, x=-0.6, y=-0.45, way='odd') + row(3, 0.75, x=2.6, y=-0.25, turn=80)
    flying = arc(5, 2.4, 0.25, x=-0.6, y=0.9, way='even').mark(2, 3, 4, **FLIPPING)
    return pan + flying + one(-3.9, -0.8) + one(3.6, 1.1, 15)


def hams():
    rail = arc(7, 6.0, -0.2, y=1.35, turn=90, way='middle')
    ham = one(-0.45, 0, 45).both() + one(0, -0.5, 45) + one(0, 0.45) + one(0, -0.05).mark(**BOX)
    return rail + ham.move(-2.7, 0.1).both() + ham.move(0, -0.1)


def easels():
    easel = one(0, 1.05) + one(-0.42, 0.45, -28).both() + one(-0.62, -0.25, -28).both().mark(**FLIPPING)
    return easel.move(-2.6, -0.1).both() + column(3, 0.55, y=0.3) + one(-4.2, 1.2).both() + one(0, -0.85)


def siesta():
    sleeper = row(5, 0.62, x=0.2, y=-0.15, turn=20, way='odd') + disc(-1.75, 0.25, 2)
    lounger = row(6, 0.62, x=0.2, y=-0.8, way='edges')
    shade = column(3, 0.6, x=3.4, y=-0.2) + one(2.8, 1.05, -65) + one(4.0, 1.05, 65) + one(3.4, 1.2)
    return lounger + sleeper + shade + one(-3.0, 0.7, 10) + one(-3.9, 1.15, 20)


def lizard():
    body = wave(9, 4.8, 0.5, 1, y=0.2, way='odd', follow=0.6).mark(5, 6, 8, **FLIPPING)
    feet = one(-1.2, 1.2, 30) + one(-1.3, -0.5, -30) + one(1.3, 0.85, -30) + one(1.2, -0.75, 30)
    return one(-3.0, -0.1, -60) + one(-3.7, -0.4, -80) + feet + body + one(3.05, 0.4, -50) + one(3.6, 0.6, -25)


def paella():
    pan = ring(19, 5.4, 1.95, y=0.2, way=4, follow=0.0)
    handle = one(-3.4, 0.65, -50) + one(-3.4, -0.25, 50)
    return handle.both() + pan


# ---------------------------------------------------------------- the night

def guitar():
    body = ring(8, 1.7, 1.9, x=-3.0, y=0.2, way=4, follow=0.0) + ring(6, 1.2, 1.3, x=-1.35, y=0.2, way=3, follow=0.0).without(2)
    neck = row(5, 0.62, x=1.1, y=0.2, way='odd') + row(2, 0.55, x=3.3, y=0.2, turn=90)
    return body + neck + row(2, 0.8, x=3.4, y=0.9) + row(2, 0.8, x=3.4, y=-0.5)


def fruit_stalls():
    heap = row(3, 0.6, y=-0.55, way='middle') + row(2, 0.7, y=0.25) + one(0, 0.9)
    return heap.move(-2.9, 0.2).mark(0, 1, **FLOWER).both() + heap.move(0, 0.2).mark(2, **FLOWER) + one(-4.3, -0.85).both().mark(**VINE) + one(-4.3, 1.24).mark(**VINE)


def carnations():
    pot = one(0, -0.85).mark(**FLOWER) + one(-0.3, -0.25, 30).both() + one(0, 0.25)
    return (pot.move(-2.9) + pot.move(-1.0, 0.5)).both().mark(2, 3, **FLOWER) + row(4, 0.6, y=-0.85, turn=90).without(0, 3) + row(2, 8.6, y=1.24).mark(**VINE) + row(2, 8.6, y=-0.85).mark(**VINE)


def sunflowers():
    head = rosette(6, 0.55, y=0.55, way='odd') + one(0, 0.55)
    plant = one(0, -0.85) + one(0.6, -0.65, -50) + head
    return plant.turn(12).move(-3.1, -0.05).mark(-1, **FLIPPING).both() + plant.move(0, 0.1) + one(-1.45, -0.85).both()


def giants():
    mill = row(2, 0.55, y=-0.85) + rosette(4, 0.66, y=0.45, start=0.2, way='up') + one(0, 0.45).mark(**FLIPPING)
    knight = row(2, 0.8, x=-3.6, y=-0.85) + row(3, 0.5, x=-3.6, y=-0.25, way='middle') + one(-3.7, 0.5) + one(-2.9, 0.75, -70) + one(-3.7, 1.2)
    return knight + mill.move(-1.1, 0.0) + mill.move(1.2, 0.15) + mill.move(3.45, 0.0)


def old_bridge():
    arch = fan(7, 140, 1.3, y=-0.55, way='middle').mark(0, **stamp('Blue')).mark(2, **stamp('Orange')) + one(0, -0.6)
    road = stairs(5, 0.55, 0.12, x=-3.0, y=-0.6, way='down')
    books = one(-3.8, 1.24).mark(**passport('Blue')) + one(-2.6, 1.24).mark(**passport('Orange'))
    return road.both() + arch + books.both()


def galleon():
    gold = row(3, 0.76, y=-0.85).mark(**GOLD)
    hull = arc(9, 4.8, -0.3, y=-0.25, way='middle').mark(0, 1, 2, **FLOWER) + one(-2.9, 0.25) + one(-3.0, 0.85) + one(3.0, 0.15, -50)
    sail = row(2, 0.55, y=0.6) + one(0, 1.2).mark(**FLIPPING)
    return gold + hull + sail.move(-1.6) + sail + sail.move(1.6) + one(4.25, 1.2).mark(**VINE)


def churros():
    churro = column(3, 0.7, y=0.3, way='down')
    cup = row(3, 0.55, y=-0.8, way='edges') + row(2, 0.6, y=-0.15) + one(1.15, -0.4, -15) + one(0.15, 0.65, -25)
    return churro.turn(25, 0, -0.6).move(-3.0) + churro.turn(8, 0, -0.6).move(-2.3) + churro.turn(-8, 0, -0.6).move(-1.7) + churro.turn(-25, 0, -0.6).move(-1.0) + cup.move(2.3) + one(4.1, 1.1, 10)


def human_tower():
    tower = pyramid(6, 5, 3, 2, step=0.62, drop=-0.66, y=0.15, way='odd')
    return tower + one(-3.7, -0.85).both().mark(**FLIPPING) + one(0, 1.24).mark(**FLIPPING) + one(-3.2, 1.0, 25).both()


def balcony():
    rail = row(10, 0.62, y=-0.85, way='edges').mark(0, 1, 2, 3, **FLOWER)
    guest = one(-0.5, 0.45, 12).both() + one(-0.35, 0.9, -40).both() + one(0, 1.24)
    return rail + guest.move(-2.1).mark(0, **FLOWER).both() + guest + column(2, 2.0, x=-4.3, y=0.2).mark(**VINE).both()


def aqueduct():
    channel = row(13, 0.64, y=1.24, way='middle')
    pier = one(0, 0.55, 45) + column(2, 0.6, y=-0.5)
    return channel.mark(-1, **OIL) + pier.move(-3.6).mark(-1, **FLIPPING).both() + pier.move(-1.8).both() + pier.mark(-1, **FLIPPING)


def bull():
    body = pyramid(6, 5, step=0.6, drop=0.6, x=-1.0, y=0.3, way='edges')
    legs = row(2, 2.2, x=-1.0, y=-0.85)
    head = one(1.15, 1.05, 55) + one(2.45, 1.05, -55) + row(2, 0.5, x=1.8, y=0.45) + one(1.8, -0.15)
    return legs + one(-3.1, 0.35, -35) + one(-3.45, -0.25) + body + head + one(3.9, -0.85) + one(-4.1, 1.2)


def shells():
    def shell(x, y):
        return one(x, y + 0.4).mark(**GOLD) + one(x - 0.6, y + 0.1, 25).both(x) + one(x - 0.28, y - 0.35, 12).both(x) + one(x, y - 0.8).mark(**FLIPPING)
    return shell(-3.0, 0.0).both() + shell(0, 0.8) + row(3, 0.6, y=-0.99, turn=90, way='middle')


def twelve_grapes():
    bunch = one(-0.4, 0.85, 50).both() + pyramid(3, 2, 1, step=0.6, drop=0.5, y=-0.3).mark(-1, **CALENDAR)
    return (bunch.move(-3.3).both() + bunch.move(-1.1, 0.3).both()).riddle()


def sierra():
    ridge = along([(-4.1, -0.2), (-2.7, 0.9), (-1.6, 0.3), (0.2, 1.2), (1.7, 0.3), (2.8, 0.8), (4.1, -0.2)], 17, way=4, follow=0.4).mark(-1, -2, -3, -4, **OIL)
    village = row(7, 0.62, y=-0.85, way=3)
    return village + ridge


def moustache():
    side = along(curve((-0.35, -0.3), (-1.5, -0.65), (-2.8, -0.3), (-3.4, 0.5), (-3.3, 1.2)), 8, way=4, follow=0.3)
    return side.both() + row(2, 2.0, y=1.1, turn=90) + row(2, 2.0, y=1.1) + one(0, 0.45, 45)


def tiles():
    def tile(x):
        return one(x - 0.85, 0.2).both(x) + one(x - 0.5, 0.85, 45).both(x) + one(x - 0.5, -0.45, 45).both(x) + one(x, 0.2).mark(**FLIPPING)
    return tile(-3.0) + tile(0) + tile(3.0) + one(-1.5, 1.24).both()


def rose():
    """He left it on her balcony."""
    stem = along([(-1.5, 0.1), (2.6, -0.8)], 5, turn=90, way='down')
    leaf = one(0.9, 0.25, -35).mark(**FLIPPING) + one(-0.2, -0.75, 55)
    bud = ring(9, 2.2, 1.9, x=-2.7, y=0.3, way=3).mark(0, 1, 2, **FLOWER) + rosette(5, 0.3, x=-2.7, y=0.3, way='odd').mark(-1, **FLIPPING)
    return stem + leaf + bud + one(3.4, 0.6).mark(**VINE) + one(2.4, 0.6).mark(**FLIPPING)


def fair_lights():
    return wave(19, 8.2, 1.3, 2, y=0.2, start=0.25, way=3, follow=0.4)


def snails():
    """Three, and they are in no hurry."""
    snail = ring(8, 2.1, 1.35, y=0.25, way=3, follow=0.6) + one(0, 0.25)
    return (snail.turn(16).move(-3.0, -0.05).mark(-1, **CLOCK) + snail.turn(-12).move(0, 0.05).mark(-1, -2, **CLOCK) + snail.turn(-24).move(3.0, -0.05).mark(-1, **CLOCK))


def swords():
    gold = one(-3.7, -0.75, -60).both().mark(**GOLD)
    blade = stairs(9, 0.72, 0.22, x=-0.1, y=0.3, turn=-55)
    guard = one(-3.05, -0.1, 15) + one(-2.8, -0.8, 15).mark(**FLIPPING)
    return gold + blade.both() + guard.both() + one(0, 0.9).mark(**CLOUD) + one(-4.2, 0.7).mark(**OIL) + one(4.2, 0.7)


def basket_and_flowers():
    blossom = rosette(5, 0.5, way='up') + one(0, 0)
    basket = row(5, 0.6, y=-0.8, way='edges').mark(0, **CLOCK) + one(0, -0.15).mark(**BOX)
    return blossom.move(-3.3, 0.55).mark(-1, **FLIPPING).both() + basket + arc(5, 2.4, 0.25, y=0.95, way='middle')


def storks():
    nest = arc(5, 2.0, -0.25, y=-0.55, way='middle')
    stork = one(-0.3, 0.15, -70) + one(0.3, 0.55, -8) + one(0.4, 1.15) + one(0.95, 1.0, 55).mark(**FLIPPING)
    return (stork + nest).move(-2.2).both() + column(3, 0.55, x=-4.2, y=-0.3, way='down').both()


def rose_arch():
    top = fan(5, 70, 1.2, y=0.0, way='middle').mark(0, 1, **FLOWER)
    side = along(curve((-1.4, 0.6), (-2.2, 0.1), (-2.6, -0.6), (-3.2, -0.8)), 5, way='up', follow=0.4).mark(0, 2, **FLOWER)
    return side.both() + top + column(2, 0.5, y=-0.45) + column(2, 2.0, x=-4.3, y=0.2).mark(**VINE).both()


def striped_arches():
    def arch(x):
        return one(x - 0.85, -0.75).both(x) + one(x - 0.95, 0.0, 20).both(x) + one(x - 0.58, 0.65, -45).both(x) + one(x, 1.0).mark(**COLOR)
    return arch(-2.9) + arch(0).move(0, 0.2) + arch(2.9) + one(-2.9, -0.6).both().mark(**OIL) + column(2, 0.4, y=-0.65)


def lion_fountain():
    gold = row(2, 0.74, y=0.35).mark(**GOLD)
    basin = arc(9, 4.8, -0.3, y=0.2, way='middle').mark(0, 1, 2, **FLOWER)
    lion = one(0, -0.85) + one(-0.4, -0.5, 20)
    jet = one(-0.55, 1.05, 35).both() + one(0, 1.24).mark(**WINDY)
    return gold + basin + lion.move(-2.6).mark(-1, **FLIPPING).both() + lion.move(-0.9).both() + jet + one(-4.2, 1.2).mark(**VINE) + one(4.2, 1.2)


def dominoes():
    tiles = one(-1.05, 0) + row(2, 0.6, x=-0.15, turn=60) + one(0.85, 0, 45)
    return tiles.move(-3.0, 0.9) + tiles.move(0, 0.9) + tiles.move(3.0, 0.9) + tiles.mirror().move(-1.5, -0.55) + tiles.mirror().move(1.5, -0.55)


def flamenco():
    """Her skirt is one large fan."""
    hem = fan(11, 150, 1.5, way='odd').flip().stretch(2.0, 1.0).move(0, 0.7).mark(0, 2, 4, **FLOWER)
    skirt = fan(7, 120, 0.85, way='odd').flip().stretch(1.9, 1.0).move(0, 0.6).mark(-1, -3, **FLIPPING)
    arms = one(-0.75, 1.05, 35).both()
    return hem + skirt + arms + one(0, 0.7) + one(0, 1.2).mark(**OIL) + one(-4.2, 1.2).mark(**VINE)


LEVELS = {
    1: ('Swallows over the Lane', swallows),
    2: ('Orange Trees', orange_trees),
    3: ('Pots on the Patio', patio),
    4: ('Open, Shut, Open', fans),
    5: ('Turn the Tortilla', tortilla),
    6: ('Three Hams', hams),
    7: ('Two Easels', easels),
    8: ('Siesta', siesta),
    9: ('The Mosaic Lizard', lizard),
    10: ('Paella for Twelve', paella),
    11: ('The Guitar Is Tuned', guitar),
    12: ('Fruit for Everybody', fruit_stalls),
    14: ('Carnations in Pots', carnations),
    15: ('The Sunflowers Turn Back', sunflowers),
    16: ('They Might Be Windmills', giants),
    17: ("The Bridge on the Pilgrims' Way", old_bridge),
    18: ('The Galleon Comes Home', galleon),
    19: ('Churros at Three', churros),
    20: ('A Tower of People', human_tower),
    21: ('Everybody on the Balcony', balcony),
    22: ('No Mortar', aqueduct),
    23: ('The Bull Prefers Flowers', bull),
    24: ("The Pilgrims' Shells", shells),
    25: ('A Grape for Every Stroke', twelve_grapes),
    26: ('Snow above the Palms', sierra),
    27: ('A Famous Moustache', moustache),
    28: ('Painted Tiles', tiles),
    30: ('A Rose on Her Balcony', rose),
    31: ('Lights over the Fair', fair_lights),
    32: ('Snails for Supper', snails),
    33: ('Steel from Toledo', swords),
    34: ('A Basket between Flowers', basket_and_flowers),
    35: ('Storks on the Belfry', storks),
    36: ('The Rose Arch', rose_arch),
    37: ('Red and White Arches', striped_arches),
    38: ('The Fountain of Lions', lion_fountain),
    39: ('Dominoes until the Siesta Ends', dominoes),
    40: ('Flamenco', flamenco),
}
