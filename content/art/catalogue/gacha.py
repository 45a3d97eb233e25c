"""The gachas' banners and wheels."""
from pictures import items, posters
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND, PLAIN

GACHA_LOOKS = {1: (31, "record"), 2: (92, "stairs"), 3: (47, "megaphone"), 4: (100, "bun")}


def media():
    for gacha in rows("GachaMaster"):
        look = (
            gacha["Name"],
            gacha.get("Summary", "").partition("\n")[0],
            *GACHA_LOOKS.get(gacha["Id"], PLAIN),
            gacha.get("PickUpCards", ()),
        )
        yield Job(f"{ON_DEMAND}/gacha/top/banner/{gacha['Id']:05}.png", posters.gacha, look)
    for slot in rows("GachaRouletteMaster"):
        look = (items.stock, (slot["TargetId"], True)) if slot["Type"] == "StockPresent" else (items.named, (slot["Type"], True))
        yield Job(f"{ON_DEMAND}/gacha/roulette/{slot['Id']}.png", *look)
