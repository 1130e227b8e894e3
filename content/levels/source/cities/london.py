"""London, from the first bus to the last bridge: ten levels by day, thirty at night."""
from figures import *
from marks import *

TOP_BOX = dict(BIG_BOX, layer=50)       # lies on top of everything


# ---------------------------------------------------------------- the day

def bus():
    wheel = one(-1.35, -0.72, 45) + one(-1.35, -0.72, -45)
    stop = one(3.6, -0.75) + one(3.6, -0.05, 90)
    return (wheel.both() + row(6, 0.75, y=0.0) + row(6, 0.75, y=0.85)).move(-0.6) + stop


def guards():
    coat = one(-0.2, -0.5, -8) + one(0.2, -0.5, 8)
    guard = one(0, 1.05) + coat + one(0, 0.35)
    yawning = one(0.06, 1.05, -16) + coat + one(0, 0.35)
    return guard.move(-3.6) + guard.move(-1.2) + yawning.move(1.2) + guard.move(3.6)


def hats():
    brim = row(2, 0.9, y=-0.98, turn=90)
    bowler = brim + row(2, 0.56, y=-0.35)
    topper = brim + row(2, 0.56, y=0.15) + row(2, 0.56, y=-0.35)
    hatbox = one(0, -0.2) + one(0, -0.85).mark(**BOX)
    return bowler.move(-2.3).both() + topper + hatbox.move(-4.0).both()


def clock_tower():
    wing = row(4, 0.66, x=-2.0, y=-0.85, way='odd') + one(-3.0, -0.15)
    tower = row(2, 0.62, y=-0.45) + one(-0.32, 0.95, 30) + one(0.32, 0.95, -30) + one(0, 0.15) + one(0, 1.22).mark(**CLOUD)
    return tower + wing.mark(4, **CLOUD) + wing.mirror()


def washing():
    line = arc(8, 8.0, -0.15, y=0.75, way='odd', turn=90)
    shirt = one(-0.5, -0.05, -32) + one(0.5, -0.05, 32) + one(0, -0.35)
    rain = one(-1.5, 1.24).both() + one(0, 1.24)
    return line + shirt.move(-2.9).both() + shirt + rain.mark(**CLOUD)


def birthday_table():
    """Presents on the table, and nobody sits down yet."""
    chair = column(3, 0.55, x=-4.2, y=-0.3) + one(-3.55, -0.75)
    table = one(-2.1, -0.75).both() + row(6, 0.9, y=-0.05, turn=90, way='odd')
    return chair.both() + table + one(-1.6, 0.62).both().mark(**BOX) + one(0, 0.62).mark(**TOP_BOX)


def great_wheel():
    puff = one(-0.25, 0.15) + one(0, 0).mark(**CLOUD)
    return rosette(10, 1.05, y=0.2) + one(0, 0.2) + puff.move(-3.4, 0.7) + puff.move(-1.1, -0.5) + puff.move(1.5, 0.8) + puff.move(3.6, -0.3)


def wellies():
    def boot(tall, step=0.5):
        return one(0.33, -0.98, 90) + column(tall, step, y=-0.7 + step / 2 * (tall - 1), way='down')
    fallen = one(3.75, -0.98) + one(3.3, -0.98, 90)
    return boot(4, 0.42).move(-4.1) + boot(4, 0.42).move(-2.75) + boot(2).move(-1.2) + boot(2).move(0.15) + boot(1).move(1.65) + fallen


def rowing():
    oar = one(0, -0.75, -40)
    rower = one(0, 0.55, 12)
    places = [-3.0 + 1.2 * i for i in range(6)]
    oars = sum((oar.move(x + 0.4) for x in places), Figure())
    crew = sum((rower.move(x) for x in places), Figure())
    return oars + row(8, 0.98, y=-0.15, way='odd', turn=90) + crew.mark(3, 4, 5, **CLOUD)


def swan():
    neck = along(curve((-1.6, -0.5), (-2.3, 0.1), (-1.9, 0.8), (-2.5, 1.3), (-3.2, 1.0)), 6, turn=90)
    wing = fan(6, 80, 1.6, x=-1.1, y=-0.9, lean=-30, way='odd')
    cygnet = one(0, -0.95, 90) + one(-0.35, -0.5)
    return row(4, 0.7, x=-0.2, y=-0.8) + wing + neck + cygnet.move(1.95) + cygnet.move(3.05) + cygnet.move(4.15)


# ---------------------------------------------------------------- the night

def fox():
    ears = one(-1.0, 1.15, 22) + one(1.0, 1.15, -22)
    face = row(4, 0.6, y=0.6, way='odd') + one(-0.75, 0.05, 35) + one(0.75, 0.05, -35) + one(0, -0.35)
    tail = along(curve((1.5, -0.9), (2.5, -0.9), (3.4, -0.3), (3.6, 0.6), (3.1, 1.2)), 7, way=3)
    dustbin = column(2, 0.6, x=-3.9, y=-0.5) + column(2, 0.6, x=-3.2, y=-0.5) + one(-3.55, 0.5, 90)
    return tail + (ears + face + one(-0.5, 0.5, 18) + one(0.5, 0.5, -18) + one(0, -0.8)).move(-0.3) + dustbin


def jacks():
    """Only one lid is open."""
    spring = Figure(Card(0.12 * (-1) ** i, -0.25 + 0.28 * i, 62 if i % 2 else -62) for i in range(4))
    jack = spring + one(-0.45, 1.2, 35).both() + one(0, 1.2)
    blocks = pyramid(1, 2, 3, step=0.62, drop=0.5, x=-3.65, y=-0.35, way='middle')
    return jack + one(0, -0.85).mark(**TOP_BOX) + blocks.both() + one(-1.95, -0.85).both().mark(**BOX)


def docks():
    mast = column(4, 0.55, x=-4.3, y=0.1)
    jib = along([(-3.8, 0.5), (-2.2, 1.2)], 3, turn=90)
    rope = one(-2.08, 0.75) + one(-2.08, 0.35) + one(-2.08, -0.15).mark(**BOX)
    chests = row(2, 0.66, y=0.7) + row(3, 0.66, y=0.25, way='odd') + row(4, 0.66, y=-0.25, way='odd').mark(1, **BOX)
    return (jib + mast + rope).both() + chests + one(-1.25, -0.82).both() + one(0, -0.82).mark(**TOP_BOX)


def stargazer():
    astronomer = one(-4.2, -0.85) + one(-4.1, -0.2)
    legs = one(-2.2, -0.75, -22) + one(-1.1, -0.75, 22) + one(-1.65, -0.7)
    telescope = along([(-3.4, -0.35), (-0.4, 1.0)], 6, turn=90) + one(-0.1, 1.1, 24)
    star = one(0, 0, 45) + one(0, 0)
    hidden = star.mark(1, **CLOUD)
    return (legs + telescope + astronomer + star.move(1.0, 0.95) + hidden.move(1.85, -0.35) + star.move(2.65, 0.85)
            + star.move(3.45, -0.4) + hidden.move(4.1, 1.0))


def christmas_tree():
    tree = one(0, -0.85) + pyramid(1, 2, 3, step=0.6, drop=0.5, y=0.35, way='middle')
    tall = pyramid(1, 2, 3, 4, step=0.62, drop=0.5, y=0.5, way='middle') + one(0, -0.85).mark(**TOP_BOX)
    return tree.move(-3.2).both() + tall + one(-1.75, -0.85).both().mark(**BOX)


def moonlight_flit():
    """A removal van; what didn't fit stands behind it."""
    wheels = disc(-0.9, -0.74, 2, 45) + disc(2.0, -0.74, 2, 45)
    van = pyramid(5, 5, 4, step=0.64, drop=0.62, x=-0.4, y=0.62, way='odd')
    cab = row(2, 0.64, x=2.1, y=0.1)
    left = one(-2.9, -0.2) + one(-3.8, -0.2) + one(-2.9, -0.84).mark(**BOX) + one(-3.8, -0.84).mark(**BOX) + one(-3.35, 0.15).mark(**BOX)
    return wheels + van + cab + left + one(3.9, -0.84).mark(**BOX)


def bank():
    gold = (one(-2.08, 0.25) + one(2.08, 0.25)).mark(**GOLD)
    steps = row(7, 0.92, y=-0.98, turn=90, way='odd').mark(1, 2, **GOLD)
    columns = column(3, 0.35, x=-2.6, y=-0.05, way='down').both()
    for x in (-1.56, -0.52, 0.52, 1.56):
        columns += column(3, 0.35, x=x, y=-0.05)
    gable = one(-2.5, 0.95, -62) + one(-1.65, 1.12, -62) + one(-0.8, 1.27, -62)
    deposit = one(-4.0, -0.1).mark(**BOX) + one(-4.0, -0.75).mark(**BOX)
    return gold + steps + columns + gable.both() + one(0, 1.2) + deposit.both()


def bells():
    """Three, and only the middle one hangs still."""
    beam = row(9, 0.9, y=1.38, turn=90, way='odd')
    bell = one(0, -0.75) + one(0, 0.85) + row(2, 0.5, y=0.4) + row(3, 0.62, y=-0.2, way='edges')
    return beam + bell.turn(-14, 0, 1.0).move(-2.9).both() + bell


def bear():
    """He has brought more than he can carry, and a pot of honey."""
    belly = rosette(8, 0.58, y=-0.25) + one(0, -0.25)
    ear = disc(0.75, 1.1, 2)
    paw = one(1.7, -0.2) + one(1.7, 0.55, -62)
    parcels = (one(-3.85, 0.2) + one(-3.05, 0.2)).mark(**BOX) + one(-3.45, -0.85).mark(**TOP_BOX)
    pot = one(3.6, 0.0, 90) + row(2, 0.6, x=3.6, y=-0.35) + row(2, 0.6, x=3.6, y=-0.85)
    return belly + ear.both() + paw.both() + parcels + pot


# ---------------------------------------------------------------- later that night

def cab():
    """A taxi feels its way along the kerb."""
    wheels = disc(-1.6, -0.74, 2, 45).both()
    body = row(8, 0.64, y=-0.2, way='odd')
    roof = row(4, 0.66, y=0.5, way='odd')
    return wheels + roof + body + one(0, 1.2, 90).mark(**BOX) + (one(-3.9, -0.6).both() + one(0, -0.85)).mark(**CLOUD)


def crown():
    """With its cross, its arches and the stones round its rim."""
    arch = one(-1.5, 0.4, 50) + one(-1.9, 0.85, 50)
    cap = arc(5, 2.2, 0.75, y=0.5, way='odd') + row(2, 1.0, y=-0.1)
    stones = one(-0.39, 0.62) + one(0.39, 0.62)
    rim = Figure(Card(-3.96 + 0.66 * i, -0.85 + 0.2 * (i % 2)) for i in (0, 2, 4, 6, 8, 10, 12, 1, 3, 5, 7, 9, 11))
    mist = (one(-2.9, 0.2) + one(2.9, 0.2) + one(0, -0.4)).mark(**CLOUD)
    return arch.both() + cap + rim.mark(-2, **BOX) + stones + mist


def fish_and_chips():
    scales = ring(10, 3.4, 1.2, x=-1.6, y=0.2) + row(4, 0.6, x=-1.6, y=0.2, way='down')
    tail = one(0.55, 0.7, -40) + one(0.55, -0.3, 40)
    chips = Figure(Card(2.2 + 0.42 * i, 0.75 + 0.2 * (i % 2), 24 - 12 * i) for i in (0, 2, 4, 1, 3))
    paper = one(2.6, -0.35, 18) + one(3.5, -0.35, -18)
    return tail + scales + chips + paper


def pudding():
    """On its plate, with cream and two leaves of holly."""
    plate = row(6, 0.9, y=-1.0, turn=90, way='odd')
    dome = row(6, 0.6, y=-0.45, way='odd').mark(0, 2, **GOLD) + row(5, 0.62, y=0.1, way='odd')
    holly = one(-0.42, 1.25, 70).both()
    gifts = one(-3.8, -0.2) + one(-3.8, -0.85).mark(**BOX) + one(3.8, -0.2).mark(**BOX) + one(3.8, -0.85).mark(**TOP_BOX)
    return plate + dome + holly + row(3, 0.74, y=0.62) + gifts


def detective():
    """What he sees through his glass, and the smoke of his pipe."""
    handle = along([(2.0, -0.2), (4.1, -0.9)], 5, turn=90, way='down')
    glass = ring(15, 3.2, 2.0, y=0.2, way=3) + one(0, 0.0).mark(**BOX)
    puff = one(-0.25, 0.1) + one(0, 0).mark(**CLOUD)
    return handle + glass + puff.move(-3.9, -0.7) + puff.move(-3.1, 0.2) + puff.move(-3.9, 1.1)


def peacock():
    """He fans his tail; two hens look on from the glass doors."""
    tail = arc(9, 4.66, 1.5, y=-0.35, way='odd', follow=0.8).without(2) + arc(7, 3.2, 0.95, y=-0.65, way='odd', follow=0.9)
    hen = arc(3, 1.2, 0.25, x=-3.58, y=-0.4, way='odd', follow=0.3)
    doors = one(-3.75, -0.85).mark(**CLOUD) + one(-2.95, -0.85)
    return (hen.both() + tail).mark(**FACE_UP) + doors.both() + one(0, 1.2).mark(**CLOUD) + one(0, -0.85).mark(**TOP_BOX)


def hedgehog():
    spines = fan(11, 130, 1.75, way='odd') + fan(7, 125, 0.95, way='odd')
    nose = one(2.15, 0.1, 50) + one(2.75, -0.1, 64)
    return (spines.stretch(1.25) + nose).move(-0.7, -0.75) + one(3.9, -0.98, 90) + one(3.9, -0.7, 90)


def dinosaur():
    neck = along(curve((-3.9, 1.2), (-3.4, 0.7), (-2.5, 0.4), (-1.7, 0.5)), 5, turn=90)
    tail = along(curve((1.7, 0.5), (2.6, 0.4), (3.4, -0.1), (4.2, -0.4)), 5, turn=90, way='down')
    ribs = arc(8, 3.4, 0.4, y=0.4, way='odd')
    legs = column(2, 0.5, x=-1.5, y=-0.6) + column(2, 0.5, x=1.5, y=-0.6)
    crates = one(-3.1, -0.85).mark(**BOX) + one(-2.1, -0.85).mark(**BOX) + one(0, -0.85).mark(**TOP_BOX)
    return neck + tail + legs + ribs + one(-4.1, 1.1, 60) + crates


def elephant():
    """The one that carries a castle."""
    body = one(-1.0, -0.8) + one(1.3, -0.8) + row(5, 0.62, x=0.1, y=0.3, way='odd') + row(5, 0.62, x=0.1, y=-0.15, way='even')
    head = along(curve((-2.3, 0.0), (-2.9, -0.5), (-3.7, -0.8)), 4, turn=90) + one(-1.75, 0.5)
    return body + head + row(3, 0.8, x=0.1, y=1.24).mark(**CLOUD) + column(2, 0.5, x=3.6, y=0.2) + one(3.6, -0.85).mark(**TOP_BOX)


def cat():
    """Asleep? No, she minds the shelf."""
    books = row(13, 0.64, y=-0.85, way='odd')
    body = arc(5, 2.4, 0.35, x=-0.3, y=0.0, way='edges')
    tail = one(-2.0, 0.05, 60) + one(-2.5, -0.4)
    head = one(1.0, 1.2, 20) + one(1.9, 1.2, -20) + row(2, 0.55, x=1.45, y=0.65)
    return body + head + books + tail


def night_mail():
    wheels = row(4, 0.75, x=2.1, y=-0.85, turn=45) + row(3, 0.72, x=-3.1, y=-0.8, turn=45)
    boiler = one(4.0, -0.5, 30) + one(3.4, 0.45) + row(5, 0.62, x=2.4, y=-0.15, way='odd')
    cab = column(2, 0.5, x=0.65, y=0.15)
    van = pyramid(4, 4, step=0.62, drop=0.5, x=-3.1, y=0.05, way='odd') + one(-0.8, -0.3).mark(**TOP_BOX)
    steam = (one(3.0, 1.15) + one(1.7, 1.25) + one(0.3, 1.2)).mark(**CLOUD)
    return wheels + boiler + cab + van + steam


def coach():
    """The mayor rides in gold, once a year."""
    wheel = rosette(6, 0.4, x=-1.75, y=-0.42, way='odd')
    body = row(5, 0.62, y=0.25, way='middle') + arc(7, 3.4, 0.25, y=0.95, way='edges').mark(0, **CLOUD)
    luggage = one(-3.7, -0.2) + one(-3.7, -0.85).mark(**BOX)
    return row(3, 0.72, y=-0.3).mark(**GOLD) + wheel.both() + body + luggage.both() + one(-3.7, 1.2).both().mark(**CLOUD)


def organ():
    def pipe(x, tall, step=0.42):
        return column(tall, step, x=x, y=-0.85 + step / 2 * (tall - 1), way='down')
    horn = pipe(-2.2, 3) + one(-2.4, 0.5, 25) + one(-2.0, 0.5, -25)
    longest = pipe(-1.1, 7, 0.345).mark(-1, **CLOUD)
    return pipe(0, 4).mark(-1, **CLOUD) + (longest + horn + pipe(-3.25, 4) + pipe(-4.2, 2).mark(-1, **BOX)).both()


def sheep():
    beast = one(-0.55, -0.75) + one(0.55, -0.75) + row(4, 0.6, way='odd') + one(0, 0.42).mark(**CLOUD) + one(1.35, 0.45, -20)
    gate = row(2, 0.9, y=-0.55, turn=90) + row(5, 0.5, y=-0.85, way='odd')
    return beast.move(-2.8, 0.1) + gate + beast.turn(12).move(2.4, 0.5)


def abbey():
    nave = row(9, 0.67, y=-0.95, way='odd')
    tower = column(2, 0.5, x=0, y=-0.15, way='down')
    towers = tower.move(-2.68) + tower.move(-1.5, 0.1) + column(3, 0.4, y=0.05, way='down') + tower.move(1.5, 0.1) + tower.move(2.68)
    fog = (one(-1.2, 1.0) + one(0.3, 1.2) + one(2.98, 0.95)).mark(**CLOUD)
    return nave + towers + fog + one(1.5, 0.85).mark(**BOX)


def opera():
    tiers = arc(8, 4.6, -0.5, y=1.1, way='odd') + arc(7, 3.9, -0.45, y=0.4, way='odd') + arc(7, 3.6, -0.35, y=-0.3, way='odd')
    side = one(-4.1, 1.1) + one(-4.1, 0.5).mark(**BOX) + one(-4.1, -0.7).mark(**BOX)
    return tiers + side.both() + one(0, 1.15).mark(**TOP_BOX)


def clipper():
    hull = arc(11, 6.4, -0.3, y=-0.6, way='odd', follow=0.8).mark(0, 1, 2, **GOLD) + one(3.9, 0.0, -55)
    mast = row(2, 0.6, y=0.15) + one(0, 0.7).mark(**CLOUD)
    quay = one(-4.2, 0.4).mark(**BOX) + one(-4.2, -0.4).mark(**BOX)
    return hull + mast.move(-2.0) + mast + mast.move(2.0) + quay


def teapot():
    spout = one(1.9, -0.1, -35) + one(2.3, 0.45, -35)
    handle = along(curve((-1.8, 0.5), (-2.6, 0.3), (-2.3, -0.5)), 3, turn=90, way='odd')
    body = row(3, 0.9, y=-0.95, turn=90, way='odd') + row(5, 0.66, y=0.32, way='odd') + row(5, 0.66, y=-0.25, way='even')
    cup = one(0, -0.95, 90) + one(0, -0.4)
    return spout + handle + body + one(0, 1.15) + cup.move(-4.0) + cup.move(4.0)


def bridge():
    tower = column(3, 0.6, x=-0.36, y=0.2) + column(3, 0.6, x=0.36, y=0.2)
    chain = along(curve((-4.2, 0.6), (-3.5, -0.1), (-2.8, 0.3)), 4, turn=90, way='odd')
    leaf = along([(-1.1, -0.5), (-0.4, 0.15)], 3, turn=90, way='down')
    quay = one(-3.85, -0.98, 90) + one(-2.95, -0.98, 90)
    fog = (one(-1.9, 1.2) + one(1.9, 1.2) + one(0, 1.1)).mark(**CLOUD)
    ship = one(0, -0.1).mark(**BOX) + one(0, -0.85).mark(**TOP_BOX)
    return quay.both() + row(3, 0.9, y=1.05, turn=90) + (chain + tower.move(-1.9) + leaf).both() + fog + ship


LEVELS = {
    1: ('Top Deck, Front Seat', bus),
    2: ('Changing of the Guard', guards),
    3: ('The Hat Shop', hats),
    4: ('The Clock Tower', clock_tower),
    5: ('Good Drying Weather', washing),
    6: ('The Birthday Table', birthday_table),
    7: ('Once Round, Partly Cloudy', great_wheel),
    8: ('Wellies by the Door', wellies),
    9: ('Rowing in the Mist', rowing),
    10: ('Swan and Cygnets', swan),

    11: ('The Midnight Fox', fox),
    12: ('The Toy Shop after Hours', jacks),
    14: ('Late Shift at the Docks', docks),
    15: ('Stars, Partly Cloudy', stargazer),
    16: ('Christmas Eve', christmas_tree),
    17: ('A Moonlight Flit', moonlight_flit),
    18: ('The Night Safe', bank),
    19: ('Ringing the Changes', bells),
    20: ('The Bear and the Parcels', bear),

    21: ('A Cab in the Fog', cab),
    22: ('The Crown Jewels', crown),
    23: ('Fish and Chips', fish_and_chips),
    24: ('Sixpence in the Pudding', pudding),
    25: ('The Detective Looks Closer', detective),
    26: ('The Peacock in the Palm House', peacock),
    27: ('Hedgehog at the Back Door', hedgehog),
    28: ('Some Assembly Required', dinosaur),
    30: ('The Elephant and the Castle', elephant),

    31: ('The Bookshop Cat', cat),
    32: ('The Night Mail', night_mail),
    33: ("The Lord Mayor's Coach", coach),
    34: ('The Organist Stays Late', organ),
    35: ('Counting Sheep', sheep),
    36: ('The Abbey at Night', abbey),
    37: ('A Box at the Opera', opera),
    38: ('The Tea Clipper Comes In', clipper),
    39: ('One Cup before You Go', teapot),
    40: ('The Bridge Goes Up', bridge),
}
