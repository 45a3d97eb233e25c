from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Bun
from people.habits import Gesture, Habits
from poses.arms import CHEST, HANG, HIP, PUMP
from poses.stances import FIRM, MARCH, STEP
from wear import Badge, Hat, Jacket, Necklace, Shoes, Skirt, Socks, Tie, Top, Trousers
from . import CHALK, GREEN, YELLOW

PERSON = Person(
    "龐怡君",
    "woman",
    Face(
        "tan",
        "square",
        cheek=2,
        eyes="ripe",
        eyeSize=1.14,
        eye="#6a3a2a",
        glint="#e0a880",
        nose="straight",
        mouth=1.1,
        lips=0.4,
        corner=-1,
        brow=(6.5, 6, 46),
        browTilt=4,
        browDown=3,
        blush=0.6,
        age=0.3,
    ),
    Cut("#8f3048", "swept", "short", "none", hairline=58, tails=(Bun(150, 40, 64, tie=YELLOW),)),
    dict(
        day=(
            Trousers("#3a5a8a", cut="straight", waist=480, belt="#2a2a3a"),
            Shoes("#ffffff", "loafer", "#c8d0d8"),
            Top("#ffffff", 0.42, neck="shirt", hem=520, loose=13),
            Necklace("#e85a4a", 200, "whistle", 6),
            Badge(YELLOW, (44, 170), 15, GREEN),
        ),
        scrubs=(
            Trousers("#6ac0c0", "loose"),
            Shoes("#ffffff", "loafer", "#c8d0d8", laces=False),
            Top("#6ac0c0", 0.32, neck="v", hem=680, loose=14, ease=12, trim="#ffffff"),
            Necklace(YELLOW, 250, "key", 6),
            Jacket("#f4c8d0", hem=700, collar="none", gap=(26, 36, 42), loose=16),
            Badge(YELLOW, (48, 190), 15, GREEN),
        ),
        stage=(
            Socks(CHALK, 0.6, YELLOW),
            Shoes("#2a2a34", "loafer"),
            Skirt(GREEN, 640, 70, pleats=13, waist=470),
            Top(CHALK, neck="shirt", hem=500),
            Tie(YELLOW),
            Jacket(GREEN, hem=560, gap=(), buttons=YELLOW, collar="stand", trim=YELLOW),
            Hat(YELLOW, "cap", GREEN),
        ),
    ),
    id=61,
    accent="#458a3c",
)
HABITS = Habits(
    standing=FIRM.mirrored().but(left=HIP, right=HIP),
    glad=Gesture(MARCH.but(left=PUMP, right=HIP), "joy"),
    sad=Gesture(STEP.but(left=CHEST, right=HANG), "sad"),
    playing="snare",
    mood="fired",
)
