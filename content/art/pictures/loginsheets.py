"""The picture of a login campaign, on which the game puts its stamps."""
from draw.drawing import drawing, soft
from draw.svg import circle, glow, group, placed, rect, wash, words
from draw.theme import CYAN, GOLD, GROUND, PINK, RAISED, SCREEN, SOFT, VIOLET, WHITE
from things import belongings, fireworks, goods
from .banners import fitted, heading, outOfFocus
from .items import STOCKS

WIDTH, HEIGHT = 2400, 1080
LEFT, TOP, BREADTH, DEPTH = 640, 130, 1120, 800


def day(number, x, y, stock, amount):
    """One day, with its reward. x and y are measured from the middle of the picture, and y goes up, as in
    LoginBonusItemMaster.
    """
    thing = STOCKS[stock][0]() if stock in STOCKS else goods.parcel()
    slot = wash(-108, -108, 216, 216, [RAISED, SCREEN], 40, stroke=VIOLET, stroke_width=4) + placed(thing, 0, -6, 0.62)
    label = rect(-52, -134, 104, 44, GOLD, 22) + words(0, -102, f"第{number}天", 26, GROUND, "middle")
    count = heading(96, 96, f"×{amount}", 34, "end") if stock or amount > 1 else ""
    return placed(slot + label + count, WIDTH / 2 + x, HEIGHT / 2 - y)


def lamps():
    return "".join(circle(90 + index * 94, 0, 15, (PINK, CYAN, GOLD)[index % 3]) for index in range(11))


def countdown():
    """Signs that count the steps of the stairs down from 99, the lowest one."""
    plates = ((BREADTH / 2 + (index - 4) * 112, 99 - index) for index in range(9))
    return "".join(
        rect(x - 42, -27, 84, 54, (GOLD, RAISED)[number % 2 == 0], 16, stroke=GOLD, stroke_width=4)
        + words(x, 12, number, 34, (GROUND, GOLD)[number % 2 == 0], "middle")
        for x, number in plates
    )


def cups():
    return "".join(placed(belongings.coffee(), BREADTH / 2 + (index - 3) * 140, -26, 0.56) for index in range(7))


# For each look: the step of the place in the background (see Venue), what is in the sky, what is along the upper edge
# of the sheet, and the text at its bottom.
LOOKS = {
    "lamps": (1, None, lamps, ""),
    "countdown": (-1, fireworks.sky, countdown, ""),
    "cups": (100, None, cups, "何晚每天擦一次。沒有在等，只是順手。"),
}


def campaign(look, title, note, days):
    step, sky, edge, remark = LOOKS[look]
    ground = soft(outOfFocus(step, WIDTH, HEIGHT, 7), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.45), sky(WIDTH) if sky else "")
    size = fitted(title, 92, 860)
    sheet = (
        glow(WIDTH / 2, HEIGHT / 2, 900, VIOLET, 0.5)
        + rect(LEFT, TOP, BREADTH, DEPTH, SCREEN, 56, stroke=GOLD, stroke_width=6, opacity=0.94)
        + placed(edge(), LEFT, TOP)
        + group(words(WIDTH / 2, TOP + 118, title, size, WHITE, "middle"))
        + words(WIDTH / 2, TOP + 168, note, 32, GOLD, "middle")
        + words(WIDTH / 2, TOP + DEPTH - 76, remark, 38, SOFT, "middle")
    )
    return drawing(WIDTH, HEIGHT, ground, sheet + "".join(day(*each) for each in days))
