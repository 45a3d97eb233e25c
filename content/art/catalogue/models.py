"""The moving models: each character in everyday clothes, and in the costume of each card."""
import cards
from model.write import model
from studio.job import Cut, Job
from studio.tables import ids, rows


def media():
    for card in rows("CardMaster"):
        if not card.get("ClothCardId"):
            yield modelJob(f"live2d_card_chara_{card['Id']:09}", card["Character"], cards.outfitOf(card["Id"]))
    for character in ids("CharacterMaster"):
        yield modelJob(f"live2d_chara_{character:03}0001", character, "day")


def modelJob(name, character, outfit):
    bundle = f"bundles/ondemand/{name}"
    return Job(f"{bundle}/{name}_parts.png", model, (character, outfit), (Cut(f"{bundle}/{name}.txt"),))
