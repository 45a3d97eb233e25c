from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Glasses, Jacket, Shoes, Straps, Top, Trousers, fadeTo
from . import MIST, NIGHT, SILVER

PERSON = Person(
    "顧遙",
    "man",
    Face(
        "fair",
        "lean",
        cheek=-4,
        eyes="calm",
        eye="#4a8f8a",
        glint="#b9fff0",
        nose="long",
        mouth=0.9,
        brow=(6.5, 4, 46),
        browDown=13,
        blush=0.3,
        eyeGap=-2,
    ),
    Cut("#6d4638", "side", "none", "crop", "fluffy"),
    dict(
        day=(
            Trousers("#8c7a62", cut="straight", belt="#4a342c"),
            Shoes("#5a3a30", "loafer", "#2a1a16"),
            Top("#ece5d8", neck="high", hem=700),
            Jacket("#3d5a66", hem=1080, lining="#24343c", loose=14, flare=50),
        ),
        stage=(
            Trousers(NIGHT, cut="slim"),
            Shoes(NIGHT, "boot", SILVER, shaft=0.14),
            Top("#161a40", neck="high", hem=700),
            Straps(SILVER, SILVER),
            Jacket(NIGHT, hem=1180, collar="stand", lining=MIST, flare=90, gap=(24, 36, 58), pattern=fadeTo(MIST, 0.45), belt=SILVER),
        ),
    ),
    (Glasses(),),
    id=22,
    accent="#3f6b78",
)
HABITS = Habits("watch", "keys", "normal")
