#pragma once

#include "engine/graphics/world/Sprite.h"

namespace Engine {
class Label;
}

// The word for one judgement. Activating it starts an animation, which fades the word out at the end.
class EvaluationViewItem : public Component {
public:
    // `mark` is the picture for "fast" or "slow", or null. A combo of 0 is not shown.
    void Show(std::shared_ptr<Picture> word, std::shared_ptr<Picture> mark, int combo);

private:
    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<Sprite> _renderer2{this, "_renderer2"};
    Wired<Label> _combo{this, "_combo"};
};
