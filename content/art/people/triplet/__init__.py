"""午後三拍: a bakery on the roof that dries first. Sign: three dots. On stage cream, wine and gold."""

NAME, LIGHTS = "午後三拍", ("#ffb04f", "#ff8ad6")
CREAM, WINE, GOLD = "#fbf0dc", "#7c2440", "#e8b04a"
