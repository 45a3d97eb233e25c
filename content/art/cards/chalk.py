"""巫雅婷: she holds shares in the power plant, and is still the one who wipes the blackboard."""
import math

from draw.drawing import Light
from draw.svg import beam, blurred, group, rect, trace, words
from draw.theme import WHITE
from figure.pose import Pose
from pictures.figures import posed
from places.venues import gym
from poses.arms import HIP
from things.belongings import chalk
from things.pen import WOOD, ball, block
from .picture import bokeh, card, lens, setting, showing

POSE = Pose(
    hips=(20, 0, 6),
    chest=(14, -3, -6),
    head=(-8, 0, -8),
    shift=(-36, 0),
    left=showing(chalk(), 1.1, 72, (56, -24), (320, 60, 120)),
    right=HIP,
)


def blackboard():
    out = block(-60, 200, 1460, 1000, WOOD, 16) + rect(-30, 230, 1400, 930, "#1f4a44")
    out += trace("M60,900 q140,-200 260,-20 q100,-180 200,-30", WHITE, 90, opacity=0.07)
    for x, text, colour in ((1150, "值日生", WHITE), (1020, "還是我", "#ffe98a")):
        out += "".join(words(x, 370 + i * 116, letter, 100, colour, "middle", 400, opacity=0.9) for i, letter in enumerate(text))
    return out + words(30, 400, "5 3 1 2", 72, "#ffc8e0", weight=400, opacity=0.8)


def draw():
    pearls = "".join(ball(x, 1500 + 210 * math.sin(x / 420), 30, "#fff4f0") for x in range(-20, 1340, 58))
    behind = [setting(gym, 4), group(blackboard(), transform="rotate(4 640 900)"), beam(0, 0, (900, 1700), 100, 460, "#ffe9c0", 0.36)]
    before = [bokeh(50, (WHITE,), 63, (3, 10), (800, 520, 1200, 1200), (0.3, 0.8)), blurred(pearls, 4)]
    figure = posed("yating", POSE, "cool", camera=lens(4))
    return card(behind, figure, Light("#ffe0a8", 140, "#7fe0c0", wide=0.24), before, (520, 450))
