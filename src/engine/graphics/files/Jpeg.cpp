#include "engine/graphics/files/Jpeg.h"

#include "engine/graphics/files/PixelSize.h"

#include <csetjmp>
#include <cstdio>

#include <jpeglib.h>
// <jerror.h> must come after <jpeglib.h>, because its error codes depend on JPEG_LIB_VERSION.
#include <jerror.h>

namespace Engine {
namespace {

// The library reports an error by calling Fail(), which must not return. So Fail() jumps out of Read(), which skips the
// destructors of Read()'s local variables. Everything that has to be freed is therefore kept outside of Read().
class JpegReader {
public:
    JpegReader()
    {
        _decoder.err = jpeg_std_error(&_errors);
        _decoder.client_data = &_onFailure;
        _errors.error_exit = Fail;
        _errors.emit_message = [](j_common_ptr decoder, int) {
            // When a file ends too early, the library only warns, and fills the rest of the picture with grey. This
            // program treats it as an error.
            if (decoder->err->msg_code == JWRN_JPEG_EOF)
                Fail(decoder);
        };
    }
    JpegReader(const JpegReader&) = delete;
    ~JpegReader() { jpeg_destroy_decompress(&_decoder); }

    bool Read(ByteView bytes, Bitmap& bitmap)
    {
        if (setjmp(_onFailure))
            return false;
        jpeg_create_decompress(&_decoder);
        jpeg_mem_src(&_decoder, bytes.data(), bytes.size());
        jpeg_read_header(&_decoder, TRUE);
        if (!IsDecodableSize(_decoder.image_width, _decoder.image_height))
            return false;

        _decoder.out_color_space = JCS_EXT_RGBA;
        jpeg_start_decompress(&_decoder);
        bitmap = Bitmap(int(_decoder.output_width), int(_decoder.output_height));
        while (_decoder.output_scanline < _decoder.output_height) {
            JSAMPROW row = bitmap.Row(int(_decoder.output_scanline)).data();
            jpeg_read_scanlines(&_decoder, &row, 1);
        }
        return true;
    }

private:
    static void Fail(j_common_ptr decoder) { std::longjmp(*static_cast<std::jmp_buf*>(decoder->client_data), 1); }

    jpeg_decompress_struct _decoder{};
    jpeg_error_mgr _errors{};
    std::jmp_buf _onFailure{};
};

} // namespace

std::optional<Bitmap> DecodeJpeg(ByteView bytes)
{
    Bitmap bitmap;
    if (!JpegReader().Read(bytes, bitmap))
        return std::nullopt;
    return bitmap;
}

} // namespace Engine
