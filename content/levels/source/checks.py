"""The rules of a good layout. Every complaint names the card, counted from 0. What the game itself cannot load or clear,
its own tests find."""
import math

from cards import BOTTOM, LEFT, RIGHT, TOP, covers, push, seen, unclear

CARDS, OPEN = (15, 40), (4, 9)


def _where(i, card):
    return f'card {i} ({card.x:.2f}, {card.y:.2f})'


def layout(cards):
    """Complaints about one board."""
    if not CARDS[0] <= len(cards) <= CARDS[1]:
        yield f'{len(cards)} cards, wanted {CARDS[0]} to {CARDS[1]}'
    above = covers(cards)
    free = sum(not a for a in above)
    if not OPEN[0] <= free <= OPEN[1]:
        yield f'{free} cards open at the start, wanted {OPEN[0]} to {OPEN[1]}'
    for i, card in enumerate(cards):
        left, right, bottom, top = card.edges
        if left < LEFT - 1e-6 or right > RIGHT + 1e-6 or bottom < BOTTOM - 1e-6 or top > TOP + 1e-6:
            yield f'{_where(i, card)} leaves the table: x {left:.2f}..{right:.2f}, y {bottom:.2f}..{top:.2f}'
        if above[i]:
            share, corner = seen(card, [cards[j] for j in above[i]])
            if share < 0.08 or share < 0.22 and corner < 0.4:
                yield f'{_where(i, card)} is hidden: {share:.0%} of it shows, {corner:.0%} of its best corner'
        for j in range(i):
            other = cards[j]
            apart = math.dist((card.x, card.y), (other.x, other.y))
            if apart > 1.3:
                continue
            meets = push(card, other)[0] > 1e-6
            pair = f'{_where(i, card)} and {_where(j, other)}'
            if meets and card.layer == other.layer:
                yield f'{pair} overlap on the same layer {card.layer}'
            if unclear(card, other):
                yield f'{pair} barely overlap: nobody sees that one covers the other' if meets else f'{pair} almost touch'
            if apart < 0.16 and abs((card.turn - other.turn + 90) % 180 - 90) < 12:
                yield f'{pair} look like one card'
    for kind, some, share in (('', cards, 0.4), ('open ', [card for i, card in enumerate(cards) if not above[i]], 0.34)):
        sideways = sum(abs((card.turn + 90) % 180 - 90) > 65 for card in some)
        if sideways > max(2, len(some) * share):
            yield f'{sideways} of {len(some)} {kind}cards lie sideways: hard to read'


def symmetric(cards):
    """Whether the left half mirrors the right one (angles and layers aside)."""
    return all(any(math.dist((-a.x, a.y), (b.x, b.y)) < 0.12 for b in cards) for a in cards)


def likeness(one, two):
    """How much two boards look alike, 0..1: the share of the covered table that both cover."""
    def spots(cards):
        found = set()
        for card in cards:
            for gx in range(int((card.x - 0.7) * 5), int((card.x + 0.7) * 5) + 1):
                for gy in range(int((card.y - 0.7) * 5), int((card.y + 0.7) * 5) + 1):
                    cos, sin = math.cos(math.radians(card.turn)), math.sin(math.radians(card.turn))
                    dx, dy = gx / 5 - card.x, gy / 5 - card.y
                    if abs(dx * cos + dy * sin) <= 0.36 and abs(dy * cos - dx * sin) <= 0.5:
                        found.add((gx, gy))
        return found
    a, b = spots(one), spots(two)
    return len(a & b) / len(a | b)


def depth(cards):
    """The length of the longest pile of cards that must go one after the other."""
    above = covers(cards)
    deep = {}
    for i in sorted(range(len(cards)), key=lambda i: -cards[i].layer):
        deep[i] = 1 + max((deep[j] for j in above[i]), default=0)
    return max(deep.values())


def city(boards):
    """Complaints about a city's levels together. boards: file name -> cards, in the order of the levels."""
    names, cards = list(boards), list(boards.values())
    for i in range(1, len(cards)):
        alike = likeness(cards[i - 1], cards[i])
        if alike > 0.72:
            yield f'{names[i]}: looks like the level before ({alike:.0%} of the table)'
    for i in range(len(cards)):
        for j in range(i - 1):
            if likeness(cards[i], cards[j]) > 0.88:
                yield f'{names[i]}: looks like {names[j]}'
    mirrored = sum(map(symmetric, cards))
    if mirrored * 2 < len(cards):
        yield f'only {mirrored} of {len(cards)} levels are symmetric'
    depths = [depth(c) for c in cards]
    tens = [sum(depths[k:k + 10]) / 10 for k in range(0, len(depths) - 9, 10)]
    if any(a > b for a, b in zip(tens, tens[1:])):
        yield f'the depth does not grow from ten levels to ten: {tens}'
