"""Poses of one arm, which fit both sides. Elbows stay low unless the hand is above the head."""
from dataclasses import replace

from figure.pose import Arm
from props import Mic

HANG = Arm(upper=(0.15, 1, -0.1), fore=(0.08, 1, 0.24), palm=(-1, 0, -0.5))
LIMP = Arm(upper=(0.1, 1, 0.22), fore=(0.02, 1, 0.3), palm=(-0.5, 0, -1))
SWAY = Arm(upper=(0.26, 1, -0.12), fore=(0.5, 1, 0.15), along=(1, 0.8, 0.2), palm=(-0.4, 1, -0.3))
CLENCH = Arm(upper=(0.26, 1, -0.15), fore=(0.3, 1, 0.1), hand="fist", palm=(-0.4, 0, -1))
HIP = Arm(on=(66, 588), elbow=(1, 0, -0.7), hand="flat", palm=(-0.7, 0, -0.9), along=(-0.9, 0.3, 0.7))
FIST_ON_HIP = Arm(on=(96, 600), elbow=(1, 0, -0.6), hand="fist", palm=(-0.3, 0, -1), along=(-0.6, 0.8, 0.1), layer="front")
POCKET = Arm(on=(56, 790), elbow=(0.8, 0, -1), hand="pocket", palm=(0, 0, -1), along=(-0.3, 1, 0.1))
BEHIND = Arm(upper=(0.1, 1, -0.42), fore=(-0.5, 0.75, -0.3), hand="fist", layer="behind")

WAVE = Arm(upper=(0.36, 0.9, 0.3), fore=(0.45, -1, 0.3), hand="open", palm=(0, 0, 1), along=(0.3, -1, 0), layer="over")
HAIL = Arm(upper=(0.75, -0.6, 0.15), fore=(0.3, -1, 0.1), hand="open", palm=(0, 0, 1), along=(0.45, -1, 0), layer="over")
HAND_UP = Arm(upper=(0.75, -0.8, 0.15), fore=(0.28, -1, 0), hand="flat", palm=(0, 0, 1), layer="over")
UP = replace(HAND_UP, hand="fist", palm=(-0.4, 0, 1))
POINT_UP = replace(UP, hand="point")
FLUNG = Arm(upper=(0.75, 0.6, 0.25), fore=(0.8, -0.7, 0.4), hand="open", palm=(0, -0.3, 1))
PEACE = replace(WAVE, upper=(0.26, 0.85, 0.5), fore=(0.25, -1, 0.2), hand="peace", along=(0.12, -1, 0))
HORNS = replace(WAVE, hand="rock")
FINGER = replace(PEACE, hand="point", palm=(-0.5, 0, 1))
PUMP = Arm(upper=(0.28, 1, 0.25), fore=(0.05, -1, 0.6), hand="fist", palm=(-0.7, 0, -0.7), along=(-0.1, -1, 0.2))
THUMB = Arm(upper=(0.3, 1, 0.2), fore=(0.1, -0.55, 1), hand="thumb", along=(-0.75, -0.1, 0.65), tool=(0.25, -1, 0))
OFFER = Arm(upper=(0.16, 1, 0), fore=(0.9, -0.1, 0.6), hand="open", palm=(0, -1, 0.75), along=(1, -0.1, 0.3))
SHRUG = replace(OFFER, fore=(0.6, -0.6, 0.6), hand="relaxed")
POINT = Arm(upper=(0.5, 0.75, 0.45), fore=(0.8, -0.6, 0.5), hand="point", palm=(0, 0.6, -1))
REACH = Arm(upper=(0.4, 0.45, 0.9), fore=(0.4, -0.15, 1), hand="open", palm=(0, -0.2, 1), along=(0.45, -0.8, 0.4), layer="over")

CHEST = Arm(on=(6, 150), elbow=(0.5, 1, 0.1), palm=(0, 0, -1), along=(-1, -0.75, 0), hand="flat")
BELLY = Arm(on=(46, 500), elbow=(0.6, 0.6, -0.6), palm=(-0.4, 0, -1), along=(-0.8, 0.4, 0.4))
CLASP = Arm((34, 150, 190), elbow=(0.4, 1, 0), hand="flat", palm=(-1, 0, -0.3), along=(-0.3, -1, 0.3), grasps=True)
FOLD_UNDER = Arm((-70, 340, 140), elbow=(0.45, 1, 0.2), hand="fist", palm=(0, 0, -1), along=(-1, -0.2, -0.5))
FOLD_OVER = Arm((-60, 300, 165), elbow=(0.45, 1, 0.3), hand="flat", palm=(0.2, 0, -1), along=(-1, -0.3, -0.25))
OWN_ELBOW = Arm(on=(-52, 400), elbow=(0.5, 1, 0), hand="hold", palm=(0, 0, -1), along=(-1, -0.15, 0))
WATCH = Arm(upper=(0.3, 1, 0.4), fore=(-1, -0.42, 0.6), hand="fist", palm=(0, 0.4, -1))


def atHead(place, along, palm, hand="flat", elbow=(0.3, 1, 0.3), **more):
    """An arm whose hand touches the head: the middle of the hand is at `place`."""
    return Arm(place, "head", elbow, hand, palm, along, **{"layer": "over", "grasps": True, **more})


CHIN = atHead((24, 228, 70), (-0.35, -1, 0), (-0.3, 0, -1), "fist")
CHEEK = atHead((96, 160, 104), (0.26, -1, -0.1), (-1, 0, -0.5))
HUSH = atHead((14, 222, 110), (-0.12, -1, 0), (-1, 0, -0.3), "point")
CALL = atHead((126, 128, 110), (0.12, -1, 0), (-1, 0, 0.8), "flat")
EAR = atHead((196, 56, -10), (0.05, -1, -0.1), (-0.5, 0, 1), "flat", (0.5, 1, 0.2))
WIPE = atHead((92, 92, 110), (-0.4, -1, 0), (0, 0, -1), "fist")
BROW = atHead((54, -40, 130), (-0.6, -0.8, 0), (0, 0, -1), "relaxed", (1, 1, 0.2))
SALUTE = atHead((150, -56, 110), (-1, -0.5, 0.1), (0, 1, 0.5), elbow=(1, 0.5, 0.2))
TEMPLE = atHead((160, 96, 80), (-0.3, -1, 0), (-0.5, 0, -1), "point")
NAPE = atHead((110, 40, -110), (-0.8, -0.6, -0.3), (0, 0, 1), elbow=(0.8, 0.6, 0.9), layer="behind")
MIC = atHead((66, 292, 140), (-0.9, 0.1, 0.45), (0, 0, -1), "grip", tool=(-0.3, -1, -0.1), holds=Mic())


def onProp(place, along, palm, hand="hold", elbow=(0.5, 1, -0.1), **more):
    """An arm whose hand touches the first prop of the pose: the middle of the hand is at `place`. Nothing is mirrored
    for the right arm.
    """
    return Arm(place, "prop", elbow, hand, palm, along, grasps=True, **more)


def holding(arm, thing, hand="grip", **more):
    return replace(arm, holds=thing, hand=hand, **more)


def carrying(x, y):
    """An arm that carries the first prop of the pose from below, at (x, y)."""
    return onProp((x, y, 20), (-1 if x > 0 else 1, -0.5, 0.1), (0, 0, -1), "flat")


def serving(x, y):
    """An arm that carries a tray, the first prop of the pose, on the fingers, with the thumb on its rim."""
    return onProp((x, y, 20), (-1 if x > 0 else 1, -0.15, 0.2), (0, -1, 0), "hold", (0.8, 1, -0.1), layer="under")


def resting(x, z=-170, hand="relaxed", **more):
    """An arm that lies on the first prop of the pose, which must be a table."""
    return onProp((x, -16, z), (-0.5 if x > 0 else 0.5, 0.15, 1), (0, 1, 0), hand, (1, 0.8, -0.3), **more)
