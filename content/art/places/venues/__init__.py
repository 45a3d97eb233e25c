"""One file for each place, with its VENUE. People stand around (0, 0), so this area must be free."""
from dataclasses import dataclass
from typing import Callable


@dataclass(frozen=True)
class Venue:
    build: Callable  # returns the place's Scene
    # The number by which tables and drawings refer to the place. For most places, it is the step of the stairs at which
    # they lie. The café has 100, and the terrace a negative number.
    step: int
    # For stories, the camera looks from `distance` at a point `height` above (0, 0). A positive turn shows more of the
    # right side.
    turn: float
    distance: float = 520
    height: float = 150
    nod: float = 2
