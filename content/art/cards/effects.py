"""What surrounds the person on a card: light, weather, things in the air, and an audience."""
import math
import random

from draw.colour import crease
from draw.drawing import Light, soft
from draw.ink import Ink
from draw.paths import lerp, ribbon
from draw.space import Camera
from draw.svg import blurred, circle, oval, placed, rect, shape, trace
from draw.theme import CYAN
from figure.hand import Hand
from .card import HIGH, WIDE

SILHOUETTE = "#150d33"


def veil(colour, opacity):
    return rect(0, 0, WIDE, HIGH, colour, opacity=opacity)


def rings(x, y, radii, colour, width=10, flat=1.0):
    """Concentric rings that stand for a spreading sound."""
    return "".join(
        oval(x, y, radius, radius * flat, "none", stroke=colour, stroke_width=width, opacity=round(0.75 - 0.6 * index / len(radii), 2))
        for index, radius in enumerate(radii)
    )


def scattered(thing, *places):
    """Draws the thing at each of these places, given as (x, y, scale, turn)."""
    return "".join(placed(thing, *place) for place in places)


def near(thing, *places):
    """Like scattered(), but so close to the camera that everything is out of focus."""
    return blurred(scattered(thing, *places), 7)


def bokeh(count, colours, seed=1, radii=(12, 60), box=(0, 0, WIDE, HIGH), opacity=(0.10, 0.35)):
    chance = random.Random(seed)
    return "".join(
        circle(
            chance.uniform(*box[::2]),
            chance.uniform(*box[1::2]),
            chance.uniform(*radii),
            chance.choice(colours),
            opacity=round(chance.uniform(*opacity), 2),
        )
        for _ in range(count)
    )


def flurry(marks, things, count, sizes, seed=2):
    """Scatters things in the air, but keeps the face and the hands free."""
    chance, svg = random.Random(seed), ""
    spots = ((marks.head, 270), (marks.hand(1), 110), (marks.hand(-1), 110))
    for index in range(count):
        x, y = chance.uniform(0, WIDE), (index + chance.random()) * HIGH / count
        size, turn = chance.uniform(*sizes), chance.uniform(-50, 50)
        if all(math.dist((x, y), spot) > room * marks.scale + 90 * size for spot, room in spots):
            svg += placed(things[index % len(things)], x, y, size, turn)
    return svg


def confetti(marks, colours, count=60):
    return flurry(marks, [shape("M-11,-6 L9,-8 L11,5 L-9,7Z", colour) for colour in colours], count, (0.6, 1.7))


def rain(seed, count, width):
    chance = random.Random(seed)
    drops = "".join(f"M{chance.uniform(0, 1400):.0f},{chance.uniform(-100, HIGH):.0f} l{-5 * width},{30 * width}" for _ in range(count))
    return trace(drops, "#cfe0ff", width, opacity=0.4)


def steam(x, y, scale=1.0):
    return blurred(placed(trace("M0,0 q-70,-70 0,-150 q70,-70 0,-150", "#fff8ee", 44, opacity=0.45), x, y, scale), 12)


def spray(x, y, reach, seed=5):
    chance = random.Random(seed)
    drop = shape("M0,-26 C14,2 14,16 0,16 C-14,16 -14,2 0,-26Z", "#d8faff", opacity=0.85)
    drops = (
        placed(placed(drop, 0, -reach * chance.uniform(0.35, 1), chance.uniform(0.4, 1.3), 180), x, y, turn=chance.uniform(-80, 80))
        for _ in range(34)
    )
    return "".join(drops)


def raisedHand(x, y, scale, turn, gesture, side):
    """The raised arm of somebody in the crowd, seen from behind."""
    ink = Ink()
    ink.fill(ribbon([(0, 420), (6, 200), (0, -10)], lambda along: lerp(52, 26, along), tip=False), SILHOUETTE)
    skin = dict(base=SILHOUETTE, shade=SILHOUETTE, line=crease(SILHOUETTE))
    Hand((0, 0, 0), (0, -1, 0), (0, -0.15, -1), side, Camera(), 1.3, gesture).draw(ink, skin)
    return placed(str(ink), x, y, scale, turn)


def crowd(first, second, seed):
    chance = random.Random(seed)
    hands = (
        raisedHand(
            x + chance.uniform(-40, 40),
            y,
            chance.uniform(1.1, 1.5),
            (640 - x) / 40,
            chance.choice(("fist", "open", "peace", "rock")),
            1 if x < 640 else -1,
        )
        for x, y in ((70, 1580), (1210, 1560), (250, 1790), (1040, 1800))
    )
    return soft(*hands, light=Light(first, 90, second, strength=0.9, dark=0))


def yourShoulder(side, colour):
    """The player from behind, with a battery on the back. `side` is -1 at the left of the picture, 1 at its right."""
    body = shape(
        "M-150,-330 C-170,-560 170,-560 160,-330 C156,-230 110,-180 90,-150 L100,-90 C260,-60 380,-10 420,300 V600 H-420 V300 C-380,-10 -260,-60 -100,-90 L-90,-150 C-120,-190 -146,-240 -150,-330Z",
        SILHOUETTE,
    )
    cap = shape(f"M{-side * 120},-430 q{-side * 130},0 {-side * 190},60 L{-side * 130},-360Z", SILHOUETTE)
    cells = rect(-210, 20, 420, 600, "#241a52", 40) + "".join(
        rect(-160, 70 + index * 76, 320, 48, CYAN, 24, opacity=0.8) for index in range(6)
    )
    return soft(
        blurred(placed(body + cap + cells, 640 + side * 560, 1450, 1.05, -side * 5), 7),
        light=Light(colour, 90 + side * 50, CYAN, dark=0, size=1.6),
    )
