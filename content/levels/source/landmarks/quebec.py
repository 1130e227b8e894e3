"""The Castle Terrace: a stay at the great hotel above the river, from the luggage to the last lit window."""
from figures import *
from marks import *


def trolleys():
    trolley = row(3, 0.55, y=-0.8, way='edges') + column(2, 0.6, x=-0.75, y=0.15, way='down').both() + row(2, 0.7, y=1.15, turn=90)
    return trolley.move(-2.9).both() + column(4, 0.6, x=-0.45, y=0.1, way='down').both().mark(-1, **FLIPPING) + one(-2.9, -0.1).both().mark(**BAGGAGE) + one(1.45, -0.85).mark(**BAGGAGE)


def revolving_door():
    wings = rosette(4, 0.7, y=0.2, start=0.5, way='up') + one(0, 0.2).mark(**FLIPPING)
    return wings.move(-2.7).both() + column(4, 0.66, y=0.2, way='edges') + column(3, 0.7, x=-1.05, y=0.2, way='middle').both() + one(4.3, -0.85).mark(**BAGGAGE) + one(-4.3, -0.85)


def reception():
    desk = row(9, 0.62, y=-0.85, way='odd')
    pigeonholes = row(7, 0.62, y=1.2, way='even').mark(-1, **SUIT)
    return desk + pigeonholes + row(3, 1.9, y=-0.1).mark(**BOX) + column(3, 0.55, x=-4.0, y=-0.2, way='down').both()


def lifts():
    shaft = column(4, 0.66, y=0.2, way='edges')
    cabin = row(2, 0.6, y=0) + one(0, 0.5)
    return shaft.move(-4.1).both().mark(-1, **CYCLING) + cabin.move(-2.5, -0.7).mark(-1, **SUIT) + cabin.move(2.5, 0.7).mark(-1, **SUIT) + row(3, 0.6, y=-0.85, way='middle') + arc(5, 1.8, 0.6, y=0.4, way='middle')


def boardwalk():
    planks = row(13, 0.64, y=-0.85, way=4).mark(0, 1, 2, **FLOWER)
    lamp = column(2, 0.55, y=0.1, way='down') + one(0, 1.1).mark(**STORM)
    return planks + lamp.move(-2.6) + lamp + lamp.move(2.6) + one(-4.2, 1.2).mark(**VINE) + one(4.2, 1.2)


def guest_book():
    page = pyramid(4, 4, step=0.6, drop=0.7, x=-1.6, y=-0.15, way='even')
    return page.mark(0, **stamp('Blue')) + page.mirror().mark(0, **stamp('Orange')) + arc(4, 1.9, 0.15, y=1.08, way='up').mark(0, **CLOCK) + column(2, 0.5, x=-3.9, y=-0.6).both() + one(-3.9, 1.24).mark(**passport('Blue')) + one(3.9, 1.24).mark(**passport('Orange'))


def chimneys():
    def gable(x, y):
        return row(2, 0.7, x=x, y=y) + one(x - 0.3, y + 0.55, -30).both(x) + one(x, y + 1.05)
    return gable(-3.4, 0.15).mark(-1, **CLOUD).both() + gable(-1.7, -0.35).both() + gable(0, -0.85).mark(-1, **CLOUD) + one(0, 1.2).mark(**COLOR)


def bandstands():
    kiosk = one(-0.6, -0.8).both() + row(3, 0.6, y=0.0, way='edges') + one(-0.35, 0.6, -50).both() + one(0, 1.1)
    return kiosk.move(-2.9).mark(-1, **SUIT).both() + row(3, 0.6, y=-0.85, way='edges') + row(2, 0.45, y=-0.2) + one(0, 0.5).mark(**OIL) + one(-1.2, 1.2, 15).both()


def old_cannons():
    gun = one(-0.3, -0.8) + stairs(3, 0.5, 0.22, y=-0.1, turn=22)
    return gun.move(-3.6, 0.9) + gun.move(-1.4, 0.9).mark(-1, **FLIPPING) + gun.move(0.8, 0.9) + gun.move(3.0, 0.9) + row(6, 0.6, x=-2.4, y=-0.85, way=3) + row(3, 0.8, x=3.3, y=-0.85).mark(**BAGGAGE)


def afternoon_tea():
    stand = row(5, 0.6, y=-0.85, way='even') + row(3, 0.6, y=0.25, way='edges') + one(0, 1.0).mark(**COLOR)
    pot = one(-2.3, 0.0, -50) + pyramid(2, 2, step=0.6, drop=-0.65, x=-3.2, y=-0.3) + one(-3.2, 0.75).mark(**COLOR)
    return stand + pot.both() + one(4.3, 1.24).mark(**CYCLING) + one(-4.3, 1.24)


def ivy_wall():
    windows = row(5, 0.62, y=1.15, way='middle').mark(0, 1, **FLOWER) + row(5, 0.62, y=-0.6, way='middle').mark(0, 2, **FLOWER)
    turret = column(4, 0.6, x=-2.5, y=0.15, way='down')
    return windows + turret.both() + one(-4.2, 1.2).mark(**VINE) + one(4.2, 1.2).mark(**BAGGAGE) + one(-3.4, -0.85).mark(**VINE) + row(2, 0.8, x=3.8, y=-0.85).mark(**BAGGAGE)


def feather_beds():
    bed = one(-1.25, -0.4) + row(4, 0.6, x=0.15, y=-0.7, way='odd')
    return bed.move(-2.7).mark(-1, **CLOUD).both() + column(2, 0.55, y=-0.5, way='down').mark(-1, **FLIPPING) + row(5, 0.6, x=-2.5, y=1.2, way='odd').mark(-1, **CLOUD) + row(5, 0.6, x=2.5, y=1.2, way='odd')


def ballroom():
    chandelier = one(0, 1.24) + arc(7, 3.2, -0.4, y=0.85, way='odd', follow=0.3).mark(0, **CLOCK)
    couple = one(-0.45, -0.75, -20).both() + one(-0.25, -0.1).both() + one(0, 0.55).mark(**CYCLING)
    return chandelier + couple.move(-3.3).both() + row(4, 0.6, y=-0.85, way='edges').mark(-1, **BOX)


def ferry_below():
    cliff = stairs(6, 0.4, -0.4, x=-3.2, y=0.2, way='odd') + row(2, 0.6, x=-3.9, y=-0.85)
    boat = arc(7, 3.6, -0.2, x=1.8, y=-0.6, way='odd') + row(3, 0.6, x=1.8, y=0.1, way='edges')
    return cliff + boat + one(1.8, 0.8).mark(**CALENDAR) + one(0.5, 0.15).mark(**BOX) + one(3.1, 0.15).mark(**BOX) + row(2, 0.5, x=-1.4, y=1.24).mark(1, **STORM)


def hotel():
    """The steep roof of the central tower, and its wings."""
    wing = row(6, 0.62, x=-2.3, y=-0.85, way='middle').mark(0, **CLOCK) + row(4, 0.62, x=-2.1, y=-0.3, way='odd') + one(-3.0, 0.3, 45)
    tower = row(2, 0.62, y=-0.5).mark(0, **stamp('Green')) + row(2, 0.62, y=0.05).mark(0, **CLOCK) + one(-0.42, 0.6, -22).both() + one(0, 1.15).mark(**WINDY)
    return wing.both() + tower + one(-4.2, 1.2).mark(**passport('Green'))


LEVELS = {
    1: ('Your Luggage, Madame', trolleys),
    2: ('Revolving Doors', revolving_door),
    3: ('Post at the Desk', reception),
    4: ('Going Up', lifts),
    5: ('Lamps on the Boardwalk', boardwalk),
    6: ('The Guest Book', guest_book),
    7: ('Copper Roofs', chimneys),
    8: ('Green and White Kiosks', bandstands),
    9: ('They Only Guard the View', old_cannons),
    10: ('Tea at Four', afternoon_tea),
    11: ('Ivy on the Turrets', ivy_wall),
    12: ('Feather Beds', feather_beds),
    13: ('The Ballroom', ballroom),
    14: ('The Ferry Far Below', ferry_below),
    15: ('Six Hundred Windows', hotel),
}
