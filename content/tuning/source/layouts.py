"""Takes over what the level tables need to know of finished layouts: python3 layouts.py FOLDER

FOLDER is searched for World_<w>_Level_<l>[_airport].json. A city's list of levels beside them gives their names; without
one they keep those that they have.
The result, boards.json, stays here, so that the tables can be rebuilt without the layouts.
"""
import json
import math
import re
import sys
from pathlib import Path

WIDTH, HEIGHT = 0.72, 1.00
HERE = Path(__file__).parent


def _corners(card):
    x, y, turn = card['m_CardPos']['x'], card['m_CardPos']['y'], math.radians(card['m_CardRotation'])
    cos, sin = math.cos(turn), math.sin(turn)
    return [(x + a * cos - b * sin, y + a * sin + b * cos) for a, b in
            ((-WIDTH / 2, -HEIGHT / 2), (WIDTH / 2, -HEIGHT / 2), (WIDTH / 2, HEIGHT / 2), (-WIDTH / 2, HEIGHT / 2))]


def _overlap(one, two):
    for first, second in ((one, two), (two, one)):
        for i in range(2):
            nx, ny = first[i + 1][0] - first[i][0], first[i + 1][1] - first[i][1]
            p, q = [x * nx + y * ny for x, y in first], [x * nx + y * ny for x, y in second]
            if max(p) <= min(q) + 1e-9 or max(q) <= min(p) + 1e-9:
                return False
    return True


def read(path):
    cards = json.loads(path.read_text())['m_BoardCardsInfo']
    corners = [_corners(card) for card in cards]
    return {
        'under': [[j for j, b in enumerate(cards) if b['m_Layer'] < a['m_Layer'] and _overlap(corners[i], corners[j])] for i, a in enumerate(cards)],
        'gold': [i for i, card in enumerate(cards) if card['m_IsGoldCard']],
        'shown': [i for i, card in enumerate(cards) if card['m_LockFaceUp']],
        'obstacles': sorted({card['m_Serialized_Obstacle'] for card in cards} - {'', 'None'}),
    }


def main(folder):
    file = HERE / 'boards.json'
    boards, names = {}, json.loads(file.read_text())['names'] if file.exists() else {}
    for path in sorted(Path(folder).rglob('*.json')):
        found = re.fullmatch(r'World_(\d+)_Level_(\d+)(_airport)?\.json', path.name)
        if found:
            boards[f'{found[1]}.{found[2]}' + ('L' if found[3] else '')] = read(path)
        else:
            city = json.loads(path.read_text())
            if isinstance(city, dict) and 'm_Levels' in city:
                names[city['m_Name']] = [level.get('m_Name', '') for level in city['m_Levels']]
    file.write_text(json.dumps({'boards': boards, 'names': names}, separators=(',', ':')).replace('},"', '},\n"') + '\n')
    print(f'{len(boards)} layouts, names for {", ".join(names) or "no city"}')


if __name__ == '__main__':
    main(sys.argv[1])
