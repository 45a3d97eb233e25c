"""藍岸泳隊: a band that calls itself a swimming team, because the pool is only rented to such teams. Sign: a wave. Stage
clothes: sea green and coral, cut for dancing.
"""

NAME, LIGHTS = "藍岸泳隊", ("#3fe0d0", "#ff9a6a")
SEA, CORAL, SAND = "#12707c", "#ff7a5c", "#f4e6cc"
