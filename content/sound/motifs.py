"""Writes scores for characters who speak without words: the notes of their motif, from their score for lives, then the
motif itself.
"""
import re
from itertools import cycle
from pathlib import Path

SOUND = Path(__file__).resolve().parent
MARKS_IN_BAR = 16  # at the tempo of the motifs, a mark lasts about as long as it takes to type a character
NOTE = re.compile(r"[#b]?[1-7][',]*|x")


class Speaker:
    def __init__(self, character):
        self.live = (SOUND / f"downloads/voice/ondemand/live/live_general_{character:03}.song").read_text()
        plain = re.search(r"^\[plain.*?\]\n(.*?)(?:\n\n|\Z)", self.live, re.MULTILINE | re.DOTALL)[1].splitlines()
        self.motif = next(row for row in plain if row.startswith("motif")).split("|")[1]
        self.syllables = [row for row in plain if row.startswith("words")]

    def header(self):
        return re.findall(r"^(?:tempo|key|voice motif) .*", self.live, re.MULTILINE)

    def section(self, name, text, voice="motif"):
        """A section that lasts as long as the text takes to appear."""
        notes = cycle(NOTE.findall(self.motif) or ["x"])
        marks = []
        for phrase in re.findall(r"\w+", re.sub(r"<.*?>", "", text)):
            marks += [mark for _ in phrase[::2] for mark in (next(notes), ".")] + [".", "."]
        marks = marks[:-4]  # the motif replaces the last syllable
        marks += re.findall(rf"{NOTE.pattern}|[-.]", self.motif)
        marks += ["."] * (-len(marks) % MARKS_IN_BAR)
        bars = ["".join(marks[start : start + MARKS_IN_BAR]) for start in range(0, len(marks), MARKS_IN_BAR)]
        return [f"[{name} {len(bars)} loud-16]", f"{voice} | {' | '.join(bars)} |", *self.syllables]
