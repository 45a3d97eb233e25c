"""All pictures of the game, under the paths at which the client asks for them.

Each feature has a file in this folder, which is found automatically. Its functions yield jobs: media() for downloads,
packaged() for pictures that ship with the program, below pictures/, and generated() for small downloads that tests also
need.

The jobs follow from the tables. So a new row has a picture at once: a plain one, until somebody draws a better one.
"""
from pictures import banners
from studio.folders import modulesIn
from studio.job import Job

ON_DEMAND = "download/ondemand"
BANNER = (960, 240)
PLAIN = (1, "meter")


def jobs(kind):
    """All jobs of a kind: "media", "generated" or "packaged"."""
    for feature in modulesIn(__name__).values():
        if hasattr(feature, kind):
            yield from getattr(feature, kind)()


def menuBanner(path, row, looks, trim, note=""):
    """The banner of a table row in a menu. `looks` maps the id of the row to the step of a place (see Venue) and to a
    sign. `trim` is a name in TRIMS.
    """
    return Job(f"{ON_DEMAND}/{path}", banners.banner, (*BANNER, str(row["Name"]), note, *looks.get(row["Id"], PLAIN), trim))
