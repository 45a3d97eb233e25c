"""夜里 from above: the whole ward in its bowl, from the dam down to the deepest street."""
import random

from draw.theme import CYAN
from places.furniture import gauge, lampString, railing, ripples, steps
from places.ward import SIGNS, shopFront
from .. import Neighbourhood
from ..streets import DEEP, RISE, STONE, dusk, evening, flight, landing, terrace

LEVELS, PIXELS, SIDE = 6, 0.66, 3300
STAIRS = (-300, 260, -340, 220, -260)


def build():
    chance = random.Random(5)
    scene = Neighbourhood("#8272c4", "#6a3c94", dusk(chance, 560, 3050), 330, PIXELS)
    water = scene.floor(-SIDE, SIDE, 0, "#3c2c98", front=1100, y=-26, wet=0.5)
    ripples(water, 5, ("#ff9bd2", "#8fe9ff", "#ffd9a0"), (-SIDE + 100, -1050, SIDE - 100, 0), 130, 2.4)
    for level in range(LEVELS):
        landing(scene, level, wet=0.22, left=-SIDE, right=SIDE)
    scene.thing(0, -4, y=-30, radius=4400).box(0, 0, 2, SIDE * 2, 30, 4, STONE)
    for level, x in enumerate(STAIRS):
        flight(scene, level, x, 520)
        shops = [(x + side * chance.uniform(700, 2500), *chance.choice(SIGNS)) for side in (-1, 1)]
        terrace(scene, chance, level, [(x, 620)], shops, -SIDE + 40, SIDE - 40, (1, 1, 2, 2))
    pool = scene.floor(1500, 2500, -250, "#3fe8f0", front=-40, y=2, wet=0)
    ripples(pool, 3, ("#ffffff", "#9ff5ff"), (1520, 60, 2400, 240), 14, 1.2)
    for x in (1700, 2300):
        scene.addLamp((x, 60, -140), CYAN, 620)
    foot, crest = -LEVELS * DEEP + 340, (LEVELS - 1) * RISE + 300
    dam = scene.thing(0, foot, y=(LEVELS - 1) * RISE, radius=5000)
    face = dam.box(0, 0, -60, SIDE * 2, 300, 120, "#8a7ac8", "#b8a4e4")
    face.grid(-SIDE, 0, SIDE * 2, 300, 220, 60, thick=5)
    steps(scene.thing(-260, foot + 10, y=(LEVELS - 1) * RISE, radius=800).at(0, 0, 300), 17, 480, "#b4a6e0")
    gauge(dam.at(260, 0, 20).at(0, 40), 5, 11)
    top = scene.thing(620, foot - 80, y=crest, radius=900)
    shopFront(top.box(0, 0, -80, 1000, 260, 150, "#7a4a8c", "#d8645c"), 1000, "滿水位", "#2fa89a")
    edge = scene.thing(0, foot - 8, y=crest, radius=4400)
    railing(edge, (-SIDE, 0, 0), (0, 0, 0), gap=120, high=90)
    lampString(edge, (-SIDE, 380, -20), (-1500, 420, -20), 130, 18, 5)
    lampString(edge, (-1500, 420, -20), (100, 360, -20), 130, 16, 5)
    lampString(edge, (1200, 380, -20), (SIDE, 420, -20), 150, 20, 5)
    scene.glaze = evening()
    return scene
