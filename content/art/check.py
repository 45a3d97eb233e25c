"""Finds mistakes that would make the rendering or the packing fail, without drawing anything."""
import re
from collections import Counter

import catalogue
from cards import CARDS, cardOf
from cards.card import HIGH
from figure.moods import MOODS
from model.motions import MOTIONS
from people import HABITS, PEOPLE, nameOf
from people.habits import Gesture
from pictures.figures import posed
from poses import POSES
from studio.folders import ROOT
from studio.sources import importsOf
from studio.tables import FOLDER, ids, members, rows, statements

BELOW_FACE = 108  # a wide screen centres the point that is this far below the middle of the head
RECORDS = (("people", "*/[!_.]*.py"), ("cards/moments", "*/[!_.]*.py"), ("places/venues", "[!_.]*.py"))


def problems():
    paths = Counter(cut.path for kind in ("generated", "media") for job in catalogue.jobs(kind) for cut in job.files)
    yield from (f"two jobs in catalogue/ draw {path}" for path, count in paths.items() if count > 1)
    yield from (f"no job in catalogue/ draws {path}, which the tables need" for path in requiredPictures() if f"download/{path}" not in paths)

    drawn = {person.id for person in PEOPLE.values()}
    yield from (f"no file in people/ has the id {character}, which is in CharacterMaster" for character in ids("CharacterMaster") if character not in drawn)
    for who in PEOPLE:
        if who not in HABITS or HABITS[who].playing not in POSES:
            yield f"{who} needs HABITS in its file in people/, with a pose from poses/ as `playing`"
    yield from unknownMotions()
    yield from misplacedHeads()
    yield from impossiblePoses()
    yield from importedRecords()


def importedRecords():
    """People, cards and places must be looked up, not imported. Otherwise a change to one of them would redraw every
    picture whose program imports it, directly or not.
    """
    records = {file for folder, pattern in RECORDS for file in (ROOT / folder).glob(pattern)}
    for file in ROOT.rglob("[!.]*.py"):
        for record in importsOf(file) & records:
            yield f"{file.relative_to(ROOT)} must not import {record.relative_to(ROOT)}, but look it up by its name"


def misplacedHeads():
    """The game uses the position of the head in CardMaster to crop a card, so it must match the drawing."""
    for card in rows("CardMaster"):
        if drawn := cardOf(card["Id"]):
            distances = [round(1 - (drawn.shot(number)[0].framing.y + BELOW_FACE) / (HIGH / 2), 2) for number in (0, 1)]
            if [float(distance) for distance in card.get("CardIllustHeadDistanceY", ())] != distances:
                yield f"card {card['Id']} in CardMaster needs CardIllustHeadDistanceY=[{distances[0]} {distances[1]}]"


def impossiblePoses():
    """Solves the bones of every pose in use. This finds most mistakes in a record long before anything is rendered."""
    wanted = [(f"the pose {name}", "hewan", pose, "normal", "day") for name, pose in POSES.items()]
    for who, habits in HABITS.items():
        gestures = Gesture(habits.standing, "normal"), habits.glad, habits.sad
        wanted += [(f"a gesture of {who}", who, gesture.pose, gesture.mood, "day") for gesture in gestures]
    for card in CARDS.values():
        for shot, outfit in map(card.shot, (0, 1)):
            wanted.append((f"card {card.id}", nameOf(card.id // 10000), shot.pose, shot.mood, outfit))
    for subject, who, pose, mood, outfit in wanted:
        try:
            posed(who, pose, mood, outfit).extent()
        except Exception as error:
            yield f"{subject} cannot be drawn: {error!r}"


def unknownMotions():
    """Finds names of motions and moods that do not exist. The game would ignore them without a message."""
    motions = {"default", *MOTIONS, *(f"{name}_E" for name, motion in MOTIONS.items() if not motion.loops)}
    expressions = {"", "default", *(f"E_{mood}" for mood in MOODS)}
    for line in rows("Live2DUIChatMaster"):
        for entry in filter(None, line.get("Motion", "").split(",")):
            motion, _, expression = entry.partition("@")
            if motion not in motions or expression not in expressions:
                yield f"row {line['Id']} of Live2DUIChatMaster uses the motion {entry}, which does not exist"


def requiredPictures():
    """Yields the pictures that the `media` lines of checks.txt ask for, and the candidates of votes."""
    for kind, table, *rest in (check for file in sorted(FOLDER.rglob("checks.txt")) for check in statements(file.read_text())):
        if kind == "media" and rest[0].endswith((".png", ".jpg")):
            conditions = members(rest[1:], ())
            for row in rows(table):
                if conditions.items() <= row.items():
                    yield fill(rest[0], row)
    # Each candidate of a vote needs a picture, because nothing else distinguishes the candidates.
    votes = {shop["Id"] for shop in rows("ExchangeMaster") if shop.get("IsPollingPlace")}
    for item in rows("ExchangeItemMaster"):
        if item["Exchange"] in votes:
            yield f"ondemand/exchange_shop/polling_place/candidate_{item['Id']:06}.png"


def fill(pattern, row):
    return re.sub(r"\{(\w+?)(?:PrimaryKey)?(?::D(\d+))?\}", lambda field: str(row[field[1]]).zfill(int(field[2] or 0)), pattern)
