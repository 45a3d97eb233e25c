from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Cloud
from people.habits import Gesture, Habits
from poses.arms import CHEST, FLUNG, HIP, OWN_ELBOW, SHRUG, WIPE
from poses.stances import DANCE, EASY, LEAN_BACK
from wear import Bands, Earrings, Hat, Jacket, Necklace, Shoes, Skirt, Tie, Top, Trousers, both, fadeTo, stripes
from . import GOLD, WINE

PERSON = Person(
    "杜蘿",
    "curvy",
    Face(
        "brown",
        "round",
        cheek=3,
        eyes="bright",
        eyeSize=0.88,
        eye="#7a4a2a",
        glint="#ffc07a",
        nose="broad",
        mouth=1.25,
        lips=1.0,
        lip="#b8364a",
        corner=3,
        brow=(5.5, 12, 44),
        blush=0.8,
    ),
    Cut("#3a2430", "none", "none", "none", hairline=58, shine="#b07a9a", tails=(Cloud(),)),
    dict(
        day=(
            Shoes(GOLD, "heel", heel=36),
            Trousers("#3f5aa0", cut="wide", waist=470, belt=GOLD),
            Top("#f7b23c", 0.42, neck="v", shape="bell", hem=520, pattern=both(stripes("#e8743c", 70, 22), stripes("#fff0c8", 70, 6))),
            Bands("#ffd166", 0.96, 14),
        ),
        penName=(
            Trousers("#3a3048", "wide"),
            Shoes("#3a2028", "loafer"),
            Top("#fbf0dc", neck="shirt", hem=540),
            Tie(WINE),
            Jacket("#c8a070", hem=1050, gap=(16, 22, 36), belt="#8a6a44", lining=WINE, loose=14, flare=60),
            Hat("#3f5aa0", "beret"),
        ),
        stage=(
            Shoes(GOLD, "heel", heel=60),
            Skirt(WINE, 900, 60, waist=470, slant=-90, lining=GOLD, pattern=fadeTo("#d8485c", 0.3)),
            Top(WINE, 0.26, neck="wide", shape="puff", hem=490, trim=GOLD),
            Bands(GOLD, 0.95, 26),
            Necklace(GOLD, 100, "drop"),
        ),
    ),
    (Earrings("#ffd166", "ring", 1.5),),
    id=43,
    accent="#b0611c",
)
HABITS = Habits(
    standing=DANCE.but(left=HIP, right=SHRUG),
    glad=Gesture(LEAN_BACK.mirrored().but(left=CHEST, right=FLUNG), "happy"),
    sad=Gesture(EASY.but(left=WIPE, right=OWN_ELBOW), "sad"),
    playing="trombone",
    mood="blow",
)
