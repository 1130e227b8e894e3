"""Who does what: one row for every action a character can be asked for. Written to people.md."""
L_, R_, M_, S_ = 'left', 'right', 'middle', 'shop'
# value, action, who, place, in, idle, out, how she or he leaves, delay before showing, note
ROWS = [
    (1, 'AceNoMoreMoves', 'ace', L_, 'no_moves', 'wonder', 'leave', 'Click', 0, ''),
    (2, 'AceLose', 'ace', L_, 'lose', 'idle', 'leave', 'Mid_Or_Action', 0, ''),
    (3, 'AceWin', 'ace', L_, 'win', 'cheer', 'leave', 'Mid_Or_Action', 0, ''),
    (4, 'AceTuto', 'ace', L_, 'enter', 'talk', 'leave', 'Click', 0, ''),
    (5, 'AcePower1', 'ace', M_, 'sweep_in', '', 'sweep_out', 'Direct', 0, 'sweeps the colour off the board'),
    (6, 'AcePower2', 'ace', M_, 'fly_in', '', 'fly_out', 'Direct', 0, 'also for a gift that arrives'),
    (7, 'AceShop', 'ace_shop', S_, 'enter', 'talk', 'leave', 'Click', 0, ''),
    (8, 'AceAd', 'ace', L_, 'offer', 'offer_idle', 'offer_leave', 'Click', 0, ''),
    (2000, 'RezuUnlockStar', 'rezu', L_, 'bring_star', '', 'leave_tray', 'Direct', 0, ''),
    (2001, 'RezuFeedCards', 'rezu', L_, 'bring_cards', '', 'leave_tray', 'Direct', 0, ''),
    (2002, 'RezuLose', 'rezu', L_, 'lose', 'idle', 'leave', 'Mid_Or_Action', 0, ''),
    (2003, 'RezuWin', 'rezu', L_, 'win', 'cheer', 'leave', 'Mid_Or_Action', 0, ''),
    (2004, 'RezuTuto', 'rezu', L_, 'enter', 'talk', 'leave', 'Click', 0, ''),
    (2005, 'RezuTutoRight', 'rezu', R_, 'enter', 'talk_right', 'leave', 'Click', 0, ''),
    (
        2006,
        'RezuDailyRewardOrTravelBonus',
        'rezu',
        L_,
        'bring_parcel',
        'parcel_idle',
        'parcel_leave',
        'Mid_Or_Action',
        0,
        'hands the parcel over as he leaves',
    ),
    (2007, 'RezuMatchCard', 'rezu', L_, 'match_cards', 'match_idle', 'match_leave', 'Click', 0, ''),
]
for n, (who, Name, place, pre, delay) in enumerate(
    (('shelly', 'Shelly', L_, L_, 0.2), ('selma', 'Selma', R_, M_, 0.9), ('sandra', 'Sandra', R_, R_, 1.6))
):
    b = 3000 + 1000 * n
    ROWS += [
        (
            b,
            Name + 'TutoAttack',
            who,
            place,
            'ready',
            'taunt',
            'strike',
            'Click',
            0,
            'last step of its tutorial: she always strikes as she leaves',
        ),
        (
            b + 1,
            Name + 'Attack',
            who,
            place,
            'attack',
            '',
            'leave_rope' if who == 'shelly' else 'leave',
            'Direct',
            0,
            '',
        ),
        (b + 2, Name + 'Lose', who, L_, 'gloat', 'idle', 'leave', 'Mid_Or_Action', 0, 'the player has lost'),
        (b + 3, Name + 'Win', who, L_, 'beaten', 'idle', 'leave', 'Mid_Or_Action', 0, 'the player has won'),
        (b + 4, Name + 'TutoPresentation', who, place, 'enter', 'talk', 'leave', 'Click', 0, ''),
        (b + 5, Name + 'Preview', who, pre, 'enter', 'idle', 'leave', 'Mid_Or_Action', delay, ''),
    ]
EFFECTS = (
    'AceNoMoreMoves AceLose AceWin AcePower1 AcePower2 RezuUnlockStar RezuFeedCards RezuLose RezuWin '
    + ' '.join(f'{s}{a}' for s in ('Shelly', 'Selma', 'Sandra') for a in ('TutoAttack', 'Attack', 'Lose', 'Win'))
).split()


def table(rigs):
    o = '| Value | Action | Puppet | Place | In | Then, until called off | Out | Leaves | Effect happens | Point |\n|---|---|---|---|---|---|---|---|---|---|\n'
    notes = []
    for v, n, who, pl, i, idle, out, how, delay, note in ROWS:
        A = rigs[who].anims
        ch = [idle] if idle else []
        while ch and A[ch[-1]].get('then'):
            ch.append(A[ch[-1]]['then'])
        w, p = '–', '0'
        if n in EFFECTS:
            a = out if n.endswith('TutoAttack') else i
            # The sheet of a win opens beside whoever brings it.
            t = dict(A[a]['events'])['arrived' if n in ('AceWin', 'RezuWin') else 'effect']
            w = f'{t:g} s into `{a}`'
            p = f'{t/A[a]["length"]:.2f}'
        q = lambda x: f'`{x}`' if x else '–'
        o += f'| {v} | {n} | {who} | {pl} | {q(i)} | {", ".join(map(q,ch)) or "–"} | {q(out)} | {how} | {w} | {p} |\n'
        if note or delay:
            notes.append(
                f'- {n}: '
                + '; '.join(
                    x
                    for x in (note, f'shown after {delay:g} s, so that the sisters come one by one' if delay else '')
                    if x
                )
                + '.'
            )
    return o + '\n' + '\n'.join(notes) + '\n'


def mouths(rigs):
    o = ''
    for v, n, who, pl, i, idle, out, *_ in ROWS:
        if who not in ('ace', 'ace_shop'):
            continue
        r = rigs[who]
        M = [j for j in r.joints if j['name'] == 'mouth'][0]['looks']
        A = r.anims
        ch = [i, idle, out]
        k = set()
        while ch:
            a = ch.pop()
            if not a:
                continue
            k |= {M.index(x[1]) for x in A[a]['keys'].get('mouth', {}).get('look', [])}
            t = A[a].get('then')
            if t and a != i:
                ch.append(t)
        o += f'| {n} | {", ".join(str(x) for x in sorted(k))} |\n'
    return '| Action | Mouth frames |\n|---|---|\n' + o


def text(rigs, count):
    M = [j for j in rigs['ace'].joints if j['name'] == 'mouth'][0]['looks']
    return f'''# Six puppets

| Puppet | Shape | Moves | Temper |
|---|---|---|---|
| `ace`, the pilot | broad shoulders, cap, long scarf | arrives on outstretched arms, banking like an aeroplane; one long curve, hardly any bounce | warm, unhurried, never lost for long |
| `ace_shop`, the same at the store | silver hair, a wide tray before her | rises softly, the tray rocks | a born saleswoman who enjoys a chat |
| `rezu`, the porter | barrel with a small hat | bounces on his heels, bows exactly; hat and moustache follow late | proud of every tray |
| `shelly`, steals cards | triangle, two buns | peeps over the edge, waits, then strikes fast | sly |
| `selma`, adds cards | circle, top knot | bounces like a ball, arms in the air | giddy |
| `sandra`, adds obstacles | square, ear muffs | comes up in two heavy steps; everything jolts | stubborn |

## Actions

{table(rigs)}
*Point* is the moment of the effect as a share of the animation (in the three `TutoAttack` rows, of the out animation). Who shows a result stays beside its panel. At every new text of the same speaker `talk` or `taunt` plays again.

## Places

The foot of a puppet (0,0) is on the lower edge of the screen; it comes from below and sinks below. Units are those of a screen 1024 wide.

| Place | From the middle | Scale |
|---|---|---|
| left, right: ace, rezu | 366 | 1.25 (4:3: 1.4) |
| left, right: sisters | 396 | 1.25 (4:3: 1.4) |
| previews: shelly, selma, sandra | −400, 310, 430 | 1.1 |
| middle: the flights of the ace | 0 | 0.8 (4:3: 0.9) |
| shop | 340 | 1.4 |

## puppet.json

`joints`, parents first:
- `pin`: where the joint is pinned to its parent. `angle`: degrees, clockwise, at rest. `look`: the picture it shows, held at its anchor in `index.json`; empty: nothing. `looks`: all that it may show.
- `layer`: drawing order, lowest first; equal layers in the order of the list.
- `flip`: the picture, not the joint, is mirrored. `level`: the joint follows its pin but turns with nobody; its x and y are counted on the screen.
- `shadow`: height h. Before each picture, the same picture in #1A2038 at 11.5 %, three times, moved by a third, two thirds and all of (0.35 h, h) on the screen, however the part is turned. Cheaper: once, 30 %, all of it.
- Place of a joint = parent · move(pin + x, y) · turn(angle) · scale.

`animations`: `length` in seconds; `loop`; `then`: what follows by itself (what follows an entrance is in the table above); `events`: [name, time]. `keys`, by joint and track (`angle`, `x`, `y`, `scale`, `look`; so far nothing is scaled): [time, value] or [time, value, easing towards it]. Easing of u from 0 to 1: none given = u²(3−2u), `linear`, `in` = u², `out` = 1−(1−u)². A `look` changes at once. What has no keys is at rest. When an animation begins while the puppet is on the screen, mix angles, x and y from the last pose for 0.12 s.

| Event | Meaning |
|---|---|
| `arrived` | stands in its place |
| `effect` | the moment for the game to act |
| `gone` | nothing is to be seen any more |
| `trail` | the aeroplane may draw its trail |
| `flag_on`, `flag_off` | the film flag is up, or leaves |
| `match`, `given` | the two cards meet; the parcel leaves the tray |

## Mouth frames of the ace

Frame n is entry n of the mouth's `looks`: {", ".join(f"{i} {m[6:]}" for i,m in enumerate(M))}.

{mouths(rigs)}
## Files

`actions.json`: the columns Puppet, In, Then and Out of the table above, as the game reads them. What follows by itself (`then` in puppet.json) is not repeated there.

`<name>/`: {count} parts, `index.json`, `puppet.json`. `source/build_all.py` makes and checks everything, with the program that `source/svg2png.cpp` becomes. `source/title.py` poses them for the title screen.
'''
