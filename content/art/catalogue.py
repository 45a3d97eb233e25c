"""Every picture of the game, under the path at which the client asks for it.

The jobs follow from the tables, so a new row has a picture at once: a plain one, until somebody draws its own.
"""
import cards
from cards import stage
from pictures import banners, covers, items, persons, residents, tips, title
from studio.job import Cut, Job
from studio.tables import rows

ON_DEMAND = "download/ondemand"
MASTER_PRESSING = 7

# Stamp id: who, in which pose and mood.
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

# The step of the place and the sign that a banner shows, by the id of its row.
PLAIN = (1, "meter")
MISSION_LOOKS = {1: (1, "battery"), 2: (100, "megaphone"), 3: (47, "megaphone"), 4: (100, "ear"), 5: (99, "meter")}
SHOP_LOOKS = {1: (63, "shell"), 2: (31, "coin"), 3: (78, "slippers"), 4: (12, "boat"), 6: (1, "parcel"), 7: (100, "ballot")}
ROOM_LOOKS = {
    1: (100, "bun"),
    2: (12, "gull"),
    3: (63, "ring"),
    4: (99, "blossom"),
    11: (1, "stairs"),
    21: (31, "thread"),
    31: (99, "turbine"),
}
GACHA_LOOKS = {1: (31, "record"), 2: (92, "stairs"), 3: (47, "megaphone"), 4: (100, "bun")}
QUEST_LOOKS = {1: (55, "battery"), 2: (63, "fish")}
TOWER_LOOKS = {1: (12, "stairs"), 2: (78, "stairs")}
EVENT_LOOKS = {1: (1, "stairs"), 2: (63, "fish"), 3: (99, "turbine"), 4: (100, "record"), 5: (47, "chip")}
WIDE_BANNER, TALL_BANNER = (960, 240), (960, 400)

PREVIEW_CATEGORIES = {"Unit": 1, "Event": 2, "Card": 3, "Character": 6}
CANDIDATES = {701: "明", 702: "市", 703: "貓", 704: "長"}
NOTICES = {
    "notice_meeting.png": ("里民大會", "星期三", "共四案", "一案是貓"),
    "notice_cat.png": ("尋貓", "不怕水", "會打嗝", "請洽里長"),
    "notice_water.png": ("水位公告", "四點起風", "請勿逗留", "樓上有早餐"),
}


def packaged():
    """Ships with the program, below pictures/."""
    yield Job("title/key.png", title.keyPicture)
    yield Job("title/logo.png", title.logo)
    yield Job("title/company.png", title.companyLogo)
    yield Job("places/dam.png", title.terrace)
    yield Job("places/club.png", title.substation)


def media():
    """Is downloaded; in the order in which a new player meets it."""
    yield from cardPictures()
    yield from songCovers()
    yield from stockIcons()
    yield from homePictures()
    yield from people()
    yield from smallFigures()
    yield from profileItems()
    yield from clubItems()
    yield from menuBanners()
    yield from events()
    yield from stories()


def cardPictures():
    """The first illustration tells the card's moment; the upgraded one shows the stage. A master pressing has one only."""
    for card in sorted(rows("CardMaster"), key=lambda card: card.get("DebutOrder", 0)):
        scene = cards.sceneOf(card["Id"])
        moment = (scene.draw, ()) if scene else (stage.soundCheck, (card["Character"],))
        upgraded = moment if card["Rarity"] == MASTER_PRESSING else (stage.live, (card["Character"], card["Rarity"]))
        for number, look in enumerate((moment, upgraded)):
            name = f"{card['Id']:09}_{number}"
            cuts = (
                Cut(f"{ON_DEMAND}/card_icon/card_icon_{name}.jpg", view="face", size=(256, 256)),
                Cut(f"{ON_DEMAND}/card_bigIcon/card_bigIcon_{name}.jpg", view="bust", size=(480, 676)),
                Cut(f"bundles/ondemand/card_chara_transparent_{name}/card_chara_transparent_{name}.png", layer="figure"),
            )
            yield Job(f"{ON_DEMAND}/card_chara/card_chara_{name}.jpg", *look, cuts)


def songCovers():
    units = {unit["Id"]: unit for unit in rows("UnitMaster")}
    for song in rows("MusicMaster"):
        unit = units[song["Unit"]]
        arguments = (song["Id"], str(song["Name"]), unit["Id"], unit["MainColorCode"], unit["SubColorCode"])
        yield Job(f"download/music_jacket/music_jacket_{song['Id']:07}.jpg", covers.cover, arguments)
    yield Job("download/music_jacket/music_jacket_hidden.jpg", covers.hidden)
    yield Job("download/music_jacket/music_jacket_expired.jpg", covers.expired)


def stockIcons():
    for stock in ids("StockMaster"):
        yield Job(f"{ON_DEMAND}/stock_icon/stock_icon_{stock:05}.png", items.stock, (stock, True))
        yield Job(f"{ON_DEMAND}/stock_icon_frameless/stock_icon_{stock:05}_frameless.png", items.stock, (stock, False))
    for name in ("honor", "episode", "movie"):
        yield Job(f"{ON_DEMAND}/reward_icon/{name}.png", items.named, (name, True))
    for slot in rows("GachaRouletteMaster"):
        look = (items.stock, (slot["TargetId"], True)) if slot["Type"] == "StockPresent" else (items.named, (slot["Type"], True))
        yield Job(f"{ON_DEMAND}/gacha/roulette/{slot['Id']}.png", *look)
    for name in sorted({"time", *(row.get("PointTypeIconName") for row in rows("EventAggregationBaseMaster"))} - {None}):
        yield Job(f"{ON_DEMAND}/event/point_type_icon/{name}.png", items.named, (name, False))
    for preset in rows("AssistOptionPresetMaster"):
        path = f"{ON_DEMAND}/assist_option_preset/assist_option_preset_{preset['Id']:03}.png"
        yield Job(path, items.assistPreset, (preset.get("StatusCode", 0),))


def people():
    for character in ids("CharacterMaster"):
        yield Job(f"{ON_DEMAND}/cloth_scene_icon/character_faceicon_{character}.png", persons.portrait, (character,))
        yield Job(f"{ON_DEMAND}/character/character_stand_up_{character:03}.png", persons.fullFigure, (character,))
        for mood in ("normal", "joy", "sad"):
            yield Job(f"{ON_DEMAND}/character/character_half_{character:03}_{mood}.png", persons.halfFigure, (character, mood))
        yield Job(f"{ON_DEMAND}/character/character_rank_header_{character:03}.png", persons.rankHeader, (character,))
        yield Job(f"{ON_DEMAND}/character_profile/character_profile_{character:03}.jpg", persons.profile, (character,))
        yield Job(f"{ON_DEMAND}/spine/spine_chara_{character:03}0000.png", residents.page, (character,))


def smallFigures():
    """They go by costume, which has the id of its card. Who has no card has the costume with rarity and number 0."""
    costumes = {card["Id"]: card["Character"] for card in rows("CardMaster")}
    costumes |= {character * 10000: character for character in ids("CharacterMaster") if character not in costumes.values()}
    for costume, character in costumes.items():
        for pose in persons.SMALL_POSES:
            yield Job(f"{ON_DEMAND}/sd_card_chara/sd_card_chara_{costume:09}_{pose:02}.png", persons.small, (character, pose))


def profileItems():
    for honor in rows("HonorMaster"):
        yield Job(f"{ON_DEMAND}/honor/honor_{honor['Id']:06}.png", items.honor, (honor["Id"], str(honor["Name"]), honor.get("Type")))
    for stamp in rows("StampMaster"):
        yield Job(f"{ON_DEMAND}/stamp/stamp_{stamp['Id']:05}.png", persons.stamp, (str(stamp["Name"]), *STAMPS.get(stamp["Id"], STAMPS[1])))


def clubItems():
    for item in ids("ClubItemMaster"):
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_icon_{item:06}.png", items.clubItem, (item, True))
        yield Job(f"{ON_DEMAND}/clubitem/clubitem_{item:06}.png", items.clubItem, (item, False))


def tipPages(subject, pattern):
    for number in range(len(tips.PAGES.get(subject, ()))):
        yield Job(pattern.format(number), tips.page, (subject, number))


def homePictures():
    for screen in ("Home", "FinishBeginningTutorial"):
        yield from tipPages(screen, f"{ON_DEMAND}/tips/{screen}_{{:02}}.jpg")
    for bonus in rows("LoginBonusMaster"):
        file = bonus.get("BackgroundImage") or f"loginBonus_{bonus['Id']:04}.jpg"
        yield Job(f"{ON_DEMAND}/loginBonus/{file}", banners.background, (1 if bonus["Type"] == "Campaign" else 100, 2400, 1080, 0.25))
    for button in ids("HomeGenericButtonMaster"):
        yield Job(f"{ON_DEMAND}/home/GenericButton/HomeGenericButton_{button}.png", banners.tile, ("megaphone",))
    for pack in ids("LiveSEPackMaster"):
        yield Job(f"{ON_DEMAND}/livese_icon/livese_icon_{pack:06}.jpg", banners.tile, ("meter",))


def menuBanners():
    def banner(path, row, looks, note=""):
        return Job(f"{ON_DEMAND}/{path}", banners.banner, (*WIDE_BANNER, str(row["Name"]), note, *looks.get(row["Id"], PLAIN)))

    characterOf = {card["Id"]: card["Character"] for card in rows("CardMaster")}
    for gacha in rows("GachaMaster"):
        guests = [characterOf[card] for card in gacha.get("PickUpCards", ())]
        note = gacha.get("Summary", "").partition("\n")[0]
        yield Job(
            f"{ON_DEMAND}/gacha/top/banner/{gacha['Id']:05}.png",
            banners.banner,
            (*TALL_BANNER, gacha["Name"], note, *GACHA_LOOKS.get(gacha["Id"], PLAIN), guests),
        )
    for group in rows("MissionGroupMaster"):
        for number in sorted({panel.get("BannerGroup", 0) for panel in rows("MissionPanelMaster") if panel["Group"] == group["Id"]}):
            yield banner(f"mission_banner/mission_banner_{group['Id']:03}{number:02}.jpg", group, MISSION_LOOKS)
    for shop in rows("ExchangeMaster"):
        yield banner(f"exchange_shop/exchange_shop_{shop['Id']:04}.png", shop, SHOP_LOOKS, shop.get("CategoryName", ""))
    for item, letter in CANDIDATES.items():
        yield Job(f"{ON_DEMAND}/exchange_shop/polling_place/candidate_{item:06}.png", banners.streetSign, (letter,))
    for room in rows("MultiRoomMaster"):
        yield banner(f"multi_room_banner/multi_room_banner_{room['Id']:02}.png", room, ROOM_LOOKS)
    for quest in rows("QuestMapMaster"):
        yield banner(f"quest/banner_{quest['Id']:03}.png", quest, QUEST_LOOKS, "巡迴")
    for tower in rows("TowerMaster"):
        yield banner(f"Tower/Tower_banner_{tower['Id']}.png", tower, TOWER_LOOKS, tower.get("Category", ""))


def events():
    for event in rows("EventMaster"):
        folder, (step, sign) = f"{ON_DEMAND}/event/event_{event['Id']}", EVENT_LOOKS.get(event["Id"], PLAIN)
        yield Job(
            f"{folder}/banner_event.png",
            banners.banner,
            (*TALL_BANNER, event["Name"], "活動", step, sign, event.get("EpisodeCharacters", ())),
        )
        yield Job(f"{folder}/title_logo.png", banners.logo, (event["Name"], sign))
        yield Job(f"{folder}/background.jpg", banners.background, (step, 2400, 1080, 0.25))
        yield from tipPages(event["Type"], folder + "/explanation_{:02}.jpg")
    for number, boss in enumerate(rows("RaidBossMaster")):
        folder, key, isShaft = f"{ON_DEMAND}/event/raid_boss", boss["Aggregation"], number % 2 == 1
        yield from (Job(f"{folder}/raid_boss_{key}_{rank}.png", banners.boss, (isShaft, rank)) for rank in range(6))
        yield Job(f"{folder}/raid_boss_result_{key}.png", banners.boss, (isShaft, 5))
        yield Job(f"{folder}/Event_Raid_Result_BossName_{key}.png", banners.logo, (boss["Name"], "turbine"))
    for image in sorted({image for card in rows("BingoCardMaster") for image in card.get("CardImageIDs", ())}):
        yield Job(f"{ON_DEMAND}/event/bingo/bingo_card_base_{image}.png", banners.bingoCard, (image,))


def stories():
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


def ids(table):
    return [row["Id"] for row in rows(table)]
