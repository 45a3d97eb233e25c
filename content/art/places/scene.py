"""A place in space: its sky or walls, its wet floor, its lamps and its things. It is built once, and can then be drawn
from any point.
"""
import math
import re
from dataclasses import dataclass

from draw.colour import blend, rgb, shade
from draw.ink import Ink
from draw.paths import clamp
from draw.space import Frame, add, unit
from draw.svg import clipped, group, rect, shape
from draw.theme import WHITE
from .part import Part, straight

COLOUR = re.compile(r'(?<=")#[0-9a-f]{6}(?=")')
FAR = 30000
SUNKEN = -50  # things below this height are drawn first, because the floor with the people can hide them


@dataclass(frozen=True)
class Lamp:
    place: tuple
    colour: str
    reach: float


@dataclass(frozen=True)
class Floor:
    part: Part
    level: float
    corners: list
    wet: float

    def draw(self, view, mirroredParts):
        outline = view.flat(self.corners)
        if not self.wet or len(outline) < 3:
            return self.part.draw(view)
        mirror = view.mirrored(self.level)
        image = "".join(part.draw(mirror) for part in mirroredParts)
        return self.part.draw(view) + group(clipped(image, shape(straight(outline), WHITE)), opacity=self.wet)


class Scene:
    """`ambient` is the colour of the light that is everywhere. `haze` is the colour that things take on in the
    distance. It is strongest from the distance `clear` on.
    """

    def __init__(self, ambient, haze, clear=4000):
        self.ambient, self.haze, self.clear = ambient, haze, clear
        self.lamps, self.things, self.floors = [], [], []
        self.skyColours = (haze, haze)
        # `walls` is drawn before all things, `air` after them.
        self.walls, self.air = Part(self, Frame(), []), Part(self, Frame(), [])

    def thing(self, x, z, turn=0, y=0, radius=200):
        """Adds a thing. Things are drawn from far to near. The pieces of a thing are drawn in the order in which they
        were added.
        """
        part = Part(self, Frame((x, y, z)).turned(turn), [])
        self.things.append((part, radius))
        return part

    def addLamp(self, place, colour, reach):
        self.lamps.append(Lamp(place, colour, reach))

    def sky(self, *colours):
        """The colours of the sky, from the horizon upwards."""
        self.skyColours = colours

    def room(self, left, right, back, high, colour, ceiling, front=1400):
        """Builds a room. Returns its back wall, left wall and right wall. On each, x is measured from the left end."""
        self.walls.at(left, high, back).underside().surface(right - left, front - back, ceiling)
        walls = self.walls.at(left, 0, back), self.walls.at(left, 0, front, 90), self.walls.at(right, 0, back, -90)
        for wall, wide, tone in zip(walls, (right - left, front - back, front - back), (colour, shade(colour, 0.6), shade(colour, 0.9))):
            wall.surface(wide, high, tone)
        return walls

    def floor(self, left, right, back, colour, front=1400, y=0, wet=0.3):
        """Adds a floor and returns its plane, on which y runs from z = 0 to the back. The wetter the floor, the
        stronger it reflects what stands on it.
        """
        part = Part(self, Frame(), [])
        part.at(left, y, front).top().surface(right - left, front - back, colour)
        self.floors.append(Floor(part, y, [(left, y, front), (right, y, front), (right, y, back), (left, y, back)], wet))
        return part.top(y)

    def light(self, view, point, usesLamps=True):
        """Returns a function that changes a colour to what it looks like at this point."""
        levels = [value / 255 for value in rgb(self.ambient)]
        for lamp in self.lamps if usesLamps else ():
            share = 0.6 / (1 + (math.dist(lamp.place, point) / lamp.reach) ** 2) ** 1.5
            levels = [level + value / 255 * share for level, value in zip(levels, rgb(lamp.colour))]
        haze = clamp(math.dist(view.eye, point) / self.clear) ** 1.3 * 0.8 if usesLamps else 0

        def tint(colour):
            return blend(
                "#" + "".join(f"{min(255, round(value * min(1.12, level))):02x}" for value, level in zip(rgb(colour), levels)),
                self.haze,
                haze,
            )

        return tint

    def tinted(self, view, point, svg):
        tint = self.light(view, point)
        return COLOUR.sub(lambda colour: tint(colour[0]), svg)

    def drawSky(self, view):
        ahead = unit((view.spot[0] - view.eye[0], 0, view.spot[1] - view.eye[2]))
        horizon = add(view.eye, ahead, FAR)
        ink = Ink()
        stops = [((index / (len(self.skyColours) - 1)) ** 1.6, colour) for index, colour in enumerate(self.skyColours)]
        fill = ink.gradient(stops, view(horizon), view(add(horizon, (0, FAR * 0.5, 0))))
        return str(ink) + rect(-60, -60, view.size[0] + 120, view.size[1] + 120, fill)

    def draw(self, view, nearest=0):
        """Draws the place. Things that are nearer to the camera than `nearest` are left out, because they would hide
        the person.
        """
        things = [
            part for part, radius in self.things if view.away(part.frame.origin) >= nearest and view.shows(part.frame.origin, radius * 2)
        ]
        things.sort(key=lambda part: -math.dist(view.eye[::2], part.frame.origin[::2]))
        sunken = [part for part in things if part.frame.origin[1] < SUNKEN]
        standing = [part for part in things if part not in sunken]
        svg = self.drawSky(view) + self.walls.draw(view)
        for isSunken, parts in ((True, sunken), (False, standing)):
            for floor in self.floors:
                if (floor.level < SUNKEN) == isSunken:
                    svg += floor.draw(view, parts if sunken and not isSunken else (self.walls, *parts))
            svg += "".join(part.draw(view) for part in parts)
        return svg + self.air.draw(view)
