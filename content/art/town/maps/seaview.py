"""海景大樓前: the plaza in front of Sea View House, the largest house of the ward, where the last tram turns."""
import math
import random

from draw.colour import lit, shade
from draw.theme import CYAN, GOLD, PINK
from places.furniture import IRON, lampString, neon, plant, puddles, railing, ripples, speaker, window
from places.ward import WINDOWS, house
from things import belongings
from things.pen import PAPER
from .. import Neighbourhood
from ..streets import STONE, bench, crates, dusk, evening, foodStall, lampPost, laundry, paperBoat, tram

PLAZA = -900  # z of the back edge of the plaza
LAMPS = ((-620, -60, 0), (980, -60, 0), (-980, PLAZA + 60, 0))


def seaViewHouse(scene, chance):
    part = scene.thing(420, PLAZA - 160, radius=1400)
    wide, storeys, colour = 1500, 4, "#b49cd0"
    front = part.box(0, 0, 0, wide, storeys * 250 + 40, 420, colour)
    for storey in range(1, storeys):
        base = storey * 250 + 20
        front.box(0, base - 14, 34, wide, 14, 68, lit(colour))
        for x in range(-700, 600, 200):
            if storey == 2 and -320 < x < 320:
                continue
            isLit = chance.random() < 0.7
            light = chance.choice(WINDOWS) if isLit else shade(colour, 2)
            front.rect(x + 30, base + 30, 140, 150, light, glows=isLit, isEdged=True)
            front.lines([((x + 100, base + 30), (x + 100, base + 180))], 6, IRON)
            if isLit and chance.random() < 0.5:
                front.rect(x + 30, base + 130, 60, 50, lit(light), glows=True, opacity=0.6)
        railing(front, (-wide / 2, base, 66), (wide / 2, base, 66), gap=60, high=60)
        for x in range(-640, 500, 330):
            if chance.random() < 0.5:
                laundry(front, (x, base + 150, 60), (x + 190, base + 146, 60))
            else:
                plant(front.at(x, base, 50), 70)
    for index, (text, light) in enumerate((("冰果室", CYAN), ("麵線", GOLD), ("電器行", PINK))):
        x = (index - 1) * 500
        window(front, x - 200, 50, 260, 130, ("#ffb45a", "#ffe9b8"), "#6a4a5c", (3, 1))
        window(front, x + 90, 6, 100, 184, ("#ff9a4f", "#ffe9b8"), "#6a4a5c", (1, 2))
        for stripe in range(11):
            left = x - 220 + stripe * 40
            front.face(
                [(left, 244, 0), (left + 40, 244, 0), (left + 40, 200, 80), (left + 20, 190, 80), (left, 200, 80)], (light, PAPER)[stripe % 2]
            )
        neon(front.at(0, 0, 82), x, 262, text, light, 44, 0)
        front.lamp(x, 150, 130, "#ffc46a", 340, 0)
    roof = part.at(0, storeys * 250 + 40)
    neon(roof.at(0, 0, 190), 0, 90, "海景大樓", CYAN, 110, 500)
    for x in (-560, 590):
        roof.cylinder(x, 0, 0, 70, 120, "#e0e4ff")
        roof.rod([(x + 120, 0, 0), (x + 120, 250, 0), (x + 60, 250, 0), (x + 180, 250, 0)], 7, IRON)


def drownedRoofs(scene, chance):
    for x, z in ((-1560, -2250), (-1150, -2330), (1560, -2250), (-330, -2150), (-1480, -1600), (-1060, -1690), (1580, -1500)):
        house(scene, chance, x, z, chance.uniform(-9, 9), -45, chance.choice((360, 420)), 330, 1)


def build():
    chance = random.Random(41)
    scene = Neighbourhood("#8472c0", "#6a3c94", dusk(chance, 330, 1130), 250)
    sea = scene.floor(-2000, 2000, -2900, "#8a4aa8", front=PLAZA, y=-40, wet=0.4)
    for index in range(90):
        z = 950 + index * 21
        for _ in range(3):
            x = -620 + chance.gauss(0, 60 + index * 0.9)
            sea.lines([((x, z), (x + chance.uniform(40, 150), z))], 9, "#ffe0b0", 0.75)
    ripples(sea, 4, ("#ff9bd2", "#8fe9ff"), (-1900, 900, 1900, 2850), 120, 1.6)
    drownedRoofs(scene, chance)
    plaza = scene.floor(-1700, 1700, PLAZA, "#7062b0", front=0, wet=0.34)
    plaza.grid(-1700, 0, 3400, 900, 90, 75, opacity=0.16, thick=3)
    for radius in (150, 230, 310):
        plaza.lines([[(-640 + radius * math.cos(step / 20 * math.pi), 450 + radius * math.sin(step / 20 * math.pi)) for step in range(41)]], 12, "#9a8ad8", 0.6)
    for y in (120, 190):
        plaza.lines([((-1700, y), (1700, y))], 9, "#c8c0f0", 0.8)
    puddles(plaza, 7, "#ffb0a0", 10, (-1300, 60, 1300, 800))
    scene.thing(0, -4, y=-30, radius=2400).box(0, 0, 2, 3400, 30, 4, STONE)
    canal = scene.floor(-1700, 1700, 0, "#3c2c98", front=460, y=-26, wet=0.5)
    ripples(canal, 5, ("#ff9bd2", "#8fe9ff", "#ffd9a0"), (-1600, -440, 1600, 0), 50, 1.4)
    edge = scene.thing(0, PLAZA - 4, radius=2400)
    railing(edge, (-1700, 0, 0), (-420, 0, 0), gap=70, high=80)
    seaViewHouse(scene, chance)
    tram(scene.thing(760, -156, radius=500))
    foodStall(scene.thing(-1280, -420, 12), "烤魷魚", PINK)
    speaker(scene.thing(-640, -450, 20)).sprite(belongings.cat(), 0, 0, 0, 60)
    bench(scene.thing(-900, PLAZA + 90))
    bench(scene.thing(-560, PLAZA + 90))
    crates(scene.thing(-300, PLAZA + 110), "#e0a870", "#5a78c8")
    for x in (-1500, -180, 1350):
        plant(scene.thing(x, PLAZA + 70), 120)
    for x, z in ((-900, 150), (300, 210)):
        paperBoat(scene.thing(x, z, y=-26), 70)
    for x, z, y in LAMPS:
        scene.addLamp((x + 56, y + 270, z + 30), "#ffc46a", 460)
    edge.rod([(-1100, 0, 10), (-1100, 330, 10)], 8, IRON)
    lampString(edge, (-1700, 300, 20), (-1100, 330, 20), 40, 9, 2.6)
    lampString(edge, (-1100, 330, 20), (-340, 420, 20), 70, 12, 2.6)
    scene.glaze = evening(sun=1130)
    lampPost(scene.stand("lamp", *LAMPS[0][:2], 300, 440))
    return scene
