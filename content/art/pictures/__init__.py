"""One file for each family of pictures. Each function returns a whole drawing. catalogue/ tells the path at which it is
used.
"""
