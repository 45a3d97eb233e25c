"""米朵: today she bakes in E flat. She cannot read music, so she puts croissants on the lines instead of notes."""
import math

from cards.card import BELOW, LEAP, Card, Shot, Spot
from cards.effects import bokeh
from cards.spectacles import show, stave
from draw.drawing import Layer, Light
from draw.paths import line
from draw.svg import glow, placed, trace, words
from draw.theme import GOLD, PINK, WHITE
from poses.arms import FLUNG, HIP, PEACE, WAVE, holding
from poses.stances import DANCE, JUMP
from props import Stick
from things import belongings, signs
from things.pen import PAPER, rod


def score(marks):
    def height(x):
        return 1180 - x * 0.62 + 120 * math.sin(x / 230)

    lines = "".join(
        trace(line([(x, height(x) + offset) for x in range(-60, 1400, 60)]), "#fff4dc", 6, opacity=0.8) for offset in range(0, 200, 44)
    )
    notes = (
        placed(rod("M70,0 V-190", "#fff4dc", 8) + belongings.croissant(), x, height(x) + x * 7 % 150, 0.85, -24)
        for x in (90, 270, 960, 1160)
    )
    return [glow(1000, 500, 700, GOLD, 0.6), Layer(lines + "".join(notes) + words(1040, 330, "♭", 220, "#fff4dc"))]


CONDUCTING = holding(WAVE, Stick(PAPER, 280, 5), tool=(0.7, -0.7, 0), along=(-0.6, -0.6, 0.3))

CARD = Card(
    414001,
    Shot(
        DANCE.but(head=(10, 2, 10), left=CONDUCTING, right=HIP),
        "wink",
        BELOW(10, 600, scale=1.2, y=640, nod=-12),
        Spot("roof", 20),
        Light(GOLD, 40, PINK, dark=0.26, wide=0.12),
        score,
        lambda marks: [bokeh(50, (WHITE,), 41, (3, 12), opacity=(0.4, 0.9))],
        40,
    ),
    show(
        JUMP.but(left=FLUNG, right=PEACE),
        "joy",
        LEAP(-13, y=440, nod=9),
        Spot("roof"),
        stave,
        (PINK, GOLD),
        (belongings.croissant(), signs.threeDots()),
        60,
    ),
    "patissier",
)
