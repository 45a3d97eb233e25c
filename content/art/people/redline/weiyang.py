from figure.face import Face
from figure.figure import Person
from figure.hair import Cut
from people.habits import Gesture, Habits
from poses.arms import FIST_ON_HIP, HORNS, NAPE, POCKET, PUMP
from poses.stances import CROSSED, LUNGE, SLOUCH
from wear import Belt, Earrings, Gloves, Jacket, Necklace, Shoes, Top, Trousers, sign, stripes
from . import BLACK, RED

PERSON = Person(
    "雷未央",
    "man",
    Face(
        "warm",
        "firm",
        eyes="keen",
        eye="#5a8f3c",
        glint="#e0ff8a",
        nose="straight",
        mouth=1.15,
        brow=(8.5, 3, 46),
        browTilt=4,
        browDown=17,
        eyeGap=-4,
        blush=0.4,
        marks=(("scar",),),
        rest="cool",
    ),
    Cut("#d8423c", "messy", "short", "crop", "spiky"),
    dict(
        day=(
            Trousers("#7c2b3a", ripped=True, belt=BLACK),
            Shoes(BLACK, "boot", "#4a4458", "#ffb04f", shaft=0.12),
            Top("#f6f2f8", 0.28, hem=670, pattern=sign("thread", RED, 290)),
            Jacket("#2c2636", hem=590, zip="#cfc8dc", lining="#7c2b3a"),
            Belt(BLACK, 600, chain="#d5dbf2"),
        ),
        cardigan=(
            Trousers("#5a5470", "loose"),
            Shoes("#f4ead8", "loafer", "#8a6a5a", laces=False),
            Top("#fff8ea", hem=680),
            Jacket(
                "#e8c8a0", hem=740, collar="none", loose=22, ease=24, gap=(22, 20, 26), cuff="#d8423c", pattern=stripes("#d8423c", 170, 22)
            ),
        ),
        stage=(
            Trousers(BLACK, stripe=RED),
            Shoes(BLACK, "boot", RED, RED, shaft=0.22),
            Top("#4a2030", 0, neck="v", hem=650),
            Necklace("#d5dbf2", 210, "key"),
            Jacket(BLACK, hem=900, collar="fur", trim=RED, lining=RED, stripe=RED, gap=(30, 50, 66), flare=70),
            Gloves(BLACK, 0.92),
        ),
    ),
    (Earrings("#cfd6f2", "ring", 0.8, (1,)),),
    id=31,
    accent="#d62f3a",
)
HABITS = Habits(
    standing=SLOUCH.but(left=POCKET, right=FIST_ON_HIP),
    glad=Gesture(LUNGE.but(left=HORNS, right=PUMP), "fired"),
    sad=Gesture(CROSSED.mirrored().but(left=POCKET, right=NAPE), "shy"),
    playing="guitar",
    mood="fired",
)
