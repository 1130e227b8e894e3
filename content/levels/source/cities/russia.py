"""Moscow in winter, from the wooden dolls to the troika: ten levels by day, thirty at night. Snowmen stand where much lies open."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def dolls():
    large = row(3, 0.45, y=-0.75, way='middle') + row(2, 0.6, y=-0.1) + one(0, 0.85)
    middle = row(2, 0.55, y=-0.8) + one(0, -0.3, 90) + one(0, 0.35)
    small = one(0, -0.85, 90) + one(0, -0.25)
    return large.move(-3.3) + middle.move(-1.2) + middle.stretch(0.6, 0.75, y=-0.8).move(0.6) + small.move(2.2) + one(3.5, -0.85)


def mittens():
    """Two, and the string that keeps them together."""
    mitten = row(3, 0.6, y=0.75, way='odd') + row(3, 0.6, y=0.25, way='even') + one(-1.2, 0.45, 50) + row(3, 0.7, y=-0.55, way='odd')
    return arc(5, 3.2, -0.2, y=-0.6, turn=90) + mitten.move(-2.7).both()


def samovar():
    urn = one(0, -0.85, 90) + row(3, 0.5, y=-0.3, way='middle') + one(-1.2, 0.5, 15).both() + row(2, 0.7, y=0.4) + one(0, 1.15)
    cup = one(0, -0.95, 90) + one(0.45, -0.4, -15) + one(0, -0.35)
    return urn + cup.move(-2.5).mirror(-2.5).mark(-1, **COLOR).both() + disc(-3.9, 0.9, 2).both()


def snowmen():
    snowman = row(3, 0.5, y=-0.8, way='middle') + one(-0.85, 0.3, 50).both() + row(2, 0.4, y=0) + one(0, 0.9).mark(**OIL)
    return snowman.move(-2.2).both() + one(-4.2, -0.8).both()


def firs():
    fir = one(0, -0.85) + one(-0.45, -0.3, -35).both() + one(-0.25, 0.3, -25).both() + one(0, 0.8)
    return fir.move(-3.2).both() + fir.move(0, 0.4) + row(2, 3.2, y=-0.85).mark(**OIL) + one(-1.6, 1.2).mark(**OIL) + one(1.6, 1.2)


def balalaika():
    body = along([(-3.8, -0.8), (-3.8, 1.2), (-1.3, 0.2), (-3.8, -0.8)], 11, closed=True, way='odd', follow=0)
    neck = row(7, 0.62, x=1.4, y=0.2, way='odd')
    return body + neck.mark(4, 6, **COLOR) + one(3.9, 0.65, -25) + one(3.9, -0.3, 25).mark(**COLOR)


def sledging():
    hill = along(curve((-4.2, 0.3), (-2.2, 0.0), (0.4, -0.75), (4.0, -0.85)), 14, way='middle', follow=0.7)
    return hill + one(-3.3, 1.1, -8).mark(**OIL) + one(-1.2, 0.45, -20).mark(**OIL) + one(1.0, 0.0, -8).mark(**OIL) + one(3.0, -0.1).mark(**OIL) + one(1.8, 1.2, 15) + one(3.9, 1.1, -15)


def birches():
    def birch(x, lean):
        return column(4, 0.66, x=x, y=0.2, way='edges').turn(lean, x, 0.2)
    return (birch(-3.3, 6) + birch(-1.1, -4)).both() + one(0, 0.2, 45)


def drawbridge():
    leaf = stairs(4, 0.5, -0.5, x=-2.4, y=0.35, turn=42, way='odd') + row(2, 0.7, x=-0.95, y=-0.9, turn=90)
    return leaf.both() + one(0, 0.2).mark(**OIL) + column(2, 0.5, x=-4.2, y=-0.6).mark(1, **OIL).both()


def fur_hat():
    crown = arc(7, 3.6, 0.3, y=0.85, way='odd') + row(7, 0.6, y=0.3, way='even')
    flap = one(-2.2, -0.2, -15) + one(-2.45, -0.75, -25)
    return flap.both() + crown


# ---------------------------------------------------------------- the night

def snowflakes():
    flake = rosette(6, 0.62, way='odd') + one(0, 0)
    return flake.move(-3.2, 0.55) + flake.move(0, -0.15) + flake.move(3.2, 0.55) + one(-1.6, 1.24).both()


def shawl():
    hem = along([(-3.3, 1.15), (0, -0.75), (3.3, 1.15)], 13, way='odd', follow=0.4).mark(1, 2, 3, 4, 5, **FLOWER)
    return row(6, 0.62, y=1.2, way='edges') + hem + one(-4.2, -0.85).both().mark(**VINE) + one(-3.2, -0.85).mark(**VINE)


def wall():
    tower = column(3, 0.6, x=-3.3, y=0.0, way='down') + one(-3.3, 1.2).mark(**COLOR)
    return row(9, 0.62, y=-0.85, way='middle') + row(9, 0.62, y=-0.3, way='edges') + row(4, 1.3, y=0.45).mark(1, 2, **COLOR) + tower.both() + one(-4.1, -0.85).both()


def skaters():
    loop = ring(12, 2.8, 1.8, x=-1.7, y=0.2, follow=0.2)
    return Figure(sorted(loop.cards, key=lambda card: card.x, reverse=True)).both() + one(-4.25, 0.2).mark(**OIL).both() + one(0, 1.24)


def three_bears():
    belly = arc(5, 1.8, 0.15, y=-0.05, way='middle')
    bear = one(0, -0.8) + one(-0.45, 0.85, 30).both() + belly + one(0, 0.6).mark(**OIL)
    return bear.move(-3.0) + bear.move(0, 0.1) + bear.move(3.0) + one(-1.5, 1.24).both()


def long_train():
    coach = one(0, -0.55, 90) + row(3, 0.6, y=0.1, way='middle')
    train = coach.move(-3.6) + coach.move(-1.5) + coach.move(0.6).mark(0, **stamp('Blue'))
    engine = row(3, 0.55, x=3.0, y=-0.25, way='down') + one(2.45, 0.45) + column(2, 0.5, x=3.7, y=0.6, way='down') + one(4.2, -0.75, 35)
    return row(6, 0.9, x=-1.6, y=-0.99, turn=90, way='middle') + train + engine + row(3, 2.1, x=-1.5, y=0.9).mark(**OIL) + one(1.65, 1.24).mark(**passport('Blue'))


def jewelled_egg():
    yolk = row(2, 0.74, y=0.2).mark(**GOLD)
    shell = ring(12, 2.7, 1.8, y=0.2, way=3, follow=0.2).mark(0, 2, 4, **FLOWER)
    stand = column(3, 0.55, x=-2.9, y=-0.3, way='down')
    return yolk + shell + stand.mark(-1, **OIL).both() + one(-4.2, 0.2).mark(**VINE) + one(4.2, 0.2).mark(**OIL)


def chess():
    pawn = one(0, -0.9, 90) + one(0, -0.4) + one(0, 0.3, 45)
    king = row(2, 0.6, y=-0.85) + one(0, -0.2) + one(0, 0.75, 90) + one(0, 1.05)
    rook = row(2, 0.5, y=-0.85) + one(0, -0.25) + row(2, 0.5, y=0.45)
    return rook.move(-3.7).both() + pawn.move(-1.85).both() + king


def sack():
    presents = pyramid(5, 4, 3, 1, step=0.6, drop=-0.55, y=0.35, way='edges')
    gifts = one(-2.5, -0.85).mark(**BOX) + one(-3.5, -0.5).mark(**BIG_BOX) + one(2.9, -0.2).mark(**BOX)
    return one(0, -0.85, 90) + presents + row(3, 0.6, x=2.9, y=-0.85, way='middle') + row(2, 0.6, x=-3.7, y=-0.85) + gifts + disc(-2.7, 1.1, 2).both()


def rocket():
    body = row(7, 0.6, x=0.6, y=0.2, way='up') + one(3.0, 0.2, 45) + one(3.65, 0.2).mark(**CALENDAR)
    booster = stairs(3, 0.65, -0.12, x=-0.7, y=1.0, turn=80, way='down')
    flame = one(-2.1, 0.2, 90) + one(-2.7, 0.7, 65) + one(-2.7, -0.3, -65) + one(-3.3, 0.2).mark(**CALENDAR)
    return booster + booster.flip(0.2) + flame + body + one(-4.2, 1.2, 12).mark(**CALENDAR) + one(2.6, -0.85).mark(**CALENDAR) + one(-4.2, -0.8, -12)


def dacha():
    roof = along([(-2.2, 0.35), (0, 1.24), (2.2, 0.35)], 9, way='middle', follow=0.6).mark(0, 1, 2, **FLOWER)
    logs = row(5, 0.64, y=-0.28, way='edges') + row(5, 0.62, y=-0.85, way='even')
    fence = row(3, 0.64, x=-3.4, y=-0.85, way='middle')
    return (logs + roof.mark(-1, **OIL) + fence.mark(-1, **OIL).both() + one(-4.0, 1.1).mark(**VINE) + one(4.0, 1.1)).riddle()


def bear():
    head = ring(10, 2.6, 1.6, y=0.1, way=5, follow=0.0) + one(-1.45, 1.05, 35).both() + row(2, 0.9, y=0.4) + one(0, -0.45)
    return head + row(2, 0.6, x=-3.3, y=-0.8).both() + fan(2, 50, 0.8, x=-3.3, y=-0.8).both()


def firebird():
    gold = arc(3, 1.9, 0.3, follow=0).turn(90).lean(90).stretch(1, 1.08).move(-3.9, 0.2).mark(**GOLD)
    plume = stairs(4, 0.68, -0.22, x=-2.3, y=0.85, turn=55, way='up')
    body = row(4, 0.6, x=0.6, y=0.0, way='up') + one(2.1, 0.4, -30) + one(2.5, 1.0, -10) + one(3.1, 1.05, 55).mark(**OIL)
    wing = fan(3, 50, 1.1, x=0.7, y=0.0, lean=10, way='middle').mark(-1, **OIL)
    return gold + plume + plume.flip(0.2) + row(4, 0.7, x=-2.4, y=0.2, turn=90) + body + wing + one(0.9, -0.85, 20) + one(4.1, -0.8).mark(**OIL)


def metro():
    vault = arc(13, 7.4, 1.5, y=-0.3, way=3, follow=0.6).mark(2, **stamp('Green'))
    coach = row(3, 0.6, y=-0.8, way='middle') + one(0, -0.2)
    return vault + coach + one(-1.8, -0.85).both().mark(**OIL) + one(-4.3, 1.2).mark(**passport('Green')) + one(4.3, 1.2).mark(**OIL)


def arcade():
    roof = arc(5, 1.9, 0.6, y=0.55, way='middle', follow=0.6)
    pier = column(2, 0.55, y=-0.5)
    return pier.back().move(-3.9).both() + pier.back().move(-1.3).both() + roof.move(-2.6).both() + roof + row(3, 2.6, y=-0.75).mark(**BOX).mark(1, **BIG_BOX) + one(-4.3, 1.24).mark(**BOX) + one(4.3, 1.24)


def dumplings():
    dumpling = arc(3, 0.9, -0.25, y=0, way='middle')
    return dumpling.move(-3.4, 1.1).both() + dumpling.move(-1.2, 0.9).both() + dumpling.move(-2.3, -0.55).both() + dumpling.move(0, -0.55)


def squat_dancers():
    arms = row(11, 0.62, y=-0.1, way='middle')
    feet = one(-0.65, 0, 0) + one(0, 0, 90) + one(0.55, 0, 60)
    hats = one(-2.0, 1.1, -60) + one(-2.7, 0.75).mark(**OIL)
    return feet.move(-2.6, -0.85).both() + arms + hats.both() + one(0, 0.7).mark(**OIL) + feet.move(0, -0.85)


def satellite():
    ball = ring(8, 1.5, 1.5, x=2.9, y=0.2, way=4, follow=0) + one(2.9, 0.2).mark(**CALENDAR)
    aerial = stairs(8, 0.66, -0.07, x=-0.9, y=0.95, turn=-6, way='edges') + one(-3.8, 1.2).mark(**CALENDAR)
    return aerial + aerial.flip(0.2) + ball + one(4.34, -0.85).mark(**CALENDAR)


def hut():
    house = row(5, 0.6, y=0.3, way='odd') + along([(-1.6, 0.8), (0, 1.24), (1.6, 0.8)], 5, way='middle', follow=1)
    leg = one(-0.6, -0.35, -15) + one(-1.2, -0.85, 60)
    wood = column(2, 0.6, x=-3.6, y=-0.5, way='down') + one(-3.95, 0.45, -25).both(-3.6) + one(-3.6, 1.0)
    return leg.both() + house + wood.both()


def circus():
    tent = arc(11, 5.8, 1.2, y=0.0, way='middle', follow=0.6).mark(0, 1, 4, 5, **FLOWER)
    seat = one(0, -0.25).mark(**FLOWER) + one(0, -0.85)
    return tent + seat.move(-1.2).both() + column(3, 0.5, y=-0.35) + column(2, 1.9, x=-4.25, y=0.2).mark(**VINE).both()


def crowns():
    crown = one(0, 0.45).mark(**GOLD) + row(2, 1.0, y=0.0) + row(3, 0.55, y=-0.7, way='middle')
    treasure = crown.move(-2.75).mark(1, **stamp('Blue')) + crown + crown.move(2.75).mark(2, **stamp('Violet'))
    crosses = row(2, 0.8, x=-2.75, y=0.75, turn=80).both()
    return crosses + treasure + one(-4.3, 0.2).mark(**passport('Blue')) + one(4.3, 0.2).mark(**passport('Violet')) + (one(-1.3, -0.85).both() + one(0, 1.24)).mark(**BAGGAGE)


def frozen_fountain():
    jet = along(curve((-0.5, -0.8), (-1.4, -0.3), (-2.4, 0.5), (-2.6, 1.2)), 6, follow=0.5).mark(1, 3, **FLOWER).mark(-1, **WINDY)
    spray = one(-3.0, -0.5, 75) + one(-2.3, -0.5, 60) + one(-1.2, 0.6, -10) + one(-1.05, 1.2, -20)
    return spray.both() + jet.both() + column(3, 0.6, y=0.2).mark(0, **FLOWER) + one(-4.3, 1.24).both().mark(**VINE) + one(4.3, -0.85).mark(**VINE)


def felt_boots():
    boot = one(0.95, -0.85, 90) + one(0.35, -0.85, 90) + column(3, 0.6, y=0.0, way='down')
    return boot.move(-4.0) + boot.move(-2.1).mark(-1, **OIL) + boot.mirror().move(2.1).mark(-1, **OIL) + boot.mirror().move(4.0) + column(2, 0.5, y=0.9)


def chimes():
    face = ring(12, 2.2, 2.05, y=0.2, way=3, follow=0.0).mark(8, 9, 10, 11, **CALENDAR)
    bell = one(0, 1.2, 90) + one(0, 0.7) + one(-0.35, 0.1, -20).both() + one(0, -0.4)
    return face + one(0, 0.25) + bell.move(-3.1, -0.1).both()


def steam_bath():
    tub = row(7, 0.6, y=-0.85, way='middle') + row(2, 4.2, y=-0.5)
    bench = row(5, 0.6, y=-0.2, way='odd').mark(0, 1, 2, **FLOWER)
    steam = wave(7, 3.6, 0.25, 1.5, y=1.1, way='middle', follow=0.4).mark(-1, **COLOR)
    return tub + bench + steam + column(2, 0.6, x=-3.6, y=-0.5).mark(1, **OIL).both() + one(-3.6, 1.15).mark(**VINE)


def fur_cap():
    gold = row(2, 0.74, y=-0.3).mark(**GOLD)
    cap = along(curve((-2.4, -0.8), (-1.5, -0.2), (-1.2, 0.7), (-0.4, 1.15)), 7, way='up', follow=0.4).mark(1, **FLOWER)
    fur = row(6, 0.62, y=-0.85, way='edges').mark(0, **FLOWER)
    return gold + fur + row(2, 0.74, y=0.35) + cap.both() + one(0, 1.24).mark(**CLOUD) + one(-3.6, -0.8).both().mark(**OIL) + one(-3.6, 1.1).mark(**VINE)


def bread_and_salt():
    towel = arc(13, 7.0, 0.6, y=-0.75, way='odd', follow=0.6)
    loaf = arc(5, 2.2, 0.3, y=0.6, way='middle', follow=0.6)
    return towel + loaf


def troika():
    def horse(x, y):
        return one(x - 0.5, y - 0.65, -35) + one(x + 0.55, y - 0.6, 45) + row(2, 0.6, x=x, y=y) + one(x + 0.7, y + 0.5, -25) + one(x + 1.1, y + 0.85, 55)
    sleigh = row(3, 0.8, x=-3.2, y=-0.95, turn=90).mark(0, **FLOWER) + row(3, 0.6, x=-3.3, y=-0.35, way='middle').mark(0, 1, **FLOWER) + row(2, 0.85, x=-3.3, y=0.4).mark(**OIL)
    return one(-2.0, -0.1, 80) + sleigh + horse(-1.1, -0.15) + horse(0.85, 0.1) + horse(2.8, -0.15).mark(-1, **CALENDAR) + one(-1.9, 1.24).mark(**VINE)


LEVELS = {
    1: ('One inside the Other', dolls),
    2: ('Mittens on a String', mittens),
    3: ('The Samovar', samovar),
    4: ('Two Snowmen', snowmen),
    5: ('Among the Firs', firs),
    6: ('Three Corners, Three Strings', balalaika),
    7: ('Downhill', sledging),
    8: ('Birches', birches),
    9: ('The Bridge Opens', drawbridge),
    10: ('Ear Flaps Down', fur_hat),
    11: ('It Starts to Snow', snowflakes),
    12: ('The Flowered Shawl', shawl),
    14: ('Along the Red Wall', wall),
    15: ('A Figure Eight', skaters),
    16: ('Three Bears', three_bears),
    17: ('Seven Nights by Train', long_train),
    18: ('The Jewelled Egg', jewelled_egg),
    19: ('A Long Game', chess),
    20: ('A Sack of Presents', sack),
    21: ('Countdown', rocket),
    22: ('Snowed In at the Dacha', dacha),
    23: ('The Bear Should Be Asleep', bear),
    24: ('The Firebird', firebird),
    25: ('A Palace for the Metro', metro),
    26: ('Late Shopping', arcade),
    27: ('Dumplings on the Sill', dumplings),
    28: ('They Never Get Up', squat_dancers),
    30: ('Beep, Beep', satellite),
    31: ('The Hut on Chicken Legs', hut),
    32: ('The Winter Circus', circus),
    33: ('Three Crowns', crowns),
    34: ('The Frozen Fountain', frozen_fountain),
    35: ('Felt Boots by the Stove', felt_boots),
    36: ('Twelve Chimes', chimes),
    37: ('From the Steam into the Snow', steam_bath),
    38: ("The Tsar's Fur Cap", fur_cap),
    39: ('Bread and Salt', bread_and_salt),
    40: ('The Troika', troika),
}
