#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

#include <optional>

namespace Engine {

// Shows a picture in the world, with the picture's pivot at the node's position. Cameras sort sprites by
// SortingOrder(), then by distance, then by document order.
class Sprite : public Graphic {
public:
    static constexpr float PicturePixelsPerUnit = 100;

    const std::shared_ptr<Picture>& GetPicture() const { return _picture; }
    void SetPicture(std::shared_ptr<Picture> picture) { Change(_picture, std::move(picture)); }

    // The size in units of the world, before the node's scale is applied. Without a size of its own, the sprite is as
    // large as its picture. Otherwise the picture is stretched, except for its border.
    Vector2 Size() const;
    void SetSize(std::optional<Vector2> size) { Change(_size, size); }

    // Mirrors the picture at its pivot.
    void SetFlipX(bool flips) { Change(_flipsX, flips); }

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    Setting<std::optional<Vector2>> _size{this, "spriteSize"};
    Setting<bool> _flipsX{this, "flipX"};
    Setting<bool> _flipsY{this, "flipY"};
};

} // namespace Engine
