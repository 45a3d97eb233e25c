#pragma once

#include "engine/scene/Component.h"

// Moves a perspective camera back until a 16:9 picture fits into the safe area of the screen, and adjusts it again when
// the screen changes. Between these changes, other code may move the camera.
class CameraAdjuster : public Component {
public:
    // The factor by which the camera has been moved back.
    float Scale = 1;

protected:
    void OnWake() override;

private:
    void Adjust();

    float _lowered = 0; // how far the camera has been lowered, so that the picture is above the unsafe lower edge
};
