"""The missions' banners."""
from studio.tables import rows
from . import menuBanner

MISSION_LOOKS = {1: (1, "battery"), 2: (100, "megaphone"), 3: (47, "megaphone"), 4: (100, "ear"), 5: (99, "meter")}


def media():
    for group in rows("MissionGroupMaster"):
        for number in sorted({panel.get("BannerGroup", 0) for panel in rows("MissionPanelMaster") if panel["Group"] == group["Id"]}):
            yield menuBanner(f"mission_banner/mission_banner_{group['Id']:03}{number:02}.jpg", group, MISSION_LOOKS, "notice")
