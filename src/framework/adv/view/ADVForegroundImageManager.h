#pragma once

#include "framework/adv/view/ADVViewSheet.h"

namespace Orvel::ADV {

// The coloured layer in front of the characters.
class ADVForegroundImageManager : public Component {
public:
    Task<> FadeAsync(float from, float to, float duration) { return _foreground->FadeAsync(from, to, duration); }

private:
    Wired<ADVViewForeground> _foreground{this, "_foreground"};
};

} // namespace Orvel::ADV
