"""Pictures of layouts, put together from the game's own cards and drawn by rsvg-convert.

board() is one level as the player meets it after the deal; sheet() puts several of them on one page. The dotted frame is
the ground that cards may lie on.
"""
import json
import random
import re
import subprocess
from pathlib import Path

from cards import BOTTOM, LEFT, RIGHT, TOP, covers

ART = Path(__file__).resolve().parents[2] / 'art' / 'cards'
SIZES, PLACES = (json.loads((ART / name).read_text()) for name in ('index.json', 'places.json'))
RANKS = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K']
SUITS = ['spade', 'heart', 'club', 'diamond']
PARTS = ['card_face', 'card_back_covered', 'card_shade'] + ['suit_' + suit + small for suit in SUITS for small in ('', '_small')] + \
        [f'court_{who}_{colour}' for who in 'jqk' for colour in ('red', 'dark')]
WIDE, HIGH = 1024, 576
PAPER, INK, RED = '#FBEBD0', '#26335A', '#D2432F'


def _part(name):
    """A picture as a group to be used by name; its own numbers for gradients stay apart."""
    body = re.search(r'<svg[^>]*>(.*)</svg>', (ART / (name + '.svg')).read_text(), re.S)[1]
    return f'<g id="{name}">' + re.sub(r'(id="|url\(#)', lambda found: found[1] + name + '_', body) + '</g>'


def _use(name):
    """The picture with its anchor at its place on a card."""
    x, y = PLACES.get(name, {}).get('at', (0, 0))
    left, top = SIZES[name]['anchor']
    return f'<use xlink:href="#{name}" x="{x - left:g}" y="{y - top:g}"/>'


def _text(x, y, text, size, colour, anchor='start', font='League Spartan', weight=800):
    text = text.replace('&', '&amp;').replace('<', '&lt;')
    return f'<text x="{x:g}" y="{y:g}" font-family="{font}" font-weight="{weight}" font-size="{size}" fill="{colour}" text-anchor="{anchor}">{text}</text>'


def _face(rank, suit):
    colour, name = (RED, 'red') if suit in ('heart', 'diamond') else (INK, 'dark')
    figure = f'court_{rank.lower()}_{name}' if rank in 'JQK' else 'suit_' + suit
    return _use('card_face') + _text(-30.4, -17.5, rank, 38, colour) + _use(f'suit_{suit}_small') + _use(figure)


def board(cards, seed=1, numbers=False):
    """What is open shows a face, what is covered its back."""
    dice = random.Random(seed)
    above = covers(cards)
    frame = f'x="{512 + LEFT * 100:g}" y="{288 - TOP * 100:g}" width="{(RIGHT - LEFT) * 100:g}" height="{(TOP - BOTTOM) * 100:g}"'
    out = f'<rect width="{WIDE}" height="{HIGH}" fill="#23696C"/><rect {frame} fill="none" stroke="#FFD98C" stroke-dasharray="3 7" opacity=".6"/>'
    for i in sorted(range(len(cards)), key=lambda i: (cards[i].layer, i)):
        card, covered = cards[i], bool(above[i])
        if covered and not card.face_up:
            body = _use('card_back_covered')
        else:
            body = _face(dice.choice(RANKS), dice.choice(SUITS)) + (_use('card_shade') if covered else '')
        if numbers:
            body += f'<rect x="-16" y="-14" width="32" height="24" rx="5" fill="#FFD23F"/>' + _text(0, 4, str(i), 19, INK, 'middle')
        out += f'<g transform="translate({512 + card.x * 100:.1f} {288 - card.y * 100:.1f}) rotate({-card.turn:.1f})">{body}</g>'
    return out


def sheet(path, levels, columns, width, numbers=False):
    """Several levels on one page. levels: (heading, small print, cards)."""
    cell = (width - 12 * (columns + 1)) / columns
    step = HIGH * cell / WIDE + 42
    height = 8 + -(-len(levels) // columns) * step + 10
    out = f'<rect width="100%" height="100%" fill="{PAPER}"/>'
    for i, (heading, small, cards) in enumerate(levels):
        x, y = 12 + i % columns * (cell + 12), 8 + i // columns * step
        out += f'<svg x="{x:.1f}" y="{y:.1f}" width="{cell:.1f}" height="{step - 42:.1f}" viewBox="0 0 {WIDE} {HIGH}">{board(cards, i, numbers)}</svg>'
        out += _text(x + 2, y + step - 25, heading, 15, INK) + _text(x + 2, y + step - 9, small, 13, '#7A5A3C', font='Cabin', weight=600)
    page = (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{width}" height="{height:g}">'
            f'<defs>{"".join(map(_part, PARTS))}</defs>{out}</svg>')
    path.parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(['rsvg-convert', '--unlimited', '-o', path], input=page.encode(), check=True)
