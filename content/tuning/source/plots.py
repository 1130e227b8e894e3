"""Two pictures of the sixty days."""
import math
from statistics import median

from cities import NORMAL, tier
from days import DAYS, PEOPLE
from prices import fee

INK, PAPER, LINE = '#26335A', '#FBF3E4', '#E3D6BE'
COLOURS = {'careful': '#3FA468', 'average': '#3F8FC4', 'careless': '#E2533C'}
IN = [('levels', 'levels', '#3F8FC4', '#FFFFFF'), ('travel bonus', 'travel bonus', '#8CC4DF', INK), ('quests', 'quests and events', '#3FA468', '#FFFFFF'),
      ('daily reward', 'daily reward', '#A5D3A0', INK), ('gifts', 'souvenirs, landmarks, parcels', '#F7B63A', INK), ('store', 'store, films', '#8E79B5', '#FFFFFF')]
OUT = [('fees', 'games', INK, '#FFFFFF'), ('five cards', 'five cards', '#E2533C', '#FFFFFF'), ('helpers', 'jokers, undos, helpers', '#F0A08F', INK),
       ('wheel', 'wheel and skipped levels', '#C9BBD8', INK)]
PURSES = {'levels': 'levels', 'travel bonus': 'travel bonus', 'quests': 'quests', 'events': 'quests', 'daily reward': 'daily reward', 'landmarks': 'gifts',
          'souvenirs': 'gifts', 'parcels': 'gifts', 'vouchers': 'store', 'films': 'store',
          'fees': 'fees', 'five cards': 'five cards', 'jokers': 'helpers', 'undo': 'helpers', 'helpers': 'helpers'}


def words(x, y, text, size=15, colour=INK, anchor='start', face='Cabin', weight=400):
    return f'<text x="{x:.1f}" y="{y:.1f}" font-family="{face}" font-size="{size}" font-weight="{weight}" fill="{colour}" text-anchor="{anchor}">{text}</text>'


def sheet(path, width, height, title, under, parts):
    head = [f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">',
            f'<rect width="{width}" height="{height}" fill="{PAPER}"/>', words(36, 46, title, 26, face='League Spartan', weight=600), words(36, 70, under, 15, '#6B6F86')]
    path.write_text('\n'.join(head + parts + ['</svg>']) + '\n')


def money(value):
    return f'{value / 1000:.0f},000' if value >= 1000 else f'{value:.0f}'


def purse(lives, path):
    left, right, top, bottom, low, high = 100, 850, 92, 470, 300, 500000
    x = lambda day: left + (right - left) * day / DAYS
    y = lambda coins: bottom - (bottom - top) * math.log(max(low, coins) / low) / math.log(high / low)
    parts = []
    for value in (1000, 3000, 10000, 30000, 100000, 300000):
        parts += [f'<path d="M{left} {y(value):.1f}H{right}" stroke="{LINE}"/>', words(left - 10, y(value) + 5, money(value), 14, '#6B6F86', 'end')]
    for day in range(0, DAYS + 1, 10):
        parts.append(words(x(day), bottom + 24, f'day {day}' if day else 'start', 14, '#6B6F86', 'middle'))
    line = lambda values, first=0: ' '.join(f'{x(day + first):.1f},{y(value):.1f}' for day, value in enumerate(values))
    labels = []
    for kind, group in zip(PEOPLE, lives):
        by_day = [sorted(life['coins'][day] for life in group) for day in range(DAYS)]
        pick = lambda share: [20000] + [day[int(share * (len(day) - 1))] for day in by_day]
        low_line, high_line = pick(0.1), pick(0.9)
        band = line(high_line) + ' ' + ' '.join(line(low_line).split()[::-1])
        colour = COLOURS[kind.name]
        parts.append(f'<polygon points="{band}" fill="{colour}" fill-opacity="0.16"/>')
        middle = [20000] + [median(day) for day in by_day]
        labels.append((middle, colour, kind.name))
    price = [fee('1.1')] + [median(fee(tier(min(18, (life['path'][day] - 1) // NORMAL + 1), (life['path'][day] - 1) % NORMAL + 1)) for life in lives[1]) for day in range(DAYS)]
    parts.append(f'<polyline points="{line(price)}" fill="none" stroke="{INK}" stroke-width="1.5" stroke-dasharray="2 5" stroke-linecap="round"/>')
    parts.append(words(right + 12, y(price[-1]) + 5, 'price of a game', 14, '#6B6F86'))
    for middle, colour, name in labels:
        parts.append(f'<polyline points="{line(middle)}" fill="none" stroke="{colour}" stroke-width="3.5" stroke-linejoin="round"/>')
        parts.append(words(right + 12, y(sum(middle[-7:]) / 7) + 5, name, 17, colour, weight=700))
    sheet(path, 980, 516, 'What is in the purse', 'Coins at the end of each day, for three people. Line: the middle one of 48; band: eight of ten.', parts)


def flow(lives, path):
    left, top, parts, books = 130, 104, [], []
    for group in lives:
        book = {}
        for life in group:
            for why, amount in life['book'].items():
                where = PURSES.get(why) or ('gifts' if amount > 0 else 'wheel')
                book[where] = book.get(where, 0) + amount / len(group) / DAYS / 1000
        books.append(book)
    side = lambda book, sources: sum(abs(book.get(name, 0)) for name, *_ in sources)
    scale = 755 / max(side(book, sources) for book in books for sources in (IN, OUT))
    for row, (kind, group, book) in enumerate(zip(PEOPLE, lives, books)):
        y = top + row * 112
        games = sum(life['plays'] for life in group) / len(group) / DAYS
        parts += [words(36, y + 32, kind.name, 18, COLOURS[kind.name], weight=700), words(36, y + 52, f'{games:.0f} games', 14, '#6B6F86')]
        for up, sources in ((0, IN), (1, OUT)):
            x = left
            for name, _, colour, over in sources:
                wide = abs(book.get(name, 0)) * scale
                parts.append(f'<rect x="{x:.1f}" y="{y + up * 40}" width="{max(0, wide - 1.5):.1f}" height="36" fill="{colour}"/>')
                if wide > 34:
                    parts.append(words(x + wide / 2, y + up * 40 + 23, f'{abs(book[name]):.1f}', 14, over, 'middle'))
                x += wide
            parts.append(words(x + 8, y + up * 40 + 23, f'{"out" if up else "in"} {side(book, sources):.1f}', 15, weight=700))
    y = top + 3 * 112 + 14
    for row, (title, sources) in enumerate((('in', IN), ('out', OUT))):
        parts.append(words(36, y + row * 28, title, 15, weight=700))
        for x, (_, label, colour, _) in zip((left, 224, 352, 528, 652, 880), sources):
            parts += [f'<rect x="{x}" y="{y + row * 28 - 12}" width="14" height="14" fill="{colour}"/>', words(x + 20, y + row * 28, label, 14)]
    sheet(path, 980, 516, 'Where a day’s coins come from, and where they go', 'Thousands of coins on an average day of the sixty.', parts)


def draw(lives, folder):
    purse(lives, folder / 'purse.svg')
    flow(lives, folder / 'day.svg')
