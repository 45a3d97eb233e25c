"""The pictures of the gacha screen, except for the banners: backgrounds, the pictures on its buttons, and the page
about auditions.
"""
from cards.picture import illustration, shotOf
from draw.drawing import Layer, drawing, soft
from draw.svg import blurred, placed, rect, words
from draw.theme import CYAN, GOLD, GROUND, LINE, PANEL, SCREEN, SOFT, TEXT, VIOLET
from people import HABITS, nameOf
from places import wideView
from things import goods
from things.pen import caption
from .banners import fitted, heading, outOfFocus
from .figures import byHead, inUnitLight, posed
from .items import STOCKS

WIDTH, HEIGHT = 1920, 1080


def cardPlace(cardId):
    """The place of a card's first picture, without the person."""
    shot, _ = shotOf(cardId, 0)
    return drawing(WIDTH, HEIGHT, soft(rect(0, 0, WIDTH, HEIGHT, SCREEN), blurred(wideView(shot.spot.venue, WIDTH, HEIGHT), 3)))


def cardFigure(cardId, x, y, scale):
    """The figure of a card, with its head at (x, y)."""
    shot, _ = shotOf(cardId, 0)
    for layer in illustration(cardId, 0).layers:
        if layer.name == "figure":
            size = scale / shot.framing.scale
            yield Layer(placed(layer.svg, x - shot.framing.x * size, y - shot.framing.y * size, size), layer.light)


def specific(step, cards):
    """The background of a gacha that has a picture of its own: its cards side by side at one place.

    The banners cover the left part, prizes and buttons the lower half, and narrow screens cut off the right. The faces
    must be outside of all three.
    """
    room = (WIDTH - 560 - 120) / max(1, len(cards))
    figures = [layer for index, card in enumerate(cards[:3]) for layer in cardFigure(card, 560 + room * (index + 0.5), 330, 1)]
    return drawing(WIDTH, HEIGHT, soft(outOfFocus(step, WIDTH, HEIGHT, 5)), *figures)


def ticketButton(stock, text):
    """A picture on a draw button, which shows the ticket instead of the number of cards."""
    thing = STOCKS[stock][0] if stock in STOCKS else goods.parcel
    return drawing(300, 96, placed(thing(), 52, 48, 0.42, -8) + heading(104, 64, text, fitted(text, 42, 190)))


def hit(steps):
    return drawing(640, 200, heading(320, 130, f"STEP{steps} 特效", 84, "middle", GOLD))


def auditionPage(character, lines):
    width, height = 1172, 520
    behind = soft(outOfFocus(1, width, height, 12), rect(0, 0, width, height, GROUND, opacity=0.5))
    who = nameOf(character)
    speaker = inUnitLight(who, byHead(posed(who, HABITS[who].glad.pose, "joy"), 180, 190, 0.52), 0.52)
    rows = ""
    for index, (title, text) in enumerate(lines):
        y = 30 + index * 156
        rows += rect(410, y, 700, 140, PANEL, 28, opacity=0.94, stroke=LINE, stroke_width=3)
        rows += rect(434, y + 36, 68, 68, (CYAN, VIOLET, GOLD)[index % 3], 34) + caption(468, y + 70, str(index + 1), 40, GROUND)
        rows += words(532, y + 60, title, 40, TEXT) + words(532, y + 108, text, 30, SOFT)
    return drawing(width, height, behind, speaker, rows)
