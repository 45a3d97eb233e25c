"""Places people in pictures."""
from draw.drawing import Layer, Light
from draw.space import Camera
from draw.svg import placed
from figure.figure import Figure
from people import PEOPLE, unitOf
from poses import poseOf


def posed(who, pose, mood="normal", outfit="day", **more):
    """`pose` is a Pose or the name of a pose."""
    return Figure(PEOPLE[who], poseOf(pose), mood, outfit, **more)


def smallFigure(who, pose, mood, outfit="stage"):
    return posed(who, pose, mood, outfit, small=True, camera=Camera(6000))


def byHead(figure, x, y, scale):
    """SVG of the figure, with the middle of the head at (x, y)."""
    headX, headY = figure.camera(figure.bones.head.origin)
    return placed(figure.svg(), x - headX * scale, y - headY * scale, scale)


def byFeet(figure, x, y, scale):
    """SVG of the figure, standing on (x, y)."""
    footX, footY = figure.camera((0, figure.bones.ground, 0))
    return placed(figure.svg(), x - footX * scale, y - footY * scale, scale)


def inUnitLight(who, svg, scale):
    first, second = unitOf(who).LIGHTS
    return Layer(svg, Light(first, back=second, size=scale))
