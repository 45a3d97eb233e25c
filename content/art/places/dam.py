"""The terrace on the dam: behind it the ward that stands in the empty lake, roof by roof, with all its lamps."""
import math
import random

from draw.colour import blend
from draw.ink import Ink
from draw.paths import line, smooth
from draw.space import Camera, Frame
from draw.svg import blurred, circle, glow, gradient, rect
from props.solid import box


def ward(cam, seed=5):
    """Houses in a bowl; the lowest are still wet."""
    r = random.Random(seed)
    houses = []
    ink = Ink()
    for _ in range(2600):
        x, z = r.uniform(-9800, 9800), -r.uniform(2600, 17000)
        d = math.hypot(x * 0.9, z + 8600) / 8600
        if abs(x) > 4600 - z * 0.36 or any(abs(x - h[0]) < 430 and abs(z - h[2]) < 520 for h in houses):
            continue
        houses.append((x, 2700 - 1500 * min(1.2, d) ** 2, z, r.uniform(290, 400), r.uniform(200, 560) * (1.2 - d * 0.3), min(1, d)))
    for x, ground, z, w, h, d in sorted(houses, key=lambda q: cam.depth((q[0], q[1], q[2]))):
        far = smooth(3000, 17000, -z)
        c = blend(blend(r.choice(("#4a3a8c", "#5a3f94", "#3f3a86", "#6a4a94")), "#1c2a6a", (1 - d) * 0.6), "#6a5ab8", far * 0.45)
        f = Frame((x, ground - h, z))
        box(ink, cam, f, w, h + 500, w * 0.9, c, 1, top=blend(c, "#b8c8ff", 0.34), edge=blend(c, "#140f3a", 0.45))
        for i in range(3):
            for j in range(max(1, int(h / 105))):
                if r.random() < 0.46:
                    p, q = cam(f.at(-w * 0.34 + i * w * 0.26, 40 + j * 100, 2)), cam(f.at(-w * 0.34 + i * w * 0.26 + 40, 94 + j * 100, 2))
                    ink.raw(
                        rect(
                            p[0],
                            p[1],
                            q[0] - p[0],
                            q[1] - p[1],
                            r.choice(("#ffd58a", "#ffe9b8", "#ffc46a", "#8fe9ff", "#ff9bd2")),
                            1,
                            opacity=round(r.uniform(0.6, 1), 2),
                        )
                    )
    return ink


def dam(moon=1420, level=5, blur=2):
    """level: how many bars of the gauge are lit."""
    r = random.Random(3)
    night, fill = gradient(["#0d0f34", "#2a2270", "#6a3a94", "#c85a9a"])
    cam = Camera(9000, nod=15, look=(0, 1400, -6000))
    o = [night, rect(-60, -60, 2520, 1200, fill)]
    o.append(
        "".join(
            circle(r.uniform(0, 2400), r.uniform(0, 330), r.uniform(1, 2.6), "#ffffff", opacity=round(r.uniform(0.3, 0.9), 2))
            for _ in range(90)
        )
        + glow(moon, 150, 420, "#ffe0f4", 0.8)
        + circle(moon, 150, 66, "#fff6fc")
        + circle(moon - 18, 134, 11, "#f0dcf0")
        + circle(moon + 20, 168, 15, "#f0dcf0")
    )
    o.append(
        '<path d="M-60,420 Q300,250 760,352 Q1100,420 1420,340 Q1900,230 2460,380 V700 H-60Z" fill="#3a2a7c"/>'
        + "".join(circle(r.uniform(0, 2400), r.uniform(372, 440), r.uniform(1.5, 3), "#ffd9a0", opacity=0.7) for _ in range(70))
        + glow(1200, 700, 1300, "#ffb06a", 0.42, 420)
    )
    o.append(f'<g transform="translate(1200,716) scale(.30)">{ward(cam)}</g>' + glow(1200, 760, 900, "#5a8aff", 0.25, 260))
    view = blurred("".join(o), blur)
    rail = (
        rect(-60, 812, 2520, 20, "#1a1444")
        + rect(-60, 812, 2520, 5, "#7a68d8")
        + "".join(rect(x, 832, 13, 170, "#1a1444") for x in range(-20, 2440, 74))
        + rect(-60, 990, 2520, 160, "#241a56")
        + rect(-60, 990, 2520, 7, "#5a48b8")
    )
    lamps = [(k * 170, 50 + 44 * math.sin((k % 2) * 3.1 + 0.5) + (44 if k % 2 else 0)) for k in range(16)]
    string = f'<path d="{line(lamps)}" fill="none" stroke="#120e30" stroke-width="4"/>' + "".join(
        glow(x, y + 14, 60, c, 0.8) + circle(x, y + 14, 10, blend(c, "#ffffff", 0.55))
        for (x, y), c in zip(lamps, ("#ffd166", "#ff8ac4", "#6fe6f4") * 6)
    )
    gauge = (
        rect(338, 330, 64, 600, "#151038", 18, stroke="#4a3c98", stroke_width=4)
        + "".join(
            rect(350, 884 - k * 40, 40, 26, blend("#ff4fa8", "#3fe0f0", k / 13), 8, opacity=1 if k < level else 0.16) for k in range(14)
        )
        + glow(370, 850, 170, "#ff4fa8", 0.5)
    )
    return rect(0, 0, 2400, 1080, "#241a56") + view + blurred(gauge + rail + string, 2)
