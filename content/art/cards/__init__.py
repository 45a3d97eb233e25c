"""The cards. Each has a file in moments/ with its CARD. The files are looked up instead of imported, so that a change
to one card does not redraw the others.
"""
from studio.folders import Records

CARDS = Records("cards.moments", "CARD")


def cardOf(cardId):
    """Returns the card's record, or None if moments/ has no file for it yet."""
    name = CARDS.nameOf(lambda card: card.id == cardId)
    return name and CARDS[name]


def outfitOf(cardId):
    """The name of the card's costume, which is "stage" if it has none of its own."""
    card = cardOf(cardId)
    return card.outfit if card else "stage"
