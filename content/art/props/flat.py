"""Flat things from things/, held in one hand or carried with both."""
from dataclasses import dataclass

from draw.paths import ellipse
from draw.svg import placed
from .handheld import across
from .prop import Prop

SIZE = 210  # distance from the middle of a thing to its farthest end


@dataclass
class Held(Prop):
    """A thing in one hand, which faces the camera. `shift` is the way from the palm to the middle of the thing."""

    thing: str
    scale: float = 1.0
    turn: float = 0
    shift: tuple = (0, 0)
    isSheet: bool = False

    def hold(self, ink, hand, camera):
        (x, y), near = camera(across(hand, 0)), camera.near(hand.frame.origin)
        x, y = x + self.shift[0] * near, y + self.shift[1] * near
        ink.cover(ellipse(x, y, SIZE * self.scale * near))
        ink.raw(placed(self.thing, x, y, self.scale * near, self.turn))


@dataclass
class Carried(Prop):
    """A thing in front of the chest and behind the arms. Poses can place hands on it."""

    thing: str
    at: tuple = (0, 400, 220)
    scale: float = 2.0
    turn: float = 0

    def frame(self, bones):
        return bones.chest.moved(*(value * bones.reach for value in self.at)).scaled(bones.build.size)

    def front(self, figure, ink):
        middle = self.frame(figure.bones).origin
        scale = self.scale * figure.build.size * figure.camera.near(middle)
        ink.cover(ellipse(*figure.camera(middle), SIZE * scale))
        ink.raw(placed(self.thing, *figure.camera(middle), scale, self.turn))
