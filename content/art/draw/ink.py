"""Collects SVG. name() gives out names that are unique within a picture."""
import itertools
from contextlib import contextmanager

from .colour import crease, outline, shade
from .paths import Path

_names = itertools.count()


def name():
    return f"n{next(_names)}"


def restartNames():
    """Called before each picture, so that its SVG does not depend on the pictures that were drawn before it."""
    global _names
    _names = itertools.count()


def attributes(values):
    return "".join(f' {key.replace("_", "-")}="{value}"' for key, value in values.items())


def stops(list):
    return "".join(
        f'<stop offset="{stop[0]}" stop-color="{stop[1]}"' + (f' stop-opacity="{stop[2]}"' if len(stop) > 2 else "") + "/>" for stop in list
    )


def softDisc(x, y, radius, colours, ry=None, **more):
    """A disc or an ellipse whose colours run from the middle to the edge. The gradient has a fixed size, because the
    renderer of Debian 12 makes the box of a turned shape too large, and a gradient would follow the box.
    """
    key = name()
    return (
        f'<radialGradient id="{key}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="{radius:.1f}">{stops(colours)}</radialGradient>'
        f'<circle r="{radius:.1f}" transform="translate({x:.1f},{y:.1f}) scale(1,{(ry or radius) / radius:.3f})" fill="url(#{key})"{attributes(more)}/>'
    )


class Ink:
    """Collects what is drawn, as SVG text. `box` is the area that the drawing covers, from which pictures can be cut
    out.
    """

    def __init__(self):
        self.parts, self.box, self.depth = [], None, 0

    def __str__(self):
        return "".join(map(str, self.parts))

    def raw(self, svg):
        self.parts.append(svg)

    def take(self, other):
        """Adds everything that another Ink has collected."""
        if other and other.box:
            own = self.box or other.box
            added = other.box
            self.box = min(own[0], added[0]), min(own[1], added[1]), max(own[2], added[2]), max(own[3], added[3])
            self.parts += other.parts

    def cover(self, path, pad=1.0):
        if self.depth or not path.subs:
            return
        x0, y0, x1, y1 = path.bounds()
        own = self.box or (x0, y0, x1, y1)
        self.box = min(own[0], x0 - pad), min(own[1], y0 - pad), max(own[2], x1 + pad), max(own[3], y1 + pad)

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
        """Within this block, only what is inside the paths is visible."""
        for path in paths:
            self.cover(path)
        key = name()
        self.raw(
            f'<clipPath id="{key}">'
            + "".join(f'<path d="{path.clockwise()}"/>' for path in paths)
            + f'</clipPath><g clip-path="url(#{key})">'
        )
        self.depth += 1
        yield
        self.depth -= 1
        self.raw("</g>")

    @contextmanager
    def group(self, **more):
        self.raw(f"<g{attributes(more)}>")
        yield
        self.raw("</g>")

    def gradient(self, colours, start, end):
        """A gradient between two points. Each colour is (position from 0 to 1, colour[, opacity])."""
        key = name()
        self.raw(
            f'<linearGradient id="{key}" gradientUnits="userSpaceOnUse" x1="{start[0]:.1f}" y1="{start[1]:.1f}" x2="{end[0]:.1f}" y2="{end[1]:.1f}">{stops(colours)}</linearGradient>'
        )
        return f"url(#{key})"

    def glow(self, x, y, radius, colour, strength, ry=None):
        """A soft spot of light."""
        self.cover(Path([((x - radius, y - (ry or radius)), [((x + radius, y + (ry or radius)),) * 3], False)]))
        self.raw(softDisc(x, y, radius, [(0, colour, round(strength, 3)), (1, colour, 0)], ry))

    def cloth(self, path, colour, folds=(), depth=(13, 8), width=2.6, edge=None, lights=()):
        """Draws a piece of cloth: the shape in its shadow colour, and on it the same shape in its own colour, moved
        towards the light.
        """
        dark = shade(colour)
        self.fill(path, dark)
        with self.inside(path):
            self.fill(path.move(-depth[0], -depth[1]), colour)
            for patch in folds:
                self.fill(patch, crease(colour))
            for patch, tone in lights:
                self.fill(patch, tone)
        if width:
            self.line(path, edge or outline(colour), width)

    def union(self, shapes, colour, edge=None, depth=(12, 7), width=2.6, inside=None, under=None):
        """Draws several shapes as one body: first all outlines, then all fillings, then the lit side and the details on
        the surface.
        """
        edge, dark = edge or outline(colour), under or shade(colour)
        for piece in shapes:
            self.line(piece, edge, width * 2)
        for piece in shapes:
            self.fill(piece, dark)
        with self.inside(*shapes):
            for piece in shapes:
                self.fill(piece.move(-depth[0], -depth[1]), colour)
            if inside:
                inside()
