"""Everything that an event shows."""
from pictures import banners, items, pokerhands, posters, tips
from studio.job import Job
from studio.tables import rows
from tips.events import BY_KIND
from . import ON_DEMAND, PLAIN

EVENT_LOOKS = {1: (1, "stairs"), 2: (63, "fish"), 3: (99, "turbine"), 4: (100, "record"), 5: (47, "chip")}


def media():
    for event in rows("EventMaster"):
        folder, (step, sign) = f"{ON_DEMAND}/event/event_{event['Id']}", EVENT_LOOKS.get(event["Id"], PLAIN)
        yield Job(
            f"{folder}/banner_event.png", posters.event, (event["Name"], step, sign, event.get("EpisodeCharacters", ()), event["Id"] % 3)
        )
        yield Job(f"{folder}/title_logo.png", banners.logo, (event["Name"], sign))
        yield Job(f"{folder}/background.jpg", banners.background, (step, 2400, 1080, 0.25))
        for number in range(len(BY_KIND.get(event["Type"], ()))):
            yield Job(f"{folder}/explanation_{number:02}.jpg", tips.eventPage, (event["Type"], number))
    for number, boss in enumerate(rows("RaidBossMaster")):
        folder, key, isShaft = f"{ON_DEMAND}/event/raid_boss", boss["Aggregation"], number % 2 == 1
        sign = "shaft" if isShaft else "blades"
        yield from (Job(f"{folder}/raid_boss_{key}_{rank}.png", banners.boss, (isShaft, rank)) for rank in range(6))
        yield Job(f"{folder}/raid_boss_result_{key}.png", banners.boss, (isShaft, 5))
        yield Job(f"{folder}/Event_Raid_Result_BossName_{key}.png", banners.logo, (boss["Name"], sign))
        yield Job(f"{ON_DEMAND}/raid_room_banner/raid_room_banner_{key:02}.png", banners.banner, (960, 440, boss["Name"], "", 99, sign))
    for image in sorted({image for card in rows("BingoCardMaster") for image in card.get("CardImageIDs", ())}):
        yield Job(f"{ON_DEMAND}/event/bingo/bingo_card_base_{image}.png", banners.bingoCard, (image,))
    for name in sorted({"time", *(row.get("PointTypeIconName") for row in rows("EventAggregationBaseMaster"))} - {None}):
        yield Job(f"{ON_DEMAND}/event/point_type_icon/{name}.png", items.named, (name, False))
    yield from (Job(f"{ON_DEMAND}/event/poker_role_List_{number:02}.jpg", pokerhands.page, (number,)) for number in range(2))
