"""駱可: twenty minutes before the water she stops talking, for nine seconds. Then every telephone in the house rings."""
from draw.drawing import Light
from draw.svg import glow, placed, wash, words
from draw.theme import CYAN, GOLD, GREEN, PINK, VIOLET, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import basement
from poses.arms import EAR
from things.belongings import telephone
from .picture import WIDE, bokeh, card, lens, rings, setting, veil

HUSH = Arm((30, 290, 190), "head", elbow=(1, 1, 0), hand="point", palm=(-1, 0, -0.2), along=(-0.12, -1, -0.1), layer="over")
POSE = Pose(hips=(-14, 0, 5), chest=(-18, 2, -6), head=(8, 0, 9), shift=(-26, 0), left=HUSH, right=EAR)
TELEPHONES = ((150, 880, 1.1, -16), (1130, 800, 1.25, 14), (190, 330, 0.75, -10), (1090, 1220, 0.9, 8))


def draw():
    behind = [
        setting(basement, 6, (40, 60)),
        veil("#080a30", 0.6),
        glow(640, 520, 760, CYAN, 0.6),
        rings(640, 470, range(380, 900, 110), CYAN, 5),
    ]
    for (x, y, scale, turn), colour in zip(TELEPHONES, (PINK, GOLD, VIOLET, GREEN)):
        behind.append(
            glow(x, y, 240 * scale, colour, 0.7)
            + rings(x, y, (130 * scale, 165 * scale), colour, 6)
            + placed(telephone(colour), x, y, scale, turn)
        )
    behind.append(words(1060, 200, "00:09", 110, "#d9fbff", "middle", letter_spacing=4, opacity=0.85))
    water = wash(0, 1500, WIDE, 300, [(0, CYAN, 0.55), (1, "#0c1c58", 0.95)]) + rings(640, 1520, range(300, 900, 130), WHITE, 7, 0.1)
    figure = posed("loko", POSE, "rest", "stage", camera=lens(6), wind=14)
    return card(
        behind, figure, Light("#7fe8ff", 120, PINK, "#141060", 1.2, 0.44, 0.1), [water, bokeh(18, (CYAN, WHITE), 9, (6, 26))], scale=1.08
    )
