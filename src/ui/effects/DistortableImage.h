#pragma once

#include "engine/graphics/Image.h"

// An image whose four corners can be moved, each by its own offset. The offsets are in the local coordinates of the
// image. The picture is stretched to the new corners.
class DistortableImage : public Image {
public:
    Vector2 TopLeftPosition() const { return _topLeft; }
    Vector2 BottomLeftPosition() const { return _bottomLeft; }
    Vector2 TopRightPosition() const { return _topRight; }
    Vector2 BottomRightPosition() const { return _bottomRight; }
    void SetTopLeftPosition(Vector2 offset) { Change(_topLeft, offset); }
    void SetBottomLeftPosition(Vector2 offset) { Change(_bottomLeft, offset); }
    void SetTopRightPosition(Vector2 offset) { Change(_topRight, offset); }
    void SetBottomRightPosition(Vector2 offset) { Change(_bottomRight, offset); }

    std::optional<RoundedBox> Outline() const override { return std::nullopt; }

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<Vector2> _topLeft{this, "TopLeftPosition"};
    Setting<Vector2> _bottomLeft{this, "BottomLeftPosition"};
    Setting<Vector2> _topRight{this, "TopRightPosition"};
    Setting<Vector2> _bottomRight{this, "BottomRightPosition"};
};
