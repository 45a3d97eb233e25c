"""The pictures that players see before anything has been downloaded."""
from draw.colour import blend
from draw.drawing import drawing
from draw.svg import blurred, circle, gradient, group, placed, rect, shape, trace, words
from draw.theme import CYAN, GOLD, PINK, RAISED, SOFT, TEXT, WHITE
from places import wideView
from places.club import club, crowd
from places.lake import lake


def keyPicture():
    return drawing(2400, 1080, lake())


def terrace():
    return drawing(2400, 1080, rect(0, 0, 2400, 1080, RAISED) + blurred(wideView("terrace", 2400, 1080), 2))


def substation():
    return drawing(2400, 1080, club(), crowd(PINK))


def logo():
    """The game's logo. A level meter stands for the character that the ward's street sign has lost."""

    def letters(colour, width):
        return "".join(
            words(x, 300, letter, 250, colour, "middle", stroke=colour, stroke_width=width, stroke_linejoin="round")
            for x, letter in ((200, "夜"), (640, "里"), (900, "見"))
        )

    bars = "".join(
        rect(368, 268 - index * 37, 112, 25, blend(PINK, CYAN, min(1, index / 4)), 12.5, opacity=1 if index < 5 else 0.3)
        for index in range(6)
    )
    gap = rect(352, 308, 144, 18, WHITE, 9)
    define, face = gradient([(0, WHITE), (0.55, WHITE), (1, "#ffc8e6")])
    out = define + group(blurred(letters(PINK, 22) + bars, 24), opacity=0.75)
    out += placed(letters("#2a1260", 26), 0, 7) + rect(346, 68, 156, 274, "#2a1260", 26, opacity=0.9) + letters(face, 5) + bars + gap
    motto = words(556, 410, "每晚一趟，九十九階", 38, TEXT, "middle", letter_spacing=22)
    return drawing(1100, 460, out + motto + trace("M90,396 H236 M864,396 H1010", SOFT, 3))


def companyLogo():
    """The logo of the makers: an enamel plate, for a dark background."""
    plate = rect(40, 50, 220, 220, "none", 52, stroke=GOLD, stroke_width=12)
    nine = circle(150, 134, 42, "none", stroke=TEXT, stroke_width=24) + shape("M178,138 h28 l-24,44 h22 L130,252 l20,-50 h-20Z", GOLD)
    lettering = words(304, 184, "九號變電所", 128, TEXT, letter_spacing=4) + words(310, 256, "SUBSTATION NINE", 44, SOFT, letter_spacing=18)
    return drawing(1000, 320, plate + nine + lettering)
