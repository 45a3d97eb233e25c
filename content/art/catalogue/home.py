"""Home's buttons and the login bonuses."""
from pictures import banners
from studio.job import Job
from studio.tables import ids, rows
from . import ON_DEMAND


def media():
    for bonus in rows("LoginBonusMaster"):
        file = bonus.get("BackgroundImage") or f"loginBonus_{bonus['Id']:04}.jpg"
        yield Job(f"{ON_DEMAND}/loginBonus/{file}", banners.background, (1 if bonus["Type"] == "Campaign" else 100, 2400, 1080, 0.25))
    for button in ids("HomeGenericButtonMaster"):
        yield Job(f"{ON_DEMAND}/home/GenericButton/HomeGenericButton_{button}.png", banners.tile, ("megaphone",))
