"""The world records of the game's level data: one city, its souvenirs, its road and its landmarks."""
from cities import CITIES, LANDMARK, NORMAL, SOUVENIRS
from obstacles import SISTERS, challenge, golden


def level(world, number, tuning, landmark=False):
    gold = not landmark and golden(world, number)
    record = {'m_Index': number, 'm_GameMode': 'Normal', 'm_WinCondition': 'GoldCard' if gold else 'ClearBoard'}
    plan = None if landmark else challenge(world, number)
    if plan:
        record.update({
            'm_GameMode': 'Challenge', 'm_WinCondition': 'GoldCard',
            'm_SisterCharactersFlag': sum(SISTERS[who] for who, _ in plan['sisters']), 'm_NumStartingCard': tuning['m_HouseCard'],
            'm_BonusCardPercentage': plan['silver'], 'm_ObstacleCardPercentage': 0 if world == 2 else 8, 'm_NumCardToLose': plan['most'],
            'm_PossibleGameboardObstaclesList': plan['obstacles'], 'm_PossibleObstaclesList': plan['obstacles'],
            'm_Columns': [{'m_NumCard': length, 'm_HasGoldCard': gold} for length, gold in zip(plan['columns'], plan['gold'])]})
    return record


def world(number, tuning):
    """tuning: the records of the level tables by (world, level, landmark)."""
    code, selector, title, passport, bonus = CITIES[number - 1]
    art = code.lower()
    return {
        'm_Index': number, 'm_Name': code, 'm_WorldSelectorName': f'id_WorldSelector_{selector}',
        'm_WorldAirportSelectorName': f'id_Airport_Title_{title}', 'm_PassportName': f'id_Passport_{passport}',
        'm_WorldTravelBonusName': f'id_TravelBonus_{bonus}', 'm_IsAirportActive': True,
        'm_CollectionItem': {'m_CityPicture': f'{art}/card', 'm_ItemsInfo': [{
            'm_Index': n, 'm_UnlockAt': stars, 'm_ItemPassport': f'{art}/souvenir_{n}', 'm_ItemWorldSelector': f'{art}/souvenir_{n}',
        } for n, stars in enumerate(SOUVENIRS, 1)]},
        'm_LevelsInfos': [level(number, n, tuning[number, n, False]) for n in range(1, NORMAL + 1)],
        'm_AirportLevelsInfos': [level(number, n, tuning[number, n, True], True) for n in range(1, LANDMARK + 1)],
    }
