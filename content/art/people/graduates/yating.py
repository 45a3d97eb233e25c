from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CHEEK, CLASP, HIP, OWN_ELBOW, SHRUG
from poses.stances import CROSSED, EASY, STEP
from wear import Bands, Earrings, Gloves, Hat, Jacket, Necklace, Pin, Shoes, Skirt, Tie, Top, Trousers, fadeTo
from . import CHALK, GREEN, YELLOW

PERSON = Person(
    "巫雅婷",
    "woman",
    Face(
        "porcelain",
        "lean",
        cheek=-5,
        eyes="cool",
        eyeSize=0.88,
        chin=-8,
        eye="#7a8aa0",
        glint="#e0ecff",
        nose="long",
        mouth=0.95,
        lips=0.9,
        lip="#b83a50",
        brow=(4.5, 13, 46),
        browTilt=2,
        blush=0.4,
        rest="calm",
        marks=(("mole", 44, 146),),
    ),
    Cut("#e8d2a0", "curtain", "jaw", "bob", volume=1.05),
    dict(
        day=(
            Shoes("#d8c8a8", "heel", heel=50),
            Trousers("#f2ead8", cut="wide", waist=470),
            Top("#ffffff", 0, neck="v", hem=520),
            Necklace("#fff8f0", 92, "", 9),
            Jacket("#f2ead8", hem=680, loose=11, gap=(16, 24, 28), lining="#8b7a66"),
            Bands("#ffd166", 0.96, 12),
        ),
        gala=(
            Shoes("#ffd166", "heel", heel=50),
            Skirt("#1f6a58", 1080, 220, waist=460, band="#ffd166", pattern=fadeTo("#7fe0b0", 0.5)),
            Top("#1f6a58", 0.26, neck="wide", shape="puff", hem=480),
            Gloves("#ff9ab8", 0.68),
            Necklace("#fff8f0", 92, "", 9),
            Necklace("#fff8f0", 170, "", 9),
            Pin("#ffd166", "clip", (50, 60)),
        ),
        stage=(
            Shoes("#ffd166", "heel", heel=50),
            Skirt(GREEN, 760, 120, pleats=15, waist=470, trim=YELLOW),
            Top(CHALK, neck="shirt", hem=500, shape="balloon"),
            Tie(YELLOW, "bow"),
            Necklace("#fff8f0", 92, "", 9),
            Hat(YELLOW, "cap", GREEN),
        ),
    ),
    (Earrings("#fff8f0", "stud", 1.3),),
    id=63,
    accent="#8b7a66",
)
HABITS = Habits(
    standing=CROSSED.mirrored().but(left=OWN_ELBOW, right=CHEEK),
    glad=Gesture(STEP.but(left=CLASP, right=CLASP), "soft"),
    sad=Gesture(EASY.mirrored().but(left=HIP, right=SHRUG), "sigh"),
    playing="glockenspiel",
    mood="wink",
)
