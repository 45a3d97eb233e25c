"""早班船, the rubbish boat, at five in the morning, when the water rises between the houses of the ward."""
from draw.colour import INK, shade
from draw.theme import ORANGE, WHITE
from places.furniture import WARM, bunting, crate, gauge, puddles, ripples, window
from places.scene import Scene
from places.ward import horizon, quarter
from things import belongings, club, goods, signs
from things.pen import PAPER, STEEL
from . import Venue


def wheelhouse(part):
    front = part.box(0, 0, 0, 220, 220, 200, "#f4efe6")
    window(front, -90, 116, 180, 76, ("#ffc46a", "#fff0c8"), "#2f5a6e", (3, 1))
    front.rect(-110, 0, 220, 50, "#f08030")
    front.text(30, 82, "早班船", 30, "#2f5a6e")
    front.picture(club.swimRing(), -70, 70, 60)
    part.box(0, 220, 0, 250, 12, 230, "#5c971f")
    part.rod([(40, 230, 40), (40, 400, 40)], 7, PAPER)
    part.sprite(signs.megaphone("#9be04a"), 70, 300, 50, 80)
    part.sprite(belongings.gull(), -60, 232, 80, 54, isFlipped=True)
    part.lamp(0, 150, 130, WARM, 240, 0)


def build():
    scene = Scene("#b0b8e0", "#b8c8d8", 10000)
    scene.sky("#ffe0a8", "#a8d0d0", "#4a6ab0", "#1c2c6c")
    horizon(scene, ("#7a8ab8", "#5a6aa8"), "#ffe8b0", 22, 2, stars=20, size=700)
    water = scene.floor(-26000, 26000, -24000, "#88c8d8", y=-90, wet=0.4)
    ripples(water, 9, (WHITE, "#ffe0a8", "#3a6aa8"), (-3000, 400, 4000, 7000), 70, 4)
    quarter(scene, 5, (-4200, 5200), (-1900, -3200, -5000), lambda x, z: -90, lambda x, z: abs(x + z * 0.4) < 600, (1, 1, 2))
    gauge(scene.thing(760, -1100, y=-90), 12, 16)

    hull = [(-900, -900), (-900, 330), (300, 330), (560, 220), (760, -40), (560, -400), (300, -900)]
    deck = scene.floor(-900, 300, -330, "#b8845c", front=900, wet=0.16)
    deck.polygon(hull, "#b8845c")
    deck.lines([((-900, y), (740 - abs(y + 40) * 0.9, y)) for y in range(-480, 320, 26)], 1.6, INK, 0.3)
    puddles(deck, 2, "#d8f0ff", 3, (-400, -200, 300, 220))
    side = scene.thing(0, -600, radius=1500).at(0, 0, 600)
    for (x, y), (nextX, nextY) in zip(hull[1:5], hull[2:6]):
        side.face([(x, 0, -y), (nextX, 0, -nextY), (nextX, 56, -nextY), (x, 56, -y)], "#e07830", isEdged=True)
        side.rod([(x, 58, -y), (nextX, 58, -nextY)], 9, PAPER)
    wheelhouse(scene.thing(-400, -200, 20, radius=300))
    for x, colour, text in ((-140, "#3f9a6a", "紙"), (-60, "#3f78d0", "瓶"), (20, "#e8b83c", "鐵")):
        container = scene.thing(x, -270)
        container.box(0, 0, 0, 64, 86, 56, colour).text(0, 46, text, 34, WHITE)
        container.box(0, 86, 0, 70, 8, 62, shade(colour))
    for index, (x, z) in enumerate(((210, -240), (280, -210), (340, -150), (250, -160), (-290, 90), (-350, 40), (330, 90))):
        scene.thing(x, z).sprite(belongings.rubbishBag(("#6a7ac8", "#5aa88a", "#e890b0")[index % 3]), 0, 0, 0, 66 + index * 7 % 20)
    crate(scene.thing(120, -260)).sprite(goods.cassette(ORANGE, "星期四"), 0, -4, 0, 36)
    for x, z, radius, high, colour in ((450, -90, 26, 60, "#d8485c"), (490, -20, 20, 44, STEEL)):
        scene.thing(x, z).cylinder(0, 0, 0, radius, high, colour, PAPER)
    scene.thing(520, -520, y=-92).sprite(signs.paperBoat(), 0, 0, 0, 50)
    bunting(scene.thing(0, -250, radius=900), (-350, 390, 70), (740, 70, 280), ("#9be04a", ORANGE, PAPER), 40, 24)
    return scene


VENUE = Venue(build, 0, 10, 520, 150, 3)
