"""田小滿: he collects sounds. For the cry of a gull, he has climbed the aerial above the ward."""
from cards.card import ABOVE, WAIST, Card, Shot, Spot
from cards.spectacles import fireworks, show
from draw.drawing import Layer, Light
from draw.space import Frame
from draw.svg import group, placed, trace
from draw.theme import BLUE, ORANGE
from figure.pose import Arm
from poses.arms import onProp
from poses.stances import LEAN_IN
from props import Boom
from props.prop import Prop
from props.solid import tube
from things import belongings


class Mast(Prop):
    """A lattice mast on his left. He holds on to it and stands on a rung."""

    isScenery = True

    def frame(self, bones):
        return Frame((330, 0, 40))

    def back(self, figure, ink):
        at, camera = self.frame(figure.bones).at, figure.camera
        for y in range(-700, 3000, 260):
            for side in (-70, 70):
                tube(ink, camera, [at(side, y), at(-side, y + 260)], 13, "#c23a44")
        for x in (-70, 70):
            for index, y in enumerate(range(-700, 3100, 300)):
                tube(ink, camera, [at(x, y), at(x, y + 300)], 25, ("#e8e6f0", "#e04a4a")[index % 2])
        tube(ink, camera, [at(-420, figure.bones.ground + 10), at(170, figure.bones.ground + 10)], 40, "#b8bcd0")


RECORDING = Arm(upper=(0.7, 0.7, 0.3), fore=(0.6, -0.2, 0.8), hand="grip", along=(0, -0.4, 0.9), tool=(0.8, -0.6, 0), holds=Boom())
POSE = LEAN_IN.mirrored().but(
    head=(-20, -22, -4),
    left=onProp((-70, -210, 0), (0.5, -0.7, -0.4), (0.6, 0, 0.6), "grip"),
    right=RECORDING,
    look=(-0.9, -0.2),
    props=(Mast(),),
)

CARD = Card(
    131001,
    Shot(
        POSE,
        "calm",
        ABOVE(-12, scale=1.25),
        Spot("terrace", 0, (-1500, -1900), 1),
        Light("#ffb05a", 48, "#c08aff", wide=0.2),
        lambda marks: [
            Layer(
                trace("M-40,520 L330,590", "#2a1c50", 26)
                + group(placed(belongings.gull(), 0, 0, 2), transform="translate(170,380) scale(-1,1)")
            )
        ],
        wind=40,
    ),
    show("pads", "joy", WAIST(6), Spot("basement", -20), fireworks, (BLUE, ORANGE), (belongings.gull(), belongings.cat())),
)
