"""The houses of the ward, which are low and have tin roofs; the sky; and the hills around the lake."""
import math
import random

from draw.colour import INK, NIGHT, blend, lit, shade
from draw.paths import smooth
from draw.space import add
from draw.theme import CYAN, GOLD, GREEN, ORANGE, PINK, SCREEN, WHITE
from things.pen import PAPER
from .furniture import IRON, WARM, legs, neon, window

WALLS = ("#b8a0d8", "#d8a8b8", "#9aa8d8", "#c8b0a8", "#a890c8")
ROOFS = ("#d8645c", "#3f9aa8", "#e08a5a", "#5a78c8", "#c85a8a")
WINDOWS = ("#ffd58a", "#ffd58a", "#ffe9b8", "#ffc46a", "#8fe9ff", "#ff9bd2")
SIGNS = (("麵包", GOLD), ("唱片", PINK), ("理髮", CYAN), ("冰", CYAN), ("宵夜", ORANGE), ("里辦", GREEN), ("旅社", PINK))
STOREY = 260


def house(scene, chance, x, z, turn=0, y=0, wide=480, deep=420, storeys=2, shop=None):
    """Builds a house and returns its front wall, on which x is measured from the middle."""
    part, high, colour = scene.thing(x, z, turn, y, wide), storeys * STOREY, chance.choice(WALLS)
    front = part.box(0, 0, 0, wide, high, deep, colour)
    for wall, long in ((front, wide), (part.at(wide / 2, 0, 0, 90), deep), (part.at(-wide / 2, 0, 0, -90), deep)):
        weather(wall, long, high)
        count = long // 150
        for storey in range(bool(shop and wall is front), storeys):
            for index in range(count):
                left, isLit = (index - count / 2) * 140 + 30, chance.random() < 0.6
                wall.rect(
                    left, storey * STOREY + 90, 80, 105, chance.choice(WINDOWS) if isLit else shade(colour, 2), glows=isLit, isEdged=True
                )
                wall.rect(left - 8, storey * STOREY + 80, 96, 10, shade(colour, 1.6))
                wall.lines([((left + 40, storey * STOREY + 90), (left + 40, storey * STOREY + 195))], 5, INK)
    (tinRoof if chance.random() < 0.7 else flatRoof)(part.at(0, high), chance, wide, deep, colour)
    if shop:
        shopFront(front, wide, *shop)
    elif chance.random() < 0.3:
        text, light = chance.choice(SIGNS)
        sign = front.at(-wide / 2 + 10, high - 30, 30)
        sign.halo(0, -45 * len(text), 0, 220, light, 0.5)
        sign.rect(-48, -85 * len(text) - 20, 96, 85 * len(text) + 20, light, glows=True)
        sign.rect(-42, -85 * len(text) - 14, 84, 85 * len(text) + 8, SCREEN, glows=True)
        for index, letter in enumerate(text):
            sign.text(0, -52 - 85 * index, letter, 68, blend(light, WHITE, 0.5), glows=True)
    return front


def weather(wall, long, high):
    """Details of a wall: the shadow of the eaves, a drainpipe, and the damp that the lake has left."""
    for share in (0.1, 0.22, 0.4, 0.62):
        wall.rect(-long / 2, high * (1 - share), long, high * share, NIGHT, glows=True, opacity=0.14)
    wall.lines([((long / 2 - 16, 0), (long / 2 - 16, high))], 9, NIGHT, 0.45)
    wall.lines([((-long / 2, y), (long / 2, y)) for y in range(STOREY, high, STOREY)], 10, NIGHT, 0.3)
    wall.rect(-long / 2, 0, long, 56, "#143a6a", glows=True, opacity=0.35)


def tinRoof(part, chance, wide, deep, wall):
    colour, rise, half, eaves = chance.choice(ROOFS), deep * 0.28, wide / 2 + 30, deep / 2 + 36
    for side in (-1, 1):
        part.face(
            [(side * wide / 2, 0, -deep / 2), (side * wide / 2, rise, 0), (side * wide / 2, 0, deep / 2)], shade(wall), (side, 0, 0), True
        )
    slope, long = math.degrees(math.atan2(eaves, rise + 16)), int(math.hypot(eaves, rise + 16))
    for turn in (180, 0):
        sheet = part.at(0, turn=turn).at(-half, -16, eaves, nod=-slope)
        sheet.rect(0, 0, half * 2, long, colour, isEdged=True)
        sheet.rect(chance.uniform(0, half), 0, 110, long * 0.6, chance.choice(ROOFS), opacity=0.6)
        sheet.grid(0, 0, int(half * 2), long, 36, 0, INK, 0.25, 8)
    part.rod([(-half, rise, 0), (half, rise, 0)], 10, lit(lit(colour)))


def flatRoof(part, chance, wide, deep, wall):
    part.box(0, 0, 0, wide + 24, 22, deep + 24, wall, shade(wall))
    x = chance.choice((-1, 1)) * wide / 4
    part.rod(
        [(-x, 20, 0), (-x, 240, 0), (-x - 50, 240, 0), (-x + 50, 240, 0), (-x, 240, 0), (-x, 200, 0), (-x - 36, 200, 0), (-x + 36, 200, 0)],
        6,
        IRON,
    )
    legs(part.at(x, 20), 70, 50, 70, IRON, 7)
    part.cylinder(x, 70, 0, 56, 110, "#e0e4ff")


def shopFront(front, wide, text, colour):
    window(front, -wide // 2 + 40, 60, wide - 220, 130, ("#ffb45a", "#ffe9b8"), "#6a4a5c", (3, 1))
    window(front, wide // 2 - 140, 6, 90, 184, ("#ff9a4f", "#ffe9b8"), "#6a4a5c", (1, 2))
    for index, x in enumerate(range(-wide // 2, wide // 2 - 20, 40)):
        front.face(
            [(x, 250, 0), (x + 40, 250, 0), (x + 40, 212, 70), (x + 40, 198, 70), (x + 20, 190, 70), (x, 198, 70), (x, 212, 70)],
            (colour, PAPER)[index % 2],
        )
    neon(front.at(0, 0, 8), 0, 292, text, colour, 44, 0)
    front.lamp(0, 140, 90, WARM, 250, 0)


def quarter(scene, seed, across, rows, height, isFree=lambda x, z: False, storeys=(1, 1, 2, 2, 3)):
    """Rows of houses. `rows` has the z of each row, and height(x, z) returns the height of the ground at a point.
    Points for which isFree(x, z) is true get no house.
    """
    chance = random.Random(seed)
    for z in rows:
        x = across[0] + chance.uniform(0, 400)
        while x < across[1]:
            wide = chance.choice((360, 480, 480, 620))
            place = x + wide / 2, z + chance.uniform(-160, 160)
            if not isFree(*place):
                house(scene, chance, *place, chance.uniform(-24, 24), height(*place), wide, 420, chance.choice(storeys))
            x += wide + chance.uniform(70, 260)


def horizon(scene, hills, light, bearing, height, stars=90, size=900):
    """The sun or the moon, and the hills with the lights of the city. Angles are counted from straight ahead."""

    def far(angle, rise):
        return 26000 * math.sin(math.radians(angle)), 26000 * math.tan(math.radians(rise)), -26000 * math.cos(math.radians(angle))

    chance, sky = random.Random(3), scene.walls
    for _ in range(stars * 2):
        point = far(chance.uniform(-90, 90), chance.uniform(9, 62))
        sky.rod([point, add(point, (1, 1, 0))], chance.uniform(26, 70), WHITE, glows=True, opacity=0.7)
    sky.halo(*far(bearing, height), size * 11, light, 0.8, size)
    for _ in range(12):
        angle, rise, long = chance.uniform(-80, 70), chance.uniform(6, 20), chance.uniform(6, 13)
        for shift in (0, 0.6):
            sky.rod(
                [far(angle + shift * 4, rise + shift), far(angle + long, rise + shift)],
                300,
                blend(hills[0], light, 0.5),
                glows=True,
                opacity=0.22,
            )
    for colour, high, phase in zip(hills, (4.6, 2.6), (0, 2)):
        for start in range(-120, 120, 30):
            ridge = [
                far(angle, high * (0.62 + 0.38 * math.sin(angle / 13 + phase)) * smooth(0, 26, abs(angle - bearing) + 8))
                for angle in range(start, start + 33, 2)
            ]
            sky.face([far(start, -14), *ridge, far(start + 32, -14)], colour, glows=True)
    for _ in range(130):
        point = far(chance.uniform(-80, 80), chance.uniform(-0.8, 0.5))
        sky.rod([point, add(point, (1, 1, 0))], 50, "#ffd9a0", glows=True, opacity=0.8)
