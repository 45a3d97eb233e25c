#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
} // namespace Engine

class WardLanding;

// The scenery of the download display. As the download advances, the water of a lake sinks, the city lights up, and the
// places beside the stairs open one after another.
class EbbingLake : public Component {
public:
    // `fraction` is the progress: 0 is high water, and at 1 the last step is dry. The water follows smoothly, and never
    // rises again.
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
    Wired<WardLanding[]> _landings{this, "_landings"}; // from the top of the stairs to the bottom
    Wired<Label> _announcementText{this, "_announcementText", Optional};

    float _wanted = 0;
    float _drained = 0;
    std::size_t _openCount = 0;
};
