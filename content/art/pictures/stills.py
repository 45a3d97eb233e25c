"""The previews of stories. They show the place with the characters who speak most, or the moment of the card."""
from cards.picture import illustration, shotOf
from draw.drawing import Layer, drawing, soft
from draw.paths import clamp
from draw.svg import blurred, placed, rect
from draw.theme import SCREEN
from people import HABITS, nameOf
from places import wideView
from .figures import byHead, inUnitLight, smallFigure

WIDTH, HEIGHT = 640, 360
# The positions of one, two and three people. The first one speaks most and stands in front.
PLACES = {1: (330,), 2: (214, 430), 3: (320, 118, 524)}


def still(venue, characters, isDark):
    people = [nameOf(character) for character in characters[:3]]
    figures = []
    for index, (who, x) in enumerate(zip(people, PLACES.get(len(people), ()))):
        habits = HABITS[who]
        pose, mood = (habits.glad.pose, habits.glad.mood) if index == 0 else (habits.standing, "normal")
        scale = 0.44 if index == 0 else 0.4  # chosen so that the lower edge cuts through the legs, not the feet
        figures.append(inUnitLight(who, byHead(smallFigure(who, pose, mood, "day"), x, 152 - 8 * (index > 0), scale), scale))
    film = rect(0, 0, WIDTH, HEIGHT, "#0A0C3A", opacity=0.56) if isDark else ""  # the same colour as in FilmNight.xml
    ground = soft(rect(0, 0, WIDTH, HEIGHT, SCREEN) + blurred(wideView(venue, WIDTH, HEIGHT), 2) + film)
    return drawing(WIDTH, HEIGHT, ground, *reversed(figures))


def moment(card):
    """A part of the card's first picture, around the head."""
    shot, _ = shotOf(card, 0)
    picture = illustration(card, 0)
    scale = WIDTH / picture.width
    y = clamp(HEIGHT * 0.44 - shot.framing.y * scale, HEIGHT - picture.height * scale, 0)
    return drawing(WIDTH, HEIGHT, *(Layer(placed(layer.svg, 0, y, scale), layer.light) for layer in picture.layers))
