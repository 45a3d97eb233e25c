"""倪潔: each year she changes one note of the boat's tune. This morning somebody has noticed."""
import math
import random

from draw.drawing import Layer, Light
from draw.paths import line
from draw.svg import blurred, glow, placed, trace
from draw.theme import GOLD, WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import morningWater
from poses.arms import HIP
from things.belongings import gull, musicNote
from .picture import card, lens, rings, setting

PALM_UP = Arm((330, 260, 220), elbow=(0.5, 1, -0.2), hand="open", palm=(0, -1, 0.2), along=(0.8, -0.2, 0.4))
POSE = Pose(hips=(16, 0, 5), chest=(10, -4, -5), head=(16, -8, -6), shift=(-30, 0), left=PALM_UP, right=HIP, look=(0.8, -0.3))


def staff():
    """Thirty old notes drift over the water."""
    chance = random.Random(31)

    def height(x):
        return 760 - x * 0.3 + 110 * math.sin(x / 210)

    lines = "".join(trace(line([(x, height(x) + i * 30) for x in range(-60, 1400, 60)]), WHITE, 4, opacity=0.5) for i in range(5))
    return lines + "".join(placed(musicNote("#e8f4ff"), x, height(x) + chance.randrange(5) * 30 - 14, 0.36) for x in range(-10, 1290, 44))


def draw():
    behind = [setting(morningWater, 6, (-60, 0)), staff()]
    newNote = glow(1060, 760, 300, GOLD, 0.9) + rings(1060, 760, (130, 175), GOLD, 6) + placed(musicNote(), 1060, 760, 1.3, 10)
    figure = posed("nijie", POSE, "joy", camera=lens(6, 2), wind=-20)
    before = [Layer(newNote), blurred(placed(gull(), 1100, 1640, 2.8, 6), 4)]
    return card(behind, figure, Light(GOLD, 6, "#9fd0ff", "#24307a", 1.2, 0.36, 0.3), before, (520, 450))
