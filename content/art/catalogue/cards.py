"""The cards' illustrations and icons."""
import cards
from cards import stage
from studio.job import Cut, Job
from studio.tables import rows
from . import ON_DEMAND

MASTER_PRESSING = 7


def media():
    """The first illustration tells the card's moment; the upgraded one shows the stage. A master pressing has one only."""
    for card in sorted(rows("CardMaster"), key=lambda card: card.get("DebutOrder", 0)):
        scene = cards.sceneOf(card["Id"])
        moment = (scene.draw, ()) if scene else (stage.soundCheck, (card["Character"],))
        upgraded = moment if card["Rarity"] == MASTER_PRESSING else (stage.live, (card["Character"], card["Rarity"]))
        for number, look in enumerate((moment, upgraded)):
            name = f"{card['Id']:09}_{number}"
            cuts = (
                Cut(f"{ON_DEMAND}/card_icon/card_icon_{name}.jpg", view="face", size=(256, 256)),
                Cut(f"{ON_DEMAND}/card_bigIcon/card_bigIcon_{name}.jpg", view="bust", size=(480, 676)),
                Cut(f"bundles/ondemand/card_chara_transparent_{name}/card_chara_transparent_{name}.png", layer="figure"),
            )
            yield Job(f"{ON_DEMAND}/card_chara/card_chara_{name}.jpg", *look, cuts)
