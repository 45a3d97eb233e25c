#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
} // namespace Engine

// A place by the stairs of the download display. It lies dark under the water until its doorstep is dry.
class WardLanding : public Component {
public:
    int Step() const { return _step; }
    // What the loudspeaker says when the place opens.
    const std::string& Announcement() const { return _announcement; }

    void LightUp();

private:
    Setting<int> _step{this, "_step", 0};
    Setting<std::string> _announcement{this, "_announcement"};
    Wired<Image> _house{this, "_house"};
    Wired<Image> _glow{this, "_glow"};
    Wired<Label> _plate{this, "_plate", Optional};
};
