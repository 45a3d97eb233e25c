"""The banners of the notices that introduce the places of the ward."""
from pictures import banners
from studio.job import Job
from . import BANNER, ON_DEMAND

CONTENTS = {
    "missions": ("里民服務", "每天、每週都有事做", 100, "megaphone", "notice"),
    "records": ("樂曲商店「乾燥箱」", "翻唱、配樂，還有原曲", 31, "record", "awning"),
    "exchange": ("交換所", "撿到的東西都能換", 63, "shell", "awning"),
    "quests": ("巡迴", "借來的組合，自己的手", 47, "stairs", "route"),
    "diamonds": ("鑽石商店", "收銀機是假的", 1, "battery", "neon"),
}


def media():
    for name, look in CONTENTS.items():
        yield Job(f"{ON_DEMAND}/information/contents_{name}.jpg", banners.banner, (*BANNER, *look))
