"""紅線禁停: the best sound in the city, where stopping is forbidden. Sign: a thread that never ends: on stage it runs over everybody's clothes, from the shoulder to the shoe."""
from wear import checks

NAME, LIGHTS = "紅線禁停", ("#ff5a4f", "#ffb04f")
BLACK, RED = "#2c2640", "#e8303c"
TARTAN = checks("#1a1420", 54, 18, "#ffb0a0")
