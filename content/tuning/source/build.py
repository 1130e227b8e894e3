"""Builds the whole balance, checks it, plays sixty days of it and draws what came of them: python3 build.py

It takes about a minute, and the same comes out each time. Piles, scores and times stay as fit.py has found them.
"""
import sys
from pathlib import Path

import check
import days
import deal
import liveops
import objectives
import obstacles
import plots
import prices
import rewards
import tables
import trials
from cities import NAMES
from output import write

HERE = Path(__file__).resolve().parent
ROOT = HERE.parent


def common_tables():
    """File name -> table, as they are packaged with the game."""
    return {
        'CostsTuning': prices.costs(), 'GainsTuning': prices.gains(), 'DailyRewardsTuning': prices.groups('m_DailyReward', prices.daily),
        'TravelBonusTuning': prices.groups('m_TravelBonus', prices.travel_bonus),
        'AirportRewardsTuning': prices.groups('m_AirportRewards', rewards.landmark_rows), 'AirportChallenges': objectives.table(),
        'SpecialTuning': deal.specials(), 'ZonesTuning': deal.zones(), 'Souvenirs': rewards.souvenir_table(), 'Unlockables': rewards.unlockables(),
    }


def main():
    for name, table in common_tables().items():
        write(f'Leanplum/{name}.json', table)
    for world in range(1, len(NAMES) + 1):
        tables.write_city(world)
    liveops.ship()
    write('../levels/obstacles.md', obstacles.page())
    write('../levels/source/obstacles.json', obstacles.record())

    shipped = check.load(ROOT)
    faults = check.forms(shipped)
    trials.build()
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
