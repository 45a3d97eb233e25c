"""大樓梯: ninety-nine steps from the dam down into the ward, seen from a landing. A place opens when its doorstep is dry."""
import random

from draw.theme import CYAN, PINK, WHITE
from places.furniture import IRON, WARM, gauge, lampString, legs, plant, puddles, railing, steps, streetSign
from places.scene import Scene
from places.ward import horizon, house, shopFront
from things import belongings, goods, signs
from things.pen import PAPER, sheetOfPaper, slanted
from . import Venue


def flight(scene, z, y, count):
    part = scene.thing(60, z - count * 30, y=y, radius=700).at(0, 0, count * 30)
    steps(part, count, 400, "#b0a0d8")
    for x in (-196, 196):
        railing(part, (x, 10, 0), (x, count * 17, -count * 30), gap=60, high=90)
    part.rod([(200, 0, 10), (200, 300, 10)], 8, IRON)
    part.halo(200, 310, 10, 70, WARM, 0.9, 15)
    part.lamp(200, 300, 30, WARM, 380, 200)


def build():
    scene = Scene("#7468b8", "#6a3c94", 5200)
    scene.sky("#e8649c", "#6a3494", "#241c68", "#0f0e38")
    horizon(scene, ("#54297c", "#3a2470"), "#ffe0f4", -14, 22, size=800)
    floor = scene.floor(-3000, 3000, -3000, "#6a5ca8", wet=0.42)
    floor.grid(-900, -700, 1800, 1200, 70, 70)
    puddles(floor, 1, "#ff9bd2", 9)
    dam = scene.thing(0, -3000, radius=4000)
    dam.box(0, 0, 0, 7000, 820, 200, "#8a7ac0").grid(-3500, 0, 7000, 820, 350, 160, thick=8)
    shopFront(dam.box(160, 820, 0, 620, 330, 200, "#6a4a8c"), 620, "滿水位", "#2fa89a")
    lampString(dam, (-2400, 1100, 100), (-150, 1150, 100), 120, 14, 4)
    for index in (2, 1, 0):
        flight(scene, -330 - index * 760, index * 272, 16)
    chance = random.Random(99)
    for index in range(3):
        for x, turn in ((-470, 24), (620, -30)):
            z, y = -640 - index * 760, index * 272
            house(scene, chance, x, z, turn, y, 480, 420, 2 - index % 2, (("失物招領", CYAN), ("貝殼攤", PINK))[x > 0] if index == 0 else None)
            house(scene, chance, x * 2.3, z + 120, turn, y, 560, 420, 2)
    gauge(scene.thing(-190, -280), 5, 11)
    streetSign(scene.thing(215, -300, -8))
    board = scene.thing(-420, -150, 30)
    legs(board, 130, 100, 0, IRON, 6)
    front = board.box(0, 90, 0, 150, 96, 6, "#b8845a")
    notices = (("里民大會", "星期三", "共四案"), ("尋貓", "不怕水", "會打嗝"), ("徵送電員", "每晚一趟", "九十九階"))
    for x, (heading, *lines) in zip((-46, 0, 46), notices):
        front.picture(sheetOfPaper(heading, lines, "#2f7a6a"), x, 48, 60)
    tub = scene.thing(370, 20, -30)
    tub.box(0, 6, 0, 140, 50, 66, PAPER, "#7fe0f0")
    tub.sprite(slanted(signs.fish(), 30), -10, 54, 0, 40)
    scene.thing(-50, -400, y=51).sprite(belongings.cat(), 0, 0, 0, 48)
    scene.thing(-210, 90).sprite(goods.carBattery(), 0, 0, 0, 50)
    plant(scene.thing(290, -310), 80)
    scene.thing(170, -345).at(0, 0, 20).text(0, 9, "55", 14, WHITE)
    lampString(scene.thing(60, -320, radius=600), (-420, 500, -130), (420, 500, -130), 60, 14, 1.2)
    return scene


VENUE = Venue(build, 1, 7, 560, 200, -4)
