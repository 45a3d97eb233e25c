"""The pictures on the option screens."""
from pictures import items, soundpacks
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND


def media():
    for preset in rows("AssistOptionPresetMaster"):
        path = f"{ON_DEMAND}/assist_option_preset/assist_option_preset_{preset['Id']:03}.png"
        yield Job(path, items.assistPreset, (preset.get("StatusCode", 0),))
    for pack in rows("LiveSEPackMaster"):
        yield Job(f"{ON_DEMAND}/livese_icon/livese_icon_{pack['Id']:06}.jpg", soundpacks.icon, (pack["Id"], pack["Name"]))
