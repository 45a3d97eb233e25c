"""One file for each family of pictures. Each function gives a whole drawing; catalogue/ says under which path."""
