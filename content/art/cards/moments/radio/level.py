"""鄭重: he had sworn never again to read the water level on the radio. Now he reads it, slowly."""
from cards.card import BELOW, CLOSE, Card, Shot, Spot
from cards.effects import near
from cards.spectacles import meterRing, show
from draw.drawing import Light
from draw.svg import beam, blurred, placed
from draw.theme import CYAN, GOLD, PINK
from places.furniture import WARM
from poses.arms import FLUNG, HANG, TEMPLE
from poses.playing import PLAYING
from poses.stances import STOOP
from things import belongings, signs

CARD = Card(
    143001,
    Shot(
        STOOP.but(head=(18, 2, 3), left=HANG, right=TEMPLE, look=(0.6, 0.3)),
        "talk",
        CLOSE(5, 560, scale=1.85),
        Spot("basement", -4, (-20, -120)),
        Light(WARM, 44, CYAN, wide=0.24),
        lambda marks: [beam(1180, -40, (600, 1500), 80, 520, "#ffd9a0", 0.5)],
        lambda marks: [blurred(placed(belongings.microphone(), 1060, 1060, 2.7, -16), 2), near(belongings.page(), (330, 1740, 3.6, -14))],
    ),
    show(
        PLAYING["stand"].but(right=FLUNG),
        "belt",
        BELOW(-8, 700),
        Spot("basement", 14),
        meterRing,
        (CYAN, PINK),
        (signs.fish(GOLD), signs.paperBoat()),
    ),
)
