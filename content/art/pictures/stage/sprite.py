"""Pictures for the world, in which 100 pixels are one unit. They are drawn around their middle, which is the point that
layouts place.
"""
from draw.drawing import Layer, Light, drawing
from draw.svg import placed, rect


def sprite(width, height, *pieces):
    return drawing(width, height, placed("".join(pieces), width / 2, height / 2))


def furniture(width, height, *pieces):
    """A piece of furniture, lit by the club in the same way as the people beside it."""
    return drawing(width, height, Layer(placed("".join(pieces), width / 2, height / 2), Light(size=0.45, dark=0.45, strength=0.8)))


def pill(width, height, colour, x=0, y=0, radius=None, **more):
    """A bar centred on (x, y). Its ends are round unless a radius is given."""
    return rect(x - width / 2, y - height / 2, width, height, colour, min(width, height) / 2 if radius is None else radius, **more)
