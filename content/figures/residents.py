#!/usr/bin/python3
"""Writes bones, motions and atlas of every character's figure on the town map: residents.py FOLDER."""

import json
import sys
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).parent.parent / "art"))

from passersby import swing
from pictures.residents import FLOOR, HEIGHT, MOODS, WIDTH
from studio.tables import rows

BONES = [dict(name="root"), dict(name="body", parent="root")]
SLOTS = [dict(name="figure", bone="body", attachment="normal")]


def speech(mood, seconds):
    """In the first half of the time the mouth moves, in the second half the character listens."""
    return dict(figure=[[seconds / 2 * i / 8, "normal" if i % 2 else mood] for i in range(8)])


HOPS = [[0, 0], [0.15, 14, "OutQuad"], [0.3, 0, "InQuad"], [0.45, 14, "OutQuad"], [0.6, 0, "InQuad"], [2.4, 0]]
MOTIONS = {
    "00_stay": dict(bones=dict(body=dict(scaleY=swing(0.008, 2.4, 1)))),
    "06_talk_A": dict(bones=dict(body=dict(turn=swing(1.5, 2.4))), slots=speech("talk", 2.4)),
    "07_talk_B": dict(bones=dict(body=dict(y=HOPS)), slots=dict(figure=[[0, "joy"], [1.2, "normal"]])),
}


def skin(name, direction):
    return dict(name=name, attachments=dict(figure={mood: dict(y=FLOOR - HEIGHT / 2, scaleX=direction) for mood in MOODS}))


def main(folder):
    folder.mkdir(parents=True, exist_ok=True)
    # The map mirrors figures that face the other way. The skin "reverse" is mirrored already, so that partings and
    # lettering are the right way round again.
    figure = json.dumps(dict(bones=BONES, slots=SLOTS, skins=[skin("normal", 1), skin("reverse", -1)], motions=MOTIONS))
    regions = [f"{mood} {i * WIDTH} 0 {WIDTH} {HEIGHT} 0 0 0 {WIDTH} {HEIGHT} -1" for i, mood in enumerate(MOODS)]
    for character in rows("CharacterMaster"):
        name = f"spine_chara_{character['Id']:03}0000"
        (folder / f"{name}.json").write_text(figure)
        (folder / f"{name}.atlas").write_text("\n".join(["", f"{name}.png", f"{len(MOODS) * WIDTH} {HEIGHT}", *regions, ""]))


main(Path(sys.argv[1]))
