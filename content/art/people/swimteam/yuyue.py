from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Tail
from people.habits import Gesture, Habits
from poses.arms import BEHIND, CLASP, FINGER, WAVE
from poses.stances import KICK, LEAN_IN, SLUMP
from wear import Apron, Bands, Hat, Shoes, Skirt, Tie, Top, Trousers, sign, stripes
from . import CORAL, SAND, SEA

PERSON = Person(
    "余悅",
    "woman",
    Face(
        "tan",
        "soft",
        cheek=4,
        eyes="open",
        eyeSize=1.22,
        eye="#2a8fb0",
        glint="#b0f4ff",
        nose="round",
        mouth=1.2,
        corner=4,
        brow=(6, 9, 36),
        browTilt=-3,
        blush=1.3,
        marks=(("freckles",),),
    ),
    Cut("#ff8a70", "messy", "short", "crop", "tousled", tails=(Tail(176, 52, 300, 44, 5, out=70, wave=34, tie="#3fe0d0"),)),
    dict(
        day=(
            Shoes("#ffd04a", "boot", "#e0a020", shaft=0.34, laces=False),
            Trousers("#2a7f9a", length=0.42, cut="loose", waist=440),
            Top("#fff4e4", 0.3, hem=520, loose=12, pattern=stripes("#e0604a", 52, 12)),
            Apron("#2a7f9a", 600, pocket="#3f9ab4"),
            Bands("#e0604a", 0.95, 15),
        ),
        sailor=(
            Trousers("#2b4a8a", "wide", 0.76, cuff="#ffffff"),
            Shoes("#ffd04a", "boot", "#e0a020", shaft=0.2, laces=False),
            Top("#ffffff", 0.7, neck="shirt", hem=540, loose=13, cuff="#2b4a8a", trim="#2b4a8a"),
            Tie("#e0604a", "bow"),
            Hat("#ffffff", "beret", "#2b4a8a"),
        ),
        stage=(
            Shoes(SAND, "strap", CORAL, heel=20),
            Skirt(CORAL, 580, 160, layers=2, waist=470, trim=SAND),
            Top(SEA, 0.24, shape="puff", hem=490, pattern=sign("wave", SAND, 270, 0.8)),
            Bands(SAND, 0.9, 40),
            Tie(SAND, "scarf", 280),
        ),
    ),
    scale=0.97,
    id=54,
    accent="#e0604a",
)
HABITS = Habits(
    standing=LEAN_IN.mirrored().but(left=BEHIND, right=FINGER),
    glad=Gesture(KICK.but(left=WAVE, right=WAVE), "happy"),
    sad=Gesture(SLUMP.but(left=CLASP, right=CLASP), "worried"),
    playing="bongos",
    mood="happy",
)
