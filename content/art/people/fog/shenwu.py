from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CHEEK, FOLD_OVER, FOLD_UNDER, OWN_ELBOW, POCKET
from poses.stances import CROSSED, MEEK, SLUMP
from wear import Belt, Jacket, Necklace, Shoes, Skirt, Socks, Tie, Top, Trousers, fadeTo, sign
from . import MIST, NIGHT, SILVER

PERSON = Person(
    "沈霧",
    "woman",
    Face(
        "fair",
        "slim",
        eyes="sleepy",
        eye="#8a5cd0",
        glint="#e0c0ff",
        eyeDown=2,
        mouth=0.85,
        corner=-1,
        brow=(4.5, 6, 45),
        browTilt=-5,
        rest="calm",
        marks=(("mole", 62, 74),),
    ),
    Cut("#3f56c8", "swept", "jaw", "wolf", "fluffy", tip="#3fc0e0"),
    dict(
        day=(
            Socks("#5fd0c8", 0.56, "#1d2450"),
            Shoes("#2c2a4c", "boot", "#5fd0c8", shaft=0.13, thick=12),
            Trousers("#4a4a86", cut="loose", length=0.3),
            Jacket(
                "#2b3570",
                gap=(),
                collar="hood",
                hem=720,
                loose=26,
                ease=34,
                shape="balloon",
                flare=-14,
                cuff="#1d2450",
                pattern=sign("loop", "#5fd0c8", 270, 0.75, 5),
                pockets=False,
            ),
        ),
        mist=(
            Trousers(NIGHT),
            Shoes(SILVER, "boot", NIGHT, shaft=0.2),
            Top(NIGHT, neck="high", hem=560),
            Jacket(
                "#f2f4ff",
                hem=1150,
                gap=(20, 28, 46),
                flare=150,
                shape="bell",
                loose=3,
                lining="#5fd0c8",
                pattern=fadeTo("#8a9bff", 0.4),
            ),
            Tie("#5fd0c8", "scarf", 420),
        ),
        stage=(
            Shoes(NIGHT, "heel", SILVER, heel=60),
            Skirt(NIGHT, 640, 190, waist=480, slant=-150, pattern=fadeTo(MIST, 0.2)),
            Top(NIGHT, 0.9, neck="high", hem=500, shape="bell", sleeves=MIST),
            Necklace(SILVER, 170, "drop"),
            Belt(SILVER, 500, SILVER),
        ),
    ),
    id=21,
    accent="#4b5cc8",
)
HABITS = Habits(
    standing=CROSSED.but(left=POCKET, right=POCKET),
    glad=Gesture(MEEK.but(left=CHEEK, right=OWN_ELBOW), "soft"),
    sad=Gesture(SLUMP.but(left=FOLD_OVER, right=FOLD_UNDER), "sad"),
    playing="sing",
    mood="sing",
)
