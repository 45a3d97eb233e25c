"""倪亮: among the rubbish, as every Thursday, a tape without a name. This time he has built a player."""
from draw.drawing import Light
from draw.svg import blurred, glow, placed, trace
from draw.theme import GOLD
from figure.pose import Pose
from pictures.figures import posed
from places.venues import morningWater
from poses.arms import EAR
from things.belongings import rubbishBag
from things.goods import cassette
from .picture import card, lens, setting, showing

POSE = Pose(
    hips=(-12, 0, -5),
    chest=(8, 6, 7),
    head=(18, 0, 9),
    left=showing(cassette("#ff9a4f", "星期四"), 1.7, 12, (0, -100), (280, 180, 240)),
    right=EAR,
    look=(0.9, 0.2),
)


def draw():
    ribbon = trace("M1030,800 C1300,1000 860,1120 1040,1260 C1240,1400 1280,1100 1100,1180 C860,1300 1000,1560 700,1700", "#5a3040", 13)
    behind = [setting(morningWater, -7, (120, 0)), glow(1020, 700, 460, GOLD, 0.7), ribbon]
    bags = placed(rubbishBag("#39448c"), 130, 1680, 3, -10) + placed(rubbishBag("#2f6a64"), 1150, 1740, 2.8, 12)
    figure = posed("niliang", POSE, "wow", camera=lens(-7, 9))
    return card(behind, figure, Light("#ffd08a", 170, "#9be04a", wide=0.3), [blurred(bags, 7)], (580, 450))
