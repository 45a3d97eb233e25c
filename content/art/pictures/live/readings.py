"""Everything that players read during a live: judgements, digits, and the panels of score and life."""
from draw.svg import gradient, meter, shape, wash, words
from draw.theme import CYAN, DIM, GOLD, GREEN, GROUND, LINE, ORANGE, RAISED, SCREEN, SOFT, TEXT, VIOLET, WHITE
from pictures.stage.sprite import pill, sprite

# For each judgement: the text, its size, and its colours from top to bottom.
JUDGEMENTS = {
    "just": ("PERFECT", 50, (WHITE, "#ffe9a8", "#ff8ac6")),
    "perfect": ("PERFECT", 50, ("#fff6d8", "#ffc445")),
    "great": ("GREAT", 48, ("#d8fbff", "#3fd6ec")),
    "good": ("GOOD", 44, ("#d8ffee", GREEN)),
    "bad": ("BAD", 42, (ORANGE, ORANGE)),
    "miss": ("MISS", 42, (SOFT, SOFT)),
    "auto": ("AUTO", 40, ("#c4b5ff", VIOLET)),
    "fast": ("FAST", 26, ("#7fd8ff", "#7fd8ff")),
    "slow": ("SLOW", 26, ("#ffb27a", "#ffb27a")),
}
RANKS = {"D": DIM, "C": SOFT, "B": "#8fb8ff", "A": CYAN, "S": GOLD, "SS": GOLD}
# Where each rank begins on the gauge of the score, which has SCORE_BARS bars.
RANK_MARKS = {3: "C", 11: "B", 20: "A", 28: "S", 37: "SS"}
SCORE_BARS, SCORE_WIDTH = 40, 520
WELL = "#100d26"


def lettering(text, size, colours, y=0, **more):
    define, fill = gradient(colours)
    rim = dict(stroke=GROUND, stroke_width=round(size * 0.16), stroke_linejoin="round", stroke_opacity=0.85)
    baseline = round(y + size * 0.36)
    return define + words(0, baseline, text, size, "none", "middle", **rim, **more) + words(0, baseline, text, size, fill, "middle", **more)


def judgement(name):
    text, size, colours = JUDGEMENTS[name]
    width = round(len(text) * size * 0.68) + 24
    if name != "just":
        return sprite(width, size + 16, lettering(text, size, colours))
    signs = meter(-158, 0, (8, 20, 34), "#ffe9a8", 8) + meter(130, 0, (34, 20, 8), "#ffe9a8", 8)
    return sprite(width + 76, size + 16, signs, lettering(text, size, colours))


def comboDigit(digit):
    return sprite(76, 100, lettering(digit, 98, (WHITE, WHITE, "#b9a8ff")))


def comboWord():
    return sprite(140, 28, words(2, 8, "COMBO", 23, SOFT, "middle", letter_spacing=5))


def zestro():
    return sprite(620, 120, words(0, 43, "ZESTRO", 120, WHITE, "middle", letter_spacing=22))


def digit(figure, opacity=1):
    return sprite(36, 52, words(0, 19, figure, 52, TEXT, "middle", opacity=opacity))


def rank(name):
    return sprite(80, 60, words(-38, 20, name, 56, RANKS[name]))


def panel(width, height, edge):
    return pill(width, height, SCREEN, radius=27, opacity=0.95) + pill(
        width - 2, height - 2, "none", radius=26, stroke=edge, stroke_width=2.5
    )


def barAt(number):
    return (number + 0.5 - SCORE_BARS / 2) * SCORE_WIDTH / SCORE_BARS


def scorePanel(isTower):
    """The panel of the score. A floor of the tower is passed at the bar of rank S."""
    marks = {28: "CLEAR"} if isTower else RANK_MARKS
    letters = (words(barAt(bar), 53, name, 24, SOFT if bar < 28 else GOLD, "middle") for bar, name in marks.items())
    return sprite(592, 128, panel(590, 126, LINE), pill(SCORE_WIDTH, 28, RAISED, y=13, radius=0), *letters)


def grille(width, height, holes):
    """A cover with holes, through which a plain bar looks like separate cells. A hole is (x, width, height, radius)."""

    def outline(x, across, up, radius):
        corner = f"a{radius},{radius} 0 0 1"
        flat, steep = across - 2 * radius, up - 2 * radius
        return (
            f"M{x - flat / 2},{-up / 2} h{flat} {corner} {radius},{radius} v{steep} {corner} {-radius},{radius} "
            f"h{-flat} {corner} {-radius},{-radius} v{-steep} {corner} {radius},{-radius}Z"
        )

    path = outline(0, width, height, 9) + "".join(outline(*hole) for hole in holes)
    return sprite(width, height, shape(path, WELL, fill_rule="evenodd"))


def scoreGrille():
    return grille(SCORE_WIDTH + 12, 34, [(barAt(bar), 9, 27 if bar in RANK_MARKS else 18, 4.5) for bar in range(SCORE_BARS)])


def scoreLight():
    return sprite(SCORE_WIDTH, 8, wash(-SCORE_WIDTH / 2, -4, SCORE_WIDTH, 8, [(0, VIOLET), (0.92, CYAN), (0.925, GOLD)], x2=1, y2=0))


def lifePanel(isDanger):
    bolt = shape("M-211,-20 l-17,23 h11 l-3,17 l18,-24 h-11Z", ORANGE if isDanger else "#9cff6a")
    return sprite(492, 76, panel(490, 74, ORANGE if isDanger else LINE), bolt, pill(310, 36, RAISED, -35, radius=0))


def lifeGrille():
    return grille(320, 44, [(cell * 31 - 139.5, 25, 34, 8) for cell in range(10)])


def lifeLight(colour):
    return sprite(8, 8, pill(8, 8, colour, radius=0))


def namePlate(name, latinName, colour):
    plate = pill(440, 128, SCREEN, radius=36, opacity=0.92) + pill(436, 124, "none", radius=34, stroke=colour, stroke_width=4)
    names = words(-104, 8, name, 58, TEXT) + words(-102, 43, latinName.upper(), 22, colour, letter_spacing=3)
    return sprite(448, 136, plate, meter(-186, 0, (16, 40, 64, 34), colour, 9, 8), names)
