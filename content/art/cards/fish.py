"""余悅: a hundred and ten, a hundred and eleven, a hundred and twelve. Everybody is here."""
from draw.drawing import Layer, Light
from draw.svg import blurred, placed, trace
from draw.theme import GOLD, ORANGE, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import pool
from props import Carried
from things.belongings import bucket
from things.pen import caption
from things.signs import fish
from .picture import HIGH, WIDE, bokeh, card, carrying, lens, setting

POSE = Pose(
    hips=(-14, 0, -6),
    chest=(6, -2, 7),
    head=(18, -8, 8),
    shift=(28, 0),
    left=Arm((300, 20, 200), elbow=(0.7, 1, 0), hand="point", palm=(-0.4, 0, 1), along=(0.5, -1, 0.1), layer="over"),
    right=carrying(-150, 110),
    look=(0.8, -0.5),
    props=(Carried(bucket(), (-90, 440, 220), 2),),
)
LEAPS = ((1110, 980, 1.0, 60, ORANGE), (1090, 330, 1.25, 24, "#ff7fb0"), (190, 270, 1.0, -36, GOLD))


def draw():
    arc = trace("M1180,1300 C1340,200 500,-240 90,460", "#bff4ff", 22, opacity=0.4, stroke_dasharray="2 46")
    fishes = "".join(
        placed(fish(colour), x, y, k, turn) + caption(x, y - 130 * k, 110 + i, 60, WHITE) for i, (x, y, k, turn, colour) in enumerate(LEAPS)
    )
    before = [
        bokeh(24, (WHITE, "#9ff5ff"), 54, (6, 22), (0, 1000, WIDE, HIGH), (0.4, 0.8)),
        blurred(placed(fish(), 1020, 1660, 2.6, 20), 7),
    ]
    figure = posed("yuyue", POSE, "joy", camera=lens(-6))
    return card([setting(pool, -6), arc, Layer(fishes)], figure, Light("#7ff5e8", -20, "#ff9a6a", wide=0.06), before, (560, 450))
