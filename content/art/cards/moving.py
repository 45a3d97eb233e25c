"""The moving pictures of the rarest cards: the layers of the still picture, each on a mesh. model/README.md describes
the format.

Positions are in pixels of the card. The game cuts off a little on all sides, so that the edges stay hidden when they
move.
"""
import math
from dataclasses import replace

from draw.drawing import Layer
from draw.ink import Ink
from draw.paths import clamp, lerp, smooth
from draw.svg import clipped, placed, rect
from draw.theme import WHITE
from model.part import MARGIN, Move, Part
from model.write import ModelDrawing, partLines, words
from people import nameOf
from .card import HIGH, WIDE
from .picture import compose, marksOf, shotOf

SHARP, SOFT = 0.79, 0.39  # resolutions of the parts: pixels of the texture for each pixel of the card
COLUMN, ROW = 1024, 1432
UNIT = 118  # pixels of the card in one unit of the game's world

# How far each value swings, and in how many seconds. All periods differ, so the picture never quite repeats.
SWAYS = dict(drift=(1, 11), breath=(1, 3.9), wind=(1, 3.1), gust=(1, 1.9), rise=(1, 5.3), float=(1, 4.3), headTilt=(3, 6.7))


def swaying(value, offset):
    """Makes a point swing. offset(x, y) returns how far it moves at the end of a swing."""

    def shape(key):
        def place(x, y):
            across, down = offset(x, y)
            return x + across * key, y + down * key

        return place

    return Move({value: (-1, 1)}, shape)


def part(name, cell, moves, holds=None, box=(0, 0, WIDE, HIGH), **more):
    ink = Ink()
    ink.box = box[0] + MARGIN, box[1] + MARGIN, box[2] - MARGIN, box[3] - MARGIN
    return Part(name, cell, moves, holds or {}, ink, **more)


def inTheAir(name, depth):
    """The things in the air, as one part. Waves run through it, so that things that are far apart move differently."""
    return part(
        name,
        110,
        [
            swaying("drift", lambda x, y: (depth * 20, 0)),
            swaying("rise", lambda x, y: (5 * math.sin(y / 190), 20 * math.sin(x / 210 + y / 330))),
            swaying("float", lambda x, y: (6 * math.cos(y / 260 + x / 300), 7 * math.cos(x / 170))),
        ],
    )


def personParts(marks):
    """The parts of the person. The face keeps its shape. Hair, sleeves and hems move in the wind, the more the farther
    they are from the body.
    """
    bones, scale = marks.figure.bones, marks.scale
    neck, hips = marks.at(bones.neck), marks.at(bones.hips.origin)
    isPlaying = bool(marks.figure.pose.props)

    def ofHead(x, y):
        return 1 - smooth(250 * scale, 470 * scale, math.dist((x, y), marks.head))

    def loose(x, y):
        spine = lerp(neck[0], hips[0], clamp((y - neck[1]) / (hips[1] - neck[1])))
        return (
            smooth(130 * scale, 420 * scale, abs(x - spine))
            * smooth(170 * scale, 300 * scale, math.dist((x, y), marks.head))
            * (0.4 if isPlaying else 1)
        )

    moves = [
        swaying("breath", lambda x, y: (0, -12 * smooth(HIGH, neck[1] + 200, y))),
        swaying("wind", lambda x, y: (15 * loose(x, y) * math.sin(y / 240), 4 * loose(x, y))),
        swaying("gust", lambda x, y: (6 * loose(x, y) * math.cos(y / 130), 0)),
    ]
    corners = [marks.face(x, y, 50) for x in (-150, 150) for y in (-40, 84)]
    eyes = tuple(round(bound(values)) for bound in (min, max) for values in zip(*corners))
    return part("person", 64, moves, {"head": ofHead}), part(
        "lids", 32, moves, {"head": ofHead}, eyes, fades={"eyeOpen": (0.45, 1, 0.65, 0)}
    )


def moving(cardId):
    who, (shot, outfit) = nameOf(cardId // 10000), shotOf(cardId, 1)
    marks, (place, *layers) = marksOf(who, shot, outfit), compose(who, shot, outfit).layers
    index = next(index for index, layer in enumerate(layers) if layer.name == "figure")
    mood = marks.figure.head.mood
    blinking = marksOf(who, replace(shot, mood=replace(mood, shut=mood.shut if mood.shut == "happy" else "calm")), outfit)
    person, lids = personParts(marks)

    # For each part: its layers, the upper left corner of its area in the texture, and its resolution.
    rooms = (
        (part("place", WIDE, [swaying("drift", lambda x, y: (-24, 0))]), [place], (COLUMN, ROW), SOFT),
        (inTheAir("behind", -0.5), layers[:index], (COLUMN, 0), SHARP),
        (person, [layers[index]], (0, 0), SHARP),
        (lids, [replace(layers[index], svg=blinking.svg)], (COLUMN, ROW * 1.5), SHARP),
        (inTheAir("before", 0.6), layers[index + 1 :], (0, ROW), SHARP),
    )
    lines = [
        words("origin", WIDE / 2, HIGH / 2, UNIT),
        "value eyeOpen 0 1 1",
        *(words("value", name, -by, by, 0) for name, (by, _) in SWAYS.items()),
    ]
    lines.append(words("joint", "head", *marks.at(marks.figure.bones.neck), "headTilt", 1))
    drawn = []
    for piece, contents, (left, top), resolution in rooms:
        room = rect(left, top, WIDE * resolution, HIGH * resolution, WHITE)
        for layer in contents:
            light = layer.light and replace(layer.light, size=layer.light.size * resolution)
            drawn.append(Layer(clipped(placed(layer.svg, left, top, resolution), room), light))
        x, y, width, height = (value * resolution for value in piece.box)
        lines += partLines(piece, (left + x, top + y, width, height), ROW * 2)
    lines += [*(words("sway", name, *swing) for name, swing in SWAYS.items()), "blink eyeOpen", "end\n"]
    return ModelDrawing(COLUMN * 2, ROW * 2, drawn, text="\n".join(lines))
