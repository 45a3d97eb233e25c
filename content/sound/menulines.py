#!/usr/bin/python3
"""menulines.py SCORES BANKS CACHED COMPOSE INPUT...

Makes the voices of what people say in the menus, and when a rare card of theirs is drawn. Nobody has words: a line is
the notes of its speaker's motif, taken from their score for lives, for as long as the text takes to appear, and then the
motif itself.
"""
import re
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from itertools import cycle
from pathlib import Path

SOUND = Path(__file__).resolve().parent
sys.dont_write_bytecode = True
sys.path.insert(0, str(SOUND.parent / "art"))

from studio.tables import rows

MARKS_IN_BAR = 16  # at the motifs' tempo a mark lasts about as long as a character takes to be typed
SPEAKING_FROM_RARITY = 4
NOTE = re.compile(r"[#b]?[1-7][',]*|x")


def section(name, text, motif, syllables):
    notes = cycle(NOTE.findall(motif) or ["x"])
    marks = []
    for phrase in re.findall(r"\w+", re.sub(r"<.*?>", "", text)):
        marks += [mark for _ in phrase[::2] for mark in (next(notes), ".")] + [".", "."]
    marks = marks[:-4]  # the motif takes the place of the last syllable
    marks += re.findall(rf"{NOTE.pattern}|[-.]", motif)
    marks += ["."] * (-len(marks) % MARKS_IN_BAR)
    bars = ["".join(marks[start : start + MARKS_IN_BAR]) for start in range(0, len(marks), MARKS_IN_BAR)]
    return [f"[{name} {len(bars)} loud-21]", f"motif | {' | '.join(bars)} |", *syllables]


def banks():
    """By their path, the speaker and the lines, each with the name of its cue."""
    for character in sorted({line["Character"] for line in rows("Live2DUIChatMaster")}):
        lines = [line for line in rows("Live2DUIChatMaster") if line["Character"] == character]
        yield f"live2d/live2d_{character:03}", character, [(f"vo_uichat_{line['Id']:06}_{character:03}", line["Message"]) for line in lines]
    for card in rows("CardMaster"):
        if card["Rarity"] >= SPEAKING_FROM_RARITY:
            yield f"gacha/gacha_{card['Id']:09}", card["Character"], [("draw", card["GachaMessage"])]


def score(character, lines):
    live = (SOUND / f"downloads/voice/ondemand/live/live_general_{character:03}.song").read_text()
    plain = re.search(r"^\[plain.*?\]\n(.*?)(?:\n\n|\Z)", live, re.MULTILINE | re.DOTALL)[1].splitlines()
    motif = next(row for row in plain if row.startswith("motif")).split("|")[1]
    syllables = [row for row in plain if row.startswith("words")]

    written = [*re.findall(r"^(?:tempo|key|voice motif) .*", live, re.MULTILINE), "mix tail=.4", "category voice"]
    written += [f"cue {number} {cue} effect line{number}" for number, (cue, _) in enumerate(lines)]
    for number, (_, text) in enumerate(lines):
        written += section(f"line{number}", str(text), motif, syllables)
    return "\n".join(written) + "\n"


def render(spoken):
    path, character, lines = spoken
    scores, target, cached, compose, *inputs = sys.argv[1:]
    file, bank = Path(scores, f"{path}.song"), Path(target, f"{path}.acb")
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(score(character, lines))
    subprocess.run([cached, bank, file, *inputs, "--", "nice", compose, "bank", file, bank], check=True)


with ThreadPoolExecutor(4) as workers:
    list(workers.map(render, banks()))
