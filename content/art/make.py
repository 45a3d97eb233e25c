#!/usr/bin/python3
"""Draws the game's pictures.

    make.py packaged FOLDER LIST    those that ship with the program; LIST remembers which files these are
"""
import sys
from pathlib import Path

sys.dont_write_bytecode = True

import catalogue
from studio.deliver import deliver, sweep


def build(jobs, folder, record):
    jobs = list(jobs)
    deliver(jobs, Path(folder))
    sweep(jobs, Path(folder), Path(record))


match sys.argv[1:]:
    case ["packaged", folder, record]:
        build(catalogue.packaged(), folder, record)
    case _:
        sys.exit(__doc__)
