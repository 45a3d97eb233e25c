"""What the options show."""
from pictures import banners, items
from studio.job import Job
from studio.tables import ids, rows
from . import ON_DEMAND


def media():
    for preset in rows("AssistOptionPresetMaster"):
        path = f"{ON_DEMAND}/assist_option_preset/assist_option_preset_{preset['Id']:03}.png"
        yield Job(path, items.assistPreset, (preset.get("StatusCode", 0),))
    for pack in ids("LiveSEPackMaster"):
        yield Job(f"{ON_DEMAND}/livese_icon/livese_icon_{pack:06}.jpg", banners.tile, ("meter",))
