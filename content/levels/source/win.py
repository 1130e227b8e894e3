"""Has the scripts' player win every level of some cities in the real scene, and names those where he fails.

    python3 win.py hawaii cairo         their roads and landmarks
    python3 win.py hawaii --only 4 L3
    python3 win.py                      all cities

A lost game is played again, and nothing is bought. An error in the game is a failure.
"""
import argparse
import subprocess
import sys
import tempfile

import layout_file
import plan
import trials                               # of tuning/source, which plan has put within reach

GAME = trials.BUILD / 'voyage'
START = 'calm\nawait LoginWindow 15s\nrun 0.5s\ntap LoginWindow/GreenButton\nawait InGameHUDWindow 20s\n'


def play(levels):
    """How many of the levels were won one after the other, and what the game said when it stopped."""
    with tempfile.NamedTemporaryFile('w', suffix='.play') as script:
        script.write(START + ''.join(f'win {level.world} {level.number}{" landmark" * level.landmark}\n' for level in levels))
        script.flush()
        done = subprocess.run([GAME, '--headless', '--seed', '1', '--script', script.name], capture_output=True, text=True)
    if done.returncode and ': win ' not in done.stderr and 'won ' not in done.stdout:
        sys.exit(f'{done.stderr}the game did not get as far as the first level')
    won = sum(line.startswith('won ') for line in done.stdout.splitlines())
    return min(won, len(levels) - bool(done.returncode)), done.stderr.strip()


def win(city, only):
    """The number of failures."""
    laid = plan.levels(city, False) + plan.levels(city, True)
    levels = [level for level in sorted(laid + plan.challenges(city), key=lambda level: (level.landmark, level)) if not only or str(level) in only]
    missing = [level for level in levels if level in laid and not layout_file.path(level).exists()]
    todo, failures = [level for level in levels if level not in missing], 0
    while todo:
        won, said = play(todo)
        if won < len(todo):
            failures += 1
            print(f'{city} {todo[won]}: {said}', flush=True)
        todo = todo[won + 1:]
    print(f'{city}: {len(levels) - len(missing) - failures} won, {failures} failed, {len(missing)} without a layout', flush=True)
    return failures + len(missing)


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('cities', nargs='*', help=' '.join(plan.CITIES))
    parser.add_argument('--only', nargs='+', metavar='LEVEL')
    given = parser.parse_args()
    if unknown := set(given.cities) - set(plan.CITIES):
        parser.error(f'no city is called {", ".join(unknown)}')
    trials.build('voyage')
    return sum(win(city, given.only) for city in given.cities or plan.CITIES)


if __name__ == '__main__':
    sys.exit(1 if main() else 0)
