from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Habits
from wear import Badge, Bag, Hat, Shoes, Skirt, Socks, Tie, Top
from . import CHALK, GREEN, YELLOW

PERSON = Person(
    "蘇小樹",
    "child",
    Face(
        "tan",
        "small",
        cheek=3,
        eyes="round",
        eyeSize=0.98,
        eye="#8a5a2a",
        glint="#ffd090",
        nose="dot",
        mouth=0.9,
        corner=-2,
        brow=(6.5, 4, 36),
        browTilt=5,
        browDown=2,
        blush=1.3,
        rest="calm",
    ),
    Cut("#c8743a", "wisps", "short", "crop"),
    dict(
        day=(
            Socks("#ffffff", 0.84),
            Shoes("#e85a5a", accent="#ffffff"),
            Skirt("#2f5a8a", 230, 60, pleats=11, waist=430),
            Top("#ffffff", 0.3, neck="shirt", hem=460, loose=11),
            Tie("#e85a5a"),
            Hat(YELLOW, "bucket"),
            Bag("#e85a5a", "pack"),
        ),
        stage=(
            Socks(CHALK, 0.5, YELLOW),
            Shoes("#2a2a34", "strap"),
            Skirt(GREEN, 230, 90, pleats=11, waist=430, trim=YELLOW),
            Top(CHALK, 0.3, shape="puff", neck="shirt", hem=460),
            Tie(YELLOW, "bow"),
            Hat(YELLOW, "bucket"),
            Badge(YELLOW, (40, 190), 15, GREEN),
        ),
    ),
    scale=0.88,
    id=64,
    accent="#bd8700",
)
HABITS = Habits("crossed", "melodica")
