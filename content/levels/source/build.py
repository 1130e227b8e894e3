"""Makes the layouts of a city, names what is wrong with them, and draws them into build/levels/. See ../levels.md.

    python3 build.py hawaii --plan      what each level has to hold
    python3 build.py hawaii             road and landmark: writes their layouts and titles, checks and draws them
    python3 build.py hawaii 12 14 L3    writes nothing: checks these levels and draws them large, with the cards' numbers
    python3 build.py                    every city
"""
import argparse
import json
import runpy
import sys
from pathlib import Path

import checks
import layout_file
import mark_checks
import pictures
import plan
from cards import covers, depth

SOURCE = Path(__file__).resolve().parent
PICTURES = SOURCE.parents[2] / 'build' / 'levels'
ON_A_PAGE = 21


def composed(city, landmark):
    """Level -> title and figure, as far as the city's file has come."""
    file = SOURCE / ('landmarks' if landmark else 'cities') / f'{city}.py'
    listed = runpy.run_path(str(file))['LEVELS'] if file.exists() else {}
    planned = {level.number: level for level in plan.levels(city, landmark)}
    if strays := sorted(set(listed) - set(planned)):
        sys.exit(f'{file}: levels {strays} take no layout')
    return {planned[number]: listed[number] for number in sorted(listed)}


def lay(levels):
    return {level: layout_file.prepare(figure(), level) for level, (_, figure) in levels.items()}


def complaints_by_level(boards):
    written = layout_file.written()
    found = {}
    for level, cards in boards.items():
        others = {file.stem: other for file, other in written.items() if file != layout_file.path(level)}
        found[level] = [*checks.layout(cards), *mark_checks.marks(cards, level), *checks.lookalikes(cards, others)]
    return found


def shared_titles(name, titles):
    """Where a title of these stands a second time, in this city or another."""
    for file in sorted((SOURCE / 'titles').glob('*.json')):
        for number, title in json.loads(file.read_text()).items():
            if sum(title == own and (file.stem, number) != (name, str(mine)) for mine, own in titles.items()):
                yield f'{file.stem} {number}', title


def draw(name, levels, boards, wrong, **looks):
    def caption(level, cards):
        return f'{level}  {levels[level][0]}', f'{len(cards)} cards, {sum(not above for above in covers(cards))} open, {depth(cards)} deep'

    pictures.sheet(PICTURES / f'{name}.png', [(*caption(level, cards), cards, wrong[level]) for level, cards in boards], **looks)
    print(f'{PICTURES / name}.png')


def report(heading, wrong, more=()):
    complaints = [f'{level}: {text}' for level, texts in wrong.items() for text in texts] + list(more)
    print(f'{heading}, {len(complaints)} complaints', *complaints, sep='\n    ')
    return len(complaints)


def look(city, names):
    known = {str(level): (level, entry) for landmark in (False, True) for level, entry in composed(city, landmark).items()}
    if unknown := [name for name in names if name not in known]:
        sys.exit(f'{city} has no figure for {", ".join(unknown)}')
    levels = dict(known[name] for name in names)
    boards = lay(levels)
    wrong = complaints_by_level(boards)
    count = report(f'{city}: {len(boards)} levels', wrong)
    draw(f'{city}_look', levels, boards.items(), wrong, columns=1 if len(boards) < 4 else 2, width=1000 if len(boards) < 4 else 1500, numbers=True)
    return count


def build(city, landmark):
    levels, planned = composed(city, landmark), plan.levels(city, landmark)
    if not levels:
        return 0
    name = city + '_landmark' * landmark
    boards = lay(levels)
    for level in planned:
        if level in boards:
            layout_file.write(level, boards[level])
        else:
            layout_file.path(level).unlink(missing_ok=True)
    titles = {level.number: title for level, (title, _) in levels.items()}
    (SOURCE / 'titles' / f'{name}.json').write_text(json.dumps(titles, indent=1, ensure_ascii=False) + '\n')

    wrong, together = complaints_by_level(boards), [f'"{title}" is a title in {place} too' for place, title in shared_titles(name, titles)]
    if missing := [str(level) for level in planned if level not in boards]:
        together.append(f'still to compose: {" ".join(missing)}')
    else:
        together += checks.landmark(boards) if landmark else checks.road(boards)
    count = report(f'{name}: {len(boards)} levels', wrong, together)
    for page, start in enumerate(range(0, len(boards), ON_A_PAGE), 1):
        draw(name if landmark else f'{name}_{page}', levels, list(boards.items())[start:start + ON_A_PAGE], wrong, columns=3, width=1200)
    return count


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument('city', nargs='?', choices=plan.CITIES, metavar='city', help=' '.join(plan.CITIES))
    parser.add_argument('levels', nargs='*', help='numbers; L before those of the landmark')
    parser.add_argument('--plan', action='store_true')
    given = parser.parse_args()
    parts = [(city, landmark) for city in ([given.city] if given.city else plan.CITIES) for landmark in (False, True)]
    if given.plan:
        for level in (level for part in parts for level in plan.levels(*part)):
            print(f'{level!s:>3}  {level.wanted} in 100  {level.describe()}')
        return 0
    return look(given.city, given.levels) if given.levels else sum(build(*part) for part in parts)


if __name__ == '__main__':
    sys.exit(1 if main() else 0)
