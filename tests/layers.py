"""Checks that each folder includes only itself and what it stands on. The innermost folder that is listed counts."""
import re
import sys
from pathlib import Path, PurePosixPath

PROJECT = Path(__file__).resolve().parent.parent
STANDS_ON = {
    'engine': ['engine'],
    'engine/base': [],
    'engine/data': ['engine/base'],
    'platform': ['engine'],
    'game': ['engine', 'platform', 'game'],
    'game/core': ['engine', 'game/audio', 'game/storage'],
    'game/core/application': ['engine', 'platform', 'game'],
    'game/board/rules': ['engine', 'game/core/values', 'game/liveops/tuning',
                         'game/board/cards/card_infos.h', 'game/board/levels/level_card_infos.h',
                         'game/board/obstacles/obstacle_data.h', 'game/player/level_infos.h',
                         'game/storage/loc_id.h', 'game/storage/localization_manager.h'],
    'localserver': ['engine/base', 'engine/data'],
    'tools': ['engine'],
    'app': ['engine', 'platform', 'game', 'localserver', 'tools'],
    'samples': ['engine', 'game'],
}


def folder_of(file):
    return next((str(folder) for folder in PurePosixPath(file).parents if str(folder) in STANDS_ON), None)


faults = set()
for top in {folder.split('/')[0] for folder in STANDS_ON}:
    for path in (PROJECT / top).rglob('*.*'):
        if path.suffix in ('.h', '.cpp', '.inc'):
            file = path.relative_to(PROJECT).as_posix()
            folder = folder_of(file)
            for included in re.findall(r'^#include "(.*)"', path.read_text(), re.MULTILINE):
                ground = [included, *map(str, PurePosixPath(included).parents)]
                if folder_of(included) != folder and not set(STANDS_ON[folder]).intersection(ground):
                    faults.add(f'{file} must not include {included}')
sys.exit('\n'.join(sorted(faults)) or 0)
