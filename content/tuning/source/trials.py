"""Has levels played by the game's own rules: asks the program voyage_levels, which reads the tables as they are written."""
import json
import os
import subprocess
from functools import cache
from pathlib import Path
from typing import NamedTuple

BUILD = Path(__file__).resolve().parents[3] / 'build'
SLIPS, PACE = 0.05, 2.1             # of a sensible player: how often the better card is overlooked, and seconds a move
SECOND_POINTS, SPARE_POINTS = 5, 50
WON, OUT_OF_CARDS, TASK_MISSED, EXPLODED = range(4)     # how a game can end


class Game(NamedTuple):
    end: int
    packs: int                      # bought, of five cards each
    moves: int
    matches: int
    streaks: int                    # for each match, how many came before it in its run
    points: int                     # before the tally at the end
    left: int                       # cards on the board,
    targets: int                    # those of them that had to go,
    spare: int                      # and cards in the pile

    @property
    def won(self):
        return self.end == WON

    def seconds(self, pace=PACE):
        return int(self.moves * pace)

    def score(self, time, pace=PACE):
        """Of a win, where the time star asks for so many seconds."""
        return self.points + SPARE_POINTS * (self.spare + self.left) + SECOND_POINTS * max(0, time - self.seconds(pace))


def build(program='voyage_levels'):
    """Brings a program up to date."""
    done = subprocess.run(['cmake', '--build', BUILD, '-j4', '--target', program], capture_output=True, text=True)
    if done.returncode:
        raise SystemExit(f'{done.stdout[-2000:]}{done.stderr}{program} could not be built; ./play sets up the folder build/')


@cache
def _program(process):
    """Every process has its own."""
    return subprocess.Popen([BUILD / 'voyage_levels', '--ask'], stdin=subprocess.PIPE, stdout=subprocess.PIPE, text=True)


def play(which, pile, count, seed, attempt=1, slips=SLIPS, packs=0):
    """So many games of (world, level, landmark), the same for the same seed, with up to so many packs bought when the cards run
    out. None while the level cannot be played."""
    program = _program(os.getpid())
    print(*map(int, which), pile, attempt, slips, packs, count, seed, file=program.stdin, flush=True)
    answer = program.stdout.readline()
    if not answer:
        raise RuntimeError(f'voyage_levels gave up at level {which}')
    games = json.loads(answer)
    return games and [Game(*game) for game in games]
