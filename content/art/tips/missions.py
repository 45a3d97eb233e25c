"""The tips of the missions."""
from things import goods, signs
from . import Page

PAGES = {
    "MissionTop": (
        Page(
            "里民服務處",
            ((signs.megaphone, "每天每週", "早上六點更新"), (signs.ear, "月桃姨的耳朵", "段級位認定"), (goods.diamond, "報酬", "打開就會收取")),
            "成就沒有期限，慢慢來。",
        ),
    )
}
