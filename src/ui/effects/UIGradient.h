#pragma once

#include "engine/graphics/MeshModifier.h"
#include "engine/math/Color.h"

// Tints the graphic of its node from left to right: from its first vertex to its last, so a text along its letters.
class UIGradient : public MeshModifier {
public:
    void SetColor(Color leftColor, Color rightColor);

    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<Color> _leftColor{this, "_leftColor", Color::White};
    Setting<Color> _rightColor{this, "_rightColor", Color::White};
};
