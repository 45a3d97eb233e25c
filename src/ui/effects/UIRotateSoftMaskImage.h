#pragma once

#include "ui/effects/UISoftMaskImage.h"

// A soft-masked image whose colour texture turns behind the shape. Its mesh is built in every frame: keep it simple.
class UIRotateSoftMaskImage : public UISoftMaskImage {
protected:
    void Update() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    // Radians per second of the game's clock.
    Setting<float> _speed{this, "_speed", 1.0f};
};
