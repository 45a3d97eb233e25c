"""黎箏: three strings have snapped. That leaves eighteen."""
import random

from draw.drawing import Layer, Light
from draw.svg import beam, glow, placed, trace
from draw.theme import GOLD, RED, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import corner
from props import Carried
from things.belongings import zither
from .picture import card, lens, setting

POSE = Pose(
    hips=(-18, 0, 8),
    chest=(-14, 8, -10),
    head=(10, 0, -6),
    shift=(-36, 0),
    left=Arm((430, -170, 160), elbow=(1, 0.5, 0), hand="keys", palm=(-0.2, 0.3, 1), along=(0.1, -1, 0.3), layer="over"),
    right=Arm((-190, -30, 30), "prop", elbow=(1, 0.1, -0.1), hand="keys", palm=(0, 0.3, -1), along=(0.7, 0.6, 0.1)),
    props=(Carried(zither(), (30, 500, 220), 5.4, -15),),
)


def sparks():
    chance = random.Random(34)
    rays = (
        placed(trace(f"M{chance.uniform(60, 240):.0f},0 h{chance.uniform(20, 90):.0f}", chance.choice((GOLD, WHITE)), 7), 0, 0, turn=turn)
        for turn in range(0, 360, 17)
    )
    return glow(0, 0, 300, GOLD, 0.7) + "".join(rays)


def draw():
    behind = [setting(corner, -11, (60, 60), 7), glow(640, 700, 800, RED, 0.7)]
    behind += [beam(1240, -40, (420, 1500), 14, 240, GOLD, 0.8), beam(40, -40, (760, 1500), 14, 200, RED, 0.8)]
    figure = posed("lizheng", POSE, "fired", "stage", camera=lens(-11), wind=40)
    return card(behind, figure, Light(GOLD, 20, RED, strength=1.2, wide=0.26), [Layer(placed(sparks(), 1100, 960))], (580, 450))
