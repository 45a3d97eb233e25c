#pragma once

#include "framework/appbase/FadeModuleBase.h"

class TransitionEffect;

// A fading screen with a cover that it can draw over itself. While that is drawn, opening and closing take it away.
// The cover is to stay when the screen's alpha goes to 0: give it a Canvas and a CanvasGroup with ignoresParents.
class TransitionFadeModuleBase : public FadeModuleBase {
public:
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

    bool IsTransitionEnabled() const;
    // Draws the cover, or takes it away in the same direction.
    Task<> TransitAsync(bool isIn);

protected:
    TransitionFadeModuleBase() = default;

    Wired<TransitionEffect> _transition{this, "_transition", Optional};
};
