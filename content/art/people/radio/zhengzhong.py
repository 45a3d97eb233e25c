from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BEHIND, CHEST, FINGER, TEMPLE
from poses.stances import FIRM, STEP, STOOP
from wear import Beard, Glasses, Headphones, Jacket, Shoes, Tie, Top, Trousers, dots, fadeTo
from . import CYAN, DARK, PINK

PERSON = Person(
    "鄭重",
    "man",
    Face(
        "warm",
        "firm",
        cheek=-3,
        chin=-6,
        eyes="hooded",
        eye="#5a6a7a",
        eyeGap=-9,
        eyeDown=-4,
        nose="strong",
        mouth=1.0,
        mouthDown=5,
        corner=-2,
        brow=(10, 5, 36),
        browDown=14,
        browTilt=-4,
        browColour="#a8a4b8",
        blush=0.4,
        lash="#4a4050",
        age=1,
    ),
    Cut("#d4d2e0", crop="parted"),
    dict(
        day=(
            Trousers("#5a4a44", cut="straight", belt="#2a1f26"),
            Shoes("#4a342c", "loafer", "#2a1a16"),
            Top("#f4efe8", neck="shirt", hem=690, loose=13),
            Tie("#8f3a4a", "bow"),
            Jacket("#8f6644", 0, hem=640, collar="none", gap=(24, 20, 24), buttons="#e8b04a", lining="#5a3f2c"),
            Headphones("#3a3a4a", "#ffb04f"),
        ),
        holiday=(
            Trousers("#e8dcc4", "straight"),
            Shoes("#8f6644", "loafer"),
            Top("#2f9a9a", 0.36, neck="shirt", hem=700, loose=16, pattern=dots("#ffd9a0", 70, 15)),
            Tie("#ff7a5c", "bow"),
            Headphones("#3a3a4a", "#ffb04f"),
        ),
        stage=(
            Trousers("#f4f1fb", cut="straight"),
            Shoes("#ffffff", "loafer", DARK),
            Top(DARK, neck="shirt", hem=690),
            Tie(CYAN),
            Jacket("#ffffff", hem=740, gap=(16, 24, 36), lining=PINK, pattern=fadeTo("#a8e8f8", 0.5)),
            Headphones(DARK, PINK),
        ),
    ),
    scale=0.97,
    worn=(Beard("#d4d2e0", "moustache"), Glasses("#6a4a3c", shape="square", size=0.8)),
    id=14,
    accent="#8f6644",
)
HABITS = Habits(
    standing=FIRM.but(left=BEHIND, right=CHEST),
    glad=Gesture(STEP.mirrored().but(left=FINGER, right=BEHIND), "soft"),
    sad=Gesture(STOOP.but(left=TEMPLE, right=BEHIND), "sigh"),
    playing="stand",
    mood="talk",
)
