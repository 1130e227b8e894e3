"""The book of recipes: each is a function of a seeded random source and, if it has any, of a tone or size."""
from dsp import *
from props import *
from tunes import *

BOOK = {}
#            target   room
GROUP = dict(
    card=(-24, -25), ui=(-26, -24), under=(-28, -26), reward=(-20, -15), scene=(-26, -11), voice=(-22, -17)
)


def sound(group, tap=False, loop=0.0, wet=None, cut=None):
    """tap: answers a finger, so it must be there at once; loop: length in seconds that joins itself."""

    def deco(f):
        BOOK[f.__name__] = dict(
            make=f, group=group, tap=tap, loop=loop, wet=GROUP[group][1] if wet is None else wet, cut=cut
        )
        return f

    return deco
