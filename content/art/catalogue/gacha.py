"""The gachas' banners and wheels."""
from pictures import banners, items
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND, PLAIN, TALL_BANNER

GACHA_LOOKS = {1: (31, "record"), 2: (92, "stairs"), 3: (47, "megaphone"), 4: (100, "bun")}


def media():
    characterOf = {card["Id"]: card["Character"] for card in rows("CardMaster")}
    for gacha in rows("GachaMaster"):
        guests = [characterOf[card] for card in gacha.get("PickUpCards", ())]
        note = gacha.get("Summary", "").partition("\n")[0]
        yield Job(
            f"{ON_DEMAND}/gacha/top/banner/{gacha['Id']:05}.png",
            banners.banner,
            (*TALL_BANNER, gacha["Name"], note, *GACHA_LOOKS.get(gacha["Id"], PLAIN), guests),
        )
    for slot in rows("GachaRouletteMaster"):
        look = (items.stock, (slot["TargetId"], True)) if slot["Type"] == "StockPresent" else (items.named, (slot["Type"], True))
        yield Job(f"{ON_DEMAND}/gacha/roulette/{slot['Id']}.png", *look)
