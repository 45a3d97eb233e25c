"""The terrace on the dam by day. The lake is full and covers the whole ward."""
from draw.theme import WHITE
from places.dam import deck
from places.furniture import ripples
from places.scene import Scene
from places.ward import horizon
from . import Venue


def build():
    scene = Scene("#d8dcf0", "#a8d8f0", 15000)
    scene.sky("#e0f6ff", "#a0dcfa", "#58b0f0", "#2f86dc")
    horizon(scene, ("#7ab8b0", "#559a92"), "#fffbe0", 13, 24, stars=0, size=800)
    water = scene.floor(-26000, 26000, -24000, "#3fa8dc", front=-600, y=-260, wet=0.4)
    ripples(water, 4, (WHITE, "#bfeeff", "#2a80c0"), (-6000, 600, 6000, 9000), 90, 5)
    deck(scene, 10)
    return scene


VENUE = Venue(build, -2, 0, 400, 165, 6)
