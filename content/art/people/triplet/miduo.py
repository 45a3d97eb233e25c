from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import CALL, CHEEK, SWAY, WAVE
from poses.stances import DANCE, KICK, MEEK
from wear import Apron, Bag, Gloves, Hat, Jacket, Necklace, Pin, Shoes, Skirt, Socks, Tie, Top, dots
from . import CREAM, GOLD, WINE

PERSON = Person(
    "米朵",
    "woman",
    Face(
        "fair",
        "heart",
        cheek=4,
        eyes="round",
        eye="#4aa04a",
        glint="#d0ff9a",
        eyeSize=1.03,
        eyeGap=2,
        mouth=1.05,
        corner=4,
        brow=(5, 12, 40),
        browTilt=-3,
        blush=1.5,
        nose="hook",
    ),
    Cut("#e8a83c", "curtain", "long", "wavy"),
    dict(
        day=(
            Socks("#ffffff", 0.88, "#ff8a9a"),
            Shoes("#a8543c", "strap", "#5a2a20", heel=18),
            Skirt("#ff9aa8", 600, 130, waist=470, pattern=dots("#fff4ec", 44, 8), band="#fff4ec"),
            Top("#ff9aa8", 0.3, shape="puff", neck="square", hem=480, pattern=dots("#fff4ec", 44, 8), cuff="#fff4ec"),
            Bag("#c8845a", side=-1),
        ),
        work=(
            Socks("#ffffff", 0.88, "#ff8a9a"),
            Shoes("#a8543c", "strap", "#5a2a20"),
            Skirt("#ff9aa8", 600, 130, waist=470, pattern=dots("#fff4ec", 44, 8)),
            Top("#ff9aa8", 0.3, shape="puff", neck="square", hem=480, pattern=dots("#fff4ec", 44, 8), cuff="#fff4ec"),
            Apron("#fffaf0", 820, pocket="#ffd9c0"),
        ),
        patissier=(
            Socks("#ffffff", 0.6, WINE),
            Shoes(WINE, "strap", heel=20),
            Skirt(WINE, 620, 190, waist=470, layers=2, trim=GOLD),
            Jacket("#fffaf0", 0.74, gap=(), collar="stand", hem=540, buttons=GOLD, shape="puff", cuff=WINE, pockets=False),
            Tie("#ff5f8c", "bow"),
            Hat("#fffaf0", "baker", "#ff9aa8"),
        ),
        stage=(
            Shoes(GOLD, "strap", WINE, heel=40),
            Skirt(CREAM, 560, 170, waist=470, layers=2, trim=GOLD, band=WINE),
            Top(CREAM, 0.3, neck="square", shape="puff", hem=480, sleeves=WINE),
            Gloves(CREAM, 0.9),
            Necklace(GOLD, 96, "drop"),
        ),
    ),
    (Pin("#ff5f8c", "bow"),),
    id=41,
    accent="#e0627c",
)
HABITS = Habits(
    standing=KICK.but(left=WAVE, right=SWAY),
    glad=Gesture(DANCE.mirrored().but(left=CALL, right=SWAY), "happy"),
    sad=Gesture(MEEK.but(left=CHEEK, right=CHEEK), "worried"),
    playing="sing",
    mood="happy",
)
