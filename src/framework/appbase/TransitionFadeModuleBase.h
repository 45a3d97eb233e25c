#pragma once

#include "framework/appbase/FadeModuleBase.h"

class TransitionEffect;

// Base of screens that can also be covered and uncovered by a wipe. If the cover is drawn when the screen opens or
// closes, it is wiped away. At that time the alpha of the screen may be 0. So that the cover is still visible, it needs
// a Canvas, and a CanvasGroup with `ignoresParents`.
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
