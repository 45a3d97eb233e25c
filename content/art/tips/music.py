"""The tips of the song list."""
from things import goods, signs
from . import Page

PAGES = {
    "SingleMusicSelect": (
        Page(
            "挑一首歌",
            ((signs.record, "樂曲", "停下來就能試聽"), (signs.levelMeter, "難易度", "先從Easy開始"), (goods.dryCell, "電力", "用幾格，賺幾倍")),
            "長按一首歌，可以看看是誰寫的。",
        ),
    )
}
