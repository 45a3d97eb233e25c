"""Draws the pages that tips/ describes."""
from dataclasses import replace
from functools import partial

from draw.drawing import drawing, soft
from draw.svg import glow, placed, rect, shape, words
from draw.theme import GROUND, LINE, PANEL, SOFT, TEXT, VIOLET
from studio.folders import modulesIn, use
from things import signs
from things.interface import attribute as attributeSign
from things.pen import caption
from tips import Page
from .banners import fitted, outOfFocus
from .figures import byHead, inUnitLight, posed
from .persons import portrait

WIDTH, HEIGHT = 1152, 648


def screenPage(feature, screen, number):
    return page(use(modulesIn("tips")[feature]).PAGES[screen][number])


def eventPage(kind, number, name, item):
    content = use(modulesIn("tips")["events"]).BY_KIND[kind][number]
    exhibits = tuple((thing, what, text.format(item=item)) for thing, what, text in content.exhibits)
    return page(replace(content, title=content.title.format(event=name), exhibits=exhibits))


def bonusPage(kind, characters, attribute, gains, parameter):
    """A page that tells whom an event favours. `gains` has three lists of bonuses: for the right character, for the
    right attribute, and for both together.
    """
    content = use(modulesIn("tips")["events"])
    first = content.BY_KIND[kind][0]
    shown = ((partial(faces, characters), "這些角色"), (partial(attributeSign, attribute[0]), attribute[1]), (signs.bolt, "都符合再加"))
    exhibits = tuple((thing, name, "\n".join(gain)) for (thing, name), gain in zip(shown, gains) if gain)
    remark = (f"{parameter}越高，活動Pt越多。" if parameter else "") + content.POWER_REMARKS.get(kind, content.POINTS_REMARK)
    return page(Page("這週台上誰吃香", exhibits, remark, first.who, first.pose, first.step))


def faces(characters):
    """Portraits, two in each row."""
    size = 100
    return "".join(
        placed(portrait(character).layers[0].svg, (index % 2 - 1) * size, (index // 2 - 1) * size, (size - 6) / 256)
        for index, character in enumerate(characters)
    )


def exhibit(thing, name, text):
    lines = text.split("\n")
    up = 12 * (len(lines) - 1)
    panel = rect(-122, -150, 244, 330, PANEL, 26, opacity=0.92, stroke=LINE, stroke_width=3)
    return (
        panel
        + glow(0, -44, 116, VIOLET, 0.5)
        + placed(thing(), 0, -44, 0.82)
        + caption(0, 84 - up, name, 38, TEXT)
        + "".join(caption(0, 136 - up + 32 * index, line, fitted(line, 26, 236), SOFT) for index, line in enumerate(lines))
    )


def page(content):
    behind = soft(outOfFocus(content.step, WIDTH, HEIGHT, 12), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.45))
    speaker = inUnitLight(content.who, byHead(posed(content.who, content.pose, "joy"), 150, 200, 0.5), 0.5)
    exhibits = "".join(placed(exhibit(*shown), 478 + index * 260, 290) for index, shown in enumerate(content.exhibits))
    bubble = (
        shape("M300,530 L262,478 L350,520Z", "#fbf9ff")
        + rect(240, 512, 880, 100, "#fbf9ff", 32)
        + caption(680, 562, content.remark, fitted(content.remark, 36, 830), "#2a2350")
    )
    return drawing(WIDTH, HEIGHT, behind, speaker, words(356, 98, content.title, fitted(content.title, 56, 760), TEXT) + exhibits + bubble)
