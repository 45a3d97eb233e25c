"""The cards. Each has a file in moments/, with its CARD; they are looked up, so that no card is made from the files of the others."""
from studio.folders import Records

CARDS = Records("cards.moments", "CARD")


def cardOf(cardId):
    """None until somebody has drawn it."""
    name = CARDS.nameOf(lambda card: card.id == cardId)
    return name and CARDS[name]


def outfitOf(cardId):
    """The clothes that the card brings for the stage."""
    card = cardOf(cardId)
    return card.outfit if card else "stage"
