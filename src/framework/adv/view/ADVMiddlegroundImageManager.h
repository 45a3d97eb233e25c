#pragma once

#include "framework/adv/view/ADVViewSheet.h"

namespace Orvel::ADV {

// The coloured layer between the background and the characters.
class ADVMiddlegroundImageManager : public Component {
public:
    Task<> FadeAsync(float from, float to, float duration) { return _middleground->FadeAsync(from, to, duration); }

private:
    Wired<ADVViewMiddleground> _middleground{this, "_middleground"};
};

} // namespace Orvel::ADV
