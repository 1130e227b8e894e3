"""Rewards and endings: the pit of the paper theatre, seven players, five tones."""
from book import *
from desk import peg, press


@sound('reward')
def star_drop(r, tone='C5'):
    """a wooden star falls into its hole, with one small bounce"""
    return mix(
        (0, -5, knock(r, 784, 0.06)),
        (0, -3, thud(150, 0.08)),
        (0, 0, tongue(tone, r, 1.1)),
        (0.115, -11, knock(r, 880, 0.045)),
        (0.115, -9, tongue(tone, r, 0.8)),
    )


@sound('reward', cut=0.9)
def star_pin(r, tone='E5'):
    """a star is pinned on: click and a little bell"""
    return mix(
        (0, -8, clack(r, 1700, 0.03)),
        (0, -8, knock(r, 820, 0.04)),
        (0, 0, bell(tone, r, 0.55)),
        (0, -6, pizz(tone[0] + str(int(tone[1]) - 1), r, 0.8)),
    )


@sound('reward')
def star_hung(r):
    return mix(
        (0, -3, rub(r, 0.09, 3300, 1900)),
        (0.08, -6, knock(r, 700, 0.06)),
        (0.08, 0, bell('A5', r, 0.5)),
        (0.08, -4, pizz('A4', r)),
        (0.2, -6, bell('E6', r, 0.45)),
    )


@sound('reward')
def gold(r):
    return mix(
        (0, 0, strum('C4 G4 C5 E5', r, 0.03)),
        (0.03, -2, bell('G5', r, 0.7)),
        (0.1, -2, bell('C6', r, 0.7)),
        (0.17, -4, bell('E6', r, 0.7)),
        (0.2, -13, shimmer(r, s=0.35, n=6, long=0.4)),
    )


@sound('reward')
def way_on(r):
    return mix(
        (0, -1, pop_up(r, 1.1)),
        (0.06, -3, pizz('G4', r)),
        (0.07, 0, comb('D5', r, 0.6)),
        (0.17, 0, comb('G5', r, 0.7)),
        (0.17, -5, pizz('C4', r)),
    )


@sound('reward', cut=0.62)
def coins(r):
    """seven small brass coins hop out of the purse, upwards"""
    w = 'G6 A6 C7 D7 E7 G7 A7'.split()
    t = np.cumsum([0, 0.075, 0.07, 0.062, 0.055, 0.05, 0.045])
    return mix(
        *[
            (
                t[i] + r.uniform(-0.004, 0.004) if i else 0,
                -4 + 0.4 * i,
                mix((0, 0, coin(r, hz(q), 0.2, 0.0004)), (0, -10, knock(r, 900, 0.025))),
            )
            for i, q in enumerate(w)
        ],
        (0, -9, thud(210, 0.05))
    )


@sound('reward')
def wheel_stop(r):
    return mix(
        (0, 0, peg(r)),
        (0, -3, knock(r, 520, 0.07)),
        (0.06, 0, strum('C4 E4 G4', r, 0.012)),
        (0.06, -2, bell('G5', r, 0.7)),
        (0.15, -3, bell('C6', r, 0.8)),
    )


@sound('reward')
def sum_line(r, a='C5', b='G5', low='C4'):
    """one line of a bill: the paper slides in, two tones"""
    return mix(
        (0, -9, rub(r, 0.1, 2000, 3400)),
        (0.0, -2, tongue(a, r)),
        (0.0, -4, pizz(low, r)),
        (0.11, 0, comb(b, r, 0.55)),
    )


@sound('reward', tap=True)
def gift(r):
    """bow, lid, and a box that sings"""
    return mix(
        (0, -2, flick(r, 0.9)),
        (0, -5, rub(r, 0.16, 2800, 6200, env(0.16, (0, 0.4), (0.13, 1), (0.16, 0)), 0.15)),
        (0.15, -1, flap(r, 1.2)),
        (0.15, -4, thud(160, 0.08)),
        (0.19, -3, comb('G5', r, 0.7)),
        (0.27, -3, comb('C6', r, 0.7)),
        (0.35, -3, comb('D6', r, 0.7)),
        (0.43, -2, comb('G6', r, 0.7)),
        (0.43, -5, strum('C4 G4 E5', r)),
        (0.5, -14, shimmer(r, s=0.3, n=5, long=0.35)),
    )


@sound('reward')
def token(r):
    return mix(
        (0, -7, flick(r)),
        (0, 0, tongue('E5', r, 1.1)),
        (0, -10, knock(r, 1200, 0.03)),
        (0.1, 0, tongue('A5', r, 1.2)),
        (0.1, -5, comb('E6', r, 0.4)),
    )


@sound('reward')
def sparkle(r):
    return mix(
        (0, 0, shimmer(r, 'C6 D6 E6 G6 A6 C7', 0.38, 8, comb, 6, long=0.4)),
        (0, -7, flick(r)),
        (0.0, -6, pizz('G4', r)),
    )


@sound('reward')
def booster(r):
    return mix(
        (0, -1, pop_up(r)),
        (0.06, -2, strum('A3 E4 A4', r, 0.015)),
        (0.07, -1, comb('C5', r, 0.5)),
        (0.15, -1, comb('E5', r, 0.5)),
        (0.23, 0, comb('A5', r, 0.8)),
    )


@sound('reward')
def fan(r):
    """more cards: a fan is opened"""
    return mix(
        *[
            (
                0.038 * i,
                -5 + 0.6 * i,
                mix((0, 0, flick(r, 0.85 + 0.05 * i)), (0, -9, rub(r, 0.05, 2300, 3900))),
            )
            for i in range(7)
        ],
        (0.27, -2, land(r, 1.2)),
        (0.27, -1, comb('E5', r, 0.6)),
        (0.27, -4, pizz('C4', r)),
        (0.36, 0, comb('G5', r, 0.7))
    )


@sound('reward')
def new_city(r):
    """the lock falls, the scene unfolds, the journey theme"""
    return mix(
        (0, -2, padlock(r, 1300)),
        (0.2, -9, rub(r, 0.45, 1200, 3000, hump(0.45, 0.6), 0.4)),
        (0.22, 0, play(comb, r, 'C4:0:-3 G4:.11:-3 D5:.22:-2 E5:.33:-2 G5:.44:-1', long=0.6)),
        (0.22, -4, play(pizz, r, 'C3:0 G3:.22')),
        (0.77, 0, bell('C6', r, 0.8)),
        (0.77, 0, strum('C3 G3 E4 G4 C5', r, 0.014)),
        (0.77, -5, comb('E6', r, 0.8)),
        (0.8, -6, flap(r, 1.3)),
        (0.95, -14, shimmer(r, s=0.5, n=7, long=0.4)),
    )


@sound('reward')
def present(r):
    """something better: a full chord at once, then up"""
    return mix(
        (0, 0, strum('C3 G3 C4 E4 G4', r, 0.013)),
        (0, -2, bell('G5', r, 0.7)),
        (0.15, -2, bell('A5', r, 0.7)),
        (0.3, 0, bell('C6', r, 0.9)),
        (0.3, -4, comb('E6', r, 0.8)),
        (0.3, -6, pizz('C4', r)),
        (0.42, -14, shimmer(r, s=0.45, n=7, long=0.4)),
    )


@sound('reward')
def best(r):
    """leaves the first moment to the stamp"""
    return mix(
        (0.1, -2, play(bell, r, 'G5:0 G5:.09:-2 C6:.18:0 E6:.36:0', long=0.6)),
        (0.1, -2, play(pizz, r, 'G3:0 C4:.18 E4:.2 G4:.36')),
        (0.46, -5, bell('C6', r, 0.7)),
        (0.55, -15, shimmer(r, s=0.35, n=5, long=0.35)),
    )


@sound('reward', tap=True)
def prize_card(r):
    return mix(
        (0, -1, flick(r)),
        (0, -5, rub(r, 0.08, 2200, 4200)),
        (0.1, 0, land(r, 1.2)),
        (0.14, -1, play(comb, r, 'E5:0 G5:.08 C6:.17 E6:.29:-1', long=0.65)),
        (0.31, -3, strum('C4 G4 E5', r)),
        (0.42, -15, shimmer(r, s=0.3, n=5, long=0.35)),
    )


@sound('reward')
def sticker(r):
    return mix(
        (0, -6, tear(r, 0.1)),
        (0.11, 0, flap(r, 1.1)),
        (0.11, -3, thud(150, 0.08)),
        (0.19, -7, rub(r, 0.08, 1500, 2300)),
        (0.2, -1, play(bell, r, 'A5:0:-1 C6:.1:-1 E6:.2:0', long=0.6)),
        (0.2, -3, strum('A3 E4 C5', r)),
    )


@sound('reward')
def unveiled(r):
    return mix(
        (0, -5, rub(r, 0.2, 1500, 3600, hump(0.2, 0.7), 0.3)),
        (0.16, 0, strum('A3 E4 A4 C5', r, 0.014)),
        (0.17, -1, bell('E5', r, 0.7)),
        (0.3, -1, bell('A5', r, 0.8)),
        (0.43, -2, bell('C6', r, 0.8)),
    )


@sound('reward')
def notice(r):
    return mix(
        (0, -4, press(r)), (0, 0, comb('G5', r, 0.6)), (0.0, -5, pizz('C4', r)), (0.12, 0, comb('C6', r, 0.7))
    )


@sound('reward')
def notice_item(r):
    return mix(
        (0, -4, press(r)), (0, 0, comb('A5', r, 0.6)), (0.0, -5, pizz('A3', r)), (0.12, 0, comb('E6', r, 0.6))
    )


@sound('reward')
def collected(r):
    return mix(
        (0, 0, pizz('C5', r)),
        (0.0, -7, coin(r, hz('C7'), 0.16)),
        (0.075, 0, pizz('G5', r)),
        (0.075, -4, comb('G5', r, 0.5)),
    )


@sound('reward')
def five_steps(r, last=1):
    return mix(
        (0, 0, play(tongue, r, 'C5:0:-4 D5:.09:-3 E5:.18:-2 G5:.27:-1 A5:.36:0')),
        *(
            [
                (0.48, 0, bell('C6', r, 0.8)),
                (0.48, -1, strum('C4 G4 E5', r)),
                (0.5, -15, shimmer(r, s=0.3, n=5, long=0.35)),
            ]
            if last
            else []
        )
    )


@sound('reward')
def complete(r):
    return mix(
        (0, 0, strum('C3 G3 E4 C5', r, 0.013)),
        (0, 0, bell('C6', r, 0.8)),
        (0.08, -3, bell('E6', r, 0.7)),
        (0.16, -5, bell('G6', r, 0.6)),
    )


@sound('reward')
def handed_over(r):
    return mix(
        (0, -4, rub(r, 0.09, 1800, 3300)),
        (0.07, -6, flap(r, 1.0)),
        (0.07, 0, play(pizz, r, 'G4:0 C5:.08 E5:.16')),
        (0.07, -2, play(comb, r, 'G5:.0 C6:.16', long=0.6)),
    )


@sound('reward')
def cheer(r):
    """puppet and pit: here it comes"""
    return mix(
        (
            0,
            0,
            say(
                'clarinet',
                r,
                [
                    (0, 0.08, 'G4', 'G4', 0.5, 0.75),
                    (0.1, 0.08, 'C5', 'C5', 0.6, 0.8),
                    (0.2, 0.26, 'E5', 'E5', 0.9, 1),
                ],
                vib=12,
                mute=0.7,
            ),
        ),
        (0, -4, play(pizz, r, 'C4:0 G4:.1 C5:.2')),
    )
