"""The motions of all models. A curve maps times in seconds to numbers, which are added to a value at these times."""
from dataclasses import dataclass

from .values import faceValues


@dataclass(frozen=True)
class Motion:
    seconds: float
    mood: str  # the mood that the face shows; the same motion under the name NAME_E does not change the face
    curves: dict
    blinks: tuple = ()  # the seconds at which the figure blinks; it does not blink by itself during a motion
    loops: bool = False


def held(amount, start, end, change=0.3):
    return {start: 0, start + change: amount, end - change: amount, end: 0}


# fmt: off
MOTIONS = {
    "idle_01": Motion(12, "normal", loops=True, blinks=(1.3, 3.5, 6.8, 7.2, 10.1), curves=dict(
        headTurn={0: -2, 2.4: 3, 3.6: 3, 4.5: 10, 6.6: 9, 7.8: -4, 10: -6, 12: -2},
        headTilt={0: 1, 2.8: -3, 5.2: 2, 9: 3.5, 12: 1},
        headNod={0: 0, 2: 2, 4.4: -2, 7.6: 2, 12: 0},
        bodyTurn={0: -2, 5.4: 4, 9.5: -3, 12: -2},
        bodyTilt={0: -0.6, 5: 1, 12: -0.6},
        lookX={3.5: 0, 3.7: 0.6, 4.6: 0.35, 6.8: 0.35, 7: -0.1, 8: 0.15, 11: 0.15, 12: 0},
    )),
    "nod_01": Motion(2.6, "talk", blinks=(0.3,), curves=dict(
        headNod={0: 0, 0.35: 11, 0.75: -3, 1.1: 6, 1.6: -1, 2.6: 0},
        headTilt={0: 0, 1.4: 4, 2.6: 0},
        bow={0: 0, 0.4: 0.16, 0.9: 0, 1.2: 0.06, 1.7: 0},
    )),
    "shake_01": Motion(2.6, "calm", blinks=(0.25,), curves=dict(
        headTurn={0: 0, 0.3: -15, 0.7: 15, 1.1: -9, 1.5: 4, 2: 0},
        lookX={0: 0, 0.3: 0.4, 0.7: -0.4, 1.1: 0.25, 1.6: 0},
        bodyTurn={0: 0, 0.4: -3, 0.8: 3, 1.4: 0},
    )),
    "surprise_01": Motion(2.6, "wow", blinks=(1.3, 1.65), curves=dict(
        headNod={0: 0, 0.2: -9, 1.8: -3, 2.6: 0},
        bodyTilt={0: 0, 0.2: -2.5, 2.6: 0},
        breath={0: 0, 0.15: 1, 2.2: 0},
        hop={0: 0, 0.18: 0.8, 0.42: -0.15, 0.7: 0},
    )),
    "think_01": Motion(3.4, "calm", blinks=(0.3, 2.7), curves=dict(
        think=held(1, 0.05, 3.3),
        bow={0: 0, 0.2: 0.15, 0.6: 0, 2.9: 0, 3.15: 0.12, 3.4: 0},
        headTilt=held(8, 0, 3.4, 0.7),
        headTurn=held(11, 0, 3.4, 0.7),
        lookX=held(0.6, 0.2, 2.9),
        lookY=held(-0.7, 0.2, 2.9),
    )),
    "wave_01": Motion(2.8, "joy", blinks=(0.2,), curves=dict(
        wave=held(1, 0.05, 2.7),
        armSwing={0.15: 16, 0.5: -9, 0.8: 12, 1.1: -9, 1.4: 12, 1.7: -7, 2.1: 4, 2.3: 2, 2.6: 16},
        hop={0: 0, 0.15: -0.25, 0.45: 0.3, 0.8: 0},
        headTilt=held(-7, 0, 2.8, 0.6),
        bodyTilt=held(-2, 0, 2.8, 0.6),
    )),
    "shy_01": Motion(3.2, "shy", blinks=(0.25, 1.9), curves=dict(
        shy=held(1, 0.05, 3.1),
        bow=held(0.2, 0, 3.2, 0.4),
        headNod=held(7, 0, 3.2, 0.5),
        headTurn={0: 0, 0.6: 12, 1.8: 10, 2.5: -2, 3.2: 0},
        bodyTurn={0: 0, 0.7: 7, 1.5: -3, 2.3: 5, 3.2: 0},
    )),
    "cheer_01": Motion(2.6, "happy", blinks=(0.15,), curves=dict(
        cheer=held(1, 0.1, 2.3),
        hop={0: 0, 0.2: -0.5, 0.45: 1, 0.75: -0.3, 1.05: 0.7, 1.4: 0},
        headNod={0: 0, 0.2: 5, 0.5: -8, 1.8: -4, 2.6: 0},
    )),
    "bow_01": Motion(2.8, "rest", blinks=(0.3,), curves=dict(
        bow=held(1, 0.1, 2.2, 0.6),
        headNod=held(14, 0, 2.3, 0.6),
    )),
    "sigh_01": Motion(3.2, "sad", blinks=(1,), curves=dict(
        breath={0: 0, 0.6: 1.1, 1.5: -1, 3.2: 0},
        headNod={0: 0, 0.6: -5, 1.5: 12, 2.5: 9, 3.2: 0},
        bow={0: 0, 0.6: -0.15, 1.5: 0.4, 2.5: 0.35, 3.2: 0},
        headTilt=held(-4, 0.6, 3.2, 0.8),
    )),
}
# fmt: on


def motionsOf(face):
    """Yields for each motion its name, the Motion and its curves. A curve is a pair of the value's name and its keys."""
    normal = faceValues(face, "normal")
    for name, motion in MOTIONS.items():
        curves = list(motion.curves.items())
        lids = {second + shift: amount for second in motion.blinks for shift, amount in ((-0.08, 0), (0, -1.1), (0.03, -1.1), (0.14, 0))}
        curves += [(eye, lids) for eye in ("eyeOpenLeft", "eyeOpenRight") if lids]

        changes = {value: amount - normal[value] for value, amount in faceValues(face, motion.mood).items()}
        yield name, motion, curves + [(value, held(change, 0, motion.seconds)) for value, change in changes.items() if change]
        if not motion.loops:
            yield f"{name}_E", motion, curves
