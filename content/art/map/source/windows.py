"""Draws the lit windows of each city's houses, which lie over them at night: python3 windows.py"""
import pathlib
import re

CITIES = pathlib.Path(__file__).resolve().parents[2] / 'cities'
LIGHT = '#FFD681'
NIGHT = '#B8B6DE'  # what night does to the house itself; see m_GlobalGradient in objects/CityMap.xml
GLASS = set('''
    #7396AB #7396AC #7C9DAE #5E8E96 #7FA3AE #6F9AA0 #7FA0B2 #7FA3B5 #6E8FA6 #6E8FA7 #6E93B0 #5C86A0 #6E9DB2 #7C93A6 #6F8FA8 #7C9BB1
    #7FB4BE #5F7F96 #6E94AA #6E94AB #6E8CA0 #5C8CA4 #7699AA #7C5A78 #6E4A78 #4E6C93 #FFE7A6 #FFE3A0 #FFE0A0'''.split())
SHAPE = re.compile(r'<path d="([^"]*)" fill="([^"]*)"([^>]*)/>')
NUMBERS = {'M': 2, 'L': 2, 'T': 2, 'H': 1, 'V': 1, 'C': 6, 'S': 4, 'Q': 4, 'A': 7}


def outlines(d):
    """The closed lines of a path, each with a path of its own and its left, top, right and lower edge."""
    words = re.findall(r'[a-zA-Z]|-?(?:\d*\.\d+|\d+)', d)
    x = y = 0
    found, command = [], ''
    while words:
        if words[0].isalpha():
            command = words.pop(0)
        if command in 'zZ':
            found[-1][0] += 'z'
            x, y = found[-1][1][0]
            continue
        count = NUMBERS[command.upper()]
        values, words = words[:count], words[count:]
        at = [float(value) for value in values]
        from_x, from_y = (x, y) if command.islower() else (0, 0)
        if command not in 'vV':
            x = from_x + at[0 if command in 'hH' else -2]
        if command not in 'hH':
            y = from_y + at[-1]
        if command in 'mM':
            found.append([f'M{x:g} {y:g}', []])
            command = 'l' if command == 'm' else 'L'
        else:
            found[-1][0] += command + ' '.join(values)
        found[-1][1].append((x, y))
    return [(path, (min(x for x, _ in at), min(y for _, y in at), max(x for x, _ in at), max(y for _, y in at)))
            for path, at in found]


def meet(a, b):
    return a[0] < b[2] and b[0] < a[2] and a[1] < b[3] and b[1] < a[3]


def is_wall(edges, window):
    """What is that much larger is a wall or its shadow, and no flower box."""
    return all(edges[i + 2] - edges[i] > 2.5 * (window[i + 2] - window[i]) for i in (0, 1))


def at_night(text):
    def tinted(match):
        return '#' + ''.join(f'{int(match[0][i:i + 2], 16) * int(NIGHT[i:i + 2], 16) // 255:02X}' for i in (1, 3, 5))
    return re.sub('#[0-9A-F]{6}', tinted, text)


def lit(house):
    """Windows, two of three lit, and what stands before them."""
    content, windows, seen = '', [], 0
    for shape in SHAPE.finditer(house):
        d, fill, rest = shape.groups()
        if fill in GLASS and 'opacity' not in rest:
            for path, edges in outlines(d):
                seen += 1
                if seen % 3:
                    windows.append(edges)
                    content += f'<path d="{path}" fill="{LIGHT}"/>'
            continue
        for path, edges in outlines(d):
            covered = [window for window in windows if meet(edges, window)]
            if covered and not any(is_wall(edges, window) for window in covered):
                content += at_night(f'<path d="{path}" fill="{fill}"{rest}/>')
    return content


for path in sorted(CITIES.glob('*/house_[0-9].svg')):
    house = path.read_text()
    head = re.match(r'<svg[^>]*>', house)[0]
    path.with_name(path.name.replace('house_', 'house_lit_')).write_text(head + lit(house) + '</svg>\n')
