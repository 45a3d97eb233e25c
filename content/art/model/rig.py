"""Tells where each point of the drawing goes when the head or the body moves. It asks the same skeleton that the still
pictures use.
"""
import math
from dataclasses import replace
from functools import cache

from draw.paths import lerp, smooth
from draw.space import Camera, between, minus
from figure.face import Head, hairDepth
from figure.pose import Skeleton
from .part import Move
from .values import BODY_TURN, HEAD_NOD, HEAD_TURN

FLAT = Camera(1e7)  # a camera without perspective: a point (x, y, z) is drawn at (x, y)
HEAD_KEYS = {"headTurn": (-HEAD_TURN, 0, HEAD_TURN), "headNod": (-HEAD_NOD, 0, HEAD_NOD)}
BODY_KEYS = {"bodyTurn": (-BODY_TURN, BODY_TURN)}


class Rig:
    """Each method `of…` returns the moves and the holds for one kind of part. Functions for the head measure from its
    middle.
    """

    def __init__(self, figure):
        self.figure, self.bones = figure, figure.bones
        self.middle = figure.bones.head.origin[:2]
        self.waist = figure.bones.chest.at(0, figure.build.waist, 0)[:2]
        self.turned = cache(self.turned)

    def joints(self):
        """By the name of a joint: its pivot, the value that turns it, and the degrees for each unit of the value."""
        neck = self.bones.neck
        return {"head": ((neck[0], neck[1] + 10), "headTilt", 1), "body": (self.waist, "bodyTilt", 1)}

    def turned(self, turn=0, nod=0, body=0):
        figure, pose = self.figure, self.figure.pose
        chest, hips = (pose.chest[0] + body, *pose.chest[1:]), (pose.hips[0] + body * 0.45, *pose.hips[1:])
        bones = Skeleton(figure.build, replace(pose, head=(turn, nod, 0), chest=chest, hips=hips), 0, *figure.shoes)
        return bones, Head(figure.person.face, bones.head, FLAT)

    def ofSkin(self):
        def shape(turn, nod):
            head = self.turned(turn, nod)[1]
            return lambda x, y: head.plane(*head.skinPlace(x, y))

        return self.ofAnyHeadPart(shape)

    def ofFeature(self, depth):
        """For features that are on the surface z = depth(x, y)."""

        def shape(turn, nod):
            frame = self.turned(turn, nod)[0].head
            return lambda x, y: frame.at(x, y, depth(x, y))[:2]

        return self.ofAnyHeadPart(shape)

    def ofHair(self, isBehind=False, swings=True):
        def depth(x, y):
            return -62 * smooth(-190, 30, y) if isBehind else (hairDepth(x, y) + 8) * (1 - smooth(60, 300, y) * 0.8)

        def shape(turn, nod):
            head = self.turned(turn, nod)[1]
            aside, down = math.sin(math.radians(turn)), math.sin(math.radians(nod))
            # The hair keeps its width, as a ball does when it turns.
            return lambda x, y: head.plane(x + depth(x, y) * aside, y + depth(x, y) * down)

        def swing(amount):
            return lambda x, y: (x + amount * 20 * (max(0, y - self.middle[1] + 60) / 300) ** 1.5, y)

        moves, holds = self.ofAnyHeadPart(shape)
        if swings:
            moves.append(Move({"hairSway": (0, 1)}, swing))
            # The ends of the hair lie on the shoulders, so they follow the head less.
            holds["head"] = lambda x, y: lerp(1, 0.3, smooth(120, 520, y - self.middle[1]))
        return moves, holds

    def ofAnyHeadPart(self, turnedShape):
        def fromMiddle(turn, nod):
            place = turnedShape(turn, nod)
            return lambda x, y: place(x - self.middle[0], y - self.middle[1])

        def carried(body):
            shift = minus(self.turned(body=body)[0].head.origin, self.bones.head.origin)
            return lambda x, y: (x + shift[0], y + shift[1])

        moves = [Move(HEAD_KEYS, fromMiddle), Move(BODY_KEYS, carried), *self.breathing(widens=False)]
        return moves, {"head": None, "body": None}

    def withinHead(self, keys, shape):
        """A move whose shapes measure from the middle of the head."""

        def shifted(*values):
            place, (left, top) = shape(*values), self.middle

            def moved(x, y):
                x, y = place(x - left, y - top)
                return x + left, y + top

            return moved

        return Move(keys, shifted)

    def ofBody(self):
        waist = self.waist[1]

        def neck(turn, nod):
            shift = minus(self.turned(turn, nod)[0].neck, self.bones.neck)

            def place(x, y):
                share = smooth(-20, -110, y) * (1 - smooth(70, 150, abs(x - self.bones.neck[0])))
                return x + shift[0] * share, y + shift[1] * share

            return place

        def turn(body):
            bones, rest = self.turned(body=body)[0], self.bones

            def place(x, y):
                spine = rest.chest.at(0, y, 0)
                point = x, y, spine[2] + 70 * max(0, 1 - ((x - spine[0]) / 210) ** 2)
                withChest, withHips = bones.chest.at(*rest.chest.inside(point)), bones.hips.at(*rest.hips.inside(point))
                moved = between(withChest, withHips, smooth(waist * 0.7, waist * 1.3, y))
                return between(moved, point, smooth(waist * 1.3, waist * 2, y))[:2]  # the legs do not turn

            return place

        moves = [Move(HEAD_KEYS, neck), Move(BODY_KEYS, turn), *self.breathing(widens=True)]
        return moves, {"body": lambda x, y: 1 - smooth(waist - 120, waist + 260, y)}

    def breathing(self, widens):
        """The moves for breathing, bowing and hopping. From the front, a bow looks like a trunk that becomes shorter."""
        spine, waist = self.waist

        def raised(y):
            return smooth(waist * 1.2, 60, y) if widens else 1

        def breathe(depth):
            return lambda x, y: (
                x + widens * (x - spine) * 0.014 * depth * smooth(560, 300, y) * smooth(20, 130, y),
                y - 7 * depth * raised(y),
            )

        def bow(depth):
            return lambda x, y: (x, y + 60 * depth * raised(y))

        def hop(height):
            return lambda x, y: (x, y - 40 * height * (smooth(self.bones.ground, waist, y) if widens else 1))

        return [Move({"breath": (0, 1)}, breathe), Move({"bow": (0, 1)}, bow), Move({"hop": (0, 1)}, hop)]
