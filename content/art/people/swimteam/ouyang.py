from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CHEST, FOLD_OVER, FOLD_UNDER, HIP, POINT, WIPE
from poses.stances import DANCE, FIRM, STOOP
from wear import Bands, Beard, Earrings, Glasses, Jacket, Necklace, Shoes, Top, Trousers, sign, stripes
from . import CORAL, SAND, SEA

PERSON = Person(
    "歐陽岸",
    "big",
    Face(
        "deep",
        "broad",
        eyes="narrow",
        eye="#5a3a24",
        eyeGap=-6,
        nose="bulb",
        noseDown=-6,
        mouth=1.2,
        mouthDown=2,
        brow=(9, 5, 38),
        browDown=16,
        blush=0.3,
        corner=2,
        age=0.4,
    ),
    Cut("#2a2230", crop="buzz"),
    dict(
        day=(
            Trousers(SEA, cut="loose", stripe="#ffffff"),
            Shoes("#ffffff", accent=SEA, thick=16),
            Top("#ffffff", 0.3, hem=680),
            Necklace("#ffd166", 170, "whistle", 6),
            Jacket(SEA, hem=640, collar="stand", stripe="#ffffff", zip="#ffffff", gap=(16, 26, 34), loose=20, ease=24),
        ),
        lifeguard=(
            Trousers("#e8403c", "loose", 0.44, stripe="#ffffff"),
            Shoes("#ffffff", accent="#e8403c"),
            Top("#ffd84a", 0.32, neck="shirt", hem=700, loose=14, sleeves="#e8403c", pattern=sign("wave", "#e8403c", 330)),
            Necklace("#ffffff", 190, "whistle", 6),
            Bands("#ffffff", 0.95, 40),
        ),
        stage=(
            Trousers(SEA, cut="loose", stripe=CORAL),
            Shoes(SAND, accent=CORAL, thick=16),
            Top(SAND, 0.3, hem=700),
            Necklace("#ffd166", 170, "whistle", 6),
            Jacket(SEA, 0.42, hem=680, collar="shirt", gap=(26, 44, 54), pattern=stripes(CORAL, 90, 10), loose=22),
        ),
    ),
    (Beard("#2a2230", "goatee"), Earrings("#ffd166", "stud"), Glasses("#1c2430", "#12303c", "shades", "hair")),
    id=51,
    accent="#147f8c",
)
HABITS = Habits(
    standing=FIRM.but(left=FOLD_OVER, right=FOLD_UNDER),
    glad=Gesture(DANCE.but(left=POINT, right=HIP), "proud"),
    sad=Gesture(STOOP.but(left=WIPE, right=CHEST), "sigh"),
    playing="bass",
    mood="cool",
)
