"""The products of the diamond shop. On each, somebody of the ward holds out what it contains."""
from draw.drawing import Layer, Light, drawing, soft
from draw.paths import clamp
from draw.svg import blurred, glow, placed, rect, trace, wash, words
from draw.theme import CYAN, GOLD, GROUND, PINK, SCREEN, VIOLET, WHITE
from people import HABITS, nameOf
from things import signs
from .banners import outOfFocus
from .figures import byFeet, smallFigure
from .items import STOCKS

WIDTH, HEIGHT = 1060, 530

# For each product: the step of the place (see Venue), a character, and the ids of the stocks in it, the largest first.
PACKS = {
    201: (12, 811, (901, 2, 102)),
    202: (99, 911, (2, 901, 301, 501)),
    211: (78, 22, (103, 2, 202, 9901)),
    212: (31, 33, (502, 2, 502)),
    301: (12, 41, (402, 2, 102)),
    302: (47, 62, (501, 2, 9901)),
}
PASSES = {
    1: (100, 71, "R2XPASS", "levelMeter", (VIOLET, PINK)),
    99: (92, 11, "LIVE PASS", "record", ("#1f6fb8", CYAN)),
}


def stand(step, character, x):
    """The place in dim light, and in front of it the character, lit as in the club."""
    who = nameOf(character)
    gesture = HABITS[who].glad
    figure = byFeet(smallFigure(who, gesture.pose, gesture.mood), x, HEIGHT + 30, 0.5)
    yield soft(outOfFocus(step, WIDTH, HEIGHT, 6), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.35))
    yield Layer(figure, Light(size=0.52))


def pack(step, character, stocks):
    places = ((640, 300, 1.5, -8), (860, 215, 1.15, 10), (850, 400, 1.0, -6), (700, 130, 0.8, 14))
    shown = [(STOCKS[stock][0](), *place) for stock, place in zip(stocks, places)]
    halo = glow(730, 280, 360, GOLD, 0.7) + glow(730, 476, 300, GROUND, 0.9, 44)
    return drawing(WIDTH, HEIGHT, *stand(step, character, 250), halo + "".join(placed(*thing) for thing in reversed(shown)))


def card(name, sign, colours):
    """A pass, as a plastic card 520 wide, drawn around its middle."""
    plate = wash(-260, -160, 520, 320, colours, 36, x2=1) + rect(-260, -160, 520, 320, "none", 36, stroke=WHITE, stroke_width=8)
    line = trace("M-220,50 H220", WHITE, 4, stroke_dasharray="2 14")
    emblem = placed(getattr(signs, sign)(), 0, -56, 0.85)
    return plate + emblem + line + words(0, 128, name, clamp(620 / len(name), 48, 78), WHITE, "middle")


def passPicture(step, character, name, sign, colours):
    halo = glow(720, 270, 380, colours[1], 0.8)
    return drawing(WIDTH, HEIGHT, *stand(step, character, 230), halo + placed(card(name, sign, colours), 720, 270, 1.05, -7))


def passIcon(name, sign, colours):
    shadow = blurred(rect(-250, -140, 520, 320, SCREEN, 36, opacity=0.8), 16)
    return drawing(512, 512, placed(shadow + card(name, sign, colours), 256, 256, 0.84, -10))
