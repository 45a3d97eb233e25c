"""How each kind of event is played, and what its bonus does. In the texts, {event} is replaced by the event's name, and
{item} by the name of the stock that the event uses.
"""
from things import belongings, club, goods, signs
from things.interface import liveButton
from . import Page

BY_KIND = {
    "Medley": (
        Page(
            "{event}",
            ((liveButton, "LIVE", "得到{item}"), (signs.stairs, "組曲", "用{item}挑戰"), (signs.medal, "活動Pt", "達到就有報酬")),
            "水在後面，請不要回頭。",
            step=1,
        ),
    ),
    "Bingo": (
        Page(
            "{event}",
            ((liveButton, "LIVE", "累積活動Pt"), (signs.fish, "開號碼", "Pt夠了就開一個"), (goods.bean, "連線", "領取報酬")),
            "噓，魚在睡。",
            "yuyue",
            step=63,
        ),
    ),
    "Raid": (
        Page(
            "{event}",
            ((club.speaker, "LIVE", "大家一起震"), (goods.turbine, "除鏽", "分數就是除鏽量"), (goods.gear, "材料", "到活動攤交換")),
            "它沒壞，只是睡著了。",
            "guyao",
            step=99,
        ),
    ),
    "Slot": (
        Page(
            "{event}", ((liveButton, "LIVE", "得到{item}"), (signs.record, "拉一次", "三個轉輪"), (belongings.musicNote, "對中", "得到獎品")), "它收代幣，不收意見。"
        ),
    ),
    "Poker": (
        Page(
            "{event}",
            ((liveButton, "LIVE", "演完就發牌"), (signs.levelMeter, "牌型", "越大倍率越高"), (goods.chip, "籌碼", "到活動攤交換")),
            "籌碼是杯墊，請記得還。",
            "yuetao",
        ),
    ),
}

# The members whom an event favours earn more points in every live. They only have more power in the event's own lives,
# if the event has any.
POWER_REMARKS = {"Medley": "總合力只在活動組曲裡提高。", "Bingo": "總合力只在多人對戰裡提高。", "Raid": "總合力只在進擊LIVE裡提高。"}
POINTS_REMARK = "排練只算一成，演砸的那場照算。"
