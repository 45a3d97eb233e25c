#include "engine/graphics/files/Png.h"

#include "core/Files.h"

#include <fmt/core.h>
#include <png.h>

#include <stdexcept>

namespace Engine {
namespace {

struct PngImage : png_image {
    PngImage() : png_image{} { version = PNG_IMAGE_VERSION; }
    PngImage(const PngImage&) = delete;
    ~PngImage() { png_image_free(this); }

    bool ReadHead(ByteView bytes)
    {
        return png_image_begin_read_from_memory(this, bytes.data(), bytes.size()) && IsDecodableSize(width, height);
    }
};

} // namespace

std::optional<PixelSize> MeasurePng(ByteView bytes)
{
    PngImage image;
    if (!image.ReadHead(bytes))
        return std::nullopt;
    return PixelSize{int(image.width), int(image.height)};
}

std::optional<Bitmap> DecodePng(ByteView bytes)
{
    PngImage image;
    if (!image.ReadHead(bytes))
        return std::nullopt;
    image.format = PNG_FORMAT_RGBA;
    image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
    Bitmap bitmap(int(image.width), int(image.height));
    if (!png_image_finish_read(&image, nullptr, bitmap.Bytes().data(), 0, nullptr))
        return std::nullopt;
    return bitmap;
}

Bytes EncodePng(const Bitmap& bitmap)
{
    PngImage image;
    image.width = bitmap.Width();
    image.height = bitmap.Height();
    image.format = bitmap.Format() == PixelFormat::Rgba ? PNG_FORMAT_RGBA : PNG_FORMAT_GRAY;

    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    Bytes bytes(size);
    if (!png_image_write_to_memory(&image, bytes.data(), &size, false, bitmap.Bytes().data(), 0, nullptr))
        throw std::runtime_error(fmt::format("The picture cannot be encoded: {}", image.message));
    bytes.resize(size);
    return bytes;
}

void WritePng(const std::filesystem::path& file, const Bitmap& bitmap)
{
    WriteFile(std::filesystem::absolute(file), EncodePng(bitmap));
}

} // namespace Engine
