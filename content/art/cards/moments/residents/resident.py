"""夜棠: the ward has voted to make her a resident. For the first time, somebody greets her by name."""
from dataclasses import replace

from cards.card import WAIST, Card, Shot, Spot
from cards.effects import flurry, near
from draw.drawing import Layer, Light
from draw.svg import glow, placed
from places.furniture import WARM
from poses.arms import CHEST, WAVE
from poses.stances import MEEK
from things import belongings, signs

POSE = MEEK.but(head=(-10, 2, -10), left=replace(WAVE, upper=(0.2, 1, 0.2), fore=(0.1, -1, 0.4)), right=CHEST, look=(-0.3, 0))


def welcome(marks):
    lanterns = "".join(
        glow(x, y, 200 * scale, WARM, 0.8) + placed(belongings.lantern(), x, y, scale, turn)
        for x, y, scale, turn in ((140, 300, 0.9, -8), (1120, 220, 0.7, 8), (110, 900, 0.6, 5), (1180, 640, 0.5, -6))
    )
    return [glow(*marks.head, 820, "#ff8ab0", 0.6), lanterns]


def blossoms(marks):
    return [
        Layer(flurry(marks, (signs.petal(), signs.petal("#ffd0dc"), signs.blossom()), 30, (0.25, 0.7), 71)),
        near(signs.blossom(), (110, 1620, 2.6, 10), (1200, 1740, 2.2, 50)),
    ]


CARD = Card(
    717001,
    Shot(
        POSE,
        "soft",
        WAIST(-8, 600, scale=1.55, y=560),
        Spot("terrace", 8),
        Light(WARM, 10, "#ff7f9f", dark=0.28, wide=0.14),
        welcome,
        blossoms,
        40,
    ),
    outfit="town",
)
