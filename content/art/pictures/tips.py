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


PAGES = {
    "Home": (
        Page(
            "這裡是首頁",
            ((liveButton, "LIVE", "選一首歌，開演"), (goods.notes, "任務", "今天的里民服務"), (goods.parcel, "禮物", "報酬都寄放在這")),
            "不知道要做什麼的時候，按粉紅色的那個。",
        ),
        Page(
            "上面那一排",
            ((goods.dryCell, "電力", "每小時充一格"), (goods.coin, "銅板", "用來訓練成員"), (goods.diamond, "鑽石", "用來轉蛋")),
            "電力滿十格就不充了。出門走走吧。",
            "yuetao",
            "hip",
        ),
    ),
    "FinishBeginningTutorial": (
        Page(
            "歡迎來到夜里",
            ((goods.carBattery, "背電下樓", "每晚一趟"), (club.mainSwitch, "推第一格", "燈就亮了"), (goods.bun, "上樓吃早餐", "天亮以前")),
            "從今晚起，你就是我們的送電員了。",
            pose="wave",
            step=1,
        ),
        Page(
            "接下來可以做的事",
            ((goods.cassette, "訓練", "讓成員變強"), (lambda: goods.ticket(PINK, "轉蛋"), "轉蛋", "認識更多里民"), (signs.openBook, "故事", "聽聽大家的事")),
            "慢慢來，水會等你。夜里見！",
            "loko",
            "peace",
            92,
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
