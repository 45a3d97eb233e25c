from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.locks import Lock
from people.habits import Gesture, Habits
from poses.arms import BROW, FOLD_OVER, FOLD_UNDER, HIP, OWN_ELBOW, SALUTE
from poses.stances import CROSSED, EASY, STEP
from wear import Badge, Earrings, Gloves, Hat, Jacket, Necklace, Shoes, Tie, Top, Trousers
from . import BLACK, RED, TARTAN

PERSON = Person(
    "柏晴",
    "woman",
    Face(
        "warm",
        "long",
        eyes="long",
        eye="#3d7fd0",
        glint="#a8e8ff",
        nose="straight",
        mouth=1.05,
        lips=0.35,
        brow=(5.5, 5, 46),
        browTilt=5,
        browDown=4,
        blush=0.5,
        rest="cool",
    ),
    Cut("#2b2940", "side", "jaw", "bob", shine="#8fa0d8", extra=(Lock(-20, 18, 103, 15, 20, colour="#3fe0f0"),)),
    dict(
        day=(
            Shoes(BLACK, "heel", heel=40),
            Trousers("#e6e0f0", cut="wide", waist=470, belt=BLACK),
            Top("#2b2940", 0, neck="v", hem=520),
            Necklace("#ffd166", 190, "drop", 3),
            Jacket("#a3306c", hem=700, loose=12, lining="#5c1f4c", gap=(16, 26, 44)),
        ),
        uniform=(
            Trousers("#2c3a6a", "straight", stripe=RED),
            Shoes(BLACK, "boot", shaft=0.3),
            Top("#dce8ff", neck="shirt", hem=540),
            Tie(RED),
            Jacket("#2c3a6a", hem=680, gap=(14, 16, 22), belt="#ffffff", cuff="#ffd166"),
            Badge(),
            Gloves("#ffffff", 0.92),
            Hat("#f4f4ff", "peaked", BLACK),
        ),
        stage=(
            Trousers("#3a3048", belt=RED, stripe=RED),
            Shoes(BLACK, "boot", RED, RED, shaft=0.36, thick=22),
            Top(RED, 0, neck="shirt", hem=530, pattern=TARTAN),
            Jacket(BLACK, hem=1150, lining=RED, stripe=RED, gap=(34, 60, 80), flare=110),
            Gloves(BLACK, 0.9),
        ),
    ),
    (Earrings("#ffd166", "drop"),),
    1.04,
    32,
    "#a3306c",
)
HABITS = Habits(
    standing=CROSSED.but(left=FOLD_OVER, right=FOLD_UNDER),
    glad=Gesture(STEP.mirrored().but(left=SALUTE, right=HIP), "soft"),
    sad=Gesture(EASY.but(left=BROW, right=OWN_ELBOW), "sigh"),
    playing="bass",
    mood="cool",
)
