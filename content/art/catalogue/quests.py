"""The banners of tours and towers."""
from studio.tables import rows
from . import menuBanner

QUEST_LOOKS = {1: (55, "battery"), 2: (63, "fish")}
TOWER_LOOKS = {1: (12, "stairs"), 2: (78, "stairs"), 3: (47, "cap")}


def media():
    for quest in rows("QuestMapMaster"):
        yield menuBanner(f"quest/banner_{quest['Id']:03}.png", quest, QUEST_LOOKS, "route", "巡迴")
    for tower in rows("TowerMaster"):
        yield menuBanner(f"Tower/Tower_banner_{tower['Id']}.png", tower, TOWER_LOOKS, "route", tower.get("Category", ""))
