"""San Francisco, from ducks on a lake to the last light of the journey: ten levels by day, thirty at night."""
from figures import *
from marks import *

LOCK = CHANGING_SUIT


# ---------------------------------------------------------------- the day

def sea_lions():
    """Two of them bark at each other, noses in the air."""
    body = along(curve((-3.9, -0.7), (-2.8, -0.6), (-1.9, -0.1), (-1.6, 0.7)), 7, follow=0.8)
    return (body + one(-1.3, -0.75, 35) + one(-1.1, 1.1, -60)).both()


def sourdough():
    """One large loaf with three cuts, and the knife."""
    loaf = row(6, 0.62, y=0.4, way='odd') + row(7, 0.62, y=-0.3, way='odd')
    knife = along([(2.6, -0.7), (4.0, 0.4)], 3, turn=90)
    return (loaf + row(3, 1.2, y=0.05, turn=-35)).move(-1.1) + knife


def cyclist():
    wheel = ring(6, 1.2, 1.2, y=-0.2, way='up', follow=0.0) + one(0, -0.2).mark(**CYCLING)
    frame = one(-0.75, 0.3, -40) + one(0.75, 0.3, 40) + one(0, -0.3, 90)
    return frame + wheel.move(-2.0).both() + one(0, 1.15, -25)


def painted_ladies():
    house = row(2, 0.6, y=-0.85) + row(2, 0.5, y=-0.2) + one(0, 0.45, 45)
    return house.move(-3.4).mark(-1, **LOCK) + house.move(-1.15, 0.22) + house.move(1.15, 0.45) + house.move(3.4, 0.65).mark(-1, **LOCK)


def cable_car():
    car = (row(5, 0.6, y=-0.3, way='edges') + row(5, 0.6, y=0.95, way='middle') + row(3, 1.1, y=0.35).mark(**LOCK)).turn(8, 0, 0.2)
    street = stairs(3, 0.7, 0.1, x=-3.3, y=-0.85, turn=-82) + stairs(3, 0.7, 0.1, x=3.3, y=0.1, turn=-82)
    return street + car + one(-3.5, 1.1) + one(3.7, -0.85)


def fortune_cookies():
    cookie = one(0.75, 0.35, -70) + one(-0.4, 0, -35).both() + one(0, 0.25).mark(**SUIT)
    return cookie.move(-3.1, -0.5) + cookie.move(-0.1, 0.7) + cookie.move(2.9, -0.5) + row(3, 0.6, y=-0.85, way='even') + one(-3.4, 1.2, 15).both()


def crooked_street():
    return wave(19, 7.8, 1.9, 2, y=0.2, start=0.25, way=4, follow=0.0).mark(-1, -2, -3, -4, **LOCK)


def pelicans():
    bird = one(-0.75, 0.1, -55) + one(-0.2, -0.05, 80) + one(0.35, 0.25, -10) + one(0.9, 0.0, 55)
    return bird.move(-3.2, 0.85) + bird.move(-0.1, 0.95) + bird.move(3.0, 0.85) + row(9, 0.62, y=-0.85, way='odd')


def jeans():
    pair = column(3, 0.55, x=-0.45, y=-0.25, way='down').turn(-8, -0.45, 0.4).both() + one(0, 0.9).mark(**LOCK)
    return pair.move(-2.9) + pair.move(0, 0.3) + pair.move(2.9) + one(-1.45, 1.24).both()


def redwoods():
    trunk = row(2, 0.6, y=-0.85) + row(2, 0.4, y=-0.15) + one(0, 0.55) + one(0, 1.24)
    return trunk.move(-3.2).both() + trunk + one(-1.6, -0.85).both()


# ---------------------------------------------------------------- the night

def hills():
    return wave(21, 8.4, 1.3, 2.5, y=-0.15, start=0.0, way=3, follow=0.35) + disc(1.7, 1.22, 2) + one(-1.7, 1.24)


def dragon_gate():
    tiles = arc(5, 2.2, -0.2, y=1.2, way='edges') + arc(3, 1.2, -0.1, x=-2.6, y=0.6, way='middle').both()
    post = column(3, 0.55, x=-1.45, y=-0.3).mark(-1, **LOCK) + column(2, 0.55, x=-3.6, y=-0.55)
    return tiles + post.both() + one(0, 0.35) + one(0, -0.3).mark(**LOCK)


def fog():
    bank = wave(12, 6.8, 0.3, 3, x=0.8, y=-0.15, way='middle', follow=0.4) + wave(12, 7.0, 0.2, 2, y=-0.75, way=4, follow=0.4).mark(-1, **WINDY)
    tops = column(2, 0.5, x=-2.4, y=0.85, way='down').mark(-1, **LOCK)
    return bank + tops.both() + one(0.2, 0.85).mark(**LOCK)


def crab_supper():
    shell = ring(8, 2.0, 0.9, y=-0.1, way=4, follow=0.0)
    legs = one(-1.7, -0.7, -55) + one(-2.4, -0.8, -30)
    claw = one(-1.7, 0.4, 55) + one(-2.3, 0.8, 30) + one(-2.95, 1.05, 50) + one(-2.2, 1.24).mark(**LOCK)
    return legs.both() + claw.both() + shell + row(2, 0.8, y=0.9) + one(-4.1, -0.7).both()


def the_rock():
    """The prison on its island, and the lighthouse beside it."""
    island = row(12, 0.62, y=-0.85, way='middle') + row(9, 0.66, y=-0.4, way='middle')
    block = row(6, 0.62, x=-0.8, y=0.3, way='odd').mark(3, 4, 5, **LOCK)
    lamp = column(3, 0.5, x=2.2, y=0.6, way='down') + one(3.0, 1.2, 70) + one(1.4, 1.2, -70)
    return island + block + lamp


def flower_children():
    van = row(7, 0.62, y=-0.15, way='edges').mark(0, 1, 2, **FLOWER) + row(6, 0.62, x=-0.2, y=0.55, way='middle') + one(2.0, 0.35, 20)
    return van + row(3, 1.1, x=-0.2, y=1.2).mark(**LOCK) + disc(-1.3, -0.85, 2).both() + one(-3.9, -0.85).mark(**VINE) + disc(3.8, 0.9, 2)


def gold_rush():
    gold = row(3, 0.76, x=-1.6, y=-0.1).mark(**GOLD)
    pan = ring(14, 3.8, 1.5, x=-1.6, y=0.0, way='odd', follow=0.0).mark(7, 9, 12, **LOCK)
    pick = stairs(4, 0.3, 0.45, x=2.7, y=-0.1, turn=-32) + arc(3, 1.6, 0.25, x=3.3, y=0.95, turn=60, way='middle').turn(-20, 3.3, 1.0)
    return gold + pan + pick + one(1.3, 1.2).mark(**WINDY)


def parrots():
    wire = arc(9, 7.4, -0.25, y=0.25, turn=90, way='middle')
    parrot = one(0.15, -0.65, 15) + one(0, 0.25) + one(-0.15, 0.9, 15)
    return wire + parrot.move(-3.2, 0.2) + parrot.move(-1.6) + parrot.move(0, -0.05) + parrot.move(1.6) + parrot.move(3.2, 0.2)


def garage():
    screen = row(5, 0.62, y=1.2, way='middle') + one(-1.3, 0.45).both() + row(5, 0.62, y=-0.2, way='edges') + one(0, 0.5).mark(**LOCK)
    keys = row(7, 0.62, y=-0.85, way='odd')
    return screen + keys + column(3, 0.55, x=-3.6, y=-0.2, way='down').mark(-1, **LOCK).both()


def lifts():
    """One goes up, one comes down, and nobody knows which."""
    door = row(4, 0.62, y=0.0, way='odd') + row(4, 0.62, y=-0.45, way='even') + row(4, 0.62, y=-0.85, way='odd')
    return (door + row(2, 0.85, y=1.1).mark(**CYCLING)).move(-2.2).both()


def conservatory():
    dome = arc(7, 2.6, 1.0, y=0.1, way='middle', follow=0.4).mark(-1, **LOCK)
    wing = arc(4, 1.7, 0.25, x=-2.9, y=0.0, way='edges').mark(-2, **LOCK)
    beds = row(13, 0.6, y=-0.85, way='middle').mark(1, 2, 6, **FLOWER)
    return beds + wing.both() + dome + one(-4.2, 1.24).mark(**VINE) + one(4.2, 1.24)


def otters():
    otter = one(-1.3, -0.1, 75) + row(3, 0.55, x=-0.2, y=-0.1, way='up') + one(1.0, 0.15, -20) + one(-0.1, 0.45, 30)
    return otter.move(-2.1, 0.6).both() + wave(11, 6.6, 0.15, 3, y=-0.78, way=3, follow=0.5)


def mine_cart():
    """It comes out of the hill full to the brim."""
    gold = row(3, 0.76, y=0.75).mark(**GOLD)
    wheels = disc(-1.1, -0.74, 2, 45).both()
    hill = pyramid(1, 2, 3, step=0.6, drop=0.5, x=-3.6, y=-0.35, way='odd')
    cart = row(4, 0.62, y=-0.4, way='odd') + row(5, 0.62, y=0.2, way='even').mark(-2, **LOCK)
    return gold + wheels + cart + hill.both().mark(-3, -4, **LOCK)


def crane():
    """It lifts one suitcase off the ship."""
    mast = column(2, 0.6, x=-1.6, y=0.45, way='down') + row(3, 0.62, x=-1.6, y=-0.85, way='odd').mark(-1, **LOCK)
    jib = row(6, 0.9, x=0.3, y=1.36, turn=90, way='odd') + one(-2.9, 0.9)
    ship = row(5, 0.62, x=2.4, y=-0.85, way='odd').mark(-1, -2, **LOCK)
    return mast + jib + ship + column(2, 0.5, x=2.3, y=0.7) + one(2.3, -0.1).mark(**BAGGAGE)


def moving_uphill():
    street = stairs(13, 0.64, 0.1, y=-0.25, way='middle', turn=9)
    loads = one(-3.3, 0.15, 9) + one(-1.5, 0.35, 9) + one(0.6, 0.7, 9) + one(2.6, 0.9, 9)
    return row(5, 0.62, x=2.9, y=-0.85, way='edges') + street + row(3, 0.55, x=-3.5, y=1.2, way='middle') + loads.mark(0, 1, 3, **BOX).mark(2, **BIG_BOX) + one(4.2, 1.2)


def tea_garden():
    bridge = arc(9, 3.6, 1.6, y=-0.6, way='odd', follow=0.5)
    pine = one(-3.5, -0.85) + row(3, 0.55, x=-3.5, y=-0.1, way='middle') + row(2, 0.5, x=-3.5, y=0.8)
    return bridge + pine.both()


def jazz():
    neck = along(curve((-1.9, 1.2), (-0.95, 1.05), (-0.62, 0.1)), 5, follow=0.2)
    bow = (neck + along(curve((-0.45, -0.84), (0.65, -0.78), (1.3, 0.1)), 5, follow=0.2)).laid(5)
    bell = fan(3, 70, 0.75, x=1.35, y=0.15, lean=-20, way='middle').mark(-1, **LOCK)
    note = one(0, 0.6) + one(0, 0.05) + one(-0.3, -0.4, 55)
    return (bow + bell + note.move(3.0, -0.3).mark(0, **LOCK) + note.move(4.2, 0.6) + note.move(-3.3, -0.1).mark(-1, **LOCK)).riddle()


def island_post():
    hull = arc(9, 5.0, -0.25, y=-0.55, way='middle').mark(0, **stamp('Blue'))
    decks = row(7, 0.62, y=0.1, way='odd') + row(3, 0.62, y=0.8, way='even').mark(1, 2, **LOCK)
    paddle = disc(-3.6, -0.5, 2) + one(-3.6, 0.35, 45)
    return hull + decks + paddle.both().mark(-1, **LOCK) + one(-4.3, 1.24).mark(**passport('Blue')) + one(4.3, 1.24)


def ball_game():
    bat = along([(-4.1, -0.9), (-2.5, -0.4)], 3, turn=90) + along([(-2.0, -0.05), (0.4, 0.7)], 4) + along([(-1.75, -0.55), (0.65, 0.2)], 4)
    base = disc(0, -0.74, 2, 45)
    return bat + disc(2.9, 1.1, 2) + base.move(1.7) + base.move(2.95) + base.move(4.1)


def pyramid_tower():
    spike = row(4, 0.55, y=-0.85, way='edges') + row(3, 0.5, y=-0.3, way='edges') + row(2, 0.4, y=0.25) + one(0, 0.75) + one(0, 1.24).mark(**LOCK)
    offices = column(3, 0.55, x=-2.2, y=-0.3, way='down').mark(-1, **LOCK) + column(4, 0.5, x=-3.2, y=-0.1, way='down')
    return spike + offices.both() + one(4.3, -0.85).mark(**BAGGAGE) + one(-4.3, -0.85)


def stagecoach():
    gold = row(2, 0.74, x=-2.6, y=1.0).mark(**GOLD)
    wheel = disc(0, -0.74, 2, 45)
    body = row(4, 0.62, x=-2.6, y=0.45, way='odd').mark(0, **stamp('Orange')) + row(3, 0.62, x=-2.6, y=0.0, way='middle').mark(-1, **LOCK)
    horse = one(0.7, -0.8) + one(2.2, -0.8) + row(4, 0.6, x=1.4, y=-0.15, way='odd') + one(2.6, 0.5, -25) + one(3.2, 1.0, 55).mark(**LOCK)
    return gold + wheel.move(-3.6) + wheel.move(-1.6) + body + one(-0.3, 0.0, 80).mark(**CYCLING) + horse + one(4.3, -0.85).mark(**passport('Orange'))


def tremor():
    trace = Figure(Card((i - 7) * 0.56, 0.2 + swing) for i, swing in enumerate((0, 0, 0.15, -0.2, 0.45, -0.35, 0.5, -0.4, 0.45, -0.3, 0.3, -0.15, 0.1, 0, 0)))
    needle = Figure(trace.cards[i] for i in order(15, 3)).mark(-1, -5, **LOCK).mark(-3, **FLIPPING)
    cups = one(-3.6, 1.3, 70) + one(-3.0, 1.24, 30)
    return needle + cups.both().mark(0, **CLOCK)


def beach_fire():
    logs = row(3, 0.7, y=-0.85, turn=60, way='even')
    flame = row(3, 0.45, y=-0.1, way='edges') + row(2, 0.4, y=0.55) + one(0.05, 1.15, -12)
    friend = row(2, 0.5, x=-3.3, y=-0.85) + one(-3.3, -0.2) + one(-2.5, 0.1, -70) + one(-1.8, 0.3, -60) + one(-3.35, 0.55).mark(**LOCK)
    return flame + logs + friend.both()


def wine_country():
    hill = wave(13, 7.0, 0.5, 1.5, y=-0.55, start=0.25, way='middle', follow=0.4).mark(0, 1, 4, 5, 8, 9, **FLOWER)
    balloon = one(0, 0.3) + row(2, 0.5, y=0.9) + one(0, 1.24, 90)
    return hill + balloon.move(-2.2).both() + one(-4.3, 1.24).both().mark(**VINE) + one(-3.4, 1.24).both().mark(**VINE)


def grounded():
    plane = one(-2.6, 0.75, 25) + one(3.3, 0.25, 45) + row(9, 0.62, x=0.4, y=0.3, way='edges')
    wing = stairs(2, 0.5, 0.35, x=0.3, y=-0.45, turn=-45)
    cart = row(3, 0.8, x=-3.4, y=-0.85).mark(**BAGGAGE)
    return wing + plane + row(4, 0.6, x=3.0, y=-0.85, way='middle') + cart + row(2, 0.5, x=-4.0, y=1.24).mark(1, **STORM) + one(4.2, 1.24).mark(**STORM)


def last_spike():
    gold = row(2, 0.74, y=-0.5).mark(**GOLD)
    engine = row(2, 1.4, x=-2.7, y=-0.85) + row(5, 0.6, x=-2.5, y=-0.15, way='up') + one(-3.7, 0.55) + column(2, 0.55, x=-1.7, y=0.8, way='down').mark(1, **LOCK) + one(-0.9, -0.6, 35)
    return gold + engine.both() + one(0, 0.2).mark(**FLIPPING) + one(-2.8, 1.24).mark(**STORM) + one(2.8, 1.24)


def heart_left():
    return heart(18, 4.2, 2.1, y=0.2, way=3) + one(-3.6, 0.9, 20).both()


def around_the_world():
    """The last aeroplane home, seen from above."""
    wing = along([(0.9, 0.75), (-1.2, 1.15)], 5, way='down').mark(-1, **LOCK)
    tail = one(-3.2, 0.8, 30) + one(-3.7, 1.1, 40)
    body = row(13, 0.62, y=0.2, way='odd').mark(0, **stamp('Violet')).mark(-2, **BAGGAGE)
    return wing + wing.flip(0.2) + tail + tail.flip(0.2) + body + one(4.3, 1.24).mark(**passport('Violet'))


LEVELS = {
    1: ('Sea Lions on the Rocks', sea_lions),
    2: ('Sourdough', sourdough),
    3: ('Round Glasses, 1967', cyclist),
    4: ('Painted Ladies', painted_ladies),
    5: ('Hold On Tight', cable_car),
    6: ('Fortune Cookies', fortune_cookies),
    7: ('Steeper than It Looks', crooked_street),
    8: ('Pelicans over the Pier', pelicans),
    9: ('Blue, with Rivets', jeans),
    10: ('Three Towers Downtown', redwoods),
    11: ('Up and Down and Up', hills),
    12: ('The Dragon Gate', dragon_gate),
    14: ('Here Comes the Fog', fog),
    15: ('Crab for Supper', crab_supper),
    16: ('The Prison on the Rock', the_rock),
    17: ('Flowers on the Van', flower_children),
    18: ('Gold in the Pan', gold_rush),
    19: ('The Dragon Dances', parrots),
    20: ('It Began in a Garage', garage),
    21: ('Up or Down?', lifts),
    22: ('The Glass House', conservatory),
    23: ('Otters Hold Hands', otters),
    24: ('The Last Cart of Gold', mine_cart),
    25: ('One Suitcase from the Ship', crane),
    26: ('Moving Uphill', moving_uphill),
    27: ('A Rainbow over the Bay', tea_garden),
    28: ('The Crooked Street', jazz),
    30: ('The Last Boat over the Bay', island_post),
    31: ('Out of the Park', ball_game),
    32: ('The Pointed One', pyramid_tower),
    33: ('The Night Stage', stagecoach),
    34: ('Tug of War', tremor),
    35: ('A Fire on the Beach', beach_fire),
    36: ('Whales off the Point', wine_country),
    37: ('Flight Delayed', grounded),
    38: ('The Golden Spike', last_spike),
    39: ('Something Left Behind', heart_left),
    40: ('All the Way Round', around_the_world),
}
