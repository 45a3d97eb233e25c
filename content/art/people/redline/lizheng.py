from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.locks import Lock
from figure.tails import Tail
from people.habits import Gesture, Habits
from poses.arms import CLENCH, FOLD_OVER, FOLD_UNDER, HIP, POINT
from poses.stances import CROSSED, FIRM, STEP
from wear import Bands, Jacket, Necklace, Pin, Shoes, Skirt, Socks, Tie, Top, fadeTo
from . import BLACK, RED, TARTAN

PERSON = Person(
    "黎箏",
    "woman",
    Face(
        "porcelain",
        "small",
        cheek=-3,
        eyes="open",
        eyeSize=1.16,
        eye="#d07a30",
        glint="#ffe0a0",
        nose="hook",
        mouth=0.95,
        corner=-1,
        brow=(6, 4, 38),
        browTilt=6,
        browDown=2,
        blush=0.9,
        rest="cool",
        marks=(("mole", 100, 92),),
    ),
    Cut(
        "#4fae84",
        "airy",
        "short",
        "crop",
        tails=(Tail(128, 104, 330, 26, 4, out=34, tie=RED), Tail(-128, 104, 330, 26, 4, out=34, tie=RED)),
        extra=(Lock(30, 48, 110, 13, -14, colour="#c8ffd8"),),
    ),
    dict(
        day=(
            Socks("#ffffff", 0.86),
            Shoes(BLACK, "loafer", "#4a2430"),
            Skirt("#2f4a44", 620, 80, pleats=13, waist=470),
            Top("#f8f4ec", 0.42, neck="shirt", hem=500, loose=12),
            Tie(RED),
            Jacket("#2f4a44", 0, hem=560, gap=(18, 26, 36), lining=RED),
            Bands("#f8f4ec", 0.97, 16),
        ),
        recital=(
            Shoes("#f8f4ec", "strap", heel=14),
            Skirt("#e8f6ee", 1000, 150, waist=440, band="#4fae84", pattern=fadeTo("#8fd8b8", 0.3)),
            Top("#f8f8f2", 0.92, neck="high", shape="bell", hem=460, cuff="#4fae84"),
            Necklace(RED, 190, "drop"),
            Pin("#ffffff", "flower", (56, 62), 1.2),
        ),
        stage=(
            Socks(BLACK, 0),
            Shoes(BLACK, "boot", RED, RED, shaft=0.2, thick=30),
            Skirt(BLACK, 420, 120, pleats=11, waist=480, trim=RED, lining=RED),
            Top(RED, 0.26, neck="high", hem=500, pattern=TARTAN),
            Jacket(BLACK, 0, hem=520, collar="stand", gap=(24, 42, 50), lining=RED, trim=RED),
            Bands(BLACK, 0.95, 70),
        ),
    ),
    scale=0.96,
    id=34,
    accent="#2f8c68",
)
HABITS = Habits(
    standing=STEP.mirrored().but(left=HIP, right=CLENCH),
    glad=Gesture(FIRM.but(left=POINT, right=HIP), "joy"),
    sad=Gesture(CROSSED.mirrored().but(left=FOLD_UNDER, right=FOLD_OVER), "sulk"),
    playing="zither",
    mood="fired",
)
