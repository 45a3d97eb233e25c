"""Beards. They stand off the face in tufts, and leave the mouth free in every mood."""
import math
from dataclasses import dataclass

from draw.paths import both, curve, mix, ribbon, smooth, stroke
from figure.face import faceDepth
from .garment import Garment


@dataclass
class Beard(Garment):
    colour: str
    style: str = "full"  # full, goatee or moustache

    def face(self, figure, ink):
        head = figure.head
        mouth = 124 + head.face.mouthDown + (head.low - 180) * 0.45
        if self.style == "full":
            self.drawFull(ink, head, mouth)
        if self.style == "goatee":
            tuft = both(
                [(0, mouth + 40), (20, mouth + 36, 1), (36, mouth + 46), (34, head.low - 4), (18, head.low + 10), (0, head.low + 14)]
            )
            ink.cloth(head.skinAt(tuft.move(0, -2)), self.colour, depth=(5, 4), width=2.2)
        thick, wide = {"full": (15, 56), "moustache": (11, 46), "goatee": (4, 32)}[self.style]
        for side in (-1, 1):
            wing = ribbon(
                [(-side * 3, mouth - 22), (side * wide * 0.5, mouth - 19), (side * wide, mouth - 20 + thick)],
                lambda along: thick * math.sin(math.pi * (0.2 + 0.8 * along)) ** 0.7 + 0.3,
            )
            ink.cloth(wing.map(head.on(lambda x, y: faceDepth(x, y) + 8)), self.colour, depth=(2, 5), width=2.2)

    def drawFull(self, ink, head, mouth):
        low = head.low
        jaw = [
            (133, 16, 1),
            (142, 64),
            (144, 104, 1),
            (134, 106, 1),
            (128, 152, 1),
            (114, 150, 1),
            (98, low - 4, 1),
            (84, low - 10, 1),
            (56, low + 24, 1),
            (42, low + 14, 1),
            (0, low + 40, 1),
        ]
        cheek = [(122, 16, 1), (114, 66), (92, 104), (62, mouth - 2), (42, mouth + 26), (20, mouth + 38), (0, mouth + 36)]

        def whole(half, put):
            return [(*put(x, y), *corner) for x, y, *corner in (*half, *((-x, *rest) for x, *rest in half[-2::-1]))]

        def onJaw(x, y):
            return head.plane(*head.skinPlace(x, y))

        def onCheek(x, y):
            return mix(head.on(faceDepth)(x, y), onJaw(x, y), smooth(90, 124, abs(x)))

        shape = curve(whole(jaw, onJaw) + whole(cheek, onCheek)[::-1])
        strands = [
            stroke([onJaw(x, y), onJaw(x * 0.97, y + 16), onJaw(x * 0.88, y + 34)], 2.6)
            for x, y in ((-118, 92), (-84, 140), (-36, low - 14), (14, low - 8), (62, low - 34), (108, 112))
        ]
        ink.cloth(shape, self.colour, strands, (12, 8), 2.4)
