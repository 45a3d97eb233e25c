#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

class AnimationSequencer;

// Shows how much chance time is left, and celebrates its beginning and its end.
class SlotChanceTimeView : public Component {
public:
    void Initialize(int count);
    void Render(int count);
    Task<> PlayAsync(int prev, int current);

private:
    Wired<Label> _count{this, "_count"};
    Wired<ClipPlayer> _startPlayable{this, "_startPlayable"};
    Wired<ClipPlayer> _finishAnimation{this, "_finishAnimation"};
    Wired<AnimationSequencer> _topAnimation{this, "_topAnimation"}; // the banner comes, and goes
};
