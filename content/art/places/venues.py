"""The places by the stairs, all seen straight on.

Each is drawn from x = -560 to 1840 and y = 0 to 1800: a card shows 0 to 1280, a wide picture all of the width.
"""
import math
import random

from draw.colour import blend, shade
from draw.paths import clamp, lerp, line
from draw.svg import circle, clipped, glow, meter, oval, placed, rect, shape, trace, wash, words
from draw.theme import BLUE, CYAN, DIM, GOLD, GREEN, GROUND, LINE, ORANGE, PINK, RAISED, RED, SCREEN, VIOLET, WHITE
from things import belongings, club, goods, signs
from things.pen import PAPER, ball, block, caption, rod, solid
from .lake import house, lampString

LEFT, WIDE, HIGH = -560, 2400, 1800
MIDDLE, EYE_LEVEL = 640, 880


def band(top, bottom, *colours):
    return wash(LEFT, top, WIDE, bottom - top, colours)


def floor(top, *colours, lines="#00000044", gap=150):
    boards = "".join(f"M{MIDDLE + i * gap},{top} L{MIDDLE + i * gap * 3},{HIGH}" for i in range(-9, 10))
    return band(top, HIGH, *colours) + trace(boards, lines, 4)


def tiles(top, bottom, size, colour):
    rows = "".join(f"M{LEFT},{y} h{WIDE}" for y in range(top, bottom, size))
    return trace(rows + "".join(f"M{x},{top} V{bottom}" for x in range(LEFT, LEFT + WIDE, size)), colour, 3, opacity=0.35)


def stars(chance, bottom):
    return "".join(
        circle(chance.uniform(LEFT, 1840), chance.uniform(0, bottom), chance.uniform(1.5, 4), WHITE, opacity=0.6) for _ in range(110)
    )


def houses(chance, ground, scale, wall, heights=(110, 240)):
    out, x = "", LEFT
    while x < LEFT + WIDE + 100:
        out += placed(
            house(chance, 140, chance.uniform(*heights), blend(wall, chance.choice(("#2a3a8c", "#6a2a7c")), 0.2)), x, ground, scale
        )
        x += chance.uniform(146, 176) * scale
    return out


def ripples(chance, top, bottom, colours, count=120):
    return "".join(
        rect(chance.uniform(LEFT, 1800), chance.uniform(top, bottom), chance.uniform(60, 260), 7, chance.choice(colours), 4, opacity=0.4)
        for _ in range(count)
    )


def gauge(x, bottom, level, count=12):
    out = rect(x - 52, bottom - count * 54 - 16, 104, count * 54 + 32, SCREEN, 26, stroke=LINE, stroke_width=5) + glow(
        x, bottom - 80, 240, PINK, 0.5
    )
    return out + "".join(
        rect(x - 34, bottom - 44 - i * 54, 68, 34, blend(PINK, CYAN, i / count), 17, opacity=1 if i < level else 0.16) for i in range(count)
    )


def neon(x, y, text, colour, size=76):
    wide = size * (len(text) * (0.68 if text.isascii() else 1) + 0.9)
    frame = rect(x - wide / 2, y - size * 0.85, wide, size * 1.7, SCREEN, 22, stroke=colour, stroke_width=7)
    return glow(x, y, wide, colour, 0.6, size * 3) + frame + caption(x, y, text, size, blend(colour, WHITE, 0.55))


def pendant(x, y, colour="#ffc46a", shadeColour="#2f3a7c"):
    lamp = shape(f"M{x - 100},{y} Q{x - 90},{y - 100} {x},{y - 100} Q{x + 90},{y - 100} {x + 100},{y}Z", shadeColour) + oval(
        x, y, 100, 18, "#fff6cc"
    )
    return glow(x, y + 60, 560, colour, 0.7) + trace(f"M{x},0 V{y - 90}", GROUND, 9) + lamp


def bunting(y, colours, sag=90):
    points = [(LEFT + i * 100, y + sag * abs(math.sin(i * math.pi / 12))) for i in range(25)]
    flags = "".join(shape(f"M{x + 8},{top:.0f} h84 l-42,100Z", colours[i % len(colours)]) for i, (x, top) in enumerate(points))
    return trace(line([(x + 50, top) for x, top in points]), PAPER, 4) + flags


def stairs():
    chance = random.Random(1)
    out = (
        band(0, HIGH, "#12103c", "#3a2a84", "#a8489c", "#3a2068")
        + stars(chance, 600)
        + glow(1080, 300, 420, "#ffe0f4")
        + circle(1080, 300, 84, "#fff6fc")
    )
    out += houses(chance, 1020, 1.5, "#5a3a94") + houses(chance, 1380, 2.3, "#352670") + band(1380, HIGH, "#241b58", GROUND)
    for i in range(20, -1, -1):
        t = i / 20
        y, wide, colour = lerp(1720, 800, t**0.8), lerp(1900, 300, t**0.75), blend("#3a2f7c", "#e89ab8", t**1.4)
        out += rect(MIDDLE - wide / 2, y, wide, 110, shade(colour, 1.4)) + rect(MIDDLE - wide / 2, y, wide, lerp(32, 9, t), colour, 4)
    return (
        out
        + lampString((LEFT, 260), (MIDDLE, 420), 110, 10, 2.2)
        + lampString((MIDDLE, 420), (1840, 480), 110, 10, 2.2)
        + gauge(60, 1400, 6)
    )


def cafe():
    chance = random.Random(2)
    out = band(0, HIGH, "#2a1838", "#5a3048", "#3a2038")
    view = band(300, 1100, "#241f68", "#8a3c94", "#ff9a8a") + houses(chance, 1120, 1.3, "#4a2f84")
    windows = "".join(rect(x, 330, 520, 740, WHITE, 40) for x in range(-500, 1800, 590))
    out += clipped(view, windows) + windows.replace(f'fill="{WHITE}"', 'fill="none" stroke="#8a5a4c" stroke-width="16"')
    out += band(1180, 1230, "#e0a870", "#b87a4c") + band(1230, HIGH, "#4a2a38", "#20122a")
    for x in (-330, -120, 130, 1120, 1400, 1620):
        out += placed(
            rod("M36,-16 c40,0 40,44 -6,40", PAPER, 8)
            + solid("M-44,-36 H44 Q44,44 0,44 Q-44,44 -44,-36Z", PAPER)
            + trace("M-40,-22 H40", RED, 4),
            x,
            1140,
        )
    return out + pendant(-200, 270, shadeColour="#2fa89a") + pendant(1110, 250, shadeColour="#2fa89a") + neon(190, 190, "滿水位", GOLD, 64)


def tinRoof():
    chance = random.Random(3)
    out = (
        band(0, 1150, "#3a3488", "#a8549c", "#ff9a7a", "#ffd9a0") + glow(1060, 930, 800, "#fff0b8", 0.9) + circle(1060, 930, 110, "#fff6d8")
    )
    out += "".join(
        rect(x, y, wide, 34, "#ffc0b0", 17, opacity=0.5)
        for x, y, wide in ((-300, 420, 520), (-120, 460, 480), (880, 560, 460), (1300, 330, 400))
    )
    out += shape("M-560,960 Q0,860 500,1010 Q1100,1050 1840,900 V1060 H-560Z", "#a8508c") + band(1030, 1400, "#ffb48a", "#a8489c")
    out += ripples(chance, 1040, 1330, ("#fff0c8", "#ff9bb0")) + houses(chance, 1330, 1.4, "#7a3c8c", (10, 80))
    out += floor(1330, "#c8645c", "#5a2a50", lines="#ffc09a88", gap=62) + rect(LEFT, 1316, WIDE, 26, "#ffb48a")
    return (
        out
        + lampString((LEFT, 120), (1840, 200), 130, 18, 2.2)
        + placed(belongings.gull(), -180, 1210, 1.3)
        + placed(belongings.gull(), 1500, 1220, 1.15)
    )


def corner():
    chance = random.Random(4)
    out = (
        band(0, HIGH, "#160c30", "#4a1c50", "#8a2c4c")
        + stars(chance, 400)
        + houses(chance, 1150, 2.1, "#4a2460", (220, 380))
        + houses(chance, 1360, 2.9, "#2a1644", (130, 230))
    )
    out += (
        floor(1360, "#3a2048", "#140c24", gap=400)
        + rect(LEFT, 1350, WIDE, 44, "#e8303c")
        + rect(LEFT, 1350, WIDE, 10, "#ff9a8a")
        + ripples(chance, 1420, 1800, (RED, ORANGE), 50)
    )
    noStopping = ball(0, 0, 96, "#e8303c") + circle(0, 0, 70, "#2f6ad0") + trace("M-52,-52 L52,52 M52,-52 L-52,52", "#e8303c", 18)
    out += rod("M130,640 V1360", DIM, 14) + placed(noStopping, 130, 640, 1.1)
    return (
        out
        + trace("M1230,1360 V260 Q1230,170 1090,190", GROUND, 22)
        + glow(1080, 230, 700, ORANGE, 0.85)
        + oval(1080, 210, 70, 22, "#fff0c8")
    )


def gym():
    out = band(0, 1340, "#12283a", "#24504c", "#2f5a48")
    for x in range(-470, 1800, 420):
        out += wash(x, 330, 260, 480, ["#1c2468", "#5a7ad0"], 18) + trace(f"M{x + 130},330 v480 M{x},490 h260 M{x},650 h260", "#12283a", 12)
    out += band(980, 1340, "#7a5a3c", "#5a3c34") + trace("".join(f"M{x},980 v360" for x in range(LEFT, 1840, 90)), "#3a2430", 5)
    out += floor(1340, "#d8a060", "#5a3838") + oval(MIDDLE, 1600, 760, 130, "none", stroke=PAPER, stroke_width=10, opacity=0.6)
    return out + bunting(70, (GOLD, GREEN, "#ff8a8a", PAPER, BLUE)) + glow(1100, 100, 900, "#ffe9a0", 0.55)


def substation():
    chance = random.Random(5)
    out = band(0, 1340, "#160f38", "#3d1f6c", "#6a2a6c")
    out += "".join(
        rect(x + y // 52 % 2 * 60, y, 112, 44, "#c05a6c", 5, opacity=0.14)
        for y in range(0, 1300, 52)
        for x in range(-600, 1840, 120)
        if chance.random() < 0.6
    )
    out += (
        placed(club.meterWall(), 1150, 760, 2)
        + placed(club.fuseBox(), 110, 1170, 2.2)
        + placed(club.speaker(RAISED), -330, 1080, 3)
        + placed(club.speaker(RAISED), 1610, 1080, 3)
    )
    return out + floor(1340, "#41227c", GROUND) + neon(110, 560, "高壓危險", GOLD, 56) + lampString((LEFT, 120), (1840, 140), 150, 18, 2.4)


def pool():
    chance = random.Random(6)
    out = (
        band(0, 1120, "#0c2444", "#14587a", "#1f8a9c") + tiles(0, 1120, 80, "#7fe0e8") + rect(LEFT, 880, WIDE, 80, "#ff9a6a", opacity=0.75)
    )
    out += "".join(wash(x, 300, 300, 420, ["#141a54", "#4a4aa8"], 150, stroke="#9fe8f0", stroke_width=10) for x in (-440, -20, 1000, 1420))
    out += (
        band(1120, 1160, PAPER, "#9fc8d8")
        + band(1160, HIGH, "#3fe0d0", "#1478a8", "#0c2c60")
        + ripples(chance, 1180, 1800, (WHITE, "#9ff5ff"))
    )
    for lane in (-3, -1, 1, 3):
        out += "".join(
            oval(MIDDLE + lane * (170 + i * i * 2.4), 1176 + i * i * 3.4, 14 + i * 2, 8 + i * 1.5, (RED, PAPER)[i // 2 % 2])
            for i in range(14)
        )
    return out + glow(MIDDLE, 1200, 1300, "#3fe0d0", 0.45, 600) + bunting(60, ("#ff9a6a", PAPER, "#3fe0d0"), 60)


def underpass():
    out = band(0, HIGH, "#0a0c2c", "#141a4c")
    for i in range(9):
        k = 0.76**i
        colour = blend("#161c54", "#8ab8f0", (i / 8) ** 1.6)
        x, y, wide, high = MIDDLE - 1300 * k, 940 - 1000 * k, 2600 * k, 1950 * k
        out += rect(x, y, wide, high, colour, round(300 * k), stroke=blend(colour, "#8a7bff", 0.4), stroke_width=round(22 * k))
        out += glow(MIDDLE, y + 50 * k, 620 * k, "#6ff0ff", 0.55, 200 * k) + rect(
            MIDDLE - 260 * k, y + 36 * k, 520 * k, 24 * k, "#e0fcff", 10
        )
        out += "".join(rect(MIDDLE + side * 1130 * k - 9 * k, 940 - 300 * k, 18 * k, 560 * k, "#a89bff", 8) for side in (-1, 1))
    out += shape("M520,1040 H760 L1840,1800 H-560Z", "#10143c", opacity=0.7)
    return out + glow(MIDDLE, 1240, 1500, "#8a7bff", 0.5, 330) + glow(MIDDLE, 940, 520, "#d8f4ff", 0.7)


def basement():
    chance = random.Random(7)
    out = (
        band(0, 1380, "#150f34", "#34205c", "#4a2468")
        + rod(f"M{LEFT},110 H1840", "#4a3c7c", 44)
        + rod(f"M{LEFT},190 H330 V0", "#7a3c6c", 24)
    )
    for x in (-520, -170, 1000, 1380):
        out += block(x, 560, 330, 820, "#241d4c", 14)
        for y in range(590, 1330, 150):
            levels = [chance.uniform(6, 70) for _ in range(7)]
            out += rect(x + 20, y, 290, 126, SCREEN, 10) + club.dial(x + 78, y + 63, 40, chance.uniform(-60, 60))
            out += meter(x + 150, y + 63, levels, chance.choice((PINK, CYAN, GOLD)), 12, 10)
    out += (
        rect(LEFT, 1130, WIDE, 250, "#1f5a8a", opacity=0.22)
        + floor(1380, "#34246c", GROUND, gap=260)
        + ripples(chance, 1400, 1800, (PINK, CYAN), 50)
    )
    return out + neon(1070, 380, "ON AIR", PINK, 70) + words(-60, 470, "B2", 190, VIOLET, opacity=0.5) + glow(300, 800, 700, CYAN, 0.2)


def drain():
    chance = random.Random(8)
    out = band(0, HIGH, "#0c1030", "#1a2050", "#0a0e2a") + tiles(0, 1380, 120, "#2a3674")
    out += circle(MIDDLE, 860, 620, "#070920", stroke="#3a4688", stroke_width=60)
    out += clipped(trace("".join(f"M{x},200 V1500" for x in range(100, 1240, 120)), "#27306a", 20), circle(MIDDLE, 860, 590, WHITE))
    out += band(1380, HIGH, "#18245c", "#090c28") + ripples(chance, 1390, 1800, ("#8fb0e8", "#ffb45a", "#ff3f6f"))
    return out + gauge(-90, 1340, 1) + pendant(1130, 480, "#ff8a6a", "#93204e") + words(1420, 900, "99", 220, "#3a4688")


def morningWater():
    chance = random.Random(9)
    out = band(0, 1100, "#1c2c6c", "#4a6ab0", "#a8c8c8", "#ffe0a8") + stars(chance, 300) + glow(200, 1080, 900, "#ffd08a", 0.8)
    out += (
        band(1090, HIGH, "#f0d8b0", "#5a9ab0", "#1c3468")
        + houses(chance, 1130, 1.2, "#5a5a9c", (10, 130))
        + ripples(chance, 1140, 1500, (WHITE, "#ffe0a8"))
    )
    out += "".join(
        placed(goods.crate() if i % 3 == 2 else belongings.rubbishBag(("#6a7ac8", "#5aa88a")[i % 2]), x, 1400, 1.7)
        for i, x in enumerate((-340, -120, 100, 1180, 1390, 1600))
    )
    out += band(1480, HIGH, "#a8501c", "#4a2438") + rect(LEFT, 1470, WIDE, 36, "#ff9a4f")
    return out + rod("M1160,1480 V330", PAPER, 14) + placed(signs.megaphone("#9be04a"), 1130, 400, 1.3, 200)


# By the step at which they lie, as the episode tables name them.
BY_STEP = {1: stairs, 12: tinRoof, 31: corner, 47: gym, 55: substation, 63: pool, 78: underpass, 92: basement, 99: drain, 100: cafe}
BY_UNIT = {1: basement, 2: underpass, 3: corner, 4: tinRoof, 5: pool, 6: gym, 7: stairs}
AT_HOME = {71: drain, 72: morningWater, 73: morningWater, 811: cafe, 911: cafe}


def homeOf(character):
    return AT_HOME.get(character) or BY_UNIT.get(character // 10, stairs)


def wideView(venue, width, height):
    """All of the width, in a picture of this size."""
    scale = max(width / WIDE, height / HIGH)
    top = clamp(EYE_LEVEL * scale - height / 2, 0, HIGH * scale - height)
    return placed(venue(), width / 2 - MIDDLE * scale, -top, scale)
