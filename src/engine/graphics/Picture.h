#pragma once

#include "engine/math/Box.h"
#include "engine/math/Margins.h"

#include <memory>
#include <optional>
#include <string_view>

namespace Engine {

class Texture;

struct PictureOptions {
    // The part of the texture that the picture shows, in pixels from bottom left. Without a value, this is the whole
    // texture.
    std::optional<Box> region;
    // The widths of the picture's edges that keep their size when the picture is stretched, in pixels of the texture.
    Margins border;
    Vector2 pivot{0.5f, 0.5f};
    // How many pixels of the texture make one canvas unit. With 2, a picture of 200 pixels is 100 units wide.
    float density = 1;
};

// What an Image or a Sprite shows: a part of a texture, with a border and a pivot. Held by std::shared_ptr, and never
// changed.
class Picture {
public:
    explicit Picture(std::shared_ptr<Texture> texture, PictureOptions options = {});

    // Returns null when the texture is null.
    static std::shared_ptr<Picture> From(std::shared_ptr<Texture> texture, PictureOptions options = {});
    // Returns a picture that ships with the program or was added to RegisteredPictures. All callers get the same
    // object. When there is no such picture, returns null and logs an error.
    //
    // "ui/icons/home" is drawn in content/pictures/ui/icons/home.svg. The viewBox of this file is the picture's size in
    // units. Its root element may have data-border="left top right bottom", also in units, and data-pivot="x y".
    static std::shared_ptr<Picture> Load(std::string_view name);
    static void UnloadUnused();

    const std::shared_ptr<Texture>& GetTexture() const { return _texture; }
    Box Region() const { return _region; }
    Vector2 Pivot() const { return _pivot; }
    // In canvas units.
    Vector2 Size() const { return _region.Size() / _density; }
    Margins Border() const { return _border * (1 / _density); }
    // Texture coordinates. InnerUv() leaves out the border.
    Box Uv() const;
    Box InnerUv() const;

private:
    std::shared_ptr<Texture> _texture;
    Box _region;
    Margins _border;
    Vector2 _pivot;
    float _density;
};

// These functions read a picture or a texture from a layout. `text` is a name for Picture::Load(). An empty text gives
// null.
void ParseSetting(std::string_view text, std::shared_ptr<Picture>& picture);
void ParseSetting(std::string_view text, std::shared_ptr<Texture>& texture);

} // namespace Engine
