#pragma once

#include "engine/graphics/Texture.h"
#include "engine/math/Box.h"

#include <optional>
#include <utility>

namespace Engine {

// A texture on the graphics device. Colours are premultiplied, and rows go from the bottom up. Every such texture can
// also be drawn into.
class GpuTexture {
public:
    enum class Content { Transparent, WrittenNext };

    GpuTexture(int width, int height, PixelFormat format, bool mipmaps, Content content);
    GpuTexture(const GpuTexture&) = delete;
    GpuTexture& operator=(const GpuTexture&) = delete;
    ~GpuTexture();

    PixelFormat Format() const { return _format; }
    // Whether all pixels are known to be opaque. This is only noticed if the rows were written from the top down.
    bool IsOpaque() const { return _opaqueRows == _height; }

    // Uploads the rows from `firstRow` to `endRow - 1`, counted from the top. The bitmap must have the size and the
    // format of the texture.
    void Write(const Bitmap& pixels, int firstRow, int endRow);
    // Makes the mipmaps, so it must be called after the last Write().
    void FinishWriting();
    Bitmap Read();
    void Clear(Color color);
    void SetSampling(TextureWrap wrap, TextureFilter filter);

    void BindAsSource(int unit) const;
    // From now on, everything is drawn into this texture. Switches off the scissor and stencil tests, so that the whole
    // texture can be drawn on.
    void BindAsTarget();
    // Fills the stencil buffer with zeros. This texture must be the target.
    void ResetStencil();

    // CopyTo() scales the texture to the size of the target, and CopyToWindow() to the size of `area`. Outside `area`,
    // the window becomes black.
    void CopyTo(GpuTexture& target);
    void CopyToWindow(Box area);

private:
    unsigned Framebuffer();

    int _width;
    int _height;
    PixelFormat _format;
    bool _hasMipmaps;
    int _opaqueRows = 0; // how many rows from the top are known to be opaque
    std::optional<std::pair<TextureWrap, TextureFilter>> _sampling;
    unsigned _texture = 0;
    unsigned _framebuffer = 0;
    unsigned _stencil = 0;
};

} // namespace Engine
