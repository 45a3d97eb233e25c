"""紀藍: twelve metres, and his hand is on the edge. Under water he has heard the bass for the first time."""
from draw.drawing import Layer, Light
from draw.svg import glow, gradient, placed, shape, trace
from draw.theme import CYAN, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import pool
from things.club import scoreboard, swimRing
from things.signs import fish
from .picture import bokeh, card, lens, rings, scattered, setting

REACH = Arm((380, -60, 280), elbow=(0.6, 1, 0), hand="open", palm=(0, 0.4, 1), along=(0.4, -1, 0.3), layer="over")
POSE = Pose(
    hips=(10, 0, 6),
    chest=(14, 2, -8),
    head=(4, -9, -8),
    left=REACH,
    right=Arm((420, 330, 120), elbow=(0.6, 0.2, -1), hand="open", palm=(0, 1, 0)),
)
SURFACE = "M-60,1060" + " q80,-50 160,-16 t160,-16" * 5


def draw():
    behind = [
        setting(pool, -8, (0, -180)),
        placed(scoreboard(), 200, 330, 1.8, -8),
        placed(swimRing(), 130, 930, 1.4),
        glow(700, 700, 700, CYAN, 0.4),
    ]
    define, depth = gradient([(0, "#5ff0e0", 0.6), (0.4, "#1488b8", 0.8), (1, "#0c2058", 0.97)])
    water = (
        define
        + shape(f"{SURFACE} V1900 H-60Z", depth)
        + trace(SURFACE, WHITE, 12, opacity=0.85)
        + rings(640, 1900, range(300, 900, 120), "#9ff5ff", 10)
    )
    fishes = scattered(fish(), ((1060, 1290, 1.1, 10), (260, 1440, 0.8, -12), (900, 1560, 0.6, 4)))
    spray = bokeh(46, (WHITE, "#9ff5ff"), 52, (5, 18), (60, 760, 1240, 1080), (0.6, 1))
    figure = posed("jilan", POSE, "wow", camera=lens(-8, 12), wind=-22)
    return card(behind, figure, Light("#7ff5e8", -70, "#ff9a6a", wide=0.06), [water + fishes, Layer(spray)], (600, 450), 1.08)
