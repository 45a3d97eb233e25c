"""沈霧: she sings a line, waits for its echo, and repeats the line. She has never sung a line twice before."""
import re

from cards.card import LEAP, WAIST, Card, Shot, Spot
from cards.effects import bokeh, rings
from cards.spectacles import echo, show
from draw.drawing import Light
from draw.svg import glow, group
from draw.theme import CYAN, VIOLET, WHITE
from figure.pose import Leg
from poses.arms import CHEST, FLUNG, HANG, MIC
from poses.stances import JUMP, WALK
from things import belongings, signs

POSE = WALK.but(yaw=18, head=(-34, 0, -8), left=HANG, right=CHEST, look=(-0.8, 0))


def herself(marks):
    """A pale copy of the singer, as the echo of what she sang eleven seconds ago."""
    ghost = re.sub(r'(?<=")#[0-9a-f]{6}(?=")', "#d8f4ff", marks.svg)
    return [
        glow(260, 760, 600, CYAN, 0.6),
        group(ghost, transform="translate(700,380) scale(-.56,.56)", opacity=0.6),
        rings(250, 700, range(200, 700, 120), WHITE, 6),
    ]


CARD = Card(
    214001,
    Shot(
        POSE,
        "sing",
        WAIST(8, 820),
        Spot("underpass", 12),
        Light("#9ff0ff", 165, VIOLET, wide=0.1),
        herself,
        lambda marks: [bokeh(16, (CYAN, WHITE), 21)],
        70,
    ),
    show(
        JUMP.but(left=MIC, right=FLUNG, legLeft=Leg(60, -160, 0, 330, 60), legRight=Leg(40, 20, 0, 220, 60)),
        "sing",
        LEAP(-12, nod=8),
        Spot("underpass"),
        echo,
        (CYAN, "#c08aff"),
        (signs.loop(), belongings.musicNote(WHITE)),
        110,
    ),
    "mist",
)
