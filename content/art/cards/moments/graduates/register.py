"""龐怡君: she calls the roll and waits after every name. For thirty-one years she has marked the missing as "late"."""
from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import near
from cards.spectacles import show, sunburst
from draw.drawing import Light
from draw.svg import beam, placed
from draw.theme import GOLD, GREEN
from poses.arms import EAR, FOLD_OVER
from poses.stances import STEP
from props import Carried
from things import goods, signs
from things.pen import WOOD, block, rod

POSE = STEP.but(
    head=(-10, 4, -6), left=EAR, right=FOLD_OVER, look=(-0.7, 0.3), props=(Carried(goods.notebook(GREEN, "點名"), (10, 300, 150), 1.7, 10),)
)
EMPTY_CHAIR = (
    rod("M-60,-120 V130 M60,-120 V130", "#8a94a8", 9) + block(-72, -130, 144, 70, WOOD) + placed(signs.schoolCap(), 30, -150, 0.6, 14)
)

CARD = Card(
    613001,
    Shot(
        POSE,
        "soft",
        ACROSS(5, 720, scale=1.3),
        Spot("gym", -14, (0, -60)),
        Light("#ffe08a", 36, "#7fb8ff", wide=0.2),
        lambda marks: [beam(1240, 0, (300, 1700), 90, 420, "#ffe9a0", 0.45)],
        lambda marks: [near(EMPTY_CHAIR, (170, 1760, 3.2, 5), (1150, 1940, 3, 5))],
    ),
    show("snare", "fired", BELOW(-10, nod=-10), Spot("gym"), sunburst, (GREEN, GOLD), (signs.schoolCap(),), hasCrowd=True),
)
