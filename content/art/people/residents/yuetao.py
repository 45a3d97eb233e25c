from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Bun
from people.habits import Gesture, Habits
from poses.arms import BEHIND, EAR, THUMB
from poses.stances import STOOP
from wear import Apron, Bands, Earrings, Jacket, Shoes, Top, Trousers, sign

PERSON = Person(
    "邱月桃",
    "elder",
    Face(
        "warm",
        "round",
        cheek=2,
        eyes="hooded",
        eye="#3a2a3a",
        eyeGap=-6,
        eyeDown=4,
        nose="round",
        corner=2,
        brow=(5.5, 9, 30),
        browTilt=-3,
        browDown=8,
        browColour="#b0a4b8",
        blush=1.2,
        lash="#4a3a44",
        rest="rest",
        age=0.8,
    ),
    Cut("#f0ecf4", shine="#ffffff", crop="pulled", tails=(Bun(180, 20, 70, tie="#3f9a6a"),)),
    dict(
        day=(
            Trousers("#3a3346", cut="straight", waist=480),
            Shoes("#4a3a52", "loafer"),
            Top("#e8e0f0", neck="high", hem=600, loose=10),
            Apron("#2c2740", 940, top=170, wide=52, strap="#2c2740"),
            Bands("#3f9a6a", 0.96, 12, (1,)),
        ),
        stage=(
            Trousers("#2c2740", cut="wide", waist=480),
            Shoes("#7556c8", "loafer"),
            Jacket(
                "#7556c8", gap=(), buttons="#f0ecf4", collar="stand", hem=760, shape="bell", pattern=sign("triplet", "#f0ecf4", 190, 0.6, 46)
            ),
        ),
    ),
    (Earrings("#3f9a6a", "drop"),),
    0.98,
    911,
    "#7556c8",
)
HABITS = Habits(
    standing=STOOP.but(left=BEHIND, right=BEHIND),
    glad=Gesture(STOOP.mirrored().but(left=BEHIND, right=THUMB), "proud"),
    sad=Gesture(STOOP.but(left=EAR, right=BEHIND), "sigh"),
    playing="point",
    mood="rest",
)
