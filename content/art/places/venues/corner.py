"""轉角, where the band 紅線禁停 plays beside a red curb. Their van stops there in spite of forty-one parking tickets."""
import random

from draw.svg import circle, trace
from draw.theme import ORANGE, PINK, RED
from places.furniture import IRON, gauge, lampString, puddles, sagging, speaker, streetSign
from places.scene import Scene
from places.ward import horizon, house
from things import belongings, signs
from things.pen import DARK, PAPER, STEEL, ball, sheetOfPaper, slanted
from . import Venue


def van(part):
    side = part.at(0, 0, 80)
    part.box(0, 30, 0, 400, 150, 160, "#f4efe6")
    side.rect(-200, 84, 400, 14, "#e8303c")
    for x, wide in ((-184, 84), (-84, 110), (42, 130)):
        side.rect(x, 112, wide, 54, "#3a3478", isEdged=True)
    for x in (-120, 120):
        side.disc(x, 34, 34, DARK, isEdged=True)
        side.disc(x, 34, 15, STEEL)
    side.picture(signs.thread(), 0, 58, 46)
    for index in range(4):
        side.picture(slanted(sheetOfPaper("罰單", ()), index * 9 - 14), -166 + index * 17, 130, 26)
    nose = part.at(-200, 0, 0, -90)
    nose.rect(-68, 112, 136, 56, "#3a3478", isEdged=True)
    for x in (-54, 54):
        nose.disc(x, 66, 12, "#fff6cc", glows=True)
    speaker(part.at(60, 180), 70, 70, ring=RED)


def tickets(part, start, end):
    points = sagging(start, end, 46, 16)
    part.rod(points, 1.2, PAPER)
    for index, (x, y, z) in enumerate(points[1:-1]):
        part.sprite(slanted(sheetOfPaper("違停", (str(index + 27),)), index * 7 % 13 - 6), x, y - 32, z, 36)


def build():
    scene = Scene("#7a5494", "#5a2458", 4200)
    scene.sky("#c8486a", "#5a2060", "#1a0c38")
    horizon(scene, ("#4a1c54", "#341648"), "#ffd0d8", 30, 20, size=600)
    floor = scene.floor(-4000, 4000, -5000, "#54406c", wet=0.45)
    floor.polygon([(-4000, 170), (130, 170), (230, 200), (290, 290), (300, 4000), (-4000, 4000)], "#9a84a8")
    floor.grid(-1300, 200, 1540, 260, 60, 60)
    floor.lines([((-4000, 170), (130, 170), (190, 178), (236, 202), (274, 244), (296, 310), (300, 4000))], 26, "#f0303c", 1)
    floor.lines([((x, 240), (x, 420)) for x in range(380, 860, 90)], 46, PAPER, 0.5)
    floor.disc(-140, -60, 38, IRON, isEdged=True)
    puddles(floor, 4, ORANGE, 9, (-500, -260, 700, 120))
    chance = random.Random(31)
    house(scene, chance, -90, -680, wide=520, shop=("唱片行乾燥箱", PINK))
    house(scene, chance, -660, -690, wide=560, storeys=3, shop=("銅板雜貨", "#2fa89a"))
    house(scene, chance, -1250, -680, wide=560)
    for index in range(4):
        house(scene, chance, -70, -1220 - index * 540, 90, storeys=2 + index % 2)
        house(scene, chance, 1200, -620 - index * 560, -90, storeys=3 - index % 2, shop=("宵夜", ORANGE) if index == 1 else None)
    house(scene, chance, 1220, 0, -90)
    house(scene, chance, 560, -3300, wide=620, storeys=3)
    van(scene.thing(-470, -150, 14, radius=300))
    post = scene.thing(215, -270)
    post.rod([(0, 0, 0), (0, 380, 0), (-14, 410, 10), (-80, 420, 50)], 10, IRON)
    post.halo(-84, 410, 52, 60, ORANGE, 0.9, 14)
    post.lamp(-84, 400, 52, "#ffb060", 420, 260)
    scene.air.beam((131, 404, -218), (90, 0, -120), 190, "#ffc890", 0.3)
    post.sprite(
        ball(0, 0, 96, "#e8303c") + circle(0, 0, 70, "#2f6ad0") + trace("M-52,-52 L52,52 M52,-52 L-52,52", "#e8303c", 18), 0, 190, 8, 66
    )
    tickets(scene.thing(0, -300, radius=600), (-720, 430, -120), (215, 380, 30))
    streetSign(scene.thing(620, -330, -24))
    gauge(scene.thing(470, -900), 6)
    speaker(scene.thing(60, -230), 76, 96, "#3a2438", RED).sprite(belongings.cat(), 0, 0, 0, 44)
    for x, z in ((250, 40), (330, -60)):
        cone = scene.thing(x, z)
        cone.box(0, 0, 0, 38, 4, 38, ORANGE)
        cone.cylinder(0, 4, 0, 15, 56, ORANGE, topRadius=3)
    scene.thing(-90, -400).box(0, 0, 0, 50, 120, 44, "#2f8a5a").rect(-16, 92, 32, 6, DARK)
    lampString(scene.thing(600, -1100, radius=600), (-440, 470, 0), (400, 450, 100), 70, 12, 1.8)
    return scene


VENUE = Venue(build, 31, 12, 560, 180, -2)
