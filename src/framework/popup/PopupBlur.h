#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Graphic;
}

// Part of every popup's frame, both Popup and FullScreenPopup. It holds the blurred picture of the screen behind the
// popup.
class PopupBlur : public Component {
public:
    // The names are those of the shader keywords that select these qualities.
    enum class BlurQuality { _QUALITY_HIGH = 0, _QUALITY_MID = 1, _QUALITY_LOW = 2 };

    Ref<Graphic> Background() const { return _popupBackground; }
    // Sets whether the blur fades in and out with its popup. When a popup opens over another one, its blur replaces the
    // older blur, and must not fade. Otherwise the sharp screen would be visible for a moment.
    void SetFades(bool fades);

protected:
    void OnWake() override;

private:
    void SetQuality(BlurQuality quality);

    Wired<Graphic> _popupBackground{this, "_popupBackground"};
};
