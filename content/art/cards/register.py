"""龐怡君: she calls the roll and waits after every name. The missing ones have been "late" for thirty-one years."""
from draw.drawing import Light
from draw.svg import beam, blurred, placed
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import gym
from things.pen import WOOD, block, rod, sheetOfPaper
from things.signs import schoolCap
from .picture import card, lens, scattered, setting, showing

REGISTER = sheetOfPaper("六年甲班", ("雍家豪　有", "巫雅婷　有", "其他　遲到"), "#458a3c")
CALLING = Arm((300, -260, 80), elbow=(1, 0.4, 0), hand="flat", palm=(0, 0, 1), along=(0.05, -1, 0), layer="over")
POSE = Pose(
    hips=(-12, 0, -4), chest=(-8, -2, 5), head=(-10, -3, -5), left=showing(REGISTER, 1.9, 7, (0, -200), (210, 510, 240)), right=CALLING
)


def emptyChair():
    frame = rod("M-60,-120 V130 M60,-120 V130", "#8a94a8", 9) + block(-72, -130, 144, 70, WOOD) + block(-80, 10, 160, 24, WOOD)
    return frame + placed(schoolCap(), 0, -16, 0.6)


def draw():
    chairs = scattered(emptyChair(), ((250, 1170, 1.0, 5), (1130, 1230, 1.1, 5), (70, 1260, 1.3, 5)))
    behind = [setting(gym, 5, (0, -60)), chairs, beam(1240, 100, (300, 1700), 90, 420, "#ffe9a0", 0.4)]
    figure = posed("yijun", POSE, "talk", camera=lens(5))
    return card(
        behind, figure, Light("#ffe08a", 36, "#7fb8ff", wide=0.32), [blurred(placed(emptyChair(), 1130, 1780, 2.8, 5), 7)], (660, 450)
    )
