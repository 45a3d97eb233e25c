"""柏晴: forty-one parking tickets hang on a washing line. She adds one that she has written for herself."""
from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import near, scattered
from cards.spectacles import lasers, show
from draw.drawing import Layer, Light
from draw.paths import line
from draw.svg import trace
from draw.theme import CYAN, ORANGE, RED
from poses.arms import HAND_UP, HIP, holding
from poses.stances import CROSSED
from props import Held
from things import belongings
from things.pen import PAPER

HANGING = holding(HAND_UP, Held(belongings.ticket(), 1.3, 6, (10, -90), True), "pinch", upper=(0.8, -0.3, 0.4), fore=(0.2, -1, 0.2))
POSE = CROSSED.but(head=(12, -8, -6), left=HANGING, right=HIP, look=(0.8, -0.7))


def washing(marks):
    x, y = marks.hand(1)
    points = [(x - index * 200, y - 210 + 4 * index * (index - 7)) for index in range(-2, 7)]
    return [
        Layer(
            trace(line(points), PAPER, 5)
            + scattered(belongings.ticket(), *((x, y + 84, 1.15, x % 13 - 6) for x, y in points[:2] + points[3:]))
        )
    ]


CARD = Card(
    322001,
    Shot(
        POSE,
        "cool",
        BELOW(7, 520, y=660, scale=1.25),
        Spot("corner", 10),
        Light(ORANGE, 40, RED, wide=0.2),
        washing,
        lambda marks: [near(belongings.ticket(), (120, 1560, 2.6, -10), (1170, 1660, 2.4, 12))],
        -16,
    ),
    show("bass", "cool", ACROSS(-8, 540), Spot("corner", -10), lasers, (RED, CYAN), (belongings.ticket(),)),
)
