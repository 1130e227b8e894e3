"""Makes the pictures of the social network's achievements, 256 x 256, from the game's own art. Needs rsvg-convert."""
import base64
import json
import subprocess
from pathlib import Path

FOLDER = Path(__file__).resolve().parent.parent
ART = FOLDER.parent / 'art'
PICTURES = {'Score': 'windows/seal_trophy', 'Friends': 'icons/friends', 'First': 'economy/medal_gold', 'Days': 'icons/calendar',
            'Frame': 'economy/reward_frame', 'CardBack': 'economy/reward_deck', 'Souvenir': 'icons/souvenirs', 'Landmark': 'icons/flag'}
for city in json.loads((FOLDER.parent / 'bundles.json').read_text())['cities']:
    PICTURES[city] = f'cities/{city.lower()}/stamp'

for name, art in PICTURES.items():
    inner = base64.b64encode((ART / f'{art}.svg').read_bytes()).decode()
    page = f'''<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><path d="M0 0h256v256H0z" fill="#E2533C"/>
        <circle cx="128" cy="128" r="116" fill="#FBEBD0"/><image x="42" y="42" width="172" height="172" href="data:image/svg+xml;base64,{inner}"/></svg>'''
    subprocess.run(['rsvg-convert', '-o', FOLDER / f'{name}.png'], input=page.encode(), check=True)
