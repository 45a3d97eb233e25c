"""深水區: the only thing in the ward that is still full at night is the pool, and its light colours the streets round it."""
import random

from draw.theme import BLUE, CYAN, GOLD, ORANGE, PINK, RED, WHITE
from places.furniture import IRON, bunting, fishBucket, lampString, neon, plant, plate, puddles, railing, ripples, speaker, window
from places.ward import house
from things import club, signs
from things.pen import PAPER, STEEL
from .. import Neighbourhood
from ..streets import DEEP, RISE, STONE, bench, crates, dusk, evening, foodStall, lampPost, landing, laundry, paperBoat, terrace

LEFT, RIGHT, FRONT, BACK = -900, 900, -190, -690  # the edges of the water
LAMPS = ((-1150, -40, 0), (1150, -40, 0), (-500, -2 * DEEP - 40, RISE))


def basin(scene, chance):
    water = scene.floor(LEFT, RIGHT, BACK, "#3fe8f0", front=FRONT, y=-6, wet=0.16)
    for z in range(290, 690, 100):
        for colour, start in ((RED, 0), (WHITE, 40)):
            water.lines([((x, z), (x + 36, z)) for x in range(LEFT + start, RIGHT - 30, 80)], 10, colour, 0.9)
    for z in range(240, 690, 100):
        water.lines([((LEFT + 60, z), (RIGHT - 60, z))], 16, "#1478b8", 0.35)
    for _ in range(60):
        fish = signs.fish(chance.choice((ORANGE, GOLD, "#ff7fb0")))
        water.picture(fish, chance.uniform(LEFT + 60, RIGHT - 60), chance.uniform(220, 660), chance.uniform(36, 64), glows=True)
    ripples(water, 6, (WHITE, "#9ff5ff"), (LEFT + 20, 200, RIGHT - 130, 680), 60, 0.9)
    rim = scene.thing(0, BACK - 2, radius=1200)
    rim.box(0, 0, -16, RIGHT - LEFT + 60, 14, 30, "#e8f4f8")
    for x in (LEFT - 15, RIGHT + 15):
        rim.box(x, 0, 250, 30, 14, 530, "#e8f4f8")
    scene.thing(0, FRONT + 2, radius=1200).box(0, 0, 14, RIGHT - LEFT + 60, 14, 28, "#e8f4f8")
    for number, z in enumerate(range(-240, -690, -100), 1):
        start = scene.thing(LEFT - 70, z, 90)
        start.box(0, 0, 0, 56, 52, 50, PAPER).text(0, 26, str(number), 34, "#1f6aa8")
        start.box(0, 52, 4, 64, 7, 60, BLUE)
    for x in (-500, 0, 500):
        scene.addLamp((x, 60, -440), "#3fe0e8", 620)


def bathHouse(scene):
    part = scene.thing(0, -DEEP - 560, y=RISE, radius=1400)
    front = part.box(0, 0, 0, 1500, 400, 330, "#7ac0d0", "#ff9a6a")
    front.rect(-750, 300, 1500, 26, "#ff9a6a")
    front.grid(-750, 0, 1500, 300, 50, 50, "#c8f8ff", 0.2)
    for x in range(-640, 700, 320):
        front.disc(x, 230, 96, "#e8f4f8", isEdged=True)
        front.disc(x, 230, 90, "#c8fbff", glows=True)
        window(front, x - 90, 60, 180, 170, ("#3fe0f0", "#c8fbff"), "#e8f4f8", (2, 2))
        front.lamp(x, 160, 60, CYAN, 300, 0)
    front.rect(-90, 0, 180, 230, "#ffe9b8", glows=True, isEdged=True)
    neon(part.at(0, 400, 150), 0, 70, "深水區", CYAN, 110, 500)
    plate(front, 480, 352, "池邊不要跑", 40, PAPER, RED)


def build():
    chance = random.Random(112)
    scene = Neighbourhood("#6a7cc0", "#1a4a80", dusk(chance, 470, 700, ("#0c0e38", "#1c2470", "#4a3a9c", "#c05aa8", "#ffa88a")), 260)
    canal = scene.floor(-1700, 1700, 0, "#1f4aa0", front=500, y=-26, wet=0.5)
    ripples(canal, 5, ("#9ff5ff", "#8fe9ff", "#ffd9a0"), (-1600, -470, 1600, 0), 60, 1.4)
    puddles(landing(scene, 0, "#5a88b8", 0.24), 6, "#9ff5ff", 12, (-1500, 20, 1500, 170))
    puddles(landing(scene, 1, "#6270b8"), 7, "#8fe9ff", 9, (-1400, DEEP + 30, 1400, DEEP + 330))
    scene.thing(0, -4, y=-30, radius=2400).box(0, 0, 2, 3400, 30, 4, STONE)
    basin(scene, chance)
    bathHouse(scene)
    terrace(scene, chance, 1, [(0, 1700)], [(-1200, "泳具", CYAN), (1210, "魚店？", ORANGE)])
    for z in (-2 * DEEP - 160, -2 * DEEP - 640):
        for x in range(-1600, 1700, 520):
            house(scene, chance, x + chance.uniform(-40, 40), z, chance.uniform(-9, 9), RISE + 40, 440, 330, chance.choice((1, 2)))
    for x, turn in ((-1420, 8), (1440, -8)):
        house(scene, chance, x, -500, turn, 0, 420, 330, 1, ("更衣室", PINK) if x < 0 else ("刨冰", CYAN))
    scene.thing(1060, -470).sprite(club.highChair(), 0, 0, 0, 300)
    speaker(scene.thing(-1110, -150, 24), colour="#2f7a98", ring="#ff9a6a").sprite(signs.whistle(), 0, -4, 0, 34)
    for x, z in ((-330, -90), (-270, -60), (600, -80)):
        fishBucket(scene.thing(x, z), (GOLD, "#ff8a8a")[x > 0])
    for x in (-640, 640):
        scene.thing(x, -DEEP - 60, y=RISE).sprite(club.swimRing(), 0, 0, 0, 90)
    bench(scene.thing(-360, -DEEP - 90, y=RISE), "#3fb4c8")
    bench(scene.thing(360, -DEEP - 90, y=RISE), "#3fb4c8")
    foodStall(scene.thing(-980, -DEEP - 160, 8, RISE), "冰棒", CYAN)
    crates(scene.thing(930, -DEEP - 120, y=RISE), "#3fb4c8", "#e0a870", "#ff9a6a")
    for x in (-1560, -760, 760, 1560):
        plant(scene.thing(x, -DEEP - 330, y=RISE), 130)
    steel = scene.thing(LEFT + 300, FRONT + 4)
    for x in (-26, 26):
        steel.rod([(x, -6, -20), (x, 60, -14), (x, 78, 8), (x, 60, 30), (x, 0, 34)], 6, STEEL)
    flags = scene.thing(0, -440, radius=1400)
    for x in (-1000, 1000):
        flags.rod([(x, 0, 0), (x, 350, 0)], 8, IRON)
    bunting(flags, (-1000, 340, 0), (1000, 340, 0), ("#ff9a6a", PAPER, "#3fe0d0"), 130, 40)
    for x, z in ((-1100, 160), (160, 220), (1050, 150)):
        paperBoat(scene.thing(x, z, y=-26), 70, (PAPER, "#9be04a", PAPER)[z % 3])
    edge = scene.thing(0, -DEEP - 6, y=RISE, radius=2400)
    railing(edge, (-1700, 0, 0), (1700, 0, 0), "#5a8ab8", gap=80, high=70)
    for x, z, y in LAMPS:
        scene.addLamp((x + 56, y + 270, z + 30), "#ffc46a", 420)
    lampString(scene.thing(0, -DEEP - 380, y=RISE, radius=1500), (-1600, 360, 0), (-760, 420, 0), 60, 12, 2.4)
    lampString(scene.thing(0, -DEEP - 380, y=RISE, radius=1500), (760, 420, 0), (1600, 360, 0), 60, 12, 2.4)
    laundry(scene.thing(0, -460, radius=600), (1180, 230, 0), (1600, 220, 0), (CYAN, PAPER, "#ff9a6a"))
    scene.glaze = evening("#8affff", "#07142e", 700)
    lampPost(scene.stand("lamp", *LAMPS[0][:2], 300, 440))
    return scene
