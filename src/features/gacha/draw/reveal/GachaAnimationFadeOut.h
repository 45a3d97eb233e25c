#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/scene/Operation.h"

// The burst of light that ends an announcement. Its clip tells when the next scene may stand behind it.
class GachaAnimationFadeOut : public Component {
public:
    Task<> PlayAsync(CancelToken token);
    void GoNext() { _canGoNext = true; }

protected:
    GachaAnimationFadeOut() = default;

    void OnInactive() override;

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
    WiredList<Graphic> _resetTargets{this, "_resetTargets"}; // transparent between the plays
    bool _canGoNext = false;

    Operation _goNext{this, "GoNext", [this] { GoNext(); }};
};

// For a band's announcement, and for that of the rarest cards.
class GachaAnimationFlavorFadeOut : public GachaAnimationFadeOut {};
class GachaAnimationGraphicFadeOut : public GachaAnimationFadeOut {};
