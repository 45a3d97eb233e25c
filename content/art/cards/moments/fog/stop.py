"""沈霧: her voice announces the tram's stops. Tonight she gets off at a place that has no name yet."""
from cards.card import BELOW, WAIST, Card, Shot, Spot
from cards.moments.tram import inside, seatAhead
from cards.spectacles import moon, show
from draw.drawing import Light
from draw.theme import CYAN, VIOLET
from poses.arms import FOLD_OVER, FOLD_UNDER, REACH
from poses.playing import PLAYING
from poses.stances import MEEK
from props import Notebook
from things import belongings, signs

POSE = MEEK.but(
    chest=(16, 7, -7), head=(-16, 10, -16), left=FOLD_UNDER, right=FOLD_OVER, look=(-0.7, 0.4), props=(Notebook(at=(6, 250, 120)),)
)

CARD = Card(
    213001,
    Shot(
        POSE, "calm", WAIST(-5, 520, scale=1.45, y=600), Spot("corner", 24), Light("#7fb8ff", 176, "#ffc98a", wide=0.16), inside, seatAhead
    ),
    show(
        PLAYING["sing"].but(right=REACH),
        "belt",
        BELOW(8),
        Spot("underpass"),
        moon,
        ("#8ab8ff", VIOLET),
        (signs.umbrella(CYAN), belongings.page()),
        60,
    ),
)
