from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BEHIND, BELLY, CHEST, FIST_ON_HIP
from poses.stances import FIRM, LEAN_BACK, STOOP
from wear import Apron, Beard, Hat, Jacket, Shoes, Tie, Top, Trousers, checks, pinstripes
from . import CREAM, GOLD, WINE

PERSON = Person(
    "老夏",
    "big",
    Face(
        "tan",
        "broad",
        cheek=3,
        chin=-8,
        eyes="small",
        eye="#6a4a34",
        eyeGap=-10,
        eyeDown=-2,
        nose="bulb",
        noseDown=-8,
        mouth=1.0,
        mouthDown=4,
        brow=(12, 5, 34),
        browDown=14,
        browTilt=-5,
        browColour="#e4e0ea",
        blush=1.2,
        age=1,
    ),
    Cut("#dcd8e4", crop="receding"),
    dict(
        day=(
            Trousers("#5a4a5c", cut="straight", belt="#2a1f26"),
            Shoes("#4a342c", "loafer", "#2a1a16"),
            Top("#f0e6da", 0.42, neck="shirt", hem=690, loose=16, pattern=pinstripes("#a8b8d8")),
            Tie(GOLD, "bow"),
            Jacket(WINE, 0, hem=620, collar="none", gap=(22, 22, 26), buttons=GOLD, lining="#4a1a2c"),
        ),
        baker=(
            Trousers("#6a7a9a", "straight", pattern=checks("#ffffff", 50, 14)),
            Shoes("#4a342c", "loafer"),
            Top("#fffaf0", 0.4, hem=680, loose=16),
            Apron("#c8a070", 940, pocket="#e0bc8c"),
            Tie("#d8423c", "scarf", 130),
            Hat("#fffaf0", "baker"),
        ),
        stage=(
            Trousers(WINE, cut="straight"),
            Shoes("#3a2028", "loafer"),
            Top(CREAM, neck="shirt", hem=690),
            Tie(GOLD),
            Jacket(WINE, hem=760, lining=GOLD, gap=(14, 22, 34), pattern=pinstripes("#a84a5c")),
        ),
    ),
    scale=0.97,
    worn=(Beard("#e4e0ea"),),
    id=42,
    accent="#7c2440",
)
HABITS = Habits(
    standing=FIRM.but(left=FIST_ON_HIP, right=FIST_ON_HIP),
    glad=Gesture(LEAN_BACK.but(left=BELLY, right=BELLY), "happy"),
    sad=Gesture(STOOP.mirrored().but(left=BEHIND, right=CHEST), "sad"),
    playing="trumpet",
    mood="blow",
)
