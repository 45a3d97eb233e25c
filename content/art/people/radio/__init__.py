"""零時電台: a station in a drowned basement, on the air while it is dry. Sign: the level meter. On stage white, with lights that never stand still."""

NAME, LIGHTS = "零時電台", ("#ff4fc4", "#59d8ff")
DARK, PINK, CYAN = "#1f1d34", "#ff4fa8", "#3fe0f0"
