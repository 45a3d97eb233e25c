from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Cloud
from people.habits import Habits
from wear import Gloves, Hat, Jacket, Shoes, Top, Trousers, stripes

PERSON = Person(
    "倪潔",
    "curvy",
    Face(
        "brown",
        "square",
        cheek=2,
        eyes="calm",
        eyeSize=0.96,
        eye="#4a6a5a",
        glint="#c0e0c8",
        nose="broad",
        mouth=1.15,
        corner=-1,
        brow=(7, 6, 42),
        browDown=6,
        blush=0.6,
        marks=(("lines",), ("mole", 84, 100)),
    ),
    Cut("#a8a4b0", "none", "none", "none", hairline=58, tails=(Cloud(1.12, 112, 14),)),
    dict(
        day=(
            Shoes("#4a5a4a", "boot", "#2a3428", shaft=0.34, laces=False),
            Trousers("#4a5a6a", cut="loose"),
            Top("#e8e4d8", hem=640, loose=14, cuff="#4a5a6a"),
            Jacket("#f08030", 0, hem=600, collar="none", gap=(18, 22, 26), pattern=stripes("#fff6c8", 130, 30), lining="#a8501c"),
            Hat("#5a6a4a", "bucket"),
            Gloves("#f0e0b0", 0.92),
        ),
        stage=(
            Shoes("#4a5a4a", "boot", shaft=0.34, laces=False),
            Trousers("#2a3a4a", cut="wide"),
            Jacket("#f08030", gap=(), zip="#fff6c8", collar="stand", hem=640, pattern=stripes("#fff6c8", 130, 26)),
            Hat("#9be04a", "bucket"),
        ),
    ),
    id=72,
    accent="#a8501c",
)
HABITS = Habits("hip", "wave")
