"""Honours and stamps."""
from pictures import items, persons
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND

# For each stamp id: the characters, their pose, and their mood.
STAMPS = {
    1: ((811,), "hooray", "happy"),
    2: ((11,), "peace", "wink"),
    3: ((12,), "hooray", "fired"),
    4: ((21,), "shy", "calm"),
    5: ((32,), "crossed", "cool"),
    6: ((42,), "offer", "happy"),
    7: ((54,), "think", "rest"),
    8: ((61,), "wave", "fired"),
    9: ((64,), "crossed", "angry"),
    10: ((911,), "watch", "rest"),
    11: ((71,), "shy", "shy"),
    12: ((811, 21, 11), "wave", "joy"),
}


def media():
    for honor in rows("HonorMaster"):
        yield Job(f"{ON_DEMAND}/honor/honor_{honor['Id']:06}.png", items.honor, (honor["Id"], str(honor["Name"]), honor.get("Type")))
    for stamp in rows("StampMaster"):
        yield Job(f"{ON_DEMAND}/stamp/stamp_{stamp['Id']:05}.png", persons.stamp, (str(stamp["Name"]), *STAMPS.get(stamp["Id"], STAMPS[1])))
