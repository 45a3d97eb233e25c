"""余悅: a fish was left behind in a teapot. She runs with it to the pool, down sixty-three steps in ninety seconds."""
from dataclasses import replace

from cards.card import CLOSE, WHOLE, Card, Shot, Spot
from cards.effects import spray
from cards.spectacles import fireworks, show
from draw.drawing import Layer, Light
from draw.svg import placed
from draw.theme import BLUE, CYAN, GOLD
from places.furniture import WARM
from poses.arms import FLUNG, HIP, PUMP, SALUTE, holding
from poses.stances import EASY, RUN
from props import Held
from things import belongings, signs

BUCKET = Held(belongings.bucket("#ff8a8a", -72, placed(signs.fish(), -14, -36, 0.5, 56)), 1.7, 12, (-37, 176))
POSE = RUN.but(
    left=holding(FLUNG, BUCKET, upper=(0.2, 0.7, 0.8), fore=(0, -0.4, 1)),
    right=replace(PUMP, upper=(0.5, 0.7, -0.7), fore=(0.2, 0.3, 1), along=None),
)

CARD = Card(
    542001,
    Shot(
        POSE,
        "fired",
        WHOLE(-10, 520, scale=0.92, y=400, nod=0),
        Spot("stairs", 24),
        Light(WARM, 40, CYAN, wide=0.14),
        before=lambda marks: [Layer(spray(*marks.hand(1), 330))],
        wind=-50,
    ),
    show(
        EASY.but(head=(-10, 0, 12), left=SALUTE, right=HIP),
        "wink",
        CLOSE(-8, 560, scale=1.65),
        Spot("boat"),
        fireworks,
        (BLUE, GOLD),
        (signs.fish(), signs.paperBoat()),
    ),
    "sailor",
)
