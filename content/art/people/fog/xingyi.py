from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Tail
from people.habits import Gesture, Habits
from poses.arms import BEHIND, CLASP, HANG, WATCH
from poses.stances import CROSSED, KICK, MEEK
from wear import Bag, Jacket, Pin, Shoes, Skirt, Socks, Tie, Top, Trousers, sign
from . import MIST, NIGHT, SILVER

PERSON = Person(
    "洪星宜",
    "girl",
    Face(
        "porcelain",
        "soft",
        cheek=3,
        eyes="droopy",
        eye="#d65f9e",
        glint="#ffd0ea",
        eyeSize=1.06,
        mouth=0.8,
        brow=(4.5, 9, 38),
        browTilt=-4,
        blush=1.5,
    ),
    Cut(
        "#b79af0",
        "blunt",
        "jaw",
        "none",
        tails=(Tail(118, 70, 470, 42, out=112, tie="#ff9fd4"), Tail(-118, 70, 470, 42, out=112, tie="#ff9fd4")),
    ),
    dict(
        day=(
            Socks("#fff6fb", 0.6, "#ff9fd4"),
            Shoes("#6a4aa8", "strap", "#3a2a68", heel=16),
            Skirt("#7a5ac8", 680, 90, pleats=13, waist=430, trim="#ffd6ee"),
            Top("#fff6fb", 0.3, shape="puff", neck="round", hem=460, cuff="#ffd6ee"),
            Tie("#ff9fd4", "bow"),
            Bag("#ffd6ee", side=-1, accent="#7a5ac8"),
        ),
        hoodie=(
            Trousers("#6a5ab8", "loose", stripe="#ffffff"),
            Shoes("#ffffff", accent="#ff9fd4"),
            Jacket(
                "#ffe08a",
                gap=(),
                collar="hood",
                hem=720,
                loose=24,
                ease=38,
                shape="balloon",
                flare=-10,
                cuff="#ff9fd4",
                pattern=sign("loop", "#ff9fd4", 300),
                pockets=False,
            ),
        ),
        stage=(
            Socks(SILVER, 0),
            Shoes(SILVER, "strap", NIGHT, heel=10),
            Skirt(NIGHT, 600, 150, layers=3, trim=MIST),
            Top(NIGHT, neck="shirt", shape="balloon", hem=520, sleeves=MIST, cuff=SILVER),
            Tie("#ff9fd4", "bow"),
            Pin(SILVER, "bow", (0, 20), 1.1),
        ),
    ),
    id=23,
    accent="#b85ab8",
)
HABITS = Habits(
    standing=MEEK.mirrored().but(left=BEHIND, right=BEHIND),
    glad=Gesture(KICK.mirrored().but(left=CLASP, right=CLASP), "joy"),
    sad=Gesture(CROSSED.but(left=HANG, right=WATCH), "sulk"),
    playing="pads",
    mood="joy",
)
