"""歐陽岸: a slow song. He has pushed his sunglasses up for one moment, and says that it is the chlorine."""
from draw.drawing import Layer, Light
from draw.svg import circle, glow, placed, shape
from draw.theme import CYAN, WHITE
from figure.pose import Pose
from pictures.figures import posed
from places.venues import pool
from poses.arms import CHEST
from things.belongings import handkerchief, musicNote
from things.club import beachBall
from .picture import bokeh, card, lens, scattered, setting, showing, veil

POSE = Pose(
    hips=(12, 0, 3), chest=(8, 3, 5), head=(-6, -3, 8), left=showing(handkerchief(), 1.5, 170, (0, -70), (210, 20, 200)), right=CHEST
)
TEAR = shape("M0,-22 C16,4 16,20 0,20 C-16,20 -16,4 0,-22Z", "#bff4ff", stroke="#3fa8d8", stroke_width=2.5) + circle(-4, 8, 3.5, WHITE)


def draw():
    behind = [setting(pool, -6), veil("#1c1058", 0.3), glow(170, 260, 520, "#ff9ad8", 0.7), placed(beachBall(), 170, 240, 1.6)]
    behind.append(bokeh(40, (WHITE, "#ff9ad8", CYAN), 51, (8, 22), opacity=(0.3, 0.7)))
    figure = posed("ouyang", POSE, "sad", camera=lens(-6, 2))
    tears = (
        placed(TEAR, *figure.camera(figure.bones.head.at(x, y, 130)), size)
        for x, y, size in ((-78, 100, 0.9), (-88, 160, 0.65), (76, 112, 0.8))
    )
    headX, headY = figure.camera(figure.bones.head.origin)
    notes = scattered(musicNote("#ffc8e6"), ((1130, 330, 0.7, 12), (130, 820, 0.6, -14)))
    before = [Layer(placed("".join(tears), 620 - headX, 450 - headY) + notes)]
    return card(behind, figure, Light("#ff9ad8", 150, "#3fe0d0", wide=0.24), before, (620, 450), 1.0)
