"""A piece of a figure, drawn on a mesh."""
import math
from dataclasses import dataclass, field
from typing import Callable

from draw.ink import Ink
from draw.paths import lerp

MARGIN = 5  # empty pixels around the drawing, so that the edge of the mesh never cuts it off


@dataclass(frozen=True)
class Move:
    """A way in which a part moves when some values change. For a combination of these values, shape(*values) returns a
    function that moves a point (x, y) of the drawing to its place.
    """

    keys: dict  # by the name of a value: the two or three numbers for which the shape is calculated
    shape: Callable


@dataclass
class Part:
    name: str
    cell: float  # the side of the mesh's squares
    moves: list
    # By the name of a joint: a function weight(x, y), which returns from 0 to 1 how much a point follows the joint.
    # None means that all points follow fully.
    holds: dict
    ink: Ink = field(default_factory=Ink)
    clip: str = ""  # the name of another part; outside of it, this part is invisible
    fades: dict = field(default_factory=dict)  # by the name of a value: pairs of a number and the part's opacity at it
    rows: Callable = None  # rows(x, top, bottom) returns where the rows of the mesh are, if they are not evenly spaced
    top: float = -math.inf  # what is drawn above `top` or below `bottom` is left out
    bottom: float = math.inf
    resolution: float = 1.0  # pixels for each unit

    @property
    def box(self):
        """The box of the part: x, y, width, height."""
        left, top, right, bottom = self.ink.box
        left, top = math.floor(left - MARGIN), math.floor(max(top - MARGIN, self.top))
        return left, top, math.ceil(right + MARGIN) - left, math.ceil(min(bottom + MARGIN, self.bottom)) - top

    def mesh(self):
        """The points of the mesh, row by row."""
        left, top, width, height = self.box
        across, down = max(1, round(width / self.cell)), max(1, round(height / self.cell))
        rows = self.rows or (lambda x, top, bottom: [lerp(top, bottom, row / down) for row in range(down + 1)])
        places = [left + width * column / across for column in range(across + 1)]
        return list(zip(*([(x, y) for y in rows(x, top, top + height)] for x in places)))
