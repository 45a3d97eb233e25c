"""江茉: on the highest roof, she sends radio signals with a wok as her aerial. Far out, a ship blinks in reply."""
from cards.card import BELOW, LEAP, Card, Shot, Spot
from cards.effects import near, rings
from cards.spectacles import meterRing, show
from draw.drawing import Layer, Light
from draw.svg import circle, glow, placed, shape
from draw.theme import CYAN, GOLD, WHITE
from poses.arms import EAR, UP, holding
from poses.playing import strumming
from poses.stances import JUMP, STEP
from props import Bass, Held
from things import belongings, signs

POSE = STEP.but(
    chest=(8, -6, -10),
    head=(20, -4, -6),
    left=holding(UP, Held(belongings.wok(), 2.3, 12, (40, -230)), upper=(0.9, -0.2, 0.2), fore=(0.3, -1, 0.1)),
    right=EAR,
    look=(0.9, 0),
)


def signal(marks):
    x, y = marks.hand(1)
    ship = (
        shape("M-150,0 H150 L110,50 H-120Z M-70,0 V-46 H50 V0Z M-10,-46 V-90 H16 V-46Z", "#2a2468")
        + glow(4, -96, 150, WHITE, 1)
        + circle(4, -96, 13, WHITE)
    )
    return [rings(x + 130, y - 380, range(180, 900, 110), WHITE, 9), Layer(placed(ship, 1080, 1210, 0.9, -9))]


CARD = Card(
    124001,
    Shot(
        POSE,
        "joy",
        BELOW(-9, 440, y=800, nod=-12, scale=1.2),
        Spot("terrace", 4, (0, -60)),
        Light("#ffe0f4", 40, CYAN, wide=0.1),
        signal,
        lambda marks: [near(belongings.gull(), (120, 1600, 2.8, -8))],
        -50,
    ),
    show(
        strumming(JUMP, Bass(colour="#ff8a4f"), 430),
        "fired",
        LEAP(12, 560),
        Spot("roof"),
        meterRing,
        (CYAN, GOLD),
        (signs.bolt(), signs.paperBoat()),
    ),
    "oilskin",
)
