"""A job describes one drawing and the files that are made from it."""
from dataclasses import dataclass
from typing import Callable


@dataclass(frozen=True)
class Cut:
    """A file that is made from a drawing."""

    path: str  # ends in .png or .jpg; the last file of a job may end in .txt, and then gets the `text` of the drawing
    layer: str = ""  # the name of a layer, if the file only shows that
    view: str = ""  # the name of a box in the drawing's `views`, if the file only shows that
    size: tuple = None  # the size to which the picture is scaled


@dataclass(frozen=True)
class Job:
    """draw(*arguments) returns a Drawing. The arguments must be plain values, because they are part of the key in the
    cache.
    """

    path: str
    draw: Callable
    arguments: tuple = ()
    cuts: tuple = ()  # further files that are made from the same drawing

    @property
    def files(self):
        return (Cut(self.path), *self.cuts)

    @property
    def pictures(self):
        return tuple(cut for cut in self.files if not cut.path.endswith(".txt"))
