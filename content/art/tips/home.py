"""The tips of the home screen."""
from things import goods
from things.interface import menuButton, speechBubble
from . import Page

PAGES = {
    "Home": (
        Page("這裡是首頁", ((goods.dryCell, "電力", "按＋可以回復"), (speechBubble, "成員", "會找你說話"), (menuButton, "MENU", "在右上角")), "電力每小時充一格。等的時候，聊聊天吧。"),
    )
}
