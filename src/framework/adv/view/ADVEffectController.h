#pragma once

#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// The root of a film. A film is an effect that covers the whole stage, either behind or in front of the characters.
class ADVEffectController : public ADVViewObjectBase {
public:
    virtual Task<> ShowAsync(float fadeTime);
    // Fades the film out and makes it inactive. When ShowAsync() is called during the fade, the film stays active.
    virtual Task<> HideAsync(float fadeTime);

private:
    int _showCount = 0;
};

} // namespace Orvel::ADV
