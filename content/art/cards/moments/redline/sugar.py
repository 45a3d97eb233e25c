"""雷未央: he secretly writes the verses on the café's sugar bags. The player catches him at it, and he denies it."""
from dataclasses import replace

from cards.card import ACROSS, BELOW, Card, Shot, Spot
from cards.effects import yourShoulder
from cards.spectacles import show, thread
from draw.drawing import Light
from draw.theme import GOLD, RED
from places.furniture import WARM
from poses.arms import resting
from poses.playing import PLAYING
from poses.stances import LEAN_IN
from props import Desk, Held
from things import belongings, signs

VERSES = tuple(
    (belongings.sugarBag(*lines), x, z, 1.0, turn)
    for lines, x, z, turn in ((("雷聲之後", "是雨"), -300, 130, -14), (("小聲一點",), 20, 10, 8), (("未央",), -70, 210, 20), ((), 330, 190, -30))
)
TABLE = Desk("#c8885c", ((belongings.coffee(), -470, -60, 0.8, 0),), VERSES, 500)
WRITING = resting(-150, -60, "pinch", holds=Held(belongings.pencil(), 1.7, -48, (-50, -50)))
POSE = LEAN_IN.but(
    chest=(-6, 24, -6),
    head=(-14, -6, -8),
    left=replace(resting(150, 20, "flat"), along=(-1, 0, 0.5), palm=(0, 0.4, -1)),
    right=WRITING,
    props=(TABLE,),
)

CARD = Card(
    313001,
    Shot(
        POSE,
        "shy",
        ACROSS(-6, 540, nod=22, scale=1.3),
        Spot("cafe", 6, (0, -60)),
        Light(WARM, 60, "#ff8ad6", wide=0.18),
        before=lambda marks: [yourShoulder(1, WARM)],
    ),
    show(
        PLAYING["guitar"].but(head=(10, 6, 10)),
        "fired",
        BELOW(-12, 520),
        Spot("corner", 14),
        thread,
        (RED, GOLD),
        (signs.bolt(), belongings.sugarBag()),
        hasCrowd=True,
    ),
)
