"""The buttons of the home screen, the pictures and banners of the login bonuses, and the things that a delivery brings."""
from draw.drawing import drawing
from draw.svg import placed
from pictures import banners, loginsheets
from studio.job import Job
from studio.tables import ids, rows
from . import ON_DEMAND


# For each type of login bonus, the step of the place in its background (see Venue). The higher the mileage rank, the
# lower the place is on the stairs.
COUNTERS = {"Subscription": 99, "VipBronze": 1, "VipSilver": 12, "VipGold": 31, "VipPlatinum": 55}
CAFE = 100
# For each campaign: the look of its sheet; then the step of the place, the sign and the trim of its banner.
CAMPAIGN_LOOKS = {11: ("countdown", -1, "stairs", "fireworks"), 12: ("cups", CAFE, "cup", "neon")}


def campaignDays(bonus):
    """Yields number, position, stock and amount of each day. Rewards that are not stocks have None as their stock and
    are drawn as parcels.
    """
    rewards = {reward["Id"]: reward for reward in rows("RewardMaster")}
    for item in rows("LoginBonusItemMaster"):
        if item["LoginBonus"] == bonus:
            reward = rewards[item["Rewards"][0]]
            stock = reward["RewardId"] if reward["Category"] == "Stock" else None
            yield item["Sequence"], *item["Positions"], stock, reward["Amount"]


def media():
    for bonus in rows("LoginBonusMaster"):
        path = f"{ON_DEMAND}/loginBonus/loginBonus_{bonus['Id']:04}.jpg"
        if bonus["Type"] == "Campaign":
            days = tuple(campaignDays(bonus["Id"]))
            look, *place = CAMPAIGN_LOOKS.get(bonus["Id"], ("lamps", CAFE, "ring", "neon"))
            within = f"{bonus['LimitDays']} 天內" if bonus.get("LimitDays") else ""
            note = f"{within}簽到 {len(days)} 天，不必連續"
            yield Job(path, loginsheets.campaign, (look, bonus["Title"], note, days))
            invitation = (960, 400, bonus["Title"], note, *place)
            yield Job(f"{ON_DEMAND}/home/banner/campaign_{bonus['Id']:04}.jpg", banners.banner, invitation)
        else:
            yield Job(path, banners.background, (COUNTERS.get(bonus["Type"], CAFE), 2400, 1080, 0.25))
    yield Job(f"{ON_DEMAND}/home/banner/ribbon_yearly.png", banners.ribbon, ("一年一次",))
    for button in ids("HomeGenericButtonMaster"):
        yield Job(f"{ON_DEMAND}/home/GenericButton/HomeGenericButton_{button}.png", banners.tile, ("megaphone",))


def boat():
    return drawing(400, 300, placed(banners.SIGNS["boat"](), 200, 160, 1.7))


def packaged():
    yield Job("home/boat.png", boat)
