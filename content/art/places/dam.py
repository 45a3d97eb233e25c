"""The terrace on the dam. terrace.py shows it at night, daylake.py by day; both add the view beyond the railing."""
from places.furniture import IRON, chair, cup, gauge, plant, puddles, railing, roundTable
from things import belongings, signs
from things.pen import STEEL


def deck(scene, level):
    """Builds the terrace and returns its lamp post. `level` is the number of lit bars on the water gauge."""
    floor = scene.floor(-1500, 1500, -110, "#6a5ca8", wet=0.35)
    floor.grid(-1500, -900, 3000, 1010, 70, 70)
    floor.lines([((-1500, y), (1500, y)) for y in (-200, -300)], 7, STEEL, 0.6)
    puddles(floor, 3, "#ff9bd2", 6, (-500, -160, 500, 40))
    behind = scene.thing(0, -900, radius=1800)  # so far back that everything on the deck is drawn in front of it
    railing(behind, (-1400, 0, 790), (1400, 0, 790), gap=44, high=70)
    gauge(scene.thing(-350, -90), level, 10)
    top = roundTable(scene.thing(290, -40), colour="#2fa89a")
    cup(top, -10, 8)
    top.sprite(belongings.cat(), 16, 0, -8, 36)
    chair(scene.thing(370, -30, -70), "#e0627c", IRON)
    plant(scene.thing(-280, -70), 60)
    post = scene.thing(470, -100)
    post.rod([(0, 0, 0), (0, 300, 0)], 7, IRON)
    post.sprite(signs.megaphone(STEEL), -14, 200, 6, 50, isFlipped=True)
    return post
