"""Draws the portraits that a new profile can choose from, and their index. Run it from anywhere."""
import json
from pathlib import Path

FOLDER = Path(__file__).resolve().parent.parent
INK, CORAL, GOLD, CREAM, GREEN, BLUE, PLUM = '#3C4C7C', '#E2533C', '#F7B63A', '#FFF3D6', '#3FA468', '#3F8FC4', '#8A5A9E'
FAIR, TAN, BROWN, DARK = '#F6CDAA', '#EDB48C', '#C58656', '#8E5B3C'
BLACK, CHESTNUT, GINGER, BLOND, GREY = '#342E48', '#6E4430', '#D0692F', '#EDC566', '#DAD9DE'

FRINGE = 'M29 47c-3-32 41-32 38 0-3-3-5-8-6-12-7 4-18 5-26 3-1 4-3 7-6 9z'
BEHIND = {  # hair behind the head
    'long': 'M26 46c0-33 44-33 44 0l3 30H23z',
    'bob': 'M25 46c0-32 46-32 46 0 2 10 0 17-6 18H31c-6-1-8-8-6-18z',
    'curls': 'M26 54a9 9 0 0 1-3-17 10 10 0 0 1 10-15 11 11 0 0 1 15-6 11 11 0 0 1 15 6 10 10 0 0 1 10 15 9 9 0 0 1-3 17z',
    'bun': 'M38 19a10 10 0 0 1 20 0 10 10 0 0 1-20 0z',
    'plaits': 'M26 42h9l-1 32-5 6-5-6zm35 0h9l2 32-5 6-5-6z',
    'short': '',
}
HATS = {
    'beret': 'M25 33c-2-17 40-24 47-5 0 5-5 6-9 6-10-3-22-2-30 3-4 0-8-1-8-4zm21-21h3v7h-3z',
    'cap': 'M29 37c-1-26 39-26 38-4l12 3c0 2-2 3-4 3z',
    'sun': 'M14 37c4-4 12-6 18-6 0-20 32-20 32 0 6 0 14 2 18 6-16 5-52 5-68 0z',
    'bobble': 'M28 39c-1-28 41-28 40 0zm14-26a6 6 0 0 1 12 0 6 6 0 0 1-12 0z',
}
BEARD = 'M30 48c4 5 8 5 18 4 10 1 14 1 18-4 2 28-38 28-36 0z'
MOUSTACHE = 'M48 52c4-4 8 1 12 0-2 5-9 5-12 2-3 3-10 3-12-2 4 1 8-4 12 0z'

# sky, coat, skin, colour and cut of the hair, and what else there is
TRAVELLERS = [
    ('#F9D9A0', BLUE, FAIR, CHESTNUT, 'bob', {'beret': CORAL}),
    ('#A9D8DA', GOLD, DARK, BLACK, 'curls', {}),
    ('#CFE3B4', INK, TAN, GINGER, 'short', {'beard': GINGER, 'bobble': BLUE}),
    ('#F5C2B8', GREEN, BROWN, BLACK, 'long', {}),
    ('#C9CDEB', CORAL, FAIR, GREY, 'bun', {'glasses': INK}),
    ('#F9D9A0', GREEN, BROWN, BLACK, 'short', {'cap': CORAL}),
    ('#A9D8DA', PLUM, FAIR, GINGER, 'plaits', {}),
    ('#F5C2B8', INK, DARK, GREY, 'short', {'moustache': GREY, 'glasses': GOLD}),
    ('#BFDDF2', CORAL, TAN, BLOND, 'long', {'sun': CREAM}),
    ('#CFE3B4', BLUE, TAN, BLACK, 'bob', {'glasses': CORAL}),
    ('#C9CDEB', GOLD, BROWN, CHESTNUT, 'short', {'beard': CHESTNUT}),
    ('#F9D9A0', PLUM, DARK, BLACK, 'bun', {}),
]


def darker(colour):
    return '#' + ''.join(f'{int(int(colour[i:i + 2], 16) * 0.88):02X}' for i in (1, 3, 5))


def draw(sky, coat, skin, hair, cut, extras):
    folds = []

    def folded(path, colour):
        folds.append(f'<linearGradient id="g{len(folds)}" gradientUnits="userSpaceOnUse" x1="38" y1="0" x2="58" y2="0">'
                     f'<stop offset="48.5%" stop-color="{colour}"/><stop offset="51.5%" stop-color="{darker(colour)}"/></linearGradient>')
        return f'<path d="{path}" fill="url(#g{len(folds) - 1})"/>'

    def line(path, colour, width):
        return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-linecap="round"/>'

    parts = [folded('M0 0h96v96H0z', sky)]
    if BEHIND[cut]:
        parts.append(folded(BEHIND[cut], hair))
    parts += [folded('M10 96c0-36 76-36 76 0z', coat), f'<path d="M40 56h16v13c-3 7-13 7-16 0z" fill="{darker(skin)}"/>',
              folded('M30 46a18 19 0 0 1 36 0 18 19 0 0 1-36 0z', skin), folded(FRINGE, hair)]
    if 'beard' in extras:
        parts.append(folded(BEARD, extras['beard']))
    parts += ['<path d="M39 46a2 2 0 0 1 4 0 2 2 0 0 1-4 0zm14 0a2 2 0 0 1 4 0 2 2 0 0 1-4 0z" fill="#2B2740"/>',
              line('M43 56c3 3 7 3 10 0', CREAM if 'beard' in extras or skin == DARK else '#9C3B2C', 2)]
    if 'moustache' in extras:
        parts.append(folded(MOUSTACHE, extras['moustache']))
    if 'glasses' in extras:
        parts.append(line('M35.5 46a5.5 5.5 0 0 1 11 0 5.5 5.5 0 0 1-11 0zm14 0a5.5 5.5 0 0 1 11 0 5.5 5.5 0 0 1-11 0zm-3 0h3', extras['glasses'], 1.6))
    parts += [folded(HATS[hat], extras[hat]) for hat in HATS if hat in extras]
    return '\n'.join(['<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">',
                      f'<defs>{"".join(folds)}</defs>', *parts, '</svg>\n'])


index = []
for number, traveller in enumerate(TRAVELLERS, 1):
    (FOLDER / f'traveller_{number}.svg').write_text(draw(*traveller))
    index.append(f'  "traveller_{number}": ' + json.dumps({'w': 96, 'h': 96, 'anchor': [48, 48]}))
(FOLDER / 'index.json').write_text('{\n' + ',\n'.join(index) + '\n}\n')
