"""高峻: he tows cars for a living. On his evening off he goes fishing, and hooks a bathtub."""
from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import spray
from cards.spectacles import show, wave
from draw.drawing import Layer, Light
from draw.svg import placed, trace
from draw.theme import BLUE, ORANGE, PINK, WHITE
from poses.arms import CHEST, PUMP, holding
from poses.playing import beating
from poses.stances import DANCE, LEAN_BACK
from props import Held, Snare, Stick
from things import club, signs
from things.pen import BRASS, PAPER, WOOD, block, rod, solid

ROD = Held(rod("M0,6 Q7,-140 105,-175", WOOD, 4.2), 3.4, 0, (0, 0))
FISHING = holding(PUMP, ROD, fore=(0.5, -0.75, 0.6), along=(0.2, -0.9, 0.4))
POSE = LEAN_BACK.but(head=(18, -2, -8), left=FISHING, right=CHEST, look=(0.9, 0))


def catch(marks):
    x, y = marks.hand(1)
    tub = (
        placed(signs.fish(), 0, -50, 0.5, 50)
        + solid("M-96,-30 H96 Q96,56 40,56 H-40 Q-96,56 -96,-30Z", PAPER)
        + block(-104, -42, 208, 18, PAPER, 9)
        + rod("M-56,56 l-10,20 M56,56 l10,20", BRASS, 8)
    )
    return [Layer(trace(f"M{x + 390:.0f},{y - 660:.0f} L1130,1150", WHITE, 4) + spray(1080, 1420, 420) + placed(tub, 1070, 1270, 2, -24))]


CARD = Card(
    333001,
    Shot(POSE, "wow", ACROSS(-8, 400, scale=1.12, y=520), Spot("roof", 14, (60, -330)), Light("#ffd9a0", 20, PINK, wide=0.2), before=catch),
    show(
        beating(DANCE, Snare(BLUE, (0, 600, 260)), Stick()),
        "proud",
        BELOW(9, nod=-12),
        Spot("boat"),
        wave,
        ("#3fc8e8", ORANGE),
        (signs.fish(), club.slippers()),
    ),
    "dayOff",
)
