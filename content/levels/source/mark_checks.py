"""The rules for obstacles, gold cards and the cards of a task: they follow the plan, and no order of play shuts a board for good."""
from collections import Counter

from cards import before, covers, push, reach, touch
from checks import where

WAITING = 'Baggage', 'Passport', 'Vine'         # no tap helps
OPENERS = 'Stamp', 'Flower'


def _having(cards, kind):
    return [i for i, card in enumerate(cards) if card.obstacle == kind]


def _planned(cards, level):
    found = Counter(card.obstacle for card in cards if card.obstacle != 'None')
    if found != level.obstacles:
        yield f'has {dict(found) or "no obstacles"}, the plan says {level.obstacles or "none"}'
    heavy = sum(count for kind, count in found.items() if kind not in OPENERS)
    if heavy * 4 > len(cards):
        yield f'{heavy} obstacles on {len(cards)} cards, at most one in four'
    above = covers(cards)
    if level.lesson and all(above[i] for i in _having(cards, level.lesson)):
        yield f'no {level.lesson} is free at the start, where its lesson looks for it'
    if found['Box']:
        big = sum(card.big for card in cards)
        most = -(-found['Box'] // 3) if level.is_strong('Box') else 0
        if big > most:
            yield f'{big} of {found["Box"]} boxes are big, wanted at most {most}'
    playable = sum(not others and card.obstacle not in WAITING for card, others in zip(cards, above))
    if playable < 3:
        yield f'only {playable} cards can be played at the start, wanted 3'
    for i, card in enumerate(cards):
        if card.obstacle != 'None' and card.face_up and above[i]:
            yield f'{where(i, card)}: an obstacle on a covered card that shows its face'


def _gold(cards, level, first):
    gold = [i for i, card in enumerate(cards) if card.gold]
    if len(gold) not in ((2, 3, 4) if level.golden else (0,)):
        yield f'{len(gold)} gold cards, the plan says {"2 to 4" if level.golden else "none"}'
    for i in gold:
        if cards[i].obstacle != 'None':
            yield f'{where(i, cards[i])}: gold under an obstacle'
        if not first[i] or sum(i in others and not card.gold for card, others in zip(cards, first)) > 3:
            yield f'{where(i, cards[i])}: gold comes free last, so it lies under others and on three at most'


def _big_boxes(cards):
    for i, box in enumerate(cards):
        for j, other in enumerate(cards):
            if box.big and push(box, other)[0] <= 0:
                if touch(box, other) and other.layer >= box.layer:
                    yield f'{where(i, box)}: its big box reaches under {where(j, other)}; lay the box later'
                elif abs(reach(box, other)) < 0.0002:
                    yield f'{where(i, box)}: its big box barely reaches {where(j, other)}'


def _openers(cards, first):
    """What is played too early is lost, so whatever covers a passport or vine must cover its openers too."""
    stamps = Counter(cards[i].colour for i in _having(cards, 'Stamp'))
    colours = Counter({cards[i].colour for i in _having(cards, 'Passport')})
    if stamps != colours:
        yield f'stamps {list(stamps.elements())} for passports {list(colours)}: each colour wants one'
    for i, card in enumerate(cards):
        if card.obstacle in ('Passport', 'Vine'):
            openers = _openers_of(card, cards)
            early = [j for j in openers if not first[i] <= first[j]]
            if early and len(openers) - len(early) < _needed(card):
                yield f'{where(i, card)}: the {card.obstacle} may still be covered when cards {early} are played'
            if buried := [j for j in openers if i in first[j]]:
                yield f'{where(i, card)}: the {card.obstacle} lies over what opens it, cards {buried}'


def _openers_of(card, cards):
    return _having(cards, 'Flower') if card.obstacle == 'Vine' else [j for j in _having(cards, 'Stamp') if cards[j].colour == card.colour]


def _needed(card):
    return card.record.get('m_NumFlower', 1)


def _stuck(cards, first):
    """Takes away what can go until nothing can: passports and vines may wait for each other in a circle."""
    def can_go(i):
        waits = cards[i].obstacle in ('Passport', 'Vine')
        return first[i] <= gone and (not waits or len(gone.intersection(_openers_of(cards[i], cards))) >= _needed(cards[i]))

    gone = set()
    while going := [i for i in range(len(cards)) if i not in gone and can_go(i)]:
        gone.update(going)
    if len(gone) < len(cards):
        yield f'cards {sorted(set(range(len(cards))) - gone)} can never leave'


def _task(cards, level):
    if level.named_cards and not all(any((card.suit, card.rank) == named for card in cards) for named in level.named_cards):
        yield f'has no place for {level.named_cards}, which its task names: one right under the other, on plain cards'


def marks(cards, level):
    """Complaints about what lies on the cards of a level."""
    first = before(cards)
    return [*_planned(cards, level), *_gold(cards, level, first), *_big_boxes(cards), *_openers(cards, first), *_stuck(cards, first),
            *_task(cards, level)]
