#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"

class AnimationSequencer;

// Shows how many plays of chance time are left, and plays an animation when chance time begins, is prolonged or ends.
class SlotChanceTimeView : public Component {
public:
    void Initialize(int count);
    void Render(int count);
    Task<> PlayAsync(int prev, int current);

private:
    Wired<Label> _count{this, "_count"};
    Wired<ClipPlayer> _startPlayable{this, "_startPlayable"};
    Wired<ClipPlayer> _finishAnimation{this, "_finishAnimation"};
    Wired<AnimationSequencer> _topAnimation{this, "_topAnimation"}; // Play(0) shows the banner, Play(1) hides it
};
