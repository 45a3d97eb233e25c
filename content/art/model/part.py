"""A piece of a figure on its mesh."""
import math
from dataclasses import dataclass, field
from typing import Callable

from draw.ink import Ink
from draw.paths import lerp

MARGIN = 5  # of empty picture round what is drawn, so that no edge of the mesh cuts it


@dataclass(frozen=True)
class Move:
    """shape(*keys) gives the function that takes a drawn point (x, y) to where it is at these keys."""

    keys: dict  # by the name of a value: two or three of what it can be
    shape: Callable


@dataclass
class Part:
    name: str
    cell: float  # the side of the mesh's squares
    moves: list
    holds: dict  # by the name of a joint: weight(x, y), or None when every point follows wholly
    ink: Ink = field(default_factory=Ink)
    clip: str = ""  # shows only where that part is drawn
    fades: dict = field(default_factory=dict)  # by the name of a value: pairs of what it is and the opacity then
    rows: Callable = None  # rows(x, top, bottom): where the mesh has its rows, if not evenly
    top: float = -math.inf  # what is drawn beyond these is left out
    bottom: float = math.inf
    resolution: float = 1.0  # pixels for each unit

    @property
    def box(self):
        """x, y, width, height"""
        left, top, right, bottom = self.ink.box
        left, top = math.floor(left - MARGIN), math.floor(max(top - MARGIN, self.top))
        return left, top, math.ceil(right + MARGIN) - left, math.ceil(min(bottom + MARGIN, self.bottom)) - top

    def mesh(self):
        """The points, row by row."""
        left, top, width, height = self.box
        across, down = max(1, round(width / self.cell)), max(1, round(height / self.cell))
        rows = self.rows or (lambda x, top, bottom: [lerp(top, bottom, row / down) for row in range(down + 1)])
        places = [left + width * column / across for column in range(across + 1)]
        return list(zip(*([(x, y) for y in rows(x, top, top + height)] for x in places)))
