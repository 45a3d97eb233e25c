"""零時電台: a radio station in a basement that is only dry at night. Sign: the level meter. Stage clothes: white, with pink
or cyan.
"""

NAME, LIGHTS = "零時電台", ("#ff4fc4", "#59d8ff")
DARK, PINK, CYAN = "#1f1d34", "#ff4fa8", "#3fe0f0"
