"""遲道: he tunes pianos that the lake floods every day. None stays in tune, and a fish lives in this one."""
from cards.card import ABOVE, WAIST, WIDE, Card, Shot, Spot
from cards.effects import rings, spray
from cards.spectacles import dancefloor, show
from draw.drawing import Layer, Light
from draw.svg import placed, wash
from draw.theme import CYAN, GOLD, WHITE
from poses.arms import FLUNG, HAIL, atHead, holding
from poses.playing import PLAYING
from poses.stances import STEP
from props import Held, Keyboard
from things import belongings, signs

FORK = atHead((270, 130, 60), (0, -1, 0), (-1, 0, 0), "pinch", holds=Held(belongings.tuningFork(), 1.3, 4, (-14, -176)))
POSE = PLAYING["keys"].but(head=(-8, 2, 14), left=FORK, props=(Keyboard("#4a2c3c", 1500),))


def flooded(marks):
    x, y = marks.hand(1)
    water = wash(0, 1500, WIDE, 300, [(0, CYAN, 0.5), (1, "#0c1c58", 0.95)]) + rings(640, 1530, range(300, 900, 130), WHITE, 6, 0.1)
    return [
        water,
        Layer(rings(x + 10, y - 240, (70, 110, 150), WHITE, 5) + spray(1080, 1370, 260) + placed(signs.fish(), 1070, 1130, 1.2, 70)),
    ]


CARD = Card(
    443001,
    Shot(
        POSE, "rest", WAIST(6, 560, nod=18, scale=1.26), Spot("gym", 34, (100, -200)), Light("#bcd4ff", 40, GOLD, wide=0.1), before=flooded
    ),
    show(
        STEP.but(head=(6, -20, 8), left=holding(HAIL, Held(belongings.tuningFork(), 1.6, 20, (44, -160)), "hold"), right=FLUNG),
        "joy",
        ABOVE(11, 500, scale=1.14),
        Spot("gym"),
        dancefloor,
        (GOLD, CYAN),
        (signs.fish(), belongings.tuningFork()),
    ),
    "waders",
)
