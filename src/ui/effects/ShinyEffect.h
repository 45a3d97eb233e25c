#pragma once

#include "engine/graphics/TextureImage.h"

// A streak of light that crosses its rectangle again and again, while its node is active.
class ShinyEffect : public Component {
public:
    // Below 0 it is that far into its round already, so that streaks which begin at different times keep step.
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
