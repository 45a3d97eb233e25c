"""The pages at the end of the tutorial."""
from things import club, goods, signs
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
        Page(
            "還有一間空房間",
            ((club.fuseBox, "俱樂部", "從首頁進去"), (club.foldingTable, "擺東西", "有點潮，能用"), (signs.record, "排四首歌", "寫在配電箱上")),
            "想去的時候就去，鑰匙我會帶著。",
        ),
    )
}
