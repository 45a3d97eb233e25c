"""The stories' places and previews, and the notices on the ward's board."""
from pictures import banners
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND

PREVIEW_CATEGORIES = {"Unit": 1, "Event": 2, "Card": 3, "Character": 6}
NOTICES = {
    "notice_meeting.png": ("里民大會", "星期三", "共四案", "一案是貓"),
    "notice_cat.png": ("尋貓", "不怕水", "會打嗝", "請洽里長"),
    "notice_water.png": ("水位公告", "四點起風", "請勿逗留", "樓上有早餐"),
}


def media():
    """An episode's preview is the place of its chapter."""
    tables = {"UnitEpisodeMaster": "Unit", "EventEpisodeMaster": "Event", "CharacterEpisodeMaster": "Character"}
    steps = {(category, chapter["Id"]): chapter.get("BackgroundId", 0) for table, category in tables.items() for chapter in rows(table)}
    for step in sorted(set(steps.values())):
        yield Job(f"download/adv/ondemand/background/bg_chapter_{step:05}.jpg", banners.background, (step, 2400, 1080, 0.0))
    for episode in rows("EpisodeMaster"):
        if (category := episode["Category"]) in PREVIEW_CATEGORIES:
            path = f"download/adv/ondemand/preview/preview_{PREVIEW_CATEGORIES[category]}{episode['Id']:09}.jpg"
            yield Job(path, banners.background, (steps.get((category, episode["Id"]), 1), 640, 360))
    for file, lines in NOTICES.items():
        yield Job(f"{ON_DEMAND}/map_object/{file}", banners.notice, lines)
