"""Hair as locks on a ball. A place on it: longitude L (0 in front, 90 at the person's left) and T degrees from the crown; past 90 hair hangs."""
import math
from dataclasses import dataclass, replace

from draw.paths import Along, clamp, lerp, ribbon, smooth, swell
from draw.space import add, dot, unit

RX, RY, CY, FRONT, BACK = 163, 203, -36, 100, 178


def onBall(L, T, lift=0.0, hang=3.6):
    t, l = math.radians(min(T, 90)), math.radians(L)
    deep = (FRONT if math.cos(l) > 0 else BACK) + lift
    return (RX + lift) * math.sin(l) * math.sin(t), CY - (RY + lift) * math.cos(t) + max(0, T - 90) * hang, deep * math.cos(l) * math.sin(t)


def hatLine(head, lower=0):
    """Where a hat meets the head, from the viewer's left to right: over the brows, and down to the ears."""
    longitudes = (angle - head.turn for angle in range(-90, 91, 15))
    return [
        head.camera(head.frame.at(*onBall(angle, 71 + lower / 3.4 + 15 * (1 - math.cos(math.radians(angle))), 4))) for angle in longitudes
    ]


class Taper:
    def half(self, t):
        w = self.w * lerp(self.root, 1, smooth(0, self.wide, t))
        return max(0.01, w * (1 if t < self.wide else 1 - ((t - self.wide) / (1 - self.wide)) ** self.sharp))


@dataclass
class Lock(Taper):
    """From longitude a near the crown to b at the tip, `to` degrees from the crown."""

    a: float
    b: float
    to: float
    w: float  # half width
    flick: float = 0  # hooks the tip sideways
    curl: float = 0  # bends the middle
    start: float = 30
    bend: float = 1.5
    sharp: float = 2.0  # 2 runs out softly, 8 is cut off
    wide: float = 0.35  # where it is widest
    root: float = 0.3
    lift: float = 0  # away from the head at the tip
    wave: float = 0  # how far it swings to and fro on its way down
    phase: float = 0
    colour: str = ""

    def place(self, t):
        T = lerp(self.start, self.to, t)
        x, y, z = onBall(lerp(self.a, self.b, t**self.bend), T, self.lift * t * t + 3)
        if self.wave:
            x += self.wave * smooth(70, 120, T) * math.sin((T - 90) / 26 + self.phase)
        return x + self.curl * math.sin(math.pi * t) + self.flick * max(0, t - 0.5) ** 2 * 4, y, z

    def east(self, t):
        L = math.radians(lerp(self.a, self.b, t**self.bend))
        return unit((math.cos(L), 0, -math.sin(L) * 0.75))

    def mirrored(self):
        return replace(self, a=-self.a, b=-self.b, flick=-self.flick, curl=-self.curl, wave=-self.wave)


def pair(*a, **k):
    l = Lock(*a, **k)
    return [l, l.mirrored()]


@dataclass
class Strand(Taper):
    """Freely through points of the head's space, for tails and loose curls."""

    points: list
    w: float
    sharp: float = 2.2
    wide: float = 0.5
    root: float = 0.34
    colour: str = ""
    start: float = 99

    def place(self, t):
        p = self.points
        n = len(p) - 1
        i = min(int(t * n), n - 1)
        u = t * n - i
        a, b, c, d = p[max(0, i - 1)], p[i], p[i + 1], p[min(n, i + 2)]
        return tuple(
            b[k] + 0.5 * u * (c[k] - a[k] + u * (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k] + u * (3 * (b[k] - c[k]) + d[k] - a[k])))
            for k in range(3)
        )

    def east(self, t):
        return None


class Drawn:
    """A lock as the camera sees it."""

    def __init__(self, lock, head, wind=0, steps=12):
        self.lock = lock
        f, cam = head.frame, head.camera
        places, self.thin = [], []
        for k in range(steps + 1):
            x, y, z = lock.place(k / steps)
            y = min(y, 70 + (y - 70) * head.hang)
            low = max(0, y - 40) / 300
            places.append(add(f.at(x, y, z), (wind * low**1.4, 0, 0)))
            e = lock.east(k / steps)
            self.thin.append(math.sqrt(max(0, 1 - dot(f.way(*e), head.view) ** 2)) if e else 1)
        self.depth = sum(cam.depth(p) for p in places[2:]) / (steps - 1) - cam.depth(f.origin)
        self.along = Along([cam(p) for p in places])
        self.k = cam.near(places[steps // 2])

    def half(self, t):
        return self.lock.half(t) * self.k * lerp(0.45, 1, self.thin[min(int(t * (len(self.thin) - 1)), len(self.thin) - 1)])

    def shape(self):
        return ribbon(self.along, self.half, 14)

    def strip(self, a, b, side, w):
        """A band inside the lock, side -1..1 across it."""
        points = []
        for k in range(7):
            t = lerp(a, b, k / 6)
            x, y = self.along.at(t)
            nx, ny = self.along.side(clamp(t, 0.02, 0.98))
            h = -self.half(clamp(t, 0, 0.999)) * side
            points.append((x + nx * h, y + ny * h))
        return ribbon(points, swell(w), 10, root=True)


def silhouette(head, degrees, out=1.0):
    """Where the ball of hair ends on the picture, seen in a direction from its middle: 0 is up, 90 the viewer's right."""
    a = math.radians(degrees)
    f = head.frame
    d = add(tuple(v * math.sin(a) for v in head.right), head.down, -math.cos(a))
    d = dot(d, f.x), dot(d, f.y), dot(d, f.z)
    r = RX, RY, FRONT if d[2] > 0 else BACK
    n = math.sqrt(sum((r[i] * d[i]) ** 2 for i in range(3)))
    return f.at(*(r[i] * r[i] * d[i] / n * out + (0, CY, 0)[i] for i in range(3)))
