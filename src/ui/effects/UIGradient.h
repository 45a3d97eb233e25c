#pragma once

#include "engine/graphics/MeshModifier.h"
#include "engine/math/Color.h"

// Tints the graphic on its node with a colour gradient from left to right. The gradient runs from the graphic's first
// vertex to its last, which in a text is from the first letter to the last.
class UIGradient : public MeshModifier {
public:
    void SetColor(Color leftColor, Color rightColor);

    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<Color> _leftColor{this, "_leftColor", Color::White};
    Setting<Color> _rightColor{this, "_rightColor", Color::White};
};
