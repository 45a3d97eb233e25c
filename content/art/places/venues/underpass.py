"""地下道, the underpass, where every sound echoes for eleven seconds, with the machines that 顧遙 repairs."""
from draw.colour import blend
from draw.svg import group
from draw.theme import CYAN, GOLD, ORANGE, VIOLET, WHITE
from places.furniture import BULBS, fishBucket, neon, plate, puddles, speaker, table, tideMark, window
from places.scene import Scene
from things import belongings, signs
from things.pen import PAPER
from . import Venue


def machines(part):
    top = table(part, 190, 64, "#54608c")
    for x, wide, high, colour in ((-56, 64, 16, "#e8e4d8"), (14, 56, 24, "#c8647c"), (68, 40, 40, "#5a6a9c")):
        front = top.box(x, 0, 0, wide, high, 40, colour)
        for index in range(wide // 9):
            front.rect(index * 9 - wide / 2 + 3, 4, 5, 6, BULBS[index % 3], glows=True)
    top.sprite(signs.loop(), 68, 42, 0, 36, glows=True)
    top.sprite(belongings.screwdriver(), -56, 16, 0, 26)


def build():
    scene = Scene("#5460a8", "#6a8ad8", 3600)
    back, left, right = scene.room(-330, 330, -2400, 300, "#a8b8e8", "#5a64a0")
    back.rect(170, 0, 320, 300, "#d8f4ff", glows=True)
    back.grid(170, 0, 320, 200, 0, 20, "#6a8ad8", 0.8, 8)
    back.lamp(330, 150, 60, "#d8f4ff", 700, 620)
    for wall in (left, right):
        wall.rect(0, 100, 3800, 22, "#3fb0c8")
        wall.grid(0, 0, 3800, 300, 30, 30, opacity=0.16)
        tideMark(wall, 3800, 56)
    right.rect(1620, 0, 260, 250, "#141a4c", glows=True)
    for index in range(9):
        right.rect(1620, index * 22, 260, 9, blend("#2a3480", "#ffc46a", index / 9), glows=True)
    plate(right, 1750, 272, "出口　往 77 階", 22, "#2f9a6a")
    for x, sign, colour in ((2010, signs.umbrella(), CYAN), (2130, signs.record(), "#c8647c"), (2250, signs.blossom(), "#5a3ca8")):
        right.rect(x - 46, 126, 92, 124, colour, isEdged=True)
        right.picture(sign, x, 196, 76)
        right.lines([((x - 30, 142), (x + 30, 142))], 6, WHITE, 0.8)
    neon(right, 2478, 210, "00:11", "#8a7bff", 32, 240)
    for index in range(4):
        left.picture(group(signs.loop(), opacity=0.9 - index * 0.22), 1620 + index * 190, 190, 170 - index * 18, glows=True)
    for z in range(-2100, 500, 420):
        arch = scene.thing(0, z, radius=500)
        for x in (-318, 318):
            scene.thing(x, z).box(0, 0, 0, 24, 300, 36, "#8898d0")
        arch.box(0, 276, 0, 660, 24, 36, "#8898d0")
        arch.rod([(-110, 270, 0), (110, 270, 0)], 7, "#e0fcff", glows=True)
        arch.lamp(0, 262, 0, "#6ff0ff" if z % 840 else "#a89bff", 250, 150)

    floor = scene.floor(-330, 330, -2400, "#4a5498", wet=0.5)
    floor.grid(-330, -900, 660, 3300, 110, 110)
    floor.lines([((-130, -900), (-130, 2400))], 26, GOLD, 0.45)
    puddles(floor, 8, "#9fe8ff", 10, (-240, -200, 240, 1100))
    machines(scene.thing(230, -250, -50))
    speaker(speaker(scene.thing(-240, -240, 24), 104, 104, ring=ORANGE), 80, 90, ring=CYAN)
    speaker(scene.thing(240, 20, -40), 90, 100, ring=ORANGE).sprite(belongings.stopwatch("174"), 0, 0, 0, 26)
    vending = scene.thing(-280, -620, 70)
    window(vending.box(0, 0, 0, 100, 186, 70, "#d8485c"), -38, 80, 76, 90, ("#fff0c8", "#9ff5ff"), PAPER, (4, 3))
    vending.lamp(0, 120, 70, "#ffe9b8", 200, 90)
    scene.thing(180, -560).sprite(signs.umbrella(VIOLET), 0, 0, 0, 90)
    scene.thing(-150, 130).cylinder(0, 0, 0, 17, 56, ORANGE, topRadius=3)
    fishBucket(scene.thing(90, -420))
    for z in (-500, -1000, -1500):
        scene.air.halo(0, 10, z, 420, "#a8c8ff", 0.26)
    return scene


VENUE = Venue(build, 78, 20, 480)
