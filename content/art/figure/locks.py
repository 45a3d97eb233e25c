"""Hair as locks on a ball. A position on the ball is a longitude, 0 in front and 90 at the person's left, and degrees
down from the crown. Beyond 90 degrees the hair hangs.
"""
import math
from dataclasses import dataclass, replace

from draw.paths import Along, clamp, lerp, ribbon, smooth, swell
from draw.space import add, dot, unit

RX, RY, CY, FRONT, BACK = 163, 203, -36, 100, 178


def onBall(longitude, down, lift=0.0, hang=3.6):
    polar, around = math.radians(min(down, 90)), math.radians(longitude)
    deep = (FRONT if math.cos(around) > 0 else BACK) + lift
    return (
        (RX + lift) * math.sin(around) * math.sin(polar),
        CY - (RY + lift) * math.cos(polar) + max(0, down - 90) * hang,
        deep * math.cos(around) * math.sin(polar),
    )


def hatLine(head, lower=0):
    """Where a hat touches the head, from left to right on the picture: above the brows, and down to the ears."""
    longitudes = (angle - head.turn for angle in range(-90, 91, 15))
    return [
        head.camera(head.frame.at(*onBall(angle, 71 + lower / 3.4 + 15 * (1 - math.cos(math.radians(angle))), 4))) for angle in longitudes
    ]


class Taper:
    def half(self, along):
        width = self.width * lerp(self.root, 1, smooth(0, self.wide, along))
        return max(0.01, width * (1 if along < self.wide else 1 - ((along - self.wide) / (1 - self.wide)) ** self.sharp))


@dataclass
class Lock(Taper):
    """A lock, which begins near the crown at the longitude `first`. Its tip is at the longitude `last`, `to` degrees
    from the crown.
    """

    first: float
    last: float
    to: float
    width: float  # half width
    flick: float = 0  # how far the tip bends sideways
    curl: float = 0  # how far the middle bends
    start: float = 30
    bend: float = 1.5
    sharp: float = 2.0  # 2 is a soft tip, 8 one that looks cut off
    wide: float = 0.35  # where the lock is widest, from 0 at its root to 1 at its tip
    root: float = 0.3
    lift: float = 0  # how far the tip stands off the head
    wave: float = 0  # how far the lock swings from side to side on its way down
    phase: float = 0
    colour: str = ""

    def place(self, along):
        down = lerp(self.start, self.to, along)
        x, y, z = onBall(lerp(self.first, self.last, along**self.bend), down, self.lift * along * along + 3)
        if self.wave:
            x += self.wave * smooth(70, 120, down) * math.sin((down - 90) / 26 + self.phase)
        return x + self.curl * math.sin(math.pi * along) + self.flick * max(0, along - 0.5) ** 2 * 4, y, z

    def east(self, along):
        longitude = math.radians(lerp(self.first, self.last, along**self.bend))
        return unit((math.cos(longitude), 0, -math.sin(longitude) * 0.75))

    def mirrored(self):
        return replace(self, first=-self.first, last=-self.last, flick=-self.flick, curl=-self.curl, wave=-self.wave)


def pair(*values, **named):
    lock = Lock(*values, **named)
    return [lock, lock.mirrored()]


@dataclass
class Strand(Taper):
    """A strand through any points in the space of the head, for tails and loose curls."""

    points: list
    width: float
    sharp: float = 2.2
    wide: float = 0.5
    root: float = 0.34
    colour: str = ""
    start: float = 99

    def place(self, along):
        points = self.points
        count = len(points) - 1
        index = min(int(along * count), count - 1)
        share = along * count - index
        before, first, second, after = points[max(0, index - 1)], points[index], points[index + 1], points[min(count, index + 2)]
        return tuple(
            first[axis]
            + 0.5
            * share
            * (
                second[axis]
                - before[axis]
                + share
                * (
                    2 * before[axis]
                    - 5 * first[axis]
                    + 4 * second[axis]
                    - after[axis]
                    + share * (3 * (first[axis] - second[axis]) + after[axis] - before[axis])
                )
            )
            for axis in range(3)
        )

    def east(self, along):
        return None


class Drawn:
    """A lock as the camera sees it, ready to be drawn."""

    def __init__(self, lock, head, wind=0, steps=12):
        self.lock = lock
        frame, cam = head.frame, head.camera
        places, self.thin = [], []
        for step in range(steps + 1):
            x, y, z = lock.place(step / steps)
            y = min(y, 70 + (y - 70) * head.hang)
            low = max(0, y - 40) / 300
            places.append(add(frame.at(x, y, z), (wind * low**1.4, 0, 0)))
            east = lock.east(step / steps)
            self.thin.append(math.sqrt(max(0, 1 - dot(frame.way(*east), head.view) ** 2)) if east else 1)
        self.depth = sum(cam.depth(place) for place in places[2:]) / (steps - 1) - cam.depth(frame.origin)
        self.along = Along([cam(place) for place in places])
        self.nearness = cam.near(places[steps // 2])

    def half(self, along):
        return self.lock.half(along) * self.nearness * lerp(0.45, 1, self.thin[min(int(along * (len(self.thin) - 1)), len(self.thin) - 1)])

    def shape(self):
        return ribbon(self.along, self.half, 14)

    def strip(self, first, last, side, width):
        """A band inside the lock. `side` goes from -1 to 1 across it."""
        points = []
        for step in range(7):
            along = lerp(first, last, step / 6)
            x, y = self.along.at(along)
            nx, ny = self.along.side(clamp(along, 0.02, 0.98))
            offset = -self.half(clamp(along, 0, 0.999)) * side
            points.append((x + nx * offset, y + ny * offset))
        return ribbon(points, swell(width), 10, root=True)


def silhouette(head, degrees, out=1.0):
    """Where the outline of the hair is on the picture, in a direction from the middle of the head: 0 is up, 90 the
    viewer's right.
    """
    angle = math.radians(degrees)
    frame = head.frame
    way = add(tuple(value * math.sin(angle) for value in head.right), head.down, -math.cos(angle))
    way = dot(way, frame.x), dot(way, frame.y), dot(way, frame.z)
    radii = RX, RY, FRONT if way[2] > 0 else BACK
    norm = math.sqrt(sum((radii[index] * way[index]) ** 2 for index in range(3)))
    return frame.at(*(radii[index] * radii[index] * way[index] / norm * out + (0, CY, 0)[index] for index in range(3)))
