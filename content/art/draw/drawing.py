"""A picture before it is rendered: layers of SVG, some of which are lit."""
from dataclasses import dataclass, field


@dataclass(frozen=True)
class Light:
    """The light on a figure. It is computed from the outline of the finished figure.

    The main light comes from `angle`: 0 is the viewer's right, 90 is above. It draws a sharp edge and a soft glow.
    """

    colour: str = "#ff4fc4"
    angle: float = 24
    back: str = "#59d8ff"  # colour of a thin edge on the opposite side
    shadow: str = "#33249a"  # colour of the parts that the light does not reach
    strength: float = 1.0
    dark: float = 0.34  # opacity of the shadow
    wide: float = 0.0  # how strongly a lamp or the sun lights the whole body
    size: float = 1.0  # scale of all widths; 1 is for a head that is 400 high


@dataclass(frozen=True)
class Layer:
    svg: str
    light: Light = None
    resolution: float = 1.0
    name: str = ""


def soft(*pieces, light=None):
    """A layer that is out of focus. It has half the resolution, because blurring is then four times as fast."""
    return Layer("".join(pieces), light, 0.5)


@dataclass
class Drawing:
    width: int
    height: int
    layers: tuple  # from back to front; a plain string of SVG is a layer, too
    views: dict = field(default_factory=dict)  # boxes (x, y, width, height) by name, which can be cut out

    def __post_init__(self):
        self.layers = tuple(Layer(layer) if isinstance(layer, str) else layer for layer in self.layers if layer)


def drawing(width, height, *layers):
    return Drawing(width, height, layers)
