#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
} // namespace Engine

class WardLanding;

// The scenery of the download display: the lake runs out, the city lights up, and the ward opens place by place.
class EbbingLake : public Component {
public:
    // From 0, high water, to 1, the last step. The water follows smoothly, and never rises again.
    void Drain(float fraction) { _wanted = std::max(_wanted, fraction); }

protected:
    void OnWake() override { Show(); }
    void Update() override;

private:
    void Show();

    Setting<float> _highWater{this, "_highWater", 0};
    Setting<float> _stepHeight{this, "_stepHeight", 0};
    Wired<Rect> _water{this, "_water"};
    Wired<Image> _waves{this, "_waves"};
    Wired<Rect> _boat{this, "_boat"};
    Wired<Image> _cityLights{this, "_cityLights"};
    Wired<Image> _wardLights{this, "_wardLights"};
    Wired<WardLanding[]> _landings{this, "_landings"}; // from the top down
    Wired<Label> _announcementText{this, "_announcementText", Optional};

    float _wanted = 0;
    float _drained = 0;
    std::size_t _openCount = 0;
};
