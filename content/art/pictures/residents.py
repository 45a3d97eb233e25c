"""The pictures of the people on the town map. content/figures/residents.py attaches them to bones."""
from draw.drawing import drawing
from people import HABITS, nameOf
from .figures import byFeet, inUnitLight, smallFigure

WIDTH, HEIGHT, FLOOR, SCALE = 256, 352, 344, 0.27
MOODS = ("normal", "talk", "joy")


def page(character):
    """The character three times, side by side. Only the face differs."""
    who = nameOf(character)
    figures = (
        byFeet(smallFigure(who, HABITS[who].standing, mood, "day"), (index + 0.5) * WIDTH, FLOOR, SCALE) for index, mood in enumerate(MOODS)
    )
    return drawing(len(MOODS) * WIDTH, HEIGHT, inUnitLight(who, "".join(figures), SCALE))
