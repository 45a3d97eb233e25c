"""九號變電所, the player's club, in an old substation."""
import math

from draw.colour import blend
from draw.theme import CYAN, GOLD, GROUND, LINE, ORANGE, PINK, SCREEN, VIOLET
from places.furniture import bricks, cup, fishBucket, lampString, neon, plate, puddles, speaker, stool, table, tideMark
from places.scene import Scene
from things import club, goods
from things.pen import DARK, WOOD, solid
from . import Venue


def transformer(part):
    part.box(0, 0, 0, 130, 170, 100, "#6a8a8c").grid(-52, 16, 104, 100, 13, 0, opacity=0.4, thick=5)
    part.at(0, 0, 51).picture(solid("M0,-80 L90,70 H-90Z", GOLD) + goods.flash(0, 16, 1.6, DARK), 0, 142, 40)
    for x in (-40, 0, 40):
        for level in range(4):
            part.cylinder(x, 170 + level * 13, 0, 14, 9, "#c8845a", topRadius=7)
        part.rod([(x, 220, 0), (x + 20, 300, -30), (x + 60, 420, -40)], 3, GROUND)


def build():
    scene = Scene("#7058a8", "#34185c")
    back, left, right = scene.room(-760, 520, -520, 420, "#c8707c", "#3a2860")
    for seed, (wall, wide) in enumerate(((back, 1280), (left, 1920), (right, 1920))):
        bricks(wall, wide, 420, seed, "#ffb8a0")
        tideMark(wall, wide, 60)
    back.rect(420, 90, 620, 270, SCREEN, isEdged=True)
    for column in range(19):
        count = int(4 + 8 * abs(math.sin(column * 0.8 + 1)) * math.exp(-(((column - 9) / 9) ** 2)))
        back.lines(
            [((440 + column * 31, 110 + row * 21), (462 + column * 31, 110 + row * 21)) for row in range(count)],
            14,
            blend(CYAN, PINK, column / 18),
            0.9,
        )
    back.lamp(560, 220, 90, CYAN, 300, 0)
    back.lamp(900, 220, 90, PINK, 320, 0)
    neon(right, 250, 290, "九號變電所", GOLD, 38, 260)
    right.picture(club.meterWall(), 130, 180, 130)
    right.at(0, 0, 10).picture(club.fuseBox(), 290, 160, 130)
    right.at(0, 0, 10).picture(club.mainSwitch(), 410, 160, 80)
    plate(back, 270, 300, "高壓危險", 28, GOLD, DARK)

    floor = scene.floor(-760, 520, -520, "#5a4490", wet=0.42)
    floor.grid(-760, -800, 1280, 1320, 80, 80, VIOLET, 0.4)
    puddles(floor, 9, PINK, 5)
    stage = scene.thing(-30, -400, radius=400)
    front = stage.box(0, 0, 0, 680, 40, 230, "#3a2c70")
    front.lines([((x, 2), (x + 26, 38)) for x in range(-330, 320, 44)], 16, GOLD, 0.7)
    top = table(stage.at(0, 40, 20), 200, 70, "#2b2656", 90)
    for x, colour in ((-60, CYAN), (60, PINK)):
        top.cylinder(x, 0, 0, 28, 5, colour, GROUND)
    top.box(0, 0, 0, 40, 8, 44, LINE)
    for x, colour in ((-280, CYAN), (280, PINK)):
        speaker(speaker(stage.at(x, 40), 90, 110, ring=colour), 70, 80, ring=colour)
    transformer(scene.thing(-490, -400, 14))
    for x, z in ((330, 30), (-330, 90)):
        reel = scene.thing(x, z)
        for y, radius, high, colour in ((0, 50, 6, WOOD), (6, 34, 60, ORANGE), (66, 50, 6, WOOD)):
            reel.cylinder(0, y, 0, radius, high, colour)
        cup(reel.at(0, 72), -20, 10)
        reel.sprite(club.helmet() if x > 0 else goods.carBattery(), 14, 68, 0, 38)
    stool(scene.thing(400, -90), PINK)
    fishBucket(scene.thing(250, -230))
    scene.thing(0, -200, y=300).sprite(club.insulatorBall(), 0, 0, 0, 70)
    lampString(scene.thing(0, -220, radius=800), (-760, 400, 80), (520, 400, -160), 70, 20)
    for x, colour in ((-330, CYAN), (270, PINK)):
        scene.air.beam((x, 410, -300), (-x * 0.3, 0, -120), 130, colour, 0.4)
    return scene


VENUE = Venue(build, 55, 16, 520, 170, 0)
