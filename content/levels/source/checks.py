"""The rules of a good picture: for one board, for the boards of a city, and against all others. Cards count from 0."""
import math
from collections import Counter

import alike
from cards import BOTTOM, LEFT, RIGHT, TOP, covers, depth, push, rank_seen, seen, touch, unclear

CARDS, OPEN = (15, 40), (4, 9)
READABLE = 0.9              # of an open rank
LOOSE = 2                   # cards that lie alone beside the figure
SAME_GROUND = 0.75          # of two boards
SAME_CORNER = 5             # boards of a landmark with the same obstacle in the same corner


def where(i, card):
    return f'card {i} ({card.x:.2f}, {card.y:.2f})'


def _angle(a, b):
    """Between two cards, 0 to 90."""
    return abs((a - b + 90) % 180 - 90)


def layout(cards):
    """Complaints about one board."""
    if not CARDS[0] <= len(cards) <= CARDS[1]:
        yield f'{len(cards)} cards, wanted {CARDS[0]} to {CARDS[1]}'
    above = covers(cards)
    free = [card for card, others in zip(cards, above) if not others]
    if not OPEN[0] <= len(free) <= OPEN[1]:
        yield f'{len(free)} cards open at the start, wanted {OPEN[0]} to {OPEN[1]}'
    for i, card in enumerate(cards):
        lefts, rights, bottoms, tops = zip(*(part.edges for part in card.parts))
        left, right, bottom, top = min(lefts), max(rights), min(bottoms), max(tops)
        if left < LEFT - 1e-6 or right > RIGHT + 1e-6 or bottom < BOTTOM - 1e-6 or top > TOP + 1e-6:
            yield f'{where(i, card)} leaves the table: x {left:.2f}..{right:.2f}, y {bottom:.2f}..{top:.2f}'
        if above[i]:
            share, corner = seen(card, [cards[j] for j in above[i]])
            if share < 0.08 or share < 0.22 and corner < 0.4:
                yield f'{where(i, card)} is hidden: {share:.0%} of it shows, {corner:.0%} of its best corner'
            if card.face_up and rank_seen(card, [part for j in above[i] for part in cards[j].parts]) < READABLE:
                yield f'{where(i, card)} shows its face, but its rank is covered'
        for j, other in enumerate(cards[:i]):
            meets = push(card, other)[0] > 1e-6
            pair = f'{where(i, card)} and {where(j, other)}'
            if meets and card.layer == other.layer:
                yield f'{pair} overlap on the same layer {card.layer}'
            if unclear(card, other):
                yield f'{pair} barely overlap: nobody sees that one covers the other' if meets else f'{pair} almost touch'
            if math.dist((card.x, card.y), (other.x, other.y)) < 0.16 and _angle(card.turn, other.turn) < 12:
                yield f'{pair} look like one card'
    for kind, some, share in (('', cards, 0.4), ('open ', free, 0.34)):
        sideways = sum(_angle(card.turn, 0) > 65 for card in some)
        if sideways > max(2, len(some) * share):
            yield f'{sideways} of {len(some)} {kind}cards lie sideways: hard to read'
    if (loose := len(_loose(cards))) > LOOSE:
        yield f'{loose} cards lie alone beside the figure, wanted at most {LOOSE}'


def lookalikes(cards, others):
    """Complaints about boards that share too much of this one's ground. others: name -> cards."""
    sides = [alike.ground(cards), alike.ground(cards, -1)]
    for name, other in others.items():
        theirs = alike.ground(other)
        share = max(alike.shared(theirs, mine) for mine in sides)
        if share > SAME_GROUND:
            yield f'looks like {name}: {share:.0%} of their ground is the same'


def _is_symmetric(cards):
    """Angles and layers aside."""
    return all(any(math.dist((-a.x, a.y), (b.x, b.y)) < 0.12 for b in cards) for a in cards)


def _loose(cards):
    """Cards that are no part of a figure: alone on the felt, and with nothing on them."""
    return [card for card in cards if card.obstacle == 'None' and not card.gold and not any(touch(card, other) for other in cards if other is not card)]


def _corner(card):
    """Where an obstacle lies, if in a corner of the table."""
    if card.obstacle == 'None' or abs(card.x) < 3.6 or abs(card.y - 0.2) < 0.4:
        return None
    return f'{card.obstacle} in the {"upper" if card.y > 0.2 else "lower"} {"right" if card.x > 0 else "left"} corner'


def landmark(boards):
    """Complaints about the boards of a landmark together."""
    corners = Counter(corner for cards in boards.values() for corner in {_corner(card) for card in cards} - {None})
    for corner, count in corners.items():
        if count > SAME_CORNER:
            yield f'{count} boards have a {corner}, wanted at most {SAME_CORNER}'


def road(boards):
    """Complaints about the curve of a whole road."""
    mirrored = sum(map(_is_symmetric, boards.values()))
    if mirrored * 5 < len(boards) * 2:
        yield f'only {mirrored} of {len(boards)} levels are symmetric, wanted two in five'
    riddles = [str(level) for level, cards in boards.items() if 2 * sum(card.face_up for card in cards) > len(cards)]
    if len(riddles) != 1:
        yield f'boards of open cards: {" ".join(riddles) or "none"}, wanted one'
    tens = [[depth(cards) for level, cards in boards.items() if (level.number - 1) // 10 == ten] for ten in range(4)]
    means = [round(sum(depths) / len(depths), 1) for depths in tens]
    if means[0] >= min(means[1:]):
        yield f'the first ten levels are not the shallowest: {means} deep, ten by ten'
