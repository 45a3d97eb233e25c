"""Puts many pictures on one sheet, to look at them."""
import math

from draw.svg import words
from draw.theme import PANEL, SOFT
from .surface import Surface

WIDTH = 2000


def contactSheet(files, path):
    """All cells have the proportions of the first picture."""
    pictures = [Surface.fromFile(file) for file in files]
    ratio = pictures[0].height / pictures[0].width
    columns = min(len(files), math.ceil(math.sqrt(len(files) * ratio * 1.5)))
    cell = WIDTH / columns, WIDTH / columns * ratio + 24
    sheet = Surface(WIDTH, cell[1] * math.ceil(len(files) / columns)).fill(PANEL)
    labels = ""
    for index, (file, picture) in enumerate(zip(files, pictures)):
        x, y = index % columns * cell[0], index // columns * cell[1]
        sheet.place(picture.scaled(min((cell[0] - 6) / picture.width, (cell[1] - 24) / picture.height)), round(x + 3), round(y))
        labels += words(x + 6, y + cell[1] - 7, file.stem[-int(cell[0] / 10) :], 15, SOFT)
    sheet.drawSvg(f'<svg xmlns="http://www.w3.org/2000/svg" width="{sheet.width}" height="{sheet.height}">{labels}</svg>').savePng(path)
