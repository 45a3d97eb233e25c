"""Puts a model together: its picture, and its text in the format that README.md describes."""
import math
from dataclasses import dataclass
from itertools import product

from draw.drawing import Drawing
from figure.moods import MOODS
from people import HABITS, PEOPLE, nameOf, unitOf
from .body import BodyParts, restingFigure
from .head import HeadParts, hairBehind
from .motions import motionsOf
from .rig import Rig
from .values import REFLEXES, VALUES, faceValues

PICTURE_WIDTH = 2048
# The drawing of each part continues for so many pixels beyond its edge, because smaller copies of the texture (mipmaps)
# mix neighbouring pixels.
GUTTER = 6
UNIT = 1400  # units of the figure in one unit of the game's world
USUAL_HEIGHT = 2050  # from the ground to the middle of the head


@dataclass
class ModelDrawing(Drawing):
    text: str = ""


def model(character, outfit):
    who = nameOf(character)
    figure = restingFigure(PEOPLE[who], HABITS[who].standing, outfit)
    rig = Rig(figure)
    body = BodyParts(figure, rig, HABITS[who].glad.pose)
    parts = [part for part in (hairBehind(figure, rig), *body.under, *HeadParts(figure, rig).parts, *body.over) if part.ink.box]
    slots, height = packed(parts)

    # Tall people stand a little higher, but so little that all faces stay visible.
    x, y = rig.middle
    lines = [words("origin", x, y + 420 + (figure.bones.ground - y - USUAL_HEIGHT) * 0.16, UNIT), words("light", *unitOf(who).LIGHTS)]
    lines += [words("value", name, *limits) for name, limits in VALUES.items()]
    lines += [words("joint", name, *pivot, *turning) for name, (pivot, *turning) in (rig.joints() | body.joints).items()]
    for part in parts:
        lines += partLines(part, slots[part.name], height)
    lines += [REFLEXES.strip(), *actingLines(figure.person.face), "end\n"]
    return ModelDrawing(PICTURE_WIDTH, height, ["".join(inSlot(part, slots[part.name]) for part in parts)], text="\n".join(lines))


def words(*values):
    return " ".join(f"{round(value, 6):g}" if isinstance(value, float) else str(value) for value in values)


def packed(parts):
    """Returns the box of each part in the picture, by its name, and the height of the picture. The tallest parts are
    placed first, each as high up as possible.
    """
    slots, floor = {}, [0] * (PICTURE_WIDTH // 8)
    for part in sorted(parts, key=lambda part: -part.box[3] * part.resolution):
        width, height = (side * part.resolution for side in part.box[2:])
        span = math.ceil((width + 2 * GUTTER) / 8)
        top, start = min((max(floor[start : start + span]), start) for start in range(len(floor) - span + 1))
        floor[start : start + span] = [top + math.ceil(height) + 2 * GUTTER] * span
        slots[part.name] = start * 8 + GUTTER, top + GUTTER, width, height
    return slots, max(floor)


def inSlot(part, slot):
    x, y, width, height = slot
    room = f'x="{x - GUTTER}" y="{y - GUTTER}" width="{int(width) + 2 * GUTTER}" height="{int(height) + 2 * GUTTER}"'
    placing = f"translate({x},{y}) scale({part.resolution}) translate({-part.box[0]},{-part.box[1]})"
    return (
        f'<clipPath id="{part.name}"><rect {room}/></clipPath><g clip-path="url(#{part.name})"><g transform="{placing}">{part.ink}</g></g>'
    )


def partLines(part, slot, pictureHeight):
    rows = part.mesh()
    points = [point for row in rows for point in row]
    inPicture = (side / whole for side, whole in zip(slot, (PICTURE_WIDTH, pictureHeight) * 2))
    yield words("part", part.name, len(rows[0]) - 1, len(rows) - 1, *part.box, *inPicture)
    if part.rows:
        yield words(" points", *(round(10 * number) for point in points for number in point))
    if part.clip:
        yield words(" clip", part.clip)
    for value, keys in part.fades.items():
        yield words(" fade", value, *keys)
    for joint, weight in part.holds.items():
        yield words(" hold", joint, *(round(100 * weight(*point)) for point in points if weight))

    for move in part.moves:
        shapes = [offsets(points, move.shape(*keys)) for keys in product(*move.keys.values())]
        if any(shapes):
            yield words(" move", *(words(value, len(keys), *keys) for value, keys in move.keys.items()))
            yield from ("  shape " + " ".join(map(str, shape)) for shape in shapes)


def offsets(points, place):
    """How far each point moves, in tenths of a unit. Empty if no point moves."""
    found = [round(10 * (moved - drawn)) for point in points for moved, drawn in zip(place(*point), point)]
    return found if any(found) else []


def actingLines(face):
    for name, motion, curves in motionsOf(face):
        yield words("motion", name, motion.seconds, "loop" if motion.loops else "once")
        yield from (words(" curve", value, *(words(*key) for key in keys.items())) for value, keys in curves)
    for mood in MOODS:
        yield words("expression", f"E_{mood}", *(words(*entry) for entry in faceValues(face, mood).items()))
