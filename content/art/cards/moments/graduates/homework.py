"""蘇小樹: her homework is done, so the rehearsal can begin. The rest of the band are grown-ups."""
from cards.card import LEAP, WAIST, Card, Shot, Spot
from cards.effects import flurry, near
from cards.spectacles import show, stave
from draw.drawing import Layer, Light
from draw.svg import glow
from draw.theme import BLUE, GOLD
from poses.arms import FLUNG, HAIL, holding
from poses.stances import JUMP
from props import Held
from things import belongings

CARD = Card(
    641001,
    Shot(
        JUMP.but(left=HAIL, right=holding(FLUNG, Held(belongings.pencil(), 1.4, -20, (0, -30)))),
        "proud",
        LEAP(-8, y=520, scale=1.0, nod=8),
        Spot("gym", 8),
        Light("#ffe04f", 40, "#7fe06a", wide=0.14),
        lambda marks: [glow(760, 500, 700, GOLD, 0.5), Layer(flurry(marks, (belongings.page(),), 14, (0.7, 1.2)))],
        lambda marks: [near(belongings.page(), (130, 1560, 2.4, -24))],
        18,
    ),
    show("melodica", "blow", WAIST(6, 500, scale=1.5), Spot("gym"), stave, (GOLD, BLUE), (belongings.page(), belongings.pencil())),
)
