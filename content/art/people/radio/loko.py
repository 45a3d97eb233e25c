from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Badge, Belt, Choker, Gloves, Headphones, Jacket, Shoes, Skirt, Socks, Top, Trousers, fadeTo, sign
from . import CYAN, DARK, PINK

PERSON = Person(
    "駱可",
    "woman",
    Face(eyes="bright", eye="#2a9ed6", glint="#9ff5ff", corner=2, brow=(5, 11, 43)),
    Cut("#ee5f8c", "airy", "jaw", "bob", "curl", tip="#8a5cff"),
    dict(
        day=(
            Socks("#2a2840", 0.45, PINK),
            Shoes("#ffffff", accent=PINK),
            Skirt("#332f5c", 250, pleats=11, trim=PINK),
            Top(DARK, 0, neck="square", hem=350),
            Jacket("#f8f5ff", collar="rib", trim=PINK, stripe=PINK, hem=540, loose=15, lining="#7a2f78"),
            Choker(jewel=CYAN),
            Headphones(),
            Badge(PINK, sign="#ffffff"),
        ),
        stage=(
            Socks("#ffffff", 0.33, PINK),
            Shoes("#ffffff", "boot", PINK, CYAN, shaft=0.28, thick=34),
            Trousers(DARK, length=0.17, belt=PINK),
            Top(DARK, 0, neck="high", hem=380, pattern=sign("meter", CYAN, 240)),
            Jacket(
                "#ffffff",
                0.9,
                hem=330,
                collar="stand",
                trim=CYAN,
                shape="puff",
                pattern=fadeTo("#ff9ad8", 0.5),
                gap=(30, 52, 60),
                lining=PINK,
            ),
            Belt(PINK, 600, slant=26),
            Gloves(DARK, 0.9),
        ),
    ),
    id=11,
    accent="#ea3d93",
)
HABITS = Habits("hip", "sing", "wink")
