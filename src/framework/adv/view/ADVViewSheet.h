#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/tasks/CancelToken.h"

namespace Orvel::ADV {

// A layer that covers the whole stage and can only be faded.
class ADVViewSheet : public Component {
public:
    // Replaces a running fade, whose task then succeeds.
    Task<> FadeAsync(float from, float to, float duration);

private:
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    CancelSource _fadeCanceller;
};

class ADVViewForeground : public ADVViewSheet {};
class ADVViewMiddleground : public ADVViewSheet {};

} // namespace Orvel::ADV
