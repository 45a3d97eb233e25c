#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/math/Vector2.h"

#include <functional>
#include <memory>

namespace Engine {

class GpuTexture;
class LatePixels;

enum class TextureWrap { Clamp, Repeat };
enum class TextureFilter { Smooth, Point };

struct TextureOptions {
    TextureWrap wrap = TextureWrap::Clamp;
    TextureFilter filter = TextureFilter::Smooth;
    // Keeps the pixels in memory after they have been uploaded to the graphics device. WritePixels() needs this.
    // Without it, ReadPixels() is not exact, because the device stores premultiplied colours.
    bool readable = false;
    // Also stores smaller copies, so that the picture does not flicker when it is drawn at less than half its size. Not
    // for textures that change often, because each change makes the copies anew.
    bool mipmaps = false;
};

// An image that can be drawn, held by std::shared_ptr. Texture coordinates run from (0, 0), bottom left, to (1, 1), top
// right. A texture may be created on any thread, because its constructor does not use the graphics device.
class Texture {
public:
    explicit Texture(Bitmap pixels, TextureOptions options = {});
    // Calls `decode` when the pixels are first needed, perhaps on a worker thread.
    Texture(int width, int height, std::function<Bitmap()> decode, TextureOptions options = {});
    virtual ~Texture();

    int Width() const { return _width; }
    int Height() const { return _height; }
    Vector2 Size() const { return {float(_width), float(_height)}; }
    virtual bool IsTarget() const { return false; }

    void SetWrap(TextureWrap wrap) { _options.wrap = wrap; }

    Bitmap ReadPixels();
    // Replaces all pixels; the size may change.
    void SetPixels(Bitmap pixels);
    // Replaces some pixels of a readable texture. `row` counts from the top, as in the bitmap.
    void WritePixels(const Bitmap& pixels, int column, int row);

    // The pixels that have not been decoded yet. A worker thread can decode them in advance. Null when the texture
    // already has its pixels.
    std::shared_ptr<LatePixels> AwaitedPixels() const { return _awaited; }
    bool HasDeviceCopy() const { return _uploaded != nullptr; }
    // Whether the graphics device has all pixels as they are now.
    bool IsUploaded() const { return !_awaited && _uploaded && _firstChangedRow >= _endOfChangedRows; }
    // For the renderer: uploads what has changed, and returns the texture on the graphics device.
    GpuTexture& Upload();
    // Uploads the next `rows` rows, so that less is left to do when the texture is first drawn. Returns whether all
    // rows have been uploaded. With 0, the device only reserves the memory. Unlike Upload(), this keeps the pixels in
    // memory, so that ReadPixels() stays fast.
    bool UploadAhead(int rows);

protected:
    // Creates a texture that has no pixels in memory. It is transparent until something is drawn into it.
    Texture(int width, int height, TextureOptions options);

private:
    void FinishLoading();

    int _width;
    int _height;
    TextureOptions _options;
    std::shared_ptr<LatePixels> _awaited;
    Bitmap _pixels;
    int _firstChangedRow = 0;
    int _endOfChangedRows = 0;
    std::unique_ptr<GpuTexture> _uploaded;
};

} // namespace Engine
