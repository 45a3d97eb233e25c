"""蘇小樹: her homework is done. Now the grown-ups may play."""
from draw.drawing import Layer, Light
from draw.svg import blurred, glow
from draw.theme import GOLD, GREEN, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import gym
from props import Held
from things.belongings import melodica
from things.pen import sheetOfPaper
from .picture import card, confetti, lens, scattered, setting, showing

ESSAY = sheetOfPaper("我的志願", ("早點睡。", "（寫完了）"), "#2f86d8")
POSE = Pose(
    hips=(12, 0, 6),
    chest=(-6, -5, -8),
    head=(-8, -6, -8),
    shift=(-30, 0),
    left=showing(ESSAY, 1.7, 12, (30, -160), (400, -40, 160)),
    right=Arm((250, 440, 180), elbow=(1, 0.3, -0.4), hand="hold", palm=(0, 0, -1), along=(-0.2, 1, 0), holds=Held(melodica(), 2.2, 62)),
)


def draw():
    pages = scattered(sheetOfPaper("數學", ("31 + 12", "= 43"), GREEN), ((150, 520, 0.9, -24), (1130, 1260, 1.1, 20)))
    behind = [setting(gym, -8), glow(900, 500, 700, GOLD, 0.55), blurred(pages, 2)]
    before = [Layer(confetti(36, (GOLD, GREEN, WHITE), 64, lambda x, y: 300 < x < 1200 and y < 800))]
    figure = posed("xiaoshu", POSE, "cool", camera=lens(-8, 14), wind=18)
    return card(behind, figure, Light("#ffe04f", 40, "#7fe06a", wide=0.24), before, (540, 450), 1.12)
