"""The messages that the live-operations service sends: few, friendly, and tied to the journey or the week, never to a date.

liveops.py writes them into content/liveops/messages.json; their pictures are made by content/liveops/source/pictures.py.
"""
import prices
from cities import NAMES, NORMAL, tier

INK, BROWN, WHITE = 'RGBA(38, 51, 90, 1)', 'RGBA(94, 74, 58, 1)', 'RGBA(255, 253, 244, 1)'
WON = 'Level: Complete'
PROGRESS = 'Current Progression'        # the level to play next, counted through all cities

POSTCARDS = [
    ('paris', 'From Paris', 'Circled the tower twice.\nA pigeon kept up with me\nand looked smug about it.'),
    ('rio', 'From Rio', 'Landed on the beach.\nThere is sand in the engine,\nand it hums a samba.'),
    ('london', 'From London', 'Flew through fog all day.\nThe bridge was polite\nand opened for me.'),
    ('sydney', 'From Sydney', 'Took the opera for a fleet\nand waved for an hour.\nNobody waved back.'),
]
SALES = [
    ('joker', 'm_Joker', 'Jokers by the bundle', 'They fit next to every card, and they keep for ever.'),
    ('thunderbolt', 'm_Thunderbolt', 'Thunder by the bundle', 'One bolt, one card less on the table. Store in a dry place.'),
]
LOTS = ((2, 10), (3, 15), (5, 20))      # pieces, and percent off


def _weekly(values):
    return {'by': 'n', 'every': len(values), 'from': dict(enumerate(values))}


def _ordinary_price(member):
    """What one piece costs in a level, wherever the player stands."""
    steps = {}
    for world in range(1, len(NAMES) + 1):
        for level in range(1, NORMAL + 1):
            price = prices.cost(tier(world, level))[member]
            if price != next(reversed(steps.values()), None):
                steps[(world - 1) * NORMAL + level] = price
    return {'by': PROGRESS, 'from': steps}


def _at(part, x, y, values):
    return {f'{part}.{name}': value for name, value in (values | {'X Location Pct': x, 'Y Location Pct': y}).items()}


def _letter(uid, picture, title, body, button, action):
    """An air-mail card: its picture on the left, the words and one button on the right."""
    return {
        'TrackingUID.Message UID': uid, 'Background.Image': picture,
        **_at('Title', 70, 23, {'Text': title, 'Text Size': 34, 'Text Color': INK}),
        **_at('Body', 70, 49, {'Text': body, 'Text Size': 21, 'Text Color': BROWN}),
        **_at('Close Button', 96.5, 5, {'Image': 'button_close.svg'}),
        **_at('Button 01', 70, 78, {'Enabled': 'True', 'Image': 'button_green.svg', 'Text': button, 'Text Color': WHITE, 'Action': action}),
    }


def _gift(uid, reward):
    return {'__name__': 'Act Reward', 'Reward': reward, 'Tracking UID': uid}


def _answers():
    """To the taps on the two icons of the map."""
    cities, titles, bodies = zip(*POSTCARDS)
    postcard = _letter('postcard', _weekly([f'postcard_{city}.svg' for city in cities]), _weekly(titles), _weekly(bodies), 'Thank you',
                       _gift('postcard_{n}', 'Coins,300'))
    postcard |= {'Timer.Enabled': 'True', 'Timer.Promo Timer UID': 'postcard', 'Timer.Timer Start Time': '{pacific}',
                 **_at('Timer Formatting', 20, 82, {'Image': 'timer.svg', 'Text Size': 19, 'Text Color': INK, 'Text Outline Width': 0})}
    streak = _letter('streak', 'letter_streak.svg', 'Day {Current Daily Streak}',
                     'Each day that you look in\nadds one to your streak.\nYour longest so far: {Longest Daily Streak}', 'Travel on',
                     {'__name__': 'Act Open Game Location', 'Game Location': 'map', 'Reward': '', 'Tracking UID': 'streak'})
    return [{'name': 'postcard', 'answers': 'Event Icon Clicked', 'template': 'IAMPromo', 'values': postcard},
            {'name': 'streak', 'answers': 'Event Daily Challenge Clicked', 'template': 'IAMPromo', 'values': streak}]


def _sale(turn, reward, member, title, description):
    """Each for two weeks, as those who come once a week see one in every other: they met the same one for ever."""
    weeks = {'every': 2 * len(SALES), 'least': 2 * turn, 'most': 2 * turn + 1}
    values = {'Message UID': f'sale_{reward}', 'Title': title, 'Description': description}
    for slot, (pieces, percent) in enumerate(LOTS, 1):
        values |= {f'Slot {slot}.Reward': f'{reward},{pieces}', f'Slot {slot}.Coin Base Cost': _ordinary_price(member),
                   f'Slot {slot}.Coin Discount Percent': percent, f'Slot {slot}.Tag Text': f'{percent}% off'}
    return {'name': 'sale', 'after': WON, 'when': {PROGRESS: {'least': 25}, 'n': weeks}, 'daysBetween': 9,
            'template': 'IAMItemsSale', 'values': values}


def _trunk(variables):
    """The very deal of the store, so that a payment that is delivered after a restart brings what was shown."""
    deal = 'Store.Special Offers Config.Special Offer Right.'
    product = variables[deal + 'Pack Price.Product ID Android']
    return {'name': 'trunk', 'after': WON, 'when': {PROGRESS: {'least': 35}}, 'times': 1, 'template': 'IAMOfferPack', 'values': {
        'Offer Pack Settings.Title': 'Big trunk', 'Offer Pack Settings.Sub Title': 'For the long way. It waits in the store, too.',
        'Offer Pack Settings.Tracking UID': 'trunk', 'Offer Pack Content.Pack Bundle': variables[deal + 'Pack Bundle'],
        'Offer Pack Price.Product Android ID': product, 'Offer Pack Price.Product Apple ID': product, 'Offer Pack Price.Coins Multiplier': 1.0,
        'Offer Pack Price.Show Original Price Flag': 'false', 'Offer Pack Price.Show Percent Off Flag': 'false',
        'Offer Pack Timer Settings.Show Timer': 'false', 'Offer Pack Timer Settings.Enable Timer': 'false'}}


def table(variables):
    welcome = _letter('welcome', 'letter_captain.svg', 'A word from up front',
                      'So far, and not a bag lost.\nWe found this under a seat.\nIt must be yours.', 'Thank you', _gift('under_a_seat', 'Joker,1'))
    welcome |= {'Title.Text Size': 28, 'Close Button.Action': welcome['Button 01.Action']}     # it comes once: closed, it is taken
    rating = {'name': 'rating', 'after': WON, 'until': 'Rate Click', 'times': 3, 'daysBetween': 60, 'template': 'Rate App', 'values': {}}
    ready = {'Can Be Rated': {'is': True}, PROGRESS: {'least': 30}}
    return {
        'about': 'Made by content/tuning/source/messages.py. docs/messages.md tells how it is read.',
        'hoursBetween': 20,
        'messages': [
            *_answers(),
            {'name': 'welcome', 'after': WON, 'when': {PROGRESS: {'least': 13, 'most': 30}}, 'times': 1, 'template': 'IAMPromo', 'values': welcome},
            _trunk(variables),
            *[_sale(turn, *sale) for turn, sale in enumerate(SALES)],
            rating | {'when': ready | {'Rating Date': {'is': None}}},
            rating | {'when': ready | {'Rating Ask Again': {'is': True}}},
        ],
    }
