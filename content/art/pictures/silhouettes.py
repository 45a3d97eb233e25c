"""People as white shapes, for moments in which players shall not recognize them yet."""
from draw.drawing import drawing
from draw.svg import group, name
from people import HABITS, nameOf
from .figures import byHead, posed

WHITENED = '<feColorMatrix values="0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  0 0 0 1 0"/>'


def silhouette(character):
    """The silhouette of a character down to the knees, in stage clothes, with a gesture that nobody else has."""
    who = nameOf(character)
    glad = HABITS[who].glad
    figure = byHead(posed(who, glad.pose, glad.mood, "stage"), 500, 250, 0.64)
    white = name()
    return drawing(1000, 1100, f'<filter id="{white}">{WHITENED}</filter>' + group(figure, filter=f"url(#{white})"))
