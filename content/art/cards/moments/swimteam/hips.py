"""伊南: when she teaches dancing, the hips come first, and the feet follow when they are ready."""
from dataclasses import replace

from cards.card import WAIST, WHOLE, Card, Shot, Spot
from cards.effects import bokeh, near, veil
from cards.spectacles import show, thread
from draw.drawing import Light
from draw.svg import beam
from draw.theme import GOLD, WHITE
from poses.arms import FLUNG, HAIL, HIP, MIC, holding
from poses.stances import DANCE
from props import Held
from things import belongings, club

FANNING = holding(HAIL, Held(belongings.fan(), 2, 24, (30, -70)), "pinch", upper=(0.9, -0.1, 0.2))

CARD = Card(
    531001,
    Shot(
        DANCE.but(left=FANNING, right=HIP),
        "wink",
        WHOLE(7, 540, y=440),
        Spot("pool", -14),
        Light("#ff9a6a", 140, "#3fe0d0", wide=0.14),
        lambda marks: [veil("#5a1070", 0.62), beam(100, -40, (640, 1700), 30, 420, "#ffd9a0", 0.6)],
        lambda marks: [bokeh(22, (GOLD, WHITE), 53, (8, 26)), near(club.swimRing(), (1190, 1700, 2.6, 0))],
        50,
    ),
    show(
        DANCE.mirrored().but(left=replace(MIC, elbow=(1, 0.7, -0.1)), right=FLUNG),
        "happy",
        WAIST(-7, 700, scale=1.2),
        Spot("pool"),
        thread,
        ("#ff9a6a", "#3fe0d0"),
        (belongings.fan(), club.beachBall()),
    ),
)
