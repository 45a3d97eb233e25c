#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/Picture.h"

#include <optional>

namespace Engine {

// A picture in the world, hung by its pivot. Cameras sort sprites by order, then by distance, then as in the document.
class Sprite : public Graphic {
public:
    static constexpr float PicturePixelsPerUnit = 100;

    const std::shared_ptr<Picture>& GetPicture() const { return _picture; }
    void SetPicture(std::shared_ptr<Picture> picture) { Change(_picture, std::move(picture)); }

    // In units of the world, before scaling. A size that is set stretches the picture, sliced when it has a border.
    Vector2 Size() const;
    void SetSize(std::optional<Vector2> size) { Change(_size, size); }

    // About the pivot.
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
