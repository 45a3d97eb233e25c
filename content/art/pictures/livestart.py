"""A member of the deck, as shown at the beginning of a live: a tall panel, which is dark at the bottom, where the name
is written.
"""
from draw.colour import blend
from draw.drawing import drawing
from draw.svg import meter, wash
from draw.theme import GROUND, WHITE
from people import HABITS, PEOPLE, nameOf
from .figures import byHead, inUnitLight, posed


def member(character):
    who = nameOf(character)
    accent = PEOPLE[who].accent
    ground = wash(0, 0, 432, 820, [blend(accent, GROUND, 0.15), blend(accent, GROUND, 0.8)])
    bars = meter(36, 300, (120, 300, 420, 240, 480, 340, 180), WHITE, 36, 24, 0.12)
    figure = byHead(posed(who, HABITS[who].standing, "joy", "stage"), 216, 210, 0.6)
    shade = wash(0, 520, 432, 300, [(0, GROUND, 0), (1, GROUND, 0.92)])
    return drawing(432, 820, ground + bars, inUnitLight(who, figure, 0.6), shade)
