"""深水區: the indoor pool, the only thing in the ward that is still full at night. The lanes belong to the fish."""
import random

from draw.theme import BLUE, CYAN, GOLD, ORANGE, RED, WHITE
from places.furniture import bunting, fishBucket, neon, plant, plate, puddles, ripples, speaker, window
from places.scene import Scene
from things import club, signs
from things.pen import PAPER, STEEL
from . import Venue


def basin(scene):
    water = scene.floor(-330, 900, -880, "#38e0e8", front=-110, y=0.5, wet=0.3)
    for y in (270, 420, 570, 720):
        water.lines([((-280, y - 75), (900, y - 75))], 14, "#1468a8", 0.4)
        for colour, start in ((RED, 0), (WHITE, 40)):
            water.lines([((x, y), (x + 36, y)) for x in range(-330 + start, 900, 80)], 11, colour, 0.9)
    chance = random.Random(112)
    for _ in range(26):
        water.picture(
            signs.fish(chance.choice((ORANGE, GOLD, "#ff7fb0"))),
            chance.uniform(-280, 700),
            chance.uniform(140, 700),
            chance.uniform(34, 56),
            glows=True,
        )
    ripples(water, 6, (WHITE, "#9ff5ff"), (-320, 120, 800, 860), 44, 0.7)
    water.lines([((900, 110), (-330, 110), (-330, 880), (900, 880))], 22, "#e8f4f8", 0.95)
    for x in (-100, 400):
        scene.walls.lamp(x, 40, -480, "#3fe0d0", 440, 0)


def build():
    scene = Scene("#6488b8", "#14507a", 4500)
    back, left, right = scene.room(-560, 1100, -1000, 560, "#8ad8e0", "#2a5078")
    for wall, wide in ((back, 1660), (left, 2400), (right, 2400)):
        wall.rect(0, 130, wide, 40, "#ff9a6a")
        wall.grid(0, 0, wide, 560, 40, 40, "#c8f8ff", 0.16)
    for x in (90, 370, 930, 1210):
        back.disc(x + 90, 420, 96, "#e8f4f8")
        back.disc(x + 90, 420, 90, "#1c2060", glows=True)
        window(back, x, 210, 180, 210, ("#7a5ac8", "#1c2060"), "#e8f4f8")
    back.picture(club.scoreboard(), 740, 380, 210, glows=True)
    neon(back, 740, 220, "深水區", CYAN, 50, 340)
    plate(left, 1900, 260, "池邊不要跑", 44, PAPER, RED)
    for x in (1560, 1660, 2230):
        left.picture(club.swimRing(), x, 200, 76)
    for index in range(6):
        left.box(1180 + index * 46, 0, 20, 44, 180, 40, ("#ff9a6a", "#2f9ab8")[index % 2]).text(0, 150, str(index + 1), 18, WHITE)

    floor = scene.floor(-560, 1100, -1000, "#88b8d0", wet=0.26)
    floor.grid(-560, -700, 1660, 1700, 40, 40, opacity=0.2)
    puddles(floor, 6, "#9ff5ff", 6, (-500, -260, 500, 30))
    basin(scene)
    for number, z in enumerate((-195, -345, -495, -645, -795), 1):
        start = scene.thing(-380, z, 90)
        start.box(0, 0, 0, 44, 52, 44, PAPER).text(0, 26, str(number), 32, "#1f6aa8")
        start.box(0, 52, 4, 54, 6, 58, BLUE)
    ladder = scene.thing(240, -110)
    for x in (-26, 26):
        ladder.rod([(x, 0, 40), (x, 66, 36), (x, 84, 14), (x, 70, -14), (x, 0, -20)], 5, STEEL)
    scene.thing(420, -60).sprite(club.highChair(), 0, 0, 0, 230)
    speaker(scene.thing(-330, 40, 30), colour="#2f7a98", ring="#ff9a6a").sprite(signs.whistle(), 0, -4, 0, 26)
    scene.thing(-190, 110).sprite(club.slippers(), 0, -6, 0, 34)
    for x, z in ((200, 60), (250, 20)):
        fishBucket(scene.thing(x, z), (GOLD, "#ff8a8a")[x > 200])
    plant(scene.thing(-490, -920), 170)
    bunting(scene.thing(0, -520, radius=900), (-560, 480, 200), (1100, 510, -300), ("#ff9a6a", PAPER, "#3fe0d0"), 70, 36)
    globe = scene.thing(60, -420, y=330)
    globe.rod([(0, 60, 0), (0, 230, 0)], 2, STEEL)
    globe.sprite(club.beachBall(), 0, 0, 0, 80, glows=True)
    globe.lamp(0, 36, 0, "#ff9a8a", 300, 190)
    for end in ((-420, 0, -300), (460, 0, -240)):
        scene.air.beam((60, 366, -420), end, 70, "#ffd9a0", 0.24)
    return scene


VENUE = Venue(build, 63, -17, 480, 150, 5)
