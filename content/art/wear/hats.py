"""Hats. They sit low, above the brows and down to the ears. The hair under them is not drawn."""
import math
from dataclasses import dataclass

from draw.colour import outline, shade
from draw.paths import curve, ellipse, joined, lerp, line
from draw.theme import GOLD, WHITE
from figure.locks import hatLine, onBall, silhouette
from .garment import Garment


@dataclass
class Hat(Garment):
    colour: str
    style: str = "cap"  # cap, back (a cap turned round), peaked, bucket, straw, beret, baker, swim
    accent: str = ""
    coversHair = True

    def head(self, figure, ink):
        head = figure.head
        getattr(self, "draw" + self.style.title())(ink, head, self.accent or self.colour)

    def crown(self, ink, head, height=1.03, seams=(-50, 0, 50), lower=0):
        edge = hatLine(head, lower)
        shape = joined(
            [
                edge[-1],
                *(head.camera(silhouette(head, angle, lerp(height, 1.05, abs(angle) / 75))) for angle in range(70, -71, -14)),
                edge[0],
            ],
            edge,
        )
        ink.cloth(shape, self.colour, depth=(22, 8))
        with ink.inside(shape):
            for longitude in seams:
                ink.line(line([onHead(head, longitude, down) for down in (4, 26, 52, 88)]), shade(self.colour), 2.6)
        return shape

    def band(self, ink, head, colour, high, lower=0):
        shape = joined(hatLine(head, lower), hatLine(head, lower - high)[::-1]).scale(1.035, 1, *head.plane(0, 0))
        ink.cloth(shape, colour, depth=(8, 4))
        return shape

    def peak(self, ink, head, colour, reach, droop):
        """The peak of a cap. Its sides are bent down, so that it is visible from the front, too."""
        root, rim = [], []
        for longitude in range(-78, 79, 13):
            x, y, z = onBall(longitude, 70 + 15 * (1 - math.cos(math.radians(longitude))), 6)
            share = math.cos(math.radians(longitude * 1.14)) ** 0.6
            root.append(head.camera(head.frame.at(x, y - 22 * share, z)))
            rim.append(
                head.camera(head.frame.at(x * (1 + 0.3 * share), y + share * droop * (0.6 + abs(longitude) / 70), z + reach * share))
            )
        shape = joined(root, rim[::-1])
        with ink.inside(head.outline):
            ink.fill(shape.move(4, 18), head.skin["deep"], opacity=0.35)
        ink.cloth(shape, colour, depth=(6, 7))

    def brim(self, ink, head, colour, wide, droop):
        edge = hatLine(head, -26)
        rim = [
            head.plane(side * (168 + wide), droop - 106 + 46 * side**2 + head.nod * 2 * (1 - side**2))
            for side in (0.9, 0.76, 0.5, 0, -0.5, -0.76, -0.9)
        ]
        shape = curve(edge[1:-1] + rim)  # round at its ends, which would otherwise stick out like thorns
        with ink.inside(head.outline):
            ink.fill(shape.move(4, 16), head.skin["deep"], opacity=0.35)
        ink.cloth(shape, colour, depth=(8, 7))
        with ink.inside(shape):
            ink.line(line(rim).move(0, -12), shade(colour), 2.2, stroke_dasharray="9 7")

    def badge(self, ink, head, colour, down=48):
        x, y = onHead(head, 0, down)
        for index, high in enumerate((14, 34, 22)):
            ink.line(line([(x + (index - 1) * 15, y - high / 2), (x + (index - 1) * 15, y + high / 2)]), colour, 9)

    def drawCap(self, ink, head, accent):
        self.crown(ink, head, 0.98)
        self.badge(ink, head, accent if self.accent else WHITE)
        self.peak(ink, head, accent, 120, 50)

    def drawBack(self, ink, head, accent):
        side = -1 if head.turn >= 0 else 1
        peak = curve([(side * 120, -110, 1), (side * 200, -96), (side * 262, -54), (side * 226, -36), (side * 140, -50, 1)])
        ink.cloth(peak.map(head.plane), accent, depth=(5, 7))
        self.crown(ink, head, 1.0)
        opening = joined([onHead(head, longitude, down) for longitude, down in ((-19, 70), (-16, 57), (0, 52), (16, 57), (19, 70))])
        ink.solid(opening, shade(head.hair), outline(self.colour))
        ink.line(line([onHead(head, longitude, 69) for longitude in (-22, 0, 22)]), accent, 13)

    def drawPeaked(self, ink, head, accent):
        top = curve([(-156, -96, 1), (-196, -170), (-150, -222), (0, -254), (150, -222), (196, -170), (156, -96, 1), (0, -110)])
        ink.cloth(top.map(head.plane), self.colour, depth=(16, 12))
        self.band(ink, head, shade(self.colour, 1.6), 50)
        ink.line(line(hatLine(head, -22)), GOLD, 7)
        self.badge(ink, head, GOLD, 44)
        self.peak(ink, head, accent, 90, 42)

    def drawBucket(self, ink, head, accent):
        self.crown(ink, head, 0.96, (), -20)
        self.band(ink, head, accent, 26, -24)
        self.brim(ink, head, self.colour, 50, 40)

    def drawStraw(self, ink, head, accent):
        ink.cloth(ellipse(0, -92, 290, 40 + abs(head.nod)).map(head.plane).clockwise(), self.colour, depth=(8, 8))
        self.crown(ink, head, 0.96, (), -8)
        self.band(ink, head, accent, 40, -8)

    def drawBeret(self, ink, head, accent):
        top = curve([(-160, -66, 1), (-184, -140), (-110, -226), (30, -252), (170, -206), (226, -126), (166, -62, 1), (0, -104)])
        ink.line(line([head.plane(16, -246), head.plane(24, -272)]), outline(self.colour), 11)
        ink.cloth(top.map(head.plane), self.colour, depth=(16, 16))
        self.band(ink, head, accent, 20)

    def drawBaker(self, ink, head, accent):
        puffs = [
            ellipse(x, y, radius, radius * 0.86).map(head.plane)
            for x, y, radius in ((-124, -186, 82), (124, -186, 82), (-46, -226, 88), (52, -230, 88), (0, -150, 140))
        ]
        ink.union(puffs, self.colour, depth=(16, 14))
        self.band(ink, head, accent, 62)

    def drawSwim(self, ink, head, accent):
        with ink.inside(self.crown(ink, head, 0.96, ())):
            for longitude in (-16, 16):
                ink.line(line([onHead(head, longitude, down) for down in (4, 26, 52, 80)]), accent, 15)


def onHead(head, longitude, down):
    return head.camera(head.frame.at(*onBall(longitude, down, 6)))
