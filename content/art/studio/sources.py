"""Finds the programs from which a drawing is made."""
import hashlib
import re
from functools import cache
from pathlib import Path

from .folders import ROOT, textOf

IMPORT = re.compile(r"^\s*(?:from (\.*)([\w.]*) import (\([^)]*\)|.*)|import ([\w.]+))", re.MULTILINE)


def fileOf(path):
    return next((file for file in (path.with_suffix(".py"), path / "__init__.py") if file.is_file()), None)


@cache
def importsOf(file):
    """The files of this folder that a program imports."""
    found = set()
    for dots, module, names, plain in IMPORT.findall(textOf(file)):
        base = (file.parents[len(dots) - 1] if dots else ROOT).joinpath(*(module or plain).split("."))
        found.add(fileOf(base))
        if base.is_dir():
            found.update(fileOf(base / name) for name in re.findall(r"\w+", names))
    return found - {None}


@cache
def hashOfSources(file):
    """The hash of a program and of everything that it imports, directly or not."""
    seen, waiting = set(), [Path(file).resolve()]
    while waiting:
        current = waiting.pop()
        if current not in seen:
            seen.add(current)
            waiting += importsOf(current)
    return hashlib.sha256("".join(textOf(source) for source in sorted(seen)).encode()).hexdigest()
