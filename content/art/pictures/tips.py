"""The pages that explain a screen or an event: somebody speaks, and shows up to three things."""
from dataclasses import dataclass

from draw.drawing import drawing, soft
from things import belongings, club, goods, signs
from things.pen import *
from .banners import outOfFocus
from .figures import byHead, inUnitLight, posed

WIDTH, HEIGHT = 1152, 648


@dataclass(frozen=True)
class Page:
    title: str
    exhibits: tuple  # of (thing, name, line below it)
    remark: str
    who: str = "hewan"
    pose: str = "offer"
    step: int = 100


def liveButton():
    return block(-96, -52, 192, 104, PINK, 24) + caption(0, 0, "LIVE", 62, WHITE)


def speechBubble():
    dots = "".join(circle(x, -12, 11, VIOLET) for x in (-40, 0, 40))
    return (
        solid(
            "M-60,-72 H60 a32,32 0 0,1 32,32 V16 a32,32 0 0,1 -32,32 H-14 L-54,84 L-48,48 H-60 a32,32 0 0,1 -32,-32 V-40 a32,32 0 0,1 32,-32Z",
            TEXT,
        )
        + dots
    )


def menuButton():
    return block(-76, -76, 152, 152, LINE, 40) + trace("M-38,-30 H38 M-38,0 H38 M-38,30 H12", TEXT, 12)


PAGES = {
    "Home": (
        Page("這裡是首頁", ((goods.dryCell, "電力", "按＋可以回復"), (speechBubble, "成員", "會找你說話"), (menuButton, "選單", "在右上角")), "電力每小時充一格。等的時候，聊聊天吧。"),
    ),
    "FinishBeginningTutorial": (
        Page(
            "歡迎來到夜里",
            ((goods.carBattery, "背電下樓", "每晚一趟"), (club.mainSwitch, "推第一格", "燈就亮了"), (goods.bun, "上樓吃早餐", "天亮以前")),
            "從今晚起，你就是我們的送電員了。",
            pose="wave",
            step=1,
        ),
    ),
    # By the kind of event.
    "Medley": (
        Page(
            "四首歌，四層樓", ((signs.record, "組曲", "連續演出"), (signs.stairs, "活動Pt", "越高分越多"), (signs.medal, "報酬", "達到Pt就有")), "水在後面，請不要回頭。", step=1
        ),
    ),
    "Bingo": (
        Page(
            "送魚回家", ((liveButton, "LIVE", "累積活動Pt"), (signs.fish, "開號碼", "一個浴缸一條魚"), (goods.bean, "連線", "領取報酬")), "噓，魚在睡。", "yuyue", step=63
        ),
    ),
    "Raid": (
        Page(
            "叫醒三號機",
            ((club.speaker, "LIVE", "大家一起震"), (goods.turbine, "除鏽", "分數就是除鏽量"), (goods.gear, "材料", "到活動攤交換")),
            "它沒壞，只是睡著了。",
            "guyao",
            step=99,
        ),
    ),
    "Slot": (
        Page(
            "點唱機贏了", ((liveButton, "LIVE", "得到點唱代幣"), (signs.record, "拉一次", "三個轉輪"), (belongings.musicNote, "對中", "得到活動Pt")), "它收代幣，不收意見。"
        ),
    ),
    "Poker": (
        Page(
            "最低水位的牌局",
            ((liveButton, "LIVE", "演完就發牌"), (signs.levelMeter, "牌型", "越大倍率越高"), (goods.chip, "籌碼", "到活動攤交換")),
            "籌碼是杯墊，請記得還。",
            "yuetao",
        ),
    ),
}


def exhibit(thing, name, text):
    panel = rect(-122, -150, 244, 330, PANEL, 26, opacity=0.92, stroke=LINE, stroke_width=3)
    return (
        panel
        + glow(0, -44, 116, VIOLET, 0.5)
        + placed(thing(), 0, -44, 0.82)
        + caption(0, 84, name, 38, TEXT)
        + caption(0, 136, text, 26, SOFT)
    )


def page(subject, number):
    content = PAGES[subject][number]
    behind = soft(outOfFocus(content.step, WIDTH, HEIGHT, 12), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.45))
    speaker = inUnitLight(content.who, byHead(posed(content.who, content.pose, "joy"), 150, 200, 0.5), 0.5)
    exhibits = "".join(placed(exhibit(*shown), 478 + i * 260, 290) for i, shown in enumerate(content.exhibits))
    bubble = (
        shape("M300,530 L262,478 L350,520Z", "#fbf9ff")
        + rect(240, 512, 880, 100, "#fbf9ff", 32)
        + caption(680, 562, content.remark, 36, "#2a2350")
    )
    return drawing(WIDTH, HEIGHT, behind, speaker, words(356, 98, content.title, 56, TEXT) + exhibits + bubble)
