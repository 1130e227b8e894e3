"""Poses the puppets for the title screen and draws the luggage there:  python3 title.py

Writes the pictures ui/login_*.svg that stand in PICTURES; their measures in ui/index.json have to follow."""
from kit import *
from play import Puppet

UI = os.path.dirname(ROOT) + '/ui'


def part(who, look):
    """the shapes of a part, with its anchor at 0, 0"""
    text = open(f'{ROOT}/{who}/{look}.svg').read()
    GR.update({m[2]: m[0] for m in re.finditer(r'<(\w+Gradient) id="(\w+)".*?</\1>', text, re.S)})
    shapes = re.sub(r'</?svg[^>]*>|<defs>.*?</defs>', '', text, flags=re.S).strip() + '\n'
    x, y = Puppet(who).index[look]['anchor']
    return at(shapes, -x, -y)


def posed(who, only=None, **changes):
    """the puppet at rest but for the changes, by joint; its foot is at 0, 0"""
    puppet = Puppet(who)
    pose = puppet.pose()
    for joint, change in changes.items():
        pose[joint].update(change)
    places = puppet.places(pose)
    body = ''
    for joint in puppet.order:
        name = joint['name']
        if not pose[name]['look'] or (only and not name.startswith(only)):
            continue
        shapes = part(who, pose[name]['look'])
        place = 'matrix(' + ' '.join(f'{v:.3f}' for v in places[name]) + ')'
        if joint.get('flip'):
            place += ' scale(-1 1)'
        if joint['shadow']:
            body += at(G(silhouette(shapes), place), 0.25 * joint['shadow'], 0.7 * joint['shadow'])
        body += G(shapes, place)
    return body


def silhouette(shapes):
    """the first sheet of a part, as its shadow"""
    first = re.search(r'<path d="([^"]*)" fill="#', shapes)
    groups = re.findall(r'<g [^>]*>', shapes[: first.start()])
    return ''.join(groups) + P(first[1], SH, 0.16) + '</g>' * len(groups) + '\n'


def captain():
    return posed(
        'ace',
        head=dict(angle=-3),
        upper_arm_left=dict(angle=30),
        lower_arm_left=dict(angle=-74),
        upper_arm_right=dict(angle=-52),
        lower_arm_right=dict(angle=-112),
        hand_right=dict(look='hand_open', angle=-8),
        scarf_long=dict(angle=104, x=-40, y=-6),
        scarf_short=dict(angle=4),
    )


def sister(who, face, mouth, tilt):
    heads = ('collar', 'head', 'face', 'mouth', 'bun', 'ear_muff')
    return posed(who, heads, head=dict(angle=tilt), face=dict(look=face), mouth=dict(look=mouth))


def suitcase(x, y, w, h, colour, dark, straps):
    o = paper(rr(x, y, w, h, 8), colour, 5) + L(f'M{x + 2} {y + 15}h{w - 4}', dark, 1.6)
    for s in straps:
        o += paper(rc(s - 5, y + 0.6, 10, h), dark, 1.5, rim=0) + paper(rr(s - 6, y + 9, 12, 12, 2.5), GOLD, 1.5)
    return o


def luggage():
    label = paper(rr(-15, -10, 30, 20, 3), PAPER, 1.5) + P(rc(-11, -6, 22, 7), CORAL) + L('M-11 5h22', SAND, 1.4)
    seal = paper(ci(0, 0, 12), PAPER, 1.5) + P(ci(0, 0.5, 10), INK2) + P(pl(*starpts(0, 0.5, 7, 2.2, 4)), PAPER)
    o = suitcase(4, 72, 232, 48, '#96593F', '#5E382A', (42, 198))
    o += suitcase(16, 10, 210, 62, '#2F8F90', '#1F6468', (48, 194))
    for who, x, size in (('selma', 50, 0.7), ('shelly', 114, 0.75), ('sandra', 184, 0.5)):
        hand = at(part(who, 'hand_grip'), -22, 8, size)
        o += at(hand + mirror(hand), x, 0)
    return o + at(label, 92, 46, rot=-8) + at(seal, 148, 48)


# name: drawing, where its 0, 0 lies in the picture, width, height
PICTURES = {
    'login_captain': (captain(), (110, 290), 236, 290),
    'login_selma': (sister('selma', 'face_wow', 'mouth_small', -5), (56, 256), 112, 150),
    'login_shelly': (sister('shelly', 'face_sly', 'mouth_smirk', 0), (56, 256), 112, 150),
    'login_sandra': (sister('sandra', 'face_calm', 'mouth_pout', 5), (72, 256), 144, 150),
    'login_luggage': (luggage(), (0, 0), 244, 126),
}

if __name__ == '__main__':
    for name, (body, (x, y), w, h) in PICTURES.items():
        open(f'{UI}/{name}.svg', 'w').write(slim(doc(at(body, x, y), w, h)))
