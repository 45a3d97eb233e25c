#!/usr/bin/python3
"""Writes the crowd of the town map as skeletal figures: passersby.py FOLDER."""

import json
import subprocess
import sys
from pathlib import Path

INK = "#1A0C34"
BONES = [
    dict(name="root"),
    dict(name="hips", parent="root", y=92),
    dict(name="farLeg", parent="hips", x=12),
    dict(name="nearLeg", parent="hips", x=-12),
    dict(name="chest", parent="hips"),
    dict(name="farArm", parent="chest", x=26, y=74),
    dict(name="nearArm", parent="chest", x=-26, y=74),
    dict(name="head", parent="chest", y=84),
]
# Slot: bone, picture, and how far above the bone the picture's middle lies. In drawing order.
SLOTS = dict(
    backHair=("head", "backHair", 50),
    farArm=("farArm", "arm", -34),
    farLeg=("farLeg", "leg", -44),
    nearLeg=("nearLeg", "leg", -44),
    coat=("chest", "coat", 34),
    face=("head", "face", 50),
    fringe=("head", "fringe", 50),
    nearArm=("nearArm", "arm", -34),
)
SIZES = dict(arm=(40, 100), leg=(56, 104), coat=(104, 124), face=(132, 124), fringe=(180, 220), backHair=(180, 220))

SKIN = "#F3C9AC"
RAINCOAT = "#FFD166"
CLOTHES = [("#FF7FB8", "#3A3370"), ("#4FB4FF", "#2B2656"), ("#4FD7A0", "#5A3E6B"), ("#FF9A4F", "#2F4A6B"), ("#E6E0F0", "#2F6B62")]
HAIR_COLOURS = ["#4A3A6A", "#B0764A", "#E58AB8", "#6F8FE0", "#D8D2E8"]
# Fringe and back of each cut, around the middle of the face.
CUTS = [
    ("M-62 6Q-68-66 0-66Q68-66 62 6Q50-14 44-30Q-10-12-46-28Q-54-10-62 6Z", "M-66 0Q-70-68 0-68Q70-68 66 0Q74 46 52 52H-52Q-74 46-66 0Z"),
    ("M-60 0L-70-38L-50-44L-46-76L-18-62L4-86L24-62L54-72L52-44L70-34L60 0L44-28L22-18L8-34L-20-20L-42-30Z", "M-60 10Q-66-60 0-60Q66-60 60 10Z"),
    ("M-62 20Q-70-66 0-66Q70-66 62 20Q48-26 10-42Q-36-24-62 20Z", "M-64 0Q-68-68 0-68Q68-68 64 0Q82 70 60 92H-60Q-82 70-64 0Z"),
    ("M-60 4Q-66-64 0-64Q66-64 60 4Q52-22 46-24H-46Q-52-22-60 4Z", "M-60 14Q-66-50-24-60A27 25 0 1 1 14-62Q66-56 60 14Z"),
]
FACES = [
    '<ellipse cx="-14" cy="8" rx="6" ry="9"/><ellipse cx="28" cy="8" rx="6" ry="9"/><path d="M0 30Q8 37 16 30" fill="none"/>',
    '<path d="M-22 10Q-14 0-6 10M20 10Q28 0 36 10" fill="none"/><path d="M-2 27H18Q16 41 8 41Q0 41-2 27Z" fill="#C9267A"/>',
    '<g fill="none"><circle cx="-14" cy="8" r="15"/><circle cx="28" cy="8" r="15"/><path d="M1 7H13M3 34H13"/></g>'
    '<circle cx="-13" cy="8" r="4"/><circle cx="29" cy="8" r="4"/>',
]


def shape(path, colour):
    return f'<path d="{path}" fill="{colour}" stroke="{INK}" stroke-opacity=".7" stroke-width="3" stroke-linejoin="round"/>'


def arm(sleeve):
    return shape("M-10 32A10 11 0 1 0 10 32Z", SKIN) + shape("M-12-32A12 12 0 0 1 12-32V30H-12Z", sleeve)


def leg(trousers):
    return shape("M-14-48H14L11 26H-11Z", trousers) + shape("M-13 14H13V32Q26 34 25 47H-13Z", RAINCOAT)


def coat(colour):
    meter = "".join(f'<path d="M{x} {-12 - h}V{-12 + h}"/>' for x, h in ((-2, 4), (8, 10), (18, 6)))
    body = shape("M-30-46Q0-60 30-46Q42 0 44 46Q0 58-44 46Q-42 0-30-46Z", colour)
    return body + f'<g stroke="{INK}" stroke-opacity=".45" stroke-width="5" stroke-linecap="round">{meter}</g>'


def face(features):
    head = shape("M-56-4Q-58-56 0-56Q58-56 56-4Q58 54 2 54Q-56 54-56-4Z", SKIN)
    cheeks = '<g fill="#FF7F9F" opacity=".4"><ellipse cx="-28" cy="26" rx="10" ry="6"/><ellipse cx="40" cy="26" rx="8" ry="6"/></g>'
    return head + cheeks + f'<g fill="{INK}" stroke="{INK}" stroke-width="3" stroke-linecap="round">{features}</g>'


def hair(number):
    fringe, back = CUTS[number % len(CUTS)]
    colour = HAIR_COLOURS[number % len(HAIR_COLOURS)]
    return dict(fringe=shape(fringe, colour), backHair=shape(back, colour))


def swing(amount, seconds, rest=0):
    """Keys that go to one side, to the other, and back."""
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
    """Lays the drawings side by side. A picture "arm.rain" has the size of "arm"."""
    x, groups, regions = 0, [], []
    for picture, drawing in drawings.items():
        width, height = SIZES[picture.split(".")[0]]
        groups.append(f'<g transform="translate({x + width / 2} {height / 2})">{drawing}</g>')
        regions.append(f"{picture} {x} 0 {width} {height} 0 0 0 {width} {height} -1")
        x += width
    tallest = max(height for _, height in SIZES.values())
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{x}" height="{tallest}">{"".join(groups)}</svg>'
    subprocess.run(["rsvg-convert", "-o", folder / f"{name}.png"], input=svg.encode(), check=True)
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
    for number, (top, trousers) in enumerate(CLOTHES):
        drawings = {"arm": arm(top), "leg": leg(trousers), "coat": coat(top), "face": face(FACES[0]), **hair(number),
                    "arm.rain": arm(RAINCOAT), "coat.rain": coat(RAINCOAT)}
        write_figure(folder, f"spine_mob_body_{number + 1:02}", drawings, MOTIONS)
    for number, features in enumerate(FACES):
        write_figure(folder, f"spine_mob_face_{number + 1:02}", dict(face=face(features)), {})
    for number in range(len(CUTS) * len(HAIR_COLOURS)):
        write_figure(folder, f"spine_mob_hair_{number + 1:02}", hair(number), {})
    (folder / "Animations/wave.motion.txt").write_text('"wave": ' + json.dumps(WAVE))
    (folder / "greetings.motions.txt").write_text("wave")


if __name__ == "__main__":
    main(Path(sys.argv[1]))
