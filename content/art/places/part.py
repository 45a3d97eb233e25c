"""The pieces that places are built of. Each part has a frame of its own. Flat pieces are on its plane z = 0, and are
only visible from the front.
"""
import math

from draw.colour import INK, blend, lit, outline, shade
from draw.ink import softDisc
from draw.paths import clamp, hull
from draw.space import Frame, between, unit
from draw.svg import beam, circle, clipped, gradient, group, shape, trace
from draw.theme import WHITE
from things.pen import caption


def straight(points, isClosed=True):
    return "M" + "L".join(f"{x:.1f},{y:.1f}" for x, y in points) + "Z" * isClosed


def matrix(view, frame, scale=1.0):
    """The SVG transformation that places a drawing, whose y points down, on the plane of a frame."""
    origin, right, down = view(frame.origin), view(frame.at(scale, 0)), view(frame.at(0, -scale))
    return (
        "matrix("
        + ",".join(f"{value:.4f}" for value in (*(end[axis] - origin[axis] for end in (right, down) for axis in (0, 1)), *origin))
        + ")"
    )


def haze(colour, strength, radius):
    """A soft light around (0, 0)."""
    return softDisc(0, 0, radius, [(0, colour, strength), (0.3, colour, strength * 0.5), (0.65, colour, strength * 0.14), (1, colour, 0)])


class Part:
    def __init__(self, scene, frame, pieces):
        # Each piece is a function that returns SVG for a view.
        self.scene, self.frame, self.pieces = scene, frame, pieces

    def draw(self, view):
        return "".join(piece(view) or "" for piece in self.pieces)

    # Parts with a frame that is moved or turned. What they draw is added to the pieces of this part.

    def at(self, x, y=0, z=0, turn=0, nod=0, tilt=0):
        return Part(self.scene, self.frame.moved(x, y, z).turned(turn, -nod, -tilt), self.pieces)

    def top(self, y=0):
        """The horizontal plane at this height. Its y points to the back."""
        return self.at(0, y, nod=-90)

    def underside(self):
        return self.at(0, nod=90)

    # Pieces in space

    def face(self, corners, colour, normal=None, isEdged=False, glows=False, **more):
        points = [self.frame.at(*corner) for corner in corners]
        middle = tuple(sum(values) / len(points) for values in zip(*points))

        def piece(view):
            if normal and not view.faces(self.frame.way(*normal), points[0]) or len(flat := view.flat(points)) < 3:
                return None
            fill = colour if glows else self.scene.light(view, middle)(colour)
            edge = dict(
                stroke=blend(fill, INK, 0.45), stroke_width=round(clamp(view.pixels(middle) * 0.7, 0.7, 3.4), 1), stroke_linejoin="round"
            )
            return shape(straight(flat), fill, **(edge if isEdged else {}), **more)

        self.pieces.append(piece)

    def box(self, x, y, z, wide, high, deep, colour, top=None):
        """A box that stands on (x, y, z), the middle of its bottom. Returns its front side, on which x is measured from
        the middle and y from the bottom.
        """
        left, right, up, back, front = x - wide / 2, x + wide / 2, y + high, z - deep / 2, z + deep / 2
        for side, normal, tone in ((left, -1, shade(colour, 0.5)), (right, 1, shade(colour))):
            self.face([(side, y, back), (side, y, front), (side, up, front), (side, up, back)], tone, (normal, 0, 0), True)
        for level, normal, tone in ((y, -1, shade(colour, 1.4)), (up, 1, top or lit(colour))):
            self.face([(left, level, back), (right, level, back), (right, level, front), (left, level, front)], tone, (0, normal, 0), True)
        for depth, normal in ((back, -1), (front, 1)):
            self.face([(left, y, depth), (right, y, depth), (right, up, depth), (left, up, depth)], colour, (0, 0, normal), True)
        return self.at(x, y, front)

    def cylinder(self, x, y, z, radius, high, colour, top=None, topRadius=None):
        rings = [
            [(x + size * math.cos(angle * math.pi / 10), level, z + size * math.sin(angle * math.pi / 10)) for angle in range(20)]
            for size, level in ((radius, y), (radius if topRadius is None else topRadius, y + high))
        ]
        middle = self.frame.at(x, y + high / 2, z)

        def piece(view):
            if len(flat := hull(view.flat([self.frame.at(*point) for ring in rings for point in ring]))) < 3:
                return None
            tint = self.scene.light(view, middle)
            define, fill = gradient([(0, tint(lit(colour))), (0.3, tint(colour)), (0.7, tint(colour)), (0.7, tint(shade(colour)))], 1, 0)
            return define + shape(
                straight(flat), fill, stroke=tint(outline(colour)), stroke_width=round(clamp(view.pixels(middle) * 0.6, 0.6, 3), 1)
            )

        self.pieces.append(piece)
        self.face(rings[1], top or lit(colour), (0, 1, 0), True)

    def rod(self, points, thick, colour, glows=False, **more):
        points = [self.frame.at(*point) for point in points]
        middle = between(points[0], points[-1], 0.5)

        def piece(view):
            if len(flat := view.flat(points, False)) > 1:
                width = thick * min(view.pixels(middle), 1.5 * min(map(view.pixels, points)))
                return trace(straight(flat, False), colour if glows else self.scene.light(view, middle)(colour), round(width, 2), **more)

        self.pieces.append(piece)

    def sprite(self, svg, x, y, z, size, glows=False, isFlipped=False):
        """A drawing of things/ that stands on this point and always faces the viewer. It is `size` wide and high."""
        middle = self.frame.at(x, y + size * 0.43, z)

        def piece(view):
            front = unit((view.eye[0] - middle[0], 0, view.eye[2] - middle[2]))
            side = -1 if isFlipped else 1
            return self.laid(view, Frame(middle, (front[2] * side, 0, -front[0] * side), (0, 1, 0), front), svg, size / 200, glows)

        self.pieces.append(piece)

    def halo(self, x, y, z, radius, colour, strength=0.7, core=0):
        """The light in the air around a bulb with the radius `core`. Reflections of this light in water are longer."""
        point = self.frame.at(x, y, z)

        def piece(view):
            if view.away(point) > 700 and view.shows(point, radius):
                isWhole = core and (view.mirror is None or core < 100)  # waves break up the reflection of the moon
                bulb = circle(0, 0, core * 100 / radius, blend(colour, WHITE, 0.7)) if isWhole else ""
                size = radius * view.pixels(point) / 100
                stretch = 1 if view.mirror is None else 2.2
                return group(
                    haze(colour, strength, 100) + bulb,
                    transform=f"translate({view(point)[0]:.1f},{view(point)[1]:.1f}) scale({size:.3f},{size * stretch:.3f})",
                )

        self.pieces.append(piece)

    def lamp(self, x, y, z, colour, reach=260, halo=110):
        """A lamp, which lights everything near it."""
        self.scene.addLamp(self.frame.at(x, y, z), colour, reach)
        if halo:
            self.scene.air.halo(*self.frame.at(x, y, z), halo, colour, 0.55)

    def beam(self, start, end, wide, colour, strength=0.3):
        start, end = self.frame.at(*start), self.frame.at(*end)

        def piece(view):
            if min(view.away(start), view.away(end)) > 900:
                return beam(*view(start), view(end), wide * 0.1 * view.pixels(start), wide * view.pixels(end), colour, strength)

        self.pieces.append(piece)

    # Pieces on the plane

    def surface(self, wide, high, colour):
        """A wall, a floor or a ceiling, on which the light of every lamp is visible."""
        corners = [self.frame.at(x, y) for x, y in ((0, 0), (wide, 0), (wide, high), (0, high))]

        def piece(view):
            if not view.faces(self.frame.z, corners[0]) or len(flat := view.flat(corners)) < 3:
                return None
            pools = ""
            for lamp in self.scene.lamps:
                x, y, z = self.frame.inside(lamp.place)
                spot = self.frame.moved(x, y)
                if -20 < z < lamp.reach * 1.6 and view.away(spot.origin) > 1200:
                    pool = haze(blend(lamp.colour, colour, 0.3), round(0.85 - 0.42 * z / lamp.reach, 2), lamp.reach * 1.2)
                    pools += group(pool, transform=matrix(view, spot))
            area = shape(straight(flat), self.scene.light(view, corners[0], False)(colour))
            return area + (clipped(pools, area) if pools else "")

        self.pieces.append(piece)

    def polygon(self, points, colour, **more):
        self.face([(x, y, 0) for x, y in points], colour, (0, 0, 1), **more)

    def rect(self, x, y, wide, high, colour, **more):
        self.polygon([(x, y), (x + wide, y), (x + wide, y + high), (x, y + high)], colour, **more)

    def disc(self, x, y, radius, colour, tall=None, **more):
        self.polygon(ring(x, y, radius, tall), colour, **more)

    def lines(self, runs, thick, colour, opacity=0.5):
        """Many thin lines, such as joints, boards and tiles. They become thinner with the distance."""

        def piece(view):
            if view.faces(self.frame.z, self.frame.origin):
                strips = (
                    view.flat([self.frame.at(*corner) for corner in strip(*start, *end, thick)])
                    for run in runs
                    for start, end in zip(run, run[1:])
                )
                return shape("".join(straight(flat) for flat in strips if len(flat) > 2), colour, opacity=opacity)

        self.pieces.append(piece)

    def grid(self, left, bottom, wide, high, across, up, colour=INK, opacity=0.22, thick=1.4):
        """A grid. If `across` or `up` is 0, there are no lines in that direction."""
        upright = [((x, bottom), (x, bottom + high)) for x in range(left, left + wide + 1, across or wide * 9)]
        level = [((left, y), (left + wide, y)) for y in range(bottom, bottom + high + 1, up or high * 9)]
        self.lines(upright + level, thick, colour, opacity)

    def picture(self, svg, x, y, size, glows=False):
        """A drawing of things/ on the plane, with its middle at this point."""
        frame = self.frame.moved(x, y)
        self.pieces.append(lambda view: view.faces(frame.z, frame.origin) and self.laid(view, frame, svg, size / 200, glows))

    def text(self, x, y, text, size, colour, glows=False):
        """A text on the plane. Each letter is placed by itself, so that the text follows the perspective."""
        widths = [size * (0.66 if letter.isascii() else 1.04) for letter in text]
        for index, letter in enumerate(text):
            self.picture(caption(0, 0, letter, 200, colour), x + sum(widths[:index]) + (widths[index] - sum(widths)) / 2, y, size, glows)

    def laid(self, view, frame, svg, scale, glows):
        if view.away(frame.origin) > 600 and view.shows(frame.origin, scale * 200):
            return group(svg if glows else self.scene.tinted(view, frame.origin, svg), transform=matrix(view, frame, scale))


def ring(x, y, radius, tall=None, count=28):
    angles = (2 * math.pi * index / count for index in range(count + 1))
    return [(x + radius * math.cos(angle), y + (tall or radius) * math.sin(angle)) for angle in angles]


def strip(x, y, endX, endY, thick):
    factor = thick / 2 / (math.hypot(endX - x, endY - y) or 1)
    asideX, asideY = (y - endY) * factor, (endX - x) * factor
    return (x + asideX, y + asideY), (endX + asideX, endY + asideY), (endX - asideX, endY - asideY), (x - asideX, y - asideY)
