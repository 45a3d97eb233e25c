"""藍岸泳隊: the pool is only let to swimming teams, so they are one. Sign: a wave. On stage sea green and coral, cut for dancing."""

NAME, LIGHTS = "藍岸泳隊", ("#3fe0d0", "#ff9a6a")
SEA, CORAL, SAND = "#12707c", "#ff7a5c", "#f4e6cc"
