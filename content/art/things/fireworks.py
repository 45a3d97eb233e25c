"""The fireworks over the ward at the turn of the year."""
from draw.colour import lit
from draw.svg import circle, glow, placed, trace
from draw.theme import CYAN, GOLD, PINK, WHITE
from .pen import around


def burst(colour):
    bars = around(trace("M0,-60 v-40 M0,-130 v-70", colour, 11) + circle(0, -232, 9, WHITE), 18) + around(
        trace("M0,-90 v-60", lit(lit(colour)), 6), 18, 10
    )
    return glow(0, 0, 340, colour, 0.7) + bars


def sky(width):
    """Fireworks on both sides of the picture. The middle stays free."""
    places = ((240, 250, 0.8, PINK), (510, 690, 0.5, CYAN), (2130, 300, 0.9, GOLD), (1900, 720, 0.55, PINK), (100, 800, 0.5, GOLD))
    return placed("".join(placed(burst(colour), x, y, scale) for x, y, scale, colour in places), 0, 0, width / 2400)
