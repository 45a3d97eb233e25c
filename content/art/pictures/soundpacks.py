"""The icons of the packs of hit sounds: the thing that makes the sound, rings around it, and the name of the pack."""
from draw.drawing import drawing
from draw.svg import circle, glow, placed, wash, words
from draw.theme import GROUND, WHITE
from things import belongings, club, goods, signs
from things.pen import ball, block, gloss, rod, solid


def snareDrum():
    shell = block(-84, -20, 168, 84, "#e8506a", 18) + "".join(rod(f"M{x},2 V54", "#dfe0ea", 7) for x in (-56, -19, 19, 56))
    sticks = rod("M-96,-92 L-12,-28", "#e9c48a", 10) + rod("M96,-92 L12,-28", "#e9c48a", 10)
    return shell + ball(0, -20, 88, "#cfd0dc", 30) + ball(0, -22, 76, "#f4efe6", 22) + sticks


def drop():
    return solid("M0,-96 C24,-48 64,-12 64,30 A64,64 0 0 1 -64,30 C-64,-12 -24,-48 0,-96 Z", "#4fc8f8") + gloss("M-38,30 q0,-20 14,-42", 9)


def gong():
    cord = rod("M-40,-66 L0,-100 L40,-66", "#d8403a", 7)
    return cord + ball(0, 4, 84, "#e0a83a") + ball(0, 4, 58, "#f2c452") + ball(0, 4, 24, "#ffe08a") + rod("M96,92 L44,40", "#8a5a3a", 10)


LOOKS = {
    1: (signs.levelMeter, "#6a4fe0"),
    2: (belongings.riceCooker, "#e0803a"),
    3: (snareDrum, "#2f6ad0"),
    4: (drop, "#1f8a8a"),
    5: (goods.cassette, "#d0a020"),
    6: (club.mainSwitch, "#4a9a5a"),
    7: (gong, "#c03a4a"),
}


def icon(packId, name):
    thing, colour = LOOKS.get(packId, LOOKS[1])
    ground = wash(0, 0, 512, 512, [colour, GROUND]) + glow(256, 212, 280, colour, 0.7)
    rings = "".join(circle(256, 212, radius, "none", stroke=WHITE, stroke_width=5, opacity=24 / radius) for radius in (168, 224, 280))
    size = min(84, 456 // len(name))
    lettering = words(256, 440 + size * 0.35, name, size, WHITE, "middle")
    return drawing(512, 512, ground + rings + placed(thing(), 256, 212, 1.4) + lettering)
