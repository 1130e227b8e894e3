"""The rules of a good picture: for one board, for the boards of a city, and against all others. Cards count from 0."""
import math

from cards import BOTTOM, LEFT, RIGHT, TOP, covers, depth, push, seen, unclear

CARDS, OPEN = (15, 40), (4, 9)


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


def _centred(cards, side=1):
    x, y = sum(card.x for card in cards) / len(cards), sum(card.y for card in cards) / len(cards)
    return [card.at(side * (card.x - x), card.y - y, side * card.turn) for card in cards]


def _lies_on(one, two):
    return all(any(math.dist((a.x, a.y), (b.x, b.y)) < 0.15 and _angle(a.turn, b.turn) < 15 for b in two) for a in one)


def twins(cards, others):
    """Complaints about boards that are this one again: moved, mirrored or shaken a little. others: file -> cards."""
    for file, other in others.items():
        if len(other) == len(cards):
            other = _centred(other)
            for side, what in ((1, 'the same as'), (-1, 'the mirror image of')):
                mine = _centred(cards, side)
                if _lies_on(mine, other) and _lies_on(other, mine):
                    yield f'is {what} {file.name}'
                    break


def _is_symmetric(cards):
    """Angles and layers aside."""
    return all(any(math.dist((-a.x, a.y), (b.x, b.y)) < 0.12 for b in cards) for a in cards)


def _ground(cards):
    """The points of a grid that the board covers."""
    found = set()
    for card in cards:
        cos, sin = math.cos(math.radians(card.turn)), math.sin(math.radians(card.turn))
        for gx in range(int((card.x - 0.7) * 5), int((card.x + 0.7) * 5) + 1):
            for gy in range(int((card.y - 0.7) * 5), int((card.y + 0.7) * 5) + 1):
                dx, dy = gx / 5 - card.x, gy / 5 - card.y
                if abs(dx * cos + dy * sin) <= 0.36 and abs(dy * cos - dx * sin) <= 0.5:
                    found.add((gx, gy))
    return found


def variety(boards):
    """Complaints about boards of a road, or of a landmark, that look alike. boards: level -> cards."""
    grounds = {level: _ground(cards) for level, cards in boards.items()}
    for level, ground in grounds.items():
        for other in (other for other in grounds if other < level):
            alike = len(ground & grounds[other]) / len(ground | grounds[other])
            is_next = other.number == level.number - 1 and not level.landmark
            if alike > (0.72 if is_next else 0.88):
                yield f'{level}: looks like {other} ({alike:.0%} of their ground is the same)'


def road(boards):
    """Complaints about the curve of a whole road."""
    mirrored = sum(map(_is_symmetric, boards.values()))
    if mirrored * 5 < len(boards) * 2:
        yield f'only {mirrored} of {len(boards)} levels are symmetric, wanted two in five'
    tens = [[depth(cards) for level, cards in boards.items() if (level.number - 1) // 10 == ten] for ten in range(4)]
    means = [round(sum(depths) / len(depths), 1) for depths in tens]
    if means[0] >= min(means[1:]):
        yield f'the first ten levels are not the shallowest: {means} deep, ten by ten'
