"""老夏: every evening he lays a place for his brother, who lives on the opposite shore. They fell out over salt."""
from cards.card import BELOW, WAIST, Card, Shot, Spot
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.svg import glow, rect, shape
from draw.theme import ORANGE, WHITE
from poses.arms import CHEST, onProp
from poses.stances import STOOP
from props import Desk
from things import belongings
from things.pen import PAPER

TABLE = Desk(
    PAPER,
    tuple((belongings.placeSetting(), x, z, 1.5, 0) for x, z in ((-420, 40), (-90, 150), (400, 100))),
    high=640,
)
LAYING = onProp((250, -40, -20), (0.9, 0.1, 0.5), (0, 1, 0.2), "relaxed")
POSE = STOOP.but(head=(26, -6, -4), left=LAYING, right=CHEST, look=(1, -0.1), props=(TABLE,))


def farShore(marks):
    return [
        glow(1120, 410, 130, WHITE, 1),
        Layer(shape("M1086,450 V406 l34,-28 l34,28 V450Z", "#6a2f74") + rect(1108, 406, 24, 26, "#fff6c8", 4)),
    ]


CARD = Card(
    423001,
    Shot(
        POSE,
        "soft",
        WAIST(-4, 440, scale=1.16, y=480, nod=0, distance=1500),
        Spot("roof", -2, (0, -200)),
        Light("#ffb45a", 8, "#ff8ad6", wide=0.24),
        farShore,
    ),
    show(
        "trumpet",
        "blow",
        BELOW(-9, 420, scale=1.2, y=560, nod=-12),
        Spot("roof"),
        moon,
        (ORANGE, "#a8489c"),
        (belongings.gull(), belongings.musicNote()),
    ),
)
