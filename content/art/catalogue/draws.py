"""The pictures of people for the animation of a draw. Those of the rarest cards are cut from their illustrations, in
cards.py.
"""
from pictures import silhouettes
from studio.job import Job
from studio.tables import ids
from . import ON_DEMAND


def media():
    for character in ids("CharacterMaster"):
        yield Job(f"{ON_DEMAND}/character/gacha_silhouette_{character:03}.png", silhouettes.silhouette, (character,))
