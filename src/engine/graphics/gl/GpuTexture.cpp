#include "engine/graphics/gl/GpuTexture.h"

#include "engine/graphics/gl/GraphicsDevice.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <bit>
#include <cstdlib>
#include <vector>

namespace Engine {
namespace {

// The texture unit on which textures are created and changed. Shaders do not use it, so the textures that are bound for
// them stay bound.
constexpr int EditingUnit = 15;

// True once the program is ending. Static textures may then be destroyed after the driver has ended, so their
// destructors must not call the driver. The system frees their memory.
bool isExiting = false;

void StartDevice()
{
    if (GraphicsDevice::IsStarted())
        return;
    GraphicsDevice::Start();
    std::atexit([] { isExiting = true; });
}

GLenum LayoutOf(PixelFormat format)
{
    return format == PixelFormat::Rgba ? GL_RGBA : GL_RED;
}

// Returns whether every pixel is opaque.
bool Premultiply(std::span<std::uint8_t> bytes)
{
    bool isOpaque = true;
    for (std::size_t pixel = 0; pixel < bytes.size(); pixel += 4) {
        const int alpha = bytes[pixel + 3];
        if (alpha == 255)
            continue;
        isOpaque = false;
        for (std::size_t channel = pixel; channel < pixel + 3; ++channel)
            bytes[channel] = std::uint8_t((bytes[channel] * alpha + 127) / 255);
    }
    return isOpaque;
}

void Unpremultiply(std::span<std::uint8_t> bytes)
{
    for (std::size_t pixel = 0; pixel < bytes.size(); pixel += 4) {
        const int alpha = bytes[pixel + 3];
        if (alpha == 0 || alpha == 255)
            continue;
        for (std::size_t channel = pixel; channel < pixel + 3; ++channel)
            bytes[channel] = std::uint8_t(std::min(255, (bytes[channel] * 255 + alpha / 2) / alpha));
    }
}

} // namespace

GpuTexture::GpuTexture(int width, int height, PixelFormat format, bool mipmaps, Content content)
    : _width(width), _height(height), _format(format), _hasMipmaps(mipmaps)
{
    StartDevice();
    glGenTextures(1, &_texture);
    BindAsSource(EditingUnit);
    // The number of mipmaps must be known from the beginning. Otherwise the driver would reserve memory twice.
    const int levels = mipmaps ? std::bit_width(unsigned(std::max(width, height))) : 1;
    glTexStorage2D(GL_TEXTURE_2D, levels, format == PixelFormat::Rgba ? GL_RGBA8 : GL_R8, width, height);
    if (content == Content::Transparent) {
        // The framebuffer is restored at the end, because Submit() may create this texture while it is drawing a batch.
        // The scissor test and the colour mask are not restored: Submit() sets them anew for each batch.
        GLint target = 0;
        glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &target);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, Framebuffer());
        glDisable(GL_SCISSOR_TEST);
        glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, GLuint(target));
    }
    if (format == PixelFormat::Alpha) {
        for (const GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
            glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
    }
}

GpuTexture::~GpuTexture()
{
    if (isExiting)
        return;
    glDeleteFramebuffers(1, &_framebuffer);
    glDeleteRenderbuffers(1, &_stencil);
    glDeleteTextures(1, &_texture);
}

void GpuTexture::Write(const Bitmap& pixels, int firstRow, int endRow)
{
    // Converts a few rows at a time. Converting a whole background at once would need a large block of new memory, and
    // the system is slow to provide that.
    constexpr int StripRows = 32;
    BindAsSource(EditingUnit);
    bool isOpaque = _format == PixelFormat::Rgba;
    std::vector<std::uint8_t> strip;
    for (int top = firstRow; top < endRow; top += StripRows) {
        const int bottom = std::min(top + StripRows, endRow);
        strip.clear();
        for (int row = bottom - 1; row >= top; --row)
            strip.insert(strip.end(), pixels.Row(row).begin(), pixels.Row(row).end());
        if (_format == PixelFormat::Rgba && !Premultiply(strip))
            isOpaque = false;
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, _height - bottom, _width, bottom - top, LayoutOf(_format),
                        GL_UNSIGNED_BYTE, strip.data());
    }
    if (!isOpaque)
        _opaqueRows = std::min(_opaqueRows, firstRow);
    else if (firstRow <= _opaqueRows)
        _opaqueRows = std::max(_opaqueRows, endRow);
}

void GpuTexture::FinishWriting()
{
    BindAsSource(EditingUnit);
    if (_hasMipmaps)
        glGenerateMipmap(GL_TEXTURE_2D);
}

Bitmap GpuTexture::Read()
{
    Bitmap pixels(_width, _height);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, Framebuffer());
    glReadPixels(0, 0, _width, _height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.Bytes().data());
    for (int row = 0; row < _height / 2; ++row)
        std::ranges::swap_ranges(pixels.Row(row), pixels.Row(_height - 1 - row));

    if (_format == PixelFormat::Rgba) {
        Unpremultiply(pixels.Bytes());
        return pixels;
    }
    Bitmap opacities(_width, _height, PixelFormat::Alpha);
    for (std::size_t index = 0; index < opacities.Bytes().size(); ++index)
        opacities.Bytes()[index] = pixels.Bytes()[index * 4];
    return opacities;
}

void GpuTexture::Clear(Color color)
{
    BindAsTarget();
    glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
    glClear(GL_COLOR_BUFFER_BIT);
}

void GpuTexture::SetSampling(TextureWrap wrap, TextureFilter filter)
{
    if (_sampling == std::pair(wrap, filter))
        return;
    _sampling = {wrap, filter};

    const GLint edges = wrap == TextureWrap::Clamp ? GL_CLAMP_TO_EDGE : GL_REPEAT;
    const GLint enlarged = filter == TextureFilter::Smooth ? GL_LINEAR : GL_NEAREST;
    const GLint reduced = filter == TextureFilter::Smooth && _hasMipmaps ? GL_LINEAR_MIPMAP_NEAREST : enlarged;
    BindAsSource(EditingUnit);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, edges);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, edges);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, enlarged);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, reduced);
}

void GpuTexture::BindAsSource(int unit) const
{
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, _texture);
}

void GpuTexture::BindAsTarget()
{
    glBindFramebuffer(GL_FRAMEBUFFER, Framebuffer());
    glViewport(0, 0, _width, _height);
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_STENCIL_TEST);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
}

void GpuTexture::ResetStencil()
{
    if (!_stencil) {
        glGenRenderbuffers(1, &_stencil);
        glBindRenderbuffer(GL_RENDERBUFFER, _stencil);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, _width, _height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, _stencil);
    }
    glClear(GL_STENCIL_BUFFER_BIT);
}

void GpuTexture::CopyTo(GpuTexture& target)
{
    target.BindAsTarget();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, Framebuffer());
    glBlitFramebuffer(0, 0, _width, _height, 0, 0, target._width, target._height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
}

void GpuTexture::CopyToWindow(Box area)
{
    BindAsTarget();
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    if (area.Min() != Vector2{}) {
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    const bool isSameSize = int(area.width) == _width && int(area.height) == _height;
    glBlitFramebuffer(0, 0, _width, _height, int(area.Left()), int(area.Bottom()), int(area.Right()), int(area.Top()),
                      GL_COLOR_BUFFER_BIT, isSameSize ? GL_NEAREST : GL_LINEAR);
}

// Returns the framebuffer of this texture, and creates it at the first call. Does not change the target of drawing.
unsigned GpuTexture::Framebuffer()
{
    if (!_framebuffer) {
        glGenFramebuffers(1, &_framebuffer);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, _framebuffer);
        glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _texture, 0);
    }
    return _framebuffer;
}

} // namespace Engine
