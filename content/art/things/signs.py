"""The signs of units, songs and rewards."""
from draw.colour import blend, lit, outline, shade
from draw.svg import circle, group, meter, oval, placed, rect, shape, trace
from draw.theme import CYAN, GOLD, GREEN, GROUND, ORANGE, PINK, RED, SOFT, VIOLET, WHITE
from .pen import DARK, PAPER, STEEL, ball, block, gloss, rod, slanted, solid


def levelMeter(colour=PINK, second=CYAN):
    heights = (44, 104, 164, 84, 132, 54)
    return "".join(
        rod(f"M{-80 + index * 32},{-height / 2} v{height}", blend(second, colour, index / 5), 18) for index, height in enumerate(heights)
    )


def loop(colour="#6ff0ff"):
    return rod("M0,0 C-30,-58 -88,-48 -88,0 C-88,48 -30,58 0,0 C30,-58 88,-48 88,0 C88,48 30,58 0,0Z", colour, 20)


def thread(colour=RED):
    return rod("M-92,50 C-30,70 50,20 44,-34 C38,-84 -44,-80 -42,-26 C-40,30 40,72 92,44", colour, 18)


def threeDots(colour=GOLD):
    return ball(-64, 14, 28, colour) + ball(0, -20, 28, colour) + ball(64, 14, 28, colour)


def wave(colour="#3fe0d0"):
    crest = "M-96,78 C-84,10 -50,-78 24,-78 C70,-78 92,-44 78,-16 C62,-44 18,-38 16,0 C14,42 56,62 106,54 Q98,78 76,78Z"
    foam = trace("M-34,-50 C0,-82 72,-78 76,-26", WHITE, 11) + circle(90, -2, 7, WHITE) + circle(72, 12, 5, WHITE)
    return solid(crest, colour, 9) + foam + trace("M-58,62 C-48,20 -34,-12 -12,-32 M-24,64 C-24,44 -20,28 -14,14", lit(colour), 6)


def schoolCap(colour="#ffd83f"):
    crown = solid("M-72,26 C-78,-84 66,-84 62,26Z", colour, 9) + trace("M-6,-56 C-30,-30 -34,0 -32,24", shade(colour), 4)
    return (
        ball(-5, -58, 9, colour)
        + crown
        + solid("M-76,20 H60 C90,26 102,46 96,58 C50,40 -20,52 -76,40Z", colour)
        + ball(22, -12, 14, "#458a3c")
    )


def blossom(colour="#ff7f9f"):
    """A flower that lacks one of its petals, which has fallen off."""
    petal = solid("M0,-12 C-42,-36 -36,-84 -12,-92 L0,-80 L12,-92 C36,-84 42,-36 0,-12Z", colour) + trace(
        "M0,-24 V-50", lit(lit(colour)), 4
    )
    return "".join(slanted(petal, turn) for turn in (0, 72, 216, 288)) + placed(petal, 52, 52, 0.55, 120) + ball(0, 0, 17, GOLD)


def paperBoat(colour=PAPER):
    return solid("M0,-76 L52,20 H-52Z", colour) + trace("M0,-74 V18", shade(colour), 3) + solid("M-98,-8 L0,22 L98,-8 L56,62 H-56Z", colour)


def megaphone(colour=ORANGE):
    out = (
        block(-44, 14, 26, 66, DARK, 9)
        + block(-86, -28, 46, 56, colour, 16)
        + solid("M-46,-26 C0,-28 30,-44 58,-70 V70 C30,44 0,28 -46,26Z", PAPER)
    )
    return slanted(out + ball(60, 0, 20, colour, 72) + oval(63, 0, 9, 50, outline(colour)) + gloss("M-72,-14 h14"), -14)


def umbrella(colour=PINK):
    canopy = "M-94,6 a94,86 0 0 1 188,0 q-23,-20 -47,0 q-23,-20 -47,0 q-23,-20 -47,0 q-23,-20 -47,0Z"
    ribs = trace("M0,-80 Q-44,-50 -47,4 M0,-80 Q44,-50 47,4", outline(colour), 3)
    return rod("M0,-94 V76 a17,17 0 0 0 34,0", WHITE, 8) + solid(canopy, colour, 9) + ribs + gloss("M-70,-26 Q-60,-52 -38,-62")


def bolt(colour=GOLD):
    return solid("M22,-96 L-58,16 H-6 L-22,96 L60,-24 H10Z", colour, 8) + gloss("M2,-52 L-30,-2")


def record(colour=ORANGE):
    grooves = "".join(circle(0, 0, radius, "none", stroke="#574a86", stroke_width=2) for radius in (78, 66, 54))
    return ball(0, 0, 92, DARK) + grooves + gloss("M-68,-30 A74,74 0 0,1 -30,-68", 5) + ball(0, 0, 34, colour) + circle(0, 0, 5, GROUND)


def whistle(colour=STEEL):
    cord = trace("M70,-16 C110,-70 40,-110 -10,-76", RED, 7)
    return (
        cord
        + solid("M-94,-30 H24 A54,54 0 1,1 -29,14 L-94,0Z", colour, 8)
        + rect(-24, -32, 26, 16, DARK, 3)
        + ball(24, 24, 20, shade(colour))
    )


def stairs(colour=VIOLET):
    flight = "M-90,-70 " + "h36 v30 " * 5 + "H-90Z"
    return solid(flight, colour, 8) + trace("M-84,-70 h30" + " m0,30 h36" * 4, lit(lit(colour)), 6) + ball(50, -50, 24, GOLD)


def fish(colour=ORANGE):
    fins = solid("M40,0 L94,-44 Q80,0 94,44Z", lit(colour)) + solid("M-24,-38 Q4,-76 30,-26Z", lit(colour))
    out = (
        fins + solid("M-92,4 C-60,-60 20,-56 56,0 C20,56 -60,56 -92,4Z", colour, 8) + trace("M-36,-24 Q-22,2 -36,28", outline(colour), 3.5)
    )
    return out + circle(-60, -6, 9, WHITE) + circle(-62, -6, 5, DARK)


def medal(colour=GOLD):
    ribbons = solid("M-56,-94 H-14 L22,-14 H-16Z", CYAN) + solid("M56,-94 H14 L-22,-14 H16Z", PINK)
    return ribbons + ball(0, 34, 60, colour) + meter(-30, 34, (18, 44, 62, 36, 16), outline(colour), 9, 6)


def openBook(colour=VIOLET):
    page = "M0,-48 C-24,-68 -58,-68 -84,-60 V52 C-58,44 -24,44 0,62Z"
    half = solid(page, PAPER) + trace("M-66,-34 q24,-4 48,6 M-66,-8 q24,-4 48,6 M-66,18 q24,-4 48,6", SOFT, 5)
    return block(-96, -50, 192, 120, colour) + half + group(half, transform="scale(-1,1)")


def film(colour=CYAN):
    holes = "".join(rect(x, y, 16, 12, PAPER, 3) for x in range(-76, 70, 27) for y in (-60, 48))
    return block(-92, -70, 184, 140, DARK, 14) + holes + rect(-78, -38, 156, 76, colour, 8) + shape("M-16,-24 L26,0 L-16,24Z", WHITE)


def ear(colour="#ffc9a8"):
    out = solid("M-50,-30 C-50,-104 62,-104 60,-26 C58,16 24,26 18,58 C10,96 -44,92 -44,52Z", colour, 8)
    return out + trace("M-22,-28 C-20,-66 34,-64 30,-24 M-22,-8 C10,-12 8,26 -20,30", shade(colour, 2), 7) + ball(-12, 80, 13, GREEN)


UNIT_SIGNS = {1: levelMeter, 2: loop, 3: thread, 4: threeDots, 5: wave, 6: schoolCap, 7: stairs}


def petal(colour="#ff6c8c"):
    return shape("M-45,0 C-21,-42 33,-36 45,6 C21,36 -21,36 -45,0Z", colour)
