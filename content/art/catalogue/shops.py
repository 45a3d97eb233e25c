"""The banners of the shops, the candidates of the vote, and the products of the diamond shop."""
from pictures import banners, purchases
from studio.job import Job
from studio.tables import rows
from . import ON_DEMAND, menuBanner

SHOP_LOOKS = {1: (63, "shell"), 2: (31, "coin"), 3: (78, "slippers"), 4: (12, "boat"), 6: (1, "parcel"), 7: (100, "ballot")}
CANDIDATES = {701: "明", 702: "市", 703: "貓", 704: "長"}


def media():
    for shop in rows("ExchangeMaster"):
        yield menuBanner(f"exchange_shop/exchange_shop_{shop['Id']:04}.png", shop, SHOP_LOOKS, "awning", shop.get("CategoryName", ""))
    for item, letter in CANDIDATES.items():
        yield Job(f"{ON_DEMAND}/exchange_shop/polling_place/candidate_{item:06}.png", banners.streetSign, (letter,))
    for product, look in purchases.PACKS.items():
        yield Job(f"{ON_DEMAND}/purchase/purchase_{product:03}.jpg", purchases.pack, look)
    for product, look in purchases.PASSES.items():
        yield Job(f"{ON_DEMAND}/purchase/purchase_{product:03}.jpg", purchases.passPicture, look)
        yield Job(f"{ON_DEMAND}/purchase/purchase_icon_{product:03}.png", purchases.passIcon, look[2:])
