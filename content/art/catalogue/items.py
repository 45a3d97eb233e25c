"""The icons of stocks and rewards."""
from pictures import items
from studio.job import Job
from studio.tables import ids
from . import ON_DEMAND


def media():
    for stock in ids("StockMaster"):
        yield Job(f"{ON_DEMAND}/stock_icon/stock_icon_{stock:05}.png", items.stock, (stock, True))
        yield Job(f"{ON_DEMAND}/stock_icon_frameless/stock_icon_{stock:05}_frameless.png", items.stock, (stock, False))
    for name in ("honor", "episode", "movie"):
        yield Job(f"{ON_DEMAND}/reward_icon/{name}.png", items.named, (name, True))
