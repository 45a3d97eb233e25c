"""Wind instruments. The origin of their frame is at the lips, and x runs along the instrument, which points to the
person's left.
"""
import math
from dataclasses import dataclass

from draw.colour import lit, outline, shade
from draw.paths import ellipse
from draw.space import Frame, add
from draw.svg import circle, placed
from things.pen import BRASS, STEEL, ball, gloss
from .prop import Prop
from .solid import lay, tube


@dataclass
class Blown(Prop):
    thing: str
    mouthpiece: tuple  # position of the mouthpiece in the drawing
    scale: float
    dip: float = 0  # how many degrees the instrument points below the level of the head
    rear: str = ""  # drawing of the part that lies over the farther shoulder, behind the person

    def frame(self, bones):
        lips = bones.head.at(4, 128, 96)
        return bones.head.turned(-50, 0, self.dip, lips).scaled(max(0.7, bones.build.size))

    def back(self, figure, ink):
        self.draw(figure, ink, self.rear)

    def over(self, figure, ink):
        self.draw(figure, ink, self.thing)

    def draw(self, figure, ink, part):
        thing = placed(part, -self.mouthpiece[0] * self.scale, -self.mouthpiece[1] * self.scale, self.scale)
        lay(ink, figure.camera, self.frame(figure.bones), thing)


@dataclass
class Sousaphone(Prop):
    """A sousaphone, wound around its player, with the bell above his head."""

    colour: str = BRASS

    def coil(self, bones, angles):
        ring = bones.chest.moved(0, 250 * bones.reach).turned(0, 0, -48).scaled(bones.reach * bones.build.spread)
        return [ring.at(300 * math.cos(math.radians(angle)), 0, 160 * math.sin(math.radians(angle))) for angle in angles]

    def back(self, figure, ink):
        bones, camera, size = figure.bones, figure.camera, max(0.7, figure.build.size)
        bell = Frame(add(bones.head.origin, bones.chest.way(210, -250, -230), size), bones.chest.x, bones.chest.y, bones.chest.z).scaled(
            size
        )
        tube(ink, camera, self.coil(bones, range(180, 361, 30)) + [bell.at(70, 150, -60)], 120 * figure.build.size, self.colour)
        rings = ball(0, 0, 270, self.colour) + circle(0, 0, 236, lit(self.colour)) + circle(14, 16, 170, self.colour)
        ink.cover(ellipse(*camera(bell.origin), 280 * size))
        lay(
            ink,
            camera,
            bell,
            rings
            + circle(26, 30, 110, shade(self.colour))
            + circle(34, 40, 62, outline(self.colour))
            + gloss("M-200,-60 A210,210 0 0,1 -70,-196", 14),
        )

    def front(self, figure, ink):
        bones, camera, size = figure.bones, figure.camera, figure.build.size
        tube(ink, camera, self.coil(bones, range(0, 181, 20)), 78 * size, self.colour)
        valves = self.frame(bones)
        for x in (-40, 0, 40):
            tube(ink, camera, [valves.at(x, -70), valves.at(x, 70)], 26 * size, STEEL)

    def over(self, figure, ink):
        head = figure.bones.head
        tube(
            ink,
            figure.camera,
            [*self.coil(figure.bones, (62,)), head.at(130, 262, 150), head.at(50, 150, 130), head.at(4, 128, 100)],
            20,
            self.colour,
        )

    def frame(self, bones):
        return Frame(add(self.coil(bones, (96,))[0], bones.chest.z, 30), bones.chest.x, bones.chest.y, bones.chest.z).scaled(
            bones.build.size
        )
