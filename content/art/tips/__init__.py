"""The pages that explain a screen: one file for each feature, whose PAGES holds them by the name of the screen."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Page:
    """Somebody speaks, and shows up to three things."""

    title: str
    exhibits: tuple  # of (thing, name, lines below it)
    remark: str
    who: str = "hewan"
    pose: str = "offer"
    step: int = 100
