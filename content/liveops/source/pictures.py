"""The pictures that the live-operations service delivers, put together from the game's own art.

python3 pictures.py    writes them into ../files
"""
import re
from pathlib import Path

HERE = Path(__file__).resolve().parent
ART = HERE.parents[1] / 'art'
SHADOW, CORAL, BLUE, CREAM, WHITE, EDGE = '#1A2038', '#E2533C', '#3F8FC4', '#FBEBD0', '#FFFCF5', '#D3B27E'


class Picture:
    def __init__(self, width, height):
        self.width, self.height, self.parts = width, height, []

    def draw(self, svg):
        self.parts.append(svg)
        return self

    def rect(self, x, y, width, height, radius, fill, more=''):
        return self.draw(f'<rect x="{x:g}" y="{y:g}" width="{width:g}" height="{height:g}" rx="{radius}" fill="{fill}"{more}/>')

    def shadow(self, x, y, width, height, radius, depth):
        for step in range(1, 6):
            self.rect(x + .35 * depth * step / 5, y + depth * step / 5, width, height, radius, SHADOW, ' opacity=".07"')
        return self

    def put(self, name, x, y, scale=1, turn=0):
        """A picture of content/art with its middle there. The scale is one number, or two as a text."""
        head, body = (ART / f'{name}.svg').read_text().split('>', 1)
        width, height = (float(re.search(f' {side}="([\\d.]+)"', head)[1]) for side in ('width', 'height'))
        body = re.sub(r'( id="|url\(#)', f'\\1p{len(self.parts)}', body.rsplit('</svg>', 1)[0])
        return self.draw(f'<g transform="translate({x:g} {y:g}) rotate({turn}) scale({scale}) translate({-width / 2:g} {-height / 2:g})">{body}</g>')

    def write(self, name):
        head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{self.width}" height="{self.height}" viewBox="0 0 {self.width} {self.height}">'
        (HERE.parent / 'files' / f'{name}.svg').write_text('\n'.join([head, *self.parts, '</svg>\n']))


def air_mail():
    """A card with a striped edge. Its right half stays free for the words."""
    left, top, width, height, band = 12, 10, 736, 400, 12
    card = Picture(760, 430).shadow(left, top, width, height, 12, 12).rect(left, top, width, height, 12, WHITE)
    for n, x in enumerate(range(left + 18, left + width - 40, 48)):
        for y in (top, top + height - band):
            card.draw(f'<path d="M{x + band} {y}h24l-{band} {band}h-24z" fill="{(CORAL, BLUE)[n % 2]}"/>')
    for n, y in enumerate(range(top + 20, top + height - 40, 46)):
        for x in (left, left + width - band):
            card.draw(f'<path d="M{x} {y + band}l{band} -{band}v24l-{band} {band}z" fill="{(BLUE, CORAL)[n % 2]}"/>')
    card.rect(left + band, top + band, width - 2 * band, height - 2 * band, 4, CREAM)
    return card.draw(f'<path d="M400 130H664" stroke="{EDGE}" stroke-width="2" stroke-dasharray="8 6" stroke-linecap="round"/>')


def sky(picture, x, y, width, height, colour, felt):
    """A small stage: pale sky over a strip of felt."""
    floor = height // 5
    return (picture.rect(x, y, width, height, 10, colour).rect(x, y + height - floor, width, floor, 10, felt)
            .rect(x, y + height - floor, width, floor / 2, 0, felt).rect(x, y + height - floor - 3, width, 4, 0, EDGE))


def letter(colour):
    return sky(air_mail().shadow(52, 52, 284, 316, 14, 4).rect(52, 52, 284, 316, 14, WHITE), 60, 60, 268, 300, colour, '#23696C')


def tile(colour, felt):
    return sky(Picture(200, 96), 0, 0, 200, 96, colour, felt).put('ui/cloud_2', 34, 24, .36).put('ui/cloud_3', 172, 18, .32)


def main():
    for city in ('paris', 'rio', 'london', 'sydney'):
        air_mail().put(f'cities/{city}/card', 198, 168, 1.04, -5).put(f'cities/{city}/stamp', 300, 318, .9, 12).write(f'postcard_{city}')
    captain = letter('#BFE0DF').put('ui/cloud_2', 112, 112, .7).put('ui/cloud_3', 284, 150, .6).put('ui/login_captain', 204, 228)
    captain.parts[-1] = re.sub(r'(?<=[ V])2(89|90\.8|92)(?=[AHV])', lambda end: f'{float(end[0]) - 228:g}', captain.parts[-1])    # a shorter stick
    captain.write('letter_captain')
    streak = letter('#FFE2B4').put('ui/cloud_2', 268, 106, .7)
    for name, x, y, scale, turn in (('done', 124, 160, .95, -10), ('done', 262, 190, .95, 9), ('today', 192, 244, 1.35, -2)):
        streak.put(f'economy/daily_day_{name}', x, y, scale, turn)
    streak.put('ui/star_on', 192, 258, 1.15, -2).write('letter_streak')

    (tile('#BFE0DF', '#23696C').put('economy/wheel_stand', 100, 68, .17).put('economy/wheel_disc', 100, 44, .19, 10)
     .put('economy/wheel_frame', 100.5, 45, .19).put('economy/wheel_hub', 100, 44, .22).put('economy/reward_free_spin', 158, 68, .55, 8)
     .put('economy/coins_1', 42, 72, .5).write('tile_prize_wheel'))
    (tile('#FFE2B4', '#255B86').put('ui/journal_book', 100, 52, .145).put('cities/paris/souvenir_1', 70, 50, .4, -6)
     .put('cities/rio/stamp', 130, 50, .4, 8).write('tile_passport'))
    tile('#C9DBCC', '#6B3945').put('ui/login_luggage', 84, 60, .44).put('economy/reward_more_time', 152, 60, .66, 10).write('tile_suitcase')
    tile('#F5C2C0', '#3C4868').put('economy/token_bell', 68, 56, .8, -12).put('economy/reward_opera_glasses', 130, 56, .8, 6).write('tile_orchestra')
    (tile('#BFE0DF', '#2F8A55').put('economy/goal_collect', 70, 56, .9).put('economy/reward_more_cards', 132, 58, .7, 8)
     .put('economy/token_butterfly', 104, 20, .4, 18).write('tile_picnic'))
    tile('#C7CBE6', '#4A3F78').put('economy/reward_frame', 70, 50, .8, -5).put('economy/reward_twin_stars', 134, 56, .75).write('tile_museum')

    Picture(60, 60).put('economy/token_stamp', 30, 30, .92).write('icon_postcard')
    Picture(60, 60).put('economy/daily_day_today', 30.5, 31, .5).put('ui/star_on', 30, 35, .42).write('icon_streak')

    Picture(52, 56).put('ui/button_close', 26, 28).write('button_close')
    Picture(224, 56).put('ui/button_green', 113, 31, '1.16 .92').write('button_green')
    (Picture(196, 52).shadow(6, 8, 184, 36, 9, 4).rect(6, 8, 184, 36, 9, WHITE).put('icons/mail', 28, 26, .4)
     .put('icons/clock', 168, 26, .4).write('timer'))


if __name__ == '__main__':
    main()
