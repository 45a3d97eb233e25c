#pragma once

#include "engine/graphics/Image.h"

// A number that is made of one picture for each digit. SetValue() allocates no memory, so it can be called in every
// frame.
class NumberTextureView : public Component {
public:
    // When the number has more digits than there are images, the first digits are left out. A negative number is shown
    // as 0.
    void SetValue(int number);

private:
    Wired<Image[]> _images{this, "_images"}; // one for each digit, the last digit first
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"}; // the digits from 0 to 9
    // Fills the places in front of the first digit. Without it, they stay empty.
    Setting<std::shared_ptr<Picture>> _emptySprite{this, "_emptySprite"};
    // Moves by `_shiftWidth` for each digit after the first, which keeps the number centred.
    Wired<Rect> _container{this, "_container", Optional};
    Setting<float> _shiftWidth{this, "_shiftWidth"};
};
