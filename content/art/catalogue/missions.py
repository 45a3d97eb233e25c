"""The banners of the missions, and the background of their screens."""
from pictures import banners
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND, menuBanner
from .events import EVENT_LOOKS

MISSION_LOOKS = {1: (1, "battery"), 2: (100, "megaphone"), 3: (47, "megaphone"), 4: (100, "ear"), 5: (99, "meter")}
MISSION_LOOKS |= {100 + event: look for event, look in EVENT_LOOKS.items()}


def media():
    yield Job(f"{ON_DEMAND}/background/bg_mission.jpg", banners.background, (100, 2400, 1080, 0.55))
    for group in rows("MissionGroupMaster"):
        for number in sorted({panel.get("BannerGroup", 0) for panel in rows("MissionPanelMaster") if panel["Group"] == group["Id"]}):
            yield menuBanner(f"mission_banner/mission_banner_{group['Id']:03}{number:02}.jpg", group, MISSION_LOOKS, "notice")
