"""The pictures of a live, except for its notes, all on one sheet; and the name plates of its cut-ins."""
from draw.theme import ORANGE, VIOLET
from pictures.live import desk, readings
from studio.job import Job
from studio.tables import rows


def packaged():
    def job(name, draw, *arguments):
        return Job(f"live/sheet/{name}.png", draw, arguments)

    plain = (desk.white, desk.spot, desk.lanes, desk.slot, desk.display, desk.flash, desk.shard, desk.chevron, desk.drop, desk.wave)
    for draw in (
        *plain,
        desk.laneGlow,
        desk.streak,
        readings.comboWord,
        readings.zestro,
        readings.scoreGrille,
        readings.scoreLight,
        readings.lifeGrille,
    ):
        yield job(draw.__name__, draw)
    yield job("keyLine", desk.laneLine, "#4a4192")
    yield job("sideLine", desk.laneLine, VIOLET)
    yield from (job(f"bars{count}", desk.bars, count) for count in (1, 3, 5, 7))
    yield from (job(f"fan{number}", desk.fan, number) for number in range(len(desk.HAIR)))
    yield job("stick", desk.stick, False)
    yield job("stickCore", desk.stick, True)

    yield from (job(name, readings.judgement, name) for name in readings.JUDGEMENTS)
    yield from (job(f"rank{name}", readings.rank, name) for name in readings.RANKS)
    for digit in range(10):
        yield job(f"combo{digit}", readings.comboDigit, digit)
        yield job(f"digit{digit}", readings.digit, digit)
    yield job("leadingZero", readings.digit, 0, 0.3)
    yield job("scorePanel", readings.scorePanel, False)
    yield job("towerPanel", readings.scorePanel, True)
    yield job("lifePanel", readings.lifePanel, False)
    yield job("dangerPanel", readings.lifePanel, True)
    yield job("lifeLight", readings.lifeLight, "#6fe8a4")
    yield job("dangerLight", readings.lifeLight, ORANGE)


def media():
    colours = {unit["Id"]: unit["MainColorCode"] for unit in rows("UnitMaster")}
    for person in rows("CharacterMaster"):
        path = f"download/LiveStartCutin/{person['Unit']:02}/LiveStartName{person['Id']:03}.png"
        yield Job(path, readings.namePlate, (person["FullName"], person["FullNameEnglish"], colours[person["Unit"]]))
