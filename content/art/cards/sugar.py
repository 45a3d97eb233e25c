"""雷未央: there are verses on the café's sugar bags. He knows nothing about it, and says so loudly."""
from draw.drawing import Light
from draw.svg import blurred, group, placed, wash
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import cafe
from things.belongings import sugarBag
from .picture import bokeh, card, lens, setting, showing

VERSE = sugarBag("小聲一點，", "你才會靠過來")
NECK = Arm((120, -40, -50), elbow=(1, -0.3, 0.5), hand="relaxed", palm=(-0.6, 0, 0.8), along=(-1, 0, -0.2), layer="behind")
POSE = Pose(hips=(12, 0, 4), chest=(10, 5, -5), head=(-16, 6, -9), left=showing(VERSE, 1.9, 9, (0, -140), (170, 340, 280)), right=NECK)


def draw():
    table = wash(-100, 1560, 1500, 400, ["#c8885c", "#5a3040"])
    bags = placed(sugarBag("雷聲之後", "是雨"), 260, 1640, 1.7, -14) + placed(sugarBag("未央", "（劃掉）"), 1010, 1660, 1.6, 12)
    figure = posed("weiyang", POSE, "shy", camera=lens(-6))
    before = [group(table, transform="rotate(-6 640 1600)") + blurred(bags, 2), bokeh(9, ("#ffd9a0",), 31, (14, 44))]
    return card([setting(cafe, -6, (0, 60))], figure, Light("#ffc46a", 40, "#ff8ad6", wide=0.24), before, (620, 450), 1.0)
