"""延畢樂隊: the school band whose graduation the water cancelled 31 years ago. Sign: the yellow school cap. On stage they wear what still fits."""

NAME, LIGHTS = "延畢樂隊", ("#7fe06a", "#ffe04f")
GREEN, YELLOW, CHALK = "#2f6a4a", "#ffcf3a", "#f8f8f2"
