"""Things on the maps that players can tap. The background is transparent. The foot of each thing is in the middle of
the lower edge.
"""
from draw.drawing import drawing
from draw.svg import circle, glow, oval, placed, rect, trace
from draw.theme import CYAN, GOLD, PINK, SCREEN, WHITE
from things import belongings, goods, signs
from things.pen import PAPER, caption, rod

WOOD, IRON = "#a8744c", "#3a3560"


def shadow(wide):
    return oval(wide / 2, 0, wide * 0.4, 16, "#05040d", opacity=0.35)


def loudspeaker():
    """The loudspeaker on its pole, which greets the ward."""
    pole = placed(shadow(300), 0, 560) + rod("M150,560 V170", IRON, 16)
    return drawing(300, 580, pole + placed(signs.megaphone(), 160, 130, 1.25, -8))


def routeBoard():
    """The board with the tours, which begin here."""
    out = placed(shadow(360), 0, 440) + rod("M70,440 V60 M290,440 V60", IRON, 14)
    out += rect(20, 40, 320, 220, WOOD, 22, stroke="#5a3a2c", stroke_width=8) + rect(40, 60, 280, 180, SCREEN, 14)
    out += trace("M74,196 Q110,90 170,150 T286,104", GOLD, 9, stroke_dasharray="2 22")
    out += circle(74, 196, 15, CYAN) + circle(286, 104, 17, PINK) + caption(200, 208, "巡迴", 44, WHITE)
    return drawing(360, 460, out)


def cat():
    return drawing(200, 190, placed(shadow(200), 0, 172) + placed(belongings.cat(), 100, 92, 0.9))


def lostAndFound():
    """A crate with things that the lake has left behind."""
    out = placed(shadow(280), 0, 212) + placed(goods.shell(), 92, 74, 0.6, -14) + placed(belongings.clock(10), 186, 70, 0.6, 12)
    out += rect(30, 104, 220, 108, WOOD, 10, stroke="#5a3a2c", stroke_width=7) + trace("M34,140 H246 M34,176 H246", "#8a5a3c", 5)
    return drawing(280, 230, out + rect(76, 124, 128, 56, PAPER, 8) + caption(140, 152, "誰的", 38))


def presents():
    pile = placed(goods.parcel(PINK), 90, 150, 0.9) + placed(goods.parcel(CYAN), 230, 156, 0.8) + placed(goods.parcel(GOLD), 160, 66, 0.66)
    return drawing(320, 250, glow(160, 140, 160, GOLD, 0.4) + placed(shadow(320), 0, 232) + pile)


THINGS = (loudspeaker, routeBoard, cat, lostAndFound, presents)
