"""One file for each card's moment. They are imported by name, so that a card is not made from the files of the others."""
from importlib import import_module

SCENES = {
    114001: "decks",
    117001: "silence",
    122001: "cooker",
    131001: "mast",
    143001: "level",
    213001: "tram",
    221001: "mixer",
    232001: "stopwatch",
    244001: "floor",
    313001: "sugar",
    322001: "ticket",
    331001: "tow",
    344001: "zither",
    412001: "bakery",
    423001: "plate",
    434001: "rain",
    441001: "early",
    512001: "tears",
    524001: "twelve",
    531001: "hips",
    543001: "fish",
    613001: "register",
    624001: "minute",
    632001: "chalk",
    641001: "homework",
    713001: "drain",
    724001: "tune",
    731001: "tape",
}


def sceneOf(cardId):
    return import_module(f"cards.{SCENES[cardId]}") if cardId in SCENES else None


def outfitOf(cardId):
    """The clothes that the card brings for the stage."""
    return getattr(sceneOf(cardId), "OUTFIT", "stage")
