#!/usr/bin/python3
"""menulines.py SCORES BANKS CACHED COMPOSE INPUT...

Makes the voices for what characters say in the menus, when a rare card of theirs is drawn, and about luck in an event.
The voices have no words. Each line repeats the notes of the character's motif for as long as its text takes to appear,
and then plays the motif itself. The notes come from the character's score for lives.
"""
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from pathlib import Path

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).resolve().parents[1] / "art"))

from motifs import Speaker
from studio.tables import rows

SPEAKING_FROM_RARITY = 4

# What characters say about luck, by the number of the cue. After a number was drawn for the bingo card: 1 to 3 if it
# completes lines, 11 to 14 if lines now lack only one number, otherwise 20. At the slot machine: 31 to 33.
ABOUT_LUCK = {
    1: "連成一條了！",
    2: "一次兩條！",
    3: "連這麼多條，今晚不用睡了！",
    11: "還差一格。",
    12: "兩邊都差一格……",
    13: "到處都差一格！",
    14: "只差一格，怎麼這麼多條？",
    20: "沒關係，下一顆。",
    31: "大獎！電來了！",
    32: "中了！",
    33: "下一首會更好。",
}


def banks():
    """For each bank: its path, the character, and the texts by number, each with the name of its cue."""
    for character in sorted({line["Character"] for line in rows("Live2DUIChatMaster")}):
        lines = [line for line in rows("Live2DUIChatMaster") if line["Character"] == character]
        yield f"live2d/live2d_{character:03}", character, {number: (f"vo_uichat_{line['Id']:06}_{character:03}", line["Message"]) for number, line in enumerate(lines)}
    for card in rows("CardMaster"):
        if card["Rarity"] >= SPEAKING_FROM_RARITY:
            yield f"gacha/gacha_{card['Id']:09}", card["Character"], {0: ("draw", card["GachaMessage"])}
    for character in sorted(lucky()):
        yield f"character/{character}", character, {number: (f"luck{number}", text) for number, text in ABOUT_LUCK.items()}


def lucky():
    """The characters who appear in an event's story or can be won from the slot machine."""
    people = {card["Id"]: card["Character"] for card in rows("CardMaster")}
    return {who for event in rows("EventMaster") for who in event.get("EpisodeCharacters", ())} | {
        people[prize["CardId"]] for prize in rows("SlotRewardMaster") if prize.get("CardId")
    }


def score(character, lines):
    speaker = Speaker(character)
    written = [*speaker.header(), "mix tail=.4", "category voice"]
    written += [f"cue {number} {cue} effect line{number}" for number, (cue, _) in lines.items()]
    for number, (_, text) in lines.items():
        written += speaker.section(f"line{number}", str(text))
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
