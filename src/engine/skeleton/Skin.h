#pragma once

#include "engine/math/Vector2.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

class Texture;

// A picture that a slot can show, as triangles in the coordinates of the slot's bone.
struct SlotAttachment {
    struct Point {
        Vector2 position;
        Vector2 uv;
    };

    // The name of the attachment's picture in the atlas.
    std::string name;
    std::shared_ptr<Texture> texture;
    std::vector<Point> points;
    std::vector<std::uint32_t> triangles;
};

// What a figure wears. Poses and motions only tell the name of the attachment that a slot shows, and the skin has the
// picture for this name. Changing a copy of a skin does not change the original.
struct Skin {
    struct Entry {
        int slot = 0;
        std::string name;
        std::shared_ptr<const SlotAttachment> attachment;
    };

    const SlotAttachment* Find(int slot, std::string_view attachmentName) const;
    void Set(int slot, std::string attachmentName, std::shared_ptr<const SlotAttachment> attachment);

    std::string name;
    std::vector<Entry> entries;
};

} // namespace Engine
