"""雍家豪: every night he holds the last tram one minute, for somebody who has never come."""
from dataclasses import replace

from cards.card import BELOW, Card, Shot, Spot
from cards.effects import bokeh
from cards.spectacles import fireworks, show
from draw.drawing import Light
from draw.svg import blurred, glow, placed
from draw.theme import GOLD, GREEN
from poses.arms import SALUTE, WATCH, holding
from poses.stances import STEP
from props import Held
from things import belongings

WATCHING = holding(WATCH, Held(belongings.stopwatch(""), 0.8, -8, (-6, -16), isSheet=True), "hold", palm=(0, -0.1, 1), along=(-0.5, -1, 0.1))
POSE = STEP.but(chest=(-20, 4, -8), head=(-26, 0, -6), left=WATCHING, right=replace(SALUTE, at=(90, -50, 150)), look=(-1, 0))

CARD = Card(
    624001,
    Shot(
        POSE,
        "soft",
        BELOW(-6, 720, scale=1.25, y=560, nod=-10),
        Spot("terrace", -20),
        Light("#ffd58a", 10, "#8a9bff", wide=0.26),
        lambda marks: [blurred(placed(belongings.tram(), 1180, 860, 8, -6), 4), glow(1100, 720, 700, "#ffd58a", 0.5)],
        lambda marks: [bokeh(14, ("#ffd58a", "#ff9bd2"), 62, (12, 46))],
    ),
    show(
        "sousaphone",
        "blow",
        BELOW(12, 480, y=700, scale=1.05, nod=-12),
        Spot("stairs"),
        fireworks,
        (GOLD, GREEN),
        (belongings.tram(), belongings.musicNote()),
        hasCrowd=True,
    ),
)
