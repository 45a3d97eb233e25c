"""文靜: she is deaf, but reads lips through binoculars across the whole pool, including the player's."""
from cards.card import ACROSS, CLOSE, Card, Shot, Spot
from cards.effects import yourShoulder
from cards.spectacles import lasers, show
from draw.drawing import Light
from draw.theme import GREEN, ORANGE
from poses.arms import HIP, HUSH, OWN_ELBOW, atHead
from poses.stances import CROSSED, EASY
from props import Held
from things import belongings
from things.interface import speechBubble

PEERING = atHead((200, 220, 170), (-0.5, -1, 0), (0, 0, 1), "hold", holds=Held(belongings.binoculars(), 1.5, -12, (0, -60)))

CARD = Card(
    242001,
    Shot(
        CROSSED.but(head=(-12, 4, -9), left=PEERING, right=OWN_ELBOW, look=(-0.6, 0.2)),
        "cool",
        ACROSS(5, 740, scale=1.3),
        Spot("pool", -8),
        Light("#7ff5e8", 20, ORANGE, wide=0.06),
        before=lambda marks: [yourShoulder(-1, "#7ff5e8")],
    ),
    show(
        EASY.but(head=(10, 0, 10), left=HUSH, right=HIP),
        "wink",
        CLOSE(-9, scale=1.8),
        Spot("pool"),
        lasers,
        (GREEN, ORANGE),
        (speechBubble(), belongings.binoculars()),
    ),
    "bomber",
)
