"""A picture before it is rendered: layers of SVG, some of them lit."""
from dataclasses import dataclass, field


@dataclass(frozen=True)
class Light:
    """Light on a finished figure, made from its outline alone.

    The main light comes from `angle` (0 is the viewer's right, 90 above) and draws a sharp edge and a soft glow.
    """

    colour: str = "#ff4fc4"
    angle: float = 24
    back: str = "#59d8ff"  # a thin edge on the other side
    shadow: str = "#33249a"  # tints what lies away from the light
    strength: float = 1.0
    dark: float = 0.34  # the shadow's opacity
    wide: float = 0.0  # how strongly a lamp or the sun reaches over the whole body
    size: float = 1.0  # 1 suits a head 400 high


@dataclass(frozen=True)
class Layer:
    svg: str
    light: Light = None
    resolution: float = 1.0
    name: str = ""


def soft(*pieces, light=None):
    """A layer that is out of focus. Half the resolution makes its blurs four times as quick."""
    return Layer("".join(pieces), light, 0.5)


@dataclass
class Drawing:
    width: int
    height: int
    layers: tuple  # from back to front; plain SVG text counts as a layer
    views: dict = field(default_factory=dict)  # boxes (x, y, width, height) that can be cut out by name

    def __post_init__(self):
        self.layers = tuple(Layer(layer) if isinstance(layer, str) else layer for layer in self.layers if layer)


def drawing(width, height, *layers):
    return Drawing(width, height, layers)
