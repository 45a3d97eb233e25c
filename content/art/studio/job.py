"""What there is to do: one job for each drawing."""
from dataclasses import dataclass, field
from typing import Callable


@dataclass(frozen=True)
class Cut:
    """A further file that is taken from a drawing."""

    path: str
    part: str = ""  # of the drawing; the whole if empty
    box: tuple = None  # x, y, width, height
    size: tuple = None  # to which the box is scaled


@dataclass(frozen=True)
class Drawing:
    """SVG text. Its parts are rendered first, and it shows them with <image href="NAME.png">."""

    svg: str
    parts: dict = field(default_factory=dict)


@dataclass(frozen=True)
class Job:
    """draw(*arguments) gives SVG text or a Drawing. The arguments are plain values, for they are part of the job's key."""

    path: str  # ends in .png or .jpg
    draw: Callable
    arguments: tuple = ()
    cuts: tuple = ()

    @property
    def files(self):
        return (Cut(self.path), *self.cuts)
