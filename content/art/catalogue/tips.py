"""The pages of tips, for each screen that a file in tips/ lists in its PAGES."""
from pictures import tips
from studio.folders import modulesIn
from studio.job import Job
from . import ON_DEMAND


def media():
    for feature, module in modulesIn("tips").items():
        for screen, pages in getattr(module, "PAGES", {}).items():
            for number in range(len(pages)):
                yield Job(f"{ON_DEMAND}/tips/{screen}_{number:02}.jpg", tips.screenPage, (feature, screen, number))
