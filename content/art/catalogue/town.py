"""The maps of the town, and their small pictures on the overview map."""
import town
from town.things import THINGS
from studio.job import Job
from . import ON_DEMAND

MAPS = {1: "stairs", 2: "seaview", 3: "deep", 4: "flood", 61: "cafe", 100: "ward"}
# For each map, the things that people can walk behind. Each of them is a picture of its own.
STANDS = {"stairs": ("lamp", "lights"), "seaview": ("lamp",), "deep": ("lamp",), "cafe": ("lamp",)}


def media():
    for number, name in MAPS.items():
        yield Job(f"{ON_DEMAND}/map_area/icon_{number:03}.jpg", town.postcard, (name,))


def generated():
    """The pictures that the layouts in content/bundles/town refer to."""
    for name in MAPS.values():
        yield Job(f"bundles/town/{name}/ground.jpg", town.ground, (name,))
    for name, stands in STANDS.items():
        for stand in stands:
            yield Job(f"bundles/town/{name}/{stand}.png", town.stand, (name, stand))
    for thing in THINGS:
        yield Job(f"bundles/town/things/{thing.__name__}.png", thing)
