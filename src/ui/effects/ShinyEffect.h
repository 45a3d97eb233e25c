#pragma once

#include "engine/graphics/TextureImage.h"

// A streak of light that crosses its rectangle again and again, while its node is active.
class ShinyEffect : public Component {
public:
    // A negative delay starts the effect in the middle of its cycle. So effects that begin at different times can run
    // in step.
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
