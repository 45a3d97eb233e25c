"""One file for each card, by unit. Its first line tells the moment."""
