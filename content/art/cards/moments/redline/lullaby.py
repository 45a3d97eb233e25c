"""雷未央: he has never sung so quietly. His only listener, a cat, has fallen asleep, and he is proud."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import bokeh, scattered
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.theme import GOLD, PINK
from places.furniture import WARM
from poses.arms import carrying
from poses.playing import strumming
from poses.stances import CROSSED, MEEK
from props import Carried, Guitar
from things import belongings

POSE = MEEK.but(
    head=(8, 14, 12),
    left=carrying(110, 150),
    right=carrying(-120, 110),
    look=(0.3, 0.9),
    props=(Carried(belongings.cat(), (40, 330, 210), 2.3, 10),),
)

CARD = Card(
    311001,
    Shot(
        POSE,
        "soft",
        WAIST(5, 580, scale=1.45),
        Spot("corner", -20, (0, -120)),
        Light(WARM, 30, PINK, wide=0.2),
        before=lambda marks: [
            Layer(scattered(belongings.musicNote("#ffe9b8"), (1030, 760, 0.3, 10), (1110, 640, 0.22, -10))),
            bokeh(12, (WARM,), 31),
        ],
    ),
    show(
        strumming(CROSSED, Guitar("#d89a54", "round", "#5a3428"), 400),
        "rest",
        ACROSS(-5, 560),
        Spot("roof"),
        moon,
        (GOLD, "#c85a9a"),
        (belongings.cat(), belongings.musicNote()),
        8,
    ),
    "cardigan",
)
