"""The pages from which the people of the town map are shown. content/figures/residents.py hangs them on bones."""
from draw.drawing import drawing
from people import HABITS, nameOf
from .figures import byFeet, inUnitLight, smallFigure

WIDTH, HEIGHT, FLOOR, SCALE = 256, 352, 344, 0.27
MOODS = ("normal", "talk", "joy")


def page(character):
    """She stands there three times, side by side, and only her face differs."""
    who = nameOf(character)
    figures = (
        byFeet(smallFigure(who, HABITS[who].standing, mood, "day"), (index + 0.5) * WIDTH, FLOOR, SCALE) for index, mood in enumerate(MOODS)
    )
    return drawing(len(MOODS) * WIDTH, HEIGHT, inUnitLight(who, "".join(figures), SCALE))
