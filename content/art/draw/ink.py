"""Collects SVG. Names given out here are unique within a picture."""
import itertools
from contextlib import contextmanager
from .colour import crease, outline, shade
from .paths import Path

_names = itertools.count()


def name():
    return f"n{next(_names)}"


def restartNames():
    """Before each picture, so that its text does not depend on what was drawn earlier."""
    global _names
    _names = itertools.count()


def attributes(values):
    return "".join(f' {k.replace("_", "-")}="{v}"' for k, v in values.items())


def stops(list):
    return "".join(f'<stop offset="{s[0]}" stop-color="{s[1]}"' + (f' stop-opacity="{s[2]}"' if len(s) > 2 else "") + "/>" for s in list)


class Ink:
    """box is what the drawing covers, for those who cut pictures out."""

    def __init__(self):
        self.parts, self.box, self.depth = [], None, 0

    def __str__(self):
        return "".join(map(str, self.parts))

    def raw(self, s):
        self.parts.append(s)

    def take(self, other):
        """Everything that another one drew."""
        if other and other.box:
            a = self.box or other.box
            b = other.box
            self.box = min(a[0], b[0]), min(a[1], b[1]), max(a[2], b[2]), max(a[3], b[3])
            self.parts += other.parts

    def cover(self, path, pad=1.0):
        if self.depth or not path.subs:
            return
        x0, y0, x1, y1 = path.bounds()
        a = self.box or (x0, y0, x1, y1)
        self.box = min(a[0], x0 - pad), min(a[1], y0 - pad), max(a[2], x1 + pad), max(a[3], y1 + pad)

    def fill(self, path, colour, **more):
        self.cover(path, more.get("stroke_width", 1))
        self.raw(f'<path d="{path}" fill="{colour}"{attributes(more)}/>')

    def line(self, path, colour, width, **more):
        self.cover(path, width / 2 + 1)
        self.raw(
            f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width:.2f}" stroke-linecap="round" stroke-linejoin="round"{attributes(more)}/>'
        )

    def solid(self, path, colour, edge, width=2.6):
        self.fill(path, colour, stroke=edge, stroke_width=width, stroke_linejoin="round")

    @contextmanager
    def inside(self, *paths):
        """What is drawn in this block shows only within the paths."""
        for p in paths:
            self.cover(p)
        i = name()
        self.raw(f'<clipPath id="{i}">' + "".join(f'<path d="{p.clockwise()}"/>' for p in paths) + f'</clipPath><g clip-path="url(#{i})">')
        self.depth += 1
        yield
        self.depth -= 1
        self.raw("</g>")

    @contextmanager
    def group(self, **more):
        self.raw(f"<g{attributes(more)}>")
        yield
        self.raw("</g>")

    def gradient(self, colours, a, b):
        """From point a to point b; colours are (0..1, colour[, opacity])."""
        i = name()
        self.raw(
            f'<linearGradient id="{i}" gradientUnits="userSpaceOnUse" x1="{a[0]:.1f}" y1="{a[1]:.1f}" x2="{b[0]:.1f}" y2="{b[1]:.1f}">{stops(colours)}</linearGradient>'
        )
        return f"url(#{i})"

    def glow(self, x, y, r, colour, strength, ry=None):
        """A soft spot."""
        self.cover(Path([((x - r, y - (ry or r)), [((x + r, y + (ry or r)),) * 3], False)]))
        i = name()
        self.raw(
            f'<radialGradient id="{i}">{stops([(0, colour, round(strength, 3)), (1, colour, 0)])}</radialGradient><ellipse cx="{x:.1f}" cy="{y:.1f}" rx="{r:.1f}" ry="{ry or r:.1f}" fill="url(#{i})"/>'
        )

    def cloth(self, path, colour, folds=(), depth=(13, 8), width=2.6, edge=None, lights=()):
        """The shape in its shadow colour, then once more, moved towards the light, in its own."""
        dark = shade(colour)
        self.fill(path, dark)
        with self.inside(path):
            self.fill(path.move(-depth[0], -depth[1]), colour)
            for f in folds:
                self.fill(f, crease(colour))
            for f, c in lights:
                self.fill(f, c)
        if width:
            self.line(path, edge or outline(colour), width)

    def union(self, shapes, colour, edge=None, depth=(12, 7), width=2.6, inside=None, under=None):
        """Several shapes as one body: all outlines first, then all fills, the lit side, and what lies on the surface."""
        edge, dark = edge or outline(colour), under or shade(colour)
        for s in shapes:
            self.line(s, edge, width * 2)
        for s in shapes:
            self.fill(s, dark)
        with self.inside(*shapes):
            for s in shapes:
                self.fill(s.move(-depth[0], -depth[1]), colour)
            if inside:
                inside()
