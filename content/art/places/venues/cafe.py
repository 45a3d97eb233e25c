"""滿水位, the café on the dam. Every cup is filled to the line; the ward office is the end of the counter."""
from draw.theme import GOLD, PINK, SCREEN
from places.furniture import chair, cup, neon, pendant, plant, puddles, roundTable, shelf, stool, window
from places.scene import Scene
from things import belongings, goods, signs
from things.pen import DARK, PAPER, sheetOfPaper
from . import Venue


def counter(scene):
    part = scene.thing(330, -150, -90, radius=300)
    part.box(0, 0, 0, 380, 100, 60, "#2f8a84").grid(-190, 0, 380, 100, 20, 0)
    part.box(0, 100, 0, 396, 6, 76, "#e0a870")
    top = part.at(0, 106)
    machine = top.box(-110, 0, -8, 84, 52, 44, "#d8485c")
    machine.rect(-34, 4, 68, 22, DARK)
    for x in (-22, 0, 22):
        machine.disc(x, 39, 6, PAPER)
        cup(top.at(-110 + x, 52), 0, -8)
    top.sprite(goods.snackBox(), -10, 0, 0, 40)
    top.sprite(belongings.telephone(), 150, 0, 6, 30)
    top.sprite(signs.megaphone(), 100, 0, 0, 36)
    cup(top, 46, 18)
    for z in (-270, -170, -70):
        stool(scene.thing(258, z), "#e0627c")


def jukebox(part):
    front = part.box(0, 0, 0, 84, 110, 56, "#8a3c5c")
    for radius, colour in ((42, PINK), (35, GOLD), (28, SCREEN)):
        front.disc(0, 110, radius, colour, glows=True)
        front.rect(-radius, 8, radius * 2, 102, colour, glows=True)
    front.picture(signs.record(), 0, 110, 44, glows=True)
    front.picture(signs.levelMeter(), 0, 50, 46, glows=True)
    part.lamp(0, 100, 50, PINK, 150, 90)


def build():
    scene = Scene("#8a6c9c", "#4a2850")
    back, left, right = scene.room(-800, 480, -420, 340, "#d8a088", "#6a4458")
    for wall, wide in ((back, 1280), (left, 1820), (right, 1820)):
        wall.rect(0, 0, wide, 84, "#7a4a44")
        wall.grid(0, 0, wide, 84, 26, 84)
    for x in (130, 400, 670):
        window(back, x, 100, 230, 190, ("#ff9a8a", "#2c2478"), "#6a4038", (1, 1))
        back.polygon([(x, 100), (x, 142), (x + 80, 150), (x + 160, 134), (x + 230, 146), (x + 230, 100)], "#6a3488", glows=True)
        for index in range(5):
            edge, high = x + 6 + index * 45, 116 + (index * 7 + x) % 17
            back.polygon([(edge, 100), (edge, high), (edge + 19, high + 11), (edge + 38, high), (edge + 38, 100)], "#3a2470", glows=True)
            back.rect(edge + 14, high - 11, 9, 8, "#ffd58a", glows=True)
        back.grid(x, 100, 230, 190, 115, 130, "#4a2838", 1, 5)
    back.disc(840, 250, 15, "#fff6fc", glows=True)
    neon(back, 1120, 262, "滿水位", GOLD, 36)
    back.rect(1060, 120, 150, 96, "#b8845a", isEdged=True)
    for x, lines in ((1088, ("里民大會", ("星期三", "共四案"))), (1136, ("尋貓", ("會打嗝",))), (1184, ("水位", ("四點起風",)))):
        back.picture(sheetOfPaper(*lines, "#2f7a6a"), x, 168 + x % 7, 56)
    for y in (150, 200, 250):
        shelf(right, 200, y, 280, y)
    right.rect(380, 140, 130, 130, "#24403c", isEdged=True)
    for index, text in enumerate(("拿鐵　滿", "美式　滿", "里務　免費")):
        right.text(445, 240 - index * 34, text, 20, PAPER)
    back.picture(belongings.clock(10), 975, 270, 44)
    for z in range(-300, 500, 200):
        scene.walls.box(-160, 322, z, 1280, 18, 16, "#5a3440")

    floor = scene.floor(-800, 480, -420, "#b07858", wet=0.22)
    floor.grid(-800, -700, 1280, 1120, 32, 0)
    puddles(floor, 2, "#ffd9a0", 3)
    counter(scene)
    jukebox(scene.thing(170, -380))
    for x, z in ((-330, -280), (-70, -300), (-250, 130)):
        top = roundTable(scene.thing(x, z))
        cup(top, -14, 10)
        cup(top, 18, -6, "#9fe0d8")
        top.sprite(belongings.sugarBag(), 2, 0, 22, 12)
        for side in (-1, 1):
            chair(scene.thing(x + side * 72, z - 10, -side * 70), "#2fa89a", "#4a2c3c")
        pendant(scene, x, 236, z)
    pendant(scene, 320, 236, -120)
    scene.thing(-142, -306, y=45).sprite(belongings.cat(), 0, 0, 20, 44)
    plant(scene.thing(-520, -360), 110)
    plant(scene.thing(250, 150), 90)
    scene.thing(200, 40).sprite(goods.carBattery(), 0, 0, 0, 46)
    return scene


VENUE = Venue(build, 100, 16)
