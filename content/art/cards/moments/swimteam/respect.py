"""紀藍: he cannot swim. He says that he respects the water, and tries it with one toe, from inside a swim ring."""
from cards.card import WAIST, WHOLE, Card, Shot, Spot
from cards.effects import near, rings
from cards.spectacles import meterRing, show
from draw.drawing import Layer, Light
from draw.paths import ellipse
from draw.svg import group, shape
from draw.theme import BLUE, WHITE
from figure.pose import Leg
from poses.arms import THUMB, carrying
from poses.playing import PLAYING
from poses.stances import MEEK
from props import Carried
from things import club, signs

TESTING = MEEK.but(
    chest=(-8, -10, -10),
    head=(16, 14, -6),
    legLeft=Leg(300, 260, 40, 60, 50),
    left=carrying(290, 0),
    right=carrying(-290, 0),
    look=(0.8, 0.9),
    props=(Carried(group(club.swimRing(), transform="scale(1,.46)"), (0, 560, 120), 4.2),),
)


def underFoot(marks):
    _, foot = marks.figure.bones.feet[-1]
    edge = ellipse(-26, 44, 62, 128).map(lambda across, along: marks.at(foot.at(across, 92, along)))
    return [shape(edge, "#12305c", opacity=0.5)]


CARD = Card(
    521001,
    Shot(
        TESTING,
        "worried",
        WHOLE(-5, 540, nod=11, scale=0.72, y=370, distance=4000),
        Spot("pool", -90, (-339, -292)),
        Light("#7ff5e8", -30, "#ff9a6a", wide=0.05),
        underFoot,
        lambda marks: [
            Layer(rings(*marks.at(marks.figure.bones.feet[1][1].at(0, 60, 160)), (50, 110, 180), WHITE, 6, 0.35)),
            near(signs.fish(), (130, 1600, 2, 30)),
        ],
    ),
    show(
        PLAYING["keys"].but(right=THUMB),
        "cool",
        WAIST(6, nod=13, scale=1.2, y=460),
        Spot("pool"),
        meterRing,
        (BLUE, "#ff9a6a"),
        (club.swimRing(), club.slippers()),
    ),
    "training",
)
