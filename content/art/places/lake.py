"""The lake at dusk: the stairs lead down from the dam, and the ward rises out of the water, roof by roof."""
import math
import random

from draw.colour import blend
from draw.paths import lerp, line
from draw.svg import blurred, circle, clipped, glow, gradient, group, oval, placed, rect, shape, trace, wash, words
from draw.theme import CYAN, GOLD, GROUND, ORANGE, PINK, RED, SCREEN, WHITE
from .ward import SIGNS, WINDOWS

HORIZON = 560
SUN = 1690


def sky(chance):
    out = wash(0, 0, 2400, HORIZON + 4, [(0, "#0f0e38"), (0.34, "#2c1f6e"), (0.62, "#7a3692"), (0.84, "#e85c92"), (1, "#ffb878")])
    for _ in range(130):
        y = chance.uniform(0, 300)
        out += circle(chance.uniform(0, 2400), y, chance.uniform(0.8, 2.4), WHITE, opacity=round(chance.uniform(0.3, 1) * (1 - y / 330), 2))
    out += glow(SUN, 520, 900, "#ffb06a", 0.8, 380) + circle(SUN, 505, 78, "#fff1cf")
    for x, y, wide, colour in (
        (1830, 400, 520, "#ff9a9a"),
        (2120, 330, 440, "#d86aa8"),
        (1420, 452, 380, "#ffb09a"),
        (620, 400, 460, "#c85aa0"),
    ):
        cloud = (
            rect(-wide / 2, 0, wide, 18, colour, 9)
            + rect(-wide / 4, -15, wide / 2.4, 20, colour, 10)
            + rect(0, 14, wide / 1.6, 12, colour, 6)
        )
        out += placed(cloud, x, y, opacity=0.55)
    gulls = ((1900, 270, 1), (1975, 236, 0.7), (1840, 318, 0.55))
    return out + "".join(placed(trace("M-26,0 q14,-16 26,2 q12,-18 26,-2", "#ffe6ea", 4.5), x, y, scale, -8) for x, y, scale in gulls)


def shore(chance):
    """The hills around the lake, with the first lights of the city."""
    out = shape("M0,430 Q420,380 800,470 Q1100,530 1400,530 Q1640,552 1800,528 Q2100,410 2400,440 V566 H0Z", "#8a3c8c")
    out += shape("M0,470 Q500,450 900,524 Q1300,566 1700,556 Q2050,500 2400,492 V566 H0Z", "#54297c")
    for _ in range(120):
        x = chance.choice((chance.uniform(300, 900), chance.uniform(1950, 2400)))
        out += circle(x, chance.uniform(520, 558), chance.uniform(1, 2.4), "#ffd9a0", opacity=0.8)
    return out


def water(chance):
    out = wash(0, HORIZON, 2400, 520, [(0, "#ffa67e"), (0.14, "#d85a98"), (0.40, "#5c3094"), (0.72, "#1f1a58"), (1, "#0d0c2e")])
    out += glow(SUN, 640, 330, "#ffd9a0", 0.7, 260)
    for _ in range(70):
        depth = chance.random() ** 1.5
        wide = chance.uniform(30, 130) * (1 + depth)
        x = SUN + chance.gauss(0, 50 + 70 * depth) - wide / 2
        out += rect(x, HORIZON + 6 + depth * 400, wide, 3 + depth * 3, "#ffe6b8", 3, opacity=round(0.8 - depth * 0.62, 2))
    return out


def house(chance, wide, high, wall):
    """A house that stands in the water at (0, 0). The upper part, `high`, is dry."""
    roof, left = blend(wall, "#ffb08a", 0.42), -wide / 2
    out = rect(left, -high, wide, high, wall) + rect(wide / 2 - 16, -high, 16, high, blend(wall, "#ff8a8a", 0.28))
    if chance.random() < 0.5:
        out += shape(f"M{left - 10},{-high} l20,-36 h{wide - 20} l20,36Z", blend(wall, chance.choice((RED, CYAN, ORANGE)), 0.3))
        out += trace("".join(f"M{left + x},{-high - 32} v29" for x in range(16, int(wide) - 10, 13)), wall, 2, opacity=0.5)
        out += rect(left + 10, -high - 38, wide - 20, 4, roof, 2)
    else:
        x = chance.uniform(left + 10, wide / 2 - 44)
        out += rect(left - 4, -high - 7, wide + 8, 9, roof, 2)
        out += rect(x, -high - 48, 30, 32, blend(wall, "#d8c8ff", 0.3), 7) + trace(f"M{x + 5},{-high - 16} v10 m20,0 v-10", wall, 4)
        out += trace(f"M{-x},{-high - 6} v-58 m-15,9 h30 m-25,11 h20", wall, 2.5)
    for y in range(int(-high) + 16, -24, 46):
        for x in range(int(left) + 14, int(wide / 2) - 36, 33):
            isLit = chance.random() < 0.56
            out += rect(x, y, 19, 25, chance.choice(WINDOWS) if isLit else blend(wall, GROUND, 0.4), 3)
    if high > 104 and chance.random() < 0.55:
        text, colour = chance.choice(SIGNS)
        top = 10 - high
        out += glow(left, top + 36, 80, colour, 0.55) + rect(
            left - 19, top, 38, 14 + 30 * len(text), SCREEN, 7, stroke=colour, stroke_width=3
        )
        out += "".join(
            words(left, top + 32 + 30 * index, letter, 26, blend(colour, WHITE, 0.5), "middle") for index, letter in enumerate(text)
        )
    return out


def row(chance, waterline, scale, wall):
    """A row of houses at one distance. Below the sun the lake is deepest, so there only the roofs are visible."""
    houses, ripples, x = "", "", chance.uniform(420, 520) + scale * 300
    while x < 2460:
        wide = chance.choice((92, 124, 124, 156))
        fromMiddle = min(1, abs(x - SUN + 170 * scale) / 800)
        high = 4 + fromMiddle**1.3 * chance.uniform(90, 215)
        if fromMiddle > 0.16 * (0.4 + scale * 1.9):
            houses += placed(house(chance, wide, high, blend(wall, chance.choice(("#2a3a8c", "#6a2a7c")), 0.22)), x, 0, scale)
            ripples += rect(x - wide * 0.62 * scale, -1.5, wide * 1.24 * scale, 3.5 * scale, "#bfeaff", 2, opacity=0.6)
        x += (wide + chance.uniform(4, 46)) * scale
    mirrored = group(blurred(houses, 4), transform="scale(1,-.8)", opacity=0.42)
    return placed(mirrored + houses + ripples, 0, waterline)


def lampString(start, end, sag, count, size=1.0):
    points = [
        (lerp(start[0], end[0], index / count), lerp(start[1], end[1], index / count) + sag * math.sin(math.pi * index / count))
        for index in range(count + 1)
    ]
    out = trace(line(points), "#120e30", 2.5 * size)
    for index, (x, y) in enumerate(points[1:-1]):
        colour = (GOLD, "#ff8ac4", "#6fe6f4")[index % 3]
        out += glow(x, y + 7 * size, 30 * size, colour, 0.85) + circle(x, y + 7 * size, 5.5 * size, blend(colour, WHITE, 0.6))
    return out


def carrier():
    """The player, with the battery on the back. The feet are at (0, 0)."""
    dark = "#120d30"
    out = glow(-24, -104, 150, CYAN, 0.6)
    out += trace("M-2,-72 L-18,-44 L-30,-18 l10,0 M2,-72 L20,-38 L24,-2 l12,0", dark, 13) + trace("M6,-122 L0,-74", dark, 27)
    out += trace("M10,-120 L30,-94 L52,-88", dark, 9) + circle(13, -152, 16, dark) + trace("M6,-162 L38,-158", dark, 7)
    pack = rect(-22, -36, 40, 70, dark, 8) + rect(-10, -43, 16, 9, dark, 2)
    pack += "".join(rect(-16, 21 - 12.5 * index, 28, 8, blend(CYAN, WHITE, 0.35), 3) for index in range(5))
    return out + placed(pack, -24, -108, turn=7) + trace("M24,-163 a16,16 0 0,1 2,21 M20,-124 L33,-101", "#ffb08a", 2.5)


def cafe():
    """The café 滿水位 on top of the dam. Its doorstep is at (0, 0)."""
    out = glow(-150, -70, 330, "#ffb45a", 0.55) + rect(-420, -150, 400, 150, "#241a52")
    for x in (-400, -290, -180):
        out += wash(x, -104, 92, 72, ["#ffe9b8", "#ffb45a"], 6) + trace(f"M{x + 46},-104 v72", "#241a52", 4)
    out += wash(-76, -104, 42, 104, ["#ffe9b8", "#ff9a4f"], 4)
    out += "".join(
        shape(f"M{x},-152 h36 v30 q-18,20 -36,0Z", ("#2fa89a", "#e8e0f0")[index % 2]) for index, x in enumerate(range(-436, -10, 36))
    )
    out += rect(-200, -216, 176, 58, SCREEN, 12, stroke=GOLD, stroke_width=3) + words(
        -112, -172, "滿水位", 40, "#ffe9b8", "middle", letter_spacing=6
    )
    horn = shape("M0,-8 L44,-24 V24 L0,8Z", "#b8a8e8") + oval(44, 0, 7, 24, "#ff9a9a")
    return out + trace("M22,0 V-250", "#120e30", 8) + placed(horn, 26, -232, turn=12)


def damAndStairs():
    top, left, steps, run, rise = 400, 470, 30, 21, 19
    right, foot = left + steps * run, top + steps * rise
    flight = f"M0,{top} H{left} " + f"v{rise} h{run} " * steps
    define, concrete = gradient(["#2e2268", "#1a1548", "#0e0c2c"])
    wall = f"{flight} V1080 H0Z"
    joints = trace("".join(f"M0,{y} H1200" for y in range(top + 76, 1080, 76)), "#0c0a24", 3, opacity=0.4)
    wet = wash(0, 700, 1200, 380, [(0, "#1f5a8a", 0), (0.7, "#1f5a8a", 0.3), (1, GROUND, 0.8)])
    out = define + shape(wall, concrete) + clipped(joints + wet + glow(left - 60, 800, 330, PINK, 0.4), shape(wall, WHITE))
    out += trace(flight, "#ff9a9a", 4, opacity=0.9)
    posts = "".join(f"M{left + index * run},{top + index * rise} v-70" for index in range(0, steps + 1, 3))
    out += trace(f"{posts} M{left},{top - 70} L{right},{foot - 70}", "#17113c", 6) + trace(
        f"M{left + 2},{top - 73} L{right + 2},{foot - 73}", "#ffb08a", 2
    )

    out += rect(left - 110, top + 50, 84, 560, "#0f0b2a", 22, stroke="#4a3c98", stroke_width=4)
    for index in range(14):
        out += rect(
            left - 96,
            top + 568 - index * 38.5,
            56,
            24,
            blend(PINK, CYAN, index / 9 if index < 9 else 1),
            12,
            opacity=1 if index < 9 else 0.14,
        )
    for step in (8, 19):
        out += words(left + step * run - 34, top + step * rise + 74, {8: "12", 19: "31"}[step], 34, "#8a7ad0", "middle", opacity=0.7)
    out += placed(cafe(), left - 30, top) + placed(carrier(), left + 11.4 * run - 20, top + 12 * rise, 0.92)
    return out + wash(0, 940, 2400, 140, [(0, "#0d0c2e", 0), (0.45, "#0d0c2e", 0.85), (1, "#0d0c2e", 1)])


def lake():
    chance = random.Random(14)
    out = sky(chance) + shore(chance) + water(chance)
    for waterline, scale, wall in (
        (584, 0.30, "#8a4494"),
        (612, 0.42, "#6c388e"),
        (656, 0.58, "#502e84"),
        (724, 0.8, "#382672"),
        (836, 1.12, "#241b58"),
    ):
        out += row(chance, waterline, scale, wall)
    for _ in range(90):
        y = chance.uniform(740, 1000)
        out += rect(
            chance.uniform(900, 2400), y, chance.uniform(30, 150), 3, chance.choice(("#8a7ad0", "#ff9bd2", "#6fe6f4")), 2, opacity=0.22
        )
    out += lampString((1960, 690), (2420, 600), 50, 10)
    return out + damAndStairs() + lampString((462, 152), (-20, 60), 26, 9, 1.2)
