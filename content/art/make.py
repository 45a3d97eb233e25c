#!/usr/bin/python3
"""Draws the game's pictures.

    make.py sheet PATTERN PICTURE    puts all pictures whose path matches the regular expression side by side in one PNG
    make.py check                    checks that every picture which the tables ask for has a job
    make.py faces FILE               writes the names of all motions and moods, with which stories are checked
    make.py packaged FOLDER LIST     draws the pictures that ship with the program; LIST remembers their files
    make.py generated FOLDER LIST    draws the downloads that are quick to draw, and that tests need, too
    make.py media FOLDER LIST        draws all other downloads
"""
import re
import sys
from pathlib import Path
from tempfile import TemporaryDirectory

sys.dont_write_bytecode = True

import catalogue
import check
from figure.moods import MOODS
from model.motions import MOTIONS
from studio.deliver import deliver, sweep
from studio.sheet import contactSheet


def build(jobs, folder, record):
    jobs = list(jobs)
    deliver(jobs, Path(folder))
    sweep(jobs, Path(folder), Path(record))


def sheet(pattern, picture):
    def wanted(job):
        return [cut.path for cut in job.pictures if re.search(pattern, cut.path)]

    jobs = [job for kind in ("packaged", "generated", "media") for job in catalogue.jobs(kind) if wanted(job)]
    if not jobs:
        sys.exit(f"No picture's path matches {pattern}")
    with TemporaryDirectory() as folder:
        deliver(jobs, Path(folder))
        contactSheet([Path(folder, path) for job in jobs for path in wanted(job)], Path(picture))


match sys.argv[1:]:
    case ["sheet", pattern, picture]:
        sheet(pattern, picture)
    case ["check"]:
        sys.exit("\n".join(f"content/art: {problem}" for problem in check.problems()) or None)
    case ["faces", file]:
        Path(file).parent.mkdir(parents=True, exist_ok=True)
        Path(file).write_text("\n".join([*MOTIONS, *(f"E_{mood}" for mood in MOODS)]))
    case ["packaged" | "generated" | "media" as kind, folder, record]:
        build(catalogue.jobs(kind), folder, record)
    case _:
        sys.exit(__doc__)
