"""午後三拍: a band that plays on the roof of its own bakery, which is dry first every evening. Sign: three dots. Stage
clothes: cream, wine red and gold.
"""

NAME, LIGHTS = "午後三拍", ("#ffb04f", "#ff8ad6")
CREAM, WINE, GOLD = "#fbf0dc", "#7c2440", "#e8b04a"
