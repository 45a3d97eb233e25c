"""鄭重: he had sworn never to read the water level again. He reads it slowly."""
from draw.drawing import Light
from draw.svg import beam, blurred, placed, trace
from draw.theme import CYAN
from figure.pose import Pose
from pictures.figures import posed
from places.venues import basement, gauge, pendant
from poses.arms import EAR
from things.pen import DARK, STEEL, block, rod, sheetOfPaper
from .picture import card, lens, setting, showing

REPORT = sheetOfPaper("水位報告", ("九十二階", "乾。", "以上。"), "#2f6ad0")
POSE = Pose(
    hips=(16, 0, -3),
    chest=(14, 4, 4),
    head=(14, 5, 5),
    left=showing(REPORT, 1.7, 8, (0, -185), (240, 400, 270)),
    right=EAR,
    look=(0.6, 0.5),
)


def microphone():
    grille = trace("".join(f"M-40,{y} h80" for y in range(-60, 50, 18)), DARK, 6)
    return rod("M0,80 V400", DARK, 18) + rod("M-74,0 Q-74,104 0,104 Q74,104 74,0", DARK, 10) + block(-56, -96, 112, 176, STEEL, 54) + grille


def draw():
    behind = [setting(basement, 5, (-60, 60)), placed(gauge(0, 0, 3, 14), 110, 1300, 1.25, 5), pendant(1080, 190, "#ffc46a", "#2f7a5a")]
    before = [beam(1080, 190, (760, 1500), 80, 420, "#ffd9a0", 0.3), blurred(placed(microphone(), 330, 1240, 1.8, 14), 4)]
    figure = posed("zhengzhong", POSE, "talk", camera=lens(5))
    return card(behind, figure, Light("#ffc46a", 44, CYAN, wide=0.34), before, (620, 450), 1.0)
