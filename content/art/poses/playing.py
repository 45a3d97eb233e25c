"""The pose in which each person plays their instrument."""
from figure.pose import Arm, Leg
from props import Bass, Blown, Bongos, Carried, Decks, Drums, Glockenspiel, Guitar, Keyboard, MicStand, Pads, Seat, Snare, Sousaphone, Stick
from things.belongings import melodica, tromboneBell, tromboneSlide, trumpet, zither
from things.pen import PAPER
from .arms import CHEST, EAR, MIC, OFFER, PUMP, onProp
from .stances import DANCE, EASY, FIRM, KICK, LEAN_BACK, LUNGE, MARCH, SIT, STEP

DOWN = (0, 1, 0)


def strumming(stance, instrument, fret):
    return stance.but(
        left=onProp((fret, 16, -6), (-0.1, -1, 0.25), (0, 0.2, 1), "grip", (0.3, 1, -0.2)),
        right=onProp((10, -20, 26), (0.6, 0.75, 0), (0, 0, -1), "pinch", (1, -0.1, -0.1)),
        props=(instrument,),
    )


def tapping(stance, instrument, left, right):
    """Both hands are on the instrument, at these points."""
    return stance.but(
        left=onProp(left, (-0.3, 0.35, 1), DOWN, "keys", (0.8, 0.6, -0.5)),
        right=onProp(right, (0.3, 0.35, 1), DOWN, "keys", (0.8, 0.6, -0.5)),
        props=(instrument,),
    )


def beating(stance, instrument, stick):
    """One stick is raised, and the other one strikes."""
    return stance.but(
        left=Arm(
            upper=(0.5, 0.9, 0.2),
            fore=(0.3, -0.8, 0.7),
            hand="grip",
            along=(0.6, -0.3, 0.7),
            tool=(0.1, -1, -0.2),
            holds=stick,
            layer="over",
        ),
        right=Arm(upper=(0.45, 1, 0), fore=(0, 0.15, 1), hand="grip", along=(0.1, 0.5, 0.8), tool=(-1, 0.45, 0.4), holds=stick),
        props=(instrument,),
    )


def blowing(stance, instrument, near, far):
    return stance.but(
        head=(26, -8, -6),
        chest=(24, -8, -6),
        right=onProp(near, (0.3, -1, 0), (0, 0, -1), "keys", (0.5, 1, 0.3), layer="over"),
        left=onProp(far, (-0.1, -1, 0), (0, 0, 1), "grip", layer="front"),
        props=(instrument,),
    )


PLAYING = {
    "sing": STEP.but(head=(-14, -4, -8), left=MIC, right=OFFER),
    "stand": EASY.but(left=onProp((0, 250, 0), (-1, 0, 0.2), (0, 0, -1), "grip"), right=CHEST, head=(-6, -2, 6), props=(MicStand(x=40),)),
    "guitar": strumming(LUNGE, Guitar(), 400),
    "bass": strumming(STEP.mirrored(), Bass(), 430),
    "keys": tapping(EASY.but(chest=(6, 9, -4), head=(-8, 8, -7)), Keyboard(), (170, -36, -110), (-150, -36, -110)),
    "pads": tapping(KICK, Pads("#3a3478"), (130, -40, -40), (-120, -90, -40)),
    "bongos": tapping(DANCE.mirrored(), Bongos("#e0604a"), (150, -130, -20), (-150, -34, -20)),
    "decks": FIRM.but(
        chest=(-12, 13, -5), head=(14, 8, 10), left=onProp((300, -24, -270), (0.1, 0.2, 1), DOWN, "flat"), right=EAR, props=(Decks(),)
    ),
    "trumpet": blowing(LEAN_BACK.but(hips=(14, -6, 4)), Blown(trumpet(), (-94, -12), 2.7), (215, 40, 30), (270, 60, -30)),
    "trombone": blowing(FIRM, Blown(tromboneSlide(), (-42, 12), 4.6, 8, tromboneBell()), (100, 60, 24), (300, 60, -20)),
    "melodica": blowing(MARCH.mirrored(), Blown(melodica(), (-84, -62), 1.9, 22), (130, 160, 24), (322, 124, 10)),
    "sousaphone": MARCH.but(
        hips=(-8, 0, 4),
        chest=(-6, -3, -4),
        left=PUMP,
        right=onProp((0, 14, 30), (1, 0.2, 0), (0, -0.4, -1), "grip"),
        props=(Sousaphone(),),
    ),
    "snare": beating(MARCH, Snare("#2f6a4a", (0, 590, 280)), Stick()),
    "glockenspiel": beating(EASY, Glockenspiel("#2f6a4a"), Stick(PAPER, 200, 22)),
    "zither": STEP.mirrored().but(
        left=onProp((220, -40, 30), (-0.3, 1, 0.1), (0, 0, -1), "keys", (1, 0, -0.2)),
        right=onProp((-170, -50, 30), (0.5, 0.9, 0.1), (0, 0, -1), "pinch", (1, 0, -0.2)),
        props=(Carried(zither(), (0, 560, 200), 4.6, -8),),
    ),
    "drums": beating(
        SIT.but(hips=(0, -4, 0), chest=(8, 4, 5), legLeft=Leg(200, 300, 20), legRight=Leg(200, 300, 20)), Drums(), Stick()
    ).but(
        right=Arm(upper=(0.6, 0.8, 0.2), fore=(0.3, -0.1, 1), hand="grip", along=(0.1, 0.5, 0.8), tool=(0.7, -0.6, 0.4), holds=Stick()),
        props=(Drums(), Seat()),
    ),
}
