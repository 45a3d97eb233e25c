from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Tail
from people.habits import Gesture, Habits
from poses.arms import BEHIND, BROW, CALL, HIP, OFFER
from poses.stances import EASY, LEAN_IN, SLOUCH
from wear import Apron, Badge, Bands, Pin, Shoes, Skirt, Tie, Top, Trousers, stripes

PERSON = Person(
    "何晚",
    "woman",
    Face(
        "warm",
        "heart",
        cheek=2,
        eyes="sleepy",
        eyeSize=1.04,
        eye="#3a7a6a",
        glint="#b8f0dc",
        mouth=1.05,
        corner=1,
        nose="hook",
        brow=(6, 6, 42),
        browTilt=-3,
        blush=1.1,
        marks=(("mole", -96, 60),),
    ),
    Cut("#b0764a", "wisps", "short", "none", "fluffy", tails=(Tail(172, 48, 420, 46, 5, out=80, tie="#2f9a92"),)),
    dict(
        day=(
            Trousers("#5a5068", cut="straight", length=0.9, waist=470),
            Shoes("#f4ece0", accent="#2f9a92"),
            Top("#fbf3e6", 0.42, neck="round", hem=560, loose=13, pattern=stripes("#c9622a", 60, 9)),
            Apron("#2f9a92", 860, pocket="#54b8ae"),
            Bands("#c9622a", 0.95, 14),
        ),
        stage=(
            Skirt("#2f9a92", 620, 140, waist=470, trim="#fbf3e6"),
            Shoes("#c9622a", "strap", heel=20),
            Top("#fbf3e6", 0.3, neck="shirt", shape="puff", hem=490),
            Tie("#c9622a", "bow"),
            Badge("#ffd166", (44, 180), 19, "#2f9a92"),
        ),
    ),
    (Pin("#ffcf4a", "pencil", (72, 66)),),
    0.98,
    811,
    "#c9622a",
)
HABITS = Habits(
    standing=EASY.mirrored().but(left=OFFER, right=HIP),
    glad=Gesture(LEAN_IN.but(left=CALL, right=BEHIND), "joy"),
    sad=Gesture(SLOUCH.but(left=BROW, right=HIP), "sigh"),
    playing="sing",
    mood="joy",
)
