"""龐怡君: after sixteen hours as a nurse, she is on time for the rehearsal, but asleep."""
from cards.card import WAIST, Card, Shot, Spot
from cards.spectacles import meterRing, show
from draw.drawing import Layer, Light
from draw.theme import GREEN, PINK, WHITE
from places.furniture import WARM
from poses.arms import CHEEK, FIST_ON_HIP, UP, holding, resting
from poses.stances import MARCH, STOOP
from props import Desk, Stick
from things import belongings, goods, signs
from things.pen import caption

TABLE = Desk(
    "#c8a070",
    ((belongings.coffee(), 380, 40, 0.9, 0), (belongings.coffee(), 520, -80, 0.8, 0), (belongings.cat("#f4f0ea"), -430, 0, 1.6, 0)),
    ((goods.notebook(GREEN, "點名"), 40, 130, 1.2, 14),),
    430,
    420,
)
POSE = STOOP.but(chest=(0, 22, 10), head=(-6, 0, 22), left=CHEEK, right=resting(-60, -80), props=(TABLE,))

CARD = Card(
    611001,
    Shot(
        POSE,
        "rest",
        WAIST(-5, nod=18, scale=1.5, y=580),
        Spot("gym", 30),
        Light(WARM, 140, "#7fb8ff", wide=0.2),
        before=lambda marks: [
            Layer("".join(caption(1000 + index * 70, 400 - index * 90, "z", 70 + index * 26, WHITE) for index in range(3)))
        ],
    ),
    show(
        MARCH.but(left=holding(UP, Stick(), tool=(-1, -0.4, 0)), right=FIST_ON_HIP),
        "proud",
        WAIST(7, 540, scale=1.15, y=620),
        Spot("stairs"),
        meterRing,
        ("#6ae0d0", PINK),
        (belongings.coffee(), signs.schoolCap()),
    ),
    "scrubs",
)
