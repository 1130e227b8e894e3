"""India, from a string of marigolds to the festival elephant: ten levels by day, thirty at night. Vines wait for their flowers."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def samosas():
    samosa = one(-0.38, 0, -30).both() + one(0, 0.4)
    return samosa.move(-3.4, -0.6).both() + samosa.move(-1.7, 0.7).both() + samosa.move(0, -0.6) + one(0, 1.2)


def cow():
    body = row(6, 0.6, x=0.9, y=0.1, way='odd') + one(-0.1, 0.75, 20)
    head = one(-1.95, 1.1, 30) + one(-0.95, 1.15, -20) + one(-1.45, 0.5)
    return row(2, 2.4, x=0.9, y=-0.8) + one(3.05, -0.1, 20) + body + head + row(3, 0.6, x=-3.5, y=-0.85, way='even')


def rickshaw():
    roof = arc(6, 3.2, 0.25, y=0.95, way='odd')
    floor = row(7, 0.6, x=0.1, y=-0.3, way='edges') + one(2.3, 0.3, 20) + one(-1.8, 0.4)
    return floor + roof + disc(-1.2, -0.85, 2) + disc(2.4, -0.85, 2) + column(2, 1.05, x=-3.6, y=-0.3).mark(**BOX)


def marigolds():
    string = arc(11, 6.6, -1.0, y=1.1, way='odd', follow=0.5).mark(6, 7, 9, 10, **FLOWER)
    return string + column(2, 0.5, x=-3.9, y=-0.6).mark(1, **VINE).both() + one(0, 1.24)


def lotus_pond():
    bloom = one(0, 0.3).mark(**FLOWER) + one(-0.5, 0, 40).both() + one(0, -0.35)
    pads = row(3, 3.4, y=-0.85).mark(**VINE)
    return bloom.move(-3.4, 0.95).both() + bloom.move(-1.7, 0.0).both() + bloom.move(0, 0.95) + pads


def kites():
    def kite(x, y):
        return one(x - 0.85, y - 1.15, -20) + one(x - 0.45, y - 0.7, -55) + one(x - 0.35, y, 45).both(x) + one(x, y + 0.3, 45) + one(x, y).mark(**CALENDAR)
    return kite(-2.9, 0.6) + kite(0.3, 0.85) + kite(3.4, 0.5) + one(-1.5, -0.85) + one(1.5, -0.85)


def banyan():
    """One tree, and it lets down its own feet."""
    trunk = column(2, 0.5, x=-0.32, y=-0.6).both()
    crown = arc(9, 5.8, 0.2, y=0.35, way='odd').mark(0, 1, 2, 3, 4, **FLOWER) + arc(9, 5.0, 0.2, y=0.95, way='odd').mark(0, **FLOWER)
    return trunk + crown + one(-1.4, -0.85).both().mark(**VINE) + one(-2.5, -0.85).both().mark(**VINE)


def pachisi():
    board = ring(12, 4.2, 1.95, y=0.2, way='odd', follow=0.0)
    return board + disc(-0.6, 0.2, 2).both() + column(3, 0.6, x=-3.7, y=0.1).both()


def cricket():
    stumps = row(3, 0.78, x=2.9, y=-0.75) + row(3, 0.78, x=2.9, y=-0.1).mark(**FLOWER) + row(2, 0.9, x=2.9, y=0.6, turn=60)
    bat = stairs(4, 0.45, 0.45, x=-1.5, y=0.1, turn=-45, way='odd').mark(0, 1, **FLOWER) + one(-0.35, 1.2, -45)
    return stumps + bat + disc(0.6, -0.5, 2) + column(3, 1.04, x=-4.1, y=0.2).mark(**VINE) + one(-3.0, 1.1, 10)


def peacock():
    tail = fan(11, 150, 1.0, y=0, way='even').stretch(2.6, 1.65).move(0, -0.45)
    return fan(5, 130, 0.9, y=-0.55).stretch(1.5) + tail + one(0, -0.85) + one(0, -0.2)


# ---------------------------------------------------------------- the night

def diyas():
    lamp = one(-0.4, 0, 40).both() + one(0, -0.15, 90) + one(0, 0.6)
    return lamp.move(-3.6, -0.7).both() + lamp.move(-1.8, 0.45).both() + lamp.move(0, -0.7) + one(-3.9, 1.2).both()


def rangoli():
    star = rosette(8, 0.95, y=0.2, way='odd').mark(0, 1, 2, **FLOWER)
    side = rosette(4, 0.55, x=-2.9, y=0.2, start=0.5, way='up').mark(0, **FLOWER) + one(-2.9, 0.2)
    return star + side.both() + one(-4.3, 1.24).both().mark(**VINE) + one(-4.3, -0.85).mark(**VINE)


def tiger():
    body = row(8, 0.6, x=-0.5, y=0.05, way='middle').mark(0, 1, 2, 3, 4, **FLOWER)
    legs = one(-2.5, -0.72, -25) + one(-1.6, -0.8) + one(0.7, -0.8) + one(1.6, -0.72, 30)
    tail = one(-3.3, 0.3, 55) + one(-3.85, 0.9, 15)
    head = one(2.0, 1.0, 20) + one(3.0, 1.0, -20) + row(2, 0.55, x=2.5, y=0.4) + one(2.5, 0.0).mark(**SUIT)
    stripes = row(3, 1.2, x=-0.8, y=0.7, turn=-12)
    return legs + body + tail + head + stripes + column(3, 1.04, x=4.3, y=0.2).mark(**VINE)


def tea_stall():
    awning = arc(9, 5.2, 0.15, y=1.08, way='odd').mark(0, 1, 3, 4, **FLOWER)
    post = column(2, 0.6, x=-1.3, y=0.1)
    return post.both() + awning + row(5, 0.6, y=-0.8, way='middle') + column(3, 0.55, x=-3.9, y=-0.3, way='down').mark(-1, **VINE).both()


def cobras():
    cobra = one(0, -0.75).mark(**FLOWER) + one(-0.5, -0.15, -25).both() + one(-0.4, 0.55, 70).both() + one(0, 0.6)
    basket = one(0, 0.05).mark(**FLOWER) + one(0, -0.5, 20)
    return cobra.move(-3.2) + cobra + cobra.move(3.2) + basket.move(-1.6, -0.2).both() + row(2, 3.2, y=1.24).mark(**VINE) + one(-4.34, 1.24).mark(**VINE)


def wind_palace():
    facade = pyramid(11, 9, 5, step=0.62, drop=-0.7, y=-0.15, way='edges')
    return facade + row(3, 0.8, y=1.24).mark(0, 2, **SUIT) + one(-4.1, -0.8).both().mark(**SUIT)


def lanterns():
    def lantern(x):
        return one(x, -0.4).mark(**GOLD) + one(x - 0.55, -0.7, 15).both(x).mark(0, **FLOWER) + one(x - 0.4, 0.2, -20).both(x) + one(x, 0.55, 90)
    return (lantern(-2.6).mark(3, **FLOWER).mark(4, **stamp('Orange')) + lantern(0) + lantern(2.6).mark(3, **FLOWER)) + row(3, 2.6, y=1.1) + (
        one(-4.3, 1.24) + one(4.3, 1.24) + one(-4.3, -0.85)).mark(**VINE) + one(4.3, -0.85).mark(**passport('Orange'))


def bangles():
    bangle = ring(8, 1.6, 1.6, y=0.2, way=4, follow=0.0)
    return bangle.move(-2.9, 0.15) + bangle.move(0, -0.15) + bangle.move(2.9, 0.15)


def houseboat():
    hull = arc(11, 6.2, -0.35, y=-0.45, way='middle').mark(1, 2, 3, 4, 5, **FLOWER) + one(-3.55, 0.0, 35).both()
    roof = arc(7, 3.6, 0.5, y=0.3, way='odd', follow=0.6)
    return hull + roof + one(-4.2, 1.24).both().mark(**VINE) + one(3.0, 1.24).mark(**VINE)


def himalaya():
    """The wind blows the snow from its ridges: steep in the west, where a rank would lie under the card before it."""
    ridge = Figure()
    for i, height in enumerate((0.05, 0.22, 0.39, 0.56, 0.33, 0.1)):
        ridge += stairs(5, 0.29, -0.19, x=-3.62 + 1.448 * i, y=height)
    return (ridge.laid(5).mark(-1, -3, -4, -6, **WINDY)).riddle()


def observatory():
    gnomon = stairs(6, 0.5, 0.38, x=-0.3, y=0.2, way='up').mark(0, 1, 2, **FLOWER) + column(3, 0.55, x=1.6, y=-0.3, way='down')
    dial = arc(4, 1.6, -0.5, x=-3.1, y=0.0, way='up').mark(0, **FLOWER) + arc(4, 1.5, -0.5, x=3.3, y=0.0, way='edges').mark(0, **FLOWER)
    return gnomon + dial + one(2.2, 1.2).mark(**CALENDAR) + (one(-4.2, 1.24) + one(-2.3, 1.24) + one(4.2, 1.24)).mark(**VINE)


def palace_key():
    bow = ring(9, 1.8, 1.7, x=-3.1, y=0.0, way=3, follow=0.0)
    shaft = stairs(10, 0.6, 0.07, x=1.1, y=0.45, way=3)
    return bow + shaft


def jasmine_braid():
    gold = one(-4.2, 0.2).both().mark(**GOLD)
    strand = wave(13, 7.2, 1.0, 2, y=0.2, start=0.25, way='up', follow=0.2)
    braid = Figure(sorted(strand.cards, key=lambda card: abs(abs(card.x) - 1.8), reverse=True))
    return gold + braid.mark(0, 1, 2, 3, 4, **FLOWER) + row(2, 0.5, x=-1.8, y=1.2).both() + row(3, 3.6, y=-0.85).mark(**VINE) + one(-4.0, 1.1).both()


def stepwell():
    steps = stairs(7, 0.5, -0.33, x=-2.5, y=0.2, way='up').mark(1, 3, **FLOWER) + stairs(3, 0.5, -0.33, x=-1.3, y=0.9, way='down')
    return steps.both() + one(0, -0.85).mark(**FLOWER) + one(0, -0.3).mark(**CALENDAR) + one(-4.0, -0.85).both().mark(**VINE) + one(0, 1.24).mark(**VINE)


def wedding():
    canopy = arc(9, 5.0, 0.35, y=0.88, way='middle').mark(0, 1, 2, 3, 4, **FLOWER)
    pole = column(3, 0.55, x=-2.6, y=-0.3)
    couple = (one(-0.9, -0.8) + one(-0.9, -0.25)).both()
    return canopy + pole.both() + couple + one(0, -0.75).mark(**SUIT) + column(2, 1.3, x=-4.1, y=0.2).mark(**VINE) + one(4.1, -0.45).mark(**VINE)


def chai():
    kettle = ring(6, 1.4, 1.1, x=-3.0, y=0.0, way='up', follow=0.1) + one(-1.85, 0.65, -50) + one(-1.25, 0.9, -75)
    cup = one(-0.2, -0.75, 10).both() + one(0, -0.3)
    return kettle + one(-3.0, 1.24) + cup.move(-0.6) + cup.move(0.95) + cup.move(2.5) + cup.move(3.95) + one(1.2, 1.0, 15) + one(2.7, 1.1, -15)


def roof_riders():
    coach = row(2, 1.7, y=-0.85) + row(5, 0.6, y=-0.1, way='middle')
    riders = row(3, 0.9, y=0.7)
    return coach.move(-2.7) + coach.move(0.7) + row(3, 0.55, x=3.6, y=-0.45, way='down') + one(4.1, 0.3) + riders.move(-2.7).mark(**BAGGAGE) + riders.move(0.7).without(1) + one(3.7, 1.2, 40)


def pots():
    pot = one(0, 0.05).mark(**FLOWER) + one(-0.35, -0.6, 20).both() + one(0, -0.85, 90) + one(0, -0.5)
    stalls = pot.move(-3.6).both() + pot.move(-1.8, 0.2).both() + pot
    return stalls + row(2, 7.2, y=1.24).mark(**VINE) + one(0, 1.24).mark(**VINE) + one(1.8, 1.24).mark(**BOX)


def rhino():
    body = pyramid(6, 6, step=0.6, drop=0.65, x=-0.9, y=0.3, way='odd')
    legs = row(2, 2.4, x=-0.9, y=-0.85)
    head = one(1.2, 0.85, -15) + row(2, 0.6, x=1.6, y=0.1) + one(2.65, 0.0, 80) + one(2.95, 0.6, -12)
    return legs + one(-3.1, 0.2, -25) + body + head


def lake_palace():
    terrace = row(11, 0.62, y=-0.1, way='middle').mark(1, 2, 3, 4, 5, **FLOWER)
    pavilion = row(2, 0.55, y=0.55) + one(0, 1.2)
    return terrace + pavilion.move(-2.5).both() + pavilion.mark(-1, **SUIT) + column(2, 1.6, x=-4.3, y=0.2).mark(**VINE) + one(4.3, -0.6).mark(**VINE)


def dome_and_palms():
    gold = row(2, 0.74, y=0.1).mark(**GOLD)
    dome = arc(7, 3.2, 1.0, y=0.2, way='middle', follow=0.7).mark(0, 1, 2, 3, **FLOWER).mark(-1, **SUIT)
    terrace = row(7, 0.6, y=-0.7, way='middle').mark(-1, **BOX)
    palm = column(3, 0.55, x=-3.1, y=-0.3, way='down') + one(-3.3, 0.85, 35) + one(-2.8, 1.15, -20)
    return gold + dome + terrace + palm.both() + one(-4.3, -0.85).both().mark(**VINE)


def bus():
    passenger = column(3, 0.45, y=0.75, way='down')
    side = row(9, 0.62, y=-0.35, way='middle')
    return side + (passenger.move(-2.2) + passenger.move(-1.1)).both().mark(4, 5, **SUIT) + passenger.mark(-1, **SUIT) + disc(-1.8, -0.85, 2).both() + one(-4.0, -0.8).both().mark(**BAGGAGE)


def henna():
    """Both hands, and they must dry."""
    palm = row(2, 0.62, y=-0.55).mark(**FLOWER) + one(0, -0.85) + one(1.0, -0.35, -55)
    hand = palm + fan(4, 54, 1.1, y=-0.7) + fan(4, 54, 1.8, y=-0.75, way='odd')
    return hand.move(-2.4).both() + column(2, 1.1, y=0.2).mark(**VINE)


def yogi():
    arms = arc(7, 4.4, -0.9, y=1.15, way='middle', turn=60, follow=0.5).without(-1)
    legs = fan(7, 130, 0.75, y=0, way='middle').flip().stretch(2.0, 0.8).move(0, -0.15).mark(0, 1, 2, **FLOWER)
    lamps = one(-3.4, -0.85).mark(**FLOWER) + one(-3.4, -0.25)
    return arms + legs + one(0, 0.4) + one(0, 1.2).mark(**SUIT) + lamps.both() + one(-4.3, 1.24).both().mark(**VINE) + one(4.3, -0.85).mark(**VINE)


def lorry():
    load = pyramid(6, 7, step=0.6, drop=0.6, x=-0.6, y=0.9, way='edges').mark(0, 1, 2, 3, **FLOWER)
    bed = row(9, 0.6, y=-0.1, way='middle')
    cab = one(2.3, 0.6) + one(3.0, 0.0)
    return bed + load + cab + disc(-1.8, -0.85, 2).mark(1, **SUIT) + disc(2.4, -0.85, 2) + column(2, 1.6, x=-4.2, y=0.2).mark(**VINE) + one(4.2, -0.85).mark(**BOX)


def golden_marigolds():
    def marigold(x):
        return one(x, 0.2).mark(**GOLD) + ring(10, 2.0, 1.7, x=x, y=0.2, way=5, follow=0.2).mark(0, 2, **FLOWER)
    return marigold(-2.1).both() + one(0, 1.2).mark(**WINDY) + one(0, -0.85).mark(**BAGGAGE) + one(-4.3, 0.2).both().mark(**VINE)


def namaste():
    hand = stairs(4, 0.16, 0.55, x=-0.62, y=0.35, turn=-10) + row(3, 0.7, x=-1.9, y=-0.8, turn=70, way='down')
    return hand.both() + one(-3.4, 0.9, 20).both()


def elephant():
    body = pyramid(5, 5, step=0.6, drop=0.62, x=-0.9, y=0.1, way='edges').mark(0, 1, 2, 5, **FLOWER)
    legs = row(2, 2.2, x=-0.9, y=-0.85)
    head = one(1.45, 0.75) + one(1.5, 0.1) + one(0.85, 0.5, -12)
    trunk = along(curve((2.1, 0.5), (2.6, -0.2), (3.2, -0.3), (3.5, 0.4), (3.3, 1.1)), 6, follow=0.2).mark(-1, **WINDY)
    howdah = row(3, 0.55, x=-1.0, y=1.2, way='middle').mark(-1, **CALENDAR)
    return legs + one(-2.75, -0.1, -25) + body + head + trunk + howdah + column(2, 1.6, x=-4.2, y=0.2).mark(**VINE) + one(4.3, -0.85)


LEVELS = {
    1: ('Samosas', samosas),
    2: ('The Cow Has Right of Way', cow),
    3: ('Three Wheels', rickshaw),
    4: ('Marigolds over the Door', marigolds),
    5: ('The Lotus Pond', lotus_pond),
    6: ('Kite Festival', kites),
    7: ('The Banyan Has Many Feet', banyan),
    8: ('A Game of Pachisi', pachisi),
    9: ('Bowled!', cricket),
    10: ('The Peacock Shows Off', peacock),
    11: ('A Row of Lamps', diyas),
    12: ('Rangoli on the Doorstep', rangoli),
    14: ('Burning Bright', tiger),
    15: ('The Tea Stall', tea_stall),
    16: ('Three Cobras', cobras),
    17: ('A Thousand Shutters', wind_palace),
    18: ('Lanterns for the New Year', lanterns),
    19: ('Bangles', bangles),
    20: ('Houseboat at Dusk', houseboat),
    21: ('The Himalaya, Very Early', himalaya),
    22: ('Stairs to the Stars', observatory),
    23: ('The Key to the Old Palace', palace_key),
    24: ('Jasmine in Her Braid', jasmine_braid),
    25: ('Down the Stepwell', stepwell),
    26: ('The Wedding Goes On', wedding),
    27: ('Chai for the Night Shift', chai),
    28: ('Room on the Roof', roof_riders),
    30: ("The Potter's Row", pots),
    31: ('One Horn', rhino),
    32: ('The Palace in the Lake', lake_palace),
    33: ('A Dome between Palms', dome_and_palms),
    34: ('The Bus Is Full', bus),
    35: ('Henna for the Wedding', henna),
    36: ('The Yogi Breathes Out', yogi),
    37: ('Horn Please', lorry),
    38: ('Gold in the Marigolds', golden_marigolds),
    39: ('Namaste', namaste),
    40: ('The Festival Elephant', elephant),
}
