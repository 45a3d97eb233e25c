#!/usr/bin/python3
"""storyvoices.py SCORES BANKS CACHED COMPOSE INPUT...

Makes the voices of the stories from their scripts. Each voice command gets its cue: the motif of the speaker, for about
as long as the message after the command. There are only a few lengths, so that lines of one character can share their
sound.
"""
import re
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

sys.dont_write_bytecode = True

from motifs import SOUND, Speaker

FILES = SOUND.parent / "files/adv"
LENGTHS = (2, 8, 16)  # in characters
COMMAND = re.compile(r"［(.+?)：(.*?)］")


def characterIds():
    text = (FILES / "settings/character_id_table.txt").read_text()
    pairs = (re.split("[:：]", row) for row in text.splitlines() if row and not row.startswith(";"))
    return {name: int(number) for name, number in pairs}


def spokenLines(script):
    """Returns for each voice command its cue, the name of the speaker, and the text."""
    speaker, waiting, text = "", [], []
    for line in [*script.read_text().splitlines(), ""]:
        line = line.strip("\t")
        if line and (text or not line.startswith(("［", ";", "#", "//", "{", "}", "("))):
            text.append(line)
        elif text:
            yield from ((cue, name, "".join(text)) for cue, name in waiting)
            waiting, text = [], []
        for command, values in COMMAND.findall(line):
            first, *others = values.split("、")
            if command == "話":
                speaker = first
            elif command == "音Voice":
                waiting.append((first, speaker))
            elif command == "Live2Dキャラボイス":
                waiting += [(value.removeprefix("キュー名："), first) for value in others if value.startswith("キュー名：")]


def score(script, ids):
    """Returns an empty text for a story without voices."""
    speakers, sections, cues = {}, {}, []
    for cue, name, text in spokenLines(script):
        if name not in ids:
            continue
        character = ids[name]
        speakers.setdefault(character, Speaker(character))
        length = next((length for length in LENGTHS if len(text) <= length), LENGTHS[-1])
        section = f"say{character}_{length}"
        if section not in sections:
            sections[section] = speakers[character].section(section, "哈" * length, f"voice{character}")
        cues.append(f"cue {len(cues)} {cue} effect {section}")
    if not cues:
        return ""
    common = next(iter(speakers.values())).header()[:2]
    voices = [speaker.header()[2].replace("voice motif", f"voice voice{character}") for character, speaker in speakers.items()]
    rows = [row for section in sections.values() for row in section]
    return "\n".join([*common, *voices, "mix tail=.3", "category voice", *cues, *rows]) + "\n"


def render(script):
    scores, banks, cached, compose, *inputs = sys.argv[1:]
    written = score(script, IDS)
    if not written:
        return
    file, bank = Path(scores, f"{script.stem}.song"), Path(banks, f"{script.stem}.acb")
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(written)
    subprocess.run([cached, bank, file, *inputs, "--", "nice", compose, "voices", file, bank], check=True)


IDS = characterIds()
with ThreadPoolExecutor(4) as workers:
    list(workers.map(render, sorted((FILES / "ondemand/scenario").glob("sce_*.txt"))))
