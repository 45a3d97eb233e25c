#!/usr/bin/python3
"""Writes the crowd of the town map as skeletal figures: passersby.py FOLDER."""

import json
import sys
from pathlib import Path
from tempfile import TemporaryDirectory

sys.dont_write_bytecode = True
sys.path.insert(0, str(Path(__file__).parent.parent / "art"))

from draw.drawing import Layer, Light, drawing
from draw.ink import Ink, restartNames
from draw.space import Camera
from draw.svg import placed
from figure.face import Face
from figure.figure import Figure, Person
from figure.hair import Cut
from figure.pose import Arm, Leg, Pose
from figure.tails import Tail
from studio.job import Cut as File
from studio.render import render
from wear import Gloves, Jacket, Shoes, Skirt, Socks, Tie, Top, Trousers, checks, stripes

# Passers-by are drawn by the same programs as the characters, but in separate pieces, which the bones can move.
SCALE = 0.29
HANGING = Arm(upper=(0.05, 1, 0), fore=(0.03, 1, 0.12))
STANDING = Pose(yaw=24, left=HANGING, right=HANGING, legLeft=Leg(44), legRight=Leg(44))
NEAR = -1  # the side whose limbs are fully visible, because the figures look to the right
LIGHT = Light("#ff9ad8", back="#7fe0ff", strength=0.8, dark=0.24, size=SCALE)

BONES = [
    dict(name="root"),
    dict(name="hips", parent="root", y=98),
    dict(name="farLeg", parent="hips", x=12),
    dict(name="nearLeg", parent="hips", x=-12),
    dict(name="chest", parent="hips"),
    dict(name="farArm", parent="chest", x=20, y=63),
    dict(name="nearArm", parent="chest", x=-22, y=63),
    dict(name="head", parent="chest", y=95),
]
# Each slot: its bone, its picture, and how far the middle of the picture lies above the bone. Later slots are drawn in
# front of earlier ones.
SLOTS = dict(
    backHair=("head", "backHair", 20),
    farArm=("farArm", "arm", -38),
    farLeg=("farLeg", "leg", -44),
    nearLeg=("nearLeg", "leg", -44),
    coat=("chest", "coat", 24),
    face=("head", "face", 20),
    fringe=("head", "fringe", 20),
    nearArm=("nearArm", "arm", -38),
)
SIZES = dict(arm=(72, 132), leg=(92, 136), coat=(150, 204), face=(132, 184), fringe=(180, 230), backHair=(180, 230))

RAINCOAT = Jacket("#ffd166", hem=960, gap=(), collar="hood", shape="balloon", flare=70, buttons="#3a3170", cuff="#f2a83f")
OUTFITS = [  # three coats, a jumper and a skirt, each with shoes of its own
    (
        Trousers("#3a3370"),
        Shoes("#ff7fb8", "boot", "#fff0f8", shaft=0.3),
        Jacket("#ff8fc0", hem=900, gap=(), collar="shirt", flare=90, buttons="#fff4ea"),
        Gloves("#3a3370", 0.9),
    ),
    (
        Trousers("#2b2656", cut="wide"),
        Shoes("#e8a24a", "boot", shaft=0.2),
        Top("#f2ead8", neck="high", hem=600),
        Jacket("#3f8fe0", hem=640, collar="rib", trim="#ffd166"),
        Gloves("#ffd166", 0.9),
    ),
    (
        Socks("#f2ead8", 0.5),
        Shoes("#7a3a4c", "loafer"),
        Skirt("#2f6b62", 900, 130, pattern=checks("#1c4840", 60, 16)),
        Top("#4fd7a0", neck="round", hem=560, shape="balloon"),
        Tie("#ff9a6a", "scarf", 260),
        Gloves("#ff9a6a", 0.9),
    ),
    (
        Trousers("#2f4a6b"),
        Shoes("#2a2444", "boot", "#4fd7a0", shaft=0.3),
        Top("#ff9a4f", neck="high", hem=660, loose=14, pattern=stripes("#fff0d8", 84, 24)),
        Gloves("#2f4a6b", 0.9),
    ),
    (
        Trousers("#5a3e6b", cut="straight"),
        Shoes("#b9b2de", "loafer"),
        Top("#fff8ea", neck="shirt", hem=600),
        Jacket("#a78be0", hem=760, lining="#5a3e6b", loose=12),
        Gloves("#5a3e6b", 0.9),
    ),
]
FACES = [
    Face("warm", "soft", eyes="round", eye="#7a5ac8", nose="dot", blush=1.0),
    Face("tan", "round", eyes="long", eye="#3a7a6a", nose="dot", mouth=1.1, corner=3, marks=(("freckles",),)),
    Face("fair", "square", eyes="sleepy", eye="#4a6ac8", nose="straight", age=0.6, brow=(8, 6, 44), blush=0.6),
]
HAIR_COLOURS = ["#4a3a6a", "#b0764a", "#e58ab8", "#5f86d8", "#d8d2e8", "#2c2a3c", "#d8644a", "#4f9a86", "#8a5a3c", "#e8c878"]
# Haircuts. They are given out in this order, so that two people who stand side by side hardly ever have the same one.
CUTS = [
    dict(fringe="airy", sides="jaw", back="bob"),
    dict(crop="parted"),
    dict(fringe="curtain", sides="long", back="wolf"),
    dict(fringe="messy", sides="short", back="crop", crown="tousled"),
    dict(fringe="blunt", sides="short", back="none", tails=(Tail(120, 70, 330, 40, 4, out=60), Tail(-120, 70, 330, 40, 4, out=60))),
    dict(crop="quiff"),
    dict(fringe="swept", sides="short", back="crop", crown="fluffy"),
    dict(fringe="side", sides="jaw", back="wolf"),
    dict(fringe="messy", sides="none", back="crop", crown="spiky"),
    dict(fringe="blunt", sides="jaw", back="bob", crown="curl"),
]


def posed(face=FACES[0], cut=None, outfit=OUTFITS[0]):
    person = Person("", "woman", face, cut or Cut(HAIR_COLOURS[0]), dict(day=outfit))
    return Figure(person, STANDING, small=True, camera=Camera(6000))


def cell(figure, ink, pivot, picture):
    """Moves a drawing into the cell that the picture has on the page. The point `pivot`, where the drawing's bone
    begins, gets the position that SLOTS requires. The middle of the cell is (0, 0).
    """
    x, y = figure.camera(pivot)
    above = next(above for _, name, above in SLOTS.values() if name == picture)
    return placed(str(ink), -x * SCALE, above - y * SCALE, SCALE)


def body(outfit, ending=""):
    figure = posed(outfit=outfit)
    bones, arm, leg, coat = figure.bones, Ink(), Ink(), Ink()
    figure.legOrder = (NEAR, -NEAR)  # garments draw the hips with the second leg, but here the hips belong to the coat
    figure.drawArm(arm, NEAR, soft=False)
    figure.drawLeg(leg, NEAR)
    for garment in figure.outfit:
        garment.leg(figure, leg, NEAR)
        garment.back(figure, coat)
    figure.drawTrunk(coat)
    for garment in figure.outfit:
        if garment.kind == "trousers":
            garment.hips(figure, coat)
    for part in ("trunk", "over", "atNeck"):
        for garment in figure.outfit:
            getattr(garment, part)(figure, coat)
    pieces = ("arm", arm, bones.arms[NEAR]["points"][0]), ("leg", leg, bones.legs[NEAR][0]), ("coat", coat, bones.hips.origin)
    return {name + ending: cell(figure, ink, pivot, name) for name, ink, pivot in pieces}


def face(number):
    figure, ink = posed(FACES[number]), Ink()
    figure.head.drawSkin(ink, ())
    figure.head.drawFeatures(ink)
    figure.head.brows(ink)
    return dict(face=cell(figure, ink, figure.bones.neck, "face"))


def hair(number):
    figure = posed(cut=Cut(HAIR_COLOURS[number * 3 % len(HAIR_COLOURS)], **CUTS[number % len(CUTS)]))
    front, back = Ink(), Ink()
    figure.hair.drawFront(front)
    figure.hair.drawBack(back)
    return {name: cell(figure, ink, figure.bones.neck, name) for name, ink in (("fringe", front), ("backHair", back))}


def swing(amount, seconds, rest=0):
    """Returns the keys of a motion to one side, to the other, and back."""
    return [[0, rest + amount], [seconds / 2, rest - amount, "InOutSine"], [seconds, rest + amount, "InOutSine"]]


MOTIONS = dict(
    mob_stay_01=dict(bones=dict(chest=dict(y=swing(1.5, 2.4)), head=dict(turn=swing(2, 2.4)), nearArm=dict(turn=swing(2, 2.4, -8)),
                         farArm=dict(turn=swing(-2, 2.4, 8)))),
    mob_talk_01=dict(bones=dict(
        chest=dict(y=swing(1.5, 1.2)), head=dict(turn=swing(4, 2.4)), farArm=dict(turn=swing(-3, 2.4, 8)),
        nearArm=dict(turn=[[0, -8], [0.3, -70, "OutBack"], [0.6, -46, "InOutSine"], [0.9, -74, "InOutSine"], [1.5, -8, "InOutSine"], [2.4, -8]]))),
    mob_listen_01=dict(bones=dict(
        chest=dict(y=swing(1.5, 2.4)), head=dict(turn=[[0, 3], [0.9, 3], [1.1, -5, "OutSine"], [1.3, 3, "InSine"], [2.4, 3]]),
        nearArm=dict(turn=swing(2, 2.4, -8)), farArm=dict(turn=swing(-2, 2.4, 8)))),
    mob_walk_01=dict(bones=dict(
        hips=dict(y=[[0, -4], [0.2, 2, "OutSine"], [0.4, -4, "InSine"], [0.6, 2, "OutSine"], [0.8, -4, "InSine"]]),
        nearLeg=dict(turn=swing(24, 0.8)), farLeg=dict(turn=swing(-24, 0.8)), head=dict(turn=swing(2, 0.8)),
        nearArm=dict(turn=swing(-26, 0.8)), farArm=dict(turn=swing(26, 0.8)))),
)
WAVE = dict(bones=dict(nearArm=dict(turn=[[0, -8], [0.25, -135, "OutBack"], [0.45, -105, "InOutSine"], [0.65, -135, "InOutSine"],
                                          [0.85, -105, "InOutSine"], [1.2, -8, "InOutSine"]])))


def write_page(folder, name, drawings):
    """Draws all pictures side by side into one page. A picture named "arm.rain" has the size of "arm"."""
    x, groups, regions = 0, [], []
    for picture, svg in drawings.items():
        width, height = SIZES[picture.split(".")[0]]
        groups.append(placed(svg, x + width / 2, height / 2))
        regions.append(f"{picture} {x} 0 {width} {height} 0 0 0 {width} {height} -1")
        x += width
    tallest = max(height for _, height in SIZES.values())
    with TemporaryDirectory() as rendered:
        render(drawing(x, tallest, Layer("".join(groups), LIGHT)), (File(f"{name}.png"),), Path(rendered))
        (folder / f"{name}.png").write_bytes((Path(rendered) / "0").read_bytes())
    (folder / f"{name}.atlas").write_text("\n".join(["", f"{name}.png", f"{x} {tallest}", *regions, ""]))


def write_figure(folder, name, drawings, motions):
    def skin(skin_name, variant):
        def attachment(picture, y):
            return {picture: dict(picture=picture + variant if picture + variant in drawings else picture, y=y)}
        return dict(name=skin_name, attachments={slot: attachment(picture, y) for slot, (_, picture, y) in SLOTS.items()
                                                 if picture in drawings})

    skins = [skin("00", "")] + ([skin("rain", ".rain")] if "coat.rain" in drawings else [])
    slots = [dict(name=slot, bone=bone, attachment=picture) for slot, (bone, picture, _) in SLOTS.items()]
    write_page(folder, name, drawings)
    (folder / f"{name}.json").write_text(json.dumps(dict(bones=BONES, slots=slots, skins=skins, motions=motions)))


def main(folder):
    (folder / "Animations").mkdir(parents=True, exist_ok=True)
    restartNames()
    for number, outfit in enumerate(OUTFITS):
        drawings = body(outfit) | face(0) | hair(number) | body((*outfit, RAINCOAT), ".rain")
        del drawings["leg.rain"]
        write_figure(folder, f"spine_mob_body_{number + 1:02}", drawings, MOTIONS)
    for number in range(len(FACES)):
        write_figure(folder, f"spine_mob_face_{number + 1:02}", face(number), {})
    for number in range(2 * len(CUTS)):
        write_figure(folder, f"spine_mob_hair_{number + 1:02}", hair(number), {})
    (folder / "Animations/wave.motion.txt").write_text('"wave": ' + json.dumps(WAVE))
    (folder / "greetings.motions.txt").write_text("wave")


if __name__ == "__main__":
    main(Path(sys.argv[1]))
