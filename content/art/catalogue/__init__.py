"""Every picture of the game, under the path at which the client asks for it.

Each feature has a file here, which is found by itself. Its `media()` yields the jobs of what is downloaded, its
`packaged()` of what ships with the program, below pictures/, its `generated()` of light downloads that tests need too.
The jobs follow from the tables, so a new row has a picture at once: a plain one, until somebody draws its own.
"""
from pictures import banners
from studio.folders import modulesIn
from studio.job import Job

ON_DEMAND = "download/ondemand"
BANNER = (960, 240)
PLAIN = (1, "meter")


def jobs(kind):
    """`kind` is "media", "generated" or "packaged"."""
    for feature in modulesIn(__name__).values():
        if hasattr(feature, kind):
            yield from getattr(feature, kind)()


def menuBanner(path, row, looks, trim, note=""):
    """`looks` gives, by the id of a row, the step of the place and the sign that its banner shows; see TRIMS for `trim`."""
    return Job(f"{ON_DEMAND}/{path}", banners.banner, (*BANNER, str(row["Name"]), note, *looks.get(row["Id"], PLAIN), trim))
