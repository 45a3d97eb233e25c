"""遲道: he looks at his watch. He is ten minutes early, for an appointment that he does not have."""
from cards.card import ACROSS, WAIST, Card, Shot, Spot
from cards.effects import steam
from cards.spectacles import show, stave
from draw.drawing import Light
from draw.svg import blurred, glow, placed
from draw.theme import GOLD, GREEN
from places.furniture import WARM
from poses.arms import FINGER, WATCH, resting
from poses.playing import PLAYING
from poses.stances import EASY
from props import Desk
from things import belongings

TABLE = Desk("#c8885c", ((belongings.coffee(), -260, 0, 0.8, 0), (belongings.coffee(), 340, -20, 0.9, 0)), high=600)
POSE = EASY.but(head=(-14, 12, -8), left=resting(130), right=WATCH, look=(-0.1, 0.9), props=(TABLE,))

CARD = Card(
    441001,
    Shot(
        POSE,
        "calm",
        ACROSS(6, 480, nod=14),
        Spot("cafe", 14, (-60, -60)),
        Light(WARM, 30, "#b0a0ff", wide=0.2),
        lambda marks: [glow(1040, 330, 460, GOLD, 0.6), blurred(placed(belongings.clock(10), 1040, 330, 2, 6), 2)],
        lambda marks: [steam(*marks.prop(340, -130, -20))],
    ),
    show(
        PLAYING["keys"].but(left=FINGER),
        "rest",
        WAIST(-5, nod=13, scale=1.16, y=460),
        Spot("roof"),
        stave,
        (GOLD, GREEN),
        (belongings.clock(10), belongings.stopwatch("-10")),
    ),
)
