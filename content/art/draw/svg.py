"""Small functions that write SVG, for places, cards and icons."""
import hashlib
import math
import random

from .ink import attributes, name, softDisc, stops

FONT = "Manrope, 'Noto Sans CJK TC'"


def rect(x, y, width, height, colour, radius=0, **more):
    return f'<rect x="{x:.1f}" y="{y:.1f}" width="{width:.1f}" height="{height:.1f}" rx="{radius}" fill="{colour}"{attributes(more)}/>'


def circle(x, y, radius, colour, **more):
    return f'<circle cx="{x:.1f}" cy="{y:.1f}" r="{radius:.1f}" fill="{colour}"{attributes(more)}/>'


def oval(x, y, rx, ry, colour, **more):
    return f'<ellipse cx="{x:.1f}" cy="{y:.1f}" rx="{rx:.1f}" ry="{ry:.1f}" fill="{colour}"{attributes(more)}/>'


def shape(path, colour, **more):
    return f'<path d="{path}" fill="{colour}"{attributes(more)}/>'


def trace(path, colour, width, **more):
    """A line with round ends."""
    return shape(path, "none", stroke=colour, stroke_width=width, stroke_linecap="round", stroke_linejoin="round", **more)


def placed(inner, x, y, scale=1, turn=0, **more):
    return group(inner, transform=f"translate({x:.1f},{y:.1f}) rotate({turn:.1f}) scale({scale:.3f})", **more)


def clipped(inner, outline):
    """Shows only what is inside the outline. The clip is named after its outline, so that a thing can be drawn once, on
    import, and then used in any picture.
    """
    key = "c" + hashlib.sha1(outline.encode()).hexdigest()[:12]
    return f'<clipPath id="{key}">{outline}</clipPath>' + group(inner, clip_path=f"url(#{key})")


def wash(x, y, width, height, colours, radius=0, x2=0, y2=1, **more):
    """A rectangle with a gradient. It runs downwards, unless x2 and y2 give another direction."""
    define, fill = gradient(colours, x2, y2)
    return define + rect(x, y, width, height, fill, radius, **more)


def group(inner, **more):
    return f"<g{attributes(more)}>{inner}</g>"


def blurred(inner, deviation):
    """`deviation` must be 2, 4, 7, 12, 24 or 48."""
    return f'<g filter="url(#blur{deviation})">{inner}</g>'


def words(x, y, text, size, colour="#f6f3ff", anchor="start", weight=800, **more):
    text = str(text).replace("&", "&amp;").replace("<", "&lt;")
    # Manrope's ellipsis stands on the baseline, but Chinese needs it at half height.
    text = text.replace("…", '<tspan font-family="Noto Sans CJK TC">…</tspan>')
    return f'<text x="{x}" y="{y}" font-family="{FONT}" font-weight="{weight}" font-size="{size}" fill="{colour}" text-anchor="{anchor}"{attributes(more)}>{text}</text>'


def gradient(colours, x2=0, y2=1):
    """Returns the definition of a gradient, and the value for `fill`."""
    key = name()
    return (
        f'<linearGradient id="{key}" x1="0" y1="0" x2="{x2}" y2="{y2}">{stops([colour if isinstance(colour, tuple) else (index / (len(colours) - 1), colour) for index, colour in enumerate(colours)])}</linearGradient>',
        f"url(#{key})",
    )


def glow(x, y, radius, colour, strength=0.8, ry=None):
    colours = [(0, colour, strength), (0.4, colour, strength * 0.45), (1, colour, 0)]
    return softDisc(x, y, radius, colours, ry, style="mix-blend-mode:screen")


def beam(x, y, to, w0, w1, colour, strength=0.6):
    """A ray of light from (x, y) to the point `to`."""
    key = name()
    dx, dy = to[0] - x, to[1] - y
    long = math.hypot(dx, dy)
    nx, ny = -dy / long, dx / long
    return f'<linearGradient id="{key}" gradientUnits="userSpaceOnUse" x1="{x}" y1="{y}" x2="{to[0]}" y2="{to[1]}">{stops([(0, colour, strength), (.5, colour, strength * .4), (1, colour, 0)])}</linearGradient><path d="M{x+nx*w0:.0f},{y+ny*w0:.0f} L{x-nx*w0:.0f},{y-ny*w0:.0f} L{to[0]-nx*w1:.0f},{to[1]-ny*w1:.0f} L{to[0]+nx*w1:.0f},{to[1]+ny*w1:.0f}Z" fill="url(#{key})" style="mix-blend-mode:screen" filter="url(#blur7)"/>'


def city(x0, x1, ground, heights, widths, colour, lights, lit=0.35, seed=3, size=(11, 15), gap=(26, 32)):
    """A row of houses with lit windows."""
    chance = random.Random(seed)
    out = []
    x = x0
    while x < x1:
        width, height = chance.uniform(*widths), chance.uniform(*heights)
        out.append(rect(x, ground - height, width, height + 400, colour, 4))
        y = ground - height + 20
        if chance.random() < 0.3:
            out.append(rect(x + width * 0.4, ground - height - chance.uniform(20, 70), 5, 80, colour))
        while y < ground:
            left = x + 14
            while left < x + width - size[0] - 8:
                if chance.random() < lit:
                    out.append(rect(left, y, *size, chance.choice(lights), 2, opacity=round(chance.uniform(0.4, 0.95), 2)))
                left += gap[0]
            y += gap[1]
        x += width + chance.uniform(2, 14)
    return "".join(out)


def glitter(x, y, colour, widths, thick=14):
    """The reflection of a light in the water."""
    return "".join(
        rect(x - width / 2, y + index * 2.5 * thick, width, thick, colour, thick / 2, opacity=0.75) for index, width in enumerate(widths)
    )


def meter(x, y, levels, colour, width=7, gap=6, opacity=1):
    """The level meter, which is the sign of the game."""
    return (
        '<path d="'
        + "".join(f"M{x+index*(width+gap)},{y+level/2} v{-level}" for index, level in enumerate(levels))
        + f'" stroke="{colour}" stroke-width="{width}" stroke-linecap="round" opacity="{opacity}"/>'
    )
