"""Icons of stocks, rewards, club items and honours."""
from functools import partial

from draw.colour import blend, outline, shade
from draw.drawing import drawing
from draw.svg import circle, glow, placed, rect, wash
from draw.theme import BLUE, CYAN, GOLD, GREEN, ORANGE, PINK, RED, SCREEN, TEXT, VIOLET, WHITE
from things import club, goods, signs
from things.belongings import clock
from things.pen import STEEL, block, caption, gloss, rod

# For each stock id: the thing, and the colour of its frame.
STOCKS = {
    1: (goods.diamond, CYAN),
    2: (partial(goods.diamond, "#ff7fc0"), PINK),
    11: (partial(goods.shard, ORANGE, "sun"), ORANGE),
    12: (partial(goods.shard, GOLD, "star"), GOLD),
    13: (partial(goods.shard, PINK, "heart"), PINK),
    14: (partial(goods.shard, CYAN, "note"), CYAN),
    101: (partial(goods.cassette, GREEN, "排練"), GREEN),
    102: (partial(goods.cassette, BLUE, "長時間"), BLUE),
    103: (partial(goods.cassette, GOLD, "通宵"), GOLD),
    113: (partial(goods.cassette, ORANGE, "專輯"), ORANGE),
    114: (partial(goods.cassette, VIOLET, "白金"), VIOLET),
    121: (partial(goods.cassette, PINK, "駱可"), PINK),
    201: (goods.notes, GREEN),
    202: (goods.notebook, GOLD),
    214: (goods.notes, VIOLET),
    301: (goods.needle, GOLD),
    401: (goods.bun, GREEN),
    402: (goods.snackBox, GOLD),
    501: (goods.dryCell, GREEN),
    502: (goods.carBattery, BLUE),
    503: (goods.extensionCord, GOLD),
    601: (goods.crate, VIOLET),
    701: (partial(goods.sleeve, "#e0508c", "翻"), PINK),
    702: (partial(goods.sleeve, "#e0508c", "翻", True), PINK),
    703: (partial(goods.sleeve, "#2f9ad8", "配"), BLUE),
    704: (partial(goods.sleeve, "#2f9ad8", "配", True), BLUE),
    801: (partial(goods.memory, "#a8a0d8", 1), VIOLET),
    802: (partial(goods.memory, "#7fd8f0", 2), BLUE),
    803: (partial(goods.memory, GOLD, 3), GOLD),
    804: (partial(goods.memory, "#ff9bd2", 4), PINK),
    807: (partial(goods.memory, TEXT, 7), CYAN),
    901: (partial(goods.ticket, PINK, "轉蛋"), PINK),
    904: (partial(goods.form, "徵選", VIOLET), GOLD),
    905: (partial(goods.ticket, "#2fa87a", "回程"), GREEN),
    906: (partial(goods.form, "選票", RED), VIOLET),
    9801: (partial(goods.token, "#b79af0", "上"), VIOLET),
    9802: (goods.chip, VIOLET),
    9803: (goods.bean, VIOLET),
    9805: (partial(goods.token, STEEL, "唱"), VIOLET),
    9806: (goods.oilCan, ORANGE),
    9807: (goods.screw, ORANGE),
    9808: (goods.gear, ORANGE),
    9809: (goods.belt, ORANGE),
    9810: (goods.bearing, ORANGE),
    9811: (goods.turbine, ORANGE),
    9901: (goods.coin, GOLD),
    9902: (goods.shell, BLUE),
    9903: (goods.pearl, GOLD),
}

CLUB_ITEMS = {
    1011: club.brickWall,
    1012: club.meterWall,
    1013: club.foldingTable,
    1021: club.fuseBox,
    1022: club.cableReel,
    1024: club.mainSwitch,
    1031: signs.megaphone,
    1032: club.helmet,
    1041: club.workLamps,
    1042: club.insulatorBall,
    2011: club.tileWall,
    2012: club.scoreboard,
    2013: club.highChair,
    2021: club.divingBlock,
    2022: club.swimRing,
    2024: club.thermostat,
    2031: club.speaker,
    2032: club.slippers,
    2041: club.waveLamp,
    2042: club.beachBall,
}

NAMED = {
    "honor": signs.medal,
    "episode": signs.openBook,
    "movie": signs.film,
    "point": partial(goods.token, PINK, "P"),
    "score": signs.levelMeter,
    "rust": goods.oilCan,
    "chip": goods.chip,
    "time": partial(clock, 10),
    "PickUpUp": signs.bolt,
    "RarityUp": signs.levelMeter,
}

HONOR_COLOURS = {"Common": "#6a58d8", "Mission": "#2f9a7a", "Character": "#d8488c", "Event": "#d8782c", "R2XPass": "#2f8ac8"}
HONOR_SIGNS = {
    1: goods.carBattery,
    2: goods.notebook,
    3: signs.stairs,
    4: signs.umbrella,
    5: goods.bun,
    **dict.fromkeys((101, 102, 103, 104), signs.ear),
    201: signs.record,
    202: signs.fish,
    203: signs.blossom,
    204: partial(goods.form, "罰單", RED),
    205: signs.schoolCap,
    206: club.speaker,
    301: signs.wave,
    302: goods.turbine,
    303: signs.fish,
    304: partial(goods.token, STEEL, "唱"),
    401: signs.levelMeter,
}


def framed(thing, colour):
    ground = wash(4, 4, 184, 184, [blend(colour, SCREEN, 0.78), blend(colour, SCREEN, 0.5)], 28, stroke=colour, stroke_width=5)
    return drawing(192, 192, ground + glow(96, 96, 88, colour, 0.5) + placed(thing, 96, 96, 0.72))


def bare(thing, size=192):
    return drawing(size, size, placed(thing, size / 2, size / 2, size / 208))


def stock(stockId, hasFrame):
    thing, colour = STOCKS.get(stockId, (goods.parcel, VIOLET))
    return framed(thing(), colour) if hasFrame else bare(thing())


def named(name, hasFrame):
    thing = NAMED.get(name, goods.parcel)()
    return framed(thing, VIOLET) if hasFrame else bare(thing)


def clubItem(itemId, isIcon):
    thing = CLUB_ITEMS.get(itemId, goods.parcel)()
    return framed(thing, (CYAN, ORANGE)[itemId // 1000 % 2]) if isIcon else bare(thing, 512)


def assistPreset(statusCode):
    """The icon of an assist preset: a tap, a record and a slider. What the assist plays by itself is lit."""
    tap = block(-70, -26, 140, 52, BLUE, 18) + gloss("M-48,-10 h96")
    slider = rod("M-80,0 H80", STEEL, 10) + block(-22, -52, 44, 104, PINK, 14)
    parts = ((8, tap), (4, signs.record()), (2, slider))
    return drawing(
        384,
        128,
        "".join(
            placed(thing, 64 + index * 128, 64, 0.58, opacity=1 if statusCode & bit else 0.25) for index, (bit, thing) in enumerate(parts)
        ),
    )


def honor(honorId, name, kind):
    """An honour: an enamel plate like the ward's street signs."""
    colour = HONOR_COLOURS.get(kind, VIOLET)
    plate = wash(3, 3, 474, 114, [colour, shade(colour, 1.4)], 26, stroke=outline(colour), stroke_width=4)
    plate += rect(12, 12, 456, 96, "none", 18, stroke=WHITE, stroke_width=3, opacity=0.8)
    plate += "".join(circle(x, y, 4.5, WHITE, opacity=0.8) for x in (28, 452) for y in (28, 92))
    sign = placed(HONOR_SIGNS.get(honorId, signs.medal)(), 68, 60, 0.4)
    return drawing(480, 120, plate + sign + caption(276, 60, name, min(50, 312 // len(name)), WHITE))
