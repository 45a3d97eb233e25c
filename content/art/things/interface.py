"""Parts of the interface, as tips show them."""
from draw.svg import circle, placed, shape, trace
from draw.theme import CYAN, GOLD, LINE, ORANGE, PINK, RAISED, TEXT, VIOLET, WHITE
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


def attribute(number):
    """The sign that cards bear, from 1 on."""
    sun = "M16,24 a8,8 0 1,0 16,0 a8,8 0 1,0 -16,0 M24,5 V10 M24,38 V43 M5,24 H10 M38,24 H43 M10.6,10.6 L14,14 M34,34 L37.4,37.4 M37.4,10.6 L34,14 M14,34 L10.6,37.4"
    star = "M24,7 L29.5,18.5 L42,20 L32.7,28.7 L35.2,41 L24,34.8 L12.8,41 L15.3,28.7 L6,20 L18.5,18.5Z"
    heart = "M24,39 C6,27 6,12 15,11 C20,11 23,14 24,17 C25,14 28,11 33,11 C42,12 42,27 24,39Z"
    note = "M19,36 V12 L38,8 V32"
    line, colour = ((sun, ORANGE), (star, GOLD), (heart, PINK), (note, CYAN))[number - 1]
    sign = trace(line, colour, 4.5) + (shape("M19,36 a6,5 0 1,1 -1,-3Z M38,32 a6,5 0 1,1 -1,-3Z", colour) if line is note else "")
    return circle(0, 0, 88, RAISED, stroke=colour, stroke_width=8) + placed(sign, -60, -60, 2.5)
