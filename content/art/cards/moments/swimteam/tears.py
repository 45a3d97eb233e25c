"""歐陽岸: he has pushed up his sunglasses to wipe his tears. He blames the chlorine, but it is the slow song."""
from dataclasses import replace

from cards.card import BELOW, CLOSE, Card, Shot, Spot
from cards.effects import bokeh, scattered
from cards.spectacles import show, sunburst
from draw.drawing import Layer, Light
from draw.svg import circle, glow, shape
from draw.theme import CYAN, WHITE
from poses.arms import HANG, WIPE
from poses.stances import STOOP
from props import Held
from things import belongings, club, signs

TEAR = shape("M0,-22 C16,4 16,20 0,20 C-16,20 -16,4 0,-22Z", "#bff4ff", stroke="#3fa8d8", stroke_width=2.5) + circle(-4, 8, 3.5, WHITE)
DABBING = replace(WIPE, at=(150, 130, 110), hand="pinch", holds=Held(belongings.handkerchief(), 1.15, 24, (-44, -84)))


def weeping(marks):
    tears = scattered(TEAR, (*marks.face(-84, 76), 1.5, 0), (*marks.face(-94, 136), 1.1, 0))
    return [
        Layer(tears + scattered(belongings.musicNote("#ffc8e6"), (1130, 240, 0.8, 12), (120, 900, 0.7, -14))),
        bokeh(30, (WHITE, "#ff9ad8", CYAN), 51, (8, 22), opacity=(0.2, 0.6)),
    ]


CARD = Card(
    512001,
    Shot(
        STOOP.but(head=(-8, -8, 8), left=DABBING, right=HANG),
        "worried",
        CLOSE(-6, 560, scale=1.85, nod=-4),
        Spot("pool", 4),
        Light("#ff9ad8", 150, "#3fe0d0", wide=0.2),
        lambda marks: [glow(120, 200, 700, "#ff9ad8", 0.7)],
        weeping,
    ),
    show(
        "bass",
        "proud",
        BELOW(8, 500, scale=1.05, nod=-12),
        Spot("pool"),
        sunburst,
        ("#3fe0d0", "#ff9a6a"),
        (club.beachBall(), signs.whistle()),
    ),
)
