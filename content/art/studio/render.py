"""Renders a drawing into the files of its job."""
import math
import re

from draw.colour import blend
from .surface import Operator, Surface

BLURS = "".join(
    f'<filter id="blur{deviation}" x="-30%" y="-30%" width="160%" height="160%" color-interpolation-filters="sRGB">'
    f'<feGaussianBlur stdDeviation="{deviation}"/></filter>'
    for deviation in (2, 4, 7, 12, 24, 48)
)
SHAPE_OPACITY = re.compile(r'(<(?:rect|circle|ellipse|path|text)\b[^>]*?) opacity="([^"]*)"')


def render(drawing, cuts, folder):
    """Writes a file for each cut into the folder. The file of the first cut is named 0, the next one 1, and so on."""
    whole = Surface(drawing.width, drawing.height)
    named = {}
    for layer in drawing.layers:
        document = documentOf(layer.svg, drawing)
        if layer.resolution == 1 and not (layer.light or layer.name):
            whole.drawSvg(document)
            continue
        surface = named[layer.name] = whole.blank(layer.resolution).drawSvg(document)
        if layer.light:
            illuminate(surface, layer.light, layer.light.size * layer.resolution)
        whole.paint(surface)

    for number, cut in enumerate(cuts):
        picture = named[cut.layer] if cut.layer else whole
        if cut.size:
            picture = Surface(*cut.size).paint(picture, box=drawing.views[cut.view] if cut.view else None)
        save = picture.saveJpeg if cut.path.endswith(".jpg") else picture.savePng
        save(folder / str(number))


def documentOf(svg, drawing):
    # With "opacity", the renderer would need a surface as large as the picture, even for a single shape.
    svg = SHAPE_OPACITY.sub(r'\1 fill-opacity="\2" stroke-opacity="\2"', svg)
    frame = f'viewBox="0 0 {drawing.width} {drawing.height}" preserveAspectRatio="none"'
    return f'<svg xmlns="http://www.w3.org/2000/svg" {frame}><defs>{BLURS}</defs>{svg}</svg>'


def illuminate(figure, light, size):
    """Draws the light on a figure. Each part of the light colours an edge of the figure: the area that remains when a
    moved copy of the figure is cut out of it.
    """
    x, y = math.cos(math.radians(light.angle)) * size, -math.sin(math.radians(light.angle)) * size

    def uncovered(canvas, outline, shift, colour, opacity):
        return canvas.blank().fill(colour, min(1, opacity)).paint(outline, Operator.ERASE, shift)

    scale = min(1, 0.25 / size)  # a low resolution is enough for what will be blurred
    small = figure.scaled(scale)
    softParts = small.blank()
    for distance, blur, colour, opacity in (
        (34, 28, light.shadow, light.dark),
        (-150, 80, light.colour, light.wide),
        (-32, 22, light.colour, 0.42 * light.strength),
    ):
        if opacity:
            shift = (distance * x * scale, distance * y * scale)
            softParts.paint(uncovered(small, small.blurred(blur * size * scale), shift, colour, opacity))
    figure.paint(softParts, Operator.ATOP)

    for distance, colour, opacity in ((3.4, light.back, 0.8), (-6.6, blend(light.colour, "#ffffff", 0.45), 1)):
        shift = (round(distance * x), round(distance * y))
        figure.paint(uncovered(figure, figure, shift, colour, opacity * light.strength), Operator.ATOP)
