"""Things that players collect and spend."""
from draw.colour import blend, lit, outline, shade
from draw.svg import circle, clipped, oval, placed, rect, shape, trace
from draw.theme import BLUE, CYAN, DIM, GOLD, GREEN, ORANGE, PINK, RED, SOFT, VIOLET, WHITE
from .belongings import musicNote
from .interface import icon
from .pen import BRASS, DARK, PAPER, STEEL, WOOD, around, ball, block, caption, gloss, hoop, rod, sheetOfPaper, slanted, solid
from .signs import record


def diamond(colour="#3fc8f0"):
    out = solid("M-46,-66 H46 L88,-16 L0,84 L-88,-16Z", colour, 0)
    out += shape("M-45,-64 L-32,-16 H-85Z M0,-64 L32,-16 H-32Z", blend(colour, WHITE, 0.8))
    out += shape("M-45,-64 H0 L-32,-16Z M0,-64 H45 L32,-16Z", blend(colour, WHITE, 0.45))
    return out + shape("M-32,-16 H32 L0,81Z", lit(colour)) + shape("M32,-16 H85 L0,81Z", blend(colour, VIOLET, 0.4))


def shard(colour, sign):
    """A fragment: the larger part of a broken record. Its label has the icon of the attribute."""
    piece = "M-98,22 A98,98 0 0,1 98,22 L72,44 L44,30 L26,58 L2,34 L-22,62 L-46,36 L-74,50Z"
    grooves = "".join(circle(0, 22, radius, "none", stroke=outline(colour), stroke_width=3, opacity=0.5) for radius in (84, 70, 56))
    label = circle(0, 16, 42, PAPER, stroke=outline(colour), stroke_width=3) + placed(icon(sign, DARK, 52), 0, 8, turn=24)
    return placed(
        solid(piece, colour, 7) + clipped(grooves + label, shape(piece, WHITE)) + gloss("M-74,-14 A84,84 0 0,1 -20,-58", 7), 0, 6, turn=-24
    )


def cassette(colour="#ff7fb0", text=""):
    out = block(-92, -62, 184, 124, colour, 14) + rect(-76, -48, 152, 70, PAPER, 8) + rect(-54, -18, 108, 34, DARK, 17)
    out += "".join(circle(x, -1, 11, WHITE) + circle(x, -1, 5, DARK) for x in (-36, 36))
    return out + shape("M-54,60 L-42,34 H42 L54,60Z", outline(colour)) + caption(0, -33, text, 21)


def notes(colour=CYAN):
    lines = trace("".join(f"M-44,{y} h{width}" for y, width in ((-46, 84), (-18, 60), (10, 88), (38, 44))), blend(colour, DARK, 0.35), 7)
    pencil = placed(block(-9, -60, 18, 100, GOLD, 3) + solid("M-9,40 H9 L0,64Z", PAPER, 0), 52, 28, turn=32)
    return slanted(block(-66, -84, 132, 168, PAPER, 8) + lines, -8) + pencil


def notebook(colour=GREEN, title="筆記"):
    rings = "".join(rod(f"M-78,{y} h22", STEEL, 6) for y in range(-64, 70, 32))
    label = rect(-40, -56, 92, 48, PAPER, 6) + caption(6, -32, title, min(34, 84 // len(title)))
    return block(-62, -82, 136, 172, PAPER) + block(-68, -88, 136, 172, colour) + rings + label


def needle():
    """A needle on the edge of a record."""
    disc = solid("M-96,88 Q-30,18 96,26 V88 Q96,92 88,92 H-88 Q-98,92 -96,88Z", DARK, 4)
    grooves = trace("M-62,84 Q-6,38 90,42 M-26,86 Q20,56 90,58 M14,86 Q44,74 90,74", "#6a5ca0", 4)
    arm = rod("M-26,-38 L-84,-88", STEEL, 15) + solid("M24,20 L52,14 L44,58Z", CYAN, 3)
    return (
        disc
        + grooves
        + arm
        + placed(block(-58, -32, 124, 64, PINK, 14) + circle(-28, 0, 7, WHITE) + circle(0, 0, 7, WHITE), 8, -20, 0.92, 20)
    )


def bun():
    out = ball(0, 48, 94, STEEL, 28) + solid("M-68,40 C-84,-70 84,-70 68,40 Q0,62 -68,40Z", "#f6c87a", 9)
    return out + oval(0, -20, 30, 15, "#e0627c") + trace("M-22,-62 q-12,-14 0,-28 M16,-62 q-12,-14 0,-28", WHITE, 6, opacity=0.7)


def snackBox():
    return (
        placed(bun(), -34, -36, 0.6)
        + placed(bun(), 38, -32, 0.6)
        + block(-88, -12, 176, 92, "#c8404a")
        + ball(0, 34, 28, GOLD)
        + caption(0, 34, "桃", 34)
    )


def memory(colour, bars):
    out = solid("M-64,-88 H34 L66,-56 V88 H-64Z", colour, 8) + "".join(rect(x, -76, 13, 30, DARK, 3) for x in range(-48, 30, 20))
    out += rect(-48, -24, 98, 94, DARK, 10)
    if bars > 4:
        return out + caption(0, 23, "SP", 56, colour)
    return out + "".join(
        rect(-38 + index * 21, 38 - index * 15, 14, 20 + index * 15, colour, 6, opacity=1 if index < bars else 0.2) for index in range(4)
    )


def flash(x, y, scale, colour):
    return placed(shape("M8,-30 L-18,6 H-2 L-8,30 L18,-8 H3Z", colour), x, y, scale)


def dryCell():
    out = block(-16, -92, 32, 22, STEEL, 5) + block(-42, -76, 84, 164, "#7fe06a", 14) + block(-42, -76, 84, 46, DARK, 14)
    return slanted(out + flash(0, 28, 1.3, DARK) + gloss("M-28,-14 v60"), 22)


def carBattery():
    poles = block(-62, -70, 30, 28, RED, 5) + block(32, -70, 30, 28, BLUE, 5)
    return poles + block(-82, -40, 164, 116, "#4fb88a") + block(-90, -50, 180, 34, DARK, 8) + flash(0, 30, 1.2, "#e6ffb0")


def extensionCord():
    sockets = "".join(rect(x + side, -14, 6, 26, DARK, 3) for x in (-62, -18, 26) for side in (0, 15))
    strip = placed(block(-86, -32, 172, 64, PAPER, 16) + sockets + circle(68, 0, 7, RED), 0, 44, turn=-8)
    return (
        rod("M78,30 C120,-30 40,-20 30,-50 C24,-90 90,-80 60,-44 C30,-14 -10,-60 -40,-58", ORANGE, 10)
        + strip
        + rod("M-66,-66 h-22 m0,16 h22", STEEL, 5)
        + block(-68, -78, 36, 40, ORANGE, 8)
    )


def crate():
    out = block(-74, -70, 148, 132, WOOD, 8) + trace("M-72,-26 H72 M-72,18 H72", outline(WOOD), 3) + caption(0, -8, "？", 84, PAPER)
    return slanted(out, -9) + solid("M-96,52 q24,-20 48,0 t48,0 t48,0 t48,0 Q90,90 0,90 Q-90,90 -96,52Z", CYAN)


def sleeve(colour, text, isOwn=False):
    out = placed(record(colour), 32, 0, 0.72) + block(-94, -70, 134, 140, colour, 8) + caption(-28, -6, text, 76, WHITE)
    return out + (placed(block(-38, -19, 76, 38, PAPER, 6) + caption(0, 0, "自用", 27), -40, 64, turn=-8) if isOwn else "")


def ticket(colour, text):
    out = solid("M-94,-54 H94 V-16 a16,16 0 0,0 0,32 V54 H-94 V16 a16,16 0 0,0 0,-32Z", colour)
    return slanted(out + trace("M46,-44 V44", WHITE, 4, stroke_dasharray="4 12") + caption(-16, 0, text, 50, WHITE), -14)


def form(heading, colour):
    boxes = "".join(
        rect(-52, y, 20, 20, "none", 3, stroke=DIM, stroke_width=3) + trace(f"M-18,{y + 10} h68", SOFT, 6) for y in (-30, 8, 46)
    )
    return slanted(sheetOfPaper(heading, (), colour) + boxes + trace("M-52,14 l10,12 l20,-28", RED, 7), 7)


def token(colour, face):
    rim = circle(0, 0, 64, "none", stroke=shade(colour, 1.5), stroke_width=5)
    return (
        ball(0, 5, 84, shade(colour))
        + ball(0, -2, 84, colour)
        + rim
        + caption(0, -2, face, 78, outline(colour))
        + gloss("M-70,-28 A74,74 0 0,1 -30,-70")
    )


def coin():
    return token(GOLD, "") + placed(musicNote("#b9701c"), 0, -2, 0.52)


def chip():
    return ball(0, 0, 86, RED) + around(rect(-14, -84, 28, 24, PAPER, 3), 8) + ball(0, 0, 50, PAPER) + caption(0, 0, "滿", 58, "#b8384c")


def bean():
    one = solid("M-62,-14 C-60,-56 -14,-46 0,-34 C20,-50 66,-46 64,-4 C62,52 -64,52 -62,-14Z", "#d8546c") + gloss("M-44,-18 q6,-14 20,-12")
    return placed(one, -34, -36, 0.85, -30) + placed(one, 48, 0, 0.72, 50) + placed(one, -20, 54, 0.85, 10)


def oilCan():
    out = rod("M20,10 L88,-66", BRASS, 11) + rod("M-56,0 C-104,-10 -100,66 -60,60", STEEL, 8) + block(-30, -44, 34, 28, BRASS, 5)
    return (
        out
        + solid("M-52,-20 H26 L46,78 H-72Z", RED, 8)
        + caption(-12, 32, "油", 50, PAPER)
        + solid("M90,-44 q16,26 0,30 q-16,-4 0,-30Z", GOLD, 0)
    )


def screw():
    copper = "#e8945a"
    turns = trace("".join(f"M-22,{y} l44,-12" for y in range(-16, 64, 19)), outline(copper), 5)
    return slanted(
        solid("M-20,-46 H20 V62 L0,94 L-20,62Z", copper) + turns + solid("M-54,-42 Q-50,-88 -7,-88 v22 h14 v-22 Q50,-88 54,-42Z", copper),
        32,
    )


def gear():
    teeth = "".join(slanted(block(-15, -92, 30, 40, STEEL, 6), turn) for turn in range(0, 320, 40))
    return teeth + hoop(0, 0, 68, 24, STEEL) + circle(0, 0, 44, "none", stroke=shade(STEEL), stroke_width=5)


def belt():
    wheels = hoop(-42, 30, 42, 10, STEEL) + hoop(56, -44, 26, 7, STEEL)
    return wheels + rod("M-76,-2 L36,-68 A31,31 0 0,1 79,-22 L-8,63 A47,47 0 0,1 -76,-2Z", VIOLET, 11)


def bearing():
    return hoop(0, 0, 88, 28, STEEL) + circle(0, 0, 57, "none", stroke=DARK, stroke_width=32) + around(ball(0, -57, 14, WHITE), 9)


def turbine(colour="#5fc8d8"):
    return around(solid("M-10,-14 C-50,-50 -30,-94 14,-94 C50,-90 30,-50 12,-14Z", colour), 4, 20) + ball(0, 0, 24, BRASS)


def shell():
    colour = "#ffb0c8"
    fan = "M-26,62 L-90,-2 Q-96,-40 -64,-46 Q-58,-78 -24,-72 Q0,-94 24,-72 Q58,-78 64,-46 Q96,-40 90,-2 L26,62Z"
    ribs = trace("M-14,58 L-62,-42 M-5,58 L-23,-68 M5,58 L23,-68 M14,58 L62,-42", shade(colour, 1.6), 4)
    return block(-38, 52, 76, 30, colour) + solid(fan, colour, 8) + ribs


def pearl():
    bowl = solid("M-90,34 Q0,8 90,34 Q70,88 0,88 Q-70,88 -90,34Z", "#b79af0")
    return (
        placed(shell(), 0, -14, 0.92)
        + bowl
        + ball(0, 14, 44, "#f6f3ff")
        + circle(-15, -2, 10, WHITE)
        + trace("M2,44 a32,32 0 0,0 28,-26", CYAN, 5)
    )


def parcel(colour=VIOLET):
    bow = rod("M0,-46 C-60,-50 -50,-104 0,-46 C50,-104 60,-50 0,-46", GOLD, 9)
    return bow + block(-68, -20, 136, 104, colour) + block(-80, -46, 160, 38, colour) + block(-13, -46, 26, 130, GOLD, 3)
