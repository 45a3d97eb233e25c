"""The banners of the rooms in which players meet."""
from studio.tables import rows
from . import menuBanner

ROOM_LOOKS = {
    1: (100, "bun"),
    2: (12, "gull"),
    3: (63, "ring"),
    4: (99, "blossom"),
    11: (1, "stairs"),
    12: (47, "cap"),
    13: (78, "ear"),
    14: (92, "meter"),
    21: (31, "thread"),
    31: (99, "blades"),
    32: (99, "shaft"),
}


def media():
    for room in rows("MultiRoomMaster"):
        yield menuBanner(f"multi_room_banner/multi_room_banner_{room['Id']:02}.png", room, ROOM_LOOKS, "none")
