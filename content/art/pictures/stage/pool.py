"""The second set of club items. content/bundles/club_set_2 places them on the stage."""
from draw.svg import circle, placed, rect, shape, trace
from draw.theme import BLUE, CYAN, DIM, GOLD, GREEN, ORANGE, PINK, RED
from things import club
from things.pen import DARK, PAPER, STEEL, around, ball, block, caption, rod, solid
from .fittings import booth, vinyl
from .sprite import furniture, sprite


def scoreboard():
    windows = (rect(x, -58, 206, 116, "#0a0c22", 8) for x in (-288, 82))
    figures = caption(-185, -34, "最佳紀錄", 22, DIM) + caption(-185, 18, "12 m", 62, CYAN)
    time = caption(185, -34, "時間", 22, DIM) + caption(185, 14, "--:--", 66, ORANGE)
    return furniture(620, 170, block(-304, -76, 608, 152, "#27406e", 12), *windows, figures, time)


def highChair():
    drinks = (block(x, -58, 16, 26, colour, 4) + trace(f"M{x + 9},-58 l5,-12", PAPER, 2.5) for x, colour in ((48, ORANGE), (70, CYAN)))
    return furniture(240, 270, placed(club.highChair(), 0, 0, 1.4), block(40, -34, 58, 10, STEEL, 4), *drinks)


def divingBlock():
    tiles = "".join(f"M-218,{y} H218" for y in (-30, 20, 70)) + "".join(f"M{x},-74 V120" for x in range(-200, 201, 50))
    number = ball(0, 22, 62, "#dbe6f6") + caption(0, 22, "4", 84, "#1f6aa8")
    return booth("#7f9cc8", BLUE, trace(tiles, "#4a6aa8", 2.5), number)


def swimRing():
    band = shape("M-93,-225 A244,244 0 0,1 93,-225 L38,-92 A100,100 0 0,0 -38,-92Z", "#4a1c38")
    return vinyl(CYAN, circle(0, 0, 244, "#1a2246"), around(band, 4, 45))


def thermostat():
    return furniture(100, 100, placed(club.thermostat(), 0, 0, 0.52))


def speakers():
    def porthole(y, radius):
        screws = placed(around(circle(0, -radius + 6, 3, DARK), 8), 0, y)
        return ball(0, y, radius, STEEL) + screws + ball(0, y, radius - 13, DARK) + ball(0, y, radius * 0.3, "#2f9ab8")

    cases = block(-88, -40, 176, 196, "#1f6a98", 22) + block(-68, -156, 136, 114, "#2f8ab0", 20)
    return furniture(200, 330, cases, porthole(58, 70), porthole(-99, 42))


def slippers():
    def slipper(number):
        sole = solid("M0,-86 C48,-86 38,-10 30,50 C28,96 -30,96 -30,50 C-30,0 -48,-86 0,-86Z", PAPER)
        strap = block(-40, -52, 80, 46, (BLUE, RED, GREEN, GOLD, PINK)[number * 3 % 5], 12)
        return placed(sole + strap, number % 9 * 29 - 116, number // 9 * 46 - 44, 0.23, number * 37 % 24 - 12)

    lines = trace("".join(f"M-134,{y} q134,10 268,0" for y in (-64, -18, 28)), DIM, 2.5)
    return furniture(280, 150, lines, *map(slipper, range(27)))


def waveLamp():
    shade = solid("M-36,12 Q-32,-22 0,-22 Q32,-22 36,12Z", "#2f9ab8")
    return sprite(80, 80, rod("M0,-38 V-20", STEEL, 4), ball(0, 12, 15, "#d9fbff"), shade)


def beachBall():
    return furniture(110, 110, placed(club.beachBall(), 0, 0, 0.54))


SHEET = (scoreboard, highChair, divingBlock, thermostat, speakers, slippers, waveLamp, beachBall)
