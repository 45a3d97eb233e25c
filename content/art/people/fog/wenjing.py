from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Braid
from people.habits import Gesture, Habits
from poses.arms import PEACE, POCKET, SHRUG, THUMB
from poses.stances import DANCE, EASY, STEP
from wear import Apron, Bands, Earrings, Gloves, Jacket, Shoes, Top, Trousers, fadeTo, sign
from . import MIST, NIGHT, SILVER

PERSON = Person(
    "文靜",
    "woman",
    Face(
        "brown",
        "square",
        eyes="cool",
        eyeSize=0.96,
        eye="#3fa06a",
        glint="#c0ffd0",
        nose="straight",
        mouth=1.1,
        corner=2,
        brow=(7, 5, 44),
        browDown=7,
        blush=0.5,
        lips=0.3,
        marks=(("mole", 30, 150),),
    ),
    Cut("#e0703a", "wisps", "short", "none", tails=(Braid(-100, 102, 520, 30, forward=110, front=True, tie="#3fe0d0"),)),
    dict(
        day=(
            Shoes("#5a4438", "boot", "#2a1f1c", shaft=0.14, thick=12),
            Trousers("#3f5f78", cut="loose", waist=470, cuff="#54788f"),
            Top("#f0e8dc", 0.3, hem=560, loose=12),
            Apron("#3f5f78", 560, pocket="#54788f"),
            Bands("#d9562c", 0.94, 26),
        ),
        bomber=(
            Trousers("#2a2e58", "loose", pockets="cargo"),
            Shoes("#ffffff", accent="#d9562c", thick=20),
            Top("#f0e8dc", hem=560, pattern=sign("loop", "#d9562c", 260, 0.6)),
            Jacket("#2f8a6a", hem=560, collar="rib", trim="#d9562c", sleeves="#f0e8dc", shape="balloon", loose=16, gap=(24, 36, 40)),
        ),
        stage=(
            Shoes(NIGHT, "boot", SILVER, shaft=0.14, thick=16),
            Trousers(NIGHT, cut="loose", waist=470, pattern=fadeTo(MIST, 0.3)),
            Top(SILVER, 0.24, neck="high", hem=520),
            Apron(NIGHT, 560),
            Gloves(SILVER, 0.88),
        ),
    ),
    (Earrings(SILVER, "stud"),),
    1.03,
    24,
    "#d9562c",
)
HABITS = Habits(
    standing=STEP.but(left=POCKET, right=PEACE),
    glad=Gesture(DANCE.but(left=THUMB, right=THUMB), "proud"),
    sad=Gesture(EASY.mirrored().but(left=SHRUG, right=SHRUG), "sulk"),
    playing="decks",
    mood="cool",
)
