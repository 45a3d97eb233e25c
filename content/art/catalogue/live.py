"""The pictures of the deck's members at the beginning of a live."""
from pictures import livestart
from studio.job import Job
from studio.tables import rows


def media():
    for character in rows("CharacterMaster"):
        number = character["Id"]
        folder = f"download/LiveStartCutin/{character['Unit']:02}"
        yield Job(f"{folder}/LiveStartChara{number:03}.png", livestart.member, (number,))
