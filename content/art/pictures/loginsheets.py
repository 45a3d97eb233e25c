"""The sheet of a login campaign, on which the game presses its stamps."""
from draw.drawing import drawing, soft
from draw.svg import circle, glow, group, placed, rect, wash, words
from draw.theme import CYAN, GOLD, GROUND, PINK, RAISED, SCREEN, VIOLET, WHITE
from things import signs
from .banners import fitted, heading, outOfFocus
from .items import STOCKS

WIDTH, HEIGHT = 2400, 1080
LEFT, TOP, BREADTH, DEPTH = 640, 130, 1120, 800


def day(number, x, y, stock, amount):
    """x and y count from the middle of the sheet, upwards, as the stamps' places do."""
    thing = STOCKS[stock][0]() if stock in STOCKS else signs.levelMeter()
    slot = wash(-108, -108, 216, 216, [RAISED, SCREEN], 40, stroke=VIOLET, stroke_width=4) + placed(thing, 0, -6, 0.62)
    label = rect(-52, -134, 104, 44, GOLD, 22) + words(0, -102, f"第{number}天", 26, GROUND, "middle")
    return placed(slot + label + heading(96, 96, f"×{amount}", 34, "end"), WIDTH / 2 + x, HEIGHT / 2 - y)


def campaign(step, title, days):
    ground = soft(outOfFocus(step, WIDTH, HEIGHT, 7), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.45))
    size = fitted(title, 92, 700)
    sheet = (
        glow(WIDTH / 2, HEIGHT / 2, 900, VIOLET, 0.5)
        + rect(LEFT, TOP, BREADTH, DEPTH, SCREEN, 56, stroke=GOLD, stroke_width=6, opacity=0.94)
        + "".join(circle(LEFT + 90 + index * 94, TOP, 15, (PINK, CYAN, GOLD)[index % 3]) for index in range(11))
        + group(words(WIDTH / 2, TOP + 108, title, size, WHITE, "middle"))
        + words(WIDTH / 2, TOP + 158, f"簽到 {len(days)} 天，不必連續", 32, GOLD, "middle")
    )
    return drawing(WIDTH, HEIGHT, ground, sheet + "".join(day(*each) for each in days))
