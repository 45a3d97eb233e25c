"""The backgrounds and previews of the stories, and the notices on the ward's board."""
from pictures import banners, stills
from places import VENUES, venueAt
from studio.job import Job
from studio.scripts import castOf, table
from studio.tables import rows
from . import ON_DEMAND

PREVIEW_CATEGORIES = {"Unit": 1, "Event": 2, "Card": 3, "Character": 6}
BACKDROPS = "download/adv/ondemand/background"
NOTICES = {
    "notice_meeting.png": ("里民大會", "星期三", "共四案", "一案是貓"),
    "notice_cat.png": ("尋貓", "不怕水", "會打嗝", "請洽里長"),
    "notice_water.png": ("水位公告", "四點起風", "請勿逗留", "樓上有早餐"),
}


def stepOf(backdrop):
    """Returns the step of the place in a background. The background's name ends in this step or in the place's name."""
    _, _, place = backdrop.rpartition("_")
    return int(place) if place.isdigit() else VENUES[place].step


def media():
    chapters = [row for table in ("UnitEpisodeMaster", "EventEpisodeMaster", "CharacterEpisodeMaster") for row in rows(table)]
    backdrops = {f"bg_chapter_{chapter.get('BackgroundId', 0):05}" for chapter in chapters} | set(table("background_table").values())
    for backdrop in sorted(backdrops):
        yield Job(f"{BACKDROPS}/{backdrop}.jpg", banners.background, (stepOf(backdrop), 2400, 1080, 0.0))
    for episode in rows("EpisodeMaster"):
        if category := PREVIEW_CATEGORIES.get(episode["Category"]):
            yield previewJob(category, episode["Id"])
    for file, lines in NOTICES.items():
        yield Job(f"{ON_DEMAND}/map_object/{file}", banners.notice, lines)


def previewJob(category, episode):
    path = f"download/adv/ondemand/preview/preview_{category}{episode:09}.jpg"
    if category == PREVIEW_CATEGORIES["Card"]:
        return Job(path, stills.moment, (episode,))
    people, backdrop, isDark = castOf(category, episode)
    return Job(path, stills.still, (venueAt(stepOf(backdrop)) if backdrop else "stairs", people, isDark))
