"""Objects for stories, such as a letter, which ship with the program. item_table.txt names them for scripts."""
from draw.drawing import drawing
from draw.svg import glow, placed
from draw.theme import GOLD, WHITE
from pictures import banners, persons
from studio.job import Job
from studio.tables import ids
from things import belongings, goods, signs
from things.pen import BRASS, hoop, rod


def key():
    return hoop(-56, 0, 38, 18, BRASS) + rod("M-20,0 H84 M52,0 V30 M78,0 V38", BRASS, 15)


THINGS = {
    "letter": lambda: belongings.letter("夜里"),
    "cassette": goods.cassette,
    "ticket": belongings.ticket,
    "register": lambda: goods.notebook(GOLD, "名冊"),
    "croissant": belongings.croissant,
    "battery": goods.carBattery,
    "microphone": belongings.microphone,
    "boat": signs.paperBoat,
    "key": key,
    "score": belongings.page,
}


# For each button that leads to the stories: the step of the place that it shows (see Venue), its width and its height.
ENTRANCES = {"units": (1, 1100, 760), "events": (12, 740, 380), "feast": (99, 740, 380)}


def packaged():
    for name, size in ENTRANCES.items():
        yield Job(f"story/{name}.png", banners.background, size)
    for name, thing in THINGS.items():
        yield Job(f"story/{name}.png", picture, (name,))


def media():
    """The portraits beside messages."""
    for character in ids("CharacterMaster"):
        yield Job(f"download/adv/ondemand/chara_icon/adv_icon_{character:03}.png", persons.portrait, (character,))


def picture(name):
    return drawing(560, 560, glow(280, 280, 280, WHITE, 0.5) + placed(THINGS[name](), 280, 280, 2.3, -5))
