"""Keeps rendered pictures for all working trees of this machine.

A job is looked up in two steps. The first step needs no drawing: it compares a hash of the job's arguments and of all
programs that the job depends on, including those that it looked up when it was last drawn (see folders.py). If this
hash is new, the SVG is written again. The second step compares the hash of the SVG, so that only pictures that really
differ are rendered again.
"""
import fcntl
import hashlib
import inspect
import os
import shutil
from contextlib import contextmanager
from pathlib import Path

from draw.ink import restartNames
from . import render
from .folders import ROOT, recordingUses, textOf
from .sources import hashOfSources

STORE = Path(os.environ.get("XDG_CACHE_HOME") or Path.home() / ".cache") / "yeli" / "art"


def digest(job, *more):
    formats = [(Path(cut.path).suffix, cut.layer, cut.view, cut.size) for cut in job.files]
    return hashlib.sha256(repr((hashOfSources(render.__file__), formats, more)).encode()).hexdigest()[:32]


def noteOf(job):
    """The file that lists which programs the job looked up when it was last drawn."""
    return STORE / (digest(job, hashOfSources(inspect.getfile(job.draw)), job.draw.__name__, job.arguments) + ".uses")


def versionOf(path):
    """Returns a value that changes with a program, or with any program in a folder. None if the path does not exist."""
    if path.is_dir():
        return [textOf(file) for file in sorted(path.rglob("[!_.]*.py"))]
    return hashOfSources(path) if path.is_file() else None


def linkOf(job, used):
    versions = [(file, versionOf(ROOT / file)) for file in used]
    return STORE / (digest(job, noteOf(job).name, versions) + ".job")


@contextmanager
def locked(path):
    """Locks a picture, so that a second working tree waits for it instead of rendering it, too."""
    with open(f"{path}.lock", "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        yield


def isWhole(folder, job):
    """Checks that no file is missing or empty. Clean-up programs delete single files from caches, and a power failure
    can leave new files empty.
    """
    files = [folder / str(number) for number in range(len(job.files))]
    return all(file.is_file() and file.stat().st_size for file in files)


def find(job):
    """Returns the folder with the files of the job, or None."""
    note = noteOf(job)
    link = note.is_file() and linkOf(job, note.read_text().split())
    if not link or not isWhole(link, job):
        return None
    for entry in note, link, link.resolve():
        # Marks the files as used, because scripts/trim-cache deletes those that were not used for the longest time.
        os.utime(entry, follow_symlinks=False)
    return link


def make(job):
    """Returns the folder with the files of the job. Draws and renders only what is missing."""
    STORE.mkdir(parents=True, exist_ok=True)
    note = noteOf(job)
    with locked(note):
        if link := find(job):
            return link
        restartNames()
        with recordingUses() as used:
            folder = rendered(job, job.draw(*job.arguments))
        link = linkOf(job, sorted(used))
        link.unlink(missing_ok=True)
        link.symlink_to(folder.name)
        note.write_text("".join(f"{file}\n" for file in sorted(used)))
    return link


def rendered(job, drawing):
    folder = STORE / digest(job, drawing)
    with locked(folder):
        if not isWhole(folder, job):
            unfinished = folder.with_suffix(".part")
            for rest in unfinished, folder:
                shutil.rmtree(rest, ignore_errors=True)
            unfinished.mkdir()
            render.render(drawing, job.pictures, unfinished)
            if job.pictures != job.files:
                (unfinished / str(len(job.pictures))).write_text(drawing.text)
            unfinished.rename(folder)
    os.utime(folder)  # if the picture was there already, this marks it as used
    return folder
