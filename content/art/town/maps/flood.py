"""大樓梯・上樓舞: the water comes early, and everybody dances up the stairs, one landing ahead of it."""
from . import stairs


def build():
    return stairs.build(isFlooding=True)
