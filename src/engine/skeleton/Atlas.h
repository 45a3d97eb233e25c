#pragma once

#include "engine/math/Vector2.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

class Texture;

struct AtlasPage {
    std::string fileName;
    int width = 0;
    int height = 0;
    std::shared_ptr<Texture> texture;
};

// The area of an atlas page that holds one picture. `x` and `y` are its top left corner, in pixels from the page's top
// left corner.
struct AtlasRegion {
    std::string name;
    std::shared_ptr<AtlasPage> page;
    int x = 0;
    int y = 0;
    // The size of the picture when it is upright, in pixels. A turned picture lies on its left side in the page, where
    // it is `height` pixels wide and `width` pixels high.
    int width = 0;
    int height = 0;
    bool isTurned = false;
    // Before packing, the empty rim of each picture was cut off. `fullSize` is the size before that. `offset` is the
    // distance from the bottom left corner of the full picture to that of the remaining part, in pixels.
    Vector2 offset;
    Vector2 fullSize;
    int index = -1;
    // The size at which the picture is drawn, in pixels. When several pages are packed into one texture, they may be
    // scaled down. `width` and `height` then shrink, but this size stays the same.
    Vector2 drawnSize;

    // Returns the texture coordinates for a point of the upright picture. `fraction` runs from (0, 0) at the picture's
    // bottom left to (1, 1) at its top right.
    Vector2 UvAt(Vector2 fraction) const;
};

// The pictures that are packed into one page. In the text of an atlas, the first line is empty, the second is the name
// of the page's picture file, and the third is the page's width and height. Each further line describes a region:
//
//     name x y width height turned offsetX offsetY fullWidth fullHeight index
struct Atlas {
    // Throws std::runtime_error when the text is not an atlas.
    static Atlas Parse(std::string_view text, std::shared_ptr<Texture> texture = nullptr);

    const AtlasRegion* Find(std::string_view name) const;

    std::shared_ptr<AtlasPage> page;
    std::vector<AtlasRegion> regions;
};

} // namespace Engine
