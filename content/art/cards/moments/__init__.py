"""One file for each card, in a folder for each unit. Its first line describes the moment that the card shows."""
