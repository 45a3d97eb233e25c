#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

#include <optional>

namespace Engine {

// Shows a picture in the world, with the picture's pivot at the node's position. Cameras sort sprites by order, then by
// distance, then by their place in the document.
class Sprite : public Graphic {
public:
    static constexpr float PicturePixelsPerUnit = 100;

    const std::shared_ptr<Picture>& GetPicture() const { return _picture; }
    void SetPicture(std::shared_ptr<Picture> picture) { Change(_picture, std::move(picture)); }

    // In units of the world, without the node's scale. If a size is set, the picture is stretched to it, except for its
    // border.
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
