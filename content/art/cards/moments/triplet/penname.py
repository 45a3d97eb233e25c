"""杜蘿: she writes the radio's saddest songs under a man's name. Here she secretly posts another one."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import rain
from cards.spectacles import show, thread
from draw.drawing import Layer, Light
from draw.svg import placed, rect
from draw.theme import BLUE, PINK
from places.furniture import WARM
from poses.arms import HUSH, OFFER, holding
from poses.playing import PLAYING
from poses.stances import WALK
from props import Held
from things import belongings
from things.pen import DARK, PAPER, block, caption

POSTING = holding(OFFER, Held(belongings.letter("杜先生　寄"), 1.5, -12, (112, -44), True), "pinch")
POSE = WALK.but(yaw=14, head=(-30, 2, -6), left=POSTING, right=HUSH, look=(-1, 0))


def postbox(marks):
    return [
        Layer(
            placed(
                block(-130, -260, 260, 900, "#2f8a5a", 60) + rect(-90, -170, 180, 30, DARK, 15) + caption(0, -60, "郵", 90, PAPER),
                1220,
                1150,
                1.3,
                -7,
            )
        )
    ]


CARD = Card(
    432001,
    Shot(
        POSE,
        "cool",
        ACROSS(-7, 400, scale=1.25),
        Spot("corner", 26),
        Light(WARM, 50, BLUE, wide=0.2),
        postbox,
        lambda marks: [rain(5, 40, 3)],
        -20,
    ),
    show(
        PLAYING["sing"].mirrored(), "belt", WAIST(8, 700), Spot("basement"), thread, (BLUE, PINK), (belongings.letter(), belongings.page())
    ),
    "penName",
)
