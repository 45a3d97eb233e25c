"""米朵: early in the morning, only her bakery is lit. She sings the orders, and nobody ever gets the wrong bread."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import bokeh, scattered, steam
from cards.spectacles import show, sunburst
from draw.drawing import Layer, Light
from draw.theme import GOLD, PINK
from places.furniture import WARM
from poses.arms import CHEST, FLUNG, holding, serving
from poses.stances import DANCE, KICK
from props import Carried, Mic
from things import belongings, goods

TRAY = Carried(belongings.tray(*[belongings.croissant()] * 3), (-20, 470, 250), 3.0, -5)
POSE = KICK.but(head=(-10, -3, -11), left=serving(228, 94), right=serving(-240, -26), props=(TRAY,))


def warmth(marks):
    notes = scattered(belongings.musicNote("#ffe9b8"), (1070, 560, 0.7, 14), (1150, 340, 0.5, -10), (190, 620, 0.55, -16))
    return [
        steam(*marks.prop(-220, -90)),
        steam(*marks.prop(240, -100), 1.2),
        Layer(notes),
        bokeh(10, (WARM, "#ff9aa0"), 6, box=(0, 900, 1280, 1800)),
    ]


CARD = Card(
    412001,
    Shot(
        POSE,
        "joy",
        WAIST(-6, 550, scale=1.3, y=500),
        Spot("corner", 24, (20, -190)),
        Light("#ffc05a", 160, "#ff8ad6", dark=0.26, wide=0.14),
        before=warmth,
        wind=22,
    ),
    show(
        DANCE.but(left=holding(FLUNG, Mic(), tool=(-0.5, -1, 0)), right=CHEST),
        "happy",
        ACROSS(8, 560),
        Spot("roof"),
        sunburst,
        (GOLD, PINK),
        (belongings.croissant(), goods.bun()),
    ),
    everyday="work",
)
