"""Flat things, each about 200 wide and high, drawn around (0, 0). They are used for icons, for the signs on covers, and
in people's hands.
"""
