from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BEHIND, NAPE, POCKET, WATCH, WAVE
from poses.stances import CROSSED, MEEK, STEP
from wear import Apron, Bands, Jacket, Shoes, Socks, Tie, Top, Trousers
from . import CREAM, GOLD, WINE

PERSON = Person(
    "遲道",
    "man",
    Face(
        "porcelain",
        "slim",
        cheek=-2,
        eyes="eager",
        eyeSize=0.88,
        eyeGap=-5,
        chin=6,
        eye="#4a5a9a",
        glint="#c0d0ff",
        nose="straight",
        mouth=0.85,
        corner=-1,
        brow=(5, 6, 42),
        browDown=10,
        browTilt=-5,
        blush=0.8,
        rest="calm",
    ),
    Cut("#5f8fa0", "swept", "short", "crop", "tousled"),
    dict(
        day=(
            Trousers("#7a6a5a", cut="slim", length=0.93),
            Socks("#e0627c", 0.9),
            Shoes("#6a4030", "loafer", "#3a2018"),
            Top("#eef2e6", neck="shirt", hem=690),
            Tie("#5f7d4a"),
            Jacket("#a8b88a", hem=900, collar="none", gap=(24, 30, 40), buttons="#6a5a3a", lining="#5f7d4a", flare=26),
            Bands("#c8a24a", 0.95, 15),
            Bands("#3a3a4a", 0.90, 15, (1,)),
            Bands("#c8744a", 0.86, 15, (1,)),
        ),
        waders=(
            Trousers("#3f6a5a", "loose", waist=440),
            Shoes(GOLD, "boot", "#d89a30", shaft=0.4, laces=False),
            Top("#eef2e6", 0.66, neck="shirt", hem=520, cuff="#d0dcc8"),
            Apron("#3f6a5a", 600, pocket="#5f8a74", strap=GOLD),
            Tie("#e0627c", "bow"),
            Bands("#c8a24a", 0.95, 15),
            Bands("#3a3a4a", 0.89, 15, (1,)),
        ),
        stage=(
            Trousers(CREAM, cut="slim"),
            Shoes(WINE, "loafer"),
            Top(WINE, neck="shirt", hem=690),
            Tie(GOLD, "bow"),
            Jacket(CREAM, hem=920, lining=WINE, gap=(16, 26, 44), flare=50),
            Bands(GOLD, 0.95, 15),
        ),
    ),
    id=44,
    accent="#5f7d4a",
)
HABITS = Habits(
    standing=CROSSED.mirrored().but(left=POCKET, right=WATCH),
    glad=Gesture(STEP.but(left=BEHIND, right=WAVE), "soft"),
    sad=Gesture(MEEK.mirrored().but(left=WATCH, right=NAPE), "worried"),
    playing="keys",
    mood="rest",
)
