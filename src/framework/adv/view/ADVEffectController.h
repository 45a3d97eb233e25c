#pragma once

#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// The root of each film that scripts lay over or under the people.
class ADVEffectController : public ADVViewObjectBase {
public:
    virtual Task<> ShowAsync(float fadeTime);
    // A show that comes in between keeps it.
    virtual Task<> HideAsync(float fadeTime);

private:
    int _showCount = 0;
};

} // namespace Orvel::ADV
