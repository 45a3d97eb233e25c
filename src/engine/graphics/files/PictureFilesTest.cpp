#include "core/Files.h"
#include "engine/graphics/TextureDecoder.h"
#include "engine/graphics/files/Png.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/testing/LooksLike.h"

#include <cstdio>
#include <jpeglib.h>

namespace Engine {
namespace {

constexpr Color Pink = Color::FromHex(0xFF4FA8);

Bitmap PinkAboveBlack()
{
    Bitmap bitmap(32, 64, Color::Black);
    bitmap.Paste(Bitmap(32, 32, Pink), 0, 0);
    return bitmap;
}

Bytes EncodeJpeg(Bitmap bitmap)
{
    jpeg_compress_struct encoder;
    jpeg_error_mgr errors;
    encoder.err = jpeg_std_error(&errors);
    jpeg_create_compress(&encoder);
    unsigned char* memory = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&encoder, &memory, &size);
    encoder.image_width = bitmap.Width();
    encoder.image_height = bitmap.Height();
    encoder.input_components = 4;
    encoder.in_color_space = JCS_EXT_RGBA;
    jpeg_set_defaults(&encoder);
    jpeg_start_compress(&encoder, TRUE);
    for (int row = 0; row < bitmap.Height(); ++row) {
        JSAMPROW pixels = bitmap.Row(row).data();
        jpeg_write_scanlines(&encoder, &pixels, 1);
    }
    jpeg_finish_compress(&encoder);
    jpeg_destroy_compress(&encoder);
    const Bytes bytes(memory, memory + size);
    std::free(memory);
    return bytes;
}

TEST(PictureFiles, AWrittenPngIsReadBackExactly)
{
    Bitmap bitmap = PinkAboveBlack();
    bitmap.SetPixel(3, 5, Pink.WithAlpha(0.1f));
    const TemporaryFolder folder;
    WritePng(folder.Path() / "new" / "picture.png", bitmap);

    EXPECT_TRUE(DecodeTexture(*ReadFile(folder.Path() / "new" / "picture.png"))->ReadPixels() == bitmap);
    EXPECT_FALSE(GraphicsDevice::IsStarted());
}

TEST(PictureFiles, AJpegIsRecognisedByItsContent)
{
    const auto texture = DecodeTexture(EncodeJpeg(PinkAboveBlack()));
    ASSERT_TRUE(texture);
    EXPECT_EQ(texture->Size(), (Vector2{32, 64}));
    EXPECT_TRUE(LooksLike(texture->ReadPixels().Pixel(16, 8), Pink));
    EXPECT_TRUE(LooksLike(texture->ReadPixels().Pixel(16, 56), Color::Black));
}

TEST(PictureFiles, AnInvalidPictureFileDecodesToNull)
{
    const auto cutShort = [](Bytes bytes) { return Bytes(bytes.begin(), bytes.end() - 30); };
    const std::pair<const char*, Bytes> cases[] = {
        {"nothing", {}},
        {"text", ToBytes("<html>404</html>")},
        {"the beginning of a PNG", cutShort(EncodePng(PinkAboveBlack()))},
        {"the beginning of a JPEG", cutShort(EncodeJpeg(PinkAboveBlack()))},
        {"too wide a PNG", EncodePng(Bitmap(20000, 1))},
    };
    for (const auto& [what, bytes] : cases)
        EXPECT_FALSE(DecodeTexture(bytes)) << what;
}

} // namespace
} // namespace Engine
