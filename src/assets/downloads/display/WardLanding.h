#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
} // namespace Engine

// A place beside the stairs of the download display. It is dark until the water has sunk below its doorstep.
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
