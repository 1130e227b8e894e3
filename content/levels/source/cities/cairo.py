"""Cairo, from a first glass of tea to the sphinx under the moon: ten levels by day, thirty at night."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def tea_glasses():
    glass = one(0, -0.75, 90) + one(0, -0.25) + one(0.22, 0.5, -22)
    return glass.move(-3.4).both() + glass.move(-1.7, 0.35).both() + glass.move(0, 0.6)


def dunes():
    dune = arc(5, 2.2, 0.45, way='odd', follow=0.6)
    return dune.move(-3.0, -0.7) + dune.move(0, 0.3) + dune.move(3.0, -0.7) + disc(3.6, 1.15, 2)


def feluccas():
    hull = arc(4, 1.9, -0.15, y=-0.65, way='edges')
    sail = one(-0.55, 0.1) + one(0.1, 0.15) + one(0.05, 0.75, -25) + one(0.55, 1.15, -40).mark(**WINDY)
    return (hull + sail).move(-2.3) + (hull + sail).move(2.3) + one(0, -0.7)


def necklace():
    beads = arc(11, 5.4, -1.6, y=0.85, way='odd', follow=0.7)
    return beads + column(3, 0.4, y=0.8) + column(2, 0.5, x=-4.1, y=-0.5).mark(1, **CALENDAR).both()


def spices():
    heap = row(2, 0.62, y=-0.75) + row(2, 0.4, y=-0.2) + one(0, 0.4)
    return heap.move(-3.3).mark(-1, **CALENDAR).both() + heap.move(-1.65, 0.6).both() + heap.mark(-1, **CALENDAR)


def papyrus():
    def reed(x, top):
        return column(2, 0.6, x=x, y=top - 1.2, way='down') + one(x - 0.42, top - 0.2, 35).both(x) + one(x, top).mark(**WINDY)
    return reed(-2.9, 0.8).both() + reed(0, 1.2) + row(2, 0.5, x=-1.45, y=-0.85).both()


def camel():
    legs = column(2, 0.5, x=-1.7, y=-0.6, way='down') + column(2, 0.5, x=0.9, y=-0.6, way='down')
    hump = arc(7, 2.9, 0.75, x=-0.4, y=0.3, way='odd', follow=0.6).mark(4, 5, 6, **CALENDAR)
    neck = one(1.6, 0.15, -60) + one(2.2, 0.45, -20) + one(2.35, 1.05) + one(2.95, 1.25, -75)
    return legs + row(3, 0.62, x=-0.4, y=0.0) + neck + hump + one(-2.5, -0.05, -25) + one(-4.0, -0.8) + one(4.0, -0.8).mark(**CALENDAR)


def flatbread():
    rack = row(9, 0.62, y=0.25, way='even')
    loaves = disc(-2.1, 1.1, 2) + disc(0, 1.1, 2) + disc(2.1, 1.1, 2)
    return one(-0.45, -0.72, -30).both() + one(0, -0.4) + rack + loaves + one(-4.0, -0.7).both()


def ibises():
    bird = one(0, -0.82) + one(-0.55, -0.1, -65) + one(0.1, 0.05, -70) + one(0.5, 0.55, -10) + one(0.65, 1.15) + one(1.1, 0.95, 40).mark(**CALENDAR)
    return bird.move(-3.3) + bird.move(-0.4) + bird.move(2.5) + one(-1.6, -0.85) + one(1.3, -0.85)


def oven():
    arch = fan(7, 150, 1.35, y=-0.2, way='even')
    table = row(3, 0.55, x=-3.2, y=-0.8, way='middle') + one(-3.2, 0.55, 12)
    return row(3, 0.6, y=-0.8, way='middle') + one(0, -0.1) + arch + table.both()


# ---------------------------------------------------------------- the night

def mummies():
    mummy = one(0, 1.2) + one(-0.3, 0.6, -22).both() + one(-0.25, -0.1, 15).both() + one(0, 0.25)
    return mummy.move(-3.5).both() + mummy.move(-1.3, -0.6).both()


def cartouche():
    edge = row(10, 0.62, y=1.24, way='middle') + row(10, 0.62, y=-0.85, way='middle')
    ends = one(-3.35, 0.6, -25) + one(-3.35, -0.2, 25)
    signs = one(-1.6, 0.2).mark(**passport('Blue')) + one(0, 0.2).mark(**passport('Orange')) + one(1.6, 0.2).mark(**passport('Blue'))
    return edge.mark(2, **stamp('Blue')).mark(13, **stamp('Orange')) + ends.both() + signs


def eye():
    lid = arc(10, 5.4, 0.7, x=0.3, y=0.45, way='middle', follow=0.6) + arc(8, 4.4, -0.4, x=0.3, y=0.0, way='middle', follow=0.5)
    line = row(2, 0.75, x=-3.3, y=0.3, turn=90, way='down')
    curl = one(-1.6, -0.75, -60) + one(-2.4, -0.9, 80) + one(-3.1, -0.75, 30).mark(**CALENDAR)
    return line + lid + curl + one(0.3, 0.4).mark(**COLOR) + one(1.6, -0.85).mark(**CALENDAR) + one(3.55, 0.3) + one(4.0, 0.3, 20).mark(**CALENDAR)


def cats():
    cat = one(-0.85, -0.6, 30) + row(2, 0.5, y=-0.8) + one(0, -0.15) + one(-0.26, 1.05, 20).both() + one(0, 0.6)
    return cat.move(-3.0).mark(-1, **CALENDAR).both() + cat.move(0, 0.1) + one(-1.6, 1.2).both()


def scarab():
    wing = arc(6, 2.9, -0.25, x=-2.5, y=0.9, way='down', follow=0.6) + arc(4, 1.9, -0.2, x=-2.0, y=0.2, way='down', follow=0.6)
    legs = one(-0.8, -0.65, -35)
    body = row(2, 0.55, y=-0.2) + one(0, 0.4) + one(0, 1.24).mark(**CALENDAR)
    return legs.both() + wing.mark(5, **CALENDAR).both() + body


def hammam():
    domes = arc(5, 1.8, 0.55, y=0.0, way='middle', follow=0.5)
    wall = row(13, 0.64, y=-0.85, way='middle')
    steam = (one(-2.9, 1.2) + one(-1.5, 0.9)).mark(**CLOUD)
    return wall + domes.move(-2.9, -0.2).both() + domes.move(0, -0.1) + steam.both()


def treasure_chamber():
    walls = along([(-0.65, 1.24), (-2.0, 0.7), (-2.7, -0.4)], 6, way='down', follow=0) + column(3, 0.5, x=-1.0, y=-0.3)
    gold = row(2, 0.74, y=0.45).mark(**GOLD) + one(0, -0.3).mark(**GOLD) + one(0, 1.24) + one(0, -0.85)
    guards = column(3, 0.55, x=-4.1, y=0.0).mark(2, **COLOR)
    return gold + walls.mark(-1, **COLOR).both() + guards.both()


def dovecotes():
    tower = row(2, 0.66, y=-0.85) + row(2, 0.5, y=-0.25) + row(2, 0.3, y=0.35) + one(0, 1.0)
    dove = one(0, 0, 55) + one(0.45, 0, -55)
    return tower.move(-3.2).both() + tower + dove.move(-1.85, 1.1).both()


def water_wheel():
    wheel = ring(10, 2.0, 2.0, x=-1.9, y=0.2, way='odd', follow=0.0).mark(5, 7, 9, **CALENDAR)
    trough = stairs(6, 0.62, -0.1, x=1.5, y=0.75, way='down')
    field = row(7, 0.6, x=2.3, y=-0.85, way=4)
    return trough + field + wheel + column(3, 0.5, x=-4.1, y=-0.3)


def caravan():
    def beast(x):
        return row(2, 0.8, x=x, y=-0.8) + row(2, 0.6, x=x, y=-0.1) + one(x + 0.85, 0.2, -25) + one(x + 1.15, 0.75, -60) + one(x - 0.05, 0.55).mark(**CALENDAR)
    return beast(-3.4).move(0, 0.2) + beast(-0.9).move(0, 0.5) + beast(1.6) + column(3, 0.5, x=4.2, y=-0.2).mark(-1, **BAGGAGE)


def carpet():
    cloth = wave(11, 6.2, 0.4, 1.5, y=-0.05, way='middle', follow=0.6) + wave(11, 6.2, 0.4, 1.5, y=0.55, way='middle', follow=0.6)
    fringe = one(-3.85, 0.85, 60) + one(-3.85, -0.3, -60)
    return cloth + fringe.both() + row(3, 2.1, x=0.3, y=-0.85).mark(**CALENDAR) + one(1.0, 1.15).mark(**BAGGAGE)


def crocodile():
    back = wave(12, 5.6, 0.25, 1, x=-1.3, y=0.05, way='odd', follow=0.5)
    jaws = stairs(3, 0.65, 0.35, x=2.8, y=0.65, turn=-62) + row(3, 0.7, x=2.85, y=-0.4, turn=90)
    return one(-2.1, -0.7, 25) + one(0.6, -0.75, 25) + jaws + back + one(1.6, 0.85) + one(4.2, 0.2, -10)


def tomb():
    chest = row(3, 0.74, y=-0.85).mark(**GOLD) + row(4, 0.62, y=-0.35, way='edges') + row(3, 0.6, y=0.2, way='middle')
    steps = stairs(6, 0.45, -0.35, x=-3.0, y=0.3, way='down') + one(-1.6, 0.95)
    return chest + steps.both() + row(2, 7.6, y=-0.8).mark(**BAGGAGE) + one(0, 1.0).mark(**BAGGAGE)


def lattice():
    panel = silhouette('''
        1 . 1
        . 2 .
        1 . 1''', dx=0.48, dy=0.62, y=0.2, turn=45) + one(0, 0.2).mark(**COLOR)
    return panel.move(-3.3).both() + panel.move(-1.1).both()


def citadel():
    minaret = column(4, 0.68, x=-2.3, y=0.2, way='down').mark(-1, **CALENDAR)
    dome = arc(5, 2.0, 0.7, y=0.25, way='middle', follow=0.5).mark(-1, **CALENDAR)
    wall = row(5, 0.62, y=-0.25, way='edges') + row(5, 0.62, y=-0.85, way='middle').mark(-1, **BOX)
    return minaret.both() + wall + dome + row(3, 0.55, x=-3.7, y=-0.85, way='odd').both()


def jackals():
    head = one(-0.7, 0.75, 25).both() + row(3, 0.55, y=0.15) + row(2, 0.7, y=-0.45)
    return head.move(-2.9, 0.45).both() + head.move(0, -0.35)


def whirling():
    skirt = arc(9, 5.0, -0.3, y=-0.45, way='odd', follow=1) + arc(5, 2.4, -0.15, y=-0.05, way='edges')
    arms = stairs(2, 0.7, 0.2, x=0.95, y=0.95, turn=-72) + stairs(2, 0.7, 0.2, x=-0.95, y=0.65, turn=-72, way='down')
    drums = disc(-3.9, 0.6, 2) + one(-3.9, -0.3).mark(**CALENDAR)
    return skirt + arms + one(0, 0.55) + one(0, 1.2, -10).mark(**CALENDAR) + drums.both()


def bazaar():
    lane = along(curve((-4.1, -0.7), (-2.0, -0.75), (-0.5, -0.2), (-0.6, 0.9), (-1.9, 1.1), (-2.4, 0.45)), 13, way=6, follow=0.3)
    return (lane.mark(-1, -2, **CLOUD) + lane.turn(180, 0, 0.2).mark(-1, -2, **CLOUD) + one(-4.0, 1.0, 15) + one(4.0, -0.6, 15)).riddle()


def oud():
    bowl = ring(10, 2.7, 1.75, x=1.9, y=0.2, way='odd', follow=0.3) + one(1.9, 0.2)
    neck = row(5, 0.6, x=-1.4, y=0.3, way='odd')
    pegs = stairs(3, 0.42, 0.38, x=-3.55, y=-0.3, turn=-45, way='down')
    return pegs + neck + bowl + one(-3.6, 1.2, 10) + one(4.25, 1.2, -10)


def scales():
    beam = row(9, 0.62, y=1.15, way='middle').turn(4, 0, 1.15).move(0, -0.1)
    pan = one(-0.4, 0.2, -22).both() + arc(4, 1.7, -0.2, y=-0.45, way='edges') + one(0, -0.1).mark(**CALENDAR)
    return beam.mark(-1, **CALENDAR) + pan.move(-2.7, -0.12) + pan.move(2.7, 0.2) + row(2, 0.6, y=-0.85) + one(0, -0.3).mark(**COLOR)


def sun_barge():
    gold = row(2, 0.6, y=0.6).mark(**GOLD)
    shrine = column(2, 0.5, x=-0.85, y=0.35).both() + one(0, 1.2).mark(**WINDY)
    hull = arc(13, 7.0, -0.8, y=0.15, way='middle', follow=0.7).mark(0, **stamp('Orange'))
    ends = one(-3.9, 0.7, 10) + one(-3.7, 1.2, -30).mark(**CALENDAR)
    return gold + shrine + hull + ends.both() + one(-2.0, 0.4).both() + one(4.25, -0.85).mark(**passport('Orange'))


def sleeper_train():
    coach = one(0, -0.35, 90) + row(4, 0.6, y=0.3, way='middle')
    rails = row(9, 0.88, y=-0.99, turn=90, way='middle')
    engine = row(3, 0.6, x=3.2, y=0.0) + one(2.6, 0.6)
    return rails + coach.move(-2.9) + coach.move(-0.1) + engine + (one(-3.7, 1.1) + one(-2.9, 1.1) + one(-2.1, 1.1)).mark(**BAGGAGE) + (one(3.9, 1.1) + one(1.65, 1.24)).mark(**CLOUD)


def cobra():
    body = along(curve((-1.6, -0.3), (-1.3, 0.3), (-0.6, 0.5), (0.0, 0.1), (0.7, 0.3), (0.9, 0.9)), 7, follow=0.2)
    hood = one(0.6, 1.0, 20) + one(1.25, 1.0, -20) + one(0.92, 1.24).mark(**CALENDAR)
    basket = row(4, 0.6, x=-2.3, y=-0.85, way='edges') + one(-3.5, 0.2, -35)
    flute = stairs(3, 0.55, 0.3, x=3.0, y=0.2, turn=-60) + one(4.1, 0.9).mark(**CALENDAR)
    return body + hood + basket + flute + row(3, 0.6, x=3.3, y=-0.85, way='middle')


def date_palms():
    def palm(x, y):
        return column(2, 0.55, x=x, y=y - 1.0, way='down') + one(x - 0.75, y - 0.2, -55).both(x) + one(x - 0.35, y + 0.05, 60).both(x) + one(x, y).mark(**WINDY)
    return palm(-3.35, 0.45).both() + palm(-1.15, 1.15).both() + row(3, 0.6, y=-0.85, way='middle')


def obelisks():
    shaft = row(2, 0.6, y=-0.85) + column(4, 0.5, y=0.45, way='down').mark(-1, **CALENDAR)
    pylon = pyramid(2, 2, 2, step=0.55, drop=0.6, x=-1.15, y=-0.2)
    return shaft.move(-3.4).both() + pylon.both() + row(3, 0.8, y=1.0, turn=90, way='middle') + one(0, 1.2).mark(**COLOR) + one(0, -0.85).mark(**BAGGAGE)


def perfume():
    bottle = one(0, 0.35).mark(**GOLD) + one(-0.55, 0.1).both() + row(2, 0.6, y=-0.75) + one(0, -0.45)
    shelf = bottle.move(-3.2).mark(3, **stamp('Green')) + bottle + bottle.move(3.2).mark(4, **stamp('Violet'))
    tickets = one(-1.6, 1.24).mark(**passport('Green')) + one(1.6, 1.24).mark(**passport('Violet')) + one(0, 1.24).mark(**passport('Green'))
    return shelf + one(-1.6, -0.2).both() + one(-1.6, -0.85).mark(**BAGGAGE).both() + tickets


def hourglass():
    glass = pyramid(3, 2, 1, step=0.6, drop=0.35, y=0.85) + pyramid(3, 2, step=0.6, drop=-0.3, y=-0.7)
    return glass.move(-2.6).both() + column(3, 0.8, y=0.2, way='even')


def sphinx():
    body = row(7, 0.62, x=-1.6, y=-0.25, way='middle') + row(7, 0.62, x=-1.6, y=-0.85, way='odd')
    paws = row(4, 0.62, x=2.6, y=-0.85, way='up')
    cloth = one(0.55, 0.45, -20) + one(1.85, 0.45, 20) + one(0.75, 1.1, -30) + one(1.65, 1.1, 30)
    chest = row(2, 0.6, x=1.15, y=-0.3)
    return body + paws + chest + cloth + one(1.2, 0.75).mark(**CALENDAR) + one(-4.1, 0.1, 20).mark(**WINDY) + disc(-2.6, 1.15, 2).mark(1, **CALENDAR) + one(4.2, 0.3).mark(**BOX)


LEVELS = {
    1: ('Tea with Mint', tea_glasses),
    2: ('Three Dunes', dunes),
    3: ('Sails on the Nile', feluccas),
    4: ("The Queen's Necklace", necklace),
    5: ('Heaps of Spice', spices),
    6: ('Papyrus', papyrus),
    7: ('One Hump Is Enough', camel),
    8: ('Bread on His Head', flatbread),
    9: ('Ibises in Step', ibises),
    10: ('Bread from the Oven', oven),
    11: ('Four Mummies', mummies),
    12: ('A Name in Stone', cartouche),
    14: ('The Eye Stays Open', eye),
    15: ('Cats Were Gods Here', cats),
    16: ('The Winged Scarab', scarab),
    17: ('Steam from the Baths', hammam),
    18: ('The Treasure Chamber', treasure_chamber),
    19: ('The Doves Come Home', dovecotes),
    20: ('The Wheel Lifts the River', water_wheel),
    21: ('Cooler by Night', caravan),
    22: ('It Really Flies', carpet),
    23: ('A Crocodile Yawns', crocodile),
    24: ('Steps under the Sand', tomb),
    25: ('Behind the Lattice', lattice),
    26: ('The Citadel Is Lit', citadel),
    27: ('Three Jackals', jackals),
    28: ('The Whirling Skirt', whirling),
    30: ('Lost in the Bazaar', bazaar),
    31: ('An Oud Next Door', oud),
    32: ('Lighter than a Feather', scales),
    33: ('The Sun Sails by Night', sun_barge),
    34: ('The Sleeper South', sleeper_train),
    35: ('One More Tune', cobra),
    36: ('The Oasis', date_palms),
    37: ('Two Needles', obelisks),
    38: ('Perfume Behind Glass', perfume),
    39: ('Time to Go', hourglass),
    40: ('The Sphinx Says Nothing', sphinx),
}
