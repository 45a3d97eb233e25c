#pragma once

#include "core/Bytes.h"
#include "engine/motion/ClipPlayer.h"

class BingoBallView;

// Shows the balls of one draw in rows, which are filled up with empty frames.
class BingoBallContainer : public Component {
public:
    // Shows new balls in place of the old ones. The numbers of the new balls are hidden at first.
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
