"""杜蘿: tonight she is sad on stage, and nobody is allowed to cheer her up."""
from cards.card import BELOW, CLOSE, Card, Shot, Spot
from cards.effects import rain, veil
from cards.spectacles import meterRing, show
from draw.drawing import Light
from draw.svg import beam
from draw.theme import BLUE, GOLD
from poses.arms import FOLD_OVER, FOLD_UNDER
from poses.stances import MEEK
from props import Carried
from things import belongings, signs

PALE = "#b4bfe6"  # the colour of the trombone: in this light, brass would hardly stand out from her shirt
POSE = MEEK.but(
    head=(-12, -8, 12), left=FOLD_OVER, right=FOLD_UNDER, props=(Carried(belongings.trombone(PALE), (150, 330, 170), 4.3, -66),)
)

CARD = Card(
    434001,
    Shot(
        POSE,
        "sad",
        CLOSE(6, 520, scale=1.7),
        Spot("roof", -10),
        Light("#a8c8ff", 100, GOLD, "#101650", 1.2, 0.44, 0.08),
        lambda marks: [veil("#0a1668", 0.78), beam(560, -80, (560, 1900), 150, 700, "#bcd4ff", 0.75), rain(1, 220, 3)],
        lambda marks: [rain(2, 26, 6)],
    ),
    show(
        "trombone",
        "blow",
        BELOW(-13, 380, scale=1.25, y=640, nod=-14),
        Spot("roof"),
        meterRing,
        (GOLD, BLUE),
        (signs.umbrella(BLUE), belongings.musicNote()),
        hasCrowd=True,
    ),
)
