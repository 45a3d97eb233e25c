"""顧遙: ten minutes, he said, three hours ago. When he leaves, one screw will be loose."""
from draw.drawing import Light
from draw.svg import beam
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import pendant, underpass
from props import Decks
from things.belongings import screwdriver
from things.goods import screw
from .picture import card, lens, scattered, setting, showing, veil

POSE = Pose(
    hips=(0, 6, 3),
    chest=(10, 12, 6),
    head=(16, 4, 9),
    left=showing(screwdriver(), 1.9, 52, (50, -50), (250, 120, 240)),
    right=Arm((-300, -36, -170), "prop", elbow=(1, -0.1, -0.3), hand="keys", palm=(0, 1, 0), along=(0.1, 0.1, 1)),
    look=(0.8, 0),
    props=(Decks("#23305c", "#8a7bff", "#6ff0ff", high=560),),
)


def draw():
    behind = [setting(underpass, -5), veil("#0a0c2c", 0.3), pendant(190, 230)]
    parts = scattered(screw(), ((560, 1290, 0.42, 50), (990, 1250, 0.36, -110)))
    figure = posed("guyao", POSE, "calm", camera=lens(-5, 15))
    return card(
        behind,
        figure,
        Light("#ffc46a", 140, "#6ff0ff", wide=0.22),
        [beam(190, 230, (620, 1600), 80, 460, "#ffd9a0", 0.3), parts],
        (600, 450),
        0.94,
    )
