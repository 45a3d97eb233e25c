#pragma once

#include "framework/appbase/FadeModuleBase.h"

class TransitionEffect;

// Base of screens that can be covered by a wipe, an image that appears from left to right. If the screen is covered
// when it has opened or when it closes, another wipe removes the cover.
//
// The cover needs a Canvas, and a CanvasGroup with `ignoresParents`, so that it stays visible while the screen itself
// is transparent.
class TransitionFadeModuleBase : public FadeModuleBase {
public:
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

    bool IsTransitionEnabled() const;
    // With `isIn`, a wipe covers the screen. Otherwise, a wipe in the same direction removes the cover.
    Task<> TransitAsync(bool isIn);

protected:
    TransitionFadeModuleBase() = default;

    Wired<TransitionEffect> _transition{this, "_transition", Optional};
};
