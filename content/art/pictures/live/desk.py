"""What is on the player's side of a live: the lanes, the slots, the display on the DJ's desk, the lights of hits, and
the audience.
"""
from draw.svg import blurred, circle, glow, gradient, group, meter, oval, placed, rect, shape, trace, wash
from draw.theme import PINK, WHITE
from pictures.stage.sprite import pill, sprite

LANE_COLOURS = ("#080614", "#15112e", "#0e0b20", "#15112e", "#0e0b20", "#15112e", "#080614")
STREAK = (250, 330, 290, 384, 340, 270, 310)


def white():
    return sprite(8, 8, rect(-4, -4, 8, 8, WHITE))


def spot():
    return sprite(128, 128, glow(0, 0, 63, WHITE, 1))


def lanes():
    return sprite(448, 16, *(rect(lane * 64 - 224, -8, 64, 16, colour) for lane, colour in enumerate(LANE_COLOURS)))


def laneLine(colour):
    """A line between lanes. It becomes wider towards the far end, to make up for the perspective. Otherwise it would
    vanish or flicker there.
    """
    define, fill = gradient([(0, colour, 0.35), (1, colour, 1)])
    return sprite(64, 256, define, shape("M-22,-128 H22 L3.2,128 H-3.2Z", fill), shape("M-30,-128 H30 L4.4,128 H-4.4Z", fill, opacity=0.4))


def slot():
    return sprite(240, 84, pill(217, 61, "none", stroke=WHITE, stroke_width=5))


def display():
    """The display of the desk. Its lower edge is dark, because the notes come out from there."""
    outline = "M-176,-108 H176 Q200,-108 198,-84 L180,96 Q179,108 168,108 H-168 Q-179,108 -180,96 L-198,-84 Q-200,-108 -176,-108Z"
    define, edge = gradient(["#5a48b8", "#453a94", "#1b1640"])
    signs = (meter(x, -40, (10, 30, 52, 30, 10), "#3a2f7c", 7, 6) for x in (-176, 124))
    return sprite(410, 224, define, shape(outline, "#0d0a20", stroke=edge, stroke_width=4), pill(330, 4, PINK, y=-97, opacity=0.8), *signs)


def bars(count):
    """Bars of the level meter, which stand on the middle of the picture. A hit lets them grow from there."""
    places = [number - (count - 1) / 2 for number in range(count)]
    return sprite(240, 200, *(pill(17, 96 - 16 * abs(place), WHITE, place * 33, -48 + 8 * abs(place)) for place in places))


def flash():
    return sprite(300, 140, blurred(pill(216, 60, WHITE, opacity=0.8) + rect(-130, -60, 260, 120, "none"), 12), pill(216, 60, WHITE))


def shard():
    return sprite(120, 120, shape("M58,-30 H-28 a30,30 0 0 0 0,60 H30 L44,8 L32,-6Z", WHITE))


def chevron():
    return sprite(110, 110, trace("M-34,18 L0,-16 L34,18", WHITE, 20))


def drop():
    return sprite(48, 48, shape("M0,22 C-4,6 -11,-2 -11,-11 a11,11 0 0 1 22,0 C11,-2 4,6 0,22Z", WHITE))


def wave():
    return sprite(256, 96, oval(0, 0, 120, 40, "none", stroke=WHITE, stroke_width=6))


def laneGlow():
    return sprite(32, 128, wash(-16, -64, 32, 128, [(0, WHITE, 0), (0.6, WHITE, 0.3), (1, WHITE, 1)]))


def streak():
    """Bars of the level meter behind a cut-in. They lie on their side and fade out."""
    define, fill = gradient([(0, WHITE, 0.9), (0.6, WHITE, 0.5), (1, WHITE, 0.1)], 1, 0)
    return sprite(380, 190, define, *(rect(-200, row * 27 - 90, length, 17, fill, 8.5) for row, length in enumerate(STREAK)))


HAIR = (
    "",
    "M-40,-20 C-46,-70 46,-70 40,-20 L48,44 H-48Z",
    "M-50,-52 a17,17 0 1 0 34,0 a17,17 0 1 0 -34,0Z M16,-52 a17,17 0 1 0 34,0 a17,17 0 1 0 -34,0Z",
    "M-36,-26 C-36,-66 36,-66 36,-30 L-62,-22Z",
    "M-36,-20 L-42,-52 L-24,-46 L-18,-68 L-2,-52 L12,-70 L20,-48 L40,-56 L35,-20Z",
)


def fan(number):
    """Somebody in the audience from behind, with the right fist at (72, -96). The white edge is tinted in the colour of
    the light.
    """
    otherArm = trace("M-56,72 L-88,8 L-70,-62", "currentColor", 24) if number % 2 else ""
    figure = (
        oval(0, -14, 34, 41, "currentColor")
        + (shape(HAIR[number], "currentColor") if HAIR[number] else "")
        + shape("M-16,16 C-18,44 -70,36 -74,84 L-76,150 H76 L74,84 C70,36 18,44 16,16Z", "currentColor")
        + trace("M56,72 L88,-6 L73,-84", "currentColor", 24)
        + circle(72, -96, 16, "currentColor")
        + otherArm
    )
    lit = group(figure, color=WHITE) + placed(figure, 0, 4.5, color="#120a2c")
    fade = '<mask id="fade">' + wash(-110, -130, 220, 260, [(0.72, WHITE, 1), (1, WHITE, 0)]) + "</mask>"
    return sprite(220, 260, fade, group(lit, mask="url(#fade)"))


def stick(isCore):
    halo = blurred(pill(16, 70, WHITE, opacity=0.7) + rect(-20, -50, 40, 100, "none"), 7)
    return sprite(12, 68, pill(5, 56, WHITE)) if isCore else sprite(48, 110, halo, pill(11, 64, WHITE))
