#pragma once

#include "engine/graphics/Texture.h"
#include "engine/math/Box.h"

#include <optional>
#include <utility>

namespace Engine {

// A texture on the graphics device: premultiplied, rows from the bottom up. Any of them can be drawn into.
class GpuTexture {
public:
    enum class Content { Transparent, WrittenNext };

    GpuTexture(int width, int height, PixelFormat format, bool mipmaps, Content content);
    GpuTexture(const GpuTexture&) = delete;
    GpuTexture& operator=(const GpuTexture&) = delete;
    ~GpuTexture();

    PixelFormat Format() const { return _format; }
    // As far as rows were written from the top down.
    bool IsOpaque() const { return _opaqueRows == _height; }

    // The bitmap has the texture's size and format; its rows count from the top.
    void Write(const Bitmap& pixels, int firstRow, int endRow);
    // After the last of several writes.
    void FinishWriting();
    Bitmap Read();
    void Clear(Color color);
    void SetSampling(TextureWrap wrap, TextureFilter filter);

    void BindAsSource(int unit) const;
    // Drawing goes here from now on, all over and without tests.
    void BindAsTarget();
    // Gives the bound target a stencil buffer full of zeros.
    void ResetStencil();

    // Both stretch the whole of this texture smoothly. The window is black outside `area`.
    void CopyTo(GpuTexture& target);
    void CopyToWindow(Box area);

private:
    unsigned Framebuffer();

    int _width;
    int _height;
    PixelFormat _format;
    bool _hasMipmaps;
    int _opaqueRows = 0; // from the top
    std::optional<std::pair<TextureWrap, TextureFilter>> _sampling;
    unsigned _texture = 0;
    unsigned _framebuffer = 0;
    unsigned _stencil = 0;
};

} // namespace Engine
