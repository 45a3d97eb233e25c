#include "engine/graphics/TextureDecoder.h"

#include "engine/graphics/files/Jpeg.h"
#include "engine/graphics/files/Png.h"

namespace Engine {

std::shared_ptr<Texture> DecodeTexture(ByteView bytes, TextureOptions options)
{
    std::optional<Bitmap> pixels = DecodePng(bytes);
    if (!pixels)
        pixels = DecodeJpeg(bytes);
    return pixels ? std::make_shared<Texture>(std::move(*pixels), options) : nullptr;
}

} // namespace Engine
