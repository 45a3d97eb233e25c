"""紅線禁停: a band that plays where stopping is forbidden, because the sound is best there. Sign: an endless thread. Stage
clothes: black and red, most with red stripes like this thread.
"""
from wear import checks

NAME, LIGHTS = "紅線禁停", ("#ff5a4f", "#ffb04f")
BLACK, RED = "#2c2640", "#e8303c"
TARTAN = checks("#1a1420", 54, 18, "#ffb0a0")
