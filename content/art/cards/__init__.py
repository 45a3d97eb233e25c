"""The cards. Each has a file in moments/ with its CARD. The files are looked up instead of imported, so that a change
to one card does not redraw the others.
"""
from studio.folders import Records

CARDS = Records("cards.moments", "CARD")


def cardOf(cardId):
    """Returns None while nobody has drawn this card."""
    name = CARDS.nameOf(lambda card: card.id == cardId)
    return name and CARDS[name]


def outfitOf(cardId):
    """The name of the outfit that the card brings for the stage."""
    card = cardOf(cardId)
    return card.outfit if card else "stage"
