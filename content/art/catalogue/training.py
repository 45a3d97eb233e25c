"""The backgrounds of the screens on which cards are viewed and trained."""
from pictures import banners
from studio.job import Job
from . import ON_DEMAND

STEPS = {"training": 47, "member_detail": 55, "ex_training": 78}


def media():
    for name, step in STEPS.items():
        yield Job(f"{ON_DEMAND}/background/bg_{name}.jpg", banners.background, (step, 2400, 1080, 0.55))
