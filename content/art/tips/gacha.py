"""The tips of the gacha screen."""
from functools import partial

from draw.theme import PINK
from things import goods, signs
from . import Page

PAGES = {
    "GachaTop": (
        Page(
            "今晚誰在台上",
            ((goods.diamond, "鑽石", "先用免費的"), (partial(goods.ticket, PINK, "轉蛋"), "轉蛋券", "一張轉一次"), (signs.levelMeter, "量表", "集滿多一位")),
            "每一位的機率，都寫在詳細裡。",
            "loko",
            step=92,
        ),
    )
}
