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

// A part of a page, in pixels from its top left corner.
struct AtlasRegion {
    std::string name;
    std::shared_ptr<AtlasPage> page;
    int x = 0;
    int y = 0;
    // As it stands upright. A turned region lies on its left side and covers height × width of the page.
    int width = 0;
    int height = 0;
    bool isTurned = false;
    // Where it lies, from bottom left, in the full picture from which its empty rim was cut.
    Vector2 offset;
    Vector2 fullSize;
    int index = -1;
    // The size that it is drawn at, which stays when its page is shrunk.
    Vector2 drawnSize;

    // The texture coordinates of a point of the upright region, given from (0, 0) at its bottom left to (1, 1).
    Vector2 UvAt(Vector2 fraction) const;
};

// Names the parts of one picture. As text: an empty line, the page's file, "width height", then a line per region:
// name x y width height turned offsetX offsetY fullWidth fullHeight index.
struct Atlas {
    // Throws std::runtime_error for a text that is none.
    static Atlas Parse(std::string_view text, std::shared_ptr<Texture> texture = nullptr);

    // The first of that name; null when there is none.
    const AtlasRegion* Find(std::string_view name) const;

    std::shared_ptr<AtlasPage> page;
    std::vector<AtlasRegion> regions;
};

} // namespace Engine
