"""The tables of a city's levels, made from the plan, the titles of the layouts, and what fit.py has found."""
import json
from pathlib import Path

import deal
import leveldata
from cities import LANDMARK, NAMES, NORMAL, clear_rate, row, tier
from objectives import goal_for
from obstacles import challenge
from output import write

HERE = Path(__file__).resolve().parent
TITLES = HERE.parents[1] / 'levels' / 'source' / 'titles'
PACE_OF_SISTER = {'add': 'm_SisterNewCardUAC', 'obstacle': 'm_SisterObstacleUAC', 'steal': 'm_SisterStealCardUAC'}


def levels(world, landmark):
    return [(world, number, landmark) for number in range(1, (LANDMARK if landmark else NORMAL) + 1)]


def _stem(world, landmark):
    return NAMES[world - 1].lower() + '_landmark' * landmark


def fitted(world, landmark):
    """Level -> its pile, time and score. Those without a `sample` are guesses, made before there was a layout."""
    found = json.loads((HERE / 'fitted' / f'{_stem(world, landmark)}.json').read_text())
    return {which: found[str(which[1])] for which in levels(world, landmark)}


def keep(world, landmark, found):
    write(f'source/fitted/{_stem(world, landmark)}.json', {str(which[1]): values for which, values in found.items()})


def _titles(world, landmark):
    file = TITLES / f'{_stem(world, landmark)}.json'
    return json.loads(file.read_text()) if file.exists() else {}


def _record(which, own, title):
    """Members in their usual order. A challenge brings the pace of its sisters."""
    world, number, landmark = which
    plan = None if landmark else challenge(world, number)
    return {
        'm_Score': own['m_Score'], 'm_Time': own['m_Time'], 'm_Name': title or f'{"Landmark" if landmark else "Level"} {number}',
        'm_HouseCard': own['m_HouseCard'], 'm_Tier': tier(*which),
        'm_ChallengeName': goal_for(world, number, row(number)) if landmark else '',
        'm_DifficultyLevel': (1, 2, 2, 3, 3)[row(number)] if landmark else 0, **deal.weights(*which, clear_rate(*which)),
        **{PACE_OF_SISTER[who]: pace for who, pace in (plan['sisters'] if plan else ())},
    }


def write_city(world):
    name, records = NAMES[world - 1], {}
    for landmark in (False, True):
        titles = _titles(world, landmark)
        own = {which: _record(which, values, titles.get(str(which[1]))) for which, values in fitted(world, landmark).items()}
        active = {'m_IsAirportActive': True} if landmark else {}
        write(f'Leanplum/{name}{"Landmark" if landmark else "Normal"}LevelsTuning.json', {'m_Name': name, **active, 'm_Levels': list(own.values())})
        records |= own
    write(f'leveldata/{world:02}_{name}.json', leveldata.world(world, records))
