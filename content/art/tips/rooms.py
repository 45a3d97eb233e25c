"""The tips for playing together, and for medleys."""
from draw.svg import rect
from draw.theme import CYAN, GOLD, LINE, PINK
from things import belongings, club, signs
from things.interface import liveButton, speechBubble
from . import Page


def pads():
    colours = (CYAN, LINE, GOLD, LINE, PINK, LINE)
    return "".join(rect(index % 3 * 74 - 106, index // 3 * 74 - 69, 64, 64, colour, 14) for index, colour in enumerate(colours))


PAGES = {
    "MultiRoomSelect": (
        Page(
            "人多，燈就亮",
            ((signs.stairs, "房間", "越深要求越高"), (belongings.letter, "私人房間", "把號碼告訴朋友"), (speechBubble, "貼圖", "在裡面打招呼")),
            "人沒到齊，也會準時開始。",
            "jiahao",
            step=63,
        ),
    ),
    "MedleyMusicSelect": (
        Page(
            "四首歌，不停",
            ((signs.record, "挑四首", "拍子近的接得順"), (club.mainSwitch, "Auto MIX", "順序交給機器"), (liveButton, "一口氣", "中間不休息")),
            "由淺到深，再一起上樓。",
            "ouyang",
            step=63,
        ),
    ),
    "DJSimulator": (
        Page(
            "今晚你來放",
            ((signs.record, "兩張唱盤", "一張接一張"), (club.mainSwitch, "推子", "慢慢推過去"), (pads, "打擊墊", "點或按住都行")),
            "接歪了也沒關係，叫做風格。",
            "loko",
            step=92,
        ),
    ),
}
