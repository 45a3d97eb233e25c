"""Eyelids and lips. Each pair consists of two lines, which are tables of (x, y) from left to right. What is drawn
between the lines is squeezed when they close.
"""
from draw.colour import blend
from draw.paths import clamp, curve, ellipse, lerp, smooth
from figure.eyes import Eye


def heightAt(points, x):
    if x <= points[0][0]:
        return points[0][1]
    for (left, leftY), (right, rightY) in zip(points, points[1:]):
        if x <= right:
            return lerp(leftY, rightY, (x - left) / ((right - left) or 1))
    return points[-1][1]


def squeeze(before, after):
    """Returns the function that moves a point from its place between the lines `before` to its place between the lines
    `after`.
    """
    widening = after[0][-1][0] / before[0][-1][0]

    def place(x, y):
        upper, lower = (heightAt(points, x) for points in before)
        x *= widening
        newUpper, newLower = (heightAt(points, x) for points in after)
        if y <= upper:
            return x, y + newUpper - upper
        if y >= lower:
            return x, y + (newLower - lower) * (1 - smooth(lower + 14, lower + 44, y))
        return x, lerp(newUpper, newLower, (y - upper) / (lower - upper))

    return place


def rowsAlong(upperAt, lowerAt):
    """The rows of a mesh between two lines. One row is on each line, so that the lines meet exactly when they close."""

    def rows(x, top, bottom):
        upper, lower = upperAt(x), lowerAt(x)
        return [top, lerp(top, upper, 0.6), *(lerp(upper, lower, third / 3) for third in range(4)), lerp(lower, bottom, 0.4), bottom]

    return rows


def lids(shape, opening=1.0, smile=0.0):
    """The lines of the eyelids. Closed lids are a single line, which is an arch in a smile."""
    eye = Eye(shape, opening)
    half = eye.upper[-1][0]

    def bulge(x):
        return 1 - min(1, (x / half) ** 2)

    upper = [(x, lerp(y, 12 - 20 * bulge(x), smile * clamp(1 - opening * 1.6))) for x, y in eye.upper]
    lower = [(x, y - 13 * smile * bulge(x) * min(1, opening * 1.4)) for x, y in eye.lower[::-1]]
    return upper, [(x, lerp(heightAt(upper, x), y, clamp(opening / 0.3))) for x, y in lower]


def lips(face, opening=1.0, form=1.0, rounding=0.0):
    """The lines of the lips. `form` goes from -1, which is sad, to 1, which is smiling."""
    half = lerp(26 + 5 * opening * max(0, form), 15, rounding) * face.mouth
    upper, lower = [], []
    for step in range(-6, 7):
        x = step / 6
        y, height = form * (4 - 11 * x * x) - face.corner * x * x, 1 - abs(x) ** 2.4
        upper.append((x * half, y - opening * height * (7 - form)))
        lower.append((x * half, y + opening * height**0.8 * 26))
    return upper, lower


def drawOpenMouth(ink, face, put, skin):
    """Draws the open mouth. All other mouths are made from it by squeezing. Lips and outlines are not squeezed, so they
    are drawn here as they look in a closed mouth.
    """
    upper, lower = lips(face)
    half = upper[-1][0]

    def between(top, bottom):
        return put(curve([(*top[0], 1), *top[1:-1], (*top[-1], 1), *bottom[-2:0:-1]]))

    def band(points, above, below):
        return between(*([(x, y + shift * (1 - abs(x / half) ** 3)) for x, y in points] for shift in (-above, below)))

    hole = between(upper, lower)
    ink.fill(hole, "#7a2038")
    with ink.inside(hole):
        ink.fill(put(ellipse(0, 33, 20 * face.mouth, 16)), "#e86a78")
        ink.fill(put(curve([(-44, -30, 1), (44, -30, 1), (28 * face.mouth, 1), (0, 5), (-28 * face.mouth, 1)])), "#fffaf8")
    if face.lips:
        ink.fill(band(upper, 5.5 * face.lips + 1, 0), face.lip or skin["lip"])
        ink.fill(band(lower, 0, 9 * face.lips + 1), face.lip or skin["lip"])
    edge = blend("#7c2a40", skin["line"], 0.40)
    ink.fill(band(upper, 2.2, 1.2), edge)
    ink.fill(band(lower, 1.2, 0.4 if face.lips else 1.8), edge)
