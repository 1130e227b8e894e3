"""Pictures of layouts, put together from the game's own cards and obstacles and drawn by rsvg-convert.

A board is shown as the player meets it after the deal. The dotted frame is the ground that cards may lie on. Obstacles that
are still covered show as small pictures on top.
"""
import json
import random
import re
import subprocess
from functools import cache
from pathlib import Path

from cards import BOTTOM, LEFT, RIGHT, TOP, best_seen, covers

ART = Path(__file__).resolve().parents[2] / 'art'
RANKS = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K']
SUITS = ['spade', 'heart', 'club', 'diamond']
WIDE, HIGH = 980, 340
PAPER, INK, RED = '#FBEBD0', '#26335A', '#D2432F'
OBSTACLES = dict(Cloud='cloud', Windy='wind', Storm='storm', Color='colour_lock', Suit='suit_lock', ChangingSuit='flap_lock',
                 Calendar='calendar', Clock='bomb_3', Flower='flower', Vine='vine_trellis', Oil='snowman', Spotlight='spotlight')


@cache
def _index(folder, file):
    return json.loads((ART / folder / file).read_text())


def _definition(folder, name):
    """A picture as a group to be used by name, its anchor at 0,0; its own numbers for gradients stay apart."""
    body = re.search(r'<svg[^>]*>(.*)</svg>', (ART / folder / (name + '.svg')).read_text(), re.S)[1]
    x, y = _index(folder, 'places.json').get(name, {}).get('at', (0, 0))
    left, top = _index(folder, 'index.json')[name]['anchor']
    body = re.sub(r'(id="|url\(#|href="#)', lambda found: found[1] + name + '_', body)
    return f'<g id="{folder}.{name}" transform="translate({x - left:g} {y - top:g})">{body}</g>'


def _use(name, folder='cards'):
    return f'<use xlink:href="#{folder}.{name}"/>'


def _text(x, y, text, size, colour, anchor='start', font='League Spartan', weight=800):
    text = text.replace('&', '&amp;').replace('<', '&lt;')
    return f'<text x="{x:g}" y="{y:g}" font-family="{font}" font-weight="{weight}" font-size="{size}" fill="{colour}" text-anchor="{anchor}">{text}</text>'


def _at(x, y, body, turn=0.0, scale=1.0):
    left, down = WIDE / 2 + x * 100, HIGH / 2 - (y - (TOP + BOTTOM) / 2) * 100
    return f'<g transform="translate({left:.1f} {down:.1f}) rotate({-turn:.1f}) scale({scale})">{body}</g>'


def _face(card, dice):
    rank, suit = dice.choice(RANKS), dice.choice(SUITS)
    colour, name = (RED, 'red') if suit in ('heart', 'diamond') else (INK, 'dark')
    figure = _use(f'court_{rank.lower()}_{name}' if rank in 'JQK' else 'suit_' + suit) if card.obstacle == 'None' else ''
    return _use('card_face_gold' if card.gold else 'card_face') + _text(-30.4, -17.5, rank, 38, colour) + _use(f'suit_{suit}_small') + figure


def _obstacle(card):
    record = card.record
    name = OBSTACLES.get(card.obstacle) or {
        'Box': 'box_big' if card.big else 'box_small', 'Baggage': f'luggage_{record.get("m_NumBaggage")}',
        'Passport': f'passport_{card.colour.lower()}', 'Stamp': f'stamp_{card.colour.lower()}',
        'Cycling': 'count_up' if record.get('m_Ascending') else 'count_down',
        'Flipping': 'turn_back' if record.get('m_StartingBackSided') else 'turn_front'}[card.obstacle]
    strands = [f'vine_strand_{n}' for n in range(record.get('m_NumFlower', 0), 0, -1)]
    return ''.join(_use(part, 'board') for part in [name, *strands])


def _board(cards, seed, numbers):
    dice = random.Random(seed)
    above = covers(cards)
    frame = f'<rect width="{(RIGHT - LEFT) * 100:g}" height="{(TOP - BOTTOM) * 100:g}" fill="none" stroke="#FFD98C" stroke-dasharray="3 7" opacity=".6"/>'
    out, notes = f'<rect width="{WIDE}" height="{HIGH}" fill="#23696C"/>' + _at(LEFT, TOP, frame), ''
    for i in sorted(range(len(cards)), key=lambda i: (cards[i].layer, i)):
        card, covered, marked = cards[i], bool(above[i]), cards[i].obstacle != 'None'
        if covered and not card.face_up:
            body = _use('card_back_gold' if card.gold else 'card_back_covered')
        else:
            body = _face(card, dice) + (_use('card_shade') if covered else _obstacle(card) if marked else '')
        out += _at(card.x, card.y, body, card.turn)
        if numbers or marked and covered:
            x, y = best_seen(card, [cards[j] for j in above[i]])
            if marked and covered:
                notes += _at(x, y, '<circle r="50" fill="#FFF" stroke="#D2432F" stroke-width="7"/>' + _obstacle(card), scale=0.5)
            if numbers:
                tag = '<rect x="-12" y="-10" width="24" height="18" rx="4" fill="#FFD23F"/>' + _text(0, 4, str(i), 16, INK, 'middle')
                notes += _at(x, y + 0.3 * marked, tag)
    return out + notes


def sheet(path, boards, columns, width, numbers=False):
    """Several boards on one page. boards: (heading, small print, cards, whether something is wrong with it)."""
    cell = (width - 8 * (columns + 1)) / columns
    high = HIGH * cell / WIDE
    out = f'<rect width="100%" height="100%" fill="{PAPER}"/>'
    for i, (heading, small, cards, is_wrong) in enumerate(boards):
        x, y = 8 + i % columns * (cell + 8), 8 + i // columns * (high + 24)
        out += f'<svg x="{x:.1f}" y="{y:.1f}" width="{cell:.1f}" height="{high:.1f}" viewBox="0 0 {WIDE} {HIGH}">{_board(cards, i, numbers)}</svg>'
        out += _text(x + 2, y + high + 15, heading, 14, RED if is_wrong else INK)
        out += _text(x + cell - 2, y + high + 15, small, 12, '#7A5A3C', 'end', 'Cabin', 600)
    used = sorted(set(re.findall(r'href="#(\w+)\.(\w+)"', out)))
    height = 8 + -(-len(boards) // columns) * (high + 24)
    page = (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{width}" height="{height:.0f}">'
            f'<defs>{"".join(_definition(*picture) for picture in used)}</defs>{out}</svg>')
    path.parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(['rsvg-convert', '--unlimited', '-o', path], input=page.encode(), check=True)
