#pragma once

#include "framework/appbase/FadeModuleBase.h"

class TransitionEffect;

// Base of screens with a cover, an image that appears and disappears with a wipe from left to right. If the cover is
// visible when the screen has opened, or when the screen closes, a wipe removes the cover.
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
