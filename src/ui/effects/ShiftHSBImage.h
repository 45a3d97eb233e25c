#pragma once

#include "engine/graphics/Image.h"

// An image whose hue, saturation and brightness can be changed. The change is stored in the vertices, so that all
// images of this class share one material and can be drawn together.
class ShiftHSBImage : public Image {
public:
    ShiftHSBImage();

    // The x is the rotation of the hue, in degrees. The y is the saturation and the z the brightness, in percent of the
    // original.
    Vector3 Hsb() const { return _hsb; }
    void SetHsb(Vector3 hsb) { Change(_hsb, hsb); }

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    Setting<Vector3> _hsb{this, "_hsb", Vector3{0, 100, 100}};
};
