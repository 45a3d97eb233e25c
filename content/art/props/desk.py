"""A table in front of a person, with flat things on it. The origin of its frame is in the middle of its top."""
from dataclasses import dataclass

from draw.colour import INK, shade
from draw.paths import ellipse, line
from draw.svg import placed
from .prop import Prop
from .solid import box, lay


@dataclass
class Desk(Prop):
    colour: str = "#c8885c"
    things: tuple = ()  # (thing, x, z, scale, turn) of things that stand on the table
    papers: tuple = ()  # the same for things that lie on it
    high: float = 600  # how far the top is below the neck of somebody who stands
    z: float = 480
    isScenery = True

    def frame(self, bones):
        return bones.world.moved(0, self.high * bones.reach, self.z)

    def front(self, figure, ink):
        frame, camera = self.frame(figure.bones), figure.camera
        box(ink, camera, frame.moved(0, 0, 300), 2400, 1400, 600, shade(self.colour, 1.6), top=self.colour)
        for z in (-150, 0, 150):
            ink.line(line([camera(frame.at(x, 0, z)) for x in (-1190, 1190)]), shade(self.colour, 0.6), 3)
        for thing, x, z, scale, turn in self.papers:
            lay(ink, camera, frame.moved(x, -2, z).turned(0, -90), placed(thing, 0, 0, scale, turn))
        for thing, x, z, scale, turn in self.things:
            ink.fill(
                ellipse(0, 0, 84 * scale, 50 * scale).map(lambda across, along: camera(frame.at(x + across, 0, z + along))),
                INK,
                opacity=0.25,
            )
            ink.raw(placed(placed(thing, 0, -72), *camera(frame.at(x, 0, z)), scale * camera.near(frame.at(x, 0, z)), turn))
