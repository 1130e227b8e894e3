"""Finds boards that look like others: the ground that two of them share, wherever on the table and whichever way round they lie."""
import math
from functools import lru_cache

STEP, ROW, ROWS = 0.2, 64, 14               # of the grid; a row has room for a board that is moved
MOVES = [dx + ROW * dy for dx in (-1, 0, 1) for dy in (-1, 0, 1)]


@lru_cache(maxsize=None)
def _covered(x, y, turn):
    """The points of the grid under a card."""
    cos, sin = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    spots = ((gx, gy) for gx in range(int((x - 0.7) / STEP), int((x + 0.7) / STEP) + 1) for gy in range(int((y - 0.7) / STEP), int((y + 0.7) / STEP) + 1))
    return [(gx, gy) for gx, gy in spots if abs((gx * STEP - x) * cos + (gy * STEP - y) * sin) <= 0.36
            and abs((gy * STEP - y) * cos - (gx * STEP - x) * sin) <= 0.5]


def ground(cards, side=1):
    """The covered points as the bits of a number, the figure in the middle; with a side of -1 its mirror image."""
    points = {point for card in cards for point in _covered(side * card.x, card.y, side * card.turn)}
    xs, ys = zip(*points)
    left, bottom = (min(xs) + max(xs)) // 2 - ROW // 2, (min(ys) + max(ys)) // 2 - ROWS // 2
    return sum(1 << (x - left) + ROW * (y - bottom) for x, y in points)


def shared(one, other):
    """The part of two grounds that is the same, when one is moved to where it fits best."""
    def part(moved):
        return (one & moved).bit_count() / (one | moved).bit_count()
    return max(part(other << move if move >= 0 else other >> -move) for move in MOVES)
