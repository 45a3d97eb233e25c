"""The pages of tips, which explain screens. Each feature has a file. Its PAGES maps each screen to its pages."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Page:
    """A page of tips: somebody speaks, and shows up to three things."""

    title: str
    exhibits: tuple  # each is (thing, name, lines below the name)
    remark: str
    who: str = "hewan"
    pose: str = "offer"
    step: int = 100
