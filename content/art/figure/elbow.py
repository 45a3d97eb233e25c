"""The details of a bent arm: the point of the elbow on the outside, and the flesh and cloth that gather on the inside."""
import math

from draw.paths import clamp, mix


class Elbow:
    """How an arm bends on the picture. `inner` is 1 or -1: the `side`, as in limbs.py, towards which the arm closes.
    `bend` goes from 0, a straight arm, to 1, a right angle or more.
    """

    def __init__(self, flat, radius, isCloth):
        top, self.middle, end = flat
        self.radius, self.isCloth = radius, isCloth
        (ux, uy), upper = towards(self.middle, top)
        (fx, fy), fore = towards(self.middle, end)
        self.inner = 1 if uy * fx > ux * fy else -1
        closing = clamp(math.acos(clamp(ux * fx + uy * fy, -1, 1)), 0.5, math.pi)
        self.isFolded = closing < 1.1
        isSeenAside = clamp(min(upper, fore) / radius / 3 - 0.4)
        self.bend = clamp((math.pi - closing) / 1.5) * isSeenAside
        long = math.hypot(ux + fx, uy + fy) or 1e-6
        self.inwards = (ux + fx) / long, (uy + fy) / long
        # The distance from the joint to the point where the inner edges meet
        self.corner = min(radius / math.sin(closing / 2), radius * 1.9)
        depth = radius / math.tan(closing / 2)
        self.depths = [depth / bone / 2 for bone in (max(upper, radius), max(fore, radius))]

    def round(self, angle):
        """Returns the point of the joint's outline at this angle. On the outside, the outline forms the tip of the elbow."""
        x, y = math.cos(angle), math.sin(angle)
        outside = max(0, -x * self.inwards[0] - y * self.inwards[1])
        push = 0.24 * self.bend * outside**3
        return tuple(
            middle + self.radius * (way - push * inwards) for middle, way, inwards in zip(self.middle, (x, y), self.inwards)
        )

    def gathers(self, along, side):
        """Returns the factor by which the inner side of the arm is wider next to the fold."""
        if side * self.inner <= 0 or not self.bend or self.isFolded:
            return 1
        beside = abs(along - 0.5) - self.depths[along >= 0.5] - 0.045
        return 1 + self.bend * (0.2 if self.isCloth else 0.1) * math.exp(-((beside / 0.045) ** 2))

    def folds(self, limb):
        """The folds of the cloth: lines from the inner corner outwards, with their widths."""
        deep = self.depths[0] + 0.01, self.depths[1] + 0.01
        corner = tuple(middle + way * self.corner * 1.16 for middle, way in zip(self.middle, self.inwards))
        if self.bend < 0.2:
            yield [limb.at(0.47, self.inner), limb.at(0.485, self.inner * 0.4), limb.at(0.482, -self.inner * 0.1)], 3.6
            yield [limb.at(0.545, self.inner), limb.at(0.525, self.inner * 0.5), limb.at(0.525, self.inner * 0.1)], 3
            return
        if self.isFolded:
            yield [limb.at(0.59, self.inner), limb.at(0.55, self.inner * 0.4), limb.at(0.525, -self.inner * 0.3)], 6
            yield [limb.at(0.65, self.inner), limb.at(0.61, self.inner * 0.5), limb.at(0.595, self.inner * 0.05)], 4.5
            return
        tip = tuple(middle - way * self.radius * 0.5 for middle, way in zip(self.middle, self.inwards))
        yield [corner, mix(mix(corner, tip, 0.5), limb.at(0.49, 0), 0.3), tip], 7
        yield [corner, limb.at(0.49 - deep[0], self.inner * 0.55), limb.at(0.45 - deep[0], self.inner * 0.05)], 5
        yield [corner, limb.at(0.51 + deep[1], self.inner * 0.5), limb.at(0.56 + deep[1], self.inner * 0.1)], 5


def towards(start, end):
    long = math.dist(start, end) or 1e-6
    return ((end[0] - start[0]) / long, (end[1] - start[1]) / long), long
