#pragma once

#include "engine/graphics/Image.h"

// A number that is drawn with one picture for each digit. SetValue() allocates no memory, so it can be called in every
// frame.
class NumberTextureView : public Component {
public:
    // If there are fewer images than digits, the first digits are not shown. A negative number is shown as 0.
    void SetValue(int number);

private:
    Wired<Image[]> _images{this, "_images"}; // one for each digit; the first image is for the last digit
    Setting<std::vector<std::shared_ptr<Picture>>> _sprites{this, "_sprites"}; // the digits from 0 to 9
    // The picture for the unused images to the left of the number. If it is null, these images are hidden.
    Setting<std::shared_ptr<Picture>> _emptySprite{this, "_emptySprite"};
    // Moves by `_shiftWidth` for each digit after the first. This keeps the number centred.
    Wired<Rect> _container{this, "_container", Optional};
    Setting<float> _shiftWidth{this, "_shiftWidth"};
};
