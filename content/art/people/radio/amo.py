from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Braid, Bun
from people.habits import Gesture, Habits
from poses.arms import FIST_ON_HIP, LIMP, PUMP, TEMPLE, THUMB, UP
from poses.stances import FIRM, MARCH, SLUMP
from wear import Bands, Headphones, Jacket, Shoes, Top, Trousers, fadeTo, sign
from . import CYAN, DARK

PERSON = Person(
    "江茉",
    "girl",
    Face(
        "deep",
        "round",
        eyes="round",
        eye="#c98a1e",
        glint="#ffe98a",
        nose="broad",
        mouth=1.15,
        lips=0.5,
        eyeGap=3,
        brow=(6, 8, 42),
        corner=3,
    ),
    Cut(
        "#5fe0c0",
        "blunt",
        "none",
        "none",
        tails=(
            Bun(60, 36, 56),
            Bun(-60, 36, 56),
            Braid(96, 100, 330, 20, forward=50, front=True, tie="#ffd166"),
            Braid(-96, 100, 330, 20, forward=50, front=True, tie="#ffd166"),
        ),
    ),
    dict(
        day=(
            Trousers("#efe9fa", cut="loose", pockets="cargo", belt="#2f5a6e"),
            Shoes("#ff8a4f", thick=26, accent="#2f5a6e"),
            Top("#ffd166", 0.3, neck="round", hem=600, pattern=sign("meter", "#2f5a6e", 230, 0.8)),
            Jacket("#2f6a78", 0.95, hem=600, collar="hood", trim="#ff8a4f", loose=20, gap=(30, 46, 54), lining="#ff8a4f"),
            Headphones("#f4f1fb", "#ffd166", "head"),
        ),
        oilskin=(
            Trousers("#2f5a6e", "loose"),
            Shoes("#ff8a4f", "boot", "#2f5a6e", shaft=0.26, laces=False),
            Jacket("#ffcf3a", gap=(), collar="hood", hem=860, flare=70, loose=18, buttons="#2f5a6e", cuff="#2f5a6e"),
            Headphones("#ff8a4f", "#fff3d8", "head"),
        ),
        stage=(
            Shoes("#ffffff", "boot", CYAN, "#ffd166", shaft=0.14, thick=30),
            Trousers("#ffffff", cut="loose", pattern=fadeTo("#7ff0e0", 0.3), belt=DARK),
            Top(DARK, 0.3, hem=600, pattern=sign("meter", CYAN, 240, 0.7)),
            Jacket("#ffffff", 0.85, hem=560, collar="stand", trim="#ffd166", loose=16, gap=(26, 40, 44)),
            Headphones(DARK, CYAN, "head"),
            Bands("#ffd166"),
        ),
    ),
    id=12,
    accent="#b97a1c",
)
HABITS = Habits(
    standing=FIRM.but(left=THUMB, right=FIST_ON_HIP),
    glad=Gesture(MARCH.but(left=UP, right=PUMP), "happy"),
    sad=Gesture(SLUMP.but(left=TEMPLE, right=LIMP), "sulk"),
    playing="bass",
    mood="joy",
)
