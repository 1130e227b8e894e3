"""Every remote value that the game reads: its kind and the default built into the game, by its key."""
import json
import re
from pathlib import Path

from cities import NAMES

LIST = Path(__file__).resolve().parents[3] / 'game/liveops/remote_variables.inc'
KIND = {'BOOL': 'bool', 'INTEGER': 'integer', 'FLOAT': 'float', 'STRING': 'string'}

VALUES = {f'Worlds.{i} - {name} Is Active': ('bool', i == 1) for i, name in enumerate(NAMES, 1)}
for kind, key, default in re.findall(r'^([A-Z]+)\("(.+?)", (.*)\)$', LIST.read_text(), re.MULTILINE):
    VALUES[key] = (KIND[kind], json.loads(default))
VALUES |= {key: ('string', '') for key in re.findall(r'^FILE\("(.+?)"\)$', LIST.read_text(), re.MULTILINE)}
WORDS = set(re.findall(r'^([^#\n].*?) =', (Path(__file__).resolve().parents[2] / 'texts/live_en.txt').read_text(), re.MULTILINE))


def _names(pattern):
    return [found[1] for found in (re.fullmatch(pattern, key) for key in VALUES) if found]


QUESTS = _names(r'Quest\.Quest Types\.([^.]+)\.Enabled')
# price in cents, coins, bonus
PACKAGES = [(int(cents), *(VALUES[f'Store.Package Config.PKG_TICKETS_{cents}.{field}'][1] for field in ('Coins Base Amount', 'Coins Bonus Multiple')))
            for cents in _names(r'Store\.Package Config\.PKG_TICKETS_(\d+)\.Coins Base Amount')]
