"""Makes the layouts of the levels, and shows them.

    python3 build.py                every city: writes its layouts and titles, names what is wrong, draws them all
    python3 build.py paris 12 13    writes nothing: draws these levels large, with the cards' numbers, and plays them

Pictures go to build/levels/. How often a level is cleared comes from the game's own rules, with the pile that the balance
gives it now; ../../tuning/source/build.py --layouts ../../levels fits piles to new layouts.
"""
import importlib
import json
import subprocess
import sys
from pathlib import Path

SOURCE = Path(__file__).resolve().parent
PROJECT = SOURCE.parents[2]
PICTURES = PROJECT / 'build' / 'levels'
sys.path[:0] = [str(SOURCE), str(SOURCE / 'cities')]

import checks
import layout_file
import pictures
from cards import covers


def play(files):
    """How often each layout is cleared, 0 to 1."""
    subprocess.run(['cmake', '--build', PROJECT / 'build', '--target', 'voyage_levels'], check=True, stdout=subprocess.DEVNULL)
    lines = subprocess.run([PROJECT / 'build' / 'voyage_levels', *files], check=True, capture_output=True, text=True).stdout
    return [float(line.split()[-1]) for line in lines.splitlines()]


def page(number, level, cards, rate):
    title, _, wanted = level
    free = sum(not above for above in covers(cards))
    return f'{number}  {title}', f'{len(cards)} cards, {free} open, {checks.depth(cards)} deep; cleared {rate:.0%}, wanted {wanted}%', cards


def show(name, city, chosen, boards, files, **looks):
    pages = [page(number, city.LEVELS[number - 1], cards, rate) for number, cards, rate in zip(chosen, boards, play(files))]
    pictures.sheet(PICTURES / f'{name}.png', pages, **looks)
    print(f'{PICTURES / name}.png')


def look(name, numbers):
    city = importlib.import_module(name)
    boards = [layout_file.prepare(city.LEVELS[number - 1][1]()) for number in numbers]
    files = [PICTURES / layout_file.name(city.WORLD, number) for number in numbers]
    for file, cards in zip(files, boards):
        layout_file.write(file, cards)
        print(file.stem, *checks.layout(cards), sep='\n    ')
    show(name + '_look', city, numbers, boards, files, columns=min(2, len(boards)), width=1500, numbers=True)


def build(name):
    city = importlib.import_module(name)
    boards = {layout_file.name(city.WORLD, i): layout_file.prepare(figure()) for i, (_, figure, _) in enumerate(city.LEVELS, 1)}
    for file, cards in boards.items():
        layout_file.write(SOURCE.parent / file, cards)
    titles = dict(m_Name=city.NAME, m_Levels=[dict(m_Name=title) for title, *_ in city.LEVELS])
    (SOURCE / f'{name}.json').write_text(json.dumps(titles, indent=1, ensure_ascii=False) + '\n')
    complaints = [f'{file}: {text}' for file, cards in boards.items() for text in checks.layout(cards)] + list(checks.city(boards))
    print(f'{city.NAME}: {len(boards)} levels, {len(complaints)} complaints', *complaints, sep='\n    ')
    show(name, city, range(1, len(boards) + 1), boards.values(), [SOURCE.parent / file for file in boards], columns=4, width=1600)
    return len(complaints)


if __name__ == '__main__':
    if len(sys.argv) > 2:
        look(sys.argv[1], [int(number) for number in sys.argv[2:]])
    else:
        names = sys.argv[1:] or sorted(file.stem for file in (SOURCE / 'cities').glob('*.py'))
        sys.exit(1 if sum(map(build, names)) else 0)
