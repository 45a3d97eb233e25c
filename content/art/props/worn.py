"""Instruments that hang in front of the body. The origin of their frame is in the middle of the part that is played,
and y points down.
"""
import math
from dataclasses import dataclass

from draw.paths import line, rounded
from draw.theme import CYAN, GOLD, LINE, PINK, RAISED
from things.pen import PAPER
from .prop import Prop
from .solid import box, drum, tube


@dataclass
class Hung(Prop):
    colour: str
    at: tuple = (0, 560, 250)
    slope: tuple = (0, 26, 0)  # turn, nod and tilt

    def frame(self, bones):
        x, y, z = (value * bones.reach for value in self.at)
        return bones.chest.moved(x, y, z * bones.build.spread).turned(*self.slope).scaled(bones.build.size)

    def front(self, figure, ink):
        frame, camera = self.frame(figure.bones), figure.camera
        for side in (-1, 1):
            strap = [figure.bones.chest.at(*(value * figure.bones.reach for value in (side * 76, 16, 50))), frame.at(side * 110, 0, -90)]
            tube(ink, camera, strap, 20 * figure.build.size, PAPER, False)
        self.draw(ink, camera, frame)


class Snare(Hung):
    def draw(self, ink, camera, frame):
        drum(ink, camera, frame, 190, 170, self.colour)
        cord = [
            frame.at(192 * math.cos(math.radians(angle)), 150 if angle % 40 == 10 else 20, 192 * math.sin(math.radians(angle)))
            for angle in range(10, 171, 20)
        ]
        for start, end in zip(cord, cord[1:]):
            ink.line(line([camera(start), camera(end)]), PAPER, 5)


class Glockenspiel(Hung):
    def draw(self, ink, camera, frame):
        box(ink, camera, frame.moved(0, 0, 120), 600, 40, 240, self.colour)
        for index in range(11):
            x, half = (index - 5) * 52, 104 - index * 5
            bar = [frame.at(x + across, -6, along) for across, along in ((-20, -half), (20, -half), (20, half), (-20, half))]
            ink.solid(rounded([camera(point) for point in bar], 5), GOLD if index % 4 == 0 else "#e8ecfa", "#6a6e94", 2)


class Bongos(Hung):
    def draw(self, ink, camera, frame):
        for x, radius in ((-140, 135), (135, 115)):
            drum(ink, camera, frame.moved(x, 0), radius, 220, self.colour, "#fbe8c8")


class Pads(Hung):
    def draw(self, ink, camera, frame):
        box(ink, camera, frame.moved(0, 0, 130), 520, 46, 260, self.colour, 12)
        for index in range(18):
            x, z = (index % 6 - 2.5) * 80, (index // 6 - 1) * 78
            pad = [frame.at(x + across, -3, z + along) for across, along in ((-32, -31), (32, -31), (32, 31), (-32, 31))]
            ink.fill(rounded([camera(point) for point in pad], 7), (PINK, RAISED, CYAN, RAISED, RAISED, GOLD, LINE)[index % 7])
