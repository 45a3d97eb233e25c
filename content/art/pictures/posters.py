"""The tall banners: for gachas with cards in slanted panels, for events with small figures of people."""
from dataclasses import replace

from cards.picture import illustration, shotOf
from draw.drawing import Layer, Light, drawing, soft
from draw.paths import clamp
from draw.svg import blurred, clipped, oval, placed, shape, trace
from draw.theme import GOLD, GROUND, WHITE
from people import HABITS, nameOf
from things import signs
from .banners import SIGNS, fitted, heading, lettering, outOfFocus, shadeFromLeft
from .figures import byFeet, smallFigure

WIDTH, HEIGHT = 960, 400
LEAN = 56  # how far the panels lean to the side


def panel(cardId, left, right):
    """A part of the card's first picture, around the head, between two leaning edges."""
    shot, _ = shotOf(cardId, 0)
    picture, framing = illustration(cardId, 0), shot.framing
    scale = max(0.46 / framing.scale * ((right - left) / 300) ** 0.4, (right - left + LEAN) / picture.width)
    x = clamp((left + right) / 2 + 8 - framing.x * scale, right + LEAN / 2 - picture.width * scale, left - LEAN / 2)
    y = min(0, HEIGHT * 0.42 - framing.y * scale)
    area = shape(f"M{left + LEAN / 2},0 H{right + LEAN / 2} l{-LEAN},{HEIGHT} H{left - LEAN / 2}Z", WHITE)
    for layer in picture.layers:
        yield Layer(clipped(placed(layer.svg, x, y, scale), area), layer.light and replace(layer.light, size=layer.light.size * scale))
    yield trace(f"M{left + LEAN / 2},0 l{-LEAN},{HEIGHT}", GOLD, 6)


def gacha(title, note, step, sign, cards):
    cards = cards[:3]
    edges = {0: (WIDTH,), 1: (500, WIDTH), 2: (420, 690, WIDTH), 3: (370, 566, 762, WIDTH)}[len(cards)]
    panels = (layer for card, left, right in zip(cards, edges, edges[1:]) for layer in panel(card, left, right))
    ground = soft(outOfFocus(step, WIDTH, HEIGHT, 7), shadeFromLeft(WIDTH, HEIGHT, 0.9))
    room = edges[0] - 60
    name = heading(34, 236, title, fitted(title, 104, room)) + heading(36, 300, note, fitted(note, 36, room - 20), colour=GOLD)
    return drawing(WIDTH, HEIGHT, ground, *panels, placed(SIGNS.get(sign, signs.levelMeter)(), 90, 92, 0.5, -8) + name)


def event(title, step, sign, characters, layout):
    """The banner of an event. `layout` tells where the people are: 0 on the right, 1 on the left, 2 on both sides of
    the name.
    """
    people = [nameOf(character) for character in characters[: 4 if layout == 2 else 3]]
    places = ((860, 690, 520), (100, 270, 440), (100, 860, 262, 698))[layout][: len(people)]
    figures = ""
    for index, (who, x) in enumerate(zip(people, places)):
        gesture = HABITS[who].glad
        figures += byFeet(smallFigure(who, gesture.pose, gesture.mood), x, HEIGHT - 14 - index // (2 if layout == 2 else 1) % 2 * 16, 0.31)
    x = (230, 730, 480)[layout]
    room = 290 if layout == 2 and len(people) > 2 else 390
    ground = soft(outOfFocus(step, WIDTH, HEIGHT, 2), blurred(oval(x, 220, room * 0.7, 170, GROUND, opacity=0.7), 48))
    name = placed(SIGNS.get(sign, signs.levelMeter)(), x, 104, 0.62, 6) + lettering(x, 264, title, "活動", HEIGHT, room, "middle")
    return drawing(WIDTH, HEIGHT, ground, figures and Layer(figures, Light(size=0.31)), name)
