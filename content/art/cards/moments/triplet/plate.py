"""老夏: every evening he lays a fourth place. His brother lives in sight, on the dry shore; they fell out over salt."""
from cards.card import BELOW, WAIST, Card, Shot, Spot
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.svg import glow, rect, shape
from draw.theme import ORANGE, WHITE
from poses.arms import CHEST, onProp
from poses.stances import STOOP
from props import Desk, Held
from things import belongings
from things.pen import PAPER

TABLE = Desk(
    PAPER,
    ((belongings.placeSetting(), -420, 40, 1.5, 0), (belongings.placeSetting(), -90, 150, 1.5, 0), (belongings.coffee(), 620, 0, 0.7, 0)),
    high=640,
)
LAYING = onProp((330, -110, -60), (0.5, 0, 1), (0, -1, 0), "flat", holds=Held(belongings.placeSetting(), 1.7, -4, (30, -40)))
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
