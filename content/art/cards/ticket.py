"""柏晴: forty-one tickets hang on the line like washing. The next one she has made out to herself."""
import math

from draw.drawing import Light
from draw.paths import line
from draw.svg import blurred, placed, trace
from draw.theme import ORANGE, RED
from figure.pose import Pose
from pictures.figures import posed
from places.venues import corner
from poses.arms import HIP
from things.pen import PAPER, sheetOfPaper
from .picture import card, lens, setting, showing

TICKET = sheetOfPaper("第四十二張", ("違規人", "柏晴", "事由：安可"), "#e8303c")
POSE = Pose(
    hips=(18, 0, 7),
    chest=(-8, -2, -7),
    head=(-12, 2, 7),
    shift=(-40, 0),
    left=showing(TICKET, 1.65, 10, (10, -160), (290, 250, 220)),
    right=HIP,
)


def washingLine(y, rise, scale, first):
    points = [(i * 190 * scale - 40, y + rise * i + 70 * math.sin(i * 0.4)) for i in range(int(8 / scale))]
    tickets = (
        placed(sheetOfPaper("違規停車", (str(first + i), "柏晴"), "#e8303c"), x, y + 76 * scale, scale * 0.8, i * 7 % 13 - 6)
        for i, (x, y) in enumerate(points)
    )
    return trace(line(points), PAPER, 4) + "".join(tickets)


def draw():
    behind = [setting(corner, 7, (0, 80)), blurred(washingLine(860, -12, 0.7, 21), 4), washingLine(20, 14, 1, 34)]
    figure = posed("qingbo", POSE, "cool", camera=lens(7, 2), wind=-16)
    return card(behind, figure, Light(ORANGE, 40, RED, wide=0.3), [blurred(washingLine(1500, 22, 1.8, 1), 7)], (560, 450))
