"""Draws the pages of tips/."""
from draw.drawing import drawing, soft
from draw.svg import glow, placed, rect, shape, words
from draw.theme import GROUND, LINE, PANEL, SOFT, TEXT, VIOLET
from studio.folders import modulesIn, use
from things.pen import caption
from .banners import outOfFocus
from .figures import byHead, inUnitLight, posed

WIDTH, HEIGHT = 1152, 648


def screenPage(feature, screen, number):
    return page(use(modulesIn("tips")[feature]).PAGES[screen][number])


def eventPage(kind, number):
    return page(use(modulesIn("tips")["events"]).BY_KIND[kind][number])


def exhibit(thing, name, text):
    panel = rect(-122, -150, 244, 330, PANEL, 26, opacity=0.92, stroke=LINE, stroke_width=3)
    return (
        panel
        + glow(0, -44, 116, VIOLET, 0.5)
        + placed(thing(), 0, -44, 0.82)
        + caption(0, 84, name, 38, TEXT)
        + caption(0, 136, text, 26, SOFT)
    )


def page(content):
    behind = soft(outOfFocus(content.step, WIDTH, HEIGHT, 12), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.45))
    speaker = inUnitLight(content.who, byHead(posed(content.who, content.pose, "joy"), 150, 200, 0.5), 0.5)
    exhibits = "".join(placed(exhibit(*shown), 478 + index * 260, 290) for index, shown in enumerate(content.exhibits))
    bubble = (
        shape("M300,530 L262,478 L350,520Z", "#fbf9ff")
        + rect(240, 512, 880, 100, "#fbf9ff", 32)
        + caption(680, 562, content.remark, 36, "#2a2350")
    )
    return drawing(WIDTH, HEIGHT, behind, speaker, words(356, 98, content.title, 56, TEXT) + exhibits + bubble)
