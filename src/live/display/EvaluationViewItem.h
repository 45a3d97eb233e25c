#pragma once

#include "engine/graphics/world/Sprite.h"

namespace Engine {
class Label;
}

// The word for one judgement. Its clip starts when it is activated, and lets it fade.
class EvaluationViewItem : public Component {
public:
    // The mark may be null. A combo of 0 is not shown.
    void Show(std::shared_ptr<Picture> word, std::shared_ptr<Picture> mark, int combo);

private:
    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<Sprite> _renderer2{this, "_renderer2"};
    Wired<Label> _combo{this, "_combo"};
};
