"""Parts of the interface, which tips show."""
import re

from draw.svg import circle, placed, trace
from draw.theme import CYAN, GOLD, LINE, ORANGE, PINK, RAISED, TEXT, VIOLET, WHITE
from studio.folders import contentText
from .pen import block, caption, solid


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


def icon(name, colour, size):
    """An icon of the interface's buttons, drawn around the middle."""
    sign = re.search("<path.*/>", contentText(f"pictures/ui/icons/{name}.svg"), re.DOTALL)[0].replace("#fff", colour)
    return placed(sign, -size / 2, -size / 2, size / 48)


def attribute(number):
    """The sign of an attribute, as it is on cards. Numbers begin with 1."""
    sign, colour = (("sun", ORANGE), ("star", GOLD), ("heart", PINK), ("note", CYAN))[number - 1]
    return circle(0, 0, 88, RAISED, stroke=colour, stroke_width=8) + icon(sign, colour, 120)
