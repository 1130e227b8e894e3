"""What is given: souvenirs, landmark rows, and the decks and frames that can be collected."""
from cities import NAMES
from prices import fee

# Names in the pictures' file names. The first decks and frames are owned from the start, then each city has one,
# in travelling order; the special ones are deck and frame at once and carry numbers from 1000.
FIRST_DECKS = ['house', 'midnight', 'garden']
FIRST_FRAMES = ['plain', 'ticket', 'laurel', 'ribbon']
SPECIAL = ['balloon', 'lighthouse', 'carousel', 'comet', 'musicbox', 'snowglobe', 'compass', 'lantern']
BY_QUEST, BY_GIFT = range(1000, 1004), range(1004, 1008)
GIFT_CITIES = {1: 1004, 6: 1005, 12: 1006, 18: 1007}        # the gift box on top of these cities' landmarks holds one


def deck(world):
    return len(FIRST_DECKS) + world - 1


def frame(world):
    return len(FIRST_FRAMES) + world - 1


def collection():
    """The names of decks and frames, as scenes/ApplicationLauncher/journal.xml has them."""
    cities = [name.lower() for name in NAMES]
    return {'m_DecksName': FIRST_DECKS + cities, 'm_FramesName': FIRST_FRAMES + cities, 'm_SpecialName': SPECIAL}


def unlockables():
    def entries(regular):
        ids = [*range(regular), *BY_QUEST, *BY_GIFT]
        return [{'m_ID': i, 'm_Shown': True, 'm_Unlockable': True,
                 'm_UnlockedDuring': 'quest' if i in BY_QUEST else 'gift' if i in BY_GIFT else ''} for i in ids]
    names = collection()
    return {'m_FramesUnlockables': entries(len(names['m_FramesName'])), 'm_DecksUnlockables': entries(len(names['m_DecksName']))}


def coins(world, games):
    """So many games' worth of coins in a city, as a round number."""
    amount = games * fee(f'{world}.4')
    step = 100 if amount < 5000 else 500
    return int(amount / step + 0.5) * step


def souvenirs(world):
    """Six rows of up to three rewards. The deck comes early enough to be played with in its city."""
    bolt = 'thunderbolt'                                    # known from level 17 of Paris
    flight = 'flyby' if world > 2 else 'joker'              # known from level 11 of Rio
    turn = ('scoremultiplier', 'extratime', 'extracard')
    a, b, c = (turn[(world + i) % 3] for i in range(3))
    return [
        [('coin', coins(world, 0.5)), (a, 1)],
        [('joker', 1), ('freegame', 1), (b, 1)],
        [('deck', deck(world)), ('coin', coins(world, 1))],
        [(bolt, 1), ('freespin', 1), (c, 2)],
        [('frame', frame(world)), ('freegame', 1), (flight, 1)],
        [('coin', coins(world, 4)), ('joker', 2), ('freespin', 2)],
    ]


def souvenir_table():
    return {'m_World': [{'m_Name': NAMES[world - 1], 'm_Souvenirs': [
        {'m_Description': '', 'm_Rewards': [{'m_Type': kind, 'm_Param': amount} for kind, amount in row]} for row in souvenirs(world)
    ]} for world in range(1, 19)]}


def text(rewards):
    return ';'.join(f'{kind},{amount}' for kind, amount in rewards)


def landmark_rows(world):
    """A reward for each row, from the ground up; the top one is a gift box."""
    helper = 'flyby' if world > 2 else 'thunderbolt'
    rows = [
        [('coin', coins(world, 1)), ('extracard', 1)],
        [('freegame', 1), ('joker', 1)],
        [('coin', coins(world, 1.5)), ('thunderbolt', 1)],
        [('freegame', 1), ('freespin', 1), (helper, 1)],
        [('coin', coins(world, 3)), ('joker', 2)],
    ]
    if world in GIFT_CITIES:
        rows[4][1:] = [('deck', GIFT_CITIES[world]), ('frame', GIFT_CITIES[world])]
    return {'m_Rewards': [text(row) for row in rows]}
