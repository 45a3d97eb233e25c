"""大樓梯: the great stairs, with a street on every landing. At the top is the dam with its café, at the foot the last of the lake."""
import random

from draw.colour import lit
from draw.theme import CYAN, PINK
from places.furniture import IRON, fishBucket, gauge, lampString, legs, plant, puddles, railing, ripples, steps, streetSign
from places.ward import shopFront
from things.pen import sheetOfPaper
from .. import Neighbourhood
from ..streets import DEEP, RISE, STONE, bench, crates, dusk, evening, flight, foodStall, lampPost, landing, laundry, paperBoat, terrace

CREST = 2 * RISE + 170  # height of the top of the dam
FOOT = -2 * DEEP - 360  # z of the foot of the dam's wall
LAMPS = (
    (-560, -50, 0),
    (700, -50, 0),
    (-900, -DEEP - 190, RISE),
    (-60, -DEEP - 60, RISE),
    (-1040, -2 * DEEP - 230, 2 * RISE),
    (980, -2 * DEEP - 230, 2 * RISE),
)


def dam(scene):
    wall = scene.thing(0, FOOT, y=2 * RISE, radius=2400)
    face = wall.box(0, 0, -45, 3600, 170, 90, "#8a7ac8", "#b8a4e4")
    face.grid(-1800, 0, 3600, 170, 150, 42, thick=3)
    face.rect(-1800, 158, 3600, 12, lit("#b8a4e4"))
    for x in range(-1500, 1600, 500):
        face.rect(x - 22, 0, 44, 158, "#7466b4")
    steps(scene.thing(-260, FOOT + 10, y=2 * RISE, radius=600).at(0, 0, 290), 10, 420, "#b4a6e0")
    top = scene.thing(560, FOOT - 60, y=CREST, radius=700)
    shopFront(top.box(0, 0, -60, 760, 200, 110, "#7a4a8c", "#d8645c"), 760, "滿水位", "#2fa89a")
    edge = scene.thing(0, FOOT - 8, y=CREST, radius=2400)
    railing(edge, (-1700, 0, 0), (-480, 0, 0), gap=70, high=70)
    railing(edge, (980, 0, 0), (1700, 0, 0), gap=70, high=70)
    for x in (-900, 1330):
        edge.rod([(x, 0, 0), (x, 300, 0)], 9, IRON)
    lampString(edge, (-1700, 250, -20), (-900, 290, -20), 50, 12, 2.6)
    lampString(edge, (-900, 290, -20), (200, 260, -20), 90, 16, 2.6)
    lampString(edge, (930, 250, -20), (1330, 290, -20), 30, 7, 2.6)


def notices(part):
    """The notice board of the ward. The notices on its right half change, so they are pictures of their own."""
    legs(part, 340, 70, 0, IRON, 9)
    board = part.box(0, 64, 0, 400, 250, 8, "#a8744c")
    board.rect(-188, 12, 376, 226, "#8a5a3c")
    board.picture(sheetOfPaper("徵送電員", ("每晚一趟", "九十九階"), "#2f7a6a"), -92, 125, 216)


def build(isFlooding=False):
    chance = random.Random(99)
    sky = ("#0c1240", "#1c2a78", "#5a4aa8", "#d88ab0", "#ffd8b0") if isFlooding else ("#12103c", "#2c1f6e", "#7a3692", "#e85c92", "#ffb878")
    scene = Neighbourhood("#7a84cc" if isFlooding else "#8272c4", "#6a3c94", dusk(chance, 520, 3150, sky), 230)
    water = scene.floor(-1700, 1700, 0, "#2c50b0" if isFlooding else "#3c2c98", front=460, y=-26, wet=0.5)
    ripples(water, 5, ("#ff9bd2", "#8fe9ff", "#ffd9a0"), (-1600, -440, 1600, 0), 60, 1.4)
    for level in range(3):
        colour = ("#ff9bd2", "#8fe9ff", "#ffc890")[level]
        puddles(landing(scene, level), level, colour, 9, (-1300, level * DEEP + 30, 1300, level * DEEP + 260))
    scene.thing(0, -4, y=-30, radius=2400).box(0, 0, 2, 3400, 30, 4, STONE)
    dam(scene)
    flight(scene, 0, -250, 460, "54")
    flight(scene, 1, 210, 460, "77")
    terrace(scene, chance, 0, [(-250, 540)], [(360, "失物招領", CYAN), (-1080, "貝殼攤", PINK)])
    terrace(scene, chance, 1, [(210, 540)], [(-420, "唱片行", PINK), (1130, "理髮", CYAN)])
    for x, z, y in LAMPS:
        scene.addLamp((x + 56, y + 270, z + 30), "#ffc46a", 440)
    foodStall(scene.thing(1130, -170, -8))
    gauge(scene.thing(34, -DEEP + 330), 8 if isFlooding else 5, 12)
    streetSign(scene.thing(-560, -DEEP + 300))
    notices(scene.thing(-700, -2 * DEEP - 300, y=2 * RISE))
    bench(scene.thing(-860, -250))
    bench(scene.thing(-60, -DEEP - 230, y=RISE))
    fishBucket(scene.thing(-760, -60))
    crates(scene.thing(690, -240), "#c8745a", "#5a78c8", "#e0a870")
    laundry(scene.thing(0, -DEEP - 330, y=RISE), (-1240, 330, 0), (-700, 300, 0))
    for x, z in ((-1200, 130), (240, 190), (900, 110)):
        paperBoat(scene.thing(x, z, y=-26))
    plant(scene.thing(150, -DEEP + 320), 90)
    plant(scene.thing(500, -2 * DEEP + 300, y=RISE), 90)
    for x in (-1200, 300, 1300):
        plant(scene.thing(x, FOOT + 50, y=2 * RISE), 110)
    bench(scene.thing(620, FOOT + 60, y=2 * RISE))
    if isFlooding:
        scene.air.top(40).rect(-1700, -460, 3400, 800, "#2f7ad8", glows=True, opacity=0.42)
        ripples(scene.air.top(41), 8, ("#ffd9e8", "#c8f4ff"), (-1600, -430, 1600, 330), 70, 1.5)
    scene.glaze = evening("#8ab8ff", "#0a1238") if isFlooding else evening()
    lampPost(scene.stand("lamp", *LAMPS[0][:2], 300, 440))
    strings = scene.stand("lights", -900, -190, 1260, 480)
    lampString(strings, (-600, 420, -60), (342, 352, 140), 70, 15, 2.2)  # leads to the lamp post
    return scene
