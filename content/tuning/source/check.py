"""Reads the files as they were written and reports whatever does not fit: python3 check.py

./test does so, too. build.py also has sixty days played on them.
"""
import json
import re
import sys
from datetime import datetime

import days
import liveops
import obstacles
from catalogue import PACKAGES, VALUES, WORDS
from cities import LANDMARK, NAMES, NORMAL, SOUVENIRS, TIERS
from deal import PILE
from objectives import COLOURS, RANKS, SUITS, playable
from obstacles import ALONE, CHALLENGES, NEW, PARTNER
from output import ROOT
from prices import GAIN, cost
from rewards import BY_GIFT, BY_QUEST, deck, frame

WHOLE, NUMBER, TEXT, YES = int, (int, float), str, bool
COST = dict.fromkeys(cost('1.1'), WHOLE)
GAINS = dict.fromkeys(GAIN, WHOLE)
LEVEL = dict(m_Score=WHOLE, m_Time=WHOLE, m_Name=TEXT, m_HouseCard=WHOLE, m_Tier=TEXT, m_ChallengeName=TEXT, m_DifficultyLevel=WHOLE,
             m_ForceMatch=NUMBER, m_AvoidMatch=NUMBER, m_RandomMatch=NUMBER, m_SpecialMatch=NUMBER, m_ObjectiveMatch=NUMBER, m_TargetATW=WHOLE,
             m_ObjectiveATW=WHOLE, m_LevelCardOffset=WHOLE, m_LevelPercentAdjuster=NUMBER, m_LevelPercentAdjusterEnabled=WHOLE,
             m_SisterNewCardUAC=WHOLE, m_SisterObstacleUAC=WHOLE, m_SisterStealCardUAC=WHOLE)
TRAVEL = dict.fromkeys(('m_CityCompletionBonus', 'm_CityStarBonus', 'm_AirportCompletionBonus', 'm_AirportStarBonus'), WHOLE)
GIFTS = {'coin', 'coins', 'joker', 'thunderbolt', 'flyby', 'extratime', 'extracard', 'scoremultiplier', 'foretelling', 'freegame', 'freeplay',
         'freespin', 'deck', 'frame', 'travelbonusfull', 'travelbonusdouble', 'travelbonustimereduce'}
SHOP = re.compile(r'com\.brightfold\.qv\.(tickets|pack|spin)\.(\d+)')


class Unreadable(Exception):
    """A file that is no JSON; says where."""


def _read(path):
    try:
        return json.loads(path.read_text())
    except ValueError as error:
        raise Unreadable(f'{path.name}: {error}') from None


def load(root):
    read = lambda folder: {path.stem: _read(path) for path in sorted((root / folder).glob('*.json'))}
    return {'tables': read('Leanplum'), 'worlds': read('leveldata'), 'live': read('../liveops')}


def gifts(text):
    """Kind and number of each reward in a text; what is no number counts as none."""
    found = []
    for part in text.strip(';').split(';'):
        kind, _, amount = part.partition(',')
        found.append((kind.lower(), int(amount or 1) if (amount or '1').strip().isdecimal() else 0))
    return found


def moment(text):
    """Nothing when it is no date."""
    try:
        return datetime.strptime(text, '%m/%d/%Y %H:%M')
    except ValueError:
        return None


def seconds(text):
    return sum(float(part[:-1]) * {'d': 86400, 'h': 3600, 'm': 60, 's': 1}[part[-1]] for part in text.split(','))


def forms(shipped):
    faults = []

    def expect(fine, *what):
        if not fine:
            faults.append(' '.join(map(str, what)))
        return bool(fine)

    def shape(record, form, where):
        if expect(list(record) == list(form), where, 'has', list(record)):
            for name, kind in form.items():
                expect(isinstance(record[name], kind) and (kind is YES or not isinstance(record[name], bool)), where, name, record[name])

    tables, worlds, live = shipped['tables'], shipped['worlds'], shipped['live']
    for check, given in ((_prices, (tables, expect, shape)), (_levels, (tables, expect, shape)), (_given, (tables, live, expect, shape)),
                         (_worlds, (worlds, tables, expect)), (_live, (live, expect))):
        try:
            check(*given)
        except Exception as error:      # something that all else stands on is missing or of another kind
            faults.append(f'{check.__name__.strip("_")}: not checked to the end: {type(error).__name__} {error}')
    return faults


def _prices(tables, expect, shape):
    for table, member, form in (('CostsTuning', 'm_Cost', COST), ('GainsTuning', 'm_Gain', GAINS)):
        entries = tables[table]['m_Tiers']
        expect([entry['m_Tier'] for entry in entries] == TIERS, table, 'tiers are missing, double or out of order')
        for i, entry in enumerate(entries):
            record, where = entry[member], f'{table} {entry["m_Tier"]}'
            shape(record, form, where)
            expect(all(value > 0 for value in record.values()), where, 'costs or gives nothing')
            part = i % 6                                # a landmark costs more than its road, and more than the one before
            before = [entries[i - 1][member]] if part else []
            before += [entries[i - (6 if part > 3 else 3)][member]] if i > 5 and part in (0, 4, 5) else []
            expect(all(record[name] >= other[name] for other in before for name in form), where, 'is cheaper than what comes before')
    cities = [str(world) for world in range(1, 19)]
    for table, member, form in (('DailyRewardsTuning', 'm_DailyReward', {'m_Bonus': WHOLE}), ('TravelBonusTuning', 'm_TravelBonus', TRAVEL),
                                ('AirportRewardsTuning', 'm_AirportRewards', {'m_Rewards': list})):
        entries = tables[table]['m_Tiers']
        expect([entry['m_Tier'] for entry in entries] == cities, table, 'cities')
        for entry in entries:
            shape(entry[member], form, f'{table} {entry["m_Tier"]}')
    bonus = [entry['m_DailyReward']['m_Bonus'] for entry in tables['DailyRewardsTuning']['m_Tiers']]
    expect(bonus == sorted(bonus) and bonus[0] > 0, 'daily rewards fall')
    fees = {entry['m_Tier']: entry['m_Cost']['m_Play'] for entry in tables['CostsTuning']['m_Tiers']}
    bonus = liveops.TRAVEL_BASE
    for world, entry in enumerate(tables['TravelBonusTuning']['m_Tiers'], 1):
        expect(bonus >= max(fees[f'{world}.{part}'] for part in range(1, 5)), NAMES[world - 1], 'the travel bonus does not pay for a game')
        bonus += entry['m_TravelBonus']['m_CityCompletionBonus']


def _levels(tables, expect, shape):
    goals = {goal['m_Name']: goal for goal in tables['AirportChallenges']['m_Challenges']}
    expect(len(goals) == len(tables['AirportChallenges']['m_Challenges']), 'two goals with one name')
    for name, goal in goals.items():
        shape(goal, dict(m_Name=TEXT, m_Streak=WHOLE, m_Targets=list), name)
        expect(bool(goal['m_Streak']) != bool(goal['m_Targets']) and playable(goal), 'goal', name)
        for target in goal['m_Targets']:
            expect(target['m_Symbol'] in SUITS + ('',) and target['m_Type'] in RANKS + ('',) and target['m_Color'] in COLOURS + ('',), 'goal', name, target)
            expect(any(target.values()), 'goal', name, 'wants nothing')
    used = set()
    for world, city in enumerate(NAMES, 1):
        for kind, count in (('Normal', NORMAL), ('Landmark', LANDMARK)):
            table = tables[f'{city}{kind}LevelsTuning']
            landmark = kind == 'Landmark'
            expect(list(table) == ['m_Name', *(['m_IsAirportActive'] if landmark else []), 'm_Levels'] and table['m_Name'] == city, city, kind, 'head')
            expect(len(table['m_Levels']) == count and len({level['m_Name'] for level in table['m_Levels']}) == count, city, kind, 'levels')
            for number, level in enumerate(table['m_Levels'], 1):
                where = f'{city} {kind} {number}'
                shape(level, LEVEL, where)
                part = (5 if number <= 9 else 6) if landmark else (number + 9) // 10
                expect(level['m_Tier'] == f'{world}.{part}' and level['m_Tier'] in TIERS, where, 'tier', level['m_Tier'])
                expect(PILE[0] <= level['m_HouseCard'] <= PILE[1] and 30 <= level['m_Time'] <= 300 and 200 <= level['m_Score'] <= 9000, where, level)
                expect(level['m_ForceMatch'] + level['m_AvoidMatch'] + level['m_RandomMatch'] == 100, where, 'weights')
                expect(bool(level['m_ChallengeName']) == landmark and (not level['m_ChallengeName'] or level['m_ChallengeName'] in goals), where, 'goal')
                expect((level['m_DifficultyLevel'] > 0) == landmark, where, 'difficulty')
                expect(min(level['m_SisterNewCardUAC'], level['m_SisterObstacleUAC'], level['m_SisterStealCardUAC']) >= 6, where, 'restless sisters')
                used.add(level['m_ChallengeName'])
    expect(used - {''} == set(goals), 'goals that nobody uses', set(goals) - used)

    groups = tables['SpecialTuning']['m_SpecialTuning']
    expect(len(groups) == 10, 'special groups', len(groups))
    for group in groups:
        shape(group['m_Tuning'], dict.fromkeys(('m_ColorClear', 'm_ThunderBolt', 'm_FlyBy', 'm_Joker'), NUMBER), group['m_Name'])
        expect(sum(group['m_Tuning'].values()) == 100 and min(group['m_Tuning'].values()) >= 0, group['m_Name'], 'weights')
    end = None
    for zone in tables['ZonesTuning']['m_Zones']:
        shape(zone, dict(m_Name=TEXT, m_MinDelta=WHOLE, m_MaxDelta=WHOLE, m_ForceWeight=WHOLE, m_AvoidWeight=WHOLE, m_SpecialWeight=WHOLE), 'zone')
        expect(end is None or zone['m_MinDelta'] == end + 1, zone['m_Name'], 'leaves a gap')
        expect(zone['m_ForceWeight'] + zone['m_AvoidWeight'] + zone['m_SpecialWeight'] == 100, zone['m_Name'], 'weights')
        end = zone['m_MaxDelta']
    expect(tables['ZonesTuning']['m_Zones'][0]['m_MinDelta'] <= -48 and end >= 52, 'zones end too early')


def _given(tables, live, expect, shape):
    """Souvenirs, landmark rows, decks and frames: nothing unknown, nothing too early, everything can be won."""
    won = {'deck': [], 'frame': []}
    expect([world['m_Name'] for world in tables['Souvenirs']['m_World']] == NAMES, 'souvenirs of the wrong cities')
    for number, world in enumerate(tables['Souvenirs']['m_World'], 1):
        expect(len(world['m_Souvenirs']) == 6, world['m_Name'], 'souvenirs')
        mine = []
        for souvenir in world['m_Souvenirs']:
            expect(1 <= len(souvenir['m_Rewards']) <= 3, world['m_Name'], 'rewards')
            mine += [(reward['m_Type'], reward['m_Param']) for reward in souvenir['m_Rewards']]
        expect(all(kind in GIFTS and amount > 0 for kind, amount in mine), world['m_Name'], mine)
        expect(number > 2 or not any(kind == 'flyby' for kind, _ in mine), world['m_Name'], 'gives a helper that nobody knows yet')
        expect([item for item in mine if item[0] in won] == [('deck', deck(number)), ('frame', frame(number))], world['m_Name'], 'deck and frame')
        for kind, amount in mine:
            won.get(kind, []).append(amount)
    for number, entry in enumerate(tables['AirportRewardsTuning']['m_Tiers'], 1):
        rows = [gifts(row) for row in entry['m_AirportRewards']['m_Rewards']]
        expect(len(rows) == 5 and all(kind in GIFTS and amount > 0 for row in rows for kind, amount in row), 'landmark rows', number)
        for kind, amount in sum(rows, []):
            won.get(kind, []).append(amount)
    for turn in live['seasons']['turns']:
        for kind, amount in gifts(turn['variables']['Quest.Custom Special Quest.Completion Bonus.Reward']):
            won.get(kind, []).append(amount)
    for member, kind, owned in (('m_DecksUnlockables', 'deck', 3), ('m_FramesUnlockables', 'frame', 4)):
        entries = tables['Unlockables'][member]
        for entry in entries:
            shape(entry, dict(m_ID=WHOLE, m_Shown=YES, m_Unlockable=YES, m_UnlockedDuring=TEXT), member)
            expect(entry['m_UnlockedDuring'] == ('quest' if entry['m_ID'] in BY_QUEST else 'gift' if entry['m_ID'] in BY_GIFT else ''), member, entry)
        ids = [entry['m_ID'] for entry in entries]
        expect(ids == [*range(owned + 18), *BY_QUEST, *BY_GIFT], member, ids)
        expect(sorted(won[kind]) == ids[owned:], kind, 'not all can be won, or one twice', sorted(won[kind]))


def _worlds(worlds, tables, expect):
    plan = {world['m_Name']: world for world in obstacles.record()['m_Worlds']}
    for number, city in enumerate(NAMES, 1):
        world = worlds[f'{number:02}_{city}']
        expect(world['m_Index'] == number and world['m_Name'] == city and world['m_CollectionItem']['m_CityPicture'].startswith(f'{city.lower()}/'), city, 'head')
        expect([item['m_UnlockAt'] for item in world['m_CollectionItem']['m_ItemsInfo']] == list(SOUVENIRS) and SOUVENIRS[-1] == 3 * NORMAL
               and list(SOUVENIRS) == sorted(set(SOUVENIRS)), city, 'souvenirs')
        for member, count in (('m_LevelsInfos', NORMAL), ('m_AirportLevelsInfos', LANDMARK)):
            expect([level['m_Index'] for level in world[member]] == list(range(1, count + 1)), city, member)
            for level in world[member]:
                where = f'{city} {member} {level["m_Index"]}'
                challenge = level['m_GameMode'] == 'Challenge'
                expect(challenge == (number > 1 and member == 'm_LevelsInfos' and level['m_Index'] in CHALLENGES), where, 'mode')
                expect(level['m_WinCondition'] in ('ClearBoard', 'GoldCard') and (number > 1 or level['m_WinCondition'] == 'ClearBoard'), where, 'win')
                if challenge:
                    columns = level['m_Columns']
                    expect(4 <= len(columns) <= 7 and any(column['m_HasGoldCard'] for column in columns) and level['m_SisterCharactersFlag'] in range(1, 8)
                           and level['m_NumStartingCard'] == tables[f'{city}NormalLevelsTuning']['m_Levels'][level['m_Index'] - 1]['m_HouseCard'], where, level)
        if number == 1:
            continue
        mine = plan[city]
        known = {kind for earlier in range(2, number + 1) for kind in (NEW[earlier][0], PARTNER.get(NEW[earlier][0]))}
        for name, board in [*mine['m_Levels'].items(), *mine['m_Landmarks'].items()]:
            expect(set(board) <= known and sum(count for kind, count in board.items() if kind not in PARTNER.values()) <= 8, city, name, board)
        first = [level for level, board in mine['m_Levels'].items() if mine['m_New'] in board]
        expect(not mine['m_New'] or first[:4] == [str(level) for level in ALONE] and all(
            set(mine['m_Levels'][level]) <= {mine['m_New'], PARTNER.get(mine['m_New'])} for level in first[:4]), city, 'the new kind does not come alone first', first)


def _live(live, expect):
    kinds = {'bool': bool, 'integer': int, 'float': float, 'string': str}
    products = {product['ID']: product for product in live['store']['products']}
    for member in ('ID', 'Name', 'Price', 'Description'):
        values = [product[member] for product in live['store']['products']]
        expect(member == 'Description' or member == 'Price' or len(set(values)) == len(values), 'products share', member)
    for product in live['store']['products']:
        found = SHOP.fullmatch(product['ID'])
        expect(found and round(int(found[2]) / 100) == product['Price'] and '$' not in product['FormattedCurrency'], product)

    name = 'variables'
    values = live[name]
    usable = True
    for key, value in values.items():
        usable &= expect(key in VALUES, name, key, 'is read by nobody') and expect(type(value) is kinds[VALUES[key][0]], name, key, 'is of another kind')
        expect(value != VALUES.get(key, (None, None))[1], name, key, 'is the default anyway')
        expect(key not in WORDS, name, key, 'has its words in live_en.txt')
        if isinstance(value, str) and re.match(r'\d+/\d+/\d', value):
            usable &= expect(moment(value), name, key, 'is no date, month first:', value)
    if not usable:
        return
    now = {key: default for key, (_, default) in VALUES.items()} | values
    expect(all(now[f'Worlds.{n} - {city} Is Active'] for n, city in enumerate(NAMES, 1)), name, 'cities')
    _events(now, products, name, expect)
    for purchase in ('First', 'Second', 'Other'):
        expect(sum(now[f'Tuning.Extra Cards.{purchase} Purchase.{n} Force Match'] for n in range(6)) == 100, name, purchase, 'five cards')
    for n, turn in enumerate(live['seasons']['turns']):
        for key, value in turn['variables'].items():
            expect(key in VALUES and type(value) is kinds[VALUES[key][0]], 'season', n, key)


def _coins(now, pack):
    daily = int(re.search(r'\d+', now[pack + 'Annuity Daily Rewards'])[0]) if now[pack + 'Annuity Package'] else 0
    return now[pack + 'Coins Base Amount'] * now[pack + 'Coins Bonus Multiple'] + daily * now[pack + 'Annuity Payout Period Days']


def _events(now, products, name, expect):
    # the store: one product a price, one price a product
    offers = [f'Store.Package Config.PKG_TICKETS_{cents:04}.' for cents, *_ in PACKAGES] + ['Store.Offer Pack.Pack Price.', 'Engagement.Prize Wheel.Config.']
    offers += [f'Store.Special Offers Config.Special Offer {side}.Pack Price.' for side in ('Left', 'Right')]
    for shop in ('Apple', 'Android'):
        ids = [now[offer + f'Product ID {shop}'] for offer in offers]
        expect(len(set(ids)) == len(ids) and set(ids) == set(products), name, shop, 'products', set(products) ^ set(ids))
    for cents, *_ in PACKAGES:
        expect(now[f'Store.Package Config.PKG_TICKETS_{cents:04}.Product ID Apple'].endswith(f'.{cents}'), name, cents, 'costs something else')
    worth = [_coins(now, f'Store.Package Config.PKG_TICKETS_{cents:04}.') / (cents + 1) for cents, *_ in PACKAGES]
    expect(worth == sorted(worth), name, 'a larger package is worth less')
    expect(not any(now[key] for key in ('Ads.Enabled', 'Store.Config.HUD Sale Tag Enabled')), name, 'pushes')
    expect(now['Video Rewards.Total Views Per Day'] == 0, name, 'gifts without a film use up the films of the day')

    # dates and times
    for key, value in now.items():
        if isinstance(value, str) and re.fullmatch(r'(\d+[dhms],?)+', value):
            expect(seconds(value) < 2 ** 31, name, key, 'is too long')
    today = datetime(2026, 1, 1)
    date = lambda key: moment(now[key])
    expect(date('Engagement.Meter.Settings.Start Time') < today and date('Engagement.Meter.Settings.End Time').year > 2080, name, 'meter is over')
    expect(date('Quest.Settings.Expiration Date').year > 2080, name, 'quests are over')

    # chances and prizes
    wheel, worth = 'Engagement.Prize Wheel.Prizes.Prize ', 0
    coins = {'coin': 1, 'coins': 1, 'freeplay': 1500, 'joker': 1200, 'extracard': 900, 'scoremultiplier': 500, 'thunderbolt': 2000, 'freespin': 2000}
    for chance in ('Chance', 'Chance ReSpin', 'Chance Threshold Hit'):
        expect(sum(now[f'{wheel}{n} {chance}'] for n in range(1, 9)) == 100, name, 'wheel', chance)
    for n in range(1, 9):
        worth += now[f'{wheel}{n} Chance'] / 100 * sum(coins.get(kind, 0) * amount for kind, amount in gifts(now[f'{wheel}{n} Reward Bundle']))
    expect(0.7 * now['Engagement.Prize Wheel.Config.Coin Cost'] < worth < now['Engagement.Prize Wheel.Config.Coin Cost'], name, 'a turn of the wheel is worth', worth)
    places = [now[f'Gift Box.Fixed Level {n:02}.Location'] for n in range(1, 26) if now[f'Gift Box.Fixed Level {n:02}.Enabled']]
    expect(len(set(places)) == len(places), name, 'two parcels in one place')
    for place in places:
        city, _, level = place.partition(',')
        expect(city in NAMES and 1 <= int(level) <= NORMAL, name, 'parcel', place)
    goals = [now[f'Engagement.Meter.Slot {n}.Goal'] for n in range(1, now['Engagement.Meter.Metric Goals'] + 1)]
    expect(goals == sorted(set(goals)), name, 'meter goals')
    for key, value in now.items():
        if re.search(r'(Reward Bundle|Pack Bundle|Completion Bonus\.Reward|Slot \d\.Reward|Token \d\.Reward|Daily Rewards)$', key):
            expect(all(kind in GIFTS and amount > 0 for kind, amount in gifts(value) if kind), name, key, value)


def sixty_days(shipped, count=48, **options):
    """Everybody on the shipped files."""
    tables = shipped['tables']
    levels = {(world, n, kind == 'Landmark'): level for world, city in enumerate(NAMES, 1) for kind in ('Normal', 'Landmark')
              for n, level in enumerate(tables[f'{city}{kind}LevelsTuning']['m_Levels'], 1)}
    values = {key: default for key, (_, default) in VALUES.items()} | liveops.variables()
    days.prepare({'costs': tables['CostsTuning'], 'gains': tables['GainsTuning'], 'daily': tables['DailyRewardsTuning'],
                  'travel': tables['TravelBonusTuning'], 'landmarks': tables['AirportRewardsTuning'], 'levels': levels}, values, shipped['live']['seasons'],
                 [(liveops.vouchers(cents), _coins(values, f'Store.Package Config.PKG_TICKETS_{cents:04}.')) for cents, *_ in PACKAGES], liveops.VOUCHERS)
    return days.run(count, **options)


def people(groups):
    """Nobody waits in the first week, or for a day; none of the three loses a day at one level; the prices are neither a wall nor air."""
    faults = []
    for kind, lives in zip(days.EVERYBODY, groups):
        wait = max((wait for life in lives for _, wait, _ in life['waits']), default=0)
        stuck = max(stop for life in lives for stop, tries in zip(life['stops'], life['tries']) if tries > 3 or not stop)
        if any(day < 7 for life in lives for day, _, _ in life['waits']):
            faults.append(f'{kind.name}: waits in the first week')
        if wait >= 24 or stuck > 1.05 and kind in days.PEOPLE:
            faults.append(f'{kind.name}: waits {wait:.1f} hours, stays {stuck:.1f} days at one level')
        if min(life['path'][-1] for life in lives) < 120 and kind in days.PEOPLE:
            faults.append(f'{kind.name}: sees less than three cities in {days.DAYS} days')
    return faults


if __name__ == '__main__':
    try:
        sys.exit('\n'.join(forms(load(ROOT))) or 0)
    except Unreadable as fault:
        sys.exit(str(fault))
