"""What every club has: shapes of light, which are white because the layouts colour them, and a plain desk."""
from draw.svg import blurred, circle, glow, gradient, meter, placed, shape, trace
from draw.theme import GOLD, GROUND, VIOLET, WHITE
from things.pen import DARK, STEEL, block, solid
from .sprite import furniture, pill, sprite

METER_ROWS = 13


def spot():
    return sprite(128, 128, glow(0, 0, 63, WHITE, 1))


def ring():
    return sprite(192, 192, blurred(circle(0, 0, 84, "none", stroke=WHITE, stroke_width=6), 2))


def beam():
    define, fill = gradient([(0, WHITE, 0.95), (0.35, WHITE, 0.45), (1, WHITE, 0)])
    return sprite(112, 256, define, blurred(shape("M-4,-126 H4 L46,126 H-46Z", fill), 4))


def column():
    return sprite(32, METER_ROWS * 22, *(pill(24, 16, WHITE, y=(row - METER_ROWS // 2) * 22, radius=5) for row in range(METER_ROWS)))


def ripples():
    waves = "".join(f"M{-220 + shift},{y} q27,-16 54,0" + " t54,0" * 6 for y, shift in ((-40, 0), (0, 40), (40, 14)))
    define, stroke = gradient([(0, WHITE, 0), (0.3, WHITE, 1), (0.7, WHITE, 1), (1, WHITE, 0)], 1, 0)
    return sprite(480, 128, define, blurred(trace(waves, stroke, 6), 4))


def deckTop(colour):
    """The top of every booth, with a turntable and its arm at the DJ's right hand."""
    player = block(-200, -116, 120, 20, DARK, 5) + pill(92, 9, "#100d24", -142, -119) + pill(22, 5, GOLD, -142, -122)
    return player + trace("M-90,-116 v-13 l-28,4", STEEL, 4) + block(-240, -98, 480, 22, colour, 8)


def booth(colour, top, *pieces):
    """A booth, 4.8 × 2.1 units of the world large. During a live, the display covers its front, except for a frame."""
    return furniture(500, 270, solid("M-226,-80 H226 L208,122 H-208Z", colour), *pieces, deckTop(top))


def bareBooth():
    return booth("#241d52", "#3a3178", placed(meter(-60, 0, (24, 56, 92, 64, 108, 48, 20), VIOLET, 11, 9, 0.6), 0, 20))


def vinyl(colour, *marks):
    """A record. It is dark, because golden notes must be visible on it."""
    grooves = (
        circle(0, 0, radius, "none", stroke=colour, stroke_width=2.5, opacity=0.55 if number % 3 == 0 else 0.28)
        for number, radius in enumerate(range(104, 240, 13))
    )
    sheen = shape("M0,0 L-70,-236 A246,246 0 0 1 70,-236Z M0,0 L-70,236 A246,246 0 0 0 70,236Z", colour, opacity=0.16)
    return sprite(512, 512, circle(0, 0, 252, "#2b2656"), circle(0, 0, 246, "#100d24"), *marks, *grooves, sheen)


def record():
    return vinyl(VIOLET)


def label():
    bars = meter(-43, 0, (20, 52, 86, 44, 70, 26, 12), "#fff0c8", 9, 5.4)
    return sprite(200, 200, circle(0, 0, 98, GOLD), circle(0, 0, 82, "#c98a1e"), bars, circle(0, 0, 8, GROUND))


def rim():
    return sprite(384, 384, circle(0, 0, 185, "none", stroke=WHITE, stroke_width=7))
