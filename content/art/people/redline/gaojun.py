from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import FIST_ON_HIP, LIMP, NAPE, POCKET, THUMB
from poses.stances import FIRM, LEAN_BACK, SLUMP
from wear import Bands, Belt, Earrings, Hat, Jacket, Necklace, Shoes, Tie, Top, Trousers, dots, sign, stripes
from . import BLACK, RED, TARTAN

PERSON = Person(
    "高峻",
    "man",
    Face(
        "tan",
        "square",
        eyes="narrow",
        eye="#d09a30",
        glint="#ffe9a0",
        nose="strong",
        mouth=1.3,
        corner=3,
        brow=(7.5, 5, 44),
        browDown=17,
        eyeGap=-6,
        chin=10,
        browColour="#6a6488",
        blush=0.4,
    ),
    Cut("#d5dbf2", crop="quiff"),
    dict(
        day=(
            Trousers("#4a6aa8", cut="straight", ripped=True),
            Shoes("#f4efe4", accent="#ff8a4f"),
            Top("#fff8ea", 0, neck="round", hem=680),
            Necklace("#ffd166", 130, "disc"),
            Jacket("#ff8a4f", 0.34, hem=650, collar="shirt", loose=20, gap=(24, 44, 56), pattern=dots("#ffd9a0", 54, 9)),
            Bands("#7c2b3a", 0.94, 30, (1,)),
        ),
        dayOff=(
            Trousers("#e8dcc4", "loose", 0.44),
            Shoes("#4fb4ff", "strap"),
            Top("#fff8ea", 0.3, hem=680, pattern=stripes("#4a8ad8", 70, 20)),
            Jacket("#7a9a5a", 0, hem=600, collar="none", gap=(24, 30, 34), lining="#4a6a3a"),
            Tie("#ff8a4f", "scarf", 200),
            Hat("#f0d08a", "straw", RED),
        ),
        stage=(
            Trousers(BLACK, cut="loose", stripe=RED),
            Shoes(BLACK, accent=RED, shaft=0.1),
            Top(BLACK, 0.24, neck="round", hem=660, pattern=sign("thread", RED, 300)),
            Jacket(RED, 0, hem=600, collar="stand", gap=(26, 48, 60), pattern=TARTAN, lining=BLACK),
            Bands(RED, 0.93, 60),
            Belt(BLACK, 600, chain="#d5dbf2"),
        ),
    ),
    (Earrings("#ffd166", "stud"),),
    1.02,
    33,
    "#c96f1e",
)
HABITS = Habits(
    standing=FIRM.mirrored().but(left=POCKET, right=POCKET),
    glad=Gesture(LEAN_BACK.but(left=THUMB, right=FIST_ON_HIP), "proud"),
    sad=Gesture(SLUMP.mirrored().but(left=NAPE, right=LIMP), "worried"),
    playing="drums",
    mood="joy",
)
