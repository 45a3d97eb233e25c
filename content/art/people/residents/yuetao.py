from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Bun
from people.habits import Habits
from wear import Apron, Bands, Earrings, Jacket, Shoes, Top, Trousers, sign

PERSON = Person(
    "邱月桃",
    "girl",
    Face(
        "warm",
        "broad",
        cheek=-2,
        chin=-10,
        eyes="narrow",
        eyeSize=0.86,
        eye="#3a2a3a",
        glint="#a890a8",
        nose="round",
        mouth=1.0,
        corner=1,
        brow=(5, 7, 40),
        browTilt=-3,
        browDown=2,
        blush=0.7,
        marks=(("lines",),),
        lash="#4a3a44",
        rest="rest",
    ),
    Cut("#f0ecf4", "back", "none", "none", hairline=66, temples=2, shine="#ffffff", tails=(Bun(180, 36, 62, tie="#3f9a6a"),)),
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
                "#7556c8", gap=(), buttons="#f0ecf4", collar="stand", hem=760, shape="bell", pattern=sign("triplet", "#f0ecf4", 260, 0.7)
            ),
        ),
    ),
    (Earrings("#3f9a6a", "drop"),),
    0.90,
    911,
    "#7556c8",
)
HABITS = Habits("behind", "point", "rest")
