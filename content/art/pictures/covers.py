"""Song covers: one sign and three colours, legible at 90."""
import random

from draw.colour import shade
from draw.drawing import drawing
from draw.svg import circle, city, glow, placed, rect, shape, trace, wash, words
from draw.theme import CYAN, DIM, GOLD, LINE, ORANGE, RED, SCREEN, SOFT, VIOLET, WHITE
from things import belongings, signs, songs
from things.goods import cassette
from things.pen import PAPER, around, caption, slanted, solid


def rays(colour):
    return placed(around(shape("M0,0 L-110,-800 H110Z", colour, opacity=0.16), 12), 500, 450)


def rings(colour):
    return "".join(
        circle(500, 450, radius, "none", stroke=colour, stroke_width=26, opacity=round(0.34 - radius / 2800, 2))
        for radius in range(330, 800, 90)
    )


def rain(colour):
    drops = (
        trace(f"M{index * 90},-40 l-160,1100", colour, 11, stroke_dasharray="110 120", stroke_dashoffset=index * 87, opacity=0.45)
        for index in range(14)
    )
    return "".join(drops)


def skyline(colour):
    sun = circle(500, 430, 380, GOLD, opacity=0.9) + "".join(
        rect(0, 420 + index * 56, 1000, 8 + index * 6, "#a83cb8") for index in range(7)
    )
    return sun + city(-20, 1000, 900, (110, 300), (70, 130), "#2a1460", (colour, CYAN), 0.3, 3, (14, 20), (30, 42))


def night(colour):
    chance = random.Random(7)
    stars = "".join(circle(chance.uniform(0, 1000), chance.uniform(0, 800), chance.uniform(3, 8), colour, opacity=0.7) for _ in range(50))
    return stars + glow(500, 450, 560, colour, 0.7) + circle(500, 450, 350, colour, opacity=0.3)


def swell(colour):
    waves = (
        shape(f"M{-index * 70},{y}" + " q62,-50 125,0 t125,0" * 6 + " V1000 H-300Z", "#083a54", opacity=0.35)
        for index, y in enumerate((620, 700, 780))
    )
    return circle(790, 190, 96, colour) + "".join(waves)


def breaker():
    sea = solid("M-170,66" + " q21,-18 42,0 t42,0" * 4 + " V190 H-170Z", "#1f8ab8")
    return placed(signs.wave("#2fb8d8"), 0, 0, 1.2) + sea + trace("M-170,66" + " q21,-18 42,0 t42,0" * 4, WHITE, 4)


# Song id: the sign, the pattern behind it, and the colours of the ground's corners and of the pattern.
COVERS = {
    1: (signs.megaphone, rings, "#3fc8b0", "#14507a", PAPER),
    110001: (lambda: slanted(cassette("#ff5fa8", "末班車"), -8), skyline, "#ff4fa8", "#5a2fc8", GOLD),
    110003: (songs.ringingTelephone, rings, "#59d8ff", "#2a1a78", WHITE),
    120001: (signs.umbrella, rain, CYAN, "#1b3f9a", WHITE),
    130001: (lambda: signs.bolt("#fff3c0"), rays, RED, "#2a1438", WHITE),
    140001: (signs.record, night, ORANGE, "#7a1f5c", "#ffe7b8"),
    140002: (songs.croissant, rays, "#ff8ad6", "#8a2a4a", "#ffe7b8"),
    150001: (breaker, swell, "#b8f5c8", "#0e7a7a", "#fffbe0"),
    150002: (signs.whistle, swell, "#ff9a6a", "#147f8c", PAPER),
    160001: (signs.schoolCap, rays, "#7fe06a", "#14584a", PAPER),
    170001: (signs.blossom, night, "#5a3ca8", "#1c1040", "#ffc8e0"),
    170003: (signs.stairs, rings, GOLD, "#b8386a", PAPER),
    220001: (songs.tramInFog, night, "#7fa8c8", "#232a5c", "#dff4ff"),
    370001: (signs.paperBoat, swell, "#ffd08a", "#2f7ab8", "#fff6d8"),
    460001: (songs.tornPage, rays, "#ffe04f", "#3a6a2c", PAPER),
    570001: (songs.pianoKeys, rain, "#d8b080", "#4a2c2a", PAPER),
}


def compose(sign, pattern, first, last, accent, title):
    ground = wash(0, 0, 1000, 1000, [first, last], x2=0.6) + pattern(accent)
    foot = wash(0, 740, 1000, 260, [(0, shade(last, 2), 0), (1, shade(last, 2), 0.9)])
    lettering = words(500, 924, title, min(96, 820 // max(1, len(title))), WHITE, "middle", letter_spacing=8)
    return drawing(1000, 1000, ground + placed(sign(), 500, 450, 3.1) + foot + lettering)


def cover(songId, title, unit, first, second):
    """A song without a cover of its own gets the sign and the lights of its unit."""
    ofUnit = (signs.UNIT_SIGNS.get(unit, belongings.musicNote), rings, shade(second), shade(first, 2.4), WHITE)
    return compose(*COVERS.get(songId, ofUnit), title)


def hidden():
    return compose(lambda: signs.record(VIOLET) + caption(0, 0, "?", 52, WHITE), rings, LINE, SCREEN, VIOLET, "還在水裡")


def expired():
    return compose(lambda: signs.paperBoat(SOFT), swell, LINE, SCREEN, DIM, "已經漂走了")
