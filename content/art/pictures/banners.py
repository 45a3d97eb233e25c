"""Banners, backgrounds and logos. They consist of a place or two colours, a name and a sign. Banners that show people
are in posters.py.
"""
from draw.colour import blend, lit, outline, shade
from draw.drawing import drawing, soft
from draw.paths import line
from draw.svg import blurred, circle, glow, oval, placed, rect, shape, trace, wash, words
from draw.theme import CYAN, GOLD, GROUND, PINK, RAISED, RED, SCREEN, VIOLET, WHITE
from places import venueAt, wideView
from things import belongings, club, fireworks, goods, signs
from things.pen import BRASS, DARK, PAPER, STEEL, around, ball, block, caption, gloss, sheetOfPaper, solid


def shaft(colour):
    """The turbine's shaft. Its bearings look like a bed, because the turbine sleeps."""
    bed = (
        solid("M-66,20 H-26 L-14,88 H-78Z", "#6a6f9c", 5) + solid("M30,20 H70 L82,88 H18Z", "#6a6f9c", 5) + block(-90, 78, 184, 18, DARK, 6)
    )
    ends = block(-100, -15, 40, 30, STEEL, 4) + trace("M-94,-6 h26 M-94,5 h26", outline(STEEL), 3)
    wheel = block(52, -62, 40, 124, colour, 7) + trace("".join(f"M54,{y} h34" for y in range(-46, 56, 15)), outline(colour), 4)
    flange = block(-70, -50, 24, 100, colour, 7) + "".join(circle(-59, y, 4.5, outline(colour)) for y in (-36, 36))
    return bed + ends + block(-62, -30, 126, 60, colour, 8) + flange + wheel + gloss("M-36,-19 h-4 M50,-19 h-14", 5)


def partOfTurbine(isShaft, rank):
    """A part of the turbine, with a face. With each `rank`, from 0 to 5, it has less rust and is more awake."""
    colour = blend("#b8603c", "#7fd8e8", rank / 5)
    body = shaft(colour) if isShaft else goods.turbine(colour) + around(gloss("M-22,-66 q4,-12 16,-16", 5), 4, 20)
    flakes = (
        ((-52, 8, 9, 6), (44, -12, 6, 9), (-44, -14, 6, 4), (46, 16, 7, 5))
        if isShaft
        else ((-62, -30, 12, 9), (58, 30, 13, 8), (16, -66, 9, 12), (-22, 64, 12, 8), (-44, -46, 6, 5))
    )
    rust = "".join(oval(*flake, shade("#a8502c"), opacity=0.7) for flake in flakes[: max(0, 5 - rank)])
    eyes = circle(-13, -5, 5, DARK) + circle(13, -5, 5, DARK) if rank >= 4 else trace("M-21,-6 q7,8 14,0 M7,-6 q7,8 14,0", DARK, 3.5)
    mouth = shape("M-13,9 h26 q-2,16 -13,16 q-11,0 -13,-16Z", "#7a2038") if rank == 5 else oval(0, 15, 6, 4 + rank, "#7a2038")
    snores = "".join(caption(56 + index * 13, -58 - index * 15, "z", 18 + index * 5, WHITE) for index in range(3 - rank))
    cheeks = circle(-22, 9, 6, "#ff8a6a", opacity=0.6) + circle(22, 9, 6, "#ff8a6a", opacity=0.6)
    return body + rust + ball(0, 0, 36, BRASS) + cheeks + eyes + mouth + snores


SIGNS = {
    "shell": goods.shell,
    "coin": goods.coin,
    "slippers": club.slippers,
    "boat": signs.paperBoat,
    "parcel": goods.parcel,
    "ballot": lambda: goods.form("選票", RED),
    "megaphone": signs.megaphone,
    "bun": goods.bun,
    "ear": signs.ear,
    "meter": signs.levelMeter,
    "battery": goods.carBattery,
    "fish": signs.fish,
    "stairs": signs.stairs,
    "turbine": goods.turbine,
    "blades": lambda: partOfTurbine(False, 1),
    "shaft": lambda: partOfTurbine(True, 1),
    "record": signs.record,
    "gull": belongings.gull,
    "ring": club.swimRing,
    "blossom": signs.blossom,
    "thread": signs.thread,
    "chip": goods.chip,
    "cap": signs.schoolCap,
    "cup": belongings.coffee,
}


def view(step, width, height):
    """The place with this step (see Venue)."""
    return wideView(venueAt(step), width, height)


def outOfFocus(step, width, height, blur):
    """The same place out of focus. It has a plain background, because a blurred picture becomes pale at its border."""
    return rect(0, 0, width, height, SCREEN) + blurred(view(step, width, height), blur)


def fitted(text, size, room):
    return min(size, int(room / max(1, sum(0.66 if letter.isascii() else 1 for letter in text))))


def heading(x, y, text, size, anchor="start", colour=WHITE):
    edge = words(x, y, text, size, SCREEN, anchor, stroke=SCREEN, stroke_width=size // 6, stroke_linejoin="round")
    return edge + words(x, y, text, size, colour, anchor)


def lettering(x, y, title, note, height, room, anchor="start"):
    size = fitted(title, int(height * 0.28), room)
    return heading(x, y, title, size, anchor) + (
        heading(x, y + height * 0.2, note, fitted(note, int(height * 0.115), room), anchor, GOLD) if note else ""
    )


def shadeFromLeft(width, height, reach=0.7):
    return wash(0, 0, width, height, [(0, GROUND, 0.78), (reach, GROUND, 0.05)], x2=1, y2=0)


def neonTrim(width, height):
    frame = rect(14, 14, width - 28, height - 28, "none", 26, stroke=CYAN, stroke_width=5)
    return blurred(frame, 7) + frame


def fireworksTrim(width, height):
    """Fireworks above the name."""
    bursts = ((0.44, 0.24, 0.4, PINK), (0.6, 0.14, 0.25, CYAN), (0.93, 0.2, 0.36, GOLD))
    return "".join(placed(fireworks.burst(colour), x * width, y * height, scale) for x, y, scale, colour in bursts) + neonTrim(width, height)


def awningTrim(width, height):
    stripes = (shape(f"M{x},-4 h64 v30 q-32,30 -64,0Z", ("#e0627c", PAPER)[x // 64 % 2]) for x in range(0, width, 64))
    return "".join(stripes)


def noticeTrim(width, height):
    plate = rect(0, 0, 26, height, "#2f9a7a") + rect(26, 0, 6, height, WHITE)
    return plate + "".join(rect(56 + index * 34, height - 40, 24, 14, GOLD, 7, opacity=1 if index < 4 else 0.3) for index in range(9))


def routeTrim(width, height):
    stops = [(x, height - 30 - 14 * (x // 130 % 2)) for x in range(50, width - height, 130)]
    return trace(line(stops), CYAN, 6, stroke_dasharray="2 14") + "".join(ball(x, y, 11, GOLD) for x, y in stops)


def noTrim(width, height):
    """For banners that the screen crops and frames by itself."""
    return ""


TRIMS = {"none": noTrim, "neon": neonTrim, "fireworks": fireworksTrim, "awning": awningTrim, "notice": noticeTrim, "route": routeTrim}


def banner(width, height, title, note, step, sign="", trim="neon"):
    """A banner: the name on the left, the sign on the right. `trim`, a name in TRIMS, shows the kind of banner."""
    margin, middle = height * 0.24, (width - height * 0.6, height * 0.53)
    emblem = glow(*middle, height * 0.6, GOLD, 0.6) + placed(SIGNS.get(sign, signs.levelMeter)(), *middle, height / 290, 6)
    name = lettering(margin, height * (0.54 if note else 0.6), title, note, height, width - margin - height * 1.1)
    return drawing(
        width, height, soft(outOfFocus(step, width, height, 2), shadeFromLeft(width, height)), TRIMS[trim](width, height) + emblem + name
    )


def background(step, width, height, dimming=0.0):
    return drawing(width, height, view(step, width, height) + rect(0, 0, width, height, GROUND, opacity=dimming))


def logo(title, sign):
    size = fitted(title, 150, 600)
    halo = words(270, 150 + size * 0.37, title, size, PINK, stroke=PINK, stroke_width=size // 4, stroke_linejoin="round")
    return drawing(
        900, 300, placed(SIGNS.get(sign, signs.levelMeter)(), 130, 150, 1.1, -6) + halo + heading(270, 150 + size * 0.37, title, size)
    )


def tile(sign):
    return drawing(256, 256, wash(0, 0, 256, 256, [VIOLET, RAISED]) + placed(SIGNS[sign](), 128, 128))


def streetSign(letter):
    """The street sign of the ward, which has lost a character. `letter` is shown in its place."""
    plate = block(8, 40, 496, 176, "#2f7a6a", 22) + rect(24, 56, 464, 144, "none", 12, stroke=WHITE, stroke_width=5)
    return drawing(
        512, 256, plate + caption(116, 128, "夜", 108, WHITE) + caption(256, 128, letter, 108, GOLD) + caption(396, 128, "里", 108, WHITE)
    )


def notice(subject, *lines):
    """A notice for the ward's board."""
    return drawing(240, 300, placed(sheetOfPaper(subject, lines, "#2f7a6a"), 120, 150, 1.5) + ball(120, 14, 8, RED))


def boss(isShaft, rank):
    return drawing(768, 768, placed(partOfTurbine(isShaft, rank), 384, 384, 3.4))


def bingoCard(number):
    """The background of a bingo card, a tiled bathroom floor. The game draws the numbers on it."""
    colour = ("#2f9ab8", "#3f78d0")[number % 2]
    joints = trace("".join(f"M{at},20 V880 M20,{at} H880" for at in range(90, 900, 90)), lit(colour), 3, opacity=0.5)
    return drawing(900, 900, block(6, 6, 888, 888, colour, 40) + joints + rect(20, 20, 860, 860, "none", 28, stroke=PAPER, stroke_width=8))


def ribbon(text):
    """A ribbon for the upper left corner of a banner."""
    width = 76 + 34 * len(text)
    band = f"M0,14 H{width} l-18,28 l18,28 H0Z"
    shadow = shape(band, GROUND, opacity=0.5, transform="translate(4,7)")
    edge = trace(f"M0,20 H{width - 10}", WHITE, 3, opacity=0.5)
    return drawing(width + 8, 82, shadow + shape(band, RED) + edge + words(26, 55, text, 34, WHITE))
