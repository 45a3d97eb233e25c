"""洪星宜: she wants to be bad at something in public, so she juggles oranges. They fall, and she is happy."""
from cards.card import LEAP, WAIST, Card, Shot, Spot
from cards.effects import near, scattered
from cards.spectacles import show, sunburst
from draw.drawing import Layer, Light
from draw.svg import trace
from draw.theme import ORANGE, PINK, WHITE
from places.furniture import WARM
from poses.arms import FLUNG, PEACE, SHRUG, holding
from poses.stances import JUMP, KICK
from props import Held
from things import belongings


def dropped(marks):
    arc = trace("M230,900 C200,100 1000,-60 1090,760", WHITE, 8, stroke_dasharray="2 34", opacity=0.8)
    return [
        Layer(arc + scattered(belongings.orange(), (290, 400, 1.1, -20), (*marks.face(40, -300), 1.1, 30), (1130, 1280, 1.3, 80))),
        near(belongings.orange(), (200, 1640, 3, 0)),
    ]


CARD = Card(
    231001,
    Shot(
        KICK.but(head=(6, -8, 10), left=SHRUG, right=FLUNG),
        "happy",
        WAIST(-6, 680, scale=1.2, y=600),
        Spot("stairs", -20),
        Light(WARM, 30, PINK, wide=0.12),
        before=dropped,
        wind=24,
    ),
    show(
        JUMP.but(left=PEACE, right=holding(FLUNG, Held(belongings.orange(), 1.2, 0, (0, -70)), "hold")),
        "wink",
        LEAP(7, 620, y=520, scale=0.9),
        Spot("cafe"),
        sunburst,
        (ORANGE, PINK),
        (belongings.orange(), belongings.musicNote(PINK)),
    ),
    "hoodie",
)
