"""The tips of the map and of the tours."""
from functools import partial

from things import belongings, goods, signs
from things.interface import speechBubble
from . import Page

PAGES = {
    "Map": (
        Page(
            "水退到哪，走到哪",
            ((speechBubble, "搭話", "點點看成員們"), (belongings.lantern, "發光的東西", "也可以點"), (signs.stairs, "換個地方", "點右下的區域")),
            "有些對話，只有今晚才有。",
            "xiaoman",
            step=31,
        ),
    ),
    "QuestMap": (
        Page(
            "把電送到門口",
            (
                (signs.record, "借來的組合", "只看你的手"),
                (signs.medal, "達成條件", "才能往下走"),
                (partial(goods.ticket, "#2fa87a", "回程"), "回程車票", "可以再走一格"),
            ),
            "走完今天的格子，就上樓吃早餐。",
            step=47,
        ),
    ),
    "TowerSelect": (
        Page(
            "九十九階",
            ((signs.stairs, "一層一層", "達到目標分數"), (signs.levelMeter, "住附近的人", "數值會提高"), (goods.diamond, "報酬", "第一次通過就有")),
            "請扶扶手。我不會去撿你。",
            "yuetao",
            step=99,
        ),
    ),
}
