"""What a card consists of: two pictures. Each shows a person, seen by a camera, in a place and a light."""
from dataclasses import dataclass, replace
from typing import Callable

from draw.drawing import Light

WIDE, HIGH = 1280, 1800


@dataclass(frozen=True)
class Framing:
    """How the camera sees the person. It looks at the head, whose middle is at (x, y) of the picture. With a positive
    nod it looks down.
    """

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
ACROSS = Framing(1.16, 1700, 3, 480)  # across another person's shoulder
LEAP = Framing(0.84, 2600, 0, 390)


@dataclass(frozen=True)
class Spot:
    """Where in a venue the person stands, how far the place is turned around them, and how high above its floor they
    are.
    """

    venue: str
    turn: float = 0
    place: tuple = (0, 0)
    level: float = 0


@dataclass(frozen=True)
class Shot:
    """One picture of a card. `behind` and `before` draw what is behind the person and in front of them. They are called
    with the picture's Marks and return SVG, which is drawn out of focus, or Layers, which are sharp.
    """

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
    """A card. If it has an outfit of its own, both pictures show it. Otherwise the first picture shows everyday
    clothes, and the upgraded one stage clothes.

    A master pressing has no upgraded picture.
    """

    id: int
    moment: Shot
    upgraded: Shot = None
    outfit: str = "stage"
    everyday: str = "day"

    def shot(self, number):
        """Returns the first or the upgraded picture, and the name of the outfit in it."""
        if number and self.upgraded:
            return self.upgraded, self.outfit
        return self.moment, self.everyday if self.outfit == "stage" else self.outfit
