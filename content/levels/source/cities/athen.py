"""Athens, from a row of blue doors to the wooden horse: ten levels by day, thirty at night."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def white_houses():
    house = row(2, 0.6) + one(0, 0.55)
    return house.move(-3.5, -0.85) + house.move(-1.75, -0.5) + house.move(0, -0.1) + house.move(1.75, 0.3) + house.move(3.5, 0.68) + row(2, 0.55, x=3.5, y=-0.85)


def meander():
    return along([(-3.9, -0.7), (-2.6, -0.7), (-2.6, 1.1), (-0.7, 1.1), (-0.7, -0.7), (0.7, -0.7), (0.7, 1.1), (2.6, 1.1), (2.6, -0.7), (3.9, -0.7)], 25, way=3, follow=0)


def donkey():
    body = row(5, 0.6, x=-0.4, y=0.05, way='middle')
    legs = row(2, 2.1, x=-0.4, y=-0.8)
    head = one(1.35, 0.4, -30) + one(1.55, 1.2, 12) + one(2.15, 1.2, -18) + one(1.95, 0.55) + one(2.45, 0.1, 40)
    sacks = row(2, 0.8, x=-0.5, y=0.85).mark(**BOX)
    return legs + one(-2.15, 0.0, -30) + body + head + sacks + column(2, 0.5, x=-3.9, y=-0.55).both()


def amphorae():
    jar = one(0, -0.85, 90) + one(-0.28, -0.3, 18).both() + one(-0.55, 0.75, -15).both() + one(0, 1.1) + one(0, 0.2)
    return jar.turn(14, 0, 0.2).move(-2.9).mark(-1, **SUIT).both() + jar + one(-1.4, -0.8).both()


def wreath():
    branch = along(curve((-0.5, -0.85), (-2.0, -0.55), (-2.7, 0.3), (-2.1, 1.1), (-1.0, 1.24)), 9, way='odd', follow=0.3)
    return branch.mark(6, **SUIT).both() + one(0, -0.6).mark(**SUIT)


def windmills():
    sails = rosette(4, 0.62, y=0.45, way='up', start=0.5) + one(0, 0.45).mark(**CALENDAR)
    mill = row(2, 0.5, y=-0.85) + sails
    return mill.move(-3.0, 0.1) + mill.move(0, 0.2) + mill.move(3.0, 0.1) + one(-1.5, -0.85).both()


def three_orders():
    pillar = one(0, 1.3, 90) + column(2, 0.6, y=0.3)
    return (pillar.move(-3.6) + pillar.move(-1.2)).both() + row(4, 2.4, y=-0.85).mark(**SUIT)


def dolphins():
    dolphin = arc(6, 2.7, 0.75, y=0.15, way='even', follow=1, turn=40) + one(-1.55, -0.55, -30)
    return dolphin.move(-2.2, 0.1) + dolphin.mirror().move(2.2, 0.1) + row(3, 0.6, y=-0.85, way='middle')


def discus():
    rings = disc(-3.4, 0.9, 2).mark(1, **SUIT) + disc(3.4, 0.9, 2).mark(1, **SUIT)
    arms = arc(6, 3.6, 0.5, y=0.3, way='edges', turn=60).turn(-12, 0, 0.5)
    legs = one(-0.6, -0.75, -35) + one(0.55, -0.75, 20)
    return legs + one(0, -0.1) + arms + one(0.1, 1.2).mark(**SUIT) + rings + row(2, 0.55, x=-3.4, y=-0.85).both()


def theatre():
    return arc(13, 7.0, 1.2, y=0.02, way='odd', follow=0.8) + arc(7, 3.4, 0.6, y=-0.6, way='odd', follow=0.6)


# ---------------------------------------------------------------- the night

def cats():
    cat = row(2, 0.5, y=-0.35) + one(-0.45, 0.85, 25).both() + row(2, 0.76, y=0.35)
    return row(9, 0.92, y=-0.95, turn=90, way='middle') + cat.move(-2.9) + cat.move(0, 0.15) + cat.move(2.9)


def lyre():
    horn = along(curve((-0.5, -0.8), (-1.8, -0.4), (-2.0, 0.4), (-1.7, 1.0), (-2.3, 1.24)), 7, follow=0.3)
    strings = column(2, 0.55, x=-0.78, y=0.45, way='down').mark(1, **SUIT)
    notes = one(-3.9, 0.0, 15) + one(-3.7, 0.6, -10)
    return horn.both() + strings.both() + column(3, 0.6, y=0.4, way='down').mark(2, **SUIT) + notes.both()


def labyrinth():
    """The way in runs down and round to its middle; where it climbs, cards lie on their side and show their ranks."""
    path = (column(4, 0.64, x=-4.2, y=0.28) + row(11, 0.63, x=-0.75, y=-0.85) + column(3, 0.64, x=3.0, y=0.09, way='down', turn=90)
            + row(9, 0.615, x=-0.26, y=1.24, way='down') + one(-2.72, 0.62) + row(6, 0.6, x=-0.6, y=0.2))
    return (path.laid(7).mark(-1, -2, -3, **SUIT) + one(4.3, -0.2).mark(**CALENDAR) + one(1.8, 0.2)).riddle()


def grapes():
    bunch = pyramid(4, 3, 2, 1, step=0.62, drop=0.45, y=-0.17, way='edges')
    leaf = one(0, 1.2, -30)
    return (bunch + leaf).move(-2.2).mark(9, **SUIT).both() + one(0, 0.9)


def ferry():
    hull = row(11, 0.62, y=-0.75, way='middle').mark(0, **stamp('Blue')).mark(1, **stamp('Orange')) + one(-3.7, -0.55, 30).both()
    deck = row(8, 0.62, y=-0.05, way=4)
    funnels = one(-1.2, 0.8, -8).mark(**passport('Blue')) + one(0.1, 0.8, -8).mark(**passport('Orange'))
    return hull + deck + funnels.move(0, 0.3) + one(3.6, 1.1).mark(**passport('Blue')) + disc(-3.6, 1.1, 2)


def eagle():
    wings = along([(-4.2, -0.8), (-2.6, 0.5), (-1.6, -0.1), (0, 1.15), (1.6, -0.1), (2.6, 0.5), (4.2, -0.8)], 19, way=3, follow=0.3)
    return row(7, 0.62, y=-0.85, way='edges') + wings.mark(-1, -3, -5, **SUIT) + one(-4.0, 1.2).mark(**CLOUD)


def fleece():
    gold = row(3, 0.76, y=0.0).mark(**GOLD)
    wool = ring(14, 3.9, 1.7, y=0.05, way='odd', follow=0.2)
    head = one(2.6, 0.6, -30) + one(3.0, 1.1, 40) + one(3.3, 0.4, 20)
    tree = column(4, 0.55, x=-3.7, y=0.0, way='down') + one(-3.1, 1.15, -50)
    return gold + tree + wool.mark(7, 9, 11, 13, **WINDY) + head


def sirtaki():
    dancer = one(-0.3, -0.7, -25) + one(0.25, -0.75, 8) + one(0, 0.0)
    arms = row(4, 1.5, y=0.35, turn=90)
    group = Figure()
    for x in (-3.0, -1.5, 0, 1.5, 3.0):
        group += dancer.move(x)
    return arms + group + row(5, 1.5, y=0.95, turn=45)


def trident():
    shaft = row(9, 0.56, x=-2.05, y=0.2, way='odd')
    fork = column(3, 0.85, x=0.85, y=0.2, way='even')
    prong = row(3, 0.75, x=2.15, turn=90) + one(3.55, 0).mark(**SUIT)
    return shaft + fork + prong.move(0, 1.24) + row(3, 0.7, x=1.95, y=0.2, turn=90) + one(3.2, 0.2, 90) + one(3.9, 0.2).mark(**SUIT) + prong.move(0, -0.84)


def giants_cave():
    cave = arc(11, 5.2, 1.15, x=-0.3, y=0.05, way='odd').mark(7, 8, 9, **SUIT)
    sheep = arc(5, 1.9, 0.45, x=-0.2, y=-0.3, way='middle', follow=0.5)
    staff = column(3, 0.8, x=3.9, y=0.2, way='down')
    return row(2, 0.55, x=0.7, y=-0.85) + one(-1.1, -0.85, 20) + sheep + cave + staff + column(2, 0.5, x=-4.1, y=-0.55).mark(1, **BOX)


def pegasus():
    wing = fan(4, 70, 1.55, x=0.4, y=-0.35, lean=32, way='odd')
    body = row(5, 0.6, x=0.1, y=-0.15, way='down')
    legs = one(-1.7, -0.7, -55) + one(-2.4, -0.95, -80) + one(1.9, -0.6, 55) + one(2.55, -0.85, 20)
    neck = one(1.6, 0.4, -25) + one(1.9, 1.0, -15) + one(2.5, 1.0, 55).mark(**SUIT)
    tail = one(-2.0, 0.1, 80) + one(-2.8, 0.15, -70) + one(-3.5, -0.05, -45)
    return legs + tail + body + neck + wing.mark(2, 3, **SUIT) + one(4.1, -0.3).mark(**CLOUD)


def plates():
    shard = one(-0.3, 0, 30) + one(0.3, 0.05, -40)
    pile = column(4, 0.25, y=-0.55, way='down', turn=90) + one(0, 0.3)
    return pile.move(-3.7).both() + shard.move(-1.9, 0.9) + shard.move(0, 1.1) + shard.move(1.9, 0.9) + shard.move(-1.2, -0.65) + shard.move(1.2, -0.65)


def apples():
    def tree(x):
        return one(x, 0.55).mark(**GOLD) + column(2, 0.45, x=x, y=-0.62, way='down') + one(x - 0.9, 0.3, 75).both(x) + one(x - 0.5, 1.0, -20).both(x) + one(x, 1.24) + one(x, -0.1).mark(**SUIT)
    basket = row(4, 0.62, x=3.2, y=-0.85, way='odd') + row(2, 0.62, x=3.2, y=-0.4) + one(3.2, 0.1).mark(**SUIT)
    return tree(-2.9) + tree(0.3) + basket


def water_clock():
    bowl = arc(4, 1.7, -0.3, y=0, way='edges')
    steps = bowl.move(-3.1, 1.15) + bowl.move(-1.05, 0.6) + bowl.move(1.05, 0.05) + bowl.move(3.1, -0.5)
    stands = column(3, 0.5, x=-3.1, y=-0.35) + column(2, 0.4, x=-1.05, y=-0.65, way='down') + one(1.05, -0.85, 90)
    return stands + steps.mark(3, 7, 11, 15, **CALENDAR)


def trireme():
    hull = row(11, 0.6, y=-0.15, way='middle') + one(-3.6, 0.1, 35) + one(-3.9, 0.75, -10) + one(3.65, -0.3, 80)
    oars = row(5, 1.15, y=-0.78, turn=-25).mark(0, 2, 4, **SUIT)
    sail = row(5, 0.6, y=1.15, way='middle') + one(0, 0.55)
    return hull + sail.mark(-1, **CALENDAR) + oars + one(3.6, 1.1)


def tortoises():
    tortoise = row(2, 1.1, y=-0.75) + arc(4, 1.5, 0.45, y=-0.3, way='middle', follow=0.6) + one(1.3, -0.3, -55)
    return tortoise.move(-3.3, 0.0) + tortoise.move(-0.5, 1.0) + tortoise.move(2.3, 0.0) + one(4.2, 1.1)


def masks():
    def face(smile):
        return row(3, 0.62, y=1.15, way='middle') + one(-0.9, 0.3).both() + arc(3, 1.3, smile, y=-0.55 - smile / 2, way='middle') + row(2, 0.8, y=0.48)
    return face(-0.3).move(-2.2).mark(-1, **SUIT) + face(0.3).move(2.2).mark(-2, **SUIT) + column(3, 0.6, y=0.2).mark(-1, **SUIT)


def icarus():
    wing = stairs(6, 0.55, 0.2, x=2.0, y=0.4, turn=-12, way='odd') + stairs(3, 0.6, 0.15, x=1.3, y=-0.3, turn=10, way='up')
    feather = one(3.3, -0.75, 40) + one(4.0, -0.4, -30)
    return wing.mark(5, **SUIT).both() + one(-0.22, -0.75, -12).both() + one(0, 0.0) + one(0, 0.75).mark(**SUIT) + feather.mirror() + feather.mark(1, **WINDY)


def octopus():
    arm = along(curve((-0.6, -0.1), (-1.6, -0.7), (-2.8, -0.6), (-3.6, 0.1), (-3.2, 0.9)), 8, follow=0.3)
    return arm.both() + arc(5, 1.9, 0.6, y=0.6, way='middle', follow=0.6) + row(2, 0.78, y=0.1) + one(-2.1, 0.6, 15).both()


def guards():
    guard = one(-0.15, -0.8) + one(0.75, -0.35, 70) + row(2, 0.45, y=-0.1) + one(0, 0.5) + one(0, 1.2).mark(**SUIT)
    return guard.move(-3.6) + guard.move(-1.5) + guard.move(0.6) + column(4, 0.6, x=2.9, y=0.05).both(3.5) + one(3.5, 1.24, 90) + one(3.5, -0.85).mark(**BOX)


def pandora():
    gold = row(2, 0.74, y=-0.85).mark(**GOLD)
    jar = row(5, 0.6, y=-0.55, way='middle').without(4) + row(4, 0.6, y=0.0, way='edges') + one(0, 0.2).mark(**BOX)
    swarm = along(curve((-1.3, 0.8), (-2.3, 1.15), (-3.4, 0.8), (-3.9, -0.1), (-3.2, -0.8)), 8, way=4, follow=0.4)
    return gold + jar + swarm.mark(-1, **SUIT).both() + one(0, 1.24).mark(**WINDY)


def chariot():
    wheel = ring(7, 1.2, 1.2, x=-2.9, y=-0.2, way='up', follow=0) + one(-2.9, -0.2).mark(**SUIT)
    car = row(3, 0.6, x=-2.9, y=0.9, way='middle')
    pole = row(2, 0.8, x=-1.2, y=0.0, turn=90)
    horse = one(0.1, -0.7, -40) + one(2.3, -0.65, 45) + row(4, 0.6, x=1.0, y=0.05, way='edges') + one(2.35, 0.6, -25) + one(2.6, 1.15, -10) + one(3.2, 1.05, 55).mark(**SUIT)
    return pole + car.mark(-1, **WINDY) + wheel + horse + one(4.2, -0.85).mark(**BAGGAGE)


def drinking_bowls():
    bowl = one(-0.95, -0.25, 25) + arc(3, 1.1, -0.2, y=-0.45, way='up') + one(1.0, -0.15, -45) + one(1.25, 0.55)
    return bowl.move(-3.2, 0.5).mark(-1, **SUIT) + bowl.move(-0.2, -0.15) + bowl.move(2.8, 0.5).mark(-1, **SUIT) + row(2, 0.55, x=-3.2, y=-0.85).both()


def marathon():
    runner = one(-0.45, -0.7, -45) + one(0.4, -0.7, 25) + one(0.05, -0.05, -12) + one(0.65, 0.3, -60) + one(0.2, 0.75).mark(**CALENDAR)
    return runner.move(-3.7) + runner.move(-1.7, 0.3) + runner.move(0.3) + runner.move(2.3, 0.3) + column(4, 0.62, x=4.25, y=0.2, way='down')


def cliff_monastery():
    rock = pyramid(2, 2, 2, step=0.55, drop=-0.5, y=-0.35) + one(0, 0.9).mark(**SUIT)
    rope = arc(5, 3.4, -0.3, y=0.95, turn=90, way='middle')
    return rope + rock.move(-2.6).both() + column(2, 0.55, y=-0.05) + one(0, -0.85).mark(**BAGGAGE) + column(3, 0.5, x=-4.2, y=-0.35, way='down').mark(-1, **CALENDAR) + column(3, 0.5, x=4.2, y=-0.35, way='down')


def cafe():
    gold = row(3, 2.8, y=-0.85).mark(**GOLD)
    table = row(2, 0.9, y=-0.7) + one(0, -0.15)
    awning = arc(7, 3.6, -0.3, y=1.2, way='edges')
    return gold + table.move(-2.8) + table + table.move(2.8) + awning.mark(5, 6, **CALENDAR) + row(2, 2.8, y=-0.8).mark(**BAGGAGE) + one(0, 0.3).mark(**BAGGAGE)


def olive_branch():
    twig = wave(10, 5.6, 0.3, 0.5, y=0.1, way='middle')
    leaves = row(4, 1.6, x=-0.2, y=0.95, turn=-40) + row(4, 1.6, x=0.2, y=-0.55, turn=40)
    return one(3.4, 0.1, -60) + one(-3.45, -0.05, 90) + twig + leaves


def wooden_horse():
    cart = row(7, 0.62, x=-0.6, y=-0.85, way='odd')
    body = row(6, 0.6, x=-0.8, y=0.55, way='middle')
    legs = one(-2.0, -0.2) + one(0.4, -0.2)
    neck = one(1.2, 0.85, -30) + one(1.6, 1.22, -10) + one(2.2, 1.15, 55).mark(**SUIT)
    gate = column(4, 0.66, x=3.5, y=0.2, way='down') + column(4, 0.66, x=4.3, y=0.2).mark(-1, **CALENDAR)
    tail = one(-2.85, 0.55, -40) + one(-3.3, 0.0, -15).mark(**WINDY)
    return legs + cart + body.mark(-1, **SUIT) + neck + tail + gate


LEVELS = {
    1: ('White Houses, Blue Doors', white_houses),
    2: ('The Meander', meander),
    3: ('The Donkey Delivers', donkey),
    4: ('Sealed Amphorae', amphorae),
    5: ('A Wreath for the Winner', wreath),
    6: ('Island Windmills', windmills),
    7: ('What Is Left of the Market', three_orders),
    8: ('Dolphins', dolphins),
    9: ('The Discus', discus),
    10: ('Every Seat Hears Well', theatre),
    11: ('Cats on the Wall', cats),
    12: ('The Lyre', lyre),
    14: ('Follow the Thread', labyrinth),
    15: ('Grapes over the Table', grapes),
    16: ('Night Ferry to the Islands', ferry),
    17: ('The Eagle of Zeus', eagle),
    18: ('The Golden Fleece', fleece),
    19: ('Arm in Arm', sirtaki),
    20: ('The Trident', trident),
    21: ("A Sheep in the Giant's Cave", giants_cave),
    22: ('A Horse with Wings', pegasus),
    23: ('There Go the Plates', plates),
    24: ('Golden Apples', apples),
    25: ('The Water Clock', water_clock),
    26: ('Oars in the Dark', trireme),
    27: ('Achilles Never Catches Up', tortoises),
    28: ('Comedy and Tragedy', masks),
    30: ('Safer by Moonlight', icarus),
    31: ('The Octopus on the Vase', octopus),
    32: ('The Slow Guard', guards),
    33: ('Do Not Open', pandora),
    34: ("The Moon's Chariot", chariot),
    35: ('Three Drinking Bowls', drinking_bowls),
    36: ('Forty-Two Kilometres', marathon),
    37: ('Supper Comes by Rope', cliff_monastery),
    38: ('Tables under the Awning', cafe),
    39: ('An Olive Branch', olive_branch),
    40: ('A Present at the Gate', wooden_horse),
}
