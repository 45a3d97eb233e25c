"""巫雅婷: she holds shares in the power plant, and is still the one who wipes the blackboard."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import bokeh
from cards.spectacles import lasers, show
from draw.drawing import Light
from draw.svg import beam, group, placed, rect, trace, words
from draw.theme import GOLD, GREEN, WHITE
from poses.arms import HAIL, HIP, holding
from poses.stances import CROSSED
from props import Held
from things import belongings, goods
from things.pen import WOOD, block

WIPING = holding(HAIL, Held(belongings.eraser(), 1.3, -50, (24, -10)), "hold", upper=(0.9, -0.2, 0.2))
POSE = CROSSED.but(yaw=24, hips=(10, 0, 6), chest=(4, -3, -4), head=(-28, 2, -8), left=WIPING, right=HIP, look=(-0.5, 0))


def blackboard(marks):
    board = (
        block(330, 60, 1200, 1200, WOOD, 16)
        + rect(360, 90, 1200, 1130, "#1f5a4c")
        + trace("M760,760 q140,-500 260,-120 q100,-420 200,-130", WHITE, 130, opacity=0.12)
    )
    scribbles = words(420, 230, "5 3 1 2", 96, "#ffc8e0", weight=400) + placed(group(belongings.cat(WHITE), opacity=0.6), 1120, 1120, 1.2)
    return [group(board + scribbles, transform="rotate(4 640 900) skewY(-6)"), beam(0, 0, (900, 1700), 100, 460, "#ffe9c0", 0.36)]


CARD = Card(
    632001,
    Shot(
        POSE,
        "cool",
        WAIST(4, 480, y=580),
        Spot("gym", -30),
        Light("#ffe0a8", 140, "#7fe0c0", wide=0.16),
        blackboard,
        lambda marks: [bokeh(60, (WHITE,), 63, (3, 10), (760, 300, 1260, 1200), (0.3, 0.8))],
    ),
    show("glockenspiel", "wink", ACROSS(-8, nod=15), Spot("gym"), lasers, (GOLD, GREEN), (goods.pearl(), belongings.chalk())),
)
