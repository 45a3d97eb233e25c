"""黎箏: she left her exam in the middle of a piece. Every morning, before anybody is up, she plays it to the end."""
from cards.card import WAIST, WHOLE, Card, Shot, Spot
from cards.effects import near
from cards.spectacles import show, stave
from draw.drawing import Light
from draw.svg import beam
from draw.theme import GOLD, GREEN, WHITE
from poses.arms import HAIL, OFFER, onProp, resting
from poses.stances import DANCE, MEEK
from props import Desk
from things import belongings, signs

STAND = Desk("#6a4448", (), ((belongings.zither(), 0, -40, 5.6, 0),), 540, 430)
POSE = MEEK.but(
    head=(-10, 10, -9), left=resting(250, -60, "keys"), right=onProp((-220, -170, -80), (0.5, 0.5, 1), (0, 1, 0), "pinch"), props=(STAND,)
)

CARD = Card(
    342001,
    Shot(
        POSE,
        "rest",
        WAIST(4, nod=22, scale=1.3),
        Spot("boat", 20, (150, -200)),
        Light("#ffe8b0", 30, "#9fd0ff", dark=0.24, wide=0.16),
        before=lambda marks: [beam(1280, 100, (200, 1600), 80, 520, "#fff0c8", 0.3), near(belongings.gull(), (1150, 1640, 2.6, 0))],
        wind=20,
    ),
    show(
        DANCE.but(left=HAIL, right=OFFER),
        "soft",
        WHOLE(-7, scale=1.0, y=470),
        Spot("gym"),
        stave,
        (GREEN, GOLD),
        (signs.blossom(WHITE), belongings.page()),
        70,
    ),
    "recital",
)
