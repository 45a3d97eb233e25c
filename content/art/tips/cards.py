"""The tips of the members' screens."""
from things import goods, signs
from . import Page

PAGES = {
    "DeckEdit": (
        Page(
            "四個人站上台",
            ((signs.levelMeter, "總合力", "決定分數"), (signs.record, "主要成員", "同一人只能一次"), (signs.medal, "支援成員", "算四分之一")),
            "按推薦就好。要總合力，優先考慮選「組合」。",
            "yijun",
            step=47,
        ),
    ),
    "CardTop": (
        Page(
            "讓他們多練一會",
            ((goods.cassette, "排練卡帶", "提升等級"), (goods.notes, "抄來的筆記", "提升技能"), (goods.needle, "新唱針", "提高等級上限")),
            "先練最常上台的那四位。長按成員或道具可以看說明。",
            "chidao",
            step=12,
        ),
    ),
}
