"""The layout files that the game loads, one per level: World_1_Level_3.json, landmark levels with _airport."""
import json
from pathlib import Path

import marks
import treasure
from cards import Card, layers, settle

FOLDER = Path(__file__).resolve().parents[1]


def path(level):
    return FOLDER / f'World_{level.world}_Level_{level.number}{"_airport" if level.landmark else ""}.json'


def prepare(figure, level):
    """The figure's cards as the file will hold them: settled, rounded, with layers, data records and the cards of a
    landmark's task, in the order of laying."""
    cards = [card.at(round(card.x, 3) + 0.0, round(card.y, 3) + 0.0, round(card.turn, 1) + 0.0) for card in settle(figure.cards)]
    return treasure.lay(marks.complete(layers(cards), level), level.named_cards)


def _record(card):
    return dict(m_Serialized_Symbol=card.suit, m_Serialized_Type=card.rank, m_Serialized_Obstacle=card.obstacle,
                m_ObstacleDatas=card.obstacle_data, m_Serialized_Special='None', m_IsGoldCard=card.gold, m_LockFaceUp=card.face_up,
                m_ColumnIndex=-1, m_CardPos=dict(x=card.x, y=card.y), m_CardRotation=card.turn % 360, m_Layer=card.layer,
                m_IsChallengeNewCard=False, m_IsFriendCard=False)


def write(level, cards):
    """The house pile stays empty here: the balance says how many cards it has."""
    records = ',\n'.join('  ' + json.dumps(_record(card), separators=(',', ':')) for card in cards)
    path(level).write_text('{"m_BoardCardsInfo":[\n%s\n],\n"m_PileCardsInfo":[]}\n' % records)


def written():
    """File -> the places and angles of its cards, for all layouts of all cities."""
    return {file: [Card(card['m_CardPos']['x'], card['m_CardPos']['y'], card['m_CardRotation'])
                   for card in json.loads(file.read_text())['m_BoardCardsInfo']] for file in sorted(FOLDER.glob('World_*.json'))}
