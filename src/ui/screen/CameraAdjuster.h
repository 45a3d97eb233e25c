#pragma once

#include "engine/scene/Component.h"

// When it wakes, draws a perspective camera back until a 16:9 picture fits into the screen's safe area.
class CameraAdjuster : public Component {
public:
    // By which factor the camera has gone back.
    float Scale = 1;

protected:
    void OnWake() override;
};
