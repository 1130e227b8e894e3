"""Sydney, from the first swim to midnight on the harbour: ten levels by day, thirty at night."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def sunglasses():
    lens = row(3, 0.68, x=-1.7, y=0.7) + one(-1.36, 0.0, -14) + one(-2.04, 0.0, 14)
    return one(0, 0.9, 90) + lens.both() + one(-3.05, 1.05, 60).both() + one(-3.7, 0.85, -50).both()


def flags():
    flag = column(2, 0.7, y=0.0) + one(0.5, 1.3, 90) + one(0.55, 0.8, 90)
    swimmers = one(-1.95, 0.55, 10) + one(-0.65, 0.4, -8) + one(0.65, 0.6, 8) + one(1.95, 0.45, -10)
    return flag.move(-4.0) + flag.move(3.4) + (wave(8, 4.9, 0.3, 2, y=-0.4, way='odd') + swimmers).move(-0.3)


def sunrise():
    return arc(9, 6.4, 1.35, y=0.0) + arc(7, 4.6, 0.95, y=-0.2, way='odd') + one(-3.2, -0.5).mark(**CLOUD).both()


def oysters():
    shell = fan(5, 140, 1.0, x=-2.8, y=-0.4, way='odd') + one(-2.8, -0.5).mark(**COLOR)
    return shell.both() + rosette(5, 0.78, y=0.1, way='up') + one(0, 0.1)


def fish():
    one_fish = one(1.05, 0.3, -40) + one(1.05, -0.3, 40) + one(-0.35, 0.3, 62) + one(-0.35, -0.3, -62) + one(0.35, 0.0) + one(-0.35, 0).mark(**COLOR)
    return one_fish.move(-3.2, 0.75) + one_fish.move(-0.1, -0.4) + one_fish.move(3.0, 0.55)


def beach_umbrella():
    umbrella = one(0, -0.85) + one(0, 1.2) + arc(3, 1.3, 0.3, y=0.6, way='middle') + arc(4, 2.1, 0.3, y=0.1, way='middle') + arc(5, 2.9, 0.35, y=-0.5, way='odd')
    return umbrella + one(-2.9, -0.8).mark(**BOX) + one(-3.9, -0.8).mark(**BOX) + one(3.2, -0.8).mark(**BIG_BOX)


def flip_flops():
    flip_flop = one(-0.38, 1.05, 30) + one(0.38, 1.05, -30) + row(2, 0.78, y=0.4) + one(-0.38, -0.4).mark(**COLOR)
    return flip_flop.move(-3.45).both() + flip_flop.move(-1.15).both()


def chips():
    gull = one(-0.5, 0.1, 58) + one(0.5, 0.1, -58) + one(0, -0.1)
    paper = one(0, -0.82) + one(-0.34, -0.25, 10) + one(0.34, -0.25, -10)
    return paper + fan(5, 74, 1.6, y=-0.85, way='even') + gull.move(-3.7, 1.0).both() + gull.move(-2.5, 0.0).both()


def turtles():
    turtle = one(-0.5, 0.4, 45) + one(0.5, 0.4, -45) + one(-0.5, -0.4, -45) + one(0.5, -0.4, 45) + one(0, 1.03) + one(0, 0).mark(**COLOR)
    return turtle.move(-3, -0.25) + turtle.move(0, 0.2) + turtle.move(3, -0.25)


def bridge():
    pylon = column(2, 0.6, x=-3.6, y=-0.2)
    return row(7, 0.9, y=-0.75, turn=90, way='middle') + pylon.both() + arc(6, 4.9, 1.05, y=-0.1) + arc(7, 6.0, 1.4, y=-0.15)


# ---------------------------------------------------------------- the evening

def penguins():
    penguin = one(0, -0.62, 90) + one(0, 0.8) + one(-0.36, 0.05, -16) + one(0.36, 0.05, 16) + one(0, -0.08)
    return sum((penguin.turn(4 if i % 2 else -4).move(i * 1.8 - 3.6, 0.15 if i % 2 else -0.1) for i in range(5)), Figure())


def train():
    wheels = row(2, 1.1, x=-2.4, y=-0.92, turn=90).both()
    roof = row(6, 0.92, y=1.36, turn=90, way='middle')
    return wheels + roof + row(11, 0.58, y=0.8, way=4) + row(11, 0.64, y=-0.26, way='odd').mark(6, 8, 10, **COLOR)


def surf():
    water = along(curve((-3.3, -0.8), (-2.0, -0.45), (-0.6, 0.3), (0.5, 0.5)), 9, way='odd')
    wall = along(curve((-4.2, -0.7), (-2.7, -0.1), (-1.1, 0.8), (0.8, 1.15), (2.6, 0.85), (3.1, -0.1), (2.3, -0.75), (1.3, -0.6)), 19, way=3)
    boards = one(-3.5, 0.35, 10) + one(-2.3, 0.85, 10) + one(-0.9, 1.2, 10)
    return water + wall + boards.mark(**COLOR) + one(1.35, 0.05).mark(**CLOUD)


def spanner():
    jaw = arc(7, 1.9, 0.95, way='odd').turn(90).move(3.9, 0.2).mark(-1, -3, **COLOR)
    ring_end = ring(8, 1.5, 1.4, x=-3.4, y=0.2, way='odd')
    return ring_end + jaw + row(8, 0.62, x=0.0, y=0.2, way='edges')


def yachts():
    yacht = fan(7, 170, 0.85, way='odd').flip() + one(0.55, 0.8, -28) + one(-0.1, 0.85, -18)
    buoy = one(0, -0.55) + one(0, 0).mark(**COLOR)
    return yacht.move(2.1, 0.1).both() + buoy.move(-4.2, 0.9) + buoy.move(0, 1.1) + buoy.move(4.2, 0.9)


def storm():
    bolt = one(-0.2, 0.55, 24) + one(0.2, 0.05, -24) + one(-0.2, -0.5, 24) + one(0, 1.2).mark(**CLOUD)
    return row(5, 1.6, y=1.2, turn=90) + bolt.move(-2.4).both() + bolt.move(-0.8).both()


def pearls():
    shell = fan(9, 140, 1.55, y=-0.35, way='odd').mark(6, **CLOUD) + fan(6, 150, 0.78, y=-0.02, way='up').flip()
    small = fan(7, 170, 0.84, way='edges').mark(0, **GOLD) + one(0, -0.1).mark(**COLOR)
    return row(2, 0.78, y=0).mark(**GOLD) + shell + small.move(-3.35, -0.4).both() + one(0, -0.8).mark(**COLOR)


def southern_cross():
    star = rosette(4, 0.36, way='odd', start=0.5)
    return star.move(-1.5, 0.95) + star.move(1.5, 1.0) + star.move(-0.1, -0.55) + disc(1.9, -0.6, 2) + star.move(-3.7, -0.2) + star.move(3.7, -0.3)


def ferry():
    hull = arc(13, 7.4, -0.5, y=-0.3, way=3)
    decks = row(2, 1.4, y=1.25) + row(6, 0.66, y=0.85, way='middle') + row(7, 0.66, y=0.4, way='odd')
    return decks + hull + one(-3.45, 0.5).mark(**BOX) + one(-2.7, 0.42).mark(**BOX) + one(3.2, 0.5).mark(**BIG_BOX)


# ---------------------------------------------------------------- the night

def hermit_crab():
    shell = fan(4, 140, 0.62, way='up') + one(0, -0.25).mark(**COLOR)
    claw = one(-1.25, 0.35, 50) + one(-1.75, 0.95, 20)
    legs = one(-1.0, -0.55, -40) + one(-1.35, -0.2, -60)
    crab = one(-0.38, 0.75) + one(0.38, 0.75) + legs.both() + claw.both() + one(0, 0).mark(**BIG_BOX)
    return shell.move(-3.65, -0.7) + shell.move(-1.55, -0.7) + shell.move(-2.6, 0.65) + crab.move(2.2, 0)


def moth():
    wing = (along(curve((-1.1, 0.7), (-2.0, 0.6), (-2.8, 0.9), (-3.6, 1.2)), 5) + along(curve((-1.0, 0.0), (-2.0, -0.2), (-3.0, 0.1), (-3.8, -0.1)), 5)
            + along(curve((-0.6, -0.6), (-1.3, -0.85), (-2.15, -0.75)), 4))
    head = one(0, -0.3) + one(0, 1.25) + one(-0.45, 1.0, 20) + one(0.45, 1.0, -20) + row(2, 0.76, y=0.35)
    return (wing.both() + head).mark(8, 19, 26, **COLOR).mark(18, **BOX)


def cricket():
    wicket = row(3, 0.8, y=-0.72) + row(3, 0.8, y=0.0) + one(-0.42, 0.72, 82) + one(0.42, 0.75, -78)
    bat = along([(-1.1, -0.75), (0.4, 0.65)], 4, turn=90) + one(0.9, 1.12, -48)
    return wicket.move(-3.4) + wicket.move(3.4) + bat.move(0.3, 0) + disc(-1.25, 0.9, 2)


def flannel_flowers():
    flower = one(0, 0).mark(**GOLD) + rosette(8, 0.84, way=4).without(0) + one(0, 1.15).mark(**COLOR)
    return flower.move(-3.1, 0.0) + flower + flower.move(3.1, 0.0)


def camping():
    slope = along([(-0.22, 1.05), (-0.5, 0.35), (-0.95, -0.65)], 4, turn=90)
    tent = one(0, -0.15) + slope.both() + one(0, -0.55).mark(**COLOR)
    return tent.move(-3.2) + tent.move(0, 0.1) + tent.move(3.2) + one(1.6, -0.8).mark(**BOX)


def songbook():
    """Its pages lie open, so that each note can be read."""
    page = row(4, 0.7, x=3.15, y=1.15, way='even') + row(7, 0.54, x=2.62, y=0.58)
    stand = one(0, 0.75) + one(0, 0.15) + one(0, 1.35, 90) + one(0, -0.5).mark(**COLOR)
    desk = row(9, 0.64, y=-0.82, way='odd')
    return (page.move(-5.24) + page).mark(**FACE_UP).mark(-1, **CLOUD) + desk.mark(5, 8, **COLOR) + stand


def koala():
    ear = rosette(6, 0.6) + one(0, 0)
    face = one(0, 0.85) + ring(12, 2.7, 1.85, y=0.2, way='odd')
    return ear.move(-2.8, 0.6).both() + face + one(-0.72, 0.45).both() + one(0, -0.1)


def pavlova():
    plate = row(5, 1.04, y=-0.99, turn=90)
    cake = one(-2.2, -0.4, -14).both() + row(6, 0.67, y=-0.42, way='odd')
    cream = arc(7, 3.9, 0.3, y=0.25, way='odd')
    return plate + cake + cream + row(3, 1.2, y=1.12) + one(-3.5, -0.8).mark(**BOX) + one(-4.3, -0.8).mark(**BOX) + one(3.85, -0.8).mark(**BIG_BOX)


def crocodile():
    """Somebody should have left the parcel next door."""
    spikes = row(3, 1.3, x=0.8, y=0.2, turn=45)
    body = one(-0.7, -0.85) + one(2.2, -0.85) + row(8, 0.62, x=0.8, y=-0.2, way='odd').mark(-1, **COLOR)
    tail = along([(3.5, -0.3), (4.2, -0.7)], 2, turn=90)
    jaws = along([(-1.8, 0.25), (-3.6, 1.15)], 4, turn=90).mark(-1, **COLOR) + along([(-1.9, -0.5), (-3.9, -0.9)], 3, turn=90)
    return spikes + tail + jaws + body + one(-1.1, 0.6).mark(**COLOR) + one(-3.4, 0.0).mark(**BOX)


def washing():
    shirt = one(-0.45, 0.3, -48) + one(0.45, 0.3, 48) + one(0, 0.25) + one(0, -0.4)
    trousers = one(0.08, 0.3) + one(-0.3, -0.35, -7) + one(0.46, -0.35, 7)
    line = arc(9, 8.1, -0.15, y=1.34, turn=90)
    return line + shirt.turn(-9).move(-3.5, 0.3) + trousers.turn(-9).move(-1.7, 0.3) + shirt.turn(-9).move(0, 0.2) + trousers.turn(-9).move(1.8, 0.3) + shirt.turn(-9).move(3.4, 0.3)


def barbecue():
    smoke = one(0.05, 0.93, -8) + one(0, 1.22).mark(**CLOUD)
    sausages = row(5, 1.3, y=-0.16, turn=-50)
    return row(11, 0.62, y=-0.8, way='odd') + sausages + smoke.move(-1.95) + smoke.move(-0.65) + smoke.move(0.65) + smoke.move(1.95)


def treasure_chest():
    """Under the floor of an old house by the quay."""
    gold = row(3, 0.76, y=0.25).mark(**GOLD)
    lid = arc(7, 4.0, 0.25, y=0.95, way='odd').mark(-1, **CLOUD)
    chest = row(6, 0.64, y=-0.3, way='edges') + row(6, 0.64, y=-0.85, way='odd').mark(-2, **COLOR)
    return gold + lid + chest + column(2, 0.6, x=-3.3, y=-0.5).mark(-1, **COLOR) + one(3.3, -0.85).mark(**BOX)


def parachutes():
    chute = fan(5, 130, 0.95, y=0.2, way='odd') + one(-0.3, -0.15, 14) + one(0.3, -0.15, -14)
    parcel = one(0, -0.85)
    cloud = one(-0.2, 0.1, 90) + one(0, 0).mark(**CLOUD)
    return (chute + parcel.mark(**BOX)).move(-3.1).both() + chute + parcel.mark(**BIG_BOX) + cloud.move(-1.55, 1.1).both()


def bats():
    awake = one(0, 0.5) + one(-0.68, 0.0, -38) + one(0.68, 0.0, 38) + one(0, -0.3)
    asleep = one(0, 0.5) + one(0, -0.15).mark(**COLOR)
    branch = row(9, 0.93, y=1.35, turn=90, way='middle')
    return branch + awake.move(-3.4, 0.2) + asleep.move(-1.7, 0.2) + awake.move(0, 0.0) + asleep.move(1.7, 0.2) + awake.move(3.4, 0.2)


def organ():
    pipes = row(8, 0.8)
    return pipes.move(0, 1.2) + pipes.move(0, 0.68) + pipes.move(0, 0.16) + pipes.move(0, -0.36).mark(1, 2, 6, **COLOR) + one(0, -0.85).mark(**BIG_BOX)


def beach_house():
    roof = along([(-3.2, 0.25), (-0.35, 1.1)], 5, turn=90)
    wall = row(7, 0.75, y=-0.25) + row(9, 0.64, y=-0.8, way='odd').mark(6, 7, **COLOR)
    return one(1.9, 1.1) + wall + roof.both() + one(2.15, 1.25).mark(**CLOUD) + one(3.7, -0.8).mark(**BOX)


def kangaroos():
    pouch = one(-2.75, -0.4) + one(-0.6, -0.4) + one(2.6, -0.4)
    small = one(0.62, -0.05, -22) + one(0, 0, 4) + one(0.0, 0.62, 12)
    medium = one(0.64, -0.05, -20) + one(0, 0.62, 4) + one(0.58, 0.5, -24) + one(-0.03, 1.05, 12)
    large = one(1.25, -0.08, -32) + one(0.64, 0) + one(0.62, 0.6, -22) + one(0, 0.62, 4) + one(-0.02, 1.22, 12)
    ground = row(8, 0.94, x=-0.5, y=-0.98, turn=90, way='middle')
    return (pouch.mark(**GOLD) + small.move(-4.0, -0.4) + large.move(-2.75, -0.4) + large.move(-0.6, -0.4).mark(4, **CLOUD) + medium.mirror().move(2.6, -0.4)
            + ground + one(-1.55, -0.8).mark(**COLOR) + one(0.55, -0.8).mark(**COLOR) + one(4.2, -0.8).mark(**BOX))


def whale():
    lobe = along(curve((-0.4, 0.7), (-1.4, 1.15), (-2.6, 1.1), (-3.4, 0.45)), 6, way=3) + one(-0.36, 0.1, 8)
    return lobe.both() + row(2, 0.6, y=-0.45) + wave(13, 8.0, 0.1, 3, y=-0.83, way=3)


def cracker():
    twist = one(-3.9, 0.65) + one(-3.9, -0.25) + one(-3.9, 0.2).mark(**COLOR)
    upper = arc(11, 6.5, 1.0, y=0.25, way='odd').mark(8, **CLOUD)
    lower = arc(11, 6.2, -0.9, y=0.05, way='middle')
    return lower + row(7, 0.92, y=0.2, turn=90, way='middle') + upper + twist.both() + one(0, 0.0).mark(**BOX)


LEVELS = {
    1: ('Sunglasses On', sunglasses),
    2: ('Between the Flags', flags),
    3: ('The Sun Comes Up', sunrise),
    4: ('The Oyster Says No', oysters),
    5: ('Reef Fish', fish),
    6: ('Presents under the Beach Umbrella', beach_umbrella),
    7: ('Flip-Flops at the Door', flip_flops),
    8: ('Chips and Seagulls', chips),
    9: ('Turtles Have Time', turtles),
    10: ('The Harbour Bridge', bridge),
    11: ('Penguins Come Home', penguins),
    12: ('Upstairs on the Train', train),
    14: ('One Last Wave', surf),
    15: ('Left Behind on the Bridge', spanner),
    16: ('Yachts between the Buoys', yachts),
    17: ('A Storm after Supper', storm),
    18: ('Pearls in the Dark', pearls),
    19: ('The Southern Cross', southern_cross),
    20: ('The Night Ferry', ferry),
    21: ('A Crab Moves House', hermit_crab),
    22: ('A Very Large Moth', moth),
    23: ('Cricket until Dark', cricket),
    24: ('Three Flannel Flowers', flannel_flowers),
    25: ('Camping by Starlight', camping),
    26: ('The Songbook', songbook),
    27: ('The Koala Wakes Up', koala),
    28: ('Birthday Pavlova', pavlova),
    30: ('The Crocodile Gets a Parcel', crocodile),
    31: ('The Washing Stayed Out', washing),
    32: ('Smoke over the Barbecue', barbecue),
    33: ('The Chest under the Floor', treasure_chest),
    34: ('Post for the Islands', parachutes),
    35: ('Two Bats Sleep In', bats),
    36: ('All Stops Out', organ),
    37: ("Somebody's Home", beach_house),
    38: ('Kangaroos in the Dark', kangaroos),
    39: ('The Whale Waves Goodbye', whale),
    40: ('The Last Cracker of the Year', cracker),
}
