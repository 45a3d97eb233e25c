"""顧遙: a ten-minute repair has taken him three hours. He will leave one screw loose, so that he is called again."""
from cards.card import ABOVE, WAIST, Card, Shot, Spot
from cards.effects import scattered
from cards.spectacles import lasers, show
from draw.drawing import Layer, Light
from draw.svg import beam
from draw.theme import CYAN, VIOLET
from places.furniture import WARM
from poses.arms import onProp, resting
from poses.stances import STOOP
from props import Decks, Held
from things import belongings, goods

TURNING = onProp((170, -190, -170), (-1, 0.2, 0.3), (0, 0, -1), "grip", holds=Held(belongings.screwdriver(), 1.9, 186, (0, 40)))
POSE = STOOP.but(
    chest=(6, 20, 5),
    head=(8, -12, 8),
    left=TURNING,
    right=resting(-300, -220, "keys"),
    look=(0.4, 0.9),
    props=(Decks("#23305c", VIOLET, "#6ff0ff", high=560),),
)

CARD = Card(
    221001,
    Shot(
        POSE,
        "calm",
        ABOVE(-6, scale=1.25, y=460),
        Spot("underpass", 20),
        Light(WARM, 140, "#6ff0ff", wide=0.2),
        before=lambda marks: [
            beam(60, 0, (700, 1600), 80, 520, "#ffd9a0", 0.35),
            Layer(scattered(goods.screw(), (470, 1335, 0.34, -50), (806, 1330, 0.34, 64))),
        ],
    ),
    show("keys", "soft", WAIST(-6, nod=14, scale=1.2, y=440), Spot("underpass"), lasers, (VIOLET, CYAN), (goods.gear(), goods.screw())),
)
