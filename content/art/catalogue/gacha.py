"""The gachas' banners, backgrounds, buttons and wheels."""
from pictures import gachas, items, posters
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND, PLAIN

GACHA_LOOKS = {1: (31, "record"), 2: (92, "stairs"), 3: (47, "megaphone"), 4: (100, "bun"), 5: (63, "record"), 6: (12, "battery")}
DIAMONDS = (1, 2)
TICKETS = {901: "用券轉", 904: "徵選"}
AUDITION_STEPS = (("聽三次", "「候補者募集」不花任何東西。"), ("選一次", "左右滑動，比一比誰留下來。"), ("正式採用", "交出徵選報名表，就是你的了。"))


def media():
    gachaRows = list(rows("GachaMaster"))
    for gacha in gachaRows:
        look = (
            gacha["Name"],
            gacha.get("Summary", "").partition("\n")[0],
            *GACHA_LOOKS.get(gacha["Id"], PLAIN),
            gacha.get("PickUpCards", ()),
        )
        yield Job(f"{ON_DEMAND}/gacha/top/banner/{gacha['Id']:05}.png", posters.gacha, look)
        if gacha.get("HasSpecificBg"):
            step, _ = GACHA_LOOKS.get(gacha["Id"], PLAIN)
            yield Job(f"{ON_DEMAND}/gacha/top/specific/{gacha['Id']:05}.jpg", gachas.specific, (step, gacha.get("PickUpCards", ())))
    for card in sorted({card for gacha in gachaRows for card in gacha.get("PickUpCards", ())}):
        yield Job(f"{ON_DEMAND}/gacha/top/live2d_bg/card_background_{card:09}_1.jpg", gachas.cardPlace, (card,))
    draws = list(rows("GachaDrawMaster"))
    for stock in sorted({draw["Stock"] for draw in draws} - set(DIAMONDS)):
        yield Job(f"{ON_DEMAND}/gacha/top/button/{stock:05}.png", gachas.ticketButton, (stock, TICKETS.get(stock, "轉蛋")))
    for slot in rows("GachaRouletteMaster"):
        look = (items.stock, (slot["TargetId"], True)) if slot["Type"] == "StockPresent" else (items.named, (slot["Type"], True))
        yield Job(f"{ON_DEMAND}/gacha/roulette/{slot['Id']}.png", *look)
    stepUps = {draw["Gacha"] for draw in draws if draw.get("RouletteTargets")}
    for steps in sorted({sum(draw.get("DrawLimit", 0) for draw in draws if draw["Gacha"] == gacha) for gacha in stepUps}):
        yield Job(f"{ON_DEMAND}/gacha/roulette/hit_{steps}.png", gachas.hit, (steps,))
    yield Job(f"{ON_DEMAND}/gacha/audition/description.jpg", gachas.auditionPage, (11, AUDITION_STEPS))
