"""Explains mileage: the pages behind the help button of its dialog."""
from things import goods, signs
from . import Page

PAGES = {
    "Mileage": (
        Page(
            "里程是什麼",
            ((goods.diamond, "使用鑽石", "就會累積里程"), (signs.medal, "下月等級", "看這個月的里程"), (goods.bun, "里程早餐", "普卡以上每天領")),
            "里程每個月一號重新算。等級越高，早餐越好。",
        ),
    )
}
