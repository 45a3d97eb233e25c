"""What a club is furnished with."""
from pictures import items
from studio.job import Job
from studio.tables import ids
from . import ON_DEMAND


def media():
    for item in ids("ClubItemMaster"):
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_icon_{item:06}.png", items.clubItem, (item, True))
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_{item:06}.png", items.clubItem, (item, False))
