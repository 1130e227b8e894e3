"""Calls without words, one instrument a person: the pilot is a muted clarinet, the porter a bassoon; the three sisters, a triangle, a circle and a square, sound like their shape."""
from book import *


@sound('voice')
def pilot_hello(r):
    """cabin bell; 'Hel-lo, hel-lo! Wel-come to our ci-ty.'"""
    return mix(
        (0, -5, bell('G5', r, 0.55)),
        (0.16, -5, bell('E5', r, 0.6)),
        (
            0.42,
            0,
            say(
                'clarinet',
                r,
                [
                    (0, 0.09, 'E4', 'E4', 0.5, 0.7),
                    (0.1, 0.17, 'A4', 'G4', 1, 1),
                    (0.34, 0.08, 'G4', 'G4', 0.5, 0.7),
                    (0.43, 0.13, 'C5', 'A4', 0.9, 0.95),
                    (0.66, 0.11, 'A4', 'A4', 0.8, 0.95),
                    (0.78, 0.09, 'G4', 'G4', 0.5, 0.7),
                    (0.88, 0.07, 'E4', 'E4', 0.4, 0.6),
                    (0.96, 0.08, 'G4', 'G4', 0.5, 0.7),
                    (1.06, 0.12, 'C5', 'A4', 0.95, 1),
                    (1.2, 0.26, 'G4', 'C4', 0.7, 0.8),
                ],
            ),
        ),
    )


@sound('voice')
def pilot_bye(r):
    """cabin bell; 'La-dies and gen-tle-men, we are lea-ving. Good-bye!'"""
    return mix(
        (0, -5, bell('E5', r, 0.55)),
        (0.16, -5, bell('G5', r, 0.6)),
        (
            0.42,
            0,
            say(
                'clarinet',
                r,
                [
                    (0, 0.12, 'G4', 'G4', 0.9, 0.9),
                    (0.13, 0.07, 'E4', 'E4', 0.5, 0.7),
                    (0.21, 0.06, 'D4', 'D4', 0.4, 0.6),
                    (0.28, 0.12, 'A4', 'G4', 0.9, 1),
                    (0.41, 0.06, 'E4', 'E4', 0.4, 0.6),
                    (0.48, 0.11, 'D4', 'D4', 0.6, 0.7),
                    (0.7, 0.07, 'D4', 'D4', 0.5, 0.7),
                    (0.78, 0.07, 'E4', 'E4', 0.5, 0.75),
                    (0.86, 0.14, 'A4', 'G4', 1, 1),
                    (1.01, 0.16, 'E4', 'D4', 0.6, 0.75),
                    (1.32, 0.12, 'G4', 'G4', 0.7, 0.9),
                    (1.47, 0.34, 'E4', 'C4', 0.9, 0.9),
                ],
            ),
        ),
    )


@sound('voice')
def pilot_yes(r):
    return say(
        'clarinet',
        r,
        [(0, 0.08, 'E4', 'G4', 0.5, 0.8), (0.1, 0.09, 'G4', 'G4', 0.6, 0.85), (0.21, 0.27, 'C5', 'E5', 1, 1)],
    )


@sound('voice')
def porter_yes(r):
    return say('bassoon', r, [(0, 0.1, 'G3', 'G3', 0.6, 0.85), (0.13, 0.3, 'C4', 'G3', 0.95, 1)], vib=10)


@sound('voice')
def both_yes(r):
    return mix(
        (0, 0, say('clarinet', r, [(0, 0.09, 'G4', 'G4', 0.6, 0.8), (0.12, 0.3, 'E5', 'E5', 1, 1)])),
        (
            0.01,
            -1,
            say('bassoon', r, [(0, 0.09, 'E3', 'E3', 0.6, 0.8), (0.12, 0.3, 'C4', 'C4', 0.9, 1)], vib=8),
        ),
    )


@sound('voice')
def shelly(r):
    return say(
        'triangle',
        r,
        [
            (0, 0.07, 'E5', 'G5', 0.8, 0.85),
            (0.09, 0.07, 'E5', 'G5', 0.8, 0.9),
            (0.18, 0.07, 'E5', 'G5', 0.85, 0.9),
            (0.28, 0.2, 'A5', 'E5', 1, 1),
        ],
        vib=10,
    )


@sound('voice')
def selma(r):
    return say('round', r, [(0, 0.13, 'A4', 'C5', 0.7, 0.85), (0.17, 0.3, 'G5', 'C5', 1, 1)], vib=18)


@sound('voice')
def sandra(r):
    return say(
        'square',
        r,
        [(0, 0.1, 'C4', 'C4', 0.5, 0.9), (0.12, 0.1, 'C4', 'C4', 0.5, 0.9), (0.25, 0.28, 'G4', 'E4', 0.9, 1)],
        vib=5,
    )


@sound('voice')
def all_three(r):
    return mix(
        (0, 0, say('triangle', r, [(0, 0.08, 'A5', 'G5', 0.8, 0.9), (0.12, 0.24, 'E5', 'D5', 1, 1)])),
        (0.015, -1, say('round', r, [(0, 0.08, 'E5', 'D5', 0.8, 0.9), (0.12, 0.24, 'C5', 'A4', 1, 1)])),
        (0.005, -3, say('square', r, [(0, 0.08, 'A4', 'G4', 0.7, 0.9), (0.12, 0.26, 'E4', 'D4', 0.9, 1)])),
    )
