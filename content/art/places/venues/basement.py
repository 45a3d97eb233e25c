"""零時電台, the radio studio in the second basement of Sea View House. Its walls are still wet from the lake."""
import math
import random

from draw.svg import circle, meter
from draw.theme import CYAN, GOLD, GREEN, GROUND, ORANGE, PINK, RAISED, RED, SCREEN, VIOLET, WHITE
from places.furniture import BULBS, bricks, chair, crate, cup, fishBucket, neon, pendant, plate, puddles, speaker, table, tideMark
from places.scene import Scene
from things import belongings, club, goods, signs
from things.pen import DARK, STEEL, WOOD, ball, block, rod, sheetOfPaper
from . import Venue


def rack(part, seed):
    chance, front = random.Random(seed), part.box(0, 0, 0, 74, 200, 56, "#3a3468")
    for y in range(12, 190, 37):
        front.rect(-32, y, 64, 31, SCREEN)
        front.picture(club.dial(0, 0, 90, chance.uniform(-60, 60)), -18, y + 15, 24, glows=True)
        front.picture(
            meter(-80, 0, [chance.uniform(10, 110) for _ in range(6)], chance.choice((PINK, CYAN, GOLD)), 18, 14),
            14,
            y + 15,
            32,
            glows=True,
        )
    return part.at(0, 200)


def desk(part):
    top = table(part, 250, 84, "#8a5a6c")
    mixer = top.at(0, 0, 26, nod=-62)
    mixer.rect(-50, 0, 100, 56, RAISED, isEdged=True)
    mixer.grid(-42, 6, 84, 26, 12, 0, GROUND, 1)
    for index in range(8):
        mixer.rect(index * 12 - 46, 8 + index * 7 % 19, 8, 4, WHITE, glows=True)
        mixer.disc(index * 12 - 42, 44, 3, BULBS[index % 3], glows=True)
    top.sprite(belongings.telephone(), -92, 0, 10, 36)
    top.sprite(belongings.riceCooker(), 92, 0, 0, 50)
    top.rod([(-60, 0, -30), (-56, 60, -30), (-10, 74, 10)], 2.6, STEEL)
    top.sprite(block(-40, -80, 80, 160, STEEL, 40), -6, 58, 12, 22)
    cup(top, 60, 28)


def build():
    scene = Scene("#7468b0", "#2a1c58")
    back, left, right = scene.room(-470, 800, -400, 310, "#8a78b8", "#4a3c7c")
    bricks(back, 1270, 310, 1, "#d8b8ff", (60, 30))
    bricks(left, 1800, 310, 2, "#d8b8ff", (60, 30))
    for wall, wide in ((back, 1270), (left, 1800), (right, 1800)):
        tideMark(wall, wide, 104)
    left.text(1690, 236, "B2", 70, "#d8c8ff")
    left.rect(1400, 0, 104, 214, "#3f6a8a", isEdged=True)
    left.disc(1452, 160, 24, STEEL, isEdged=True)
    left.disc(1452, 160, 18, "#3fb0d8", glows=True)
    left.picture(signs.fish(), 1452, 160, 22)
    plate(left, 1452, 240, "海景大樓", 20, "#2f6ad0")
    left.picture(club.swimRing(), 1570, 170, 60)
    neon(back, 400, 250, "ON AIR", PINK, 36, 320)
    back.rect(280, 116, 240, 92, "#2a2450", isEdged=True)
    back.grid(280, 116, 240, 92, 20, 23, VIOLET, 0.4, 5)
    back.picture(belongings.clock(0), 590, 236, 52)
    back.picture(sheetOfPaper("來電", ("正正正", "零通"), PINK), 590, 160, 62)
    for y, thick, colour in ((292, 16, "#6a5a9c"), (274, 8, "#c8647c")):
        scene.walls.rod([(-455, y, 600), (-455, y, -385)], thick, colour)
        scene.walls.rod([(-455, y, -385), (800, y, -385)], thick, colour)
    for y in (130, 175, 220):
        back.box(780, y, 12, 220, 3, 24, WOOD)
        for index in range(8):
            back.at(0, 0, 16).picture(goods.cassette((PINK, CYAN, GOLD, GREEN)[(index + y) % 4]), 688 + index * 26, y + 12, 25)

    floor = scene.floor(-470, 800, -400, "#54488c", wet=0.42)
    floor.grid(-470, -800, 1270, 1200, 90, 90)
    puddles(floor, 7, CYAN)
    floor.lines([[(-300 + index * 30, 250 - index * 24 + 30 * math.sin(index * 0.9)) for index in range(22)]], 3, ORANGE, 0.8)
    rack(scene.thing(-410, -330, 40), 1).sprite(belongings.cat("#4a4468"), 0, 0, 0, 46)
    rack(scene.thing(-310, -362), 2).sprite(belongings.telephone(GOLD), 0, 0, 0, 34)
    scene.walls.lamp(-340, 130, -280, CYAN, 240, 0)
    desk(scene.thing(-60, -290))
    chair(scene.thing(110, -220, -50), "#e0508c")
    aerial = scene.thing(200, -300)
    aerial.rod([(0, 0, 0), (0, 250, 0)], 4, STEEL)
    aerial.sprite(ball(0, 0, 70, STEEL, 90) + circle(14, 0, 12, RED) + rod("M14,0 L96,-30", DARK, 5), 0, 200, 0, 70)
    speaker(scene.thing(330, -190, -30), ring=PINK).sprite(belongings.telephone(GREEN), 0, 0, 0, 34)
    crate(scene.thing(-330, 60, 30), "#c8647c").sprite(signs.record(), 0, -10, 0, 40)
    fishBucket(scene.thing(190, 110))
    pendant(scene, -170, 220, -220, "#2f7a5a")
    pendant(scene, 330, 240, -100, "#c8647c")
    return scene


VENUE = Venue(build, 92, -16)
