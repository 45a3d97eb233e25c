from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import BEHIND, CLENCH, EAR, FLUNG, HAIL, WIPE
from poses.stances import JUMP, LEAN_IN, MEEK
from wear import Bag, Bands, Hat, Headphones, Jacket, Shoes, Socks, Top, Trousers, dots, sign, stripes
from . import CYAN, DARK, PINK

PERSON = Person(
    "田小滿",
    "child",
    Face(
        "warm",
        "small",
        eyes="eager",
        eye="#4a6fd0",
        glint="#b8e0ff",
        nose="round",
        mouth=1.2,
        corner=3,
        marks=(("freckles",), ("plaster",)),
        brow=(6, 7, 40),
        browDown=6,
        blush=1.2,
    ),
    Cut("#e8884a", "messy", "short", "crop", "tousled"),
    dict(
        day=(
            Socks("#ffffff", 0.82, "#4fb4ff"),
            Shoes("#ffcf4a", accent="#3a4a8a", shaft=0.1),
            Trousers("#4a5a9a", length=0.45, cut="loose", cuff="#6a7aba"),
            Top("#fff3d8", 0.42, hem=660, loose=18, ease=16, pattern=stripes("#4fb4ff")),
            Hat("#4fb4ff", "back", "#2f86d8"),
            Bag("#e85a5a", "pack"),
        ),
        frog=(
            Trousers("#3a4a8a", "loose", 0.8),
            Shoes("#ffcf4a", "boot", "#e0a020", shaft=0.3, laces=False),
            Jacket(
                "#5fc86a", gap=(), collar="hood", hem=900, flare=110, loose=22, ease=26, buttons="#fff3d8", pattern=dots("#a8e88a", 90, 15)
            ),
            Hat("#5fc86a", "bucket", "#ffcf4a"),
            Headphones("#e85a5a", "#fff3d8"),
        ),
        stage=(
            Shoes("#ffffff", accent=PINK, thick=24, shaft=0.1),
            Trousers(DARK, cut="loose", stripe=CYAN),
            Jacket("#ffffff", gap=(), zip=PINK, collar="stand", hem=560, trim=CYAN, pattern=sign("meter", PINK, 250), loose=18),
            Headphones(DARK, PINK),
            Bands(CYAN),
        ),
    ),
    scale=0.98,
    id=13,
    accent="#2f86d8",
)
HABITS = Habits(
    standing=LEAN_IN.but(left=EAR, right=BEHIND),
    glad=Gesture(JUMP.but(left=HAIL, right=FLUNG), "joy"),
    sad=Gesture(MEEK.but(left=WIPE, right=CLENCH), "sad"),
    playing="pads",
    mood="joy",
)
