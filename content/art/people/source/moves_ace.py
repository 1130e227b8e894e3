"""The pilot arrives and leaves on outstretched arms, banking like an aeroplane; she never hurries."""
from motion import *

A = 'all'
POSES.update(
    {
        (A, 'wing'): (86, 4, 0),
        (A, 'cheer'): (134, 36, 0),
        (A, 'cheer2'): (120, 64, 0),
        (A, 'cheer3'): (131, 41, 0),
        (A, 'present'): (50, 44, 10),
        (A, 'present2'): (62, 50, -8),
        (A, 'point'): (80, 6, 0),
        (A, 'shrug'): (34, 78, 18),
        (A, 'hip'): (50, -98, 0),
        (A, 'heart'): (26, -146, 10),
        (A, 'wave'): (108, 52, 0),
        (A, 'wave2'): (108, 86, 0),
        (A, 'fist'): (40, 116, 0),
        (A, 'down'): (6, -8, 0),
        (A, 'back'): (96, -20, 0),
        (A, 'hold'): (58, 100, 0),
    }
)
for w in ('ace', 'ace_shop'):
    POSES[w, 'rest'] = (16, -30, 0)
POSES['ace_shop', 'rest'] = (24, -38, 6)


def build():
    r = RIGS['ace']
    ik('ace', 'salute', -50, -126)
    ik('ace', 'scratch', -58, -113)
    ik('ace', 'scratch2', -62, -106)
    move(
        r,
        'enter',
        0.95,
        then='idle',
        events=[('arrived', 0.8)],
        root_x='0:-90 .5:5/o .78:0',
        root_y='0:320 .46:-10/o .72:3 .95:0',
        root_angle='0:-22 .46:6/o .72:-2 .95:0',
        head_angle='0:16 .5:-6 .75:2 .95:0',
        arms='0:wing .44:wing .86:rest',
        face='0:joy .62:calm',
        mouth='0:laugh .5:smile',
    )
    # Who waits moves for two seconds and then stands still, but for a blink: that looks calm, and costs nothing.
    move(
        r,
        'idle',
        8,
        loop=True,
        root_y='0:0 1:-2.5 2:0',
        head_angle='0:0 .55:-2 1.45:2 2:0',
        arm_left='0:rest',
        arm_right='0:rest',
        face='0:calm 1.5:blink 1.62:calm 5:blink 5.12:calm',
        mouth='0:smile',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_y='0:0 .3:-3 .6:0 .9:-3 1.3:0 2:0',
        head_angle='0:0 .25:4 .6:-2 .95:5 1.4:-2 1.8:0',
        body_angle='0:0 .35:2 1.3:2 1.8:0',
        arm_right='0:rest .12:down .42:present .75:present2 1.05:present 1.4:present2 1.85:rest',
        hand_right='0:rest .2:open 1.65:rest',
        arm_left='0:rest',
        gaze='0:0,0 .3:2,1 .8:0,0 1.05:2.5,1.5 1.5:0,0',
        face='0:calm .95:joy 1.35:calm 1.7:blink 1.8:calm',
        mouth=speak(0.06, 1.75),
    )
    move(
        r,
        'leave',
        0.75,
        events=[('gone', 0.72)],
        root_x='0:0 .18:8 .75:-90/i',
        root_y='0:0 .18:-14/o .75:330/i',
        root_angle='0:0 .2:7/o .75:-24/i',
        head_angle='0:0 .2:-5 .6:8',
        arms='0:rest .2:wing',
        face='0:calm .1:joy',
        mouth='0:smile',
    )
    move(
        r,
        'no_moves',
        1.7,
        then='wonder',
        events=[('arrived', 0.6), ('effect', 1.1)],
        root_x='0:-60 .42:3/o .6:0',
        root_y='0:320 .42:-8/o .6:0 .98:0 1.12:-7/o 1.35:0',
        root_angle='0:-14 .42:4/o .62:0',
        head_angle='0:8 .4:-4 .66:8 .9:8 1.12:-7 1.35:-7 1.7:6',
        arms='0:wing .36:wing .64:rest .92:down 1.12:shrug 1.32:shrug 1.7:rest',
        arm_right='0:wing .36:wing .64:rest .92:down 1.12:shrug 1.32:shrug 1.7:scratch',
        hands='0:rest 1:open 1.45:rest',
        hand_right='0:rest 1:open 1.45:point',
        gaze='0:0,0 .5:0,0 .68:2.5,4 .92:2.5,4 1.12:0,0 1.7:2,-1.5',
        face='0:calm .72:wow .96:sorry 1.5:calm',
        mouth='0:smile .6:closed .74:round .96:closed 1.04:sorry 1.45:closed',
    )
    move(
        r,
        'wonder',
        2,
        loop=True,
        root_y='0:0 1:-2 2:0',
        head_angle='0:6 1:3 2:6',
        arm_left='0:rest',
        arm_right='0:scratch .12:scratch2 .24:scratch .36:scratch2 .48:scratch .6:scratch2 .72:scratch',
        hand_right='0:point',
        gaze='0:2,-1.5 .9:2,-1.5 1.05:2.5,3.5 1.7:2.5,3.5 1.85:2,-1.5',
        face='0:calm .92:blink 1.03:calm',
        mouth='0:closed',
    )
    move(
        r,
        'win',
        2,
        events=[('arrived', 0.4), ('effect', 1)],
        root_x='0:-70 .38:0/o',
        root_y='0:320 .36:-34/o .54:2/i .72:-30/o .9:2/i 1.08:-24/o 1.26:2/i 1.42:-12/o 1.6:0/i',
        root_angle='0:-14 .36:3/o .54:0 .72:-4 .9:0 1.08:4 1.26:0',
        head_angle='0:10 .36:-4 .54:4 .72:6 .9:-4 1.08:-6 1.26:2 1.6:0',
        arms='0:wing .3:cheer .54:cheer2 .72:cheer .9:cheer2 1.08:cheer 1.26:cheer2 1.42:cheer 1.7:cheer2 2:cheer',
        hands='0:rest .2:open',
        face='0:joy',
        mouth='0:laugh',
    )
    move(
        r,
        'cheer',
        2,
        loop=True,
        root_y='0:0 1:-2.5 2:0',
        head_angle='0:0 .5:3 1.5:-3 2:0',
        arms='0:cheer 1:cheer3 2:cheer',
        hands='0:open',
        face='0:joy',
        mouth='0:laugh',
    )
    move(
        r,
        'lose',
        2,
        events=[('arrived', 0.55), ('effect', 1.05)],
        root_x='0:-50 .5:0/o',
        root_y='0:320 .5:-4/o .7:0',
        root_angle='0:-10 .5:2/o .7:0',
        head_angle='0:8 .45:0 .6:9 .74:-5 .88:6 1.02:0 1.2:-5 1.5:0',
        arm_left='0:wing .34:wing .62:rest',
        arm_right='0:wing .34:wing .66:heart 1:heart 1.2:fist 1.5:fist 1.9:rest',
        hand_right='0:rest .4:open 1.05:grip 1.45:rest',
        gaze='0:0,0 .5:2,3 .9:2,3 1.1:0,0',
        face='0:calm .48:sorry 1.06:wink 1.35:calm',
        mouth='0:closed .5:sorry 1.06:smile',
    )

    # across the board, hung on two threads; scarf in the wind
    def fly(name, length, events, x, y, ang, extra, then=None, ph=0):
        n = round(length / 0.1) + 1
        w = lambda a, b, p: ' '.join(f'{i*.1:.1f}:{a+b*math.sin(i*1.9+p):.0f}' for i in range(n))
        pr = ' '.join(
            f'{i*.05:.2f}:propeller_{("long","middle","short","middle")[i%4]}' for i in range(int(length / 0.05))
        )
        k = dict(
            root_x=x,
            root_y=y,
            root_angle=ang,
            plane_look='0:plane',
            propeller_look=pr,
            thread_front_look='0:thread',
            thread_back_look='0:thread',
            stick_look='0:none',
            upper_arm_right_look='0:none',
            lower_arm_right_look='0:none',
            hand_right_look='0:none',
            body_y='0:-13',
            scarf_long_angle=w(76, 11, ph),
            scarf_short_angle=w(92, 14, ph + 1),
        )
        k.update(extra)
        move(r, name, length, events=events, then=then, **k)

    yin, ain = '0:-250 .5:-150/o .8:-168 1.2:-160', '0:14 .45:-7/o .8:2 1.2:0'
    fly(
        'fly_in',
        1.2,
        [('trail', 0.03), ('arrived', 0.75), ('effect', 0.8)],
        '0:-1050 .72:-36/o 1.2:0',
        yin,
        ain,
        dict(
            arm_left='0:wave .16:wave2 .32:wave .48:wave2 .6:wave .78:salute 1:salute 1.2:wave',
            hand_left='0:open',
            head_angle='0:-8 .5:5 1.2:0',
            face='0:joy .7:calm .95:joy',
            mouth='0:laugh',
        ),
        'fly_out',
    )
    fly(
        'sweep_in',
        1.2,
        [('trail', 0.03), ('arrived', 0.75), ('effect', 0.8)],
        '0:-1050 .72:-36/o 1.2:0',
        yin,
        ain,
        dict(
            arm_left='0:sweep1 .3:sweep2 .5:sweep1 .68:sweep0 .88:sweep2/o 1.04:sweep1 1.2:sweep2',
            hand_left='0:grip',
            held_left='0:broom',
            held_left__angle='0:70 .3:40 .5:70 .68:96 .88:20/o 1.04:50 1.2:28',
            head_angle='0:-8 .5:-10 .9:-12 1.2:-8',
            gaze='0:0,0 .4:-2.5,3 1.2:-2.5,3',
            face='0:joy .4:calm .9:joy',
            mouth='0:smile .85:laugh',
        ),
        'sweep_out',
    )
    out = ('0:0 .2:-26 1:1150/i', '0:-160 .25:-150 1:-280/i', '0:0 .22:6 .55:-12 1:-16')
    fly(
        'fly_out',
        1,
        [('gone', 0.97)],
        *out,
        dict(
            arm_left='0:wave .18:wave2 .36:wave .54:wave2 .72:wave .9:wave2',
            hand_left='0:open',
            head_angle='0:0 .25:6 .9:-6',
            face='0:joy',
            mouth='0:laugh',
        ),
        ph=22.8,
    )
    fly(
        'sweep_out',
        1,
        [('gone', 0.97)],
        *out,
        dict(
            arm_left='0:sweep2 .25:sweep1 .5:sweep2 .75:sweep1 .9:sweep1',
            hand_left='0:grip',
            held_left='0:broom',
            held_left__angle='0:28 .25:50 .5:28 .75:60 .9:70',
            head_angle='0:-8 .3:4 .9:-4',
            face='0:joy',
            mouth='0:laugh',
        ),
        ph=22.8,
    )
    # presents a film, with a little flag
    move(
        r,
        'offer',
        1.2,
        then='offer_idle',
        events=[('arrived', 0.6), ('flag_on', 0.75)],
        root_x='0:-70 .45:4/o .7:0',
        root_y='0:320 .42:-10/o .65:2 .85:0',
        root_angle='0:-16 .42:5/o .7:0',
        head_angle='0:10 .45:-5 .8:4 1.2:3',
        arm_left='0:wing .4:wing .7:rest',
        arm_right='0:wing .4:wing .58:down .84:hold 1:hold2 1.2:hold',
        hand_right='0:grip',
        held_right='0:flag',
        face='0:joy .6:calm .8:joy 1.1:calm',
        mouth='0:smile .7:wide .85:small .95:smile',
    )
    move(
        r,
        'offer_idle',
        5,
        loop=True,
        root_y='0:0 1:-2.5 2:0',
        head_angle='0:3 1:0 2:3',
        arm_left='0:rest',
        arm_right='0:hold .5:hold2 1:hold 1.5:hold2 2:hold',
        hand_right='0:grip',
        held_right='0:flag',
        face='0:calm 1.5:blink 1.62:calm',
        mouth='0:smile',
    )
    vary(r, 'offer_leave', 'leave', arm_right='0:hold .7:hold2', hand_right='0:grip', held_right='0:flag')
    r.anims['offer_leave']['events'] = [['flag_off', 0.05], ['gone', 0.72]]
    # ---- the same person at the store
    r = RIGS['ace_shop']
    ik('ace_shop', 'goods', -14, -44)
    ik('ace_shop', 'goods2', -12, -34)
    move(
        r,
        'enter',
        1.1,
        then='talk',
        events=[('arrived', 0.7)],
        root_y='0:320 .44:-10/o .66:3 .85:0',
        root_angle='0:5 .44:-2/o .7:1 .9:0',
        head_angle='0:-8 .44:4 .66:-3 .8:5 1.05:0',
        tray_angle='0:-7 .44:4 .62:-3 .8:1 .95:0',
        arm_left='0:rest',
        arm_right='0:rest .42:rest .62:wave .74:wave2 .86:wave .98:wave2 1.1:rest',
        hand_right='0:rest .5:open 1.04:rest',
        face='0:calm .6:joy 1.02:calm',
        mouth='0:smile .6:wide .74:small .84:wide .96:smile',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_y='0:0 .3:-3 .6:0 1.2:-3 1.6:0 2:0',
        head_angle='0:0 .25:5 .7:7 1.1:-4 1.5:-6 1.9:0',
        tray_angle='0:0 .5:1.5 1.2:-1.5 1.8:0',
        arm_left='0:rest .14:down .36:goods .52:goods2 .68:goods .84:goods2 1.1:rest',
        hand_left='0:rest .2:point .98:rest',
        arm_right='0:rest .9:rest 1.2:shrug 1.5:shrug 1.85:rest',
        hand_right='0:rest 1:open 1.68:rest',
        gaze='0:0,0 .25:-1.5,3 .8:-1.5,3 1:0,0',
        face='0:calm .96:wow 1.2:calm 1.42:wink 1.76:calm',
        mouth=speak(
            0.06,
            1.75,
            words='small wide closed teeth small round closed wide small laugh closed teeth small round wide closed',
        ),
    )
    move(
        r,
        'idle',
        5,
        loop=True,
        root_y='0:0 1:-2.5 2:0',
        head_angle='0:0 .5:-3 1.5:3 2:0',
        tray_angle='0:0 .5:.8 1.5:-.8 2:0',
        arm_left='0:rest',
        arm_right='0:rest',
        face='0:calm 1.2:blink 1.32:calm',
        mouth='0:smile',
    )
    move(
        r,
        'leave',
        0.65,
        events=[('gone', 0.62)],
        root_y='0:0 .16:-12/o .65:330/i',
        root_angle='0:0 .2:-3 .65:5',
        head_angle='0:0 .16:6 .5:-4',
        tray_angle='0:0 .16:3 .4:-6',
        face='0:calm .08:joy',
        mouth='0:smile',
    )


POSES.update(
    {
        ('ace', 'sweep0'): (100, 34, -20),
        ('ace', 'sweep1'): (62, 26, 0),
        ('ace', 'sweep2'): (34, 6, 24),
        ('ace', 'hold'): (60, 104, -20),
        ('ace', 'hold2'): (60, 112, -6),
    }
)
