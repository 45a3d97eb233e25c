#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/scene/Operation.h"

// The flash of light at the end of an announcement. Its clip calls GoNext() when the light fills the screen and
// the next scene can begin.
class GachaAnimationFadeOut : public Component {
public:
    Task<> PlayAsync(CancelToken token);
    void GoNext() { _canGoNext = true; }

protected:
    GachaAnimationFadeOut() = default;

    void OnInactive() override;

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
    WiredList<Graphic> _resetTargets{this, "_resetTargets"}; // made transparent again after the flash
    bool _canGoNext = false;

    Operation _goNext{this, "GoNext", [this] { GoNext(); }};
};

// The flash at the end of GachaAnimationUnitFlavorAnimation, and the flash at the end of
// GachaAnimationAnniversarySilhouette.
class GachaAnimationFlavorFadeOut : public GachaAnimationFadeOut {};
class GachaAnimationGraphicFadeOut : public GachaAnimationFadeOut {};
