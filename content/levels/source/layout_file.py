"""Writes the layout files that the game loads, one per level: World_1_Level_3.json, landmark levels with _airport."""
import json

from cards import layers, settle


def name(world, level, landmark=False):
    return f'World_{world}_Level_{level}{"_airport" if landmark else ""}.json'


def prepare(figure):
    """The figure's cards as the file will hold them: settled, rounded, with their layers, in the order of laying."""
    cards = [card.at(round(card.x, 3) + 0.0, round(card.y, 3) + 0.0, round(card.turn, 1) + 0.0) for card in settle(figure.cards)]
    return [card if card.layer else found for card, found in zip(cards, layers(cards))]


def _record(card):
    return dict(m_Serialized_Symbol=card.suit, m_Serialized_Type=card.rank, m_Serialized_Obstacle=card.obstacle,
                m_ObstacleDatas=card.obstacle_data, m_Serialized_Special='None', m_IsGoldCard=card.gold, m_LockFaceUp=card.face_up,
                m_ColumnIndex=-1, m_CardPos=dict(x=card.x, y=card.y), m_CardRotation=card.turn % 360, m_Layer=card.layer,
                m_IsChallengeNewCard=False, m_IsFriendCard=False)


def write(path, cards):
    """The house pile stays empty here: the balance says how many cards it has."""
    records = ',\n'.join('  ' + json.dumps(_record(card), separators=(',', ':')) for card in cards)
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text('{"m_BoardCardsInfo":[\n%s\n],\n"m_PileCardsInfo":[]}\n' % records)
