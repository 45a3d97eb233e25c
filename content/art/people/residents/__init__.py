"""里民: people who do not belong to a band, but to the ward: the café, the drain, the rubbish boat."""

NAME, LIGHTS = "里民", ("#ff3f6f", "#d8c8ff")
SUIT, SEAM = "#2c2848", "#e8304c"
