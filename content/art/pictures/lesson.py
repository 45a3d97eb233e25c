"""The pictures of the lesson: a few notes on their lanes, the places of the thumbs, and the keys of a keyboard."""
from draw.drawing import drawing
from draw.svg import circle, clipped, group, placed, rect, shape, trace, words
from draw.theme import GOLD, GROUND, LINE, PANEL, RAISED, SOFT, WHITE
from things.pen import caption

WIDTH, HEIGHT, LINE_Y, LANE = 560, 300, 206, 74
TAP, OFF_BEAT, HOLD, FADER = "#55e3f3", "#b5a6ff", "#5be6ac", "#ff5bb0"
KEYS, FADER_KEYS = ("A", "D", "F", "空白", "J", "K", "L"), ("", "← E", "R →", "", "← U", "I →", "")


def place(lane, way):
    """Returns where a point of a lane is on the picture (x, y), and the scale there. `way` is 0 at the judgement line
    and 1 at the far end of the lane.
    """
    scale = 1 / (1 + 0.9 * way)
    return WIDTH / 2 + (lane - 3) * LANE * scale, LINE_Y - 400 * (1 - scale), scale


def at(thing, lane, way=0):
    return placed(thing, *place(lane, way))


def band(points, halfWidth, colour, opacity):
    """A band through points of lanes, which are given as (lane, way)."""
    spots = [place(*point) for point in points]
    corners = [(x - halfWidth * scale, y) for x, y, scale in spots] + [(x + halfWidth * scale, y) for x, y, scale in reversed(spots)]
    return shape("M" + " L".join(f"{x:.1f},{y:.1f}" for x, y in corners) + "Z", colour, opacity=opacity)


def bar(colour, core=WHITE):
    return rect(-33, -10, 66, 20, colour, 8) + rect(-25, -3.5, 50, 7, core, 3.5)


def release(colour):
    return rect(-30, -6, 60, 12, GROUND, 6, stroke=colour, stroke_width=4)


def tap(lane, way=0):
    return at(bar(TAP), lane, way)


def offBeat(lane, way):
    return at(bar(OFF_BEAT) + rect(-4, -5, 8, 10, OFF_BEAT), lane, way)


def hold(*points):
    return band(points, 27, HOLD, 0.4) + at(release(HOLD), *points[-1]) + at(bar(HOLD, "#11402f"), *points[0])


def chord(left, right):
    return trace(f"M{place(left, 0)[0]},{LINE_Y} H{place(right, 0)[0]}", WHITE, 5) + tap(left) + tap(right)


def scratch(lane, way=0):
    return at(trace("M-24,-9 L0,9 L24,-9", GOLD, 15) + trace("M-24,-9 L0,9 L24,-9", WHITE, 3.5), lane, way)


def stop(lane, way):
    sign = rect(-28, -12, 56, 24, GROUND, 7, stroke=GOLD, stroke_width=5) + rect(-9, -6, 6, 12, GOLD) + rect(3, -6, 6, 12, GOLD)
    return band([(lane, 0), (lane, way)], 24, GOLD, 0.35) + at(release(GOLD), lane, way) + at(sign, lane)


def path(*points, flick=0):
    cap = rect(-14, -17, 28, 34, FADER, 8) + rect(-3, -10, 6, 20, WHITE, 3)
    end = arrowhead(flick * LANE) + cap if flick else circle(0, 0, 8, FADER)
    return band(points, 20, FADER, 0.34) + band(points, 6, FADER, 0.8) + at(end, *points[-1]) + at(cap, *points[0])


def arrowhead(length):
    chevrons = trace(" ".join(f"M{x},-8 l8,8 l-8,8" for x in range(44, abs(length), LANE)), WHITE, 4)
    arrow = shape(f"M0,-13 H{abs(length) - 22} V-23 L{abs(length) + 6},0 L{abs(length) - 22},23 V13 H0Z", "#e83f97") + chevrons
    return group(arrow, transform=f"scale({1 if length > 0 else -1},1)")


def thumb(lane, below=0):
    """A thumb that touches a lane. It comes from the lower left or right, like the thumb of the hand on that side."""
    finger = rect(-19, 0, 38, 130, "#ffd9c0", 19, stroke="#c98a6c", stroke_width=3) + rect(-11, 7, 22, 26, "#fff0e6", 10)
    touch = circle(0, 0, 25, "none", stroke=WHITE, stroke_width=3, opacity=0.8)
    return placed(touch + placed(finger, 0, 6, turn=22 if lane < 3 else -22), place(lane, 0)[0], LINE_Y + below)


def motion(x, y, turn, bothWays=False):
    """A white arrow. It points upwards unless it is turned."""
    return placed(trace("M0,30 V-30 M-11,-18 L0,-30 L11,-18" + " M-11,18 L0,30 L11,18" * bothWays, WHITE, 6), x, y, turn=turn)


def speedSign(text):
    return rect(18, 18, 104, 48, RAISED, 24, stroke=GOLD, stroke_width=3) + caption(70, 42, text, 26, GOLD)


def stream(*ways):
    return "".join(tap(2 + 2 * (index % 2), way) for index, way in reversed(list(enumerate(ways))))


SUBJECTS = {
    "tap": lambda: tap(4, 0.55) + motion(place(4, 0.22)[0], place(4, 0.22)[1], 168) + tap(2) + thumb(2),
    "hold": lambda: hold((4, 0), (4, 0.65)) + thumb(4),
    "chord": lambda: chord(2, 4) + thumb(2) + thumb(4),
    "scratch": lambda: scratch(0, 0.5) + scratch(6) + thumb(6) + motion(530, 120, 0, True),
    "path": lambda: path((1, 0), (4, 0.6)) + thumb(1, 22) + motion(220, 232, 90),
    "beside": lambda: hold((2, 0), (2, 0.8)) + tap(4, 0.62) + tap(4, 0.27) + tap(4) + thumb(2) + thumb(4),
    "uneven": lambda: chord(2, 5) + thumb(2) + thumb(5),
    "stop": lambda: stop(0, 0.6) + thumb(0),
    "flick": lambda: path((1, 0), (3, 0.45), flick=2) + thumb(1, 22) + motion(220, 232, 90),
    "offbeat": lambda: tap(2, 0.72) + offBeat(4, 0.42) + tap(2) + thumb(2),
    "moving": lambda: hold((3, 0), (5, 0.65)) + thumb(3) + motion(385, 232, 90),
    "halt": lambda: stream(0.55, 0.85) + stop(0, 0.45) + stop(6, 0.45) + thumb(0) + thumb(6) + speedSign("停"),
    "slow": lambda: stream(0, 0.12, 0.24, 0.36, 0.48, 0.6, 0.72, 0.84) + speedSign("變慢"),
    "fast": lambda: stream(0, 0.42, 0.9) + motion(280, 110, 180) + speedSign("變快"),
    "rewind": lambda: stream(0.35, 0.7) + motion(280, 120, 0) + scratch(6, 0.3) + speedSign("倒轉"),
}


def picture(subject):
    lanes = "".join(band([(lane, -0.04), (lane, 1.2)], LANE / 2 - 1.5, RAISED if 0 < lane < 6 else PANEL, 1) for lane in range(7))
    slots = "".join(at(rect(-33, -10, 66, 20, "none", 8, stroke="#6a55d8", stroke_width=2.5), lane) for lane in range(1, 6))
    keys = "".join(
        placed(rect(-28, -17, 56, 34, PANEL, 8, stroke=LINE, stroke_width=2) + words(0, 7, key, 19, SOFT, "middle"), place(lane, 0)[0], 272)
        for lane, key in enumerate(FADER_KEYS if subject in ("path", "flick") else KEYS)
        if key
    )
    desk = lanes + rect(0, LINE_Y - 1.5, WIDTH, 3, WHITE) + slots
    scene = clipped(rect(0, 0, WIDTH, HEIGHT, GROUND) + desk + SUBJECTS[subject]() + keys, rect(2, 2, WIDTH - 4, HEIGHT - 4, WHITE, 26))
    return drawing(WIDTH, HEIGHT, scene + rect(2, 2, WIDTH - 4, HEIGHT - 4, "none", 26, stroke=LINE, stroke_width=4))
