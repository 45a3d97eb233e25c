"""The pages that explain screens. Each feature has a file. Its PAGES has the pages by the name of their screen."""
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
