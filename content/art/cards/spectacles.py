"""The upgraded picture of a card: its moment now takes place on a stage, and what the person had in their hands fills
the air.

Each spectacle is called with the picture's Marks and two colours. It returns what is drawn behind the person and what
in front.
"""
import math
import re

from draw.colour import blend, lit, rgb, shade
from draw.drawing import Layer, Light
from draw.paths import joined, lerp, line, ribbon
from draw.svg import beam, blurred, circle, glitter, glow, group, oval, placed, rect, shape, trace, wash
from draw.theme import GOLD, WHITE
from things import belongings
from things.fireworks import burst
from things.pen import around
from .card import HIGH, WIDE, Shot
from .effects import confetti, crowd, flurry, near, rings, scattered, spray


def show(pose, mood, framing, spot, spectacle, colours, things, wind=24, hasCrowd=False):
    first, second = colours
    side = 1 if framing.tilt > 0 else -1

    def behind(marks):
        dusk = wash(
            0, 0, WIDE, HIGH, [(0, shade(deepened(second), 1.2), 0.6), (0.5, deepened(first), 0.26), (1, shade(deepened(second), 0.8), 0.5)]
        )
        return [
            dusk,
            glow(*aside(marks, 200, 100), 760, first, 0.5),
            spectacle(marks, first, second)[0],
            Layer(flurry(marks, things, 13, (0.45, 0.95), round(framing.x + framing.tilt))),
        ]

    def before(marks):
        nearest = near(things[0], (640 + side * 540, 1330, 1.9, side * 24)) + near(things[-1], (640 - side * 570, 170, 1.5, -side * 18))
        glitter = confetti(marks, (first, second, WHITE, GOLD), 44)
        return [Layer(spectacle(marks, first, second)[1] + glitter), crowd(first, second, framing.tilt) if hasCrowd else nearest]

    return Shot(pose, mood, framing, spot, Light(first, 90 - side * 52, second, "#2a1a8a", 1.1, 0.3, 0.1), behind, before, side * wind)


def aside(marks, far, down):
    """A place beside the head, on the side from which the person leans away. Behind the head, a large round shape would
    look like a halo.
    """
    return marks.head[0] + math.copysign(far, marks.tilt), marks.head[1] + down


def deepened(colour):
    """Makes a colour darker and moves it towards magenta or blue. Warm colours that are only darkened look dirty."""
    red, green, blue = rgb(colour)
    return blend(colour, "#b0148c", 0.7) if red > max(green, blue) else blend(colour, "#1428c0", 0.66)


def meterRing(marks, first, second):
    radius = min(470, 330 * marks.scale)
    bars = "".join(
        placed(
            trace(
                f"M0,{-radius:.0f} v{-40 - 330 * abs(math.sin(index * 0.55) * math.sin(index * 0.21 + 1)):.0f}",
                blend(first, lit(second), abs(index - 28) / 28),
                26,
            ),
            0,
            0,
            turn=index * 360 / 56,
        )
        for index in range(56)
    )
    halo = circle(0, 0, radius - 50, "none", stroke=WHITE, stroke_width=12, opacity=0.9) + circle(
        0, 0, radius - 50, lit(first), opacity=0.3
    )
    return placed(blurred(bars, 12) + bars + halo, *aside(marks, 330, 210)), ""


def sunburst(marks, first, second):
    rays = around(shape("M0,0 L-190,-1900 H190Z", lit(first), opacity=0.4), 14, marks.tilt)
    grooves = "".join(circle(0, 0, radius, "none", stroke=second, stroke_width=5, opacity=0.5) for radius in range(330, 600, 34))
    shine = around(shape("M0,0 L-110,-600 Q0,-620 110,-600Z", WHITE, opacity=0.2), 2, 40)
    record = (
        circle(0, 0, 620, "#1c1440", stroke=lit(first), stroke_width=16)
        + grooves
        + shine
        + circle(0, 0, 290, first)
        + circle(0, 0, 250, lit(lit(first)))
    )
    return placed(rays + placed(record, 0, 0, min(1.15, marks.scale * 0.86)), *aside(marks, 390, -60)), ""


def lasers(marks, first, second):
    fans = "".join(
        trace(
            f"M{x},1560 l{2400 * math.sin(math.radians(lean + index * 7)):.0f},{-2400 * math.cos(math.radians(lean + index * 7)):.0f}",
            colour,
            9,
        )
        for x, lean, colour in ((-40, 8, first), (1320, -57, second))
        for index in range(8)
    )
    wall = "".join(
        rect(column * 82 - 40, 1500 - row * 56, 58, 38, blend(second, first, column / 16), 12, opacity=round(0.25 + row / 26, 2))
        for column in range(17)
        for row in range(int(5 + 13 * abs(math.sin(column * 0.8 + marks.tilt))))
    )
    return group(wall, transform=f"rotate({marks.tilt} 640 900)") + blurred(fans, 12) + fans.replace('width="9"', 'width="5"'), ""


def moon(marks, first, second):
    x, y = aside(marks, 330, -110)
    craters = scattered(
        circle(0, 0, 60, first, opacity=0.22), (-240, -200, 1.3, 0), (260, -120, 0.9, 0), (300, 220, 1.6, 0), (-330, 130, 0.7, 0)
    )
    cloud = "M-330,40 q-4,-50 62,-48 q20,-62 96,-50 q40,-66 128,-42 q66,-6 84,48 q76,-14 96,34 q70,0 74,58Z"
    clouds = scattered(
        shape(cloud, second) + shape(cloud, lit(second), opacity=0.5, transform="translate(30,16) scale(.8,.62)"),
        (170, y + 430, 1, 0),
        (1130, y + 250, 0.8, 0),
        (1000, y + 640, 1.1, 0),
    )
    return (
        glow(x, y, 1000, lit(first), 0.9)
        + placed(circle(0, 0, 520, blend(first, WHITE, 0.72)) + craters, x, y)
        + group(clouds, opacity=0.8),
        "",
    )


def fireworks(marks, first, second):
    places = ((210, 260, 1.5, first), (1090, 420, 1.7, second), (120, 930, 1.1, GOLD), (1160, 1100, 1.0, first), (720, 60, 0.9, WHITE))
    return "".join(placed(burst(colour), x, y, scale) for x, y, scale, colour in places), ""


def spiral(marks, draw):
    """A spiral around the person, from the shoulders down. draw(points) draws one half turn."""
    (x, y), halves = marks.head, ["", ""]
    for half in range(4):
        angles = [(half + index / 12) * math.pi for index in range(13)]
        points = [
            (
                x + (560 + angle * 9) * math.cos(angle),
                y + 170 * marks.scale + angle * 88 - 190 * math.sin(angle) + 150 * math.cos(angle) * math.copysign(1, marks.tilt),
            )
            for angle in angles
        ]
        halves[half % 2] += draw(points)
    return halves


def thread(marks, first, second):
    def draw(points):
        band = ribbon(points, lambda along: 8 + 20 * math.sin(math.pi * along), 16, tip=False)
        return trace(line(points), first, 70, opacity=0.2) + shape(band, first) + trace(line(points), WHITE, 5)

    back, front = spiral(marks, draw)
    return placed(around(shape("M0,0 L-70,-1900 H70Z", second, opacity=0.3), 18), *aside(marks, 420, -300)) + back, front


def stave(marks, first, second):
    def draw(points):
        lines = "".join(trace(line(points).move(0, offset), blend(first, WHITE, 0.6), 5, opacity=0.85) for offset in range(-48, 49, 24))
        notes = (
            placed(belongings.musicNote((first, second, WHITE)[index % 3]), x, y + index * 37 % 70 - 60, 0.62, 10)
            for index, (x, y) in enumerate(points[1::3])
        )
        return trace(line(points), first, 130, opacity=0.22) + lines + "".join(notes)

    back, front = spiral(marks, draw)
    return "".join(beam(x, -60, (640, 1700), 20, 300, colour, 0.8) for x, colour in ((60, first), (1220, second))) + back, front


def wave(marks, first, second):
    def crest(colour):
        body = shape(
            "M-900,1000 C-900,100 -620,-700 60,-720 C420,-720 620,-480 560,-250 C470,-470 130,-480 -60,-300 C-380,0 -260,620 700,700 V1000Z",
            colour,
            opacity=0.86,
        )
        foam = trace("M-700,-130 C-500,-540 -250,-720 60,-720 C420,-720 620,-480 560,-250", WHITE, 44, stroke_dasharray="150 50 1 50 60 50")
        return (
            body
            + foam
            + trace("M-640,420 C-600,-80 -380,-480 -20,-570 M-470,520 C-470,160 -380,-140 -220,-330", lit(lit(colour)), 14, opacity=0.7)
        )

    side = math.copysign(1, marks.tilt)
    back = group(placed(crest(deepened(second)), -60, -90, 1.24) + crest(first), transform=f"translate(640,880) scale({side},1)")
    swell = "M-60,1640" + " q90,-90 190,-20 t190,-20" * 4
    return back, shape(f"{swell} V1900 H-60Z", first, opacity=0.7) + trace(swell, WHITE, 16) + spray(640 - side * 420, 1640, 520)


def splash(marks, first, second):
    """Water splashes up around the person, as after a jump into a puddle."""

    def crown(reach, high, colour, count):
        jets = ""
        for index in range(count):
            lean = lerp(-1, 1, index / (count - 1))
            rise = high * (1 - 0.42 * abs(lean)) * (1, 0.66)[index % 2]
            foot, bend, tip = (lean * reach * 0.7, 60), (lean * reach * 0.86, -rise * 0.5), (lean * reach * 1.2, -rise)
            jets += shape(ribbon([foot, bend, tip], lambda along: lerp(reach * 0.11, 9, along**0.7), tip=False), colour)
            jets += circle(*tip, 21, colour) + circle(tip[0] * 1.07, tip[1] - 66, 12, colour)
        return jets + oval(0, 60, reach * 0.82, reach * 0.16, colour)

    waves = "".join(
        oval(640, 1690, radius, radius * 0.2, "none", stroke=WHITE, stroke_width=9, opacity=0.5) for radius in range(300, 1100, 170)
    )
    back = group(placed(crown(900, 1260, lit(second), 15), 640, 1640), opacity=0.5) + group(
        placed(crown(640, 900, first, 13), 640, 1660), opacity=0.85
    )
    return glow(640, 1500, 900, first, 0.8) + back + waves, group(placed(crown(560, 250, lit(lit(first)), 11), 640, 1730), opacity=0.8)


def sunrise(marks, first, second):
    """The sun rises out of the water, with the last colours of the night."""
    x, y = marks.head[0] - math.copysign(60, marks.tilt), 1240
    rays = placed(around(shape("M0,0 L-120,-2000 H120Z", lit(second), opacity=0.34), 18, 10), x, y)
    sun = circle(x, y, 660, blend(second, GOLD, 0.6)) + circle(x, y, 560, blend(GOLD, WHITE, 0.3))
    cuts = "".join(
        rect(
            x - math.sqrt(660**2 - down**2),
            y + down,
            2 * math.sqrt(660**2 - down**2),
            30 + down / 10,
            deepened(second),
            opacity=0.8,
        )
        for down in range(-180, 160, 92)
    )
    lake = rect(0, 1400, WIDE, HIGH - 1400, deepened(first))
    shine = glitter(x, 1424, GOLD, (980, 720, 860, 540, 640, 380, 420), 20)
    return rays + glow(x, y, 1100, GOLD, 0.7) + sun + cuts + lake + shine, ""


def echo(marks, first, second):
    """An echo that can be seen: pale copies of the person on both sides."""
    ghosts = ""
    for shift, colour, opacity in ((-470, second, 0.34), (470, first, 0.34), (-250, first, 0.5), (250, second, 0.5)):
        ghosts += placed(re.sub(r'(?<=")#[0-9a-f]{6}(?=")', lit(colour), marks.svg), shift, abs(shift) * 0.1, opacity=opacity)
    return rings(*aside(marks, 300, 0), range(360, 1400, 150), WHITE, 8) + ghosts, ""


def dancefloor(marks, first, second):
    """A floor of coloured tiles below the person. Only use it with a camera that looks down."""
    bones = marks.figure.bones

    def disc(radius, start, end):
        angles = (math.radians(lerp(start, end, index / 6)) for index in range(7))
        return [marks.at((radius * math.cos(angle), bones.ground, radius * math.sin(angle))) for angle in angles]

    tiles = "".join(
        shape(
            joined(disc(radius, start, start + 20), disc(radius + 220, start + 20, start)),
            (first, second, WHITE)[(row + start // 24) % 3],
            opacity=round(0.8 - row * 0.07, 2),
        )
        for row, radius in enumerate(range(300, 2700, 270))
        for start in range(row % 2 * 12, 360, 24)
    )
    return tiles + "".join(beam(x, -60, (640, 1500), 20, 260, colour, 0.6) for x, colour in ((0, first), (1280, second))), ""
