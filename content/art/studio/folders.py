"""Finds programs by their folder, and records which of them a drawing has used.

A picture depends on the programs that its own program imports. People, places and tips are not imported but looked up,
which is recorded with use(). So a change to one of them does not redraw the pictures that show others.
"""
from collections.abc import Mapping
from contextlib import contextmanager
from functools import cache
from importlib import import_module
from pathlib import Path

ROOT = Path(__file__).resolve().parent.parent

_used = set()


@cache
def modulesIn(package):
    """All programs in a package and its subfolders, by the name of their file."""
    files = sorted(ROOT.joinpath(*package.split(".")).rglob("[!_.]*.py"))
    return {file.stem: import_module(".".join(file.relative_to(ROOT).with_suffix("").parts)) for file in files}


def use(module):
    """Records that the picture which is being drawn depends on this program."""
    _used.add(str(Path(module.__file__).resolve().relative_to(ROOT)))
    return module


def contentText(path):
    """The text of a file in content/. Records that the picture which is being drawn depends on it."""
    _used.add(f"../{path}")
    return textOf(ROOT.parent / path)


@cache
def textOf(file):
    """The text of a file as it was when this run started. Changes that are saved while pictures are drawn count for the
    next run.
    """
    return file.read_text()


for program in ROOT.rglob("[!.]*.py"):
    textOf(program)


@contextmanager
def recordingUses():
    """Yields a set that collects the files used within the block, as paths relative to ROOT."""
    _used.clear()
    yield _used


class Records(Mapping):
    """The values named `attribute` of all programs in a package, by the name of their file."""

    def __init__(self, package, attribute):
        self._package, self._attribute = package, attribute

    def _modules(self):
        return {name: module for name, module in modulesIn(self._package).items() if hasattr(module, self._attribute)}

    def __getitem__(self, name):
        return getattr(use(self._modules()[name]), self._attribute)

    def __iter__(self):
        return iter(self._modules())

    def __len__(self):
        return len(self._modules())

    def nameOf(self, isWanted):
        """The name of the first record for which isWanted(record) is true, or None. With None, the picture depends on
        the whole package, because such a record may be added later.
        """
        for name, module in self._modules().items():
            if isWanted(getattr(module, self._attribute)):
                use(module)
                return name
        _used.add(self._package.replace(".", "/"))
        return None
