from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CLENCH, FIST_ON_HIP, PUMP, UP
from poses.stances import FIRM, KICK
from wear import Badge, Bag, Hat, Jacket, Shoes, Skirt, Socks, Tie, Top, Trousers
from . import CHALK, GREEN, YELLOW

PERSON = Person(
    "蘇小樹",
    "child",
    Face(
        "tan",
        "small",
        cheek=3,
        eyes="round",
        eyeSize=0.98,
        eye="#8a5a2a",
        glint="#ffd090",
        nose="dot",
        mouth=0.9,
        corner=-2,
        brow=(6.5, 4, 36),
        browTilt=5,
        browDown=2,
        blush=1.3,
        rest="calm",
    ),
    Cut("#c8743a", "blunt", "jaw", "bob"),
    dict(
        day=(
            Socks("#ffffff", 0.84),
            Shoes("#e85a5a", accent="#ffffff"),
            Trousers("#2f5a8a", "loose", 0.47, cuff="#5a82b0"),
            Top("#ffffff", 0.3, neck="shirt", hem=640, loose=13),
            Tie("#e85a5a"),
            Hat(YELLOW, "bucket"),
            Bag("#e85a5a", "pack"),
        ),
        graduate=(
            Shoes("#2a2a34", "strap"),
            Trousers("#2f3a6a", "straight"),
            Top(CHALK, neck="shirt", hem=520),
            Jacket("#34407c", gap=(), collar="none", hem=1100, shape="bell", flare=110, loose=16, trim=YELLOW, pockets=False),
            Tie("#e85a5a", "bow"),
            Badge("#ff7f9f", (42, 200), 24, "#ffffff"),
            Hat(YELLOW, "bucket", "#34407c"),
        ),
        stage=(
            Socks(CHALK, 0.6, YELLOW),
            Shoes("#2a2a34", "strap"),
            Skirt(GREEN, 760, 90, pleats=11, waist=430, trim=YELLOW),
            Top(CHALK, 0.3, shape="puff", neck="shirt", hem=460),
            Tie(YELLOW, "bow"),
            Hat(YELLOW, "bucket"),
            Badge(YELLOW, (40, 190), 15, GREEN),
        ),
    ),
    scale=0.95,
    id=64,
    accent="#bd8700",
)
HABITS = Habits(
    standing=FIRM.but(left=FIST_ON_HIP, right=FIST_ON_HIP),
    glad=Gesture(KICK.mirrored().but(left=PUMP, right=UP), "proud"),
    sad=Gesture(FIRM.mirrored().but(left=CLENCH, right=CLENCH), "sulk"),
    playing="melodica",
    mood="blow",
)
