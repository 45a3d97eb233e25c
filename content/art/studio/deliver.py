"""Copies the files of many jobs into a folder. Pictures that the cache lacks are rendered first, on all processors."""
import os
import shutil
from concurrent.futures import ProcessPoolExecutor

from . import cache


def deliver(jobs, folder):
    missing = []
    for job in jobs:
        if kept := cache.find(job):
            copyOut(job, kept, folder)
        else:
            missing.append(job)
    if not missing:
        return

    os.nice(10)
    with ProcessPoolExecutor(len(os.sched_getaffinity(0))) as workers:
        try:
            for number, (job, kept) in enumerate(zip(missing, workers.map(cache.make, missing)), 1):
                print(f"[{number}/{len(missing)}] Drawing {job.path}", flush=True)
                copyOut(job, kept, folder)
        finally:
            workers.shutdown(cancel_futures=True)


def copyOut(job, kept, folder):
    """Copies the files of a job. Unchanged files keep their date, so that the packer does not read them again."""
    for number, cut in enumerate(job.files):
        source, target = kept / str(number), folder / cut.path
        if target.exists() and signature(target) == signature(source):
            continue
        target.parent.mkdir(parents=True, exist_ok=True)
        shutil.copy2(source, target)


def signature(file):
    status = file.stat()
    return status.st_size, status.st_mtime_ns


def sweep(jobs, folder, record):
    """Deletes the files that an earlier run has delivered and that no job makes any more. Files from other programs
    stay.
    """
    paths = [cut.path for job in jobs for cut in job.files]
    earlier = record.read_text().splitlines() if record.exists() else []
    for path in set(earlier) - set(paths):
        (folder / path).unlink(missing_ok=True)
    record.write_text("".join(f"{path}\n" for path in paths))
