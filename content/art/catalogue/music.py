"""The songs' covers, the pictures of the lesson, and the street of the record shop."""
from pictures import banners, covers, lesson
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND

RECORD_SHOP_STEP = 31


def media():
    units = {unit["Id"]: unit for unit in rows("UnitMaster")}
    for song in rows("MusicMaster"):
        unit = units[song["Unit"]]
        arguments = (song["Id"], str(song["Name"]), unit["Id"], unit["MainColorCode"], unit["SubColorCode"])
        yield Job(f"download/music_jacket/music_jacket_{song['Id']:07}.jpg", covers.cover, arguments)
    yield Job("download/music_jacket/music_jacket_hidden.jpg", covers.hidden)
    yield Job("download/music_jacket/music_jacket_expired.jpg", covers.expired)
    for subject in lesson.SUBJECTS:
        yield Job(f"{ON_DEMAND}/Tutorial/lesson_{subject}.png", lesson.picture, (subject,))
    yield Job(f"{ON_DEMAND}/background/bg_music_shop.jpg", banners.background, (RECORD_SHOP_STEP, 2400, 1080, 0.55))
