"""滿水位: the terrace of the café on the dam, decked for a birthday. Far below lie the lights of the ward."""
import random

from draw.theme import CYAN, GOLD, GREEN, PINK, WHITE
from places.furniture import IRON, bunting, chair, cup, lampString, neon, plant, puddles, railing, ripples, roundTable, window
from places.ward import house
from things import belongings, goods
from things.pen import PAPER, ball
from .. import Neighbourhood
from ..streets import bench, crates, dusk, evening, lampPost

BACK = -1000
LAMPS = ((-1200, -60, 0), (1200, -60, 0))
AWNING = ("#2fa89a", PAPER)


def cafe(scene):
    part = scene.thing(0, BACK - 170, radius=1500)
    front = part.box(0, 0, 0, 2100, 330, 340, "#8a5a8c", "#d8645c")
    front.rect(-1050, 0, 2100, 70, "#5a3a5c")
    for x in (-820, -480, 300, 640):
        window(front, x, 74, 260, 170, ("#ffb45a", "#fff0c8"), "#5a3a4c", (3, 2))
        front.lamp(x + 130, 150, 90, "#ffc46a", 380, 0)
    window(front, -110, 6, 220, 236, ("#ff9a4f", "#fff0c8"), "#5a3a4c", (2, 2))
    for index, x in enumerate(range(-1040, 1040, 52)):
        front.face([(x, 306, 0), (x + 52, 306, 0), (x + 52, 256, 110), (x + 26, 240, 110), (x, 256, 110)], AWNING[index % 2])
    neon(part.at(0, 330, 160), 0, 80, "滿水位", GOLD, 130, 620)
    for x in (-860, 860):
        part.at(x, 330).cylinder(0, 0, 0, 60, 110, "#e0e4ff")


def cake(part):
    top = roundTable(part, 74)
    for radius, high, colour in ((52, 34, "#ffd9e8"), (38, 28, WHITE), (24, 22, "#ffd9e8")):
        top.cylinder(0, 0, 0, radius, high, colour)
        top = top.at(0, high)
    for x in (-12, 0, 12):
        top.rod([(x, 0, 0), (x, 22, 0)], 4, PINK)
        top.halo(x, 28, 0, 22, GOLD, 0.95, 4)
    top.lamp(0, 40, 30, "#ffd58a", 260, 0)


def balloons(part, colours):
    for index, colour in enumerate(colours):
        x, high = (index - 1) * 42, 250 + index % 2 * 46
        part.rod([(0, 40, 0), (x, high, 0)], 2, WHITE)
        part.sprite(ball(0, 0, 78, colour, 92), x, high - 20, index, 84, glows=True)


def build():
    chance = random.Random(61)
    scene = Neighbourhood("#8a70b8", "#5a3488", dusk(chance, 470, 2048, ("#0c0a30", "#201a60", "#4a2c88", "#a84a98", "#ff9a9a"), "#fff6fc"), 120)
    ward = scene.floor(-2000, 2000, -2500, "#3a2c90", front=BACK, y=-500, wet=0)
    ripples(ward, 4, ("#ff9bd2", "#8fe9ff", "#ffd9a0"), (-1900, 1100, 1900, 2450), 160, 1.4)
    for z in (-1900, -2250):
        for x in range(-1900, 1900, 400):
            house(scene, chance, x + chance.uniform(-60, 60), z, chance.uniform(-9, 9), -300, 380, 330, chance.choice((1, 2)))
    terrace = scene.floor(-1700, 1700, BACK, "#a07a90", front=0, wet=0.26)
    terrace.grid(-1700, 0, 3400, 1000, 60, 0, opacity=0.2, thick=4)
    puddles(terrace, 2, "#ffd9a0", 8, (-1300, 60, 1300, 800))
    for radius, colour in ((330, "#8a5a8c"), (300, "#c87aa0"), (200, "#8a5a8c"), (176, "#c87aa0")):
        terrace.disc(0, 360, radius, colour)
    scene.thing(0, 0, y=-420, radius=2400).box(0, 0, 2, 3400, 420, 4, "#8a7ac8").grid(-1700, 0, 3400, 420, 150, 60, thick=3)
    edge = scene.thing(0, -4, radius=2400)
    railing(edge, (-1700, 0, 0), (1700, 0, 0), gap=70, high=70)
    cafe(scene)
    cake(scene.thing(0, -380))
    for x, z in ((-900, -260), (-620, -620), (620, -620), (900, -260), (-1330, -560), (1330, -560)):
        top = roundTable(scene.thing(x, z), 56)
        cup(top, -18, 10)
        cup(top, 22, -6, "#9fe0d8")
        top.sprite(belongings.croissant(), 4, 0, 20, 30)
        for side in (-1, 1):
            chair(scene.thing(x + side * 92, z - 10, -side * 70), "#2fa89a", "#4a2c3c")
    for x, colours in ((-420, (PINK, GOLD, CYAN)), (430, (CYAN, PINK, GREEN)), (-1560, (GOLD, PINK, CYAN)), (1560, (GREEN, GOLD, PINK))):
        balloons(scene.thing(x, -520 if abs(x) < 1000 else -260), colours)
    for x, colour in ((-150, PINK), (130, CYAN), (210, GOLD)):
        scene.thing(x, -250).sprite(goods.parcel(colour), 0, 0, 0, 74)
    for x in (-1600, -1120, 1120, 1600):
        plant(scene.thing(x, BACK + 70), 140)
    bench(scene.thing(-300, BACK + 90))
    crates(scene.thing(330, BACK + 90), "#c8745a", "#5a78c8")
    scene.thing(560, -120).sprite(belongings.cat(), 0, 0, 0, 70)
    poles = scene.thing(0, -700, radius=1800)
    for x in (-1500, -500, 500, 1500):
        poles.rod([(x, 0, 0), (x, 420, 0)], 8, IRON)
    for start in (-1500, -500, 500):
        lampString(poles, (start, 410, 0), (start + 1000, 410, 0), 110, 16, 2.6)
        bunting(poles, (start, 360, 30), (start + 1000, 360, 30), (PINK, PAPER, GOLD, CYAN), 120, 26)
    for x, z, y in LAMPS:
        scene.addLamp((x + 56, y + 270, z + 30), "#ffc46a", 440)
    scene.glaze = evening("#ff9ad0", "#0d0b30", 2048)
    lampPost(scene.stand("lamp", *LAMPS[0][:2], 300, 440))
    return scene
