"""Builds the whole balance, checks it, plays sixty days of it and draws what came of them.

python3 build.py                    everything, in about a minute; the same each time
python3 build.py --layouts FOLDER   takes over the card layouts in FOLDER first
python3 build.py --measure          plays every level anew, not only those that changed (a few minutes)
"""
import sys
from pathlib import Path

HERE = Path(__file__).parent
ROOT = HERE.parent
if '--layouts' in sys.argv:
    import layouts
    layouts.main(sys.argv[sys.argv.index('--layouts') + 1])

import check
import days
import deal
import fit
import leveldata
import liveops
import objectives
import obstacles
import plots
import prices
import rewards
from cities import LANDMARK, LANDMARKS_IN_PLAY, NAMES, NORMAL
from obstacles import challenge
from output import write


def levels(found):
    """The records of all levels. A challenge brings the pace of its sisters."""
    records = {}
    for which in fit.all_levels():
        records[which] = record = fit.level(*which, found)
        plan = None if which[2] else challenge(*which[:2])
        for who, pace in plan['sisters'] if plan else ():
            record[{'add': 'm_SisterNewCardUAC', 'obstacle': 'm_SisterObstacleUAC', 'steal': 'm_SisterStealCardUAC'}[who]] = pace
    return records


def tables(records):
    """File name -> table, as they are packaged with the game."""
    found = {
        'CostsTuning': prices.costs(), 'GainsTuning': prices.gains(), 'DailyRewardsTuning': prices.groups('m_DailyReward', prices.daily),
        'TravelBonusTuning': prices.groups('m_TravelBonus', prices.travel_bonus),
        'AirportRewardsTuning': prices.groups('m_AirportRewards', rewards.landmark_rows), 'AirportChallenges': objectives.table(),
        'SpecialTuning': deal.specials(), 'ZonesTuning': deal.zones(), 'Souvenirs': rewards.souvenir_table(), 'Unlockables': rewards.unlockables(),
    }
    for world, name in enumerate(NAMES, 1):
        found[f'{name}NormalLevelsTuning'] = {'m_Name': name, 'm_Levels': [records[world, n, False] for n in range(1, NORMAL + 1)]}
        found[f'{name}LandmarkLevelsTuning'] = {'m_Name': name, 'm_IsAirportActive': world > 1 or LANDMARKS_IN_PLAY,
                                                'm_Levels': [records[world, n, True] for n in range(1, LANDMARK + 1)]}
    return found


def main():
    found, measured = fit.fit(afresh='--measure' in sys.argv)
    records = levels(found)
    for name, table in tables(records).items():
        write(f'Leanplum/{name}.json', table)
    for world, name in enumerate(NAMES, 1):
        write(f'leveldata/{world:02}_{name}.json', leveldata.world(world, records))
    liveops.ship()
    for name, value in {'obstacles.json': obstacles.record(), 'obstacles.md': obstacles.page(),
                        'products.json': liveops.products()}.items():
        write(f'source/next/{name}', value)
    print(f'{measured} levels measured, the others are unchanged')

    shipped = check.load(ROOT)
    faults = check.forms(shipped)
    lives = check.sixty_days(shipped)
    faults += check.people(lives)
    report = days.summary(lives)
    write('source/sixty_days.txt', report + '\n')
    print(report)
    plots.draw(lives, HERE)
    print('\n'.join(faults) or 'No faults.')
    return bool(faults)


if __name__ == '__main__':
    sys.exit(main())
