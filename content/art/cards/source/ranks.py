"""Draws the ranks of the cards as shapes, because pictures cannot hold letters:  python3 ranks.py   (needs python3-fonttools)

Each is anchored where its line of text begins, so that all lie at the same place of a card."""
import json, math, os, re

from fontTools.misc.transform import Scale
from fontTools.pens.boundsPen import BoundsPen
from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

FOLDER = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
FONT = TTFont('/usr/share/fonts/opentype/league-spartan/LeagueSpartan-ExtraBold.otf')
SIZE = 38
COLOURS = {'dark': '#26335A', 'red': '#D2432F', 'white': '#FFFCF5'}
RANKS = ['a', *map(str, range(2, 11)), 'j', 'q', 'k']
FIGURES_OF_TEN = [-2.4, 10.6]  # closer together than the font has them
MARKED = ('6', '9')  # a bar below tells them apart on a turned card
MARKED_SCALE, MARKED_LIFT = 0.88, 3
BAR = [(1, -0.4), (17.4, -0.4), (17.4, 3), (1, 3)]


def outline(rank):
    """The path, and its extent, with y downwards from the line."""
    glyphs, letters = FONT.getGlyphSet(), FONT.getBestCmap()
    path, bounds = SVGPathPen(glyphs, lambda v: f'{v:.2f}'.rstrip('0').rstrip('.')), BoundsPen(glyphs)
    scale = SIZE / FONT['head'].unitsPerEm * (MARKED_SCALE if rank in MARKED else 1)
    lift = MARKED_LIFT if rank in MARKED else 0
    for letter, x in zip(rank.upper(), FIGURES_OF_TEN if rank == '10' else [0]):
        for pen in path, bounds:
            glyphs[letters[ord(letter)]].draw(TransformPen(pen, Scale(scale, -scale).translate(x / scale, lift / scale)))
    if rank in MARKED:
        for pen in path, bounds:
            pen.moveTo(BAR[0])
            for corner in BAR[1:]:
                pen.lineTo(corner)
            pen.closePath()
    return path.getCommands(), bounds.bounds


def main():
    facts = {}
    for rank in RANKS:
        path, (left, top, right, bottom) = outline(rank)
        x, y = math.floor(left - 1), math.floor(top - 1)
        width, height = math.ceil(right + 1) - x, math.ceil(bottom + 1) - y
        for name, colour in COLOURS.items():
            open(f'{FOLDER}/rank_{rank}_{name}.svg', 'w').write(
                f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">\n'
                f'<path d="{path}" transform="translate({-x} {-y})" fill="{colour}"/>\n</svg>\n')
            facts[f'rank_{rank}_{name}'] = {'w': width, 'h': height, 'anchor': [-x, -y]}
    lines = [line for line in open(f'{FOLDER}/index.json').read().splitlines()[1:-1] if not re.match(r' "rank_', line)]
    lines += [f' "{name}": {json.dumps(fact)}' for name, fact in facts.items()]
    body = ',\n'.join(sorted(line.rstrip(',') for line in lines))
    open(f'{FOLDER}/index.json', 'w').write('{\n' + body + '\n}\n')


main()
