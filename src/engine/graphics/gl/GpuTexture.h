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
    // Whether all pixels are known to be opaque. For this, the rows must have been written from the top down.
    bool IsOpaque() const { return _opaqueRows == _height; }

    // Uploads the rows from `firstRow` up to `endRow`, counted from the top and without `endRow` itself. The bitmap
    // must have the size and the format of the texture.
    void Write(const Bitmap& pixels, int firstRow, int endRow);
    // Must be called after the last Write(), because it makes the mipmaps.
    void FinishWriting();
    Bitmap Read();
    void Clear(Color color);
    void SetSampling(TextureWrap wrap, TextureFilter filter);

    void BindAsSource(int unit) const;
    // From now on, everything is drawn into this texture. The whole of it can be drawn on, because the scissor and
    // stencil tests are switched off.
    void BindAsTarget();
    // Fills the stencil buffer with zeros. This texture must be the target.
    void ResetStencil();

    // Both copy the whole texture, and scale it smoothly to the size of the target or of `area`. The window is black
    // outside `area`.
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
