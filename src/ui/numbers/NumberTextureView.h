#pragma once

#include "engine/graphics/Image.h"

// A number made of one picture for each digit. Setting it allocates nothing, so it may count in every frame.
class NumberTextureView : public Component {
public:
    // Digits for which there is no slot are left out, from the front. Less than 0 shows as 0.
    void SetValue(int number);

private:
    Wired<Image[]> _images{this, "_images"};                                   // The ones first.
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"}; // From 0 to 9.
    // For the slots above the highest digit; without it they are hidden.
    Setting<std::shared_ptr<Picture>> _emptySprite{this, "_emptySprite"};
    // Is moved by `_shiftWidth` for each slot that is drawn beside the ones, which keeps a number centred.
    Wired<Rect> _container{this, "_container", Optional};
    Setting<float> _shiftWidth{this, "_shiftWidth"};
};
