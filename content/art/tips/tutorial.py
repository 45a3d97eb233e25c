"""The page with which the first evening ends."""
from things import club, goods
from . import Page

PAGES = {
    "FinishBeginningTutorial": (
        Page(
            "歡迎來到夜里",
            ((goods.carBattery, "背電下樓", "每晚一趟"), (club.mainSwitch, "推第一格", "燈就亮了"), (goods.bun, "上樓吃早餐", "天亮以前")),
            "從今晚起，你就是我們的送電員了。",
            pose="wave",
            step=1,
        ),
    )
}
