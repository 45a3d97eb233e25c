"""The backdrops of the club: a wall with the stage in front of it, and a floor.

The wall is 27 units wide and goes from y = 0 to y = 7.4. The floor has half the resolution and goes from y = 0.1 to y =
-8.6. The lines on the floor run towards the horizon of the lanes, which is at y = 0.94.
"""
import random

from draw.colour import blend
from draw.drawing import drawing
from draw.svg import circle, glow, group, placed, rect, shape, trace, wash, words
from draw.theme import CYAN, GOLD, GROUND, PINK, VIOLET

WIDTH, HEIGHT = 2700, 740
MIDDLE = WIDTH / 2
BACK, EDGE, FOOT = 595, 690, 732  # of the stage: its back edge, its front edge and its foot, in pixels from the top


def masonry(width, height, stagger, colours, seed):
    dice = random.Random(seed)
    return "".join(
        rect(column * width - row % 2 * stagger, row * height, width - 5, height - 5, dice.choice(colours), 3, opacity=round(tone, 2))
        for row in range(BACK // height + 1)
        for column in range(WIDTH // width + 2)
        if (tone := dice.uniform(0.04, 0.26)) > 0.06
    )


def truss():
    zigzag = "".join(f"M{x},212 l36,38 l36,-38" for x in range(0, WIDTH, 72))
    hangers = "".join(f"M{x},0 V210" for x in range(150, WIDTH, 480))
    return trace(hangers, "#1b1640", 5) + trace(zigzag, "#2e2763", 5) + trace(f"M0,210 H{WIDTH} M0,252 H{WIDTH}", "#3a3178", 7)


def room(surface, stage, edgeLight, wallLight):
    planks = "".join(f"M{MIDDLE + step * 96},{BACK} L{MIDDLE + step * 112},{EDGE}" for step in range(-14, 15))
    return drawing(
        WIDTH,
        HEIGHT,
        surface
        + glow(MIDDLE, BACK, 1150, wallLight, 0.42, 400)
        + wash(0, 0, WIDTH, 420, [(0, GROUND, 0.95), (0.5, GROUND, 0.55), (1, GROUND, 0)])
        + truss()
        + wash(0, BACK, WIDTH, EDGE - BACK, [blend(stage, GROUND, 0.55), stage])
        + trace(planks, GROUND, 2, opacity=0.3)
        + glow(MIDDLE, EDGE - 30, 900, wallLight, 0.3, 60)
        + wash(0, EDGE, WIDTH, HEIGHT - EDGE, ["#1a1240", "#0e0a24"])
        + rect(0, EDGE - 2, WIDTH, 5, edgeLight, opacity=0.7)
        + rect(0, FOOT, WIDTH, HEIGHT - FOOT, GROUND)
        + wash(0, 0, WIDTH, HEIGHT, [(0, GROUND, 0.9), (0.2, GROUND, 0), (0.8, GROUND, 0), (1, GROUND, 0.9)], x2=1, y2=0),
    )


def bareWall():
    panels = "".join(f"M{x},0 V{BACK}" for x in range(70, WIDTH, 320)) + f"M0,330 H{WIDTH}"
    holes = "".join(circle(x, y, 5, GROUND, opacity=0.5) for x in range(150, WIDTH, 160) for y in (380, 540))
    return room(rect(0, 0, WIDTH, BACK, "#1d1745") + trace(panels, "#120e2e", 4) + holes, "#2b1f63", VIOLET, VIOLET)


def brickWall():
    def warning(x):
        sign = shape("M0,-40 L44,34 H-44Z", GOLD, stroke=GOLD, stroke_width=10, stroke_linejoin="round")
        bolt = shape("M5,-18 L-12,8 H-1 L-5,28 L13,0 H2Z", GROUND)
        return placed(sign + bolt + words(0, 76, "高壓危險", 30, GOLD, "middle"), x, 330, 0.8, opacity=0.4)

    pipes = "".join(
        f"M{MIDDLE + side * x},{BACK} V{top + 24} q0,-24 {side * 24},-24 H{MIDDLE + side * 1400}"
        for side in (-1, 1)
        for x, top in ((985, 300), (1012, 326))
    )
    surface = (
        rect(0, 0, WIDTH, BACK, "#22123a")
        + masonry(76, 30, 38, ("#b0486a", "#8a3f7c", "#c05a5c"), 4)
        + trace(pipes, "#150e30", 16)
        + trace(pipes, "#3d3470", 10)
        + warning(MIDDLE - 470)
    )
    return room(surface, "#33205e", PINK, "#b03c9c")


def tileWall():
    depths = words(MIDDLE - 430, 340, "3.0m", 54, "#bdf0ff", "middle", opacity=0.3)
    rails = "".join(f"M{x},{BACK} V290 q0,-30 {bend},-30" for x, bend in ((350, -24), (420, -24)))
    ladder = rails + "".join(f"M350,{y} h70" for y in range(330, BACK, 56))
    surface = (
        rect(0, 0, WIDTH, BACK, "#0c1d44")
        + masonry(44, 44, 0, ("#2f8ad8", "#2fb0d0", "#3f6ad8"), 7)
        + rect(0, 352, WIDTH, 39, "#06102c", opacity=0.55)
        + depths
        + group(trace(ladder, "#08102c", 14) + trace(ladder, "#5a7ab8", 8), opacity=0.8)
    )
    return room(surface, "#14376b", CYAN, "#1f8ad0")


def floor(near, lines):
    width, height, horizon = 1350, 435, -42
    rays = "".join(f"M{width / 2},{horizon} L{width / 2 + step * 330},{height}" for step in range(-24, 25))
    rungs = "".join(f"M0,{horizon + 480 / depth:.0f} H{width}" for depth in (1.15, 1.45, 1.9, 2.5, 3.3, 4.4, 6, 8.2))
    return drawing(
        width,
        height,
        wash(0, 0, width, height, [(0, near), (0.3, blend(near, GROUND, 0.6)), (1, GROUND)])
        + trace(rays + rungs, lines, 1.2, opacity=0.16)
        + glow(width / 2, 10, 520, lines, 0.22, 90)
        + wash(0, 0, width, height, [(0, GROUND, 0.6), (0.06, GROUND, 0), (0.5, GROUND, 0), (1, GROUND, 1)])
        + wash(0, 0, width, height, [(0, GROUND, 0.9), (0.2, GROUND, 0), (0.8, GROUND, 0), (1, GROUND, 0.9)], x2=1, y2=0),
    )
