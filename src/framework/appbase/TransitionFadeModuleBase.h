#pragma once

#include "framework/appbase/FadeModuleBase.h"

class TransitionEffect;

// Base of screens that can be covered by a wipe. If a screen is covered when it opens or closes, another wipe removes
// the cover. The screen itself may be transparent at that time. To stay visible, the cover needs a Canvas, and a
// CanvasGroup with `ignoresParents`.
class TransitionFadeModuleBase : public FadeModuleBase {
public:
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

    bool IsTransitionEnabled() const;
    // Draws the cover with a wipe, or removes it with a wipe in the same direction.
    Task<> TransitAsync(bool isIn);

protected:
    TransitionFadeModuleBase() = default;

    Wired<TransitionEffect> _transition{this, "_transition", Optional};
};
