"""鄭重: a cat hiccups while he reads the news. He has not laughed on air in forty years, and tries not to laugh now."""
from cards.card import CLOSE, WAIST, Card, Shot, Spot
from cards.effects import near, rings
from cards.spectacles import show, sunburst
from draw.drawing import Layer, Light
from draw.theme import CYAN, ORANGE, PINK, WHITE
from poses.arms import BELLY, WIPE, atHead, resting
from poses.stances import LEAN_BACK, LEAN_IN
from props import Desk
from things import belongings

NEWS = Desk(
    "#8a5a6c",
    ((belongings.cat(), 330, 40, 2.1, 4), (belongings.coffee(), -430, 80, 0.7, 0)),
    ((belongings.page(), -60, 60, 1.7, -12),),
    520,
)
COVERED = atHead((4, 132, 130), (-0.9, -0.5, 0), (0, 0, -1))
POSE = LEAN_IN.mirrored().but(head=(10, 4, -10), left=resting(120, hand="fist"), right=COVERED, props=(NEWS,))

CARD = Card(
    142001,
    Shot(
        POSE,
        "happy",
        WAIST(6, 500, nod=13, scale=1.3),
        Spot("basement", -12, (-60, -60)),
        Light(PINK, 50, CYAN, wide=0.12),
        before=lambda marks: [
            Layer(rings(*marks.prop(300, -300, 40), (130, 165), WHITE, 6)),
            near(belongings.microphone(), (70, 1240, 2.4, 20)),
        ],
    ),
    show(
        LEAN_BACK.but(left=WIPE, right=BELLY),
        "happy",
        CLOSE(-8, scale=1.7),
        Spot("roof"),
        sunburst,
        (ORANGE, PINK),
        (belongings.cat(), belongings.page()),
    ),
    "holiday",
)
