"""Turns drawings into files: what is asked for, how it is rendered, and where results are kept."""
