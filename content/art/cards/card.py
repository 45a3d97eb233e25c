"""What a card is made of: two pictures, each a person seen through a framing, in a place and a light."""
from dataclasses import dataclass, replace
from typing import Callable

from draw.drawing import Light

WIDE, HIGH = 1280, 1800


@dataclass(frozen=True)
class Framing:
    """The camera looks at the head, which then lies at (x, y) of the picture. A positive nod looks down."""

    scale: float
    distance: float
    nod: float
    y: float
    x: float = 640
    tilt: float = 0

    def __call__(self, tilt, x=640, **changes):
        return replace(self, tilt=tilt, x=x, **changes)


CLOSE = Framing(2.0, 2200, 1, 620)
WAIST = Framing(1.38, 2000, 0, 520)
WHOLE = Framing(0.86, 1900, 6, 380)
BELOW = Framing(1.12, 1250, -19, 500)
ABOVE = Framing(1.5, 1300, 33, 600)
ACROSS = Framing(1.16, 1700, 3, 480)  # over somebody's shoulder
LEAP = Framing(0.84, 2600, 0, 390)


@dataclass(frozen=True)
class Spot:
    """Where in a venue the person stands, how the place is turned round her, and how high above its floor she is."""

    venue: str
    turn: float = 0
    place: tuple = (0, 0)
    level: float = 0


@dataclass(frozen=True)
class Shot:
    """`behind` and `before` are given the picture's Marks and give SVG, which is out of focus, or Layers, which are not."""

    pose: object
    mood: str
    framing: Framing
    spot: Spot
    light: Light
    behind: Callable = None
    before: Callable = None
    wind: float = 0


@dataclass(frozen=True)
class Card:
    """A first card's moment shows the clothes of the day; a card that brings an outfit shows that in both pictures.

    A master pressing has no upgraded picture.
    """

    id: int
    moment: Shot
    upgraded: Shot = None
    outfit: str = "stage"
    everyday: str = "day"

    def shot(self, number):
        """With the outfit that is worn in it."""
        if number and self.upgraded:
            return self.upgraded, self.outfit
        return self.moment, self.everyday if self.outfit == "stage" else self.outfit
