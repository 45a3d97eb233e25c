"""排水口, the drain below the last step, with a lamp, and oranges that the ward leaves there for a supposed ghost."""
import math

from draw.svg import group, oval, trace
from draw.theme import GREEN, GROUND, RED
from places.furniture import bricks, crate, gauge, pendant, plate, puddles, railing, ripples, speaker, steps, tideMark
from places.part import ring
from places.scene import Scene
from things import belongings, goods, signs
from things.pen import BRASS, DARK, STEEL, around, ball, hoop, rod
from . import Venue


def build():
    scene = Scene("#5c6cb0", "#101848")
    scene.sky("#27306a", "#141a44")
    back, left, right = scene.room(-520, 900, -560, 900, "#8a98c8", "#141a44")
    for seed, (wall, wide) in enumerate(((back, 1420), (left, 1960), (right, 1960))):
        bricks(wall, wide, 900, seed, "#c8d8ff", (90, 44))
        tideMark(wall, wide, 150)
    for radius, colour in ((270, "#5a68a8"), (236, "#3a4688"), (216, "#070920")):
        back.disc(720, 210, radius, colour, isEdged=True)
    back.picture(group(goods.turbine("#3a5a8a"), opacity=0.8), 720, 210, 400)
    back.lines(
        [
            ((720 + x, max(0, 210 - math.sqrt(216**2 - x * x))), (720 + x, 210 + math.sqrt(216**2 - x * x)))
            for x in range(-180, 181, 45)
        ],
        9,
        "#5a68a8",
        1,
    )
    for x, y in ring(720, 210, 253, count=18):
        back.disc(x, y, 7, STEEL)
    plate(back, 1090, 330, "ZESTRO", 34, "#93204e")
    back.picture(hoop(0, 0, 92, 72, RED) + around(rod("M0,0 V-76", RED, 10), 5), 1090, 190, 100)
    back.rod([(1200, 0, 20), (1200, 440, 20), (1420, 460, 20)], 34, "#5a7a9c")
    left.text(1560, 300, "99", 130, "#c8d8ff")
    left.at(0, 0, 10).grid(1330, 0, 50, 900, 50, 34, "#c8845a", 1, 5)

    floor = scene.floor(-520, 900, -560, "#2c3c84", wet=0.6)
    ripples(floor, 8, ("#8fb0e8", "#ffb45a"), (-500, -300, 700, 520), 34, 0.6)
    puddles(floor, 3, "#8fb0e8", 5)
    flight = scene.thing(-390, -500, radius=500).at(0, 0, 300)
    steps(flight, 12, 250, "#98a8d8", 22)
    railing(flight, (122, 10, 0), (122, 264, -350), gap=70)
    for x, y in ((-30, 22), (-8, 22), (-19, 37)):
        flight.sprite(ball(0, 0, 80, "#ff9a3c") + oval(30, -76, 30, 12, GREEN), x + 60, y, -10, 22, glows=True)
    flight.sprite(belongings.letter(), -40, 40, -44, 44)
    flight.sprite(signs.openBook(), 30, 62, -74, 36)
    gauge(scene.thing(-205, -420), 1, 13)
    plate(scene.thing(-205, -410), 0, 320, "R2X", 20, STEEL, DARK)
    top = crate(scene.thing(300, -230, -20), "#6a5a7c", 120, 76)
    top.cylinder(-26, 0, 0, 24, 4, "#ff3f6f", GROUND)
    top.sprite(ball(0, 0, 84, BRASS) + ball(0, 0, 48, "#9fe8ff") + trace("M-46,0 H46 M0,-46 V46", BRASS, 7), 32, 0, 0, 44)
    speaker(scene.thing(420, -170, -36), 80, 120, ring="#ff3f6f")
    tree = scene.thing(520, -420)
    tree.rod([(0, 0, 0), (-10, 120, 0), (-60, 220, 20), (-150, 270, 40)], 9, "#4a3450")
    for x, y in ((-30, 160), (-74, 226), (-120, 236), (-150, 274), (-96, 270), (10, 120), (-40, 216)):
        tree.sprite(signs.blossom(), x, y - 14, 44, 30, glows=True)
    pendant(scene, 90, 250, -260, "#93204e", "#ff9a6a", 360)
    scene.walls.lamp(-300, 160, -200, "#cfe0ff", 260, 0)
    scene.air.beam((-380, 800, -500), (-160, 0, -160), 150, "#cfe0ff", 0.3)
    return scene


VENUE = Venue(build, 99, -10, 520, 180, -1)
