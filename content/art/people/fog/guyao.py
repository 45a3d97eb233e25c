from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CHIN, NAPE, OWN_ELBOW, POCKET, THUMB
from poses.stances import SLOUCH
from wear import Apron, Glasses, Jacket, Necklace, Pin, Shoes, Top, Trousers, checks, fadeTo
from . import MIST, NIGHT, SILVER

PERSON = Person(
    "顧遙",
    "man",
    Face(
        "fair",
        "lean",
        cheek=-4,
        eyes="calm",
        eye="#4a8f8a",
        glint="#b9fff0",
        nose="long",
        mouth=0.9,
        brow=(6.5, 4, 46),
        browDown=13,
        blush=0.3,
        eyeGap=-5,
    ),
    Cut("#6d4638", "side", "none", "crop", "tousled"),
    dict(
        day=(
            Trousers("#8c7a62", cut="straight", belt="#4a342c"),
            Shoes("#5a3a30", "loafer", "#2a1a16"),
            Top("#ece5d8", neck="high", hem=700),
            Jacket("#3d5a66", hem=1080, lining="#24343c", loose=14, flare=50),
        ),
        workshop=(
            Trousers("#c8783c", "loose", pockets="cargo"),
            Shoes("#3a3048", "boot", shaft=0.12),
            Top("#3d5a66", 0.7, neck="shirt", hem=640, loose=13, pattern=checks("#1c3038", 60, 18), cuff="#ece5d8"),
            Apron("#c8783c", 600, pocket="#e0985c"),
            Pin("#ffd166", "pencil", (-80, 84)),
        ),
        stage=(
            Trousers(NIGHT, cut="slim"),
            Shoes(NIGHT, "boot", SILVER, shaft=0.14),
            Top("#161a40", neck="high", hem=700),
            Necklace(SILVER, 190, "key"),
            Jacket(NIGHT, hem=1180, collar="stand", lining=MIST, flare=90, gap=(24, 36, 58), pattern=fadeTo(MIST, 0.45), belt=SILVER),
        ),
    ),
    (Glasses(size=0.92),),
    id=22,
    accent="#3f6b78",
)
HABITS = Habits(
    standing=SLOUCH.mirrored().but(left=CHIN, right=OWN_ELBOW),
    glad=Gesture(SLOUCH.but(left=THUMB, right=POCKET), "soft"),
    sad=Gesture(SLOUCH.mirrored().but(left=POCKET, right=NAPE), "sigh"),
    playing="keys",
    mood="normal",
)
