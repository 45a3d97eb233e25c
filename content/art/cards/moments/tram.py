"""The inside of the last tram, for cards whose moment takes place there."""
import random

from cards.effects import scattered
from draw.svg import beam, blurred, circle, glow, placed, rect, shape, trace, words
from draw.theme import GOLD, ORANGE
from things.pen import block

PANE = "M-80,150 H820 Q880,150 884,214 L902,1190 Q902,1250 840,1250 H-80"


def inside(marks):
    """Draws everything except the window, so that the place outside stays visible."""
    chance = random.Random(9)
    drop = shape("M0,0 C5,8 5,16 0,18 C-5,16 -5,8 0,0Z", "#dff2ff", opacity=0.5)
    drops = scattered(drop, *((chance.uniform(0, 900), chance.uniform(150, 1240), chance.uniform(0.6, 1.8), 0) for _ in range(90)))
    wall = (
        shape(f"M-60,-60 H1340 V1860 H-60Z {PANE}Z", "#262a66", fill_rule="evenodd")
        + trace(PANE, "#5a64b8", 14)
        + rect(-60, 60, 1400, 26, "#4a50a0", 13)
    )
    strap = trace("M0,0 V130", "#3a3f8c", 16) + circle(0, 176, 46, "none", stroke=GOLD, stroke_width=17)
    stop = (
        rect(984, 340, 256, 150, "#0b0d28", 14)
        + words(1112, 398, "下一站", 48, ORANGE, "middle")
        + rect(1030, 424, 164, 44, "none", 6, stroke=ORANGE, stroke_width=4, stroke_dasharray="14 10")
    )
    seat = block(200, 900, 1000, 1100, "#4a52b8", 130)
    return [drops + wall + scattered(strap, (1010, 70, 1, 9), (1180, 70, 1, 11)) + stop + seat, glow(1110, -20, 1000, "#ffc98a", 0.6)]


def seatAhead(marks):
    handle = trace("M700,1620 Q760,1490 900,1516 Q980,1532 990,1630", GOLD, 34)
    return [
        beam(1160, -60, (760, 1500), 40, 420, "#ffd9a0", 0.3),
        blurred(handle + placed(block(-620, 0, 1240, 500, "#262a70", 120), 520, 1600, turn=3), 7),
    ]
