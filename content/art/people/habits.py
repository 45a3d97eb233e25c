"""How everybody stands about, and what everybody does on stage."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Habits:
    standing: str  # names of poses
    playing: str
    mood: str = "joy"  # on stage
