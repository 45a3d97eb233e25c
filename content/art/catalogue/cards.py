"""The cards' illustrations and icons."""
from cards.moving import moving
from cards.picture import cutOut, illustration
from pictures import signatures
from studio.job import Cut, Job
from studio.tables import rows
from . import ON_DEMAND

MOVING_FROM_RARITY = 4
MASTER = 7


def media():
    """The first illustration shows the moment of the card, the upgraded one the stage. Master pressings have only one
    illustration, which is used for both.
    """
    for card in rows("CardMaster"):
        for number in (0, 1):
            name = f"{card['Id']:09}_{number}"
            cuts = (
                Cut(f"{ON_DEMAND}/card_icon/card_icon_{name}.jpg", view="face", size=(256, 256)),
                Cut(f"{ON_DEMAND}/card_bigIcon/card_bigIcon_{name}.jpg", view="bust", size=(480, 676)),
            )
            if card["Rarity"] == MASTER:  # the animation of a draw slides this figure in
                cuts += (Cut(f"{ON_DEMAND}/gacha/anniv/chara/anniv_chara_{name}.png", layer="figure", view="bust", size=(720, 1014)),)
            yield Job(f"{ON_DEMAND}/card_chara/card_chara_{name}.jpg", illustration, (card["Id"], number), cuts)
            free = f"card_chara_transparent_{name}"
            yield Job(f"bundles/ondemand/{free}/{free}.png", cutOut, (card["Id"], number))
        if card["Rarity"] >= MOVING_FROM_RARITY:
            name = f"premium_card_{card['Id']:09}"
            yield Job(f"bundles/ondemand/{name}/{name}_parts.png", moving, (card["Id"],), (Cut(f"bundles/ondemand/{name}/{name}.txt"),))
    for character in sorted({card["Character"] for card in rows("CardMaster") if card["Rarity"] >= MOVING_FROM_RARITY}):
        yield Job(f"{ON_DEMAND}/signature/signature_{character:03}.png", signatures.signature, (character,))
