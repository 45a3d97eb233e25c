"""One file for each place, with its VENUE. People stand round (0, 0), which is kept free."""
from dataclasses import dataclass
from typing import Callable


@dataclass(frozen=True)
class Venue:
    build: Callable  # gives its Scene
    step: int  # of the stairs, at which it lies
    # The stories' camera looks at a point `height` above (0, 0) from this distance; a positive turn shows more of the right.
    turn: float
    distance: float = 520
    height: float = 150
    nod: float = 2
