"""鐵皮頂, the tin roof above the bakery, at sunset. The table is laid for four, but the fourth place stays empty."""
import random

from draw.theme import GOLD, WHITE
from places.furniture import (
    IRON,
    WARM,
    chair,
    crate,
    fishBucket,
    lampString,
    legs,
    piano,
    plant,
    plate,
    puddles,
    railing,
    ripples,
    table,
    window,
)
from places.scene import Scene
from places.ward import horizon, quarter, tinRoof
from things import belongings, goods
from things.pen import PAPER, STEEL
from . import Venue


def oven(part):
    front = part.box(0, 0, 0, 300, 240, 240, "#f0c8a8")
    window(front, -120, 90, 130, 100, ("#ff9a4f", "#ffe9b8"), "#8a4a44", (1, 1))
    for x in (-96, -56, -16):
        front.picture(belongings.croissant(), x, 106, 40, glows=True)
    front.rect(44, 0, 78, 180, "#2f8a84", isEdged=True)
    plate(front, -20, 206, "午後三拍", 24, "#7c2440", GOLD)
    tinRoof(part.at(0, 240), random.Random(4), 300, 240, "#f0c8a8")
    part.cylinder(-90, 270, 30, 16, 110, STEEL)
    for index in range(4):
        part.halo(-90 + index * 26, 400 + index * 36, 30, 50 + index * 14, WHITE, 0.4)
    part.lamp(-50, 140, 150, WARM, 220, 0)


def build():
    scene = Scene("#e0a0b0", "#f09098", 11000)
    scene.sky("#ffd9a0", "#ff9a7a", "#a8549c", "#3a3488")
    horizon(scene, ("#c8608c", "#a04c8c"), "#fff0b8", 8, 4, stars=0, size=1100)
    water = scene.floor(-26000, 26000, -24000, "#ffb0a0", y=-420, wet=0.35)
    ripples(water, 3, ("#fff0c8", "#d8609c"), (-5000, 1200, 6000, 12000), 110, 9)
    water.lines(
        [((x * 0.14 - 200 - x % 700 / 3, x), (x * 0.14 + 200 + x % 900 / 3, x)) for x in range(1800, 22000, 530)], 150, "#fff6d0", 0.6
    )
    quarter(scene, 12, (-5200, 6000), (-2300, -3500, -5200, -7400), lambda x, z: -420, lambda x, z: abs(x + z * 0.14) < 700, (1, 1, 1, 2))

    floor = scene.floor(-900, 700, -500, "#d8645c", wet=0.2)
    floor.rect(-200, -200, 220, 700, "#3f9aa8", opacity=0.5)
    floor.grid(-900, -900, 1600, 1400, 24, 0, "#ffd0a8", 0.3, 5)
    floor.grid(-900, -900, 1600, 1400, 0, 280, opacity=0.3)
    puddles(floor, 5, "#fff0c8", 7)
    rail = scene.thing(0, -500, radius=900)
    railing(rail, (-900, 0, 0), (700, 0, 0), "#8a4a6c", 50, 90)
    railing(scene.thing(700, -490, radius=900), (0, 0, -10), (0, 0, 900), "#8a4a6c", 50, 90)
    for x in (130, 190, 480):
        rail.sprite(belongings.gull(), x, 92, 0, 50, isFlipped=x == 130)
    oven(scene.thing(-470, -330, 24, radius=300))
    top = table(scene.thing(250, -220, -14), 190, 90, PAPER)
    for x in (-68, -22, 24, 70):
        top.cylinder(x, 0, 18, 15, 2, WHITE)
        if x < 70:
            top.sprite(belongings.croissant(), x, -4, 18, 26)
    top.sprite(belongings.trumpet(), 0, -14, -20, 56)
    for x, z, turn in ((190, -300, -14), (270, -290, -14), (120, -230, 76), (385, -190, -104)):
        chair(scene.thing(x, z, turn), "#7c2440", GOLD)
    piano(scene.thing(-170, -400, 6), "#7c4440").sprite(belongings.gull(), 30, 0, 0, 50)
    tank = scene.thing(610, -410)
    legs(tank, 80, 110, 80, IRON, 6)
    tank.cylinder(0, 110, 0, 60, 130, "#e0e4ff")
    crate(crate(scene.thing(-290, 90, 20))).sprite(goods.bun(), 0, -2, 0, 44)
    plant(scene.thing(330, 110), 70)
    fishBucket(scene.thing(-90, -300))
    lampString(scene.thing(0, -340, radius=900), (-330, 270, 60), (610, 240, -70), 50, 16)
    return scene


VENUE = Venue(build, 12, 4, 520, 150, 3)
