"""延畢樂隊: a school band, whose graduation was cancelled 31 years ago when the ward was flooded. Sign: the yellow school
cap. Stage clothes: their green and yellow school uniforms.
"""

NAME, LIGHTS = "延畢樂隊", ("#7fe06a", "#ffe04f")
GREEN, YELLOW, CHALK = "#2f6a4a", "#ffcf3a", "#f8f8f2"
