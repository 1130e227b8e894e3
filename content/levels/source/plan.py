"""What the balance asks of each level. The plan itself stands in tuning/source: cities.py and obstacles.py."""
import sys
from pathlib import Path
from typing import NamedTuple

sys.path.append(str(Path(__file__).resolve().parents[2] / 'tuning' / 'source'))

import obstacles
from cities import LANDMARK, NAMES, NORMAL, clear_rate
from objectives import named_cards

CITIES = [name.lower() for name in NAMES]


class Level(NamedTuple):
    world: int
    number: int
    landmark: bool

    def __str__(self):
        return f'{"L" if self.landmark else ""}{self.number}'

    @property
    def wanted(self):
        """How many of 100 games shall be cleared."""
        return clear_rate(*self)

    @property
    def obstacles(self):
        """Kind -> number of cards."""
        return obstacles.on_board(*self)

    @property
    def golden(self):
        return not self.landmark and obstacles.golden(self.world, self.number)

    @property
    def named_cards(self):
        """Suit and rank of the cards that the task of a landmark level needs on the board, in the order of play."""
        return named_cards(self.world, self.number) if self.landmark else []

    @property
    def lesson(self):
        """The kind that the player meets here for the first time, or None."""
        return obstacles.NEW.get(self.world, [None])[0] if not self.landmark and self.number == min(obstacles.ALONE) else None

    def is_strong(self, kind):
        return obstacles.is_strong(kind, *self)

    def describe(self):
        things = [f'{kind} {count}' + ('+' if kind in obstacles.WITH_FORMS and self.is_strong(kind) else '') for kind, count in self.obstacles.items()]
        return ', '.join(['gold'] * self.golden + things) or '-'


def levels(city, landmark):
    """The levels of the road, or of the landmark, that need a layout."""
    world = CITIES.index(city) + 1
    return [Level(world, number, landmark) for number in range(1, (LANDMARK if landmark else NORMAL) + 1)
            if landmark or not obstacles.challenge(world, number)]


def challenges(city):
    """The levels whose columns the game deals itself."""
    world = CITIES.index(city) + 1
    return [Level(world, number, False) for number in obstacles.CHALLENGES if obstacles.challenge(world, number)]
