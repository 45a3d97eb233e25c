"""遲道: ten minutes early for an appointment that he does not have. All three watches agree."""
from dataclasses import replace

from draw.drawing import Light
from draw.svg import blurred, glow, placed, trace
from draw.theme import GOLD
from pictures.figures import posed
from places.venues import cafe
from poses import POSES
from poses.arms import POCKET
from things.belongings import clock
from things.pen import PAPER, block, caption
from .picture import card, lens, setting

POSE = replace(POSES["watch"], head=(-16, 12, -8), left=POCKET, look=(-0.2, 0.8))


def draw():
    behind = [setting(cafe, 6, (-420, 40)), glow(1010, 400, 460, GOLD, 0.6), placed(clock(10), 1020, 400, 2.3, 6)]
    doorSign = trace("M-110,-60 L0,-170 L110,-60", PAPER, 6) + block(-170, -70, 340, 140, PAPER, 18) + caption(0, 0, "準備中", 84, "#b8384c")
    figure = posed("chidao", POSE, "normal", camera=lens(6))
    return card(behind, figure, Light("#ffc46a", 30, "#b0a0ff", wide=0.32), [blurred(placed(doorSign, 1040, 1230, 1.1, -7), 2)], (520, 450))
