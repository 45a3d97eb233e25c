#pragma once

#include "engine/math/Box.h"
#include "engine/math/Margins.h"

#include <memory>
#include <optional>
#include <string_view>

namespace Engine {

class Texture;

struct PictureOptions {
    // In the texture's pixels from bottom left; the whole texture when empty.
    std::optional<Box> region;
    // In the texture's pixels: the edges that a sliced image does not stretch.
    Margins border;
    Vector2 pivot{0.5f, 0.5f};
    // Pixels of the texture per unit of a canvas: 2 for a picture that is drawn finer than it is meant to be shown.
    float density = 1;
};

// A part of a texture with a border and a pivot: what images and sprites show. Held by std::shared_ptr, never changed.
class Picture {
public:
    explicit Picture(std::shared_ptr<Texture> texture, PictureOptions options = {});

    // Null when the texture is.
    static std::shared_ptr<Picture> From(std::shared_ptr<Texture> texture, PictureOptions options = {});
    // A picture that ships with the program: "ui/icons/home" is drawn in content/pictures/ui/icons/home.svg. The
    // drawing's viewBox is its size in units; its root element may carry data-border="left top right bottom" in those
    // units and data-pivot="x y". Null, with a log line, when there is none. Everybody gets the same object.
    static std::shared_ptr<Picture> Load(std::string_view name);
    // Lets go of the packaged pictures that nobody holds.
    static void UnloadUnused();

    const std::shared_ptr<Texture>& GetTexture() const { return _texture; }
    Box Region() const { return _region; }
    Vector2 Pivot() const { return _pivot; }
    // In units of a canvas.
    Vector2 Size() const { return _region.Size() / _density; }
    Margins Border() const { return _border * (1 / _density); }
    // Texture coordinates of the whole picture, and of what lies inside its border.
    Box Uv() const;
    Box InnerUv() const;

private:
    std::shared_ptr<Texture> _texture;
    Box _region;
    Margins _border;
    Vector2 _pivot;
    float _density;
};

// In layouts, both are the name of a packaged picture; no text is none.
void ParseSetting(std::string_view text, std::shared_ptr<Picture>& picture);
void ParseSetting(std::string_view text, std::shared_ptr<Texture>& texture);

} // namespace Engine
