#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/tasks/CancelToken.h"

namespace Orvel::ADV {

// A layer over the whole stage that does nothing but fade.
class ADVViewSheet : public Component {
public:
    // Takes over from a running fade, whose task then ends as done.
    Task<> FadeAsync(float from, float to, float duration);

private:
    Wired<CanvasGroup> _canvasGroup{this, "_canvasGroup"};
    CancelSource _fadeCanceller;
};

class ADVViewForeground : public ADVViewSheet {};
class ADVViewMiddleground : public ADVViewSheet {};

} // namespace Orvel::ADV
