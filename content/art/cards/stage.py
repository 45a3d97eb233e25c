"""Anybody on the stage at home: the upgraded illustration, and what a card shows until its moment has been drawn."""
import math
import random
from dataclasses import replace

from draw.colour import blend
from draw.drawing import Layer, Light, soft
from draw.paths import lerp
from draw.svg import beam, glow, group, rect
from draw.theme import GOLD, WHITE
from people import HABITS, PEOPLE, nameOf, unitOf
from pictures.figures import posed
from places.venues import homeOf
from poses import POSES
from props import Drums, Guitar, Keyboard
from .picture import HIGH, WIDE, bokeh, card, confetti, lens, raisedHand, setting, veil


def lightWall(first, second, seed):
    bars = ""
    for column in range(17):
        count = int(5 + 14 * abs(math.sin(column * 0.8 + seed)) * math.exp(-(((column - 8) / 9) ** 2)))
        colour = blend(second, first, column / 16)
        bars += "".join(
            rect(column * 82 - 40, 1300 - i * 56, 58, 38, colour, 12, opacity=round(lerp(0.2, 0.8, i / count), 2)) for i in range(count)
        )
    return bars


def inOwnColour(pose, colour):
    props = (replace(prop, colour=colour) if isinstance(prop, (Drums, Guitar, Keyboard)) else prop for prop in pose.props)
    return replace(pose, props=tuple(props))


def live(character, rarity):
    """The higher the pressing, the bigger the night."""
    who = nameOf(character)
    habits, (first, second) = HABITS[who], unitOf(who).LIGHTS
    chance = random.Random(character)
    side = 1 if character % 2 else -1
    tilt = side * (4 + 2 * rarity)

    behind = [setting(homeOf(character), tilt, (side * 120, 0)), veil("#1c0f44", 0.5), glow(640, 620, 820, first, 0.75)]
    if rarity >= 3:
        behind.append(group(lightWall(first, second, character), transform=f"rotate({tilt} 640 900)"))
    lamps = ((40, second), (1240, first), (380, "#c9a6ff"), (900, GOLD))[: max(2, rarity)]
    behind += [beam(x, -40, (chance.uniform(300, 980), 1500), 14, 210, colour, 0.8) for x, colour in lamps]

    before = [bokeh(10, (first, second, WHITE), character, (14, 50), (0, 800, WIDE, HIGH))]
    if rarity >= 2:
        before.append(
            Layer(confetti(22 * rarity, (first, second, WHITE, GOLD), character, lambda x, y: abs(x - 640) < 260 and 180 < y < 760))
        )
    hands = (
        raisedHand(
            x + chance.uniform(-40, 40),
            y,
            chance.uniform(1.2, 1.5),
            (640 - x) / 40,
            chance.choice(("fist", "open", "peace", "rock")),
            side=1 if x < 640 else -1,
        )
        for x, y in ((120, 1560), (1160, 1540), (390, 1720), (900, 1730))
    )
    before.append(soft(*hands, light=Light(first, 90, second, strength=0.9, dark=0)))

    figure = posed(who, inOwnColour(POSES[habits.playing], PEOPLE[who].accent), habits.mood, "stage", camera=lens(tilt, 10), wind=side * 22)
    return card(behind, figure, Light(first, 90 - side * 54, second, "#2a1a8a", 1.1, 0.4), before, scale=0.98)


def soundCheck(character):
    who = nameOf(character)
    first, second = unitOf(who).LIGHTS
    figure = posed(who, HABITS[who].standing, camera=lens(-5))
    return card([setting(homeOf(character), -5)], figure, Light(first, back=second, wide=0.2), [bokeh(10, (first, second), character)])
