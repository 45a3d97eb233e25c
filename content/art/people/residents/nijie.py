from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Cloud
from people.habits import Gesture, Habits
from poses.arms import FIST_ON_HIP, FOLD_OVER, FOLD_UNDER, HAIL, HANG
from poses.stances import FIRM, SLOUCH, STEP
from wear import Gloves, Hat, Jacket, Shoes, Top, Trousers, stripes

PERSON = Person(
    "倪潔",
    "curvy",
    Face(
        "brown",
        "square",
        cheek=2,
        eyes="ripe",
        eyeGap=-5,
        eye="#4a6a5a",
        glint="#c0e0c8",
        nose="broad",
        mouth=1.15,
        corner=-1,
        brow=(7, 6, 42),
        browDown=6,
        blush=0.6,
        age=0.7,
        marks=(("mole", 84, 100),),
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
HABITS = Habits(
    standing=STEP.mirrored().but(left=FIST_ON_HIP, right=HANG),
    glad=Gesture(FIRM.but(left=HAIL, right=FIST_ON_HIP), "joy"),
    sad=Gesture(SLOUCH.but(left=FOLD_OVER, right=FOLD_UNDER), "sad"),
    playing="sing",
    mood="joy",
)
