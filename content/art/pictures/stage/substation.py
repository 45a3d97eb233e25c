"""The first set of club items. content/bundles/club_set_1 places them on the stage."""
from draw.svg import circle, placed, rect, shape, trace
from draw.theme import CYAN, DIM, GOLD, GREEN, ORANGE, PINK, RED, WHITE
from things import club
from things.pen import DARK, PAPER, STEEL, around, ball, block, caption, rod, solid
from .fittings import booth, vinyl
from .sprite import furniture, pill, sprite

DIALS = (-250, -170, -90, 90, 170, 250)


def meterWall():
    def instrument(x):
        scale = trace("M-20,-8 A23,23 0 0,1 20,-8", DARK, 2.5) + trace("M12,-16 A23,23 0 0,1 20,-8", RED, 4)
        counter = rect(-24, 42, 48, 18, "#100d24", 3) + caption(0, 51, f"{(x + 300) * 137 % 10000:04}", 14, GOLD)
        return placed(block(-36, -42, 72, 112, "#3d4678", 9) + ball(0, 0, 29, "#d9d2c0") + scale + counter, x, -14)

    return furniture(620, 170, block(-304, -76, 608, 152, "#2c3160", 12), *map(instrument, DIALS))


def needle():
    return sprite(12, 52, trace("M0,0 V-22", RED, 3.5), circle(0, 0, 4, DARK))


def table():
    bottles = (
        placed(block(-9, -46, 18, 46, colour, 6) + block(-4, -62, 8, 20, colour, 3), x, -28)
        for x, colour in ((-78, GREEN), (-52, ORANGE), (-26, PINK), (0, CYAN))
    )
    return furniture(240, 220, placed(club.foldingTable(), 0, 14, 1.1), *bottles)


def fuseBox():
    doors = trace("M0,-74 V120", DARK, 4) + pill(9, 40, STEEL, -16, 20) + pill(9, 40, STEEL, 16, 20)
    chalk = trace("M-170,-36 h104 M-170,-8 h76 M-170,20 h112 M-170,48 h60", WHITE, 6, opacity=0.7)
    warning = solid("M112,-44 L164,46 H60Z", GOLD, 3) + shape("M118,-16 L98,16 H111 L106,40 L128,6 H114Z", DARK)
    rivets = (circle(side * (212 - row * 4), -56 + row * 52, 4.5, STEEL) for side in (-1, 1) for row in range(4))
    return booth("#4a6a78", STEEL, doors, chalk, warning, *rivets)


def cableReel():
    boards = "".join(f"M{x},-220 V220" for x in (-100, -34, 34, 100))
    bolts = around(circle(0, -160, 13, "#0c0a1c", stroke="#6a4a44", stroke_width=4), 6)
    return vinyl("#8a5a78", circle(0, 0, 244, "#20132a"), trace(boards, "#140c1c", 4), bolts)


def mainSwitch():
    return furniture(90, 110, placed(club.mainSwitch(), 0, 0, 0.55))


def megaphones():
    def horn(x, y, radius, colour):
        return ball(x, y, radius, colour) + ball(x, y, radius * 0.8, "#544c84") + ball(x, y, radius * 0.5, DARK) + ball(x, y, 13, colour)

    note = placed(block(-17, -22, 34, 44, PAPER, 3) + trace("M-9,-9 h18 M-9,1 h18 M-9,11 h10", RED, 2.5), 20, 82, turn=8)
    stand = rod("M0,-120 V110 M0,110 L-52,156 M0,110 L52,156 M0,110 V158", DIM, 8)
    return furniture(200, 330, stand, note, horn(0, -4, 70, STEEL), horn(0, -112, 46, RED))


def helmets():
    row = (placed(club.helmet(PAPER if number == 7 else GOLD), number % 5 * 50 - 100, number // 5 * 56 - 26, 0.24) for number in range(10))
    return furniture(280, 130, block(-134, -58, 268, 116, "#4a3450", 8), *row)


def lampString():
    """Half of the string of lamps. The layout mirrors it for the other half."""
    sags = "M-600,-34" + " q95,44 190,0" * 7
    bulbs = (ball(x, 14, 14, "#ffe9b8") + block(x - 7, -14, 14, 18, DARK, 3) for x in range(-505, 600, 190))
    return sprite(1200, 80, trace(sags, "#151030", 5), *bulbs)


def insulatorBall():
    return furniture(110, 110, placed(club.insulatorBall(), 0, 0, 0.54))


SHEET = (meterWall, needle, table, fuseBox, mainSwitch, megaphones, helmets, lampString, insulatorBall)
