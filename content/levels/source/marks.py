"""What a card can carry: row(5).mark(1, 3, **CLOUD), one(0, 0).mark(**GOLD), disc(0, 1).mark(2, **passport('Green')).

A figure only says where an obstacle lies. How strong it is follows from the level: complete() writes its data record.
"""
import json
from dataclasses import replace

GOLD, FACE_UP = dict(gold=True), dict(face_up=True)

BOX, BIG_BOX = dict(obstacle='Box'), dict(obstacle='Box', big=True)
CLOUD, WINDY, STORM = dict(obstacle='Cloud'), dict(obstacle='Windy'), dict(obstacle='Storm')
COLOR, SUIT, CHANGING_SUIT = dict(obstacle='Color'), dict(obstacle='Suit'), dict(obstacle='ChangingSuit')
CALENDAR, CYCLING, FLIPPING = dict(obstacle='Calendar'), dict(obstacle='Cycling'), dict(obstacle='Flipping')
BAGGAGE, VINE, FLOWER = dict(obstacle='Baggage'), dict(obstacle='Vine'), dict(obstacle='Flower')
CLOCK, OIL, SPOTLIGHT = dict(obstacle='Clock'), dict(obstacle='Oil'), dict(obstacle='Spotlight')

STAMP_COLOURS = 'Blue', 'Orange', 'Green', 'Violet'
_CORNERS = ('TopLeft', 'Spade'), ('TopRight', 'Heart'), ('BotRight', 'Club'), ('BotLeft', 'Diamond')


def passport(colour):
    return _coloured('Passport', colour)


def stamp(colour):
    return _coloured('Stamp', colour)


def _coloured(kind, colour):
    if colour not in STAMP_COLOURS:
        raise ValueError(f'a {kind.lower()} is one of {STAMP_COLOURS}, not {colour!r}')
    return dict(obstacle=kind, colour=colour)


def _suit_lock(first, active):
    """So many corners are shut, clockwise from the first."""
    record = {}
    for i, (corner, suit) in enumerate(_CORNERS):
        record |= {f'm_{corner}SymbolActive': (i - first) % 4 < active, f'm_Serialized{corner}Symbol': suit}
    return record


def _record(card, nth, level):
    """The data of the nth obstacle of its kind on a board; None for kinds that have none."""
    strong = level.is_strong(card.obstacle)
    grade = strong + level.landmark
    every_second = strong and nth % 2 == 1
    return {
        'Box': dict(m_IsBigBox=card.big),
        'Passport': dict(m_Serialized_StampColor=card.colour),
        'Stamp': dict(m_Serialized_StampColor=card.colour),
        'Baggage': dict(m_NumBaggage=3 if level.landmark else 2),
        'Clock': dict(m_NumTurn=(16, 13, 11)[grade]),
        'Vine': dict(m_NumFlower=3 if strong else 2),
        'Flipping': dict(m_StartingBackSided=every_second),
        'Cycling': dict(m_Ascending=not every_second),
        'Suit': _suit_lock(nth + level.number, (2, 3, 4)[grade]),
        'ChangingSuit': dict(m_TopSymbolActive=True, m_SerializedTopSymbol='Random', m_BotSymbolActive=strong, m_SerializedBotSymbol='Random'),
    }.get(card.obstacle)


def complete(cards, level):
    """The cards with the data records of their obstacles."""
    done = []
    for card in cards:
        record = card.obstacle != 'None' and _record(card, sum(other.obstacle == card.obstacle for other in done), level)
        done.append(replace(card, obstacle_data=json.dumps(record, separators=(',', ':'))) if record else card)
    return done
