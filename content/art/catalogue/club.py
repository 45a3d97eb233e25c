"""The furniture of clubs."""
from draw.theme import CYAN, VIOLET
from pictures import items
from pictures.stage import fittings, pool, rooms, substation
from studio.job import Job
from studio.tables import ids
from . import ON_DEMAND

RECORDS = {1022: substation.cableReel, 2022: pool.swimRing}


def media():
    for item in ids("ClubItemMaster"):
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_icon_{item:06}.png", items.clubItem, (item, True))
        if item not in RECORDS:
            yield Job(f"{ON_DEMAND}/clubitem/clubitem_{item:06}.png", items.clubItem, (item, False))


def packaged():
    for draw in (fittings.spot, fittings.ring, fittings.beam, fittings.column, fittings.ripples, fittings.bareBooth):
        yield Job(f"club/sheet/{draw.__name__}.png", draw)
    for draw in (fittings.record, fittings.label, fittings.rim):
        yield Job(f"club/turntable/{draw.__name__}.png", draw)


def generated():
    """The pictures that the layouts in content/bundles refer to."""
    for item, draw in RECORDS.items():
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_{item:06}.png", draw)
    yield from backdrop("club_default/bare", rooms.bareWall, "#241a52", VIOLET)
    yield from backdrop("club_set_1/substation", rooms.brickWall, "#2c1850", "#c05ad8")
    yield from backdrop("club_set_2/pool", rooms.tileWall, "#10285a", CYAN)
    for draw in substation.SHEET:
        yield Job(f"bundles/club_set_1/substation/sheet/{draw.__name__}.png", draw)
    for draw in pool.SHEET:
        yield Job(f"bundles/club_set_2/pool/sheet/{draw.__name__}.png", draw)


def backdrop(folder, wall, floorColour, lineColour):
    yield Job(f"bundles/{folder}/wall.jpg", wall)
    yield Job(f"bundles/{folder}/floor.jpg", rooms.floor, (floorColour, lineColour))
