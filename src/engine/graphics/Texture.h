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
    // Keeps the pixels in memory after they have gone to the graphics device, for exact reading and for WritePixels.
    bool readable = false;
    // Smaller copies keep a picture calm when it is drawn at less than half its size. Not for what changes often.
    bool mipmaps = false;
};

// Pixels to draw with, held by std::shared_ptr. Texture coordinates run from (0, 0) at the bottom left to (1, 1).
// The graphics device is not touched before the first drawing, so a texture may be made on any thread.
class Texture {
public:
    explicit Texture(Bitmap pixels, TextureOptions options = {});
    // Asks for its pixels when they are first needed, perhaps on a worker.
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

    // For whoever has time before the texture needs them; null when it has them.
    std::shared_ptr<LatePixels> AwaitedPixels() const { return _awaited; }
    bool HasDeviceCopy() const { return _uploaded != nullptr; }
    // Whether that is up to date.
    bool IsUploaded() const { return !_awaited && _uploaded && _firstChangedRow >= _endOfChangedRows; }
    // For the renderer: the device's copy, brought up to date.
    GpuTexture& Upload();
    // Brings that many more rows up to date before anything is drawn with it, and tells whether all are. With 0 the
    // device only makes room for them. Until something is drawn the pixels can still be read quickly.
    bool UploadAhead(int rows);

protected:
    // Without pixels in memory: transparent until something is drawn into it.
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
