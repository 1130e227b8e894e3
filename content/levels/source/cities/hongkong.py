"""Hong Kong, from the shop cat to the fire dragon: ten levels by day, ten in the evening, twenty at night."""
from figures import *
from marks import *


# ---------------------------------------------------------------- the day

def cat():
    ear = one(-1.42, 1.05, 16)
    head = ear.both() + row(3, 0.74, y=0.8) + row(3, 0.74, y=-0.75) + row(3, 1.48, y=0.05)
    whiskers = one(-2.1, -0.35, 64)
    return head + whiskers.both() + row(2, 1.48, y=0.1) + one(0, -0.5)


def person(lean=0, stride=14):
    legs = one(-0.3, -0.65, -stride) + one(0.3, -0.65, stride)
    return (legs + one(0, 0.1) + one(-0.75, 0.3, 62) + one(0.75, 0.3, -62) + one(0, 1.0)).turn(lean)


def slow_morning():
    return person().move(-3.1) + person() + person().move(3.1)


def tea():
    cup = one(0, -0.85, 90) + one(0, -0.15).mark(**CLOUD)
    pot = one(0, 1.3, 90) + rosette(6, 0.72, y=0.0) + one(0, 0)
    spout = one(-1.35, 0.1, 40) + one(-1.75, 0.65, 25)
    handle = one(1.35, 0.6, -70) + one(1.75, 0.1, 0)
    return cup.move(-3.6) + spout + handle + pot + cup.move(3.6)


def office():
    """Passports in the windows; before the double door stands the clerk with his stamp."""
    window = row(2, 0.76, x=-2.4, y=-0.8) + one(-2.4, -0.25).mark(**passport('Blue'))
    door = row(2, 0.74, y=-0.75) + one(0, -0.15).mark(**stamp('Blue'))
    return arc(9, 5.0, 0.55, y=0.65, way='odd') + window.both() + door


def sampans():
    """A gull sits on the stamp."""
    boat = one(-0.62, -0.7, -20) + one(0.62, -0.7, 20) + one(0, -0.85) + one(0, -0.2).mark(**passport('Blue')) + one(0.85, 0.0, 8)
    gull = one(0, 0.95) + one(-0.4, 1.1, 50) + one(0.4, 1.1, -50)
    return boat.move(-3.3) + boat + boat.move(3.3) + gull.move(-1.65).mark(0, **stamp('Blue')) + gull.move(1.65)


def laundry():
    shirt = one(-0.5, 0.0, -48) + one(0.5, 0.0, 48) + one(0, -0.35)
    trousers = one(-0.3, -0.4, -8) + one(0.3, -0.4, 8) + one(0, 0.1, 90)
    clouds = row(3, 2.6, y=1.2).mark(**CLOUD)
    return shirt.move(-3.6) + trousers.move(-1.8) + shirt + trousers.move(1.8) + shirt.move(3.6) + clouds


def junk():
    """One large sail, one small one, and papers for every flag."""
    hull = arc(9, 5.4, -0.3, y=-0.6, way='even').mark(-1, **stamp('Blue'))
    large = row(3, 0.62, x=0.5, y=0.05, way='odd') + row(3, 0.62, x=0.5, y=0.55, way='odd') + row(2, 0.85, x=0.5, y=1.22).mark(**passport('Blue'))
    small = row(2, 0.62, x=-1.7, y=0.1) + one(-1.7, 0.75).mark(**passport('Blue'))
    return hull + large + small + one(2.9, 0.6).mark(**passport('Blue'))


def tram():
    """The windows of both decks light up by turns."""
    decks = row(6, 0.6, y=0.0, way='odd') + row(6, 0.6, y=1.03, way='even')
    return person(-14, 30).move(-3.0) + (row(2, 1.8, y=-0.75) + decks).move(1.6)


def lane():
    string = arc(7, 4.6, -0.3, y=0.75, way='odd', turn=90)
    lanterns = (one(-1.45, 0.2) + one(0, 0.0) + one(1.45, 0.2)).mark(**passport('Green'))
    house = pyramid(1, 2, 3, step=0.74, drop=0.55)
    return string + house.move(-3.57).mark(1, **stamp('Green')) + house.move(3.57) + lanterns


def plane():
    roof = one(-0.35, -0.8, 38) + one(0.35, -0.8, -38)
    body = row(9, 0.6, x=0.1, y=0.6, way='odd') + one(2.95, 0.5, 66)
    tail = one(-2.55, 1.2, 24) + one(-2.85, 0.7, 62)
    wing = one(0.25, 0.05, -32) + one(-0.2, -0.4, -42)
    return roof.move(-3.6) + roof.move(-1.9) + roof.move(3.6) + tail + wing + body + roof.move(1.8)


# ---------------------------------------------------------------- the evening

def neon():
    side = row(4, 0.6, x=-3.3, y=1.2, way='odd') + column(3, 0.55, x=-4.1, y=-0.1) + column(2, 0.55, x=-2.7, y=0.3) + column(2, 0.5, x=-1.3, y=0.95)
    arrow = column(3, 0.5, y=0.6) + one(-0.4, -0.35, 42) + one(0.4, -0.35, -42)
    return side.both() + arrow


def lanterns():
    small = one(0, -0.75) + one(0, 0.65, 90) + one(-0.42, -0.05, 10) + one(0.42, -0.05, -10) + one(0, -0.05)
    large = one(0, -0.75) + one(0, -0.25) + one(0, 1.15, 90) + one(-0.42, 0.45, 10) + one(0.42, 0.45, -10) + one(0, 0.45).mark(**COLOR)
    return large.move(-3.5) + small.move(-1.75) + large + small.move(1.75) + large.move(3.5)


def typhoon():
    """The eye is calm. So far."""
    arm = along(curve((0.2, 1.1), (-1.5, 1.2), (-3.0, 0.75), (-4.0, -0.1)), 9, way=3).mark(-1, **CLOUD)
    return arm + arm.turn(180, 0, 0.2) + ring(10, 2.6, 1.65, y=0.2, way='odd').mark(6, 8, **CLOUD) + one(0, 0.2)


def round_table():
    """Two seats are still free."""
    foot = along([(-0.35, -0.1), (-1.0, -0.8)], 2, turn=90)
    stall = pyramid(1, 2, 3, step=0.62, drop=0.5)
    table = ring(12, 3.4, 2.07, y=0.2, way=3).without(1, 3)
    seat = one(-1.75, 0.2).mark(**passport('Violet'))
    return table + foot.both() + one(0, 0.2) + stall.move(-3.7, -0.2).both().mark(6, **stamp('Violet')) + seat.both()


def towers():
    def tower(n, x):
        return column(n, 0.42, x=x, y=-0.85 + (n - 1) * 0.21, way='down')
    misty = (tower(4, -2.6) + tower(5, 0) + tower(4, 2.6)).mark(3, 8, 12, **CLOUD)
    return tower(3, -3.9).both() + tower(3, -1.3).both() + misty


def crane():
    stack = row(2, 0.62, y=-0.85) + one(0, -0.3).mark(**BOX)
    load = one(0, 0.75) + one(0, -0.8).mark(**BOX) + one(0, -0.05).mark(**BIG_BOX)
    leg = column(3, 0.55, x=-2.8, y=-0.3)
    return leg.both() + row(13, 0.6, y=1.2, way=6) + stack.move(-1.6).both() + row(3, 0.5, x=-3.9, y=-0.8).both() + load


def temple():
    """The gold shimmers through the tiles."""
    roof = row(8, 0.72, y=0.75).mark(1, 2, 5, 6, **GOLD).without(3, 4) + arc(3, 1.1, 0.15, y=1.05, way='middle').mark(-1, **stamp('Blue'))
    wall = row(8, 0.66, y=0.1, way=4) + row(8, 0.66, y=-0.55, way=4)
    papers = column(2, 0.5, x=-3.8, y=0.5) + one(-3.8, -0.3).mark(**passport('Blue'))
    return roof + wall + papers.both() + one(0, -0.8).mark(**passport('Blue')) + one(0, 0.4).mark(**COLOR)


def mahjong():
    side = column(3, 0.6, x=-4.0, y=0.2, turn=90)
    return (row(7, 0.74, y=1.25) + row(7, 0.74, y=1.03) + row(6, 0.78, y=0.2) + side.both() + row(7, 0.78, y=-0.6)).riddle()


def market():
    awning = arc(5, 2.4, 0.3, y=0.95, way='odd')
    counter = row(11, 0.66, y=-0.8, way='edges')
    return awning.move(-3.1) + awning + awning.move(3.1) + counter + row(2, 6.6, y=-0.35).mark(**BOX) + one(0, -0.3).mark(**BIG_BOX)


# ---------------------------------------------------------------- the night

def lion():
    """Wide eyes, all teeth, and four pompoms."""
    mane = arc(10, 6.6, 0.55, y=0.65, way='edges')
    mouth = arc(8, 4.2, -0.35, y=-0.5, way=4)
    eye = one(-1.35, 0.35, 90) + one(-1.35, 0.35)
    pompom = one(-3.5, -0.1, 35).mark(**COLOR)
    return mane + mouth + eye.both() + pompom.both() + column(2, 1.05, y=0.6).mark(**COLOR)


def ferry():
    """The last passengers stand at the rail; the smoke trails behind."""
    hull = row(9, 0.66, x=0.6, y=-0.85, way=4).mark(0, **stamp('Violet')) + one(4.0, -0.5, -35) + one(-2.8, -0.5, 35)
    deck = row(6, 0.66, x=0.6, y=-0.15, way='odd').mark(1, **stamp('Blue'))
    funnel = column(2, 0.4, x=0.6, y=0.6)
    smoke = along(curve((-0.3, 1.2), (-1.6, 1.0), (-2.8, 1.2), (-4.2, 0.9)), 7, follow=0.6)
    rail = one(1.7, 0.75).mark(**passport('Violet')) + one(2.5, 0.75).mark(**passport('Blue')) + one(-1.9, 0.0).mark(**passport('Blue'))
    return hull + deck + funnel + smoke + rail + one(-4.0, -0.85).mark(**BOX)


def helicopter():
    hull = row(3, 0.62, x=-1.2, y=-0.85) + arc(7, 3.9, -0.35, x=-1.2, y=-0.15, way='odd')
    cabin = column(2, 0.42, x=-1.86, y=0.28) + column(2, 0.42, x=-1.1, y=0.28) + column(2, 0.42, x=-0.34, y=0.28)
    rotor = along([(-2.4, 1.28), (0.6, 1.2), (4.0, 0.6)], 8, turn=90)
    return hull + cabin + rotor + one(2.9, -0.85, 90) + one(2.9, -0.4)


def wristwatch():
    dial = row(2, 0.74, y=1.0).mark(**GOLD)
    strap = one(-3.7, 0.7) + fan(3, 44, 1.5, x=-2.8, y=-0.3)
    buckle = one(-2.8, 0.2).mark(**passport('Blue'))
    band = row(8, 0.66, y=0.2, way='edges').mark(7, **stamp('Violet'))
    return (dial + dial.flip(0.2) + band + strap.both().mark(0, **stamp('Blue')) + strap.both().flip(0.2)
            + buckle.both() + one(0, 0.2).mark(**passport('Violet')))


def bridge():
    """The moon hangs in the cables; at the toll gate they want red and black."""
    pylon = column(4, 0.5, x=-2.0, y=0.45)
    cables = arc(6, 3.0, -0.5, y=0.85, way='odd') + along([(-2.5, 1.05), (-3.9, 0.3)], 3).both()
    deck = row(13, 0.62, y=-0.85, way=4).mark(3, **stamp('Violet'))
    customs = one(-3.7, -0.4).mark(**passport('Blue')).both()
    return (cables + deck + pylon.both().mark(2, **stamp('Blue')) + customs
            + one(0, 0.75).mark(**passport('Violet')) + one(0, -0.45).mark(**COLOR))


def wishing_tree():
    """Wishes are tied to oranges and thrown into the branches; somebody left a parcel at the foot."""
    wish = column(2, 0.5, y=0.0)
    orange = wish.mark(-1, **passport('Orange'))
    crown = arc(13, 8.0, 0.7, y=0.5, way='odd') + arc(7, 4.2, 0.25, y=0.4, way='odd').mark(6, **stamp('Green'))
    hanging = wish.move(-3.4, -0.1) + orange.move(-1.9, -0.3) + orange.move(1.9, -0.3) + wish.move(3.4, -0.1).mark(0, **stamp('Orange'))
    return column(2, 0.5, y=-0.5) + crown + hanging + one(0, 1.0).mark(**passport('Green')) + one(0.55, -0.85).mark(**BOX)


def songbirds():
    bars = one(-1.15, 0.2).both() + one(-1.15, -0.4).both()
    dome = one(-0.75, 0.75, 40).both() + one(0, 1.15)
    cage = bars + row(4, 0.72, y=-0.95, turn=90, way='even') + dome
    return cage.move(-2.6) + cage.move(2.6) + column(2, 0.3, x=-2.6, y=0.0) + column(2, 0.3, x=2.6, y=0.0) + one(-0.3, 0.3, 50) + one(0.3, 0.3, -50)


def hot_pot():
    bowl = one(-3.7, 0.95, 90) + one(-3.7, 0.95)
    chopsticks = one(-3.9, -0.4, -55) + one(-3.3, -0.65, -55)
    return ring(12, 3.8, 2.07, y=0.2, way=4, start=-1) + row(3, 1.0, y=0.2).mark(**CLOUD) + bowl.both() + chopsticks.both()


def dragon_boat():
    """Three guests from other islands sit between the rowers."""
    rowers = row(4, 1.95, y=0.6).mark(3, **stamp('Violet'))
    hull = row(11, 0.66, y=-0.15, way='odd').mark(6, **stamp('Blue'))
    oars = row(9, 0.66, y=-0.75, turn=-25, way='odd')
    head = one(3.75, 0.3, -25) + one(4.1, 0.9, -40) + one(3.5, 1.1, 60).mark(**COLOR)
    tail = one(-3.85, 0.35, 30) + one(-4.15, 1.0, 20)
    guests = one(0, 0.5).mark(**passport('Violet')) + row(2, 3.9, y=0.5).mark(**passport('Blue'))
    return rowers + hull + oars + head + tail + guests


def dried_fish():
    fish = Figure(c.at(c.x, c.y, 30 if i % 2 else -30) for i, c in enumerate(stairs(5, 0.12, 0.42).cards))
    return sum((fish.move(x, 0.2) for x in (-3.4, -1.7, 0, 1.7, 3.4)), Figure())


def moving():
    """Everything we own fits on one lorry, and the lamp stands on top."""
    wheels = disc(-3.2, -0.85, 2) + disc(-1.2, -0.85, 2) + disc(2.95, -0.85, 2)
    load = row(9, 0.66, x=-1.3, y=-0.35, way=4)
    cab = one(2.65, -0.3) + one(3.35, -0.3) + one(2.65, 0.4) + one(3.25, 0.35, -8)
    boxes = one(-3.7, 0.3).mark(**BOX) + one(-1.3, 0.3).mark(**BIG_BOX) + one(0.25, 0.3).mark(**BOX) + one(1.05, 0.3).mark(**BOX)
    lamp = one(-2.7, 0.9) + one(-2.7, 1.25, 90)
    return wheels + load + cab + lamp + boxes


def cave():
    """Two guards and a chest in front of what the pirates left."""
    gold = row(3, 0.8, y=-0.5).mark(**GOLD)
    inner = arc(5, 3.0, 0.75, y=-0.3, way='odd').mark(3, **stamp('Blue')).mark(4, **stamp('Violet'))
    arches = inner + arc(12, 7.0, 1.75, y=-0.6, way='odd') + arc(10, 5.2, 1.25, y=-0.6, way='odd').mark(7, **CLOUD)
    guards = one(-1.15, -0.8).mark(**passport('Blue')) + one(1.15, -0.8).mark(**passport('Violet'))
    return gold + arches + guards + one(0, -0.85).mark(**BOX)


def incense():
    """Each coil burns from the top; the smoke hangs under the roof."""
    coil = arc(3, 1.22, -0.1, y=-0.05, way='odd') + row(2, 0.6, y=0.55) + one(0, 1.1) + one(0, -0.7)
    smoke = coil.mark(5, **CLOUD)
    return smoke.move(-3.5) + smoke.move(-1.17).mark(6, **COLOR) + smoke.move(1.17).mark(6, **COLOR) + coil.move(3.5)


def stilts():
    """Every house has its boat underneath."""
    house = column(2, 0.5, x=-0.62, y=-0.55) + column(2, 0.5, x=0.62, y=-0.55) + one(0, 0.15) + one(-0.5, 0.8, -55) + one(0.5, 0.8, 55)
    boats = one(-2.75, -0.8).mark(**passport('Blue')) + one(2.75, -0.8).mark(**passport('Violet'))
    return (row(2, 2.75, y=0.1, turn=90) + house.move(-2.75).mark(5, **stamp('Violet')) + house.mark(4, **stamp('Blue')) + house.move(2.75) + boats)


def trolley():
    basket = one(0, 0.35) + one(0, 0.8).mark(**CLOUD)
    shelves = disc(-2.4, -0.85, 2) + disc(2.4, -0.85, 2) + row(10, 0.66, y=-0.2, way='odd')
    return one(-4.0, 0.75, 14) + one(-3.6, 0.25) + shelves + sum((basket.move(x) for x in (-2.28, -0.76, 0.76, 2.28)), Figure())


def freighter():
    hull = one(-4.05, -0.3, 32) + one(4.05, -0.3, -32) + row(8, 0.74, y=-0.85) + row(11, 0.66, y=-0.35, way=4)
    tower = column(2, 0.5, x=-3.0, y=0.7, way='down') + column(2, 0.5, x=-2.26, y=0.7, way='down').mark(-1, **CLOUD)
    mast = column(2, 0.5, x=3.3, y=0.6, way='down').mark(-1, **CLOUD)
    boxes = one(-1.34, 0.3).mark(**BOX) + one(0, 0.3).mark(**BIG_BOX) + one(1.75, 0.3).mark(**BOX)
    return hull + tower + mast + boxes


def buffalo():
    """Two long horns, a red and black nose and a white beard."""
    horn = along(curve((-1.3, 1.1), (-2.4, 1.15), (-3.4, 0.7), (-4.05, 0.0), (-4.1, -0.8)), 7, way=4, turn=90)
    jewels = row(3, 0.8, y=1.2).mark(**GOLD)
    ears = one(-2.95, 0.4).mark(**passport('Orange')) + one(2.95, 0.4).mark(**passport('Violet'))
    brow = row(5, 0.66, y=0.65, way='odd').mark(3, **stamp('Orange'))
    face = row(2, 0.74, y=-0.4) + row(2, 1.5, y=0.0) + one(0, -0.85).mark(**CLOUD) + one(0, 0.15).mark(**COLOR)
    return jewels + horn.both().mark(4, **stamp('Violet')) + brow + face + ears


def farewell():
    waving = one(-0.28, -0.75, -12) + one(0, -0.05) + one(0.28, -0.75, 12) + one(-0.72, 0.45, 35) + one(0.72, 0.45, -35) + one(0, 0.85)
    return (waving.move(-3.45) + waving.move(-1.15)).both()


def fire_dragon():
    """He breathes smoke, wears his bell, chases the sun and never catches it. The moon watches."""
    spine = curve((-1.6, 0.0), (-1.0, 0.95), (-0.1, 1.0), (0.6, 0.1), (1.2, -0.7), (2.1, -0.7), (2.7, 0.1), (3.2, 1.0), (4.0, 0.8), (4.2, -0.1))
    upper = one(-2.4, 0.45, 90) + one(-3.2, 0.6, 66).mark(**CLOUD)
    lower = one(-2.35, -0.15, -72) + one(-3.0, -0.6, -52)
    horns = one(-1.75, 1.1, -42) + one(-1.6, -0.75, 30).mark(**stamp('Orange'))
    sun, moon = one(-4.25, 0.0).mark(**passport('Orange')), one(2.05, 0.85).mark(**passport('Violet'))
    body = along(spine, 22, way=6).mark(14, **stamp('Violet'))
    return horns + body + lower + upper + one(-2.35, 0.95) + one(-0.55, 0.55).mark(**COLOR) + sun + moon


LEVELS = {
    1: ('The Shop Cat', cat),
    2: ('Slow Morning', slow_morning),
    3: ('Tea for Two', tea),
    4: ('The Harbour Office', office),
    5: ('Three Sampans', sampans),
    6: ('Laundry, Perhaps', laundry),
    7: ('Red Sails', junk),
    8: ('Wait for Me!', tram),
    9: ('Lanterns across the Lane', lane),
    10: ('Low over the Rooftops', plane),

    11: ('Neon Street', neon),
    12: ('Lanterns', lanterns),
    14: ('The Typhoon Turns', typhoon),
    15: ('The Table Turns', round_table),
    16: ('Towers in the Mist', towers),
    17: ('The Crane Works Late', crane),
    18: ('The Temple with the Golden Roof', temple),
    19: ('Mahjong after Dinner', mahjong),
    20: ('The Market Closes', market),

    21: ('The Lion Wakes', lion),
    22: ('The Last Ferry', ferry),
    23: ('The Helicopter to the Casino', helicopter),
    24: ('A Gold Wristwatch', wristwatch),
    25: ('The Long Bridge', bridge),
    26: ('The Wishing Tree', wishing_tree),
    27: ('Songbirds, Half Asleep', songbirds),
    28: ('Hot Pot for Eight', hot_pot),
    30: ('Rowing by Moonlight', dragon_boat),

    31: ('Dried Fish on Strings', dried_fish),
    32: ('Moving House, Quietly', moving),
    33: ("The Pirates' Cave", cave),
    34: ('Incense till Morning', incense),
    35: ('Houses on Stilts', stilts),
    36: ('The Dumpling Trolley', trolley),
    37: ('Freighter in the Fog', freighter),
    38: ('The Water Buffalo', buffalo),
    39: ('Come Back Soon', farewell),
    40: ('The Fire Dragon', fire_dragon),
}
