#pragma once

#include "engine/scene/Component.h"

#include <vector>

// Fits a camera of the draw's animation to the shape of the screen. The wider the screen, the less is visible at the
// top and the bottom.
class GachaCameraScaler : public Component {
public:
    static constexpr float MinAspect = 2.2037036f;
    static constexpr float MaxAspect = 1.3333334f;
    static constexpr float MinCameraSize = 6.5f;
    static constexpr float MaxCameraSize = 10.743055f;
    static constexpr float MinFOV = 38.5f;
    static constexpr float MaxFOV = 63.631943f;

protected:
    void OnStart() override;
};

namespace Scenes::Gacha::Animation::_00_Common::Scripts {

// Moves nodes to suit the shape of the screen. The layout gives their position for two aspect ratios, from which the
// position for any other ratio is computed.
class GachaAnimationPositionAdjuster : public Component {
protected:
    void OnWake() override;

private:
    Wired<Node[]> _targets{this, "_targets"};
    Setting<Vector2> _aspectRatio1{this, "_aspectRatio1", Vector2{16, 9}};
    Setting<Vector2> _aspectRatio2{this, "_aspectRatio2", Vector2{20, 9}};
    Setting<Vector2> _minRatio{this, "_minRatio", Vector2{4, 3}};
    Setting<Vector2> _maxRatio{this, "_maxRatio", Vector2{2380, 1080}};
    Setting<Vector3> _position1{this, "_position1"};
    Setting<Vector3> _position2{this, "_position2"};
    Setting<bool> _adjustX{this, "_adjustX"};
    Setting<bool> _adjustY{this, "_adjustY"};
    Setting<bool> _adjustZ{this, "_adjustZ"};
};

} // namespace Scenes::Gacha::Animation::_00_Common::Scripts

// Fills a grid with copies of one graphic. The node of this component is in the middle of the grid.
class GachaAnimationGridLayout : public Component {
public:
    void Generate();
    // Destroys all children of the node, except the graphic that is copied.
    void Destroy();

protected:
    void OnWake() override { Generate(); }

private:
    Wired<Graphic> _baseSprite{this, "_baseSprite"};
    Setting<Vector2> _count{this, "_count"}; // columns and rows
    Setting<Vector2> _space{this, "_space"};
};
