#pragma once

#include "core/Bytes.h"
#include "engine/motion/ClipPlayer.h"

class BingoBallView;

// The balls of one draw. Empty frames fill its rows up.
class BingoBallContainer : public Component {
public:
    // In the place of the former balls.
    void RenderHidingNumbers(const Bytes& numbers);
    void AllOpenImmediately();

    const std::vector<Ref<ClipPlayer>>& OpenAnimations() const { return _openAnimations; }

private:
    Wired<BingoBallView> _ballBase{this, "_ballBase"};
    Setting<int> _framesInRow{this, "_framesInRow", 1};
    Setting<int> _leastFrames{this, "_leastFrames", 0};
    std::vector<Ref<BingoBallView>> _frames;
    std::vector<Ref<ClipPlayer>> _openAnimations;
};
