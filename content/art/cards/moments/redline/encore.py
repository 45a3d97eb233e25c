"""柏晴: the rules allow two encores. She stops the traffic for a third."""
from dataclasses import replace

from cards.card import BELOW, LEAP, Card, Shot, Spot
from cards.effects import rain, veil
from cards.spectacles import show, thread
from draw.drawing import Light
from draw.svg import beam, circle, glow
from draw.theme import BLUE, RED, WHITE
from poses.arms import HIP, REACH
from poses.playing import strumming
from poses.stances import FIRM, JUMP
from props import Bass
from things import belongings, signs

HALT = replace(REACH, hand="flat", upper=(0.55, 0.7, 0.6), fore=(0.5, -0.3, 0.9), along=(0.3, -1, 0.15), palm=(0.4, 0, 1))
POSE = FIRM.but(chest=(-24, -4, -4), head=(8, 8, 4), left=HALT, right=HIP)


def headlights(marks):
    return [
        veil("#200830", 0.3),
        *(glow(x, 1330, 520, "#fff0c8", 1) + circle(x, 1330, 64, WHITE) for x in (130, 1150)),
        beam(130, 1330, (700, -100), 50, 420, "#fff0c8", 0.5),
    ]


CARD = Card(
    324001,
    Shot(
        POSE,
        "fired",
        BELOW(-12, 460, distance=1600, scale=1.25, y=560),
        Spot("corner", 30),
        Light("#fff0c8", -150, RED, wide=0.12),
        headlights,
        lambda marks: [rain(4, 40, 4)],
        30,
    ),
    show(
        strumming(JUMP.mirrored(), Bass(colour=RED), 430),
        "joy",
        LEAP(13, 540),
        Spot("corner"),
        thread,
        (RED, BLUE),
        (belongings.ticket(), signs.whistle()),
        hasCrowd=True,
    ),
    "uniform",
)
