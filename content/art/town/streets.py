"""Things that stand in the streets of more than one map."""
import math

from draw.colour import blend, lit
from draw.svg import circle, glow, rect, shape, wash
from draw.theme import CYAN, GOLD, ORANGE, WHITE
from places.furniture import IRON, WARM, crate, legs, neon, plate, railing, steps
from places.ward import house
from things.pen import PAPER, WOOD
from . import HEIGHT, WIDTH

STONE, PAVING = "#9a8ccc", "#7062b0"
RISE, DEEP = 170, 700  # height and depth of a landing


def dusk(chance, horizon, sun, colours=("#12103c", "#2c1f6e", "#7a3692", "#e85c92", "#ffb878"), disc="#fff1cf"):
    """The sky above the horizon, with the sun or the moon and the hills around the lake."""
    out = rect(0, 0, WIDTH, HEIGHT, blend(colours[0], colours[1], 0.5))
    out += wash(0, 0, WIDTH, horizon + 60, [(share, colour) for share, colour in zip((0, 0.3, 0.55, 0.82, 1), colours)])
    for _ in range(190):
        y = chance.uniform(0, horizon * 0.6)
        out += circle(chance.uniform(0, WIDTH), y, chance.uniform(1.4, 4), WHITE, opacity=round(0.9 - y / horizon, 2))
    out += glow(sun, horizon - 70, 1300, blend(colours[-1], disc, 0.3), 0.8, 520) + circle(sun, horizon - 100, 120, disc)
    for _ in range(9):
        x, y, wide = chance.uniform(0, WIDTH), horizon - chance.uniform(110, 330), chance.uniform(300, 760)
        cloud = blend(colours[-2], colours[-1], chance.random())
        out += rect(x, y, wide, 22, cloud, 11, opacity=0.5) + rect(x + wide / 4, y - 18, wide / 2, 24, cloud, 12, opacity=0.5)
    for colour, high, phase in ((blend(colours[2], colours[3], 0.3), 120, 0), (blend(colours[1], colours[2], 0.6), 70, 2)):
        ridge = " ".join(
            f"L{x},{horizon - high * (0.55 + 0.45 * math.sin(x / 430 + phase)) * min(1, 0.2 + abs(x - sun) / 900):.0f}"
            for x in range(0, WIDTH + 1, 64)
        )
        out += shape(f"M0,{horizon + 60} {ridge} V{horizon + 60}Z", colour)
    for _ in range(150):
        out += circle(chance.uniform(0, WIDTH), horizon - chance.uniform(0, 40), chance.uniform(2, 4), "#ffd9a0", opacity=0.8)
    return out


def landing(scene, level, colour=PAVING, wet=0.3, left=-1700, right=1700):
    """A paved street with room for houses at its back, and the wall that supports it."""
    y, front = level * RISE, -level * DEEP
    floor = scene.floor(left, right, front - DEEP, colour, front=front, y=y, wet=wet)
    floor.grid(left, -round(front), right - left, DEEP, 84, 70, opacity=0.16, thick=3)
    if level:
        wall = scene.thing(0, front - 1, y=y - RISE, radius=2400)
        face = wall.box(0, 0, 0, right - left, RISE, 2, STONE, lit(STONE))
        face.grid(left, 0, right - left, RISE, 90, 34, thick=2.4)
        face.rect(left, 0, right - left, 46, "#143a6a", glows=True, opacity=0.3)
        face.rect(left, RISE - 10, right - left, 10, lit(lit(STONE)))
    return floor


def flight(scene, level, x, wide=420, number=""):
    """The stairs from this landing to the next one."""
    part = scene.thing(x, -(level + 1) * DEEP + 10, y=level * RISE, radius=600).at(0, 0, 290)
    steps(part, 10, wide, "#b4a6e0")
    for side in (-1, 1):
        railing(part, (side * (wide / 2 - 6), 10, 0), (side * (wide / 2 - 6), RISE, -300), gap=60, high=84)
        part.box(side * (wide / 2 + 14), 0, -150, 26, 40, 300, STONE)
    if number:
        part.at(-wide / 2 + 60, 0, 1).text(0, 9, number, 15, WHITE)


def terrace(scene, chance, level, gaps, shops=(), left=-1660, right=1660, storeys=(1, 1, 2)):
    """Houses along the back of a landing. `gaps` are places (x, width) that stay free. `shops` are (x, text, colour) of
    shops that must be there.
    """
    y, z = level * RISE, -(level + 1) * DEEP + 190
    taken = [(x - wide / 2, x + wide / 2) for x, wide in gaps]
    for x, text, colour in shops:
        house(scene, chance, x, z, chance.uniform(-5, 5), y, 480, 330, 2 if chance.random() < 0.4 else 1, (text, colour))
        taken.append((x - 262, x + 262))
    x = left
    while x < right:
        wide = chance.choice((360, 420, 480, 560))
        inTheWay = [end for start, end in taken if start < x + wide and end > x]
        if inTheWay:
            free = min(start for start, end in taken if end in inTheWay) - x
            if free >= 300:
                house(scene, chance, x + free / 2 - 10, z, 0, y, int(free) - 40, 330, chance.choice(storeys))
            x = max(inTheWay) + 10
            continue
        house(scene, chance, x + wide / 2, z, chance.uniform(-8, 8), y, wide, 330, chance.choice(storeys))
        x += wide + chance.uniform(30, 90)


def lampPost(part, colour=WARM, high=330, reach=420):
    part.cylinder(0, 0, 0, 16, 14, IRON)
    part.rod([(0, 10, 0), (0, high, 0), (10, high + 26, 0), (52, high + 34, 0)], 9, IRON)
    part.halo(56, high + 20, 0, 90, colour, 0.95, 17)
    part.scene.addLamp(part.frame.at(56, high - 60, 30), colour, reach)


def foodStall(part, text="宵夜", colour=ORANGE):
    for x in (-110, 110):
        part.rod([(x, 0, -40), (x, 230, -40)], 7, IRON)
    front = part.box(0, 0, 0, 230, 92, 70, "#b8584c")
    front.grid(-115, 0, 230, 92, 23, 0, opacity=0.2)
    part.box(0, 92, 6, 250, 7, 92, WOOD)
    for x, tone in ((-70, "#c8d0e8"), (0, "#9aa4c8"), (64, "#c8d0e8")):
        part.cylinder(x, 99, -4, 26, 26, tone, "#f6d0a0")
    for index, x in enumerate(range(-130, 130, 26)):
        part.face([(x, 246, -46), (x + 26, 246, -46), (x + 26, 206, 66), (x + 13, 192, 66), (x, 206, 66)], (colour, PAPER)[index % 2])
    neon(part.at(0, 0, 70), 0, 262, text, colour, 44, 0)
    part.lamp(0, 170, 60, "#ffb060", 330, 200)
    for x in (-80, 0, 80):
        part.cylinder(x, 0, 92, 18, 44, colour)


def bench(part, colour=WOOD):
    legs(part, 130, 42, 30, IRON, 6)
    for z in (-14, 0, 14):
        part.box(0, 42, z, 150, 6, 11, colour)
    part.box(0, 66, -22, 150, 22, 5, colour)


def crates(part, *colours):
    for index, colour in enumerate(colours):
        crate(part.at(index % 2 * 60 - 30, index // 2 * 40, index % 2 * 10, index * 7), colour)


def laundry(part, start, end, colours=(PAPER, "#ff8ac4", CYAN, GOLD, "#8a9cff")):
    part.rod([start, end], 2.5, PAPER)
    count = int(math.dist(start, end) / 62)
    for index in range(count):
        x, y, z = (first + (last - first) * (index + 0.5) / count for first, last in zip(start, end))
        high = (66, 48, 84)[index % 3]
        part.face([(x - 22, y, z), (x + 22, y, z), (x + 20, y - high, z + 4), (x - 20, y - high, z + 4)], colours[index % len(colours)], isEdged=True)


def tram(part, text="末班車"):
    side = part.box(0, 34, 0, 620, 230, 190, "#e8dcc8", "#5a78c8")
    part.box(0, 14, 0, 560, 24, 150, "#2b2656")
    side.rect(-310, 0, 620, 84, "#2fa89a")
    side.rect(-310, 84, 620, 9, GOLD)
    for x in range(-282, 270, 94):
        side.rect(x, 112, 74, 84, "#ffe0a0", glows=True)
        side.rect(x, 112, 74, 30, "#ffc46a", glows=True)
    side.rect(-36, 6, 72, 190, "#23707a", isEdged=True)
    side.rect(-28, 90, 56, 98, "#ffe9b8", glows=True)
    plate(side.at(0, 0, 3), 170, 212, text, 22, "#15122c", GOLD)
    for x in (-200, 200):
        side.disc(x, -18, 30, "#15122c")
    part.rod([(-40, 264, 0), (0, 350, 0), (40, 264, 0)], 7, IRON)
    part.lamp(0, 150, 150, "#ffd58a", 420, 0)


def evening(warm="#ff9a8a", deep="#0d0b30", sun=3050):
    """The light of the evening over the whole map: the low sun from above, and the dark that rises from below."""
    return (
        glow(sun, 380, 2100, warm, 0.34, 1250)
        + wash(0, 0, WIDTH, HEIGHT, [(0, deep, 0), (0.5, deep, 0), (1, deep, 0.5)])
        + wash(0, 0, WIDTH, HEIGHT, [(0, deep, 0.42), (0.16, deep, 0), (0.84, deep, 0), (1, deep, 0.42)], x2=1, y2=0)
    )


def paperBoat(part, size=60, colour=PAPER):
    from things import signs

    part.sprite(signs.paperBoat(colour), 0, -8, 0, size)
