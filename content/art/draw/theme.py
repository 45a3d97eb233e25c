"""The colours of the interface. They must match content/theme/values.xml."""

GROUND, SCREEN, PANEL, RAISED, LINE = "#0c0a1c", "#15122c", "#1e1a3d", "#2b2656", "#433b82"
TEXT, SOFT, DIM, WHITE = "#f6f3ff", "#b9b2de", "#7d76a6", "#ffffff"
PINK, CYAN, VIOLET, GOLD = "#ff4fa8", "#3fe0f0", "#8a6bff", "#ffd166"
GREEN, ORANGE, RED, BLUE = "#4fd7a0", "#ff9a4f", "#ff5c6c", "#4fb4ff"
