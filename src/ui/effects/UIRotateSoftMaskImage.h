#pragma once

#include "ui/effects/UISoftMaskImage.h"

// A UISoftMaskImage whose colour texture rotates, while the shape stands still. The mesh is built again in every frame,
// so the image should have few vertices.
class UIRotateSoftMaskImage : public UISoftMaskImage {
protected:
    void Update() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    // The speed of the rotation, in radians per second.
    Setting<float> _speed{this, "_speed", 1.0f};
};
