"""One file for each card, sorted by unit. Its first line tells the moment that the card shows."""
