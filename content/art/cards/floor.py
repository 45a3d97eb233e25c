"""文靜: she lays her hand on the ground, and the floor tells her how you sang."""
from draw.drawing import Light
from draw.svg import glow
from draw.theme import GOLD, ORANGE, WHITE
from figure.pose import Arm, Leg, Pose
from pictures.figures import posed
from places.venues import underpass
from things.belongings import phone
from things.club import speaker
from .picture import WIDE, bokeh, card, lens, rings, scattered, setting, showing

POSE = Pose(
    yaw=62,
    hips=(0, -14, 0),
    chest=(-40, -2, -6),
    head=(-56, -6, -8),
    down=1150,
    shift=(0, -200),
    left=showing(phone("地板說", "你唱得", "很好"), 1.75, 9, (0, -160), (330, 150, 160)),
    right=Arm((330, 740, 0), elbow=(1, 0, -0.6), hand="flat", palm=(0, 1, 0), along=(0.8, 0.1, 0.5)),
    legLeft=Leg(60, 520, 4, free=True, knee=(0, -1, 0.4)),
    legRight=Leg(60, 760, 4, free=True, knee=(0, -1, 0.4)),
)


def draw():
    behind = [setting(underpass, -6, (0, -130)), scattered(speaker("#2b2f70"), ((110, 800, 2.7, -6), (1210, 700, 2.4, -6)))]
    behind += [glow(420, 1430, 900, ORANGE, 0.85, 420), rings(240, 1460, range(140, 1300, 130), "#ffc08a", 14, 0.3)]
    dust = bokeh(36, (ORANGE, GOLD, WHITE), 24, (4, 16), (0, 1000, WIDE, 1700), (0.4, 0.9))
    figure = posed("wenjing", POSE, "cool", camera=lens(-6, 14), wind=16)
    return card(behind, figure, Light("#ff9a4f", -150, "#6ff0ff", wide=0.18), [dust], (500, 450), 1.05)
