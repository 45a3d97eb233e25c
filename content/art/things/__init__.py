"""Flat things, each about 200 wide and high round (0, 0). They serve as icons, as signs on covers, and in people's hands."""
