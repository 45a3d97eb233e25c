"""杜蘿: tonight she is sad on stage, and nobody is allowed to cheer her up."""
import random

from draw.drawing import Light
from draw.svg import beam, trace
from draw.theme import GOLD
from figure.pose import Pose
from pictures.figures import posed
from places.venues import tinRoof
from props import Carried
from things.belongings import trombone
from .picture import HIGH, card, carrying, lens, rings, setting, veil

POSE = Pose(
    hips=(-16, 0, -5),
    chest=(-12, 4, 6),
    head=(-14, 6, 11),
    shift=(24, 0),
    left=carrying(170, 20),
    right=carrying(-160, 250),
    props=(Carried(trombone(), (60, 380, 200), 5, -52),),
)


def rain(seed, count, width):
    chance = random.Random(seed)
    drops = "".join(f"M{chance.uniform(0, 1400):.0f},{chance.uniform(-100, HIGH):.0f} l{-5 * width},{30 * width}" for _ in range(count))
    return trace(drops, "#cfe0ff", width, opacity=0.4)


def draw():
    behind = [setting(tinRoof, 5), veil("#0a1668", 0.82), beam(640, -80, (640, 1900), 110, 620, "#bcd4ff", 0.75), rain(1, 220, 3)]
    before = [rain(2, 26, 6), "".join(rings(x, y, (40, 90, 140), "#cfe0ff", 5, 0.25) for x, y in ((170, 1620), (1090, 1560), (980, 1740)))]
    figure = posed("duluo", POSE, "sad", "stage", camera=lens(5))
    return card(behind, figure, Light("#a8c8ff", 100, GOLD, "#101650", 1.2, 0.46, 0.1), before, (600, 450))
