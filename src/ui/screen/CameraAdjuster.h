#pragma once

#include "engine/scene/Component.h"

// Draws a perspective camera back until a 16:9 picture fits into the screen's safe area, and keeps it there when that
// changes. In between others may move the camera.
class CameraAdjuster : public Component {
public:
    // By which factor the camera has gone back.
    float Scale = 1;

protected:
    void OnWake() override;

private:
    void Adjust();

    float _lowered = 0; // by how much the camera stands lower, for the safe area's sake
};
