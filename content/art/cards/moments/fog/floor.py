"""文靜: she is deaf. With a hand on the floor, she feels how well the player has sung."""
from cards.card import ABOVE, BELOW, WIDE, Card, Shot, Spot
from cards.effects import bokeh, rings
from cards.spectacles import meterRing, show
from draw.drawing import Layer, Light
from draw.svg import glow
from draw.theme import GOLD, ORANGE, RAISED, WHITE
from figure.pose import Arm
from poses.arms import CHEST, REACH, UP
from poses.stances import KNEEL, LUNGE
from things import club, signs

FEELING = Arm(upper=(0.6, 1, 0.7), fore=(0.55, 1, 0.75), hand="open", by="world", along=(0.4, 0.25, 1), palm=(0, 1, 0))
POSE = KNEEL.mirrored().but(down=900, hips=(-24, 20, 8), chest=(-16, 30, 20), head=(-2, 0, 12), left=FEELING, right=CHEST)


def tremor(marks):
    x, y = marks.hand(1)
    return [glow(x, y, 900, ORANGE, 0.9, 560), Layer(rings(x, y + 20, range(120, 1300, 120), "#ffd0a0", 13, 0.56))]


CARD = Card(
    244001,
    Shot(
        POSE,
        "rest",
        ABOVE(-7, 600, scale=1.3, y=540, nod=17, distance=2400),
        Spot("underpass", -20, (-90, -130)),
        Light(ORANGE, -60, "#6ff0ff", wide=0.16),
        tremor,
        lambda marks: [bokeh(36, (ORANGE, GOLD, WHITE), 24, (4, 16), (0, 900, WIDE, 1700), (0.4, 0.9))],
        16,
    ),
    show(
        LUNGE.but(head=(8, 10, 8), left=REACH, right=UP),
        "fired",
        BELOW(13, 680, y=600),
        Spot("underpass"),
        meterRing,
        (ORANGE, "#6ff0ff"),
        (club.speaker(RAISED), signs.bolt(ORANGE)),
        50,
        True,
    ),
)
