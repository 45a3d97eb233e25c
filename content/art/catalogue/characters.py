"""The pictures of each person, large and small."""
import cards
from pictures import banners, persons, residents
from studio.job import Job
from studio.tables import ids, rows
from . import ON_DEMAND

FITTING_ROOM_STEP = 63


def media():
    yield from people()
    yield from smallFigures()
    yield Job("download/adv/ondemand/background/bg_adv_10290.jpg", banners.background, (FITTING_ROOM_STEP, 2400, 1920, 0.35))


def people():
    for character in ids("CharacterMaster"):
        yield Job(f"{ON_DEMAND}/cloth_scene_icon/character_faceicon_{character}.png", persons.portrait, (character,))
        yield Job(f"{ON_DEMAND}/character/character_stand_up_{character:03}.png", persons.fullFigure, (character,))
        yield Job(f"{ON_DEMAND}/character/character_rank_header_{character:03}.png", persons.rankHeader, (character,))
        yield Job(f"{ON_DEMAND}/character_profile/character_profile_{character:03}.jpg", persons.profile, (character,))
        yield Job(f"{ON_DEMAND}/spine/spine_chara_{character:03}0000.png", residents.page, (character,))


def smallFigures():
    """The small figures of all costumes. The id of a costume is that of its card. Each character without cards gets one
    costume, whose id ends in 0000.
    """
    costumes = {card["Id"]: card["Character"] for card in rows("CardMaster")}
    costumes |= {character * 10000: character for character in ids("CharacterMaster") if character not in costumes.values()}
    for costume, character in costumes.items():
        for pose in persons.SMALL_POSES:
            yield Job(
                f"{ON_DEMAND}/sd_card_chara/sd_card_chara_{costume:09}_{pose:02}.png",
                persons.small,
                (character, pose, cards.outfitOf(costume)),
            )
