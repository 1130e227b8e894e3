"""Bangkok, from a bowl of noodles to the king's barge: ten levels by day, thirty at night. Nothing here stands still."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def noodle_bowls():
    bowl = one(0, -0.95, 90) + arc(4, 1.7, -0.35, y=-0.2, way='edges') + one(-0.1, 0.55, -35) + one(0.5, 1.05, -35)
    return bowl.move(-3.0) + bowl.move(0) + bowl.move(3.0)


def alms():
    monk = one(-0.2, -0.8, -8).both() + one(0, -0.1) + one(0.05, 0.65, 45)
    return monk.move(-3.6) + monk.move(-1.8, 0.15) + monk.move(0, 0.3) + monk.move(1.8, 0.45) + one(3.6, -0.85) + one(3.6, -0.25)


def spirit_houses():
    house = column(2, 0.5, y=-0.6, way='down') + one(0, 0.15, 90) + one(-0.45, 0.75, -40).both() + one(0, 1.2)
    return house.move(-2.7).mark(-1, **SUIT).both() + house + one(-1.35, -0.85).both()


def ceiling_fans():
    blades = rosette(4, 0.75, y=0.25, start=0.3, way='up') + one(0, 0.25).mark(**CYCLING)
    return blades.move(-2.7) + blades.mirror().move(2.7) + column(4, 0.66, y=0.2, way='edges') + one(-4.3, -0.85).both()


def tuk_tuk():
    roof = row(6, 0.6, x=-0.3, y=1.1, way='odd')
    seat = row(6, 0.6, x=-0.1, y=-0.25, way='edges') + one(-2.1, 0.35, 12) + one(1.9, 0.35, 22)
    wheels = disc(-1.3, -0.85, 2).mark(1, **CYCLING) + disc(2.35, -0.8, 2).mark(1, **CYCLING)
    return seat + roof.mark(4, **CYCLING) + wheels + one(-3.2, -0.7, 20) + one(-3.9, -0.4, -15) + one(3.9, 0.9)


def cold_mall():
    stairs_up = stairs(6, 0.55, 0.36, x=-1.9, y=0.1, way='odd')
    return stairs_up.both() + row(3, 0.6, y=-0.85, way='middle').mark(-1, **OIL) + column(2, 0.5, x=-4.2, y=0.95).mark(1, **OIL).both()


def frangipani():
    flower = rosette(5, 0.48, way='up') + one(0, 0).mark(**CYCLING)
    return flower.move(-3.4, -0.3) + flower.move(-1.15, 0.72) + flower.move(1.15, -0.3) + flower.move(3.4, 0.72)


def lotus():
    flower = fan(5, 110, 1.2, y=0, way='odd').flip().move(0, 0.9) + one(0, 0.62)
    return one(-4.3, 1.2).both() + flower.move(-2.9, -0.1) + flower.move(0, -0.45) + flower.move(2.9, -0.1)


def takraw():
    net = column(3, 0.55, y=-0.3)
    player = one(-2.9, -0.8) + one(-3.0, -0.1, 15) + one(-2.2, 0.1, -65) + one(-1.6, 0.5, -45) + one(-3.35, 0.65, 20).mark(**CYCLING)
    return net + player.both() + disc(0, 1.22, 2).mark(1, **CYCLING) + one(-4.25, -0.85).both()


def longtail():
    hull = arc(9, 5.0, -0.3, x=0.6, y=-0.4, way='odd') + one(3.55, 0.1, -35) + one(3.9, 0.8, -15)
    awning = row(5, 0.62, x=0.6, y=0.85, way='odd')
    shaft = stairs(3, 0.72, 0.25, x=-3.2, y=-0.45, turn=-68, way='down')
    return shaft + hull + awning


# ---------------------------------------------------------------- the night

def sky_lanterns():
    lantern = row(2, 0.45, y=0.25) + one(0, -0.3)
    return lantern.move(-3.8, -0.55) + lantern.move(-2.6, 0.95) + lantern.move(-1.3, -0.3) + lantern.move(0, 1.0) + lantern.move(1.3, -0.3) + lantern.move(2.6, 0.95) + lantern.move(3.8, -0.55)


def straw_hats():
    hat = fan(4, 130, 0.7, y=-0.55, way='edges') + one(0, -0.55) + one(0, 0.55).mark(**CYCLING)
    return hat.move(-3.0, -0.2) + hat.move(0, 0.65) + hat.move(3.0, -0.2) + row(3, 0.7, y=-0.99, turn=90, way='middle')


def boxing_ring():
    ropes = row(9, 0.9, y=-0.9, turn=90, way='middle') + column(3, 0.6, x=-4.2, y=-0.2, way='down').both()
    boxer = one(-1.9, -0.3, -15) + one(-1.2, -0.2, 25) + one(-1.5, 0.4) + one(-0.75, 0.65, -60) + one(-1.65, 1.15).mark(**CYCLING)
    return ropes + boxer.both() + one(-3.0, 1.1).mark(**CYCLING) + one(3.0, 1.1).mark(**OIL)


def fighting_fish():
    tail = fan(5, 110, 1.0, x=-2.6, y=0.2, lean=90, way='even')
    fish = tail + one(-1.9, 0.85, 40) + one(-1.9, -0.5, -40) + row(3, 0.55, x=-1.7, y=0.2, way='up').mark(-1, **CYCLING)
    return fish.both() + column(2, 1.6, y=0.2)


def sky_train():
    track = row(9, 0.92, y=0.05, turn=90, way='middle')
    piers = column(2, 0.35, x=-3.0, y=-0.68).both() + column(2, 0.35, y=-0.68)
    coach = row(3, 0.6, y=0.7, way='middle').mark(-1, **CYCLING)
    return track + piers + coach.move(-2.2) + coach + coach.move(2.2) + one(3.6, 0.65, 40) + one(-4.2, 1.24)


def floating_market():
    boat = arc(5, 2.3, -0.25, y=-0.2, way='edges') + one(-0.5, 0.3, 45) + one(0.4, 0.4).mark(**CYCLING)
    return boat.move(-2.9, -0.35) + boat.move(0, 0.75) + boat.move(2.9, -0.35) + row(3, 0.6, y=-0.85, way='middle').mark(-1, **BOX)


def reclining():
    gold = row(3, 0.76, x=-0.2, y=0.55).mark(**GOLD)
    body = row(10, 0.6, x=0.7, y=-0.05, way='middle')
    couch = row(12, 0.62, y=-0.85, way=4).mark(-1, -3, **CYCLING)
    head = one(-2.9, -0.1, 25) + one(-2.6, 0.55, 15) + one(-3.0, 1.15, 30).mark(**CYCLING)
    return gold + body + couch + head + one(4.3, 1.2).mark(**BAGGAGE)


def orchids():
    bloom = one(-0.5, 0.2, 65).both() + one(0, 0.55) + one(-0.32, -0.4, -30).both() + one(0, -0.05)
    return bloom.move(-3.3, -0.3) + bloom.move(-1.1, 0.65) + bloom.move(1.1, 0.65) + bloom.move(3.3, -0.3)


def wok():
    pan = arc(9, 4.4, -0.6, x=-0.6, y=-0.2, way='odd', follow=0.8) + stairs(3, 0.7, 0.15, x=2.9, y=0.15, turn=-75)
    flames = arc(7, 3.6, 0.5, x=-0.6, y=0.65, way='odd', follow=0.4).mark(4, 5, 6, **CYCLING)
    return pan + flames + column(3, 0.55, x=-4.1, y=-0.3, way='down')


def monsoon():
    rain = Figure()
    for x in (-3.3, -1.1, 1.1, 3.3):
        rain += stairs(3, -0.2, -0.55, x=x - 0.3, y=0.0, turn=-18).mark(-1, **WINDY)
    return (wave(14, 8.0, 0.15, 3, y=1.12, way='middle', follow=0.5) + rain).riddle()


def shrine_doors():
    """Two tall doors, each with its lock, and a lock for each guard."""
    leaf = column(3, 0.5, x=-0.37, y=-0.35)
    door = leaf.both() + one(-0.62, 0.85, 40).both() + one(0, 1.2) + one(0, -0.55).mark(**SUIT)
    guard = column(2, 0.5, y=-0.5)
    return door.move(-2.3).both() + guard.move(-4.1).mark(-1, **SUIT).both() + guard + one(0, 0.6)


def elephant_head():
    ear = ring(8, 1.5, 1.3, y=0.2, way='odd', follow=0.8)
    trunk = column(3, 0.65, x=-0.35, y=-0.15, way='down').both()
    return ear.move(-3.0, -0.1).both() + trunk + one(0, 1.2)


def fireflies():
    firefly = one(0, 0.45).mark(**GOLD) + one(-0.7, 0.55, 50).both() + one(-0.35, -0.2, -25).both() + one(0, 1.2, 45) + one(0, -0.8).mark(**FLIPPING)
    return firefly.turn(14).move(-3.1, -0.05) + firefly.move(0, -0.03) + firefly.turn(-14).move(3.1, -0.05)


def crocodiles():
    pier = row(3, 0.6, y=-0.8, way='edges') + row(3, 0.6, y=-0.1, way='edges') + row(2, 0.6, y=0.6) + one(0, 1.2).mark(**CYCLING)
    upper_jaw = stairs(4, 0.6, 0.2, x=-2.7, y=0.85, turn=20).mark(-1, **CYCLING)
    lower_jaw = row(3, 0.6, x=-3.0, y=-0.85, way='middle') + one(-4.2, 0.0)
    return pier + upper_jaw.both() + lower_jaw.both().mark(4, **BOX)


def roof_chimes():
    eave = along(curve((-4.1, 1.15), (-3.2, 0.55), (-1.6, 0.7), (-0.3, 1.2)), 8, way='up', follow=0.5)
    bell = one(0, -0.1) + one(0, -0.7, 45).mark(**WINDY)
    return eave.both() + bell.move(-3.2).both() + bell.move(-1.3, 0.1).both() + one(0, 0.6) + one(0, -0.6, 90) + one(0, -0.1)


def siamese_cats():
    cat = one(-1.3, 0.25, 15) + one(-1.05, -0.45, 50) + row(3, 0.5, x=-0.1, y=-0.7, way='up') + one(0.45, -0.05) + one(0.15, 1.0, 22) + one(0.85, 1.0, -22) + one(0.5, 0.55)
    return cat.move(-2.0).both() + one(-4.25, 1.2).both()


def moped_family():
    wheels = disc(-2.3, -0.75, 2).mark(1, **CYCLING) + disc(2.5, -0.75, 2).mark(1, **CYCLING)
    seat = row(8, 0.6, y=-0.3, way='edges') + one(2.45, 0.35, 20)
    riders = column(2, 0.6, x=-1.8, y=0.75, way='down') + one(-0.8, 0.45) + column(2, 0.7, x=0.2, y=0.8, way='down') + one(1.2, 0.4)
    return seat + wheels + riders.mark(4, **CYCLING) + stairs(3, 0.4, -0.15, x=-3.8, y=0.2, turn=20, way='down') + one(3.9, 0.5, 45) + one(4.25, 0.5)


def guardians():
    giant = one(-0.55, -0.75, -30).both() + one(-0.75, 0.1, 35).both() + row(2, 0.45, y=0.0) + one(0, 1.24) + one(0, 0.65).mark(**CYCLING)
    gate = column(3, 0.6, x=-0.7, y=-0.25).both() + one(-0.4, 0.9, -35).both() + one(0, 1.24).mark(**CYCLING)
    return giant.move(-3.0).both() + gate + one(0, -0.85).mark(**COLOR)


def monitor_lizard():
    tail = along(curve((-4.1, 0.9), (-3.5, 0.0), (-2.4, -0.2), (-1.3, 0.2)), 7, way='down', follow=0.6)
    body = row(6, 0.6, x=0.8, y=0.25, way='odd')
    legs = one(-0.6, 1.05, 30) + one(-0.6, -0.55, -30) + one(1.9, 1.05, -30) + one(1.9, -0.55, 30)
    return body + tail + legs + one(3.05, 0.25, 90) + one(3.75, 0.3, -60)


def giant_swing():
    posts = stairs(3, 0.15, 0.62, x=-2.05, y=-0.15, turn=-12, way='down').both()
    beam = row(8, 0.62, y=1.24, way='edges').mark(-1, -2, **WINDY)
    seat = stairs(2, 0.25, -0.5, x=0.1, y=0.25, turn=22) + row(2, 0.6, x=0.5, y=-0.7, turn=22)
    flags = column(3, 0.6, x=-3.7, y=-0.25, way='down').mark(-1, **WINDY)
    return posts + beam + seat + flags.both()


def golden_mount():
    gold = row(2, 0.74, y=0.7).mark(**GOLD)
    hill = row(6, 0.62, y=0.05, way='edges').mark(0, 1, **FLOWER) + row(10, 0.62, y=-0.75, way='middle').mark(1, 2, 3, **FLOWER)
    flags = one(-2.6, 0.9, 25).mark(**WINDY)
    return gold + one(-0.95, 0.85, 20).both() + hill + flags.both() + one(-4.3, 1.24).both().mark(**VINE) + one(4.3, -0.85).mark(**VINE)


def garland_stall():
    loop = one(0, -0.85) + ring(7, 1.3, 1.3, y=0.55, way=4, follow=0.0).mark(0, **FLOWER)
    return loop.move(-2.4).mark(-1, **CYCLING).both() + loop.mark(-1, **WINDY) + one(-4.3, 0.2).mark(**VINE)


def buckets():
    """It is the New Year, and somebody stands behind the door with two of them."""
    pail = arc(7, 2.4, 0.95, y=0.3, way='odd', follow=0.8) + row(4, 0.62, y=-0.1, way='odd').mark(-1, **CYCLING) + row(3, 0.62, y=-0.75, way='edges')
    return pail.move(-2.3).both()


def naga():
    body = wave(15, 5.6, 1.1, 1.5, x=-1.3, y=-0.15, start=0.25, way=5, follow=0.3)
    heads = fan(5, 120, 1.05, x=3.0, y=0.1, way='even').mark(2, 3, 4, **CYCLING)
    return body + row(2, 0.6, x=2.4, y=-0.75) + one(3.0, -0.2) + heads + one(-1.3, 1.24).mark(**CLOUD)


def backpackers():
    bunk = row(4, 0.55, y=0, way='down') + one(-0.7, 0.35, 25)
    hostel = bunk.move(-2.45, 0.75).mark(0, **stamp('Blue')) + bunk.move(-2.45, -0.8) + bunk.mirror().move(2.45, 0.75) + bunk.mirror().move(2.45, -0.8).mark(0, **stamp('Green'))
    ladder = column(4, 0.66, y=0.2, way='edges').mark(-1, -2, **CLOUD)
    posts = one(-0.62, 0.2).both()
    return hostel + posts + ladder + one(-4.34, 1.24).mark(**passport('Blue')) + one(4.34, 1.24).mark(**passport('Green')) + one(-4.34, -0.85).mark(**passport('Green'))


def white_elephants():
    elephant = one(-2.2, 0.55).mark(**GOLD) + one(-2.9, -0.8).mark(**GOLD) + one(-1.65, -0.8) + row(4, 0.58, x=-2.3, y=-0.1, way='middle').mark(0, **FLOWER) + one(-1.15, 0.4, -10) + one(-0.6, 0.9, -25).mark(**CYCLING)
    return elephant.both() + one(0, -0.85).mark(**FLOWER) + one(0, -0.4).mark(**WINDY) + one(-4.3, 1.24).mark(**VINE) + one(-4.2, -0.5, -20).both()


def sticky_rice():
    mango = arc(5, 2.0, 0.35, y=0.0, way='even', follow=1.0)
    rice = pyramid(3, 2, step=0.6, drop=-0.5, y=0.1)
    return row(7, 0.92, y=-0.75, turn=90, way='middle') + mango.move(-2.6, -0.05).both() + rice


def royal_barge():
    hull = arc(13, 7.0, -0.2, y=-0.05, way='middle').mark(1, 2, 3, **FLOWER)
    prow = one(3.85, 0.45, -15) + one(3.85, 1.05, 10) + one(4.2, 1.24).mark(**CYCLING)
    stern = one(-3.9, 0.4, 25) + one(-4.15, 1.05, 10).mark(**CYCLING)
    pavilion = row(3, 0.62, y=0.5, way='edges') + one(-0.4, 0.95, -40).both() + one(0, 1.24).mark(**COLOR)
    return hull + prow + stern + pavilion + row(4, 1.6, y=-0.82, turn=-12) + one(-2.2, 1.24).mark(**VINE)


LEVELS = {
    1: ('Noodles for Breakfast', noodle_bowls),
    2: ('The Morning Round', alms),
    3: ('Houses for the Spirits', spirit_houses),
    4: ('Ceiling Fans', ceiling_fans),
    5: ('Tuk-Tuk', tuk_tuk),
    6: ('The Mall Is Freezing', cold_mall),
    7: ('Frangipani', frangipani),
    8: ('Three Lotus Flowers', lotus),
    9: ('Feet Only', takraw),
    10: ('The Longtail Boat', longtail),
    11: ('Lanterns Go Up', sky_lanterns),
    12: ('Three Straw Hats', straw_hats),
    14: ('Fight Night', boxing_ring),
    15: ('Fighting Fish', fighting_fish),
    16: ('Above the Traffic', sky_train),
    17: ('The Market Floats Home', floating_market),
    18: ('Lying Down, in Gold', reclining),
    19: ('Night Orchids', orchids),
    20: ('Fire in the Wok', wok),
    21: ('Monsoon', monsoon),
    22: ('Doors of Mother-of-Pearl', shrine_doors),
    23: ('The Elephant Comes Closer', elephant_head),
    24: ('Fireflies by the Canal', fireflies),
    25: ('Crocodiles Left and Right', crocodiles),
    26: ('Bells under the Eaves', roof_chimes),
    27: ('Siamese Cats', siamese_cats),
    28: ('Four on a Moped', moped_family),
    30: ('Giants at the Gate', guardians),
    31: ('Something in the Park', monitor_lizard),
    32: ('The Giant Swing', giant_swing),
    33: ('The Golden Mount', golden_mount),
    34: ('Jasmine for the Mirror', garland_stall),
    35: ('Two Buckets for the New Year', buckets),
    36: ('The Serpent Has Five Heads', naga),
    37: ('Bunk Beds', backpackers),
    38: ('White Elephants', white_elephants),
    39: ('Mango and Sticky Rice', sticky_rice),
    40: ("The King's Barge", royal_barge),
}
