"""駱可: the last minute before midnight. She has one hand on the record and the other already in the air."""
from cards.card import LEAP, WAIST, Card, Shot, Spot
from cards.effects import crowd
from cards.spectacles import show, sunburst
from draw.drawing import Light
from draw.svg import beam, glow
from draw.theme import CYAN, PINK
from poses.arms import FLUNG, PEACE, POINT_UP, onProp
from poses.stances import FIRM, JUMP
from props import Decks
from things import signs

POSE = FIRM.but(
    chest=(-20, 6, 9),
    head=(4, -9, -10),
    left=POINT_UP,
    right=onProp((-330, -24, -220), (-0.1, 0.2, 1), (0, 1, 0), "flat"),
    props=(Decks(wide=1420),),
)

CARD = Card(
    114001,
    Shot(
        POSE,
        "joy",
        WAIST(8, 560, nod=9, scale=1.2, y=520),
        Spot("substation", 0, (120, -130)),
        Light("#ff5fc8", 38, CYAN, wide=0.12),
        lambda marks: [
            glow(*marks.head, 760, PINK, 0.6),
            beam(60, -40, (520, 1300), 14, 190, CYAN, 0.7),
            beam(1230, -40, (700, 1300), 14, 190, PINK, 0.7),
        ],
        lambda marks: [crowd(PINK, CYAN, 1)],
        -26,
    ),
    show(
        JUMP.but(left=PEACE, right=FLUNG),
        "wink",
        LEAP(-13),
        Spot("substation"),
        sunburst,
        (PINK, CYAN),
        (signs.record(PINK), signs.record(CYAN)),
        hasCrowd=True,
    ),
)
