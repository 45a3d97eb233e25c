from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import HIP, LIMP, NAPE, PEACE, SWAY
from poses.stances import EASY, KICK, MEEK
from wear import Badge, Bands, Choker, Headphones, Jacket, Shoes, Skirt, Socks, Top, Trousers, fadeTo, sign
from . import CYAN, DARK, PINK

PERSON = Person(
    "駱可",
    "woman",
    Face(eyes="bright", eye="#2a9ed6", glint="#9ff5ff", corner=2, brow=(5, 11, 43)),
    Cut("#ee5f8c", "airy", "jaw", "bob", "curl", tip="#8a5cff"),
    dict(
        day=(
            Socks("#2a2840", 0.56, PINK),
            Shoes("#ffffff", accent=PINK),
            Skirt("#332f5c", 380, 90, pleats=11, trim=PINK),
            Top(DARK, 0, neck="round", hem=520),
            Jacket("#f8f5ff", collar="rib", trim=PINK, stripe=PINK, hem=540, loose=15, lining="#7a2f78"),
            Choker(jewel=CYAN),
            Headphones(),
            Badge(PINK, sign="#ffffff"),
        ),
        late=(
            Trousers("#2b2858", "wide", stripe=CYAN),
            Shoes("#ffffff", accent=CYAN),
            Top("#f4f1fb", 0.3, hem=600, pattern=sign("meter", PINK, 250, 0.7)),
            Jacket(
                "#3a4aa8",
                hem=1000,
                collar="hood",
                shape="balloon",
                gap=(28, 40, 50),
                flare=80,
                lining=PINK,
                cuff=CYAN,
                pattern=fadeTo(CYAN, 0.5),
            ),
            Headphones("#f4f1fb", PINK),
        ),
        stage=(
            Socks("#ffffff", 0.56, PINK),
            Shoes("#ffffff", "boot", PINK, CYAN, shaft=0.24, thick=30),
            Trousers("#3a3478", "loose", 0.34, cuff=CYAN, stripe=PINK),
            Top("#3a3478", 0, hem=600, trim=PINK, pattern=sign("meter", CYAN, 250, 0.62)),
            Jacket(
                "#ffffff",
                0.86,
                hem=560,
                collar="stand",
                trim=CYAN,
                loose=14,
                shape="balloon",
                pattern=fadeTo("#ff9ad8", 0.5),
                gap=(24, 30, 32),
                lining=PINK,
            ),
            Headphones(PINK, "#ffffff"),
            Bands(PINK, 0.96, 18),
        ),
    ),
    id=11,
    accent="#ea3d93",
)
HABITS = Habits(
    standing=EASY.but(left=SWAY, right=HIP),
    glad=Gesture(KICK.but(left=PEACE, right=HIP), "wink"),
    sad=Gesture(MEEK.but(left=NAPE, right=LIMP), "worried"),
    playing="decks",
    mood="wink",
)
