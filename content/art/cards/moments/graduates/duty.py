"""巫雅婷: back from a shareholders' meeting, she hands the eraser to the player, who must wipe the blackboard today."""
from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import bokeh, yourShoulder
from cards.spectacles import show, thread
from draw.drawing import Light
from draw.svg import beam
from draw.theme import GOLD, GREEN, WHITE
from figure.pose import Arm
from poses.arms import CHEEK, FLUNG, HAIL, holding
from poses.stances import LEAN_BACK, LEAN_IN
from props import Held
from things import belongings, goods
from things.pen import WOOD, ball, gloss, rod, solid

HANDING = Arm(
    upper=(0.2, 0.8, 0.6),
    fore=(0.1, -0.5, 1),
    hand="hold",
    palm=(0, -1, 0.3),
    along=(0.3, -0.2, 1),
    holds=Held(belongings.eraser(), 1.5, -10, (0, -40)),
)

CARD = Card(
    634001,
    Shot(
        LEAN_IN.but(head=(-6, 0, 12), left=HANDING, right=CHEEK),
        "proud",
        ACROSS(8, 680, scale=1.3),
        Spot("gym", 10),
        Light(GOLD, 40, "#7fe0c0", wide=0.14),
        lambda marks: [beam(1100, -60, (700, 1700), 40, 520, "#ffe9b8", 0.7), bokeh(40, (WHITE, GOLD), 64, (4, 14), opacity=(0.4, 0.9))],
        lambda marks: [yourShoulder(-1, GOLD)],
    ),
    show(
        LEAN_BACK.but(
            left=holding(HAIL, Held(rod("M0,150 V-120", WOOD, 7) + solid("M-14,-120 L-50,-210 H50 L14,-120Z", GOLD), 2.4, 16, (0, 0))),
            right=FLUNG,
        ),
        "happy",
        BELOW(-13, 560, y=700, scale=1.05),
        Spot("gym"),
        thread,
        (GOLD, GREEN),
        (ball(0, 0, 44, "#fff4f0") + gloss("M-24,-10 q4,-14 18,-18"), goods.diamond()),
        80,
        True,
    ),
    "gala",
)
