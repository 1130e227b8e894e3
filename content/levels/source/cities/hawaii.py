"""Hawaii, from the first garland to the great double canoe: ten levels by day, thirty at night. The wind blows through most."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def garland():
    return arc(15, 6.2, -1.85, y=1.1, way=3, follow=0.5) + one(0, 0.95)


def boards():
    def board(x, lean):
        return (one(x, 1.1) + one(x, -0.7) + row(2, 0.3, x=x, y=0.2)).turn(lean, x, 0.2)
    return board(-3.6, 16).both() + board(-1.8, 8).both() + board(0, 0)


def pineapples():
    """Rows of scales, and the leaves on top."""
    fruit = row(3, 0.62, y=-0.85, way='odd') + row(4, 0.6, y=-0.35, way='odd') + row(3, 0.62, y=0.15, way='odd') + fan(3, 80, 0.75, y=0.4, way='even')
    return fruit.move(-2.2).both() + column(2, 1.06, y=0.1).mark(**BAGGAGE) + one(-4.2, -0.8).both()


def palms():
    trunk = one(-2.7, -0.82, -8) + one(-2.55, -0.1, -14)
    fronds = one(-3.65, 0.55, -50) + one(-3.05, 1.0, -80) + one(-1.1, 0.55, 50) + one(-1.7, 1.0, 80)
    palm = trunk + fronds + one(-2.38, 0.85).mark(**WINDY)
    return palm.both() + row(5, 0.62, y=-0.85, way='even')


def grass_skirt():
    grass = Figure()
    for x in (-2.4, -1.2, 0, 1.2, 2.4):
        grass += column(3, 0.55, x=x * 0.62, y=-0.1).turn(x * 11, x * 0.62, 1.2)
    return row(6, 0.6, y=1.2, way='edges') + grass + row(3, 1.2, y=1.2).mark(**WINDY)


def ukulele():
    body = ring(8, 1.9, 1.7, x=-2.7, y=0.15) + one(-1.15, 0.6, 20) + one(-1.15, -0.3, -20)
    neck = row(5, 0.62, x=0.8, y=0.15, way='odd')
    pegs = row(2, 0.8, x=3.2, y=0.7) + row(2, 0.8, x=3.2, y=-0.4)
    return body + neck + one(2.7, 0.15, 90) + one(3.6, 0.15, 90) + pegs.mark(0, 1, 3, **BAGGAGE)


def pipeline():
    curl = along(curve((-4.1, -0.8), (-2.4, -0.45), (-1.1, 0.6), (0.3, 1.2), (1.6, 0.85), (1.9, 0.1)), 14, way='odd', follow=0.6)
    sea = row(7, 0.62, x=2.2, y=-0.85, way=3)
    return curl.mark(10, 11, 12, 13, **WINDY) + sea


def hibiscus():
    flower = rosette(5, 0.72, y=0.15, way='up') + one(0, 0.15)
    leaf = one(-1.25, -0.7, 55) + one(-1.65, -0.4, 35)
    return leaf.both() + flower.move(-3.2, 0.1).both() + flower.move(0, 0.1)


def hula():
    dancer = one(0, -0.85) + one(-0.25, -0.3, 15).both() + one(-0.48, 0.45, 35).both() + one(0, 1.05).mark(**WINDY)
    drum = column(2, 0.6, x=-1.5, y=-0.5).lean(8)
    return dancer.move(-3.0) + dancer + dancer.move(3.0) + drum.both()


def rainbow():
    bow = arc(13, 6.8, 1.75, y=-0.55, way='odd', follow=0.7)
    island = pyramid(1, 2, 3, step=0.6, drop=0.35, y=-0.5, way='middle')
    return bow + island + one(-4.1, -0.85).both()


# ---------------------------------------------------------------- the night

def torches():
    def torch(x, n):
        top = -0.85 + (n - 1) * 0.45
        return column(n, 0.45, x=x, y=(top - 0.85) / 2, way='down') + one(x - 0.25, top + 0.35, 22).both(x) + one(x, top + 0.75)
    return torch(-3.6, 2).both() + torch(-1.8, 3).both() + torch(0, 4).without(0).move(0, -0.01).stretch(1, 0.8, y=-0.85)


def beach_fire():
    stones = arc(11, 6.6, -0.45, y=0.0, way='middle', follow=0.5)
    logs = one(-1.3, -0.75).both()
    flames = stairs(3, 0.3, 0.35, x=-0.9, y=0.8, turn=-20) + stairs(3, 0.1, 0.35, x=0.45, y=0.8) + stairs(2, 0.4, 0.4, x=1.5, y=0.7, turn=-35)
    return row(5, 0.9, y=-0.99, turn=90) + logs + stones + flames.mark(2, 5, 7, **WINDY)


def umbrellas():
    """Three over a long row of towels, and the guests' bags beside it."""
    towels = row(11, 0.66, y=-0.75, way=5)
    umbrella = ring(6, 1.3, 0.8, y=0.35, way=3, follow=0.5)
    return towels + umbrella.move(-2.5) + umbrella + umbrella.move(2.5) + one(-4.3, -0.6).both().mark(**BAGGAGE) + one(-1.25, 0.9).both()


def geckos():
    feet = one(-0.55, 0.85, 25) + one(0.75, 0.85, -25)
    tail = one(-1.55, -0.35, -15) + one(-1.2, 0.15, -55)
    gecko = tail + one(1.3, 0.2, -20) + row(3, 0.65, x=0.1, y=0.2, turn=90) + feet.mark(1, **WINDY) + feet.flip(0.2)
    return gecko.move(-2.4, 0.25) + gecko.mirror().move(2.4, -0.25)


def manta():
    wing = along(curve((-4.2, 0.1), (-3.3, 0.7), (-2.0, 0.75), (-0.7, 0.6)), 7, way='down', follow=0.5)
    edge = along(curve((-2.7, 0.2), (-1.7, -0.3), (-0.6, -0.35)), 4, way='down', follow=0.5)
    horns = one(-0.5, 1.15, 15)
    return (edge + wing.mark(-1, **WINDY)).both() + row(2, 0.6, y=0.3) + horns.both() + one(0, -0.35) + one(0.3, -0.85, 25).mark(**WINDY)


def hut():
    posts = column(3, 0.42, x=-2.2, y=-0.43, way='down')
    roof = arc(11, 6.2, 0.55, y=0.35, way='middle') + arc(5, 2.6, 0.2, y=1.0, way='even', follow=0.3).mark(2, 3, 4, **WINDY)
    return posts.both() + row(5, 0.6, y=-0.85, way='middle') + roof + one(-3.9, -0.8) + one(3.9, -0.8).mark(**BAGGAGE)


def wreck():
    gold = row(3, 0.8, y=-0.8).mark(**GOLD)
    hull = arc(11, 6.4, -0.7, y=0.2, way='middle') + row(8, 0.62, y=0.05, way='edges')
    mast = stairs(3, 0.25, 0.3, x=0.3, y=0.85, turn=-25)
    crates = (one(-1.4, 0.85) + one(1.9, 0.85) + one(-4.1, -0.8)).mark(**BOX) + one(3.75, -0.85).mark(**BIG_BOX)
    return gold + hull + mast + crates


def sandals():
    sole = one(0, -0.75) + row(2, 0.3, y=-0.15) + row(2, 0.45, y=1.1) + one(-0.3, 0.45, -25).both()
    return sole.turn(8).move(-3.6).both() + sole.turn(-8).move(-1.7).both()


def banyan_tree():
    crown = arc(12, 7.0, 0.2, y=1.02, way='middle')
    trunk = column(3, 0.45, y=0.26)
    roots = row(2, 0.94, y=-0.99, turn=90)
    return (crown + roots.move(-2.4).both() + roots + trunk.move(-2.4).mark(2, **WINDY).both() + trunk.mark(2, **WINDY) + one(-4.1, -0.6).both()).riddle()


def seaplane():
    wing = row(13, 0.64, y=0.95, way='edges').mark(-1, -2, **WINDY)
    strut = one(-1.2, 0.2, -30) + one(-1.55, -0.4, -30) + row(2, 0.55, x=-1.7, y=-0.85, way='down')
    body = one(0, 0.3).mark(**stamp('Blue')) + one(-0.3, -0.15, 30).both() + one(0, -0.4).mark(**WINDY)
    return strut.both() + wing + body + one(3.7, -0.75).mark(**passport('Blue'))


def reef_fish():
    whorls = Figure()
    for i, n in enumerate((1, 1, 2, 2, 3, 3, 3, 3, 2)):
        whorls += column(n, 0.78, x=-2.3 + i * 0.58, y=0.2, way='odd', turn=-12)
    scales = Figure(whorls.cards[9:]) + Figure(whorls.cards[:9]).back()
    tail = arc(3, 1.6, 0.35, follow=0, way='even').turn(-90).lean(90).move(2.75, 0.2)
    water = (one(4.25, 1.2, -10) + one(4.25, -0.8, 10) + one(-3.9, 0.2)).mark(**WINDY)
    return scales.mark(-2, **stamp('Orange')) + tail + water + one(-3.0, 1.24).mark(**passport('Orange'))


def geese():
    goose = row(3, 0.45, y=-0.6, way='down') + one(0.55, 0.0, -10) + one(0.65, 0.65) + one(1.0, 1.0, -60)
    chick = one(0, -0.85) + one(0.3, -0.45, -25)
    return goose.move(2.9) + goose.move(0.7, -0.2) + chick.move(-1.15) + chick.move(-2.5) + chick.move(-3.85) + disc(-2.9, 1.1, 2)


def pearls():
    lower = arc(5, 2.0, -0.3, y=-0.4, way='middle')
    upper = fan(4, 85, 1.05, y=0.0, way='edges')
    shell = one(0, 0.12).mark(**GOLD) + upper + lower.mark(-1, **WINDY)
    return shell.move(-3.0) + shell.move(0, 0.1) + shell.move(3.0)


def shirt():
    body = row(7, 0.62, y=0.9, way='odd').mark(-1, -3, **WINDY) + row(4, 0.62, y=0.35, way='even') + row(4, 0.62, y=-0.25, way='odd').mark(-1, **WINDY) + row(4, 0.62, y=-0.85, way='even')
    return body + one(-3.6, -0.85).mark(**BAGGAGE) + column(2, 0.5, x=3.6, y=-0.6)


def sea_turtle():
    shell = arc(9, 3.4, 1.15, x=-0.9, y=-0.15, way='middle', follow=0.6)
    sand = row(7, 0.6, x=-0.9, y=-0.85, way='middle') + row(3, 0.55, x=-0.9, y=-0.2, way='middle')
    head = stairs(3, 0.55, 0.28, x=1.45, y=0.8, turn=-60)
    beach = stairs(3, 0.5, 0.1, x=-3.7, y=-0.75) + stairs(4, 0.5, -0.05, x=2.3, y=-0.7, way='down')
    stars = (one(3.3, 1.2, 12) + one(4.2, 0.5, -10) + one(-3.9, 1.1, 8)).mark(**WINDY)
    return beach + sand + shell + head + stars + one(4.2, -0.85).mark(**BAGGAGE)


def jellyfish():
    bell = arc(9, 4.4, 1.0, y=0.25, way='odd', follow=0.8) + row(5, 0.64, y=0.35, way='edges')
    arm = one(-0.9, -0.8, -8) + one(-0.95, -0.3, 6)
    return arm.both() + column(2, 0.5, y=-0.4, way='down') + bell + one(-1.9, -0.35, 12).both()


def tikis():
    def tiki(x):
        return row(2, 0.64, x=x, y=-0.85) + row(2, 0.64, x=x, y=-0.1) + row(3, 0.5, x=x, y=1.2, way='middle') + row(2, 0.8, x=x, y=0.6) + one(x, -0.6).mark(**COLOR)
    return tiki(-2.9) + tiki(0) + tiki(2.9)


def fire_dancer():
    wheel = ring(9, 1.9, 1.9, x=-3.1, y=0.2, way='up', follow=0.4).mark(-1, **WINDY)
    dancer = one(-0.45, -0.75, -25).both() + one(-1.5, 0.35, 75).both() + one(-0.7, 0.45, 80).both() + column(2, 0.5, y=0.1) + one(0, 1.2).mark(**WINDY)
    return wheel.both() + dancer + one(1.45, -0.85).mark(**BAGGAGE)


def luau_pig():
    back = arc(9, 4.6, 0.75, y=-0.35, way='odd', follow=0.6)
    dish = row(7, 0.62, y=-0.85, way='middle')
    tail = one(-2.9, -0.55, 60) + one(-3.45, -0.1, 30) + one(-3.6, -0.85, -70)
    head = disc(2.95, 0.0, 2) + one(3.5, -0.15, -50)
    return dish + tail + back + head


def drums():
    def drum(x, tall):
        foot = -0.85
        sides = one(x - 0.28, foot, -10).both(x) + one(x - 0.33, foot + tall / 2, 8).both(x) + one(x - 0.36, foot + tall, 4).both(x)
        return sides + one(x, foot + tall + 0.3).mark(**COLOR)
    return drum(-3.3, 0.9).both() + drum(-1.1, 1.6).both()


def postbag():
    gold = one(-3.1, 0.15).both().mark(**GOLD) + one(0, -0.85).mark(**GOLD)
    net = row(7, 0.85, y=0.75, turn=45, way='edges') + row(7, 0.85, y=-0.7, turn=45, way='edges')
    knots = row(6, 0.85, y=0.05, turn=45, way='middle').mark(0, **stamp('Green')).mark(1, **stamp('Violet'))
    floats = one(-4.2, 1.0).mark(**passport('Green')) + one(4.2, 1.0).mark(**passport('Violet')) + one(0, 1.24).mark(**passport('Green'))
    return gold + net + knots + floats + one(-3.3, -0.7).both().mark(**COLOR)


def whale():
    body = arc(10, 5.0, 0.9, x=0.6, y=-0.4, way='middle', follow=0.6) + arc(7, 3.8, -0.2, x=0.9, y=-0.6, way='middle', follow=0.4).mark(0, **stamp('Blue'))
    tail = one(-2.45, -0.45, -70) + one(-3.0, 0.0, 30) + one(-3.75, 0.55, 55) + one(-2.75, 0.85, -25)
    spout = (one(2.9, 1.15, 20) + one(3.85, 1.05, -25)).mark(**WINDY)
    return tail + body + row(3, 0.6, x=0.8, y=0.0) + one(3.0, -0.35) + spout + one(4.2, -0.85).mark(**BAGGAGE) + one(-4.1, -0.85).mark(**passport('Blue'))


def canoe_race():
    canoe = one(-0.9, 0) + row(2, 0.6, y=0, turn=90) + one(0.7, 0.0, -40) + one(-0.1, 0.5, 30)
    sea = wave(12, 6.9, 0.1, 3, y=-0.8, way=4, follow=0.5)
    return sea + canoe.turn(14).move(-3.0, 0.45).mark(-1, **WINDY) + canoe.move(0, 0.62) + canoe.turn(-14).move(3.0, 0.55).mark(-1, **WINDY)


def sea_cave():
    rock = arc(13, 7.4, 0.5, y=0.7, way='middle', follow=0.4).mark(0, **stamp('Green')).mark(-1, **WINDY)
    pillar = column(3, 0.45, y=-0.4)
    entrance = row(2, 0.5, y=0.35) + row(2, 0.5, y=-0.2) + one(-0.45, -0.72, -15).both()
    return entrance + rock + pillar.move(-1.8).mark(2, **WINDY).both() + one(4.25, -0.85).mark(**passport('Green'))


def party_lights():
    string = wave(9, 7.4, 0.5, y=0.85, turn=90, way='up')
    lamp = one(-0.3, 0.25, 15) + one(0.3, 0.25, -15) + one(0, -0.15).mark(**COLOR)
    leaves = one(-1.35, 1.15, 35) + one(1.4, 1.1, -35) + one(4.1, 1.05, -25)
    sacks = row(2, 0.5, x=-4.0, y=-0.85) + row(2, 0.5, x=4.0, y=-0.85)
    return string + lamp.move(-2.5, 0.1) + lamp.move(0, -0.05) + lamp.move(2.5, -0.3) + leaves + sacks + one(-4.0, -0.4).mark(**BOX) + one(4.0, -0.4).mark(**BOX)


def plantation_train():
    """The sugar rides at the back."""
    def wagon(x):
        wheels = disc(x - 0.55, -0.74, 2, 45).both(x)
        return row(2, 0.74, x=x, y=0.6).mark(**GOLD) + wheels + row(3, 0.62, x=x, y=0.15, way='odd') + row(3, 0.62, x=x, y=-0.3, way='middle')
    engine = disc(1.7, -0.74, 2, 45) + disc(3.2, -0.74, 2, 45) + row(4, 0.62, x=2.4, y=-0.2, way='odd') + row(2, 0.62, x=1.8, y=0.5) + one(3.2, 0.55)
    boxes = one(-3.3, 1.1).mark(**BOX) + one(-0.8, 1.1).mark(**BOX) + one(1.8, 1.24).mark(**BOX)
    return wagon(-3.3) + wagon(-0.8) + engine + boxes + column(2, 1.02, x=4.3, y=-0.34).mark(**BAGGAGE)


def farewell():
    wreath = ring(8, 1.7, 1.3, way=4, follow=0.3)
    return wreath.move(-3.0, -0.1) + wreath.move(0, 0.5) + wreath.move(3.0, -0.1)


def voyagers():
    hull = arc(13, 7.4, -0.5, y=-0.35, way='middle', follow=0.6).mark(0, **stamp('Violet'))
    prow = one(-4.15, 0.3, 12)
    sail = one(0, 0.1) + one(-0.45, 0.55, 25).both() + one(-0.85, 1.1, 15).both() + row(2, 0.6, y=1.24) + one(0, 0.85).mark(**WINDY)
    return sail.move(-1.9).both() + hull + prow.both() + one(0, 1.2).mark(**passport('Violet')) + one(0, -0.3).mark(**BOX)


LEVELS = {
    1: ('Aloha!', garland),
    2: ('Boards in the Sand', boards),
    3: ('Two Pineapples', pineapples),
    4: ('Trade Winds', palms),
    5: ('The Grass Skirt', grass_skirt),
    6: ('Four Strings', ukulele),
    7: ('Inside the Wave', pipeline),
    8: ('Hibiscus', hibiscus),
    9: ('Three Hula Dancers', hula),
    10: ('The Daily Rainbow', rainbow),
    11: ('The Torches Are Lit', torches),
    12: ('A Fire on the Sand', beach_fire),
    14: ('Umbrellas by the Hotel', umbrellas),
    15: ('Geckos on the Ceiling', geckos),
    16: ('The Manta Comes to the Lamp', manta),
    17: ('A Roof of Leaves', hut),
    18: ('The Wreck on the Reef', wreck),
    19: ('Sandals at the Door', sandals),
    20: ('The Banyan by Moonlight', banyan_tree),
    21: ('The Late Seaplane', seaplane),
    22: ('A Big Fish on the Reef', reef_fish),
    23: ('Geese Go to Bed', geese),
    24: ('Black Pearls', pearls),
    25: ('The Loud Shirt', shirt),
    26: ('The Turtle Looks Up', sea_turtle),
    27: ('Moon Jellies', jellyfish),
    28: ('Wooden Faces', tikis),
    30: ('The Fire Dancer', fire_dancer),
    31: ('The Pig Comes out of the Oven', luau_pig),
    32: ('Drums after Dark', drums),
    33: ('Glass Floats in the Net', postbag),
    34: ('The Humpback Sings', whale),
    35: ('The Canoe Race', canoe_race),
    36: ('The Sea Cave', sea_cave),
    37: ('Lights on a String', party_lights),
    38: ('The Sugar Train', plantation_train),
    39: ('Garlands on the Water', farewell),
    40: ('Steering by the Stars', voyagers),
}
