"""霧色迴路: a band that plays in an underpass with an echo of eleven seconds. Sign: a closed loop. Stage clothes: night
blue that fades into mist.
"""

NAME, LIGHTS = "霧色迴路", ("#8a7bff", "#6ff0ff")
NIGHT, MIST, SILVER = "#232a5c", "#a9b8f0", "#cfd6f2"
