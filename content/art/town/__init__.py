"""The maps of the town, which players scroll. They show whole neighbourhoods in space, seen from above, from so far
away that people have the same size everywhere.

Each file of maps/ has one map. Its `build` returns the Neighbourhood.
"""
from draw.drawing import drawing
from draw.space import Camera
from draw.svg import group
from places.part import Part
from places.scene import Scene
from places.view import UNITS, View
from studio.folders import modulesIn, use

WIDTH, HEIGHT = 4096, 2656
NOD = 32  # how far the camera looks down, in degrees
PIXELS = 1.45  # pixels in a centimetre
FAR = 40000


class Neighbourhood(Scene):
    """A map. The ground at x = 0, z = 0 is in the middle of the map, `height` pixels above its lower edge.

    `distance` is painted behind everything. `stands` are things that people on the map can walk behind, so each of them
    is a picture of its own.
    """

    def __init__(self, ambient, haze, distance, height, pixels=PIXELS):
        super().__init__(ambient, haze, FAR * 9)
        self.distance, self.height, self.pixels, self.stands = distance, height, pixels, {}
        self.glaze = ""  # painted over everything

    def drawSky(self, view):
        return self.distance

    def look(self, box=(0, 0, WIDTH, HEIGHT)):
        """The view of a part of the map. The y of the box points down."""
        left, top, wide, high = box
        shift = (WIDTH / 2 - left, HEIGHT - self.height - top)
        return View(Camera(FAR * UNITS, nod=NOD), 0, (0, 0), 0, self.pixels / UNITS, shift, (wide, high))

    def place(self, x, z, y=0):
        """The position on the map, measured from its lower left corner, as the tables need it."""
        across, down = self.look()((x, y, z))
        return round(across), round(HEIGHT - down)

    def stand(self, name, x, z, wide, high, y=0):
        """Adds a stand and returns the part on which it is built. The picture has room for `wide` × `high` centimetres
        around and above its foot.
        """
        part = Part(self, self.thingFrame(x, y, z), [])
        self.stands[name] = (part, wide * self.pixels, high * self.pixels)
        return part

    def thingFrame(self, x, y, z):
        part = self.thing(x, z, y=y)
        self.things.pop()
        return part.frame


def neighbourhood(name):
    return use(modulesIn("town.maps")[name]).build()


def ground(name):
    scene = neighbourhood(name)
    return drawing(WIDTH, HEIGHT, scene.draw(scene.look()), scene.glaze)


def stand(name, which):
    """The picture of a stand. Its foot is in the middle, 24 pixels above the lower edge."""
    scene = neighbourhood(name)
    part, wide, high = scene.stands[which]
    x, y = scene.look()(part.frame.origin)
    view = scene.look((x - wide / 2, y - high + 24, wide, high))
    return drawing(round(wide), round(high), part.draw(view))


def postcard(name):
    """A small picture of the middle of the map."""
    scene = neighbourhood(name)
    box = (WIDTH * 0.22, HEIGHT * 0.3, WIDTH * 0.5, HEIGHT * 0.5)
    scale = 480 / box[2]
    picture = group(scene.draw(scene.look()) + scene.glaze, transform=f"scale({scale:.4f}) translate({-box[0]:.0f},{-box[1]:.0f})")
    return drawing(480, round(box[3] * scale), picture)
