"""Pictures of a single person."""
from draw.colour import blend, outline
from draw.drawing import drawing, soft
from draw.space import Camera
from draw.svg import circle, clipped, meter, placed, shape, wash, words
from draw.theme import GROUND, SOFT, TEXT, WHITE
from figure.pose import Pose
from people import HABITS, PEOPLE, nameOf, unitOf
from people.habits import Gesture
from places import homeOf, wideView
from poses import POSES
from .figures import byFeet, byHead, inUnitLight, posed, smallFigure


def fullFigure(character):
    """The whole person. All people have the same scale, so one can see who is taller."""
    who = nameOf(character)
    return drawing(1000, 2100, inUnitLight(who, byFeet(posed(who, HABITS[who].standing), 500, 2040, 0.8), 0.8))


def gestureOf(who, mood):
    habits = HABITS[who]
    return {"normal": Gesture(habits.standing, "normal"), "joy": habits.glad, "sad": habits.sad}[mood]


def portrait(character):
    """A round portrait, in a ring of the person's own colour."""
    who = nameOf(character)
    accent, side = PEOPLE[who].accent, 1 if character % 2 else -1
    figure = posed(who, Pose(head=(14 * side, 0, 4 * side), chest=(-10 * side, 0, 0)), camera=Camera(7000))
    inside = wash(0, 0, 256, 256, [blend(accent, GROUND, 0.55), blend(accent, WHITE, 0.25)]) + byHead(figure, 128, 116, 0.52)
    return drawing(256, 256, clipped(inside, circle(128, 128, 122, WHITE)) + circle(128, 128, 122, "none", stroke=accent, stroke_width=10))


def profile(character):
    """The person at home, on the left. The right side is free for text."""
    who = nameOf(character)
    veil = wash(0, 0, 1280, 720, [(0.3, GROUND, 0.1), (1, GROUND, 0.7)], x2=1, y2=0)
    figure = byHead(posed(who, HABITS[who].standing), 360, 200, 0.56)
    return drawing(1280, 720, soft(wideView(homeOf(character), 1280, 720), veil), inUnitLight(who, figure, 0.56))


def rankHeader(character):
    who = nameOf(character)
    person = PEOPLE[who]
    ground = wash(0, 0, 960, 240, [blend(person.accent, GROUND, 0.7), person.accent], 28, 1, 0)
    bars = meter(500, 120, (30, 90, 150, 70, 120, 170, 110, 150, 80, 130, 50), WHITE, 22, 20, 0.14)
    names = words(48, 92, unitOf(who).NAME, 32, SOFT) + words(44, 180, person.name, 80, TEXT, letter_spacing=4)
    return drawing(960, 240, ground + bars + names, inUnitLight(who, byHead(posed(who, "rest", "joy", "stage"), 740, 112, 0.42), 0.42))


# The keys are the numbers in the names of the files: 0 is at rest, 1 after a good note, 2 after a bad one. 10 to 12 are
# the same for the DJ.
SMALL_POSES = {
    0: "normal",
    1: "joy",
    2: "sad",
    10: Gesture(POSES["sing"], "joy"),
    11: Gesture(POSES["peace"], "wink"),
    12: Gesture(POSES["think"], "wow"),
}


def small(character, number, outfit):
    who, gesture = nameOf(character), SMALL_POSES[number]
    gesture = gestureOf(who, gesture) if isinstance(gesture, str) else gesture
    return drawing(512, 768, inUnitLight(who, byFeet(smallFigure(who, gesture.pose, gesture.mood, outfit), 256, 744, 0.62), 0.62))


def stamp(text, characters, pose, mood):
    scale, spread = (0.38, 0) if len(characters) == 1 else (0.3, 92)
    figures = "".join(
        byHead(smallFigure(nameOf(character), pose, mood, "day"), 160 + (index - (len(characters) - 1) / 2) * spread, 132, scale)
        for index, character in enumerate(characters)
    )
    accent, size = PEOPLE[nameOf(characters[0])].accent, min(68, 288 // len(text))
    ground = circle(160, 156, 140, blend(accent, WHITE, 0.6), stroke=WHITE, stroke_width=10)
    lettering = "".join(
        words(0, 0, text, size, fill, "middle", stroke=edge, stroke_width=width, stroke_linejoin="round")
        for fill, edge, width in ((WHITE, WHITE, 24), (accent, outline(accent), 12), (WHITE, WHITE, 0))
    )
    return drawing(
        320,
        320,
        ground + clipped(figures, shape("M0,0 H320 V156 H296 A136,136 0 0,1 24,156 H0Z", WHITE)) + placed(lettering, 160, 286, turn=-5),
    )
