"""Makes a moving model of any person: one picture with all parts, and a text that tells how named values bend the
parts.
"""
