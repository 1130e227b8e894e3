"""One game of somebody with habits and a purse: what it pays, and what is spent on undos, jokers and more cards.

The cards are played by the game itself, as far as the pile goes. What bought help then achieves is an estimate.
"""
from dataclasses import dataclass, field
from typing import NamedTuple

import prices
import trials
from cities import NORMAL, clear_rate

PACK = 5                            # cards
FOLLOWS = 0.3                       # how often a card that is played with help lets another follow


@dataclass
class Habits:
    slip: float                     # how often the better card is overlooked
    pace: float                     # seconds a move
    regret: float                   # slips that are noticed and taken back for coins
    rescue: int                     # thinks of buying five cards when at most so many cards are left,
    will: float                     # does it so often,
    reserve: float                  # and only when the purse then still holds so many play fees
    joker: int                      # uses a joker when at most so many cards are left and nothing fits


@dataclass
class Purse:
    """What a player owns; the level takes from it and gives to it."""
    coins: int
    jokers: int = 0
    free_plays: int = 0
    free_spins: int = 0
    book: dict = field(default_factory=dict)   # coins by what they came from or went to

    def add(self, why, amount):
        self.coins += amount
        self.book[why] = self.book.get(why, 0) + amount


class Result(NamedTuple):
    won: bool
    stars: int
    seconds: int
    matches: int
    packs: int
    wishes: int                     # wanted cards and could not pay for them


class Visit:
    """levels: the tuning records by (world, level, landmark)."""
    def __init__(self, levels, habits, purse, cost, gain, dice):
        self.levels, self.habits, self.purse, self.cost, self.gain, self.dice = levels, habits, purse, cost, gain, dice
        self.packs = self.wishes = 0

    def play(self, which, attempt, extra_cards, doubled, more_time):
        game, tuning = self._cards(which, attempt, extra_cards)
        self._undo(game)
        game = self._rescue(game)
        time, seconds = tuning['m_Time'] + more_time, game.seconds(self.habits.pace)
        self.purse.add('levels', self._pay(game, max(0, time - seconds), which[2]))
        stars = game.won * (1 + (game.score(time, self.habits.pace) * (1 + doubled) >= tuning['m_Score']) + (seconds <= time))
        return Result(game.won, stars, seconds, game.matches, self.packs, self.wishes)

    def _cards(self, which, attempt, extra_cards):
        """A level without a layout is stood in for by one of Paris that is about as hard."""
        def deal(level):
            slips = self.habits.slip * (1 - self.habits.regret)
            games = trials.play(level, self.levels[level]['m_HouseCard'] + extra_cards, 1, self.dice.getrandbits(30), attempt, slips)
            return games and (games[0], self.levels[level])

        return deal(which) or deal(min(((1, n, False) for n in range(1, NORMAL + 1)), key=lambda other: abs(clear_rate(*other) - clear_rate(*which))))

    def _can_spare(self, price):
        return self.purse.coins - self.habits.reserve * self.cost['m_Play'] >= price

    def _undo(self, game):
        regrets = sum(self.dice.random() < self.habits.slip * self.habits.regret for _ in range(game.matches))
        for undo in range(min(3, regrets)):
            price = self.cost['m_Undo'] * 2 ** min(undo, prices.UNDO_CAP)
            if self._can_spare(price):
                self.purse.add('undo', -price)

    def _rescue(self, game):
        while game.end == trials.OUT_OF_CARDS:
            few = min(game.left, 3 * game.targets)      # gold lies under other cards
            helpers = self._help(few)
            if not helpers:
                break
            gone = helpers
            for _ in range(helpers):
                while self.dice.random() < FOLLOWS:
                    gone += 1
            gone = min(few, gone)
            game = game._replace(end=trials.WON if gone == few else game.end, moves=game.moves + helpers + gone, matches=game.matches + gone, left=game.left - gone,
                                 targets=0 if gone == few else game.targets)
        return game

    def _help(self, few):
        """How many cards that fit are had, when so few are left."""
        if self.purse.jokers and few <= self.habits.joker:
            self.purse.jokers -= 1
            return 1
        if few > self.habits.rescue or self.dice.random() >= self.habits.will:
            return 0
        if few == 1 and self._can_spare(self.cost['m_Joker']):
            self.purse.add('jokers', -self.cost['m_Joker'])
            return 1
        price = self.cost['m_ExtraCard'] + min(self.packs, prices.PACK_CAP) * self.cost['m_ExtraCardIncrement']
        if not self._can_spare(price):
            self.wishes += 1
            return 0
        self.purse.add('five cards', -price)
        self.packs += 1
        return PACK

    def _pay(self, game, seconds_left, has_goal):
        gain = self.gain
        coins = game.matches * gain['m_MatchBase'] + game.streaks * gain['m_StreakBonus']
        if game.won:
            for count, base, bonus in ((game.left, 'm_BoardBase', 'm_BoardBonus'), (game.spare, 'm_CardRemaining', 'm_CardRemainingBonus')):
                coins += count * gain[base] + gain[bonus] * count * (count - 1) // 2
            coins += gain['m_LevelCompBonus'] + seconds_left * gain['m_TimeBonus'] + has_goal * gain['m_ChallengeCompBonus']
        return coins
