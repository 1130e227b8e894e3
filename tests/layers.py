"""Checks that each folder includes only itself and what it stands on."""
import re
import sys
from pathlib import Path

PROJECT = Path(__file__).resolve().parent.parent
STANDS_ON = {
    'engine/base': [],
    'engine/data': ['engine/base'],
    'engine': [],
    'platform': ['engine'],
    'game': ['engine', 'platform'],
    'localserver': ['engine/base', 'engine/data'],
    'tools': ['engine'],
    'app': ['engine', 'platform', 'game', 'localserver', 'tools'],
    'samples': ['engine', 'game'],
}

faults = set()
for folder, others in STANDS_ON.items():
    allowed = tuple(f'{name}/' for name in [folder, *others])
    for file in (PROJECT / folder).rglob('*.*'):
        if file.suffix in ('.h', '.cpp', '.inc'):
            for included in re.findall(r'^#include "(.*)"', file.read_text(), re.MULTILINE):
                if not included.startswith(allowed):
                    faults.add(f'{file.relative_to(PROJECT)} must not include {included}')
sys.exit('\n'.join(sorted(faults)) or 0)
