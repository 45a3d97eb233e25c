"""The parts of the head. All of them are drawn from a head that faces the viewer."""
from draw.paths import clamp, ellipse, lerp, smooth
from figure import eyes
from figure.face import faceDepth
from .openings import drawOpenMouth, heightAt, lids, lips, rowsAlong, squeeze
from .part import Part

SIDES = {-1: "Right", 1: "Left"}
FINE = 1.4  # the resolution of the parts that players look at most


def hairBehind(figure, rig):
    part = Part("hairBehind", 70, *rig.ofHair(isBehind=True))
    figure.hair.drawBack(part.ink)
    return part


class HeadParts:
    """`parts` lists them from back to front."""

    def __init__(self, figure, rig):
        self.figure, self.rig, self.head, self.face = figure, rig, figure.head, figure.person.face
        self.parts = []
        worn = [*figure.person.worn, *figure.outfit]

        self.addSkin()
        self.addMouth()
        for side in SIDES:
            self.addEye(side)
        ink = self.add("wornInFace", 36, rig.ofFeature(lambda x, y: lerp(faceDepth(x, y) + 16, -10, smooth(124, 140, abs(x)))))
        for garment in worn:
            garment.face(figure, ink)
        figure.hair.drawFront(self.add("hair", 40, rig.ofHair()))
        for side in SIDES:
            self.addBrow(side)
        ink = self.add("wornOnHead", 40, rig.ofHair())
        for garment in worn:
            garment.head(figure, ink)

    def add(self, name, cell, rigging, *ownMoves, **more):
        moves, holds = rigging
        self.parts.append(Part(name, cell, [*ownMoves, *moves], holds, **more))
        return self.parts[-1].ink

    def addFeature(self, name, cell, *ownMoves, **more):
        return self.add(name, cell, self.rig.ofFeature(faceDepth), *ownMoves, resolution=FINE, **more)

    def placeOf(self, put):
        """The point of the face on which the origin of a flat drawing is placed."""
        left, top, right, bottom = put(ellipse(0, 0, 1)).box()
        return (left + right) / 2, (top + bottom) / 2

    def addSkin(self):
        head, rig = self.head, self.rig
        head.ears(self.add("ears", 34, rig.ofFeature(lambda x, y: -8 - 26 * smooth(134, 160, abs(x)))))
        head.drawFace(self.add("face", 30, rig.ofSkin(), resolution=FINE))
        ink = self.add("hairShadow", 50, rig.ofHair(swings=False), clip="face")
        for shadow in self.figure.hair.shadows():
            ink.fill(shadow, head.skin["shade"])
        head.cheeks(self.addFeature("cheeks", 50, clip="face", fades={"blush": (0, 0, 0.55, 1)}), 1.3)
        head.cheeks(self.addFeature("blush", 50, clip="face", fades={"blush": (0.55, 0, 1, 0.7)}), 2.4)
        head.marks(self.addFeature("marks", 40, clip="face"))

        def noseDepth(x, y):
            return 78 + 24 * smooth(20, 84, y) * (1 - smooth(96, 112, y)) * (1 - min(1, abs(x) / 30))

        head.nose(self.add("nose", 16, rig.ofFeature(noseDepth), resolution=FINE))

    def addMouth(self):
        drawn = lips(self.face)
        middle, level = self.placeOf(self.head.mouthAt)
        down = level - self.rig.middle[1]

        def pressed(**values):
            squeezed = squeeze(drawn, lips(self.face, **values))

            def place(x, y):
                x, y = squeezed(x, y - down)
                return x, y + down

            return place

        ink = self.addFeature(
            "mouth",
            7,
            self.rig.withinHead(
                {"mouthOpen": (0, 0.5, 1), "mouthForm": (-1, 0, 1)}, lambda opening, form: pressed(opening=opening, form=form)
            ),
            self.rig.withinHead({"mouthRound": (0, 1)}, lambda rounding: pressed(rounding=rounding)),
            rows=rowsAlong(*(lambda x, line=line: level + heightAt(line, x - middle) for line in drawn)),
        )
        drawOpenMouth(ink, self.face, self.head.mouthAt, self.head.skin)

    def addEye(self, side):
        name, size, drawn = SIDES[side], self.face.eyeSize, lids(self.face.eyes)
        drawing = eyes.Drawing(self.face, self.head.mood, self.head.eyeAt(side), side)
        middle, level = self.placeOf(self.head.eyeAt(side))
        aside, down = middle - self.rig.middle[0], level - self.rig.middle[1]

        def pressed(opening, smile):
            squeezed = squeeze(drawn, lids(self.face.eyes, opening, smile))

            def place(x, y):
                x, y = squeezed((x - aside) * side / size, (y - down) / size)
                return aside + x * side * size, down + y * size

            return place

        shuts = self.rig.withinHead({f"eyeOpen{name}": (0, 0.5, 1), f"eyeSmile{name}": (0, 1)}, pressed)
        rows = rowsAlong(*(lambda x, line=line: level + size * heightAt(line, (x - middle) * side / size) for line in drawn))
        whileOpen = {f"eyeOpen{name}": (0, 0, 0.16, 1)}
        self.addFeature(f"white{name}", 10, shuts, rows=rows, fades=whileOpen).fill(drawing.opening(), eyes.WHITE)

        looks = self.rig.withinHead({"lookX": (-1, 1), "lookY": (-1, 1)}, lambda right, low: lambda x, y: (x + 13 * right, y + 10 * low))
        ink = self.addFeature(f"iris{name}", 40, looks, clip=f"white{name}", fades=whileOpen)
        drawing.iris(ink)
        drawing.lights(ink)

        ink = self.addFeature(f"lidShadow{name}", 10, shuts, rows=rows, fades=whileOpen)
        with ink.inside(drawing.opening()):
            drawing.shadow(ink)
        drawing.lashes(self.addFeature(f"lashes{name}", 9, shuts, rows=rows), self.head.skin)

    def addBrow(self, side):
        def shape(rise, tilt):
            return lambda x, y: (x, y - 12 * rise + tilt * 13 * clamp((72 - side * x) / 44, -0.6, 1))

        moves = self.rig.withinHead({"browRaise": (-1, 1), "browTilt": (-1, 1)}, shape)
        self.head.brows(self.addFeature(f"brow{SIDES[side]}", 24, moves), (side,))
