"""The tips of the shops."""
from functools import partial

from draw.theme import PINK
from things import goods, signs
from . import Page

PAGES = {
    "ExchangeShopList": (
        Page(
            "撿到的都能換",
            ((goods.shell, "音色貝殼", "重複的成員會給"), (goods.coin, "銅板", "每晚街上都有"), (goods.parcel, "船運行", "過幾天才送到")),
            "有期限的攤子，會寫幾點收。",
            "yuyue",
            step=63,
        ),
    ),
    "MusicShop": (
        Page(
            "樂曲商店「乾燥箱」",
            (
                (partial(goods.sleeve, "#e0508c", "翻"), "唱片", "一張換一首歌"),
                (signs.record, "試聽", "買之前先聽"),
                (partial(goods.ticket, PINK, "禮物"), "贈禮", "也能送給好友"),
            ),
            "聽完再決定，我不急。",
            "shenwu",
            step=31,
        ),
    ),
}
