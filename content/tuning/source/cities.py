"""The eighteen cities in travelling order: their names in code, texts and art, and how hard each level should be."""

NORMAL, LANDMARK = 40, 15
ROWS = (5, 4, 3, 2, 1)                       # landmark levels row by row, from the ground up
SOUVENIRS = (10, 25, 45, 70, 95, 3 * NORMAL)  # stars that bring home each of the six

# name in code, selector, landmark title, passport, travel bonus (the ends of the text ids)
CITIES = [
    ('Paris', 'Paris', 'Paris', 'Paris', 'Paris'),
    ('Rio', 'Rio', 'Rio', 'Rio', 'Rio'),
    ('London', 'London', 'London', 'London', 'London'),
    ('Sydney', 'Sydney', 'Sydney', 'Sydney', 'Sydney'),
    ('HongKong', 'HongKong', 'HongKong', 'HongKong', 'HongKong'),
    ('NewYork', 'NewYork', 'NewYork', 'NewYork', 'NewYork'),
    ('Hawaii', 'Hawaii', 'Hawaii', 'Hawaii', 'Honolulu'),
    ('Cairo', 'Cairo', 'Cairo', 'Cairo', 'Cairo'),
    ('Athen', 'Athens', 'Greece', 'Greece', 'Athens'),
    ('India', 'Agra', 'India', 'India', 'Agra'),
    ('Russia', 'Moscow', 'Russia', 'Russia', 'Moscow'),
    ('Germany', 'Berlin', 'Germany', 'Germany', 'Berlin'),
    ('Spain', 'Barcelona', 'Spain', 'Spain', 'Barcelona'),
    ('Bangkok', 'Bangkok', 'Thailand', 'Thailand', 'Bangkok'),
    ('Nassau', 'Nassau', 'Carribean', 'Carribean', 'Nassau'),
    ('Quebec', 'Quebec', 'Quebec', 'Quebec', 'Quebec'),
    ('Tokyo', 'Tokyo', 'Tokyo', 'Tokyo', 'Tokyo'),
    ('SanFrancisco', 'SanFrancisco', 'SanFrancisco', 'SanFrancisco', 'SanFrancisco'),
]
NAMES = [city[0] for city in CITIES]


def tier(world, level, landmark=False):
    """The price group of a level: four of ten levels each on the road, then the lower and the upper landmark rows."""
    if landmark:
        return f'{world}.{5 if level <= ROWS[0] + ROWS[1] else 6}'
    return f'{world}.{(level - 1) // 10 + 1}'


TIERS = [f'{world}.{part}' for world in range(1, 19) for part in range(1, 7)]


def row(level):
    """The row of a landmark level, 0 on the ground to 4 at the top."""
    first = 1
    for i, length in enumerate(ROWS):
        if level < first + length:
            return i
        first += length
    raise ValueError(level)


WAVE = (74, 66, 58, 48)                      # three steps up, then it lets go
BENDS = {14: 56, 39: 76, 40: 52}             # a first summit that is not steep yet; a breath, and a fine last evening
LESSONS = {(2, 13): 70, (2, 18): 70}         # the first challenge and the first gold cards are kind


def clear_rate(world, level, landmark=False):
    """How often in 100 games a sensible player clears the level without help. Layouts aim for the same curve."""
    if landmark:
        return (66, 61, 56, 51, 46)[row(level)] + (4 if level in (1, 6, 10) else 0)
    if level <= 10:
        first = 90 - (world - 2) * 10 / 16   # the further the journey, the less a city has to explain
        return (95, 94, 93, 91, 90, 88, 86, 84, 82, 80)[level - 1] if world == 1 else round(first + (72 - first) * (level - 1) / 9)
    return LESSONS.get((world, level)) or BENDS.get(level) or WAVE[(level - 11) % 4]
