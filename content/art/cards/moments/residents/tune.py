"""倪潔: each year she changes one note of the boat's tune. This morning somebody has noticed."""
import math
import random
from dataclasses import replace

from cards.card import BELOW, Card, Shot, Spot
from cards.effects import near, rings
from cards.spectacles import show, sunrise
from draw.drawing import Layer, Light
from draw.paths import line
from draw.svg import glow, placed, trace
from draw.theme import GOLD, ORANGE, WHITE
from poses.arms import CALL, CHEST, OFFER, UP, holding
from poses.stances import LUNGE, STEP
from props import Held
from things import belongings, signs

POSE = STEP.but(head=(20, -10, -6), left=replace(OFFER, fore=(0.8, -0.5, 0.5)), right=CHEST, look=(0.9, -0.6))


def staff(marks):
    """Thirty old notes, which drift over the water, and the new one."""
    chance = random.Random(31)

    def height(x):
        return 620 - x * 0.32 + 110 * math.sin(x / 210)

    lines = "".join(
        trace(line([(x, height(x) + offset) for x in range(-60, 1400, 60)]), WHITE, 4, opacity=0.6) for offset in range(0, 150, 30)
    )
    notes = "".join(
        placed(belongings.musicNote("#e8f4ff"), x, height(x) + chance.randrange(5) * 30 - 14, 0.36) for x in range(-10, 1290, 44)
    )
    x, y = marks.hand(1)
    return [
        lines + notes,
        glow(x, y - 220, 340, GOLD, 0.9),
        Layer(rings(x, y - 220, (130, 175), GOLD, 6) + placed(belongings.musicNote(), x, y - 220, 1.3, 10)),
    ]


CARD = Card(
    724001,
    Shot(
        POSE,
        "soft",
        BELOW(6, 460, scale=1.3, y=620, nod=-12),
        Spot("boat", 14),
        Light(GOLD, 6, "#9fd0ff", wide=0.2),
        staff,
        lambda marks: [near(belongings.gull(), (1100, 1660, 2.8, 6))],
        -20,
    ),
    show(
        LUNGE.but(head=(10, 8, 6), left=holding(CALL, Held(signs.megaphone("#9be04a"), 2, -8, (170, -70)), at=(120, 230, 150)), right=UP),
        "belt",
        BELOW(-13, 520, y=660),
        Spot("boat"),
        sunrise,
        ("#5ad0c0", ORANGE),
        (signs.paperBoat(), belongings.musicNote()),
        hasCrowd=True,
    ),
)
