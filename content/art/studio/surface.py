"""Pixels in memory. This calls the libraries that rsvg-convert itself is based on.

Calling them directly saves a process and a PNG file for each layer. They also blend pictures many times faster than
SVG's filters.
"""
import os
from base64 import b64encode
from ctypes import CDLL, Structure, byref, c_char_p, c_double, c_int, c_size_t, c_void_p, string_at
from enum import IntEnum

from draw.colour import rgb

os.environ["RAYON_NUM_THREADS"] = "1"  # one thread is enough, because the jobs already use all processors


class Library:
    """Calls functions of a C library. A float is passed as a double, an int as an int."""

    def __init__(self, file, prefix):
        self._library, self._prefix = CDLL(file), prefix

    def __getattr__(self, name):
        def call(*arguments, gives=c_int):
            function = getattr(self._library, self._prefix + name)
            function.restype = gives
            result = function(*(c_double(value) if isinstance(value, float) else value for value in arguments))
            return c_void_p(result) if gives is c_void_p else result

        return call


cairo = Library("libcairo.so.2", "cairo_")
rsvg = Library("librsvg-2.so.2", "rsvg_handle_")
pixbuf = Library("libgdk_pixbuf-2.0.so.0", "gdk_pixbuf_")
gobject = Library("libgobject-2.0.so.0", "g_object_")
ARGB32, EXTEND_PAD = 0, 3


class Operator(IntEnum):
    OVER = 2
    ATOP = 5  # draws only where something has been drawn already
    ERASE = 9


class Viewport(Structure):
    _fields_ = [(name, c_double) for name in ("x", "y", "width", "height")]


class Surface:
    def __init__(self, width, height):
        self.width, self.height = max(1, round(width)), max(1, round(height))
        self._surface = cairo.image_surface_create(ARGB32, self.width, self.height, gives=c_void_p)
        self._context = cairo.create(self._surface, gives=c_void_p)

    @staticmethod
    def fromFile(path):
        width, height = c_int(), c_int()
        pixbuf.get_file_info(bytes(path), byref(width), byref(height))
        size = f'width="{width.value}" height="{height.value}"'
        data = f"data:image/{'png' if path.suffix == '.png' else 'jpeg'};base64,{b64encode(path.read_bytes()).decode()}"
        return Surface(width.value, height.value).drawSvg(
            f'<svg xmlns="http://www.w3.org/2000/svg" {size}><image {size} href="{data}"/></svg>'
        )

    def __del__(self):
        cairo.destroy(self._context)
        cairo.surface_destroy(self._surface)

    def drawSvg(self, document):
        text = document.encode()
        handle = rsvg.new_from_data(c_char_p(text), c_size_t(len(text)), None, gives=c_void_p)
        if not handle:
            raise ValueError("the drawing is not well-formed SVG")
        cairo.set_operator(self._context, Operator.OVER)
        isDrawn = rsvg.render_document(handle, self._context, byref(Viewport(0, 0, self.width, self.height)), None)
        gobject.unref(handle)
        if not isDrawn:
            raise ValueError("the drawing cannot be rendered")
        return self

    def fill(self, colour, opacity=1.0):
        cairo.set_operator(self._context, Operator.OVER)
        cairo.set_source_rgba(self._context, *(value / 255 for value in rgb(colour)), float(opacity))
        cairo.paint(self._context)
        return self

    def paint(self, source, operator=Operator.OVER, shift=(0, 0), box=None):
        """Stretches `source`, or the part of it in `box`, over this surface. Beyond the border of `source`, the colours
        of the border continue.
        """
        x, y, width, height = box or (0, 0, source.width, source.height)
        cairo.save(self._context)
        cairo.set_operator(self._context, operator)
        cairo.translate(self._context, float(shift[0]), float(shift[1]))
        cairo.scale(self._context, self.width / width, self.height / height)
        cairo.set_source_surface(self._context, source._surface, float(-x), float(-y))
        cairo.pattern_set_extend(cairo.get_source(self._context, gives=c_void_p), EXTEND_PAD)
        cairo.paint(self._context)
        cairo.restore(self._context)
        return self

    def place(self, source, x, y):
        cairo.set_operator(self._context, Operator.OVER)
        cairo.set_source_surface(self._context, source._surface, float(x), float(y))
        cairo.paint(self._context)

    def blank(self, scale=1.0):
        return Surface(self.width * scale, self.height * scale)

    def scaled(self, scale):
        return self.blank(scale).paint(self)

    def blurred(self, deviation):
        """Returns a blurred surface, which is smaller. Each shift by half a pixel mixes neighbouring pixels, and many
        shifts together are a Gaussian blur.
        """
        result = self.scaled(min(1, 2 / deviation))
        for half in (0.5, -0.5) * 7:
            result = result.blank().paint(result, shift=(half, half))
        return result

    def savePng(self, path):
        if cairo.surface_write_to_png(self._surface, bytes(path)):
            raise OSError(f"cannot write {path}")

    def saveJpeg(self, path):
        cairo.surface_flush(self._surface)
        count = self.width * self.height
        bgra = string_at(cairo.image_surface_get_data(self._surface, gives=c_void_p), count * 4)
        pixels = bytearray(count * 3)
        pixels[0::3], pixels[1::3], pixels[2::3] = bgra[2::4], bgra[1::4], bgra[0::4]
        pixels = bytes(pixels)
        picture = pixbuf.new_from_data(pixels, 0, False, 8, self.width, self.height, self.width * 3, None, None, gives=c_void_p)
        options, values = (c_char_p * 2)(b"quality", None), (c_char_p * 2)(b"93", None)
        isSaved = pixbuf.savev(picture, bytes(path), b"jpeg", options, values, None)
        gobject.unref(picture)
        if not isSaved:
            raise OSError(f"cannot write {path}")
