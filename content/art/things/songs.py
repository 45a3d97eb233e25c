"""The signs of particular songs, for their covers."""
from draw.colour import outline, shade
from draw.svg import clipped, oval, placed, rect, shape, trace
from draw.theme import GOLD, RED, WHITE
from .belongings import croissant, telephone, tram
from .pen import DARK, PAPER, STEEL, WOOD, ball, block, rod, slanted, solid


def ringingTelephone():
    ringing = "".join(trace(f"M{side * radius},-64 q{side * 16},22 {side * 12},50", GOLD, 6) for side in (-1, 1) for radius in (96, 114))
    return placed(telephone(RED) + ringing, 0, 6, 1.02, -7)


def freshCroissant():
    steam = trace(" ".join(f"M{x},-66 q-12,-13 0,-24 t0,-24" for x in (-32, 0, 32)), WHITE, 6, opacity=0.75)
    return placed(croissant(), 0, 2, 0.92) + steam


def tramInFog():
    banks = ((-150, -34, 130), (40, -4, 120), (-130, 44, 200), (-40, 74, 190))
    return tram() + "".join(rect(x, y, width, 18, "#dff4ff", 9, opacity=0.72) for x, y, width in banks)


def tornPage():
    """The sheet music of the march. Its last bars have been torn off."""
    page = "M-76,-98 H76 V22 L58,30 L54,48 L34,50 L28,70 L6,74 L0,98 H-76Z"
    staves = trace(" ".join(f"M-62,{top + 7 * line} H62" for top in (-76, -20, 36) for line in range(5)), shade(PAPER, 2), 1.6)
    heads = ((-46, -52), (-22, -56), (2, -62), (38, -72), (-46, -8), (-22, -4), (2, 2), (38, -10), (-46, 60), (-22, 54), (2, 48))
    notes = "".join(placed(oval(0, 0, 7, 5, DARK), x, y, turn=-20) + trace(f"M{x + 6},{y - 2} v-20", DARK, 2.4) for x, y in heads)
    return slanted(solid(page, PAPER, 4) + clipped(staves + notes, shape(page, WHITE)), -7)


def pianoKeys():
    """Piano keys. The last one is bare wood, and stays pressed down."""
    white = "".join(block(-100 + 40 * key, -56, 38, 130, PAPER, 6) for key in range(4)) + block(60, -46, 38, 134, WOOD, 6)
    grain = trace("M72,-20 q5,30 0,70 M86,0 q-4,30 0,66", outline(WOOD), 2)
    black = "".join(block(x, -58, 22, 76, DARK, 4) for x in (-72, -32, 48))
    return slanted(white + grain + black + block(-112, -84, 222, 34, "#6a3a2c", 8) + rect(-102, -53, 202, 6, RED), 5)


def namelessStop():
    """A tram stop. There is no name on its plate."""
    front = rect(-22, -86, 44, 52, DARK, 11) + rect(-14, -77, 28, 22, GOLD, 4)
    lamps = "".join(oval(x, -45, 4, 4, GOLD) for x in (-11, 11)) + trace("M-15,-27 h30", DARK, 6)
    name = block(-92, 10, 184, 54, PAPER, 8) + trace("M-78,54 h156", GOLD, 5)
    return rod("M0,-20 V100", STEEL, 11) + block(-30, 96, 60, 16, STEEL, 5) + ball(0, -56, 50, GOLD) + front + lamps + name
