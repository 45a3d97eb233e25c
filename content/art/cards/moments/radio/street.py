"""田小滿: he wants to record the moment when the water leaves the street. It is his sixty-first try, and it works."""
from cards.card import LEAP, WHOLE, Card, Shot, Spot
from cards.effects import rain, rings
from cards.spectacles import show, splash
from draw.drawing import Layer, Light
from draw.svg import glow, placed
from draw.theme import CYAN, GREEN, VIOLET, WHITE
from figure.pose import Arm
from places.furniture import WARM
from poses.arms import FLUNG, HUSH, UP, holding
from poses.stances import JUMP, KNEEL
from props import Boom
from things import goods, signs

LISTENING = Arm(upper=(0.4, 0.9, 0.5), fore=(0.3, 0.2, 1), hand="grip", along=(-0.3, -0.3, 0.9), tool=(0.7, 0.65, 0.3), holds=Boom())
POSE = KNEEL.but(head=(10, 4, 8), look=(0.7, 0.7), yaw=14, left=LISTENING, right=HUSH)


def puddle(marks):
    x, y = marks.at((520, marks.figure.bones.ground, 100))
    return [
        glow(x, y, 640, CYAN, 0.8, 360),
        Layer(rings(x, y, range(70, 700, 95), WHITE, 7, 0.5) + placed(signs.fish(), x + 130, y - 20, 0.8, 20)),
    ]


CARD = Card(
    133001,
    Shot(
        POSE,
        "calm",
        WHOLE(5, 440, nod=14, scale=1.14, y=480, distance=2600),
        Spot("stairs", 10, (40, -200)),
        Light(CYAN, -40, WARM, wide=0.08),
        puddle,
        lambda marks: [rain(3, 30, 4)],
    ),
    show(
        JUMP.mirrored().but(left=FLUNG, right=holding(UP, Boom(), tool=(-0.6, -0.6, 0), along=(0.6, -0.6, 0))),
        "happy",
        LEAP(-10, y=520, scale=1.0),
        Spot("stairs"),
        splash,
        ("#4fc8f0", VIOLET),
        (goods.cassette(GREEN), signs.fish()),
    ),
    "frog",
)
