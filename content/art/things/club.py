"""The furniture of clubs."""
from draw.colour import lit, outline
from draw.svg import circle, glow, placed, rect, shape, trace
from draw.theme import BLUE, CYAN, DIM, GOLD, ORANGE, PINK, RED, WHITE
from .pen import DARK, PAPER, STEEL, WOOD, around, ball, block, caption, gloss, hoop, rod, slanted, solid


def wall(colour, wide, high, plate):
    rows = range(-78, 78 - high // 2, high)
    joints = "".join(
        f"M-88,{y} H88" + "".join(f"M{x},{y} v{high}" for x in range(-88 + wide - index % 2 * (wide - high), 88, wide))
        for index, y in enumerate(rows)
    )
    return block(-90, -78, 180, 156, colour, 8) + trace(joints, outline(colour), 2.5, opacity=0.6) + plate


def brickWall():
    return wall("#c05a4c", 52, 26, solid("M0,-44 L46,36 H-46Z", GOLD, 3) + shape("M5,-20 L-12,8 H-1 L-5,28 L13,0 H2Z", DARK))


def tileWall():
    return wall("#4fb4e8", 26, 26, block(-48, -26, 96, 52, PAPER, 8) + caption(0, 0, "3.0m", 34, "#1f6aa8"))


def dial(x, y, radius, turn, colour=RED):
    return ball(x, y, radius, PAPER) + placed(trace(f"M0,0 V{-radius * 0.72:.0f}", colour, 4), x, y, turn=turn) + circle(x, y, 4, DARK)


def meterWall():
    dials = "".join(dial(-56 + index % 3 * 56, -30 + index // 3 * 60, 23, index * 37 - 70) for index in range(6))
    return block(-94, -68, 188, 136, "#5a6a9c") + dials


def scoreboard():
    return (
        rod("M-56,40 V84 M56,40 V84", STEEL, 9)
        + block(-94, -70, 188, 120, DARK)
        + caption(0, -38, "12 m", 34, CYAN)
        + caption(0, 10, "--:--", 52, ORANGE)
    )


def foldingTable():
    return (
        rod("M-62,-20 L58,76 M62,-20 L-52,64", STEEL, 9)
        + block(-78, 66, 50, 16, RED, 3)
        + block(-94, -40, 188, 24, WOOD, 7)
        + block(24, -78, 30, 38, PAPER, 6)
    )


def highChair():
    legs = rod("M-28,-14 L-56,90 M28,-14 L56,90 M-36,20 H36 M-46,56 H46", PAPER, 9)
    return legs + block(-36, -92, 72, 68, RED) + trace("M0,-76 v34 M-17,-59 h34", WHITE, 10) + block(-48, -30, 96, 20, PAPER, 7)


def fuseBox():
    chalk = trace("M-62,-20 h44 M-62,2 h32 M-62,24 h46", WHITE, 5, opacity=0.8)
    return (
        block(-84, -52, 168, 130, "#6a8a8c")
        + block(-94, -68, 188, 22, STEEL, 6)
        + trace("M0,-44 V76", DARK, 3)
        + chalk
        + solid("M42,-18 L68,28 H16Z", GOLD, 2)
    )


def divingBlock():
    return solid("M-44,-24 H50 L66,80 H-56Z", PAPER, 9) + caption(2, 30, "4", 70, "#1f6aa8") + slanted(block(-88, -56, 176, 30, BLUE), -7)


def cableReel():
    return (
        hoop(0, 0, 90, 14, WOOD)
        + around(circle(0, -38, 8, outline(WOOD)), 4)
        + circle(0, 0, 68, "none", stroke=outline(WOOD), stroke_width=3)
        + rod("M64,62 q22,24 34,6", ORANGE, 8)
    )


def swimRing():
    band = shape("M-33,-82 A88,88 0 0,1 33,-82 L17,-42 A45,45 0 0,0 -17,-42Z", "#ff6a5c")
    return hoop(0, 0, 90, 43, PAPER) + around(band, 4, 45) + gloss("M-72,-16 A74,74 0 0,1 -52,-52")


def mainSwitch():
    return (
        block(-62, -70, 124, 160, "#5a6a9c")
        + rect(-34, -40, 68, 100, DARK, 8)
        + rod("M-22,26 V-70 M22,26 V-70", STEEL, 9)
        + block(-48, -92, 96, 30, RED, 15)
    )


def thermostat():
    scale = trace("M-60,22 A62,62 0 0,1 0,-56", BLUE, 10) + trace("M0,-56 A62,62 0 0,1 60,22", RED, 10)
    return block(-86, -82, 172, 164, STEEL, 22) + scale + dial(0, 10, 42, 40, DARK)


def speaker(colour="#2f9ab8"):
    return block(-66, -88, 124, 176, colour, 18) + ball(-4, 28, 46, DARK) + ball(-4, 28, 17, STEEL) + ball(-4, -52, 20, DARK)


def helmet(colour=GOLD):
    return solid("M-74,34 C-78,-80 78,-80 74,34Z", colour, 9) + block(-14, -60, 28, 70, colour) + block(-94, 28, 188, 24, colour, 12)


def slippers():
    def slipper(colour):
        return solid("M0,-86 C48,-86 38,-10 30,50 C28,96 -30,96 -30,50 C-30,0 -48,-86 0,-86Z", PAPER) + block(-40, -52, 80, 46, colour, 12)

    return placed(slipper(BLUE), -44, 0, 1, -10) + placed(slipper(RED), 46, 4, 0.9, 8)


def workLamps():
    bulbs = "".join(
        glow(x, y + 40, 56, colour) + ball(x, y + 40, 23, lit(colour)) + block(x - 11, y, 22, 22, DARK, 4)
        for x, y, colour in ((-62, -34, GOLD), (0, -16, PINK), (62, -34, CYAN))
    )
    return rod("M-96,-58 Q0,26 96,-58", DIM, 5) + bulbs


def waveLamp():
    ripples = trace(
        "".join(f"M{-width},{y} q{width / 4},-14 {width / 2},0" + f" t{width / 2},0" * 3 for width, y in ((52, 20), (70, 50), (88, 80))),
        CYAN,
        8,
    )
    return (
        rod("M0,-94 V-60", STEEL, 8) + ball(0, -22, 22, "#d9fbff") + solid("M-58,-20 Q-52,-70 0,-70 Q52,-70 58,-20Z", "#2f9ab8") + ripples
    )


def insulatorBall():
    knobs = (
        around(block(-13, -84, 26, 30, PAPER, 8), 10)
        + ball(0, 0, 62, "#8a5a4c")
        + around(ball(0, -38, 13, PAPER), 6)
        + ball(0, 0, 14, PAPER)
    )
    return rod("M0,-98 V-70", STEEL, 5) + knobs


def beachBall():
    slices = shape("M0,-80 C-70,-50 -70,50 0,80 C-24,40 -24,-40 0,-80Z", PINK) + shape(
        "M0,-80 C70,-50 70,50 0,80 C24,40 24,-40 0,-80Z", CYAN
    )
    facets = trace("M-68,-42 Q0,-26 68,-42 M-80,0 Q0,16 80,0 M-68,42 Q0,58 68,42", WHITE, 3, opacity=0.8)
    return rod("M0,-98 V-70", STEEL, 5) + ball(0, 0, 82, STEEL) + slices + facets
