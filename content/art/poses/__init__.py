"""The poses that everybody can take, by name. A pose consists of a stance and two arms. figure/pose.py explains the
numbers.
"""
from figure.pose import Arm
from .arms import (
    BEHIND,
    CHEST,
    CHIN,
    FLUNG,
    FOLD_OVER,
    FOLD_UNDER,
    HAIL,
    HANG,
    HIP,
    LIMP,
    OFFER,
    OWN_ELBOW,
    PEACE,
    POCKET,
    POINT,
    PUMP,
    SWAY,
    UP,
    WATCH,
    WAVE,
)
from .playing import PLAYING
from .stances import CROSSED, EASY, FIRM, JUMP, KICK, LEAN_BACK, MEEK, SLOUCH, SLUMP, STEP, STOOP, WALK

POSES = {
    "rest": EASY.but(left=HANG, right=HANG),
    "hip": EASY.but(left=SWAY, right=HIP),
    "wave": STEP.mirrored().but(left=WAVE, right=HANG),
    "peace": KICK.but(left=PEACE, right=SWAY),
    "crossed": STEP.but(left=FOLD_OVER, right=FOLD_UNDER),
    "pocket": SLOUCH.but(left=POCKET, right=POCKET),
    "think": CROSSED.but(left=CHIN, right=OWN_ELBOW),
    "behind": FIRM.but(left=BEHIND, right=BEHIND),
    "shy": MEEK.but(left=HANG, right=OWN_ELBOW),
    "point": FIRM.but(left=POINT, right=HIP),
    "laugh": LEAN_BACK.but(left=CHEST, right=HIP),
    "watch": EASY.but(head=(-12, 13, -5), left=HANG, right=WATCH),
    "offer": STEP.mirrored().but(left=OFFER, right=BEHIND),
    "cheer": KICK.but(left=UP, right=PUMP),
    "hooray": KICK.but(left=HAIL, right=HAIL),
    "slump": SLUMP.but(left=LIMP, right=LIMP),
    "bow": STOOP.but(chest=(-20, 32, -4), hips=(-18, 12, 3), head=(0, 16, 6), left=BEHIND, right=CHEST),
    "walk": WALK.but(left=Arm(upper=(0.15, 1, 0.3), fore=(0.2, 0.7, 1)), right=Arm(upper=(0.3, 1, -0.4), fore=(0.2, 1, 0))),
    "jump": JUMP.but(left=UP, right=FLUNG),
    **PLAYING,
}


def poseOf(pose):
    """`pose` is the name of a pose, or a Pose."""
    return POSES[pose] if isinstance(pose, str) else pose
