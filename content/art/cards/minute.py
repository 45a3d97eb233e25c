"""雍家豪: every night he holds the last tram one minute, for somebody who has never come."""
from draw.drawing import Light
from draw.svg import beam, blurred, glow, placed, trace
from draw.theme import GOLD, GROUND
from figure.pose import Pose
from pictures.figures import posed
from places.venues import neon, stairs
from poses.arms import HIP
from things.belongings import stopwatch, tram
from .picture import bokeh, card, lens, setting, showing

POSE = Pose(
    hips=(-14, 0, 3),
    chest=(-10, -2, -4),
    head=(-22, -2, -6),
    left=HIP,
    right=showing(stopwatch("+1:00"), 1.3, -8, (0, -130), (190, 330, 260)),
    look=(-0.9, 0),
)


def draw():
    behind = [setting(stairs, -5, (-420, 0)), blurred(placed(tram(), 1010, 830, 6.4, -5), 4), glow(1010, 720, 640, "#ffd58a", 0.55)]
    behind.append(trace("M170,420 L260,1500", GROUND, 16) + placed(neon(0, 0, "水壩站", GOLD, 60), 180, 380, turn=-5))
    before = [beam(1260, 1080, (-100, 1600), 50, 360, "#fff0b8", 0.42), bokeh(14, ("#ffd58a", "#ff9bd2"), 62, (12, 46))]
    figure = posed("jiahao", POSE, "normal", camera=lens(-5, 3))
    return card(behind, figure, Light("#ffd58a", 10, "#8a9bff", "#241a6a", 1.2, 0.42, 0.34), before, (660, 450), 0.98)
