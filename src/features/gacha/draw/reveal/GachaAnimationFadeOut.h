#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/scene/Operation.h"

// The flash of light at the end of an announcement. Its clip calls GoNext() when the next scene may appear behind the
// light.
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

// The rare cards are announced before they are revealed. GachaAnimationFlavorFadeOut ends an announcement in the style
// of the card's band, and GachaAnimationGraphicFadeOut the announcement of one of the rarest cards.
class GachaAnimationFlavorFadeOut : public GachaAnimationFadeOut {};
class GachaAnimationGraphicFadeOut : public GachaAnimationFadeOut {};
