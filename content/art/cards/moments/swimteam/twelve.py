"""紀藍: he has swum twelve metres and holds on to the edge. Under water, he has heard the bass for the first time."""
from dataclasses import replace

from cards.card import ABOVE, LEAP, Card, Shot, Spot
from cards.effects import scattered, spray
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.ink import Ink
from draw.svg import gradient, placed, rect, shape, trace
from draw.theme import BLUE, GOLD, PINK, WHITE
from figure.pose import Arm, Leg
from poses.arms import FLUNG, REACH
from poses.stances import EASY, JUMP
from props.prop import Prop
from things import signs


class Edge(Prop):
    """Marks the pose as one that needs its surroundings. Nothing is drawn here, because water() draws the edge."""

    isScenery = True


GRASPING = Arm(upper=(0.6, 0, 0.8), fore=(-0.3, -0.05, 1), hand="hold", along=(0, 0.3, 1), palm=(0, 1, 0), layer="over")
POSE = EASY.but(head=(2, -16, -8), left=GRASPING, right=replace(FLUNG, fore=(1, 0.1, 0)), props=(Edge(),))
SURFACE = "M-60,1010" + " q80,-50 160,-10 t160,-10" * 5


def water(marks):
    define, depth = gradient([(0, "#5ff0e0", 0.55), (0.3, "#1498c8", 0.85), (1, "#0c3068", 0.97)])
    (x, y), fishes = marks.hand(1), scattered(signs.fish(), (210, 1230, 1.1, 10), (420, 1400, 0.8, -12))
    edge = placed(
        rect(-1400, 0, 2800, 900, "#d8ecf4")
        + rect(-1400, 0, 2800, 40, WHITE)
        + trace("".join(f"M{at},40 V900" for at in range(-1400, 1400, 200)), "#8ab8d0", 5),
        x,
        y + 30,
        turn=-24,
    )
    hand = Ink()  # drawn again, in front of the edge
    marks.figure.hand(1).draw(hand, marks.figure.skin)
    return [
        Layer(
            define
            + shape(f"{SURFACE} V1900 H-60Z", depth)
            + trace(SURFACE, WHITE, 12, opacity=0.85)
            + fishes
            + edge
            + placed(str(hand), *marks.head, marks.scale)
            + spray(300, 1040, 460)
        )
    ]


CARD = Card(
    524001,
    Shot(
        POSE,
        "wow",
        ABOVE(-10, 480, scale=1.5, y=560, nod=24, distance=3000),
        Spot("pool", -10, (100, -150), -90),
        Light("#7ff5e8", -70, "#ff9a6a", wide=0.04),
        before=water,
        wind=-22,
    ),
    show(
        JUMP.mirrored().but(
            legLeft=Leg(70, 0, 0, 230, 60), legRight=Leg(150, -120, 0, 330, 60), head=(-8, -10, -10), left=FLUNG, right=REACH
        ),
        "soft",
        LEAP(24, 700, scale=0.92, y=420),
        Spot("pool"),
        moon,
        ("#3fe0d0", BLUE),
        (signs.fish(), signs.fish(GOLD), signs.fish(PINK)),
        70,
    ),
)
