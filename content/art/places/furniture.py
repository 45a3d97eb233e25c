"""Things that stand, hang or lie in more than one place. Each function adds one to a Part of the place."""
import math
import random

from draw.colour import INK, blend, lit, shade
from draw.space import add, between
from draw.svg import group
from draw.theme import CYAN, GOLD, GROUND, LINE, PINK, RAISED, SCREEN, VIOLET, WHITE
from things import signs
from things.pen import PAPER, STEEL, WOOD, slanted, solid
from .part import ring

IRON = "#3a3560"
WARM = "#ffc46a"
BULBS = (GOLD, "#ff8ac4", "#6fe6f4")


def legs(part, wide, high, deep, colour, thick=4):
    for z in (-deep / 2, deep / 2):
        for x in (-wide / 2, wide / 2):
            part.rod([(x, 0, z), (x, high, z)], thick, colour)


def table(part, wide=140, deep=70, colour=WOOD, high=74):
    legs(part, wide - 14, high, deep - 14, shade(colour, 1.6), 6)
    part.box(0, high - 5, 0, wide, 5, deep, colour)
    return part.at(0, high)


def roundTable(part, radius=42, colour=WOOD):
    part.cylinder(0, 0, 0, 22, 3, IRON)
    part.rod([(0, 3, 0), (0, 70, 0)], 6, IRON)
    part.cylinder(0, 70, 0, radius, 4, colour)
    return part.at(0, 74)


def chair(part, colour=WOOD, frame="#8a94a8"):
    legs(part, 34, 42, 34, frame, 3)
    for x in (-17, 17):
        part.rod([(x, 42, -17), (x, 82, -20)], 3, frame)
    part.box(0, 62, -19, 40, 20, 2, colour)
    part.box(0, 42, 0, 40, 3, 40, colour)
    return part.at(0, 45)


def stool(part, colour):
    legs(part, 26, 66, 26, IRON, 3)
    part.cylinder(0, 66, 0, 19, 7, colour)


def cup(part, x, z, colour=PAPER):
    """A cup, full to the brim."""
    part.cylinder(x, 0, z, 8, 1, colour)
    part.cylinder(x, 1, z, 3.6, 8, colour, "#6a3a2c", 5.4)


def shelf(wall, x, y, wide, seed, colours=(PAPER, "#e0627c", "#2fa89a", GOLD, "#8a6bff")):
    chance = random.Random(seed)
    wall.box(x, y - 3, 12, wide, 3, 24, WOOD)
    for place in range(int(x - wide / 2) + 10, int(x + wide / 2) - 5, 17):
        wall.cylinder(place, y, 12, chance.uniform(4, 7), chance.uniform(9, 24), chance.choice(colours), topRadius=chance.uniform(3, 6))


def speaker(part, wide=70, high=110, colour="#2b2656", ring=VIOLET):
    front = part.box(0, 0, 0, wide, high, wide * 0.7, colour)
    for y, radius in ((high * 0.34, wide * 0.38), (high * 0.8, wide * 0.17)):
        for share, tone in ((1, ring), (0.9, GROUND), (0.6, RAISED), (0.26, LINE)):
            front.disc(0, y, radius * share, tone)
    return part.at(0, high)


def crate(part, colour=WOOD, wide=56, high=40):
    part.box(0, 0, 0, wide, high, 42, colour).grid(-wide // 2, 0, wide, high, 0, high // 3, opacity=0.4)
    return part.at(0, high)


def pendant(scene, x, y, z, colour="#2fa89a", light=WARM, reach=260):
    part = scene.thing(x, z, y=y)
    part.rod([(0, 0, 0), (0, 400, 0)], 1.4, GROUND)
    part.halo(0, -2, 0, 30, light, 0.9, 7)
    part.cylinder(0, 0, 0, 24, 18, colour, topRadius=6)
    part.lamp(0, -8, 0, light, reach)


def sagging(start, end, sag, count):
    return [add(between(start, end, index / count), (0, -sag * math.sin(math.pi * index / count), 0)) for index in range(count + 1)]


def lampString(part, start, end, sag=50, count=12, size=1.0):
    points = sagging(start, end, sag, count)
    part.rod(points, 1.2 * size, GROUND)
    for index, (x, y, z) in enumerate(points[1:-1]):
        part.halo(x, y - 4 * size, z, 24 * size, BULBS[index % 3], 0.8, 3.6 * size)


def bunting(part, start, end, colours, sag=50, count=22):
    points = sagging(start, end, sag, count)
    part.rod(points, 1, PAPER)
    for index, (first, second) in enumerate(zip(points, points[1:])):
        part.face([first, between(first, second, 0.84), add(between(first, second, 0.42), (0, -34, 0))], colours[index % len(colours)])


def neon(wall, x, y, text, colour, size=30, reach=200):
    wide = size * (len(text) * (0.66 if text.isascii() else 1.04) + 0.8)
    wall.rect(x - wide / 2, y - size * 0.8, wide, size * 1.6, colour, glows=True)
    wall.rect(x - wide / 2 + 2.5, y - size * 0.8 + 2.5, wide - 5, size * 1.6 - 5, SCREEN, glows=True)
    wall.text(x, y, text, size, blend(colour, WHITE, 0.6), glows=True)
    if reach:
        wall.lamp(x, y, 16, colour, reach, wide * 0.8)


def plate(wall, x, y, text, size, colour="#2f7a6a", letters=WHITE):
    """An enamel plate with a text."""
    wide = size * (len(text) * (0.66 if text.isascii() else 1.04) + 0.7)
    wall.rect(x - wide / 2, y - size * 0.75, wide, size * 1.5, colour, isEdged=True)
    wall.text(x, y, text, size, letters)


def gauge(part, level, count=10):
    """The water gauge. It has a lit bar for each hand's breadth of water."""
    front = part.box(0, 0, 0, 36, count * 22 + 16, 14, RAISED)
    for index in range(count):
        front.rect(-12, 12 + index * 22, 24, 13, blend(PINK, CYAN, index / count), glows=True, opacity=1 if index < level else 0.14)
    part.lamp(0, level * 12, 20, PINK, 130, 70)


def window(wall, x, y, wide, high, colours, frame, panes=(2, 2)):
    """A window. `colours` are those of the sky in it, from the bottom to the top."""
    wall.rect(x - 6, y - 6, wide + 12, high + 12, frame, isEdged=True)
    for index in range(10):
        colour = blend(*colours, index / 9)
        wall.rect(x, y + high * index / 10, wide, high * (1 - index / 10), colour, glows=True)
    wall.grid(x, y, wide, high, wide // panes[0], high // panes[1], shade(frame, 1.6), 1, 4)


def railing(part, start, end, colour=IRON, gap=40, high=100):
    count = max(1, round(math.dist(start, end) / gap))
    for index in range(count + 1):
        foot = between(start, end, index / count)
        part.rod([foot, add(foot, (0, high, 0))], 2.6 if index % 4 else 6, colour)
        if index:
            part.rod([add(between(start, end, (index - 1) / count), (0, high, 0)), add(foot, (0, high, 0))], 6, lit(colour))


def steps(part, count, wide, colour, rise=17, run=30):
    """Steps that lead upwards, away from the viewer."""
    for index in range(count - 1, -1, -1):
        part.box(0, 0, -index * run - run / 2, wide, rise * (index + 1), run, shade(colour, 0.7), lit(colour)).rect(
            -wide / 2, rise * (index + 1) - 3, wide, 3, lit(lit(colour))
        )


def puddles(floor, seed, colour, count=7, area=(-500, -250, 500, 350)):
    chance = random.Random(seed)
    for _ in range(count):
        x, y, size, phase = chance.uniform(*area[::2]), chance.uniform(*area[1::2]), chance.uniform(36, 90), chance.uniform(0, 6)
        angles = [index * math.pi / 14 for index in range(28)]
        radii = [size * (1 + 0.2 * math.sin(3 * angle + phase) + 0.12 * math.sin(5 * angle - phase)) for angle in angles]
        floor.polygon(
            [(x + 1.4 * radius * math.cos(angle), y + 0.8 * radius * math.sin(angle)) for angle, radius in zip(angles, radii)],
            colour,
            glows=True,
            opacity=0.2,
        )
        floor.lines([ring(x, y, size * share, count=18) for share in (0.18, 0.34)], 1, WHITE, 0.3)


def ripples(floor, seed, colours, area, count=60, size=1.0):
    chance = random.Random(seed)
    for colour in colours:
        starts = [(chance.uniform(*area[::2]), chance.uniform(*area[1::2])) for _ in range(count)]
        floor.lines([((x, y), (x + chance.uniform(30, 110) * size, y)) for x, y in starts], 5 * size, colour, 0.45)


def fishBucket(part, colour="#4fb4e8"):
    """A bucket with a fish that the lake has left behind, and that will be carried to the pool."""
    part.cylinder(0, 0, 0, 14, 30, colour, "#9ff0ff", 18)
    part.sprite(slanted(signs.fish(), 62), 0, 24, 0, 26)


def plant(part, high=70, colour="#c8745a"):
    part.cylinder(0, 0, 0, 12, 26, colour, "#3a2430", 17)
    dark, light = (solid("M0,90 C-34,20 -24,-50 0,-96 C24,-50 34,20 0,90Z", tone, 5) for tone in ("#2f8a6a", "#3fa87a"))
    part.sprite(
        "".join(
            group(leaf, transform=f"rotate({turn} 0 90)") for leaf, turn in ((dark, -46), (dark, 44), (light, -20), (light, 18), (dark, 0))
        ),
        0,
        24,
        0,
        high,
    )


def streetSign(part):
    """The street sign of the ward, which has lost its middle character."""
    part.rod([(0, 0, 0), (0, 250, 0)], 6, STEEL)
    plate(part.at(0, 0, 4), 0, 232, "夜＿里", 26)


def piano(part, colour="#4a2c3c"):
    part.box(0, 0, -8, 150, 124, 40, colour).rect(-62, 86, 124, 28, shade(colour), isEdged=True)
    part.box(0, 62, 24, 150, 10, 26, colour, PAPER)
    part.at(-70, 0, 30).top(72.5).grid(0, 4, 140, 12, 6, 0, GROUND, 0.9, 2.6)
    return part.at(0, 124)


def bricks(wall, wide, high, seed, colour, size=(44, 20)):
    chance = random.Random(seed)
    rows = [(x + row % 2 * size[0] / 2, row * size[1]) for row in range(high // size[1]) for x in range(0, wide - size[0], size[0])]
    for tone, opacity in ((colour, 0.2), (INK, 0.16)):
        wall.lines(
            [((x + 2, y + size[1] / 2), (x + size[0] - 2, y + size[1] / 2)) for x, y in rows if chance.random() < 0.3],
            size[1] - 4,
            tone,
            opacity,
        )


def tideMark(wall, wide, high):
    """The wet lower part of a wall, where the water stood an hour ago."""
    edge = [(x, high + 5 * math.sin(x / 37) + 3 * math.sin(x / 13)) for x in range(0, wide + 1, 20)]
    wall.polygon([(0, 0), *edge, (wide, 0)], "#143a6a", glows=True, opacity=0.28)
    wall.lines([edge], 1.6, "#9fe8ff", 0.35)
