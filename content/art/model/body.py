"""The body without the head. It is drawn once for each stance, which is a position of the arms. To change the stance,
one drawing fades into the other.
"""
import math
from dataclasses import replace

from draw.ink import Ink
from draw.paths import clamp, smooth
from figure.figure import Figure
from figure.moods import Mood
from poses import POSES
from poses.arms import PUMP
from .part import Part
from .rig import FLAT
from .values import STANCES

RESOLUTION = 0.85
BELOW_HEAD = ("behind", "legs", "trunk", "prop", "arms")
OVERLAP = 24  # how far the legs and the parts above them overlap
HAND = 210
# The farthest that a wrist may be from the middle of the head. Beyond that, the hand would be outside the picture.
REACH = 400


def restingFigure(person, pose, outfit):
    """The person in their usual stance, but without raised hands, because nobody keeps them up for minutes."""
    figure = Figure(person, replace(pose, head=(0, 0, 0), look=(0, 0), props=(), yaw=0), Mood(), outfit, camera=FLAT)
    if min(arm["points"][2][1] for arm in figure.bones.arms.values()) < figure.build.waist * 0.5:
        return withArmsOf(POSES["hip"], figure)
    return figure


def withArmsOf(pose, figure):
    return Figure(figure.person, figure.pose.but(left=pose.left, right=pose.right), Mood(), figure.outfit, camera=FLAT)


def cheering(figure, glad):
    """The arms of a person who cheers: in their own way, if the picture has room for it."""
    if not glad.props:
        own, (x, y, _) = withArmsOf(glad, figure), figure.bones.head.origin
        if all(
            abs(wrist[0] - x) < REACH and y - wrist[1] < REACH - HAND for *_, wrist in (arm["points"] for arm in own.bones.arms.values())
        ):
            return own
    return withArmsOf(glad.but(left=PUMP, right=PUMP), figure)


class BodyParts:
    """The parts of the body. `under` are drawn behind the head and `over` in front of it. `joints` are the elbows of
    arms that can swing.
    """

    def __init__(self, figure, rig, glad):
        self.rig, self.under, self.over, self.joints = rig, [], [], {}
        figures = {stance: withArmsOf(POSES[stance], figure) for stance in STANCES} | {"cheer": cheering(figure, glad)}
        wrists = [arm["points"][2][1] for one in (figure, *figures.values()) for arm in one.bones.arms.values()]
        self.seam = max(wrists) + HAND * figure.build.hand

        # While the stance changes, one of the two drawings is always opaque. Otherwise the background would shine
        # through.
        resting = self.addStance("rest", figure, {stance: (0.5, 1, 0.7, 0) for stance in STANCES})
        self.under.insert(0, Part("legs", 110, *rig.ofBody(), resting, top=self.seam - OVERLAP, resolution=RESOLUTION))
        for stance, one in figures.items():
            self.addStance(stance, one, {stance: (0.3, 0, 0.5, 1)})

    def addStance(self, name, figure, fades):
        figure.drawHead = lambda layer: None  # the head takes the longest to draw and is the same in all stances
        body, raised = Ink(), Ink()
        for layer, ink in figure.draw():
            if layer in BELOW_HEAD:
                body.take(ink)
            elif layer == "raised":
                raised.take(ink)

        moves, holds = self.rig.ofBody()
        swings = self.swingsOf(name, figure) if name == "wave" else {}
        for parts, ink, ending in ((self.under, body, ""), (self.over, raised, "Raised")):
            cell = 45 if swings else 75
            parts.append(Part(name + ending, cell, moves, swings | holds, ink, fades=fades, bottom=self.seam, resolution=RESOLUTION))
        return body

    def swingsOf(self, stance, figure):
        """Attaches forearms that stand up beside the body to joints, so that they can swing. An arm that lies on the
        body would drag the clothes along.
        """
        holds = {}
        for side, arm in figure.bones.arms.items():
            _, elbow, wrist = (point[:2] for point in arm["points"])
            if wrist[1] < elbow[1]:
                joint = f"{stance}{'Left' if side > 0 else 'Right'}"
                self.joints[joint] = elbow, "armSwing", side
                holds[joint] = forearmWeight(elbow, wrist, figure.build.hand)
        return holds


def forearmWeight(elbow, wrist, handSize):
    length = math.dist(elbow, wrist)
    right, down = (wrist[0] - elbow[0]) / length, (wrist[1] - elbow[1]) / length

    def weight(x, y):
        along = (x - elbow[0]) * right + (y - elbow[1]) * down
        aside = abs((x - elbow[0]) * down - (y - elbow[1]) * right)
        width = (60 + 60 * clamp(along / length) ** 2) * handSize
        return smooth(20, length * 1.1, along) * (1 - smooth(width, width + 90, aside))

    return weight
