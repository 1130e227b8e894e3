"""Writes the generated files."""
import json
from pathlib import Path

ROOT = Path(__file__).parent.parent


def text(value, indent=0):
    """JSON for people: whatever is flat or short stays on one line."""
    flat = json.dumps(value, ensure_ascii=False)
    inner = value.values() if isinstance(value, dict) else value if isinstance(value, list) else ()
    holds = any(isinstance(item, (dict, list)) for item in inner)
    if not inner or len(flat) + indent < 240 or (not holds and indent):
        return flat
    pad = ' ' * (indent + 1)
    if isinstance(value, dict):
        lines = [f'{pad}{json.dumps(name)}: {text(item, indent + 1)}' for name, item in value.items()]
    else:
        lines = [pad + text(item, indent + 1) for item in value]
    return '{['[isinstance(value, list)] + '\n' + ',\n'.join(lines) + '\n' + ' ' * indent + '}]'[isinstance(value, list)]


def write(path, value):
    path = ROOT / path
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(value if isinstance(value, str) else text(value) + '\n')
