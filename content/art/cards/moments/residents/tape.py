"""倪亮: every Thursday he finds a tape without a name in the rubbish. This time he has built a player for it."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.spectacles import lasers, show
from draw.drawing import Light
from draw.svg import glow, placed, trace
from draw.theme import GOLD, ORANGE
from poses.arms import EAR, resting
from poses.playing import strumming
from poses.stances import KICK, LEAN_IN
from props import Desk, Guitar
from things import belongings, goods, signs
from things.pen import block

PLAYER = Desk(
    "#a8703c",
    (
        (
            block(-96, -60, 192, 130, "#6a8a8c")
            + placed(goods.cassette(ORANGE), -20, 0, 0.62)
            + placed(signs.megaphone("#9be04a"), 70, -84, 0.56, 200),
            290,
            0,
            2.1,
            3,
        ),
        (belongings.rubbishBag("#39448c"), -520, 0, 1.8, 0),
    ),
    high=560,
)
POSE = LEAN_IN.but(chest=(8, 20, 12), head=(8, -2, 16), left=EAR, right=resting(-120, -60), look=(0.9, 0.2), props=(PLAYER,))


def unwound(marks):
    return [
        glow(1020, 900, 520, GOLD, 0.7),
        trace("M1030,1000 C1400,700 860,620 1040,460 C1240,300 1280,600 1100,520 C860,400 1000,140 700,-20", "#5a3040", 13),
    ]


CARD = Card(
    731001,
    Shot(POSE, "wow", WAIST(-7, 480, nod=12), Spot("boat", -14), Light("#ffd08a", 20, "#9be04a", wide=0.2), unwound),
    show(
        strumming(KICK, Guitar("#f08030", "star"), 400),
        "wink",
        ACROSS(7, 540),
        Spot("boat"),
        lasers,
        ("#9be04a", ORANGE),
        (goods.cassette(ORANGE), belongings.rubbishBag()),
    ),
)
