"""One file for each family of pictures. Each function gives a whole drawing; catalogue.py says under which path."""
