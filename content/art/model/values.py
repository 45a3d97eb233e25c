"""The values that all models have, and the rules by which some of them change automatically."""
from figure.moods import MOODS

HEAD_TURN, HEAD_NOD, BODY_TURN = 26, 14, 11  # the largest turns, in degrees
STANCES = ("wave", "think", "shy", "cheer")  # poses of the arms that a model can take; for each there is a value

VALUES = {  # lowest, highest, and at rest
    "headTurn": (-HEAD_TURN, HEAD_TURN, 0),
    "headNod": (-HEAD_NOD, HEAD_NOD, 0),
    "headTilt": (-12, 12, 0),
    "bodyTurn": (-BODY_TURN, BODY_TURN, 0),
    "bodyTilt": (-5, 5, 0),
    "bow": (-0.3, 1, 0),
    "hop": (-0.5, 1, 0),
    "breath": (0, 1.6, 0.5),
    "hairSway": (-2, 2, 0),
    "armSwing": (-16, 16, 0),
    **{stance: (0, 1, 0) for stance in STANCES},
    "eyeOpenLeft": (0, 1.1, 1),
    "eyeOpenRight": (0, 1.1, 1),
    "eyeSmileLeft": (0, 1, 0),
    "eyeSmileRight": (0, 1, 0),
    "lookX": (-1, 1, 0),
    "lookY": (-1, 1, 0),
    "browRaise": (-1, 1, 0),
    "browTilt": (-1, 1, 0),
    "mouthOpen": (0, 1, 0),
    "mouthForm": (-1, 1, 1),
    "mouthRound": (0, 1, 0),
    "blush": (0, 1, 0.4),
}

# When a figure looks at something, the eyes move first, then the head, and the body a little.
REFLEXES = """
sway breath 0.5 3.9
sway headTilt 0.9 6.7
sway headTurn 1.6 9.1
sway bodyTilt 0.35 11.3
gaze lookX 0.8 0 18
gaze lookY 0 -0.8 18
gaze headTurn 20 0 6
gaze headNod 0 -11 6
gaze bodyTurn 7 0 3
blink eyeOpenLeft
blink eyeOpenRight
speech mouthOpen
follow hairSway headTurn 0.07 1.4 0.25
follow hairSway headTilt 0.12 1.4 0.25
follow hairSway bodyTilt 0.3 1.2 0.25
"""

MOUTHS = {  # the values mouthOpen, mouthForm and mouthRound
    "smile": (0, 1, 0),
    "smirk": (0, 0.7, 0),
    "cat": (0, 1, 0.2),
    "flat": (0, 0, 0),
    "frown": (0, -0.9, 0.2),
    "wavy": (0, -0.3, 0.5),
    "laugh": (0.95, 1, 0),
    "grin": (0.45, 1, 0),
    "talk": (0.45, 0.3, 0.3),
    "sing": (0.85, 0.1, 0.6),
    "oh": (0.62, 0.1, 1),
    "shout": (0.9, -0.1, 0.15),
}


def faceValues(face, name):
    """The values of the face in a mood of the still pictures. "normal" is the person's own resting mood."""
    mood = MOODS[face.rest if name == "normal" else name]
    values = dict(zip(("mouthOpen", "mouthForm", "mouthRound"), MOUTHS[mood.mouth]))
    for side, isShut in (("Left", mood.shut), ("Right", mood.shut and mood.shut != "wink")):
        values[f"eyeOpen{side}"] = 0 if isShut else mood.open
        values[f"eyeSmile{side}"] = 1 if isShut and mood.shut != "calm" else mood.smile
    return values | dict(lookX=mood.look[0], lookY=mood.look[1], browRaise=mood.brows / 12, browTilt=mood.tilt / 13, blush=mood.blush / 2.4)
