"""How somebody stands about, is glad and is sad, and what she does on stage."""
from dataclasses import dataclass

from figure.pose import Pose


@dataclass(frozen=True)
class Gesture:
    pose: Pose
    mood: str


@dataclass(frozen=True)
class Habits:
    standing: Pose
    glad: Gesture
    sad: Gesture
    playing: str  # one of the POSES
    mood: str = "joy"  # on stage
