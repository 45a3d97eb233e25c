"""What there is to do: one job for each drawing."""
from dataclasses import dataclass
from typing import Callable


@dataclass(frozen=True)
class Cut:
    """A file that is taken from a drawing."""

    path: str  # ends in .png or .jpg; a job's last one may end in .txt, and is then the `text` of its drawing
    layer: str = ""  # only the layer of this name
    view: str = ""  # only this box of the drawing's views
    size: tuple = None  # scaled to this


@dataclass(frozen=True)
class Job:
    """draw(*arguments) gives a Drawing. The arguments are plain values, for they are part of the job's key."""

    path: str
    draw: Callable
    arguments: tuple = ()
    cuts: tuple = ()  # further files from the same drawing

    @property
    def files(self):
        return (Cut(self.path), *self.cuts)

    @property
    def pictures(self):
        return tuple(cut for cut in self.files if not cut.path.endswith(".txt"))
