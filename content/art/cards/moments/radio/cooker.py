"""江茉: she has turned a rice cooker into a radio transmitter. It still cooks."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import rings, scattered, steam
from cards.spectacles import show, stave
from draw.drawing import Layer, Light
from draw.svg import glow, placed
from draw.theme import CYAN, GOLD, PINK
from places.furniture import WARM
from poses.arms import EAR, resting
from poses.stances import LEAN_IN
from props import Desk
from things import belongings, goods

BENCH = Desk(
    "#8a5a6c",
    ((belongings.riceCooker(), 350, 20, 2.1, 4), (goods.dryCell(), -420, 60, 0.7, 0)),
    ((belongings.screwdriver(), -220, 110, 1.4, 70), (goods.screw(), -20, 190, 0.4, 0)),
    560,
)
POSE = LEAN_IN.but(chest=(10, 22, 14), head=(-10, -4, 20), left=EAR, right=resting(-120, 60), look=(0.9, 0.3), props=(BENCH,))


def song(marks):
    x, y = marks.prop(350, -300)
    return [
        steam(x + 60, y, 1.5),
        Layer(
            scattered(belongings.musicNote(), (x + 250, y - 330, 0.8, 14), (x + 20, y - 480, 0.6, -18))
            + placed(belongings.musicNote(PINK), x + 170, y - 640, 0.7, 24)
        ),
    ]


CARD = Card(
    122001,
    Shot(
        POSE,
        "wow",
        WAIST(-7, 500, nod=17),
        Spot("basement", -24),
        Light(WARM, 10, CYAN, wide=0.18),
        lambda marks: [glow(*marks.prop(350, -170), 800, GOLD, 0.7), rings(*marks.prop(350, -270), range(260, 1000, 130), GOLD)],
        song,
    ),
    show("bass", "happy", ACROSS(9), Spot("basement", 10), stave, (GOLD, CYAN), (belongings.riceCooker(), goods.bun())),
)
