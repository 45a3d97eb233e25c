"""洪星宜: you were three milliseconds late. She is not angry."""
from draw.colour import lit
from draw.drawing import Light
from draw.svg import blurred, glow, group, placed, rect
from draw.theme import CYAN, GOLD, LINE, PINK, RAISED, SCREEN, VIOLET
from figure.pose import Pose
from pictures.figures import posed
from places.venues import underpass
from poses.arms import HIP
from things.belongings import stopwatch
from .picture import HIGH, card, lens, setting, showing

POSE = Pose(
    hips=(-16, 0, 6),
    chest=(-6, 8, -8),
    head=(-8, 2, -12),
    shift=(-30, 0),
    left=showing(stopwatch("0.003"), 1.7, 10, (0, -170), (280, 330, 300)),
    right=HIP,
)


def pads():
    colours = (PINK, RAISED, CYAN, RAISED, RAISED, GOLD, RAISED, VIOLET)
    keys = "".join(
        rect(i % 4 * 250, i // 4 * 170, 222, 144, colour, 26, stroke=lit(colour), stroke_width=6) for i, colour in enumerate(colours)
    )
    return rect(-36, -36, 1044, 460, SCREEN, 44, stroke=LINE, stroke_width=8) + keys + glow(600, 60, 420, CYAN, 0.6)


def draw():
    beats = "".join(rect(x, 0, 5, HIGH, CYAN, opacity=0.3) for x in range(60, 1400, 170)) + rect(1100, 0, 9, HIGH, PINK)
    behind = [setting(underpass, 8, (-100, 0)), group(beats, transform="rotate(8 640 900)")]
    figure = posed("xingyi", POSE, "normal", camera=lens(8, 12), wind=-14)
    return card(behind, figure, Light("#6ff0ff", 30, PINK, wide=0.08), [blurred(placed(pads(), 190, 1520, 1, 8), 4)], (560, 450), 1.12)
