from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BELLY, LIMP, NAPE, PUMP, SALUTE
from poses.stances import MARCH, SLUMP, STEP
from wear import Hat, Jacket, Shoes, Socks, Tie, Top, Trousers, both, dots, stripes
from . import CHALK, GREEN, YELLOW

PERSON = Person(
    "雍家豪",
    "big",
    Face(
        "fair",
        "broad",
        cheek=7,
        chin=-12,
        eyes="small",
        eyeSize=1.1,
        eye="#4a4a5a",
        eyeGap=-7,
        nose="bulb",
        noseDown=-4,
        mouth=1.15,
        corner=3,
        brow=(9, 6, 34),
        browDown=14,
        browTilt=-6,
        blush=1.4,
        age=0.4,
    ),
    Cut("#3a3648", shine="#8a8ab0", crop="mop"),
    dict(
        day=(
            Trousers("#3a4256", cut="straight", belt="#1c2030"),
            Shoes("#2a2a34", "loafer"),
            Top("#e8eef6", 0.42, neck="shirt", hem=690, loose=16),
            Tie("#7d7420"),
            Jacket("#4a5470", hem=700, gap=(16, 22, 28), buttons="#e8c04a", trim="", lining="#2a3044", loose=16),
            Hat("#4a5470", "peaked", "#2a3044"),
        ),
        passenger=(
            Trousers("#8a7a62", "straight"),
            Shoes("#6a4030", "loafer"),
            Top(
                "#d8704a",
                neck="shirt",
                hem=720,
                loose=18,
                ease=14,
                cuff="#f4ead8",
                pattern=both(stripes("#f4ead8", 150, 26), dots("#8a3a2c", 150, 8)),
            ),
            Tie(GREEN, "scarf", 320),
        ),
        stage=(
            Trousers(GREEN, length=0.46, cut="straight"),
            Socks(CHALK, 0.7, YELLOW),
            Shoes("#2a2a34", "loafer"),
            Top(CHALK, 0.3, neck="shirt", hem=640),
            Tie(YELLOW, "bow"),
            Jacket(GREEN, 0, hem=560, gap=(20, 34, 44), collar="none", lining=YELLOW),
            Hat(YELLOW, "cap", GREEN),
        ),
    ),
    scale=0.97,
    id=62,
    accent="#7d7420",
)
HABITS = Habits(
    standing=STEP.but(left=SALUTE, right=BELLY),
    glad=Gesture(MARCH.mirrored().but(left=PUMP, right=PUMP), "happy"),
    sad=Gesture(SLUMP.but(left=NAPE, right=LIMP), "worried"),
    playing="sousaphone",
    mood="blow",
)
