"""Reads from the scripts of the stories what pictures need: who speaks, most often first, and where the story begins."""
import re
from collections import Counter

from .folders import ROOT

ADV = ROOT.parent / "files" / "adv"


def table(name):
    lines = (ADV / "settings" / f"{name}.txt").read_text().splitlines()
    return dict(line.split(":", 1) for line in lines if line and not line.startswith(";"))


def castOf(category, episode):
    """Returns the ids of an episode's characters, the file of its first background, and whether it begins in the dark.
    All are empty if there is no script.
    """
    file = ADV / "ondemand" / "scenario" / f"sce_{category}{episode:09}.txt"
    if not file.exists():
        return (), "", False
    text, ids = file.read_text(), table("character_id_table")
    lines = Counter(re.findall(r"^［Live2Dキャラボイス：(.+?)、", text, re.MULTILINE))
    places = (place for place in re.findall(r"^［背景QZV：(.+?)[、］]", text, re.MULTILINE) if "card_chara" not in place)
    place = next(places, "")
    people = tuple(int(ids[name]) for name, _ in lines.most_common() if name in ids)
    return people, table("background_table").get(place, place), "［画面フィルム表示：夜色" in text.partition("［話：")[0]
