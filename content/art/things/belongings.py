"""Things that people carry with them, and instruments."""
from draw.colour import lit, outline, shade
from draw.svg import circle, glow, meter, oval, placed, rect, shape, trace
from draw.theme import DIM, GOLD, ORANGE, RED, SOFT, WHITE
from .pen import BRASS, DARK, PAPER, STEEL, WOOD, around, ball, block, caption, gloss, hoop, rod, slanted, solid


def riceCooker():
    green = "#5fc8a0"
    aerial = rod("M0,-52 L26,-128 M4,-104 L42,-92 M12,-122 L44,-112", STEEL, 3)
    out = aerial + block(-96, -14, 192, 16, DARK, 8) + solid("M-78,-24 H78 L70,66 Q0,80 -70,66Z", green, 9)
    out += solid("M-80,-24 Q0,-84 80,-24Z", STEEL) + block(-14, -68, 28, 16, DARK, 6)
    return out + block(-32, 8, 64, 50, PAPER, 8) + caption(0, 23, "ON AIR", 15, RED) + meter(-18, 44, (4, 10, 14, 8, 4), green, 5, 4)


def screwdriver():
    return rod("M0,-10 V-96", STEEL, 7) + block(-15, -20, 30, 96, GOLD, 12) + trace("M0,0 v56", shade(GOLD, 2), 4)


def stopwatch(reading):
    out = block(-14, -98, 28, 24, STEEL, 5) + ball(0, 0, 80, STEEL) + circle(0, 0, 66, PAPER) + around(trace("M0,-60 v8", DIM, 3), 12)
    return out + trace("M0,6 L44,30", RED, 5) + circle(0, 6, 6, DARK) + caption(0, -24, reading, 28)


def sugarBag(*lines):
    teeth = "l-6,8 l6,8 " * 7
    out = solid(f"M-88,-56 {teeth} H88 " + "l6,-8 l-6,-8 " * 7 + "Z", PAPER, 4) + trace("M-74,-52 V52 M74,-52 V52", "#ff9bb0", 7)
    return out + "".join(caption(0, (index - (len(lines) - 1) / 2) * 34, text, 25, "#b8384c") for index, text in enumerate(lines))


def zither():
    """A zither. Three of its strings have come loose."""
    out = solid("M-100,-26 Q0,-34 100,-20 V22 Q0,32 -100,28Z", "#a8543c", 3) + rect(-99, -25, 14, 52, DARK) + rect(86, -20, 13, 41, DARK)
    for index in range(9):
        y = -20 + index * 5.2
        out += trace(f"M-85,{y:.1f} L86,{y * 0.8:.1f}", "#ffe9c8", 0.7) + shape(f"M{-56 + index * 13},{y - 4:.1f} l3.5,7 h-7Z", PAPER)
    return out + trace("M84,-18 C60,-50 92,-60 72,-86 M85,-14 C104,-44 80,-50 100,-72 M-85,-20 C-70,-40 -96,-52 -78,-66", "#fff0b8", 1.3)


def trumpet():
    out = rod("M-94,-12 H40 M30,-12 C60,-12 60,30 30,30 H-40 C-66,30 -66,2 -40,2 H20", BRASS, 7)
    out += "".join(rod(f"M{x},-28 V34", BRASS, 7) + rod(f"M{x - 4},-34 h8", PAPER, 4) for x in (-22, -6, 10))
    return out + solid("M36,-18 Q76,-20 92,-48 V24 Q76,-4 36,-6Z", BRASS, 4) + ball(93, -12, 7, lit(BRASS), 36)


def tromboneSlide(colour=BRASS):
    return rod("M-40,12 H88 C102,12 102,30 88,30 H-30 M-24,12 V30 M10,12 V30", colour, 3)


def tromboneBell(colour=BRASS):
    pipe = rod("M-30,30 H-70 C-100,30 -100,-14 -70,-14 H0", colour, 3)
    return pipe + solid("M-14,-18 Q26,-18 44,-42 V14 Q26,-10 -14,-10Z", colour, 3) + ball(45, -14, 5, lit(colour), 28)


def trombone(colour=BRASS):
    return tromboneBell(colour) + tromboneSlide(colour)


def placeSetting():
    """A plate with bread and a fork, and a salt cellar."""
    loaf = ball(0, -6, 40, "#d98a3c", 22) + trace("M-20,-14 l8,12 M-2,-18 l8,14 M16,-16 l6,10", "#f6c87a", 4)
    salt = block(70, -56, 26, 50, "#d9fbff", 8) + block(70, -66, 26, 16, STEEL, 6)
    return salt + ball(0, 8, 76, PAPER, 28) + loaf + rod("M-94,-4 l-6,32", STEEL, 4)


def clock(minutesTo):
    out = ball(0, 0, 92, DARK) + circle(0, 0, 80, PAPER) + around(trace("M0,-72 v10", DARK, 4), 12)
    return (
        out
        + slanted(trace("M0,0 V-62", DARK, 5), -6 * minutesTo)
        + slanted(trace("M0,0 V-42", DARK, 8), 90 - minutesTo / 2)
        + circle(0, 0, 6, RED)
    )


def handkerchief():
    """A handkerchief, folded once. One corner hangs out."""
    under = solid("M-52,40 Q10,60 70,34 Q66,70 18,100 Q-20,76 -52,40Z", PAPER, 5) + trace("M-34,48 Q-6,74 18,86 Q50,66 60,48", "#6fb4e8", 4)
    cloth = "M-70,-62 Q-8,-78 66,-64 Q80,-8 72,52 Q10,74 -64,54 Q-80,0 -70,-62Z"
    hem = "".join(placed(trace(cloth, "#6fb4e8", width), 0, 0, scale) for scale, width in ((0.84, 7), (0.7, 3)))
    return under + solid(cloth, PAPER, 8) + hem + trace("M-68,-20 Q-30,-10 -4,-24 M70,12 Q36,2 16,16", "#b9a8c8", 4)


def fan(colour="#ff8a70"):
    ribs = "".join(slanted(trace("M0,0 V-122", outline(colour), 2), turn) for turn in range(-48, 49, 16))
    leaf = solid("M-108,-62 A125,125 0 0,1 108,-62 L39,-22 A45,45 0 0,0 -39,-22Z", colour) + trace(
        "M-90,-54 A105,105 0 0,1 90,-54", GOLD, 7
    )
    return placed(leaf + ribs + rod("M-106,-61 L0,0 L106,-61", WOOD, 3), 0, 40)


def bucket(colour="#4fb4e8", handle=60, inside=""):
    """A bucket. `handle` is how far its handle hangs below the rim. It is negative when the bucket is carried by the
    handle.
    """
    out = ball(0, -34, 72, shade(colour, 2), 18) + oval(0, -31, 62, 12, "#9ff0ff") + inside
    out += solid("M-72,-34 Q0,0 72,-34 L56,80 Q0,98 -56,80Z", colour, 10) + trace("M-44,50 q15,-14 30,0 t30,0 t28,0", WHITE, 7)
    y = -34 + handle * 4 / 3
    return out + rod(f"M-70,-30 C-66,{y:.0f} 66,{y:.0f} 70,-30", STEEL, 4)


def chalk():
    return block(-10, -84, 20, 120, WHITE, 6)


def diploma():
    """A diploma, rolled up and tied with a bow."""
    roll = (
        block(-24, -92, 48, 184, PAPER, 8)
        + ball(0, -92, 24, PAPER, 11)
        + trace("M-12,-92 a12,5 0 1,1 12,6 a6,3 0 1,1 4,-5", shade(PAPER), 3)
    )
    bow = solid("M0,-34 L-44,-56 V-14Z M0,-34 L44,-56 V-14Z", RED, 4) + trace("M-2,-28 L-20,14 M2,-28 L18,8", RED, 9)
    return roll + rect(-25, -44, 50, 20, RED) + bow + ball(0, -34, 9, RED)


def melodica(colour="#5fc8a0"):
    keys = "".join(rect(-78 + index * 13, -10, 12, 34, WHITE, 2) for index in range(12)) + "".join(
        rect(-70 + index * 13, -10, 8, 20, DARK) for index in (0, 1, 3, 4, 5, 7, 8, 10)
    )
    return rod("M-88,0 C-116,-6 -104,-50 -84,-62", PAPER, 7) + block(-90, -26, 180, 56, colour, 12) + keys


def tram():
    out = rod("M0,-76 L22,-92 L-6,-104", DIM, 3) + block(-64, -80, 128, 164, "#e8c04a", 24) + rect(-62, 22, 124, 36, "#2f7a5a")
    out += (
        rect(-52, -44, 104, 58, "#ffe9b8", 8)
        + trace("M0,-44 V14", DARK, 3)
        + rect(-34, -72, 68, 22, DARK, 5)
        + caption(0, -61, "末班車", 17, ORANGE)
    )
    return out + "".join(glow(x, 40, 44, "#fff0b8") + circle(x, 40, 10, WHITE) for x in (-40, 40)) + block(-56, 76, 112, 16, DARK, 6)


def rubbishBag(colour="#6a7ac8"):
    return (
        solid("M-12,-52 L-30,-86 L0,-74 L28,-88 L12,-52 C90,-20 96,84 0,84 C-96,84 -90,-20 -12,-52Z", colour, 12)
        + rod("M-14,-52 h28", GOLD, 6)
        + gloss("M-30,-22 Q-52,6 -52,34")
    )


def telephone(colour=RED):
    out = solid("M-40,-20 H40 L74,66 H-74Z", colour, 8) + ball(0, 26, 28, PAPER) + placed(around(circle(0, -18, 4.5, DARK), 9), 0, 26)
    return out + solid("M-90,-18 C-96,-76 96,-76 90,-18 H48 L42,-38 H-42 L-48,-18Z", colour)


def musicNote(colour=GOLD):
    return solid("M-14,40 V-84 Q60,-60 54,-4 Q40,-40 2,-44 V52 A34,27 -18 1,1 -14,28Z", colour, 5)


def gull():
    """A gull, which looks offended."""
    out = rod("M-10,62 V90 M12,62 V90", ORANGE, 4) + solid(
        "M-30,-44 Q-32,-74 -3,-76 Q26,-75 27,-44 Q30,-14 60,11 Q88,33 107,37 Q75,66 20,70 Q-35,71 -42,24 Q-45,-9 -30,-44Z", WHITE
    )
    out += solid("M10,1 Q48,6 107,37 Q60,55 18,44 Q-3,34 10,1Z", "#a8b0d0", 3) + solid("M-29,-51 L-64,-42 L-30,-36Z", ORANGE, 0)
    return out + circle(-10, -52, 5, DARK) + trace("M-22,-65 L-2,-59", DARK, 4.5)


def cat(colour="#f0a85a"):
    body = rod("M40,74 C100,80 100,20 76,4", colour, 14) + solid("M-30,-10 C-62,30 -60,84 -36,86 H40 C66,80 52,20 20,-12Z", colour)
    head = solid("M-50,-40 L-52,-92 L-20,-72 Q-4,-76 12,-72 L42,-92 L42,-40 C44,12 -52,12 -50,-40Z", colour)
    face = trace("M-32,-38 q8,7 16,0 M8,-38 q8,7 16,0 M-12,-22 q4,6 8,0 q4,6 8,0", DARK, 3.5)
    return body + oval(-6, 44, 20, 32, PAPER) + head + face


def croissant(crust="#eda84e"):
    """A croissant. Its folds overlap from the ends to the middle."""

    def fold(turn, wide, high):
        low = wide * 0.6
        roll = f"M{-wide},{-high} Q0,{-1.36 * high:.0f} {wide},{-high} L{low:.0f},{high} Q0,{1.2 * high:.0f} {-low:.0f},{high}Z"
        shine = gloss(f"M{-wide * 0.5:.0f},{-high * 0.8:.0f} q{wide * 0.4:.0f},-5 {wide * 0.7:.0f},-4", 4)
        return placed(placed(solid(roll, crust, 7) + shine, 0, -62), 0, 66, turn=turn)

    horns = "".join(solid(f"M{side * 87},44 Q{side * 98},84 {side * 46},96 Q{side * 68},76 {side * 58},50Z", crust, 4) for side in (-1, 1))
    return horns + "".join(fold(*size) for size in ((-66, 25, 27), (66, 25, 27), (-35, 31, 36), (35, 31, 36), (0, 35, 43)))


def letter(address=""):
    return (
        block(-92, -56, 184, 112, PAPER, 5)
        + trace("M-90,-52 L0,4 L90,-52", "#d8c0a0", 3)
        + circle(0, 2, 11, "#e8304c")
        + caption(0, 34, address, 18, "#5a3a4c")
    )


def pencil(colour=GOLD):
    return block(-7, -70, 14, 120, colour, 3) + solid("M-7,50 H7 L0,72Z", PAPER, 0) + block(-7, -82, 14, 16, "#ff9ab0", 4)


def orange():
    return ball(0, 0, 60, "#ff9a3c") + solid("M0,-58 q14,-30 46,-26 q-10,30 -46,26Z", "#5aa86a", 3) + gloss("M-38,-16 q6,-20 24,-26")


def lantern():
    cap = rod("M-30,-62 C-30,-116 30,-116 30,-62", STEEL, 4) + block(-44, -68, 88, 24, "#b8344c", 8)
    glass = solid("M-40,-44 H40 L36,56 H-36Z", "#fff0b0") + oval(0, 10, 18, 28, WHITE) + trace("M-14,-44 V56 M14,-44 V56", "#b8344c", 4)
    return cap + glass + block(-46, 54, 92, 24, "#b8344c", 8)


def wok():
    """A wok with a ladle in its focus, which makes it an aerial."""
    return (
        rod("M0,40 V190", WOOD, 9)
        + ball(0, -20, 58, DARK, 84)
        + ball(8, -20, 42, "#8a94b8", 68)
        + rod("M6,-20 L84,-50", STEEL, 4)
        + ball(88, -52, 11, RED)
    )


def microphone():
    grille = trace("".join(f"M-40,{y} h80" for y in range(-60, 50, 18)), DARK, 6)
    return rod("M0,80 V400", DARK, 18) + rod("M-74,0 Q-74,104 0,104 Q74,104 74,0", DARK, 10) + block(-56, -96, 112, 176, STEEL, 54) + grille


def coffee():
    return (
        rod("M50,-16 c50,0 50,54 -10,50", PAPER, 10)
        + solid("M-60,-44 H60 Q60,70 0,70 Q-60,70 -60,-44Z", PAPER)
        + oval(0, -44, 58, 12, "#6a3a2c")
        + trace("M-55,-14 Q0,0 55,-14", RED, 5)
    )


def ticket():
    return (
        block(-54, -76, 108, 152, PAPER, 5)
        + rect(-52, -74, 104, 36, "#e8303c", 4)
        + caption(0, -56, "違停", 28, WHITE)
        + trace("M-36,-12 h72 M-36,12 h50 M-36,44 q16,-20 24,0 t30,-4", DIM, 5)
    )


def page():
    return (
        block(-62, -82, 124, 164, PAPER, 5)
        + trace("M-42,-50 h84 M-42,-22 h66 M-42,6 h84 M-42,34 h40", SOFT, 6)
        + trace("M8,44 l12,16 l28,-40", RED, 7)
    )


def tray(*loaves):
    row = "".join(
        placed(loaf, (index - (len(loaves) - 1) / 2) * 58, -14 - index % 2 * 10, 0.36, index * 13 % 20 - 10)
        for index, loaf in enumerate(loaves)
    )
    return solid("M-92,-10 H92 L104,14 H-104Z", STEEL, 3) + row + block(-106, 8, 212, 12, STEEL, 5)


def binoculars():
    return block(-24, -16, 48, 30, DARK) + "".join(
        ball(x, 0, 42, DARK) + ball(x, 0, 29, "#6ff0ff") + gloss(f"M{x - 16},-6 q4,-12 16,-14") for x in (-48, 48)
    )


def eraser():
    return block(-70, -4, 140, 36, "#e8e4f0", 6) + block(-74, -34, 148, 38, "#c8744a", 12)


def tuningFork():
    return rod("M-18,-90 V-10 a18,18 0 0,0 36,0 V-90 M0,8 V80", STEEL, 8) + ball(0, 84, 9, STEEL)


def hook():
    return rod("M0,-94 V-20 C70,-10 60,84 -6,80 C-44,76 -54,44 -46,24", "#ffb03c", 20) + hoop(0, -84, 24, 10, STEEL)
