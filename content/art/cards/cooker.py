"""江茉: her new transmitter cooks rice. Or her new rice cooker transmits."""
from draw.drawing import Layer, Light
from draw.svg import blurred, glow, placed, trace
from draw.theme import CYAN, GOLD, PINK, WHITE
from figure.pose import Pose
from pictures.figures import posed
from places.venues import basement
from props import Carried
from things.belongings import musicNote, riceCooker
from .picture import card, carrying, lens, rings, scattered, setting

POSE = Pose(
    hips=(14, 0, 5),
    chest=(8, -4, -7),
    head=(-10, 2, -11),
    shift=(-26, 0),
    left=carrying(270, 120),
    right=carrying(-250, 150),
    props=(Carried(riceCooker(), (70, 400, 230), 2.3, 12),),
)


def draw():
    behind = [setting(basement, -7), glow(900, 820, 800, GOLD, 0.6), rings(860, 800, range(200, 900, 120), GOLD, 12)]
    steam = trace("M930,1010 q90,-70 30,-160 q-50,-90 50,-170 M420,1030 q-110,-60 -90,-160", WHITE, 54, opacity=0.4)
    notes = scattered(musicNote(), ((1090, 620, 0.9, 14), (170, 760, 0.7, -18))) + placed(musicNote(PINK), 1130, 930, 0.6, 24)
    figure = posed("amo", POSE, "joy", camera=lens(-7))
    return card(behind, figure, Light("#ffc86a", 10, CYAN, wide=0.26), [blurred(steam, 24), Layer(notes)], (590, 450), 1.08)
