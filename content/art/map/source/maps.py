"""Draws what the map and the landmark of each city need besides its houses, trees and sights: python3 maps.py"""
import json
import random
import re
from pathlib import Path

import sets
from paper import *
from skies import HEIGHT, WIDTH, domes, hills, isles, peaks, roofs, sky, towers

CITIES = Path(__file__).resolve().parents[2] / 'cities'
STONE, SAND = '#EBD5A8', '#FBEBC4'

# far and near land; ground, leaves, flowers; water, its bank, and the stone of the bridges or None for the sea
LOOKS = {
    'paris': (hills, roofs, '#B4D49E', '#4E9E6C', '#F08A8A', '#5CA7C8', STONE, '#E6CDA2'),
    'rio': (peaks, isles, '#A9D48C', '#35A06A', '#F7B63A', '#3FB2CC', SAND, None),
    'london': (towers, roofs, '#ABD09A', '#4A9068', '#E2533C', '#6C9FB4', '#D5CBB8', '#8FA6BC'),
    'sydney': (hills, isles, '#B3D697', '#5A9E6A', '#B48AD8', '#3F9ED0', SAND, None),
    'hongkong': (peaks, towers, '#B6D0A2', '#3F8F6C', '#E87AA4', '#4FA3A8', '#CFC8BC', None),
    'newyork': (towers, towers, '#C0CC95', '#C98A3C', '#E2533C', '#5E92B4', '#C9C2B6', '#B98468'),
    'hawaii': (peaks, isles, '#9FD490', '#2F9A6B', '#F0607A', '#2FB4C4', SAND, None),
    'cairo': (hills, domes, '#F3D9A4', '#8AA45A', '#F08A4C', '#3FA0A8', '#A9C47C', '#E2B878'),
    'athen': (peaks, hills, '#D2D3A0', '#7C9A6A', '#D8508C', None, None, None),
    'india': (hills, domes, '#E8C190', '#4E9460', '#F79A2A', '#62BCC4', '#FFF6EA', '#C9705A'),
    'russia': (domes, roofs, '#EAF1F4', '#9DBCC4', '#D8404A', '#B4D8EA', '#FFFFFF', '#B9564E'),
    'germany': (hills, roofs, '#A6CF90', '#3F8358', '#FFF3D6', '#5C9CB4', '#D5CBB8', '#C4745A'),
    'spain': (peaks, roofs, '#E6D2A8', '#6A9A58', '#F08A2C', '#3F9ED0', SAND, None),
    'bangkok': (towers, domes, '#B4CF8C', '#3F9A5C', '#F49AC0', '#6CB0A0', '#D8B884', '#E8B84C'),
    'nassau': (isles, isles, '#F3DFB4', '#3FA878', '#F0707A', '#38C4CC', '#FFE4DA', None),
    'quebec': (peaks, hills, '#C7CF97', '#C8603C', '#F7B63A', '#5A8CB8', '#B8B4A8', None),
    'tokyo': (peaks, towers, '#D4DDB4', '#E89AB0', '#FFFCF5', '#6CA4C4', '#D8D2CC', '#D8503F'),
    'sanfrancisco': (hills, hills, '#CDD3A2', '#4A8468', '#F7922A', '#4A94A8', '#D8C8A8', None),
}
TROPICS = {'rio', 'hawaii', 'cairo', 'india', 'bangkok', 'nassau', 'spain'}


def standing(folder, index, name, x, y, scale):
    """One of the city's own pictures, with its foot there."""
    content = re.sub(r'</?svg[^>]*>', '', (folder / f'{name}.svg').read_text()).strip()
    content = re.sub(r'(id="|url\(#)', rf'\g<1>{name}_{round(x)}_', content)
    return moved(content, x - index[name]['anchor'][0] * scale, y - index[name]['anchor'][1] * scale, scale)


def stage(folder, index, ground, leaf, flower):
    """1024 x 768, the land of the landmark's map: the great sight at the left, and room for the levels at the right."""
    put = lambda *where: standing(folder, index, *where)
    land = lambda y, phase, colour: sheet(swinging(1024, y, 768, 12, 130, phase), colour, (0, -4))
    scale = min(400 / index['sight_1']['w'], 400 / index['sight_1']['h'])
    houses = ''.join(put(f'house_{i % 3 + 1}', x, 446, .62) for i, x in enumerate((30, 88, 146, 330, 388, 880, 938, 996)))
    return (land(420, 1, light(ground, .2)) + houses + land(450, 3, ground) + put('tree_2', 985, 500, 1) + put('tree_1', 930, 490, .8)
            + land(520, 5, dark(ground, .05)) + moved(sets.square(light(ground, .5)), 8, 506, 2) + put('sight_1', 208, 556, scale)
            + land(650, 2, dark(ground, .11)) + sets.shrub(34, 596, 1.5, leaf) + sets.shrub(1000, 640, 1.7, leaf)
            + ''.join(moved(sets.flowers(leaf, flower), x, y) for x, y in ((330, 600), (90, 580), (900, 700), (420, 716), (660, 730))))


def draw(city, colours):
    far, near, ground, leaf, flower, water, bank, stone = LOOKS[city]
    folder = CITIES / city
    index = json.loads((folder / 'index.json').read_text())

    def save(name, w, h, anchor, about, content):
        (folder / f'{name}.svg').write_text(
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="0 0 {w} {h}">\n{content}\n</svg>\n')
        index[name] = {'w': w, 'h': h, 'anchor': anchor, 'about': about}

    for name in ('sky', 'sky_night'):
        save(name, WIDTH, HEIGHT, [512, 0], 'behind the map', sky(random.Random(city), colours['skyTop'], colours['skyLow'], far, near, name != 'sky'))
    if stone:
        save('water', 256, 512, [128, 0], 'river; joins itself downwards', sets.river(random.Random(city), water, bank))
        save('water_bridge', 320, 80, [160, 0], 'arches that hang below the near edge of the road', sets.bridge(stone))
    elif water:
        save('water', 1280, 320, [0, 0], 'sea; joins itself downwards', sets.sea(random.Random(city), water, bank))
    save('hill', 480, 130, [240, 124], 'far from the road', sets.hill(dark(ground, .04), leaf))
    save('square', 200, 48, [100, 22], 'under a sight', sets.square(mix(ground, '#FBEBD0', .6)))
    save('bush_1', 58, 36, [28, 31], 'bush', sets.bush(light(leaf, .12), flower))
    save('bush_2', 50, 30, [25, 27], 'flowers', sets.flowers(leaf, flower))
    save('foreground', 190, 170, [0, 170], 'for a lower corner of the map', sets.foreground(leaf, flower, city in TROPICS))
    save('stage', 1024, 768, [512, 384], "the land of the landmark's map", stage(folder, index, ground, leaf, flower))
    lines = (f' {json.dumps(name)}: {json.dumps(index[name], ensure_ascii=False)}' for name in sorted(index))
    (folder / 'index.json').write_text('{\n' + ',\n'.join(lines) + '\n}\n')


if __name__ == '__main__':
    for item in json.loads((CITIES / 'colors.json').read_text()).items():
        draw(*item)
