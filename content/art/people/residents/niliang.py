from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import HORNS, PEACE, POCKET, SHRUG, UP
from poses.stances import JUMP, LEAN_IN, SLUMP
from wear import Glasses, Gloves, Jacket, Shoes, Top, Trousers, sign, stripes

PERSON = Person(
    "倪亮",
    "boy",
    Face(
        "tan",
        "lean",
        eyes="eager",
        eyeGap=-3,
        chin=-10,
        eye="#c05a9a",
        glint="#ffc0e8",
        nose="straight",
        mouth=1.25,
        corner=4,
        brow=(6, 8, 42),
        browDown=7,
        blush=0.9,
        marks=(("plaster",),),
    ),
    Cut("#9be04a", crop="tufted"),
    dict(
        day=(
            Shoes("#3a4a2a", "boot", "#1c2418", "#f08030", shaft=0.16),
            Trousers("#6a7a4a", cut="loose", pockets="cargo"),
            Top("#2a3444", 0.3, hem=660, loose=14, pattern=sign("wave", "#9be04a", 300)),
            Jacket("#f08030", 0, hem=560, collar="none", gap=(26, 40, 50), pattern=stripes("#fff6c8", 130, 26)),
            Gloves("#f0b030", 0.80),
            Glasses("#2a3444", "#ffe0a0", "round", "hair"),
        ),
        stage=(
            Shoes("#f08030", thick=22, accent="#2a3444"),
            Trousers("#2a3444", cut="loose", stripe="#9be04a"),
            Top("#9be04a", 0, neck="round", hem=600),
            Jacket("#2a3444", 0.42, hem=520, collar="hood", gap=(30, 50, 60), trim="#f08030", pattern=stripes("#f08030", 100, 14)),
            Gloves("#f0b030", 0.80),
        ),
    ),
    id=73,
    accent="#5c971f",
)
HABITS = Habits(
    standing=LEAN_IN.but(left=PEACE, right=POCKET),
    glad=Gesture(JUMP.mirrored().but(left=HORNS, right=UP), "happy"),
    sad=Gesture(SLUMP.mirrored().but(left=SHRUG, right=SHRUG), "worried"),
    playing="guitar",
    mood="wink",
)
