"""里民: who belongs to no band but to the ward: the café, the drain, the rubbish boat."""

NAME, LIGHTS = "里民", ("#ff3f6f", "#d8c8ff")
SUIT, SEAM = "#1d1a2a", "#e8304c"
