"""老夏: bread waits for nobody, he says. So he waits for the bread: for twenty minutes now, in front of the oven."""
from cards.card import CLOSE, WAIST, Card, Shot, Spot
from cards.effects import steam
from cards.spectacles import fireworks, show
from draw.drawing import Light
from draw.svg import glow
from draw.theme import GOLD, ORANGE, RED
from poses.arms import CHEEK, OFFER, THUMB, holding, resting
from poses.stances import FIRM, STOOP
from props import Desk, Held
from things import belongings, goods

OVEN = Desk(
    "#8a4a44",
    ((belongings.croissant(), -290, 60, 1.2, -8), (belongings.croissant(), 20, 110, 1.3, 4), (belongings.croissant(), 320, 60, 1.2, 10)),
    high=430,
    z=520,
)
POSE = STOOP.but(chest=(0, 26, 0), head=(-6, -6, 8), left=CHEEK, right=resting(-200), look=(0, 0.9), props=(OVEN,))

CARD = Card(
    421001,
    Shot(
        POSE,
        "soft",
        CLOSE(5, scale=1.55, y=640, nod=12),
        Spot("cafe", 40),
        Light(ORANGE, -90, "#ff8ad6", wide=0.26),
        before=lambda marks: [glow(640, 1700, 900, ORANGE, 0.6), steam(240, 1380, 1.4), steam(1060, 1380, 1.4)],
    ),
    show(
        FIRM.but(
            left=holding(
                OFFER,
                Held(belongings.tray(goods.bun(), belongings.croissant(), goods.bun()), 2.4, 0, (0, -44)),
                "flat",
                fore=(0.4, -0.7, 0.6),
            ),
            right=THUMB,
        ),
        "happy",
        WAIST(-6, 520, scale=1.1, y=540),
        Spot("roof"),
        fireworks,
        (GOLD, RED),
        (belongings.croissant(), goods.bun()),
    ),
    "baker",
)
