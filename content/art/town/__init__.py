"""The maps of the town, which one scrolls: whole neighbourhoods in space, seen from above, and from so far away that people
are of one size wherever they stand. Each file holds one map; its `build` gives the Neighbourhood."""
from draw.drawing import drawing
from draw.space import Camera
from draw.svg import group
from places.part import Part
from places.scene import Scene
from places.view import UNITS, View
from studio.folders import modulesIn, use

WIDTH, HEIGHT = 4096, 2656
NOD = 32  # the camera looks down by this
PIXELS = 1.45  # in a centimetre
FAR = 40000


class Neighbourhood(Scene):
    """The ground at x = 0, z = 0 lies in the middle, `height` pixels above the map's lower edge.

    `distance` is painted behind everything. Who walks on the map passes behind its `stands`: each is a picture of its own.
    """

    def __init__(self, ambient, haze, distance, height, pixels=PIXELS):
        super().__init__(ambient, haze, FAR * 9)
        self.distance, self.height, self.pixels, self.stands = distance, height, pixels, {}
        self.glaze = ""  # is painted over everything

    def drawSky(self, view):
        return self.distance

    def look(self, box=(0, 0, WIDTH, HEIGHT)):
        """Of this part of the map, whose y points down."""
        left, top, wide, high = box
        shift = (WIDTH / 2 - left, HEIGHT - self.height - top)
        return View(Camera(FAR * UNITS, nod=NOD), 0, (0, 0), 0, self.pixels / UNITS, shift, (wide, high))

    def place(self, x, z, y=0):
        """Where that is on the map, from its lower left corner, as the tables name it."""
        across, down = self.look()((x, y, z))
        return round(across), round(HEIGHT - down)

    def stand(self, name, x, z, wide, high, y=0):
        """Gives the part to build it from. It has room for `wide` by `high` centimetres above and round its foot."""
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
    """Its foot is in the middle of the lower edge, 24 pixels up."""
    scene = neighbourhood(name)
    part, wide, high = scene.stands[which]
    x, y = scene.look()(part.frame.origin)
    view = scene.look((x - wide / 2, y - high + 24, wide, high))
    return drawing(round(wide), round(high), part.draw(view))


def postcard(name):
    """Its middle, small."""
    scene = neighbourhood(name)
    box = (WIDTH * 0.22, HEIGHT * 0.3, WIDTH * 0.5, HEIGHT * 0.5)
    scale = 480 / box[2]
    picture = group(scene.draw(scene.look()) + scene.glaze, transform=f"scale({scale:.4f}) translate({-box[0]:.0f},{-box[1]:.0f})")
    return drawing(480, round(box[3] * scale), picture)
