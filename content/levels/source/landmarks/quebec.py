"""The Castle Terrace: a stay at the great hotel above the river, from the luggage to the last lit window."""
from figures import *
from marks import *


def revolving_doors():
    door = row(3, 0.55, y=-0.8, way='edges') + column(2, 0.6, x=-0.75, y=0.15, way='down').both() + row(2, 0.7, y=1.15, turn=90)
    return door.move(-2.9).both() + column(4, 0.6, x=-0.45, y=0.1, way='down').both().mark(-1, **FLIPPING) + one(-2.9, -0.1).both().mark(**BAGGAGE) + one(1.45, -0.85).mark(**BAGGAGE)


def trolley():
    """Your luggage, Madame, all of it."""
    wheels = disc(-1.7, -0.74, 2, 45).both()
    handle = column(3, 0.62, x=2.7, y=0.5, way='down').mark(-1, **FLIPPING)
    cases = row(3, 0.74, x=-1.3, y=0.42).mark(0, **FLIPPING) + row(2, 0.74, x=-1.3, y=1.1) + row(2, 0.6, x=1.1, y=0.42) + one(-3.3, -0.85).mark(**BAGGAGE)
    porter = column(2, 0.6, x=3.8, y=-0.55) + one(3.8, 0.45)
    return wheels + handle + porter + row(7, 0.64, y=-0.3, way='even') + cases


def reception():
    desk = row(9, 0.62, y=-0.85, way='odd')
    pigeonholes = row(7, 0.62, y=1.2, way='even').mark(-1, **SUIT)
    return desk + pigeonholes + row(3, 1.9, y=-0.1).mark(**BOX) + column(3, 0.55, x=-4.0, y=-0.2, way='down').both()


def desk_bell():
    """Ring, and somebody comes down in the lift."""
    lift = column(4, 0.66, y=0.2, way='edges')
    cabin = row(2, 0.6, y=0) + one(0, 0.5)
    bell = row(3, 0.6, y=-0.85, way='middle') + arc(5, 1.8, 0.6, y=0.4, way='middle')
    return lift.move(-4.1).both().mark(-1, **CYCLING) + cabin.move(-2.5, -0.7).mark(-1, **SUIT) + cabin.move(2.5, 0.7).mark(-1, **SUIT) + bell


def boardwalk():
    planks = row(13, 0.64, y=-0.85, way=4).mark(0, 1, 2, **FLOWER)
    lamp = column(2, 0.55, y=0.1, way='down') + one(0, 1.1).mark(**STORM)
    return planks + lamp.move(-2.6) + lamp + lamp.move(2.6) + one(-4.2, 1.2).mark(**VINE) + one(4.2, 1.2)


def glasses():
    lens = pyramid(4, 4, step=0.6, drop=0.7, x=-1.6, y=-0.15, way='even')
    return lens.mark(0, **stamp('Blue')) + lens.mirror().mark(0, **stamp('Orange')) + arc(4, 1.9, 0.15, y=1.08, way='up').mark(0, **CLOCK) + one(-3.9, 1.24).mark(**passport('Blue')) + one(3.9, 1.24).mark(**passport('Orange'))


def staff():
    """Seven of them, and the manager in the middle."""
    def servant(x, y):
        return row(2, 0.7, x=x, y=y) + one(x - 0.3, y + 0.55, -30).both(x) + one(x, y + 1.05)
    return servant(-3.4, 0.15).mark(-1, **CLOUD).both() + servant(-1.7, -0.35).both() + servant(0, -0.85).mark(-1, **CLOUD) + one(0, 1.2).mark(**COLOR)


def bandstands():
    """Two kiosks, and a snowman who waits for the band."""
    kiosk = row(4, 0.64, y=-0.85, way='odd') + one(-0.95, -0.05).both() + row(4, 0.64, y=0.55, way='even').mark(-1, **SUIT) + one(0, 1.1, 45)
    return kiosk.move(-2.4).both() + one(0, -0.85).mark(**OIL)


def old_cannons():
    gun = one(-0.3, -0.8) + stairs(3, 0.5, 0.22, y=-0.1, turn=22)
    return gun.move(-3.6, 0.9) + gun.move(-1.4, 0.9).mark(-1, **FLIPPING) + gun.move(0.8, 0.9) + gun.move(3.0, 0.9) + row(6, 0.6, x=-2.4, y=-0.85, way=3) + row(3, 0.8, x=3.3, y=-0.85).mark(**BAGGAGE)


def afternoon_tea():
    stand = row(5, 0.6, y=-0.85, way='even') + row(3, 0.6, y=0.25, way='edges') + one(0, 1.0).mark(**COLOR)
    pot = one(-2.3, 0.0, -50) + pyramid(2, 2, step=0.6, drop=-0.65, x=-3.2, y=-0.3) + one(-3.2, 0.75).mark(**COLOR)
    return stand + pot.both() + one(4.3, 1.24).mark(**CYCLING) + one(-4.3, 1.24)


def ivy_wall():
    """Somebody arrives at the gate between the turrets."""
    turret = row(2, 0.62, x=-2.6, y=-0.85).mark(**FLOWER) + row(2, 0.62, x=-2.6, y=-0.25) + row(2, 0.62, x=-2.6, y=0.35) + one(-2.6, 1.05, 45)
    return turret.both() + row(6, 0.62, y=0.25, way='edges') + row(3, 0.95, y=-0.85).mark(**BAGGAGE) + one(-3.8, -0.4).both().mark(**VINE)


def sofas():
    """In the lobby, under the portraits."""
    sofa = one(-1.25, -0.4) + row(4, 0.6, x=0.15, y=-0.7, way='odd')
    return sofa.move(-2.7).mark(-1, **CLOUD).both() + column(2, 0.55, y=-0.5, way='down').mark(-1, **FLIPPING) + row(5, 0.6, x=-2.5, y=1.2, way='odd').mark(-1, **CLOUD) + row(5, 0.6, x=2.5, y=1.2, way='odd')


def ballroom():
    chandelier = one(0, 1.24) + arc(7, 3.2, -0.4, y=0.85, way='odd', follow=0.3).mark(0, **CLOCK)
    couple = one(-0.45, -0.75, -20).both() + one(-0.25, -0.1).both() + one(0, 0.55).mark(**CYCLING)
    return chandelier + couple.move(-3.3).both() + row(4, 0.6, y=-0.85, way='edges').mark(-1, **BOX)


def ferry_below():
    hull = row(9, 0.64, y=-0.05, way='odd') + row(7, 0.64, y=-0.82, way='odd') + one(3.1, 0.3, -40)
    cabin = row(3, 0.64, x=-1.0, y=0.65, way='odd').mark(-1, **CALENDAR) + one(-1.6, 1.24).mark(**STORM)
    return hull + cabin + row(2, 0.85, x=1.0, y=0.65).mark(**BOX)


def hotel():
    """The steep roof of the central tower, and its wings."""
    wing = row(6, 0.62, x=-2.3, y=-0.85, way='middle').mark(0, **CLOCK) + row(4, 0.62, x=-2.1, y=-0.3, way='odd') + one(-3.0, 0.3, 45)
    tower = row(2, 0.62, y=-0.5).mark(0, **stamp('Green')) + row(2, 0.62, y=0.05).mark(0, **CLOCK) + one(-0.42, 0.6, -22).both() + one(0, 1.15).mark(**WINDY)
    return wing.both() + tower + one(-4.2, 1.2).mark(**passport('Green'))


LEVELS = {
    1: ('Revolving Doors', revolving_doors),
    2: ('Your Luggage, Madame', trolley),
    3: ('Post at the Desk', reception),
    4: ('Ring for the Porter', desk_bell),
    5: ('Lamps on the Boardwalk', boardwalk),
    6: ('The Reading Room', glasses),
    7: ('The Staff Line Up', staff),
    8: ('One Kiosk, No Band', bandstands),
    9: ('They Only Guard the View', old_cannons),
    10: ('Tea at Four', afternoon_tea),
    11: ('Ivy on the Turrets', ivy_wall),
    12: ('Portraits in the Lobby', sofas),
    13: ('The Ballroom', ballroom),
    14: ('The Ferry Far Below', ferry_below),
    15: ('Six Hundred Windows', hotel),
}
