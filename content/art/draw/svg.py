"""Plain SVG pieces for places, cards and icons."""
import hashlib
import math
import random

from .ink import attributes, name, stops

FONT = "Manrope, 'Noto Sans CJK TC'"


def rect(x, y, w, h, c, r=0, **more):
    return f'<rect x="{x:.1f}" y="{y:.1f}" width="{w:.1f}" height="{h:.1f}" rx="{r}" fill="{c}"{attributes(more)}/>'


def circle(x, y, r, c, **more):
    return f'<circle cx="{x:.1f}" cy="{y:.1f}" r="{r:.1f}" fill="{c}"{attributes(more)}/>'


def oval(x, y, rx, ry, c, **more):
    return f'<ellipse cx="{x:.1f}" cy="{y:.1f}" rx="{rx:.1f}" ry="{ry:.1f}" fill="{c}"{attributes(more)}/>'


def shape(path, c, **more):
    return f'<path d="{path}" fill="{c}"{attributes(more)}/>'


def trace(path, c, width, **more):
    """A line with round ends."""
    return shape(path, "none", stroke=c, stroke_width=width, stroke_linecap="round", stroke_linejoin="round", **more)


def placed(inner, x, y, scale=1, turn=0, **more):
    return group(inner, transform=f"translate({x:.1f},{y:.1f}) rotate({turn:.1f}) scale({scale:.3f})", **more)


def clipped(inner, outline):
    """The clip is named after its outline, so a thing can be drawn once, on import, and be used in any picture."""
    i = "c" + hashlib.sha1(outline.encode()).hexdigest()[:12]
    return f'<clipPath id="{i}">{outline}</clipPath>' + group(inner, clip_path=f"url(#{i})")


def wash(x, y, w, h, colours, r=0, x2=0, y2=1, **more):
    """A rectangle filled with a gradient, downwards unless x2 and y2 say otherwise."""
    define, fill = gradient(colours, x2, y2)
    return define + rect(x, y, w, h, fill, r, **more)


def group(inner, **more):
    return f"<g{attributes(more)}>{inner}</g>"


def blurred(inner, n):
    """n is 2, 4, 7, 12, 24 or 48."""
    return f'<g filter="url(#blur{n})">{inner}</g>'


def words(x, y, text, size, c="#f6f3ff", anchor="start", weight=800, **more):
    text = str(text).replace("&", "&amp;").replace("<", "&lt;")
    text = text.replace("…", '<tspan font-family="Noto Sans CJK TC">…</tspan>')  # Manrope's lies on the line
    return f'<text x="{x}" y="{y}" font-family="{FONT}" font-weight="{weight}" font-size="{size}" fill="{c}" text-anchor="{anchor}"{attributes(more)}>{text}</text>'


def gradient(colours, x2=0, y2=1):
    """Gives the definition and what to fill with."""
    i = name()
    return (
        f'<linearGradient id="{i}" x1="0" y1="0" x2="{x2}" y2="{y2}">{stops([c if isinstance(c, tuple) else (k / (len(colours) - 1), c) for k, c in enumerate(colours)])}</linearGradient>',
        f"url(#{i})",
    )


def glow(x, y, r, c, strength=0.8, ry=None):
    i = name()
    return f'<radialGradient id="{i}">{stops([(0, c, strength), (.4, c, strength * .45), (1, c, 0)])}</radialGradient><ellipse cx="{x:.0f}" cy="{y:.0f}" rx="{r:.0f}" ry="{ry or r:.0f}" fill="url(#{i})" style="mix-blend-mode:screen"/>'


def beam(x, y, to, w0, w1, c, strength=0.6):
    """A ray of light from (x, y) to a point."""
    i = name()
    dx, dy = to[0] - x, to[1] - y
    l = math.hypot(dx, dy)
    nx, ny = -dy / l, dx / l
    return f'<linearGradient id="{i}" gradientUnits="userSpaceOnUse" x1="{x}" y1="{y}" x2="{to[0]}" y2="{to[1]}">{stops([(0, c, strength), (.5, c, strength * .4), (1, c, 0)])}</linearGradient><path d="M{x+nx*w0:.0f},{y+ny*w0:.0f} L{x-nx*w0:.0f},{y-ny*w0:.0f} L{to[0]-nx*w1:.0f},{to[1]-ny*w1:.0f} L{to[0]+nx*w1:.0f},{to[1]+ny*w1:.0f}Z" fill="url(#{i})" style="mix-blend-mode:screen" filter="url(#blur7)"/>'


def city(x0, x1, ground, heights, widths, colour, lights, lit=0.35, seed=3, size=(11, 15), gap=(26, 32)):
    """A row of houses with lit windows."""
    q = random.Random(seed)
    out = []
    x = x0
    while x < x1:
        w, h = q.uniform(*widths), q.uniform(*heights)
        out.append(rect(x, ground - h, w, h + 400, colour, 4))
        y = ground - h + 20
        if q.random() < 0.3:
            out.append(rect(x + w * 0.4, ground - h - q.uniform(20, 70), 5, 80, colour))
        while y < ground:
            u = x + 14
            while u < x + w - size[0] - 8:
                if q.random() < lit:
                    out.append(rect(u, y, *size, q.choice(lights), 2, opacity=round(q.uniform(0.4, 0.95), 2)))
                u += gap[0]
            y += gap[1]
        x += w + q.uniform(2, 14)
    return "".join(out)


def meter(x, y, levels, c, w=7, gap=6, opacity=1):
    """Our sign."""
    return (
        '<path d="'
        + "".join(f"M{x+i*(w+gap)},{y+v/2} v{-v}" for i, v in enumerate(levels))
        + f'" stroke="{c}" stroke-width="{w}" stroke-linecap="round" opacity="{opacity}"/>'
    )
