"""蘇小樹: the last page of the march is lost. The band stops there, and she plays on alone."""
from cards.card import ABOVE, WAIST, Card, Shot, Spot
from cards.effects import bokeh, scattered, veil
from cards.spectacles import show, sunburst
from draw.drawing import Layer, Light
from draw.svg import beam, placed, shape
from draw.theme import BLUE, GOLD, PINK, WHITE
from poses.arms import HAIL, PUMP, holding
from poses.playing import PLAYING
from poses.stances import MARCH
from props import Held
from things import belongings, signs


def silentBand(marks):
    grownUp = shape("M-70,0 C-80,-120 80,-120 70,0 Q60,50 40,66 Q150,90 160,520 H-160 Q-150,90 -40,66 Q-60,50 -70,0Z", "#1c2c44") + placed(
        signs.schoolCap("#b8982c"), 6, -70, 0.86
    )
    return [
        veil("#0a1430", 0.5),
        scattered(grownUp, (110, 640, 1.4, -4), (1170, 600, 1.55, 5), (930, 700, 1.1, 0)),
        beam(520, -80, (560, 1900), 90, 560, "#fff0c0", 0.85),
    ]


CARD = Card(
    643001,
    Shot(
        PLAYING["melodica"],
        "blow",
        WAIST(-4, 500, scale=1.4, y=640),
        Spot("gym", 0, (0, -200)),
        Light("#fff0c0", 95, BLUE, wide=0.16),
        silentBand,
        lambda marks: [
            Layer(scattered(belongings.musicNote(), (1056, 936, 0.6, 10), (1150, 820, 0.75, -8))),
            bokeh(24, (WHITE, GOLD), 64, (3, 9), opacity=(0.4, 0.8)),
        ],
    ),
    show(
        MARCH.but(head=(4, -24, -8), left=holding(HAIL, Held(belongings.diploma(), 1.25, -52, (-70, -50))), right=PUMP),
        "happy",
        ABOVE(-9, 560, scale=1.5, y=660),
        Spot("stairs"),
        sunburst,
        (GOLD, PINK),
        (signs.schoolCap(), signs.blossom()),
    ),
    "graduate",
)
