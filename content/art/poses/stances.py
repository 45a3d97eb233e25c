"""Stances: how a body stands, without its arms. The weight is on the right leg, which is at the viewer's left.
`mirrored()` changes the sides.
"""
from figure.pose import Leg, Pose

EASY = Pose(
    (12, 0, 7), (-8, -2, -5), (12, 0, 7), (-44, 0), legLeft=Leg(150, -50, 30, toe=30, knee=(-0.4, 0, 1), free=True), legRight=Leg(36, 0, 10)
)
STEP = Pose((-18, -2, 6), (-14, -4, -4), (8, -2, -6), (-40, -20), legLeft=Leg(190, 150, 38, toe=-14, free=True), legRight=Leg(44, 0, 16))
CROSSED = Pose(
    (-12, 0, 7), (-20, 0, -3), (6, 3, -7), (-30, 0), legLeft=Leg(-96, 100, -6, toe=42, knee=(0.1, 0, 1), free=True), legRight=Leg(6, 0, 14)
)
FIRM = Pose((14, -3, 3), (16, -6, -3), (-8, -3, 3), (-26, 0), 22, legLeft=Leg(176, 40, 30, knee=(0.3, 0, 1)), legRight=Leg(132, -20, 22))
SLOUCH = Pose(
    (22, -7, 6),
    (18, 7, -5),
    (-8, 5, -7),
    (-36, 40),
    legLeft=Leg(150, 100, 34, knee=(0.3, 0, 1), free=True),
    legRight=Leg(50, -20, 4),
    down=20,
)
MEEK = Pose(
    (-12, 2, 4), (-14, 5, -3), (10, 6, 9), (-22, 0), 18, legLeft=Leg(116, -50, -18, toe=22, knee=(-0.3, 0, 1)), legRight=Leg(50, 0, -6)
)
STOOP = Pose((16, 6, 2), (18, 13, -2), (-6, -4, 4), (-10, -30), 30, legLeft=Leg(96, 40, 24), legRight=Leg(70, -10, 14))
LEAN_IN = Pose(
    (-20, 10, 8), (-12, 15, 10), (8, -2, 12), (-56, -50), legLeft=Leg(60, 110, 12, toe=-12, free=True), legRight=Leg(50, -20, 12)
)
LEAN_BACK = Pose((-14, -7, 4), (-16, -12, -7), (8, -12, -9), (-16, 40), 24, legLeft=Leg(160, 70, 30), legRight=Leg(90, -30, 18))
KICK = Pose((-14, 2, 9), (6, -3, -8), (-8, -3, -10), (-30, 0), legLeft=Leg(270, -250, 0, 360, 70, (-0.25, 0.2, 1)), legRight=Leg(10, 0, 6))
LUNGE = Pose((-20, 0, 8), (-8, 2, -10), (14, 0, 8), (-110, 0), 70, legLeft=Leg(340, -20, 34, toe=18), legRight=Leg(150, 90, 24))
DANCE = Pose(
    (22, 0, 14), (-12, -4, -12), (-12, -4, 10), (-90, 0), 36, legLeft=Leg(190, 40, 34, toe=40, knee=(-0.3, 0, 1)), legRight=Leg(40, 0, 14)
)
MARCH = Pose((-28, -2, 4), (-16, -5, -3), (6, -4, -4), (-20, 0), legLeft=Leg(60, 210, 0, 330, 34, (0, -0.4, 1)), legRight=Leg(40, -10, 10))
WALK = Pose((38, 2, 2), (18, 3, -2), (8, 0, 3), legLeft=Leg(-40, -250, -30, toe=44, free=True), legRight=Leg(-70, 190, -30))
RUN = Pose(
    (52, 10, 0),
    (36, 14, 4),
    (16, -6, 2),
    down=10,
    legLeft=Leg(400, 260, 56, 300, 10, (0.8, -0.6, 0.5)),
    legRight=Leg(430, -300, -56, 200, 70, (-0.4, 1, 0.3)),
)
JUMP = Pose(
    (-24, 0, -6),
    (-6, -6, 7),
    (8, -6, 9),
    down=-200,
    legLeft=Leg(470, -240, -30, 760, 70, (-0.5, 0.8, 0.6)),
    legRight=Leg(-90, -20, 30, 470, 56, (0, -0.2, 1)),
)
SLUMP = Pose(
    (-14, 2, 2),
    (-18, 20, -4),
    (-10, 17, -9),
    (0, -20),
    50,
    legLeft=Leg(96, 10, -10, knee=(-0.2, 0, 1)),
    legRight=Leg(84, 0, -12, knee=(-0.2, 0, 1)),
)
SIT = Pose(
    (-26, -5, 0),
    (-18, 5, 4),
    (-2, 2, -5),
    (0, -120),
    560,
    legLeft=Leg(-110, 400, -20, knee=(-0.3, -0.5, 1)),
    legRight=Leg(300, 300, 30, knee=(0.2, -0.5, 1)),
)
KNEEL = Pose(
    (30, 8, 0),
    (24, 14, 4),
    (4, 4, 8),
    (0, 0),
    640,
    legLeft=Leg(330, 300, 30, knee=(0, -0.6, 1)),
    legRight=Leg(230, -380, -30, 20, 80, (0, 1, 1)),
)
