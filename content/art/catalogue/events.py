"""All pictures of events."""
from pictures import banners, items, pokerhands, posters, tips
from studio.job import Job
from studio.tables import rows
from tips.events import BY_KIND, POWER_REMARKS
from . import ON_DEMAND, PLAIN

POWERS = ("總合力", "Heart", "Technical", "Physical")  # the index is the TargetId of a ParameterBonusMaster
EVENT_LOOKS = {1: (1, "stairs"), 2: (63, "fish"), 40: (99, "turbine"), 4: (100, "record"), 5: (47, "chip")}


def bonusOf(row, hasPower):
    """Returns whom an event favours, and by how much, as the last four arguments of tips.bonusPage()."""
    characters, attribute = row.get("CharacterIds", ()), row.get("AttributeId", 0)
    name = next((attributeRow["Name"] for attributeRow in rows("AttributeMaster") if attributeRow["Id"] == attribute), "")
    powers = {power["Id"]: (POWERS[power["TargetId"]], power["Value"]) for power in rows("ParameterBonusMaster")}
    gains = []
    for match, canMatch in (("Character", characters), ("Attribute", attribute), ("All", characters and attribute)):
        points = "活動Pt", row.get(f"{match}MatchPointBonusValue", 0)
        gained = (points, powers[row.get(f"{match}MatchParameterBonus", 0)]) if hasPower else (points,)
        gains.append([f"{what} +{percent}%" for what, percent in gained if percent and canMatch])
    parameter = POWERS[1:][row.get("EventPointParameterBonusId", 0)] if row.get("EventPointParameterBonusRate") else ""
    return characters, (attribute, name), gains, parameter


def media():
    stocks = {stock["Id"]: stock["Name"] for stock in rows("StockMaster")}
    for event in rows("EventMaster"):
        folder, (step, sign) = f"{ON_DEMAND}/event/event_{event['Id']}", EVENT_LOOKS.get(event["Id"], PLAIN)
        yield Job(
            f"{folder}/banner_event.png", posters.event, (event["Name"], step, sign, event.get("EpisodeCharacters", ()), event["Id"] % 3)
        )
        yield Job(f"{folder}/title_logo.png", banners.logo, (event["Name"], sign))
        yield Job(f"{folder}/background.jpg", banners.background, (step, 2400, 1080, 0.25))
        names = event["Name"], stocks.get(event["StockId"])
        pages = [(tips.eventPage, (event["Type"], number, *names)) for number in range(len(BY_KIND.get(event["Type"], ())))]
        for row in rows("EventSpecificBonusMaster"):
            if row["Event"] == event["Id"]:
                pages.append((tips.bonusPage, (event["Type"], *bonusOf(row, event["Type"] in POWER_REMARKS))))
        yield from (Job(f"{folder}/explanation_{number:02}.jpg", *page) for number, page in enumerate(pages))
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
