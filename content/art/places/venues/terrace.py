"""The terrace on the dam, where the last tram ends. Below lies the ward in its bowl, roof by roof, with water still in the middle."""
import math

from draw.theme import CYAN, ORANGE, PINK
from places.dam import deck
from places.furniture import WARM, lampString, ripples
from places.scene import Scene
from places.ward import horizon, quarter
from . import Venue

WATER = -1500


def isLake(x, z):
    return math.hypot((x - 900) / 2000, (z + 6400) / 2300) < 1


def build():
    scene = Scene("#8070c0", "#7a449c", 15000)
    scene.sky("#f0789c", "#7a3a98", "#2a2270", "#0d0f34")
    horizon(scene, ("#5a3088", "#43287c"), "#ffe0f4", 11, 8, size=850)
    water = scene.floor(-26000, 26000, -24000, "#7058c8", front=-600, y=WATER, wet=0.5)
    ripples(water, 4, ("#ffb0d8", "#8fe9ff"), (-1200, 4000, 3000, 9000), 40, 5)
    water.lines(
        [((y * 0.19 - 160 - y % 700 / 4, y), (y * 0.19 + 160 + y % 900 / 4, y)) for y in range(4200, 20000, 370)], 90, "#ffe8f8", 0.6
    )
    quarter(
        scene,
        7,
        (-7600, 8400),
        (-3100, -4000, -5000, -6200, -7600, -9300, -11500),
        lambda x, z: WATER,
        lambda x, z: isLake(x, z) or abs(x - z * -0.19) < 420,
        (1, 1, 2, 2),
    )
    for x, z, colour in ((-2400, -3600, WARM), (2900, -3700, PINK), (-600, -4400, CYAN), (-3800, -6000, ORANGE), (4400, -6400, WARM)):
        scene.walls.lamp(x, WATER + 700, z, colour, 1100, 900)
        lampString(scene.thing(x, z + 300, y=WATER, radius=1200), (-800, 720, 0), (800, 680, 200), 150, 10, 5)
    for x, colour in ((-2000, CYAN), (3400, PINK)):
        scene.air.beam((x, WATER + 500, -7000), (x * 1.5, 4000, -7000), 600, colour, 0.3)

    post = deck(scene, 5)
    post.lamp(-80, 220, 80, WARM, 300, 0)
    lampString(scene.thing(0, -100, radius=900), (-900, 330, 0), (470, 296, 0), 34, 16, 0.9)
    return scene


VENUE = Venue(build, -1, 0, 400, 165, 6)
