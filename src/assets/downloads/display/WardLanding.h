#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
} // namespace Engine

// The download display shows stairs in a lake, whose water sinks as the download advances. This is a place beside the
// stairs. It is dark until the water has sunk below its step.
class WardLanding : public Component {
public:
    int Step() const { return _step; }
    // The announcement that is shown when the place lights up.
    const std::string& Announcement() const { return _announcement; }

    void LightUp();

private:
    Setting<int> _step{this, "_step", 0};
    Setting<std::string> _announcement{this, "_announcement"};
    Wired<Image> _house{this, "_house"};
    Wired<Image> _glow{this, "_glow"};
    Wired<Label> _plate{this, "_plate", Optional};
};
