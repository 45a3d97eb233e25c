"""Explains how to play, before a player's first live."""
from draw.svg import rect, shape
from draw.theme import GROUND, WHITE
from . import Page


def bar(face, lip, core, y):
    return rect(-108, y - 30, 216, 60, lip, 30) + rect(-108, y - 30, 216, 47, face, 24) + rect(-80, y - 18, 160, 22, core, 11)


def tap():
    return rect(-130, 40, 260, 6, WHITE) + bar("#55e3f3", "#1597bd", WHITE, 42) + bar("#b5a6ff", "#6a55d8", WHITE, -60)


def hold():
    strip = rect(-70, -100, 140, 150, "#5be6ac", opacity=0.35) + rect(-90, -112, 180, 26, "#5be6ac", 13)
    return strip + bar("#5be6ac", "#1c9466", GROUND, 60)


def scratch():
    return "".join(shape(f"M-96,{y} v36 l96,42 l96,-42 v-36 l-96,42Z", colour) for y, colour in ((-84, "#c7841c"), (-6, "#ffd166")))


def faderCap(x, y):
    return rect(x - 43, y - 49, 86, 98, "#c01f74", 24) + rect(x - 43, y - 49, 86, 84, "#ff5bb0", 24) + rect(x - 8, y - 37, 17, 60, WHITE, 8)


def path():
    return shape("M-100,60 h60 L100,-70 h-60Z", "#ff7cc2", opacity=0.55) + faderCap(70, -66) + faderCap(-70, 60)


def flick():
    return shape("M-70,-22 H40 v-30 L124,0 L40,52 v-30 H-70Z", "#e83f97") + faderCap(-76, 0)


def stop():
    frame = rect(-92, -39, 184, 78, "#2a1a04", 20, stroke="#ffd166", stroke_width=15)
    return frame + rect(-34, -19, 20, 38, WHITE, 8) + rect(14, -19, 20, 38, WHITE, 8)


PAGES = {
    "SingleLive": (
        Page("音符落到線上時", ((tap, "點擊", "D F 空白 J K"), (hold, "長按", "按到尾端"), (scratch, "搓碟", "A S ／ L ;")), "搓碟是滑動兩側的唱盤。小字是鍵盤的按法。"),
        Page("之後還會遇到", ((path, "推子", "跟著線左右移"), (flick, "快推", "E 往左 R 往右"), (stop, "停碟", "按住唱盤")), "漏掉也會唱到最後。右上還有活力，就算通關。"),
    )
}
