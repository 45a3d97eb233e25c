from dataclasses import replace

from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from figure.tails import Bun
from people.habits import Gesture, Habits
from poses.arms import BROW, HAIL, HIP, OFFER, SWAY
from poses.stances import DANCE, LEAN_BACK
from wear import Earrings, Glasses, Jacket, Necklace, Pin, Shoes, Skirt, Top, Trousers, fadeTo, stripes
from . import CORAL, SEA

PERSON = Person(
    "伊南",
    "woman",
    Face(
        "brown",
        "long",
        cheek=-3,
        eyes="ripe",
        eyeGap=-5,
        eye="#8a6a3a",
        glint="#ffe0a0",
        nose="long",
        mouth=1.05,
        lips=0.8,
        lip="#a04050",
        brow=(5, 13, 46),
        browTilt=2,
        blush=0.5,
        age=0.8,
    ),
    Cut("#cfd0dc", "curtain", "none", "none", hairline=58, tails=(Bun(180, 34, 70, tie="#3fe0d0"),)),
    dict(
        day=(
            Shoes("#12707c", "heel", heel=30),
            Trousers("#3a3048", cut="straight", waist=480),
            Top("#3a3048", 0, neck="v", hem=560),
            Necklace("#ffd166", 220, "disc", 5),
            Jacket(
                "#1f8a8a",
                0.8,
                hem=900,
                collar="none",
                shape="bell",
                gap=(20, 30, 46),
                lining="#17565e",
                pattern=stripes("#f4b06a", 120, 14),
                flare=40,
            ),
        ),
        ballroom=(
            Shoes("#ffd166", "heel", heel=40),
            Skirt("#d8304c", 800, 260, waist=480, layers=3, trim="#2c2640", slant=110),
            Top("#d8304c", 0.8, neck="wide", shape="bell", hem=500, cuff="#2c2640"),
            Necklace("#fff8f0", 110, "", 9),
            Pin("#ff5c6c", "flower", (-56, 56), 1.6),
        ),
        stage=(
            Shoes(CORAL, "heel", heel=46),
            Skirt(SEA, 860, 150, waist=480, pattern=fadeTo("#3fe0d0", 0.3), slant=90, lining=CORAL),
            Top(SEA, 1, neck="v", shape="bell", hem=500, sleeves=CORAL),
            Necklace("#ffd166", 220, "disc", 5),
        ),
    ),
    (Glasses("#7c2440", "#ffd0e0", "cat", size=0.88), Earrings("#ffd166", "drop")),
    1.02,
    53,
    "#1f7568",
)
HABITS = Habits(
    standing=DANCE.mirrored().but(left=replace(OFFER, fore=(0.8, -0.16, 0.85)), right=HIP),
    glad=Gesture(DANCE.but(left=HAIL, right=HIP), "wink"),
    sad=Gesture(LEAN_BACK.but(left=BROW, right=SWAY), "sigh"),
    playing="sing",
    mood="wink",
)
