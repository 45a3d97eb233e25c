"""How a person stands, is glad and is sad, and what they do on stage."""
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
    playing: str  # a name in POSES
    mood: str = "joy"  # the mood on stage
