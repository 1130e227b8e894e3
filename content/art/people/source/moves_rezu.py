"""The porter bounces on his heels, bows exactly and is proud of every tray. His hat and his moustache have a life of their own."""
from motion import *


def build():
    r = RIGS['rezu']
    w = 'rezu'
    POSES.update(
        {
            (w, 'rest'): (20, -34, 0),
            (w, 'carry'): (66, 112, 0),
            (w, 'carry2'): (62, 120, 0),
            (w, 'lift'): (104, 74, 0),
            (w, 'tip'): (84, 84, 0),
            (w, 'behind'): (30, -46, 0),
            (w, 'tada'): (64, 58, 16),
            (w, 'show'): (34, 132, 0),
            (w, 'salute'): (0, 0, 0),
        }
    )
    ik(w, 'salute', -42, -122)
    ik(w, 'hat', -53, -128)
    ik(w, 'chest', -8, -48)
    ik(w, 'together', -21, -42)
    ik(w, 'apart', -66, -74)
    ik(w, 'clasp', -4, -34)
    a, b, c = POSES[w, 'together']
    POSES[w, 'together'] = (a, b % 360, c)
    POSES[w, 'apart2'] = (a + 7, b % 360 - 20, c)  # the hands come from above
    bounce = '0:320 .34:-18/o .5:0/i .63:-7/o .76:0/i'
    waddle = '0:7 .34:-5 .5:4 .64:-2 .82:0'
    hop = '0:0 .36:0 .46:-11/o .56:0/i'
    tw = '0:0 .78:0 .84:6 .9:-6 .96:0'
    move(
        r,
        'enter',
        1.05,
        then='idle',
        events=[('arrived', 0.76)],
        root_y=bounce,
        root_angle=waddle,
        head_angle='0:-6 .34:5 .5:-4 .65:2 .85:0',
        hat_y=hop,
        moustache_angle=tw,
        arms='0:rest .3:shrug .52:rest',
        arm_left='0:rest .3:shrug .52:rest',
        arm_right='0:rest .3:shrug .5:rest .68:salute .84:salute 1.05:rest',
        hand_right='0:rest .6:open .98:rest',
        face='0:joy .55:calm .7:proud .88:calm',
        mouth='0:smile',
    )
    move(
        r,
        'idle',
        5,
        loop=True,
        root_y='0:0 .25:-3 .5:0 1:0 1.25:-3 1.5:0 2:0',
        root_angle='0:0 .25:1.2 .5:0 1.25:-1.2 1.5:0 2:0',
        head_angle='0:0 .6:2 1.5:-2 2:0',
        arms='0:rest',
        moustache_angle='0:0 1.62:0 1.68:7 1.74:-7 1.8:5 1.86:0 2:0',
        face='0:calm .7:blink .82:calm',
        mouth='0:smile',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_y='0:0 .2:-5 .4:0 .7:-4 .9:0 1.2:-4 1.4:0 2:0',
        head_angle='0:0 .25:-4 .6:3 1:-3 1.4:4 1.85:0',
        arm_right='0:rest .14:behind .42:tada .8:present .98:tada 1.3:present 1.85:rest',
        hand_right='0:rest .2:open .62:point 1.05:open 1.6:rest',
        arm_left='0:rest .6:rest .9:shrug 1.2:shrug 1.6:rest',
        hand_left='0:rest .7:open 1.4:rest',
        gaze='0:0,0 .3:2.5,1 .85:0,0 1.2:2.5,1 1.6:0,0',
        moustache_angle='0:0 .2:3 .4:-3 .6:3 .8:-3 1:3 1.2:-3 1.4:3 1.6:-2 1.8:0',
        face='0:calm .85:wow 1.1:calm 1.5:joy 1.8:calm',
        mouth=speak(0.06, 1.75),
    )
    mirrored(r, 'talk_right', 'talk')
    move(
        r,
        'leave',
        0.7,
        events=[('gone', 0.67)],
        root_y='0:0 .12:4 .26:-16/o .7:330/i',
        root_angle='0:0 .26:3 .7:-8',
        body_angle='0:0 .16:7 .3:0',
        head_angle='0:0 .16:10 .32:0',
        hat_y='0:0 .28:0 .46:-24/o .67:0/i',
        arms='0:rest',
        face='0:joy',
        mouth='0:smile',
    )
    # a tray on one hand
    T = dict(tray_look='0:tray', hand_right='0:open', moustache_angle=tw)
    move(
        r,
        'bring_cards',
        1.5,
        then='leave_tray',
        events=[('arrived', 0.6), ('effect', 1.02)],
        root_y='0:320 .34:-14/o .5:0/i .62:-5/o .74:0/i .9:5 1.04:-10/o 1.25:0',
        root_angle='0:6 .34:-4 .5:3 .64:-1 .8:0',
        body_angle='0:0 .72:0 .88:-6 1.04:9/o 1.3:4 1.5:0',
        head_angle='0:-5 .34:4 .5:-3 .7:0 .88:4 1.04:-3 1.5:0',
        arm_right='0:carry .34:carry2 .5:carry .7:carry .88:carry2 1.02:tip/o 1.25:tip 1.5:carry',
        arm_left='0:behind .7:behind 1.02:tada 1.3:tada 1.5:behind',
        hand_left='0:rest .95:open 1.4:rest',
        tray_angle='0:-7 .34:6 .5:-5 .64:3 .78:0 .88:-8 1.02:30/o 1.25:30 1.5:0',
        load_look='0:load_cards 1.34:none',
        load_x='0:0 1:0 1.34:250/l',
        load_y='0:0 1:0 1.14:-26/o 1.34:40/i',
        load_angle='0:0 1:0 1.34:60/l',
        gaze='0:0,0 .7:2.5,1 1.5:2.5,1',
        face='0:proud .6:calm .88:wow 1.04:joy',
        mouth='0:smile .88:round 1.04:laugh',
        hat_y=hop,
        **T
    )
    move(
        r,
        'bring_star',
        1.5,
        then='leave_tray',
        events=[('arrived', 0.6), ('effect', 1.05)],
        root_y='0:320 .34:-14/o .5:0/i .62:-5/o .74:0/i .9:10 1.05:-20/o 1.3:0',
        root_angle='0:6 .34:-4 .5:3 .64:-1 .8:0',
        head_angle='0:-5 .34:4 .5:-3 .7:3 .9:5 1.05:-9/o 1.35:-9 1.5:0',
        arm_right='0:carry .34:carry2 .5:carry .72:carry .9:carry2 1.05:lift/o 1.25:lift 1.5:carry',
        arm_left='0:behind',
        tray_angle='0:-6 .34:5 .5:-4 .64:2 .78:0',
        load_look='0:load_star 1.36:none',
        load_x='0:0 1.02:0 1.36:46/l',
        load_y='0:0 1.02:0 1.36:-250/o',
        load_angle='0:0 1.02:0 1.36:288/l',
        gaze='0:0,0 .7:2,0 1.05:2,-3 1.35:2,-3 1.5:0,0',
        face='0:proud .62:calm 1:joy 1.2:wow 1.4:joy',
        mouth='0:smile .9:closed 1.02:laugh 1.3:smile',
        hat_y='0:0 .36:0 .46:-11/o .56:0/i 1.08:0 1.2:-14/o 1.34:0/i',
        **T
    )
    vary(
        r,
        'leave_tray',
        'leave',
        arm_right='0:carry .14:carry2 .3:carry',
        tray_look='0:tray',
        tray_angle='0:0 .16:5 .3:-4 .6:6',
        hand_right='0:open',
        arm_left='0:behind',
    )
    move(
        r,
        'bring_parcel',
        1.2,
        then='parcel_idle',
        events=[('arrived', 0.76)],
        root_y='0:320 .38:-10/o .54:2/i .66:-4/o .78:0/i',
        root_angle='0:7 .38:-6 .56:5 .72:-2 .88:0',
        head_angle='0:-5 .4:8 .56:-4 .75:4 1:0',
        arm_right='0:carry .38:carry2 .56:carry .7:carry2 .86:carry',
        arm_left='0:behind .78:behind 1:tada 1.2:tada',
        hand_left='0:rest .85:open',
        tray_angle='0:-9 .36:8 .54:-7 .7:4 .84:-2 .96:0',
        load_look='0:load_parcel',
        load_angle='0:6 .36:-6 .54:6 .7:-3 .84:1 .96:0',
        gaze='0:0,0 .3:3,0 .7:3,0 .86:0,0',
        face='0:wow .72:blink .82:joy',
        mouth='0:round .72:closed .84:laugh 1.1:smile',
        hat_y=hop,
        **T
    )
    move(
        r,
        'parcel_idle',
        8,
        loop=True,
        root_y='0:0 .25:-3 .5:0 1:0 1.25:-3 1.5:0 2:0',
        head_angle='0:0 .6:3 1.5:-2 2:0',
        arm_right='0:carry 1:carry2 2:carry',
        arm_left='0:tada 1:present 2:tada',
        hand_left='0:open',
        tray_angle='0:0 .5:1.5 1.5:-1.5 2:0',
        load_look='0:load_parcel',
        gaze='0:0,0 .3:2,0 .9:2,0 1.1:0,0',
        face='0:joy .9:calm 1.3:blink 1.42:calm 1.8:joy 2.6:calm 5:blink 5.12:calm',
        mouth='0:smile',
        tray_look='0:tray',
        hand_right='0:open',
    )
    move(
        r,
        'parcel_leave',
        0.9,
        events=[('given', 0.3), ('gone', 0.87)],
        root_y='0:0 .16:7 .3:-14/o .46:0 .9:330/i',
        root_angle='0:0 .3:3 .9:-8',
        head_angle='0:0 .16:5 .3:-4 .5:0',
        arm_right='0:carry .16:carry2 .3:lift/o .5:carry',
        arm_left='0:tada .4:behind',
        hand_left='0:open .3:rest',
        tray_angle='0:0 .16:-4 .3:8 .5:0 .8:6',
        load_look='0:load_parcel .56:none',
        load_x='0:0 .26:0 .56:230/l',
        load_y='0:0 .26:0 .4:-46/o .56:-30/i',
        load_angle='0:0 .26:0 .56:24/l',
        face='0:joy',
        mouth='0:laugh .5:smile',
        tray_look='0:tray',
        hand_right='0:open',
        hat_y='0:0 .5:0 .66:-24/o .86:0/i',
    )
    # two cards that fit
    move(
        r,
        'match_cards',
        1.3,
        then='match_idle',
        events=[('arrived', 0.6), ('match', 1)],
        root_y=bounce,
        root_angle=waddle,
        head_angle='0:-6 .34:5 .5:-4 .7:-7 .84:7 1:0',
        arms='0:rest .5:apart .84:apart 1:together/i 1.1:apart2 1.22:together',
        hands='0:grip',
        held_left='0:card_heart',
        held_right='0:card_spade',
        held_left__angle='0:-14 .84:-14 1:-5',
        held_right__angle='0:14 .84:14 1:5',
        gaze='0:0,0 .58:-3,2 .7:-3,2 .76:3,2 .88:3,2 1:0,2 1.3:0,0',
        face='0:joy .55:calm .98:joy',
        mouth='0:smile .94:wide 1.12:smile',
        hat_y=hop + ' 1:0 1.08:-8/o 1.18:0/i',
    )
    move(
        r,
        'match_idle',
        5,
        loop=True,
        root_y='0:0 .25:-3 .5:0 1:0 1.25:-3 1.5:0 2:0',
        head_angle='0:0 .5:-4 1.2:4 2:0',
        arms='0:together 1.3:together 1.5:apart2 1.64:together',
        hands='0:grip',
        held_left='0:card_heart',
        held_right='0:card_spade',
        held_left__angle='0:-5',
        held_right__angle='0:5',
        face='0:joy .4:calm 1.0:blink 1.12:calm 1.6:joy',
        mouth='0:smile',
    )
    vary(
        r,
        'match_leave',
        'leave',
        arms='0:together',
        hands='0:grip',
        held_left='0:card_heart',
        held_right='0:card_spade',
        held_left__angle='0:-5',
        held_right__angle='0:5',
    )
    # results
    move(
        r,
        'win',
        2,
        events=[('arrived', 0.4), ('effect', 1)],
        root_y='0:320 .34:-20/o .5:2/i .66:-16/o .82:2/i .98:-16/o 1.14:2/i 1.4:0',
        root_angle='0:7 .34:-4 .5:4 .66:-4 .82:4 .98:-4 1.14:0',
        head_angle='0:0 .5:0 .62:-8 1.1:-8 1.3:0',
        arms='0:rest .3:cheer .5:cheer2 .66:cheer .82:cheer2 .98:cheer 1.2:cheer2 1.42:cheer',
        hands='0:rest .24:open',
        hat_y='0:0 .5:0 .86:-74/o 1.22:0/i 1.28:4 1.36:0',
        hat_angle='0:11 .5:11 1.22:731/l',
        gaze='0:0,0 .55:1,-3 1.15:1,-3 1.3:0,0',
        face='0:joy .56:wow 1.24:joy',
        mouth='0:laugh .56:smile .95:laugh',
    )
    move(
        r,
        'cheer',
        2,
        loop=True,
        root_y='0:0 1:-2.5 2:0',
        head_angle='0:0 .5:2 1.5:-2 2:0',
        arms='0:cheer 1:cheer3 2:cheer',
        hands='0:open',
        face='0:joy',
        mouth='0:laugh',
    )
    move(
        r,
        'lose',
        2,
        events=[('arrived', 0.5), ('effect', 1.1)],
        root_y='0:320 .44:-6/o .6:0',
        root_angle='0:4 .44:-2 .6:0',
        head_angle='0:0 .5:0 .74:30 .84:30 1.06:-4 1.2:9 1.4:9 1.6:30 1.68:30 1.9:0',
        body_angle='0:0 .95:0 1.2:6 1.4:6 1.6:0',
        arm_right='0:rest .46:rest .74:hat .84:hat 1.1:chest 1.36:chest 1.6:hat 1.7:hat 1.96:rest',
        arm_left='0:rest',
        hand_right='0:rest .66:grip 1.74:rest',
        hat_look='0:hat .8:none 1.64:hat',
        held_right='0:none .8:hat 1.64:none',
        held_right__angle='0:41 .84:41 1.1:-14 1.36:-14 1.6:41',
        moustache_y='0:0 .9:0 1.2:2.5 1.4:2.5 1.7:0',
        face='0:calm .45:sorry 1.16:blink 1.36:sorry',
        mouth='0:closed .5:sorry',
    )
