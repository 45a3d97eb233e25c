"""夜里國小: the gym, decorated for a graduation that the water cancelled 31 years ago. The chairs still stand in their rows."""
from draw.colour import INK
from draw.theme import BLUE, GOLD, GREEN, ORANGE, RED, WHITE
from places.furniture import bunting, chair, fishBucket, piano, plate, puddles, steps, tideMark, window
from places.part import ring
from places.scene import Scene
from things import belongings, goods, signs
from things.pen import PAPER, STEEL, WOOD
from . import Venue


def stage(scene, back):
    back.rect(330, 90, 740, 380, "#3a2440")
    for x, wide in ((330, 130), (940, 130)):
        back.rect(x, 90, wide, 380, "#c8384c")
        back.grid(x, 90, wide, 380, 22, 0, INK, 0.3, 8)
    back.polygon([(320, 490), *((320 + index * 38, 420 + 22 * (index % 2)) for index in range(21)), (1080, 490)], "#d8485c", isEdged=True)
    plate(back, 700, 350, "第三十一屆畢業典禮", 42, "#fff4dc", "#b8384c")
    back.picture(signs.schoolCap(), 700, 230, 130)
    part = scene.thing(0, -690, radius=500)
    part.box(0, 0, 0, 800, 90, 220, "#a8704c").grid(-400, 0, 800, 90, 40, 0)
    piano(part.at(-230, 90, 0, 14)).sprite(belongings.melodica(), 20, -14, 0, 50)
    part.box(150, 90, 50, 64, 104, 44, "#8a5a3c").picture(signs.blossom(), 0, 64, 36)
    steps(part.at(320, 0, 230), 4, 110, "#b8845a", 20)
    part.lamp(0, 330, 120, "#ffe9a0", 460, 0)


def build():
    scene = Scene("#8c88c4", "#2c3c78", 5000)
    back, left, right = scene.room(-700, 620, -800, 620, "#8fe0c0", "#3a5060")
    for wall, wide in ((back, 1320), (left, 2200), (right, 2200)):
        wall.rect(0, 0, wide, 150, "#c87858")
        wall.grid(0, 0, wide, 150, 34, 150)
        tideMark(wall, wide, 40)
    for index in range(5):
        window(right, 70 + index * 290, 250, 180, 270, ("#7a9ae8", "#1c2468"), "#e8e8d8", (2, 3))
        window(left, 1950 - index * 290, 250, 180, 270, ("#7a9ae8", "#1c2468"), "#e8e8d8", (2, 3))
    right.disc(500, 400, 24, "#fff6fc", glows=True)
    for x in (90, 190):
        right.at(0, 0, 12).grid(x, 0, 90, 234, 90, 18, "#e8b878", 1, 4)
    right.rect(420, 96, 250, 124, WOOD, isEdged=True)
    right.rect(428, 104, 234, 108, "#1f5a4c")
    right.text(545, 184, "值日生：雅婷", 26, WHITE)
    right.text(545, 136, "5 3 1 2", 30, "#ffe98a")
    back.picture(belongings.clock(20), 1190, 400, 90)
    back.at(0, 0, 20).picture(signs.megaphone(STEEL), 200, 420, 90)
    stage(scene, back)
    for z in range(-650, 700, 300):
        scene.walls.rod(
            [(-700, 540, z), *((x, 610 - 70 * (x // 110 % 2), z) for x in range(-660, 620, 110)), (620, 540, z), (-700, 540, z)],
            7,
            "#54707c",
        )

    floor = scene.floor(-700, 620, -800, "#f0a060", wet=0.3)
    floor.grid(-700, -800, 1320, 1600, 28, 0, opacity=0.16)
    floor.lines([ring(0, 0, 150), ((-700, 0), (620, 0)), ((470, -800), (470, 560), (-560, 560), (-560, -800))], 5, PAPER, 0.6)
    puddles(floor, 4, "#a8c8ff", 6)
    for index, (x, z) in enumerate((x, z) for z in (-430, -310, -190) for x in (-420, -340, -260, -180, 190, 270, 350)):
        seat = chair(scene.thing(x, z, index * 37 % 23 - 11))
        if index % 3 != 1:
            seat.sprite(signs.schoolCap(), 0, -3, 4, 28)
    hoop = scene.thing(560, 60, -90, 280)
    hoop.box(0, 0, 0, 150, 96, 4, PAPER).lines([((-28, 14), (-28, 54), (28, 54), (28, 14), (-28, 14))], 4, RED, 1)
    hoop.cylinder(0, -26, 26, 13, 36, PAPER, ORANGE, 22)
    drum = scene.thing(-330, -70)
    drum.cylinder(0, 0, 0, 34, 46, "#2f8a5a", PAPER)
    drum.sprite(goods.notebook(GREEN, "點名"), 0, 44, 0, 30)
    fishBucket(scene.thing(310, 90), GOLD)
    flags = (GOLD, GREEN, "#ff8a8a", PAPER, BLUE)
    bunting(scene.thing(0, -420, radius=900), (-700, 540, -200), (620, 470, 240), flags, 60, 30)
    bunting(scene.thing(0, -300, radius=900), (-700, 520, 260), (620, 600, -160), flags, 40, 30)
    for z in (-620, -330):
        scene.air.beam((620, 400, z), (60, 0, z + 160), 110, "#bcd4ff", 0.26)
    scene.walls.lamp(100, 200, -150, "#ffc890", 380, 0)
    return scene


VENUE = Venue(build, 47, 17, 560, 190, 0)
