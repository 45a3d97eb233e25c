from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Jacket, Shoes, Tie, Top, Trousers, pinstripes
from . import CREAM, GOLD, WINE

PERSON = Person(
    "老夏",
    "big",
    Face(
        "tan",
        "broad",
        eyes="small",
        eye="#6a4a34",
        glint="#e0b080",
        nose="round",
        mouth=1.1,
        brow=(9, 4, 44),
        browDown=11,
        browTilt=-4,
        blush=0.6,
        marks=(("lines",), ("beard", "full")),
    ),
    Cut("#a09cae", "back", "none", "crop", hairline=65),
    dict(
        day=(
            Trousers("#5a4a5c", cut="straight", belt="#2a1f26"),
            Shoes("#4a342c", "loafer", "#2a1a16"),
            Top("#f0e6da", 0.48, neck="shirt", hem=690, loose=16, pattern=pinstripes("#a8b8d8")),
            Tie(GOLD, "bow"),
            Jacket(WINE, 0, hem=620, collar="none", gap=(22, 22, 26), buttons=GOLD, lining="#4a1a2c"),
        ),
        stage=(
            Trousers(WINE, cut="straight"),
            Shoes("#3a2028", "loafer"),
            Top(CREAM, neck="shirt", hem=690),
            Tie(GOLD),
            Jacket(WINE, hem=760, lining=GOLD, gap=(14, 22, 34), pattern=pinstripes("#a84a5c")),
        ),
    ),
    scale=0.97,
    id=42,
    accent="#7c2440",
)
HABITS = Habits("hip", "trumpet", "rest")
