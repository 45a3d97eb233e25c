"""How things are drawn: flat shapes with one shadow, outlined in a darker tone of their own colour."""
from unicodedata import east_asian_width

from draw.colour import outline, shade
from draw.svg import clipped, placed, rect, shape, trace, words
from draw.theme import RED, WHITE

PAPER, STEEL, BRASS, WOOD, DARK = "#fff8ea", "#c9cee6", "#f2b84a", "#c08a54", "#2a2444"


def solid(path, colour, depth=6):
    litSide = shape(path, colour, fill_rule="evenodd", transform=f"translate({-depth},{-depth * 0.8:.1f})")
    inside = clipped(litSide, shape(path, WHITE, clip_rule="evenodd"))
    return shape(path, shade(colour), fill_rule="evenodd") + inside + trace(path, outline(colour), 3.5)


def block(x, y, width, height, colour, radius=10):
    corner = f"a{radius},{radius} 0 0,1"
    path = f"M{x + radius},{y} h{width - 2 * radius} {corner} {radius},{radius} v{height - 2 * radius} {corner} {-radius},{radius} h{2 * radius - width} {corner} {-radius},{-radius} v{2 * radius - height} {corner} {radius},{-radius}Z"
    return solid(path, colour, min(6, width / 6, height / 6))


def roundPath(x, y, rx, ry=None):
    ry = ry or rx
    return f"M{x - rx},{y} a{rx},{ry} 0 1,0 {2 * rx},0 a{rx},{ry} 0 1,0 {-2 * rx},0Z"


def ball(x, y, radius, colour, ry=None):
    return solid(roundPath(x, y, radius, ry), colour, min(7, radius / 4))


def hoop(x, y, outer, inner, colour):
    return solid(roundPath(x, y, outer) + roundPath(x, y, inner), colour)


def rod(path, colour, width):
    return trace(path, outline(colour), width + 6) + trace(path, colour, width)


def gloss(path, width=6):
    return trace(path, WHITE, width, opacity=0.7)


def caption(x, y, text, size, colour=DARK):
    """A text that is centred on (x, y). On a slanted plane, the renderer finds the start of a text correctly, but not
    its middle.
    """
    y = round(y + size * 0.37)
    if all(east_asian_width(letter) in "WF" for letter in text):  # these characters are as wide as they are high
        return words(round(x - len(text) * size / 2, 1), y, text, size, colour)
    return words(x, y, text, size, colour, "middle")


def around(piece, count, start=0):
    return "".join(placed(piece, 0, 0, turn=start + index * 360 / count) for index in range(count))


def slanted(thing, degrees):
    return placed(thing, 0, 0, turn=degrees)


def sheetOfPaper(heading, lines, colour=RED, paper=PAPER):
    """A note with a coloured heading and a few lines of text."""
    out = (
        block(-72, -94, 144, 188, paper, 7)
        + rect(-70, -92, 140, 44, colour, 6)
        + caption(0, -70, heading, min(30, 124 // len(heading)), WHITE)
    )
    for index, text in enumerate(lines):
        out += caption(0, -22 + index * 108 // len(lines), text, min(28, 126 // len(text)), "#4a3a5c")
    return out
