"""伊南: the hips arrive first; the feet can follow when they are ready."""
from draw.drawing import Light
from draw.svg import beam, glow, placed, trace
from draw.theme import GOLD, WHITE
from figure.pose import Pose
from pictures.figures import posed
from places.venues import pool
from poses.arms import HIP
from things.belongings import fan
from things.club import beachBall
from .picture import bokeh, card, lens, setting, showing, veil

POSE = Pose(
    hips=(24, 0, 15),
    chest=(-14, -4, -14),
    head=(-10, -3, 10),
    shift=(-90, 0),
    left=showing(fan(), 2.1, 20, (20, -70), (330, -110, 120)),
    right=HIP,
)


def draw():
    behind = [setting(pool, 8), veil("#4a1060", 0.6), glow(170, 220, 640, "#ff9a6a", 0.85), placed(beachBall(), 160, 200, 1.5)]
    behind += [beam(160, 200, to, 10, 110, "#ffd9a0", 0.5) for to in ((1300, 900), (800, 1800), (100, 1700))]
    swing = trace("M200,1380 q-70,-130 10,-260 M130,1350 q-50,-100 0,-190", GOLD, 12, opacity=0.8)
    figure = posed("yinan", POSE, "wink", "stage", camera=lens(8, 3), wind=24)
    return card(
        behind, figure, Light("#ff9a6a", 140, "#3fe0d0", wide=0.16), [swing, bokeh(22, (GOLD, WHITE), 53, (8, 26))], (600, 450), 0.98
    )
