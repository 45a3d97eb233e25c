"""伊南: she wants a dance partner who leads badly and listens well, and invites the player."""
from cards.card import ABOVE, ACROSS, Card, Shot, Spot
from cards.effects import yourShoulder
from cards.spectacles import dancefloor, show
from draw.drawing import Light
from draw.svg import beam
from draw.theme import GOLD, PINK, RED
from figure.pose import Arm
from poses.arms import FLUNG, HAIL, HIP
from poses.stances import DANCE, LEAN_IN
from things import belongings, signs

INVITING = Arm(upper=(0.2, 1, 0.3), fore=(0.55, -0.5, 0.8), hand="open", palm=(0, -1, 0.8), along=(0.9, -0.2, 0.6))

CARD = Card(
    533001,
    Shot(
        LEAN_IN.mirrored().but(head=(8, 0, -10), left=HIP, right=INVITING),
        "soft",
        ACROSS(-7, 660, scale=1.3),
        Spot("substation", -10),
        Light(GOLD, 130, PINK, wide=0.16),
        lambda marks: [beam(200, -60, (500, 1700), 40, 520, "#ffe9b8", 0.7)],
        lambda marks: [yourShoulder(1, GOLD)],
        -30,
    ),
    show(
        DANCE.but(head=(-8, -22, 10), left=HAIL, right=FLUNG),
        "happy",
        ABOVE(12, scale=1.25, y=600),
        Spot("substation"),
        dancefloor,
        (RED, GOLD),
        (signs.blossom(RED), belongings.fan(GOLD)),
        90,
    ),
    "ballroom",
)
