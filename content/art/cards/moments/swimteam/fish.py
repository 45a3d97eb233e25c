"""余悅: she counts the fish of the pool. All hundred and twelve are there."""
from dataclasses import replace

from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import near, spray
from cards.spectacles import show, wave
from draw.drawing import Layer, Light
from draw.svg import placed, trace
from draw.theme import CYAN, GOLD, ORANGE, VIOLET
from poses.arms import POINT, carrying
from poses.stances import LEAN_BACK
from props import Carried
from things import belongings, signs

LEAPS = ((1110, 1000, 1.1, 60, ORANGE), (1060, 330, 1.4, 24, "#ff7fb0"), (200, 250, 1.1, -36, GOLD))
POSE = LEAN_BACK.mirrored().but(
    head=(16, -8, 8), left=POINT, right=replace(carrying(-110, 100), elbow=(1, 0.3, -0.6), along=(1, 0.1, 0.1)), look=(0.8, -0.6), props=(Carried(belongings.bucket(), (-70, 330, 220), 1.8),)
)


def leaping(marks):
    arc = trace("M1180,1300 C1340,200 500,-240 90,460", "#bff4ff", 22, opacity=0.5, stroke_dasharray="2 46")
    return [Layer(arc + "".join(placed(signs.fish(colour), x, y, scale, turn) for x, y, scale, turn, colour in LEAPS))]


CARD = Card(
    543001,
    Shot(
        POSE,
        "joy",
        BELOW(-7, 520, y=620, scale=1.25, nod=-12),
        Spot("pool", -6),
        Light("#7ff5e8", -20, "#ff9a6a", wide=0.05),
        leaping,
        lambda marks: [Layer(spray(1100, 1500, 420)), near(signs.fish(), (1020, 1680, 2.6, 20))],
    ),
    show("bongos", "happy", ACROSS(10, nod=14), Spot("pool"), wave, (CYAN, VIOLET), (signs.fish(), signs.fish(GOLD))),
)
