"""Quebec, from maple leaves to the palace of ice: ten levels in autumn by day, thirty winter nights. Old obstacles come back."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def maple_leaves():
    leaf = one(0, -0.7) + one(-0.65, -0.1, 70).both() + one(-0.45, 0.45, 35).both() + one(0, 0.75) + one(0, 0.05)
    return leaf.turn(14).move(-2.9, 0.0).both() + leaf.move(0, 0.4) + one(-1.45, -0.85).both()


def geese():
    bird = one(-0.42, 0.1, 62).both() + one(0, 0)
    return bird.move(3.2, 0.2) + bird.move(1.4, 0.75) + bird.move(1.4, -0.35) + bird.move(-0.4, 1.15) + bird.move(-0.4, -0.8) + bird.move(-2.2, 1.15) + bird.move(-2.2, -0.8)


def border_post():
    """The barrier goes up for a small car with two passports."""
    booth = row(2, 0.62, x=-3.7, y=-0.85).mark(0, **stamp('Blue')) + row(2, 0.62, x=-3.7, y=-0.2).mark(1, **stamp('Green')) + one(-3.7, 0.5, 90)
    barrier = along([(-2.6, -0.5), (0.6, 1.15)], 5, way='odd', turn=90)
    car = disc(1.8, -0.74, 2, 45) + disc(3.4, -0.74, 2, 45) + row(4, 0.62, x=2.6, y=-0.3, way='odd')
    return booth + barrier + car + row(2, 0.8, x=2.6, y=0.5).mark(0, **passport('Blue')).mark(1, **passport('Green'))


def canoe():
    hull = arc(11, 6.2, -0.55, y=-0.15, way='odd', follow=0.8)
    paddler = one(-1.5, 0.25) + one(-1.5, 0.95)
    return paddler.both() + hull + one(-3.7, 1.2).both().mark(**STORM)


def sugar_bush():
    tree = column(4, 0.66, y=0.2, way='down') + one(0.6, -0.2, 10)
    return tree.move(-3.8).mark(-1, **CALENDAR) + tree.move(-1.5) + tree.move(0.8).mark(-1, **CALENDAR) + tree.move(3.1)


def window_boxes():
    """Two windows, and what climbs between them."""
    window = row(3, 0.62, y=1.2, way='odd') + row(3, 0.62, y=0.6, way='even') + row(4, 0.62, y=-0.85, way='odd')
    flowers = row(3, 0.74, y=-0.2)
    return (window + flowers.mark(**FLOWER)).move(-2.4) + (window + flowers.mark(0, 2, **FLOWER)).move(2.4) + column(3, 1.02, y=0.2).mark(**VINE)


def falls():
    bridge = arc(7, 5.0, 0.15, y=1.2, turn=90, way='middle')
    water = column(3, 0.55, y=0.05).mark(-1, **CLOUD)
    cliff = column(3, 0.7, x=-3.4, y=0.1, way='even')
    return bridge + water.move(-1.2) + water.move(0, -0.2) + water.move(1.2) + cliff.both()


def moose():
    antler = fan(3, 70, 0.9, x=-1.9, y=0.2, lean=25, way='even') + one(-1.1, 0.5, 70)
    head = one(-0.3, 0.4).both() + one(0, -0.15) + one(-0.25, -0.8, -10).both()
    return antler.back().both() + head + column(2, 0.5, x=-4.1, y=-0.6).both()


def funicular():
    rail = stairs(11, 0.62, 0.15, y=-0.08, way='odd')
    cabin = row(2, 0.55) + one(0, 0.4).mark(**CLOCK)
    return rail + cabin.move(-2.6, 0.5) + cabin.move(3.6, -0.85) + column(2, 0.4, x=-4.1, y=1.0).mark(0, **CLOCK)


def beaver():
    dam = pyramid(7, 5, step=0.62, drop=-0.55, x=-1.9, y=-0.55, way='odd')
    builder = row(2, 0.7, x=1.4, y=-0.85, turn=90) + arc(4, 1.4, 0.4, x=2.9, y=-0.5, way='edges') + one(3.9, 0.2, -25) + one(4.1, -0.6)
    return dam + builder + row(2, 0.8, x=-1.9, y=0.75, turn=60) + one(1.3, 1.1, 20)


# ---------------------------------------------------------------- the night

def lilies():
    lily = one(0, -0.8) + one(-0.75, 0.2, 25).both() + one(0, 0.75) + one(0, -0.05, 90) + one(0, 0.0)
    return lily.move(-3.0).both() + lily.move(0, 0.4) + one(-1.5, -0.85).both()


def town_gate():
    wall = row(3, 0.62, x=-3.6, y=-0.85, way='up') + row(2, 0.9, x=-3.6, y=-0.2)
    turret = column(3, 0.6, x=-1.9, y=-0.2, way='down') + one(-1.9, 1.1, 45).mark(**COLOR)
    return wall.both() + arc(7, 2.9, 1.0, y=-0.1, way='middle', follow=0.4).mark(-1, **COLOR) + turret.both()


def snowshoes():
    shoe = ring(8, 1.9, 1.0, way='up', follow=0.0).without(6) + one(-1.45, 0, 90) + one(-2.1, 0, 45).mark(**FLIPPING) + one(0.1, 0).mark(**FLIPPING)
    return shoe.move(-1.6, 0.7) + shoe.move(2.9, -0.3) + row(3, 0.6, x=-3.3, y=-0.85, way='middle') + row(2, 0.6, x=1.2, y=1.24)


def poutine():
    """Chips, gravy, cheese, twice."""
    carton = row(3, 0.62, y=-0.2, way='edges') + row(2, 0.62, y=-0.75)
    chips = Figure(Card(-1.0 + 0.5 * i, 0.75 + 0.3 * (i % 2), 16 - 8 * i) for i in (1, 3, 0, 2, 4))
    return (chips + carton).move(-2.1).both()


def curling():
    """One great stone between two brooms."""
    stone = row(5, 0.62, y=-0.85, way='edges') + row(6, 0.62, y=-0.3, way='odd') + one(-0.6, 0.55) + row(2, 0.8, y=1.15, turn=90)
    broom = stairs(4, 0.3, 0.55, x=-3.0, y=0.45, turn=-28, way='down') + row(2, 0.62, x=-3.6, y=-0.8, way='down')
    return stone.mark(8, **FLIPPING) + broom.mark(-1, **FLIPPING).both()


def dog_sled():
    dog = one(-0.45, -0.8, 8) + one(0.45, -0.8, -8) + one(-0.95, 0.1, 40) + row(2, 0.7, y=-0.35, turn=90) + one(0.85, 0.15, -15)
    sled = row(3, 0.8, x=-3.2, y=-0.95, turn=90) + column(2, 0.6, x=-4.3, y=0.0)
    load = (row(2, 0.8, x=-3.0, y=-0.3) + row(2, 0.8, x=-3.0, y=0.8)).mark(**BAGGAGE)
    return sled + dog.move(0.3) + dog.move(3.0) + load


def fur_traders():
    gold = row(3, 0.76, y=-0.1).mark(**GOLD)
    canoe_hull = arc(13, 7.0, -0.55, y=-0.2, way='middle', follow=0.7).mark(2, **stamp('Orange')).mark(5, **stamp('Violet'))
    bales = row(4, 0.62, y=0.55, way='edges') + one(-2.3, 0.25).both()
    papers = one(-4.2, 1.24).mark(**passport('Orange')) + one(-3.3, 1.24).mark(**passport('Violet'))
    return gold + canoe_hull + bales + papers.both()


def tuques():
    hat = row(2, 0.62, y=0.1) + row(3, 0.62, y=-0.35, way='odd') + one(0, 0.75, 45) + row(4, 0.6, y=-0.85, way='even')
    large = row(3, 0.62, y=0.45, way='odd') + row(4, 0.62, y=-0.1, way='edges') + disc(0, 1.14, 2, 45) + row(6, 0.62, y=-0.7, way=4)
    return hat.move(-3.3).both() + large


def toboggan():
    run = along(curve((-4.2, 0.55), (-2.6, 0.2), (-0.6, -0.65), (2.0, -0.85), (4.1, -0.7)), 15, way=5, follow=0.6)
    sled = one(-0.35, 0, 70) + one(0.35, -0.15, 60) + one(0, 0.4, -10).mark(**FLIPPING)
    return run + sled.move(-2.2, 0.8) + sled.move(0.4, 0.1) + sled.move(3.0, 0.0) + one(4.1, 1.2)


def christmas_market():
    stall = one(-0.3, 0, 12).both() + one(0, 0.1).mark(**CALENDAR)
    roof = along([(-4.0, 0.45), (0, 1.24), (4.0, 0.45)], 14, way='middle', follow=0.8)
    return roof + stall.move(-3.0, -0.8).both() + stall.move(-1.0, -0.5).both()


def oysters():
    """A bushel of them, and one knife for everybody."""
    shell = one(-0.5, -0.1, 60) + one(0.5, -0.1, -70) + one(-0.2, 0.35, -20) + one(0.3, 0.3, 25) + one(0, -0.2).mark(**CYCLING)
    return shell.move(-3.4, 0.7) + shell.move(-1.2, -0.55) + shell.move(1.2, 0.7) + shell.move(3.4, -0.55)


def snowy_owl():
    wing = along(curve((-0.8, 0.3), (-2.0, 0.9), (-3.2, 1.05), (-4.1, 0.7)), 6, way='odd', follow=0.5) + stairs(3, 0.62, -0.2, x=-1.8, y=0.0, turn=15, way='up')
    return wing.both() + row(2, 0.4, y=-0.7) + one(0, 0.0) + row(2, 0.76, y=0.75)


def birthday_cake():
    """The city is four hundred years old."""
    gold = row(3, 2.4, y=0.05).mark(**GOLD)
    cake = row(12, 0.62, y=-0.75, way='middle')
    candle = one(-0.55, 0.2, 20).both() + one(0, 0.9).mark(**CLOUD)
    return gold + cake + candle.move(-2.4) + candle + candle.move(2.4)


def overtime():
    """Two sticks, one puck, and no time left."""
    stick = along([(-1.9, 1.2), (1.5, -0.5)], 6, turn=90) + one(2.1, -0.95, 90)
    post = column(4, 0.6, x=-4.1, y=0.2, way='down')
    return stick.without(3) + stick.mirror() + post.both().mark(0, 1, -1, -2, **CLOCK)


def flags():
    def flag(x, y):
        return wave(6, 2.9, 0.3, 1, x=x, y=y, way='up', follow=0.5).mark(-1, **WINDY)
    return (flag(-2.7, 1.05) + flag(1.7, 1.0) + flag(-1.7, -0.6) + flag(2.7, -0.65) + one(-4.2, -0.5, 15) + one(4.25, 0.9, 15)).riddle()


def log_cabin():
    logs = row(5, 0.62, y=-0.85, way='even') + row(5, 0.62, y=-0.25, way='edges')
    roof = along([(-2.0, 0.3), (0, 1.2), (2.0, 0.3)], 7, way='middle', follow=0.9)
    woodpile = pyramid(3, 2, step=0.55, drop=-0.5, x=3.5, y=-0.6)
    return logs + roof + woodpile + one(1.5, 1.15) + column(3, 0.6, x=-3.7, y=-0.25, way='down')


def lobster():
    """He still has his claws up."""
    tail = ring(6, 1.3, 1.3, x=-3.4, y=0.0, way='up', follow=0.0) + row(2, 0.5, x=-2.0, y=0.1, turn=90) + one(-1.7, 0.55, -15) + one(-1.7, -0.4, 15)
    claw = stairs(3, 0.62, 0.2, x=2.4, y=0.6, turn=-65, way='up') + one(3.75, 1.1, -25).mark(**FLIPPING)
    return tail + row(3, 0.6, x=-0.4, y=0.1).mark(-1, **FLIPPING) + claw + claw.flip(0.2) + one(-1.0, 1.24, 15)


def dormers():
    dormer = one(-0.35, 0.1).both() + one(-0.4, 0.8, -40).both() + one(0, -0.1).mark(**SUIT)
    eaves = row(13, 0.64, y=-0.85, way='middle')
    return eaves + dormer.move(-3.3, -0.1).both() + dormer.move(-1.1, 0.3).both()


def belugas():
    whale = one(-1.35, 0.3, 35) + one(-1.3, -0.25, -40) + arc(4, 1.7, 0.2, x=0.1, y=-0.05, way='odd', follow=0.8) + one(1.35, 0.0)
    return whale.move(-2.6, 0.95) + whale.move(0.0, -0.6) + whale.move(2.7, 0.95) + one(-3.6, -0.85) + one(3.6, -0.85)


def icicles():
    eaves = wave(15, 8.0, 0.6, 2, y=0.9, way='middle', follow=0.2)
    hanging = Figure()
    for x in (-3.2, -1.1, 1.1, 3.2):
        hanging += column(2, 0.55, x=x, y=-0.15).mark(1, **CYCLING)
    return eaves + hanging


def ice_breaker():
    gold = row(2, 0.74, x=-1.8, y=-0.75).mark(**GOLD)
    hull = row(7, 0.62, x=-1.5, y=-0.3, way='middle').mark(0, **stamp('Blue')).mark(1, **stamp('Green')) + one(0.95, -0.1, -35)
    bridge = row(3, 0.6, x=-2.0, y=0.4, way='edges') + one(-2.0, 1.1).mark(**CYCLING)
    ice = one(1.9, -0.7, 35) + one(2.3, -0.1, -25) + row(3, 0.62, x=3.5, y=-0.8, turn=12, way='down') + one(3.2, 0.0, 20).mark(**CYCLING)
    return gold + hull + bridge + ice + one(-4.3, 1.24).mark(**passport('Blue')) + one(2.2, 1.24).mark(**passport('Green')) + one(4.3, 1.24).mark(**passport('Blue'))


def carnival():
    marcher = row(3, 0.45, y=-0.8, way='middle') + row(2, 0.5, y=-0.15) + one(0.65, 0.35, -50) + one(0, 0.55).mark(**OIL)
    return marcher.move(-3.3) + marcher.move(-0.3, 0.5) + marcher.move(2.7) + row(2, 0.55, x=-0.3, y=-0.99, turn=90) + one(-1.8, 1.24).mark(**STORM) + one(4.2, 1.24).mark(**STORM) + one(-4.3, 1.24)


def igloo():
    dome = fan(9, 130, 1.6, y=-0.7, way='even').stretch(1.35, 1.0, y=-0.7)
    inside = arc(5, 2.6, 0.4, y=-0.6, way='edges', follow=0.5)
    return inside + dome + row(3, 0.55, y=-0.85, way='middle')


def snowplough():
    """Cab, blade, and one great wave of snow."""
    truck = disc(-3.7, -0.85, 2) + disc(-1.7, -0.85, 2) + row(5, 0.62, x=-2.7, y=-0.25, way='odd') + row(2, 0.62, x=-1.8, y=0.45)
    blade = one(-0.5, -0.75, 25) + one(-0.35, -0.1) + one(-0.5, 0.5, -25)
    snow = along(curve((0.5, -0.75), (1.5, -0.65), (2.3, 0.0), (2.7, 0.9), (3.6, 1.15), (4.2, 0.5), (3.8, -0.2)), 15, way=4, follow=0.5)
    return truck + blade + snow.mark(-1, -2, -3, 0, **STORM)


def citadel():
    tower = row(2, 0.5, y=-0.85) + one(0, -0.2).mark(**CLOCK) + one(0, 0.45, 45) + one(0, 1.1)
    gate = row(5, 0.6, y=-0.85, way='even') + one(-0.8, -0.1, -55).both() + one(0, 0.3).mark(**CLOCK)
    return tower.move(-2.1).both() + gate + column(3, 0.55, x=-3.9, y=-0.3, way='down').mark(-1, **CALENDAR).both()


def sweet():
    """Maple sugar, wrapped in gold."""
    gold = row(2, 0.74, y=0.2).mark(**GOLD)
    paper = ring(12, 3.2, 1.5, y=0.2, way=4, follow=0.0).mark(0, 3, **CLOCK)
    twist = one(-2.3, 0.95, 45) + one(-2.9, 1.1, 60) + one(-2.3, -0.55, -45) + one(-2.9, -0.7, -60) + one(-2.5, 0.2, 45) + one(-3.2, 0.2).mark(**WINDY)
    return gold + paper + twist.both() + one(4.3, 0.2).mark(**CLOCK)


def skates():
    skate = row(3, 0.8, y=-0.85, turn=90, way='middle') + row(3, 0.55, x=0.05, y=-0.25, way='even') + column(2, 0.55, x=-0.5, y=0.7, way='down')
    return skate.move(-2.2) + skate.move(1.9) + one(-0.5, 1.1, 25) + one(3.7, 1.1, 25)


def ice_palace():
    wall = row(11, 0.62, y=-0.85, way='middle').mark(0, 1, 4, 5, **FLOWER)
    tower = row(2, 0.5, y=-0.2) + one(0, 0.4) + one(0, 1.0, 45)
    keep = row(3, 0.55, y=-0.2, way='edges') + row(2, 0.6, y=0.5) + one(0, 1.24)
    return wall + tower.move(-2.4).both() + keep + one(-4.3, 1.24).both().mark(**VINE) + (one(-4.3, -0.85).both() + one(4.3, 0.2)).mark(**BAGGAGE)


LEVELS = {
    1: ('Maple Leaves', maple_leaves),
    2: ('The Geese Are Leaving', geese),
    3: ('Bonjour, Hello', border_post),
    4: ('Paddle Faster', canoe),
    5: ('A Bucket on Every Tree', sugar_bush),
    6: ('Window Boxes', window_boxes),
    7: ('Higher than You Think', falls),
    8: ('A Moose on the Road', moose),
    9: ('The Funicular', funicular),
    10: ('The Beaver Is Busy', beaver),
    11: ('Three White Lilies', lilies),
    12: ('Inside the Walls', town_gate),
    14: ('Snowshoes', snowshoes),
    15: ('Poutine at Midnight', poutine),
    16: ('Sweep! Sweep!', curling),
    17: ('The Dogs Know the Way', dog_sled),
    18: ('The Fur Traders', fur_traders),
    19: ('Everybody Has a Tuque', tuques),
    20: ('The Toboggan Run', toboggan),
    21: ('The Christmas Market', christmas_market),
    22: ('Oysters by the Bushel', oysters),
    23: ('The Snowy Owl', snowy_owl),
    24: ('Four Hundred Candles', birthday_cake),
    25: ('Overtime', overtime),
    26: ('Flags in the Snowstorm', flags),
    27: ('Enough Wood till Spring', log_cabin),
    28: ('The Lobster Objects', lobster),
    30: ('Lights in the Dormers', dormers),
    31: ('Belugas', belugas),
    32: ('Icicles under the Eaves', icicles),
    33: ('The Icebreaker', ice_breaker),
    34: ('The Night Parade', carnival),
    35: ('An Igloo in the Yard', igloo),
    36: ('The Plough Comes at Four', snowplough),
    37: ('Lights in the Citadel', citadel),
    38: ('One Maple Sweet', sweet),
    39: ('Hang Up the Skates', skates),
    40: ('The Palace of Ice', ice_palace),
}
