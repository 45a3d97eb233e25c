"""Turns drawings into files: jobs, rendering, and the cache of finished pictures."""
