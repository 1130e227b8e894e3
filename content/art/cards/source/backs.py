"""Draws the back of the house cards for each city, in the colour of its drape:  python3 backs.py"""
import json, os, re

CARDS = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
CITIES = os.path.join(CARDS, '..', 'cities')


def shapes(name):
    return re.search(r'<svg[^>]*>\n(.*)</svg>', open(f'{CARDS}/{name}.svg').read(), re.S)[1]


def main():
    facts = json.load(open(f'{CARDS}/index.json'))
    (x, y), (inner_x, inner_y) = facts['card_back_trim']['anchor'], facts['card_back_tint']['anchor']
    trim, tint = shapes('card_back_trim'), shapes('card_back_tint')
    for city, colours in json.load(open(f'{CITIES}/colors.json')).items():
        drape = [int(colours['drape'][i:i + 2], 16) / 255 for i in (1, 3, 5)]
        multiply = lambda m: '#' + ''.join(f'{round(int(m[0][i:i + 2], 16) * f):02X}' for i, f in zip((1, 3, 5), drape))
        inside = re.sub('#[0-9A-F]{6}', multiply, tint)
        open(f'{CITIES}/{city}/card_back.svg', 'w').write(
            '<svg xmlns="http://www.w3.org/2000/svg" width="82" height="112" viewBox="0 0 82 112">\n'
            f'<g transform="translate({x - inner_x} {y - inner_y})">\n{inside}</g>\n{trim}</svg>\n')
        fact = {**facts['card_back_trim'], 'about': 'back of the house pile'}
        lines = [line.rstrip(',') for line in open(f'{CITIES}/{city}/index.json').read().splitlines()[1:-1]]
        lines = [line for line in lines if not line.startswith(' "card_back"')] + [f' "card_back": {json.dumps(fact)}']
        open(f'{CITIES}/{city}/index.json', 'w').write('{\n' + ',\n'.join(sorted(lines)) + '\n}\n')


main()
