#pragma once

#include "engine/scene/Component.h"

// Moves a perspective camera back until a 16:9 picture fits into the safe area of the screen. This is repeated whenever
// the screen changes. At other times, other code may move the camera.
class CameraAdjuster : public Component {
public:
    // The factor by which the distance of the camera has been increased.
    float Scale = 1;

protected:
    void OnWake() override;

private:
    void Adjust();

    // The distance by which the camera has been lowered. A lower camera shows the picture higher on the screen, and so
    // keeps it above the unsafe area at the lower edge.
    float _lowered = 0;
};
