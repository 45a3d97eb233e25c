"""夜棠: she tends the lamp at the lowest step. The ward takes her for a ghost and writes letters, which she answers."""
from cards.card import ABOVE, WAIST, Card, Shot, Spot
from cards.effects import flurry, near
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.svg import beam, glow
from draw.theme import VIOLET
from poses.arms import CHEST, WAVE, holding
from poses.playing import PLAYING
from poses.stances import MEEK
from props import Held
from things import belongings, signs

LIGHTING = holding(
    WAVE, Held(belongings.lantern(), 1.6, 0, (10, 150)), upper=(0.7, 0.3, 0.4), fore=(0.3, -0.9, 0.5), along=(0.3, -0.2, 1), palm=(0, 1, 0)
)
POSE = MEEK.but(head=(-6, -12, 10), left=LIGHTING, right=CHEST)


def lamplight(marks):
    x, y = marks.hand(1)
    return [
        glow(x, y + 220, 520, "#ffb45a", 0.7),
        Layer(flurry(marks, (signs.petal(), signs.petal("#ffb0c0")), 24, (0.3, 0.8))),
        near(belongings.orange(), (130, 1660, 2.4, 0), (330, 1760, 2.2, 40)),
    ]


CARD = Card(
    713001,
    Shot(
        POSE,
        "calm",
        ABOVE(5, 480, scale=1.4, nod=18, distance=2000),
        Spot("drain", -24, (-160, -120)),
        Light("#ffb45a", -14, "#9fc0ff", "#101650", 1.2, 0.36, 0.24),
        lambda marks: [beam(200, -60, (560, 1700), 60, 520, "#cfe0ff", 0.5)],
        lamplight,
        16,
    ),
    show(
        PLAYING["decks"],
        "soft",
        WAIST(-9, nod=13, scale=1.25),
        Spot("drain"),
        moon,
        ("#ff7f9f", VIOLET),
        (signs.blossom(), signs.petal()),
        -50,
    ),
)
