"""How each band writes the titles of its songs. A title is one line of characters, which runs to the right or
downwards.
"""
from draw.colour import outline, shade
from draw.svg import circle, group, rect, words
from draw.theme import GOLD, PINK, RED, WHITE
from things.pen import PAPER

NARROW = "・"


class Line:
    """The positions of the characters. The first and the last one touch the ends of the line."""

    def __init__(self, text, x, y, size, isUpright=False, gap=0.08):
        self.size, self.isUpright = size, isUpright
        widths = [size * (0.6 if character in NARROW else 1) for character in text]
        self.long = sum(widths) + size * gap * (len(text) - 1)
        self.x, self.y = (x, y) if isUpright else (x - self.long / 2, y)
        self.places, at = [], 0
        for character, width in zip(text, widths):
            middle = at + width / 2
            self.places.append((character, *((x, y + middle) if isUpright else (self.x + middle, y))))
            at += width + size * gap

    def letters(self, colour, sway=0, scale=1, **more):
        """The characters, placed on the line, or with `sway` alternately on both sides of it."""
        size, out = round(self.size * scale), ""
        for index, (character, x, y) in enumerate(self.places):
            aside = sway * (-1) ** index
            x, y = (x + aside, y) if self.isUpright else (x, y + aside)
            out += words(round(x), round(y + size * 0.37), character, size, colour, "middle", **more)
        return out

    def plate(self, colour, rim, radius=0, **more):
        """A box around the whole line."""
        half = self.size / 2 + rim
        x, y = (self.x - half, self.y - rim) if self.isUpright else (self.x - rim, self.y - half)
        width, height = (2 * half, self.long + 2 * rim) if self.isUpright else (self.long + 2 * rim, 2 * half)
        return rect(x, y, width, height, colour, radius, **more)

    def around(self, svg, turn):
        middle = (self.x, self.y + self.long / 2) if self.isUpright else (self.x + self.long / 2, self.y)
        return group(svg, transform=f"rotate({turn} {middle[0]:.0f} {middle[1]:.0f})")


def edged(line, colour, edge, width=22, **more):
    return line.letters(edge, stroke=edge, stroke_width=width, stroke_linejoin="round", **more) + line.letters(colour, **more)


def neon(line, dark):
    tube = line.letters("none", stroke=PINK, stroke_width=26, stroke_linejoin="round", opacity=0.5)
    return tube + edged(line, WHITE, "#ff2f96", 12)


def misty(line, dark):
    """The writing disappears into the fog."""
    veils = "".join(line.letters(WHITE, opacity=opacity, transform=f"translate({shift},0)") for shift, opacity in ((26, 0.16), (13, 0.3)))
    return edged(line, "#e8f6ff", dark, 10) + veils


def taped(line, dark):
    return line.around(line.plate(RED, 26) + line.plate("none", 12, stroke=WHITE, stroke_width=5) + line.letters(WHITE), -4)


def baked(line, dark):
    """Each character is on a biscuit of its own."""
    discs = "".join(
        circle(x, y, line.size * 0.53, PAPER, stroke=GOLD, stroke_width=8)
        for character, x, y in line.places
        if character not in NARROW
    )
    return discs + line.letters("#7a1f3c", scale=0.78)


def floating(line, dark):
    return edged(line, WHITE, shade("#147f8c", 1.5), 26, sway=line.size * 0.07)


def labelled(line, dark):
    """Like the name on the cap of a child who has just started school."""
    return line.plate("#ffd83f", 30, 34, stroke=outline("#ffd83f"), stroke_width=9) + line.letters("#14503c")


def onPlate(line, dark):
    """Like the sign of a street."""
    return line.plate("#2450a8", 26, 12) + line.plate("none", 14, 6, stroke=WHITE, stroke_width=5) + line.letters(WHITE)


STYLES = {1: neon, 2: misty, 3: taped, 4: baked, 5: floating, 6: labelled, 7: onPlate}
