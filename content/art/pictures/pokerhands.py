"""The pages that explain the hands of the poker event, with their names and what they pay."""
from draw.drawing import drawing, soft
from draw.svg import group, placed, rect, shape, words
from draw.theme import CYAN, GOLD, GREEN, GROUND, PANEL, SOFT, TEXT
from studio.tables import rows
from things.pen import caption
from .banners import outOfFocus
from .tips import HEIGHT, WIDTH

SUITS = {
    "c": ("M24,6 A9,9 0 0 1 31,20 A9,9 0 1 1 27,34 L30,44 H18 L21,34 A9,9 0 1 1 17,20 A9,9 0 0 1 24,6 Z", "#2a2350"),
    "d": ("M24,4 L40,24 L24,44 L8,24 Z", "#e0356b"),
    "h": ("M24,44 C10,32 3,25 3,16 A11,11 0 0 1 24,12 A11,11 0 0 1 45,16 C45,25 38,32 24,44 Z", "#e0356b"),
    "s": ("M24,4 C34,14 44,21 44,30 A9,9 0 0 1 27,34 L30,44 H18 L21,34 A9,9 0 0 1 4,30 C4,21 14,14 24,4 Z", "#2a2350"),
}

# The cards after a | are not part of the hand, and are drawn pale.
HANDS = {
    "RoyalStraightFlush": ("皇家同花順", "As Ks Qs Js 10s"),
    "StraightFlush": ("同花順", "9h 8h 7h 6h 5h"),
    "FourOfAKind": ("鐵支", "8c 8d 8h 8s | Kd"),
    "FullHouse": ("葫蘆", "Jc Jd Jh 4c 4s"),
    "Flush": ("同花", "Ad Jd 9d 6d 2d"),
    "Straight": ("順子", "9c 8d 7h 6s 5c"),
    "ThreeOfAKind": ("三條", "7c 7d 7h | Ks 2d"),
    "TwoPair": ("兩對", "Qd Qs 5c 5h | 9s"),
    "OnePair": ("一對", "Ac Ah | 10d 7s 3c"),
    "HighCard": ("散牌", "Ks | Jd 8c 6h 2s"),
}


def card(name, dimmed):
    number, (sign, colour) = name[:-1], SUITS[name[-1]]
    face = rect(-23, -33, 46, 66, "#f6f3ff", 8) + caption(0, -13, number, 26, colour) + placed(shape(sign, colour), -11, 4, 0.46)
    return group(face, opacity=0.35) if dimmed else face


def hand(kind, pays):
    name, cards = HANDS[kind]
    parts, dimmed, x = [rect(0, 0, 524, 88, PANEL, 20, opacity=0.92), words(22, 56, name, 30, TEXT)], False, 208
    for each in cards.split():
        if each == "|":
            dimmed = True
            continue
        parts.append(placed(card(each, dimmed), x, 44))
        x += 49
    return "".join(parts) + words(508, 55, f"×{pays}", 30, GOLD, "end")


def friends(row):
    people = {person["Id"]: person["FirstName"] for person in rows("CharacterMaster")}
    who = "・".join(people[id] for id in row["CharacterIds"])
    return (
        rect(0, 0, 524, 70, PANEL, 20, opacity=0.92)
        + words(22, 31, row["Name"], 25, TEXT)
        + words(22, 58, who, 20, SOFT)
        + words(508, 45, f"+{row['CoinAmount']}", 28, CYAN, "end")
    )


def page(number):
    behind = soft(outOfFocus(47, WIDTH, HEIGHT, 12), rect(0, 0, WIDTH, HEIGHT, GROUND, opacity=0.6))
    if number == 0:
        title, lines, height = "七張牌裡最好的五張", [hand(row["Hand"], row["Multiplier"]) for row in rows("PokerCoinMultiplierMaster")], 98
    else:
        title, lines, height = "熟人碰面，押注增加", [friends(row) for row in rows("PokerCharacterHandMaster")], 82
    half = (len(lines) + 1) // 2
    placedLines = "".join(placed(line, 44 + index // half * 540, 120 + index % half * height) for index, line in enumerate(lines))
    return drawing(WIDTH, HEIGHT, behind, words(44, 82, title, 46, GREEN) + placedLines)
