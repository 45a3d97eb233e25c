"""雍家豪: he drives the last tram, but is a passenger tonight. His finger has been on the stop button from the start."""
from dataclasses import replace

from cards.card import WAIST, WHOLE, Card, Shot, Spot
from cards.moments.tram import inside, seatAhead
from cards.spectacles import moon, show
from draw.drawing import Layer, Light
from draw.svg import glow, placed
from draw.theme import GOLD, GREEN, RED, VIOLET
from poses.arms import CHEST, FINGER, FLUNG, HAIL
from poses.stances import EASY, KICK
from things import belongings, goods
from things.pen import ball, block

POSE = EASY.but(
    head=(-16, -4, -8), left=replace(FINGER, fore=(0.5, -1, 0.1), along=(0.6, -1, 0), palm=(0, 0, 1)), right=CHEST, look=(-0.8, 0)
)


def bell(marks):
    x, y = marks.hand(1)
    return [
        *inside(marks),
        Layer(
            glow(x + 80, y - 180, 200, RED, 0.8) + placed(block(-44, -56, 88, 112, GOLD, 20) + ball(0, 0, 26, RED), x + 80, y - 180, 1.3)
        ),
    ]


CARD = Card(
    622001,
    Shot(POSE, "joy", WAIST(4, 450, scale=1.3, y=640), Spot("terrace", 10), Light("#ffc98a", 50, "#7fb8ff", wide=0.16), bell, seatAhead),
    show(
        KICK.but(left=HAIL, right=FLUNG),
        "happy",
        WHOLE(-8, y=520, scale=0.92),
        Spot("terrace"),
        moon,
        (GOLD, VIOLET),
        (goods.ticket(GREEN, "回程"), belongings.tram()),
    ),
    "passenger",
)
