#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Graphic;
}

// Sits on every frame, and knows the picture of the blurred screen behind it.
class PopupBlur : public Component {
public:
    // The names are the keywords of the blur's material.
    enum class BlurQuality { _QUALITY_HIGH = 0, _QUALITY_MID = 1, _QUALITY_LOW = 2 };

    Ref<Graphic> Background() const { return _popupBackground; }
    // A blur that takes over from another one must not fade, or the sharp screen would show in between.
    void SetFades(bool fades);

protected:
    void OnWake() override;

private:
    void SetQuality(BlurQuality quality);

    Wired<Graphic> _popupBackground{this, "_popupBackground"};
};
