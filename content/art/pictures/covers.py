"""Song covers: one sign and three colours. They must be recognizable when they are only 90 pixels wide."""
import random

from draw.colour import blend, lit, shade
from draw.drawing import drawing
from draw.svg import circle, city, glitter, glow, group, oval, placed, rect, shape, trace, wash
from draw.theme import CYAN, DIM, GOLD, LINE, ORANGE, RED, SCREEN, SOFT, VIOLET, WHITE
from things import belongings, signs, songs
from things.goods import cassette
from things.pen import PAPER, around, block, caption, roundPath, slanted, solid
from .lettering import STYLES, Line, misty, onPlate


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


def waves():
    return "".join(
        shape(f"M{-index * 70},{y}" + " q62,-50 125,0 t125,0" * 6 + " V1000 H-300Z", "#083a54", opacity=0.35)
        for index, y in enumerate((620, 700, 780))
    )


def poolside(colour):
    """Somebody has run along the pool, and jumped in."""
    joints = trace("".join(f"M0,{at + 30} H1000 M{at},0 V760 " for at in range(100, 1000, 200)), colour, 9)
    toes = "".join(circle(x, y, size, colour) for x, y, size in ((42, -15, 10), (47, 0, 7), (44, 11, 6), (38, 20, 6)))
    foot = oval(-30, 0, 19, 15, colour) + oval(8, 0, 27, 20, colour) + toes
    steps = placed(foot, 80, 716, 1.2, -4) + placed(foot, 250, 640, 1.2, -4) + placed(foot, 420, 716, 1.2, -4)
    drops = "".join(circle(x, y, size, WHITE) for x, y, size in ((690, 640, 15), (765, 560, 20), (925, 545, 17), (968, 655, 13)))
    crown = "Q690,760 700,690 Q750,730 770,640 Q820,720 850,590 Q880,720 920,630 Q930,730 985,690 Q980,760 1010,800"
    splash = shape(f"M650,800 {crown} V840 H650Z", WHITE)
    water = shape("M-30,800" + " q42,-44 84,0 t84,0" * 7 + " V1030 H-30Z", "#12a3a8", stroke=WHITE, stroke_width=12)
    return group(joints, opacity=0.3) + group(steps, opacity=0.75) + drops + splash + water


def swell(colour):
    return circle(790, 190, 96, colour) + waves()


def evening(colour):
    """The sun is on the left, because the title is on the right."""
    return circle(150, 170, 96, colour) + waves()


def sunrise(colour):
    rays = placed(around(shape("M0,0 L-60,-1100 H60Z", colour, opacity=0.22), 14, 8), 730, 560)
    sun = glow(730, 560, 560, "#ffb45a", 0.9) + circle(730, 560, 170, "#ffe08a")
    return rays + sun + waves() + glitter(730, 880, "#ffe08a", (280, 190, 110))


def lakeside(colour):
    """The record has risen above the ward like a moon, and is reflected in the lake."""
    houses = city(-20, 1000, 780, (40, 170), (70, 130), "#2a0f3a", (colour, GOLD), 0.4, 9, (14, 18), (30, 40))
    lake = rect(0, 780, 1000, 220, "#3a1248") + glitter(690, 800, ORANGE, (420, 300, 360, 220, 260, 130))
    return night(colour) + houses + lake


def wetTown(colour):
    houses = city(-20, 1000, 900, (60, 260), (80, 140), "#10246a", (GOLD, CYAN), 0.3, 5, (14, 20), (32, 44))
    waves = "".join(
        trace(f"M{420 - radius},206 A{radius},{radius} 0 0,1 {420 + radius},206", colour, 14, opacity=round(0.8 - radius / 460, 2))
        for radius in (100, 190, 280)
    )
    return waves + houses + rain(colour)


def thrown(colour):
    """Everybody has thrown their cap into the air."""
    caps = ((150, 330, 1.05, -28), (850, 350, 1.15, 24), (130, 800, 1.25, 18), (900, 880, 0.95, -20), (500, 300, 0.72, 8))
    return rays(colour) + "".join(placed(signs.schoolCap(), *place) for place in caps)


def overRoofs(colour):
    """Sound that spreads over the roofs, so that everybody hears it."""
    roofs = "".join(
        shape(f"M{x},1010 V{y} l{wide / 2},-64 l{wide / 2},64 V1010Z", "#0f3550") + rect(x + wide / 2 - 16, y + 34, 32, 44, GOLD, 3)
        for x, y, wide in ((250, 880, 190), (430, 830, 230), (650, 900, 170), (800, 850, 240))
    )
    return rings(colour) + roofs


def falling(colour):
    chance = random.Random(4)
    petals = "".join(
        placed(
            signs.petal(), chance.uniform(30, 970), chance.uniform(30, 970), chance.uniform(0.5, 1.2), chance.uniform(0, 360), opacity=0.8
        )
        for _ in range(16)
    )
    return night(colour) + petals


def scraps(colour):
    """The scraps of the torn page, with the last bars."""
    pieces = ((300, 130, 1.5, 20), (180, 640, 1.2, -30), (330, 860, 1.9, 12), (560, 930, 1.3, -16), (880, 900, 1.7, 34))
    scrap = solid("M-30,-24 L22,-30 L34,6 L10,28 L-26,20Z", colour, 3) + trace("M-18,-8 h36 M-18,2 h36 M-18,12 h26", shade(colour, 2), 2)
    return rays(colour) + "".join(placed(scrap, *place) for place in pieces)


def rising(colour):
    """Rain, and the first water in the street."""
    return rain(colour) + waves()


def breaker():
    crests = "M-170,52" + " q21,-18 42,0 t42,0" * 5
    shine = trace(
        "M-104,84 q12,-8 24,0 t24,0 M14,100 q12,-8 24,0 t24,0 t24,0 M-70,122 q12,-8 24,0 t24,0 t24,0 M92,74 q12,-8 24,0", "#6fd0ee", 4
    )
    return placed(signs.wave("#2fb8d8"), 0, 0, 1.2) + solid(f"{crests} V190 H-170Z", "#1f8ab8") + trace(crests, WHITE, 4) + shine


def staircase(colour):
    """A hundred steps, which lead up as far as one can see."""
    steps, x, y, size = "", 1000, 1010, 200
    for index in range(24):
        tone, high = blend("#6a3ac0", "#ff9a6a", index / 16), size * 0.62
        steps = rect(x - 1100, y - high, 1100, 1100, shade(tone)) + rect(x - 1100, y - high, 1100, high * 0.3, lit(tone)) + steps
        x, y, size = x - size * 0.72, y - high, size * 0.88
    return glow(770, 210, 460, GOLD, 0.9) + circle(770, 210, 104, "#fff3c8") + steps


def climber():
    """A cat, which rests on the third step."""
    return placed(belongings.cat("#ffb45a"), 53, 42, 0.48)


def rearWindow(colour):
    """The tram line as seen from the last row. There are fewer lamps on the right, because the title begins there."""
    ground = rect(0, 560, 1000, 450, "#15123c")
    rails = trace("M606,560 L580,1010 M618,560 L960,1010", colour, 12, opacity=0.55)
    lamps = ""
    for side, sizes in ((-1, (0.1, 0.17, 0.29, 0.5, 0.9)), (1, (0.1, 0.17, 0.29))):
        for size in sizes:
            x, top, arm = 612 + side * 560 * size, 560 - 520 * size, side * 80 * size
            post = trace(f"M{x:.0f},{560 + 330 * size:.0f} V{top:.0f} h{-arm:.0f}", "#15123c", 26 * size)
            lamps += post + glow(x - arm, top, 210 * size, colour, 0.9) + circle(x - arm, top, 32 * size, colour)
    return glow(612, 540, 420, "#dff4ff", 0.75) + ground + rails + lamps


def storm(colour):
    """Clouds like drums, which are struck from above."""
    clouds = ((140, 120, 330, 190, 0.5), (860, 90, 380, 200, 0.42), (500, 30, 420, 190, 0.62), (520, 190, 260, 110, 0.3))
    sky = "".join(oval(x, y, wide, high, blend("#3a1440", RED, share)) for x, y, wide, high, share in clouds)
    forks = trace("M210,240 l60,150 l-70,30 l90,190 M800,240 l-40,120 l70,50 l-90,210 l50,20 l-40,120", colour, 9, opacity=0.75)
    return glow(500, 520, 620, "#ff5f6c", 0.9) + forks + sky + rain(colour)


def struckDrum():
    lacing = trace("M-70,62 L-46,104 L-23,68 L0,106 L23,68 L46,104 L70,62", "#ffd8c0", 5) + trace("M-73,100 Q0,116 73,100", "#ffd8c0", 7)
    drum = block(-74, 46, 148, 62, RED, 12) + lacing + solid(roundPath(0, 46, 76, 20), PAPER)
    sparks = trace("M-62,14 l-26,-18 M62,14 l26,-18 M-88,44 h-26 M88,44 h26", "#fff3c0", 6)
    return drum + sparks + placed(signs.bolt("#fff3c0"), 6, -38, 0.96)


def downwards(text, x, top, room, largest):
    return Line(text, x, top, min(largest, room // len(text)), True)


def across(text, y, room, largest):
    return Line(text, 500, y, min(largest, room // len(text)))


def fromBelow(text):
    size = min(132, 820 // len(text))
    return Line(text, 130, 950 - 1.08 * len(text) * size, size, True)


# For each layout: the position and the size of the sign, and where the title goes: below the sign, beside it, above it,
# or upwards from the opposite corner.
LAYOUTS = {
    "below": (500, 420, 3.1, lambda text: across(text, 896, 780, 100)),
    "beside": (420, 500, 3.5, lambda text: downwards(text, 872, 110, 760, 124)),
    "above": (500, 640, 3.7, lambda text: across(text, 150, 800, 118)),
    "corner": (690, 330, 4.3, fromBelow),
}

# For each song id: the layout, the sign, the pattern behind it, the two colours of the background, and the colour of
# the pattern.
COVERS = {
    1: ("corner", signs.megaphone, overRoofs, "#3fc8b0", "#14507a", PAPER),
    110001: ("below", lambda: slanted(cassette("#ff5fa8", "末班車"), -8), skyline, "#ff4fa8", "#5a2fc8", GOLD),
    110003: ("above", songs.ringingTelephone, rings, "#59d8ff", "#2a1a78", WHITE),
    120001: ("beside", signs.umbrella, wetTown, CYAN, "#1b3f9a", WHITE),
    120003: ("beside", songs.namelessStop, rearWindow, "#8a7bff", "#241a68", "#ffe08a"),
    130001: ("below", struckDrum, storm, "#7a1f4a", "#2a1438", "#ffd8c0"),
    140001: ("corner", signs.record, lakeside, ORANGE, "#7a1f5c", "#ffe7b8"),
    140002: ("above", songs.freshCroissant, rays, "#ff8ad6", "#8a2a4a", "#ffe7b8"),
    150001: ("beside", breaker, evening, "#b8f5c8", "#0e7a7a", "#fffbe0"),
    150002: ("below", signs.whistle, poolside, "#ffd08a", "#ff8560", PAPER),
    160001: ("above", signs.schoolCap, thrown, "#7fe06a", "#14584a", PAPER),
    170001: ("beside", signs.blossom, falling, "#5a3ca8", "#1c1040", "#ffc8e0"),
    170003: ("below", climber, staircase, "#ff8a8a", "#4a2a8a", PAPER),
    220001: ("below", songs.tramInFog, night, "#7fa8c8", "#232a5c", "#dff4ff"),
    370001: ("above", signs.paperBoat, sunrise, "#ff9a8a", "#3a4aa8", "#fff6d8"),
    460001: ("corner", songs.tornPage, scraps, "#ffe04f", "#3a6a2c", PAPER),
    570001: ("beside", songs.pianoKeys, rising, "#d8b080", "#4a2c2a", PAPER),
}


def compose(layout, sign, pattern, first, last, accent, title, style=onPlate):
    x, y, scale, lineOf = LAYOUTS[layout]
    ground = wash(0, 0, 1000, 1000, [first, last], x2=0.6) + pattern(accent)
    return drawing(1000, 1000, ground + placed(sign(), x, y, scale) + style(lineOf(title), shade(last, 2)))


def cover(songId, title, unit, first, second):
    """The cover of a song. A song without an entry in COVERS gets the sign and the lights of its unit."""
    ofUnit = ("below", signs.UNIT_SIGNS.get(unit, belongings.musicNote), rings, shade(second), shade(first, 2.4), WHITE)
    return compose(*COVERS.get(songId, ofUnit), title, STYLES.get(unit, onPlate))


def hidden():
    return compose("below", lambda: signs.record(VIOLET) + caption(0, 0, "?", 52, WHITE), rings, LINE, SCREEN, VIOLET, "還在水裡", misty)


def expired():
    return compose("below", lambda: signs.paperBoat(SOFT), swell, LINE, SCREEN, DIM, "已經漂走了", misty)
