#pragma once

#include "engine/graphics/Image.h"

// An image whose hue, saturation and brightness are shifted. The shift travels in its vertices, so that all such images
// share one material and are drawn together.
class ShiftHSBImage : public Image {
public:
    ShiftHSBImage();

    // Degrees of hue; then saturation and brightness, for which 100 changes nothing.
    Vector3 Hsb() const { return _hsb; }
    void SetHsb(Vector3 hsb) { Change(_hsb, hsb); }

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<Vector3> _hsb{this, "_hsb", Vector3{0, 100, 100}};
};
