"""A place as one camera sees it. Places are measured in centimetres: x to the right, y up from the floor, z towards the
viewer.
"""
from copy import copy

from draw.space import Frame, add, between, dot, minus

UNITS = 13.0  # units of a figure in one centimetre
NEAREST = 260


class View:
    """The view from the camera of a figure. The figure stands at `spot` (x, z) of the place, on `ground`, and the place
    is turned around it.

    The camera's picture is scaled by `scale` and moved by `shift`. `size` is the size of the whole picture.
    """

    def __init__(self, camera, ground, spot, turn, scale, shift, size):
        turned = Frame().turned(turn).scaled(UNITS)
        place = Frame((0, ground, 0), turned.x, (0, -UNITS, 0), turned.z).moved(-spot[0], 0, -spot[1])
        lens = camera.frame
        self.rows = [
            (dot(place.x, axis), dot(place.y, axis), dot(place.z, axis), dot(minus(place.origin, lens.origin), axis))
            for axis in (lens.x, lens.y, lens.z)
        ]
        self.eye = tuple(value / UNITS**2 for value in place.inside(add(lens.origin, lens.z, camera.distance)))
        self.distance, self.scale, self.shift, self.size, self.spot = camera.distance, scale, shift, size, spot
        self.mirror = None  # the height of the water, if this view shows the reflection in it

    def mirrored(self, level):
        view = copy(self)
        view.rows = [(x, -y, z, offset + 2 * level * y) for x, y, z, offset in self.rows]
        view.eye, view.mirror = (self.eye[0], 2 * level - self.eye[1], self.eye[2]), level
        return view

    def away(self, point):
        x, y, z, offset = self.rows[2]
        return self.distance - (x * point[0] + y * point[1] + z * point[2] + offset)

    def __call__(self, point):
        factor = self.scale * self.distance / max(NEAREST, self.away(point))
        return tuple(
            (x * point[0] + y * point[1] + z * point[2] + offset) * factor + shift
            for (x, y, z, offset), shift in zip(self.rows, self.shift)
        )

    def pixels(self, point):
        """How many pixels a centimetre has at this point."""
        return UNITS * self.scale * self.distance / max(NEAREST, self.away(point))

    def faces(self, normal, point):
        return dot(normal, minus(self.eye, point)) > 0

    def shows(self, point, radius):
        """Returns whether something of this size could be visible in the picture."""
        if self.away(point) < NEAREST + radius * UNITS:
            return self.away(point) > NEAREST - radius * UNITS
        (x, y), reach = self(point), radius * self.pixels(point) * 1.5
        return -reach < x < self.size[0] + reach and -reach < y < self.size[1] + reach

    def flat(self, points, isClosed=True):
        """An outline or a line on the picture. Parts behind the camera are cut off. So are parts under water, if the
        view shows a reflection.
        """
        points = cut(points, lambda point: self.away(point) - NEAREST, isClosed)
        if self.mirror is not None:
            points = cut(points, lambda point: point[1] - self.mirror, isClosed)
        return [self(point) for point in points]


def cut(points, measure, isClosed):
    """Keeps the part of an outline or a line for which measure(point) is not negative."""
    values, kept = [measure(point) for point in points], []
    for index, (point, value) in enumerate(zip(points, values)):
        if (index or isClosed) and (value < 0) != (values[index - 1] < 0):
            kept.append(between(points[index - 1], point, values[index - 1] / (values[index - 1] - value)))
        if value >= 0:
            kept.append(point)
    return kept
