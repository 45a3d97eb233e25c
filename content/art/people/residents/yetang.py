from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BEHIND, CLASP, HANG, OWN_ELBOW, WAVE
from poses.stances import CROSSED, MEEK
from wear import Badge, Belt, Gloves, Necklace, Pin, Shoes, Skirt, Tie, Top, Trousers, fadeTo
from . import SEAM, SUIT

PERSON = Person(
    "夜棠",
    "woman",
    Face(
        "porcelain",
        "heart",
        eyes="cat",
        eye="#c8404a",
        glint="#ffb0a0",
        lips=0.9,
        lip="#a82c4c",
        mouth=0.9,
        brow=(4.5, 12, 44),
        browTilt=3,
        blush=0.5,
        rest="calm",
        marks=(("mole", -66, 78),),
    ),
    Cut("#332a48", "blunt", "long", "long", shine="#8f80c8"),
    dict(
        day=(
            Trousers(SUIT, cut="straight", length=1, stripe=SEAM),
            Shoes(SUIT, "boot", "#3a3448", SEAM, shaft=0.12, laces=False),
            Top(SUIT, neck="high", hem=600, loose=12, ease=14, stripe=SEAM, trim=SEAM),
            Belt("#3a3448", 560, "#ffd166"),
            Gloves(SEAM, 0.90),
            Badge(SEAM, (40, 180), 15, "#ffffff"),
        ),
        town=(
            Trousers("#2a2238", cut="tight"),
            Shoes("#211c2c", "boot", "#4a2030", SEAM, shaft=0.3, heel=46),
            Skirt("#7c2440", 760, 120, waist=470, trim=SEAM, lining="#7c2440"),
            Top("#f4eef6", shape="bell", neck="high", hem=470),
            Tie(SEAM, "bow"),
            Belt("#211c2c", 480, "#cfc8dc"),
        ),
        stage=(
            Trousers(SUIT, cut="tight"),
            Shoes(SUIT, "boot", SEAM, SEAM, shaft=0.46, heel=60),
            Skirt(SEAM, 620, 200, waist=470, slant=160, pattern=fadeTo("#ffd0dc", 0.3), lining=SUIT),
            Top(SUIT, 0.92, neck="high", shape="bell", hem=490, sleeves=SEAM),
            Necklace("#ffffff", 150, "drop"),
            Pin("#ff6a8c", "flower", (52, 50), 1.5),
        ),
    ),
    id=71,
    accent="#93204e",
)
HABITS = Habits(
    standing=MEEK.but(left=HANG, right=OWN_ELBOW),
    glad=Gesture(MEEK.mirrored().but(left=BEHIND, right=WAVE), "soft"),
    sad=Gesture(CROSSED.but(left=CLASP, right=CLASP), "shy"),
    playing="decks",
    mood="normal",
)
