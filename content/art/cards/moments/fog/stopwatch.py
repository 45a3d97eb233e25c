"""洪星宜: her stopwatch says that the player was three milliseconds late. She claims not to be angry."""
from cards.card import ABOVE, CLOSE, Card, Shot, Spot
from cards.effects import near
from cards.spectacles import dancefloor, show
from draw.drawing import Light
from draw.svg import group, rect
from draw.theme import CYAN, PINK
from poses.arms import BEHIND, FINGER
from poses.playing import PLAYING
from poses.stances import LEAN_IN
from things import belongings, signs

POSE = LEAN_IN.but(head=(-8, 0, -12), left=FINGER, right=BEHIND)


def beats(marks):
    lines = "".join(rect(x, -200, 5, 2200, CYAN, opacity=0.35) for x in range(60, 1400, 170)) + rect(1100, -200, 9, 2200, PINK)
    return [group(lines, transform="rotate(8 640 900)")]


CARD = Card(
    232001,
    Shot(
        POSE,
        "normal",
        CLOSE(8, 540, scale=1.7),
        Spot("underpass", -14),
        Light("#6ff0ff", 30, PINK, strength=0.7, dark=0.26),
        beats,
        lambda marks: [near(belongings.stopwatch("0.003"), (230, 1560, 2.6, -14))],
        -14,
    ),
    show(
        PLAYING["pads"].but(head=(-8, -20, -8)),
        "fired",
        ABOVE(-10, scale=1.3, y=520),
        Spot("underpass"),
        dancefloor,
        (PINK, CYAN),
        (belongings.stopwatch("174"), signs.bolt(CYAN)),
    ),
)
