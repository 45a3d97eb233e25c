"""顧遙: at last he has finished a repair, and it works. But one screw is left over."""
from cards.card import BELOW, CLOSE, Card, Shot, Spot
from cards.effects import near
from cards.spectacles import fireworks, show
from draw.drawing import Light
from draw.svg import glow
from draw.theme import CYAN, GOLD, ORANGE
from places.furniture import WARM
from poses.arms import HANG, PUMP, UP, atHead, holding
from poses.stances import LUNGE, SLOUCH
from props import Held
from things import belongings, goods

PINCHING = atHead((230, 90, 190), (-0.3, -1, 0), (-1, 0, 0.3), "pinch", holds=Held(goods.screw(), 0.8, -24, (-34, -142)))

CARD = Card(
    223001,
    Shot(
        SLOUCH.but(head=(16, 2, -8), left=PINCHING, right=HANG, look=(1, 0)),
        "worried",
        CLOSE(-7, 480, scale=1.85),
        Spot("underpass", 34),
        Light(WARM, 20, "#6ff0ff", wide=0.2),
        lambda marks: [glow(*marks.hand(1), 560, GOLD, 0.8)],
        lambda marks: [near(goods.gear(), (130, 1660, 3, 0))],
    ),
    show(
        LUNGE.but(left=holding(UP, Held(belongings.screwdriver(), 2, 14, (14, -90))), right=PUMP),
        "proud",
        BELOW(10, 560, y=620),
        Spot("substation"),
        fireworks,
        (ORANGE, CYAN),
        (goods.gear(), goods.bearing(), goods.screw()),
    ),
    "workshop",
)
