"""霧色迴路: songs for an underpass in which every sound stays for eleven seconds. Sign: a closed loop. On stage night blue that runs out into mist."""

NAME, LIGHTS = "霧色迴路", ("#8a7bff", "#6ff0ff")
NIGHT, MIST, SILVER = "#232a5c", "#a9b8f0", "#cfd6f2"
