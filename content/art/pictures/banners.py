"""Banners, backgrounds and logos: a place or two colours, a name, and a sign or a few small figures."""
from draw.colour import blend, lit
from draw.drawing import Layer, Light, drawing, soft
from draw.svg import blurred, circle, glow, oval, placed, rect, trace, wash, words
from draw.theme import GOLD, GROUND, PINK, RAISED, RED, SCREEN, VIOLET, WHITE
from people import HABITS, nameOf
from places import venues
from things import belongings, club, goods, signs
from things.pen import BRASS, DARK, PAPER, ball, block, caption, sheetOfPaper
from .figures import byHead, smallFigure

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
    "record": signs.record,
    "gull": belongings.gull,
    "ring": club.swimRing,
    "blossom": signs.blossom,
    "thread": signs.thread,
    "chip": goods.chip,
}


def view(step, width, height):
    """Of the place at this step of the stairs."""
    return venues.wideView(venues.BY_STEP.get(step, venues.stairs), width, height)


def outOfFocus(step, width, height, blur):
    """Over a plain ground, for a blurred picture grows pale at its border."""
    return rect(0, 0, width, height, SCREEN) + blurred(view(step, width, height), blur)


def fitted(text, size, room):
    return min(size, int(room / max(1, sum(0.66 if letter.isascii() else 1 for letter in text))))


def heading(x, y, text, size, anchor="start"):
    edge = words(x, y, text, size, SCREEN, anchor, stroke=SCREEN, stroke_width=size // 6, stroke_linejoin="round")
    return edge + words(x, y, text, size, WHITE, anchor)


def banner(width, height, title, note, step, sign="", characters=()):
    """The name on the left; on the right the people, or else the sign."""
    shading = wash(0, 0, width, height, [(0, GROUND, 0.8), (0.7, GROUND, 0.1)], x2=1, y2=0)
    margin, scale = height * 0.16, height / 760
    people = [smallFigure(nameOf(character), HABITS[nameOf(character)].standing, "joy") for character in characters[:3]]
    figures = "".join(byHead(figure, width - height * (0.3 + 0.33 * i), height * 0.42, scale) for i, figure in enumerate(people))
    room = width - margin - (height * (0.32 + 0.33 * len(people)) if people else height)

    lettering = heading(margin, height * (0.56 if note else 0.62), title, fitted(title, int(height * 0.28), room))
    lettering += words(margin, height * 0.78, note, fitted(note, int(height * 0.115), room), GOLD)
    if not people:
        middle = width - height / 2, height / 2
        lettering += glow(*middle, height * 0.6, GOLD, 0.6) + placed(SIGNS.get(sign, signs.levelMeter)(), *middle, height / 270, 6)
    return drawing(
        width, height, soft(outOfFocus(step, width, height, 4), shading), figures and Layer(figures, Light(size=scale)), lettering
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
    """As it would read with this character in its gap."""
    plate = block(8, 40, 496, 176, "#2f7a6a", 22) + rect(24, 56, 464, 144, "none", 12, stroke=WHITE, stroke_width=5)
    return drawing(
        512, 256, plate + caption(116, 128, "夜", 108, WHITE) + caption(256, 128, letter, 108, GOLD) + caption(396, 128, "里", 108, WHITE)
    )


def notice(heading, *lines):
    """On the ward's board."""
    return drawing(384, 480, placed(sheetOfPaper(heading, lines, "#2f7a6a"), 192, 240, 2.4) + ball(192, 20, 12, RED))


def boss(isShaft, rank):
    """A part of turbine 3, asleep under its rust. The better the rank, the less rust is left."""
    colour = blend("#b8603c", "#7fd8e8", rank / 5)
    body = (
        block(-90, -26, 180, 52, colour, 14) + block(-66, -52, 26, 104, colour) + block(40, -52, 26, 104, colour)
        if isShaft
        else goods.turbine(colour)
    )
    eyes = circle(-13, -5, 5, DARK) + circle(13, -5, 5, DARK) if rank >= 4 else trace("M-21,-6 q7,8 14,0 M7,-6 q7,8 14,0", DARK, 3.5)
    snores = "".join(caption(56 + i * 13, -58 - i * 15, "z", 18 + i * 5, WHITE) for i in range(3 - rank))
    return drawing(768, 768, placed(body + ball(0, 0, 36, BRASS) + eyes + oval(0, 15, 6, 4 + rank, "#7a2038") + snores, 384, 384, 3.4))


def bingoCard(number):
    """A tiled bathroom floor; the numbers are laid over it."""
    colour = ("#2f9ab8", "#3f78d0")[number % 2]
    joints = trace("".join(f"M{at},20 V880 M20,{at} H880" for at in range(90, 900, 90)), lit(colour), 3, opacity=0.5)
    return drawing(900, 900, block(6, 6, 888, 888, colour, 40) + joints + rect(20, 20, 860, 860, "none", 28, stroke=PAPER, stroke_width=8))
