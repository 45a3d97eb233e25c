"""黎箏: three strings of her zither have snapped, and she plays on with the other eighteen."""
import random
from dataclasses import replace

from cards.card import BELOW, LEAP, Card, Shot, Spot
from cards.effects import veil
from cards.spectacles import fireworks, show
from draw.drawing import Layer, Light
from draw.svg import beam, glow, placed, trace
from draw.theme import GOLD, GREEN, RED, WHITE
from poses.arms import HORNS, PUMP
from poses.playing import PLAYING
from poses.stances import JUMP
from things import signs
from things.pen import slanted

POSE = PLAYING["zither"].but(chest=(-12, 12, -10), head=(10, 10, -6), left=replace(PUMP, upper=(0.8, 0.6, 0.2), fore=(0.3, -1, 0.2)))


def sparks(marks):
    chance = random.Random(34)
    rays = (
        slanted(trace(f"M{chance.uniform(60, 240):.0f},0 h{chance.uniform(20, 90):.0f}", chance.choice((GOLD, WHITE)), 7), turn)
        for turn in range(0, 360, 17)
    )
    return [Layer(placed(glow(0, 0, 300, GOLD, 0.7) + "".join(rays), *marks.prop(360, -160)))]


CARD = Card(
    344001,
    Shot(
        POSE,
        "fired",
        BELOW(-11, 540, y=560, scale=1.2),
        Spot("corner", -24),
        Light(GOLD, 20, RED, strength=1.2, wide=0.16),
        lambda marks: [veil("#38083c", 0.55), glow(640, 700, 800, RED, 0.5), beam(1240, -40, (420, 1500), 14, 240, GOLD, 0.8)],
        sparks,
        40,
    ),
    show(
        JUMP.but(left=replace(HORNS, upper=(0.8, 0.6, 0.2)), right=PLAYING["zither"].right, props=PLAYING["zither"].props),
        "joy",
        LEAP(13, nod=6),
        Spot("corner"),
        fireworks,
        (RED, GREEN),
        (signs.bolt(), signs.blossom(RED)),
        70,
    ),
)
