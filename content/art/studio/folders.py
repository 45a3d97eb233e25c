"""Programs that are found by their folder, and which of them a drawing has used.

A picture is made from what its program imports. People, places and tips are not imported but looked up, and say so with
`use`: that is why a change to one of them leaves the pictures of the others alone.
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
    """All programs in a package and its folders, by the name of their file."""
    files = sorted(ROOT.joinpath(*package.split(".")).rglob("[!_.]*.py"))
    return {file.stem: import_module(".".join(file.relative_to(ROOT).with_suffix("").parts)) for file in files}


def use(module):
    """The picture that is being drawn depends on this program."""
    _used.add(str(Path(module.__file__).resolve().relative_to(ROOT)))
    return module


def contentText(path):
    """Of a file in content/. The picture that is being drawn depends on it, too."""
    _used.add(f"../{path}")
    return textOf(ROOT.parent / path)


@cache
def textOf(file):
    """As this run has found it: whoever edits it while pictures are drawn gets others with the next run."""
    return file.read_text()


for program in ROOT.rglob("[!.]*.py"):
    textOf(program)


@contextmanager
def recordingUses():
    """Gives the set of the files, counted from ROOT, that are used within the block."""
    _used.clear()
    yield _used


class Records(Mapping):
    """What the programs of a package call `attribute`, by the name of their file."""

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
        """Of the first record that is wanted, or None. Only then do all others count as used: it may yet come."""
        for name, module in self._modules().items():
            if isWanted(getattr(module, self._attribute)):
                use(module)
                return name
        _used.add(self._package.replace(".", "/"))
        return None
