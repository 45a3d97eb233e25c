from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Headphones, Jacket, Shoes, Tie, Top, Trousers, fadeTo
from . import CYAN, DARK, PINK

PERSON = Person(
    "鄭重",
    "man",
    Face(
        "fair",
        "long",
        cheek=-5,
        eyes="droopy",
        eyeSize=0.80,
        eye="#5a6a7a",
        glint="#c0d0e0",
        eyeDown=3,
        nose="long",
        mouth=1.0,
        corner=-3,
        brow=(7, 4, 46),
        browDown=10,
        browTilt=-4,
        blush=0.3,
        rest="calm",
        marks=(("lines",),),
        lash="#4a4050",
    ),
    Cut("#d8d4dc", "back", "none", "bob", hairline=65),
    dict(
        day=(
            Trousers("#5a4a44", cut="straight", belt="#2a1f26"),
            Shoes("#4a342c", "loafer", "#2a1a16"),
            Top("#f4efe8", neck="shirt", hem=690, loose=13),
            Tie("#8f3a4a", "bow"),
            Jacket("#8f6644", 0, hem=640, collar="none", gap=(24, 20, 24), buttons="#e8b04a", lining="#5a3f2c"),
            Headphones("#3a3a4a", "#ffb04f"),
        ),
        stage=(
            Trousers("#f4f1fb", cut="straight"),
            Shoes("#ffffff", "loafer", DARK),
            Top(DARK, neck="shirt", hem=690),
            Tie(CYAN),
            Jacket("#ffffff", hem=740, gap=(16, 24, 36), lining=PINK, pattern=fadeTo("#a8e8f8", 0.5)),
            Headphones(DARK, PINK),
        ),
    ),
    scale=0.97,
    id=14,
    accent="#8f6644",
)
HABITS = Habits("behind", "stand", "happy")
