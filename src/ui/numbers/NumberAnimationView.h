#pragma once

#include "ui/numbers/NumberTextureView.h"

namespace Engine {
class ClipPlayer;
}

// A number that pops up, such as the points that a note has earned.
class NumberAnimationView : public NumberTextureView {
public:
    void Play();

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
