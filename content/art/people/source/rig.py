"""Trees of joints and their keys, written to puppet.json."""
from kit import *
import pngbox
from concurrent.futures import ThreadPoolExecutor

RIGS = {}


class Rig:
    def __init__(s, who):
        s.who = who
        s.joints = []
        s.anims = {}
        RIGS[who] = s

    def joint(s, name, parent, pin=(0, 0), look='', layer=0, shadow=0, angle=0, looks=None, flip=False, level=False):
        j = dict(
            name=name,
            parent=parent,
            pin=list(pin),
            angle=angle,
            layer=layer,
            shadow=shadow,
            look=look,
            looks=looks or ([look] if look else []),
        )
        if flip:
            j['flip'] = True
        if level:
            j['level'] = True
        s.joints.append(j)

    def arm(
        s,
        side,
        shoulder,
        elbow,
        wrist,
        layers,
        angles,
        shadow=4,
        hands=('rest', 'open', 'point', 'grip'),
        held=(),
        upper='arm_upper',
        lower='arm_lower',
        hand='rest',
        grip=9,
    ):
        """side: left or right of the screen; elbow, wrist: lengths of the two pieces; layers: upper, lower"""
        m = 1 if side == 'left' else -1
        fl = side == 'right'
        s.joint(
            'upper_arm_' + side,
            'body',
            (-m * shoulder[0], shoulder[1]),
            upper,
            layers[0],
            shadow,
            m * angles[0],
            flip=fl,
        )
        s.joint(
            'lower_arm_' + side, 'upper_arm_' + side, (0, elbow), lower, layers[1], shadow * 0.8, m * angles[1], flip=fl
        )
        s.joint(
            'hand_' + side,
            'lower_arm_' + side,
            (0, wrist),
            'hand_' + hand,
            layers[1] - 2,
            2,
            m * angles[2],
            ['hand_' + h for h in hands],
            flip=fl,
        )
        if held:
            s.joint('held_' + side, 'hand_' + side, (0, grip), '', layers[1] - 4, 3, 0, [''] + list(held), level=True)


# ---------- keys: "time:value" steps, an easing after a slash
EASE = dict(i='in', o='out', l='linear', s='soft')


def keys(t, scale=1, stretch=1):
    out = []
    for w in t.split():
        a, v = w.split(':', 1)
        v, _, e = v.partition('/')
        k = [round(float(a) * stretch, 3), None]
        try:
            k[1] = round(float(v) * scale, 2)
            k[1] = int(k[1]) if k[1] == int(k[1]) else k[1]
        except ValueError:
            k[1] = '' if v == 'none' else v
        if e:
            k.append(EASE[e])
        out.append(k)
    return out
