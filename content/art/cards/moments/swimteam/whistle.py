"""歐陽岸: he whistles at the player, who has run beside the pool. There, people must dance instead."""
from cards.card import BELOW, LEAP, Card, Shot, Spot
from cards.effects import spray
from cards.spectacles import show, wave
from draw.drawing import Layer, Light
from draw.svg import placed, shape
from draw.theme import PINK, WHITE
from figure.pose import Arm
from poses.arms import FIST_ON_HIP, POINT_UP, atHead
from poses.stances import JUMP, LUNGE
from props import Held
from things import club, signs
from things.pen import around

AT_YOU = Arm(upper=(0.4, 0.9, 0.4), fore=(0.35, -0.7, 0.8), hand="point", palm=(-0.3, 0.5, 1), along=(0.8, -0.5, 0.4), layer="over")
WHISTLING = atHead((100, 216, 150), (-0.6, -1, 0), (0, 0, -1), "pinch", holds=Held(signs.whistle(), 0.62, 188, (64, -56)))


def blast(marks):
    return [placed(around(shape("M0,-430 L-26,-1700 H26Z", WHITE, opacity=0.4), 26), *marks.head)]


CARD = Card(
    514001,
    Shot(
        LUNGE.but(chest=(-18, 10, -6), head=(6, 10, 6), left=AT_YOU, right=WHISTLING),
        "angry",
        BELOW(12, 460, distance=1700, scale=1.2, y=560),
        Spot("pool", -20),
        Light("#ff9a6a", 60, "#3fe0d0", wide=0.16),
        blast,
        lambda marks: [Layer(spray(200, 1800, 700))],
    ),
    show(
        JUMP.but(left=POINT_UP, right=FIST_ON_HIP),
        "happy",
        LEAP(-13, 600, scale=0.76, y=480),
        Spot("pool"),
        wave,
        ("#3fe0d0", PINK),
        (club.swimRing(), signs.fish()),
    ),
    "lifeguard",
)
