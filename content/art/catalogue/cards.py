"""The cards' illustrations and icons."""
from cards.picture import illustration
from studio.job import Cut, Job
from studio.tables import ids
from . import ON_DEMAND


def media():
    """The first illustration tells the card's moment; the upgraded one shows the stage. A master pressing has one for both."""
    for card in ids("CardMaster"):
        for number in (0, 1):
            name = f"{card:09}_{number}"
            cuts = (
                Cut(f"{ON_DEMAND}/card_icon/card_icon_{name}.jpg", view="face", size=(256, 256)),
                Cut(f"{ON_DEMAND}/card_bigIcon/card_bigIcon_{name}.jpg", view="bust", size=(480, 676)),
                Cut(f"bundles/ondemand/card_chara_transparent_{name}/card_chara_transparent_{name}.png", layer="figure"),
            )
            yield Job(f"{ON_DEMAND}/card_chara/card_chara_{name}.jpg", illustration, (card, number), cuts)
