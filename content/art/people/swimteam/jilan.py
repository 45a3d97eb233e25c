from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Tail
from people.habits import Habits
from wear import Belt, Choker, Earrings, Jacket, Shoes, Top, Trousers, fadeTo
from . import CORAL, SAND, SEA

PERSON = Person(
    "紀藍",
    "boy",
    Face(
        "porcelain",
        "slim",
        eyes="cool",
        eye="#3fb0a8",
        glint="#c8fff0",
        nose="straight",
        mouth=0.85,
        brow=(5, 4, 44),
        browTilt=2,
        browDown=6,
        blush=0.4,
        rest="cool",
        marks=(("mole", 74, 96),),
    ),
    Cut("#f0e6d2", "side", "none", "none", shaved="right", tip="#7fe0d8", tails=(Tail(150, 60, 300, 34, 4, out=60, tie="#2b3a54"),)),
    dict(
        day=(
            Trousers("#2b3a54", cut="wide", waist=500),
            Shoes("#1c2430", "boot", "#3fb0a8", shaft=0.12, thick=14),
            Top("#e9f2f0", 0, neck="high", hem=540),
            Choker("#2b3a54", "#ff9a6a"),
            Jacket("#c4e0e4", 0.95, hem=980, collar="stand", gap=(34, 60, 70), lining="#4d93bd", flare=70, loose=16),
        ),
        stage=(
            Trousers(CORAL, cut="wide", waist=480, pattern=fadeTo("#ffd08a", 0.4)),
            Shoes(SAND, "boot", CORAL, heel=30, shaft=0.12),
            Top(SEA, 1, neck="v", hem=500, shape="bell", pattern=fadeTo("#3fe0d0", 0.4)),
            Belt(SAND, 520, CORAL),
        ),
    ),
    (Earrings("#3fe0d0", "bars"),),
    id=52,
    accent="#4d93bd",
)
HABITS = Habits("pocket", "keys", "cool")
