#!/usr/bin/python3
"""Cuts the game's movies from its pictures.

    make.py NAME BUILD OUTPUT    cuts one movie; the pictures and the packaged music must be in the build folder BUILD
    make.py songs                lists the movies of songs, for CMake
"""
import subprocess
import sys
import tempfile
from dataclasses import dataclass
from pathlib import Path

sys.dont_write_bytecode = True

from shots import FRAMES_IN_BEAT, line_up, pan

HERE = Path(__file__).resolve().parent


@dataclass
class Movie:
    tempo: int
    shots: list
    # The bank that contains the movie's sound, as a cue with the movie's name. The movie of a song has none, because
    # the game plays the song itself.
    bank: str = None


def packaged(name):
    return f"packaged/pictures/{name}.png"


def place(step):
    return f"rendered/download/adv/ondemand/background/bg_chapter_{step:05}.jpg"


def card(card_id):
    return f"rendered/download/ondemand/card_chara/card_chara_{card_id:09}_1.jpg"


BANDS = [
    ("零時電台", "0xFF4FC4", [122001, 114001, 143001, 131001]),
    ("霧色迴路", "0x6FF0FF", [221001, 213001, 244001, 232001]),
    ("紅線禁停", "0xFF5A4F", [322001, 313001, 344001, 331001]),
    ("午後三拍", "0xFFB04F", [423001, 412001, 434001, 441001]),
    ("藍岸泳隊", "0x3FE0D0", [512001, 531001, 524001, 543001]),
    ("延畢樂隊", "0x7FE06A", [624001, 613001, 641001, 632001]),
    ("里民", "0xD8C8FF", [724001, 713001, 731001]),
]


def opening():
    """Cut to the cue "opening" of sound/packaged/bgm/bgm_title.song."""
    club = packaged("places/club")
    return Movie(122, [
        pan(4, packaged("title/key"), (0, 40), (2, 0)).captioned("各位里民晚安，水退了。", beat=1).faded_in(),
        pan(4, place(1), (320, 10), (0, 2)).captioned("電來了！", size=96, colour="0xFFD166", beat=2),
        *(line_up(2, [card(id) for id in cards]).captioned(name, 72, colour) for name, colour, cards in BANDS),
        pan(2, club, (320, 140), (0, -4)).flashed(),
        pan(9, club, (320, 20), (0, 0)).with_logo(packaged("title/logo")).flashed().faded_out(),
    ], bank="packaged/plain/bgm/bgm_title.acb")


def last_train():
    """Cut to sound/downloads/music/music_0110001.song: the city as seen from the tram, and the band in each chorus.

    Nothing flashes, because players read the notes in front of it.
    """
    members = BANDS[0][2]
    band = line_up(8, [card(id) for id in members])
    close_ups = [pan(4, card(id), (0, 330), (0, -4), width=1280) for id in members]
    club = pan(8, packaged("places/club"), (200, 100), (2, 0))
    chorus = [band, club, *close_ups]

    def passing(picture):
        return pan(16, picture, (80, 72), (2, 0))

    city, corner = passing(packaged("places/dam")), passing(place(31))
    return Movie(112, [
        passing(packaged("title/key")).captioned("霓虹末班車", 84, beat=2).faded_in(), city,
        passing(place(100)), corner,
        passing(place(1)),
        *chorus, *chorus,
        corner, city,
        *chorus, band, club,
        pan(7, card(117001), (0, 330), (0, -2), width=1280).captioned("零時電台", 72, beat=1).faded_out(),
    ])


MOVIES = {"opening": opening, "music_0110001": last_train}


def ffmpeg(*arguments):
    subprocess.run(["ffmpeg", "-nostdin", "-v", "error", "-y", *map(str, arguments)], check=True)


def film(shot, tempo, build, file):
    rate = f"{tempo * FRAMES_IN_BEAT}/60"
    inputs = [word for picture in shot.pictures for word in ("-framerate", rate, "-i", build / picture)]
    graph = shot.graph.replace(":RATE", f":{rate}") + ",format=yuv420p"
    ffmpeg(*inputs, "-filter_complex_threads", 1, "-filter_complex", graph, "-frames:v", shot.frames, "-r", rate,
           "-c:v", "libx264", "-preset", "superfast", "-crf", 27, "-threads", 2, "-colorspace", "bt709", file)


def render(name, build, output):
    """Renders a movie. A shot that appears several times is rendered only once."""
    movie = MOVIES[name]()
    with tempfile.TemporaryDirectory() as temporary:
        folder = Path(temporary)
        files = {shot: f"{index}.mp4" for index, shot in enumerate(movie.shots)}
        for shot, file in files.items():
            film(shot, movie.tempo, build, folder / file)
        (folder / "cuts.txt").write_text("".join(f"file {files[shot]}\n" for shot in movie.shots))

        sound = []
        if movie.bank:
            subprocess.run([build / "bin/yeli-compose", "wave", build / movie.bank, name, folder / "sound.wav"], check=True)
            sound = ["-i", folder / "sound.wav", "-c:a", "aac", "-b:a", "160k"]
        ffmpeg("-f", "concat", "-i", folder / "cuts.txt", *sound, "-c:v", "copy", "-movflags", "faststart", "-f", "mp4", output)


def render_unless_cached(name, build, output):
    movie = MOVIES[name]()
    sources = {picture for shot in movie.shots for picture in shot.pictures} | ({movie.bank} - {None})
    inputs = sorted(HERE.glob("[!.]*.py")) + [build / source for source in sorted(sources)]
    command = ["nice", HERE / "make.py", "--anew", name, build, output]
    sys.exit(subprocess.run([HERE / "../../scripts/cached", output, *inputs, "--", *command]).returncode)


match sys.argv[1:]:
    case ["songs"]:
        print(";".join(name for name in MOVIES if name != "opening"), end="")
    case ["--anew", name, build, output]:
        render(name, Path(build), output)
    case [name, build, output] if name in MOVIES:
        render_unless_cached(name, Path(build), output)
    case _:
        sys.exit(__doc__)
