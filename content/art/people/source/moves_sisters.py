"""Shelly creeps and strikes, Selma bounces like a ball, Sandra stamps. Shelly works to the right, the other two to the left."""
from motion import *


def build():
    shelly()
    selma()
    sandra()


def common(w, reach):
    """poses by what the hands do"""
    for k, v in reach.items():
        ik(w, k, *v)


def shelly():
    r = RIGS['shelly']
    w = 'shelly'
    POSES.update(
        {
            (w, 'rest'): (16, -22, 0),
            (w, 'up'): (150, 18, 0),
            (w, 'twirl'): (146, 14, 0),
            (w, 'twirl2'): (154, 10, 0),
            (w, 'back'): (160, 40, 0),
            (w, 'cast'): (84, 6, 0),
            (w, 'tug'): (52, 70, 0),
            (w, 'point_up'): (40, 132, 0),
            (w, 'point'): (74, 14, 0),
            (w, 'shrug'): (36, 80, 20),
            (w, 'coil'): (34, 52, 0),
            (w, 'droop'): (6, -6, 0),
            (w, 'fan'): (58, 104, 0),
            (w, 'elbow'): (70, -110, 0),
        }
    )
    common(w, dict(rub=(-4, -40), rub2=(-7, -46), lip=(-2, -84), hip=(-18, -16), edge=(-34, -30), giggle=(-5, -88)))
    peek = '0:320 .2:157/o .62:157 .74:172 .98:-9/o 1.12:3 1.25:0'
    look = '0:0,0 .22:0,0 .3:-3.5,0 .44:-3.5,0 .52:3.5,0 .66:3.5,0 .8:0,0'
    move(
        r,
        'enter',
        1.3,
        then='idle',
        events=[('arrived', 1)],
        root_y=peek,
        root_x='0:-14 .6:-14 .98:4/o 1.15:0',
        root_angle='0:-5 .25:-3 .5:3 .72:4 .98:-5/o 1.2:0',
        head_angle='0:0 .3:-7 .46:-7 .55:7 .68:7 .98:-6 1.15:4 1.3:0',
        arms='0:edge .72:edge .98:rest',
        gaze=look,
        face='0:wow .28:calm .66:blink .74:sly 1.15:calm',
        mouth='0:closed .8:smirk',
    )
    move(
        r,
        'idle',
        5,
        loop=True,
        root_angle='0:0 .5:2.5 1.5:-2.5 2:0',
        head_angle='0:0 .5:-4 1.5:4 2:0',
        arms='0:rest .22:rub .34:rub2 .46:rub .58:rub2 .7:rub .82:rub2 .94:rub 1.3:rest',
        gaze='0:0,0 .2:2,1 .9:2,1 1.2:0,0',
        face='0:calm .24:sly 1.06:calm 1.5:blink 1.62:calm',
        mouth='0:smirk',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_angle='0:0 .4:4 1:3 1.4:-3 1.8:0',
        head_angle='0:0 .3:-7 .7:-4 1.1:6 1.5:3 1.85:0',
        arm_right='0:rest .12:droop .36:point_up .8:point_up .98:point 1.35:point 1.8:rest',
        hand_right='0:rest .2:point 1.6:rest',
        arm_left='0:rest .3:hip 1.6:hip 1.85:rest',
        gaze='0:0,0 .3:0,0 .95:2.5,1 1.35:2.5,1 1.6:0,0',
        face='0:calm .4:sly .9:calm 1.4:joy 1.75:calm',
        mouth=speak(0.08, 1.75, 'smirk'),
    )
    move(
        r,
        'leave',
        0.85,
        events=[('gone', 0.82)],
        root_y='0:0 .14:-8/o .36:157/i .62:157 .85:330/i',
        root_angle='0:0 .3:3 .5:0',
        head_angle='0:0 .14:5 .4:0 .48:6 .6:6',
        arms='0:rest .14:rub .34:edge',
        gaze='0:0,0 .4:0,0 .46:3.5,0 .6:3.5,0',
        face='0:sly .4:calm .62:blink',
        mouth='0:smirk',
    )
    # in, lasso, strike
    move(
        r,
        'attack',
        1.8,
        then='leave_rope',
        events=[('arrived', 0.5), ('effect', 1.12)],
        root_y='0:320 .14:157/o .28:157 .5:-10/o .62:0 .86:4 1.02:-6/o 1.2:0',
        root_x='0:-10 .3:-10 .5:0 .88:-8 1.02:10/o 1.2:10 1.34:-8/o 1.6:0',
        root_angle='0:-4 .5:0 .86:-9 1.02:11/o 1.18:11 1.34:-7/o 1.6:0',
        head_angle='0:0 .5:0 .86:4 1.02:-8 1.2:-6 1.4:6 1.6:0',
        arm_right='0:edge .28:edge .48:twirl .6:twirl2 .72:twirl .88:back 1.02:cast/o 1.2:cast 1.34:tug/o 1.6:coil',
        hand_right='0:grip',
        arm_left='0:edge .28:edge .5:hip .9:hip 1.02:rest 1.34:tug 1.6:rest',
        held_right='0:none .34:lasso_short 1:lasso_middle 1.06:lasso_long 1.32:lasso_middle 1.42:lasso_coil',
        held_right__angle='0:50 .34:50 .48:-50 .62:50 .75:-50 .88:-62 1:74/l 1.06:112/l 1.16:108 1.22:114 1.28:106 1.4:84 1.41:0/l',
        gaze='0:0,0 .18:3,0 .28:3,0 .5:2,0 1.3:2.5,1 1.5:0,0',
        face='0:wow .2:sly 1.02:cross 1.14:sly 1.36:joy',
        mouth='0:closed .5:smirk 1.02:teeth 1.36:laugh 1.7:smirk',
    )
    vary(r, 'leave_rope', 'leave', arm_right='0:coil .18:coil .34:edge', hand_right='0:grip', held_right='0:lasso_coil')
    # the same in three steps, while she speaks
    move(
        r,
        'ready',
        1.3,
        then='taunt',
        events=[('arrived', 1)],
        root_y=peek,
        root_x='0:-14 .6:-14 .98:4/o 1.15:0',
        root_angle='0:-5 .25:-3 .5:3 .72:4 .98:-4/o 1.2:0',
        head_angle='0:0 .3:-7 .46:-7 .55:7 .68:7 .98:-6 1.15:3 1.3:0',
        arm_left='0:edge .72:edge .98:hip',
        arm_right='0:edge .72:edge .98:twirl 1.3:twirl',
        hand_right='0:grip',
        held_right='0:none .8:lasso_short',
        held_right__angle='0:50 .8:50 .97:-50 1.14:50 1.3:0',
        gaze=look,
        face='0:wow .28:calm .66:blink .74:sly',
        mouth='0:closed .8:smirk',
    )
    tw = dict(
        arm_left='0:hip',
        arm_right='0:twirl .25:twirl2 .5:twirl .75:twirl2 1:twirl 1.25:twirl2 1.5:twirl 1.75:twirl2 2:twirl',
        hand_right='0:grip',
        held_right='0:lasso_short',
        held_right__angle='0:0 .12:50 .37:-50 .62:50 .87:-50 1.12:50 1.37:-50 1.62:50 1.87:-50 2:0',
    )
    move(
        r,
        'taunt',
        2,
        then='ready_idle',
        root_angle='0:0 .5:3 1.5:-3 2:0',
        head_angle='0:0 .3:-6 .8:5 1.3:-5 1.8:0',
        face='0:sly .8:joy 1.2:sly',
        mouth=speak(0.06, 1.8, 'smirk'),
        **tw
    )
    move(
        r,
        'ready_idle',
        5,
        loop=True,
        root_angle='0:0 .5:2.5 1.5:-2.5 2:0',
        head_angle='0:0 .5:-4 1.5:4 2:0',
        face='0:sly 1.4:blink 1.52:sly',
        mouth='0:smirk',
        **tw
    )
    move(
        r,
        'strike',
        1.6,
        events=[('effect', 0.42), ('gone', 1.56)],
        root_y='0:0 .18:5 .32:-6/o .5:0 .96:-8/o 1.12:157/i 1.32:157 1.6:330/i',
        root_x='0:0 .18:-8 .32:10/o .5:10 .64:-8/o .9:0',
        root_angle='0:0 .18:-9 .32:11/o .48:11 .64:-7/o .9:0',
        head_angle='0:0 .18:4 .32:-8 .5:-6 .7:6 .9:0 1.16:5 1.3:5',
        arm_left='0:hip .2:hip .32:rest .64:tug .9:rest 1.1:edge',
        arm_right='0:twirl .18:back .32:cast/o .5:cast .64:tug/o .86:coil 1.1:edge',
        hand_right='0:grip',
        held_right='0:lasso_short .3:lasso_middle .36:lasso_long .62:lasso_middle .72:lasso_coil',
        held_right__angle='0:0 .18:-60 .3:74/l .36:112/l .46:108 .52:114 .58:106 .7:84 .71:0/l',
        gaze='0:0,0 .3:2.5,1 .6:2.5,1 .8:0,0 1.16:3.5,0 1.32:3.5,0',
        face='0:sly .32:cross .44:sly .66:joy 1.12:calm 1.3:blink',
        mouth='0:smirk .32:teeth .66:laugh 1:smirk',
    )
    # the player has lost: she shows what she took, and giggles
    move(
        r,
        'gloat',
        2,
        events=[('arrived', 0.45), ('effect', 1)],
        root_y='0:320 .16:157/o .28:157 .46:-10/o .6:0 ',
        root_angle='0:-4 .46:4 .8:-3 1.1:4 1.4:-3 1.6:0',
        head_angle='0:0 .46:-5 .7:5 .86:1 .94:5 1.02:1 1.1:5 1.18:1 1.26:5 1.5:0',
        arm_right='0:edge .28:edge .46:fan .9:fan 1.1:up 1.4:fan 1.64:droop 1.9:rest',
        hand_right='0:grip 1.7:rest',
        held_right='0:none .32:card_heart 1.7:none',
        held_right__angle='0:-20 .46:14 .7:4 .9:14 1.1:0 1.4:14',
        arm_left='0:edge .28:edge .5:hip .74:hip .92:giggle 1.3:giggle 1.55:rest',
        hand_left='0:rest .74:open 1.4:rest',
        face='0:sly .5:sly .8:joy 1.3:sly 1.5:joy',
        mouth='0:smirk .86:laugh 1.3:tongue',
    )
    # the player has won: caught
    move(
        r,
        'beaten',
        2,
        events=[('arrived', 0.5), ('effect', 1)],
        root_y='0:320 .46:-5/o .6:0 .96:0 1.04:7/o 1.5:7 1.9:0',
        root_angle='0:5 .46:0 1.1:-4 1.5:-4 1.9:0',
        head_angle='0:0 .5:0 .66:5 .9:0 1.08:12/o 1.5:12 1.9:0',
        arms='0:rest .5:rest .74:shrug .92:shrug 1.12:droop 1.5:droop 1.9:rest',
        hands='0:rest .6:open 1:rest',
        gaze='0:0,0 .5:2.5,2 .7:2.5,2 1.06:-2.5,2.5 1.5:-2.5,2.5 1.8:0,0',
        face='0:calm .5:wow .96:cross 1.5:blink',
        mouth='0:closed .5:round .94:pout',
    )


def selma():
    r = RIGS['selma']
    w = 'selma'
    POSES.update(
        {
            (w, 'rest'): (48, -30, 0),
            (w, 'wing'): (112, 20, 0),
            (w, 'wing2'): (70, -10, 0),
            (w, 'back'): (-30, 20, 0),
            (w, 'behind'): (128, 66, 0),
            (w, 'aim'): (96, 70, 0),
            (w, 'cast'): (96, -4, 0),
            (w, 'up'): (150, 10, 0),
            (w, 'wave'): (118, 46, 0),
            (w, 'wave2'): (118, 78, 0),
            (w, 'droop'): (14, -8, 0),
            (w, 'show'): (70, 96, 0),
            (w, 'show2'): (78, 82, 0),
            (w, 'shrug'): (60, 80, 20),
        }
    )
    common(w, dict(clap=(-7, -36), clap2=(-20, -40), giggle=(-9, -78), belly=(-14, -24)))
    hop = '0:320 .28:-46/o .46:0/i .62:-24/o .76:0/i .87:-10/o .97:0/i'
    fl = '0:wing2 .28:wing .46:wing2 .62:wing .76:wing2 .87:wing .97:rest'
    move(
        r,
        'enter',
        1.1,
        then='idle',
        events=[('arrived', 0.78)],
        root_y=hop,
        root_x='0:46 .46:12/l .76:0/l',
        root_angle='0:9 .28:-7 .46:5 .62:-5 .76:3 .9:-2 1.05:0',
        head_angle='0:0 .28:5 .46:-6 .62:5 .76:-4 1:0',
        arms=fl,
        hands='0:open .95:rest',
        face='0:joy .7:wow .9:calm',
        mouth='0:laugh .9:smirk',
    )
    move(
        r,
        'idle',
        5,
        loop=True,
        root_y='0:0 .16:-9/o .32:0/i .45:-5/o .57:0/i 1.1:0 1.26:-9/o 1.42:0/i 1.55:-5/o 1.67:0/i 2:0',
        root_angle='0:0 .16:3 .57:0 1.1:0 1.26:-3 1.67:0 2:0',
        head_angle='0:0 .16:-4 .57:0 1.26:4 1.67:0 2:0',
        arms='0:rest .16:wing2 .45:rest 1.1:rest 1.26:wing2 1.6:rest',
        face='0:calm .8:blink .92:calm 1.2:joy 1.6:calm',
        mouth='0:smirk',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_y='0:0 .14:-8/o .28:0/i .42:-8/o .56:0/i .8:-8/o .94:0/i 1.2:-8/o 1.34:0/i 1.6:-8/o 1.74:0/i 2:0',
        root_angle='0:0 .14:4 .42:-4 .8:4 1.2:-4 1.6:3 1.85:0',
        head_angle='0:0 .14:-5 .42:5 .8:-6 1.2:6 1.6:-3 1.85:0',
        arm_left='0:rest .14:wave .42:wave2 .7:wave .9:cast 1.3:cast 1.8:rest',
        arm_right='0:rest .42:wing .8:wing2 1.2:wing 1.7:rest',
        hand_right='0:rest .1:open 1.75:rest',
        hand_left='0:rest .08:open .84:point 1.4:open 1.75:rest',
        gaze='0:0,0 .8:0,0 .92:-2.5,1 1.3:-2.5,1 1.5:0,0',
        face='0:calm .3:joy .7:wow 1:calm 1.5:joy 1.8:calm',
        mouth=speak(
            0.05,
            1.78,
            'smirk',
            'wide small laugh closed teeth small round wide closed laugh small wide teeth small closed',
        ),
    )
    move(
        r,
        'leave',
        0.7,
        events=[('gone', 0.67)],
        root_y='0:0 .1:6 .28:-40/o .7:330/i',
        root_x='0:0 .7:30/l',
        root_angle='0:0 .1:-4 .28:6 .7:16',
        head_angle='0:0 .28:-5 .7:6',
        arms='0:rest .1:wing2 .28:up .7:up',
        hands='0:rest .06:open',
        face='0:joy',
        mouth='0:laugh',
    )
    hold = dict(hand_left='0:grip', held_left='0:paper_plane')
    a = move(
        r,
        'attack',
        1.7,
        then='leave',
        events=[('arrived', 0.5), ('effect', 1.2)],
        root_y='0:320 .28:-40/o .44:0/i .58:-14/o .7:0/i .86:4 .98:-16/o 1.12:0/i 1.3:-18/o 1.44:0/i 1.56:-6/o 1.66:0/i',
        root_x='0:46 .44:10/l .7:0/l .88:12 1:-12/o 1.3:0',
        root_angle='0:9 .28:-6 .44:4 .58:-3 .7:0 .88:13 1:-12/o 1.16:-6 1.3:5 1.44:-4 1.66:0',
        head_angle='0:0 .28:5 .44:-5 .88:-7 1:8 1.3:-4 1.66:0',
        arm_left='0:wing2 .28:show .5:show2 .7:show .88:behind 1:cast/o 1.14:cast 1.3:up 1.44:clap .1:clap'.replace(
            ' .1:clap', ' 1.52:clap2 1.6:clap 1.7:rest'
        ),
        arm_right='0:wing2 .28:wing .44:wing2 .7:wing2 1:wing 1.3:up 1.44:clap 1.52:clap2 1.6:clap 1.7:rest',
        hand_left='0:grip 1:open 1.6:rest',
        hand_right='0:open 1.6:rest',
        held_left='0:paper_plane .99:none',
        held_left__angle='0:0 .28:8 .7:0 .88:22 1:6',
        gaze='0:0,0 .6:-2.5,-1 1.2:-2.5,-1 1.35:0,0',
        face='0:joy .6:sly .98:wow 1.26:joy',
        mouth='0:laugh .6:smirk .98:round 1.26:laugh',
    )
    throw(r, 'attack', 0.99, 'held_left', -330, -70, 0.36, 'paper_plane', (6, 26), 40)
    move(
        r,
        'ready',
        1.2,
        then='taunt',
        events=[('arrived', 0.78)],
        root_y=hop,
        root_x='0:46 .46:12/l .76:0/l',
        root_angle='0:9 .28:-7 .46:5 .62:-5 .76:3 .9:-2 1.05:0',
        head_angle='0:0 .28:5 .46:-6 .62:5 .76:-4 1:0',
        arm_left='0:wing2 .28:show .46:show2 .62:show .76:show2 .97:show',
        arm_right=fl,
        hand_right='0:open .95:rest',
        held_left__angle='0:14 .28:-6 .46:10 .62:-4 .97:0',
        face='0:joy .7:sly',
        mouth='0:laugh .9:smirk',
        **hold
    )
    bob = '0:show .25:show2 .5:show .75:show2 1:show 1.25:show2 1.5:show 1.75:show2 2:show'
    wig = '0:0 .25:10 .5:-4 .75:10 1:0 1.25:10 1.5:-4 1.75:10 2:0'
    ry = '0:0 .16:-8/o .32:0/i .45:-5/o .57:0/i 1.1:0 1.26:-8/o 1.42:0/i 1.55:-5/o 1.67:0/i 2:0'
    move(
        r,
        'taunt',
        2,
        then='ready_idle',
        root_y=ry,
        head_angle='0:0 .16:-5 .6:5 1.26:-5 1.7:4 2:0',
        arm_left=bob,
        arm_right='0:rest .2:wing .5:wing2 .8:wing 1.2:wing2 1.6:rest',
        held_left__angle=wig,
        face='0:sly .6:joy 1.2:sly',
        mouth=speak(0.06, 1.8, 'smirk', 'wide small laugh closed teeth small round wide closed laugh small wide'),
        **hold
    )
    move(
        r,
        'ready_idle',
        5,
        loop=True,
        root_y=ry,
        head_angle='0:0 .16:-4 .57:0 1.26:4 1.67:0 2:0',
        arm_left=bob,
        arm_right='0:rest',
        held_left__angle=wig,
        face='0:sly .8:blink .92:sly 1.2:joy 1.6:sly',
        mouth='0:smirk',
        **hold
    )
    move(
        r,
        'strike',
        1.5,
        events=[('effect', 0.54), ('gone', 1.47)],
        root_y='0:0 .2:4 .32:-16/o .46:0/i .62:-18/o .76:0/i .86:5 1.02:-40/o 1.5:330/i',
        root_x='0:0 .2:12 .32:-12/o .6:0 1.5:30',
        root_angle='0:0 .2:13 .32:-12/o .48:-6 .62:5 .76:-4 .9:0 1.5:12',
        head_angle='0:0 .2:-7 .32:8 .62:-4 .9:0',
        arm_left='0:show .2:behind .32:cast/o .46:cast .62:up .76:clap .84:clap2 .92:clap 1.04:up',
        arm_right='0:rest .32:wing .62:up .76:clap .84:clap2 .92:clap 1.04:up',
        hand_left='0:grip .32:open',
        hand_right='0:open',
        held_left='0:paper_plane .31:none',
        held_left__angle='0:0 .2:22 .32:6',
        gaze='0:0,0 .2:-2.5,-1 .5:-2.5,-1 .65:0,0',
        face='0:sly .3:wow .58:joy',
        mouth='0:smirk .3:round .58:laugh',
    )
    throw(r, 'strike', 0.31, 'held_left', -330, -70, 0.36, 'paper_plane', (6, 26), 40)
    move(
        r,
        'gloat',
        2,
        events=[('arrived', 0.45), ('effect', 1)],
        root_y='0:320 .28:-46/o .46:0/i .62:-30/o .78:0/i .94:-30/o 1.1:0/i 1.26:-30/o 1.42:4/i 1.6:0',
        root_angle='0:9 .28:-8 .46:6 .62:9 .78:0 .94:-9 1.1:0 1.26:9 1.42:0',
        head_angle='0:0 .28:6 .46:-4 .62:-9 .94:9 1.26:-9 1.5:0',
        arms='0:wing2 .28:up .46:clap .62:up .78:clap .94:up 1.1:clap 1.26:up 1.42:belly 1.6:belly 1.9:rest',
        hands='0:open 1.8:rest',
        face='0:joy',
        mouth='0:laugh .94:tongue 1.26:laugh',
    )
    move(
        r,
        'beaten',
        2,
        events=[('arrived', 0.5), ('effect', 1)],
        root_y='0:320 .3:-18/o .44:0/i .54:-5/o .62:0/i 1.02:0 1.16:9/o 1.5:9 1.9:0',
        root_angle='0:6 .3:-4 .5:0 1.16:5 1.5:5 1.9:0',
        head_angle='0:0 .3:4 .5:0 .74:-5 .9:5 1.16:-12/o 1.5:-12 1.9:0',
        arms='0:wing2 .3:wing .54:rest .76:shrug .96:shrug 1.16:droop 1.5:droop 1.9:rest',
        hands='0:open 1.1:rest',
        bun_angle='0:0 .3:14 .44:-12 .58:7 .7:0 1:0 1.2:-24/o 1.34:-17 1.5:-21 1.9:0',
        gaze='0:0,0 .5:-2.5,2 .74:-2.5,2 1.16:0,3 1.5:0,3 1.8:0,0',
        face='0:joy .5:wow 1:cross 1.3:blink 1.42:calm',
        mouth='0:smirk .5:round 1.04:pout',
    )


def sandra():
    r = RIGS['sandra']
    w = 'sandra'
    POSES.update(
        {
            (w, 'rest'): (14, -14, 0),
            (w, 'flex'): (92, 92, 0),
            (w, 'flex2'): (92, 112, 0),
            (w, 'back'): (150, 40, 0),
            (w, 'behind'): (-50, -10, 0),
            (w, 'cast'): (92, -10, 0),
            (w, 'down'): (60, -34, 0),
            (w, 'up'): (158, 8, 0),
            (w, 'weigh'): (60, 96, 0),
            (w, 'weigh2'): (64, 84, 0),
            (w, 'droop'): (4, -2, 0),
            (w, 'shrug'): (40, 74, 10),
            (w, 'point'): (82, 4, 0),
        }
    )
    common(w, dict(hip=(-36, -14), fists=(-44, -6), dust=(-7, -34), dust2=(-14, -28)))
    stamp = '0:320 .22:150/o .34:150 .52:40/o .64:46 .84:-8/o .92:4/i 1:0'
    tilt = '0:4 .22:4 .36:4 .52:-4 .66:-4 .84:2 1:0'
    jolt = '0:0 .22:0 .3:6 .4:0 .52:0 .6:7 .72:0 .92:0 1:8/o 1.15:0'
    move(
        r,
        'enter',
        1.2,
        then='idle',
        events=[('arrived', 0.94)],
        root_y=stamp,
        root_angle=tilt,
        head_angle=jolt,
        arms='0:fists .84:fists 1.05:hip',
        face='0:cross .95:calm',
        mouth='0:pout 1:smirk',
    )
    move(
        r,
        'idle',
        5,
        loop=True,
        root_y='0:0 1:-2 2:0',
        body_angle='0:0 .5:1.5 1.5:-1.5 2:0',
        head_angle='0:0 .6:-2 .7:4 .8:-1 .9:4 1:0 2:0',
        arms='0:hip',
        gaze='0:0,0 .5:-2,0 1.2:-2,0 1.4:0,0',
        face='0:calm .5:sly 1.2:calm 1.6:blink 1.72:calm',
        mouth='0:smirk',
    )
    move(
        r,
        'talk',
        2,
        then='idle',
        root_y='0:0 .2:-3 .3:4/i .42:0 1:-3 1.1:4/i 1.22:0 2:0',
        root_angle='0:0 .2:3 .32:0 1:-3 1.12:0',
        head_angle='0:0 .2:-4 .32:7 .5:0 1:-4 1.12:7 1.3:0',
        arm_left='0:hip .2:weigh .32:point/i .7:point .9:hip 2:hip',
        arm_right='0:hip .9:hip 1:flex 1.12:fists/i 1.4:fists 1.75:hip',
        hand_left='0:rest .2:open .8:rest',
        gaze='0:0,0 .3:-2.5,1 .8:-2.5,1 1:0,0',
        face='0:calm .2:cross .8:sly 1.1:cross 1.5:calm',
        mouth=speak(
            0.1, 1.7, 'smirk', 'teeth small closed wide teeth closed small wide closed teeth round small closed'
        ),
    )
    move(
        r,
        'leave',
        0.8,
        events=[('gone', 0.77)],
        root_y='0:0 .12:-6 .2:44/i .34:44 .44:36 .54:140/i .62:140 .8:330/i',
        root_angle='0:0 .2:-4 .4:-4 .54:4 .8:4',
        head_angle='0:0 .2:0 .26:7 .36:0 .54:0 .6:7 .7:0',
        arms='0:hip .2:fists',
        face='0:calm .2:sly',
        mouth='0:smirk',
    )
    move(
        r,
        'attack',
        1.8,
        then='leave',
        events=[('arrived', 0.6), ('effect', 1.3)],
        root_y='0:320 .18:120/o .28:120 .48:-8/o .56:4/i .64:0 .84:8 1.06:8 1.16:-10/o 1.3:0',
        root_x='0:0 .84:0 1.02:18 1.16:-16/o 1.4:-6 1.6:0',
        root_angle='0:4 .18:4 .34:-3 .5:1 .64:0 .84:4 1.02:16 1.16:-14/o 1.34:-6 1.6:0',
        head_angle='0:0 .28:5 .4:0 .56:0 .64:7 .76:0 1.02:-8 1.16:9 1.4:0 1.6:0',
        arm_left='0:fists .3:weigh .5:weigh .62:weigh2 .7:weigh .78:weigh2 .86:weigh 1.04:back 1.16:cast/o 1.26:down 1.42:dust 1.5:dust2 1.58:dust 1.66:dust2 1.8:hip',
        arm_right='0:fists .8:fists 1.04:point 1.16:rest 1.42:dust2 1.5:dust 1.58:dust2 1.66:dust 1.8:hip',
        hand_left='0:grip 1.16:open 1.35:rest',
        held_left='0:snowball 1.13:none',
        gaze='0:0,0 .5:-2,-1 .8:-2,-1 .9:-2.5,0 1.3:-2.5,0 1.5:0,0',
        face='0:cross .5:sly .9:cross 1.32:sly 1.6:calm',
        mouth='0:pout .5:smirk 1.04:closed 1.14:wide 1.32:smirk',
    )
    throw(r, 'attack', 1.13, 'held_left', -330, -60, 0.22, 'snowball', (0, 300), 26, 'snow_splash', 0.2)
    move(
        r,
        'ready',
        1.25,
        then='taunt',
        events=[('arrived', 0.94)],
        root_y=stamp,
        root_angle=tilt,
        head_angle=jolt,
        arm_right='0:fists .84:fists 1.05:hip',
        arm_left='0:fists .64:fists .9:weigh 1.06:weigh2 1.2:weigh',
        hand_left='0:grip',
        held_left='0:snowball',
        face='0:cross .95:sly',
        mouth='0:pout 1:smirk',
    )
    toss = dict(
        arm_right='0:hip',
        arm_left='0:weigh .2:weigh2 .3:weigh .5:weigh .8:weigh2 .95:weigh 1.4:weigh2 1.55:weigh 2:weigh',
        hand_left='0:grip',
        held_left='0:snowball',
        held_left__y='0:0 .28:0 .5:-34/o .74:0/i .94:0 1.16:-34/o 1.4:0/i 2:0',
        held_left__angle='0:0 .28:0 .74:180/l .94:180 1.4:360/l 2:360',
    )
    move(
        r,
        'taunt',
        2,
        then='ready_idle',
        root_y='0:0 1:-3 2:0',
        head_angle='0:0 .3:-4 .5:4 1:-4 1.3:5 1.8:0',
        face='0:sly .8:cross 1.3:sly',
        mouth=speak(
            0.1, 1.75, 'smirk', 'teeth small closed wide teeth closed small wide closed teeth round small closed'
        ),
        **toss
    )
    move(
        r,
        'ready_idle',
        5,
        loop=True,
        root_y='0:0 1:-2 2:0',
        head_angle='0:0 .5:-4 .74:2 1.16:-4 1.4:2 2:0',
        gaze='0:-1.5,0 .5:-1.5,-2.5 .74:-1.5,0 1.16:-1.5,-2.5 1.4:-1.5,0 2:-1.5,0',
        face='0:sly 1.6:blink 1.72:sly',
        mouth='0:smirk',
        **toss
    )
    move(
        r,
        'strike',
        1.6,
        events=[('effect', 0.5), ('gone', 1.56)],
        root_y='0:0 .2:8 .36:-10/o .5:0 .9:0 1:-6 1.08:44/i 1.18:44 1.32:140/i 1.4:140 1.6:330/i',
        root_x='0:0 .22:18 .36:-16/o .6:0',
        root_angle='0:0 .22:16 .36:-14/o .54:-6 .74:0 1:0 1.08:-4 1.2:-4 1.32:4',
        head_angle='0:0 .22:-8 .36:9 .6:0 1.08:0 1.14:7 1.24:0 1.32:0 1.38:7 1.5:0',
        arm_left='0:weigh .24:back .36:cast/o .46:down .62:dust .7:dust2 .78:dust .86:dust2 1.02:fists',
        arm_right='0:hip .24:point .36:rest .62:dust2 .7:dust .78:dust2 .86:dust 1.02:fists',
        hand_left='0:grip .36:open .55:rest',
        held_left='0:snowball .33:none',
        gaze='0:0,0 .2:-2.5,0 .5:-2.5,0 .7:0,0',
        face='0:sly .2:cross .52:sly .9:calm',
        mouth='0:smirk .24:closed .34:wide .52:smirk',
    )
    throw(r, 'strike', 0.33, 'held_left', -330, -60, 0.22, 'snowball', (0, 300), 26, 'snow_splash', 0.2)
    move(
        r,
        'gloat',
        2,
        events=[('arrived', 0.5), ('effect', 1)],
        root_y='0:320 .18:120/o .28:120 .46:-8/o .54:4/i .62:0 .9:-6/o .98:4/i 1.06:0 1.26:-6/o 1.34:4/i 1.42:0',
        root_angle='0:4 .3:-3 .5:0 .9:-5 .98:0 1.26:5 1.34:0',
        head_angle='0:0 .54:0 .62:7 .74:-3 .9:-6 1.26:6 1.5:0',
        arms='0:fists .46:fists .66:flex .78:flex2 .88:flex .98:flex2 1.1:flex 1.22:flex2 1.34:flex 1.5:fists 1.9:hip',
        hands='0:grip 1.7:rest',
        face='0:cross .5:sly .9:joy',
        mouth='0:pout .5:smirk .9:laugh 1.3:tongue',
    )
    move(
        r,
        'beaten',
        2,
        events=[('arrived', 0.5), ('effect', 1)],
        root_y='0:320 .3:60/o .4:66 .54:-6/o .62:4/i .7:0 .84:-9/o .92:5/i 1:-9/o 1.08:5/i 1.16:-9/o 1.24:5/i 1.36:0',
        root_angle='0:4 .3:-4 .54:0 .84:-4 .92:0 1:4 1.08:0 1.16:-4 1.24:0 1.5:0',
        head_angle='0:0 .6:0 .68:7 .84:-4 .92:7 1:-4 1.08:7 1.16:-4 1.24:7 1.4:-6 1.64:-6 1.94:0',
        arm_left='0:fists .84:flex .92:fists/i 1:flex 1.08:fists/i 1.16:flex 1.24:fists/i 1.44:hip',
        arm_right='0:fists .84:flex .92:fists/i 1:flex 1.08:fists/i 1.16:flex 1.24:fists/i 1.44:hip',
        hands='0:grip 1.4:rest',
        gaze='0:0,0 .5:-2,2 .76:-2,2 .84:0,0 1.36:0,0 1.46:3,-1 1.7:3,-1 1.9:0,0',
        face='0:calm .5:wow .8:cross 1.46:blink',
        mouth='0:closed .5:round .8:teeth 1.36:pout',
    )
