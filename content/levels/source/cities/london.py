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
    hat = one(-0.36, -0.45, -62) + one(0.36, -0.45, 62) + one(0, 0.1)
    hatbox = one(-0.2, -0.2) + one(0, -0.4).mark(**BOX)
    return hat.move(-2.9, 1.0).both() + hat.move(0, 1.0) + hat.move(-1.45, -0.4).both() + hatbox.move(-3.8, -0.4).both()


def clock_tower():
    wing = row(4, 0.66, x=-2.0, y=-0.85, way='odd') + one(-3.0, -0.15)
    tower = row(2, 0.62, y=-0.45) + one(-0.32, 0.95, 30) + one(0.32, 0.95, -30) + one(0, 0.15) + one(0, 1.22).mark(**CLOUD)
    return tower + wing.mark(4, **CLOUD) + wing.mirror()


def washing():
    shirt = one(-0.5, 0.1, -58) + one(0.5, 0.1, 58) + one(0, -0.25)
    trousers = one(-0.24, -0.75, -6) + one(0.24, -0.75, 6) + one(0, -0.15, 90)
    rain = one(-2.5, 1.1) + one(2.5, 1.1) + one(0, 1.15)
    return shirt.move(-3.4, 0.1).both() + trousers.move(-1.5, 0.1).both() + shirt.move(0, 0.1) + rain.mark(**CLOUD)


def street_party():
    flags = arc(5, 2.75, -0.42, y=0.78, way='odd')
    guests = row(4, 0.9, y=-0.3)
    table = row(7, 0.66, y=-0.82, way='odd').mark(4, 6, **BOX).mark(5, **TOP_BOX)
    return guests + flags.move(-1.85) + flags.move(1.85) + table


def sunny_spells():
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
    def jack(tall, big=False):
        spring = Figure(Card(0, -0.55 + 0.33 * i, 62 if i % 2 else -62) for i in range(tall))
        top = -0.55 + 0.33 * tall
        return spring + one(-0.6, top + 0.1, 45) + one(0.6, top + 0.1, -45) + one(0, top + 0.2) + one(0, -0.85).mark(**(TOP_BOX if big else BOX))
    return jack(3).move(-3.2) + jack(4, True) + jack(3).move(3.2)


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
    boughs = arc(4, 1.9, 0.3, y=0.5, way='odd') + arc(7, 3.6, 0.4, y=-0.15, way='odd') + arc(9, 5.2, 0.5, y=-0.8, way='even')
    return boughs + one(0, 1.22) + (one(-3.8, -0.85) + one(3.8, -0.85)).mark(**BOX) + one(0, -0.85).mark(**TOP_BOX)


def moonlight_flit():
    body = pyramid(5, 5, 5, step=0.62, drop=0.5, x=-0.6, y=0.4, way='odd')
    cab = one(1.75, -0.15) + one(1.75, 0.25) + one(2.35, -0.3, 90)
    wheels = one(-1.6, -0.85, 45) + one(1.4, -0.85, 45)
    pile = one(0, -0.1) + one(0, -0.7).mark(**BOX)
    sofa = one(3.85, 0.45) + one(3.85, 0.1).mark(**BOX) + one(3.85, -0.8).mark(**TOP_BOX)
    return wheels + cab + body + pile.move(-3.4) + pile.move(-4.2, -0.1) + sofa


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
    bell = one(0, 1.02) + row(2, 0.56, y=0.5) + row(2, 0.8, y=-0.06) + one(0, -0.55)
    return bell.turn(22).move(-3.5) + bell.turn(-12).move(-1.2) + bell.turn(12).move(1.2) + bell.turn(-22).move(3.5)


def band():
    drum = rosette(8, 0.58, x=0.2, y=-0.25) + one(0.2, -0.25)
    toms = disc(-0.55, 1.1, 2) + disc(0.95, 1.1, 2)
    cymbal = one(-1.5, -0.2) + one(-1.5, 0.55, 62)
    amps = (one(-3.85, 0.2) + one(-3.05, 0.2)).mark(**BOX) + one(-3.45, -0.85).mark(**TOP_BOX)
    guitar = disc(3.2, -0.82, 2) + disc(3.4, -0.1, 2) + along([(3.6, 0.55), (4.0, 1.2)], 2, turn=90)
    return drum + toms + cymbal + cymbal.mirror(0.2) + amps + guitar


# ---------------------------------------------------------------- later that night

def footprints():
    foot = along([(0, 0), (0.62, 0.36)], 3, turn=90)
    left = foot.move(-4.05, -0.9) + foot.move(-2.3, -0.9) + foot.move(-0.55, -0.9) + foot.move(1.2, -0.9)
    right = foot.move(-3.25, 0.25) + foot.without(0).move(-1.5, 0.25) + foot.without(0).move(0.25, 0.25)
    fog = (one(1.6, 0.55) + one(0.5, -0.3) + one(2.3, -0.35)).mark(**CLOUD)
    door = column(3, 0.5, x=3.6, y=0.3) + column(3, 0.5, x=4.3, y=0.3)
    return left + right + fog + door + one(3.5, -0.85).mark(**BOX)


def ghost():
    arms = one(-1.5, 0.4, 50) + one(-1.9, 0.85, 50)
    hood = arc(5, 2.2, 0.75, y=0.5, way='odd') + row(2, 1.0, y=-0.1)
    eyes = one(-0.39, 0.62) + one(0.39, 0.62)
    wall = Figure(Card(-3.96 + 0.66 * i, -0.85 + 0.2 * (i % 2)) for i in (0, 2, 4, 6, 8, 10, 12, 1, 3, 5, 7, 9, 11))
    mist = (one(-2.9, 0.2) + one(2.9, 0.2) + one(0, -0.4)).mark(**CLOUD)
    return arms.both() + hood + wall.mark(-2, **BOX) + eyes + mist


def fish_and_chips():
    scales = ring(10, 3.4, 1.2, x=-1.6, y=0.2) + row(4, 0.6, x=-1.6, y=0.2, way='down')
    tail = one(0.55, 0.7, -40) + one(0.55, -0.3, 40)
    chips = Figure(Card(2.2 + 0.42 * i, 0.75 + 0.2 * (i % 2), 24 - 12 * i) for i in (0, 2, 4, 1, 3))
    paper = one(2.6, -0.35, 18) + one(3.5, -0.35, -18)
    return tail + scales + chips + paper


def pudding():
    plate = row(4, 0.9, y=-0.98, turn=90, way='odd')
    dome = row(5, 0.62, y=-0.6, way='odd').mark(0, 2, **GOLD) + row(6, 0.6, y=-0.1, way='odd')
    cream = Figure(Card(x, y, t) for x, y, t in ((-1.65, 0.1, 25), (1.65, 0.1, -25), (-0.86, 0.55, 12), (0.86, 0.55, -12), (0, 0.6, 0)))
    holly = one(-0.32, 1.2, 50) + one(0.32, 1.2, -50)
    gifts = one(-3.6, -0.15) + one(-3.6, -0.8).mark(**BOX) + one(3.6, -0.15).mark(**BOX) + one(3.6, -0.8).mark(**TOP_BOX)
    return plate + dome + cream + holly + gifts


def detective():
    bowl = pyramid(3, 3, 3, 3, step=0.74, drop=-0.35, x=-3.1, y=-0.2)
    stem = along(curve((-1.75, -0.8), (-0.6, -0.95), (0.8, -0.45), (2.2, -0.05)), 7, turn=90)
    puff = one(-0.25, 0.15) + one(0, 0).mark(**CLOUD)
    return stem + bowl + puff.move(-1.75, 1.05) + puff.move(-0.25, 1.1) + puff.move(1.35, 0.95) + one(3.85, -0.85).mark(**TOP_BOX)


def palm_house():
    nave = arc(9, 4.6, 1.5, y=-0.35, way='odd').without(2) + arc(7, 3.2, 0.95, y=-0.65, way='odd')
    wing = arc(3, 1.2, 0.25, x=-3.5, y=-0.4, way='odd')
    doors = one(-3.75, -0.85).mark(**CLOUD) + one(-2.95, -0.85)
    return (wing.both() + nave).mark(**FACE_UP) + doors.both() + one(0, 1.2).mark(**CLOUD) + one(0, -0.85).mark(**TOP_BOX)


def hedgehog():
    mother = fan(4, 100, 0.9, way='odd') + fan(9, 160, 1.62, way='odd') + one(1.85, 0.15, 50)
    child = fan(4, 110, 0.7, way='even') + one(0.95, 0.0, 60)
    saucer = one(4.0, -0.98, 90) + one(4.0, -0.7, 90)
    return mother.move(-2.4, -0.85) + child.move(1.6, -0.85) + saucer


def dinosaur():
    neck = along(curve((-3.9, 1.2), (-3.4, 0.7), (-2.5, 0.4), (-1.7, 0.5)), 5, turn=90)
    tail = along(curve((1.7, 0.5), (2.6, 0.4), (3.4, -0.1), (4.2, -0.4)), 5, turn=90, way='down')
    ribs = arc(8, 3.4, 0.4, y=0.4, way='odd')
    legs = column(2, 0.5, x=-1.5, y=-0.6) + column(2, 0.5, x=1.5, y=-0.6)
    crates = one(-3.1, -0.85).mark(**BOX) + one(-2.1, -0.85).mark(**BOX) + one(0, -0.85).mark(**TOP_BOX)
    return neck + tail + legs + ribs + one(-4.1, 1.1, 60) + crates


def wheel():
    rim = arc(15, 7.0, 2.05, y=-0.85, follow=0, way='odd').mark(10, 11, 12, **CLOUD)
    spokes = sum((column(2, 0.6, y=0.85).turn(angle).move(0, -1.0) for angle in (-62, 62, -31, 31, 0)), Figure())
    queue = one(-4.3, -0.35) + one(-4.0, -0.85)
    return queue.both() + spokes + rim + one(0, -0.85).mark(**TOP_BOX)


def cat():
    books = Figure(Card(-3.9 + i * 0.64, -0.75 + (i * 7 % 3) * 0.07) for i in (0, 2, 4, 6, 8, 10, 12, 1, 3, 5, 7, 9, 11))
    body = along(curve((-2.0, 0.6), (-0.5, 0.85), (1.2, 0.6)), 7, way='down')
    tail = along(curve((-2.5, 0.4), (-3.1, 0.1), (-3.1, -0.6)), 3, turn=90)
    head = one(1.3, 1.1, 20) + one(2.3, 1.1, -20) + one(1.8, 0.75)
    return books + tail + body + head


def night_mail():
    wheels = row(4, 0.75, x=2.1, y=-0.85, turn=45) + row(3, 0.72, x=-3.1, y=-0.8, turn=45)
    boiler = one(4.0, -0.5, 30) + one(3.4, 0.45) + row(5, 0.62, x=2.4, y=-0.15, way='odd')
    cab = column(2, 0.5, x=0.65, y=0.15)
    van = pyramid(4, 4, step=0.62, drop=0.5, x=-3.1, y=0.05, way='odd') + one(-0.8, -0.3).mark(**TOP_BOX)
    steam = (one(3.0, 1.15) + one(1.7, 1.25) + one(0.3, 1.2)).mark(**CLOUD)
    return wheels + boiler + cab + van + steam


def dragon():
    hoard = row(9, 0.66, x=0.0, y=-0.82, way='odd').mark(1, 2, 3, **GOLD)
    chests = one(-3.8, -0.85).mark(**TOP_BOX) + one(3.4, -0.85).mark(**BOX)
    body = along(curve((-4.1, 1.1), (-3.3, 0.2), (-2.0, 0.0), (-0.6, 0.45), (0.8, 0.1), (1.9, 0.25), (2.6, 1.0)), 15, way=5)
    wing = fan(4, 80, 0.6, x=-0.5, y=0.55)
    smoke = (one(4.0, 1.2) + one(4.3, 0.2) + one(3.4, 0.1)).mark(**CLOUD)
    return hoard + chests + body + wing + one(3.2, 1.15, 62) + smoke


def towers():
    def tower(x, tall, step=0.42):
        return column(tall, step, x=x, y=-0.85 + step / 2 * (tall - 1), way='down')
    sharp = tower(-2.2, 3) + one(-2.4, 0.5, 25) + one(-2.0, 0.5, -25)
    high = tower(-1.1, 7, 0.345).mark(-1, **CLOUD)
    return tower(0, 4).mark(-1, **CLOUD) + (high + sharp + tower(-3.25, 4) + tower(-4.2, 2).mark(-1, **BOX)).both()


def sheep():
    beast = one(-0.55, -0.75) + one(0.55, -0.75) + row(4, 0.6, way='odd') + one(0, 0.42).mark(**CLOUD) + one(1.35, 0.45, -20)
    gate = row(2, 0.9, y=-0.55, turn=90) + row(5, 0.5, y=-0.85, way='odd')
    return beast.move(-2.8, 0.1) + gate + beast.turn(12).move(2.4, 0.5)


def chimneys():
    roof = row(9, 0.67, y=-0.95, way='odd')
    stack = column(2, 0.5, x=0, y=-0.15, way='down')
    pots = stack.move(-2.68) + stack.move(-1.5, 0.1) + column(3, 0.4, y=0.05, way='down') + stack.move(1.5, 0.1) + stack.move(2.68)
    smoke = (one(-1.2, 1.0) + one(0.3, 1.2) + one(2.98, 0.95)).mark(**CLOUD)
    return roof + pots + smoke + one(1.5, 0.85).mark(**BOX)


def opera():
    tiers = arc(8, 4.6, -0.5, y=1.1, way='odd') + arc(7, 3.9, -0.45, y=0.4, way='odd') + arc(7, 3.6, -0.35, y=-0.3, way='odd')
    side = one(-4.1, 1.1) + one(-4.1, 0.5).mark(**BOX) + one(-4.1, -0.7).mark(**BOX)
    return tiers + side.both() + one(0, 1.15).mark(**TOP_BOX)


def clipper():
    hull = row(7, 0.95, y=-0.95, turn=90, way='odd').mark(0, 1, 2, **GOLD) + one(-3.7, -0.45, 55) + one(3.7, -0.45, -55)
    mast = row(3, 0.66, y=-0.2, way='odd') + row(2, 0.66, y=0.4) + one(0, 1.15).mark(**CLOUD)
    small = row(3, 0.66, y=-0.2, way='odd') + one(0, 0.45).mark(**CLOUD)
    chests = (one(-1.2, -0.55) + one(1.2, -0.55)).mark(**BOX)
    return hull + small.move(-2.4) + mast + small.move(2.4) + chests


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
    6: ('Street Party', street_party),
    7: ('Sunny Spells', sunny_spells),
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
    20: ('Band Practice till Ten', band),

    21: ('Footprints in the Fog', footprints),
    22: ('A Ghost at the Tower', ghost),
    23: ('Fish and Chips', fish_and_chips),
    24: ('Sixpence in the Pudding', pudding),
    25: ('The Detective Thinks', detective),
    26: ('Lamps in the Palm House', palm_house),
    27: ('Hedgehog at the Back Door', hedgehog),
    28: ('Some Assembly Required', dinosaur),
    30: ('The Great Wheel at Night', wheel),

    31: ('The Bookshop Cat', cat),
    32: ('The Night Mail', night_mail),
    33: ('The Dragon Minds the Gold', dragon),
    34: ('They Are Still Building', towers),
    35: ('Counting Sheep', sheep),
    36: ('Something in the Chimney', chimneys),
    37: ('A Box at the Opera', opera),
    38: ('The Tea Clipper Comes In', clipper),
    39: ('One Cup before You Go', teapot),
    40: ('The Bridge Goes Up', bridge),
}
