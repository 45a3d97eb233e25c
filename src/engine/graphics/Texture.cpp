#include "engine/graphics/Texture.h"

#include "engine/graphics/LatePixels.h"
#include "engine/graphics/gl/GpuTexture.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace Engine {

Texture::Texture(Bitmap pixels, TextureOptions options) : Texture(pixels.Width(), pixels.Height(), options)
{
    SetPixels(std::move(pixels));
}

Texture::Texture(int width, int height, std::function<Bitmap()> decode, TextureOptions options)
    : Texture(width, height, options)
{
    _awaited = std::make_shared<LatePixels>(std::move(decode));
}

Texture::Texture(int width, int height, TextureOptions options) : _width(width), _height(height), _options(options)
{
    if (width <= 0 || height <= 0)
        throw std::invalid_argument("A texture needs at least one pixel");
}

Texture::~Texture() = default;

Bitmap Texture::ReadPixels()
{
    FinishLoading();
    if (!_pixels.IsEmpty())
        return _pixels;
    return _uploaded ? _uploaded->Read() : Bitmap(_width, _height);
}

void Texture::SetPixels(Bitmap pixels)
{
    if (pixels.IsEmpty())
        throw std::invalid_argument("A texture needs at least one pixel");
    if (_uploaded && (pixels.Width() != _width || pixels.Height() != _height || pixels.Format() != _uploaded->Format()))
        _uploaded.reset();
    _awaited = nullptr;
    _width = pixels.Width();
    _height = pixels.Height();
    _pixels = std::move(pixels);
    _firstChangedRow = 0;
    _endOfChangedRows = _height;
}

void Texture::WritePixels(const Bitmap& pixels, int column, int row)
{
    if (!_options.readable)
        throw std::logic_error("WritePixels() needs a texture that was created as readable");
    FinishLoading();
    _pixels.Paste(pixels, column, row);
    _firstChangedRow = std::min(_firstChangedRow, row);
    _endOfChangedRows = std::max(_endOfChangedRows, row + pixels.Height());
}

GpuTexture& Texture::Upload()
{
    UploadAhead(_height);
    if (!_options.readable)
        _pixels = {};
    _uploaded->SetSampling(_options.wrap, _options.filter);
    return *_uploaded;
}

bool Texture::UploadAhead(int rows)
{
    FinishLoading();
    if (!_uploaded) {
        const auto content = _pixels.IsEmpty() ? GpuTexture::Content::Transparent : GpuTexture::Content::WrittenNext;
        _uploaded = std::make_unique<GpuTexture>(_width, _height, _pixels.Format(), _options.mipmaps, content);
    }
    if (IsUploaded())
        return true;

    const int endRow = std::min(_firstChangedRow + rows, _endOfChangedRows);
    _uploaded->Write(_pixels, _firstChangedRow, endRow);
    _firstChangedRow = endRow;
    if (endRow < _endOfChangedRows)
        return false;
    _uploaded->FinishWriting();
    _firstChangedRow = _height;
    _endOfChangedRows = 0;
    return true;
}

void Texture::FinishLoading()
{
    if (_awaited)
        SetPixels(std::exchange(_awaited, nullptr)->Take());
}

} // namespace Engine
