"""駱可: before the water returns, she is silent on air for nine seconds. Then every telephone in the house rings."""
from cards.card import WAIST, WIDE, Card, Shot, Spot
from cards.effects import bokeh, rings, veil
from draw.drawing import Layer, Light
from draw.svg import glow, placed, wash
from draw.theme import CYAN, GOLD, GREEN, PINK, VIOLET, WHITE
from poses.arms import HUSH, OWN_ELBOW
from poses.stances import EASY
from things import belongings

TELEPHONES = ((140, 980, 1.2, -16, PINK), (1150, 860, 1.3, 14, GOLD), (170, 260, 0.9, -10, VIOLET), (1100, 300, 0.8, 8, GREEN))


def ringing(marks):
    telephones = (
        glow(x, y, 240 * scale, colour, 0.7)
        + rings(x, y, (130 * scale, 165 * scale), colour, 6)
        + placed(belongings.telephone(colour), x, y, scale, turn)
        for x, y, scale, turn, colour in TELEPHONES
    )
    return [
        veil("#080a30", 0.45),
        glow(*marks.head, 800, CYAN, 0.7),
        rings(*marks.head, range(480, 1100, 120), CYAN, 6),
        Layer("".join(telephones)),
    ]


def water(marks):
    return [
        wash(0, 1560, WIDE, 240, [(0, CYAN, 0.55), (1, "#0c1c58", 0.95)]) + rings(640, 1580, range(400, 1000, 130), WHITE, 7, 0.1),
        bokeh(18, (CYAN, WHITE), 9, (6, 26)),
    ]


CARD = Card(
    117001,
    Shot(
        EASY.but(head=(8, -2, 10), left=HUSH, right=OWN_ELBOW),
        "soft",
        WAIST(7, scale=1.62, y=560),
        Spot("basement", -10),
        Light("#7fe8ff", 120, PINK, "#141060", 1.2, 0.36, 0.08),
        ringing,
        water,
        30,
    ),
    outfit="late",
)
