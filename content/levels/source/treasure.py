"""Lays the cards that a landmark's task names, so that it never fails for want of a king.

They lie deep in the figure, as what one digs for. Where the task wants several in a row, each lies right under the one before
and is its neighbour in rank: whoever plays the first can play them all.
"""
from dataclasses import replace

from cards import before


def _seams(cards, length):
    """Places of plain cards that come free one by one, each as soon as the one before it is played."""
    first = before(cards)
    plain = [i for i, card in enumerate(cards) if card.obstacle == 'None' and not card.gold and card.rank == 'Random']
    seams = [[i] for i in plain]
    for _ in range(length - 1):
        seams = [[*seam, i] for seam in seams for i in plain if first[i] == first[seam[-1]] | {seam[-1]}]
    return sorted(seams, key=lambda seam: (-len(first[seam[0]]), abs(cards[seam[0]].x), seam))


def lay(cards, named):
    """The cards with the named ones, suit and rank, among them; as they are if there is no place for those."""
    seams = _seams(cards, len(named)) if named else []
    done = list(cards)
    for place, (suit, rank) in zip(seams[0] if seams else (), named):
        done[place] = replace(done[place], suit=suit, rank=rank)
    return done
