#pragma once

#include "engine/graphics/TextureImage.h"

// A streak of light that crosses its rectangle again and again, while its node is active.
class ShinyEffect : public Component {
public:
    // Delays the first streak. A negative delay starts the effect in the middle of its cycle. So several effects can be
    // synchronized, although they start at different times.
    void SetInitialPlayDelay(float seconds) { _time = -seconds; }

protected:
    void OnActive() override { Place(); }
    void Update() override;

private:
    void Place();

    Wired<TextureImage> _streak{this, "_streak"};
    Setting<float> _duration{this, "_duration", 0.9f};
    Setting<float> _pause{this, "_pause", 1.3f};
    float _time = 0;
};
