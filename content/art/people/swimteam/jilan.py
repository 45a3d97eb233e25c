from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Tail
from people.habits import Gesture, Habits
from poses.arms import HANG, OWN_ELBOW, POCKET, PUMP
from poses.stances import CROSSED, MEEK, SLOUCH
from wear import Bands, Belt, Earrings, Glasses, Hat, Jacket, Shoes, Top, Trousers, fadeTo
from . import CORAL, SAND, SEA

PERSON = Person(
    "紀藍",
    "boy",
    Face(
        "porcelain",
        "slim",
        eyes="keen",
        eyeSize=1.1,
        eye="#3fb0a8",
        glint="#c8fff0",
        nose="straight",
        mouth=0.85,
        brow=(5, 4, 44),
        browTilt=2,
        browDown=6,
        blush=0.4,
        rest="cool",
        marks=(("mole", 74, 96),),
    ),
    Cut("#f0e6d2", "side", "none", "crop", "tousled", tip="#7fe0d8", tails=(Tail(150, 84, 300, 30, 4, out=50, tie="#2b3a54"),)),
    dict(
        day=(
            Trousers("#2b3a54", cut="wide", waist=500),
            Shoes("#1c2430", "boot", "#3fb0a8", shaft=0.12, thick=14),
            Top("#4d6a9a", 0, neck="high", hem=540),
            Jacket("#c4e0e4", 0.95, hem=980, collar="stand", gap=(34, 60, 70), lining="#4d93bd", flare=70, loose=16),
        ),
        training=(
            Trousers("#2b4a8a", "loose", stripe="#ffffff"),
            Shoes("#ffffff", accent=CORAL),
            Jacket("#4d93dd", gap=(), zip="#ffffff", collar="stand", hem=620, stripe="#ffffff", trim="#2b4a8a", loose=16),
            Bands(CORAL, 0.3, 90),
            Hat("#ffffff", "swim", CORAL),
            Glasses("#2b4a8a", "#9ff5ff", "round", "hair", 0.8),
        ),
        stage=(
            Trousers(CORAL, cut="wide", waist=480, pattern=fadeTo("#ffd08a", 0.4)),
            Shoes(SAND, "boot", CORAL, heel=30, shaft=0.12),
            Top(SEA, 1, neck="shirt", hem=520, shape="bell", pattern=fadeTo("#3fe0d0", 0.4)),
            Belt(SAND, 520, CORAL),
        ),
    ),
    (Earrings("#3fe0d0", "bars"),),
    id=52,
    accent="#4d93bd",
)
HABITS = Habits(
    standing=SLOUCH.mirrored().but(left=POCKET, right=POCKET),
    glad=Gesture(CROSSED.but(left=PUMP, right=POCKET), "soft"),
    sad=Gesture(MEEK.mirrored().but(left=OWN_ELBOW, right=HANG), "sulk"),
    playing="keys",
    mood="cool",
)
