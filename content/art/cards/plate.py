"""老夏: every evening he lays a fourth place. His brother lives in sight, on the dry shore; they fell out over salt."""
from draw.drawing import Light
from draw.svg import beam, blurred, glow, placed, rect, shape
from draw.theme import WHITE
from figure.pose import Arm, Pose
from pictures.figures import posed
from places.venues import tinRoof
from poses.arms import HIP
from props import Held
from things.belongings import gull, placeSetting
from .picture import card, lens, setting

SERVING = Arm(
    (370, 540, 170),
    elbow=(0.3, 1, -0.3),
    hand="open",
    palm=(0, -1, 0.1),
    along=(0.9, -0.1, 0.2),
    holds=Held(placeSetting(), 2, -4, (10, -50)),
)
POSE = Pose(hips=(14, 0, 3), chest=(10, -2, -4), head=(22, -3, -4), left=SERVING, right=HIP, look=(0.9, 0))


def draw():
    farHouse = (
        glow(1150, 770, 110, WHITE, 0.9) + shape("M1108,830 V760 l42,-34 l42,34 V830Z", "#6a2f74") + rect(1136, 764, 28, 30, "#fff6c8", 4)
    )
    shore = shape("M860,900 Q1100,790 1300,810 V900Z", "#8a3c84")
    behind = [setting(tinRoof, -4, (-250, -60)), placed(shore + farHouse, 0, 76)]
    before = [blurred(placed(gull(), 1090, 1600, 3.1, -4), 4), beam(700, 800, (-100, 1700), 100, 600, "#ffd9a0", 0.2)]
    figure = posed("laoxia", POSE, "calm", camera=lens(-4, 3))
    return card(behind, figure, Light("#ffb45a", 8, "#ff8ad6", "#4a1f7a", 1.2, 0.4, 0.36), before, (430, 450), 0.98)
