"""高峻: he came to tow the band's van away, and stayed as their drummer. His drum kit consists of paint pots."""
from cards.card import WAIST, Card, Shot, Spot
from cards.spectacles import lasers, show
from draw.colour import lit
from draw.drawing import Light
from draw.svg import blurred, placed, trace
from draw.theme import ORANGE, RED
from poses.playing import PLAYING
from props import Seat
from props.prop import Prop
from props.solid import drum
from things import belongings, signs
from things.pen import STEEL


class PaintPots(Prop):
    def front(self, figure, ink):
        world = figure.bones.world
        for x, y, z, radius, colour in (
            (-330, 1010, 380, 150, "#f4f0ea"),
            (350, 990, 380, 160, "#3f78d0"),
            (10, 1020, 520, 200, "#e8b83c"),
        ):
            drum(ink, figure.camera, world.moved(x, y, z), radius, figure.bones.ground - y, colour, "#efe6da", lit(colour))


POSE = PLAYING["drums"].but(head=(-8, -4, 10), props=(PaintPots(), Seat("case", "#7a4a5c")))

CARD = Card(
    331001,
    Shot(
        POSE,
        "happy",
        WAIST(7, nod=9, scale=1.16, y=460),
        Spot("corner", -36, (-160, 60)),
        Light("#ffb45a", 30, "#ff7ac0", wide=0.22),
        before=lambda marks: [
            blurred(trace("M130,-40 V330", STEEL, 22, stroke_dasharray="40 26") + placed(belongings.hook(), 130, 470, 1.8), 4)
        ],
    ),
    show(
        PLAYING["drums"],
        "fired",
        WAIST(-7, scale=0.98, y=460, nod=3),
        Spot("corner"),
        lasers,
        (ORANGE, RED),
        (belongings.hook(), signs.bolt()),
    ),
)
