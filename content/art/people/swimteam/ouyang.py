from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Earrings, Glasses, Jacket, Necklace, Shoes, Top, Trousers, stripes
from . import CORAL, SAND, SEA

PERSON = Person(
    "歐陽岸",
    "big",
    Face(
        "deep",
        "firm",
        eyes="small",
        eye="#5a3a24",
        glint="#d09a6a",
        nose="broad",
        mouth=1.2,
        lips=0.5,
        brow=(8, 5, 42),
        browDown=13,
        blush=0.3,
        marks=(("beard", "goatee"),),
        corner=2,
    ),
    Cut("#2a2230", "none", "none", "none", shaved="all", volume=0.97, hairline=60),
    dict(
        day=(
            Trousers(SEA, cut="loose", stripe="#ffffff"),
            Shoes("#ffffff", accent=SEA, thick=16),
            Top("#ffffff", 0.3, hem=680),
            Necklace("#ffd166", 170, "whistle", 6),
            Jacket(SEA, hem=640, collar="stand", stripe="#ffffff", zip="#ffffff", gap=(16, 26, 34), loose=20, ease=24),
        ),
        stage=(
            Trousers(SEA, cut="loose", stripe=CORAL),
            Shoes(SAND, accent=CORAL, thick=16),
            Top(SAND, 0.3, hem=700),
            Necklace("#ffd166", 170, "whistle", 6),
            Jacket(SEA, 0.42, hem=680, collar="shirt", gap=(26, 44, 54), pattern=stripes(CORAL, 90, 10), loose=22),
        ),
    ),
    (Earrings("#ffd166", "stud"), Glasses("#1c2430", "#12303c", "shades", "hair")),
    id=51,
    accent="#147f8c",
)
HABITS = Habits("crossed", "bass")
