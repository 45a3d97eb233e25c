"""The tips of the club."""
from things import club, goods, signs
from things.interface import speechBubble
from . import Page

PAGES = {
    "Club": (
        Page(
            "九號變電所，歡迎光臨",
            ((club.speaker, "擺設", "道具會加成"), (signs.record, "DJ台", "留下曲目列表"), (speechBubble, "遊玩留言本", "玩過就能留言")),
            "上個月才乾，小心地板。",
            "wenjing",
            "point",
            step=55,
        ),
    ),
    "ClubCustomize": (
        Page(
            "擺在哪裡都好看",
            ((club.workLamps, "位置", "一個擺一件"), (goods.coin, "強化", "用銅板和碎片"), (signs.levelMeter, "效果", "算進總合力")),
            "外觀和效果，可以分開決定。",
            "guyao",
            step=55,
        ),
    ),
}
